import {expect, test} from 'vitest'
import type {AucBidInfo, BidPushInfoDetail} from '@/Service/records/bidding'
import {
  afterHistory,
  afterLoad,
  afterMessage,
  afterMessages,
  afterPush,
  isOutbid,
  type LiveState,
  leads,
  masked,
  nothingYet,
} from './liveState'

const now = 1_000_000
const lot = {aucId: 1, status: 6, loginEntId: 7, finishTime: '', preCountdownTime: 2000, lastCountdownTime: 9000}
const start = afterLoad(nothingYet, lot, now)

const bid = (price: number, given?: Partial<BidPushInfoDetail>): BidPushInfoDetail => ({
  ...{self: false, ahead: false, price, count: 10, entName: '甲', gmtCreate: '2026-03-05 10:20:30'},
  ...given,
})

const usual: AucBidInfo = {
  ...{aucRealStatus: 6, defaultPrice: 100, page: 1, total: 3, totalPage: 3, remainDelayCount: 2},
  ...{toFinishTime: 0, finishTime: '', bidTime: 3, currentPeople: 1},
}

const pushed = (...pushes: Partial<AucBidInfo>[]) =>
  pushes.reduce<LiveState>((state, push) => afterPush(state, {...usual, ...push}, now), start)

const pageOf = (page: number, ...bids: BidPushInfoDetail[]) => ({page, bidPushInfoDetailList: bids})
const prices = ({rows}: LiveState) => rows.map(row => row.price)

test.each([
  [{status: 5}, now + 2000],
  [{status: 6}, now + 9000],
  [{status: 6, lastCountdownTime: 0}, undefined],
  [{status: 19}, undefined],
  [{status: 9}, undefined],
])('the deadline after loading %j', (given, deadline) => {
  expect(afterLoad(start, {...lot, ...given}, now).deadline).toBe(deadline)
})

test.each([
  ['an extension', {toFinishTime: 60_000}, 6, [6, now + 60_000]],
  ['the end', {aucRealStatus: 7}, 6, [7, now + 9000]],
  ['a restart', {toFinishTime: 500}, 19, [6, now + 500]],
  ['the wait for the start', {aucRealStatus: 5}, 6, [6, now + 9100]],
  ['the end, but itself has the result', {aucRealStatus: 7}, 9, [9, undefined]],
])('a load that was overtaken by the push of %s', (_, push, status, expected) => {
  const after = afterLoad(pushed(push), {...lot, status}, now + 100, {overtaken: true})
  expect([after.lot?.status, after.deadline]).toEqual(expected)
})

test('a message shows once, whether its push or the list comes first', () => {
  const [first, second] = [
    {msgText: '开始', msgTimeStamp: 1},
    {msgText: '成交', msgTimeStamp: 2},
  ]
  const said = {...second, msgTimeStamp: '2'}
  expect(afterMessages(afterMessage(start, said), [first]).messages).toEqual([first, said])
  expect(afterMessages(afterMessage(start, said), [first, second]).messages).toEqual([first, second])
  expect(afterMessage(afterMessages(start, [first, second]), said).messages).toEqual([first, second])
})

test('only time left of a bidding lot on the platform’s clock restarts the count-down', () => {
  expect(pushed({toFinishTime: 500}).deadline).toBe(now + 500)
  expect(pushed({toFinishTime: -1}).deadline).toBe(start.deadline)
  expect(pushed({toFinishTime: 500, aucRealStatus: 19}).deadline).toBe(start.deadline)
  expect(afterPush(start, {...usual, toFinishTime: 500}, now, {ownClock: true}).deadline).toBe(start.deadline)
})

test('the lot stays the same object until its status changes, and status 0 is no change', () => {
  expect(pushed({}, {aucRealStatus: 0}).lot).toBe(lot)
  expect(pushed({aucRealStatus: 19}).lot?.status).toBe(19)
})

test.each([
  [btoa('{"7":120,"8":130}'), 120],
  [btoa('{"8":130}'), 100],
  [btoa('{"7":0}'), 100],
  ['%%%', 100],
  ['', 100],
])('the default price with the map %s', (defaultPriceMap, price) => {
  expect(pushed({defaultPriceMap}).defaultPrice).toBe(price)
})

test('pages join in order; a first page starts anew, and a page that would leave a gap is dropped', () => {
  const [first, second, third] = [pageOf(1, bid(30)), pageOf(2, bid(20)), pageOf(3, bid(10))]
  expect(prices(pushed(first, second, third))).toEqual([30, 20, 10])
  expect(prices(pushed(first, second, second))).toEqual([30, 20])
  expect(prices(pushed(first, second, pageOf(1, bid(40)), third))).toEqual([40])
  expect(prices(pushed(first, pageOf(1)))).toEqual([])
  expect(prices(afterHistory(pushed(first), {content: [bid(20)], pageNum: 2, total: 2, pageCount: 2}))).toEqual([
    30, 20,
  ])
})

test('whoever has read on keeps those rows while new bids come on top, and reads on without a gap or a double', () => {
  const page = (page: number, total: number, ...bids: number[]) => ({
    ...pageOf(page, ...bids.map(price => bid(price))),
    total,
  })
  const read = [page(1, 6, 60, 50), page(2, 6, 40, 30)]
  expect(prices(pushed(...read, page(1, 7, 70, 60)))).toEqual([70, 60, 50, 40, 30])
  expect(prices(pushed(...read, page(1, 7, 70, 60), page(3, 7, 30, 20)))).toEqual([70, 60, 50, 40, 30, 20])
  expect(prices(pushed(...read, page(1, 8, 80, 70)))).toEqual([80, 70])
  expect(prices(pushed(...read, page(1, 7, 60, 55)))).toEqual([60, 55])
})

test('the own last bid outlasts pushes without it, and older bids on later pages', () => {
  const own = (price: number) => bid(price, {self: true})
  expect(pushed(pageOf(1, bid(40), own(30), own(20)), pageOf(1, bid(50)), pageOf(2, own(10))).lastTimePrice).toBe(30)
  expect(pushed(pageOf(1, bid(40)), pageOf(2, own(10))).lastTimePrice).toBe(10)
  const history = {content: [bid(40), own(30)], pageNum: 1, total: 2, pageCount: 1}
  expect([start, pushed(pageOf(1, own(35)))].map(state => afterHistory(state, history).lastTimePrice)).toEqual([30, 35])
})

test('empty fields are masked for everyone, prices for whoever may not see them', () => {
  const push = {...usual, ...pageOf(1, bid(30, {count: '0.00', entName: ' '}))}
  expect(afterPush(start, push, now).rows[0]).toEqual(bid(30, {count: masked, entName: masked}))
  expect(prices(afterPush(start, push, now, {hidesPrices: true}))).toEqual([masked])
})

test('only a rival who raises a known default price overtakes', () => {
  const raise = (self: boolean) => ({defaultPrice: 110, ...pageOf(1, bid(100, {self}))})
  const times = [pushed(raise(false)), pushed({}, raise(true)), pushed({}, raise(false), raise(false))]
  expect(times.map(state => state.timesOvertaken)).toEqual([0, 0, 1])
})

test('an announcement keeps its time until it is ended', () => {
  const announce = {pauseStatus: 1, toChangeTime: '60000'}
  expect(pushed(announce, {pauseStatus: 1}).announcement).toEqual({pauseStatus: 1, at: now + 60_000})
  expect(pushed(announce, {pauseStatus: 2, toChangeTime: 5}).announcement).toBeUndefined()
})

test('the first row leads while the result is being made', () => {
  expect([leads(bid(1), 0, 7), leads(bid(1), 1, 7), leads(bid(1), 0, 6)]).toEqual([true, false, false])
  expect(leads(bid(1, {ahead: true}), 0, 8)).toBe(false)
})

test.each([
  ['leads', 6, [bid(30, {self: true, ahead: true})], false],
  ['is outbid', 6, [bid(40, {ahead: true}), bid(30, {self: true})], true],
  ['has one of the shares', 6, [bid(40, {ahead: true}), bid(30, {self: true, ahead: true})], false],
  ['has not bid', 6, [bid(40, {ahead: true})], false],
  ['is behind in a pause', 19, [bid(40, {ahead: true}), bid(30, {self: true})], true],
  ['waits for the seller to choose', 7, [bid(40), bid(30, {self: true})], false],
])('whether someone who %s is out', (_, aucRealStatus, rows, out) => {
  expect(isOutbid(pushed({aucRealStatus, ...pageOf(1, ...rows)}))).toBe(out)
})

test('whose share has slipped below the first page while it leads is not out', () => {
  const own = bid(30, {self: true, ahead: true})
  const leading = (price: number) => bid(price, {ahead: true})
  expect(isOutbid(pushed(pageOf(1, leading(50), own), pageOf(1, leading(60), leading(50))))).toBe(false)
  expect(isOutbid(pushed(pageOf(1, leading(50), {...own, ahead: false}), pageOf(1, leading(60))))).toBe(true)
})

test('who led before a dead line is out once none of the rows from before is left', () => {
  const led = pageOf(1, bid(30, {self: true, ahead: true}), bid(20))
  expect(isOutbid(pushed(led, {...pageOf(1, bid(70, {ahead: true}), bid(60)), total: 7}))).toBe(true)
})
