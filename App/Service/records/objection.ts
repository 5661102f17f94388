import type {Code} from '@/Utils/codes'
import type {Id} from './common'

/** `dissentStatus`. `arbitrated` reads as finished too, but nothing can follow it. */
export const ObjectionStatus = {open: 1, finished: 2, arbitrated: 3, closed: 4, inArbitration: 5} as const

/** `endType`: the side that is named in breach, which is never the one that objects. */
export const AtFault = {nobody: 1, buy: 2, sale: 3} as const

/** `resultType`, and `resultTypeOrg` of a claim with money. The platform's `overruled` allows arbitration too. */
export const ObjectionResult = {none: 0, accepted: 1, refused: 2, withdrawn: 3, overruled: 4} as const

/** `disDeadline` */
export const AnswerPeriod = {over: 1, open: 2} as const

/** The `…ApprovalFlag`s: a review inside the enterprise. */
export const Approval = {awaited: 0, given: 1, denied: 2, needless: 3} as const

/** The `payStatus` at which a side has to pay. */
export const OwedBy = {sale: 1, buy: 2} as const

/** `retractStatus`: the request to withdraw an arbitration. */
export const RetractStatus = {asked: 1, granted: 2, rejected: 4} as const

/** The `handlerPerson` of a log entry whose `resultTypeStr` is a `Decision` and an opinion, joined by "|". */
export const platformReview = '平台审核'

export const highestClaim = 1_000_000

export type Handling = {gmtTime?: string; handlerPerson?: string; resultTypeStr?: string}

/** One side's claim against the other, about goods, an invoice, a shipment or the contract. Party A sells. */
export type DisManage = {disManId: number} & Partial<{
  disManNo: string
  conNo: string
  settPlanNo: string
  gmtCreate: string
  dissentType: number
  dissentTypeStr: string
  dissentDesc: string
  dissentStatus: number
  disDescStr: string
  /** The side that objects, as a `SideCode`. */
  breakPerson: number
  endType: number
  proposerPer: string
  partyAName: string
  partyBName: string
  entSellerName: string
  entUrl: string
  username: string
  tradeChildAccountFlag: number
  projectName: string

  goodsName: string
  catName: string
  imgUrl: string
  price: number
  unitName: string
  count: number
  amount: number
  deliverDate: string
  /** Delivered so far. */
  currentCount: number
  currentPrice: number

  /** What is claimed, and what the side in breach pays. */
  breakPrice: number
  totalPrice: number
  disDeadline: number
  resultType: number
  resultTypeOrg: string
  payStatus: Code

  /** The reviews of its raising, of a sub-account's answer (`operateResult`), and a further one. */
  addApprovalFlag: number
  operateApprovalFlag: number
  operateResult: number
  midOperateApprovalFlag: number

  /** The breach that its arbitration has opened. */
  renegeId: Id
  renegeNo: string
  canCancelRenege: boolean
  retractStatus: number

  dissentTicketDTO: {gmtCreate?: string; ticketPrice?: number}
  dissentSettlmentDTO: Partial<{
    billNo: string
    driverCar: string
    billPlanCount: number
    billPlanPrice: number
    billCount: number
    billPrice: number
  }>
  handleDTOs: Handling[]
}>

/** What is objected to: `dissentRelId` is the bill, the invoice or the contract, as `dissentType` says. */
export type ObjectionTarget = {dissentType: Code; dissentRelId: Id; conNo: string; settPlanNo?: string}

export type NewObjection = Partial<ObjectionTarget> & {
  breakPerson: string
  dissentApplicant: string
  endType: string
  breakPrice: number | string
  dissentDesc: string
  closeContractFlag: number
}

export type ObjectionFilter = {
  directionType: string
  dissentStatus: string
  disManNo: string
  entSellerName: string
  entBuyName: string
  goodsName: string
  startDate: string
  endDate: string
  endType: number | ''
  projectName: string
}
