import {type BillBase, owesWeighingFee} from '@/Service/records/bill'
import {PayPageType} from '@/Service/records/pay'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'

export const mayPayWeighingFee = (bill: {poundFee?: string}, can: Can) =>
  owesWeighingFee(bill) &&
  (can('buy:contractManager:paymentV2PoundFee') || can('sale:contractManager:paymentV2PoundFee'))

/** After the payment its result leads back to the list, or to the bill. */
export function weighingFeePage({billId, conNo}: BillBase, {back}: {back?: 'bill'} = {}): Destination {
  const params = {billId, conNo, payPageType: PayPageType.poundFee}
  const toBill = {backBtn: '返回提单详情', backRouteName: 'BuyBillDetail', backRouteParams: {id: billId}} as const
  return {name: 'OnLinePay', params: back ? {...params, ...toBill} : params}
}
