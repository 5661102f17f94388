import {useState} from 'react'
import {DealFoot, DealNumber, DealSum} from '@/Components/Deal/DealCard'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Footnote} from '@/Kit/Footnote'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Rows} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Api} from '@/Service/Api'
import type {Side} from '@/Service/records/common'
import type {TrdOrder} from '@/Service/records/order'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {yuan} from '@/Utils/format'
import {wait} from '@/Utils/wait'
import {shown} from '@/Utils/words'
import {buttonsOf, cancelOrder, confirmReceipt, contractTime, topUpMargin} from './deeds'
import {OrderBody} from './OrderBody'
import {OrderGoods} from './OrderGoods'
import {OrderStatus} from './OrderStatus'
import {amountLines, detailOffers, isCancelled, kindTag, totalOf} from './rules'

export const BuyOrderDetail = () => <OrderDetail side="buy" />
export const SaleOrderDetail = () => <OrderDetail side="sale" />

const endpoints = {buy: 'getTrdOrderDetail', sale: 'getSellerDetail'} as const

const deedsOn = (side: Side, order: TrdOrder) => ({
  cancel: () => cancelOrder(side, order),
  topUpMargin: () => topUpMargin(order),
  async confirmReceipt() {
    const confirmed = await confirmReceipt(order)
    if (confirmed) await wait(contractTime)
    return confirmed
  },
})

function OrderDetail({side}: {side: Side}) {
  const {id} = useParams<'BuyOrderDetail'>()
  const can = useCan()
  const loaded = useLoad({load: () => Api.Order[endpoints[side]]({id})})
  // Quietly, for another screen may have come on top in the meantime.
  const reread = () => loaded.reload({quiet: true})

  return (
    <DetailScreen
      title="订单详情"
      of={loaded}
      actions={order => buttonsOf(detailOffers(side, order, can), deedsOn(side, order), reread)}>
      {order => (
        <>
          <OrderStatus order={order} onEnd={reread} />
          <Card gap={12}>
            <Row gap={6}>
              <Tag {...kindTag(order)} />
              <DealNumber text={`订单编号:${shown(order.trdOrderCode)}`} />
            </Row>
            <Divider />
            <OrderGoods order={order} on="detail" />
            {amountLines(side, order).map(line => (
              <AmountLine key={line.label} {...line} />
            ))}
            {!isCancelled(order) && (
              <>
                <Divider />
                <DealFoot>
                  <DealSum {...totalOf(side, order)} />
                </DealFoot>
              </>
            )}
          </Card>
          <OrderBody side={side} order={order} />
        </>
      )}
    </DetailScreen>
  )
}

/** With a `detail`, a tap opens and closes it below the line. */
function AmountLine({label, amount, detail}: {label: string; amount: number; detail?: string}) {
  const [open, setOpen] = useState(false)
  const value = yuan(amount)
  const line = <Rows rows={[{label, value}]} />
  if (detail === undefined) return line
  return (
    <>
      <Tap aria-expanded={open} onPress={() => setOpen(!open)} hitSlop={12}>
        {line}
      </Tap>
      {open && <Footnote text={detail} figure={value} />}
    </>
  )
}
