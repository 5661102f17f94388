import type {Numeric} from '@/Utils/decimal'
import {get, once, post, postBare, postSecond} from '../endpoint'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {PurchaseOpening} from '../records/negotiation'
import type {OwnPurchase, Purchase, PurchaseSupply} from '../records/purchase'
import type {PlacedOrder, PriceCalculation, SavedOffer, SupplyOrder} from '../records/spotDeal'

/** The buyer's purchase requests. */
export const PurBuying = {
  getPurchaseList: post('tradeUrl', 'purchase/getPurchaseList{?2}'),
  savePurchaseBase: post('tradeUrl', 'purchase/savePurchaseBase'),
  getPurchaseBase: postBare('tradeUrl', 'purchase/getPurchaseBase/{1}'),
  getPurchaseDeal: postSecond('tradeUrl', 'purchase/getPurchaseDeal/{1}'),
  savePurchaseDeal: post('tradeUrl', 'purchase/savePurchaseDeal'),
  getPurchaseTrans: postSecond('tradeUrl', 'purchase/getPurchaseTrans/{1}'),
  savePurchaseTrans: post('tradeUrl', 'purchase/savePurchaseTrans'),
  getPurchaseCon: postSecond('tradeUrl', 'purchase/getPurchaseCon/{1}'),
  savePurchaseCon: post('tradeUrl', 'purchase/savePurchaseCon'),
  getRestCode: post('tradeUrl', 'rest/baseRule/getRestCode'),
  getUsualAddressList: get('userUrl', 'address/getUsualAddressList{?1}'),
  deletePurchase: postBare('tradeUrl', 'purchase/deletePurchase/{1}'),
  copyPurchase: once('提交', postBare('tradeUrl', 'purchase/copyPurchase/{1}')),
  onSale: postBare('tradeUrl', 'purchase/onSale/{1}'),
  offSale: postBare('tradeUrl', 'purchase/offSale/{1}'),
  getProRate: post('tradeUrl', 'gdsMngUserRate/getProRate'),
  getPurchase: postBare<OwnPurchase, [purchase: {purId: number}]>('tradeUrl', 'purchase/getPurchase/{purId}'),
  getEntListByIds: post('userUrl', 'entInfo/getEntListByIds'),
  getPurchaseStatusCount: postBare('tradeUrl', 'purchase/getPurchaseStatusCount'),
  submitPurchase: post('tradeUrl', 'purchase/submitPurchase'),
  countPrice: post<PriceCalculation, [wanted: {count: Numeric; purId: Id; price?: Numeric}]>(
    'tradeUrl',
    'purchase/countPrice',
  ),
  fixedPurOrder: once('下单', postBare<Purchase, [request: {purId: Id}]>('tradeUrl', 'purchase/fixedTrdOrder/{purId}')),
  saveTrdOrder: once('下单', post<PlacedOrder & SavedOffer, [order: SupplyOrder]>('tradeUrl', 'purchase/saveTrdOrder')),
  sellerSendTrdPurchaseComm: once(
    '洽谈',
    post<unknown, [offer: PurchaseOpening]>('tradeUrl', 'sellerPurchaseComm/sendTrdPurchaseComm'),
  ),
  buyerSendTrdPurchaseComm: once('洽谈', post('tradeUrl', 'buyerPurchaseComm/sendTrdPurchaseComm')),
  startTrdPurchaseComm: once('洽谈', postBare('tradeUrl', 'buyerPurchaseComm/startTrdPurchaseComm/{purId}')),
  trdPurchaseSellerComm: postBare<Outcome, [request: {purId: Id}]>(
    'tradeUrl',
    'sellerPurchaseComm/trdPurchaseSellerComm/{purId}',
  ),
  acceptSupply: once('下单', post('tradeUrl', 'purchaseSupply/acceptSupply')),
  cancelSupply: post('tradeUrl', 'purchaseSupply/cancelSupply'),
  listByPurId: post('tradeUrl', 'purchaseSupply/listByPurId{?2}'),
  listByPurIdToSeller: postBare<PageResult<PurchaseSupply>, [request: {purId: Id}, query: PageQuery]>(
    'tradeUrl',
    'purchaseSupplySeller/listByPurIdToSeller/{purId}{?2}',
  ),
}
