// A listing that is sold whole to the highest bidder by a deadline.

import type {Numeric} from '@/Utils/decimal'
import type {AuctionDetail} from './auction'
import type {Id} from './common'
import type {ListingRow} from './listing'

/**
 * It comes in the form of an auction. Any status but `notStarted` and `bidding` has ended, and `remainDelayCount`
 * counts the extensions made.
 */
export type LimitedSale = AuctionDetail

/** Follows a sale's `aucId` wherever the live channel names it. */
export const limitedChannelSuffix = '_inst_auc'

/** The result code of a bid that does not beat the leading one. */
export const bidTooLow = 11009

/** `isWinner`, of a sale that has ended and that the viewer took part in. */
export const SaleResult = {won: 1, lost: 2} as const

export type LimitedSaleRow = ListingRow & {regionName?: string; isWinner?: number; entLogo?: string; entName: string}

/** `instId` holds the sale's `aucId`. */
export type SaleQuote = {instId: Id; count: number; price: Numeric}
export type OpeningBid = {aucId: Id; count: number; actPrice: string}
export type SaleBid = {aucId: Id; count?: number; price: string}
