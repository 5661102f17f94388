// What the fund account page reads beside the balances.
import type {BankType} from './funds'

/** `accountType` of a row that names a trading sub-account's own fund account; any other row is the member's. */
export const AccountType = {tradingSub: 1, own: 2} as const

/** One row of the account switcher. */
export type AccountBankInfo = {
  username?: string
  bankName?: string
  relatedAcctId?: string
  accountType?: number
  payCenterComNo?: string
}

/** The sub-ledger numbers at 稠州银行: own funds, frozen funds, margin. */
export type AccountInfo = {afirstAcc?: string; asecondAcc?: string; asixthAcc?: string}

/** The `type` of the records that share one endpoint. */
export const FlowList = {frozen: 3, incomeAndExpenditure: 10} as const

/** It names the account by `comCode`, which is empty for the member's own, or the asking sub-account by `username`. */
export type FlowQuery = {
  pageNumber: number
  pageSize: number
  comCode?: string
  username?: string
  bankType?: BankType | `${BankType}`
  type?: number
}

/** The member's bank account outside the platform. */
export type OutBank = {acctName?: string; relatedAcctId?: string; bankName?: string}

/** The pages of 平安银行. */
export type BankUrls = {userRegisterUrl?: string; userSignUrl?: string; userAPPRemoveSignUrl?: string}
