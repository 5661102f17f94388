import type {Destination} from '@/State/navigator'
import {once, post} from '../endpoint'
import type {Id, PageResult, Paging} from '../records/common'
import type {CounterOffer, NegotiationDetail, NegotiationFilter, NegotiationRow} from '../records/negotiation'

const list = (path: string) =>
  post<PageResult<NegotiationRow>, [filter: NegotiationFilter, paging: Paging]>(
    'tradeUrl',
    `${path}?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc`,
  )
/** Answers the number of all negotiations, then of those in each status. */
const count = (path: string) => post<{statusCount: number}[], []>('tradeUrl', path)
const detail = (path: string) => post<NegotiationDetail, [which: {commId: Id}]>('tradeUrl', path)
const send = (path: string) =>
  once('洽谈', post<unknown, [offer: CounterOffer]>('tradeUrl', path), {of: ({commId}) => ({commId})})
/** Agreeing makes an order. Both answer whether that was done. */
const agree = (path: string, list: Destination) => once('下单', close(path), {of: ({commId}) => ({commId}), list})
const close = (path: string) => post<boolean, [which: {commId: Id}]>('tradeUrl', path)

/** Price negotiations on listings and purchase requests. */
export const Negotiation = {
  getGoodsInstCommList: list('buyerGoodsInstComm/getGoodsInstCommList'),
  getGoodsInstCommStatusCount: count('buyerGoodsInstComm/getCommStatusCount'),
  getGoodsInstComm: detail('buyerGoodsInstComm/getGoodsInstComm/{commId}'),
  agreeGoodsInstComm: agree('buyerGoodsInstComm/agreeGoodsInstComm/{commId}', {name: 'OrderManagement'}),
  cancelGoodsInstComm: close('buyerGoodsInstComm/cancelGoodsInstComm/{commId}'),
  sendGoodsInstComm: send('buyerGoodsInstComm/sendGoodsInstComm'),
  getSaleGoodsInstCommList: list('sellerGoodsInstComm/getGoodsInstCommList'),
  getSaleCommStatusCount: count('sellerGoodsInstComm/getCommStatusCount'),
  getSaleGoodsInstComm: detail('sellerGoodsInstComm/getGoodsInstComm/{commId}'),
  agreeSaleGoodsInstComm: agree('sellerGoodsInstComm/agreeGoodsInstComm/{commId}', {name: 'SaleOrderManagement'}),
  cancelSaleGoodsInstComm: close('sellerGoodsInstComm/cancelGoodsInstComm/{commId}'),
  sendSaleGoodsInstComm: send('sellerGoodsInstComm/sendGoodsInstComm'),
  getBuyerTrdPurchaseCommList: list('buyerPurchaseComm/getTrdPurchaseCommList'),
  getBuyerPurchaseComm: detail('buyerPurchaseComm/getTrdPurchaseComm/{commId}'),
  agreeSaleGoodsPurComm: agree('buyerPurchaseComm/agreeTrdPurchaseComm/{commId}', {name: 'OrderManagement'}),
  cancelTrdPurchaseComm: close('buyerPurchaseComm/cancelTrdPurchaseComm/{commId}'),
  sendTrdPurchaseComm: send('buyerPurchaseComm/sendTrdPurchaseComm'),
  getBuyerPurchaseCommStatusCount: count('buyerPurchaseComm/getCommStatusCount'),
  getSellerTrdPurchaseCommList: list('sellerPurchaseComm/getTrdPurchaseCommList'),
  getSellerPurchaseComm: detail('sellerPurchaseComm/getTrdPurchaseComm/{commId}'),
  getSellerPurchaseCommStatusCount: count('sellerPurchaseComm/getCommStatusCount'),
  sendSellerTrdPurchaseComm: send('sellerPurchaseComm/sendTrdPurchaseComm'),
  agreeSellerSaleGoodsPurComm: agree('sellerPurchaseComm/agreePurchaseComm/{commId}', {name: 'SaleOrderManagement'}),
  cancelSellerTrdPurchaseComm: close('sellerPurchaseComm/cancelTrdPurchaseComm/{commId}'),
}
