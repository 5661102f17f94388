import {type Numeric, roundTo} from './decimal'
import {phrase, withUnit} from './words'

/** The platform hides a price from guests and ordinary members by putting "?" for its digits. */
export const isHidden = (price: Numeric) => String(price).includes('?')

/** Hidden, or starred out as a bid is for whoever may not see it. */
const isMasked = (price: Numeric) => /[?*]/.test(String(price))

/** Money with two decimals; a masked price as it came; "0" for nothing. */
export function formatNums(value: Numeric) {
  if (isMasked(value)) return String(value)
  return Number(value) ? roundTo(value, 2).toFixed(2) : '0'
}

/** As `formatNums`, with thousands separators: 1,234,567.89. */
export const formatNum = (value: Numeric) =>
  isMasked(value) ? String(value) : formatNums(value).replace(/\B(?=(\d{3})+\.)/g, ',')

/** The app's only yuan sign: the full-width one would come from another font, and look it. */
export const yuanSign = '¥'

export type MoneyForm = {
  /** The unit that a price is for. */
  per?: string | null
  /** The digits as the platform sent them, without added decimals or separators. */
  unformatted?: boolean
}

/** A sum in a row or a sentence: ¥1,234.50, ¥2,670.00/吨. */
export const yuan = (amount: Numeric, {per, unformatted}: MoneyForm = {}) =>
  withUnit(phrase(yuanSign, unformatted ? amount : formatNum(amount)), phrase('/', per))

/** A sum before "元", which has no sign: 1,234.50元. */
export const inYuan = (amount: Numeric) => `${formatNum(amount)}元`

/** The band within which a floating price may move: (¥ 2500.00- ¥ 2700.00 ) */
export const yuanBand = (low: Numeric, high: Numeric) =>
  `(${yuanSign} ${formatNums(low)}- ${yuanSign} ${formatNums(high)} )`

/** 138*****001 */
export function formatPhoneNumber(phone: string | null | undefined) {
  const text = phone ?? ''
  return text.length < 7 ? text : text.slice(0, 3) + '*'.repeat(text.length - 6) + text.slice(-3)
}

/** 138****0001 */
export const maskPhone = (phone: string | null | undefined) =>
  phone ? `${phone.slice(0, 3)}****${phone.slice(7)}` : ''
