// In what buying, supplying and offering differ, and the two kinds of negotiation.

import {BidType} from '@/Service/records/lot'
import {mostMoney} from '@/Service/records/negotiation'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {joined, phrase, withUnit} from '@/Utils/words'
import {advanceRisk, checkNote, type DealLot, isPurchase, leastCount, limitsNote, offlineRisk, startText} from './terms'

/** The texts of a sheet's two number fields. */
type Entry = {count: string; price: string}

export type FieldRule = {
  label: string
  unit: string
  note?: string
  min?: number
  max?: number
  boundOnBlur?: boolean
  whenRaised?: string
}

type DealRules = {
  start: Entry
  /** `fixed` is shown and cannot be changed. */
  count: FieldRule & {fixed?: boolean}
  /** Only an offer on a price range names its own price; it is told the goods amount alone. */
  price?: FieldRule
  risks: string[]
  checks: (entry: Entry) => Check[]
}

const tooFew = '采购量不能小于起订量'

const fromMinimum = (lot: DealLot) => ({
  unit: lot.unitName,
  min: leastCount(lot),
  max: Number(lot.instCount),
  boundOnBlur: true,
  whenRaised: tooFew,
})

const countChecks = (lot: DealLot, count: string): Check[] => [
  [Number(count) < leastCount(lot), tooFew],
  [!(Number(count) > 0), '请输入大于0的采购量'],
]

export function dealRules(lot: DealLot, {isMarket = false} = {}): DealRules {
  const {unitName: unit, leftCount} = lot
  const start = {count: startText(leastCount(lot) || undefined), price: ''}
  if (!isPurchase(lot)) {
    return {
      start,
      count: {label: '采购量', note: limitsNote(leftCount, lot), ...fromMinimum(lot)},
      risks: isMarket ? offlineRisk(lot) : [checkNote, ...advanceRisk(lot), ...offlineRisk(lot)],
      checks: ({count}) => [...countChecks(lot, count), [Number(count) > Number(leftCount), '采购量不能大于可购买量']],
    }
  }
  if (!is(lot.bidType, BidType.priceRange)) {
    const count = {label: '采购量', unit, note: phrase('可购买量', withUnit(leftCount, unit)), fixed: true}
    const wanted = Math.min(leastCount(lot), Number(leftCount ?? Number.POSITIVE_INFINITY))
    return {start: {...start, count: startText(wanted)}, count, risks: offlineRisk(lot), checks: () => []}
  }
  // A hidden price is no bound.
  const [min, max] = [lot.instPriceLow, lot.instPrice].map(price => Number(price) || undefined)
  return {
    start: {count: startText(leftCount), price: startText(lot.instPrice)},
    count: {label: '供货量', unit, min: 1, max: Number(leftCount)},
    price: {label: '出价', unit: joined('/', '元', unit), min, max},
    risks: offlineRisk(lot),
    checks: ({count, price}) => [
      [!Number(count), '请输入大于0的供货量'],
      [!Number(price), '请输入大于0的单价'],
    ],
  }
}

type NegotiationRules = {
  start: Entry
  count: FieldRule
  priceCap: number
  /** Told while editing too, and tested last. */
  warnings: (entry: Entry) => Check[]
  checks: (entry: Entry) => Check[]
  whereToLook: string
}

export function negotiationRules(lot: DealLot): NegotiationRules {
  const start = {count: startText(leastCount(lot) || undefined), price: startText(lot.instPrice)}
  const count = {label: '洽谈数量', ...fromMinimum(lot)}
  if (isPurchase(lot)) {
    return {
      start,
      count: {...count, note: '* 采购不可洽谈数量'},
      priceCap: 1_000_000_000,
      warnings: () => [],
      checks: ({count, price}) => [[!Number(price), '请填写购买价'], ...countChecks(lot, count)],
      whereToLook: '请至卖家中心-洽谈管理中查看结果',
    }
  }
  return {
    start,
    count: {...count, note: limitsNote(lot.instCount, lot)},
    priceCap: mostMoney,
    warnings: ({count, price}) => [[Number(count) * Number(price) > mostMoney, '单价x数量不可超过100亿']],
    checks: ({count, price}) => [[Number(price) < 1, '洽谈单价不能小于1'], ...countChecks(lot, count)],
    whereToLook: '请至买家中心-洽谈管理中查看结果',
  }
}
