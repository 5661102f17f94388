/*
 * Shapes stored auctions into what the app shows: a filtered and sorted list, a row, the running
 * countdowns and the full detail. `auctionDetail` builds on the row and the countdowns, so the
 * three agree. The viewer may be absent, and decides which auctions are listed and which prices
 * are shown.
 */
import {
  type AuctionDetail,
  type AuctionFilter,
  type AuctionListItem,
  type AuctionRun,
  AuctionStatus,
  MarginWay,
} from '@/Service/records/auction'
import {clock, timeText} from '../core/clock'
import type {Member} from '../members/members'
import {timeLeft, winningBids} from './auctionCourse'
import {auctionsFor, isSignedUp, type StoredAuction, signOf} from './auctions'
import {buyerFeeIn, detailOf, matches, priceFor, seesPrices, summaryOf} from './lot'
import {subscribes} from './subscriptions'
import {regionText} from './yards'

const {bidding, paused, notStarted, closing, unsold, dealt} = AuctionStatus

/**
 * Any status not named here, such as dealt or unsold, ranks 4 and sorts last.
 */
const stage = ({status}: StoredAuction) => ({[bidding]: 0, [paused]: 1, [notStarted]: 2, [closing]: 3})[status] ?? 4

/** Running auctions first, then those to come, then the ended; within each the nearest in time first. */
export function findAuctions(filter: AuctionFilter, viewer?: Member) {
  // One status or several joined by commas: `1,3` becomes [1, 3]. An empty filter lets every
  // status through.
  const statuses = filter.status ? String(filter.status).split(',').map(Number) : undefined
  const now = clock.now()
  // The distance is absolute, so among ended auctions the latest to end comes first. `now` is read
  // once to keep the comparisons consistent during the sort.
  const remoteness = ({status, beginsAt, endsAt}: StoredAuction) =>
    Math.abs((status === notStarted ? beginsAt : endsAt) - now)
  return auctionsFor(viewer)
    .filter(
      auction =>
        matches(auction, auction.aucCode, filter) &&
        (!statuses || statuses.includes(auction.status)) &&
        (['assetAucStatus', 'marketAucStatus'] as const).every(
          key => !filter[key] || Number(filter[key]) === auction[key],
        ),
    )
    .sort((a, b) => stage(a) - stage(b) || remoteness(a) - remoteness(b))
}

/** Whoever is signed up sees the start price, premium or not. */
export function auctionRow(auction: StoredAuction, viewer?: Member): AuctionListItem {
  const {aucId, aucCode, assetAucStatus, aucMiniturnover, crowdNum} = auction
  return {
    ...summaryOf(auction),
    ...buyerFeeIn(auction.marketAucStatus, auction.marketServiceFeeRatio),
    aucId,
    aucCode,
    assetAucStatus,
    aucMiniturnover,
    crowdNum,
    unitPrice: priceFor(seesPrices(viewer, auction) || isSignedUp(aucId, viewer?.entId), auction.unitPrice),
    beginTime: timeText(auction.beginsAt),
    finishTime: timeText(auction.endsAt),
  }
}

/**
 * Before the start, `lastCountdownTime` includes the wait: an auction that begins in one hour and
 * runs for two gives one hour and three. While paused it stands still, as `timeLeft` then counts
 * from `pausedAt`.
 */
export const auctionRun = (auction: StoredAuction): AuctionRun => ({
  aucType: auction.aucType,
  regionName: regionText({province: auction.province, city: auction.yard.city}),
  preCountdownTime: Math.max(0, auction.beginsAt - clock.now()),
  lastCountdownTime: timeLeft(auction),
})

/** A result notice has the identifier of its auction. */
export function auctionDetail(auction: StoredAuction, viewer?: Member): AuctionDetail {
  // Takes out what must not reach the viewer as it is stored, above all the reserve price and the
  // seller's `offer`; the times return below as text. A new private field has to be taken out here
  // too, unless `detailOf` drops it.
  const {reservePrice, beginsAt, plannedEnd, endsAt, pausedAt, offer, listing, ...detail} = detailOf(auction, viewer)
  const sign = signOf(auction.aucId, viewer?.entId)
  // Where the seller chose several bids, only the first one's price is shown.
  const winner = auction.status === dealt ? winningBids(auction)?.[0] : undefined
  return {
    ...detail,
    ...auctionRow(auction, viewer),
    ...auctionRun(auction),
    ...buyerFeeIn(auction.marketAucStatus, auction.marketServiceFeeRatio),
    winnerPrice:
      winner && priceFor(seesPrices(viewer, auction) || isSignedUp(auction.aucId, viewer?.entId), winner.price),
    loginEntId: viewer?.entId,
    aucSubscribeFlag: subscribes(viewer, auction.goodsId),
    auctionSignDTO: sign && {
      signId: sign.signId,
      status: sign.status,
      count: sign.count,
      buyerDepositApplyRemark: sign.buyerDepositApplyRemark,
    },
    trdResultAnnouncementId: auction.status === unsold || auction.status === dealt ? auction.aucId : undefined,
    buyerDepositTypeStr: auction.buyerDepositType === MarginWay.offline ? '线下支付' : '线上支付',
    seasonEnddate: timeText(plannedEnd),
    auctionImgDTOS: auction.pictures,
    auctionVideoDTOList: auction.videos,
    auctionFileDTOS: auction.files,
  }
}
