// The fund accounts. Money enters by `payIn` and from then on only moves, so the sum of all balances stays the same.

import {Bank, type BankType, type PayAccountInfo} from '@/Service/records/funds'
import {bankFor, hasAccountAt} from '@/Service/records/standing'
import {sumMoney} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {refuse} from '../core/refuse'
import {ofDeeds, table} from '../core/store'
import {anyMember, holderNumbered} from '../members/members'

/** The platform's own accounts, into which the service fees go. */
export const platformEntId = 0

/** Stands for the world outside, to which withdrawals go. */
export const outsideEntId = -1

/** The available or the frozen half of one account. */
export type Pocket = {entId: number; bankType: BankType; frozen?: boolean}

/** `from` is missing for money from outside. An offline payment names both sides but touches neither. */
export type Flow = PayAccountInfo & {amount: number; from?: Pocket; to: Pocket; bizCode?: string; contractNo?: string}

type About = Omit<Flow, 'amount' | 'from' | 'to' | 'gmtCreate'>

type Account = {entId: number; bankType: BankType; available: number; frozen: number}

export const accounts = table<Account>()

/** Oldest first. */
export const flows = ofDeeds(table<Flow>())

/** A flow as the endpoints give it, with its time taken apart. */
export function flowRecord({from, to, ...record}: Flow): PayAccountInfo {
  const [newGmtCreateForYear, newGmtCreateForMonth, newGmtCreateForDay, newGmtCreateForTime] =
    record.gmtCreate.split(/[- ]/)
  const time = {newGmtCreateForYear, newGmtCreateForMonth, newGmtCreateForDay, newGmtCreateForTime}
  return {...record, ...time, kvrFrontLogNo: record.majorCode ?? record.bizCode}
}

const ownerOf = ({entId}: Pick<Pocket, 'entId'>) => holderNumbered(entId)

/**
 * Where an enterprise pays from and is paid: at the bank that is asked for, or at the one where it has its account.
 * The platform has one at both.
 */
export function purseOf(entId: number, asked?: BankType): Pocket {
  const owner = ownerOf({entId})
  return {entId, bankType: owner ? bankFor(owner, asked) : (asked ?? Bank.pingAn)}
}

const accountOf = ({entId, bankType}: Pocket, ledger: Account[]) =>
  ledger.find(account => account.entId === entId && account.bankType === bankType)

/** The number under which the bank knows an enterprise's account. */
export const accountNoOf = (entId: number) => `1560201209000${entId}`

const halfOf = ({frozen}: Pocket) => (frozen ? 'frozen' : 'available')

function add(pocket: Pocket, amount: number, ledger = accounts) {
  const {entId, bankType} = pocket
  if (!accountOf(pocket, ledger)) ledger.push({entId, bankType, available: 0, frozen: 0})
  const account = accountOf(pocket, ledger)!
  account[halfOf(pocket)] = sumMoney([account[halfOf(pocket)], amount])
}

/** An enterprise's balances at one bank, or at both together. */
export function balanceOf(entId: number, bankType?: BankType) {
  const own = accounts.filter(account => account.entId === entId && (!bankType || account.bankType === bankType))
  const availableAmount = sumMoney(own.map(account => account.available))
  const frzAmount = sumMoney(own.map(account => account.frozen))
  return {totalAmount: sumMoney([availableAmount, frzAmount]), availableAmount, frzAmount}
}

export function checkCovered(pocket: Pocket, amount: number, ledger = accounts, short?: string) {
  const held = accountOf(pocket, ledger)?.[halfOf(pocket)] ?? 0
  if (held < amount) refuse(short ?? (pocket.frozen ? '冻结资金不足' : '账户余额不足'))
}

export type Move = {amount: number; from: Pocket; to: Pocket; about: About}

export function isOpen(pocket: Pocket) {
  const owner = ownerOf(pocket)
  return !owner || hasAccountAt(owner, pocket.bankType)
}

export function checkOpen(pocket: Pocket) {
  if (!isOpen(pocket)) refuse('收款方未开通资金账户')
}

function book(moves: Move[], ledger: Account[], short?: string) {
  for (const {amount, from, to} of moves) {
    if (!(amount > 0)) refuse('金额有误')
    checkOpen(to)
    checkCovered(from, amount, ledger, short)
    add(from, -amount, ledger)
    add(to, amount, ledger)
  }
}

/** Makes the moves in their order, or none of them. `short` tells whose money does not suffice, if not the asker's. */
export function moveAll(moves: Move[], short?: string) {
  book(moves, structuredClone(accounts), short)
  book(moves, accounts)
  for (const {about, ...move} of moves) flows.push({...about, ...move, gmtCreate: timeText()})
}

/** Freezing, releasing and paying are all moves between two pockets. */
export const moveMoney = (amount: number, from: Pocket, to: Pocket, about: About) =>
  moveAll([{amount, from, to, about}])

/** Money from outside: by default a transfer from the enterprise's own bank account. */
export function payIn(entId: number, amount: number, bankType?: BankType, flowBizTypeName = '入金') {
  const to = bankType ? {entId, bankType} : purseOf(entId)
  checkOpen(to)
  add(to, amount)
  flows.push({flowBizTypeName, amount, to, gmtCreate: timeText()})
}

offer('Money', 'Put money into a fund account', {
  ...anyMember,
  inputs: {yuan: 100_000},
  buttons: {
    平安银行: ({entId}, {yuan}) => payIn(entId, yuan, Bank.pingAn),
    稠州银行: ({entId}, {yuan}) => payIn(entId, yuan, Bank.chouzhou),
  },
})
