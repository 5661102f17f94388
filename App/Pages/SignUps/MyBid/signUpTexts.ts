/*
 * Turns the codes and state texts of a sign-up into the words, colours and rows that its card and
 * detail show. The auction's state and the buyer's result arrive as separate texts, and outcomeOf
 * merges them for the foot and the ribbon, while detailTitle weighs them by its own rules. The row
 * builders give label and value pairs, some with a `when` that says whether the row applies, so
 * their lists must pass through a filter such as `applicable` before they are read by label.
 */
import {bondLabel} from '@/Components/Lot/advance'
import {asksMargin, buyerFee, marginWay, shares, yesIfOne} from '@/Components/Lot/terms'
import {AuctionOf, AuctionStatus, MarginWay} from '@/Service/records/auction'
import {type BuyerSign, type BuyerSignDetail, isWon} from '@/Service/records/buyerSign'
import {ReceiptKind} from '@/Service/records/dealTerms'
import {DeliveryType, DistributionType, PaymentType, WeightType} from '@/Service/records/lot'
import {byCode, is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {joined, phrase, shown, withUnit} from '@/Utils/words'

/** What came of it once it has ended; an auction that was withdrawn has no result. */
function outcomeOf({aucStatusStr4WX, buyerSignStatusStr}: BuyerSign) {
  if (buyerSignStatusStr === '已中标') return buyerSignStatusStr
  // Any other result counts as lost, and so does an auction that has ended or has no state. Only a
  // state such as 已撤回 with no result comes through as itself.
  return buyerSignStatusStr || !aucStatusStr4WX || aucStatusStr4WX === '已结束' ? '未中标' : aucStatusStr4WX
}

/** The foot of a sign-up's card. */
export function standingOf(sign: BuyerSign) {
  // The running and coming states go first: without a result outcomeOf would hand them back as
  // they are, and they would lose their time.
  if (sign.aucStatusStr4WX === '秒杀中')
    return {label: '正在进行:', color: 'red', time: phrase('预计 ', sign.finishTime, '结束')} as const
  if (sign.aucStatusStr4WX === '即将开始')
    return {label: '即将开始:', color: 'green', time: phrase('预计 ', sign.beginTime, '开始')} as const
  const outcome = outcomeOf(sign)
  // One that was withdrawn has not ended at its time.
  if (outcome !== '已中标' && outcome !== '未中标') return {label: outcome, color: 'gray6', time: ''} as const
  // An ended auction without a result gives 未中标: and then " 2026-03-05 10:00:00结束", the blank
  // being part of the time.
  return {label: `${outcome}:`, color: 'gray6', time: phrase(' ', sign.finishTime, '结束')} as const
}

/** The head of its card in the direct-purchase market. */
export function ribbonOf(sign: BuyerSign) {
  const {aucStatusStr4WX: text, beginTime, finishTime} = sign
  if (text === '即将开始') return {text, tone: 'green', time: phrase('预计', beginTime, '开始')} as const
  if (text === '秒杀中') return {text, tone: 'red', time: phrase('预计', finishTime, '结束')} as const
  const time = phrase(finishTime, '结束')
  // A win has to be settled before outcomeOf is asked, because the last branch takes whatever is
  // not 未中标 for a withdrawn auction and drops the time.
  if (isWon(sign)) return {text: '已中标', tone: 'orange', time} as const
  // A lost sign-up reads 已结束 here, not 未中标 as in the foot. A missing state lands here too, so the
  // ribbon still has a text.
  return outcomeOf(sign) === '未中标'
    ? ({text: '已结束', tone: 'gray', time} as const)
    : ({text, tone: 'gray', time: ''} as const)
}

/**
 * The id is that of the sign-up, not of the auction. Both state texts travel with it.
 */
export const detailParams = (sign: BuyerSign) => ({
  id: sign.signId,
  textStatusOne: sign.aucStatusStr4WX,
  textStatusTwo: sign.buyerSignStatusStr,
})

/**
 * The auction's state outranks the result while it is running or coming. After that only the two
 * known results are taken; 已结束 alone gives a blank title, and a state such as 已撤回 is its own
 * title.
 */
export function detailTitle(auctionState?: string, result?: string) {
  if (auctionState === '秒杀中') return '正在进行'
  if (auctionState === '即将开始') return auctionState
  if (result === '已中标' || result === '未中标') return result
  return auctionState === '已结束' ? '' : shown(auctionState)
}

export const isDealt = (sign: BuyerSignDetail) => is(sign.status, AuctionStatus.dealt)

/**
 * The sum is an estimate until the deal and a total after it, so the label changes while the value
 * stays the same field: 1200.5 reads ¥1,200.50 in both.
 */
export const amountRows = (sign: BuyerSignDetail) => [
  {label: '报名时间：', value: sign.gmtCreate},
  {label: `${bondLabel(sign.paymentType)}：`, value: yuan(sign.bondPrice)},
  {label: '服务费：', value: yuan(sign.serviceFeePrice)},
  {label: isDealt(sign) ? '货款合计：' : '货款预计：', value: yuan(sign.amount)},
]

/**
 * A code that is unknown or absent falls to the second wording, such as 线下交收 or 理计, and a
 * distributionType of 3 reads 第三方物流. Asset auctions have no 配送方式, but the market shows it without
 * looking at assetAucStatus.
 */
export const deliveryRows = (sign: BuyerSignDetail, {inMarket = false} = {}) => [
  {label: '交收方式', value: is(sign.deliveryType, DeliveryType.online) ? '线上交收' : '线下交收'},
  {label: '计重方式', value: is(sign.weightType, WeightType.weighed) ? '过磅' : '理计'},
  {
    label: '配送方式',
    value:
      byCode(sign.distributionType, {
        [DistributionType.buyerCollects]: '买方自提',
        [DistributionType.sellerDelivers]: '卖方配送',
      }) ?? '第三方物流',
    when: inMarket || !is(sign.assetAucStatus, AuctionOf.asset),
  },
  {label: '发票方式', value: is(sign.receiptType, ReceiptKind.vat) ? '增值税发票' : '线下发票'},
  {label: '存货地', value: sign.stockAddrStr},
  {label: '详细地址', value: joined(' ', sign.stockAddrStr, sign.stockAddrDetail)},
  {label: '备注', value: sign.remake || '无'},
]

/** A row that is `explained` carries the link "查看说明". */
export function contractRows(sign: BuyerSignDetail, {inMarket = false} = {}) {
  // In the market both flags are false whatever the record says, so rows kept for one kind of
  // auction stay hidden there.
  const asset = !inMarket && is(sign.assetAucStatus, AuctionOf.asset)
  const goods = !inMarket && is(sign.assetAucStatus, AuctionOf.goods)
  const online = is(sign.deliveryType, DeliveryType.online)
  const offlineMargin = is(sign.buyerDepositType, MarginWay.offline)
  // Any payment type but these two, a missing one included, reads 预付款.
  const payment =
    byCode(sign.paymentType, {[PaymentType.atBill]: '先款后货(废除)', [PaymentType.atInspection]: '先款后货'}) ??
    '预付款'
  const fee = inMarket
    ? buyerFee(sign)
    : withUnit(sign.marketServiceFeeRatio, phrase(' ', sign.marketServiceFeeTypeStr))
  // `goods` and `asset` exclude each other, so at most one of the two rows named 买方保证金方式 applies.
  // The shares follow the payment only for online delivery that asks for a margin: ratios of 80
  // and 20 give 先款后货；验货后付80%，验票后付20%, while offline delivery leaves 先款后货； alone.
  return [
    {label: '付款方式', value: `${payment}；${online && asksMargin(sign) ? shares(sign) : ''}`},
    {label: '保证金方式', value: marginWay(sign)},
    {label: '买方保证金方式', value: sign.buyerDepositTypeStr, explained: true, when: goods && offlineMargin},
    {
      label: '买方保证金方式',
      value: `线上支付${offlineMargin ? '/线下支付' : ''}`,
      explained: offlineMargin,
      when: asset,
    },
    {
      label: '保证金抵货款',
      value: yesIfOne(sign.bondDeductGoodsStatus),
      when: inMarket || (asksMargin(sign) && !asset),
    },
    {label: '卖方服务费由买方承担', value: yesIfOne(sign.sellerServiceFeeStatus), when: goods},
    {label: '买方服务费', value: fee, when: !goods},
    {label: '付款截止日', value: phrase('生成订单后', sign.paymentDate, '天')},
    {label: '交收截止日', value: phrase('生成合同后', sign.deliverDate, '天'), when: online},
    {label: '验票截止日', value: phrase('生成合同后', sign.inspectticketDate, '天'), when: online},
    {label: '支持电子签', value: yesIfOne(sign.esignType)},
  ]
}
