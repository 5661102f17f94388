// Postings as their owner manages them.
import type {Code} from '@/Utils/codes'
import type {Id, PageResult} from './common'
import type {LotTermTexts} from './lot'
import type {DeliverySection, GoodsSection, OfferSection, SpotSection, TermsSection} from './posting'
import type {PurchaseSupply} from './purchase'

/** `inBackPayStatus`: whether a dealt offer owes more service fee. */
export const TopUp = {none: 1, due: 2, paid: 3} as const
/** `resultNum`: what taking a posting off the market would be. */
export const Withdrawal = {breach: 1, free: 2} as const
/** `autoCheckType`: what passes without the main account's review. */
export const AutoReview = {withdrawal: 0, listing: 1, auction: 2, contractEnd: 8} as const
/** `winOrLose` */
export const Choosing = {winners: 1, losers: 2} as const
/** `dealStatus` of a bid. */
export const BidStanding = {open: 1, out: 4} as const

/** A row of a management list, and the detail: the four sections with the platform's wording of their codes. */
export type OwnPosting = GoodsSection &
  SpotSection &
  OfferSection &
  DeliverySection &
  TermsSection &
  Partial<LotTermTexts> & {
    instCode?: string
    aucCode?: string
    purCode?: string
    status: number
    statusStr?: string
    gmtCreate?: string
    onShelfTime?: string
    /** The account that wrote it. Its name is `username` on a listing and `userName` on an offer. */
    userId?: number
    username?: string
    userName?: string
    projectName?: string
    coverImgUrl?: string
    leftCount?: number
    signNum?: number
    /** 1 on a listing that came of a contract's transfer. */
    isAucChange?: Code
    aucUnionBelong?: Code
    aucUnionStatus?: Code
    inBackPayStatus?: Code
    /** 1 while the card reminds of the top-up. */
    inBackPayRemindStatus?: Code
    marketServiceFeeRatio?: number
    marketServiceFeeTypeStr?: string
    expiryTypeStr?: string
    weightTypeStr?: string
    receiptTypeStr?: string
    dealTypeStr?: string
    protectStatusStr?: string
    bondDeductGoodsStatusStr?: string
  }

/** An empty value lets everything through. The times bound an offer's start, and the others' creation. */
export type PostingFilter = {
  status: Code
  instCode?: string
  aucCode?: string
  purCode?: string
  beginTime?: string
  finishTime?: string
  bidType?: Code
  aucType?: Code
  goodsName?: string
  projectName?: string
  username?: string
  marketInstStatus?: Code
  marketAucStatus?: Code
  entId?: Id
}

/** A tab of a management list; the first stands for all. */
export type StatusCount = {status: Code; statusStr: string; statusCount: number}

export type SignRecord = {signCode: string; gmtCreate: string; buyerDeposit: number; count: number}

/** `status` of a bid that counts. */
export const bidInForce = '生效'

export type BidResult = {
  signCode: string
  entName: string
  bidTime: string
  price: number
  count: number
  status: string
}

export type BidResultQuery = {aucCode: string; status: 0}

/** A bidder's best bid. It is sent back whole when chosen. */
export type BidToChoose = Omit<BidResult, 'status'> & {unitName: string; dealStatus: number}
export type BidsToChoose = {auctionAvailableList?: PageResult<BidToChoose>}
export type ChoiceQuery = {aucCode: string; winOrLose: number}
export type BidChoice = {aucCode: string; bidSelectList: BidToChoose[]}

export type SupplyOffers = {list?: {content?: PurchaseSupply[]; totalElements: number}; leftCount?: number}
