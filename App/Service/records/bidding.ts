// Bids, the live channel that pushes them, and the asset union that takes those of its own auctions.
import type {Code} from '@/Utils/codes'
import type {Id, PageResult} from './common'
import type {Price} from './lot'

/** One bid. A field that the viewer may not see arrives as 0 or empty. */
export type BidPushInfoDetail = {
  self: boolean
  ahead: boolean
  price: Price
  count: number | string
  entName: string
  gmtCreate?: string
  /** For the hall: the bidder's number, by how much the bid raised the price, and its percent above the start price. */
  bidNum?: string
  ladderPrice?: Price
  overPrice?: number | string
}

/** `pauseStatus`. */
export const Pause = {announced: 1, begun: 2, restartAnnounced: 3, over: 4} as const

/** One push of a lot's channel. Durations are milliseconds. */
export type AucBidInfo = {
  /** 0 leaves the status as it is. */
  aucRealStatus: number
  /** Base64 of a JSON object: enterprise to its next price. Whoever has no entry takes `defaultPrice`. */
  defaultPriceMap?: string
  defaultPrice: number
  /** One page of the bids, the leading one first. */
  bidPushInfoDetailList?: BidPushInfoDetail[]
  page: number
  total: number
  totalPage: number
  remainDelayCount: number
  toFinishTime: number
  finishTime: string
  /** The numbers of bids and of watchers. */
  bidTime: number
  currentPeople: number
  pauseStatus?: number
  /** Until the announced pause or restart. */
  toChangeTime?: number | string
  /** For the hall: all bids, the number of sign-ups, and the leading bid's percent above the start price. */
  bidPushInfoDetailListAll?: BidPushInfoDetail[]
  signCount?: number
  overPrice?: number | string
  /** Of a limited-time sale: the user who has just signed up; `endRef` is 1 when the sale has ended. */
  pushRefDetailAPIDTO?: {signRef?: Id; endRef?: Code}
}

export type BidPaging = {page: number; size: number}
export type BidHistory = PageResult<BidPushInfoDetail> & {pageNum: number}

export type AuctioneerMessage = {msgText: string; msgTimeStamp: number | string}
export type PushedMessage = {remarkMsg: string; msgTimeStamp: number | string}

/** `entId` is the seller's. */
export type Bid = {aucId: Id; count?: number; price: string; entId: number}

export type UnionToken = {token?: string; appId?: string}
export type UnionBid = {biddingNo: string; price: string; subjectId?: string; bidder?: number}
export type UnionVerdict = {result?: {status: boolean; error?: string}}
