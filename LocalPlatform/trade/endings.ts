// How a contract ends, and what ends with it.

import {BillStatus} from '@/Service/records/bill'
import {CloseStatus, ContractStatus, TransferStatus} from '@/Service/records/contract'
import {RenewalStatus} from '@/Service/records/contractChanges'
import {InvoiceStatus} from '@/Service/records/invoice'
import {PlanStatus} from '@/Service/records/settlePlan'
import {is} from '@/Utils/codes'
import {sumMoney} from '@/Utils/decimal'
import {offer} from '../core/dev'
import {refuse} from '../core/refuse'
import {cancelPayables, createPayable, payableOf, releaseHeld} from '../money/payables'
import {advancePaidOf, buyerBankOf, hasEnded, isFrozen, logBill, logChange, owedOn, touch} from './contracts'
import {isInvoicedOffline, isPrepaid} from './deals'
import {isClosing} from './requestViews'
import {billsOf, contractLabel, contracts, invoicesOf, type StoredBill, type StoredContract} from './store'
import {deliveredPriceOf, hasBillsUnderWay, invoiceableOf, isDelivered} from './sums'

/** What has been paid on it goes back. */
export function annulBill(bill: StoredBill, why: string) {
  cancelPayables(payableOf('bill', bill.billId), payableOf('poundFee', bill.billId))
  bill.status = BillStatus.cancelled
  logBill(bill, why)
}

export function annulUnpaidBills(contract: StoredContract) {
  for (const bill of billsOf(contract)) {
    if (bill.status === BillStatus.toPay) annulBill(bill, '提单未支付，随合同取消')
  }
}

/** What still awaits an answer lapses; the plan that was in force stays. */
function dropRequests(contract: StoredContract) {
  const {plan, transfer, renewal} = contract
  contract.delay = undefined
  if (isClosing(contract)) contract.close = undefined
  if (renewal?.status === RenewalStatus.asked) contract.renewal = undefined
  if (transfer && is(transfer.status, TransferStatus.asked, TransferStatus.agreed)) {
    transfer.status = TransferStatus.failed
  }
  plan.status = plan.inForce ? PlanStatus.confirmed : undefined
  for (const day of plan.days) day.proposed = undefined
}

const successorOf = (contract: StoredContract) => contracts.find(({predecessor}) => predecessor === contract)

function isOver(contract: StoredContract): boolean {
  const successor = successorOf(contract)
  return hasEnded(contract) && !isFrozen(contract) && (!successor || isOver(successor))
}

/** The margins stay while it is frozen, and until whatever the contract was passed on as has ended too. */
function releaseMargins(contract: StoredContract) {
  if (!isOver(contract)) return
  const {order, predecessor} = contract
  const margins = [order.buyer, order.seller].map(payer => payableOf('order', order.trdOrderId, payer))
  for (const margin of [...margins, order.signUpMargin]) if (margin) releaseHeld(margin, 'payer')
  if (predecessor) releaseMargins(predecessor)
}

/** The price of the goods goes to the seller, and what was paid in advance for others back to the buyer. */
function settleAccounts(contract: StoredContract) {
  const {order, conCode} = contract
  for (const goods of billsOf(contract).flatMap(bill => payableOf('bill', bill.billId) ?? [])) {
    releaseHeld(goods, 'payee')
  }
  if (!isPrepaid(order)) return
  const asked = payableOf('advance', conCode)
  if (asked) asked.closed = true
  const advance = sumMoney([advancePaidOf(contract), -deliveredPriceOf(contract)])
  const back = {payer: order.seller, payee: order.buyer, payeeBank: buyerBankOf(contract)}
  if (advance > 0) createPayable({...owedOn(contract), ...back, kind: 'refund', ref: conCode, lines: {advance}})
}

function end(contract: StoredContract, status: number) {
  annulUnpaidBills(contract)
  dropRequests(contract)
  settleAccounts(contract)
  touch(contract).status = status
  releaseMargins(contract)
  if (contract.predecessor) endIfDone(contract.predecessor)
}

/** A contract is completed once all is delivered, by its successor too, and every invoice for it has been checked. */
export function endIfDone(contract: StoredContract) {
  const successor = successorOf(contract)
  const allChecked = invoicesOf(contract).every(invoice => invoice.status === InvoiceStatus.checked)
  const invoiced = isInvoicedOffline(contract.order) || (invoiceableOf(contract) === 0 && allChecked)
  const delivered = successor ? hasEnded(successor) : isDelivered(contract)
  if (invoiced && delivered && !hasEnded(contract) && !isFrozen(contract)) end(contract, ContractStatus.completed)
}

/** Without reasons it is thawed, and what had to wait for that happens. */
export function freezeContract(contract: StoredContract, ...reasons: string[]) {
  logChange(contract, reasons.length > 0 ? '平台冻结合同' : '平台解除冻结', reasons.join('；'))
  Object.assign(contract.events, {
    freezeStatus: reasons.length > 0 ? 1 : 2,
    freezeReasonList: reasons.map(freezeReasonTypeStr => ({freezeReasonTypeStr})),
  })
  endIfDone(contract)
  releaseMargins(contract)
}

offer('Contracts', 'Freeze or thaw a contract', {
  among: () => contracts,
  name: contractLabel,
  inputs: {reason: '平台风控审核'},
  buttons: {
    Freeze: (contract, {reason}) => freezeContract(contract, reason),
    Thaw: contract => freezeContract(contract),
  },
})

/** Both sides have agreed to end it early. */
export function dissolveContract(contract: StoredContract) {
  if (hasBillsUnderWay(contract)) refuse('合同尚有未完成的提单')
  end(contract, ContractStatus.ended)
  logChange(contract, '双方协商一致，合同解除')
  Object.assign(contract.events, {stop: 1, contractCloseStatus: CloseStatus.agreed, contractCloseStatusStr: '合同解除'})
}
