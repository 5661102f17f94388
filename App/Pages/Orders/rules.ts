// What an order's card and detail say and offer, by side, status and rights.

import {asksMargin} from '@/Components/Lot/terms'
import type {Look} from '@/Kit/Button'
import type {Side} from '@/Service/records/common'
import {BizType} from '@/Service/records/common'
import {Bank} from '@/Service/records/funds'
import {OrderChannel, OrderStage, OrderStatus, type TrdOrder} from '@/Service/records/order'
import {Payer} from '@/Service/records/pay'
import {mostCancellations} from '@/Service/records/purchase'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {applicable} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {joined} from '@/Utils/words'
import {rights} from './rights'

/** A button that opens a screen, or does something to the order. */
export type Offer = {text: string; look: Look; does: Destination | 'cancel' | 'confirmReceipt' | 'topUpMargin'}

const kinds: {channel: number; source: number; text: string; tone: Tone}[] = [
  {channel: OrderChannel.hall, source: BizType.listing, text: '撮合', tone: 'blue'},
  {channel: OrderChannel.hall, source: BizType.auction, text: '竞拍', tone: 'red'},
  {channel: OrderChannel.market, source: BizType.auction, text: '竞价直购', tone: 'gold'},
  {channel: OrderChannel.market, source: BizType.listing, text: '定价直购', tone: 'orange'},
  {channel: OrderChannel.hall, source: BizType.purchase, text: '采购', tone: 'green'},
]

export function kindTag({marketOrderStatus, bizType}: TrdOrder) {
  const {text, tone} = kinds.find(kind => is(marketOrderStatus, kind.channel) && is(bizType, kind.source)) ?? kinds[0]!
  return {text, tone}
}

export const awaitsPayment = (order: TrdOrder) => is(order.newStatus, OrderStage.buyerPays, OrderStage.sellerPays)

export const isCancelled = (order: TrdOrder) => is(order.newStatus, OrderStage.cancelled)

export const countsDown = (order: TrdOrder) => awaitsPayment(order) && Number(order.payMillis) > 0

export const offlinePayments = (order?: TrdOrder) =>
  (order?.payStatementInFlows ?? []).filter(payment => payment.picUrl4Offline)

/** Why an order was cancelled, and what became of what its buyer had paid. */
export function cancellation(order: TrdOrder) {
  if (!isCancelled(order)) return ''
  const payments = order.payStatementInFlows ?? []
  const offline = offlinePayments(order).length
  // After a breach the platform keeps some of it.
  const settled = !order.breachId && payments.length > 0
  return joined(
    '；',
    order.cancelReason,
    order.breachId && '已付款项按违约处理结果结算',
    settled && payments.length > offline && '线上已付款项已退回原账户',
    settled && offline > 0 && '线下已付款项由卖方退还',
  )
}

/** What that side owes or has paid; of a cancelled order neither. */
export const totalOf = (side: Side, order: TrdOrder) => ({
  label: is(order.newStatus, OrderStage.contracted) ? '实付金额：' : '应付金额：',
  amount: side === 'buy' ? order.payAmount : order.sellerPayAmount,
})

export function amountLines(side: Side, order: TrdOrder): {label: string; amount: number; detail?: string}[] {
  const margin = asksMargin(order) ? '保证金' : '预付金额'
  if (side === 'sale') {
    const {sellerServiceFeePrice: fee = 0} = order
    return applicable([
      {label: margin, amount: order.sellerBondPrice},
      {label: '服务费', amount: fee, when: Number(fee) > 0},
      {label: '合计', amount: order.sellerPayAmount},
    ])
  }
  return applicable([
    {label: '货款合计', amount: order.amount},
    {label: is(order.bizType, BizType.auction) ? '补缴保证金' : margin, amount: order.buyerBondPrice},
    {
      label: '服务费',
      amount: order.buyerServiceFeePrice,
      when: !is(order.marketOrderStatus, OrderChannel.market),
      detail: is(order.marketOrderStatus, OrderChannel.hall) ? undefined : order.serviceFeeDetailStr,
    },
  ])
}

/** `cancelled`: how many orders the buyer has cancelled under the same purchase request. */
export function cancelWarning(side: Side, order: TrdOrder, cancelled = 0) {
  const usual = '请您确认是否取消此笔订单？'
  if (side === 'sale' || is(order.bizType, BizType.listing)) return usual
  if (is(order.bizType, BizType.auction)) {
    const stake = asksMargin(order) ? '您的保证金' : '您在报名时支付的预付款'
    return `您已中标，如果取消订单将产生违约，${stake}将由平台支配做违约处理，确认取消吗？`
  }
  if (!is(order.bizType, BizType.purchase)) return undefined
  return cancelled + 1 < mostCancellations
    ? usual
    : '此采购挂牌下您累计取消订单次数已达上限10次, 若仍取消将自动下架该采购挂牌并扣除您服务费'
}

const awaitsSupplier = (order: TrdOrder) =>
  is(order.bizType, BizType.purchase) && is(order.status, OrderStatus.awaitingSupplier)

const payPage = (side: Side, {trdOrderId, marketOrderStatus}: TrdOrder): Destination => ({
  name: 'AllPay',
  params: {
    trdOrderId,
    isMarket: is(marketOrderStatus, OrderChannel.market),
    ...(side === 'sale' && {payer: Payer.seller}),
  },
})

const contractPage = (side: Side, {conId = 0, assetAucStatus}: TrdOrder): Destination =>
  side === 'buy'
    ? {name: 'BuyContractDetail', params: {conId}}
    : {name: 'SaleContractDetail', params: {conId, assetAucStatus}}

export function cardOffers(side: Side, order: TrdOrder, can: Can) {
  const {newStatus: stage, breachId} = order
  const sells = side === 'sale'
  const pays = sells ? is(stage, OrderStage.sellerPays) && awaitsSupplier(order) : is(stage, OrderStage.buyerPays)
  return applicable<Offer>([
    {text: '支付', look: 'hollow', does: payPage(side, order), when: pays && can(rights[side].pay)},
    {
      text: '取消订单',
      look: 'plain',
      does: 'cancel',
      when: sells && pays && rights.sale.cancel.every(code => can(code)),
    },
    {
      text: '确认收款',
      look: 'hollow',
      does: 'confirmReceipt',
      when: sells && is(stage, OrderStage.sellerConfirms) && can(rights.sale.confirm),
    },
    {
      text: '查看违约',
      look: 'plain',
      does: {name: sells ? 'SaleBreachDetail' : 'BuyBreachDetail', params: {id: breachId ?? 0}},
      when: isCancelled(order) && breachId && can(rights[side].breach),
    },
  ])
}

export function detailOffers(side: Side, order: TrdOrder, can: Can) {
  const {status} = order
  const sells = side === 'sale'
  const pays = sells ? awaitsSupplier(order) : is(status, OrderStatus.unpaid, OrderStatus.partlyPaid)
  const owesMargin = sells && !pays && is(order.newStatus, OrderStage.sellerPays)
  const atChouzhou = is(order.sellerPayBankType, Bank.chouzhou)
  return applicable<Offer>([
    {text: '取消订单', look: 'plain', does: 'cancel', when: pays && rights[side].cancel.every(code => can(code))},
    {text: '立即支付', look: 'solid', does: payPage(side, order), when: pays && can(rights[side].pay)},
    {text: '补缴保证金', look: 'solid', does: 'topUpMargin', when: owesMargin && atChouzhou && can(rights.sale.topUp)},
    {text: '去入金', look: 'solid', does: {name: 'Deposit'}, when: owesMargin && !atChouzhou},
    {
      text: '确认收款',
      look: 'solid',
      does: 'confirmReceipt',
      when: sells && is(status, OrderStatus.awaitingReceipt) && can(rights.sale.confirm),
    },
    {
      text: '查看合同',
      look: 'hollow',
      does: contractPage(side, order),
      when: is(status, OrderStatus.contracted) && can(rights[side].contract),
    },
  ])
}
