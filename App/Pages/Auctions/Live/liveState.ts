// What a screen knows of a live lot. A load, a push and a page of bids are each a step from state to state.

import {type AuctionDetail, AuctionStatus, hasResult} from '@/Service/records/auction'
import {
  type AucBidInfo,
  type AuctioneerMessage,
  type BidHistory,
  type BidPushInfoDetail,
  Pause,
} from '@/Service/records/bidding'
import {is} from '@/Utils/codes'

export type LiveLot = Pick<
  AuctionDetail,
  'aucId' | 'status' | 'loginEntId' | 'finishTime' | 'preCountdownTime' | 'lastCountdownTime' | 'auctionSignDTO'
>

export type LiveState<Lot extends LiveLot = LiveLot> = {
  /** As last loaded, with the status of the last push. It stays the same object while that status does. */
  lot?: Lot
  /** When, by the device's clock, the lot starts or its bidding ends. */
  deadline?: number
  finishTime?: string
  /** Extensions left; unknown before the first push. */
  remainDelayCount?: number
  /** The viewer's next price and own last bid; 0 while there is none. */
  defaultPrice: number
  lastTimePrice: number
  /** The viewer's last bid that the platform took: the channel may tell of it late. */
  taken?: string
  /** If it only may have taken it, the rows known then: whatever is told next would hold it. */
  doubtedIn?: BidPushInfoDetail[]
  /**
   * Whether the viewer's best bid did not lead when it was last seen. A share may go on leading below the rows that were
   * read, but not after a dead line, when none of the rows from before is left.
   */
  outbid?: boolean
  /** How often a rival's bid has raised the viewer's next price. */
  timesOvertaken: number
  /** How many bids there are; unknown before the first push or page of bids. */
  bidTime?: number
  currentPeople: number
  /** Told to a hall: the sign-ups, and the leading bid's percent above the start price. */
  signCount?: number
  overPrice?: number | string
  /** The pages of bids read so far, joined, with the bids that have come on top since. */
  rows: BidPushInfoDetail[]
  page: number
  /** How many rows the first page had, which is a full page's number where there are more. */
  pageLength: number
  total: number
  totalPage: number
  /** A pause or restart to come, with its time on the device's clock. */
  announcement?: {pauseStatus: number; at?: number}
  messages: AuctioneerMessage[]
}

export const nothingYet = {
  defaultPrice: 0,
  lastTimePrice: 0,
  timesOvertaken: 0,
  currentPeople: 0,
  rows: [],
  page: 1,
  pageLength: 0,
  total: 0,
  totalPage: 0,
  messages: [],
} satisfies LiveState

export const masked = '******'

const shown = <Value>(value: Value) => (Number(value ?? 0) === 0 ? masked : value)

const maskRow = (row: BidPushInfoDetail, hidesPrice?: boolean): BidPushInfoDetail => ({
  ...row,
  price: hidesPrice ? masked : shown(row.price),
  count: shown(row.count),
  entName: shown(row.entName),
  gmtCreate: shown(row.gmtCreate),
})

const deadlineIn = (left: number, now: number) => (left > 0 ? now + left : undefined)

/** A load that a push has `overtaken` on its way may be the older of the two: it leaves status and times alone. */
export function afterLoad<Lot extends LiveLot>(
  state: LiveState<Lot>,
  lot: Lot,
  now: number,
  {overtaken = false} = {},
): LiveState<Lot> {
  const pushed = overtaken ? state.lot?.status : undefined
  // Nothing is older than "not started", and nothing newer than a result.
  if (pushed && !is(pushed, AuctionStatus.notStarted) && !hasResult(lot.status)) {
    return {...state, lot: {...lot, status: pushed}}
  }
  const left: Record<number, number> = {
    [AuctionStatus.notStarted]: lot.preCountdownTime,
    [AuctionStatus.bidding]: lot.lastCountdownTime,
  }
  return {...state, lot, finishTime: lot.finishTime, deadline: deadlineIn(left[lot.status] ?? 0, now)}
}

type Page = Pick<LiveState, 'rows' | 'page' | 'total' | 'totalPage'>

const isSameBid = (one?: BidPushInfoDetail, other?: BidPushInfoDetail) =>
  one?.price === other?.price && one?.entName === other?.entName && one?.gmtCreate === other?.gmtCreate

/** Whoever has read on keeps those rows under a new first page, as long as its end is still found among them. */
function onTop(held: LiveState, {rows, total}: Page) {
  const below = rows.length - (total - held.total)
  const joins = held.page > 1 && below > 0 && below <= rows.length && isSameBid(held.rows[below - 1], rows.at(-1))
  return joins ? {page: held.page, rows: [...rows, ...held.rows.slice(below)]} : {page: 1, rows}
}

/** The first page renews the rows and the next one joins them. Any other was asked before they were replaced. */
function withPage(held: LiveState, arrived: Page) {
  if (!(arrived.page > 1)) return {...arrived, ...onTop(held, arrived), pageLength: arrived.rows.length}
  if (arrived.page !== held.page + 1) return undefined
  // Bids that came on top have pushed the last rows into this page.
  return {...arrived, rows: [...held.rows.slice(0, held.page * held.pageLength), ...arrived.rows]}
}

export function afterHistory<Lot extends LiveLot>(state: LiveState<Lot>, history: BidHistory): LiveState<Lot> {
  const {content = [], pageNum: page, total = 0, pageCount: totalPage} = history
  const rows = content.map(row => maskRow(row))
  return {
    ...state,
    bidTime: total,
    lastTimePrice: Math.max(state.lastTimePrice, Number(content.find(({self}) => self)?.price) || 0),
    overPrice: page > 1 ? state.overPrice : content[0]?.overPrice,
    ...withPage(state, {rows, page, total, totalPage}),
  }
}

const isSame = (one: AuctioneerMessage, other: AuctioneerMessage) =>
  one.msgText === other.msgText && String(one.msgTimeStamp) === String(other.msgTimeStamp)

/** The list of messages may have brought this one already. */
export function afterMessage<Lot extends LiveLot>(state: LiveState<Lot>, message: AuctioneerMessage): LiveState<Lot> {
  return state.messages.some(held => isSame(held, message)) ? state : {...state, messages: [...state.messages, message]}
}

/** The list replaces the messages, but for those that were pushed while it was on its way. */
export function afterMessages<Lot extends LiveLot>(state: LiveState<Lot>, list: AuctioneerMessage[]): LiveState<Lot> {
  const newest = Math.max(0, ...list.map(({msgTimeStamp}) => Number(msgTimeStamp)))
  return {...state, messages: [...list, ...state.messages.filter(({msgTimeStamp}) => Number(msgTimeStamp) > newest)]}
}

function defaultPriceFor(entId: number | undefined, {defaultPriceMap, defaultPrice}: AucBidInfo) {
  const plain = Number(defaultPrice) || 0
  try {
    return (defaultPriceMap && Number(JSON.parse(atob(defaultPriceMap))[String(entId)])) || plain
  } catch {
    return plain
  }
}

function announcementOf(before: LiveState['announcement'], {pauseStatus, toChangeTime}: AucBidInfo, now: number) {
  if (!pauseStatus || !is(pauseStatus, Pause.announced, Pause.restartAnnounced)) return undefined
  return {pauseStatus, at: deadlineIn(Number(toChangeTime), now) ?? before?.at}
}

export type PushRules = {
  hidesPrices?: boolean
  /** Another clock than the platform's decides the end: pushes leave the count-down alone. */
  ownClock?: boolean
  /** Each push brings all bids, in the place of a page of them. */
  allBids?: boolean
}

export function afterPush<Lot extends LiveLot>(
  state: LiveState<Lot>,
  push: AucBidInfo,
  now: number,
  {hidesPrices, ownClock, allBids}: PushRules = {},
): LiveState<Lot> {
  const {lot} = state
  if (!lot) return state
  const {total, totalPage, signCount, overPrice} = push
  const bids = (allBids ? push.bidPushInfoDetailListAll : push.bidPushInfoDetailList) ?? []
  const page = allBids ? 1 : push.page
  const status = Number(push.aucRealStatus) || lot.status
  const defaultPrice = defaultPriceFor(lot.loginEntId, push)
  const isFirstPage = !(page > 1)
  const overtaken =
    isFirstPage && bids[0] && !bids[0].self && state.defaultPrice > 0 && defaultPrice > state.defaultPrice
  const ownPrice = Number(bids.find(bid => bid.self)?.price) || 0
  const restarts = is(status, AuctionStatus.bidding) && !ownClock
  const read = withPage(state, {rows: bids.map(bid => maskRow(bid, hidesPrices)), page, total, totalPage})
  const ownBest = read?.rows.find(({self}) => self)
  return {
    ...state,
    lot: is(status, lot.status) ? lot : {...lot, status},
    deadline: (restarts && deadlineIn(push.toFinishTime, now)) || state.deadline,
    finishTime: push.finishTime || state.finishTime,
    remainDelayCount: push.remainDelayCount,
    defaultPrice,
    // Later pages hold the viewer's older bids.
    lastTimePrice: isFirstPage ? ownPrice || state.lastTimePrice : state.lastTimePrice || ownPrice,
    outbid: ownBest ? !ownBest.ahead : state.outbid || (bids.length > 0 && total - state.total >= bids.length),
    timesOvertaken: state.timesOvertaken + (overtaken ? 1 : 0),
    bidTime: push.bidTime ?? 0,
    currentPeople: push.currentPeople ?? 0,
    signCount,
    overPrice,
    announcement: announcementOf(state.announcement, push, now),
    ...read,
  }
}

/** While the result is being made no row is marked `ahead`; the first one still leads. Unsold, none has led. */
export const leads = (row: BidPushInfoDetail, index: number, status?: number) =>
  !is(status, AuctionStatus.unsold) && (row.ahead || (is(status, AuctionStatus.closing) && index === 0))

/** Whether the viewer has bid, and would win nothing now. Who wins once the bidding is over may be the seller's choice. */
export const isOutbid = ({outbid = false, lastTimePrice, lot}: LiveState) =>
  outbid && lastTimePrice > 0 && is(lot?.status, AuctionStatus.bidding, AuctionStatus.paused)

/** The first of the bids that lead; several do where the quantity is shared out. */
export const leaderOf = (rows: BidPushInfoDetail[], status: number) =>
  rows.find((row, index) => leads(row, index, status))
