// The change of a member's phone by a signed application, for one whose old number receives no SMS.
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {type PhoneModify, SigningWay, PhoneChangeStatus as Status} from '@/Service/records/applications'
import {PhoneChangeFlag} from '@/Service/records/qualification'
import {AuthType} from '@/Service/records/user'
import {onSigned} from '../confirmations/faces'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {counter, lookup} from '../core/store'
import {documentUrl} from '../files/documents'
import {fileServer, isStoredFile} from '../files/files'
import {enterprise, isPremium, type Member, memberLabel, memberNamed} from '../members/members'
import {startSigning} from './esign'
import {checkOwn, isQualified, qualificationOf} from './qualifications'
import {mainAccountsWhere} from './standing'

/** By `entId`. */
const changes = lookup<number, PhoneModify>()
const nextCode = counter(6001)

/**
 * The code keeps the letters of different applications apart; the edition tells the signed or
 * stamped copy from the blank one.
 */
const letter = (applyCode?: string, edition = '') => documentUrl(`${applyCode}/授权委托函${edition}`)

/** The member information leads to the review only while it reads "待审核", so a rejection does until it is seen. */
const flags = {
  saved: PhoneChangeFlag.toSign,
  signing: PhoneChangeFlag.toSign,
  signed: PhoneChangeFlag.toSubmit,
  inReview: PhoneChangeFlag.inReview,
  rejected: PhoneChangeFlag.inReview,
  done: PhoneChangeFlag.none,
}

/**
 * Changes the status and the qualification's flag together, so that the two cannot disagree.
 * `news` is merged over the earlier fields: whatever it leaves out survives, and a key given as
 * undefined is cleared.
 */
function move(entId: number, to: keyof typeof Status, news: PhoneModify = {}) {
  changes.set(entId, {...changes.get(entId), ...news, status: Status[to]})
  qualificationOf(entId).phoneModifyFlag = flags[to]
}

function ownChange({entId}: Member, applyCode: string | undefined, ...statuses: number[]) {
  const change = changes.get(entId)
  // A revoked change has no `applyCode`, so without the first test a request that also lacks one
  // would match it.
  if (!applyCode || change?.applyCode !== applyCode) refuse('修改申请不存在')
  return statuses.includes(change.status!) ? change : refuse('当前状态不能进行该操作')
}

answer(MemberInfo.phoneModifyQueryApplyInfo, ({member: {entId}, member, body}) => {
  checkOwn(member, body.entId)
  const held = qualificationOf(entId)
  const change = changes.get(entId)
  // Reading a rejected change counts as having seen it. Only the flag is cleared; the change stays
  // rejected and its reason is still in the answer.
  if (change?.status === Status.rejected) held.phoneModifyFlag = PhoneChangeFlag.none
  const {authType, entGeneralName, taxRegistrationNo, legalRep, idNo} = held
  const applicant = {entId, authType, entGeneralName, taxRegistrationNo, legalRep, idNo}
  // The default status serves a member with no change and one whose change was revoked, since
  // neither has a status. The applicant's details come last and so follow the current
  // qualification.
  return {status: Status.saved, ...change, ...applicant, oldTraderPhone: enterprise(entId).phone}
})

/**
 * Starts a new application, or replaces one that is saved, rejected or done. A change that is
 * being signed or reviewed blocks it.
 */
function save(entId: number, newTraderPhone = '') {
  if (!isQualified(entId)) refuse('请先完成会员认证')
  const status = changes.get(entId)?.status
  if (status === Status.inReview) refuse('修改申请正在审核中')
  if (status === Status.signing || status === Status.signed) refuse('请先撤回正在签署的申请')
  if (!/^1\d{10}$/.test(newTraderPhone)) refuse('手机号格式有误')
  if (newTraderPhone === enterprise(entId).phone) refuse('新手机号不能与原手机号相同')
  const applyCode = `SJ${nextCode()}`
  // `move` merges into what is there, so without this the rejection reason, signing way or
  // uploaded file of the previous application would carry over.
  changes.delete(entId)
  move(entId, 'saved', {applyCode, newTraderPhone, fileUrl: letter(applyCode)})
}

answer(MemberInfo.phoneModifySaveApply, ({member, body}) => {
  checkOwn(member, body.entId)
  save(member.entId, body.newTraderPhone)
  return {result: true}
})

answer(MemberInfo.phoneModifyEntSign, ({member: {entId}, member, body: {applyCode, signType, objectName}}) => {
  ownChange(member, applyCode, Status.saved)
  if (member.authType !== AuthType.enterprise) refuse('签署方式有误')
  if (signType === SigningWay.paper) {
    if (!isStoredFile(objectName)) refuse('签署文件不存在，请重新上传')
    // A paper letter arrives already signed, so it skips the signing states and goes straight to
    // review.
    move(entId, 'inReview', {signType, uploadFileUrl: `${fileServer}/${objectName}`})
    return {}
  }
  if (!isPremium(member)) refuse('线上签署仅向高级会员开放')
  const url = startSigning({
    document: '授权委托函',
    signer: member.entGeneralName,
    // The page stays open only while its own address is the stored one and the status is signing.
    // Revoking drops the address, which closes the page even if a new application follows.
    isOpen: url => changes.get(entId)?.url === url && changes.get(entId)?.status === Status.signing,
    onSigned: () => move(entId, 'inReview', {fileUrl: letter(applyCode, '（盖章版）')}),
  })
  // The address exists only after `startSigning` returns, and `isOpen` is false until it is stored
  // here.
  move(entId, 'signing', {signType: SigningWay.online, url})
  return {url}
})

onSigned((applyCode, {entId}) => {
  const change = changes.get(entId)
  // Signatures for other applications arrive here too, and are passed over unless the code matches
  // and the change is still only saved. The member must then submit it, unlike the stamped letter,
  // which enters review by itself.
  if (change?.applyCode !== applyCode || change.status !== Status.saved) return
  move(entId, 'signed', {fileUrl: letter(applyCode, '（签名版）')})
})

answer(MemberInfo.phoneModifySubmitToApproval, ({member, body}) => {
  ownChange(member, body.applyCode, Status.signed)
  move(member.entId, 'inReview')
  return {result: true}
})

answer(MemberInfo.phoneModifyRevokeApply, ({member, body}) => {
  const {newTraderPhone} = ownChange(member, body.applyCode, Status.signing, Status.signed)
  // Keeps only the new number to prefill the form. This replaces the record instead of using
  // `move`, which would have kept the old code and address, so the flag is reset by hand below.
  changes.set(member.entId, {newTraderPhone})
  qualificationOf(member.entId).phoneModifyFlag = PhoneChangeFlag.none
  return {result: true}
})

/** As if the member had filled in the form, and gone on as far as `status`. */
export function applyForPhone(username: string, status: keyof typeof Status = 'saved', phone = '13700000099') {
  const {entId, authType} = memberNamed(username)
  save(entId, phone)
  // Goes directly to the given status without opening a signing page or uploading a file. An
  // enterprise past the saved state is marked as having signed online.
  move(entId, status, status !== 'saved' && authType === AuthType.enterprise ? {signType: SigningWay.online} : {})
}

/** The staff approve a change of phone, or reject it with a reason. */
export function reviewPhoneChange(username: string, rejection?: string) {
  const {entId} = memberNamed(username)
  const change = changes.get(entId)
  if (change?.status !== Status.inReview) refuse('没有待审核的修改申请')
  if (rejection) return move(entId, 'rejected', {checkDes: rejection})
  enterprise(entId).phone = change.newTraderPhone!
  // The explicit undefined clears the number that has just become the account's phone; leaving the
  // key out would keep it.
  move(entId, 'done', {newTraderPhone: undefined})
}

offer('Membership', 'Review a change of phone', {
  waiting: mainAccountsWhere(entId => changes.get(entId)?.status === Status.inReview),
  name: memberLabel,
  inputs: {reason: '授权委托函未加盖公章'},
  buttons: {
    Approve: ({username}) => reviewPhoneChange(username),
    Reject: ({username}, {reason}) => reviewPhoneChange(username, reason),
  },
})
