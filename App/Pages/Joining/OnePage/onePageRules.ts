/*
 * Turns a loaded record into the state of the form, checks that state and turns it back into a
 * body to send. `onePageOf` comes first, `onePageChecks` judges the page, and `onePageBody` runs
 * once the checks have passed. The untouched record travels inside the page, so values that the
 * form does not show are sent back too.
 */
import {filled} from '@/Data/useForm'
import type {Uploaded} from '@/Service/records/files'
import {type AuthPictures, OnePageStatus, type UsrEntAuth} from '@/Service/records/qualification'
import {isEnterprise} from '@/Service/records/standing'
import {AuthType} from '@/Service/records/user'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {personName, UniformSocialCreditCode} from '@/Utils/validators'

export type Slot = keyof AuthPictures

/**
 * The keys here also shape the `OnePage` type, so an entry added here must be given a row and,
 * where needed, a check.
 */
const blank = {
  entGeneralName: '',
  taxRegistrationNo: '',
  legalRep: '',
  idNo: '',
  contactName: '',
  regionName: '',
  entAddrDetail: '',
}

/** Both subjects work on these same entries. */
export type OnePage = typeof blank & {authType: number; record: UsrEntAuth; pictures: Partial<Record<Slot, Uploaded>>}

/** A picture is read as its address and written as its storage path: the address's last three pieces. */
const stored = (fileUrl: string): Uploaded => ({fileUrl, filePath: fileUrl.split('/').slice(-3).join('/')})

/**
 * Whatever is not an enterprise becomes a person. Empty addresses are dropped, so a slot without a
 * picture is absent from `pictures`, which is what the checks test for.
 */
export const onePageOf = (record: UsrEntAuth): OnePage => ({
  ...filled(blank, record),
  record,
  authType: isEnterprise(record) ? AuthType.enterprise : AuthType.person,
  pictures: Object.fromEntries(
    Object.entries(record.authInfoLicDTO ?? {}).flatMap(([slot, url]) => (url ? [[slot, stored(String(url))]] : [])),
  ),
})

export function onePageBody({record, pictures, ...entries}: OnePage): UsrEntAuth {
  // Decided by the type chosen in the form, which may differ from the one in `record`.
  const company = isEnterprise(entries)
  // Gives an empty text both for a missing picture and for one that belongs to the other subject.
  const path = (slot: Slot, belongs = true) => (belongs && pictures[slot]?.filePath) || ''
  // The order of the spreads matters: typed entries replace those of the record, and the storage
  // paths replace its picture addresses.
  return {
    ...record,
    ...entries,
    authInfoLicDTO: {
      idCardFrontUrl: path('idCardFrontUrl'),
      idCardReverseUrl: path('idCardReverseUrl'),
      idCardHandheldUrl: path('idCardHandheldUrl', !company),
      mainLicUrl: path('mainLicUrl', company),
      authBookLicUrl: path('authBookLicUrl', company),
    },
  }
}

/**
 * Digits, Latin letters and Chinese characters, at least one: `大道18号` passes, `18-2号` fails on its
 * hyphen, and so does a text with a space.
 */
export const isStreet = (text: string) => /^[\da-zA-Z\u4e00-\u9fa5]+$/.test(text)

/** Wider than `idCard`: it takes three centuries and a small "x". */
const isIdNumber = (text: string) =>
  /^[1-9]\d{5}(18|19|20)\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/.test(text)

/**
 * Each check pairs a failing condition with its message, and the first failure is the one shown,
 * so the order counts. The test for an empty entry stands before the test of its form; otherwise
 * an empty text would be reported as malformed. Both lists are built on each call, so the
 * validators also meet the entries of the subject that is not chosen.
 */
export function onePageChecks(page: OnePage): Check[] {
  const {entGeneralName: name, taxRegistrationNo, legalRep, idNo, contactName, entAddrDetail, pictures} = page
  const card: Check[] = [
    [!pictures.idCardFrontUrl, '请上传身份证正面'],
    [!pictures.idCardReverseUrl, '请上传身份证反面'],
  ]
  const contact: Check[] = [
    [!contactName, '请输入联系人'],
    [!personName(contactName), '联系人禁止输入特殊字符'],
  ]
  const ofCompany: Check[] = [
    [!pictures.mainLicUrl, '请上传营业执照'],
    [!name, '请输入企业实名'],
    [!personName(name), '禁止企业实名输入特殊字符'],
    [!taxRegistrationNo, '请输入统一社会信用代码'],
    [!UniformSocialCreditCode(taxRegistrationNo), '统一社会信用代码输入有误'],
    [!legalRep, '请输入法人代表'],
    [!personName(legalRep), '禁止法人代表输入特殊字符'],
    ...card,
    ...contact,
    [!pictures.authBookLicUrl, '请上传企业授权书'],
  ]
  const ofPerson: Check[] = [
    ...card,
    [!pictures.idCardHandheldUrl, '请上传手持身份证'],
    [!name, '请输入真实姓名'],
    [!personName(name), '真实姓名禁止输入特殊字符'],
    [!idNo, '请输入身份证号'],
    [!isIdNumber(idNo), '请输入正确的身份证号'],
    ...contact,
  ]
  return [
    ...(isEnterprise(page) ? ofCompany : ofPerson),
    [!page.regionName, '请选择所在地'],
    [!entAddrDetail, '请输入详细地址'],
    [!isStreet(entAddrDetail), '详细地址禁止输入特殊字符'],
  ]
}

export const isUnderReview = ({status}: UsrEntAuth) => is(status, OnePageStatus.inReview, OnePageStatus.inSecondReview)
