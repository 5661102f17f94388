import {DealCard, DealFoot, DealState, DealSum, type StateLook} from '@/Components/Deal/DealCard'
import {run} from '@/Data/run'
import {Actions} from '@/Kit/Button'
import {CountDown} from '@/Kit/CountDown'
import {Column, Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import {OrderStage, type TrdOrder} from '@/Service/records/order'
import {navigator} from '@/State/navigator'
import {permitted} from '@/State/permitted'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {withoutYear} from '@/Utils/dates'
import {shown} from '@/Utils/words'
import {buttonsOf, cancelOrder, confirmReceipt} from './deeds'
import {OrderGoods} from './OrderGoods'
import {mayOpenOrder} from './rights'
import {awaitsPayment, cardOffers, countsDown, isCancelled, kindTag, totalOf} from './rules'

type Props = {side: Side; order: TrdOrder; onChanged: () => unknown}

const stages: Record<number, StateLook> = {
  [OrderStage.buyerPays]: {text: '待买方支付', color: 'amber'},
  [OrderStage.sellerPays]: {text: '待卖方支付', color: 'amber'},
  [OrderStage.sellerConfirms]: {text: '待卖方确定', color: 'amber'},
  [OrderStage.contracted]: {text: '已生成合同', color: 'green'},
  [OrderStage.cancelled]: {text: '已取消', color: 'gray9'},
}

/** A list's row does not say whether there are vouchers. */
async function confirmFromList({trdOrderId}: TrdOrder) {
  const detail = await run(() => Api.Order.getSellerDetail({id: trdOrderId}))
  return !failed(detail) && confirmReceipt(detail, {modal: true})
}

export function OrderItem({side, order, onChanged}: Props) {
  const can = useCan()
  const openDetail = () =>
    permitted(mayOpenOrder(side, can), () =>
      navigator.navigate(side === 'buy' ? 'BuyOrderDetail' : 'SaleOrderDetail', {id: order.trdOrderId}),
    )
  return (
    <DealCard
      tag={<Tag {...kindTag(order)} />}
      number={`订单编号:${shown(order.trdOrderCode)}`}
      time={withoutYear(order.gmtCreate)}
      party={side === 'buy' ? `卖方会员:${shown(order.sellerEntName)}` : `买方会员:${shown(order.buyerEntName)}`}
      onPress={openDetail}
      foot={<Standing side={side} order={order} onChanged={onChanged} />}>
      <OrderGoods order={order} on="card" />
    </DealCard>
  )
}

function Standing({side, order, onChanged}: Props) {
  const can = useCan()
  const stage = stages[order.newStatus]
  if (!stage) return null
  const deeds = {cancel: () => cancelOrder(side, order), confirmReceipt: () => confirmFromList(order)}
  const buttons = <Actions small actions={buttonsOf(cardOffers(side, order, can), deeds, onChanged)} />
  const showsTotal = awaitsPayment(order) || is(order.newStatus, OrderStage.contracted)
  return (
    <>
      <DealFoot
        left={
          <Column gap={2} style={{flexShrink: 1}}>
            <DealState state={stage} />
            {countsDown(order) && <TimeToPay order={order} onEnd={onChanged} />}
            {isCancelled(order) && order.cancelReason ? (
              <Text size="small" color="red">
                {order.cancelReason}
              </Text>
            ) : null}
          </Column>
        }>
        {showsTotal ? <DealSum {...totalOf(side, order)} /> : buttons}
      </DealFoot>
      {showsTotal && buttons}
    </>
  )
}

function TimeToPay({order, onEnd}: {order: TrdOrder; onEnd: () => unknown}) {
  const type = is(order.newStatus, OrderStage.buyerPays) ? 'day' : 'precise'
  return (
    <Row gap={2}>
      <Text size="small" color="amber">
        剩余
      </Text>
      <CountDown left={order.payMillis} type={type} size="small" color="amber" onEnd={onEnd} />
    </Row>
  )
}
