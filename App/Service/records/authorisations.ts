// A member's authorisations: of a person to act for it, and by another enterprise to dispose of that one's goods.
import type {SignedFile} from './applications'
import type {Id} from './common'

/** `flairType`: where the road through the authorisation screens began. */
export const Origin = {authorisations: 1, qualification: 2} as const

/** `type` of an authorisation's form. */
export const FormMode = {create: 1, change: 2, view: 3} as const

/** `type` of a letter's preview. The first three take the signed copies. */
export const LetterMode = {
  application: 1,
  change: 2,
  revocation: 3,
  viewApplication: 4,
  viewChange: 5,
  viewRevocation: 6,
} as const

/** `authorizeType`. The detail of a request reads `withQualification` as an application. */
export const RequestKind = {withQualification: 1, application: 2, change: 3, revocation: 4} as const

/** `checkType`; nothing tells the two rejections apart. */
export const RequestCheck = {pending: 1, passed: 2, rejected: 3, rejectedToo: 4} as const

/** `status` of an entrusted person's authorisation. */
export const AuthorizeStatus = {pending: 1, passed: 2, rejected: 3, revoked: 4} as const

/** A picture travels as three fields that end in the name of its slot. */
export type Slot = 'One' | 'Two' | 'Three' | 'Four' | 'Five'
export type PictureFields<Name extends Slot> = {[Field in `file${'Path' | 'Name' | 'Url'}${Name}`]?: string}

export type AuthorizeRequest = {
  authorizeCode: string
  authorizeId?: Id
  authorizeType?: number
  checkType?: number
  rejectDescription?: string
  gmtCreate?: string
  /** When it was last reviewed. */
  gmtModified?: string
}

/** A power that the entrusted person is given. */
export type AuthorizeItem = {explainValue?: string; validFlag?: boolean}

/** One is the portrait side of the ID card, Two its emblem side. */
export type EntrustedPerson = PictureFields<'One' | 'Two'> & {
  name?: string
  idNo?: string
  periodValidity?: string
  phone?: string
}

export type ApplyAuthorize = EntrustedPerson & {
  entId?: number
  authorizeCode: string
  status?: number
  /** The `Flag` that the ID card is due for renewal, by `newPeriodValidity`. */
  documentType?: number
  /** The `Flag` that this is only a warning so far. */
  colorType?: number
  newPeriodValidity?: string
  detailDTOS?: AuthorizeItem[]
  infos?: AuthorizeRequest[]
}

/**
 * The enterprise that entrusts its goods. Three is its licence, Four the portrait side of its representative's ID card
 * and Five the emblem side; a stored record may have their addresses under Six, One and Two.
 */
export type EntrustingParty = PictureFields<'Three' | 'Four' | 'Five'> & {
  fileUrlOne?: string
  fileUrlTwo?: string
  fileUrlSix?: string
  assetSendName?: string
  assetSendId?: string
  assetSendAddr?: string
  assetSendPersonName?: string
  assetSendPersonId?: string
  assetReceiveName?: string
}

export type AssetAuthorize = AuthorizeRequest & EntrustingParty & {entGeneralName?: string}

/** One request of either kind of authorisation, with its letter and the signed copies. */
export type AuthorizeDetail = AssetAuthorize & ApplyAuthorize & {fileUrl?: string; applyFiles?: SignedFile[]}

export type RequestKey = Pick<AuthorizeRequest, 'authorizeCode' | 'authorizeId' | 'authorizeType'>

/** `applyCode` is that of the qualification's draft, or "". */
export type Started = {flairType: number; applyCode: string}

export type EntrustedBody = EntrustedPerson & Started & {detailDTOS?: AuthorizeItem[]}

/** Here `filePath` is the address of the letter. */
export type GeneratedLetter = {authorizeCode?: string; filePath?: string}

export type LetterSubmission = {
  authorizeCode?: string
  authorizeType: number
  flairType?: number
  applyFiles: SignedFile[]
}
