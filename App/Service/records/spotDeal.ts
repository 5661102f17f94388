// Buying a listing and supplying a purchase request.
import type {Numeric} from '@/Utils/decimal'
import type {Id} from './common'
import type {Price} from './lot'

export type PriceCalculation = {
  /** The unit price that applies to the quantity. */
  presentPrice: Price
  amountPrice: Price
  /** The margin or the advance. */
  bondPrice: Price
  serviceFeePrice: Price
  /** What is due now. */
  totalPrice: Price
}

/** `bizId` is the lot's `instId` or `purId`. */
export type SpotOrder = {bizId: Id; count: Numeric; deliverAddr: string}

/** With a `price` it is an offer on a request with a price range, which the buyer has yet to accept. */
export type SupplyOrder = SpotOrder & {userName: string; projectName: string; price?: Numeric}

export const NeedPay = {now: 1, nothing: 2} as const

export type PlacedOrder = {trdOrderId?: Id; needPayStatus?: number}

export const OfferResult = {saved: 1, beyondOpenCount: 2} as const

export type SavedOffer = {success?: number}
