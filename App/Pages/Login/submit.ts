import {run} from '@/Data/run'
import {type Answer, failed} from '@/Service/answer'
import type {Outcome} from '@/Service/records/common'
import {showToast} from '@/State/feedback'

export const succeeded = (answer: Answer<Outcome>) => !failed(answer) && answer.result === true

/** Sends a form. Only an answer whose `result` is true is a success, and gets the toast `done`. */
export async function submit(send: () => Promise<Answer<Outcome>>, done: string) {
  const accepted = succeeded(await run(send, {loading: '提交中...'}))
  if (accepted) showToast(done)
  return accepted
}
