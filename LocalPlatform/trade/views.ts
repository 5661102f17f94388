// Orders and contracts as their endpoints show them.

import {BillStatus} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {AdvanceStatus, type Contract} from '@/Service/records/contract'
import type {DealTerms} from '@/Service/records/dealTerms'
import {EsignType} from '@/Service/records/lot'
import {statusesByStage, type TrdOrder} from '@/Service/records/order'
import {contactsOf} from '../addresses/addresses'
import {clock, dayText} from '../core/clock'
import {contactCard} from '../lots/contactCards'
import {enterprise, type Member, members} from '../members/members'
import {isSettled, payableOf} from '../money/payables'
import {buyerBankOf} from './contracts'
import {buyerFeeOf, duesOf, feeRatioOf, isDirectPurchase, sellerBankOf} from './deals'
import {awaitsPayment, orderPayableOf} from './orders'
import {awaiting} from './plans'
import {requestsView, unconfirmedRefundsOf} from './requestViews'
import {billsOf, partyOf, type StoredContract, type StoredOrder} from './store'
import {completedBillsOf, deliveredCountOf, deliveredPriceOf, priceOf} from './sums'

const yesOrNo = (holds: unknown) => (holds ? 1 : 2)

/** The account that made the deal, if it is that side's; else the side's main account. */
export function traderOf(order: StoredOrder, side: Side) {
  const entId = partyOf(order, side)
  return members.find(member => member.username === order.username && member.entId === entId) ?? enterprise(entId)
}

/** A side's contact person on the plan, else its default one. */
export function contactOf({plan, order}: StoredContract, side: Side) {
  const entId = partyOf(order, side)
  const fallback = {contactName: contactCard(entId).contactName, phone: enterprise(entId).phone}
  return plan.contacts[side] ?? contactsOf(entId)[0] ?? fallback
}

function dealTermsOf(order: StoredOrder, side: Side): DealTerms {
  const {terms, price, count, deliverAddr} = order
  const {username} = traderOf(order, side)
  return {
    ...terms,
    price,
    count,
    amount: priceOf(price, count),
    deliverAddr,
    username,
    sellerPayBankType: sellerBankOf(order),
  }
}

export function orderView(order: StoredOrder, side: Side): TrdOrder {
  const {trdOrderId, trdOrderCode, gmtCreate, bizType, bizId, conId, status, cancelReason, breachId} = order
  const {buy, sale} = duesOf(order)
  const feeRatio = (side === 'buy' && order.buyerFeeRatio) || feeRatioOf(order)
  return {
    ...dealTermsOf(order, side),
    ...{trdOrderId, trdOrderCode, gmtCreate, bizType, bizId, conId, status, cancelReason, breachId},
    marketOrderStatus: order.channel,
    newStatus: statusesByStage.findIndex(statuses => statuses.includes(status)) + 1,
    payMillis: awaitsPayment(order) ? order.payBy - clock.now() : undefined,
    buyerBondPrice: buy.bond,
    buyerServiceFeePrice: buy.fee,
    payAmount: buy.total,
    sellerBondPrice: sale.bond,
    sellerServiceFeePrice: sale.fee,
    sellerPayAmount: sale.total,
    serviceFeeDetailStr: feeRatio ? `按货款的${feeRatio}%收取` : '免收服务费',
    marketOrderBuyerFeeRatio: order.buyerFeeRatio,
    payStatementInFlows: orderPayableOf(order, 'buy')?.payments.map(({amount, time, voucher}) => ({
      amount,
      bankReceiptDate: time,
      picUrl4Offline: voucher,
    })),
    buyerEntId: order.buyer,
    sellerEntId: order.seller,
    buyerEntName: enterprise(order.buyer).entName,
    sellerEntName: enterprise(order.seller).entName,
    buyerName: contactCard(order.buyer).contactName,
    sellerName: contactCard(order.seller).contactName,
  }
}

function advanceStatusOf(contract: StoredContract, side: Side) {
  const {conCode} = contract
  if (side === 'buy' && unconfirmedRefundsOf(contract).length > 0) return AdvanceStatus.refundToConfirm
  const isDue = (kind: 'advance' | 'refund') => {
    const payable = payableOf(kind, conCode)
    return payable && !payable.closed && payable.lines.advance && !isSettled(payable)
  }
  if (isDue('advance')) return AdvanceStatus.due
  return isDue('refund') ? AdvanceStatus.refundable : undefined
}

function partiesOf(contract: StoredContract) {
  const [seller, buyer] = [enterprise(contract.order.seller), enterprise(contract.order.buyer)]
  const [deliverer, receiver] = [contactOf(contract, 'sale'), contactOf(contract, 'buy')]
  return {
    partyAId: seller.entId,
    partyAName: seller.entName,
    partyALogo: seller.entLogoUrl,
    partyAUserName: deliverer.contactName,
    partyAUserPhone: deliverer.phone,
    partyBName: buyer.entName,
    partyBLogo: buyer.entLogoUrl,
    partyBUserName: receiver.contactName,
    partyBUserPhone: receiver.phone,
  }
}

/** By the buyer: with each bill in the direct-purchase market, elsewhere with the order. */
function feesPaidOn(contract: StoredContract) {
  const {order, gmtCreate} = contract
  if (!order.buyerFeeRatio) return []
  if (!isDirectPurchase(order)) return [{gmtCreate, amount: buyerFeeOf(order)}]
  return completedBillsOf(contract).map(({billId, inspectedAt = ''}) => ({
    gmtCreate: inspectedAt,
    amount: payableOf('bill', billId)?.lines.fee ?? 0,
  }))
}

/** Without a `reader` as the side's main account reads it. */
export function contractView(
  contract: StoredContract,
  side: Side,
  reader: Member = enterprise(partyOf(contract.order, side)),
): Contract {
  const {conId, conCode, gmtCreate, gmtModified, status, order, plan, events} = contract
  const {paymentDate, deliverDate, inspectticketDate, remake, ...terms} = dealTermsOf(order, side)
  // A plan that both sides have agreed counts as their signing.
  const hasToSign = (signer: Side) =>
    yesOrNo(terms.esignType === EsignType.electronic && !contract.signed[signer] && !plan.inForce)
  const advancePayStatus = advanceStatusOf(contract, side)
  const billDue = billsOf(contract).some(bill => bill.status === BillStatus.toPay)
  return {
    ...terms,
    ...partiesOf(contract),
    ...{conId, conCode, gmtCreate, gmtModified, status, advancePayStatus},
    ...events,
    ...requestsView(contract, side, reader),
    trdOrderId: order.trdOrderId,
    tradeChildAccountFlag: traderOf(order, side).tradeChildAccountFlag,
    buyerPayBankType: buyerBankOf(contract),
    payStatus: yesOrNo(billDue || advancePayStatus === AdvanceStatus.due),
    deliverCount: deliveredCountOf(contract),
    deliverPrice: deliveredPriceOf(contract),
    currentMarketChangePrice: contract.price,
    marketConStatus: yesOrNo(order.buyerFeeRatio),
    marketConBuyerFeeRatio: order.buyerFeeRatio,
    payStatementInFlows: feesPaidOn(contract),
    settPlanNo: plan.settPlanNo,
    settlePlanConfirmStatus: plan.status,
    confirmStatus: yesOrNo(plan.status === awaiting[side]),
    firstConfirm: plan.stage,
    buyerESignDisplayStatus: hasToSign('buy'),
    sellerESignDisplayStatus: hasToSign('sale'),
    paymentDate: dayText(order.payBy),
    deliverDate: dayText(contract.deliverBy),
  }
}
