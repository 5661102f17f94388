// A deal is who buys how much from whom on which terms, whatever kind of lot it comes from, and what each side owes.

import {AuctionOf, DealPrice, MarginWay} from '@/Service/records/auction'
import {BizType} from '@/Service/records/common'
import {type AgreedTerms, ReceiptKind} from '@/Service/records/dealTerms'
import type {BankType} from '@/Service/records/funds'
import {BondType, Channel, DeliveryType, PaymentType} from '@/Service/records/lot'
import {isYes} from '@/Utils/codes'
import {type Numeric, roundTo, sumMoney, sumQuantities} from '@/Utils/decimal'
import {winningBids} from '../lots/auctionCourse'
import type {StoredBid} from '../lots/auctions'
import {type StoredAuction, signOf} from '../lots/auctions'
import {receiptTypeOf} from '../lots/codeLists'
import type {StoredListing} from '../lots/listings'
import {buyerFeeIn, detailOf, type StoredLot, type StoredSpot} from '../lots/lot'
import type {StoredPurchase} from '../lots/purchases'
import {purseOf} from '../money/accounts'
import {heldOf, type Payable, payableOf} from '../money/payables'
import {signUpAmounts} from '../signUps/signUps'
import {percentOf, priceOf} from './sums'

export type Deal = {
  bizType: number
  bizId: number
  channel: number
  /** The `entId` of each side. */
  buyer: number
  seller: number
  /** Where the seller is paid, if it has accounts at both banks and prefers one. */
  sellerBank?: BankType
  price: number
  count: number
  terms: AgreedTerms
  deliverAddr: string
  username?: string
  /** In percent, where the buyer pays another fee than the usual one. */
  buyerFeeRatio?: number
  /** The lot whose `leftCount` it lowers. */
  stock?: StoredSpot
  /** The margin or advance that an auction's winner gave at sign-up, online or offline, and its sum. */
  signUpMargin?: Payable
  paidAtSignUp?: number
  marginPaidOffline?: boolean
}

/** Percent of the goods' price, from each side. Trades that are settled offline are free. */
export const usualFeeRatio = 0.1

// biome-ignore format: a list of names
const takenOver = [
  'goodsName', 'catName', 'coverImgUrl', 'unitName', 'taxPriceFlag', 'projectName', 'remake',
  'paymentType', 'paymentTypeStr', 'inspectGoodsRatio', 'inspectTicketRatio', 'advancePayTime',
  'bondType', 'bondTypeStr', 'buyerDeposit', 'sellerDeposit', 'bondDeductGoodsStatus',
  'sellerServiceFeeStatus', 'sellerServiceFeeStatusStr', 'paymentDate', 'deliverDate', 'inspectticketDate',
  'esignType', 'esignTypeStr', 'deliveryType', 'deliveryTypeStr', 'distributionType', 'distributionTypeStr',
  'weightTypeStr', 'receiptTypeStr',
] as const

function termsOf(lot: StoredLot & Partial<AgreedTerms>): AgreedTerms {
  const detail = detailOf<StoredLot>(lot)
  const {assetAucStatus = AuctionOf.goods, buyerDepositType = MarginWay.online, buyerDepositDesc = ''} = lot
  const {marketChangeStatus = 2, marketChangeLimitStatus = 2, marketChangeNum = 0} = lot
  return {
    ...(Object.fromEntries(takenOver.map(key => [key, detail[key]])) as Pick<AgreedTerms, (typeof takenOver)[number]>),
    receiptType: receiptTypeOf(lot.receiptTypeStr),
    assetAucStatus,
    buyerDepositType,
    buyerDepositTypeStr: buyerDepositType === MarginWay.online ? '线上支付' : '线上或线下支付',
    buyerDepositDesc,
    marketChangeStatus,
    marketChangeLimitStatus,
    marketChangeNum,
    marketServiceFeeTypeStr: '%',
  }
}

export const sellerBankOf = ({seller, sellerBank}: Deal) => purseOf(seller, sellerBank).bankType

export const onLot = (lot: StoredLot) => ({
  terms: termsOf(lot),
  deliverAddr: lot.stockAddrStr + lot.stockAddrDetail,
})

/** At the price of the ladder's step that the quantity reaches. */
function onSpot(lot: StoredSpot, quantity: Numeric) {
  const count = roundTo(quantity, 3)
  const price = lot.ladder.findLast(step => count >= step.overCount)?.price ?? lot.instPrice
  return {...onLot(lot), stock: lot, channel: lot.marketInstStatus, count, price}
}

export const listingDeal = (listing: StoredListing, buyer: number, count: Numeric): Deal => ({
  ...onSpot(listing, count),
  bizType: BizType.listing,
  bizId: listing.instId,
  buyer,
  seller: listing.entId,
  buyerFeeRatio: buyerFeeIn(listing.marketInstStatus).marketServiceFeeRatio || undefined,
})

export const purchaseDeal = (purchase: StoredPurchase, seller: number, count: Numeric): Deal => ({
  ...onSpot(purchase, count),
  channel: Channel.mall,
  bizType: BizType.purchase,
  bizId: purchase.purId,
  buyer: purchase.entId,
  seller,
})

/** The one price of all winners, where the auction's rules ask for one. */
function commonPrice({choosePriceStatus, choosePriceType}: StoredAuction, winners: StoredBid[]) {
  if (!isYes(choosePriceStatus)) return undefined
  const prices = winners.map(bid => bid.price)
  if (choosePriceType === DealPrice.highest) return Math.max(...prices)
  if (choosePriceType === DealPrice.lowest) return Math.min(...prices)
  const total = sumMoney(winners.map(bid => priceOf(bid.price, bid.count)))
  return roundTo(total / sumQuantities(winners.map(bid => bid.count)), 2)
}

/** One for each winner. */
export function auctionDeals(auction: StoredAuction) {
  const winners = winningBids(auction) ?? []
  return winners.map(bid => auctionDeal(auction, {...bid, price: commonPrice(auction, winners) ?? bid.price}))
}

function auctionDeal(auction: StoredAuction, {aucId, entId, price, count}: StoredBid): Deal {
  const sign = signOf(aucId, entId)
  const signUpMargin = payableOf('signUp', aucId, entId)
  const marginPaidOffline = sign?.marginWay === MarginWay.offline
  return {
    ...onLot(auction),
    bizType: BizType.auction,
    bizId: aucId,
    channel: auction.marketAucStatus,
    stock: auction.listing,
    buyer: entId,
    seller: auction.entId,
    price,
    count,
    ...(sign?.deliverAddr && {deliverAddr: sign.deliverAddr}),
    buyerFeeRatio:
      buyerFeeIn(auction.marketAucStatus, auction.marketServiceFeeRatio).marketServiceFeeRatio || undefined,
    signUpMargin,
    paidAtSignUp: marginPaidOffline
      ? signUpAmounts(auction, sign.count, sign.marginWay).bondPrice
      : signUpMargin && heldOf(signUpMargin),
    marginPaidOffline,
  }
}

/** The same deal once more, without what was taken from a lot or given at a sign-up. */
export function dealLike(deal: Deal): Deal {
  const {bizType, bizId, channel, buyer, seller, sellerBank, price, count, terms, deliverAddr, buyerFeeRatio} = deal
  return {bizType, bizId, channel, buyer, seller, sellerBank, price, count, terms, deliverAddr, buyerFeeRatio}
}

/** The goods are paid by an advance, not bill by bill. */
export const isPrepaid = ({terms}: Deal) => terms.paymentType >= PaymentType.fullAdvance

export const isInvoicedOffline = ({terms}: Deal) => terms.receiptType === ReceiptKind.offline

/** There the buyer alone pays a fee, which is billed apart from the order. */
export const isDirectPurchase = ({channel}: Deal) => channel === Channel.directPurchase

/** What the buyer of such a deal pays with each bill, once its goods have arrived. */
export const billedFeeOf = (deal: Deal, goodsPrice: number) =>
  isDirectPurchase(deal) ? percentOf(goodsPrice, deal.buyerFeeRatio) : 0

export const feeRatioOf = (deal: Deal) =>
  deal.terms.deliveryType === DeliveryType.online && !isDirectPurchase(deal) ? usualFeeRatio : 0

export const buyerFeeOf = (deal: Deal) =>
  percentOf(priceOf(deal.price, deal.count), deal.buyerFeeRatio ?? feeRatioOf(deal))

const marginOf = ({terms, price, count}: Deal, deposit: number) =>
  terms.bondType === BondType.amount ? deposit : percentOf(priceOf(price, count), deposit)

/** What is paid in advance before there is a contract: at an auction's sign-up, and with the order. */
export function firstAdvanceOf({terms: {paymentType, buyerDeposit}, price, count}: Deal) {
  const amount = priceOf(price, count)
  if (paymentType === PaymentType.fullAdvance) return amount
  return paymentType === PaymentType.amountAdvance ? Math.min(buyerDeposit, amount) : percentOf(amount, buyerDeposit)
}

function buyerBondOf(deal: Deal) {
  if (deal.marginPaidOffline && !isPrepaid(deal)) return 0
  const whole = isPrepaid(deal) ? firstAdvanceOf(deal) : marginOf(deal, deal.terms.buyerDeposit)
  return Math.max(sumMoney([whole, -(deal.paidAtSignUp ?? 0)]), 0)
}

/** What each side pays on the order. The buyer's `bond` is its margin or its advance. */
export function duesOf(deal: Deal) {
  const amount = priceOf(deal.price, deal.count)
  const due = (bond: number, ...fees: number[]) => ({bond, fee: sumMoney(fees), total: sumMoney([bond, ...fees])})
  const buyerFee = isDirectPurchase(deal) ? 0 : buyerFeeOf(deal)
  const feePaid = deal.signUpMargin?.lines.fee ?? 0
  const sellerFee = percentOf(amount, feeRatioOf(deal))
  const borneByBuyer = deal.terms.sellerServiceFeeStatus === 1 ? sellerFee : 0
  // An auction's seller gave its margin when it published the lot.
  const sellerBond = deal.bizType === BizType.auction ? 0 : marginOf(deal, deal.terms.sellerDeposit)
  return {
    amount,
    buy: due(buyerBondOf(deal), buyerFee, -Math.min(feePaid, buyerFee), borneByBuyer),
    sale: due(sellerBond, sellerFee, -borneByBuyer),
  }
}
