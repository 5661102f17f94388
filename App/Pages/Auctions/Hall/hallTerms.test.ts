/*
 * Checks the hall's band, rows, bid cells and reading of pushes against small records cast to the
 * full types. The cases centre on missing bids, rows that must disappear and statuses that
 * disagree.
 */
import {expect, test} from 'vitest'
import type {AuctionDetail} from '@/Service/records/auction'
import type {AucBidInfo, BidPushInfoDetail} from '@/Service/records/bidding'
import {applicable} from '@/Utils/checks'
import {bidCells, bringsTimeLeft, hallBand, hallTerms} from './hallTerms'

/**
 * One day, two hours, five minutes and nine seconds apart, which the hall must show as 26 hours
 * and not as a day.
 */
const times = {beginTime: '2024-05-01 10:00:00', finishTime: '2024-05-02 12:05:09'}
const lot = (given: Partial<AuctionDetail>) => ({status: 6, unitPrice: 1000, ...times, ...given}) as AuctionDetail
const bid = {price: 1200, bidNum: 'BD20240501', gmtCreate: '2024-05-01 10:20:30', ladderPrice: 200} as BidPushInfoDetail

// A running auction with unknown bids has no price, but with an empty list it shows 1000. An ended
// one shows 1000 even while its bids are unknown.
test.each([
  [5, [bid], '起拍价', 1000],
  [6, undefined, '当前价', undefined],
  [6, [], '当前价', 1000],
  [19, [bid], '当前价', 1200],
  [8, undefined, '当前价', 1000],
  [9, [bid], '成交价', 1200],
])('the price in status %d (case %#)', (status, bids, label, price) => {
  expect(hallBand(lot({status}), bids)).toMatchObject({label, price})
})

test.each([
  [{status: 9}, '历时时长', '26时5分9秒'],
  [{status: 6}, '历时时长', undefined],
  [{bondType: 2, buyerDeposit: 10}, '保证金', '10%'],
  [{bondType: 1, buyerDeposit: 5000}, '保证金', '¥5000'],
  [{aucFreeTime: 300_000}, '自由竞价', '05分00秒'],
  [{}, '延时周期', '暂无'],
  [{}, '溢价率', '0%'],
  [{}, '竞价阶梯2', undefined],
])('with %j the row %s', (given, label, value) => {
  expect(applicable(hallTerms(lot(given))).find(term => term.label === label)?.value).toBe(value)
})

test('a bid shows the end of its number and the time of day', () => {
  expect(bidCells(bid)).toEqual(['BD****0501', '¥1,200.00', '10:20:30', '200'])
})

// A push status of 0 gives way to the auction's own, and 19 overrides it.
test.each([
  [6, 90_000, 5, true],
  [0, 90_000, 6, true],
  [6, 0, 6, false],
  [19, 90_000, 6, false],
])('a push of status %d with %d ms left, in status %d', (aucRealStatus, toFinishTime, status, counts) => {
  expect(bringsTimeLeft({aucRealStatus, toFinishTime} as AucBidInfo, lot({status}))).toBe(counts)
})
