// An auction's status follows the clock: not started, bidding, closing, then dealt or unsold.
import {AuctionStatus} from '@/Service/records/auction'
import {clock, second} from '../core/clock'
import {auctions, bidsOn, type StoredAuction} from './auctions'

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

export function winningBid({aucId, reservePrice = 0}: StoredAuction) {
  const [leading] = bidsOn(aucId)
  return leading && leading.price >= reservePrice ? leading : undefined
}

/** A paused auction stands still; its time runs again once its status is set back. */
function dueStatus(auction: StoredAuction, now: number) {
  const {status, beginsAt, endsAt} = auction
  if (status === AuctionStatus.notStarted && now >= beginsAt) return AuctionStatus.bidding
  if (status === AuctionStatus.bidding && now >= endsAt) return AuctionStatus.closing
  if (status === AuctionStatus.closing && now >= endsAt + closingTime) {
    return winningBid(auction) ? AuctionStatus.dealt : AuctionStatus.unsold
  }
  return undefined
}

clock.follow(() => {
  const now = clock.now()
  for (const auction of auctions) {
    for (let status = dueStatus(auction, now); status; status = dueStatus(auction, now)) {
      auction.status = status
      if (status === AuctionStatus.dealt) auction.partners.push(winningBid(auction)!.entId)
      auctionChanged(auction)
    }
  }
})

/** Milliseconds of bidding left. */
export const timeLeft = ({endsAt, pausedAt}: StoredAuction) => Math.max(0, endsAt - (pausedAt ?? clock.now()))
