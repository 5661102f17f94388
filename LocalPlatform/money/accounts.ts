// The fund accounts. Money enters by `payIn` and from then on only moves, so the sum of all balances stays the same.

import {Bank, type BankType, type PayAccountInfo} from '@/Service/records/funds'
import {sumMoney} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {refuse} from '../core/refuse'
import {table} from '../core/store'
import {anyMember} from '../members/members'

/** The platform's own accounts, into which the service fees go. */
export const platformEntId = 0

/** Stands for the world outside, to which withdrawals go. */
export const outsideEntId = -1

/** The available or the frozen half of one account. */
export type Pocket = {entId: number; bankType: BankType; frozen?: boolean}

/** `from` is missing for money from outside. An offline payment names both sides but touches neither. */
export type Flow = PayAccountInfo & {amount: number; from?: Pocket; to: Pocket; bizCode?: string; contractNo?: string}

type About = Omit<Flow, 'amount' | 'from' | 'to' | 'gmtCreate'>

export const accounts = table<{entId: number; bankType: BankType; available: number; frozen: number}>()

/** Oldest first. */
export const flows = table<Flow>()

/** A flow as the endpoints give it, with its time taken apart. */
export function flowRecord({from, to, ...record}: Flow): PayAccountInfo {
  const [newGmtCreateForYear, newGmtCreateForMonth, newGmtCreateForDay, newGmtCreateForTime] =
    record.gmtCreate.split(/[- ]/)
  const time = {newGmtCreateForYear, newGmtCreateForMonth, newGmtCreateForDay, newGmtCreateForTime}
  return {...record, ...time, kvrFrontLogNo: record.majorCode ?? record.bizCode}
}

function accountOf({entId, bankType}: Pocket) {
  const known = accounts.find(account => account.entId === entId && account.bankType === bankType)
  if (!known) accounts.push({entId, bankType, available: 0, frozen: 0})
  return known ?? accounts.at(-1)!
}

/** The number under which the bank knows an enterprise's account. */
export const accountNoOf = (entId: number) => `1560201209000${entId}`

const halfOf = ({frozen}: Pocket) => (frozen ? 'frozen' : 'available')

function add(pocket: Pocket, amount: number) {
  const account = accountOf(pocket)
  account[halfOf(pocket)] = sumMoney([account[halfOf(pocket)], amount])
}

/** An enterprise's balances at one bank, or at both together. */
export function balanceOf(entId: number, bankType?: BankType) {
  const own = accounts.filter(account => account.entId === entId && (!bankType || account.bankType === bankType))
  const availableAmount = sumMoney(own.map(account => account.available))
  const frzAmount = sumMoney(own.map(account => account.frozen))
  return {totalAmount: sumMoney([availableAmount, frzAmount]), availableAmount, frzAmount}
}

export function checkCovered(pocket: Pocket, amount: number) {
  if (accountOf(pocket)[halfOf(pocket)] < amount) refuse(pocket.frozen ? '冻结资金不足' : '账户余额不足')
}

/** Freezing, releasing and paying are all moves between two pockets. */
export function moveMoney(amount: number, from: Pocket, to: Pocket, about: About) {
  if (!(amount > 0)) refuse('金额有误')
  checkCovered(from, amount)
  add(from, -amount)
  add(to, amount)
  flows.push({...about, amount, from, to, gmtCreate: timeText()})
}

/** Money from outside: by default a transfer from the enterprise's own bank account. */
export function payIn(entId: number, amount: number, bankType: BankType = Bank.pingAn, flowBizTypeName = '入金') {
  const to = {entId, bankType}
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
