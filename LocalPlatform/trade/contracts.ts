// A contract from its making to its end.

import {CloseStatus, ContractStatus, isPassedOn, MarginRefund} from '@/Service/records/contract'
import {BondType} from '@/Service/records/lot'
import {PlanStage} from '@/Service/records/settlePlan'
import {sumMoney} from '@/Utils/decimal'
import {clock, day, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {lotCode} from '../lots/lot'
import {purseOf} from '../money/accounts'
import {createPayable, heldOf, paidOf, payableOf, releaseHeld} from '../money/payables'
import {firstAdvanceOf, isPrepaid, sellerBankOf} from './deals'
import {contractLabel, contracts, type StoredBill, type StoredContract, type StoredOrder} from './store'
import {isDelivered, liveBillsOf, priceOf, shippedPriceOf} from './sums'

export function touch(contract: StoredContract) {
  contract.gmtModified = timeText()
  return contract
}

/** Adds an entry to the contract's change log; `remark` is its reason. */
export function logChange(contract: StoredContract, description: string, remark?: string) {
  touch(contract).changes.unshift({createTime: timeText(), description, remark})
}

export function logBill(bill: StoredBill, billMsg: string) {
  bill.log.unshift({gmtCreate: timeText(), billMsg})
  touch(bill.contract)
}

/** Where it has paid the order, as long as it has an account there. */
export const buyerBankOf = ({order, buyerBank}: StoredContract) => purseOf(order.buyer, buyerBank).bankType

/** What every payment of the buyer on a contract has in common. */
export const owedOn = ({order, conCode}: StoredContract) => ({
  payer: order.buyer,
  payee: order.seller,
  paymentType: order.terms.paymentType,
  sellerPayBankType: sellerBankOf(order),
  contractNo: conCode,
})

export function makeContract(order: StoredOrder) {
  const conId = order.trdOrderId + 10_000
  const payments = payableOf('order', order.trdOrderId, order.buyer)?.payments ?? []
  const paidOffline = order.marginPaidOffline || payments.some(payment => payment.voucher)
  // The application to return a margin names `buyerDeposit` as its sum, so a rate does not serve.
  const refundable = paidOffline && !isPrepaid(order) && order.terms.bondType === BondType.amount
  const contract: StoredContract = {
    conId,
    conCode: lotCode('HT', conId),
    order,
    plan: {
      settId: conId + 10_000,
      settPlanNo: '',
      stage: PlanStage.firstProposal,
      inForce: false,
      days: [],
      contacts: {},
    },
    gmtCreate: timeText(),
    gmtModified: timeText(),
    status: ContractStatus.toStart,
    deliverBy: clock.now() + order.terms.deliverDate * day,
    price: order.price,
    buyerBank: (payments[0] ?? order.signUpMargin?.payments[0])?.bankType,
    signed: {},
    changes: [],
    floatingPrices: [],
    events: {
      contractCloseStatus: CloseStatus.none,
      changeGoodsInstContractStatus: 2,
      assLineStatus: refundable ? MarginRefund.possible : undefined,
    },
  }
  contracts.push(contract)
  if (isPrepaid(order)) {
    handOverAdvance(order)
    askForAdvance(contract)
  }
  return contract
}

/** What an auction's winner has paid in advance at the sign-up goes to the seller, as far as it is due. */
function handOverAdvance(order: StoredOrder) {
  const {signUpMargin} = order
  if (!signUpMargin) return
  releaseHeld(signUpMargin, 'payee', Math.min(heldOf(signUpMargin), firstAdvanceOf(order)))
  releaseHeld(signUpMargin, 'payer')
}

export const isRunning = ({status}: StoredContract) =>
  status === ContractStatus.toStart || status === ContractStatus.delivering

export const isFrozen = ({events}: StoredContract) => events.freezeStatus === 1

/** Running and not frozen. */
export const isOpen = (contract: StoredContract) => isRunning(contract) && !isFrozen(contract)

export function checkRunning(contract: StoredContract) {
  if (!isRunning(contract)) refuse('合同已结束或已逾期')
  checkThawed(contract)
}

export function checkStillHeld({events}: StoredContract) {
  if (isPassedOn(events)) refuse('合同已转挂牌')
}

const isUnfinished = (contract: StoredContract) => isRunning(contract) || contract.status === ContractStatus.overdue

/** Enough for an objection, also while it is frozen or overdue. */
export function checkUnfinished(contract: StoredContract) {
  if (!isUnfinished(contract)) refuse('合同已结束')
}

/** Even when it is overdue it can be delayed or ended, and what is under way on it goes on. */
export const isChangeable = (contract: StoredContract) => isUnfinished(contract) && !isFrozen(contract)

export function checkThawed(contract: StoredContract) {
  if (isFrozen(contract)) refuse('合同已冻结')
}

export function checkChangeable(contract: StoredContract) {
  checkUnfinished(contract)
  checkThawed(contract)
}

/** With the order and since. */
export function advancePaidOf({order, conCode}: StoredContract) {
  const later = payableOf('advance', conCode)
  return sumMoney([firstAdvanceOf(order), later && paidOf(later)])
}

/** What its pay information says of the whole advance, that with the order included. Read when it is asked for. */
const advanceInfo = (contract: StoredContract) => ({
  get amount() {
    return sumMoney([firstAdvanceOf(contract.order), payableOf('advance', contract.conCode)?.lines.advance])
  },
  get paymentAmount() {
    return this.amount
  },
  get alreadyPaid() {
    return advancePaidOf(contract)
  },
})

/** Under an advance the buyer owes the contract's price, or that of what was shipped if it is more. */
export function askForAdvance(contract: StoredContract) {
  const {order, conCode} = contract
  const price = Math.max(priceOf(order.price, order.count), sumMoney(liveBillsOf(contract).map(shippedPriceOf)))
  const advance = sumMoney([price, -firstAdvanceOf(order)])
  const asked = payableOf('advance', conCode)
  if (asked) asked.lines = {advance: Math.max(advance, paidOf(asked))}
  else if (advance > 0) {
    createPayable({
      ...owedOn(contract),
      kind: 'advance',
      ref: conCode,
      lines: {advance},
      shown: advanceInfo(contract),
    })
  }
}

export const hasEnded = ({status}: StoredContract) =>
  status === ContractStatus.completed || status === ContractStatus.ended

export function reviewMarginRefund(conId: number, approved: boolean) {
  const {events} = touch(found(contracts.find(contract => contract.conId === conId)))
  if (events.assLineStatus !== MarginRefund.inReview) refuse('没有待审核的退保证金申请')
  events.assLineStatus = approved ? MarginRefund.refunded : MarginRefund.rejected
}

offer('Contracts', "Decide a seller's application to return a margin", {
  waiting: () => contracts.filter(({events}) => events.assLineStatus === MarginRefund.inReview),
  name: contractLabel,
  buttons: {
    Approve: ({conId}) => reviewMarginRefund(conId, true),
    Reject: ({conId}) => reviewMarginRefund(conId, false),
  },
})

clock.follow(() => {
  for (const contract of contracts) {
    const lateFrom = contract.deliverBy + day
    if (isRunning(contract) && clock.now() > lateFrom && !isDelivered(contract) && !isPassedOn(contract.events)) {
      contract.status = ContractStatus.overdue
      contract.gmtModified = timeText(lateFrom)
    }
  }
})
