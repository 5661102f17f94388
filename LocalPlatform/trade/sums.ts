// What has been booked, delivered and invoiced: always summed from the bills and invoices, never stored.
import {BillStatus} from '@/Service/records/bill'
import {is} from '@/Utils/codes'
import {type Numeric, roundTo, sumMoney, sumQuantities} from '@/Utils/decimal'
import {dayText} from '../core/clock'
import {billsOf, invoicesOf, type StoredBill, type StoredContract, type StoredDay} from './store'

export const priceOf = (price: number, count: Numeric) => roundTo(price * Number(count ?? 0), 2)

export const percentOf = (amount: number, percent: Numeric) => roundTo((amount * Number(percent ?? 0)) / 100, 2)

export const shippedPriceOf = (bill: StoredBill) => priceOf(bill.price, bill.shippedCount)

export const liveBillsOf = (contract: StoredContract) =>
  billsOf(contract).filter(bill => bill.status !== BillStatus.cancelled)

export const completedBillsOf = (contract: StoredContract) =>
  billsOf(contract).filter(bill => bill.status === BillStatus.completed)

export const bookedOn = (contract: StoredContract, {amountId}: StoredDay) =>
  sumQuantities(liveBillsOf(contract).map(bill => (bill.amountId === amountId ? bill.planCount : 0)))

export const isPast = ({date}: StoredDay) => date < dayText()

/** What today and the later days must hold: all that past days have not put on trucks. */
export const neededCountOf = (contract: StoredContract) =>
  sumQuantities([contract.order.count, ...contract.plan.days.filter(isPast).map(day => -bookedOn(contract, day))])

export const deliveredCountOf = (contract: StoredContract) =>
  sumQuantities(completedBillsOf(contract).map(bill => bill.shippedCount))

export const deliveredPriceOf = (contract: StoredContract) => sumMoney(completedBillsOf(contract).map(shippedPriceOf))

/** An unpaid one is not: it lapses when its contract ends. */
export const hasBillsUnderWay = (contract: StoredContract) =>
  liveBillsOf(contract).some(({status}) => !is(status, BillStatus.toPay, BillStatus.completed))

/** No load weighs just what was planned, so a contract is also delivered once its planned loads have all arrived. */
export function isDelivered(contract: StoredContract) {
  const completed = completedBillsOf(contract)
  const count = Math.max(deliveredCountOf(contract), sumQuantities(completed.map(bill => bill.planCount)))
  return count >= contract.order.count && !hasBillsUnderWay(contract)
}

export const invoicedOf = (contract: StoredContract) => sumMoney(invoicesOf(contract).map(invoice => invoice.amount))

export const invoiceableOf = (contract: StoredContract) => sumMoney([deliveredPriceOf(contract), -invoicedOf(contract)])

export const uninvoicedBillsOf = (contract: StoredContract) =>
  completedBillsOf(contract).filter(bill => !invoicesOf(contract).some(invoice => invoice.bills.includes(bill)))
