// A contract's plan, calendar, bills and invoices as their endpoints show them.
import {BillObjection, type BillRow, type CalendarBill, type SettleBill, WeighingFee} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {InvoiceObjection, type SettInsTicketSummary, type TicketBill} from '@/Service/records/invoice'
import {type AmountCalendar, DayChange, DeliveryStatus, type SettlePlan} from '@/Service/records/settlePlan'
import {time2timestamp} from '@/Utils/dates'
import {sumQuantities} from '@/Utils/decimal'
import {contactsOf} from '../addresses/addresses'
import {dayText} from '../core/clock'
import {enterprise} from '../members/members'
import {isDeliveredOffline, owesWeighingFee, takesBills} from './bills'
import {buyerBankOf, isFrozen} from './contracts'
import {sellerBankOf} from './deals'
import {billsOf, invoicesOf, type StoredBill, type StoredContract, type StoredDay} from './store'
import {bookedOn, invoiceableOf, invoicedOf, isDelivered, neededCountOf, priceOf, shippedPriceOf} from './sums'
import {contactOf, traderOf} from './views'

/**
 * Depends on the delivery alone and not on the contract's status, so an overdue contract with
 * goods outstanding still shows as running.
 */
const settStatusOf = (contract: StoredContract) =>
  isDelivered(contract) ? DeliveryStatus.over : DeliveryStatus.running

/** Of the default contact persons the reader sees only its own. */
export function planView(contract: StoredContract, side: Side): SettlePlan {
  const {plan, order} = contract
  const {buy, sale} = plan.contacts
  // For the other side the list is empty, so its default person is undefined and the matching
  // fields below stay undefined. The first stored contact serves as the default.
  const [buyDefault] = side === 'buy' ? contactsOf(order.buyer) : []
  const [sellDefault] = side === 'sale' ? contactsOf(order.seller) : []
  // Days are valued here at the order's price, whereas calendarDay uses contract.price, which
  // starts as a copy of it but can be adjusted later. A proposed count of 0 still marks the day as
  // changed, because only undefined means that nothing is proposed.
  return {
    settId: plan.settId,
    firstConfirm: plan.stage,
    conBill: billsOf(contract).length,
    needCount: neededCountOf(contract),
    settStatus: settStatusOf(contract),
    amountList: plan.days.map(day => ({
      amountId: day.amountId,
      planDate: day.date,
      planCount: day.count,
      planPrice: priceOf(order.price, day.count),
      toEffectiveCount: day.proposed,
      isModify: day.proposed === undefined ? DayChange.none : DayChange.proposed,
      billPlanTotalCount: bookedOn(contract, day),
    })),
    perDTO: {
      receiverName: buy?.contactName ?? '',
      receiverTele: buy?.phone ?? '',
      receiverCard: buy?.idNo ?? '',
      deliverName: sale?.contactName,
      deliverTele: sale?.phone,
      deliverCard: sale?.idNo,
      buyDefaultRceiverName: buyDefault?.contactName,
      buyDefaultRceiverPhone: buyDefault?.phone,
      buyDefaultRceiverIdNo: buyDefault?.idNo,
      sellDefaultRceiverName: sellDefault?.contactName,
      sellDefaultRceiverPhone: sellDefault?.phone,
      sellDefaultRceiverIdNo: sellDefault?.idNo,
    },
  }
}

/**
 * The fields that the calendar, the list row and the detail of a bill have in common. The
 * cancelStatus stays undefined until a cancellation exists.
 */
const baseOf = ({billId, billNo, status, contract, cancel}: StoredBill) => ({
  billId,
  billNo,
  billType: status,
  conNo: contract.conCode,
  cancelStatus: cancel?.status,
})

/**
 * Before shipping billCount is 0, not undefined, so a reader cannot tell an unshipped bill from it
 * alone.
 */
export const loadOf = (bill: StoredBill) => ({
  driverCar: bill.driverCar,
  billPlanCount: bill.planCount,
  billCount: bill.shippedCount ?? 0,
  billObjectionType: bill.objection ? BillObjection.open : BillObjection.none,
})

/**
 * Shared by billRow and billView. The weighing fee's state is derived from owesWeighingFee on each
 * call, so it follows the bill without being kept in step by hand.
 */
function listedOf(bill: StoredBill) {
  const {goodsName, coverImgUrl} = bill.contract.order.terms
  const poundFee = owesWeighingFee(bill) ? WeighingFee.unpaid : WeighingFee.settled
  return {...baseOf(bill), gmtCreate: bill.gmtCreate, goodsName, imgUrl: coverImgUrl, poundFee}
}

/**
 * The order of the spreads matters: a field of the objection replaces one of the same name from
 * baseOf or loadOf, and the fields listed after it replace both. Without an objection that spread
 * adds nothing.
 */
function calendarBill(bill: StoredBill): CalendarBill {
  const {amountId, driverType, driverName, driverTele, driverImage, czOfflineStatus} = bill
  return {
    ...baseOf(bill),
    ...loadOf(bill),
    ...bill.objection,
    ...{amountId, driverType, driverName, driverTele, driverImage, czOfflineStatus},
    settPlanNo: bill.contract.plan.settPlanNo,
  }
}

function calendarDay(contract: StoredContract, day: StoredDay) {
  // Bills belong to a day by amountId, not by date, so they stay with it if its date is changed.
  const bills = billsOf(contract).filter(bill => bill.amountId === day.amountId)
  // The slices expect dates such as 2024-03-09, which gives month 03 and day 09. Only inspected
  // bills count as really delivered: with 5 shipped and inspected and 3 shipped but not yet
  // inspected, dayRealCount is 5. A day without bills has no billCalendars at all instead of an
  // empty list.
  return {
    amountId: day.amountId,
    amountDate: day.date,
    second: time2timestamp(day.date) / 1000,
    amountMonthSmall: day.date.slice(5, 7),
    amountDay: day.date.slice(8),
    todayFlag: day.date === dayText(),
    planCount: day.count,
    planPrice: priceOf(contract.price, day.count),
    dayRealCount: sumQuantities(bills.map(bill => (bill.inspectedAt ? bill.shippedCount : 0))),
    addButton: takesBills(contract, day) ? 1 : 2,
    billCalendars: bills.length > 0 ? bills.map(calendarBill) : undefined,
  }
}

/**
 * Until the plan is in force the calendar has no days, even if some are already stored in the
 * plan. Anyone who needs the proposed days must read them from planView.
 */
export function calendarView(contract: StoredContract): AmountCalendar {
  const {plan, order} = contract
  return {
    conNo: contract.conCode,
    settPlanNo: plan.settPlanNo,
    unitName: order.terms.unitName,
    settStatus: settStatusOf(contract),
    needCheck: true,
    distributionMode: order.terms.distributionType,
    amountCalendars: plan.inForce ? plan.days.map(day => calendarDay(contract, day)) : [],
  }
}

/**
 * Takes no side, so buyer and seller get the same row. The names and logos are read from the
 * enterprises on each call and are not stored with the bill.
 */
export function billRow(bill: StoredBill): BillRow {
  const {conId, order} = bill.contract
  const [buyer, seller] = [enterprise(order.buyer), enterprise(order.seller)]
  return {
    ...listedOf(bill),
    ...loadOf(bill),
    conId,
    projectName: order.terms.projectName,
    unitName: order.terms.unitName,
    entBuyName: buyer.entName,
    entBuyerUrl: buyer.entLogoUrl,
    entSellerName: seller.entName,
    entSellerUrl: seller.entLogoUrl,
  }
}

export function billView(bill: StoredBill, side: Side): SettleBill {
  // The price is the bill's own and the count further down is the order's, so the two must not be
  // multiplied to get the value of this bill.
  const {contract, price, planCount, shippedCount, driverCar} = bill
  const {terms, count} = contract.order
  const {username, tradeChildAccountFlag} = traderOf(contract.order, side)
  const [receiver, deliverer] = [contactOf(contract, 'buy'), contactOf(contract, 'sale')]
  // While nothing is shipped, shippedCount is undefined or 0, billPrice takes that same value and
  // receivGdsDTO is left out. With 20 planned and 18 shipped, billPlanPrice is based on 20 and
  // receivGdsDTO reports 18. The log comes newest first, because logBill adds at the front.
  return {
    ...listedOf(bill),
    ...bill.weighbridge,
    settPlanNo: contract.plan.settPlanNo,
    cancelDesc: bill.cancel?.reason,
    cancelBillAddTime: bill.cancel?.askedAt,
    paymentType: terms.paymentType,
    buyerPayBankType: buyerBankOf(contract),
    // What is delivered offline is paid outside the platform.
    sellerPayBankType: isDeliveredOffline(contract) ? undefined : sellerBankOf(contract.order),
    czOfflineStatus: bill.czOfflineStatus,
    pedDTO: {
      billPlanCount: planCount,
      billPlanPrice: priceOf(price, planCount),
      billPrice: shippedCount && shippedPriceOf(bill),
      price,
      count,
      unitName: terms.unitName,
      distributionType: terms.distributionType,
    },
    perDTO: {
      projectName: terms.projectName,
      username,
      tradeChildAccountFlag,
      receiverName: receiver.contactName,
      receiverTele: receiver.phone,
      deliverName: deliverer.contactName,
      deliverTele: deliverer.phone,
    },
    receivGdsDTO: shippedCount ? {logisticsDTO: {driverCar, billCount: shippedCount}} : undefined,
    billLogDTOs: bill.log,
  }
}

/**
 * Values the bill by what was shipped, not by what was planned. The list of bills still to be
 * invoiced and the bills under each invoice both use it, so a bill shows the same price in either
 * place.
 */
export function ticketBill(bill: StoredBill): TicketBill {
  const {billId, billNo, gmtCreate} = bill
  return {billId, billNo, gmtCreate, billPrice: shippedPriceOf(bill)}
}

/**
 * A frozen contract still shows what could be invoiced, but enoughTicket is 2: with 500 left it is
 * 1 when open and 2 when frozen. It is also 2 once nothing is left. The disManId alone decides
 * whether an objection shows as open, whatever the invoice's status.
 */
export const invoicesView = (contract: StoredContract): SettInsTicketSummary => ({
  alrTicketPrice: invoicedOf(contract),
  maxTicketPrice: invoiceableOf(contract),
  enoughTicket: !isFrozen(contract) && invoiceableOf(contract) > 0 ? 1 : 2,
  ticketList: invoicesOf(contract)
    .toReversed()
    .map(({insTicketId, gmtCreate, amount, status, disManId, bills}) => ({
      insTicketId,
      gmtCreate,
      disManId,
      ticketPrice: amount,
      ticketStatus: status,
      ticketObjectionType: disManId ? InvoiceObjection.open : InvoiceObjection.none,
      marketTickets: bills.map(ticketBill),
    })),
})
