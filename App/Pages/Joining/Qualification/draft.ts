// The qualification while its form is open, and what is sent of it.
import {chosenCopies, copiesFrom, type SignedCopies} from '@/Components/Documents/signedCopies'
import {longTerm} from '@/Components/Documents/validity'
import {
  asStored,
  asUpload,
  cardOf,
  licenceChecks,
  licenceOf,
  type PaperValues,
  paperValues,
} from '@/Components/Qualification/papers'
import type {QualificationBody, QualificationFile, QualificationInfo} from '@/Service/records/qualification'
import {isPerson, isSelfEmployed} from '@/Service/records/standing'
import {AuthType} from '@/Service/records/user'
import type {Check} from '@/Utils/checks'
import {Flag, isYes} from '@/Utils/codes'
import {qualificationStage} from './reviewRules'

/** What the company side and the person side each hold for themselves. */
type Side = PaperValues & {
  sellerOperateAuthorize: number
  operateFileUrl: string | undefined
  disposalCopies: SignedCopies
  authorized: number
  fileUrl: string | undefined
  entrustedCopies: SignedCopies
}

/** The side that is shown, with the other one `aside`. `record` is the qualification as it was loaded. */
export type Draft = Side & {authType: number; aside: Side; record: QualificationInfo}

const yesOrNo = (flag: PaperValues['selfEmployedFlag']) => (isYes(flag) ? Flag.yes : Flag.no)

function sideOf(info: QualificationInfo): Side {
  // After a rejection the letters are signed and uploaded anew.
  const copies = (files: QualificationFile[] = []) =>
    copiesFrom(qualificationStage(info) === 'rejected' ? [] : files.map(asUpload))
  return {
    ...paperValues(info),
    selfEmployedFlag: yesOrNo(info.selfEmployedFlag),
    sellerOperateAuthorize: yesOrNo(info.sellerOperateAuthorize),
    operateFileUrl: info.operateFileUrl,
    disposalCopies: copies(info.operateApplyFiles),
    authorized: yesOrNo(info.authorized),
    fileUrl: info.fileUrl,
    entrustedCopies: copies(info.applyFiles),
  }
}

export const draftOf = (record: QualificationInfo): Draft => ({
  ...sideOf(record),
  authType: isPerson(record) ? AuthType.person : AuthType.enterprise,
  aside: sideOf({}),
  record,
})

/** The changes that follow a change of the subject type. */
export const otherSide = ({authType, aside, record, ...shown}: Draft): Partial<Draft> => ({...aside, aside: shown})

/** The changes that bring in a letter which was generated meanwhile. What was entered and uploaded stays. */
export const withLetters = (record: QualificationInfo): Partial<Draft> => ({
  record,
  operateFileUrl: record.operateFileUrl,
  fileUrl: record.fileUrl,
})

export const canEntrust = (draft: Draft) => !isPerson(draft) && !isSelfEmployed(draft)

export function draftChecks(draft: Draft): Check[] {
  const holder = isPerson(draft) ? draft.entGeneralName : draft.legalRep
  return [
    ...(isPerson(draft) ? [] : licenceChecks(draft)),
    [!holder || !draft.idNo || !draft.certExpire, '请拍照上传识别信息'],
    [!draft.regionName, '请选择通讯地址'],
    [!draft.entAddrDetail, '请输入详细地址'],
  ]
}

export const isOfShownSide = (record: QualificationInfo, draft: Draft) => isPerson(record) === isPerson(draft)

/** What a record of the other subject type must not hand down. */
const cleared: QualificationInfo = {
  ...licenceOf(paperValues(), ''),
  authorizerName: '',
  authorizerIdNo: '',
  authorizeCode: undefined,
  fileUrl: undefined,
  applyFiles: undefined,
  checkDes: undefined,
}

export function bodyOf(draft: Draft): QualificationBody {
  const {record, authType, regionName, entAddrDetail, sellerOperateAuthorize, authorized} = draft
  const entrusts = canEntrust(draft) && isYes(authorized)
  const holder = {authorizerName: isPerson(draft) ? draft.entGeneralName : draft.legalRep, authorizerIdNo: draft.idNo}
  return {
    ...record,
    ...(!isOfShownSide(record, draft) && cleared),
    ...(isPerson(draft) ? {entGeneralName: draft.entGeneralName} : licenceOf(draft, longTerm.word)),
    ...cardOf(draft),
    ...{authType, regionName, entAddrDetail, sellerOperateAuthorize, authorized},
    selfEmployedFlag: isPerson(draft) ? Flag.no : yesOrNo(draft.selfEmployedFlag),
    sellerMarketEntry: Flag.yes,
    ...(isYes(sellerOperateAuthorize) && {operateAuthorizedFileList: chosenCopies(draft.disposalCopies).map(asStored)}),
    ...(entrusts ? {authorizedFileList: chosenCopies(draft.entrustedCopies).map(asStored)} : holder),
  }
}
