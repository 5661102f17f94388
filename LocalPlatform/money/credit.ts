// 鸥券, the credit that 稠州银行 grants for paying projects and bills of lading.

import {Bank} from '@/Service/records/funds'
import {sumMoney} from '@/Utils/decimal'
import {offer} from '../core/dev'
import {lookup} from '../core/store'
import {anyMember} from '../members/members'
import {moveMoney, outsideEntId, payIn, purseOf} from './accounts'

const credits = lookup<number, number>()

/** What the enterprise can still draw. */
export const creditOf = (entId: number) => credits.get(entId) ?? 0

export function grantCredit(entId: number, yuan: number) {
  credits.set(entId, sumMoney([creditOf(entId), yuan]))
}

offer('Money', 'Grant 鸥券 credit', {
  ...anyMember,
  inputs: {yuan: 50_000},
  buttons: {Grant: ({entId}, {yuan}) => grantCredit(entId, yuan)},
})

/** The bank lends into the enterprise's account, from which the payment is then made. */
export function lend(entId: number, yuan: number) {
  grantCredit(entId, -yuan)
  payIn(entId, yuan, Bank.chouzhou, '鸥券放款')
}

/** Keeps the books of what bills have drawn, each under its number. */
type Lender = {
  drawn: (entId: number, yuan: number, billNo: string) => void
  /** Writes off what is still owed for a bill that was cancelled, and gives the sum; without a loan all that was drawn. */
  returned: (billNo: string, yuan: number) => number
}

let lender: Lender | undefined

export function keepLoans(by: Lender) {
  lender = by
}

export function drawCredit(entId: number, yuan: number, billNo: string) {
  lend(entId, yuan)
  lender?.drawn(entId, yuan, billNo)
}

/** What has come back of a payment on credit goes on to the bank: it reduces the debt and doesn't turn into cash. */
export function returnCredit(entId: number, yuan: number, bizCode: string) {
  const owed = lender?.returned(bizCode, yuan) ?? yuan
  if (owed <= 0) return
  const bank = purseOf(outsideEntId, Bank.chouzhou)
  moveMoney(owed, purseOf(entId, Bank.chouzhou), bank, {flowBizTypeName: '鸥券退回', bizCode})
  grantCredit(entId, owed)
}
