import {
  AucType,
  type AuctionDetail,
  AuctionOf,
  AuctionStatus,
  liveStatuses,
  SignStatus,
} from '@/Service/records/auction'
import type {UserInfo} from '@/Service/records/user'

export const isLive = ({status}: AuctionDetail) => liveStatuses.includes(status)

export const isAsset = ({assetAucStatus}: AuctionDetail) => assetAucStatus === AuctionOf.asset

export const isUnion = ({aucUnionStatus, aucUnionBelong}: AuctionDetail) => aucUnionStatus === 1 && aucUnionBelong === 1

export const isSignedUp = ({auctionSignDTO}: AuctionDetail) => auctionSignDTO?.status === SignStatus.signedUp

export const mayBid = (auction: AuctionDetail) => isSignedUp(auction) && auction.status === AuctionStatus.bidding

/** Bidders and the seller see pushed prices, and so do the accounts named in the settings. */
export const seesBidPrices = (auction: AuctionDetail, user: UserInfo | null, specialAccounts: string[]) =>
  isSignedUp(auction) || (user !== null && (user.entId === auction.entId || specialAccounts.includes(user.username)))

export const showsWatchers = ({status, aucType}: AuctionDetail) =>
  aucType === AucType.open && (status === AuctionStatus.notStarted || status === AuctionStatus.bidding)

/** An asset auction that a late bid has carried past its planned end. */
export const isExtended = (auction: AuctionDetail, remainDelayCount?: number) =>
  isAsset(auction) &&
  auction.delayStatus === 1 &&
  auction.status === AuctionStatus.bidding &&
  (remainDelayCount ?? auction.delayCount) !== auction.delayCount

export const quickAddsOf = (auction: AuctionDetail) =>
  isAsset(auction)
    ? [auction.bidLadder, auction.bidLadderSecond, auction.bidLadderThird].map(Number).filter(Boolean)
    : []

export const responseQuality = (ms = 0) => (ms < 100 ? 'good' : ms < 200 ? 'normal' : 'poor')
