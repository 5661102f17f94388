// What a member keeps about itself: its account data, its introduction and its certificates.
import type {Id} from './common'

export type Introduction = {
  /** Read as an address; a new logo is written as its storage path. */
  entLogoUrl?: string
  simpleInfo?: string
  mainProduct?: string
  registrationAuthority?: string
  /** When it was founded. */
  beginTime?: string
  operateStatus?: string
  /** The registered capital, in ten-thousands of yuan. */
  registerMoney?: number | string
  entType?: string
}

export type UsrIntroduceInfo = Introduction & {authType?: number; entGeneralName?: string}

/** Not the signed-in user, although many names are alike. */
export type UsrAuthInfo = Introduction & {
  entId: number
  authType?: number
  username?: string
  entName?: string
  /** While it is set, a full member may ask for another name. */
  nameEditStatus?: boolean
  /** The new name that awaits review. */
  entNameForApproval?: string
  phone?: string
  traderEmail?: string
  contactName?: string
}

/** `approvalStatus`; any other value is a rejection too. */
export const NameApproval = {inReview: 1, approved: 2, rejected: 3} as const

export type NameEditAudit = {approvalStatus?: number; newEntName?: string; rejectedReason?: string}

/** Unless `resultType` is the `Flag` yes, `result` tells the member why not. */
export type NameRequestAnswer = {resultType?: number; result?: string}

export type PostalAddress = {regionName: string; entAddrDetail: string}

/** `type` of the users' dictionary. */
export const Dictionary = {enterpriseTypes: 1, certificateTypes: 2} as const

export type DictionaryEntry = {name: string}

/** `licStatus` */
export const LicenseStatus = {pending: 1, passed: 2, rejected: 3, deleted: 4} as const

/** `licType`; any other value is a further certificate too. */
export const LicenseKind = {further: 1, basic: 2} as const

export type LicenseEntries = {
  /** Its type, by a name from the dictionary. */
  licName?: string
  licOrgan?: string
  licNo?: string
  signedDate?: string
  startTime?: string
  endTime?: string
  /** Read as an address; written as a storage path, or "" for a picture that stays. */
  picUrl?: string
  detailPicUrl?: string
}

export type EntLicense = LicenseEntries & {entLicenseId: Id; licType?: number; licStatus?: number; gmtCreate?: string}
