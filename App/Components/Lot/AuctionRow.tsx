/*
 * Draws an auction as a card: the cover with its count of watchers, the title, quantity, place and
 * base price, and a strip with the running state. The upper part is a single link to the auction's
 * page, and `children` stand outside it, so that their taps do not open the page. `auctionStrip`
 * works out from the lot what the strip says and how much time is left. When that time has run
 * out, `onDue` tells the caller, who has to bring the new record; the row does not fetch anything
 * itself.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {CountDown} from '@/Kit/CountDown'
import {Column, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {Picture} from '@/Kit/Picture'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {useIsNarrow} from '@/Kit/useColumnWidth'
import {AucType, type AuctionListItem} from '@/Service/records/auction'
import type {Price} from '@/Service/records/lot'
import {navigator} from '@/State/navigator'
import {Colors, tones} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {isHidden} from '@/Utils/format'
import {withUnit} from '@/Utils/words'
import {auctionStrip, type Timed} from './auctionStrip'
import {Place} from './Place'
import {PriceText} from './PriceText'

type Props = {
  id: number
  title: string
  count: number
  price: Price
  /**
   * The three picked fields may be missing: without `crowdNum` the cover reads "0次围观".
   */
  lot: Timed & Partial<Pick<AuctionListItem, 'coverImgUrl' | 'crowdNum' | 'unitName'>>
  /** The auction has just started or ended, so its row is out of date. */
  onDue: () => unknown
  /** Stands under the row, with taps of its own. */
  children?: ReactNode
}

/** An auction with its running time. */
export function AuctionRow({id, title, count, price, lot, onDue, children}: Props) {
  // The smaller cover leaves more of a narrow column to the words.
  const coverSize = useIsNarrow() ? 72 : 104
  // A hidden price goes to `PriceText` and any other to `Money`; both are given the same `amount`
  // and `per`, so the choice is made once here. The name needs its capital, since JSX takes a
  // lower-case one for a built-in element.
  const BasePrice = isHidden(price) ? PriceText : Money
  return (
    <View style={styles.card}>
      <Tap role="link" onPress={() => navigator.navigate('AuctionCenterDetails', {id})} style={styles.row}>
        <View style={styles.cover}>
          <Picture url={lot.coverImgUrl} size={coverSize} />
          <Text size="tiny" color="white" align="center" style={styles.watchers}>
            {`${lot.crowdNum || 0}次围观`}
          </Text>
        </View>
        <Column fill gap={2} style={styles.words}>
          <Text size="large" color="word" bold lines={1}>
            {title}
          </Text>
          <Row gap={5}>
            <Tag text={is(lot.aucType, AucType.open) ? '明竞' : '暗竞'} />
            <Text size="small" color="gray6">
              {withUnit(count, lot.unitName)}
            </Text>
            <Text size="small" color="outline">
              |
            </Text>
            <Place name={lot.regionName} />
          </Row>
          <Row gap={2} align="baseline">
            <Text size="small" color="gray9">
              基础价:
            </Text>
            <BasePrice amount={price} per={lot.unitName} />
          </Row>
          <StateStrip lot={lot} onDue={onDue} />
        </Column>
      </Tap>
      {children}
    </View>
  )
}

/**
 * The countdown is mounted whenever time is left, even if `showsLeft` is false. It is then unseen
 * but still runs, because `onDue` depends on it: without it the row would keep its old state when
 * the auction starts or ends. With nothing left there is no countdown, and so no call. The label
 * serves as its key, so a change of state starts a new countdown and does not carry on the former
 * one.
 */
function StateStrip({lot, onDue}: Pick<Props, 'lot' | 'onDue'>) {
  const {label, tone, text, left, showsLeft} = auctionStrip(lot)
  // One tone colours the whole strip: its `color` fills the label, and its background lies behind
  // the time.
  const {color, backgroundColor} = tones[tone]
  return (
    <Row gap={4} style={[styles.strip, {backgroundColor}]}>
      <Text size="tiny" color="white" bold style={[styles.label, {backgroundColor: color}]}>
        {label}
      </Text>
      <Text color="gray6" lines={1} style={styles.time}>
        {text}
      </Text>
      {left > 0 && (
        <CountDown
          key={label}
          left={left}
          onEnd={onDue}
          color="gray6"
          lines={1}
          style={showsLeft ? styles.time : styles.unseen}
        />
      )}
    </Row>
  )
}

/**
 * `alignSelf` keeps the cover from being stretched to the height of the words, so the band of
 * watchers stays at the picture's lower edge. `overflow` cuts that band to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {borderRadius: Metrics.radius, backgroundColor: Colors.white},
  row: {flexDirection: 'row', gap: Metrics.gap, padding: 10},
  cover: {alignSelf: 'flex-start', borderRadius: 8, overflow: 'hidden'},
  watchers: {position: 'absolute', right: 0, bottom: 0, left: 0, paddingVertical: 2, backgroundColor: Colors.scrim},
  words: {justifyContent: 'space-between'},
  strip: {borderRadius: 4, overflow: 'hidden'},
  label: {flexShrink: 0, paddingHorizontal: 6, lineHeight: 22},
  time: {fontSize: 11},
  unseen: {display: 'none'},
})
