// Buying a listing and supplying a purchase request.
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import type {Side} from '@/Service/records/common'
import {BidType} from '@/Service/records/lot'
import {NeedPay, OfferResult, type PriceCalculation} from '@/Service/records/spotDeal'
import {roundTo} from '@/Utils/decimal'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {sendLetter} from '../letters/letters'
import {checkMayTrade, purchaseToSupply} from '../lots/gates'
import {listingById} from '../lots/listings'
import {priceFor, seesPrices} from '../lots/lot'
import {purchaseById, type StoredPurchase} from '../lots/purchases'
import {addSupply} from '../lots/supplies'
import {type Deal, duesOf, listingDeal, purchaseDeal} from '../trade/deals'
import {checkDeal, orderPayableOf, placeOrder} from '../trade/orders'
import {madeBy} from './madeBy'

/**
 * The computed key picks one side's dues out of `duesOf`, so 'buy' reads the buyer's bond and fee
 * and 'sale' the seller's. Each figure goes through `priceFor` with the same `visible`, so the
 * amounts are shown or withheld together with the price they could be worked back from.
 */
function calculation(deal: Deal, side: Side, visible: boolean): PriceCalculation {
  const {amount, [side]: due} = duesOf(deal)
  return {
    presentPrice: priceFor(visible, deal.price),
    amountPrice: priceFor(visible, amount),
    bondPrice: priceFor(visible, due.bond),
    serviceFeePrice: priceFor(visible, due.fee),
    totalPrice: priceFor(visible, due.total),
  }
}

/**
 * Turns a checked deal into an order and tells the other party by letter. `side` is the member who
 * acts: it decides who gets the letter and whose payment `needPayStatus` speaks of.
 */
function place(deal: Deal, side: Side) {
  const order = placeOrder(deal)
  // The letter opens the recipient's own view, so a purchase leads the seller to SaleOrderDetail
  // and a supply leads the buyer to BuyOrderDetail.
  const [owner, route] =
    side === 'buy' ? ([deal.seller, 'SaleOrderDetail'] as const) : ([deal.buyer, 'BuyOrderDetail'] as const)
  sendLetter(owner, {
    title: '【订单通知】您有新的订单',
    content: `订单${order.trdOrderCode}已生成，请及时处理。`,
    routeLink: `${route}?params={id:${order.trdOrderId}}`,
  })
  return {trdOrderId: order.trdOrderId, needPayStatus: orderPayableOf(order, side) ? NeedPay.now : NeedPay.nothing}
}

/**
 * Records an offer on a price-range request, without placing an order or sending a letter here.
 * Too large a count comes back as a result code before anything is stored, while a price outside
 * the range is refused. Both ends count as inside: for 500 to 600, 500 and 600 pass and 499.99
 * does not. A request without a lower price starts at 0.
 */
function offerSupply({purId, leftCount, instPriceLow = 0, instPrice}: StoredPurchase, deal: Deal) {
  if (deal.count > leftCount) return {success: OfferResult.beyondOpenCount}
  checkDeal(deal)
  if (deal.price < instPriceLow || deal.price > instPrice) refuse('出价不在采购价格区间内')
  const {seller, price, count, deliverAddr, username} = deal
  addSupply({purId, entId: seller, supplyPrice: price, supplyCount: count, deliverAddr, username})
  return {success: OfferResult.saved}
}

answer(GoodsInStock.countPrice, ({member, body}) => {
  const listing = listingById(body.instId)
  return calculation(listingDeal(listing, member.entId, body.count), 'buy', seesPrices(member, listing))
})

answer(
  GoodsInStock.saveTrdOrder,
  ({member, body}) => {
    checkMayTrade(member, 'buy')
    const listing = listingById(body.bizId)
    return place(madeBy(member, listingDeal(listing, member.entId, body.count), body.deliverAddr), 'buy')
  },
  {right: 'buy:web:saveTrdOrder'},
)

answer(PurBuying.countPrice, ({member, body}) => {
  const purchase = purchaseById(body.purId)
  const deal = purchaseDeal(purchase, member.entId, body.count)
  // On a price-range request the member names the price, so it replaces the request's own, rounded
  // to two decimals as in saving, and is shown without asking `seesPrices`.
  return purchase.bidType === BidType.priceRange
    ? calculation({...deal, price: roundTo(body.price, 2)}, 'sale', true)
    : calculation(deal, 'sale', seesPrices(member, purchase))
})

answer(
  PurBuying.saveTrdOrder,
  ({member, body}) => {
    const purchase = purchaseToSupply(body.bizId, member)
    const deal = madeBy(member, purchaseDeal(purchase, member.entId, body.count), body.deliverAddr)
    // Both branches use the deal from `madeBy`, so an offer needs a delivery address just as an
    // order does.
    return purchase.bidType === BidType.priceRange
      ? offerSupply(purchase, {...deal, price: roundTo(body.price, 2)})
      : place(deal, 'sale')
  },
  {right: 'sale:web:purchaseSaveTrdOrder'},
)
