// A qualification's documents as a form holds them, and what a photo's reading does to them.
import {LicenceHolder, type LicenceReading, type Uploaded} from '@/Service/records/files'
import type {Papers, QualificationFile} from '@/Service/records/qualification'
import {isSelfEmployed} from '@/Service/records/standing'
import type {Check} from '@/Utils/checks'
import {type Code, is, isYes} from '@/Utils/codes'
import {endOfDay, isLongTerm} from '../Documents/validity'

type Pictures = 'businessLicense' | 'idCardFront' | 'idCardBack'

export type PaperValues = Required<Omit<Papers, Pictures>> &
  Record<Pictures, Uploaded | undefined> & {
    selfEmployedFlag: Code | undefined
    regionName: string
    entAddrDetail: string
    /** The licence of an individual business names no enterprise. */
    nameless: boolean
    /** The member must state how long the licence is valid: `forever`, or until `lastDay`. */
    statesValidity: boolean
    validity: 'forever' | 'until'
    lastDay: string
  }

/** A file is called `filePath` by the upload service and `objectName` by a qualification. */
export const asUpload = ({objectName = '', fileUrl = '', ...file}: QualificationFile): Uploaded => ({
  ...file,
  fileUrl,
  filePath: objectName,
})

export const asStored = ({filePath, ...file}: Partial<Uploaded>): QualificationFile => ({...file, objectName: filePath})

const picture = (file?: QualificationFile) => (file?.fileUrl ? asUpload(file) : undefined)

type Source = Papers & Partial<Pick<PaperValues, 'selfEmployedFlag' | 'regionName' | 'entAddrDetail'>>

/** Of a `QualificationInfo`; without one, the blank. */
export const paperValues = (info: Source = {}): PaperValues => ({
  selfEmployedFlag: info.selfEmployedFlag,
  businessLicense: picture(info.businessLicense),
  idCardFront: picture(info.idCardFront),
  idCardBack: picture(info.idCardBack),
  businessLicenseBegin: info.businessLicenseBegin ?? '',
  businessLicenseExpire: info.businessLicenseExpire ?? '',
  entGeneralName: info.entGeneralName ?? '',
  taxRegistrationNo: info.taxRegistrationNo ?? '',
  entAddress: info.entAddress ?? '',
  legalRep: info.legalRep ?? '',
  idNo: info.idNo ?? '',
  certExpire: info.certExpire ?? '',
  regionName: info.regionName ?? '',
  entAddrDetail: info.entAddrDetail ?? '',
  nameless: (info.entGeneralName ?? '') === (info.legalRep ?? ''),
  statesValidity: false,
  validity: 'forever',
  lastDay: '',
})

/** The licence as it is sent. `forever` is how the request at hand writes a validity without end. */
export function licenceOf(values: PaperValues, forever: string): Papers {
  const {businessLicense, businessLicenseBegin, entGeneralName, taxRegistrationNo, entAddress, legalRep} = values
  return {
    businessLicense: businessLicense && asStored(businessLicense),
    businessLicenseBegin,
    businessLicenseExpire: licenceExpiry(values, forever),
    entGeneralName,
    taxRegistrationNo,
    entAddress,
    legalRep,
  }
}

function licenceExpiry({businessLicenseExpire: read, statesValidity, validity, lastDay}: PaperValues, forever: string) {
  if (!statesValidity) return read
  if (validity === 'until') return endOfDay(lastDay) || read
  return isLongTerm(read) ? read : forever
}

export function licenceChecks(values: PaperValues): Check[] {
  const {entGeneralName, taxRegistrationNo, entAddress, statesValidity, validity, lastDay} = values
  return [
    [!(licenceExpiry(values, 'forever') && entGeneralName && taxRegistrationNo && entAddress), '请拍照上传营业执照'],
    [statesValidity && validity === 'until' && !lastDay, '请选择营业执照有效期'],
  ]
}

/** The ID card as it is sent, but for its holder's name. */
export const cardOf = ({idCardFront, idCardBack, idNo, certExpire}: PaperValues): Papers => ({
  idCardFront: idCardFront && asStored(idCardFront),
  idCardBack: idCardBack && asStored(idCardBack),
  idNo,
  certExpire,
})

const noName = '无'

/** What a licence fills, or why an enterprise cannot use it. */
export function readLicence(licence: LicenceReading, values: PaperValues) {
  const nameless = licence.entName === noName
  if (!isSelfEmployed(values) && nameless) return '图片识别异常:企业名称为无'
  if (!isSelfEmployed(values) && is(licence.comType, LicenceHolder.individual)) {
    return '图片识别异常:当前营业执照为个体工商户'
  }
  return {
    nameless,
    statesValidity: isYes(licence.validityCustomize),
    businessLicenseBegin: endOfDay(licence.beginDate),
    businessLicenseExpire: endOfDay(licence.validity),
    entGeneralName: (nameless ? licence.legalRep : licence.entName) ?? '',
    taxRegistrationNo: licence.entNum ?? '',
    entAddress: licence.location ?? '',
  }
}

export const readEmblemSide = ({validity}: {validity?: string}) => ({certExpire: endOfDay(validity)})

/** An individual business has an operator where an enterprise has a legal representative: give the enterprise's text. */
export const holderLabel = (text: string) => (member: {selfEmployedFlag?: Code}) =>
  isSelfEmployed(member) ? text.replace(/法定代表(人姓名)?|法人(代表)?|^(?=身份证)/, '经营者') : text
