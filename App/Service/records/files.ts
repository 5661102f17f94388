/** What an upload answers: the address to show, and the name that forms send back. */
export type Uploaded = {fileUrl: string; filePath: string; fileName?: string}

/** `bizType` of `licenseUpload`. The platform reads the first three. */
export const DocumentKind = {
  licence: '8',
  emblemSide: '7',
  portraitSide: '6',
  plain: '1',
  letterPdf: '2',
  certificate: '2',
  signedAgreement: '5',
  letterPicture: '9',
  changeStatement: '10',
  licenceScan: '11',
  phoneLetter: '14',
} as const

export const LicenceHolder = {enterprise: 1, individual: 2} as const

/** Days are "2026-03-05"; a validity without end is "长期" or "2999-09-09". */
export type LicenceReading = {
  /** "无" when the licence names no enterprise. */
  entName?: string
  comType?: number
  entNum?: string
  legalRep?: string
  location?: string
  beginDate?: string
  validity?: string
  /** 1 when the member must state the end of validity. */
  validityCustomize?: number
}

export type UploadResult = Uploaded & {
  businessLicenseDTO?: LicenceReading
  idCardFrontDTO?: {name?: string; idNum?: string}
  idCardBackDTO?: {validity?: string}
}

/** A picture that travels inside a JSON body; `file` is its Base64 text. */
export type InlineUpload = {file: string; fileName: string; bucket: string; fold: string}

/** Where objects of one business type are stored. `buketName` is spelled so on the wire. */
export type UploadTarget = {serverName: string; folder: string; buketName: string}

export const UploadBiz = {auction: 2, listing: 3, purchase: 8, driverPhoto: 11} as const

/** A picture, video or document in the object storage, or on its way there. */
export type UploadFileItem = {
  /** Of a file that the platform holds already. */
  fileId?: number | null
  fileName: string
  /** Its address once it is stored; until then its name. */
  filePath: string
  /** The object's key, once it is stored. */
  objectName?: string
  /** How much has been sent, in percent; 100 only once it is stored. */
  speed?: number | null
  uuid?: string
  /** Of a file whose upload has failed: sends it again. */
  retry?: () => unknown
}

/** Of an auction confirmation letter. */
export const SealState = {notApplied: 0, underReview: 1, sealed: 2, rejected: 3} as const
