// Sends whose end is unknown: the answer was lost, or the app was closed before it came. The platform may have carried
// them out, so the next of their kind asks first, also after a restart.

import {withoutLoading} from '@/State/feedback'
import {type Destination, navigator, to} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getUserInfo} from '@/State/signedIn'
import {timestampToDateTime} from '@/Utils/dates'
import {type Answer, type Failure, failed} from './answer'
import type {Deed} from './endpoint'

type Question = {title: string; message: string; ok: string; cancel: string; cautious: boolean}

/** `list` is the screen on which the member can see whether it went through. */
type Doubt = {since: number; list?: Destination}

/** By member and deed. One covers every send of its deed, for the next body may differ. */
let doubts: Record<string, Doubt> = {}

/** Words for so many things that one in doubt says nothing about the next. */
const generalWords: readonly Deed[] = ['申请', '添加', '提交', '保存']

/** Those are kept by the path of their line, or by the screen whose face check does them. */
function keyOf(deed: Deed, path = navigator.routes().at(-1)?.name) {
  const key = `${getUserInfo()?.username ?? ''} ${deed}`
  return generalWords.includes(deed) ? `${key} ${path}` : key
}

export async function restoreDoubts() {
  doubts = (await Storage.get<typeof doubts>('doubts')) ?? {}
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

type Line = {path?: string; list?: Destination}

/** Notes a deed that is about to go out. Gives the function to call once its end is known. */
export async function doubt(deed: Deed, {path, list = usualLists[deed]}: Line = {}) {
  const key = keyOf(deed, path)
  doubts = {...doubts, [key]: {since: Date.now(), list}}
  await Storage.set('doubts', doubts)
  return () => forget(key)
}

/** The member has seen that it went through. */
export const settleDoubt = (deed: Deed) => forget(keyOf(deed))

/** True when no such deed is in doubt, or the member has heard that one is and wants to go on. */
export async function mayRepeat(deed: Deed, path?: string) {
  const key = keyOf(deed, path)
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
  if (goesOn) await forget(key)
  else if (last.list) navigator.open(last.list)
  // The record is on the screen itself, under the sheet from which it was sent.
  else await withoutLoading(leaveSheets())
  return goesOn
}

/** Not sent; what went out before may still have been carried out. */
const withheld: Failure = {resCode: 409, lost: true}

/** The first step of a road that ends in a deed. It asks as `sendOnce` does, and leaves the doubt to the deed itself. */
export const beginOnce = async <Data>(
  deed: Deed,
  send: () => Promise<Answer<Data>>,
  path?: string,
): Promise<Answer<Data>> => ((await mayRepeat(deed, path)) ? send() : withheld)

/** Sends a deed that may go out once only. A line marked with `once` does so by itself. */
export async function sendOnce<Data>(
  deed: Deed,
  send: () => Promise<Answer<Data>>,
  line: Line = {},
): Promise<Answer<Data>> {
  async function sendInDoubt() {
    const settle = await doubt(deed, line)
    const answer = await send()
    if (!failed(answer) || !answer.lost) await settle()
    return answer
  }
  return beginOnce(deed, sendInDoubt, line.path)
}
