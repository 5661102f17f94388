import type {ReactNode} from 'react'
import {type Goods, GoodsLine} from '@/Components/Lot/GoodsLine'
import {Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {Text} from '@/Kit/Text'
import type {Price} from '@/Service/records/lot'
import {joined, withUnit} from '@/Utils/words'

/** Cards and details write the "times" differently, and most cards have no tax tag. */
const wordings = {
  card: {times: '×', untagged: true},
  negotiationCard: {times: 'x', untagged: false},
  detail: {times: 'x', untagged: false},
  reviewDetail: {times: 'x', untagged: true},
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
  const {times, untagged} = wordings[on]
  return (
    <GoodsLine goods={goods} untagged={untagged}>
      {note ? (
        <Text size="small" color="gray9">
          {note}
        </Text>
      ) : null}
      <Row spread align="baseline">
        <Money amount={price} per={goods.unitName} size="regular" color="word" />
        {count != null && (
          <Text size="note" color="gray6">
            {joined('', times, withUnit(count, goods.unitName))}
          </Text>
        )}
      </Row>
      {children}
    </GoodsLine>
  )
}
