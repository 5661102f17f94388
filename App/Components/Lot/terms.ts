// A lot's terms in words. Listings, purchase requests and auctions each pick their rows from these.

import {
  BidType,
  BondType,
  type BuyerFee,
  DeliveryType,
  DistributionType,
  type EntAndContact,
  type Lot,
  type LotTerms,
  type LotTermTexts,
  PaymentType,
  type Price,
} from '@/Service/records/lot'
import type {Purchase} from '@/Service/records/purchase'
import type {UserInfo} from '@/Service/records/user'
import {isAbsent} from '@/Utils/absent'
import {type Code, is, isYes} from '@/Utils/codes'
import {roundTo} from '@/Utils/decimal'
import {isHidden, yuanBand} from '@/Utils/format'
import {joined, phrase, shown, withUnit} from '@/Utils/words'

/** Of a lot, or of a deal made on it. */
type Terms = LotTerms & LotTermTexts

export type Explanation = {title: string; message: string}

/** A row or a key figure. `explain` adds a question mark; with `onPress` the value is a button. */
export type Term = {
  label: string
  value?: string
  when?: unknown
  explain?: Explanation
  onPress?: () => unknown
  /** Blue words after the value, saying what the tap does. */
  link?: string
  /** The tap leads to more. */
  arrow?: boolean
  tag?: string
}

export const yesIfOne = (code?: Code) => (isYes(code) ? '是' : '否')

/** Nothing while the record does not say. */
export const taxText = (flag?: Code) => (isAbsent(flag) ? undefined : isYes(flag) ? '含税' : '不含税')

export const quantity = (lot: Lot, count: number) => withUnit(count, lot.unitName)

export const buyerFee = (lot: BuyerFee) => withUnit(lot.marketServiceFeeRatio, lot.marketServiceFeeTypeStr)

export const asksMargin = (lot: Partial<Terms>) => is(lot.paymentType, PaymentType.atBill, PaymentType.atInspection)

export const margin = (lot: Partial<Terms>, deposit?: number) =>
  withUnit(deposit, is(lot.bondType, BondType.amount) ? '元' : '%')

export const shares = (lot: Partial<Terms>) =>
  joined('，', phrase('验货后付', lot.inspectGoodsRatio, '%'), phrase('验票后付', lot.inspectTicketRatio, '%'))

/** The payment terms in one line, as they stand under the key figures. */
export function paymentLine(lot: Lot) {
  const rest = phrase('余款付款周期', lot.advancePayTime, '天')
  const lines: Record<number, string> = {
    [PaymentType.atBill]: `先款后货(废除)；${shares(lot)}`,
    [PaymentType.atInspection]: `先款后货；${shares(lot)}`,
    [PaymentType.fullAdvance]: '预付款-全款',
    [PaymentType.amountAdvance]: joined(',', '预付款-按额度', phrase('预付金额', lot.buyerDeposit, '元'), rest),
    [PaymentType.ratioAdvance]: joined(',', '预付款-按比例', phrase('预付比例', lot.buyerDeposit, '%'), rest),
  }
  return lines[lot.paymentType] ?? ''
}

/** The lower end of a request's price range, where there is one and the viewer may see it. */
export const lowestPrice = ({bidType, instPrice, instPriceLow}: Partial<Purchase>) =>
  is(bidType, BidType.priceRange) && !isHidden(instPrice) ? instPriceLow : undefined

export const paymentWay = (lot: Terms) => phrase(lot.paymentTypeStr, '；') + (asksMargin(lot) ? shares(lot) : '')

export function marginWay(lot: Partial<Terms>) {
  const buyers = asksMargin(lot) ? phrase('买方', margin(lot, lot.buyerDeposit), '；') : ''
  return phrase(lot.bondTypeStr, '；') + buyers + phrase('卖方', margin(lot, lot.sellerDeposit), '；')
}

/** The three deadlines; `bare` leaves out from when they count. */
export function deadlines(lot: Terms, {bare = false} = {}) {
  const deadline = (label: string, since: string, days: number, message: string): Term => ({
    label,
    value: bare ? withUnit(days, '天') : phrase(since, days, '天'),
    explain: {title: label, message},
  })
  return {
    payment: deadline('付款截止日', '生成订单后', lot.paymentDate, '生成订单后付款期限，以截止日24:00为准。'),
    delivery: deadline('交收截止日', '生成合同后', lot.deliverDate, '生成合同后完成交收的期限，以截止日24:00为准。'),
    invoice: deadline(
      '验票截止日',
      '生成合同后',
      lot.inspectticketDate,
      '生成合同后开票和验票期限，以截止日24:00为准。',
    ),
  }
}

/** The range within which a floating price may move; a hidden price gives no amounts away. */
export function priceBand(price: Price, percent: number) {
  if (isHidden(price)) return phrase(' ± ', percent, '%')
  const centre = roundTo(price, 2)
  const swing = roundTo((centre * percent) / 100, 2)
  return phrase(' ± ', percent, '% ', yuanBand(centre - swing, centre + swing))
}

/** A text that holds no JSON object gives no attributes. */
export function attributes(text?: string | null): Term[] {
  try {
    // Not `readJson`: an attribute without a value keeps its row.
    const parsed: unknown = JSON.parse(text ?? '')
    if (typeof parsed !== 'object' || Array.isArray(parsed)) return []
    return Object.entries(parsed ?? {}).map(([key, value]) => ({label: `${key}:`, value: shown(value)}))
  } catch {
    return []
  }
}

export const goodsTerms = (lot: Lot, {named = true} = {}): Term[] => [
  {label: '品种:', value: lot.catName, when: named},
  {label: '品名:', value: lot.goodsName, when: named},
  ...attributes(lot.otherAttribute),
  ...attributes(lot.userAttribute),
  {label: '商品描述:', value: lot.description},
]

export const contactTerms = (contact?: EntAndContact, placeLabel = '企业所在地:'): Term[] => [
  {label: '联系人:', value: contact?.contactName},
  {label: '主营产品:', value: contact?.mainProduct},
  {label: placeLabel, value: joined('', contact?.entAdd, contact?.entAddrDetail)},
  {label: '企业实名:', value: contact?.entGeneralName},
]

export const buyerCollects = (lot: Lot) => is(lot.distributionType, DistributionType.buyerCollects)
export const sellerDelivers = (lot: Lot) => is(lot.distributionType, DistributionType.sellerDelivers)

export type Viewer = Pick<UserInfo, 'entId' | 'memberType'> | null

export const isOwn = (lot: Lot, viewer: Viewer) => is(viewer?.entId, lot.entId)
export const isOnline = (lot: Lot) => is(lot.deliveryType, DeliveryType.online)
export const isBought = (lot: Lot) => isYes(lot.isBought)

/** Of a listing or a purchase request; `places` say where the goods lie or go. */
export const spotDeliveryTerms = (lot: Lot, ...places: Term[]): Term[] => [
  {label: '交收方式', value: lot.deliveryTypeStr},
  {label: '计重方式', value: lot.weightTypeStr},
  {label: '配送方式', value: lot.distributionTypeStr},
  {label: '发票方式', value: lot.receiptTypeStr, when: isOnline(lot)},
  ...places,
  {label: '备注', value: lot.remake},
]

export function deadlineTerms(lot: Lot, {paymentDue = true} = {}): Term[] {
  const {payment, delivery, invoice} = deadlines(lot)
  return [
    {...payment, when: paymentDue},
    {...delivery, when: isOnline(lot)},
    {...invoice, when: isOnline(lot)},
  ]
}
