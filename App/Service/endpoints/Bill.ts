import {once, post} from '../endpoint'
import type {BillFilter, BillRow, CancelAnswer, SettleBill, Shipment, Verdict} from '../records/bill'
import type {Id, PageQuery, PageResult} from '../records/common'

/** Bills of lading. */
export const Bill = {
  getRestSetBillList: post<PageResult<BillRow>, [filter: BillFilter, query: PageQuery]>(
    'tradeUrl',
    'settle/bill/getRestSetBillPage{?2}',
  ),
  /** All bills, then those of each `billType` from 1 to 6. */
  getSettleBillStatusCount: post<{statusCount: number}[], [of: Pick<BillFilter, 'directionType'>]>(
    'tradeUrl',
    'settle/bill/getSettleBillStatusCount',
  ),
  getRestSetBill: post<SettleBill, [asked: {billId?: Id; billApplicant: number}]>(
    'tradeUrl',
    'settle/bill/getRestSetBill',
  ),
  deliverCargo: once('提交', post<unknown, [shipment: Shipment]>('tradeUrl', 'settle/bill/deliverCargo')),
  confirmCargoInfo: post('tradeUrl', 'settle/bill/confirmCargoInfo'),
  checkRestSetBill: post('tradeUrl', 'settle/bill/billPayFirstInfo'),
  confirmCargo: post<Verdict, [bill: {billId: Id}]>('tradeUrl', 'settle/bill/confirmCargo'),
  buyerCancelSetBill: once(
    '申请',
    post<unknown, [request: {billId: Id; cancelDesc: string}]>('tradeUrl', 'settle/bill/buyerCancelSetBill'),
    {of: ({billId}) => ({billId})},
  ),
  sellerCancelSetBill: post<unknown, [answer: CancelAnswer]>('tradeUrl', 'settle/bill/sellerCancelSetBill'),
}
