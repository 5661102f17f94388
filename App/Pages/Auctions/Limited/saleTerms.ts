// What the page of a limited-time sale says, row by row.

import {asksMargin, deadlineTerms, isOnline, margin, quantity, type Term, yesIfOne} from '@/Components/Lot/terms'
import type {LimitedSale} from '@/Service/records/limitedSale'
import {formatNum} from '@/Utils/format'
import {joined, phrase, shown, withUnit} from '@/Utils/words'

export const saleFigures = (sale: LimitedSale): Term[] => [
  {label: '挂牌量', value: quantity(sale, sale.aucTurnover)},
  {label: '起订量', value: quantity(sale, sale.aucMiniturnover)},
  {label: '配送方式', value: sale.distributionTypeStr},
]

/** The end and its extensions, as the last push told them. */
export type Ending = {finishTime?: string; remainDelayCount?: number}

export function saleMainTerms(
  sale: LimitedSale,
  {finishTime, remainDelayCount}: Ending,
  onMargin: () => unknown,
): Term[] {
  const margins = [phrase('买方', margin(sale, sale.buyerDeposit)), phrase('卖方', margin(sale, sale.sellerDeposit))]
  const shares = [phrase('验货后付', sale.inspectGoodsRatio, '%'), phrase('验票后付', sale.inspectTicketRatio, '%')]
  return [
    {label: '保证金', value: joined('  ', sale.bondTypeStr, ...margins), onPress: onMargin, arrow: true},
    {
      label: '付款方式',
      value: joined('  ', sale.paymentTypeStr, ...(asksMargin(sale) ? shares : [])),
      when: isOnline(sale),
    },
    {label: '交收方式', value: sale.deliveryTypeStr},
    {label: '阶梯价格', value: `${formatNum(sale.bidLadder)} 元`},
    {
      label: '截止时间',
      value: shown(finishTime) + phrase(' (已延时', remainDelayCount ?? sale.remainDelayCount, '次)'),
    },
  ]
}

export const saleTradeTerms = (sale: LimitedSale): Term[] => [
  {label: '现货量', value: quantity(sale, sale.aucTurnover)},
  {label: '起始价', value: `${formatNum(sale.unitPrice)}元${phrase('/', sale.unitName)}`},
  {label: '起订量', value: quantity(sale, sale.aucMiniturnover)},
  {label: '截止时间', value: sale.finishTime},
  {label: '延时时间', value: withUnit(sale.delayTime, '分钟')},
]

export const saleContractTerms = (sale: LimitedSale): Term[] => [
  {label: '保证金方式', value: sale.bondTypeStr},
  {label: '买方保证金', value: margin(sale, sale.buyerDeposit), when: asksMargin(sale)},
  {label: '卖方保证金', value: margin(sale, sale.sellerDeposit)},
  {label: '保证金抵货款', value: yesIfOne(sale.bondDeductGoodsStatus), when: asksMargin(sale)},
  {label: '卖方服务费由买方承担', value: sale.sellerServiceFeeStatusStr},
  ...deadlineTerms(sale),
]
