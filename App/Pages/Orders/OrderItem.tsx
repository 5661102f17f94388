import {topScreen} from '@/Components/Confirm/topScreen'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {is} from '@/Components/Lot/terms'
import {Actions} from '@/Kit/Button'
import {CountDown} from '@/Kit/CountDown'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import {orderStage, type TrdOrder} from '@/Service/records/order'
import type {Colors} from '@/Theme/Colors'
import {navigator} from '@/Utils/navigator'
import {useCan} from '@/Utils/signedIn'
import {buttonsOf, cancelOrder, confirmReceipt} from './deeds'
import {OrderNumber, PriceAndCount, Total} from './parts'
import {awaitsPayment, cardOffers, countsDown, rights} from './rules'

type Props = {side: Side; order: TrdOrder; onChanged: () => unknown}

const stages: Record<number, {text: string; color: keyof typeof Colors}> = {
  [orderStage.buyerPays]: {text: '待买方支付', color: 'amber'},
  [orderStage.sellerPays]: {text: '待卖方支付', color: 'amber'},
  [orderStage.sellerConfirms]: {text: '待卖方确定', color: 'amber'},
  [orderStage.contracted]: {text: '已生成合同', color: 'green'},
  [orderStage.cancelled]: {text: '已取消', color: 'gray9'},
}

/** A list's row does not say whether there are vouchers. */
async function confirmFromList({trdOrderId}: TrdOrder) {
  const screen = topScreen()
  const detail = await Api.Order.getSellerDetail({id: trdOrderId})
  return !failed(detail) && topScreen() === screen && confirmReceipt(detail, {modal: true})
}

/** A link, not a button, because it holds buttons. */
export function OrderItem({side, order, onChanged}: Props) {
  const can = useCan()
  const openDetail = () =>
    can(rights[side].detail) &&
    navigator.navigate(side === 'buy' ? 'BuyOrderDetail' : 'SaleOrderDetail', {id: order.trdOrderId})
  return (
    <Tap role="link" onPress={openDetail}>
      <Card>
        <Column gap={6}>
          <OrderNumber order={order}>
            <Text size="small" color="gray9">
              {order.gmtCreate?.slice(5)}
            </Text>
          </OrderNumber>
          <Text color="word" lines={1}>
            {side === 'buy' ? `卖方会员:${order.sellerEntName}` : `买方会员:${order.buyerEntName}`}
          </Text>
        </Column>
        <Divider />
        <GoodsLine goods={order} untagged>
          <PriceAndCount order={order} sign="¥" times="×" />
        </GoodsLine>
        <Standing side={side} order={order} onChanged={onChanged} />
      </Card>
    </Tap>
  )
}

function Standing({side, order, onChanged}: Props) {
  const can = useCan()
  const stage = stages[order.newStatus]
  if (!stage) return null
  const deeds = {cancel: () => cancelOrder(side, order), confirmReceipt: () => confirmFromList(order)}
  const buttons = <Actions small actions={buttonsOf(cardOffers(side, order, can), deeds, onChanged)} />
  const showsTotal = awaitsPayment(order) || is(order.newStatus, orderStage.contracted)
  return (
    <>
      <Row>
        <Column fill gap={2}>
          <Text color={stage.color} bold>
            {stage.text}
          </Text>
          {countsDown(order) && (
            <Row gap={2}>
              <Text size="small" color="amber">
                剩余
              </Text>
              <CountDown
                left={order.payMillis}
                type={is(order.newStatus, orderStage.buyerPays) ? 'day' : 'precise'}
                size="small"
                color="amber"
                onEnd={onChanged}
              />
            </Row>
          )}
          {is(order.newStatus, orderStage.cancelled) && order.cancelReason ? (
            <Text size="small" color="red">
              {order.cancelReason}
            </Text>
          ) : null}
        </Column>
        {showsTotal ? <Total side={side} order={order} sign="¥" /> : buttons}
      </Row>
      {showsTotal && buttons}
    </>
  )
}
