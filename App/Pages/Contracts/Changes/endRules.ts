// A request to end a contract: how its course reads, and who may act on it.

import type {Side} from '@/Service/records/common'
import {otherSide, SideCode, sideWords} from '@/Service/records/common'
import {CloseStatus} from '@/Service/records/contract'
import type {CloseDetail, CloseStep} from '@/Service/records/contractChanges'
import {CloseRole} from '@/Service/records/contractChanges'
import type {Account} from '@/Service/records/standing'
import {isMainAccount, isReviewer, isSubAccount} from '@/Service/records/standing'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import type {Code} from '@/Utils/codes'
import {byCode, is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {holder} from '../rights'

/** A line without a value is a sentence of its own. */
type Line = {label: string; value?: string}

/** `party` heads the step's card with that side's logo and name. */
export type EndStep = {title: string; time?: string; party?: Side; lines: Line[]}

const applied: Line = {label: '申请结束合同'}
const reason = (label: string, text?: string): Line => ({label, value: text || '无'})
const outcome = (value: string, label = '处理结果'): Line => ({label, value})
const refusal = (text?: string) => [outcome('拒绝'), reason('拒绝原因', text)]

const asked = (party: Side, time?: string): EndStep => ({
  title: `${sideWords[party]}提出`,
  time,
  party,
  lines: [applied],
})

function answered(by: Side, status: Code | undefined, {closeSteps, rejectReason}: CloseDetail): EndStep {
  const [title, time] = [`${sideWords[by]}处理`, closeSteps?.at(-1)?.gmtCreate]
  if (is(status, CloseStatus.agreed)) return {title, time, lines: [outcome('同意')]}
  if (is(status, CloseStatus.rejected)) return {title, time, lines: refusal(rejectReason)}
  return {title, lines: [{label: `等待${title}`}]}
}

/** A step of the seller's side on the buyer's request. */
function answerStep({applicantRole, stepStatus, auditor, remark, username, gmtCreate: time}: CloseStep): EndStep {
  const [agrees, unknown] = [[outcome('同意')], [outcome('')]]
  if (is(applicantRole, CloseRole.reviewer)) {
    const lines = byCode(stepStatus, {
      [CloseStatus.agreed]: agrees,
      // With an auditor, it is the trader's refusal that is agreed to.
      [CloseStatus.rejected]: auditor ? agrees : refusal(remark),
      [CloseStatus.answerReturned]: [outcome('驳回'), reason('驳回原因', remark)],
    })
    return {title: '审核处理', time, lines: lines ?? unknown}
  }
  const lines = byCode(stepStatus, {[CloseStatus.traderAgreed]: agrees, [CloseStatus.traderRefused]: refusal(remark)})
  return {title: '交易员处理', time, lines: [...(lines ?? unknown), {label: '交易员账号', value: shown(username)}]}
}

/** A step of the seller's side on its trader's request. */
function requestStep({applicantRole, stepStatus, remark, username, gmtCreate: time}: CloseStep): EndStep {
  if (is(applicantRole, CloseRole.trader)) {
    return {title: '交易员处理', time, lines: [{label: '交易员帐号', value: shown(username)}, applied]}
  }
  const lines = byCode(stepStatus, {
    [CloseStatus.asked]: [outcome('同意', '审核结果')],
    [CloseStatus.withdrawn]: [outcome('驳回', '审核结果'), reason('拒绝原因', remark)],
  })
  return {title: '审核处理', time, lines: lines ?? [outcome('', '审核结果')]}
}

function sellersRequest(status: Code | undefined, {applicantRole}: CloseDetail, steps: CloseStep[]): EndStep[] {
  if (is(applicantRole, CloseRole.reviewer) && steps.length > 0) return steps.map(step => asked('sale', step.gmtCreate))
  const awaited = is(status, CloseStatus.inReview) ? [{title: '审核处理', lines: [{label: '等待主账号审核'}]}] : []
  const listed = is(applicantRole, CloseRole.trader) ? steps.flatMap(step => [requestStep(step), ...awaited]) : []
  return [{title: '卖方提出', lines: []}, ...listed]
}

/** Only the seller reads its own side's steps one by one. */
export function endTimeline(reader: Side, status: Code | undefined, detail: CloseDetail): EndStep[] {
  const {applicant, closeSteps = []} = detail
  const sellersSteps = closeSteps.filter(step => is(step.contractRole, SideCode.sale))
  const first = closeSteps[0]?.gmtCreate
  if (is(applicant, SideCode.buy)) {
    if (reader === 'buy') return [asked('buy', first), answered('sale', status, detail)]
    const steps = sellersSteps.map(answerStep)
    const awaited = is(status, CloseStatus.asked) ? [answered('sale', status, detail)] : []
    const heading = steps.length > 0 || awaited.length === 0 ? [{title: '卖方处理', lines: []}] : []
    return [asked('buy', first), ...heading, ...steps, ...awaited]
  }
  const hasReachedBuyer = is(status, CloseStatus.asked, CloseStatus.agreed, CloseStatus.rejected)
  return [
    ...(reader === 'buy' ? [asked('sale', first)] : sellersRequest(status, detail, sellersSteps)),
    ...(hasReachedBuyer ? [answered('buy', status, detail)] : []),
  ]
}

/** In which capacity the reader answers or reviews. */
export type EndRole = 'buyer' | 'seller' | 'trader' | 'requestReviewer' | 'answerReviewer'

type Facts = {status?: Code; applicant?: Code; user: Account; can: Can}

export function endRoleOf(side: Side, {status, applicant, user, can}: Facts) {
  const holds = holder(side, can)
  const isAsked = is(status, CloseStatus.asked) && is(applicant, SideCode[otherSide(side)])
  if (side === 'buy') {
    return isAsked && holds('confirmBuyContractClose4New', 'rejectBuyContractClose4New') ? 'buyer' : undefined
  }
  return applicable<{role: EndRole}>([
    {
      role: 'requestReviewer',
      when:
        is(status, CloseStatus.inReview) &&
        isReviewer(user) &&
        holds('applicantContractCloseApprovalReject', 'applicantContractCloseApprovalPass'),
    },
    {
      role: 'answerReviewer',
      when:
        is(status, CloseStatus.traderAgreed, CloseStatus.traderRefused) &&
        isReviewer(user) &&
        holds('confirmContractCloseApproval', 'rejectContractCloseApproval'),
    },
    {
      role: 'seller',
      when:
        isAsked &&
        isMainAccount(user) &&
        holds('rejectContractClose4New', 'confirmContractClose4New', 'getRefundPayMent'),
    },
    {role: 'trader', when: isAsked && isSubAccount(user) && holds('dealContractCloseUnAuth', 'getRefundPayMent')},
  ])[0]?.role
}
