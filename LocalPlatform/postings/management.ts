// The owner's lists of postings, and what the buttons of their cards do.

import type {Endpoint} from '@/Service/endpoint'
import {Auction} from '@/Service/endpoints/Auction'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {OfferStatus} from '@/Service/records/auction'
import type {PageResult} from '@/Service/records/common'
import {ListingStatus} from '@/Service/records/listing'
import {BidType} from '@/Service/records/lot'
import {
  bidInForce,
  type OwnPosting,
  type PostingFilter,
  type StatusCount,
  Withdrawal,
} from '@/Service/records/ownPosting'
import {postingKeys} from '@/Service/records/posting'
import {PurchaseStatus} from '@/Service/records/purchase'
import type {RightCode} from '@/Service/records/rightCodes'
import {isMainAccount} from '@/Service/records/standing'
import {is} from '@/Utils/codes'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {holds, pageOf, sorted, within} from '../core/paging'
import {refuse} from '../core/refuse'
import {removeFrom} from '../core/store'
import {breachByWithdrawal} from '../disputes/breaches'
import {auctionChanged} from '../lots/auctionCourse'
import {anyLiveAuction, auctions, bidsOn, type StoredAuction, saleOn} from '../lots/auctions'
import {listings} from '../lots/listings'
import {owns, type StoredSpot} from '../lots/lot'
import {purchases} from '../lots/purchases'
import {enterprise, type Member} from '../members/members'
import {isFairDeadline} from './choices'
import {checkStatus, depositOf, hasExpired, newDraft, refund, reviewPosting, takeRequestOff} from './course'
import {draft, type Kind, ownPosting, type Posted, postingKinds} from './kinds'
import {comersTo, offerSection, ownView, signUpsFor} from './views'

const {listing, auction, purchase} = postingKinds

function passes(kind: Kind, row: OwnPosting, filter: PostingFilter) {
  const exact = ['status', 'bidType', 'aucType', 'marketInstStatus', 'marketAucStatus'] as const
  const searched = [postingKeys[kind.name].code, 'goodsName', 'projectName', 'username'] as const
  return (
    exact.every(key => !filter[key] || is(row[key], filter[key])) &&
    searched.every(key => holds(filter[key], row[key] ?? '')) &&
    within((kind === auction ? row.beginTime : row.gmtCreate) ?? '', filter.beginTime, filter.finishTime)
  )
}

function answerList(
  kind: Kind,
  list: Endpoint<PageResult<OwnPosting>, unknown[], PostingFilter>,
  counts: Endpoint<StatusCount[], unknown[]>,
  right: RightCode,
) {
  const own = (member: Member) => kind.lots.filter(lot => owns(member, lot)).toReversed()
  answer(
    list,
    ({member, body, query}) => {
      const rows = own(member).map(lot => ownView(kind, lot))
      return pageOf(
        sorted(
          rows.filter(row => passes(kind, row, body)),
          query,
        ),
        query,
      )
    },
    {right},
  )
  answer(
    counts,
    ({member}) => {
      const lots = own(member)
      const tabs = kind.statusTexts.map(([status, statusStr]) => ({
        status,
        statusStr,
        statusCount: lots.filter(lot => lot.status === status).length,
      }))
      return [{status: 0, statusStr: '全部', statusCount: lots.length}, ...tabs]
    },
    {right},
  )
}

answerList(listing, GoodsInst.getGoodsInstList, GoodsInst.getGoodsInstStatusCount, 'sale:listManager')
answerList(auction, Auction.getAuctionList, Auction.getAuctionStatusCount, 'sale:offerAuctionManager')
answerList(purchase, PurBuying.getPurchaseList, PurBuying.getPurchaseStatusCount, 'buy:purchaseOnShelfManage')

type Deed<Data> = (kind: Kind, lot: Posted, member: Member) => Data

/** Answers endpoints whose path names one of the member's postings. */
const actingOn =
  (kind: Kind) =>
  <Data>(line: Endpoint<Data, unknown[]>, right: RightCode, deed: Deed<NoInfer<Data>>) =>
    answer(line, ({member, values}) => deed(kind, ownPosting(kind, member, values[0]), member), {right})

const copy: Deed<unknown> = (kind, lot, member) => {
  const copied = newDraft(kind, member, lot)
  if (copied.offer) Object.assign(copied.offer.written, offerSection(kind, lot))
  kind.lots.push(copied)
}

const remove: Deed<unknown> = (kind, lot) => {
  const untouched = kind === listing && lot.status === ListingStatus.offSale && lot.leftCount === lot.instCount
  if (!untouched) checkStatus(lot, draft, kind.unpaid)
  refund(kind, lot)
  removeFrom(kind.lots, lot)
}

const verdict =
  (passed: boolean): Deed<unknown> =>
  (kind, lot, member) => {
    if (!isMainAccount(member)) refuse('仅主账号可审核')
    reviewPosting(kind, lot, passed)
  }

const move =
  (from: number, to: number): Deed<unknown> =>
  (_, lot) => {
    checkStatus(lot, from)
    lot.status = to
  }

const cancelReview: Deed<unknown> = (kind, ...rest) => move(kind.review!.status, kind.review!.cancelled)(kind, ...rest)

const askWithdrawal: Deed<{resultNum: number}> = (_, lot) => ({
  resultNum: signUpsFor(lot) > 0 ? Withdrawal.breach : Withdrawal.free,
})

/** Once someone has signed up, withdrawing costs the owner its margin. */
const withdraw =
  (from: number, to: number): Deed<unknown> =>
  (kind, lot, member) => {
    move(from, to)(kind, lot, member)
    const deposit = depositOf(kind, lot)
    if (deposit && signUpsFor(lot) > 0) breachByWithdrawal(lot, comersTo(lot), deposit)
    else refund(kind, lot)
    if (lot.offer) auctionChanged(lot as StoredAuction)
  }

const putBack =
  (from: number): Deed<unknown> =>
  (kind, lot, member) => {
    const onShelfTime = timeText()
    if (lot.bidType === BidType.limitedTime) refuse('限时抢购不可重新上架')
    if (hasExpired({...(lot as StoredSpot), onShelfTime})) refuse('已过有效期，请复制后重新发布')
    move(from, kind.paid)(kind, lot, member)
    lot.onShelfTime = onShelfTime
  }

const onListing = actingOn(listing)
onListing(GoodsInst.getSaleGoodsInst, 'sale:listManager:getGoodsInst', ownView)
onListing(GoodsInst.copyGoodsInst, 'sale:listManager:goodsInstCopyGoodsInst', copy)
onListing(GoodsInst.deleteGoodsInst, 'sale:listManager:goodsInstDeleteGoodsInst', remove)
onListing(GoodsInst.reviewPass, 'sale:listManager:goodsInstReviewPass', verdict(true))
onListing(GoodsInst.reviewReject, 'sale:listManager:goodsInstReviewReject', verdict(false))
onListing(GoodsInst.cancelReview, 'sale:listManager:goodsInstCancelReview', cancelReview)
onListing(GoodsInst.checkCancelOnShelfAuc, 'sale:listManager:goodsInstOffSale', askWithdrawal)
onListing(GoodsInst.offSale, 'sale:listManager:goodsInstOffSale', withdraw(ListingStatus.onSale, ListingStatus.offSale))
onListing(GoodsInst.onSale, 'sale:listManager:goodsInstOnSale', putBack(ListingStatus.offSale))
onListing(GoodsInst.checkBeginTime, 'sale:listManager:getGoodsInstAucPayInfo', (_, lot) =>
  isFairDeadline(lot.expiryDate) ? {result: true} : refuse('截止时间已过，请复制后重新发布'),
)

const onOffer = actingOn(auction)
onOffer(GoodsInst.getSaleAuction, 'sale:offerAuctionManager:getAuction', ownView)
onOffer(Auction.copyAuction, 'sale:offerAuctionManager:copyAuction', copy)
onOffer(Auction.deleteAuction, 'sale:offerAuctionManager:deleteAuction', remove)
onOffer(Auction.reviewPass, 'sale:offerAuctionManager:aucReviewPass', verdict(true))
onOffer(Auction.reviewReject, 'sale:offerAuctionManager:aucReviewReject', verdict(false))
onOffer(Auction.cancelAdminReview, 'sale:offerAuctionManager:cancelAdminReview', cancelReview)
onOffer(
  Auction.cancelReview,
  'sale:offerAuctionManager:aucCancelReview',
  withdraw(OfferStatus.inPlatformReview, OfferStatus.reviewCancelled),
)
onOffer(Auction.checkCancelOnShelfAuc, 'sale:offerAuctionManager:checkCancelOnShelfAuc', askWithdrawal)
onOffer(
  Auction.cancelOnShelfAuc,
  'sale:offerAuctionManager:cancelOnShelfAuc',
  withdraw(OfferStatus.notStarted, OfferStatus.withdrawn),
)
onOffer(Auction.reviewRemakeDetail, 'sale:offerAuctionManager:aucReviewRemakeDetail', (_, {posting}) => ({
  reviewRemake: posting.reviewRemake,
}))

const onPurchase = actingOn(purchase)
onPurchase(PurBuying.copyPurchase, 'buy:purchaseOnShelfManage:copyPurchase', copy)
onPurchase(PurBuying.deletePurchase, 'buy:purchaseOnShelfManage:deletePurchase', remove)
onPurchase(PurBuying.offSale, 'buy:purchaseOnShelfManage:purchaseOffSale', (_, request) => {
  checkStatus(request, PurchaseStatus.published)
  takeRequestOff(request)
})

// Of each bidder only the best bid is in force.
answer(
  GoodsInst.bidResult,
  ({member, body, query}) => {
    const {instId} = ownPosting(listing, member, body.aucCode)
    const bids = bidsOn(saleOn(instId)?.aucId)
    const rows = bids.map(({entId, price, count, madeAt}, place) => ({
      ...{signCode: `BM${instId}${entId}`, entName: enterprise(entId).entName, bidTime: timeText(madeAt), price, count},
      status: bids.findIndex(bid => bid.entId === entId) === place ? bidInForce : '失效',
    }))
    return pageOf(rows, query)
  },
  {right: 'sale:listManager:goodsInstAucbidResult'},
)

function takeOff(lot: StoredAuction) {
  lot.status = OfferStatus.takenOff
  refund(auction, lot)
  auctionChanged(lot)
}

/** Of a member who leaves the platform. */
export function clearMarketOf(entId: number) {
  const {inPlatformReview, notStarted, bidding, paused} = OfferStatus
  const own = (lot: Posted) => lot.entId === entId
  for (const lot of auctions.filter(own))
    if (is(lot.status, inPlatformReview, notStarted, bidding, paused)) takeOff(lot)
  for (const lot of listings.filter(own)) if (is(lot.status, ListingStatus.onSale)) lot.status = ListingStatus.offSale
  for (const lot of purchases.filter(own)) {
    if (is(lot.status, PurchaseStatus.published)) lot.status = PurchaseStatus.withdrawn
  }
}

offer('Publishing', 'Take an auction off the market, as the administrator', {
  ...anyLiveAuction,
  among: () => anyLiveAuction.among().filter(lot => !lot.listing),
  buttons: {'Take off': takeOff},
})
