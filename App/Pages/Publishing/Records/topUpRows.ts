import {ChargeType, type TopUpInfo} from '@/Service/records/pay'
import {is} from '@/Utils/codes'
import {type Numeric, sumMoney} from '@/Utils/decimal'
import {yuan} from '@/Utils/format'
import {withUnit} from '@/Utils/words'

const sum = (amount: Numeric) => yuan(amount, {unformatted: true})

/** How the fee that a dealt offer still owes comes about. */
export function topUpRows({serviceFeeDetail, paymentAmount, alreadySerFeePay, ...totals}: TopUpInfo) {
  const {chargeType, chargeNum} = serviceFeeDetail ?? {}
  return [
    {label: '发盘总额：', value: sum(totals.amountPrice)},
    {label: '成交总额:', value: sum(totals.dealAmountPrice)},
    is(chargeType, ChargeType.amount)
      ? {label: '服务费额度：', value: sum(chargeNum)}
      : {label: '服务费比例：', value: withUnit(chargeNum, is(chargeType, ChargeType.rate) ? '%' : '')},
    {label: '需缴服务费:', value: sum(sumMoney([paymentAmount, alreadySerFeePay]))},
    {label: '已缴服务费:', value: sum(alreadySerFeePay)},
  ]
}
