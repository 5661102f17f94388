/*
 * Loads what the hub shows: the user first, whose `entId` is then used to read qualification and
 * market entry side by side. A failed user or record fails the whole load, while a failed notice
 * query only leaves its notice out.
 */
import {refreshUser} from '@/Data/refreshMember'
import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import {ReviewOf} from '@/Service/records/qualification'
import {isYes} from '@/Utils/codes'
import {type Hub, type Notice, noticeOf} from './hubRules'

/** An outcome that the member has not been told of; if it can't be read, the next visit tells it. */
async function askNotice(bizType: number) {
  const notice = await Api.MemberInfo.queryFeedbackNotifyFlag({bizType})
  return !failed(notice) && isYes(notice.feedbackNotifyFlag) ? notice.notifyType : undefined
}

async function loadQualification(entId: number) {
  const info = await Api.MemberInfo.queryQualificationInfo({entId})
  // Asked only once the record has been read, since a notice of rejection takes its reason from
  // that record.
  return failed(info) ? info : {info, notice: await askNotice(ReviewOf.qualification)}
}

async function loadEntry(entId: number) {
  const entry = await Api.MemberInfo.applyMarket({entId})
  return failed(entry) ? entry : {entry, notice: await askNotice(ReviewOf.marketEntry)}
}

/** Refreshes the stored user too. */
export async function loadHub(): Promise<Answer<Hub & {notices: Notice[]}>> {
  const user = await refreshUser()
  if (failed(user)) return user
  const answers = await allOf([loadQualification(user.entId), loadEntry(user.entId)])
  if (failed(answers)) return answers
  const [qualification, market] = answers
  const hub = {user, info: qualification.info, entry: market.entry}
  // `noticeOf` gives undefined for a type it doesn't know; the empty array in its place lets
  // `flatMap` drop it.
  return {...hub, notices: [qualification.notice, market.notice].flatMap(type => noticeOf(type, hub) ?? [])}
}
