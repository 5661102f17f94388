// What the tabs of a contract's detail read beside the contract itself.
import type {Id} from './common'

/** A bill of lading that is under way. */
export type BillToHandle = {
  billId: number
  billType: number
  dateTime: string
  driverCar?: string
  billPlanCount: number
}

/** What awaits the reader on a contract. */
export type ContractPending = {
  /** The empty text while a delivery plan is still to be made. */
  settPlanNo?: string
  /** An objection is open; `breakPerson` "1" says that the buyer raised it. */
  flag?: boolean
  breakPerson?: string
  dissentType?: string
  disTime?: string
  disMngId?: Id
  billDetailBOs?: BillToHandle[]
  /** Invoices await the buyer's check. */
  isTicket?: boolean
  ticketBOS?: {ticketTime: string}[]
}

/** One side's state on a document. */
export const ContractSignStatus = {signed: 1, toSign: 2, lapsed: 3, void: 4, complete: 5} as const

/** A document of a contract. */
export type ContractText = {
  conId: number
  conGenCode: string
  conGenTypeStr: string
  fileUrl: string
  esignType: number
  conGenBuyerSignStatus: number
  conGenSellerSignStatus: number
  conGenSignStatusStr: string
  /** The time left for signing electronically. */
  hour: number | string
  min: number | string
}

export type SignRequest = {conGenCode: string; conId: Id; clientType: 'H5'}

/** An entry of the change log; `remark` is its reason. */
export type ContractChange = {createTime: string; description: string; remark?: string}

/** A floating price that the seller has set. */
export type AccomPanyMarket = {sellerUserName: string; marketPrice: number; gmtCreate: string}

/** The seller's account at 稠州银行, for a buyer who pays by transfer. */
export type ReceivingAccount = {subAccountName?: string; subAccountNo?: string}
