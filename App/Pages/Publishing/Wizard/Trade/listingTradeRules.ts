/*
 * Turns a stored spot section into the flat state of the listing's trade form, checks that state,
 * and turns it back into a section for saving. `bidType` steers most of it: a limited-time listing
 * has its own checks and extra body fields, others take the ordinary path. Opening and saving
 * mirror each other, for the ladder and for the deadline, which is one text in storage and two
 * fields in the form. Floating prices temporarily replace `bidType`, with `ownBidType` holding the
 * value to return to.
 */
import {type Checks, filled} from '@/Data/useForm'
import {FloatLimit} from '@/Service/records/dealTerms'
import {BidType} from '@/Service/records/lot'
import {Expiry, type LadderRow, type MeteringUnit, type SpotSection, type TargetMember} from '@/Service/records/posting'
import {Right} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import {type Code, Flag, is, isYes} from '@/Utils/codes'
import {time2timestamp} from '@/Utils/dates'
import {
  blankMeasure,
  blankValidity,
  isOutside,
  measureBody,
  priceBounds,
  unitOfGoods,
  validityBody,
  validityChecks,
} from './tradeRules'

export const blankLadderRow: LadderRow = {overCount: '', price: ''}

/**
 * Gives both the defaults and, through `typeof`, the type of the form. The casts widen constants
 * and empty arrays that would otherwise be typed too narrowly.
 */
const blank = {
  ...blankMeasure,
  ...blankValidity,
  bidType: BidType.fixed as Code,
  /** As it was stored: a price that floats with the market is a fixed one until that is taken back. */
  ownBidType: BidType.fixed as Code,
  instPrice: '',
  instCount: '',
  instMincount: '',
  ladder: [blankLadderRow],
  /** Of a limited-time listing, whose `expiryDate` is then the day alone. */
  deadlineTime: '',
  bidLadder: '',
  delayTime: '',
  mayFloat: false,
  marketChangeStatus: Flag.no as Code,
  marketChangeLimitStatus: FloatLimit.none as Code,
  marketChangeNum: '',
  targets: [] as TargetMember[],
}

export type ListingTrade = typeof blank

/**
 * Asks for no more than a `bidType`, so it can judge a stored section, a form state or a type that
 * is about to be set.
 */
export const isLimited = ({bidType}: {bidType?: Code}) => is(bidType, BidType.limitedTime)
export const floats = ({marketChangeStatus}: ListingTrade) => isYes(marketChangeStatus)
export const floatsInBand = (trade: ListingTrade) => is(trade.marketChangeLimitStatus, FloatLimit.band)

export function openListingTrade(section: SpotSection, unit: Partial<MeteringUnit>, can: Can): ListingTrade {
  const {goodsInstPriceSectionDTOList: ladder = [], goodsInstOrientUserDTOList: targets = []} = section
  // The stored deadline is split at the space into day and time. Without an `expiryDate`, both
  // parts fall back to empty strings.
  const [expiryDate = '', deadlineTime = ''] = section.expiryDate?.split(' ') ?? []
  // Order matters: `filled` lays down the stored values over the blanks, and the later spreads
  // replace them. An empty stored ladder leaves the single blank row in place, so there is a row
  // to type in.
  return {
    ...filled(blank, section),
    ownBidType: section.bidType || blank.bidType,
    ...unitOfGoods(unit),
    ...(isLimited(section) && {expiryDate, deadlineTime}),
    ...(ladder.length > 0 && {ladder}),
    targets,
    mayFloat: can('sales:pricesToMarketConditions', Right.button),
  }
}

/** What the choice of a floating price changes: its price has no deadline. */
export function floated(trade: ListingTrade): Partial<ListingTrade> {
  // Example: a listing stored as limited-time turns floating on and becomes fixed with
  // `Expiry.never`; turned off again, it regains the limited type and `Expiry.deadline`. The first
  // branch tests the present `bidType`, the second the type being restored. Other types keep their
  // `expiryType`.
  const {ownBidType: bidType} = trade
  if (floats(trade)) return {bidType: BidType.fixed, ...(isLimited(trade) && {expiryType: Expiry.never})}
  return {bidType, ...(isLimited({bidType}) && {expiryType: Expiry.deadline})}
}

/**
 * Joins the parts with the same space that `openListingTrade` splits on. With both parts empty the
 * result is a single space, not an empty string.
 */
export const deadlineOf = ({expiryDate, deadlineTime}: ListingTrade) => `${expiryDate} ${deadlineTime}`

const limitedChecks: Checks<ListingTrade> = trade => {
  const {instCount, instPrice, bidLadder} = trade
  // A row whose first item is truthy is a failure with its message. Tests for a missing value
  // stand before the tests of its range, so an empty field gets the message that asks for it.
  return [
    [!trade.unitName, '请选择计量单位'],
    [!instCount, '请输入现货量'],
    [isOutside(instCount, 0.001), '现货量输入有误'],
    [!instPrice, '请入起始单价'],
    [isOutside(instPrice, 1), priceBounds],
    [!trade.expiryDate || !trade.deadlineTime, '请选择截止日期'],
    [time2timestamp(deadlineOf(trade)) <= Date.now(), '截止日期已过，请重新选择'],
    [!bidLadder, '请输入价格阶梯'],
    [Number(bidLadder) > Number(instPrice), '价格阶梯不能大于起始单价'],
    [!trade.delayTime, '请输入延时时间'],
  ]
}

/** The greatest quantity of a listing that has no time limit. */
export const mostListed = 1_000_000

const ordinaryChecks: Checks<ListingTrade> = trade => {
  const {instCount, instMincount, instPrice} = trade
  // Some rows carry a third item, the patch that empties the faulty field. The float limit is
  // demanded only when the price floats and its band is chosen. In the last row equal quantities
  // pass: 5 listed with a minimum of 5 is accepted.
  return [
    [floats(trade) && floatsInBand(trade) && !trade.marketChangeNum, '请输入随行就市限制幅度'],
    [!trade.unitName, '请选择计量单位'],
    [!instCount, '请输入现货量'],
    [isOutside(instCount, 0.001, mostListed), '现货量输入有误', {instCount: ''}],
    [!instMincount, '请输入起订量'],
    [isOutside(instMincount, 0.001, mostListed), '起订量输入有误', {instMincount: ''}],
    [!instPrice, '请输入单价'],
    [isOutside(instPrice, 1), priceBounds, {instPrice: ''}],
    ...validityChecks(trade),
    [Number(instCount) < Number(instMincount), '起订量必须小于现货量'],
  ]
}

export const listingTradeChecks: Checks<ListingTrade> = (trade, uploading) =>
  (isLimited(trade) ? limitedChecks : ordinaryChecks)(trade, uploading)

export function listingTradeBody(trade: ListingTrade, isDraft: boolean): SpotSection {
  const {bidType, ladder, marketChangeStatus, marketChangeLimitStatus, marketChangeNum} = trade
  const {instPrice, instCount, instMincount} = trade
  // The form keeps one blank row when there is no ladder, and that row must not be stored as a
  // price step. It is recognised by being alone and having neither value; a half-filled row is
  // sent.
  const isUntouched = ladder.length === 1 && !ladder[0]?.overCount && !ladder[0]?.price
  const ordinary = {
    ...{bidType, marketChangeStatus, marketChangeLimitStatus, marketChangeNum},
    ...measureBody(trade),
    ...validityBody(trade, isDraft),
    ...{instPrice, instCount, instMincount},
    goodsInstPriceSectionDTOList: isUntouched ? [] : ladder,
    goodsInstOrientUserDTOList: trade.targets,
  }
  // A floating listing ends here as well, since `floated` has made its type fixed.
  if (!isLimited(trade)) return ordinary
  // These values must follow `ordinary` to override it. On a final save the minimum order equals
  // the whole quantity, so 500 listed gives a minimum of 500; a draft keeps what the form holds.
  return {
    ...ordinary,
    ...(!isDraft && {expiryType: String(Expiry.deadline), instMincount: instCount}),
    expiryTime: trade.expiryTime,
    expiryDate: deadlineOf(trade),
    bidLadder: trade.bidLadder,
    delayTime: trade.delayTime,
  }
}
