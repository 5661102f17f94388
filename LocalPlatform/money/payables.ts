// What the other areas use: they create a payable, say what being paid does, and later release or refund its money.
import type {Id} from '@/Service/records/common'
import {type BankType, ConfirmStatus} from '@/Service/records/funds'
import {allowsInstalments, type OrderPayInfo, type PayKind} from '@/Service/records/pay'
import {sumMoney} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {found, refuse} from '../core/refuse'
import {counter, ofDeeds, removeFrom, table} from '../core/store'
import {balanceOf, checkOpen, flows, isOpen, type Move, moveAll, type Pocket, platformEntId, purseOf} from './accounts'
import {drawCredit, returnCredit} from './credit'
import {kinds, type Line, lineTypes} from './kinds'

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
  /** Where a payee that gets its money back is paid; any other at the payer's bank, if it has an account there. */
  payeeBank?: BankType
  contractNo?: string
  /** In percent, when the margin is a rate. */
  bondRate?: number
  /** Refuses a member's payment while the business record is not ready for it. */
  checkReady?: () => void
  /** Further fields of its pay information. */
  shown?: Partial<OrderPayInfo> & Record<string, unknown>
}

type Part = {line: Line; amount: number}

/** With a voucher it was made offline: it counts at once, moves no money, and awaits the payee's confirmation. */
type Payment = {
  amount: number
  parts: Part[]
  bankType: BankType
  /** How much of it the bank has lent. */
  onCredit?: number
  voucher?: string
  majorCode: string
  time: string
}

/** What is left of a payment: where it came from, and where it lies. */
type Share = Part & {from: Pocket; at: Pocket}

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

export const payables = ofDeeds(table<Payable>())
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

export const offlinePaymentsOf = ({payments}: Payable) => payments.filter(payment => payment.voucher)

export const totalOf = ({lines}: Payable) => sumMoney(Object.values(lines))
export const paidOf = ({payments}: Payable) => sumMoney(payments.map(payment => payment.amount))

function openOn({lines, payments}: Payable, line: Line) {
  const paid = payments.flatMap(({parts}) => parts.map(part => (part.line === line ? -part.amount : 0)))
  return Math.max(sumMoney([lines[line], ...paid]), 0)
}

/** What was overpaid on one line pays no other. */
export const unpaidOf = (payable: Payable) =>
  sumMoney((Object.keys(lineTypes) as Line[]).map(line => openOn(payable, line)))

/** A payable of 0 is settled too only once its payer has confirmed it. */
export const isSettled = (payable: Payable) =>
  payable.payments.length > (payable.reopenedAfter ?? 0) && unpaidOf(payable) <= 0

/** Gives it its final sums, which its payer has to confirm with one more payment, be it of 0. */
export function reopenPayable(payable: Payable, lines: Owed['lines']) {
  payable.lines = lines
  payable.reopenedAfter = payable.payments.length
}

const payeeOf = ({payee, payeeBank}: Payable, {bankType}: Pocket) =>
  payee ? purseOf(payee, payeeBank ?? bankType) : {entId: platformEntId, bankType}

/** A fee never goes to the payee, and a margin only where it is an advance on the price. */
function reachesPayee({kind, paymentType, lines: {fee, bond, ...others}}: Payable) {
  const isAdvance = kind === 'signUp' && allowsInstalments(paymentType)
  return sumMoney([isAdvance ? bond : 0, ...Object.values(others)]) > 0
}

/** Whether its payer has the money, and its payee an account where it needs one. */
export const isCovered = (payable: Payable) => {
  const from = purseOf(payable.payer)
  const canArrive = !reachesPayee(payable) || isOpen(payeeOf(payable, from))
  return canArrive && balanceOf(from.entId, from.bankType).availableAmount >= unpaidOf(payable)
}

function placeOf(payable: Payable, line: Line, from: Pocket): Pocket {
  const {goes} = lineTypes[line]
  if (goes === 'held') return {...from, frozen: true}
  return goes === 'payee' ? payeeOf(payable, from) : {entId: platformEntId, bankType: from.bankType}
}

const about = ({kind, bizCode, contractNo}: Payable, what: string) => ({
  flowBizTypeName: kinds[kind].name + what,
  bizCode,
  contractNo,
})

/** How an amount falls on what earlier payments have left open of each line. */
function spread(payable: Payable, amount: number): Part[] {
  let left = amount
  return (Object.keys(lineTypes) as Line[]).flatMap(line => {
    const part = Math.min(openOn(payable, line), left)
    left = sumMoney([left, -part])
    return part > 0 ? {line, amount: part} : []
  })
}

type How = {amount?: number; bankType?: BankType; onCredit?: number; voucher?: string}

/** Books a payment, by default of all that is unpaid. Seeds and tests call it for what a member has paid. */
export function pay(payable: Payable, {amount = unpaidOf(payable), bankType, onCredit, voucher}: How = {}) {
  const from = purseOf(payable.payer, bankType)
  const majorCode = `FK${nextPayment()}`
  const parts = spread(payable, amount)
  const payment: Payment = {amount, parts, bankType: from.bankType, onCredit, voucher, majorCode, time: timeText()}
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
      to: payeeOf(payable, from),
    })
  } else {
    if (reachesPayee(payable)) checkOpen(payeeOf(payable, from))
    if (onCredit) drawCredit(from.entId, onCredit, payable.bizCode)
    const shares = parts.map(part => ({...part, from, at: placeOf(payable, part.line, from)}))
    moveAll(
      shares.map(({line, at: to, ...part}) => ({
        ...part,
        to,
        about: {...about(payable, lineTypes[line].name), majorCode},
      })),
    )
    payable.shares.push(...shares)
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
export const heldOf = ({shares}: Payable) => sumMoney(shares.map(share => (share.at.frozen ? share.amount : 0)))

/** Back to the account that it came from. */
const backTo = ({from}: Share) => purseOf(from.entId, from.bankType)

const moveOf = (payable: Payable, {at, line}: Share, amount: number, to: Pocket, verb: string): Move => ({
  amount,
  from: at.frozen ? at : purseOf(at.entId, at.bankType),
  to,
  about: about(payable, lineTypes[line].name + verb),
})

/** Lets frozen money go, by default all of it: back to its payer, on to the payee, or to wherever it is taken. */
export function releaseHeld(payable: Payable, to: 'payer' | 'payee' | Pocket, amount = heldOf(payable)) {
  if (amount > heldOf(payable)) refuse('冻结资金不足')
  const verb = to === 'payer' ? '解冻' : to === 'payee' ? '释放' : '划扣'
  const goalOf = (share: Share) => (to === 'payer' ? backTo(share) : to === 'payee' ? payeeOf(payable, share.from) : to)
  let left = amount
  const taken = payable.shares.flatMap(share => {
    const part = share.at.frozen ? Math.min(share.amount, left) : 0
    left = sumMoney([left, -part])
    return part > 0 ? {share, part} : []
  })
  moveAll(taken.map(({share, part}) => moveOf(payable, share, part, goalOf(share), verb)))
  for (const {share, part} of taken) share.amount = sumMoney([share.amount, -part])
}

/**
 * Nothing more can be paid on them, and what was paid online and has not been released goes back to the payer.
 * Where a payee has spent it, all stays as it was. What was paid offline has nothing left to confirm.
 */
export function cancelPayables(...given: (Payable | undefined)[]) {
  const known = given.flatMap(payable => payable ?? [])
  const paid = known
    .flatMap(payable => payable.shares.map(share => ({payable, share})))
    .filter(({share}) => share.amount > 0)
  moveAll(
    paid.map(({payable, share}) => moveOf(payable, share, share.amount, backTo(share), '退回')),
    '收款方账户余额不足，暂不能退款',
  )
  for (const payable of known) payable.closed = true
  for (const {share} of paid) share.amount = 0
  for (const {payer, bizCode, payments} of known) {
    const lent = sumMoney(payments.map(payment => payment.onCredit))
    if (lent > 0) returnCredit(payer, lent, bizCode)
  }
  for (const {majorCode} of known.flatMap(offlinePaymentsOf)) {
    const flow = flows.find(flow => flow.majorCode === majorCode)
    if (flow?.confirmStatus === ConfirmStatus.awaited) flow.confirmStatus = undefined
  }
}
