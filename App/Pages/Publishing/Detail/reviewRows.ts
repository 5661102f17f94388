// The rows in which the main account's review differs from the detail.
import {type Term, yesIfOne} from '@/Components/Lot/terms'
import {DeliveryType, EsignType, PaymentType} from '@/Service/records/lot'
import type {OwnPosting} from '@/Service/records/ownPosting'
import {allowsInstalments} from '@/Service/records/pay'
import {Flag, is} from '@/Utils/codes'
import {joined, phrase, withUnit} from '@/Utils/words'
import {asksMargin, ladder, marginOf, shares, validity} from './wording'

/**
 * No row has a condition, so the set is the same for each listing. A listing without price steps
 * passes an empty text for its ladder, where the detail would write 无.
 */
const listingTrade = (listing: OwnPosting): Term[] => [
  {label: '计量单位', value: listing.unitName},
  {label: '现货量', value: withUnit(listing.instCount, listing.unitName)},
  {label: '起订量', value: withUnit(listing.instMincount, listing.unitName)},
  {label: '商品单价', value: withUnit(listing.instPrice, '元')},
  {label: '阶梯价格', value: ladder(listing, ' ')},
  {label: '有效期', value: validity(listing)},
]

/**
 * The line break after the dash puts the end under the start: 09:00 and 10:00 become "09:00 -" and
 * "10:00" on two lines.
 */
const offerTrade = (offer: OwnPosting): Term[] => [
  {label: '秒杀日期', value: offer.aucDate},
  {label: '场次时间', value: joined(' -\n', offer.beginTime, offer.finishTime)},
  {label: '起始单价', value: withUnit(offer.unitPrice, ' 元')},
  {label: '秒杀阶梯', value: withUnit(offer.bidLadder, ' 元')},
  {label: '保护价', value: withUnit(offer.protectPrice, ' 元')},
  {label: '秒杀量', value: withUnit(offer.aucTurnover, offer.unitName)},
  {label: '起订量', value: withUnit(offer.aucMiniturnover, offer.unitName)},
  {label: '计量单位', value: offer.unitName},
]

/**
 * Asks for the opposite of what the field tells: true when the deposit is not set off against the
 * price.
 */
const keepsMargin = ({bondDeductGoodsStatus}: OwnPosting) => is(bondDeductGoodsStatus, Flag.no)

/** In what the terms of the two kinds are worded differently. */
const wordings = {
  // A listing shows its way of payment only for online delivery, and tells of the set-off only
  // when the margin is kept and the payment type asks for one. The empty `signUpShare` leaves just
  // the seller's part in the row for full advance payment.
  listing: (listing: OwnPosting) => ({
    payment: {
      value: joined('', listing.paymentTypeStr, shares(listing, '付', ' %')),
      when: is(listing.deliveryType, DeliveryType.online),
    },
    signUpShare: '',
    fee: listing.sellerServiceFeeStatusStr,
    tellsSetOff: keepsMargin(listing) && asksMargin(listing),
    paymentFrom: '生成订单后 ',
  }),
  // `payment` has no `when`, so the row it is spread into has no condition. The set-off is silent
  // only if the margin is kept and the payment type allows instalments; either one alone still
  // shows the row. The type is turned into a number before that check.
  auction: (offer: OwnPosting) => ({
    payment: {value: joined('', offer.paymentTypeStr, shares(offer, '付款', '%'))},
    signUpShare: phrase('买方报名支付比例', offer.buyerDeposit, '%'),
    fee: yesIfOne(offer.sellerServiceFeeStatus),
    tellsSetOff: !(keepsMargin(offer) && allowsInstalments(Number(offer.paymentType))),
    paymentFrom: '合同生成后',
  }),
}

/**
 * Keyed by the kind's name. A purchase has no entry, and the review's type does not admit one.
 */
export const reviewedTrade = {listing: listingTrade, auction: offerTrade}

/**
 * First the wording for the kind is worked out from the posting, then it is set among the rows
 * common to both.
 */
export function reviewedTerms(kind: keyof typeof wordings, posting: OwnPosting): Term[] {
  const {paymentType, buyerDeposit, sellerDeposit} = posting
  const {payment, signUpShare, fee, tellsSetOff, paymentFrom} = wordings[kind](posting)
  const [byAmount, byRatio] = [is(paymentType, PaymentType.amountAdvance), is(paymentType, PaymentType.ratioAdvance)]
  // Both deposits share one unit. Deposits of 5 and 3, with a bond that is not by amount, read
  // 买方5%卖方3%.
  const margins = phrase('买方', marginOf(posting, buyerDeposit)) + phrase('卖方', marginOf(posting, sellerDeposit))
  // Counts everything that is not offline as online, whereas the listing's payment row asks for
  // the online code itself.
  const online = !is(posting.deliveryType, DeliveryType.offline)
  // biome-ignore format: a table
  return [
    {label: '付款方式', ...payment},
    {label: '保证金方式', value: joined('', posting.bondTypeStr, margins), when: asksMargin(posting)},
    {label: '保证金', value: joined(' ', phrase('卖方', sellerDeposit, '%'), signUpShare), when: is(paymentType, PaymentType.fullAdvance)},
    {label: '买方预付金额', value: withUnit(buyerDeposit, '元'), when: byAmount},
    {label: '买方预付比例', value: withUnit(buyerDeposit, '%'), when: byRatio},
    {label: '余额付款周期', value: withUnit(posting.advancePayTime, '天'), when: byAmount || byRatio},
    {label: '卖方服务费由买方承担', value: fee, when: !is(posting.sellerServiceFeeStatus, Flag.no)},
    {label: '保证金抵货款', value: posting.bondDeductGoodsStatusStr, when: tellsSetOff},
    {label: '付款截止日', value: phrase(paymentFrom, posting.paymentDate, '天')},
    {label: '交收截止日', value: phrase('生成合同后 ', posting.deliverDate, '天'), when: online},
    {label: '验票截止日', value: phrase('生成合同后 ', posting.inspectticketDate, '天'), when: online},
    {label: '支持电子签', value: is(posting.esignType, EsignType.electronic) ? '是' : '否'},
  ]
}
