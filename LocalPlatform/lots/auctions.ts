import {
  AucType,
  type AuctionDetail,
  AuctionOf,
  type AuctionRules,
  type AuctionSign,
  AuctionStatus,
  liveStatuses,
  MarginWay,
  SignStatus,
} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {BondType, Channel} from '@/Service/records/lot'
import type {GoodsSection, OfferSection} from '@/Service/records/posting'
import {clock, hour, minute, timeText} from '../core/clock'
import {found} from '../core/refuse'
import {counter, ofDeeds, table} from '../core/store'
import type {Member} from '../members/members'
import {ent} from '../members/seed'
import {goodsNamed} from './catalogue'
import type {StoredListing} from './listings'
import {isMeantFor, lotCode, newLot, type StoredLot} from './lot'

/** What only its seller and the platform know of an auction. */
type Offer = {
  /** As written in the wizard, where the auction's own fields have no place for it. */
  written: GoodsSection & OfferSection
  onShelfTime?: string
  /** Where the seller chooses: the bids chosen, and the enterprises put out. */
  winners?: StoredBid[]
  out: number[]
}

export type StoredAuction = StoredLot &
  AuctionRules &
  Pick<AuctionDetail, 'aucId' | 'aucCode' | 'assetAucStatus' | 'aucMiniturnover' | 'crowdNum'> & {
    marketAucStatus: number
    unitPrice: number
    /** Below it nothing is dealt. */
    reservePrice?: number
    /** Times of the platform's clock. `endsAt` moves with extensions and pauses. */
    beginsAt: number
    plannedEnd: number
    endsAt: number
    pausedAt?: number
    offer: Offer
    /** Of a limited-time sale: the listing that it sells. */
    listing?: StoredListing
  }

export type StoredSign = AuctionSign & {
  aucId: number
  entId: number
  marginWay: number
  createdAt: number
  /** When the seller approved or rejected its offline margin. */
  reviewedAt?: number
  deliverAddr?: string
  /** Of a limited-time sale: the bid that is made as soon as the sign-up is paid. */
  openingBid?: number
}

export type StoredBid = {aucId: number; entId: number; price: number; count: number; madeAt: number}

export const auctions = table<StoredAuction>()
/** The bidding on limited-time listings. It runs as an auction does, but no list of auctions shows it. */
export const limitedSales = table<StoredAuction & {listing: StoredListing}>()
export const signs = ofDeeds(table<StoredSign>())
export const bids = table<StoredBid>()
export const nextAuctionId = counter(4101)
const nextSignId = counter(5001)

/** All that takes bids. */
export const biddings = (): StoredAuction[] => [...auctions, ...limitedSales]

export const auctionById = (aucId: Id | null) =>
  found(
    biddings().find(auction => auction.aucId === Number(aucId)),
    '竞价不存在',
  )

export const saleOn = (instId?: number) => limitedSales.find(({listing}) => listing.instId === instId)

const onMarket: number[] = Object.values(AuctionStatus)

export const isShownTo = (viewer: Member | undefined, auction: StoredAuction) =>
  onMarket.includes(auction.status) && isMeantFor(viewer?.entId, auction)

/** The auctions that the market shows to this viewer. */
export const auctionsFor = (viewer?: Member) => auctions.filter(auction => isShownTo(viewer, auction))

/** For an offer under `/dev` that acts on an auction that has not ended. */
export const anyLiveAuction = {
  among: () => biddings().filter(({status}) => liveStatuses.includes(status)),
  name: ({aucCode, goodsName}: StoredAuction) => `${aucCode} ${goodsName}`,
}

export const signOf = (aucId: number, entId?: number) =>
  signs.findLast(sign => sign.aucId === aucId && sign.entId === entId)

export const isSignedUp = (aucId: number, entId?: number) => signOf(aucId, entId)?.status === SignStatus.signedUp

export const signedUpFor = (aucId?: number) =>
  signs.filter(sign => sign.aucId === aucId && sign.status === SignStatus.signedUp)

/** The leading bid first; of equal ones the earlier. */
export const bidsOn = (aucId?: number) => bids.filter(bid => bid.aucId === aucId).sort((a, b) => b.price - a.price)

export const usualRules = {
  aucType: AucType.open,
  aucTurnover: 100,
  bidLadder: 10,
  bidPolicy: 1,
  dealTypeStr: '价格优先',
  choosePriceStatus: 2,
  choosePriceType: 2,
  bidCountStatus: 2,
  bidCountStr: '',
  delayStatus: 1,
  delayTime: 2,
  delayCount: 5,
  remainDelayCount: 5,
  buyerDepositType: MarginWay.online,
  buyerDepositDesc: '',
  marketServiceFeeRatio: 0,
  marketServiceFeeTypeStr: '%',
  aucUnionStatus: 2,
  aucUnionBelong: 2,
  bidAssetAuctioneer: 2,
} satisfies Partial<AuctionRules>

export type GivenAuction = Pick<StoredAuction, 'goodsName' | 'unitPrice'> & Partial<StoredAuction>

/** The seller's open auction of two hours from now, unless `given` says otherwise. The clock sets its status. */
export function addAuction(given: GivenAuction) {
  const aucId = given.aucId ?? nextAuctionId()
  const {beginsAt = clock.now(), endsAt = beginsAt + 2 * hour} = given
  const onShelfTime = timeText(Math.min(clock.now(), beginsAt) - 2 * hour)
  const auction: StoredAuction = {
    ...newLot(aucId, given.entId ?? ent.seller, given.goodsName, given.yard),
    ...usualRules,
    aucId,
    aucCode: lotCode('JJ', aucId),
    status: AuctionStatus.notStarted,
    assetAucStatus: goodsNamed(given.goodsName).asset ? AuctionOf.asset : AuctionOf.goods,
    marketAucStatus: Channel.mall,
    aucMiniturnover: 10,
    crowdNum: 0,
    bondType: BondType.amount,
    buyerDeposit: 5000,
    sellerDeposit: 5000,
    protectStatus: given.reservePrice ? 1 : 2,
    aucFreeTime: Math.round((endsAt - beginsAt) / minute) * minute,
    beginsAt,
    plannedEnd: endsAt,
    endsAt,
    offer: {written: {}, out: [], onShelfTime},
    ...given,
  }
  auction.posting.gmtCreate = onShelfTime
  auctions.push(auction)
  return auction
}

/** A paid sign-up for the whole quantity, unless `given` says otherwise. It checks nothing and moves no money. */
export function addSign(aucId: number, entId: number, given: Partial<StoredSign> = {}) {
  const {aucTurnover, buyerDepositType} = auctionById(aucId)
  const sign: StoredSign = {
    signId: nextSignId(),
    aucId,
    entId,
    status: SignStatus.signedUp,
    count: aucTurnover,
    marginWay: buyerDepositType,
    createdAt: clock.now(),
    ...given,
  }
  signs.push(sign)
  return sign
}
