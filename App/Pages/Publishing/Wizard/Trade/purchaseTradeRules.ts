/*
 * Opens, checks and serialises the trade details of a purchase, which has either one price or a
 * price range. The range is chosen by a right of the user, and it brings a lower price into the
 * checks. Two cleaning functions work on text as it is typed: they tidy it first, then either keep
 * it, empty the field or refuse the key.
 */
import {type Checks, filled} from '@/Data/useForm'
import {digit, digitThree} from '@/Kit/numberInput'
import {BidType} from '@/Service/records/lot'
import type {MeteringUnit, SpotSection} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import {Right} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import {type Code, is} from '@/Utils/codes'
import {
  blankMeasure,
  blankValidity,
  isOutside,
  measureBody,
  priceBounds,
  tenBillion,
  unitOfGoods,
  validityBody,
  validityChecks,
} from './tradeRules'

/**
 * The lower price starts at "1", the least price accepted, so a range is usable when just the
 * upper price is typed.
 */
const blank = {
  ...blankMeasure,
  ...blankValidity,
  bidType: BidType.fixed as Code,
  instPrice: '',
  instPriceLow: '1',
  instCount: '',
}

export type PurchaseTrade = typeof blank

/** Whoever may ask for a price range always does. */
export const openPurchaseTrade = (section: SpotSection, unit: Partial<MeteringUnit>, can: Can): PurchaseTrade => ({
  ...filled(blank, section),
  ...unitOfGoods(unit),
  ...(can('sales:rockCheckPurchase', Right.button) && {bidType: BidType.priceRange}),
})

/**
 * Needs only a `bidType`, so it accepts a form state or any other record that has one.
 */
export const isRange = ({bidType}: {bidType?: Code}) => is(bidType, BidType.priceRange)

/** Below its bounds the field is emptied; above them the key is refused. */
function bounded(typed: string, least: number, toast: string) {
  // Example for a price with a least value of 1: "5" is kept, "0" shows the toast and returns an
  // empty string, and "20000000000" returns `undefined`, which leaves the earlier text standing.
  if (!isOutside(typed, least)) return typed
  showToast(toast)
  return Number(typed) > tenBillion ? undefined : ''
}

export const typedPrice = (text: string) => bounded(digit(text), 1, priceBounds)

export function typedCount(text: string) {
  const typed = digitThree(text)
  // Matches "0", "0.", "0.0" and "0.00", the texts one passes through while typing 0.001. They lie
  // below the least quantity, so without this exception the field would be emptied before the
  // number was finished. "0.000" no longer matches and is rejected.
  const isOnItsWay = /^0(\.0{0,2})?$/.test(typed)
  return isOnItsWay ? typed : bounded(typed, 0.001, '请输入大于0.001且小于10000000000的数字')
}

export const purchaseTradeChecks: Checks<PurchaseTrade> = trade => {
  const {instCount, instPrice, instPriceLow} = trade
  // Decides the wording for the missing price and switches on the two rows about the lower price.
  // Equal limits pass, so 8 to 8 is a valid range.
  const range = isRange(trade)
  return [
    [!trade.unitName, '请选择计量单位'],
    [!instCount, '请输入采购量'],
    [isOutside(instCount, 0.001), '采购量输入有误', {instCount: ''}],
    [!instPrice, range ? '请输入单价上限' : '请输入单价'],
    [range && !instPriceLow, '请输入单价下限'],
    [range && Number(instPrice) < Number(instPriceLow), '价格下限不得大于价格上限'],
    [isOutside(instPrice, 1), priceBounds],
    ...validityChecks(trade),
  ]
}

export function purchaseTradeBody(trade: PurchaseTrade, isDraft: boolean): SpotSection {
  const {bidType, instPrice, instPriceLow, instCount} = trade
  // `instPriceLow` is sent for a single price as well; `bidType` in the same body tells the two
  // cases apart.
  return {bidType, instPrice, instPriceLow, instCount, ...measureBody(trade), ...validityBody(trade, isDraft)}
}
