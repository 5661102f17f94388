// The platform looks at no picture: it "reads" the member's own documents, unless it is told what to find next.
import {DocumentKind, LicenceHolder, type LicenceReading, type UploadResult} from '@/Service/records/files'
import {offer} from '../core/dev'
import {table} from '../core/store'
import {enterprise, type Member} from '../members/members'
import {kindOf, papersOf, yearsAhead} from './papers'
import {qualificationOf} from './qualifications'

/**
 * One shape serves both the licence and the ID card; `readDocument` picks the part that fits the
 * photo.
 */
type Reading = LicenceReading & {name?: string; idNum?: string; errorCode?: number}

/**
 * Each entry holds only what differs from the member's own reading. 'otherHolder' sets `legalRep`
 * for a licence as well as `name` and `idNum` for an ID card, so it works with either photo.
 */
const variants = {
  individual: {comType: LicenceHolder.individual},
  nameless: {comType: LicenceHolder.individual, entName: '无'},
  longTerm: {validity: '长期'},
  openEnded: {validity: '2999-09-09', validityCustomize: 1},
  otherHolder: {legalRep: '陈海峰', name: '陈海峰', idNum: '130203198811230517'},
  otherFirm: {entName: '保定长城物资有限公司', entNum: '91130600MA0C8T217B', legalRep: '高长城'},
  refused: {errorCode: 180001},
} satisfies Record<string, Reading>

/**
 * A queue shared by all members: readings are used in the order they were added, by whoever
 * uploads next.
 */
const coming = table<Reading>()

/** Each call serves one photo. */
export function recogniseNextAs(variant: keyof typeof variants) {
  coming.push(variants[variant])
}

offer('Membership', 'Let the next photo of a licence or an ID card be read as', {
  buttons: {
    'An individual business': () => recogniseNextAs('individual'),
    'One without a name': () => recogniseNextAs('nameless'),
    'Valid for ever': () => recogniseNextAs('longTerm'),
    'Validity to be stated': () => recogniseNextAs('openEnded'),
    "Another person's": () => recogniseNextAs('otherHolder'),
    "Another firm's": () => recogniseNextAs('otherFirm'),
    Unreadable: () => recogniseNextAs('refused'),
  },
})

function ownReading(member: Member): Reading {
  const held = qualificationOf(member.entId)
  const kind = kindOf(held)
  const own = papersOf(enterprise(member.entId), kind)
  // What the qualification holds comes first, and the generated papers fill the gaps. A newcomer
  // without a chosen type is read as an enterprise.
  const entName = held.entGeneralName || own.entGeneralName
  const legalRep = held.legalRep || own.legalRep
  return {
    entName,
    comType: kind === 'individual' ? LicenceHolder.individual : LicenceHolder.enterprise,
    entNum: held.taxRegistrationNo || own.taxRegistrationNo,
    legalRep,
    location: own.entAddress,
    beginDate: '2016-05-18',
    validity: yearsAhead(20),
    validityCustomize: 0,
    name: kind === 'person' ? entName : legalRep,
    idNum: held.idNo || own.idNo,
  }
}

/** What the upload service adds to its answer for this kind of document, or its refusal. */
export function readDocument(
  bizType: string,
  member: Member,
): Partial<UploadResult> | {errorCode: number; message: string} {
  const {licence, emblemSide, portraitSide} = DocumentKind
  // Other uploads leave before the queue is touched, so they do not use up a reading meant for a
  // licence or an ID card.
  if (bizType !== licence && bizType !== emblemSide && bizType !== portraitSide) return {}
  // An empty queue adds nothing and leaves the own reading. With 'otherFirm' queued, a licence
  // shows the other name, number and representative but the member's own address and dates. A
  // portrait side would still give the member's own name, and the queued reading would be spent.
  const {errorCode, name, idNum, ...read} = {...ownReading(member), ...coming.shift()}
  if (errorCode) return {errorCode, message: '图片识别失败，请重新拍摄'}
  if (bizType === licence) return {businessLicenseDTO: read}
  return bizType === emblemSide ? {idCardBackDTO: {validity: read.validity}} : {idCardFrontDTO: {name, idNum}}
}
