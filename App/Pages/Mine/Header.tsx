/*
 * Draws the blue top of the member's page: who is signed in, hints about steps still to take, the
 * premium banner and a row of trade figures. The viewer decides nearly everything: a guest gets a
 * login prompt and zeros, a member the avatar, name, kind and settings. The hints are tested one
 * by one, not as alternatives, and one without an action is plain text. The page is expected to
 * draw its first card over the bottom of the header, by `headerOverlap`.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Crown from 'lucide-react-native/icons/crown'
import Info from 'lucide-react-native/icons/info'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import Svg, {Circle, Path} from 'react-native-svg'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {TradeStatistics} from '@/Service/records/centre'
import {hasFundAccount, isCertificationInReview, isPremium, lacksCertification} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {PremiumBanner} from './banners'
import type {Viewer} from './entries'
import {follow} from './follow'
import {memberKind} from './standing'
import {SettingsButton} from './TopBar'

/** How far the first card reaches up into the header. */
export const headerOverlap = 44

/**
 * `statistics` stays undefined until the figures have come, which `Statistics` tells apart from
 * figures that are missing or zero.
 */
type Props = {viewer: Viewer; projectName?: string; statistics?: TradeStatistics}

export function Header({viewer, projectName, statistics}: Props) {
  const {top} = useSafeAreaInsets()
  const {user, premiumOffered, mayTrade} = viewer
  // The inset is added to the padding, so the background reaches under the status bar while the
  // content starts below it: an inset of 47 gives 69. A guest is handed a statistics object, as no
  // figures will come and dashes would look like loading.
  return (
    <View style={[styles.header, {paddingTop: top + 22}]}>
      <Sea />
      {user ? <Member user={user} projectName={projectName} /> : <Guest />}
      {lacksCertification(user) && (
        <Hint text="您还没有进行平台认证？点击此处前往认证" onPress={() => navigator.navigate('MCertificationHome')} />
      )}
      {isCertificationInReview(user) && <Hint text="认证审核中,请耐心等待" />}
      {premiumOffered && user && !hasFundAccount(user) && mayTrade && (
        <Hint text="未开通银行结算账户，立刻银行认证" onPress={() => follow(viewer, 'signBank')} />
      )}
      {premiumOffered && <PremiumBanner viewer={viewer} />}
      <Statistics statistics={user ? statistics : {cumulativePurchaseAmountStr: '0'}} />
    </View>
  )
}

/**
 * The backdrop. It is the header's first child, so the rest is painted over it.
 */
function Sea() {
  // `slice` fills the header at any size and crops what is left over; `xMaxYMin` keeps the top
  // right corner, where the circles are centred. Both waves close at the lower edge of the
  // drawing: the first ends its curve at 190 - 6 - 18 = 166, and 114 more makes 280.
  return (
    <View style={Helpers.cover}>
      <Gradient from="#0E3C8C" to="#2F7DE8" />
      <View style={Helpers.cover}>
        <Svg width="100%" height="100%" viewBox="0 0 375 280" preserveAspectRatio="xMaxYMin slice">
          <Circle cx={332} cy={24} r={118} fill={Colors.white} opacity={0.05} />
          <Circle cx={332} cy={24} r={72} fill={Colors.white} opacity={0.06} />
          <Path d="M0 190q94-36 188-6t187-18v114H0z" fill={Colors.white} opacity={0.05} />
          <Path d="M0 226q110-30 200-2t175-14v70H0z" fill={Colors.white} opacity={0.05} />
        </Svg>
      </View>
    </View>
  )
}

function Avatar({url, premium}: {url?: string; premium?: boolean}) {
  return (
    <View style={[styles.ring, premium && styles.goldRing]}>
      <Picture url={url} standIn="head" size={54} radius={27} />
      {premium && (
        <View style={[Helpers.center, styles.crown]}>
          <Crown size={11} color={Colors.gold} fill={Colors.gold} />
        </View>
      )}
    </View>
  )
}

function Guest() {
  // The whole row is one tap target, not only the avatar that the text mentions.
  return (
    <Tap label="登录/注册" onPress={() => navigator.navigate('LoginPage')} style={styles.identity}>
      <Avatar />
      <Column gap={2}>
        <Text size="title" color="white" bold>
          登录/注册
        </Text>
        <Text size="note" color="white">
          点击头像可登录/注册
        </Text>
      </Column>
    </Tap>
  )
}

function Member({user, projectName}: {user: UserInfo; projectName?: string}) {
  // The kind is a display text that is also compared below: each kind but "未认证" gets the badge, so
  // a change of that word in `memberKind` must be made here too.
  const kind = memberKind(user)
  // The project name uses a ternary because `&&` would leave an empty string outside a `Text`,
  // which React Native does not allow.
  return (
    <View style={styles.identity}>
      <Avatar url={user.entLogoUrl} premium={isPremium(user)} />
      <Column gap={5} fill>
        <Text role="heading" size="regular" color="white" bold lines={2}>
          {user.entName}
        </Text>
        <Row>
          <Row gap={3} style={styles.kind}>
            {kind !== '未认证' && <BadgeCheck size={12} color={Colors.white} />}
            <Text size="tiny" color="white" bold>
              {kind}
            </Text>
          </Row>
          {projectName ? (
            <Text size="small" color="white" lines={1}>
              {projectName}
            </Text>
          ) : null}
        </Row>
      </Column>
      <View style={styles.settings}>
        <SettingsButton />
      </View>
    </View>
  )
}

/**
 * `onPress` decides both the arrow and the tap area, so a hint that leads nowhere does not look as
 * if it did.
 */
function Hint({text, onPress}: {text: string; onPress?: () => unknown}) {
  const line = (
    <Row gap={6} style={styles.hint}>
      <Info size={15} color={Colors.paleGold} />
      <Text size="note" color="white" fill lines={1}>
        {text}
      </Text>
      {onPress && <ChevronRight size={16} color={Colors.white} />}
    </Row>
  )
  return onPress ? (
    <Tap onPress={onPress} style={styles.hintTouch}>
      {line}
    </Tap>
  ) : (
    line
  )
}

/** Figures that have not come read "--", and not 0. */
function Statistics({statistics}: {statistics?: TradeStatistics}) {
  // A missing, empty or zero figure takes `none`, but the string "0" is truthy and stays. A
  // guest's purchases therefore read "0", while the sales, which are not given, read "0元".
  const figure = (value: string | number | undefined, none: string) => (statistics ? value || none : '--')
  // The keys serve as labels and as React keys, and their order here is the order on screen.
  const cells = {
    发布挂牌: figure(statistics?.instCount, '0'),
    发布秒杀: figure(statistics?.aucCount, '0'),
    发布采购: figure(statistics?.purCount, '0'),
    累计销售额: figure(statistics?.cumulativeSalesVolumeStr, '0元'),
    累计购买额: figure(statistics?.cumulativePurchaseAmountStr, '0元'),
  }
  // The columns grow to share the width when there is room, and scroll sideways when long amounts
  // need more.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.figures}>
      {Object.entries(cells).map(([label, value]) => (
        <Column key={label} gap={1} align="center" style={styles.figure}>
          <Text size="large" color="white" bold>
            {value}
          </Text>
          <Text size="small" color="white">
            {label}
          </Text>
        </Column>
      ))}
    </ScrollView>
  )
}

/**
 * Shared by the hints and the kind label, so that both let the backdrop show through equally.
 */
const glass = 'rgba(255, 255, 255, 0.16)'

/**
 * The bottom padding is 44 + 14 = 58: the first card covers 44 and leaves 14 free under the
 * figures. The ring's radius of 31 is half its size, 54 for the picture plus 4 of padding and 4 of
 * border. A tappable hint is 36 + 8 = 44 high to the finger, yet its negative margins let it take
 * up only 32 in the column.
 */
const styles = StyleSheet.create({
  header: {
    gap: Metrics.gap,
    paddingHorizontal: Metrics.gap,
    paddingBottom: headerOverlap + 14,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    overflow: 'hidden',
  },
  identity: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 4, paddingBottom: 4},
  ring: {padding: 2, borderRadius: 31, borderWidth: 2, borderColor: 'rgba(255, 255, 255, 0.45)'},
  goldRing: {borderColor: Colors.paleGold},
  crown: {
    position: 'absolute',
    right: -4,
    bottom: -3,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: Colors.paleGold,
  },
  kind: {paddingHorizontal: 7, paddingVertical: 2, borderRadius: 9, backgroundColor: glass},
  settings: {alignSelf: 'flex-start', marginHorizontal: -8},
  hint: {height: 36, paddingHorizontal: 12, borderRadius: 10, backgroundColor: glass},
  hintTouch: {paddingVertical: 4, marginVertical: -6},
  figures: {flexGrow: 1, paddingTop: 2},
  figure: {flexGrow: 1, paddingHorizontal: 2},
})
