import {post} from '../endpoint'

/** Bills of lading. */
export const Bill = {
  getRestSetBillList: post('tradeUrl', 'settle/bill/getRestSetBillPage{?2}'),
  getSettleBillStatusCount: post('tradeUrl', 'settle/bill/getSettleBillStatusCount'),
  getRestSetBill: post('tradeUrl', 'settle/bill/getRestSetBill'),
  deliverCargo: post('tradeUrl', 'settle/bill/deliverCargo'),
  confirmCargoInfo: post('tradeUrl', 'settle/bill/confirmCargoInfo'),
  checkRestSetBill: post('tradeUrl', 'settle/bill/billPayFirstInfo'),
  confirmCargo: post('tradeUrl', 'settle/bill/confirmCargo'),
  buyerCancelSetBill: post('tradeUrl', 'settle/bill/buyerCancelSetBill'),
  sellerCancelSetBill: post('tradeUrl', 'settle/bill/sellerCancelSetBill'),
}
