// A buyer asks a margin of its suppliers, and splits its payment as it likes.
import type {Checks} from '@/Data/useForm'
import {digit, positiveInteger} from '@/Kit/numberInput'
import {BondType, PaymentType} from '@/Service/records/lot'
import type {DepositRate, TermsSection} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import {Right} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import {Flag, is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {isRange} from '../Trade/purchaseTradeRules'
import {isOutside} from '../Trade/tradeRules'
import {
  commonBody,
  deadlineChecks,
  isByRatio,
  isInvoicedOffline,
  isOnline,
  isSplit,
  openTerms,
  ownDeposit,
  percent,
  type Terms,
  typed,
} from './terms'

/** A request with a price range has neither margins nor deadlines. */
export type PurchaseTerms = Terms & {isRange: boolean}

export const openPurchaseTerms = (section: TermsSection, rate: DepositRate, can: Can): PurchaseTerms => ({
  ...openTerms(section),
  isRange: isRange(section),
  payment: is(section.paymentType, PaymentType.atInspection) ? PaymentType.atInspection : PaymentType.atBill,
  deposit: typed(section.sellerDeposit),
  rate,
  inspectGoodsRatio: typed(section.inspectGoodsRatio, '50'),
  inspectTicketRatio: shown(section.inspectTicketRatio, '50'),
  sellerServiceFeeStatus: Flag.no,
  payments: [
    {label: '先款后货(废除)', value: PaymentType.atBill},
    {label: '先款后货', value: PaymentType.atInspection},
  ],
  mayUseRatio: !isRange(section),
  showsOffset: isOnline(section) && can('sales:bondDeductGoodsStatus', Right.button),
})

export function supplierDeposit(text: string, terms: Terms) {
  const whole = positiveInteger(text)
  if (isByRatio(terms)) return percent(whole)
  const amount = digit(whole)
  if (!amount || !isOutside(amount, 1)) return amount
  showToast('金额输入有误')
  return undefined
}

export const restOf = (share: string) => share && String(100 - Number(share))

export const purchaseTermsChecks: Checks<PurchaseTerms> = terms => [
  [!terms.isRange && !terms.deposit, '请输入卖方保证金'],
  [isSplit(terms) && !Number(terms.inspectGoodsRatio), '请输入验货后付款比例'],
  [isSplit(terms) && !Number(terms.inspectTicketRatio), '请输入验票后付款比例'],
  ...deadlineChecks(terms),
]

export const purchaseTermsBody = (terms: PurchaseTerms, isDraft: boolean): TermsSection => ({
  ...commonBody(terms),
  ...(terms.isRange && !isDraft && {bondType: String(BondType.amount)}),
  paymentType: String(terms.payment),
  buyerDeposit: terms.isRange ? '0' : Number(ownDeposit(terms) ?? 0),
  sellerDeposit: terms.isRange ? '0' : terms.deposit,
  inspectGoodsRatio: isInvoicedOffline(terms) ? '100' : Number(terms.inspectGoodsRatio),
  inspectTicketRatio: isInvoicedOffline(terms) ? '0' : Number(terms.inspectTicketRatio),
  bondDeductGoodsStatus: String(terms.bondDeductGoodsStatus),
})
