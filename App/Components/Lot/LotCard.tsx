import Clock from 'lucide-react-native/icons/clock'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Column, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {LotKind} from '@/Service/records/lot'
import {type Destination, navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {timestampToDate} from '@/Utils/dates'
import {joined} from '@/Utils/words'
import {type CardLot, cardFace} from './cardFace'
import {LotCover} from './LotCover'
import {PriceText} from './PriceText'
import {TaxTag} from './TaxTag'

type Props = {
  kind: LotKind
  lot: CardLot
  /** Without colour, for the home page's days of mourning. */
  grey?: boolean
}

/** One lot of a list. */
export function LotCard({kind, lot, grey}: Props) {
  const face = cardFace(kind, lot, timestampToDate(Date.now()))
  const Price = kind === 'purchase' ? Money : PriceText
  return (
    <LotCardFrame
      opens={face.opens}
      cover={<LotCover url={lot.coverImgUrl} ribbon={face.ribbon} soldOut={face.soldOut} grey={grey} />}>
      <Row gap={6}>
        <TaxTag flag={lot.taxPriceFlag} />
        <Text size="large" color="word" bold fill lines={1}>
          {lot.goodsName}
        </Text>
      </Row>
      {face.timeLine !== undefined && (
        <Row gap={4} style={styles.time}>
          {face.closing && <Clock size={12} color={Colors.gray6} />}
          <Text size="small" color={face.ribbon === 'bidding' ? 'amber' : 'gray6'} lines={1}>
            {face.timeLine}
          </Text>
        </Row>
      )}
      <Row>
        <Price amount={face.price} from={face.from} per={lot.unitName} />
      </Row>
      <Text size="small" color="gray9" lines={1}>
        {joined(' | ', ...face.facts)}
      </Text>
      {face.owner ? (
        <Text size="small" color="gray6" bold lines={1}>
          {face.owner}
        </Text>
      ) : null}
    </LotCardFrame>
  )
}

/** A cover with lines beside it. */
export function LotCardFrame({opens, cover, children}: {opens: Destination; cover: ReactNode; children: ReactNode}) {
  return (
    <Tap role="link" onPress={() => navigator.open(opens)} style={styles.card}>
      {cover}
      <Column fill gap={2} style={styles.words}>
        {children}
      </Column>
    </Tap>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: Metrics.gap,
    padding: 10,
    borderRadius: Metrics.radius,
    backgroundColor: Colors.white,
  },
  words: {justifyContent: 'space-between', paddingVertical: 2},
  time: {minHeight: 17},
})
