import type {SmsEvent, SmsGroup} from '@/Service/records/memberServices'
import {Flag, is} from '@/Utils/codes'

const switched = <Entry extends SmsEvent>(entry: Entry, on: boolean): Entry => ({
  ...entry,
  validFlag: on ? Flag.yes : Flag.no,
})

/** Its events follow the group. */
export const switchGroup = (group: SmsGroup, on: boolean): SmsGroup => ({
  ...switched(group, on),
  ...(group.child && {child: group.child.map(event => switched(event, on))}),
})

/** The group is on while none of its events is off. */
export function switchEvent(group: SmsGroup, tapped: number, on: boolean): SmsGroup {
  const child = (group.child ?? []).map((event, place) => (place === tapped ? switched(event, on) : event))
  return switched({...group, child}, !child.some(event => is(event.validFlag, Flag.no)))
}
