/*
 * Draws the coloured pieces of the hub: the band on the application's card, the entry for
 * applying, the guide to opening an account and the stamp on a settled project. The band and the
 * entry take their colours from `looks` and their name from `applicants`, both by `kind`, so the
 * two stay alike. Taps are handed to the caller, and the guide reports its outcome through
 * `close`.
 */
import CircleX from 'lucide-react-native/icons/circle-x'
import Package from 'lucide-react-native/icons/package'
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import {StyleSheet, View} from 'react-native'
import Svg, {Circle, Path, Rect} from 'react-native-svg'
import {BankLogo} from '@/Components/Bank/BankLogo'
import {IconButton} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import type {Close} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Bank} from '@/Service/records/funds'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {applicants, type Kind} from '../applicant'

/**
 * `from` has to work as more than a gradient's start: `ApplyEntry` also uses it for the line on
 * the ticket and for the pill's text on white.
 */
const looks = {
  company: {Icon: Package, use: '项目采购，专款专用', from: Colors.deepBlue, to: Colors.brightBlue},
  person: {Icon: ShoppingCart, use: '日常采货，随借随还', from: '#B8432B', to: '#EE8A5B'},
}

/** The head of the application's card. */
export function ScripBand({kind}: {kind: Kind}) {
  const {Icon, from, to} = looks[kind]
  return (
    <Row style={styles.band}>
      <Gradient from={from} to={to} />
      <View>
        <Icon size={20} color={Colors.white} />
      </View>
      <Text size="regular" color="white" bold>
        {applicants[kind].scripName}
      </Text>
    </Row>
  )
}

export function ApplyEntry({kind, onPress}: {kind: Kind; onPress: () => unknown}) {
  // The ticket's drawing is 96 by 72 in a view box of the same size, so one unit is one point. The
  // rectangle turns about its own centre: 34 + 52 / 2 = 60 and 26 + 32 / 2 = 42. The circle, of
  // radius 52 around (66, 56), runs past the right and lower edges, so just a part of it is seen.
  const {use, from, to} = looks[kind]
  const {scripName} = applicants[kind]
  return (
    <Tap label={`申请${scripName}`} onPress={onPress} style={styles.entry}>
      <Gradient from={from} to={to} />
      <View style={styles.ticket}>
        <Svg width={96} height={72} viewBox="0 0 96 72">
          <Circle cx={66} cy={56} r={52} fill={Colors.white} opacity={0.1} />
          <Rect x={34} y={26} width={52} height={32} rx={6} fill={Colors.paleGold} transform="rotate(-10 60 42)" />
          <Path d="M46 44q7-9 14-2q4-10 14-7" stroke={from} strokeWidth={3} strokeLinecap="round" fill="none" />
        </Svg>
      </View>
      <Text size="title" color="white" bold>
        {scripName}
      </Text>
      <Text size="small" color="white">
        {use}
      </Text>
      <Text size="small" bold style={[styles.pill, {color: from}]}>
        立即申请
      </Text>
    </Tap>
  )
}

/** Closes with true when the member taps the picture. */
export function AccountGuide({close}: {close: Close<true>}) {
  // The cross stands outside the large `Tap` and after it, so it lies on top and its press is not
  // taken for a wish to open an account. It closes without a value, which the caller treats as a
  // refusal.
  return (
    <View style={styles.guide}>
      <Gradient vertical />
      <Tap label="开通稠州银行账户" onPress={() => close(true)}>
        <Column align="center" gap={10} style={styles.guideBody}>
          <BankLogo bankType={Bank.chouzhou} size={72} />
          <Text size="title" color="white" bold>
            开通稠州银行账户
          </Text>
          <Text color="white">开户后即可申请鸥券，用于采购付款</Text>
          <Text size="large" color="gold" align="center" bold style={styles.guideButton}>
            立即开户
          </Text>
        </Column>
      </Tap>
      <View style={styles.close}>
        <IconButton icon={CircleX} label="关闭" color="white" onPress={() => close()} />
      </View>
    </View>
  )
}

/**
 * Laid over the project's card by absolute position. `pointerEvents: 'none'` lets touches through
 * to what is beneath, and `aria-hidden` keeps it from being read out.
 */
export function PaidStamp() {
  return (
    <View aria-hidden style={[Helpers.center, styles.stamp]}>
      <Text size="large" color="green" bold>
        已结清
      </Text>
    </View>
  )
}

/**
 * In `band` the negative margin cancels the card's padding at the top and sides, and
 * `marginBottom: 0` then restores the lower edge. `entry` and `guide` need `overflow: 'hidden'`
 * for their gradients to follow the rounded corners; in `entry` it also trims the ticket, which
 * sticks out by 9 on the right. The stamp is a circle because its radius of 32 is half of its 64.
 */
const styles = StyleSheet.create({
  band: {height: 48, margin: -Metrics.padding, marginBottom: 0, paddingHorizontal: Metrics.padding},
  entry: {
    flex: 1,
    gap: 2,
    padding: Metrics.padding,
    alignItems: 'flex-start',
    borderRadius: Metrics.radius,
    overflow: 'hidden',
  },
  ticket: {position: 'absolute', right: -9, bottom: 0},
  pill: {
    marginTop: 14,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 13,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  guide: {width: 302, borderRadius: 16, overflow: 'hidden'},
  guideBody: {padding: 28, paddingTop: 44},
  guideButton: {
    width: 200,
    marginTop: 14,
    lineHeight: Metrics.touch,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: Colors.paleGold,
  },
  close: {position: 'absolute', top: 0, right: 0},
  stamp: {
    position: 'absolute',
    right: 8,
    bottom: 82,
    width: 64,
    height: 64,
    borderRadius: 32,
    borderWidth: 2,
    borderColor: Colors.green,
    opacity: 0.3,
    transform: [{rotate: '-20deg'}],
    pointerEvents: 'none',
  },
})
