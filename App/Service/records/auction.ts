import {type Code, is} from '@/Utils/codes'
import type {Id} from './common'
import type {BuyerFee, Lot, LotFile, LotMedia, LotSummary, Price} from './lot'

/** `closing`: bidding is over and the result is being made. */
export const AuctionStatus = {notStarted: 5, bidding: 6, closing: 7, unsold: 8, dealt: 9, paused: 19} as const
/** All that its seller sees of an auction. At `closing` the seller may have to choose the winners. */
export const OfferStatus = {
  ...AuctionStatus,
  draft: 1,
  unpaid: 2,
  inPlatformReview: 3,
  rejected: 4,
  refunding: 10,
  reviewCancelled: 11,
  syncing: 12,
  orderFailed: 14,
  ordering: 15,
  takenOff: 16,
  inReview: 17,
  withdrawn: 18,
} as const
/** Of an auction that has not ended. */
export const liveStatuses: readonly number[] = [AuctionStatus.notStarted, AuctionStatus.bidding, AuctionStatus.paused]
export const hasResult = (status?: number) => is(status, AuctionStatus.unsold, AuctionStatus.dealt)
/** `assetAucStatus`. */
export const AuctionOf = {asset: 1, goods: 2} as const
/** Of an auction, and of whatever came of it. */
export const isAsset = ({assetAucStatus}: {assetAucStatus?: Code}) => is(assetAucStatus, AuctionOf.asset)
export const AucType = {open: 1, sealed: 2} as const
/** `buyerDepositType`. */
export const MarginWay = {online: 1, offline: 2} as const
/** From `unpaid` and `cancelled` the member may sign up again. */
export const SignStatus = {unpaid: 1, signedUp: 2, cancelled: 3, inReview: 4, rejected: 5} as const
export const BidPolicy = {normal: 1, differential: 2} as const
/** `choosePriceType`: the price at which all winners deal. */
export const DealPrice = {average: 1, highest: 2, lowest: 3} as const

export type AuctionListItem = LotSummary &
  BuyerFee & {
    aucId: number
    aucCode: string
    assetAucStatus: number
    /** The start price. */
    unitPrice: Price
    /** The least that one may sign up for. */
    aucMiniturnover: number
    /** Watchers. */
    crowdNum: number
    beginTime: string
    finishTime: string
  }

/** What today's tasks and the search tell of an auction beyond a list's row. */
export type AuctionRun = Pick<AuctionDetail, 'aucType' | 'preCountdownTime' | 'lastCountdownTime'> & {
  regionName: string
}

export type AuctionFilter = {
  assetAucStatus?: Id
  /** One status, or several joined by commas. */
  status?: number | string
  mixStr?: string
  goodsId?: Id
  marketAucStatus?: number
  provinceCode?: string
  entId?: Id
}

/** A member's sign-up for an auction. */
export type AuctionSign = {
  signId: number
  status: number
  count: number
  /** Why it was rejected. */
  buyerDepositApplyRemark?: string
}

export type AuctionRules = {
  aucType: number
  /** The most that one may sign up for. */
  aucTurnover: number
  /** The smallest raise, and two larger ones that the bid sheet offers. */
  bidLadder: number
  bidLadderSecond?: number
  bidLadderThird?: number
  /** 1 when a reserve price is set. */
  protectStatus: number
  bidPolicy: number
  dealTypeStr: string
  /** With status 1 all winners deal at the average (type 1), highest (2) or lowest (3) of their prices. */
  choosePriceStatus: number
  choosePriceType: number
  /** With status 1 a member may bid `bidCountStr` times. */
  bidCountStatus: number
  bidCountStr: string
  /** With status 1 a late bid extends the end by `delayTime` minutes, `delayCount` times at most. */
  delayStatus: number
  delayTime: number
  delayCount: number
  remainDelayCount: number
  /** The free-bidding period in milliseconds. */
  aucFreeTime: number
  buyerDepositType: number
  /** The seller's explanation of the offline margin. */
  buyerDepositDesc: string
  /** The buyer's service fee of an asset auction, and its unit. */
  marketServiceFeeRatio: number
  marketServiceFeeTypeStr: string
  /** Both 1: token, time and bids go through the asset union. */
  aucUnionStatus: number
  aucUnionBelong: number
  aucUnionSubjectId?: string
  /** 1 when an auctioneer presides. */
  bidAssetAuctioneer: number
  assetAuctioneer?: {licenseUrl: string; midUserName: string; licenseNumber: string}
}

export type AuctionDetail = Lot &
  AuctionListItem &
  AuctionRules & {
    /** The caller's enterprise and sign-up; a guest has neither. */
    loginEntId?: number
    auctionSignDTO?: AuctionSign
    /** A `Channel`. */
    marketAucStatus: number
    /** How many have signed up; told in the hall. */
    signNum?: number
    /** Once it is dealt. */
    winnerPrice?: Price
    aucSubscribeFlag?: boolean
    trdResultAnnouncementId?: number
    buyerDepositTypeStr: string
    /** The planned end, before any extension. */
    seasonEnddate: string
    /** Milliseconds to the start and to the end. */
    preCountdownTime: number
    lastCountdownTime: number
    auctionImgDTOS?: LotMedia[]
    auctionVideoDTOList?: LotMedia[]
    auctionFileDTOS?: LotFile[]
  }
