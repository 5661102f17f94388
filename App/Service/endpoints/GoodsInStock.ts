/*
 * Declares the calls for browsing spot listings and purchase requests, pricing and ordering them,
 * opening a negotiation and bidding in limited sales. The two hall lists use `postSecond` and take
 * the page query first and the filter second, so their template says `{?1}`; the contract lists
 * take the filter first and say `{?2}`, and callers cannot be copied between them. Listing orders
 * go through `goodsInstPurchase`, purchase requests through `purchase`, and limited sales through
 * `goodsInstAucPurchase`. `getPurchaseDetail` and `getPurchaseDetailNew` both take a `purId`, but
 * put it in different places in the URL and answer with different record types.
 */
import type {Outcome} from '@/Service/records/common'
import type {LimitedSale, OpeningBid, SaleBid, SaleQuote} from '@/Service/records/limitedSale'
import type {Amounts} from '@/Service/records/lot'
import type {PayInfo} from '@/Service/records/pay'
import type {Numeric} from '@/Utils/decimal'
import {once, post, postBare, postSecond} from '../endpoint'
import type {Id, PageQuery, PageResult} from '../records/common'
import type {GoodsInst, ListingRow} from '../records/listing'
import type {SpotFilter} from '../records/lot'
import type {ListingOpening} from '../records/negotiation'
import type {OwnPosting} from '../records/ownPosting'
import type {Purchase, PurchaseRow} from '../records/purchase'
import type {PlacedOrder, PriceCalculation, SpotOrder} from '../records/spotDeal'

/** The spot market and the purchase-request hall. */
export const GoodsInStock = {
  getGoodsInstCenterList: postSecond<PageResult<ListingRow>, [query: PageQuery, filter: SpotFilter]>(
    'tradeUrl',
    'goodsInst/getGoodsInstCenterList{?1}',
  ),
  getPurchaseList: postSecond<PageResult<PurchaseRow>, [query: PageQuery, filter: SpotFilter]>(
    'tradeUrl',
    'purchase/listPurchaseForCenter{?1}',
  ),
  getGoodsInstDetail: postBare<GoodsInst, [query: {instId: Id}]>('tradeUrl', 'goodsInst/getGoodsInstDetail{?1}'),
  getPurchaseDetail: postBare<OwnPosting, [purId: Id]>('tradeUrl', 'purchase/getPurchase/{1}'),
  saveTrdOrder: once('下单', post<PlacedOrder, [order: SpotOrder]>('tradeUrl', 'goodsInstPurchase/saveTrdOrder'), {
    // Keeps just `bizId` from the order, so two orders with the same `bizId` but different
    // quantities or terms produce equal objects: `bizId` 7 gives `{bizId: 7}` in both cases.
    // `sendGoodsInstComm` selects `instId` instead, because its argument is a listing offer and
    // not an order. Unlike this function, the `list` value beside it is fixed and does not depend
    // on the order passed in. The selector destructures its argument, so it needs an order object;
    // undefined would throw here.
    of: ({bizId}) => ({bizId}),
    list: {name: 'OrderManagement'},
  }),
  purchaseSaveTrdOrder: post('tradeUrl', 'purchase/saveTrdOrder'),
  fixedTrdOrder: postBare('tradeUrl', 'goodsInstPurchase/fixedTrdOrder/{1}'),
  purchaseFixedTrdOrder: postBare('tradeUrl', 'purchase/fixedTrdOrder/{1}'),
  countPrice: post<PriceCalculation, [wanted: {count: Numeric; instId: Id}]>(
    'tradeUrl',
    'goodsInstPurchase/countPrice',
  ),
  purchaseCountPrice: post('tradeUrl', 'purchase/countPrice'),
  sendGoodsInstComm: once(
    '洽谈',
    post<unknown, [offer: ListingOpening]>('tradeUrl', 'buyerGoodsInstComm/sendGoodsInstComm'),
    {of: ({instId}) => ({instId}), list: {name: 'BuyNegotiation'}},
  ),
  getInstAucDetail: postBare<LimitedSale, [id: Id]>('tradeUrl', 'goodsInstAucPurchase/getInstAucDetail/{1}'),
  signAndBid: post<PayInfo, [bid: OpeningBid]>('tradeUrl', 'goodsInstAucPurchase/signAndBid'),
  goodsInstAucBid: post<Outcome, [bid: SaleBid]>('tradeUrl', 'goodsInstAucPurchase/bid'),
  goodsInstAucCountPrice: post<Amounts, [quote: SaleQuote]>('tradeUrl', 'goodsInstAucPurchase/countPrice'),
  getPurchaseDetailNew: postBare<Purchase, [purId: Id]>('tradeUrl', 'purchase/getPurchaseDetail?purId={1}'),
}
