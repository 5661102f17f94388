// The seller invoices what has been inspected, also on a contract that has ended early or is overdue; the buyer's check
// releases the rest of the price.
import type {Id} from '@/Service/records/common'
import {InvoiceStatus} from '@/Service/records/invoice'
import {type Numeric, roundTo, sumMoney} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {found, refuse} from '../core/refuse'
import {counter} from '../core/store'
import {heldOf, payableOf, releaseHeld} from '../money/payables'
import {checkThawed, touch} from './contracts'
import {isInvoicedOffline} from './deals'
import {endIfDone} from './endings'
import {invoices, type StoredContract, type StoredInvoice} from './store'
import {completedBillsOf, invoiceableOf, percentOf, shippedPriceOf, uninvoicedBillsOf} from './sums'

const nextId = counter(66_001)

/** By amount or, with `billIds`, for just those bills. */
export function issueInvoice(contract: StoredContract, typed: Numeric, billIds: Id[] = []) {
  checkThawed(contract)
  if (isInvoicedOffline(contract.order)) refuse('该合同为线下开票')
  const amount = roundTo(typed, 2)
  if (amount <= 0) refuse('请输入开票金额')
  if (amount > invoiceableOf(contract)) refuse('开票金额不可大于待开票金额')

  const waiting = uninvoicedBillsOf(contract)
  const bills = [...new Set(billIds.map(Number))].map(id =>
    found(
      waiting.find(bill => bill.billId === id),
      '所选提单不可开票',
    ),
  )
  if (bills.length > 0 && sumMoney(bills.map(shippedPriceOf)) !== amount) refuse('开票金额与所选提单不符')

  const invoice: StoredInvoice = {
    insTicketId: nextId(),
    contract: touch(contract),
    gmtCreate: timeText(),
    status: InvoiceStatus.toCheck,
    amount,
    bills,
  }
  invoices.push(invoice)
  return invoice
}

export function checkInvoice(invoice: StoredInvoice) {
  const {contract} = invoice
  checkThawed(contract)
  if (invoice.status !== InvoiceStatus.toCheck) refuse('该发票已验票')
  if (invoice.disManId) refuse('发票异议处理中，不可验票')
  invoice.status = InvoiceStatus.checked

  let due = percentOf(invoice.amount, contract.order.terms.inspectTicketRatio)
  for (const goods of completedBillsOf(contract).flatMap(bill => payableOf('bill', bill.billId) ?? [])) {
    const part = Math.min(due, heldOf(goods))
    releaseHeld(goods, 'payee', part)
    due = sumMoney([due, -part])
  }
  endIfDone(touch(contract))
}
