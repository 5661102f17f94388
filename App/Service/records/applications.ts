// The applications that a member signs: market entry, and the change of the registered phone.
import {byCode, type Code, is} from '@/Utils/codes'
import {isPerson} from './standing'

/** `applyType` of a market entry, `signType` of a phone change. */
export const SigningWay = {online: 1, paper: 2, inApp: 3} as const

/** What 3, 5 and 7 mean depends on the signing way: read them through `marketStage`. */
export const MarketStatus = {
  none: 0,
  saved: 1,
  generated: 2,
  signing: 3,
  submitted: 4,
  reviewedOnPaper: 5,
  rejected: 6,
  /** On paper: the agreement is ready to be printed. Otherwise: completed. */
  issued: 7,
  signedInApp: 8,
  notQualified: 9,
} as const

export const SaveType = {save: 1, generate: 2} as const

/** A picture or a PDF of a signed paper. */
export type SignedFile = {fileName?: string; filePath?: string; fileUrl?: string}

type Applicant = {
  applyCode?: string
  status?: number
  applyType?: number
  entGeneralName?: string
  taxRegistrationNo?: string
  legalRep?: string
  idNo?: string
  /** The signatory of one who signs in the app. */
  authorizerName?: string
  authorizerIdNo?: string
  checkDes?: string
}

export type ApplyMarket = Applicant & {
  id?: number
  selfEmployedFlag?: number
  regionName?: string
  entAddrDetail?: string
  certificatesType?: string
  cleanBank?: string
  cleanAccount?: string
  traderPhone?: string
  entPhone?: string
  beginTime?: string
  expireTime?: string
  /** The generated agreement: one file, in spite of its name. */
  agreementFileList?: {fileUrl?: string}
  finalFileList?: SignedFile[]
  esignUrl?: string
}

export type MarketStage = 'none' | 'saved' | 'signing' | 'inReview' | 'rejected' | 'done'

type Entry = {authType?: Code; applyType?: Code; status?: Code}

/** An enterprise that has not chosen yet counts as one that signs on paper. */
export function signingWayOf({authType, applyType}: Entry): keyof typeof SigningWay {
  if (isPerson({authType}) || is(applyType, SigningWay.inApp)) return 'inApp'
  return is(applyType, SigningWay.online) ? 'online' : 'paper'
}

const alike = {
  [MarketStatus.none]: 'none',
  [MarketStatus.saved]: 'saved',
  [MarketStatus.generated]: 'signing',
  [MarketStatus.signing]: 'signing',
  [MarketStatus.submitted]: 'inReview',
  [MarketStatus.rejected]: 'rejected',
} as const

const electronic = {...alike, [MarketStatus.reviewedOnPaper]: 'inReview', [MarketStatus.issued]: 'done'} as const

const stages = {
  online: electronic,
  inApp: {...electronic, [MarketStatus.signedInApp]: 'signing'},
  paper: {...alike, [MarketStatus.reviewedOnPaper]: 'done', [MarketStatus.issued]: 'signing'},
} as const

/** How far a market entry has come; nothing for a status that its signing way does not have. `authType` is the user's. */
export const marketStage = (entry: Entry) => byCode<MarketStage>(entry.status, stages[signingWayOf(entry)])

export type Step = 'form' | 'signing' | 'review'

const stepOf: Record<MarketStage, Step> = {
  none: 'form',
  saved: 'form',
  signing: 'signing',
  inReview: 'review',
  rejected: 'review',
  done: 'review',
}

/** The step that is due. `at` the form that is the form itself until the signing has begun, and after a rejection. */
export function entryStep(entry: Entry, at?: Step) {
  if (at === 'form' && is(entry.status, MarketStatus.generated, MarketStatus.rejected)) return at
  const stage = marketStage(entry)
  return stage && stepOf[stage]
}

/** Any other value is a signing under way. */
export const PhoneChangeStatus = {saved: 0, signing: 1, signed: 2, inReview: 3, done: 4, rejected: 5} as const

export type PhoneModify = Applicant & {
  entId?: number
  authType?: number
  oldTraderPhone?: string
  newTraderPhone?: string
  /** The generated letter. */
  fileUrl?: string
  /** The e-signature page of a signing under way. */
  url?: string
  signType?: number
  /** The signed copy that a company uploaded. */
  uploadFileUrl?: string
}

/** `objectName` is the `filePath` of the signed copy, for a signing on paper. */
export type PhoneSigning = {applyCode?: string; clientType: 'H5'; entId?: number; signType: number; objectName?: string}

export type DocumentMail = {fileUrl: string; fileName: string; emailAddr: string}
