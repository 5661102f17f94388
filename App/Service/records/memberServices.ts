// SMS notices, service-fee statements and trade confirmers.
import type {Code} from '@/Utils/codes'
import type {Id} from './common'

export type SmsEvent = {trdExplain?: string; validFlag?: Code}
export type SmsGroup = SmsEvent & {child?: SmsEvent[]}

/** Goes back whole, with whatever else it and its entries hold. */
export type MessageSms = {buyInfo?: SmsGroup[]; sellInfo?: SmsGroup[]}

/** `accountRestStatus` */
export const StatementStatus = {toConfirm: 1, toSettle: 2, toPay: 3, done: 4} as const
export const StatementConfirmed = {byMember: 1, automatically: 2} as const
export const StatementPaid = {online: 1, offline: 2} as const

export type StatementFile = {fileName?: string; fileUrl?: string}

/** The service fees of one project and settlement period. */
export type RestAccount = {
  accountId: Id
  accountNo?: string
  accountDate?: string
  projectName?: string
  cycleDate?: string
  /** Estimated. */
  currentFeePrice?: number
  /** Settled. */
  currentRealFeePrice?: number
  accountRestStatus?: number
  confirmType?: Code
  confirmTime?: string
  payType?: Code
  /** The deadline of the payment. */
  confirmPayTime?: string
  payDate?: string
  entGeneralName?: string
  userName?: string
  userPhone?: string
  /** The reconciliation statement. */
  voucherFile?: StatementFile
  /** The settlement statement, and a picture of it. */
  windFile?: StatementFile
  accountImageUrl?: string
  /** One entry for each step reached, oldest first. */
  logDTOList?: {gmtCreate?: string}[]
}

export type StatementFilter = {startDate: string; endDate: string; projectName: string}

export type ConfirmPerson = {confirmPersonId: Id; contactName?: string; phone?: string}

/** With `flag` the person cannot be chosen. */
export type ConfirmCandidate = {relationId: Id; type: Code; contactName?: string; flag?: boolean}

/** With `flag` the project is the confirmer's; with `otherFlag` that cannot be changed. */
export type ConfirmProject = {projectId?: Id; projectName?: string; flag?: boolean; otherFlag?: boolean}
