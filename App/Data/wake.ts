import {AppState} from 'react-native'
import {reread} from '@/State/focus'
import {wait} from '@/Utils/wait'

const longAway = 5 * 60_000
/** The network is seldom there at once. */
const nextTries = [3000, 10_000]

const dayOf = (time: number) => new Date(time).toDateString()

/** After five minutes in the background, or over midnight, the shown screen is read anew. */
export function rereadOnWaking() {
  let left: number | undefined

  async function wake(since: number) {
    if (Date.now() - since < longAway && dayOf(since) === dayOf(Date.now())) return
    for (const pause of nextTries) {
      if (await reread()) return
      await wait(pause)
    }
    await reread({aloud: true})
  }

  AppState.addEventListener('change', state => {
    const since = left
    left = state === 'active' ? undefined : (since ?? Date.now())
    if (since !== undefined && state === 'active') wake(since)
  })
}
