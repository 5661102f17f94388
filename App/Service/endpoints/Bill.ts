import {post} from '../endpoint'
import type {SettleBill} from '../records/bill'
import type {Id} from '../records/common'

/** Bills of lading. */
export const Bill = {
  getRestSetBillList: post('tradeUrl', 'settle/bill/getRestSetBillPage{?2}'),
  getSettleBillStatusCount: post('tradeUrl', 'settle/bill/getSettleBillStatusCount'),
  getRestSetBill: post<SettleBill, [asked: {billId?: Id; billApplicant: number}]>(
    'tradeUrl',
    'settle/bill/getRestSetBill',
  ),
  deliverCargo: post('tradeUrl', 'settle/bill/deliverCargo'),
  confirmCargoInfo: post('tradeUrl', 'settle/bill/confirmCargoInfo'),
  checkRestSetBill: post('tradeUrl', 'settle/bill/billPayFirstInfo'),
  confirmCargo: post('tradeUrl', 'settle/bill/confirmCargo'),
  buyerCancelSetBill: post('tradeUrl', 'settle/bill/buyerCancelSetBill'),
  sellerCancelSetBill: post('tradeUrl', 'settle/bill/sellerCancelSetBill'),
}
