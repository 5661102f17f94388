// An order from its placing to its contract or its cancellation.

import {AuctionStatus} from '@/Service/records/auction'
import type {Side} from '@/Service/records/common'
import {BizType} from '@/Service/records/common'
import {Bank} from '@/Service/records/funds'
import {ListingStatus} from '@/Service/records/listing'
import {BidType, BondType} from '@/Service/records/lot'
import {OrderStatus} from '@/Service/records/order'
import {PurchaseStatus} from '@/Service/records/purchase'
import {sumMoney, sumQuantities} from '@/Utils/decimal'
import {inYuan} from '@/Utils/format'
import {clock, day, timeText} from '../core/clock'
import {refuse, unlessRefused} from '../core/refuse'
import {counter} from '../core/store'
import {sendLetter} from '../letters/letters'
import {onAuctionChange} from '../lots/auctionCourse'
import {isMeantFor, lotCode} from '../lots/lot'
import {
  cancelPayables,
  confirmReceipt,
  createPayable,
  isCovered,
  isSettled,
  offlinePaymentsOf,
  onPaid,
  pay,
  payableOf,
} from '../money/payables'
import {makeContract} from './contracts'
import {auctionDeals, type Deal, duesOf, isPrepaid, sellerBankOf} from './deals'
import {tellOfOrder} from './notify'
import {orders, partyOf, type StoredOrder} from './store'

const nextId = counter(23_001)

/** There is none for a side that owes nothing. */
export const orderPayableOf = (order: StoredOrder, side: Side) =>
  payableOf('order', order.trdOrderId, partyOf(order, side))

function unsettled(order: StoredOrder, side: Side) {
  const payable = orderPayableOf(order, side)
  return payable && !isSettled(payable) ? payable : undefined
}

const paidOffline = (order: StoredOrder) =>
  [orderPayableOf(order, 'buy')].flatMap(owed => (owed ? offlinePaymentsOf(owed) : []))

export const awaitsPayment = ({status}: StoredOrder) =>
  status < OrderStatus.awaitingReceipt || status === OrderStatus.awaitingSupplier

function askToPay(order: StoredOrder, side: Side) {
  const {amount, [side]: due} = duesOf(order)
  if (due.total === 0) return
  const {terms, price, count, deliverAddr} = order
  const {coverImgUrl, goodsName, unitName, distributionType, projectName} = terms
  const deposit = side === 'buy' ? terms.buyerDeposit : terms.sellerDeposit
  const goods = {coverImgUrl, goodsName, price, unitName, count, amount, distributionType, deliverAddr, projectName}
  createPayable({
    kind: 'order',
    ref: order.trdOrderId,
    bizCode: order.trdOrderCode,
    payer: partyOf(order, side),
    payee: side === 'buy' ? order.seller : order.buyer,
    lines: {fee: due.fee, [side === 'buy' && isPrepaid(order) ? 'advance' : 'bond']: due.bond},
    paymentType: side === 'buy' ? terms.paymentType : undefined,
    sellerPayBankType: sellerBankOf(order),
    bondRate: terms.bondType === BondType.ratio ? deposit : undefined,
    shown: {...goods, marketOrderStatus: order.channel},
  })
}

function changeStock({stock, bizType}: Deal, count: number) {
  if (!stock) return
  stock.leftCount = sumQuantities([stock.leftCount, count])
  if (bizType === BizType.purchase && stock.status !== PurchaseStatus.withdrawn) {
    stock.status = stock.leftCount > 0 ? PurchaseStatus.published : PurchaseStatus.soldOut
  }
}

/** Refuses a deal that its lot cannot give. The last of a lot may be less than its minimum. */
export function checkDeal({stock, bizType, buyer, seller, count, price}: Deal) {
  if (buyer === seller) refuse('不能与本企业交易')
  if (!(count > 0 && price > 0)) refuse('数量或价格有误')
  // A limited-time listing is sold by its bidding.
  if (!stock || bizType === BizType.auction) return
  const [open, verb] =
    bizType === BizType.purchase ? [PurchaseStatus.published, '供货'] : [ListingStatus.onSale, '购买']
  if (stock.status !== open) refuse('该商品已下架')
  if (stock.bidType === BidType.limitedTime) refuse('限时抢购商品须出价购买')
  if (!isMeantFor(buyer, stock)) refuse('该商品仅限定向会员购买')
  if (count > stock.leftCount) refuse(`${verb}量不能大于剩余量`)
  if (count < Math.min(stock.instMincount, stock.leftCount)) refuse(`${verb}量不能小于最小起订量`)
}

/** Takes the quantity off the lot and asks both sides to pay. With nothing due it is a contract at once. */
export function placeOrder(deal: Deal, trdOrderId = nextId()) {
  checkDeal(deal)
  const order: StoredOrder = {
    ...deal,
    trdOrderId,
    trdOrderCode: lotCode('DD', trdOrderId),
    gmtCreate: timeText(),
    status: OrderStatus.unpaid,
    payBy: clock.now() + deal.terms.paymentDate * day,
  }
  orders.push(order)
  changeStock(deal, -deal.count)
  deal.stock?.partners.push(deal.bizType === BizType.purchase ? deal.seller : deal.buyer)
  askToPay(order, 'buy')
  askToPay(order, 'sale')
  moveOn(order)
  return order
}

/** What the order waits for. A supplier pays first; any other seller only once the buyer's money is there. */
function dueStatus(order: StoredOrder) {
  const [buyerOwes, sellerOwes] = [unsettled(order, 'buy'), unsettled(order, 'sale')]
  if (sellerOwes && order.bizType === BizType.purchase) return OrderStatus.awaitingSupplier
  if (buyerOwes) return buyerOwes.payments.length > 0 ? OrderStatus.partlyPaid : OrderStatus.unpaid
  if (paidOffline(order).length > 0 && !order.receiptConfirmed) return OrderStatus.awaitingReceipt
  return sellerOwes ? OrderStatus.awaitingSellerMargin : OrderStatus.contracted
}

function moveOn(order: StoredOrder) {
  order.status = dueStatus(order)
  if (order.status === OrderStatus.contracted) order.conId = makeContract(order).conId
  else collectSellerMargin(order)
}

/** 平安银行 takes the seller's margin as soon as the account covers it; 稠州银行 waits for the seller's word. */
function collectSellerMargin(order: StoredOrder) {
  if (order.status !== OrderStatus.awaitingSellerMargin || sellerBankOf(order) !== Bank.pingAn) return
  const owed = unsettled(order, 'sale')
  if (owed && isCovered(owed)) pay(owed)
}

export function paySellerMargin(order: StoredOrder) {
  const owed = order.status === OrderStatus.awaitingSellerMargin && unsettled(order, 'sale')
  pay(owed || refuse('该订单无需补缴保证金'), {bankType: sellerBankOf(order)})
}

/** The seller has seen the buyer's offline payments arrive. */
export function confirmOrderReceipt(order: StoredOrder) {
  if (order.status !== OrderStatus.awaitingReceipt) refuse('该订单无需确认收款')
  for (const {majorCode} of paidOffline(order)) confirmReceipt(majorCode, order.seller)
  order.receiptConfirmed = true
  order.payBy = clock.now() + order.terms.paymentDate * day
  moveOn(order)
}

let backedOut: ((order: StoredOrder, atFault: Side) => unknown) | undefined

/** The listener takes over the margin that the winner gave at sign-up. */
export function onAuctionOrderCancelled(listen: typeof backedOut) {
  backedOut = listen
}

/** What was paid online goes back, the seller is asked for what was paid offline, and the quantity returns to its lot. */
export function cancelOrder(order: StoredOrder, reason: string) {
  if (!awaitsPayment(order)) refuse('当前订单不可取消')
  cancelPayables(orderPayableOf(order, 'sale'), orderPayableOf(order, 'buy'))
  const atFault = order.status === OrderStatus.awaitingSellerMargin ? 'sale' : 'buy'
  if (order.signUpMargin || order.marginPaidOffline) backedOut?.(order, atFault)
  changeStock(order, order.count)
  order.status = OrderStatus.cancelled
  order.cancelReason = reason
  const offline = sumMoney(paidOffline(order).map(({amount}) => amount))
  if (offline > 0) {
    tellOfOrder(order, 'buy', '线下退款', `已线下支付${inYuan(offline)}，订单现已取消，请核实到账后退还买方`)
  }
}

export const orderOfAuction = (aucId: number) =>
  orders.find(order => order.bizType === BizType.auction && order.bizId === aucId)

onPaid('order', ({ref}) => {
  const order = orders.find(order => order.trdOrderId === ref)
  if (!order) return
  moveOn(order)
  if (order.status === OrderStatus.awaitingReceipt) tellOfOrder(order, 'buy', '线下付款', '已线下付款，请确认收款')
})

onAuctionChange(auction => {
  if (auction.status !== AuctionStatus.dealt || orderOfAuction(auction.aucId)) return
  for (const deal of auctionDeals(auction)) {
    const {trdOrderId, buyer} = placeOrder(deal)
    sendLetter(buyer, {
      title: '【中标通知】',
      content: `您已中标竞价${auction.aucCode}，请按时付款，逾期按违约处理。`,
      routeLink: `BuyOrderDetail?params={id:${trdOrderId}}`,
    })
  }
})

clock.follow(() => {
  for (const order of orders) {
    collectSellerMargin(order)
    // Where the seller has spent the advance, the order waits until it can be paid back.
    if (awaitsPayment(order) && clock.now() >= order.payBy) unlessRefused(() => cancelOrder(order, '超时未支付'))
  }
})
