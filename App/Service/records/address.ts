import type {Id} from './common'

export const DefaultStatus = {default: 1, other: 2} as const
/** `type` of the address chooser: the screen that it returns to. */
export const AddressFor = {order: 1, signUp: 2, assetSignUp: 3} as const

/** The most usual addresses, and the most contact persons, that an enterprise may keep. */
export const mostUsualEntries = 20

export type UsualAddress = {
  /** Empty in a new one, as is `entId`. */
  addrId: Id
  entId: Id
  /** "安徽省 安庆市 大观区" */
  usualRegion: string
  /** The district's six digits. */
  addressCode: string
  detailAddr: string
  defaultStatus: number
  contactName: string
  phone: string
  fixedPhone: string
}

export type Person = {contactName: string; idNo: string; phone: string}

/** A trade contact person. The default one is the first of the list. */
export type EnterpriseContact = Person & {entContactId: Id; entId: Id; defaultStatus?: number}

/** `majorStatus` 2: an ordinary contact person. `entContactId` is empty in a new one. */
export type ContactEntry = Person & {entContactId: Id; majorStatus: 2; authCode: ''}

export type ContactFilter = {contactName?: string; phone?: string; email?: string}
