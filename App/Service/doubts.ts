// Sends whose answer was lost. The platform may have carried them out, so the next of their kind asks first.

import {withoutLoading} from '@/State/feedback'
import {getUserInfo} from '@/State/signedIn'
import {type Failure, failed} from './answer'
import type {Deed} from './endpoint'

type Question = {title: string; message: string; ok: string; cancel: string; cautious: boolean}

const doubts = new Set<string>()
const keyOf = (deed: Deed) => `${getUserInfo()?.username} ${deed}`

let ask = async (_question: Question) => false

/** The root says how to ask, for pop-ups lie above this layer. */
export function askDoubtsWith(confirm: typeof ask) {
  ask = confirm
}

/** Notes that the end of a deed is unknown. Gives the function to call should it become known. */
export function doubt(deed: Deed) {
  const key = keyOf(deed)
  doubts.add(key)
  return () => void doubts.delete(key)
}

/** True when the last such deed is not in doubt, or the member has heard that it is and wants to go on. */
export async function mayRepeat(deed: Deed) {
  const key = keyOf(deed)
  if (!doubts.has(key)) return true
  const goesOn = await withoutLoading(
    ask({
      title: `上次${deed}可能已成功`,
      message: `未收到上次${deed}的结果，请先查看记录核实，以免重复${deed}。`,
      ok: `仍要${deed}`,
      cancel: '先去核实',
      cautious: true,
    }),
  )
  if (goesOn) doubts.delete(key)
  return goesOn
}

const withheld: Failure = {resCode: 409}

export async function sendOnce(deed: Deed, send: () => Promise<unknown>) {
  if (!(await mayRepeat(deed))) return withheld
  const answer = await send()
  if (failed(answer) && answer.lost) doubt(deed)
  return answer
}
