// What an order's card and its detail both draw.
import type {ReactNode} from 'react'
import {FloatingPriceBadge} from '@/Components/Contract/FloatingPriceBadge'
import {PriceLabel} from '@/Components/Lot/PriceText'
import {is} from '@/Components/Lot/terms'
import {Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import type {TrdOrder} from '@/Service/records/order'
import {isAsset} from './orderTerms'
import {kindTag, totalOf} from './rules'

export function OrderNumber({order, children}: {order: TrdOrder; children?: ReactNode}) {
  return (
    <Row gap={6}>
      <Tag {...kindTag(order)} />
      <Text size="small" color="gray6" fill lines={1}>{`订单编号:${order.trdOrderCode}`}</Text>
      {children}
    </Row>
  )
}

export function PriceAndCount({order, sign, times}: {order: TrdOrder; sign: string; times: string}) {
  return (
    <>
      <Row spread>
        <PriceLabel price={order.price} unit={order.unitName} sign={sign} size="medium" color="word" />
        {!isAsset(order) && <Text size="note" color="gray6">{`${times}${order.count}${order.unitName ?? ''}`}</Text>}
      </Row>
      {is(order.marketChangeStatus, 1) && (
        <Row>
          <FloatingPriceBadge message="生成合同后商品价格可能根据市场行情浮动" />
        </Row>
      )}
    </>
  )
}

export function Total({side, order, sign}: {side: Side; order: TrdOrder; sign: string}) {
  const {label, amount} = totalOf(side, order)
  return (
    <Row gap={0} align="baseline" style={{marginLeft: 'auto'}}>
      <Text size="note" color="gray6">
        {label}
      </Text>
      <PriceLabel price={amount} sign={sign} size="regular" />
    </Row>
  )
}
