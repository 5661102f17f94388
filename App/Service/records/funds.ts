import {is} from '@/Utils/codes'

export const Bank = {pingAn: 1, chouzhou: 2} as const

export type BankType = (typeof Bank)[keyof typeof Bank]

/** From 平安银行 to 稠州银行. Whether the goods are then paid by a transfer, `isPaidByTransfer` says. */
export const isAcrossBanks = (trade: {buyerPayBankType?: number; sellerPayBankType?: number}) =>
  is(trade.buyerPayBankType, Bank.pingAn) && is(trade.sellerPayBankType, Bank.chouzhou)

export const bankNames: Record<BankType, string> = {[Bank.pingAn]: '平安银行', [Bank.chouzhou]: '稠州银行'}

/** Yuan, as a number or a decimal text. */
export type Amount = number | string

export type AccountMoney = {totalAmount: Amount; availableAmount: Amount; frzAmount: Amount}

/** `type` 1 is the enterprise's money, 2 a sub-account's view of it. */
export type BalanceQuery = {password: string; comCode?: string; type: number; username?: string; bankType?: '1' | '2'}

export const FlowBizType = {offlineAdvance: 62, offlineRefund: 63} as const

export const ConfirmStatus = {confirmed: 1, awaited: 2} as const
/** The `type` of a balance query: the enterprise's money, or one user's. */
export const BalanceOf = {enterprise: 1, user: 2} as const

/** `payType`; any other is an expense. */
export const FlowKind = {frozen: 2, income: [3, 8, 9, 13], unfrozen: 10} as const

/** One fund-flow record. */
export type PayAccountInfo = {
  amount: Amount
  gmtCreate: string
  flowBizType?: number
  flowBizTypeName: string
  /** The code by which the payee confirms an offline payment. */
  majorCode?: string
  /** Of an offline payment only, as is its voucher. */
  confirmStatus?: number
  picUrl4Offline?: string
  /** By which the buyer confirms a refund. */
  payOrderCode?: string
  payType?: number
  payTypeName?: string
  /** The platform's order number, and the bank's. */
  kvrFrontLogNo?: string
  bankFlowNo?: string
  /** Of money paid in or out: the two accounts, the bank's number and the sum. */
  inAcctIdName?: string
  outAcctIdName?: string
  thirdLogNo?: string
  tranAmount?: Amount
  /** Of a withdrawal: a `WithdrawalStatus`. */
  currentStatus?: number
  newGmtCreateForYear?: string
  newGmtCreateForMonth?: string
  newGmtCreateForDay?: string
  newGmtCreateForTime?: string
}
