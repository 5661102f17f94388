// A seller asks a margin or an advance of its buyers. A listing's terms and an offer's look alike, and differ in the small.
import type {Checks, FormCheck} from '@/Data/useForm'
import {atMost, digit, onlyPositiveInteger, positiveInteger} from '@/Kit/numberInput'
import {AuctionOf, isAsset, MarginWay} from '@/Service/records/auction'
import {BidType, BondType, Channel, PaymentType} from '@/Service/records/lot'
import {allowsInstalments} from '@/Service/records/pay'
import type {DepositRate, TermsSection} from '@/Service/records/posting'
import {ProjectNature} from '@/Service/records/project'
import {showToast} from '@/State/feedback'
import {Right} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import {byCode, type Code, Flag, is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {isOutside, tenBillion} from '../Trade/tradeRules'
import {
  commonBody,
  deadlineChecks,
  isByRatio,
  isOnline,
  isPrepaid,
  openTerms,
  ownDeposit,
  percent,
  type Terms,
  typed,
} from './terms'

export type SellerTerms = Terms & {
  /** Which advance, while the goods are prepaid. Only the full one can be chosen; the others may be stored. */
  advance: Code
  advancePayTime: string
  isDirect: boolean
  isSupplyChain: boolean
  mayPassFee: boolean
  /** Of an offer. */
  assetAucStatus?: Code
  buyerDepositType: Code
  buyerDepositDesc: string
  mayBeOffline: boolean
}

/** An advance by amount or by ratio fixes the mode of the deposit. */
const bondOfAdvance = {[PaymentType.amountAdvance]: BondType.amount, [PaymentType.ratioAdvance]: BondType.ratio}

function openSellerTerms(section: TermsSection, {bondProportion, bondQuota}: DepositRate, can: Can): SellerTerms {
  const stored = Number(section.paymentType) || PaymentType.atInspection
  // Offline nothing would show that an advance is asked, or could take it back.
  const paymentType = isOnline(section) || !allowsInstalments(stored) ? stored : PaymentType.atInspection
  const isDirect = is(section.marketInstStatus ?? section.marketAucStatus, Channel.directPurchase)
  const isSupplyChain = is(section.projectNature, ProjectNature.supplyChain)
  const mayPrepay =
    can('sales:advancePay', Right.button) && !isDirect && !isSupplyChain && !is(section.bidType, BidType.limitedTime)
  const terms = openTerms(section, Number(section.ticketLimitNum) || 0)
  return {
    ...terms,
    ...{isDirect, isSupplyChain},
    bondType: byCode(paymentType, bondOfAdvance) ?? terms.bondType,
    payment: allowsInstalments(paymentType) ? PaymentType.fullAdvance : paymentType,
    advance: allowsInstalments(paymentType) ? paymentType : PaymentType.fullAdvance,
    advancePayTime: typed(section.advancePayTime),
    deposit: shown(section.buyerDeposit),
    rate: {bondQuota, bondProportion: bondProportion && Math.trunc(Number(bondProportion))},
    inspectGoodsRatio: '100',
    inspectTicketRatio: '0',
    bondDeductGoodsStatus: Flag.no,
    buyerDepositType: MarginWay.online,
    buyerDepositDesc: '',
    payments: [
      {label: '先款后货', value: PaymentType.atInspection},
      ...(mayPrepay ? [{label: '预付款', value: PaymentType.fullAdvance}] : []),
    ],
    mayUseRatio: !isDirect,
    mayPassFee: !isDirect && can('sales:sellerServiceFeeStatus', Right.button),
    mayBeOffline: false,
    showsOffset: isOnline(section) && can('sales:bondDeductGoodsStatus', Right.button),
  }
}

const paymentTypeOf = (terms: SellerTerms) => (isPrepaid(terms) ? terms.advance : terms.payment)
export const isPaidInFull = (terms: SellerTerms) => is(paymentTypeOf(terms), PaymentType.fullAdvance)
export const isPartlyPrepaid = (terms: SellerTerms) => isPrepaid(terms) && !isPaidInFull(terms)

export function depositLabel(terms: SellerTerms) {
  if (!isPrepaid(terms)) return '买方保证金'
  return isByRatio(terms) ? '预付比例' : '预付金额'
}

function sellerDeadlineChecks(terms: SellerTerms): FormCheck<never>[] {
  const {paymentDate, deliverDate, inspectticketDate, longest} = terms
  return [
    ...deadlineChecks(terms),
    [Number(paymentDate) >= longest, `付款截止日期最大截止日为${longest - 1}天`],
    [isOnline(terms) && Number(deliverDate) >= longest, `交收截止日期最大截止日为${longest - 1}天`],
    [isOnline(terms) && Number(inspectticketDate) > longest, `验票截止日期最大截止日为${longest}天`],
  ]
}

const sellerBody = (terms: SellerTerms): TermsSection => ({
  ...commonBody(terms),
  paymentType: String(paymentTypeOf(terms)),
  buyerDeposit: Number(terms.deposit),
  sellerDeposit: ownDeposit(terms),
  inspectGoodsRatio: terms.inspectGoodsRatio,
  inspectTicketRatio: terms.inspectTicketRatio,
  bondDeductGoodsStatus: String(Flag.no),
  advancePayTime: Number(terms.advancePayTime),
})

export type SellerRules = {
  open: typeof openSellerTerms
  /** What else changes with a choice of the payment, and of "全款". */
  onPayment: (terms: SellerTerms) => Partial<SellerTerms>
  onFullAdvance: Partial<SellerTerms>
  typedDeposit: (text: string, terms: Terms) => string | undefined
  checks: Checks<SellerTerms>
  body: (terms: SellerTerms, isDraft: boolean) => TermsSection
}

export const listingTerms: SellerRules = {
  open: openSellerTerms,
  onPayment: ({isDirect}) => ({
    advance: PaymentType.fullAdvance,
    ...(isDirect && {bondType: BondType.amount, deposit: ''}),
  }),
  onFullAdvance: {bondType: BondType.amount, deposit: ''},
  typedDeposit(text, terms) {
    if (text === '0') return text
    return isByRatio(terms) ? percent(positiveInteger(text)) : atMost(digit, tenBillion, '金额输入有误')(text)
  },
  checks: terms => [
    [isPartlyPrepaid(terms) && !Number(terms.deposit), isByRatio(terms) ? '请输入预付款比例' : '请输入预付款金额'],
    [isPartlyPrepaid(terms) && !Number(terms.advancePayTime), '请输入余款付款周期'],
    [!isPaidInFull(terms) && !terms.deposit, '请输入买方保证金'],
    ...sellerDeadlineChecks(terms),
  ],
  body: (terms, isDraft) => ({...sellerBody(terms), ...(!isDraft && {bondDeductGoodsStatus: Flag.no})}),
}

export const takesOfflineDeposit = ({buyerDepositType}: {buyerDepositType?: Code}) =>
  is(buyerDepositType, MarginWay.offline)

export const offerTerms: SellerRules = {
  open(section, rate, can) {
    const terms = openSellerTerms(section, rate, can)
    const {assetAucStatus, buyerDepositDesc = ''} = section
    return {
      ...terms,
      ...{assetAucStatus, buyerDepositDesc},
      payment: isPrepaid(terms) ? terms.payment : PaymentType.atInspection,
      deposit: typed(section.buyerDeposit),
      buyerDepositType: isAsset(section) || takesOfflineDeposit(section) ? MarginWay.offline : MarginWay.online,
      mayUseRatio: terms.mayUseRatio && !isAsset(section),
      mayPassFee: terms.mayPassFee && is(assetAucStatus, AuctionOf.goods),
      mayBeOffline: !terms.isDirect && (isAsset(section) || can('sales:depositOffline', Right.button)),
    }
  },
  onPayment: ({isDirect}) => ({
    advance: PaymentType.fullAdvance,
    bondType: isDirect ? BondType.amount : BondType.ratio,
    deposit: '',
  }),
  onFullAdvance: {bondType: BondType.ratio, deposit: ''},
  typedDeposit(text, terms) {
    if (isByRatio(terms)) return percent(onlyPositiveInteger(text))
    const amount = digit(text)
    if (isOutside(amount, 1, 1_000_000_000)) showToast('请输入1-1000000000')
    return amount
  },
  checks: terms => [
    [!isByRatio(terms) && terms.deposit && !Number(terms.deposit), '买方保证金不能为0'],
    isPrepaid(terms) ? [!Number(terms.deposit), '请输入预付款比例'] : [!terms.deposit, '请输入买方保证金'],
    [takesOfflineDeposit(terms) && !terms.buyerDepositDesc.trim(), '请输入线下付保证金说明'],
    ...sellerDeadlineChecks(terms),
  ],
  body: terms => ({
    ...sellerBody(terms),
    assetAucStatus: terms.assetAucStatus,
    buyerDepositDesc: terms.buyerDepositDesc,
    buyerDepositType: String(terms.buyerDepositType),
  }),
}
