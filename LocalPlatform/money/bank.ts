// The partner banks: their orders, whose result the app polls, and the SMS codes of 稠州银行.
import {nothingToPoll, type PayReceipt, PayState} from '@/Service/records/pay'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {counter, lookup, table} from '../core/store'
import type {Member} from '../members/members'
import {checkSms, sendSms, spendSms} from '../members/sms'

type Outcome = 'fails' | 'staysPending' | 'leavesNothingToPoll'

const states = {fails: PayState.failed, staysPending: PayState.pending}

const orders = lookup<string, {entId: number; state: number; polled?: boolean}>()
const nextOrder = counter(5_600_001)
const coming = table<Outcome>()

export function nextBankOrder(outcome: Outcome) {
  coming.push(outcome)
}

offer('Money', "Decide the bank's answer to the next payment", {
  buttons: {
    'It fails': () => nextBankOrder('fails'),
    'It stays pending': () => nextBankOrder('staysPending'),
    'It leaves nothing to poll': () => nextBankOrder('leavesNothingToPoll'),
  },
})

/** Hands a payment to the bank, which runs `book` unless it is to fail. */
export function bankOrder({entId}: Member, book: () => unknown): PayReceipt {
  const outcome = coming.shift()
  if (outcome !== 'fails') book()
  if (outcome === 'leavesNothingToPoll') return {paySubOrderCode: nothingToPoll}
  const paySubOrderCode = `YH${nextOrder()}`
  orders.set(paySubOrderCode, {entId, state: outcome ? states[outcome] : PayState.paid})
  return {paySubOrderCode}
}

/** The bank takes a moment: the first poll finds every order pending. */
export function pollBankOrder({entId}: Member, code: string) {
  const known = orders.get(code)
  const order = found(known?.entId === entId ? known : undefined, '支付单不存在')
  const state = order.polled ? order.state : PayState.pending
  order.polled = true
  return state
}

export const sendBankSms = (mobile: string, kvrBizType: number | string) => sendSms(mobile, `czcb:${kvrBizType}`)

/** Only a code that went to the phone registered at the bank counts. */
export function spendBankSms({czcbPhone}: Member, kvrBizType: number | string, code: unknown) {
  spendSms(czcbPhone ?? refuse('未开通稠州银行账户'), `czcb:${kvrBizType}`, code)
}

/** The same without using the code up, where a face check is still to follow. */
export function checkBankSms({czcbPhone}: Member, kvrBizType: number | string, code: unknown) {
  checkSms(czcbPhone ?? refuse('未开通稠州银行账户'), `czcb:${kvrBizType}`, code)
}
