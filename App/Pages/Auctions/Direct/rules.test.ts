/*
 * Pins down the buttons of the market's bar, the words and price of its band, and the wording of
 * its main terms. Each case overrides a few fields of a running lot, so a row names only what
 * matters to it.
 */
import {expect, test} from 'vitest'
import type {AuctionDetail} from '@/Service/records/auction'
import type {UserInfo} from '@/Service/records/user'
import {applicable} from '@/Utils/checks'
import {marketMainTerms} from './marketTerms'
import {bandOf, marketSteps} from './rules'

const member = {usrRoleType: 1} as UserInfo
/**
 * `given` is spread last, so a case can replace the running status 6 or the unit price of 100.
 */
const lot = (given: Partial<AuctionDetail>) =>
  ({status: 6, unitPrice: 100, finishTime: 'end', ...given}) as AuctionDetail
const signed = (status: number) => ({auctionSignDTO: {signId: 1, count: 1, status}})

// Every right is granted here, so the rows differ only by viewer, sign-up and status. The expected
// names follow the key order of `marketSteps`, and reordering those keys breaks the test.
test.each([
  ['a guest', {}, null, 'subscribe notice'],
  ['before the start', {status: 5}, member, 'subscribe notice'],
  ['a bidder', signed(2), member, 'subscribe notice bid'],
  ['a bidder before the start', {...signed(2), status: 5}, member, 'subscribe notice'],
  ['while the result is made', {...signed(2), status: 7}, member, 'subscribe'],
])('the buttons for %s', (_, given, user, buttons) => {
  const offered = Object.entries(marketSteps(lot(given), user, () => true)).filter(([, shows]) => shows)
  expect(offered.map(([name]) => name).join(' ')).toBe(buttons)
})

// The winner's price is 120 throughout, so status 9 proves that a dealt lot shows it and not the
// top bid of 130.
test.each([
  [5, undefined, {label: '单价', price: 100}],
  [6, undefined, {label: '当前价', price: 100}],
  [6, 130, {label: '当前价', price: 130}],
  [7, 130, {label: '起始价', price: 100, word: '竞价结果生成中'}],
  [8, 130, {label: '起始价', price: 100, word: '流拍', time: 'end'}],
  [9, 130, {label: '成交价', price: 120, word: '已结束', time: 'end'}],
])('the band in status %d with the top bid %s', (status, top, band) => {
  expect(bandOf(lot({status, winnerPrice: 120}), top)).toEqual(band)
})

// `applicable` drops the rows that do not apply, hence the undefined value when extension is off.
test.each([
  [{bidPolicy: 1, choosePriceStatus: 2, choosePriceType: 3}, '成交', '正常出价；价格优先；最高价成交'],
  [{bidPolicy: 2, choosePriceStatus: 1, choosePriceType: 1}, '成交', '差异出价；价格优先；平均价成交'],
  [{aucType: 1, bidCountStatus: 2}, '拍卖', '明竞；每人最多出价 不限次'],
  [{aucType: 2, bidCountStatus: 1, bidCountStr: ''}, '拍卖', '暗竞；每人最多出价 0次'],
  [{delayStatus: 1, delayTime: 0}, '延时周期', '延期周期暂无'],
  [{delayStatus: 2, delayTime: 2}, '延时周期', undefined],
])('with %j the row %s', (given, label, value) => {
  const terms = applicable(marketMainTerms(lot({dealTypeStr: '价格优先', ...given})))
  expect(terms.find(term => term.label === label)?.value).toBe(value)
})
