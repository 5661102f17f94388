import {type Answer, type Failure, failed} from '@/Service/answer'
import {holdLoading, isSending, showToast} from '@/State/feedback'
import {reread} from '@/State/focus'
import {type Destination, topScreen} from '@/State/navigator'
import {noData} from '@/Utils/absent'

export type RunOptions<Data = unknown> = {
  /** The pop-up's text, where it is not the usual one. */
  loading?: string
  /** Without the pop-up, for a small change: only the `Tap` that awaits it then holds a second tap back. */
  quiet?: boolean
  /** The toast of a success. It is never shown over a `result` that is false. */
  done?: string
  /** The test for success, such as `hasData`, where an answer alone is none. What does not pass it becomes a failure. */
  ok?: (data: Data) => unknown
  /** The toast for an answer that does not pass `ok`. */
  refused?: string
  /** A success closes the screen that sent, and no other, whatever has come on top of it. */
  leave?: boolean
  /** As `leave`, and opens this in its place, so that the way back does not lead to a form that has been sent. */
  leaveFor?: Destination | ((data: Data) => Destination)
  /** A lost answer closes it too, for the record under it, or that of `leaveFor`, tells whether it went through. */
  orLost?: boolean
}

const busy: Failure = {resCode: 429}
const notTaken: Failure = {resCode: 422}

export const resultTrue = (data: {result?: unknown}) => Boolean(data.result)
export const hasData = (data: unknown) => Boolean(data) && data !== noData
const resultNotFalse = (data: unknown) => (data as {result?: unknown} | undefined)?.result !== false

/**
 * Asks the platform for what a step needs before it leads on, or changes something there. The loading pop-up covers the
 * app until this has ended, and nothing that comes from outside opens a screen meanwhile. While one `run` is under way
 * another fails at once without sending, so never nest them, and ask the user before or after, not inside.
 *
 * A success can close the screen that sent. After any other end that screen's records are read anew, for the deed may
 * have been done on another phone. The question after a lost answer comes by itself: see `once` in `Service/endpoint.ts`.
 */
export async function run<Data>(
  work: () => Promise<Answer<Data>>,
  options: RunOptions<NoInfer<Data>> = {},
): Promise<Answer<Data>> {
  if (isSending()) return busy
  const {loading, quiet, done, ok = done ? resultNotFalse : undefined, refused, leave, leaveFor, orLost} = options
  const screen = topScreen()
  const release = quiet ? undefined : holdLoading(loading, {send: true})
  try {
    const answer = await work()
    const taken = !failed(answer) && (!ok || ok(answer))
    if (!taken) {
      if (refused && !failed(answer)) showToast(refused)
      const makesWay = orLost && failed(answer) && answer.lost
      if (makesWay && typeof leaveFor === 'object') screen.leaveFor(leaveFor)
      else if (makesWay) screen.leave()
      else if (screen.isShown()) reread()
      return failed(answer) ? answer : notTaken
    }
    if (done) showToast(done)
    if (leave) screen.leave()
    if (leaveFor) screen.leaveFor(typeof leaveFor === 'function' ? leaveFor(answer) : leaveFor)
    return answer
  } finally {
    release?.()
  }
}

/**
 * `run` for the many sends whose success is a `result` that is true.
 *
 *     await accepted(() => Api.X.save(values), {done: '保存成功', leave: true})
 */
export async function accepted(work: () => Promise<Answer<{result?: unknown}>>, options?: Omit<RunOptions, 'ok'>) {
  return !failed(await run(work, {...options, ok: resultTrue}))
}
