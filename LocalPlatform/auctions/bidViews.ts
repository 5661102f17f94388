import {AuctionStatus, hasResult} from '@/Service/records/auction'
import type {AucBidInfo, BidPaging, BidPushInfoDetail} from '@/Service/records/bidding'
import {roundTo, sumMoney} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {timeLeft, winningBids} from '../lots/auctionCourse'
import {bidsOn, isSignedUp, type StoredAuction, type StoredBid, signedUpFor, signOf, signs} from '../lots/auctions'
import {owns, priceFor, seesPrices} from '../lots/lot'
import {enterprise, type Member} from '../members/members'
import {pauseInfo} from './auctioneer'
import {extensionsMade, isHeldByUnion, isSealed, nextPrice} from './bidding'

function raiseOf({aucId, unitPrice}: StoredAuction, bid: StoredBid) {
  const before = bidsOn(aucId).find(({price}) => price < bid.price)?.price ?? unitPrice
  return {ladderPrice: sumMoney([bid.price, -before]), overPrice: roundTo((bid.price / unitPrice - 1) * 100, 2)}
}

/** Rivals are known by the order in which they signed up. A sealed bid shows to its bidder alone until the result. */
function rowsFor(auction: StoredAuction, viewer: Member | undefined, shown: StoredBid[]) {
  const {aucId, status} = auction
  const leading = status === AuctionStatus.dealt ? winningBids(auction) : bidsOn(aucId).slice(0, 1)
  const bidders = signs.filter(sign => sign.aucId === aucId).map(sign => sign.entId)
  const visible = seesPrices(viewer, auction) || isSignedUp(aucId, viewer?.entId)
  return shown.map((bid): BidPushInfoDetail => {
    const self = bid.entId === viewer?.entId
    const sealed = isSealed(auction) && !self && !hasResult(status)
    const number = String(bidders.indexOf(bid.entId) + 1).padStart(2, '0')
    return {
      self,
      ahead: Boolean(leading?.includes(bid)),
      price: sealed ? 0 : priceFor(visible, bid.price),
      count: sealed ? 0 : bid.count,
      entName: self || owns(viewer, auction) ? enterprise(bid.entId).entName : `竞买人${number}`,
      gmtCreate: timeText(bid.madeAt),
      ...(owns(viewer, auction) && !sealed && raiseOf(auction, bid)),
      ...(owns(viewer, auction) && {bidNum: `BD${aucId}${signOf(aucId, bid.entId)?.signId ?? number}`}),
    }
  })
}

export const pagingOf = (query: URLSearchParams) => ({
  page: Number(query.get('page')) || 1,
  size: Number(query.get('size')) || 8,
})

export function bidPage(auction: StoredAuction, viewer: Member | undefined, {page, size}: BidPaging) {
  const all = bidsOn(auction.aucId)
  return {
    content: rowsFor(auction, viewer, all.slice((page - 1) * size, page * size)),
    pageNum: page,
    total: all.length,
    pageCount: Math.ceil(all.length / size),
  }
}

/** What the selling side is told beyond a bidder. */
function hallInfo(auction: StoredAuction, viewer?: Member) {
  const all = bidsOn(auction.aucId)
  const rows = rowsFor(auction, viewer, all)
  return {bidPushInfoDetailListAll: rows, overPrice: rows[0]?.overPrice, signCount: signedUpFor(auction.aucId).length}
}

/** The time left of a union auction is for the union to tell. */
export function liveInfo(auction: StoredAuction, viewer: Member | undefined, paging: BidPaging): AucBidInfo {
  const {content, total, pageCount} = bidPage(auction, viewer, paging)
  const ownPrice = viewer &&
    isSignedUp(auction.aucId, viewer.entId) && {[viewer.entId]: nextPrice(auction, viewer.entId)}
  return {
    aucRealStatus: auction.status,
    defaultPriceMap: ownPrice ? btoa(JSON.stringify(ownPrice)) : undefined,
    defaultPrice: seesPrices(viewer, auction) ? nextPrice(auction) : 0,
    bidPushInfoDetailList: content,
    page: paging.page,
    total,
    totalPage: pageCount,
    remainDelayCount: auction.remainDelayCount,
    toFinishTime: isHeldByUnion(auction) ? 0 : timeLeft(auction),
    finishTime: timeText(auction.endsAt),
    bidTime: total,
    currentPeople: auction.crowdNum,
    ...pauseInfo(auction),
    ...(owns(viewer, auction) && hallInfo(auction, viewer)),
    ...(auction.listing && {aucRealStatus: 0, remainDelayCount: extensionsMade(auction)}),
  }
}
