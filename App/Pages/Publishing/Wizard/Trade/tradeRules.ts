// What the three trade steps share.
import type {FormCheck} from '@/Data/useForm'
import {dayOf} from '@/Kit/calendar'
import {atMost, digitThree} from '@/Kit/numberInput'
import type {Id} from '@/Service/records/common'
import {TaxFlag} from '@/Service/records/lot'
import {Expiry, type MeteringUnit} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import {type Code, is} from '@/Utils/codes'

/** The greatest price, and the greatest quantity. */
export const tenBillion = 10_000_000_000

export const priceBounds = '请输入大于1且小于10000000000的数字'

export const isOutside = (typed: string, least: number, most = tenBillion) =>
  Number(typed) < least || Number(typed) > most

export type Measure = {
  unitId: Id
  unitName: string
  /** The goods have a unit of their own. */
  unitFixed: boolean
  taxPriceFlag: Code
}

export const blankMeasure: Measure = {unitId: '', unitName: '', unitFixed: false, taxPriceFlag: TaxFlag.included}

export const unitOfGoods = ({baseRuleMeteringId, meterName = ''}: Partial<MeteringUnit>) =>
  baseRuleMeteringId ? {unitId: baseRuleMeteringId, unitName: meterName, unitFixed: true} : undefined

export const measureBody = ({unitId, unitName, taxPriceFlag}: Measure) => ({unitId, unitName, taxPriceFlag})

export type Validity = {expiryType: Code; expiryTime: string; expiryDate: string}

export const blankValidity: Validity = {expiryType: Expiry.never, expiryTime: '', expiryDate: ''}

/** The day of a stored draft may lie behind by now, though the picker offered none that did. */
const hasPassed = (day: string) => dayOf(day) < dayOf(new Date())

export const validityChecks = ({expiryType, expiryTime, expiryDate}: Validity): FormCheck<never>[] => [
  [is(expiryType, Expiry.afterDays) && !expiryTime, '请输入有效天数'],
  [is(expiryType, Expiry.onDate) && !expiryDate, '请选择指定日期'],
  [is(expiryType, Expiry.onDate) && hasPassed(expiryDate), '指定日期已过，请重新选择'],
]

/** Only what belongs to the chosen kind of validity; a draft keeps the days unless a date is chosen. */
export const validityBody = ({expiryType, expiryTime, expiryDate}: Validity, isDraft: boolean) => ({
  expiryType,
  expiryTime: is(expiryType, Expiry.afterDays) || (isDraft && !is(expiryType, Expiry.onDate)) ? expiryTime : '',
  expiryDate: is(expiryType, Expiry.onDate) ? expiryDate : '',
})

/** A typed minimum order. Above the whole quantity it becomes that quantity, where there is one yet. */
export function minimumOf(text: string, whole: string, toasts: {tooGreat: string; aboveWhole: string}) {
  const taken = atMost(digitThree, tenBillion, toasts.tooGreat)(text)
  if (Number(taken ?? text) <= Number(whole)) return taken
  showToast(toasts.aboveWhole)
  return whole || taken
}
