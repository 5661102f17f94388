import type {Id} from './common'
import type {Amount, BankType, PayAccountInfo} from './funds'

/** `currentStatus`. At 稠州银行 an approved withdrawal still waits for the bank's SMS code. */
export const WithdrawalStatus = {
  paidOut: 0,
  approved: 1,
  rejected: 2,
  awaitsPlatform: 3,
  awaitsMainAccount: 4,
  refused: 5,
} as const

/** Who applies, from whose balance, and to which card of those bound at 稠州银行. */
export type WithdrawalParties = {
  applicantAcctUsername?: string
  applicantAcctTraderRealname?: string
  trdAcctUsername?: string
  trdAcctTraderRealname?: string
  projectName?: string
  outPrimaryBankAccount?: string
  outPrimaryBankName?: string
}

export type OutAmountBody = WithdrawalParties & {
  currentAmount: string
  payPassword: string
  applicantAcctId: number
  trdAcctId?: Id
  bankType: BankType
}

/** The `result` of an application. */
export const Submission = {taken: 1, wrongPassword: 3} as const

/** One withdrawal application. It is also a fund-flow record. */
export type OutAmount = PayAccountInfo &
  WithdrawalParties & {
    id: number
    currentStatus: number
    currentStatusName?: string
    tranAmount?: Amount
    /** The name and the number of the member's sub-account at the bank. */
    custName?: string
    custAcctId?: string
    /** The main account's review: who, when, and why it refused. */
    primaryAppAcct?: string
    primaryAcctAppTime?: string
    primaryAcctRemark?: string
    /** Why the platform rejected it. */
    checkDes?: string
  }

/** The `result` that the main account sends. The answer's is 1 when the review was taken. */
export const Review = {agree: 1, refuse: 2} as const

export type ReviewBody = {id: number; primaryAppAcct?: string; remark: string; result: number}

/** A balance that can be withdrawn from. `type` is a `BalanceOf`; `amount` is what is available. */
export type BalanceEntry = {
  type?: number
  username?: string
  totalAmount?: Amount
  frzAmount?: Amount
  amount?: Amount
  isPayServerFee?: number
}

/** A sub-account whose balance can be withdrawn. Its `entId` identifies that account, not the enterprise. */
export type TraderRow = {entId?: Id; username?: string; traderRealName?: string; tradeChildAccountFlag?: number}
