// Sends whose end is unknown: the answer was lost, or the app was closed before it came. The platform may have carried
// them out, so the next of their kind about the same record asks first, also after a restart.

import {withoutLoading} from '@/State/feedback'
import {type Destination, navigator, to, topScreen} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {timestampToDateTime} from '@/Utils/dates'
import {type Answer, type Failure, failed} from './answer'
import {type Deed, queryText, type Subject, shownDeeds} from './endpoint'

type Question = {title: string; message: string; ok: string; cancel: string; cautious: boolean}

/** `list` is the screen on which the member can see whether it went through. */
type Doubt = {since: number; list?: Destination}

/** By member, deed and record. */
let doubts: Record<string, Doubt> = {}

/** `path` is that of the deed's line, `list` the screen on which it shows. */
type Line = {of?: Subject; path?: string; list?: Destination}

/** Of a deed that names no record, one line on one open screen says nothing about the next. */
function keyOf(deed: Deed, {of, path}: Line) {
  const subject = of ?? (is(deed, ...shownDeeds) ? {screen: topScreen().key, path} : {})
  return `${getUserInfo()?.username ?? ''} ${deed}${queryText(subject)}`
}

/** By then the member has seen how it ended. */
const longestDoubt = 30 * 86_400_000

export async function restoreDoubts() {
  const stored = Object.entries((await Storage.get<typeof doubts>('doubts')) ?? {})
  doubts = Object.fromEntries(stored.filter(([, {since}]) => Date.now() - since < longestDoubt))
}

function forget(key: string) {
  const {[key]: _, ...others} = doubts
  doubts = others
  return Storage.set('doubts', doubts)
}

let ask = async (_question: Question) => false
let leaveSheets = async () => {}

/** The root says how to ask, for pop-ups lie above this layer. */
export function askDoubtsWith(confirm: typeof ask, leavePopups: typeof leaveSheets) {
  ask = confirm
  leaveSheets = leavePopups
}

/** Where a deed of whatever line is seen. */
const usualLists: Partial<Record<Deed, Destination>> = {支付: to('AccountList')}

/** Notes a deed that is about to go out. Gives the function to call once its end is known. */
export async function doubt(deed: Deed, line: Line = {}) {
  const key = keyOf(deed, line)
  doubts = {...doubts, [key]: {since: Date.now(), list: line.list ?? usualLists[deed]}}
  await Storage.set('doubts', doubts)
  return () => forget(key)
}

type Objection = () => Promise<Failure | undefined>

/** Of the send that is being called, and only until that has returned: another may begin while this one waits. */
let objection: Objection | undefined

/** Sends unless `objects` gives a failure. It is asked again after a question, which may have stood open for long. */
export async function sendUnless<Data>(objects: Objection, send: () => Promise<Answer<Data>>): Promise<Answer<Data>> {
  const failure = await objects()
  if (failure) return failure
  objection = objects
  const sent = send()
  objection = undefined
  return sent
}

/** True when no such deed is in doubt, or the member has heard that one is and wants to go on. */
export async function mayRepeat(deed: Deed, line: Line = {}) {
  const objects = objection
  const key = keyOf(deed, line)
  const last = doubts[key]
  if (!last) return true
  const goesOn = await withoutLoading(
    ask({
      title: `上次${deed}可能已成功`,
      message: `${timestampToDateTime(last.since)}的${deed}未收到结果，请先查看记录核实，以免重复${deed}。`,
      ok: `仍要${deed}`,
      cancel: '先去核实',
      cautious: true,
    }),
  )
  if (goesOn) {
    if (await objects?.()) return false
    await forget(key)
    return true
  }
  const {isShown} = topScreen()
  if (last.list) navigator.open(last.list)
  // The record is on the screen itself, under the sheet from which it was sent.
  if (isShown()) await withoutLoading(leaveSheets())
  return false
}

/** Nothing went out. A question about it makes way, as after a lost answer, for the record under it tells. */
export const withheld: Failure = {resCode: 409, lost: true}

/** The first step of a road that ends in a deed. It asks as `sendOnce` does, and leaves the doubt to the deed itself. */
export const beginOnce = async <Data>(
  deed: Deed,
  send: () => Promise<Answer<Data>>,
  line?: Line,
): Promise<Answer<Data>> => ((await mayRepeat(deed, line)) ? send() : withheld)

/** Sends a deed that may go out once only. A line marked with `once` does so by itself. */
export async function sendOnce<Data>(
  deed: Deed,
  send: () => Promise<Answer<Data>>,
  line?: Line,
): Promise<Answer<Data>> {
  async function sendInDoubt() {
    const settle = await doubt(deed, line)
    const answer = await send()
    if (!failed(answer) || !answer.lost) await settle()
    return answer
  }
  return beginOnce(deed, sendInDoubt, line)
}
