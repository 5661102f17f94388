import type {Id} from '@/Service/records/common'
import {type GoodsInst, type ListingRow, ListingStatus} from '@/Service/records/listing'
import {found} from '../core/refuse'
import {counter, table} from '../core/store'
import type {Member} from '../members/members'
import {ent} from '../members/seed'
import {
  buyerFeeIn,
  detailOf,
  isMeantFor,
  lotCode,
  newLot,
  newSpotOffer,
  type StoredSpot,
  spotPricesOf,
  spotSummaryOf,
} from './lot'

export type StoredListing = StoredSpot &
  Pick<GoodsInst, 'instId' | 'instCode' | 'marketChangeStatus' | 'marketChangeLimitStatus' | 'marketChangeNum'> & {
    /** Of a limited-time listing, whose deadline is its `expiryDate`. */
    bidLadder?: number
    delayTime?: number
  }

export const listings = table<StoredListing>()
export const nextListingId = counter(2101)

export const listingById = (instId: Id | null) =>
  found(
    listings.find(listing => listing.instId === Number(instId)),
    '挂牌商品不存在',
  )

export type GivenListing = Pick<StoredListing, 'goodsName' | 'instPrice' | 'instCount'> & Partial<StoredListing>

/** The seller's lot at a fixed price, on sale from now, unless `given` says otherwise. */
export function addListing(given: GivenListing) {
  const instId = given.instId ?? nextListingId()
  const listing: StoredListing = {
    ...newLot(instId, given.entId ?? ent.seller, given.goodsName, given.yard),
    ...newSpotOffer(given.instCount),
    instId,
    instCode: lotCode('GP', instId),
    status: ListingStatus.onSale,
    marketChangeStatus: 2,
    marketChangeLimitStatus: 2,
    marketChangeNum: 0,
    ...given,
  }
  listing.posting.gmtCreate = listing.onShelfTime
  listings.push(listing)
  return listing
}

export const listingsOnSale = (viewer?: Member) =>
  listings.filter(lot => lot.status === ListingStatus.onSale && isMeantFor(viewer?.entId, lot))

export function listingRow(listing: StoredListing, viewer?: Member): ListingRow {
  return {...spotSummaryOf(listing, viewer), ...buyerFeeIn(listing.marketInstStatus), instId: listing.instId}
}

export function listingDetail(listing: StoredListing, viewer?: Member): GoodsInst {
  const {ladder, ...detail} = detailOf(listing, viewer)
  return {
    ...detail,
    ...spotPricesOf(listing, viewer),
    ...buyerFeeIn(listing.marketInstStatus),
    goodsInstImgDTOList: listing.pictures,
    goodsInstVideoDTOList: listing.videos,
    goodsInstFileDTOList: listing.files,
  }
}
