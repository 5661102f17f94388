// The premium membership: its plan, its orders and their invoices.
import type {Numeric} from '@/Utils/decimal'

/** `payBizType` */
export const PremiumBuy = {purchase: 1, renewal: 2} as const
/** `payStatus`; every other value is not paid. */
export const PremiumPayStatus = {unpaid: 1, paid: 4} as const
/** `invoiceStatus`; with every other value an invoice has been requested. */
export const PremiumInvoice = {toRequest: 1, requested: 2} as const
/** `invoiceTitle` */
export const InvoiceHeader = {person: 1, company: 2} as const
/** `invoiceTitleType` */
export const InvoiceKind = {ordinary: 1, special: 2} as const
/** `ticketMakeOutWay` */
export const IssueWay = {offline: 1, online: 2} as const
export const TicketStatus = {notRequested: 1, issuing: 2, failed: 3, posted: 4, received: 5} as const

export type PremiumTerm = {memberPaymentType?: string; memberDuration?: number; memberDurationUnit?: string}

export type PremiumPlan = PremiumTerm & {
  id: number
  memberInfoCode: string
  memberType: number
  memberTypeStr?: string
  memberOriginalPrice?: number
  /** Stands before "折". */
  memberDiscount?: number
  memberPriceStr?: string
  /** In yuan; but in fen in the order for WeChat Pay. */
  memberPayPrice?: number
  /** When a membership bought now would end. */
  endDate?: string
  gmtCreate?: string
  status: number
}

export type OrderedPlan = PremiumPlan & {payBizType: number}

export type WeChatOrder = Record<
  'premiumOrderCode' | 'timestamp' | 'appId' | 'partnerid' | 'prepayid' | 'nonceStr' | 'pkg' | 'paySign',
  string
>

export type MemberRecord = PremiumTerm & {
  /** 1 while a renewal may be bought. */
  renewStatus?: number
  memberExpireTime?: string
}

export type PremiumOrder = PremiumTerm & {
  premiumOrderCode: string
  payStatus: number
  invoiceStatus: number
  username?: string
  memberPayPrice?: number
  gmtCreate?: string
}

export type TicketRequest = {
  premiumOrderCode: string
  invoiceAmount: Numeric
  invoiceItem: string
  invoiceTitle: number
  invoiceTitleType: number
  companyName: string
  taxpayerIdentificationNumber: string
  registeredTel: string
  registeredAddr: string
  bankName: string
  accountNumber: string
  mailedAddr: string
  receptionEmail: string
  ticketMakeOutWay: number
}

export type PremiumTicket = Partial<TicketRequest> & {
  ticketStatus: number
  courierCompanyName?: string
  courierNo?: string
  gmtMakeOut?: string
}
