// What the page of a bidding lot of the direct-purchase market says, row by row.

import {asksMargin, margin, quantity, type Term} from '@/Components/Lot/terms'
import {AucType, type AuctionDetail, AuctionOf, BidPolicy, DealPrice} from '@/Service/records/auction'
import {byCode, is, isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {joined, shown} from '@/Utils/words'
import {delaysLeftTerm, deliveryTerms, ladderExplanation, posterOf, tradeTerms} from '../Detail/auctionTerms'
import type {CommonQuestion} from '../Detail/CommonQuestions'

/** The market shows the rows of goods, whatever it sells. */
const asGoods = (auction: AuctionDetail): AuctionDetail => ({...auction, assetAucStatus: AuctionOf.goods})

/**
 * These builders get a copy with the kind overridden, so the caller's auction keeps its own
 * `assetAucStatus`. Passing the auction directly would let an asset choose other rows.
 */
export const marketTradeTerms = (auction: AuctionDetail) => tradeTerms(asGoods(auction))
export const marketDeliveryTerms = (auction: AuctionDetail) => deliveryTerms(asGoods(auction))
export const marketPoster = (auction: AuctionDetail) => posterOf(asGoods(auction))

/**
 * Works on the auction as it is, not on the goods copy. The margin row goes away when `when` is
 * false, for an auction that asks for no margin.
 */
export const marketFigures = (auction: AuctionDetail): Term[] => [
  {label: '秒杀量', value: quantity(auction, auction.aucTurnover)},
  {label: '起订量', value: quantity(auction, auction.aucMiniturnover)},
  {label: '秒杀阶梯', value: yuan(auction.bidLadder), explain: ladderExplanation},
  {label: '保证金', value: margin(auction, auction.buyerDeposit), when: asksMargin(auction)},
]

/**
 * Only the first half of the phrase; the row adds "价成交" after it.
 */
const priceWords = {[DealPrice.average]: '平均', [DealPrice.highest]: '最高', [DealPrice.lowest]: '最低'}

/** `pushedDelays` are the extensions left by the last push. */
export function marketMainTerms(auction: AuctionDetail, pushedDelays?: number): Term[] {
  // Hides the row of the extension period when false. The row of extensions left is built by
  // `delaysLeftTerm`, without this flag.
  const extendable = isYes(auction.delayStatus)
  const policy = is(auction.bidPolicy, BidPolicy.normal) ? '正常出价' : '差异出价'
  // The chosen type counts only when `choosePriceStatus` is a yes. Status 2 with type 3 reads
  // "最高价成交" whatever the type, while status 1 with type 1 reads "平均价成交".
  const priceWord = isYes(auction.choosePriceStatus) ? byCode(auction.choosePriceType, priceWords) : '最高'
  // A limit that is switched on but blank reads as 0, giving "0次"; one that is switched off gives
  // "不限次".
  const bidLimit = isYes(auction.bidCountStatus) ? auction.bidCountStr || 0 : '不限'
  return [
    {label: '竞价单号', value: auction.aucCode},
    {label: '起始价', value: yuan(auction.unitPrice)},
    {
      label: '延时周期',
      value: `延期周期${auction.delayTime ? `${auction.delayTime}分钟` : '暂无'}`,
      when: extendable,
      explain: {
        title: '延期周期',
        message:
          '如果在秒杀结束前 1 分钟出价，秒杀结束时间会在当前时间基础上延长,卖家可设置最大延长次数，计时结束后秒杀结束',
      },
    },
    delaysLeftTerm(auction, pushedDelays),
    {
      label: '成交',
      value: joined('；', policy, auction.dealTypeStr, `${shown(priceWord)}价成交`),
      tag: isYes(auction.protectStatus) ? '已设保护价' : undefined,
    },
    {label: '拍卖', value: `${is(auction.aucType, AucType.open) ? '明竞；' : '暗竞；'}每人最多出价 ${bidLimit}次`},
  ]
}

export const marketQuestions: CommonQuestion[] = [
  {
    question: 'Q.如何参加竞价直采？',
    answer: '交易规则重点关注保证金规则和付款方式，保证金规则包含双方的保证金比例或金额、是否抵货款、验货和验票后的...',
  },
  {question: 'Q.保证金何时解冻？', answer: '如果报名后未出价或未竞价成功，保证金会在拍卖结果公布后解冻。'},
]
