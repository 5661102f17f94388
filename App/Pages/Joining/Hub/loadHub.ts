import {Api} from '@/Service/Api'
import {type Answer, dataOf, failed} from '@/Service/answer'
import {ReviewOf} from '@/Service/records/qualification'
import {setUser} from '@/State/signedIn'
import {isYes} from '@/Utils/codes'
import {type Hub, isQualified, type Notice, noticeOf} from './hubRules'

async function askNotice(bizType: number) {
  const notice = dataOf(await Api.MemberInfo.queryFeedbackNotifyFlag({bizType}))
  return isYes(notice?.feedbackNotifyFlag) ? notice?.notifyType : undefined
}

async function loadQualification(entId: number) {
  const info = dataOf(await Api.MemberInfo.queryQualificationInfo({entId}))
  const [removal, notice] = await Promise.all([
    isQualified({info}) ? Api.MemberInfo.queryQualificationRemoveInfo({}).then(dataOf) : undefined,
    info && askNotice(ReviewOf.qualification),
  ])
  return {info, removal, notice}
}

async function loadEntry(entId: number) {
  const entry = dataOf(await Api.MemberInfo.applyMarket({entId}))
  return {entry, notice: entry && (await askNotice(ReviewOf.marketEntry))}
}

/** Refreshes the stored user too. Once that has come, whatever else fails is only missing. */
export async function loadHub(): Promise<Answer<Hub & {notices: Notice[]}>> {
  const user = await Api.Contact.getUserDetail()
  if (failed(user)) return user
  setUser(user)
  const [qualification, market] = await Promise.all([loadQualification(user.entId), loadEntry(user.entId)])
  const hub = {user, info: qualification.info, removal: qualification.removal, entry: market.entry}
  return {...hub, notices: [qualification.notice, market.notice].flatMap(type => noticeOf(type, hub) ?? [])}
}
