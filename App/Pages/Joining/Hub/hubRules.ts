// What the rows of the certification hub read, and where they lead.
import type {Verdict} from '@/Components/Documents/ReviewState'
import {type ApplyMarket, entryStep, marketStage, signingWayOf} from '@/Service/records/applications'
import {
  type QualificationInfo,
  type QualificationRemoveInfo,
  RemovalBy,
  RemovalStatus,
  ReviewNotice,
} from '@/Service/records/qualification'
import {
  isEnterprise,
  isPerson,
  isUncertified,
  mayRemoveCertificationEarly,
  mayRequestCertificationRemoval,
} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {byCode, type Code, is} from '@/Utils/codes'
import {qualificationStage} from '../Qualification/reviewRules'
import {mayAskRemoval} from '../rights'
import type {Outcome} from '../showOutcome'

/** Each is missing while it has not been loaded. */
export type Hub = {
  user?: Partial<UserInfo>
  info?: QualificationInfo
  entry?: ApplyMarket
}

/**
 * The colour tells how a row stands: amber while a review is pending, red after a rejection, grey
 * for plain information.
 */
const waits = (text: string): Verdict => ({text, color: 'amber'})
const warns = (text: string): Verdict => ({text, color: 'red'})
const tells = (text: string): Verdict => ({text, color: 'gray9'})

/**
 * Decides both whether the entry row asks to qualify first and whether a tap on it may go on, so
 * the two agree.
 */
export const isQualified = ({info}: Hub) => qualificationStage(info) === 'passed'

/**
 * A stage outside these three, such as `open`, finds no entry, and the row goes without a line.
 */
export const qualificationLine = ({info}: Hub) =>
  byCode(qualificationStage(info), {
    inReview: waits('您提交的资质待审核'),
    rejected: warns('您提交的资质已驳回'),
    passed: tells('您提交的资质已通过'),
  })

/**
 * Only `open` leads to the form. A record without a status leads to the details, so it is not
 * taken for a fresh start.
 */
export const qualificationScreen = ({info}: Hub): Destination =>
  qualificationStage(info) === 'open'
    ? {name: 'SubmitQualificationIndex'}
    : {name: 'SubmitQualificationDetails', params: {showGuidePop: false}}

/**
 * The values on which stage, step and way of signing depend, drawn from two records; each is
 * undefined while its record is missing.
 */
const entryOf = ({user, entry}: Hub) => ({authType: user?.authType, applyType: entry?.applyType, status: entry?.status})
/**
 * False for an uncertified member and for a missing `authType`. Both then get no screen and no
 * line on the progress of an application.
 */
const hasKind = ({user}: Hub) => isEnterprise(user) || isPerson(user)

export function entryLine(hub: Hub) {
  // A status has no meaning by itself: for `authType` 2, status 5 is in review with `applyType` 1
  // but done with `applyType` 2.
  const stage = marketStage(entryOf(hub))
  // An uncertified member gets this hint although `hasKind` is false; with `authType` undefined
  // there is no line at all.
  if (stage === 'none' && !isQualified(hub) && (hasKind(hub) || isUncertified(hub.user))) {
    return tells('请先完成提交资质再进行申请入市')
  }
  // `none` has no entry here, so a qualified member who has not applied sees the title alone.
  return byCode(hasKind(hub) ? stage : undefined, {
    signing: tells('您提交的申请待提交'),
    inReview: waits('您提交的申请待审核'),
    rejected: warns('您提交的申请已驳回'),
    done: tells('您提交的申请已通过'),
  })
}

/** The screen that serves a qualified member's market entry, if any does. */
export function entryScreen(hub: Hub): Destination | undefined {
  const step = entryStep(entryOf(hub))
  // The screen follows the way of signing, not the kind of member: an enterprise, `authType` 2,
  // with `applyType` 3 gets `ApplyMarketPersonThird` at status 4.
  const inApp = signingWayOf(entryOf(hub)) === 'inApp'
  if (!step || !hasKind(hub)) return undefined
  if (step === 'form') return {name: 'ApplyMarketReadingRisks', params: {authType: hub.user?.authType}}
  if (step === 'signing') return {name: inApp ? 'ApplyMarketPersonSecond' : 'ApplyMarketCompanySecond'}
  return {name: inApp ? 'ApplyMarketPersonThird' : 'ApplyMarketCompanyThird', params: {showGuidePop: false}}
}

/** How the member may give up the certification, if at all. */
export function removalWay({user}: Hub, can: Can) {
  // Asked first, so the early way wins where both would be open. It does not depend on `can`; only
  // the request does.
  if (mayRemoveCertificationEarly(user)) return 'early'
  return mayRequestCertificationRemoval(user) && mayAskRemoval(can) ? 'request' : undefined
}

/**
 * A removal that the member did not create is looked up as undefined, whatever its status, and so
 * has no line.
 */
export const removalLine = (removal?: QualificationRemoveInfo) =>
  byCode(is(removal?.createType, RemovalBy.member) ? removal?.status : undefined, {
    [RemovalStatus.pending]: waits('您提交的解除申请待审核'),
    [RemovalStatus.rejected]: warns('您提交的解除申请被驳回'),
    [RemovalStatus.done]: tells('您提交的解除申请已通过'),
  })

/**
 * `announce` in the hub screen acts on `leadsTo`. A new target needs a branch there, since
 * whatever is not `entry` or `form` goes on to the bank.
 */
export type Notice = Outcome & {leadsTo: 'entry' | 'form' | 'bank'}

// biome-ignore format: one notice a line
export const noticeOf = (notifyType: Code | undefined, {info, entry}: Hub) => byCode<Notice>(notifyType, {
  [ReviewNotice.qualified]: {title: '资质提交成功，请前往申请入市', button: '去申请', leadsTo: 'entry'},
  [ReviewNotice.qualificationRejected]: {title: '资质被驳回，请查看原因后修改', rejected: true, reason: info?.checkDes, button: '去修改', leadsTo: 'form'},
  [ReviewNotice.admitted]: {title: '会员认证通过，请前往银行签约', button: '去签约', leadsTo: 'bank'},
  [ReviewNotice.entryRejected]: {title: '入市申请被驳回，请查看原因后修改', rejected: true, reason: entry?.checkDes, button: '去修改', leadsTo: 'entry'},
})
