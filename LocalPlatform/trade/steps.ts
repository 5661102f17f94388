// Whole steps of a trade with everything left at its usual value: for the seed and for tests.
import type {BankType} from '@/Service/records/funds'
import {OrderStatus} from '@/Service/records/order'
import {contactsOf} from '../addresses/addresses'
import {clock, day, dayText} from '../core/clock'
import {found} from '../core/refuse'
import {isSettled, pay, payableOf} from '../money/payables'
import {inspectBill, issueBills, shipBill} from './bills'
import {buyerBankOf} from './contracts'
import type {Deal} from './deals'
import {checkInvoice, issueInvoice} from './invoices'
import {orderPayableOf, paySellerMargin, placeOrder} from './orders'
import {confirmPlan, proposePlan} from './plans'
import {contractOf, type StoredBill, type StoredContract} from './store'
import {invoiceableOf} from './sums'

/** Places the order and lets both sides pay online. */
export function contractOn(deal: Deal, {id, buyerBank}: {id?: number; buyerBank?: BankType} = {}) {
  const order = placeOrder(deal, id)
  if (order.status === OrderStatus.awaitingSupplier) pay(found(orderPayableOf(order, 'sale')))
  if (order.status === OrderStatus.unpaid) pay(found(orderPayableOf(order, 'buy')), {bankType: buyerBank})
  if (order.status === OrderStatus.awaitingSellerMargin) paySellerMargin(order)
  return contractOf(order)
}

/** The first quantity is today's, the next tomorrow's. */
export const fromToday = (...counts: number[]) =>
  counts.map((planCount, index) => ({planDate: dayText(clock.now() + index * day), planCount}))

/** By default all for today. */
export function proposeFromToday(contract: StoredContract, counts = [contract.order.count]) {
  proposePlan(contract, fromToday(...counts), contactsOf(contract.order.buyer)[0])
  return contract
}

export function agreePlan(contract: StoredContract, counts?: number[]) {
  confirmPlan(proposeFromToday(contract, counts), 'sale', contactsOf(contract.order.seller)[0])
  return contract
}

/** One truck on today's plan. */
export function sendTruck(contract: StoredContract, billPlanCount: number, driverCar = '冀B52817') {
  const today = contract.plan.days.find(({date}) => date === dayText())
  return found(issueBills(contract, today?.amountId, [{billPlanCount, driverCar}])[0])
}

/** Pays whatever is open on its goods. */
export function payBill(bill: StoredBill) {
  const goods = payableOf('bill', bill.billId)
  if (goods && !isSettled(goods)) pay(goods, {bankType: buyerBankOf(bill.contract)})
  return bill
}

export function payAndShip(bill: StoredBill, billCount = bill.planCount) {
  shipBill(payBill(bill), {billCount})
  return bill
}

/** From issued to inspected. */
export function deliver(bill: StoredBill, billCount?: number) {
  if (!payBill(payAndShip(bill, billCount)).inspectedAt) inspectBill(bill)
  return bill
}

/** From a new contract to a completed one, in one load. */
export function fulfil(contract: StoredContract) {
  deliver(sendTruck(agreePlan(contract), contract.order.count))
  checkInvoice(issueInvoice(contract, invoiceableOf(contract)))
  return contract
}
