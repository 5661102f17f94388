import type {ReactNode} from 'react'
import {type Goods, GoodsLine} from '@/Components/Lot/GoodsLine'
import {PriceLabel} from '@/Components/Lot/PriceText'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {Price} from '@/Service/records/lot'

/** Cards and details write the currency and the "times" differently, and most cards have no tax tag. */
const wordings = {
  card: {sign: '¥', times: '×', untagged: true},
  negotiationCard: {sign: '¥', times: 'x', untagged: false},
  detail: {sign: '￥', times: 'x', untagged: false},
  reviewDetail: {sign: '￥', times: 'x', untagged: true},
}

type Props = {
  on: keyof typeof wordings
  goods: Goods & {unitName?: string}
  price?: Price
  /** An asset is sold whole, and has none. */
  count?: number
  /** Stands between the name and the price. */
  note?: string
  /** Tags, below the price. */
  children?: ReactNode
}

/** What is dealt in: picture, name, unit price and quantity. */
export function DealGoods({on, goods, price, count, note, children}: Props) {
  const {sign, times, untagged} = wordings[on]
  return (
    <GoodsLine goods={goods} untagged={untagged}>
      {note ? (
        <Text size="small" color="gray9">
          {note}
        </Text>
      ) : null}
      <Row spread align="baseline">
        <PriceLabel price={price} unit={goods.unitName} sign={sign} size="regular" color="word" />
        {count != null && <Text size="note" color="gray6">{`${times}${count}${goods.unitName ?? ''}`}</Text>}
      </Row>
      {children}
    </GoodsLine>
  )
}
