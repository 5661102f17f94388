// Other members who bid: on demand, and by themselves while a developer runs the platform.

import {AuctionStatus} from '@/Service/records/auction'
import {clock, minute, nowAndThen, second} from '../core/clock'
import {offer} from '../core/dev'
import {onReset, removeFrom} from '../core/store'
import {auctionChanged, timeLeft} from '../lots/auctionCourse'
import {
  addAuction,
  addSign,
  anyLiveAuction,
  auctionById,
  bidsOn,
  isSignedUp,
  type StoredAuction,
  signOf,
  signs,
} from '../lots/auctions'
import {auc} from '../lots/seed/auctions'
import {ent} from '../members/seed'
import {nextPrice, placeBid} from './bidding'

/** Without a price, the least that is allowed. The rival signs up first where it has to. */
export function rivalBids(aucId: number, price?: number, entId = ent.rival) {
  const auction = auctionById(aucId)
  if (!isSignedUp(aucId, entId)) addSign(aucId, entId)
  return placeBid(auction, entId, price ?? nextPrice(auction, entId))
}

/** Lets bidding end so many milliseconds from now. */
export function endAuctionIn(aucId: number, ms: number) {
  const auction = auctionById(aucId)
  auction.endsAt = (auction.pausedAt ?? clock.now()) + ms
  auctionChanged(auction)
}

let shortAuction: StoredAuction | undefined
onReset(() => {
  shortAuction = undefined
})

/** A short auction that the buyer is signed up for, and stays so if it bids; when it has ended the next one starts. */
function runningShortAuction() {
  if (shortAuction && timeLeft(shortAuction) > 0) return shortAuction
  const sign = shortAuction && signOf(shortAuction.aucId, ent.buyer)
  if (sign && !bidsOn(sign.aucId).some(({entId}) => entId === ent.buyer)) removeFrom(signs, sign)
  shortAuction = addAuction({
    goodsName: '中废',
    unitPrice: 2980,
    crowdNum: 58,
    endsAt: clock.now() + 10 * minute,
    delayTime: 1,
  })
  addSign(shortAuction.aucId, ent.buyer)
  clock.settle()
  return shortAuction
}

/** The rivals give up at a fifth above the start price, so that they can be beaten. */
function outbid(auction: StoredAuction) {
  if (auction.status !== AuctionStatus.bidding || nextPrice(auction) > auction.unitPrice * 1.2) return
  rivalBids(auction.aucId, undefined, bidsOn(auction.aucId)[0]?.entId === ent.rival ? ent.twinA : ent.rival)
}

nowAndThen(3 * second, () => {
  clock.settle()
  const running = [runningShortAuction(), auctionById(auc.bidding)]
  for (const auction of running) if (Math.random() < 0.2) outbid(auction)
})

offer('Auctions', 'Let a rival bid', {
  ...anyLiveAuction,
  inputs: {price: 3000},
  buttons: {
    'The next step': ({aucId}) => rivalBids(aucId),
    'This price': ({aucId}, {price}) => rivalBids(aucId, price),
  },
})

offer('Auctions', 'Let an auction end soon', {
  ...anyLiveAuction,
  inputs: {seconds: 70},
  buttons: {Set: ({aucId}, {seconds}) => endAuctionIn(aucId, seconds * 1000)},
})
