// What the other areas use: they create a payable, say what being paid does, and later release or refund its money.
import type {Id} from '@/Service/records/common'
import {Bank, type BankType, ConfirmStatus} from '@/Service/records/funds'
import type {OrderPayInfo, PayKind} from '@/Service/records/pay'
import {sumMoney} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {found, refuse} from '../core/refuse'
import {counter, removeFrom, table} from '../core/store'
import {checkCovered, flows, moveMoney, type Pocket, platformEntId} from './accounts'
import {kinds, type Line, lineTypes, type Place} from './kinds'

export type Owed = {
  kind: PayKind
  /** The business record that it belongs to; `kinds` says which identifier each kind takes. */
  ref: Id
  /** The `entId` of each side. Without a payee the platform is paid. */
  payer: number
  payee?: number
  lines: Partial<Record<Line, number>>
  /** Such as the order's number; made up when not given. */
  bizCode?: string
  /** The payment terms, 2 when not given. */
  paymentType?: number
  sellerPayBankType?: BankType
  contractNo?: string
  /** In percent, when the margin is a rate. */
  bondRate?: number
  /** Refuses a member's payment while the business record is not ready for it. */
  checkReady?: () => void
  /** Further fields of its pay information. */
  shown?: Partial<OrderPayInfo> & Record<string, unknown>
}

/** With a voucher it was made offline: it counts at once, moves no money, and awaits the payee's confirmation. */
type Payment = {amount: number; bankType: BankType; voucher?: string; majorCode: string; time: string}

type Share = {line: Line; amount: number; bankType: BankType; at: Place}

export type Payable = Owed & {
  id: number
  bizCode: string
  payments: Payment[]
  shares: Share[]
  closed?: boolean
  trial?: boolean
  /** How many payments it had when it was last reopened. */
  reopenedAfter?: number
}

export const payables = table<Payable>()
const nextId = counter(70_001)
const nextPayment = counter(880_001)
const listeners: {kind: PayKind; listen: (payable: Payable, payment: Payment) => void}[] = []

/** The newest payable of that record; where both sides pay, say whose. */
export const payableOf = (kind: PayKind, ref: Id | undefined, payer?: number) =>
  payables.findLast(row => row.kind === kind && String(row.ref) === String(ref) && (!payer || row.payer === payer))

/** Takes the place of an earlier one of the same record and payer on which nothing has been paid. */
export function createPayable(owed: Owed) {
  const earlier = payableOf(owed.kind, owed.ref, owed.payer)
  if (earlier?.payments.length === 0) removeFrom(payables, earlier)
  const id = nextId()
  const payable: Payable = {...owed, id, bizCode: owed.bizCode ?? `ZF${id}`, payments: [], shares: []}
  payables.push(payable)
  return payable
}

/** One without a business record behind it, so that no area hears of its payments. */
export const createTrialPayable = (owed: Owed): Payable => Object.assign(createPayable(owed), {trial: true})

/** Listens to every payment of a kind, instalments included: ask `isSettled` whether it was the last. */
export function onPaid(kind: PayKind, listen: (payable: Payable, payment: Payment) => void) {
  listeners.push({kind, listen})
}

export const totalOf = ({lines}: Payable) => sumMoney(Object.values(lines))
export const paidOf = ({payments}: Payable) => sumMoney(payments.map(payment => payment.amount))
export const unpaidOf = (payable: Payable) => sumMoney([totalOf(payable), -paidOf(payable)])

/** A payable of 0 is settled too only once its payer has confirmed it. */
export const isSettled = (payable: Payable) =>
  payable.payments.length > (payable.reopenedAfter ?? 0) && unpaidOf(payable) <= 0

/** Gives it its final sums, which its payer has to confirm with one more payment, be it of 0. */
export function reopenPayable(payable: Payable, lines: Owed['lines']) {
  payable.lines = lines
  payable.reopenedAfter = payable.payments.length
}

function pocketOf(payable: Payable, place: Place | 'payer', bankType: BankType): Pocket {
  if (place === 'payer' || place === 'held') return {entId: payable.payer, bankType, frozen: place === 'held'}
  return {entId: (place === 'payee' && payable.payee) || platformEntId, bankType}
}

const about = ({kind, bizCode, contractNo}: Payable, what: string) => ({
  flowBizTypeName: kinds[kind].name + what,
  bizCode,
  contractNo,
})

/** How an amount falls on the lines that earlier payments have left open. */
function spread(payable: Payable, amount: number) {
  let start = -paidOf(payable)
  return (Object.keys(lineTypes) as Line[]).flatMap(line => {
    const end = start + (payable.lines[line] ?? 0)
    const part = sumMoney([Math.min(end, amount), -Math.max(start, 0)])
    start = end
    return part > 0 ? {line, amount: part} : []
  })
}

type How = {amount?: number; bankType?: BankType; voucher?: string}

/** Books a payment, by default of all that is unpaid. Seeds and tests call it for what a member has paid. */
export function pay(payable: Payable, {amount = unpaidOf(payable), bankType = Bank.pingAn, voucher}: How = {}) {
  const payment: Payment = {amount, bankType, voucher, majorCode: `FK${nextPayment()}`, time: timeText()}
  const {majorCode} = payment
  const from = pocketOf(payable, 'payer', bankType)
  if (voucher) {
    flows.push({
      ...about(payable, '线下支付'),
      flowBizType: kinds[payable.kind].flowBizType,
      confirmStatus: ConfirmStatus.awaited,
      picUrl4Offline: voucher,
      gmtCreate: payment.time,
      majorCode,
      amount,
      from,
      to: pocketOf(payable, 'payee', bankType),
    })
  } else {
    checkCovered(from, amount)
    for (const part of spread(payable, amount)) {
      const {goes, name} = lineTypes[part.line]
      moveMoney(part.amount, from, pocketOf(payable, goes, bankType), {...about(payable, name), majorCode})
      payable.shares.push({...part, bankType, at: goes})
    }
  }
  payable.payments.push(payment)
  for (const {kind, listen} of listeners) if (kind === payable.kind && !payable.trial) listen(payable, payment)
  return payment
}

/** The payee has seen an offline payment arrive. */
export function confirmReceipt(majorCode: string, payee: number) {
  const flow = found(flows.find(flow => flow.majorCode === majorCode && flow.to.entId === payee))
  if (flow.confirmStatus !== ConfirmStatus.awaited) refuse('该款项无需确认')
  flow.confirmStatus = ConfirmStatus.confirmed
  return flow
}

/** The margin or goods payment that is still frozen in the payer's account. */
export const heldOf = ({shares}: Payable) => sumMoney(shares.map(share => (share.at === 'held' ? share.amount : 0)))

/** Lets frozen money go, by default all of it: back to its payer, or on to the payee. */
export function releaseHeld(payable: Payable, to: 'payer' | 'payee', amount = heldOf(payable)) {
  if (amount > heldOf(payable)) refuse('冻结资金不足')
  let left = amount
  for (const share of payable.shares) {
    const part = share.at === 'held' ? Math.min(share.amount, left) : 0
    if (part <= 0) continue
    shift(payable, share, part, to, to === 'payer' ? '解冻' : '释放')
    left = sumMoney([left, -part])
  }
}

/** Nothing more can be paid on it, and what was paid online and has not been released goes back to the payer. */
export function cancelPayable(payable: Payable) {
  payable.closed = true
  for (const share of payable.shares) if (share.amount > 0) shift(payable, share, share.amount, 'payer', '退回')
}

function shift(payable: Payable, share: Share, amount: number, to: 'payer' | 'payee', verb: string) {
  const {at, bankType, line} = share
  const reason = about(payable, lineTypes[line].name + verb)
  moveMoney(amount, pocketOf(payable, at, bankType), pocketOf(payable, to, bankType), reason)
  share.amount = sumMoney([share.amount, -amount])
}
