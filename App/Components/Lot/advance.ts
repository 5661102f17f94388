import {PaymentType} from '@/Service/records/lot'
import {allowsInstalments} from '@/Service/records/pay'
import {is} from '@/Utils/codes'

/** What a buyer pays up front under these payment terms. */
export const bondLabel = (paymentType?: number) => (allowsInstalments(paymentType) ? '预付金额' : '保证金')

export function advanceWarning(paymentType?: number) {
  const paid = is(paymentType, PaymentType.fullAdvance) ? '全款' : '预付款'
  return `预付款支付成交后，会支付${paid}给卖家，由此产生的风险买家自行承担，请慎重选择。`
}
