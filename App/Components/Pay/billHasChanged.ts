import type {BillPayInfo} from '@/Service/records/pay'

/** Whether someone has paid on the bill since it was shown. */
export const billHasChanged = (shown: BillPayInfo, fresh: BillPayInfo) =>
  shown.paymentAgainFlag
    ? Number(shown.settlePaymentAgainDTO?.unpaid) !== Number(fresh.settlePaymentAgainDTO?.unpaid)
    : Boolean(fresh.paymentAgainFlag)
