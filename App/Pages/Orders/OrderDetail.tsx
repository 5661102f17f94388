import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Rows} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Side} from '@/Service/records/common'
import type {TrdOrder} from '@/Service/records/order'
import {Colors} from '@/Theme/Colors'
import {formatNum} from '@/Utils/format'
import {useParams} from '@/Utils/navigator'
import {wait} from '@/Utils/run'
import {useCan} from '@/Utils/signedIn'
import {useLoad} from '@/Utils/useLoad'
import {buttonsOf, cancelOrder, confirmReceipt, contractTime, topUpMargin} from './deeds'
import {OrderBody} from './OrderBody'
import {OrderStatus} from './OrderStatus'
import {OrderNumber, PriceAndCount, Total} from './parts'
import {amountLines, detailOffers} from './rules'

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
  const {data: order, reload} = useLoad({key: id, load: () => Api.Order[endpoints[side]]({id})})
  // Quietly, for another screen may have come on top in the meantime.
  const reread = () => reload({quiet: true})

  return (
    <Page
      title="订单详情"
      scroll
      actions={order && buttonsOf(detailOffers(side, order, can), deedsOn(side, order), reread)}>
      {order && (
        <>
          <OrderStatus order={order} onEnd={reread} />
          <Card gap={12}>
            <OrderNumber order={order} />
            <Divider />
            <GoodsLine goods={order}>
              <Text size="small" color="gray9">{`创建时间：${order.gmtCreate}`}</Text>
              <PriceAndCount order={order} sign="￥" times="x" />
            </GoodsLine>
            {amountLines(side, order).map(line => (
              <AmountLine key={line.label} {...line} />
            ))}
            <Divider />
            <Total side={side} order={order} sign="￥" />
          </Card>
          <OrderBody side={side} order={order} />
        </>
      )}
    </Page>
  )
}

/** With a `detail`, a tap opens and closes it below the line. */
function AmountLine({label, amount, detail}: {label: string; amount: number; detail?: string}) {
  const [open, setOpen] = useState(false)
  const value = `￥${formatNum(amount)}`
  const line = <Rows rows={[{label, value}]} />
  if (detail === undefined) return line
  return (
    <>
      <Tap aria-expanded={open} onPress={() => setOpen(!open)} hitSlop={12}>
        {line}
      </Tap>
      {open && (
        <Row style={styles.detail}>
          <Text size="small" color="gray6" fill>
            {detail}
          </Text>
          <Text size="small" color="gray6">
            {value}
          </Text>
        </Row>
      )}
    </>
  )
}

const styles = StyleSheet.create({detail: {padding: 10, borderRadius: 8, backgroundColor: Colors.ground}})
