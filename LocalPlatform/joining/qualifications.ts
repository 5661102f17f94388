/*
 * Keeps one qualification for each `entId` and takes it from draft to commitment, review and a
 * final pass or rejection. Committing does not start the review: a matched face check carrying the
 * same application code does. `qualificationOf` creates a record on first use and returns the
 * stored object, so the functions here change it in place and later reads see the result. Entering
 * review and being reviewed also change the member's accounts, so a bare change of status would
 * leave the two out of step. The same record carries the phone change flag and tells who may
 * confirm for the member.
 */
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {FacePurpose} from '@/Service/records/confirmations'
import {
  type FaceCheckMan,
  type Papers,
  PhoneChangeFlag,
  type QualificationBody,
  type QualificationFile,
  type QualificationInfo,
  QualificationStatus as Status,
} from '@/Service/records/qualification'
import {AuthType} from '@/Service/records/user'
import {onFaceMatched} from '../confirmations/faces'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {counter, lookup, table} from '../core/store'
import {isStoredFile} from '../files/files'
import {enterprise, type Member, memberLabel, memberNamed} from '../members/members'
import {type Kind, kindCodes, kindOf, papersOf} from './papers'
import {changeAccounts, dropNotices, leaveNotice, mainAccountsWhere, stations} from './standing'

type Qualification = QualificationInfo & {status: number; applyCode: string}

/** By `entId`. Read it through `qualificationOf`. */
export const qualifications = lookup<number, Qualification>()
const nextCode = counter(3001)

/**
 * Both authorisation choices are 2, and `checkWhole` asks for letters only when one is 1, so this
 * data needs none.
 */
const filledIn = (member: Member, kind: Kind) => ({
  ...kindCodes(kind),
  ...papersOf(member, kind),
  regionName: '河北省 唐山市 丰南区',
  entAddrDetail: '临港大道18号',
  sellerMarketEntry: 1,
  sellerOperateAuthorize: 2,
  authorized: 2,
})

/** The stored record itself. A member who was added as a certified one has a qualification that has passed. */
export function qualificationOf(entId: number) {
  const main = enterprise(entId)
  // The application code is drawn only when there is no record yet, and stays the same through
  // later drafts and reviews. The account's type matters only at this moment; changing it
  // afterwards does not alter a held record.
  const held = qualifications.get(entId) ?? {
    applyCode: `ZZ${nextCode()}`,
    phoneModifyFlag: PhoneChangeFlag.none,
    ...(main.authType === AuthType.uncertified
      ? {authType: AuthType.uncertified, status: Status.none}
      : {...filledIn(main, kindOf(main)), status: Status.passed}),
  }
  qualifications.set(entId, held)
  return held
}

/**
 * Asking creates the record if there is none, as `qualificationOf` does.
 */
export const isQualified = (entId: number) => qualificationOf(entId).status === Status.passed

export function checkOwn(member: Member, entId: unknown) {
  // The id may come as text, so "12" matches 12. A missing one becomes NaN, which equals nothing,
  // and is refused.
  if (Number(entId) !== member.entId) refuse('没有操作权限', {resCode: 403})
}

/** The persons whose authorisation is in force. */
export const entrustedPersons = table<FaceCheckMan & {entId: number}>()

/** Who may confirm for a member: the holder of its ID card, then the entrusted persons. */
export function operatorsOf(entId: number): FaceCheckMan[] {
  const {legalRep, entGeneralName, idNo} = qualificationOf(entId)
  // A person has no `legalRep`, so the general name stands in. Without an ID number there is no
  // holder to offer.
  const holder = idNo ? [{userBaseName: legalRep || entGeneralName || '', userBaseIdNo: idNo}] : []
  return [...holder, ...entrustedPersons.filter(person => person.entId === entId).map(({entId, ...person}) => person)]
}

/** A letter that was generated from the qualification form joins the draft with that `applyCode`. */
export function attachLetter(
  {entId}: Member,
  applyCode: string | undefined,
  of: 'disposal' | 'entrusted',
  {authorizeCode, fileUrl}: {authorizeCode: string; fileUrl: string},
) {
  // Writes straight into the stored record. The letter's fields are not among those `draftFrom`
  // takes from the form, so they survive later saves.
  const draft = openDraft(entId)
  if (draft.applyCode !== applyCode) refuse('资质申请不存在')
  if (of === 'entrusted') Object.assign(draft, {authorizeCode, fileUrl})
  else Object.assign(draft, {operateAuthorizeCode: authorizeCode, operateFileUrl: fileUrl})
}

/**
 * Lets through the states none, draft, committed and rejected. Saving a committed form makes it a
 * draft again, so a face check no longer counts until it is committed anew.
 */
function openDraft(entId: number) {
  const held = qualificationOf(entId)
  if (held.status === Status.submitted) refuse('资质正在审核中，不能修改')
  if (held.status === Status.passed) refuse('资质已通过审核，不能修改')
  return held
}

/** Refuses a file that the upload service has not given out, unless it is one of those `held` already. */
export function checkFiles(files: (QualificationFile | undefined)[], held: Papers = {}) {
  // A certified member's generated papers, such as `papers/licence.svg`, are recognised this way
  // when the form sends them back.
  const known = [held.businessLicense, held.idCardFront, held.idCardBack].map(file => file?.objectName)
  for (const file of files) {
    if (!file?.objectName || !(isStoredFile(file.objectName) || known.includes(file.objectName))) {
      refuse('文件不存在，请重新上传')
    }
  }
}

// biome-ignore format: a list
const written = [
  'authType', 'selfEmployedFlag', 'entGeneralName', 'idNo', 'certExpire', 'idCardFront', 'idCardBack', 'regionName',
  'entAddrDetail', 'sellerMarketEntry', 'sellerOperateAuthorize', 'authorizerName', 'authorizerIdNo',
] as const

// biome-ignore format: a list
const ofCompanies = [
  'businessLicense', 'businessLicenseBegin', 'businessLicenseExpire', 'taxRegistrationNo', 'entAddress', 'legalRep',
  'authorized',
] as const

/**
 * Builds a copy and leaves `held` untouched. Only listed fields are read from the body, so it
 * cannot set the status, the application code or a letter's address.
 */
function draftFrom(held: Qualification, body: QualificationBody): Qualification {
  if (body.authType !== AuthType.enterprise && body.authType !== AuthType.person) refuse('请选择认证类型')
  const isCompany = body.authType === AuthType.enterprise
  return {
    ...held,
    ...Object.fromEntries(written.map(field => [field, body[field] ?? undefined])),
    ...Object.fromEntries(ofCompanies.map(field => [field, (isCompany && body[field]) || undefined])),
    operateApplyFiles: body.operateAuthorizedFileList,
    applyFiles: body.authorizedFileList,
    status: Status.draft,
  }
}

function checkWhole(draft: Qualification, held: Qualification) {
  const isCompany = draft.authType === AuthType.enterprise
  if (!draft.idCardFront?.objectName || !draft.idCardBack?.objectName) refuse('请上传身份证照片')
  if (isCompany && !draft.businessLicense?.objectName) refuse('请上传营业执照')
  checkFiles([draft.idCardFront, draft.idCardBack, ...(isCompany ? [draft.businessLicense] : [])], held)
  if (!draft.regionName || !draft.entAddrDetail) refuse('请填写通讯地址')
  const letters = [
    [draft.sellerOperateAuthorize, draft.operateFileUrl, draft.operateApplyFiles],
    [draft.authorized, draft.fileUrl, draft.applyFiles],
  ] as const
  for (const [wanted, letter, copies] of letters) {
    // For a person `authorized` was cleared by `draftFrom`, so only the first letter can be
    // wanted.
    if (wanted !== 1) continue
    if (!letter) refuse('请先生成企业授权书')
    if (!copies?.length) refuse('请上传已签署的企业授权书')
    // Nothing held is passed here, so signed copies must be files that the upload service has
    // stored.
    checkFiles(copies)
  }
}

answer(MemberInfo.queryQualificationInfo, ({member, body}) => {
  checkOwn(member, body.entId)
  const {username, entName, phone, entId} = enterprise(member.entId)
  // The application code is taken out of the answer; saving or committing is what returns it.
  const {applyCode, ...info} = qualificationOf(entId)
  return {...info, entId, username, entName, traderPhone: phone, operateNotifyFlag: member.authenticateRepeatFlag}
})

answer(
  MemberInfo.saveDraft,
  ({member: {entId}, body}) => {
    // Nothing is checked for completeness. `openDraft` runs first, and a refusal by either
    // function comes before the assignment, so the record stays as it was.
    const {applyCode} = Object.assign(openDraft(entId), draftFrom(qualificationOf(entId), body))
    return {applyCode}
  },
  {right: 'member:certInfo:qualificationSaveDraft'},
)

answer(
  MemberInfo.saveCommit,
  ({member, body}) => {
    const held = openDraft(member.entId)
    const draft = draftFrom(held, body)
    // Checks the copy against the record as it was before, so an incomplete form is refused
    // without changing anything stored.
    checkWhole(draft, held)
    Object.assign(held, draft, {status: Status.committed})
    return {applyCode: held.applyCode}
  },
  {right: 'member:certInfo:qualificationSaveCommit'},
)

/**
 * Does not look at the current status; the caller decides whether review may begin.
 */
function putInReview(entId: number) {
  qualificationOf(entId).status = Status.submitted
  changeAccounts(entId, stations.qualificationInReview)
}

onFaceMatched(FacePurpose.qualification, ({member, bizCode}) => {
  const held = member && qualificationOf(member.entId)
  // The code ties the face check to this application, and the status rules out a form that was
  // saved as a draft after being committed.
  if (member && held?.applyCode === bizCode && held.status === Status.committed) putInReview(member.entId)
  return undefined
})

/** As if the member had filled in the form and passed the face check. */
export function submitQualification(username: string, kind: Kind = 'enterprise', given: QualificationInfo = {}) {
  const member = memberNamed(username)
  // Values in `given` win over the generated ones. No state is refused, so even a passed
  // qualification is overwritten and returns to review.
  Object.assign(qualificationOf(member.entId), filledIn(member, kind), given)
  putInReview(member.entId)
}

/** The staff approve a qualification, or reject it with a reason. */
export function reviewQualification(username: string, rejection?: string) {
  const {entId} = memberNamed(username)
  const held = qualificationOf(entId)
  if (held.status !== Status.submitted) refuse('没有待审核的资质')
  held.status = rejection ? Status.rejected : Status.passed
  // Approval passes no reason, which clears the one left by an earlier rejection.
  held.checkDes = rejection
  const {entGeneralName, idNo} = held
  // The accounts take their type, name and ID number from the approved form, so they may differ
  // from what the account had before.
  const certified = {...stations.qualified, ...kindCodes(kindOf(held)), entGeneralName, idNo}
  changeAccounts(entId, rejection ? stations.turnedAway : certified)
  leaveNotice(entId, rejection ? 'qualificationRejected' : 'qualified')
}

/** Takes a newcomer to where market entry begins. */
export function qualify(username: string, kind?: Kind) {
  submitQualification(username, kind)
  reviewQualification(username)
  // Must come last, because the review is what leaves the notice.
  dropNotices(memberNamed(username).entId)
}

// Listing who is waiting creates a record for each member asked about that has none.
offer('Membership', 'Review a qualification', {
  waiting: mainAccountsWhere(entId => qualificationOf(entId).status === Status.submitted),
  name: memberLabel,
  inputs: {reason: '证件照片不清晰，请重新拍摄'},
  buttons: {
    Approve: ({username}) => reviewQualification(username),
    Reject: ({username}, {reason}) => reviewQualification(username, reason),
  },
})
