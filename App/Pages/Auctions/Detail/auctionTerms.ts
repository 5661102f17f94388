// What stays the same while an auction runs, row by row.

import type {Poster} from '@/Components/Lot/SharePoster'
import {
  asksMargin,
  buyerFee,
  deadlines,
  isBought,
  isOnline,
  isOwn,
  margin,
  marginWay,
  paymentLine,
  paymentWay,
  quantity,
  type Term,
  type Viewer,
  yesIfOne,
} from '@/Components/Lot/terms'
import {
  AucType,
  type AuctionDetail,
  AuctionStatus,
  BidPolicy,
  DealPrice,
  isAsset,
  MarginWay,
} from '@/Service/records/auction'
import {DeliveryType, DistributionType, type EntAndContact, PaymentType} from '@/Service/records/lot'
import {isPremium} from '@/Service/records/standing'
import {is, isYes} from '@/Utils/codes'
import {formatTimestamp} from '@/Utils/dates'
import {formatNum, yuan} from '@/Utils/format'
import {joined, phrase, shown, withUnit} from '@/Utils/words'
import {isSignedUp} from './rules'

const isGoods = (auction: AuctionDetail) => !isAsset(auction)
const takesOfflineMargin = (auction: AuctionDetail) => is(auction.buyerDepositType, MarginWay.offline)

const paidAtSignUp = (auction: AuctionDetail) =>
  is(auction.paymentType, PaymentType.fullAdvance) ? phrase(',报名支付比例', auction.buyerDeposit, '%') : ''

const quantities = (auction: AuctionDetail) => ({
  most: {label: '秒杀量', value: quantity(auction, auction.aucTurnover), when: isGoods(auction)},
  least: {label: '起订量', value: quantity(auction, auction.aucMiniturnover), when: isGoods(auction)},
})

/** How much of the seller the viewer is shown. Having bought goods brings the card, but a masked one. */
export function sellerView(auction: AuctionDetail, viewer: Viewer) {
  const earned = isAsset(auction) ? isBought(auction) : isSignedUp(auction) || isPremium(viewer)
  const open = earned || isOwn(auction, viewer)
  return {hasCard: open || isBought(auction), masked: !open}
}

export const ladderExplanation = {title: '秒杀阶梯', message: '每次出价时，据上一出价的最小加价幅度'}

export function figures(auction: AuctionDetail): Term[] {
  const {most, least} = quantities(auction)
  return [
    most,
    least,
    {
      label: '秒杀阶梯',
      value: `${formatNum(auction.bidLadder)}元`,
      explain: ladderExplanation,
    },
    {
      label: '买方保证金',
      value: margin(auction, auction.buyerDeposit),
      when: asksMargin(auction),
      tag: isGoods(auction) && takesOfflineMargin(auction) ? '可线下支付' : undefined,
    },
  ]
}

const priceRules: Record<number, string> = {
  [DealPrice.average]: '平均价；',
  [DealPrice.highest]: '最高价成交；',
  [DealPrice.lowest]: '最低价成交；',
}

/** `pushedDelays` are the extensions left by the last push. */
export function delaysLeftTerm(auction: AuctionDetail, pushedDelays?: number): Term {
  const delaysLeft = (is(auction.status, AuctionStatus.bidding) ? pushedDelays : undefined) ?? auction.remainDelayCount
  return {
    label: '延迟次数：',
    value: withUnit(delaysLeft, '次'),
    when: isYes(auction.delayStatus),
    explain: {title: '延迟次数', message: '当前可进行出价延期的次数'},
  }
}

export function mainTerms(auction: AuctionDetail, pushedDelays?: number): Term[] {
  const place = is(auction.distributionType, DistributionType.buyerCollects)
    ? joined('', auction.province, auction.city)
    : ''
  const priceRule = isYes(auction.choosePriceStatus) ? priceRules[auction.choosePriceType] : ''
  const bidLimit = isYes(auction.bidCountStatus) ? `${auction.bidCountStr || 0}次；` : '不限；'
  return [
    {
      label: '付款方式：',
      value: paymentLine(auction) + paidAtSignUp(auction),
      when: isGoods(auction) && isOnline(auction),
    },
    {label: '配送方式：', value: joined('；', auction.distributionTypeStr, place), when: isGoods(auction)},
    {
      label: '成交方式：',
      value: joined(
        '',
        is(auction.bidPolicy, BidPolicy.normal) ? '正常出价；' : '差异出价；',
        phrase(auction.dealTypeStr, '；'),
        priceRule,
      ),
      tag: isYes(auction.protectStatus) ? '已设保护价' : undefined,
      explain: {title: '保护价', message: '当买家出价低于卖家设置的保护价时则秒杀流拍，无法成交。'},
    },
    {label: '秒杀次数：', value: `${is(auction.aucType, AucType.open) ? '明拍；' : '暗拍；'} ${bidLimit}`},
    {
      label: '延期周期：',
      value: auction.delayTime ? `${auction.delayTime}分钟/次` : '暂无',
      when: isYes(auction.delayStatus),
      explain: {title: '延期周期', message: '延时周期内，若有用户出价，以出价时间为起点进入设定的延时竞价周期。'},
    },
    delaysLeftTerm(auction, pushedDelays),
    {label: '自由竞价：', value: formatTimestamp(auction.aucFreeTime ?? 0)},
  ]
}

export function tradeTerms(auction: AuctionDetail): Term[] {
  const {most, least} = quantities(auction)
  return [
    most,
    {label: '起始价', value: `${formatNum(auction.unitPrice)}元${phrase('/', auction.unitName)}`},
    least,
    {label: '秒杀阶梯', value: yuan(auction.bidLadder)},
    {label: '计量单位', value: auction.unitName, when: isGoods(auction)},
    {label: '秒杀方式', value: is(auction.aucType, AucType.open) ? '明竞' : '暗竞'},
    {label: '秒杀时间', value: joined('-', auction.beginTime, auction.seasonEnddate)},
  ]
}

export const deliveryTerms = (auction: AuctionDetail): Term[] => [
  {label: '交收方式:', value: auction.deliveryTypeStr},
  {label: '计重方式:', value: auction.weightTypeStr, when: isGoods(auction)},
  {label: '配送方式:', value: auction.distributionTypeStr, when: isGoods(auction)},
  {label: '发票方式:', value: auction.receiptTypeStr},
  {label: '备注:', value: auction.remake},
]

/** The direct-purchase market names the buyer's fee in the place of the seller's. */
export function contractTerms(auction: AuctionDetail, onExplainMargin: () => unknown, {inMarket = false} = {}): Term[] {
  const {payment, delivery, invoice} = deadlines(auction, {bare: true})
  const onPlatform = !is(auction.deliveryType, DeliveryType.offline)
  return [
    {label: '付款方式', value: paymentWay(auction) + (inMarket ? '' : paidAtSignUp(auction)), when: isOnline(auction)},
    {label: '保证金方式', value: marginWay(auction)},
    {
      label: '买方保证金方式',
      value: auction.buyerDepositTypeStr,
      when: takesOfflineMargin(auction),
      link: '查看说明',
      onPress: onExplainMargin,
    },
    {label: '保证金抵货款', value: yesIfOne(auction.bondDeductGoodsStatus)},
    {label: '卖方服务费由买方承担', value: yesIfOne(auction.sellerServiceFeeStatus), when: !inMarket},
    {label: '买方服务费', value: buyerFee(auction), when: inMarket},
    payment,
    {...delivery, when: onPlatform},
    {...invoice, when: onPlatform},
    {label: '支持电子签', value: auction.esignTypeStr},
  ]
}

export function posterOf(auction: AuctionDetail, seller?: EntAndContact): Poster {
  const {most, least} = quantities(auction)
  return {
    cover: auction.auctionImgDTOS?.[0]?.filePath,
    name: joined('', auction.catName, auction.goodsName),
    price: shown(auction.unitPrice),
    afterPrice: isGoods(auction) ? `起${phrase('/', auction.unitName)}` : '',
    notes: isGoods(auction) ? [`起拍量 ${least.value}`, `秒杀量 ${most.value}`] : [],
    owner: seller?.entGeneralName ? auction.entName : undefined,
  }
}
