import type {Numeric} from '@/Utils/decimal'
import {get, once, onceIfNew, post, postBare, postSecond} from '../endpoint'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {PurchaseOpening} from '../records/negotiation'
import type {OwnPosting, PostingFilter, StatusCount, SupplyOffers} from '../records/ownPosting'
import type {DeliverySection, GoodsSection, PostingId, SpotSection, TermsSection} from '../records/posting'
import type {OwnPurchase, Purchase, PurchaseSupply} from '../records/purchase'
import type {PlacedOrder, PriceCalculation, SavedOffer, SupplyOrder} from '../records/spotDeal'

/** The buyer's purchase requests. */
export const PurBuying = {
  getPurchaseList: post<PageResult<OwnPosting>, [filter: PostingFilter, query: PageQuery]>(
    'tradeUrl',
    'purchase/getPurchaseList{?2}',
  ),
  savePurchaseBase: onceIfNew('purId', post<PostingId, [GoodsSection]>('tradeUrl', 'purchase/savePurchaseBase'), {
    name: 'BuyingList',
  }),
  getPurchaseBase: postBare<GoodsSection, [purId: Id]>('tradeUrl', 'purchase/getPurchaseBase/{1}'),
  getPurchaseDeal: postSecond<SpotSection, [purId: Id]>('tradeUrl', 'purchase/getPurchaseDeal/{1}'),
  savePurchaseDeal: post<PostingId, [SpotSection]>('tradeUrl', 'purchase/savePurchaseDeal'),
  getPurchaseTrans: postSecond<DeliverySection, [purId: Id]>('tradeUrl', 'purchase/getPurchaseTrans/{1}'),
  savePurchaseTrans: post<PostingId, [DeliverySection]>('tradeUrl', 'purchase/savePurchaseTrans'),
  getPurchaseCon: postSecond<TermsSection, [purId: Id]>('tradeUrl', 'purchase/getPurchaseCon/{1}'),
  savePurchaseCon: post<PostingId, [TermsSection]>('tradeUrl', 'purchase/savePurchaseCon'),
  getRestCode: post('tradeUrl', 'rest/baseRule/getRestCode'),
  getUsualAddressList: get('userUrl', 'address/getUsualAddressList{?1}'),
  deletePurchase: postBare<unknown, [purId: Id]>('tradeUrl', 'purchase/deletePurchase/{1}'),
  copyPurchase: once('提交', postBare<unknown, [purId: Id]>('tradeUrl', 'purchase/copyPurchase/{1}'), {
    of: purId => ({purId}),
  }),
  onSale: postBare('tradeUrl', 'purchase/onSale/{1}'),
  offSale: postBare<unknown, [purId: Id]>('tradeUrl', 'purchase/offSale/{1}'),
  getProRate: post('tradeUrl', 'gdsMngUserRate/getProRate'),
  getPurchase: postBare<OwnPurchase, [purchase: {purId: number}]>('tradeUrl', 'purchase/getPurchase/{purId}'),
  getEntListByIds: post('userUrl', 'entInfo/getEntListByIds'),
  getPurchaseStatusCount: postBare<StatusCount[], []>('tradeUrl', 'purchase/getPurchaseStatusCount'),
  submitPurchase: post<unknown, [request: {purId?: Id}]>('tradeUrl', 'purchase/submitPurchase'),
  countPrice: post<PriceCalculation, [wanted: {count: Numeric; purId: Id; price?: Numeric}]>(
    'tradeUrl',
    'purchase/countPrice',
  ),
  fixedPurOrder: postBare<Purchase, [request: {purId: Id}]>('tradeUrl', 'purchase/fixedTrdOrder/{purId}'),
  /** What has a price is an offer, which stands among the request's records. */
  saveTrdOrder: once(
    '下单',
    post<PlacedOrder & SavedOffer, [order: SupplyOrder]>('tradeUrl', 'purchase/saveTrdOrder'),
    {
      of: ({bizId}) => ({bizId}),
      list: ({price, bizId}) =>
        price ? {name: 'AskBuyDetails', params: {instId: bizId}} : {name: 'SaleOrderManagement'},
    },
  ),
  sellerSendTrdPurchaseComm: once(
    '洽谈',
    post<unknown, [offer: PurchaseOpening]>('tradeUrl', 'sellerPurchaseComm/sendTrdPurchaseComm'),
    {of: ({purId}) => ({purId}), list: {name: 'SaleNegotiation'}},
  ),
  buyerSendTrdPurchaseComm: post('tradeUrl', 'buyerPurchaseComm/sendTrdPurchaseComm'),
  startTrdPurchaseComm: postBare('tradeUrl', 'buyerPurchaseComm/startTrdPurchaseComm/{purId}'),
  trdPurchaseSellerComm: postBare<Outcome, [request: {purId: Id}]>(
    'tradeUrl',
    'sellerPurchaseComm/trdPurchaseSellerComm/{purId}',
  ),
  acceptSupply: once('下单', post<unknown, [supply: {id: Id}]>('tradeUrl', 'purchaseSupply/acceptSupply'), {
    of: ({id}) => ({id}),
    list: {name: 'OrderManagement'},
  }),
  cancelSupply: post<unknown, [supply: {id: Id}]>('tradeUrl', 'purchaseSupply/cancelSupply'),
  listByPurId: post<SupplyOffers, [filter: {purId: Id; entName: string}, query: PageQuery]>(
    'tradeUrl',
    'purchaseSupply/listByPurId{?2}',
  ),
  listByPurIdToSeller: postBare<PageResult<PurchaseSupply>, [request: {purId: Id}, query: PageQuery]>(
    'tradeUrl',
    'purchaseSupplySeller/listByPurIdToSeller/{purId}{?2}',
  ),
}
