import {once, post, postBare} from '../endpoint'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {OrderFilter, TrdOrder} from '../records/order'

type ListArgs = [filter: OrderFilter, query: PageQuery]

/** Of all orders, then of each stage. */
type Counts = {statusCount: number}[]

/** Trade orders of buyer and seller. */
export const Order = {
  getTrdOrderList: post<PageResult<TrdOrder>, ListArgs>('tradeUrl', 'buyerTrdOrder/getTrdOrderList{?2}'),
  getOrderStatusCount: post<Counts, []>('tradeUrl', 'buyerTrdOrder/getOrderStatusCount'),
  getTrdOrderDetail: postBare<TrdOrder, [order: {id?: Id}]>('tradeUrl', 'buyerTrdOrder/getTrdOrderDetail/{id}'),
  cancelTrdOrder: postBare<unknown, [order: {id: Id}]>('tradeUrl', 'buyerTrdOrder/cancelTrdOrder/{id}'),
  getGoodsInstOrderList: post<PageResult<TrdOrder>, ListArgs>('tradeUrl', 'sellerTrdOrder/getGoodsInstOrderList{?2}'),
  getSellerOrderStatusCount: post<Counts, []>('tradeUrl', 'sellerTrdOrder/getOrderStatusCount'),
  getSellerDetail: post<TrdOrder, [order: {id?: Id}]>('tradeUrl', 'sellerTrdOrder/getTrdOrderDetail/{id}'),
  confirmPay: post<Outcome, [order: {id: Id}]>('tradeUrl', 'sellerTrdOrder/confirmPay/{id}'),
  cancelTrdOrderSell: postBare<unknown, [id: Id]>('tradeUrl', 'sellerTrdOrder/cancelTrdOrder/{1}'),
  czcbPayComf: once('支付', postBare<unknown, [id: Id]>('tradeUrl', 'sellerTrdOrder/czcbPayComf/{1}'), {
    of: trdOrderId => ({trdOrderId}),
  }),
}
