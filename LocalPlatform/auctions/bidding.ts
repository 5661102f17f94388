import {AucType, AuctionStatus} from '@/Service/records/auction'
import {bidTooLow} from '@/Service/records/limitedSale'
import {type Numeric, sumMoney, toThousandths} from '@/Utils/decimal'
import {clock, minute} from '../core/clock'
import {refuse} from '../core/refuse'
import {auctionChanged, timeLeft} from '../lots/auctionCourse'
import {bids, bidsOn, isSignedUp, type StoredAuction, signOf} from '../lots/auctions'

export const isSealed = ({aucType}: StoredAuction) => aucType !== AucType.open

export const isHeldByUnion = ({aucUnionStatus, aucUnionBelong}: StoredAuction) =>
  aucUnionStatus === 1 && aucUnionBelong === 1

/** The least that an enterprise may bid: a step above the leader, or in a sealed auction above its own last bid. */
export function nextPrice(auction: StoredAuction, entId?: number) {
  const toBeat = bidsOn(auction.aucId).find(bid => !isSealed(auction) || bid.entId === entId)
  return toBeat ? sumMoney([toBeat.price, auction.bidLadder]) : auction.unitPrice
}

/** All but the sign-up. */
export function checkBid(auction: StoredAuction, entId: number, price: number) {
  const {aucId, status, unitPrice, bidLadder} = auction
  if (status === AuctionStatus.notStarted) refuse('竞价尚未开始')
  if (status === AuctionStatus.paused) refuse('竞价已暂停')
  if (status !== AuctionStatus.bidding) refuse('竞价已结束')
  const made = bidsOn(aucId).filter(bid => bid.entId === entId).length
  if (auction.bidCountStatus === 1 && made >= Number(auction.bidCountStr)) refuse('出价次数已用完')
  if (!Number.isFinite(price) || price < unitPrice) refuse('出价不能低于起始价')
  if ((toThousandths(price) - toThousandths(unitPrice)) % toThousandths(bidLadder) !== 0) refuse('出价不符合秒杀阶梯')
  if (price < nextPrice(auction, entId)) {
    refuse(
      isSealed(auction) ? '出价必须高于您的上一次出价' : '出价必须高于当前最高价',
      auction.listing && {resCode: bidTooLow},
    )
  }
}

/** A bid within the last extension period starts that period anew. */
function extend(auction: StoredAuction) {
  const period = auction.delayTime * minute
  if (auction.delayStatus !== 1 || auction.remainDelayCount <= 0 || timeLeft(auction) >= period) return
  auction.endsAt = clock.now() + period
  auction.remainDelayCount -= 1
}

/** The bid is for the quantity that the enterprise signed up for. */
export function placeBid(auction: StoredAuction, entId: number, offered: Numeric) {
  clock.settle()
  const {aucId} = auction
  const price = Number(offered)
  if (!isSignedUp(aucId, entId)) refuse('请先报名并支付保证金')
  checkBid(auction, entId, price)
  const bid = {aucId, entId, price, count: signOf(aucId, entId)!.count, madeAt: clock.now()}
  bids.push(bid)
  extend(auction)
  auctionChanged(auction)
  return bid
}

export const extensionsMade = ({delayCount, remainDelayCount}: StoredAuction) => delayCount - remainDelayCount
