import {type Answer, type Failure, failed} from '@/Service/answer'
import {hideLoading, showLoading, showToast} from '@/State/feedback'

const busy: Failure = {resCode: 429}
let running = false

/**
 * Changes something on the platform behind the loading pop-up, which closes whatever happens. While one
 * `run` is under way another fails at once without sending, so never nest them, and ask the user before
 * or after, not inside. `done` is the toast of a success.
 */
export async function run<Data>(
  work: () => Promise<Answer<Data>>,
  {loading, done}: {loading?: string; done?: string} = {},
): Promise<Answer<Data>> {
  if (running) return busy
  running = true
  showLoading(loading)
  try {
    const answer = await work()
    if (done && !failed(answer)) showToast(done)
    return answer
  } finally {
    running = false
    hideLoading()
  }
}
