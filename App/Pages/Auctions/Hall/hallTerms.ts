// What a hall says of its auction.

import type {Term} from '@/Components/Lot/terms'
import {type AuctionDetail, AuctionStatus} from '@/Service/records/auction'
import type {AucBidInfo, BidPushInfoDetail} from '@/Service/records/bidding'
import {BondType, type Price} from '@/Service/records/lot'
import type {Tone} from '@/Theme/Colors'
import {byCode, is} from '@/Utils/codes'
import {time2timestamp, timestamp2hms} from '@/Utils/dates'
import {yuan} from '@/Utils/format'
import {splitTime} from '@/Utils/timeLeft'
import {phrase, shown, withUnit} from '@/Utils/words'
import {isLive} from '../Detail/rules'

/** After any other push the hall reads its auction anew. */
export const bringsTimeLeft = (push: AucBidInfo, auction: AuctionDetail) =>
  push.toFinishTime > 0 && is(Number(push.aucRealStatus) || auction.status, AuctionStatus.bidding)

type StatusTag = {text: string; tone: Tone}

/**
 * A status without an entry is called ended by `statusTag`, so any new status in which the auction
 * still goes on needs one here.
 */
const statusTags: Record<number, StatusTag> = {
  [AuctionStatus.notStarted]: {text: '即将开始', tone: 'green'},
  [AuctionStatus.bidding]: {text: '竞拍中', tone: 'red'},
  [AuctionStatus.paused]: {text: '已暂停', tone: 'orange'},
  [AuctionStatus.closing]: {text: '待成交', tone: 'blue'},
}

export const statusTag = ({status}: AuctionDetail): StatusTag =>
  byCode(status, statusTags) ?? {text: '已结束', tone: 'gray'}

/** The band under the pictures. A running auction has no price until its `bids` are known. */
export function hallBand(auction: AuctionDetail, bids?: BidPushInfoDetail[]) {
  const {status, unitPrice, finishTime} = auction
  // Comes before any look at the bids, so the starting price stands even if some are passed.
  if (is(status, AuctionStatus.notStarted)) return {label: '起拍价', price: unitPrice}
  // The first bid is the top one; an empty or unknown list gives the starting price.
  const price = bids?.[0]?.price ?? unitPrice
  // An empty array is truthy and lets the fallback price through, while undefined bids hold it
  // back.
  if (isLive(auction)) return {label: '当前价', price: bids && price}
  const label = is(status, AuctionStatus.dealt) ? '成交价' : '当前价'
  // The word is that of the tag, so the band and the tag cannot disagree.
  return {label, price, word: statusTag(auction).text, time: phrase(finishTime, '结束')}
}

/** "26时5分9秒". */
function durationOf({beginTime, finishTime}: AuctionDetail) {
  // Either time missing gives an empty value instead of a meaningless length.
  if (!beginTime || !finishTime) return ''
  const {days, hours, minutes, seconds} = splitTime(time2timestamp(finishTime) - time2timestamp(beginTime))
  // Days are folded into the hours: 1 day and 2 hours give 1 × 24 + 2 = 26. Nothing is padded with
  // zeros.
  return `${days * 24 + hours}时${minutes}分${seconds}秒`
}

/**
 * Gives "¥5000" in the rows of terms, where the bid cells have the grouped form "¥1,200.00".
 */
const plain = (amount?: Price) => yuan(amount, {unformatted: true})

export function hallTerms(auction: AuctionDetail, overPrice?: number | string): Term[] {
  const {status, bidLadderSecond, bidLadderThird, buyerDeposit, aucFreeTime, delayTime} = auction
  // Rows whose `when` is false are left out by the reader of the list. The duration waits until
  // the auction is neither ahead nor bidding, so a paused one already has it. A margin of 10 reads
  // "10%" as a ratio and "¥10" as an amount, and is shown bare for any other bond type. The free
  // bidding time is in milliseconds: 300,000 reads "05分00秒".
  return [
    {label: '竞拍单号', value: auction.aucCode},
    {label: '开始时间', value: auction.beginTime},
    {label: '历时时长', value: durationOf(auction), when: !is(status, AuctionStatus.notStarted, AuctionStatus.bidding)},
    {label: '起拍价', value: plain(auction.unitPrice)},
    {label: '溢价率', value: `${overPrice || 0}%`},
    {label: '竞价阶梯', value: plain(auction.bidLadder)},
    {label: '竞价阶梯2', value: plain(bidLadderSecond), when: Boolean(bidLadderSecond)},
    {label: '竞价阶梯3', value: plain(bidLadderThird), when: Boolean(bidLadderThird)},
    {
      label: '保证金',
      value:
        byCode(auction.bondType, {
          [BondType.amount]: plain(buyerDeposit),
          [BondType.ratio]: withUnit(buyerDeposit, '%'),
        }) ?? shown(buyerDeposit),
    },
    {label: '自由竞价', value: aucFreeTime ? timestamp2hms(aucFreeTime) : ''},
    {label: '延时周期', value: delayTime ? `${delayTime}分` : '暂无'},
  ]
}

export const extensionRule =
  '若有竞买人在延时竞价周期中出价竞拍，那么该次拍卖时间在此次出价时间的基础上自动延长到一个延时周期，循环往复直到没有竟买人出价竞拍时，拍卖结束。'

/** The cells of a bid, in the order of `bidTitles`. */
export const bidCells = ({bidNum, price, gmtCreate, ladderPrice}: BidPushInfoDetail) => [
  `BD****${shown(bidNum).slice(-4)}`,
  yuan(price),
  shown(gmtCreate).slice(-8),
  shown(ladderPrice),
]

/**
 * The hall also uses these as the keys of its columns, so they must stay distinct and match the
 * cells in number and order.
 */
export const bidTitles = ['竞买号', '价格', '出价时间', '增价梯度']
