// The member's certified identity: its documents, what the platform read from them, their renewal and removal.
import {type Code, is} from '@/Utils/codes'

/** 1 and 2 are both saved and not submitted; 3 and 4 both await review. */
export const QualificationStatus = {
  none: 0,
  draft: 1,
  committed: 2,
  submitted: 3,
  inReview: 4,
  rejected: 5,
  passed: 6,
} as const

/** `updateFlag`; anything above `overdue` is done. */
export const RenewalState = {none: 0, due: 1, inReview: 2, rejected: 3, overdue: 4, done: 5} as const

export const isUpdatePending = (updateFlag?: Code) =>
  is(updateFlag, RenewalState.due, RenewalState.inReview, RenewalState.rejected, RenewalState.overdue)

/** `updateType`: the document to renew. */
export const RenewalKind = {licence: 1, legalRepCard: 2, personCard: 3, individualLicence: 6, operatorCard: 7} as const

/** `updateSource`; with any other value the platform gives an `updateReason`. */
export const RenewalSource = {expiry: 1, staff: 2} as const

/** `phoneModifyFlag`; any other value is an application that is still to be submitted. */
export const PhoneChangeFlag = {none: 0, inReview: 1, toSign: 2, toSubmit: 3} as const

/** `objectName` is the upload's `filePath`. */
export type QualificationFile = {fileName?: string; fileUrl?: string; objectName?: string}

/** The documents and what was read from them. A validity is a day followed by " 23:59:59", or "长期". */
export type Papers = {
  businessLicense?: QualificationFile
  businessLicenseBegin?: string
  businessLicenseExpire?: string
  /** The company's name, or the person's. */
  entGeneralName?: string
  taxRegistrationNo?: string
  /** The location on the licence. */
  entAddress?: string
  /** The legal representative, or the operator of an individual business. */
  legalRep?: string
  idNo?: string
  certExpire?: string
  /** The portrait side. */
  idCardFront?: QualificationFile
  /** The side with the national emblem. */
  idCardBack?: QualificationFile
}

export type QualificationInfo = Papers & {
  entId?: number
  authType?: number
  selfEmployedFlag?: number
  status?: number
  checkDes?: string
  username?: string
  entName?: string
  traderPhone?: string
  /** The correspondence address. */
  regionName?: string
  entAddrDetail?: string

  sellerMarketEntry?: number
  /** Whether there is a seller disposal authorisation; its code, its letter and the signed copies follow. */
  sellerOperateAuthorize?: number
  operateAuthorizeCode?: string
  operateFileUrl?: string
  operateApplyFiles?: QualificationFile[]
  /** The same for an entrusted person. */
  authorized?: number
  authorizeCode?: string
  fileUrl?: string
  applyFiles?: QualificationFile[]
  /** Who operates for the member. */
  authorizerName?: string
  authorizerIdNo?: string

  updateFlag?: number
  updateList?: OpenRenewal[]
  updateSource?: number
  certName?: string
  updateExpireStr?: string
  updateReason?: string
  updateCheckDes?: string
  /** Of the customer service. */
  phoneNumber?: string

  /** 1 while the coach marks of the certification are wanted. */
  operateNotifyFlag?: number
  phoneModifyFlag?: number
  /** Set while a change of the correspondence address is under review. */
  addressModifyApprovingFlag?: boolean | number
}

/** The signed copies go out under other names than they come back. */
export type QualificationBody = QualificationInfo & {
  operateAuthorizedFileList?: QualificationFile[]
  authorizedFileList?: QualificationFile[]
}

/** The business code of the face check that confirms what was saved. */
export type Applied = {applyCode: string}

type OpenRenewal = {applyCode: string; updateType: number}

export type QualificationUpdate = Papers & {
  applyCode: string
  /** Of a licence: whether it names another legal representative. */
  flag?: number
  legalChangeFiles?: QualificationFile[]
  businessLicenseScan?: QualificationFile[]
}

export type UpdateRecord = Pick<Papers, 'businessLicense' | 'idCardFront' | 'idCardBack'> & {
  gmtModified?: string
  updateType?: number
}

/** `createType` */
export const RemovalBy = {member: 1, platform: 2} as const

/** Of a removal that the platform has started, `pending` awaits the member's confirmation. */
export const RemovalStatus = {none: 0, pending: 1, done: 2, rejected: 3, withdrawn: 4} as const

export type RemovalOperator = {operatorIdNo?: string; operatorName?: string}

export type QualificationRemoveInfo = RemovalOperator & {
  createType?: number
  status?: number
  removeReason?: string
  applyCode?: string
  checkDes?: string
}

/** A person who may act for the member, and confirms by a face check. */
export type FaceCheckMan = {userBaseName: string; userBaseIdNo: string}

/** With `flag` 1 the member chooses; otherwise the first acts. */
export type OperatorList = {operatorList?: FaceCheckMan[]; flag?: number}

/** `bizType`: the review whose outcome is asked for. */
export const ReviewOf = {qualification: 1, marketEntry: 2} as const

/** `notifyType` */
export const ReviewNotice = {qualified: 1, qualificationRejected: 3, admitted: 4, entryRejected: 6} as const

export type FeedbackNotice = {feedbackNotifyFlag?: number; notifyType?: number}

/** Read as addresses, written as storage paths; "" for none. */
export type AuthPictures = Record<
  'mainLicUrl' | 'authBookLicUrl' | 'idCardFrontUrl' | 'idCardReverseUrl' | 'idCardHandheldUrl',
  string
>

export const OnePageStatus = {none: 1, inReview: 2, passed: 3, rejected: 5, inSecondReview: 6} as const

/** The record of the certification on one page, which has no recognition and no face check. */
export type UsrEntAuth = {
  username?: string
  entName?: string
  phone?: string
  authType?: number
  entGeneralName?: string
  taxRegistrationNo?: string
  legalRep?: string
  idNo?: string
  contactName?: string
  regionName?: string
  entAddrDetail?: string
  status?: number
  authInfoLicDTO?: Partial<AuthPictures>
}
