import type {BillPayInfo} from '@/Service/records/pay'
import {toFen} from '@/Utils/decimal'

const dueOn = ({paymentAgainFlag, settlePaymentAgainDTO, paymentTotalAmount}: BillPayInfo) =>
  toFen(paymentAgainFlag ? settlePaymentAgainDTO?.unpaid : paymentTotalAmount)

/** Whether someone has paid on the bill, or changed it, since it was shown. */
export const billHasChanged = (shown: BillPayInfo, fresh: BillPayInfo) =>
  Boolean(shown.paymentAgainFlag) !== Boolean(fresh.paymentAgainFlag) || dueOn(shown) !== dueOn(fresh)
