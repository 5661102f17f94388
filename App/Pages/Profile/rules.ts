// What the member information says of the member's standing, and which of its data can be changed.
import type {Verdict} from '@/Components/Documents/ReviewState'
import {type ApplyMarket, MarketStatus, marketStage} from '@/Service/records/applications'
import type {UsrAuthInfo} from '@/Service/records/profile'
import {PhoneChangeFlag, type QualificationInfo, QualificationStatus} from '@/Service/records/qualification'
import {isEnterprise, isFullMember, isPerson, isSelfEmployed} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {byCode, is} from '@/Utils/codes'

/** `user` is read afresh, and is not the stored one. */
export type Profile = {
  account: UsrAuthInfo
  qualification: QualificationInfo
  market: ApplyMarket
  user: Partial<UserInfo>
}

const verdicts = {
  unsent: {text: '未提交', color: 'gray9'},
  inReview: {text: '待审核', color: 'amber'},
  done: {text: '已完成', color: 'green'},
  rejected: {text: '驳回', color: 'red'},
} as const

/** The row "审核意见" may stand without a verdict. */
type Review = {verdict?: Verdict} | undefined

export function qualificationReview({status, authType}: QualificationInfo): Review {
  const {none, draft, committed, submitted, inReview, passed, rejected} = QualificationStatus
  if (is(status, none)) return undefined
  if (is(status, draft, committed)) return {verdict: verdicts.unsent}
  if (is(status, submitted, inReview) && isEnterprise({authType})) return {verdict: verdicts.inReview}
  return {verdict: byCode<Verdict>(status, {[passed]: verdicts.done, [rejected]: verdicts.rejected})}
}

export function marketReview(market: ApplyMarket): Review {
  const {none, saved, generated, signing} = MarketStatus
  if (is(market.status, none, saved, generated, signing)) return undefined
  return {verdict: byCode<Verdict>(marketStage(market), verdicts)}
}

/** "企业认证-个体工商户", "个人申请", "未认证" and the like. */
export function kindText(deed: '认证' | '申请', account: UsrAuthInfo, record: {selfEmployedFlag?: number}) {
  if (isEnterprise(account)) return `企业${deed}-${isSelfEmployed(record) ? '个体工商户' : '企业'}`
  return isPerson(account) ? `个人${deed}` : `未${deed}`
}

export const notQualified = '您还未完成会员资质认证，请前往会员认证完成操作'

export function marketNotice({qualification, market}: Profile) {
  if (!is(qualification.status, QualificationStatus.passed)) return notQualified
  return is(market.status, MarketStatus.none) ? '您还未完成入市申请，请前往会员认证完成操作' : undefined
}

/** What follows a value: a pencil, or the `tag` of a change under way. */
export type EditEntry = {tag?: string; to?: Destination | 'password'}

const pencil = (allowed: boolean, to: EditEntry['to']): EditEntry | undefined => (allowed ? {to} : undefined)

export function nameEntry({account, user}: Profile, can: Can): EditEntry | undefined {
  if (!can('member:infoAll:modifyEntNameNoCheck') && !can('member:infoAll:insertNameEditAudit')) return undefined
  if (!isFullMember(user) || account.nameEditStatus) return {to: 'password'}
  return account.entNameForApproval ? {tag: '审核中'} : undefined
}

const phoneScreens = {
  company: {signing: 'EditPhoneCompanySecond', review: 'EditPhoneCompanyThird'},
  person: {signing: 'EditPhonePersonSecond', review: 'EditPhonePersonThird'},
} as const

export function phoneEntry({account, user, qualification}: Profile, can: Can): EditEntry | undefined {
  const flag = qualification.phoneModifyFlag
  if (is(flag, PhoneChangeFlag.none)) {
    return pencil(can('member:infoAll:updateEntPhone'), {name: 'ConfirmPhone', params: {phone: account.phone}})
  }
  const tag = byCode(flag, {[PhoneChangeFlag.inReview]: '待审核', [PhoneChangeFlag.toSign]: '待签署'}) ?? '待提交'
  if (!isEnterprise(user) && !isPerson(user)) return {tag}
  const screens = phoneScreens[isPerson(user) ? 'person' : 'company']
  return {tag, to: {name: is(flag, PhoneChangeFlag.inReview) ? screens.review : screens.signing}}
}

export const emailEntry = (can: Can) => pencil(can('member:infoAll:updateContractAndEmail'), {name: 'ChangeEmail'})

export const contactEntry = ({qualification}: Profile, can: Can) =>
  pencil(is(qualification.status, QualificationStatus.passed) && Boolean(emailEntry(can)), {name: 'ChangeContact'})

export function addressEntry(
  qualification: QualificationInfo,
  user: Pick<UserInfo, 'status'> | null,
): EditEntry | undefined {
  if (!isFullMember(user)) return undefined
  return Number(qualification.addressModifyApprovingFlag) ? {tag: '审核中'} : {to: {name: 'ChangeAddress'}}
}

export const mayIntroduce = (can: Can) => can('member:comProfile:editUsrIntroduceInfo')
