// The last step: the terms of every contract that comes of the posting. What its three kinds share.
import {type FormCheck, filled} from '@/Data/useForm'
import {ReceiptKind} from '@/Service/records/dealTerms'
import {BondType, DeliveryType, EsignType, PaymentType} from '@/Service/records/lot'
import type {DepositRate, TermsSection} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import {type Code, Flag, is} from '@/Utils/codes'

const blank = {
  deliveryType: '' as Code,
  receiptType: '' as Code,
  bondType: BondType.amount as Code,
  esignType: EsignType.paper as Code,
  sellerServiceFeeStatus: Flag.no as Code,
  bondDeductGoodsStatus: Flag.no as Code,
}

export type Terms = typeof blank & {
  /** A `PaymentType`; the first of the advances stands for all three. */
  payment: Code
  /** The margin that the owner asks of the other side, or the advance. */
  deposit: string
  /** The owner's own margin, which the platform sets. */
  rate: DepositRate
  inspectGoodsRatio: string
  inspectTicketRatio: string
  paymentDate: string
  deliverDate: string
  inspectticketDate: string
  /** The most days for the invoice's check; the other deadlines have one less. */
  longest: number
  /** What the member's rights and the posting allow. */
  payments: {label: string; value: Code}[]
  mayUseRatio: boolean
  showsOffset: boolean
}

/** A stored 0 is as good as none. */
export const typed = (stored: unknown, usual = '') => (Number(stored) ? String(stored) : usual)

/** A limit of the platform's also opens every deadline at that limit. */
export function openTerms(section: TermsSection, limit = 0) {
  return {
    ...filled(blank, section),
    bondType: Number(section.bondType) || blank.bondType,
    paymentDate: typed(limit || section.paymentDate, '1'),
    deliverDate: typed(limit || section.deliverDate, '1'),
    inspectticketDate: typed(limit || section.inspectticketDate, '2'),
    longest: limit || 366,
  }
}

export const isOnline = ({deliveryType}: {deliveryType?: Code}) => is(deliveryType, DeliveryType.online)
export const isByRatio = ({bondType}: Terms) => is(bondType, BondType.ratio)
export const isPrepaid = ({payment}: Terms) => is(payment, PaymentType.fullAdvance)
export const isInvoicedOffline = ({receiptType}: Terms) => is(receiptType, ReceiptKind.offline)

/** The goods payment is split between the inspections of the goods and of the invoice. */
export const isSplit = (terms: Terms) => !isPrepaid(terms) && isOnline(terms) && !isInvoicedOffline(terms)

export const ownDeposit = (terms: Terms) => (isByRatio(terms) ? terms.rate.bondProportion : terms.rate.bondQuota)

/** Above 100 the field is emptied. */
export function percent(cleaned: string) {
  if (Number(cleaned) <= 100) return cleaned
  showToast('不得大于100')
  return ''
}

/** Offline only the payment has a deadline. An empty one would go out as 0 days, which have passed at once. */
export function deadlineChecks(terms: Terms): FormCheck<never>[] {
  const [payment, delivery, invoice] = [terms.paymentDate, terms.deliverDate, terms.inspectticketDate].map(Number)
  const noPayment = [!payment, '请输入付款截止日'] as const
  if (!isOnline(terms)) return [noPayment]
  return [
    noPayment,
    [!delivery, '请输入交收截止日'],
    [!invoice, '请输入验票截止日'],
    [invoice! <= payment!, '验票截止日必须大于付款截止日'],
    [invoice! <= delivery!, '验票截止日必须大于交收截止日'],
  ]
}

export const commonBody = (terms: Terms): TermsSection => ({
  bondType: String(terms.bondType),
  sellerServiceFeeStatus: String(terms.sellerServiceFeeStatus),
  paymentDate: Number(terms.paymentDate),
  deliverDate: Number(terms.deliverDate),
  inspectticketDate: Number(terms.inspectticketDate),
  deliveryType: Number(terms.deliveryType),
  esignType: String(terms.esignType),
  penaltyRatio: '',
})
