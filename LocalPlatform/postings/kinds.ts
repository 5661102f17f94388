// A posting is one of the market's lots, seen by its owner. In what the three kinds differ.

import {OfferStatus} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {ListingStatus} from '@/Service/records/listing'
import {BidType, DeliveryType, type LotKind} from '@/Service/records/lot'
import {AutoReview} from '@/Service/records/ownPosting'
import type {PayKind} from '@/Service/records/pay'
import {postingKeys} from '@/Service/records/posting'
import {PurchaseStatus} from '@/Service/records/purchase'
import {found} from '../core/refuse'
import type {RouteLink} from '../letters/letters'
import {auctions, nextAuctionId, type StoredAuction, usualRules} from '../lots/auctions'
import {listings, nextListingId, type StoredListing} from '../lots/listings'
import {lotCode, owns, type StoredLot} from '../lots/lot'
import {nextPurchaseId, purchases, type StoredPurchase} from '../lots/purchases'
import {enterprise, isPremium, type Member} from '../members/members'
import type {Owed} from '../money/payables'
import {marginOn, percentOfTotal} from './rates'

/** The status of a draft, in every kind. */
export const draft = 1

/** A lot of any kind, with the fields of the others missing. A draft may lack any. */
export type Posted = StoredLot & Partial<StoredListing & StoredAuction & StoredPurchase>

export type Kind = {
  name: LotKind
  /** As letters call it. */
  noun: string
  lots: Posted[]
  /** What a new one starts with, its identifier and its number among it. */
  start: () => Partial<Posted>
  /** In the order of the list's tabs. */
  statusTexts: [status: number, text: string][]
  editable: number[]
  /** Of a sub-account's posting, by its main account. */
  review?: {status: number; rejected: number; cancelled: number; automatic: number; link: (id: number) => RouteLink}
  /** What its owner pays before it goes further. */
  dues: (lot: Posted) => Owed['lines']
  payKind: PayKind
  unpaid: number
  paid: number
}

const listing: Kind = {
  name: 'listing',
  noun: '挂牌',
  lots: listings,
  start() {
    const instId = nextListingId()
    return {instId, instCode: lotCode('GP', instId)}
  },
  statusTexts: [
    [ListingStatus.draft, '草稿'],
    [ListingStatus.inReview, '待主帐号审核'],
    [ListingStatus.unpaid, '待支付'],
    [ListingStatus.onSale, '已上架'],
    [ListingStatus.rejected, '主帐号驳回'],
    [ListingStatus.offSale, '已下架'],
    [ListingStatus.ended, '已结束'],
  ],
  editable: [draft],
  review: {
    status: ListingStatus.inReview,
    rejected: ListingStatus.rejected,
    cancelled: draft,
    automatic: AutoReview.listing,
    link: id => `Audit?params={instId:${id}}`,
  },
  dues: lot => (lot.bidType === BidType.limitedTime ? {bond: marginOn(lot)} : {}),
  payKind: 'listingDeposit',
  unpaid: ListingStatus.unpaid,
  paid: ListingStatus.onSale,
}

const auction: Kind = {
  name: 'auction',
  noun: '秒杀发盘',
  lots: auctions,
  start() {
    const aucId = nextAuctionId()
    const {aucUnionStatus, aucUnionBelong, bidAssetAuctioneer, marketServiceFeeRatio, marketServiceFeeTypeStr} =
      usualRules
    const usual = {aucUnionStatus, aucUnionBelong, bidAssetAuctioneer, marketServiceFeeRatio, marketServiceFeeTypeStr}
    return {...usual, aucId, aucCode: lotCode('JJ', aucId), crowdNum: 0}
  },
  statusTexts: [
    [OfferStatus.draft, '草稿'],
    [OfferStatus.inReview, '待主账号审核'],
    [OfferStatus.unpaid, '待支付'],
    [OfferStatus.inPlatformReview, '待平台审核'],
    [OfferStatus.rejected, '驳回'],
    [OfferStatus.notStarted, '已上架'],
    [OfferStatus.bidding, '竞价中'],
    [OfferStatus.paused, '已暂停'],
    [OfferStatus.closing, '待成交'],
    [OfferStatus.dealt, '已成交'],
    [OfferStatus.unsold, '流拍'],
    [OfferStatus.reviewCancelled, '已撤销审核'],
    [OfferStatus.withdrawn, '已撤销上架'],
    [OfferStatus.takenOff, '管理员下架'],
  ],
  editable: [draft, OfferStatus.rejected, OfferStatus.reviewCancelled, OfferStatus.withdrawn],
  review: {
    status: OfferStatus.inReview,
    rejected: OfferStatus.rejected,
    cancelled: OfferStatus.reviewCancelled,
    automatic: AutoReview.auction,
    link: id => `AucAudit?params={aucId:${id}}`,
  },
  // A trade that is settled online pays its fee on the order; any other pays it here, on the start price.
  dues: lot => ({
    bond: marginOn(lot),
    fee: lot.deliveryType === DeliveryType.online ? 0 : percentOfTotal(lot, offerFeeRatio),
  }),
  payKind: 'auctionDeposit',
  unpaid: OfferStatus.unpaid,
  paid: OfferStatus.inPlatformReview,
}

/** In percent. */
export const offerFeeRatio = 0.1

const purchase: Kind = {
  name: 'purchase',
  noun: '采购',
  lots: purchases,
  start() {
    const purId = nextPurchaseId()
    return {purId, purCode: lotCode('CG', purId)}
  },
  statusTexts: [
    [PurchaseStatus.draft, '草稿'],
    [PurchaseStatus.unpaid, '待支付'],
    [PurchaseStatus.published, '已上架'],
    [PurchaseStatus.withdrawn, '已下架'],
    [PurchaseStatus.soldOut, '售罄'],
  ],
  editable: [draft],
  dues: lot => (isPremium(enterprise(lot.entId)) ? {} : {fee: 200}),
  payKind: 'purchaseFee',
  unpaid: PurchaseStatus.unpaid,
  paid: PurchaseStatus.published,
}

export const postingKinds = {listing, auction, purchase}

export const idOf = ({name}: Kind, lot: Posted) => lot[postingKeys[name].id]!
export const codeOf = ({name}: Kind, lot: Posted) => lot[postingKeys[name].code]!

/** One of the member's enterprise, by its identifier or its number. */
export const ownPosting = (kind: Kind, member: Member, idOrCode?: Id) =>
  found(
    kind.lots.find(
      lot => owns(member, lot) && (idOf(kind, lot) === Number(idOrCode) || codeOf(kind, lot) === idOrCode),
    ),
    `${kind.noun}不存在`,
  )

export const ownOffer = (member: Member, idOrCode?: Id) => ownPosting(auction, member, idOrCode) as StoredAuction
