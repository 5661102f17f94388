// Changes of a member's account data. A full member's name and postal address go through a review.
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {SmsPurpose} from '@/Service/records/login'
import {NameApproval, type PostalAddress} from '@/Service/records/profile'
import {isFullMember} from '@/Service/records/standing'
import {Flag} from '@/Utils/codes'
import {email} from '@/Utils/validators'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {checkOwn, qualificationOf} from '../joining/qualifications'
import {onDecertified} from '../joining/removals'
import {changeAccounts, mainAccountsWhere} from '../joining/standing'
import {enterprise, memberLabel, memberNamed, members} from '../members/members'
import {spendSms} from '../members/sms'
import {changeCard, emails, isNameInReview, nameRequests} from './profiles'

/**
 * An entry exists only while an address waits for its decision, so its presence is the review
 * state. `nameRequests` differs: its entries stay after the decision and carry a status.
 */
const addressRequests = lookup<number, PostalAddress>()
const taken = {result: true}

// An enterprise that loses its certification keeps neither a waiting address nor its latest name
// request, decided or not.
onDecertified(entId => {
  for (const requests of [nameRequests, addressRequests]) requests.delete(entId)
})

answer(MemberInfo.checkUsrPassword, ({member, body}) => ({result: body.password === member.password}))

/**
 * The asker's own accounts are among `members`, so its present name counts as taken too. The match
 * is exact.
 */
const isNameTaken = (name: string) => members.some(({entName}) => entName === name)

answer(
  MemberInfo.modifyEntNameNoCheck,
  ({member, body: {entId, entName}}) => {
    checkOwn(member, entId)
    // The direct way is for those who are not full members yet. The others ask through
    // `insertNameEditAudit` and wait for `reviewName`.
    if (isFullMember(member)) refuse('认证会员修改会员名需要审核')
    if (isNameTaken(entName)) refuse('该会员名已被使用')
    changeAccounts(member.entId, {entName})
    return taken
  },
  {right: 'member:infoAll:modifyEntNameNoCheck'},
)

answer(MemberInfo.selectLatestNameEdit, ({member}) => nameRequests.get(member.entId) ?? {})

// Here a refusal is an ordinary answer with `Flag.no` and a text, unlike the neighbouring changes,
// which call `refuse`.
answer(
  MemberInfo.insertNameEditAudit,
  ({member: {entId}, body: {entName}}) => {
    if (isNameInReview(entId)) return {resultType: Flag.no, result: '已有会员名正在审核中'}
    if (isNameTaken(entName)) return {resultType: Flag.no, result: '该会员名已被使用'}
    // This replaces the former request and its outcome, so one request is kept for each
    // enterprise. The accounts keep the old name until approval.
    nameRequests.set(entId, {approvalStatus: NameApproval.inReview, newEntName: entName})
    return {resultType: Flag.yes}
  },
  {right: 'member:infoAll:insertNameEditAudit'},
)

/** The staff approve a new name, or reject it with a reason. */
export function reviewName(username: string, rejection?: string) {
  const {entId} = memberNamed(username)
  // `&&` gives false unless a review is open, and `||` then refuses, so a request that has been
  // decided cannot be decided again.
  const request = (isNameInReview(entId) && nameRequests.get(entId)) || refuse('没有待审核的会员名')
  const approvalStatus = rejection ? NameApproval.rejected : NameApproval.approved
  // The stored request is changed in place, which is how `selectLatestNameEdit` comes to show the
  // outcome and the reason.
  Object.assign(request, {approvalStatus, rejectedReason: rejection})
  if (!rejection) changeAccounts(entId, {entName: request.newEntName})
}

offer('Membership', 'Review a new member name', {
  waiting: mainAccountsWhere(isNameInReview),
  name: member => `${memberLabel(member)} → ${nameRequests.get(member.entId)?.newEntName}`,
  inputs: {reason: '与营业执照名称不符'},
  buttons: {
    Approve: ({username}) => reviewName(username),
    Reject: ({username}, {reason}) => reviewName(username, reason),
  },
})

answer(
  MemberInfo.modifyPhone,
  ({member: {entId}, body: {phone, verifyCode}}) => {
    if (phone === enterprise(entId).phone) refuse('新手机号不能与原手机号相同')
    // The code belongs to the new number, not the present one. It is spent after the check for an
    // unchanged number, so that refusal costs no code, and before the phone is stored.
    spendSms(phone, SmsPurpose.newPhone, verifyCode)
    enterprise(entId).phone = phone
    return taken
  },
  {right: 'member:infoAll:updateEntPhone'},
)

answer(
  MemberInfo.updateContractAndEmail,
  ({member: {entId}, body: {traderEmail, contactName}}) => {
    // One request changes one thing: when a contact name is given, an email sent with it is
    // ignored.
    if (contactName) changeCard(entId, {contactName})
    else emails.set(entId, (email(traderEmail) && traderEmail) || refuse('邮箱格式有误'))
    return taken
  },
  {right: 'member:infoAll:updateContractAndEmail'},
)

// Taking `entId` out of the body leaves only address fields in the request, and these are what
// `reviewAddress` later copies into the qualification.
answer(MemberInfo.createAddressModifyApply, ({member, body: {entId, ...address}}) => {
  checkOwn(member, entId)
  if (!isFullMember(member)) refuse('请先完成会员认证')
  if (addressRequests.has(member.entId)) refuse('已有地址修改正在审核中')
  addressRequests.set(member.entId, address)
  // The flag tells readers of the qualification that a review is open; `reviewAddress` clears it
  // with either decision.
  qualificationOf(member.entId).addressModifyApprovingFlag = true
  return taken
})

export function reviewAddress(username: string, approved = true) {
  const {entId} = memberNamed(username)
  const address = found(addressRequests.get(entId), '没有待审核的地址')
  // Removed for both outcomes, so the member may apply again afterwards.
  addressRequests.delete(entId)
  // When rejected, `approved && address` is false, and `Object.assign` copies nothing from false:
  // the old address stays and just the flag changes. When approved, the new fields overwrite the
  // old ones.
  Object.assign(qualificationOf(entId), approved && address, {addressModifyApprovingFlag: false})
}

offer('Membership', 'Review a new postal address', {
  waiting: mainAccountsWhere(entId => addressRequests.has(entId)),
  name: memberLabel,
  buttons: {
    Approve: ({username}) => reviewAddress(username),
    Reject: ({username}) => reviewAddress(username, false),
  },
})
