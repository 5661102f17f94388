// What the decisions on a member's applications do to the member.

import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {ReviewNotice, ReviewOf} from '@/Service/records/qualification'
import {isMainAccount} from '@/Service/records/standing'
import {EntryStage} from '@/Service/records/user'
import {answer} from '../core/handlers'
import {lookup} from '../core/store'
import {type Member, members} from '../members/members'

/** The user record at each station of the road. */
export const stations = {
  qualificationInReview: {status: 2, authenticateFlag: EntryStage.qualificationInReview},
  turnedAway: {status: 5, authenticateFlag: EntryStage.toQualify},
  qualified: {status: 7, authenticateFlag: EntryStage.toApply},
  entryInReview: {status: 8, authenticateFlag: EntryStage.applicationInReview},
  entryRejected: {status: 10, authenticateFlag: EntryStage.toApply},
  admitted: {status: 3, authenticateFlag: EntryStage.done},
} satisfies Record<string, Partial<Member>>

/** Changes the main account and all its sub-accounts. */
export function changeAccounts(entId: number, changes: Partial<Member>) {
  for (const member of members) if (member.entId === entId) Object.assign(member, changes)
}

/** For an offer under `/dev`: the main accounts of which this holds. */
export const mainAccountsWhere = (holds: (entId: number) => boolean) => () =>
  members.filter(member => isMainAccount(member) && holds(member.entId))

const notices = lookup<string, number>()

export function leaveNotice(entId: number, notice: keyof typeof ReviewNotice) {
  const review = notice === 'admitted' || notice === 'entryRejected' ? ReviewOf.marketEntry : ReviewOf.qualification
  notices.set(`${entId} ${review}`, ReviewNotice[notice])
}

export function dropNotices(entId: number) {
  for (const review of Object.values(ReviewOf)) notices.delete(`${entId} ${review}`)
}

answer(MemberInfo.queryFeedbackNotifyFlag, ({member, body}) => {
  const key = `${member.entId} ${body.bizType}`
  const notifyType = notices.get(key)
  notices.delete(key)
  return {feedbackNotifyFlag: notifyType ? 1 : 2, notifyType}
})
