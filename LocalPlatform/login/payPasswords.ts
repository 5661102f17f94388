/*
 * Changes an enterprise's payment password, either with the old one or through an application that
 * is reviewed. An application goes from none to under review, then to approved or rejected, and an
 * approved one becomes used once the new password is set. The state is kept per enterprise in
 * `applications`, while the password itself sits on the member. The decision comes from the
 * buttons registered at the end through `offer`.
 */
import {Login} from '@/Service/endpoints/Login'
import {Pay} from '@/Service/endpoints/Pay'
import {ApprovalStatus, ApprovalType} from '@/Service/records/login'
import {AuthType} from '@/Service/records/user'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {anyMember, checkPayPassword, type Member, memberLabel, memberNamed} from '../members/members'
import {mainAccount, validPayPassword} from './accounts'

/** The `ApprovalStatus` of each enterprise's last application for a new payment password. */
const applications = lookup<number, number>()

const statusOf = ({entId}: Member) => applications.get(entId) ?? ApprovalStatus.none

answer(Login.changePayPwd, ({member, body}) => {
  checkPayPassword(mainAccount(member), body.payPassword)
  member.payPassword = validPayPassword(body.newPassword)
  return {result: true}
})

answer(Pay.queryApprovalRecord, ({member, body}) => {
  if (body.entId !== member.entId) refuse('没有操作权限', {resCode: 403})
  return {status: statusOf(member)}
})

// Only an application under review blocks a new one; after a rejection, or once an approval is
// used, the enterprise may apply again.
answer(Login.findPayPassword, ({member, body}) => {
  if (mainAccount(member).authType === AuthType.uncertified) refuse('未认证资料，请先进行认证')
  if (statusOf(member) === ApprovalStatus.underReview) refuse('审核中，请耐心等待')
  const own =
    body.approvalType === ApprovalType.person
      ? [body.legalPersonIdEmblemUrl, body.handheldPersonIdUrl]
      : [body.bizLicenseUrl]
  // A person needs four pictures in all, any other applicant three, since the portrait and the
  // guarantee are asked of both. An empty or missing address counts as not supplied.
  if (![...own, body.legalPersonIdPortraitUrl, body.guaranteeUrl].every(Boolean)) refuse('资料不完整')
  applications.set(member.entId, ApprovalStatus.underReview)
  return {result: true}
})

answer(Login.changePayPwdForce, ({member, body}) => {
  if (statusOf(mainAccount(member)) !== ApprovalStatus.approved) refuse('找回申请尚未通过审核')
  member.payPassword = validPayPassword(body.newPassword)
  // Marking the approval as used lets it set one password only. A badly formed password is refused
  // a line earlier, which leaves the approval open for another try.
  applications.set(member.entId, ApprovalStatus.used)
  return {result: true}
})

export function reviewPayPasswordRecovery(username: string, approved: boolean) {
  const member = memberNamed(username)
  // Keeps a decision from being made twice, or without an application.
  if (statusOf(member) !== ApprovalStatus.underReview) refuse('没有待审核的申请')
  applications.set(member.entId, approved ? ApprovalStatus.approved : ApprovalStatus.rejected)
}

offer('Login', 'Decide an application for a new payment password', {
  waiting: () => anyMember.among().filter(member => statusOf(member) === ApprovalStatus.underReview),
  name: memberLabel,
  buttons: {
    Approve: ({username}) => reviewPayPasswordRecovery(username, true),
    Reject: ({username}) => reviewPayPasswordRecovery(username, false),
  },
})
