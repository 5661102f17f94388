/*
 * Answers the member's requests about authorisations, both for entrusted persons and for firms
 * whose assets the member disposes of. A request first writes a letter, which stays the
 * authorisation's draft; a later call hands in the signed files and submits it. The handlers share
 * the `authorisations` store and find a single entry through `own`, so a member reaches only its
 * own. Refusals come before the store is changed wherever the input itself is at fault.
 */
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {type EntrustedPerson, Origin, RequestKind, type Started} from '@/Service/records/authorisations'
import {Flag, is} from '@/Utils/codes'
import {isPhone} from '@/Utils/validators'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {isStoredFile} from '../files/files'
import {endUpdateNotice} from '../home/notices'
import {kindOf} from '../joining/papers'
import {attachLetter, checkOwn, isQualified} from '../joining/qualifications'
import type {Member} from '../members/members'
import {
  type Authorisation,
  addAuthorisation,
  authorisations,
  changeRecord,
  submitLetter,
  writeLetter,
} from './authorisations'

/**
 * Matching on the enterprise as well as the code means that another member's code gets the same
 * answer as one that does not exist.
 */
const own = ({entId}: Member, code?: string) =>
  found(
    authorisations.find(held => held.entId === entId && held.authorizeCode === code),
    '授权不存在',
  )

/**
 * An authorisation with only a draft is left out, so callers can count on at least one request.
 * `filter` has already made a new array, so `reverse` does not disturb the order of the store.
 */
function submitted(member: Member, entId: unknown, of: Authorisation['of']) {
  checkOwn(member, entId)
  return authorisations
    .filter(held => held.entId === member.entId && held.of === of && held.requests.length > 0)
    .reverse()
}

// `toReversed` copies, because `requests` is the stored array and reversing it in place would
// change which request counts as the last.
answer(MemberInfo.getAuthorizeListByEntId, ({member, body}) =>
  submitted(member, body.entId, 'entrusted')
    .filter(({authorizeCode}) => !body.authorizeCode || authorizeCode === body.authorizeCode)
    .map(({entId, authorizeCode, record, requests}) => ({
      ...record,
      entId,
      authorizeCode,
      infos: requests.toReversed(),
    })),
)

// Only the last request is shown, and its fields win over those of the record where names
// coincide. The `!` holds because `submitted` drops entries without requests.
answer(MemberInfo.getAssetAuthorizeListByEntId, ({member, body}) =>
  submitted(member, body.entId, 'disposal').map(({record, requests}) => ({
    ...record,
    ...requests.at(-1)!,
    entGeneralName: member.entGeneralName,
  })),
)

answer(MemberInfo.findApplyAuthorizeByCode, ({member, body}) => {
  const {record, requests, draft} = own(member, body.authorizeCode)
  // The draft is put last and so is tried first. With requests A and B and no `authorizeId`, a
  // draft is the answer if there is one, otherwise B; the `one &&` skips a missing draft.
  const request = [...requests, draft].findLast(
    one => one && (!body.authorizeId || is(one.authorizeId, body.authorizeId)),
  )
  return {...record, ...found(request, '授权申请不存在')}
})

function checkStored(...paths: (string | undefined)[]) {
  // `every` is true for an empty list, so the length is tested separately; otherwise a submission
  // without files would pass.
  if (paths.length === 0 || !paths.every(path => isStoredFile(path))) refuse('文件不存在，请重新上传')
}

function checkPerson({name, idNo, periodValidity, phone, filePathOne, filePathTwo}: EntrustedPerson) {
  if (!name || !idNo || !periodValidity || !isPhone(phone)) refuse('受委托人信息不完整')
  checkStored(filePathOne, filePathTwo)
}

/** Outside a qualification's own form, only a certified member has authorisations. */
function checkOrigin({entId}: Member, {flairType}: Started) {
  if (flairType !== Origin.qualification && !isQualified(entId)) refuse('请先完成会员认证')
}

function firstLetter(member: Member, held: Authorisation, {flairType, applyCode}: Started) {
  const letter = writeLetter(held, RequestKind.application)
  if (flairType === Origin.qualification) {
    attachLetter(member, applyCode, held.of, {authorizeCode: letter.authorizeCode, fileUrl: letter.filePath})
  }
  return letter
}

answer(
  MemberInfo.addAuthorize,
  ({member, body}) => {
    const {flairType, applyCode, detailDTOS, ...person} = body
    checkOrigin(member, body)
    if (kindOf(member) !== 'enterprise') refuse('仅企业会员可授权受委托人')
    checkPerson(person)
    // A person already known by `idNo` gets a new letter on the existing authorisation instead of
    // a second entry. Disposal entries added below carry no `idNo`, so they cannot match.
    const known = authorisations.find(({entId, record}) => entId === member.entId && record.idNo === person.idNo)
    const held = known ?? addAuthorisation(member.entId, 'entrusted', person)
    const letter = firstLetter(member, held, body)
    Object.assign(held.record, person)
    return letter
  },
  {right: 'member:companyAuthorizeManage:addAuthorize'},
)

answer(
  MemberInfo.addAssetAuthorize,
  ({member, body}) => {
    const {flairType, applyCode, idNo, name, ...party} = body
    checkOrigin(member, body)
    checkStored(party.filePathThree, party.filePathFour, party.filePathFive)
    // The form's picture fields are stored under other names: Three becomes Six, Four becomes One
    // and Five becomes Two. The old names are then set to undefined, so each picture is held once.
    const pictures = {fileUrlSix: party.fileUrlThree, fileUrlOne: party.fileUrlFour, fileUrlTwo: party.fileUrlFive}
    const stored = {...party, ...pictures, fileUrlThree: undefined, fileUrlFour: undefined, fileUrlFive: undefined}
    return firstLetter(member, addAuthorisation(member.entId, 'disposal', stored), body)
  },
  {right: 'member:companyAuthorizeManage:addAssetAuthorize'},
)

answer(
  MemberInfo.updateAuthorize,
  ({member, body}) => writeLetter(own(member, body.authorizeCode), RequestKind.change),
  {
    right: 'member:companyAuthorizeManage:updateAuthorize',
  },
)

answer(
  MemberInfo.cancelAuthorize,
  ({member, body}) => ({filePath: writeLetter(own(member, body.authorizeCode), RequestKind.revocation).filePath}),
  {right: 'member:companyAuthorizeManage:cancelAuthorize'},
)

answer(MemberInfo.submitApplyAuthorize, ({member, body: {authorizeCode, authorizeType, applyFiles = []}}) => {
  const held = own(member, authorizeCode)
  // The files must belong to the letter last written: a draft for a change cannot be submitted as
  // a revocation.
  if (held.draft?.authorizeType !== authorizeType) refuse('请先生成授权书')
  checkStored(...applyFiles.map(({filePath}) => filePath))
  submitLetter(held, applyFiles)
})

answer(
  MemberInfo.updateApplyDocument,
  ({member, body: {authorizeCode, ...person}}) => {
    const held = own(member, authorizeCode)
    if (held.record.documentType !== Flag.yes) refuse('该证件无需更新')
    checkPerson(person)
    // Setting `documentType` back to `no` makes a second update fail the check above until the
    // document is marked again.
    changeRecord(held, {...person, documentType: Flag.no, colorType: undefined, newPeriodValidity: undefined})
    endUpdateNotice(member.entId)
  },
  {right: 'member:companyAuthorizeManage:updateApplyDocument'},
)
