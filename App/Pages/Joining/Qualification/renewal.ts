// The renewal of one document: what its photos are compared with, and what is sent.
import {chosenCopies, noCopies, type SignedCopies} from '@/Components/Documents/signedCopies'
import {longTerm} from '@/Components/Documents/validity'
import {
  asStored,
  cardOf,
  licenceChecks,
  licenceOf,
  type PaperValues,
  paperValues,
  readLicence,
} from '@/Components/Qualification/papers'
import type {LicenceReading} from '@/Service/records/files'
import {type QualificationUpdate, RenewalKind} from '@/Service/records/qualification'
import type {Check} from '@/Utils/checks'
import {type Code, Flag, is} from '@/Utils/codes'

/** The renewal that is due, with what the qualification holds now. */
export type RenewalParams = {
  applyCode: string
  updateType: number
  entGeneralNameOld: string
  taxRegistrationNoOld: string
  legalRepOld: string
  idNoOld: string
}

export type Renewal = PaperValues & {
  /**
   * Partial, so an old value may be undefined; a reading then differs from it and is not taken as
   * a match.
   */
  due: Partial<RenewalParams>
  /** The licence names another legal representative, whose card, a statement and a scan are then needed too. */
  needUpdate: boolean
  /**
   * The name on the new representative's card, kept apart from `legalRep`, which holds the
   * licence's reading.
   */
  legalRepNew: string
  statement: SignedCopies
  scan: SignedCopies
}

export const blankRenewal = (due: Partial<RenewalParams>, selfEmployedFlag?: Code): Renewal => ({
  ...paperValues({selfEmployedFlag}),
  nameless: false,
  due,
  needUpdate: false,
  legalRepNew: '',
  statement: noCopies,
  scan: noCopies,
})

/**
 * Three groups decide the checks, the comparison and the body. Any kind not named here, also a
 * missing one, is treated as a person's card.
 */
export function documentOf({due: {updateType}}: Renewal) {
  if (is(updateType, RenewalKind.licence, RenewalKind.individualLicence)) return 'licence'
  return is(updateType, RenewalKind.legalRepCard, RenewalKind.operatorCard) ? 'holderCard' : 'personCard'
}

/**
 * Gives either the message to show or the changes for the form.
 */
export function readNewLicence(licence: LicenceReading, renewal: Renewal) {
  const read = readLicence(licence, renewal)
  if (typeof read === 'string') return read
  // The number must be the old one, since a renewal stays with the same firm; only the
  // representative may differ.
  if (licence.entNum !== renewal.due.taxRegistrationNoOld) return '请上传与您申请统一社会信用代码一致的营业执照！'
  const {legalRep = ''} = licence
  // Set on each reading, so a second photo can also take the demand for card and attachments back.
  // With 王 as the old name, 陈 gives true and 王 gives false.
  return {...read, legalRep, needUpdate: legalRep !== renewal.due.legalRepOld}
}

/** Only a person's card must be the same person's. */
export function readNewCard({name = '', idNum: idNo = ''}, renewal: Renewal): Partial<Renewal> | string {
  // A holder's card is not compared with the old one. needUpdate is true only when a licence
  // brought in another representative, and the name then goes to legalRepNew so that the licence's
  // reading survives.
  if (documentOf(renewal) !== 'personCard')
    return renewal.needUpdate ? {legalRepNew: name, idNo} : {legalRep: name, idNo}
  if (name !== renewal.due.entGeneralNameOld) return '真实姓名与原真实姓名不一致'
  if (idNo !== renewal.due.idNoOld) return '身份证号与原身份证号不一致'
  return {entGeneralName: name, idNo}
}

export function renewalChecks(renewal: Renewal): Check[] {
  const {needUpdate, idNo, certExpire} = renewal
  const document = documentOf(renewal)
  // A renewed card needs just its holder, number and expiry; the licence's checks would ask for
  // entries that this form does not collect.
  if (document !== 'licence') {
    const holder = document === 'personCard' ? renewal.entGeneralName : renewal.legalRep
    return [[!holder || !idNo || !certExpire, '请拍照上传识别信息']]
  }
  return [
    ...licenceChecks(renewal),
    [needUpdate && (!idNo || !certExpire), '请拍照上传识别信息'],
    [needUpdate && chosenCopies(renewal.statement).length === 0, '请上传法人变更说明书'],
    [needUpdate && chosenCopies(renewal.scan).length === 0, '请上传企业营业执照扫描件'],
  ]
}

/**
 * Sends only the entries of the document that is renewed, under the application's code.
 */
export function renewalBody(renewal: Renewal): QualificationUpdate {
  const {applyCode = ''} = renewal.due
  const document = documentOf(renewal)
  if (document === 'personCard') return {applyCode, ...cardOf(renewal), entGeneralName: renewal.entGeneralName}
  if (document === 'holderCard') return {applyCode, ...cardOf(renewal), legalRep: renewal.legalRep}
  // A validity without end goes out here as longTerm.day, whereas the qualification's own body
  // passes longTerm.word.
  const licence = {applyCode, ...licenceOf(renewal, longTerm.day)}
  // Card and attachments may be left from an earlier photo, so they are dropped unless the
  // representative still differs.
  if (!renewal.needUpdate) return {...licence, flag: Flag.no}
  return {
    ...licence,
    ...cardOf(renewal),
    flag: Flag.yes,
    legalRep: renewal.legalRepNew,
    legalChangeFiles: chosenCopies(renewal.statement).map(asStored),
    businessLicenseScan: chosenCopies(renewal.scan).map(asStored),
  }
}
