import {isOwn, type Viewer} from '@/Components/Lot/terms'
import {AucType, type AuctionDetail, AuctionStatus, isAsset, liveStatuses, SignStatus} from '@/Service/records/auction'
import {isPremium} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {isPresent} from '@/Utils/absent'
import {is, isYes} from '@/Utils/codes'

export const isLive = ({status}: AuctionDetail) => is(status, ...liveStatuses)

export const isUnion = ({aucUnionStatus, aucUnionBelong}: AuctionDetail) =>
  isYes(aucUnionStatus) && isYes(aucUnionBelong)

export const isSignedUp = ({auctionSignDTO}: AuctionDetail) => is(auctionSignDTO?.status, SignStatus.signedUp)

export const mayBid = (auction: AuctionDetail) => isSignedUp(auction) && is(auction.status, AuctionStatus.bidding)

export const hearsLastMinute = (auction: AuctionDetail) => mayBid(auction) || is(auction.loginEntId, auction.entId)

/** Bidders and the seller see pushed prices, and so do the accounts named in the settings. */
export const seesBidPrices = (auction: AuctionDetail, user: UserInfo | null, specialAccounts: string[]) =>
  isSignedUp(auction) || (user !== null && (is(user.entId, auction.entId) || specialAccounts.includes(user.username)))

export const showsWatchers = ({status, aucType}: AuctionDetail) =>
  is(aucType, AucType.open) && is(status, AuctionStatus.notStarted, AuctionStatus.bidding)

/** An asset auction that a late bid has carried past its planned end. */
export const isExtended = (auction: AuctionDetail, remainDelayCount?: number) =>
  isAsset(auction) &&
  isYes(auction.delayStatus) &&
  is(auction.status, AuctionStatus.bidding) &&
  isPresent(remainDelayCount) &&
  !is(remainDelayCount, auction.delayCount)

export const quickAddsOf = (auction: AuctionDetail) =>
  isAsset(auction)
    ? [auction.bidLadder, auction.bidLadderSecond, auction.bidLadderThird].map(Number).filter(Boolean)
    : []

export const responseQuality = (ms = 0) => (ms < 100 ? 'good' : ms < 200 ? 'normal' : 'poor')

/** In the direct-purchase market and in a limited-time sale. */
export const masksSeller = (auction: AuctionDetail, viewer: Viewer) =>
  !(isOwn(auction, viewer) || isPremium(viewer) || isSignedUp(auction))

/** Of a lot that no auctioneer can pause. */
export const openStatuses = [AuctionStatus.notStarted, AuctionStatus.bidding]
