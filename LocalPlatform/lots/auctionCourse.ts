// An auction's status follows the clock: not started, bidding, closing, then dealt or unsold.

import {AuctionStatus} from '@/Service/records/auction'
import {DealType} from '@/Service/records/ruleTemplate'
import {clock, second} from '../core/clock'
import {biddings, bidsOn, type StoredAuction} from './auctions'

/** How long the result takes after the end of bidding. */
export const closingTime = 3 * second

const listeners: ((auction: StoredAuction) => void)[] = []

/** Hears every change of status, and whatever else is told to `auctionChanged`. */
export function onAuctionChange(listener: (auction: StoredAuction) => void) {
  listeners.push(listener)
}

export function auctionChanged(auction: StoredAuction) {
  for (const listener of listeners) listener(auction)
}

/** The bids that reach the reserve, of each enterprise its best. */
export const eligibleBids = ({aucId, reservePrice = 0}: StoredAuction) =>
  bidsOn(aucId).filter(
    (bid, place, all) => bid.price >= reservePrice && all.findIndex(({entId}) => entId === bid.entId) === place,
  )

const isMatched = ({offer}: StoredAuction) => Number(offer.written.dealType ?? DealType.matched) === DealType.matched

/** The leading bid, or those that the seller chose; nothing while the seller has yet to choose. */
export function winningBids(auction: StoredAuction) {
  const eligible = eligibleBids(auction)
  return isMatched(auction) || eligible.length === 0 ? eligible.slice(0, 1) : auction.offer.winners
}

export const hasWon = (auction: StoredAuction, entId: number) =>
  auction.status === AuctionStatus.dealt && Boolean(winningBids(auction)?.some(bid => bid.entId === entId))

/** A paused auction stands still; its time runs again once its status is set back. */
function dueStatus(auction: StoredAuction, now: number) {
  const {status, beginsAt, endsAt} = auction
  if (status === AuctionStatus.notStarted && now >= beginsAt) return AuctionStatus.bidding
  if (status === AuctionStatus.bidding && now >= endsAt) return AuctionStatus.closing
  if (status === AuctionStatus.closing && (auction.offer.winners || now >= endsAt + closingTime)) {
    const winners = winningBids(auction)
    return winners && (winners.length > 0 ? AuctionStatus.dealt : AuctionStatus.unsold)
  }
  return undefined
}

clock.follow(() => {
  const now = clock.now()
  for (const auction of biddings()) {
    for (let status = dueStatus(auction, now); status; status = dueStatus(auction, now)) {
      auction.status = status
      if (status === AuctionStatus.dealt) auction.partners.push(...winningBids(auction)!.map(bid => bid.entId))
      auctionChanged(auction)
    }
  }
})

/** Milliseconds of bidding left. */
export const timeLeft = ({endsAt, pausedAt}: StoredAuction) => Math.max(0, endsAt - (pausedAt ?? clock.now()))
