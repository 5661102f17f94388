// Cleaners for typed numbers: a field passes its text through one on every change and shows what comes back. The set
// is kept whole: `integer` and `RemoveDecimals` have no field at the moment.

import {showToast} from '@/State/feedback'
import {roundTo} from '@/Utils/decimal'

type Rule = {
  whole?: boolean
  /** Whether 0 is below the lower bound too. */
  aboveZero?: boolean
  tooSmall: string
  isMalformed: (text: string) => boolean
  repair: (text: string) => string | number
  silent?: boolean
}

/** What is pasted may be printed for people: "1,234.50". */
const inThousands = /^[+-]?\d{1,3}(,\d{3})+(\.\d*)?$/

function plain(typed: string) {
  const text = typed.replace(/\s/g, '')
  return inThousands.test(text) ? text.replaceAll(',', '') : text
}

const aNumber = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i

function cleaner({whole, aboveZero, tooSmall, isMalformed, repair, silent}: Rule) {
  const tell = (toast: string) => silent || showToast(toast)
  return (typed: string): string => {
    const text = plain(typed)
    const isNumber = aNumber.test(text)
    const value = isNumber ? Number(text) : whole ? Number.parseInt(text, 10) : Number.parseFloat(text)
    if (!Number.isFinite(value) || (!isNumber && value === 0)) return ''
    if (value < 0 || (aboveZero && value === 0)) {
      tell(tooSmall)
      return ''
    }
    if (!isNumber) return String(value)
    if (!isMalformed(text)) return text
    tell('数字输入有误')
    return String(repair(text))
  }
}

const unless = (pattern: RegExp) => (text: string) => !pattern.test(text)

const rounded = (decimals: number) => (text: string) => {
  const number = roundTo(text, decimals)
  return number === Number(text) ? number : number.toFixed(decimals)
}

const decimal = {tooSmall: '请输入大于零的数字'}
const money = {...decimal, isMalformed: unless(/^(0|[1-9]\d*)(\.\d{1,2})?$/), repair: rounded(2)}
const noPoint = {whole: true, isMalformed: unless(/^\d+$/), repair: (text: string) => Math.trunc(Number(text))}

/** Money: rounds to two decimals. */
export const digit = cleaner(money)

/** As `digit`, without toasts. */
export const digitShow = cleaner({...money, silent: true})

/** Quantities: cuts to three decimals. */
export const digitThree = cleaner({
  ...decimal,
  isMalformed: unless(/^(0|[1-9]\d*)(\.\d{1,3})?$/),
  repair: text => Number(text.replace(/(\..{3}).*/, '$1')),
})

/** Rounds to three decimals and allows leading zeros. */
export const digitMoretwo = cleaner({...decimal, isMalformed: unless(/^\d+(\.\d{1,3})?$/), repair: rounded(3)})

export const positiveInteger = cleaner({...noPoint, aboveZero: true, tooSmall: '请输入大于零的整数'})

/** As `positiveInteger`, but 0 passes. */
export const onlyPositiveInteger = cleaner({...noPoint, tooSmall: '只能输入正整数'})

export const integer = cleaner({...noPoint, tooSmall: '数字输入有误'})

/** Warns of anything but a whole number of up to 11 digits, and leaves the text as it is. */
export const RemoveDecimals = cleaner({
  whole: true,
  aboveZero: true,
  tooSmall: '请输入大于零的整数',
  isMalformed: unless(/^[1-9]\d{0,10}$/),
  repair: text => text,
})

/** A cleaner that also refuses, with the toast, a key that would make the number greater than `most`. */
export const atMost = (clean: (text: string) => string, most: number, toast: string) => (text: string) => {
  const cleaned = clean(text)
  if (Number(cleaned) <= most) return cleaned
  showToast(toast)
  return undefined
}

/** Refuses leading zeros, as in 01.5: `type` is false and `msg` is the toast. */
export function settlement(value: string | number) {
  return /^[^1-9.]+[1-9]/.test(String(value)) ? {type: false, msg: '请输入正确的数值'} : {type: true, msg: ''}
}
