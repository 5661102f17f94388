// The terms that an order's contract will carry, in words.

import {asksMargin, deadlines, marginWay, paymentWay, type Term, yesIfOne} from '@/Components/Lot/terms'
import {AuctionOf, isAsset, MarginWay} from '@/Service/records/auction'
import {DeliveryType} from '@/Service/records/lot'
import {OrderChannel, type TrdOrder} from '@/Service/records/order'
import {is} from '@/Utils/codes'
import {phrase, withUnit} from '@/Utils/words'

const isSettledOnline = (order: TrdOrder) => is(order.deliveryType, DeliveryType.online)

export const deliveryTerms = (order: TrdOrder): Term[] => [
  {label: '交收方式', value: order.deliveryTypeStr},
  {label: '计重方式', value: order.weightTypeStr},
  {label: '配送方式', value: order.distributionTypeStr, when: !isAsset(order)},
  {label: '发票方式', value: order.receiptTypeStr, when: isSettledOnline(order)},
  {label: '交收地址', value: order.deliverAddr},
  {label: '备注', value: order.remake, when: order.remake},
]

export function contractTerms(order: TrdOrder, explainOfflineMargin: () => unknown): Term[] {
  const online = isSettledOnline(order)
  const mayPayOffline = is(order.buyerDepositType, MarginWay.offline)
  const explained = mayPayOffline && {link: '查看说明', onPress: explainOfflineMargin}
  const hasOwnFee = is(order.marketOrderStatus, OrderChannel.market) || isAsset(order)
  const {payment, delivery, invoice} = deadlines(order)
  return [
    {label: '付款方式', value: online ? paymentWay(order) : phrase(order.paymentTypeStr, '；')},
    {label: '保证金方式', value: marginWay(order)},
    {
      label: '买方保证金方式',
      value: mayPayOffline ? '线上支付/线下支付' : '线上支付',
      ...explained,
      when: isAsset(order),
    },
    {
      label: '买方保证金方式',
      value: order.buyerDepositTypeStr,
      ...explained,
      when: mayPayOffline && is(order.assetAucStatus, AuctionOf.goods),
    },
    {label: '保证金抵货款', value: yesIfOne(order.bondDeductGoodsStatus), when: asksMargin(order) && !isAsset(order)},
    {
      label: '买方服务费',
      value: withUnit(order.marketOrderBuyerFeeRatio, order.marketServiceFeeTypeStr),
      when: hasOwnFee,
    },
    {label: '卖方服务费由买方承担', value: yesIfOne(order.sellerServiceFeeStatus), when: !hasOwnFee},
    {label: payment.label, value: payment.value},
    {label: delivery.label, value: delivery.value, when: online},
    {label: invoice.label, value: invoice.value, when: online},
    {label: '支持电子签', value: order.esignTypeStr},
  ]
}
