import {post, postBare} from '../endpoint'

/** Trade orders of buyer and seller. */
export const Order = {
  getTrdOrderList: post('tradeUrl', 'buyerTrdOrder/getTrdOrderList{?2}'),
  getOrderStatusCount: post('tradeUrl', 'buyerTrdOrder/getOrderStatusCount'),
  getTrdOrderDetail: postBare('tradeUrl', 'buyerTrdOrder/getTrdOrderDetail/{id}'),
  cancelTrdOrder: postBare('tradeUrl', 'buyerTrdOrder/cancelTrdOrder/{id}'),
  getGoodsInstOrderList: post('tradeUrl', 'sellerTrdOrder/getGoodsInstOrderList{?2}'),
  getSellerOrderStatusCount: post('tradeUrl', 'sellerTrdOrder/getOrderStatusCount'),
  getSellerDetail: post('tradeUrl', 'sellerTrdOrder/getTrdOrderDetail/{id}'),
  confirmPay: post('tradeUrl', 'sellerTrdOrder/confirmPay/{id}'),
  cancelTrdOrderSell: postBare('tradeUrl', 'sellerTrdOrder/cancelTrdOrder/{1}'),
  czcbPayComf: postBare('tradeUrl', 'sellerTrdOrder/czcbPayComf/{1}'),
}
