import {post, postBare} from '../endpoint'
import type {Id} from '../records/common'
import type {TrdOrder} from '../records/order'

/** Trade orders of buyer and seller. */
export const Order = {
  getTrdOrderList: post('tradeUrl', 'buyerTrdOrder/getTrdOrderList{?2}'),
  getOrderStatusCount: post('tradeUrl', 'buyerTrdOrder/getOrderStatusCount'),
  getTrdOrderDetail: postBare<TrdOrder, [order: {id?: Id}]>('tradeUrl', 'buyerTrdOrder/getTrdOrderDetail/{id}'),
  cancelTrdOrder: postBare('tradeUrl', 'buyerTrdOrder/cancelTrdOrder/{id}'),
  getGoodsInstOrderList: post('tradeUrl', 'sellerTrdOrder/getGoodsInstOrderList{?2}'),
  getSellerOrderStatusCount: post('tradeUrl', 'sellerTrdOrder/getOrderStatusCount'),
  getSellerDetail: post<TrdOrder, [order: {id?: Id}]>('tradeUrl', 'sellerTrdOrder/getTrdOrderDetail/{id}'),
  confirmPay: post('tradeUrl', 'sellerTrdOrder/confirmPay/{id}'),
  cancelTrdOrderSell: postBare('tradeUrl', 'sellerTrdOrder/cancelTrdOrder/{1}'),
  czcbPayComf: postBare('tradeUrl', 'sellerTrdOrder/czcbPayComf/{1}'),
}
