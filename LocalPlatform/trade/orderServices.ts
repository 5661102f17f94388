// What the order lists and details ask of the platform.

import {Auction} from '@/Service/endpoints/Auction'
import {Order} from '@/Service/endpoints/Order'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import type {Side} from '@/Service/records/common'
import {BizType} from '@/Service/records/common'
import {type OrderFilter, OrderStatus, statusesByStage, type TrdOrder} from '@/Service/records/order'
import {mostCancellations, PurchaseStatus} from '@/Service/records/purchase'
import {answer} from '../core/handlers'
import {holds, pageOf, sorted, within} from '../core/paging'
import {refuse} from '../core/refuse'
import {purchaseById} from '../lots/purchases'
import type {Member} from '../members/members'
import {postingKinds} from '../postings/kinds'
import {ownView} from '../postings/views'
import {tellOfOrder} from './notify'
import {awaitsPayment, cancelOrder, confirmOrderReceipt, paySellerMargin} from './orders'
import {isParty, orders, ownOrder, type StoredOrder, sideNames} from './store'
import {orderView} from './views'

const matches = (row: TrdOrder, wanted: OrderFilter) =>
  (wanted.statusList?.includes(row.status) ?? true) &&
  (!wanted.publishLocation || Number(wanted.publishLocation) === row.bizType) &&
  holds(wanted.trdOrderCode, row.trdOrderCode) &&
  holds(wanted.goodsName, row.goodsName) &&
  holds(wanted.sellerEntName, row.sellerEntName) &&
  holds(wanted.buyerEntName, row.buyerEntName) &&
  holds(wanted.projectName, row.projectName) &&
  holds(wanted.username, row.username) &&
  within(row.gmtCreate, wanted.gmtCreateStart, wanted.gmtCreateEnd)

const rowsOf = (member: Member, side: Side, wanted: OrderFilter) =>
  orders
    .filter(order => isParty(member, order, side))
    .toReversed()
    .map(order => orderView(order, side))
    .filter(row => matches(row, wanted))

for (const [side, list, counts] of [
  ['buy', Order.getTrdOrderList, Order.getOrderStatusCount],
  ['sale', Order.getGoodsInstOrderList, Order.getSellerOrderStatusCount],
] as const) {
  const right = `${side}:orderManager` as const
  answer(list, ({member, body, query}) => pageOf(sorted(rowsOf(member, side, body), query), query), {right})
  answer(
    counts,
    ({member}) =>
      [null, ...statusesByStage].map(statusList => ({statusCount: rowsOf(member, side, {statusList}).length})),
    {right},
  )
}

answer(Order.getTrdOrderDetail, ({member, id}) => orderView(ownOrder(member, id, 'buy'), 'buy'), {
  right: 'buy:orderManager:getTrdOrderDetail',
})

answer(Order.getSellerDetail, ({member, id}) => orderView(ownOrder(member, id, 'sale'), 'sale'), {
  right: 'sale:orderManager:getTrdOrderDetail',
})

answer(
  Auction.saveTrdOrderDeliverAddr,
  ({member, body}) => {
    const order = ownOrder(member, body.trdOrderId, 'buy')
    if (!awaitsPayment(order)) refuse('当前订单不可修改送货地')
    if (!body.deliverAddr?.trim()) refuse('送货地不能为空')
    order.deliverAddr = body.deliverAddr
  },
  {right: 'buy:orderManager:payTrdOrder'},
)

const cancelledBy = (side: Side) => `${sideNames[side]}取消订单`

const cancellationsOn = (purId: number) =>
  orders.filter(
    ({bizType, bizId, cancelReason}) =>
      bizType === BizType.purchase && bizId === purId && cancelReason === cancelledBy('buy'),
  ).length

answer(
  PurBuying.getPurchase,
  ({member, id}) => {
    const purchase = purchaseById(id)
    if (purchase.entId !== member.entId) refuse('采购信息不存在', {resCode: 404})
    return {...ownView(postingKinds.purchase, purchase), cancelNum: cancellationsOn(id)}
  },
  {right: 'buy:purchaseOnShelfManage:getPurchase'},
)

const cancellableIn: Record<Side, number[]> = {
  buy: [OrderStatus.unpaid, OrderStatus.partlyPaid],
  sale: [OrderStatus.awaitingSupplier],
}

function backOut(order: StoredOrder, side: Side) {
  if (!cancellableIn[side].includes(order.status)) refuse('当前订单不可取消')
  cancelOrder(order, cancelledBy(side))
  if (order.bizType === BizType.purchase && cancellationsOn(order.bizId) >= mostCancellations) {
    purchaseById(order.bizId).status = PurchaseStatus.withdrawn
  }
  tellOfOrder(order, side, '订单取消', '已取消订单')
}

for (const [side, cancel] of [
  ['buy', Order.cancelTrdOrder],
  ['sale', Order.cancelTrdOrderSell],
] as const) {
  answer(cancel, ({member, id}) => backOut(ownOrder(member, id, side), side), {
    right: `${side}:orderManager:cancelTrdOrder`,
  })
}

answer(
  Order.confirmPay,
  ({member, id}) => {
    const order = ownOrder(member, id, 'sale')
    confirmOrderReceipt(order)
    tellOfOrder(order, 'sale', '确认收款', '已确认收款')
    return {result: true}
  },
  {right: 'sale:orderManager:orderConfirmPay'},
)

answer(
  Order.czcbPayComf,
  ({member, id}) => {
    const order = ownOrder(member, id, 'sale')
    paySellerMargin(order)
    tellOfOrder(order, 'sale', '生成合同', '已补缴保证金，合同已生成')
  },
  {right: 'sale:orderManager:czcbPayComf'},
)
