// The certification on one page. Once approved it counts as a qualification that has passed.
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {type AuthPictures, OnePageStatus as Status, type UsrEntAuth} from '@/Service/records/qualification'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {fileServer, isStoredFile} from '../files/files'
import {enterprise, memberLabel, memberNamed} from '../members/members'
import {kindOf} from './papers'
import {isQualified, qualificationOf, reviewQualification, submitQualification} from './qualifications'
import {mainAccountsWhere} from './standing'

/** By `entId`, with the pictures' addresses. */
const records = lookup<number, UsrEntAuth>()

/**
 * False for a member with no record, so a form waits only from its submission until its review.
 */
const isInReview = (entId: number) => records.get(entId)?.status === Status.inReview

function fromQualification(entId: number): UsrEntAuth {
  const held = qualificationOf(entId)
  // `qualificationOf` returns drafts and rejected applications too, so their fields are held back
  // until the qualification has passed.
  if (!isQualified(entId)) return {authType: enterprise(entId).authType, status: Status.none}
  const {authType, entGeneralName, taxRegistrationNo, legalRep, idNo, regionName, entAddrDetail} = held
  return {
    ...{authType, entGeneralName, taxRegistrationNo, legalRep, idNo, regionName, entAddrDetail},
    contactName: legalRep ?? entGeneralName,
    status: Status.passed,
    authInfoLicDTO: {
      mainLicUrl: held.businessLicense?.fileUrl,
      idCardFrontUrl: held.idCardFront?.fileUrl,
      idCardReverseUrl: held.idCardBack?.fileUrl,
    },
  }
}

answer(MemberInfo.selectUsrAuthDetailInfo, ({member: {entId}}) => {
  const {username, entName, phone} = enterprise(entId)
  // A stored record wins over the qualification, so a rejected form comes back with what was
  // entered. The account's names and phone go last and stay current.
  return {...(records.get(entId) ?? fromQualification(entId)), username, entName, phone}
})

const addressOf = (path = '') =>
  path && (isStoredFile(path) ? `${fileServer}/${path}` : refuse('图片不存在，请重新上传'))

answer(MemberInfo.editUsrEntAuth, ({member: {entId}, body}) => {
  if (isQualified(entId)) refuse('您已完成认证')
  if (isInReview(entId)) refuse('资料审核中，请勿重复提交')
  // Reading gives full addresses, but submitting takes stored paths, so a form that sends back an
  // address it has read is refused before anything is looked up.
  if (Object.values(body.authInfoLicDTO ?? {}).some(path => path?.startsWith('http'))) refuse('图片路径有误')
  const pictures = Object.entries(body.authInfoLicDTO ?? {}).map(([slot, path]) => [slot, addressOf(path)])
  // `status` comes after the body, so a status sent by the client has no effect. A rejected record
  // is simply replaced.
  records.set(entId, {...body, authInfoLicDTO: Object.fromEntries(pictures) as AuthPictures, status: Status.inReview})
  return {result: true}
})

export function reviewOnePage(username: string, approved: boolean) {
  const {entId} = memberNamed(username)
  const record = (isInReview(entId) && records.get(entId)) || refuse('没有待审核的认证')
  record.status = approved ? Status.passed : Status.rejected
  if (!approved) return
  const {entGeneralName, regionName, entAddrDetail, taxRegistrationNo, legalRep, idNo} = record
  const kind = kindOf(record)
  // `submitQualification` assigns each key it is given, even an undefined one, over the generated
  // papers. Passing only the keys of this kind keeps the others, such as a company's generated
  // `idNo`, from being wiped.
  const identity = kind === 'person' ? {idNo} : {taxRegistrationNo, legalRep}
  submitQualification(username, kind, {entGeneralName, regionName, entAddrDetail, ...identity})
  // The review accepts only a submitted qualification, so the submission has to come first.
  // Together they also update the accounts and leave the notice.
  reviewQualification(username)
}

offer('Membership', 'Review a certification on one page', {
  waiting: mainAccountsWhere(isInReview),
  name: memberLabel,
  buttons: {
    Approve: ({username}) => reviewOnePage(username, true),
    Reject: ({username}) => reviewOnePage(username, false),
  },
})
