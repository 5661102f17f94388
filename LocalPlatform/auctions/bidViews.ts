import {hasResult} from '@/Service/records/auction'
import type {AucBidInfo, BidPaging, BidPushInfoDetail} from '@/Service/records/bidding'
import {timeText} from '../core/clock'
import {timeLeft} from '../lots/auctionCourse'
import {bidsOn, isSignedUp, type StoredAuction, type StoredBid, signs} from '../lots/auctions'
import {owns, priceFor, seesPrices} from '../lots/lot'
import {enterprise, type Member} from '../members/members'
import {pauseInfo} from './auctioneer'
import {isHeldByUnion, isSealed, nextPrice} from './bidding'

/** Rivals are known by the order in which they signed up. A sealed bid shows to its bidder alone until the result. */
function rowsFor(auction: StoredAuction, viewer: Member | undefined, shown: StoredBid[], leading?: StoredBid) {
  const {aucId} = auction
  const bidders = signs.filter(sign => sign.aucId === aucId).map(sign => sign.entId)
  const visible = seesPrices(viewer, auction) || isSignedUp(aucId, viewer?.entId)
  return shown.map((bid): BidPushInfoDetail => {
    const self = bid.entId === viewer?.entId
    const sealed = isSealed(auction) && !self && !hasResult(auction.status)
    const number = String(bidders.indexOf(bid.entId) + 1).padStart(2, '0')
    return {
      self,
      ahead: bid === leading,
      price: sealed ? 0 : priceFor(visible, bid.price),
      count: sealed ? 0 : bid.count,
      entName: self || owns(viewer, auction) ? enterprise(bid.entId).entName : `竞买人${number}`,
      gmtCreate: timeText(bid.madeAt),
    }
  })
}

export function bidPage(auction: StoredAuction, viewer: Member | undefined, {page, size}: BidPaging) {
  const all = bidsOn(auction.aucId)
  return {
    content: rowsFor(auction, viewer, all.slice((page - 1) * size, page * size), all[0]),
    pageNum: page,
    total: all.length,
    pageCount: Math.ceil(all.length / size),
  }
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
  }
}
