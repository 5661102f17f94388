import {type Answer, type Failure, failed} from '@/Service/answer'
import {holdLoading, isSending, showToast} from '@/State/feedback'
import {noData} from '@/Utils/absent'

type Options<Data> = {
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
}

const busy: Failure = {resCode: 429}
const notTaken: Failure = {resCode: 422}

export const resultTrue = (data: {result?: unknown}) => Boolean(data.result)
export const hasData = (data: unknown) => Boolean(data) && data !== noData
const resultNotFalse = (data: unknown) => (data as {result?: unknown} | undefined)?.result !== false

/**
 * Changes something on the platform behind the loading pop-up, which its own end closes and nothing else. While one
 * `run` is under way another fails at once without sending, so never nest them, and ask the user before or after,
 * not inside. The question after a lost answer comes by itself: see `once` in `Service/endpoint.ts`.
 */
export async function run<Data>(
  work: () => Promise<Answer<Data>>,
  {loading, quiet, done, ok = done ? resultNotFalse : undefined, refused}: Options<NoInfer<Data>> = {},
): Promise<Answer<Data>> {
  if (isSending()) return busy
  const release = quiet ? undefined : holdLoading(loading, {send: true})
  try {
    const answer = await work()
    if (failed(answer)) return answer
    const taken = !ok || ok(answer)
    const toast = taken ? done : refused
    if (toast) showToast(toast)
    return taken ? answer : notTaken
  } finally {
    release?.()
  }
}

/**
 * `run` for the many sends whose success is a `result` that is true.
 *
 *     if (await accepted(() => Api.X.save(values), {done: '保存成功'})) navigator.goBack()
 */
export async function accepted(work: () => Promise<Answer<{result?: unknown}>>, texts?: Omit<Options<unknown>, 'ok'>) {
  return !failed(await run(work, {...texts, ok: resultTrue}))
}
