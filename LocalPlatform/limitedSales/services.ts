/*
 * Answers the screens of the limited-time sales: the list, the detail, the amounts to pay and the
 * two ways to bid. Requests for one sale go through `saleFor`, which settles what an id means and
 * whether the viewer may see it. A first bid goes through `signAndBid` and is made after payment,
 * while a later one is placed directly.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Limit} from '@/Service/endpoints/Limit'
import {hasResult, MarginWay} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {SaleResult} from '@/Service/records/limitedSale'
import {lotWithdrawn} from '@/Service/records/lot'
import {roundTo} from '@/Utils/decimal'
import {extensionsMade, placeBid} from '../auctions/bidding'
import {clock} from '../core/clock'
import {answer, answerTwins} from '../core/handlers'
import {pageOf} from '../core/paging'
import {refuse} from '../core/refuse'
import {hasWon} from '../lots/auctionCourse'
import {isShownTo, isSignedUp, limitedSales, type StoredAuction, saleOn} from '../lots/auctions'
import {auctionDetail, auctionRun} from '../lots/auctionViews'
import {checkMayTrade} from '../lots/gates'
import {listingRow} from '../lots/listings'
import {enterprise, type Member} from '../members/members'
import {payInfoOf} from '../money/payInfo'
import {signUpAmounts} from '../signUps/signUps'
import {signAndBid} from './sales'

/** By its own `aucId`, or by its listing's `instId`, which a search result calls `bizId`. */
function saleFor(viewer: Member | undefined, id: Id) {
  // An `aucId` is tried first, so it wins should a number fit both.
  const sale = limitedSales.find(({aucId}) => aucId === Number(id)) ?? saleOn(Number(id))
  // A sale hidden from the viewer gets the same refusal as one that does not exist.
  if (!sale || !isShownTo(viewer, sale)) refuse('该商品已下架', {errorCode: lotWithdrawn})
  return sale
}

function resultFor({entId}: Member, sale: StoredAuction) {
  // Undefined means there is nothing to tell: no result yet, or the viewer never signed up.
  if (!hasResult(sale.status) || !isSignedUp(sale.aucId, entId)) return undefined
  return hasWon(sale, entId) ? SaleResult.won : SaleResult.lost
}

answer(Limit.getGoodsInstCenterList, ({body, query, member}) => {
  // Sorted by distance from now in either direction: a sale ending in 3 hours comes before one
  // ending in 5, and one that ended 2 days ago before one that ended 3 days ago.
  const rows = limitedSales
    .filter(sale => sale.listing.status === Number(body.status) && isShownTo(member, sale))
    .sort((a, b) => Math.abs(a.endsAt - clock.now()) - Math.abs(b.endsAt - clock.now()))
    .map(sale => ({
      ...listingRow(sale.listing, member),
      regionName: auctionRun(sale).regionName,
      isWinner: resultFor(member, sale),
      entName: sale.entName,
      entLogo: enterprise(sale.entId).entLogoUrl,
    }))
  return pageOf(rows, query)
})

// A sign-up that is not paid is none yet.
answerTwins(GoodsInStock.getInstAucDetail, Anon.getInstAucDetail, ({id, viewer}) => {
  const sale = saleFor(viewer, id)
  // The sign-up is taken out here so that it can be put back only for a viewer who is signed up.
  // Despite its name, `remainDelayCount` then carries the extensions already made.
  const {auctionSignDTO, ...detail} = auctionDetail(sale, viewer)
  return {
    ...detail,
    auctionSignDTO: isSignedUp(sale.aucId, viewer?.entId) ? auctionSignDTO : undefined,
    remainDelayCount: extensionsMade(sale),
  }
})

// A missing or unreadable count is reckoned as 0, and the price is rounded to two decimals first.
answer(GoodsInStock.goodsInstAucCountPrice, ({body, member}) =>
  signUpAmounts(saleFor(member, body.instId), Number(body.count) || 0, MarginWay.online, roundTo(body.price, 2)),
)

/**
 * Both ways of bidding ask for the same right.
 */
const forBidders = {right: 'buy:web:goodsInstAucPurchaseSignAndBid'} as const

// Places no bid yet: it answers with what is to be paid, and the bid follows on payment if it is
// still high enough.
answer(
  GoodsInStock.signAndBid,
  ({body, member}) => {
    checkMayTrade(member, 'buy')
    return payInfoOf(signAndBid(saleFor(member, body.aucId), member.entId, Number(body.actPrice)))
  },
  forBidders,
)

// Bids at once and leads to no payment, unlike `signAndBid`.
answer(
  GoodsInStock.goodsInstAucBid,
  ({body, member}) => {
    placeBid(saleFor(member, body.aucId), member.entId, body.price)
    return {result: true}
  },
  forBidders,
)
