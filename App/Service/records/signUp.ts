import {is} from '@/Utils/codes'
import {MarginWay} from './auction'
import type {Id} from './common'
import type {Price} from './lot'

/** `assetAucOfflineStatus` in a request. As a route parameter the same name holds a `MarginWay`, which is the reverse. */
export const OfflineStatus = {offline: 1, online: 2} as const

export const offlineStatusOf = (marginWay: number) =>
  is(marginWay, MarginWay.online) ? OfflineStatus.online : OfflineStatus.offline

type Wanted = {aucId: Id; count: number | string; assetAucOfflineStatus?: number | string}

export type SignUpQuote = Wanted & {price?: Price}

export type SignUpRequest = Wanted & {deliverAddr?: string}

/** `buyerDepositApplyStatus`: the seller's review of a margin paid offline. */
export const ReviewStatus = {awaited: 1, approved: 2, rejected: 3} as const

/** An offline-margin sign-up as its seller sees it; `entId` and `entName` are the buyer's. */
export type ReviewedSign = {
  signId: number
  signCode: string
  aucCode: string
  applicantTime: string
  gmtCreate: string
  buyerDepositApplyStatus?: number
  buyerDepositApplyTime?: string
  buyerDepositApplyRemark?: string
  entId: number
  entName: string
  sellerId: number
  sellerName: string
  goodsName: string
  coverImgUrl?: string
  price: Price
  unitName?: string
  count: number
  bondPrice: number
  /** The auction's margin terms, which not every answer carries. */
  bondType?: number
  buyerDeposit?: number
  projectName?: string
  username?: string
}

export type ReviewFilter = {
  aucCode: string
  goodsName: string
  entName: string
  applicantTimeBegin: string
  applicantTimeEnd: string
  projectName: string
  username: string
  /** Both hold the review states asked for; for all of them the first is null and the second empty. */
  statusList: number[] | null
  buyerDepositApplyStatus: number[]
  buyerDepositType: number
}

export type SignReview = {signId: Id; applyStatus: number; buyerDepositApplyRemark?: string}

/** Who asks to watch an asset auction's hall without a login; `bizCode` is the auction's `aucId`. */
export type HallVisitor = {specialPhone: string; specialIdNo: string; smsCode: string; bizCode: Id}
