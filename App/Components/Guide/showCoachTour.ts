import {run} from '@/Data/run'
import {Api} from '@/Service/Api'
import type {ReminderType} from '@/Service/records/centre'
import {type Anchor, type CoachMark, showCoachMark} from './showCoachMark'

type Stop = Pick<CoachMark, 'Icon' | 'title' | 'text' | 'spot' | 'arrowAt'> & {anchor: Anchor | null}

/** Coach marks one after the other. From the one at which "不再提醒" is ticked on, each ends the `reminder`. */
export async function showCoachTour(reminder: ReminderType, stops: readonly Stop[]) {
  let optedOut = false
  for (const [index, {anchor, ...mark}] of stops.entries()) {
    const isLast = index === stops.length - 1
    const ok = `${isLast ? '知道了' : '下一步'}(${index + 1}/${stops.length})`
    const answer =
      anchor && (await showCoachMark(anchor, {...mark, ok, optOut: true, skip: isLast ? undefined : '跳过'}))
    if (!answer) return
    optedOut ||= answer.optedOut
    if (optedOut) await run(() => Api.MemberInfo.editNotifyFlag({bizType: reminder}))
    if (answer.skipped) return
  }
}
