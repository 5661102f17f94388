import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {doubt} from '@/Service/doubts'
import type {Subject} from '@/Service/endpoint'
import {nothingToPoll, type PayReceipt, PayState} from '@/Service/records/pay'
import {showToast} from '@/State/feedback'
import {isAbsent, noData} from '@/Utils/absent'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'

type Options = {
  /** What is paid, as its payment names it. */
  of: Subject
  /** The poll ends with its screen: see `topScreen`. */
  isOpen: () => boolean
  /** Milliseconds before "paid" is given, when there was nothing to poll and when the bank said so. */
  waits?: {unpolled: number; polled: number}
}

/** 'lost': no poll told whether the money has moved, or will. The user has been told of that and of a refusal. */
type PollEnd = 'paid' | 'unpaid' | 'lost' | 'left'

/** How many polls in a row may go without an answer. Each only reads, so it is asked again. */
const mostUnanswered = 6
/** Nobody is locked in by a bank that takes longer to decide. By the clock, for on a bad line one poll may take as long. */
const patience = 60_000

/** Follows a payment to its end. Call it inside the `run` that sent it, so that the loading pop-up stays up. */
export async function pollPayment(
  {paySubOrderCode: code}: PayReceipt,
  {of, isOpen, waits = {unpolled: 5000, polled: 0}}: Options,
): Promise<PollEnd> {
  async function paidAfter(ms: number) {
    if (ms > 0) await wait(ms)
    return isOpen() ? 'paid' : 'left'
  }

  if (Number(code) === nothingToPoll) return paidAfter(waits.unpolled)
  const settle = await doubt('支付', {of})
  const end = Date.now() + patience
  let unanswered = 0
  while (isOpen()) {
    const answer = await Api.Pay.findCurrentPAResult({code})
    const isUnanswered = failed(answer) || answer === noData || isAbsent(answer)
    if (!isUnanswered && !is(answer, PayState.pending)) {
      await settle()
      if (is(answer, PayState.paid)) return paidAfter(waits.polled)
      if (is(answer, PayState.failed)) showToast('支付失败')
      return 'unpaid'
    }
    unanswered = isUnanswered ? unanswered + 1 : 0
    if (unanswered === mostUnanswered || Date.now() >= end) {
      showToast('未收到支付结果，请稍后核实')
      return 'lost'
    }
    await wait(2000)
  }
  return 'left'
}
