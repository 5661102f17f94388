import type {BillPayInfo} from '@/Service/records/pay'
import {toFen} from '@/Utils/decimal'

/** Whether someone has paid on the bill since it was shown. */
export const billHasChanged = (shown: BillPayInfo, fresh: BillPayInfo) =>
  shown.paymentAgainFlag
    ? toFen(shown.settlePaymentAgainDTO?.unpaid) !== toFen(fresh.settlePaymentAgainDTO?.unpaid)
    : Boolean(fresh.paymentAgainFlag)
