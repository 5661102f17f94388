/*
 * Checks `cardFace` from a plain record to the finished card, with the current day passed in so
 * that no clock is read. The first table varies an auction's status and begin time and looks at
 * the ribbon and time line; the second runs listings, purchase requests and auctions through
 * screen, price and facts. `toMatchObject` compares only the fields a case names.
 */
import {expect, test} from 'vitest'
import {type CardLot, cardFace} from './cardFace'

/**
 * 2026 is no leap year, so 2026-03-01 is tomorrow and 2026-03-02 already lies beyond the two days
 * that get a word.
 */
const today = '2026-02-28'

// Status 7 and 9 share the ribbon `ended` but differ in their time line, and a start already past
// reads like one far ahead.
test.each<[status: number, beginTime: string, ribbon: string, timeLine: string]>([
  [6, '2026-02-28 09:00:00', 'bidding', '时间：预计03-02 16:30结束'],
  [5, '2026-02-28 23:59:00', 'notStarted', '时间：预计今日23:59开始'],
  [5, '2026-03-01 00:05:00', 'notStarted', '时间：预计明日00:05开始'],
  [5, '2026-03-02 09:00:00', 'notStarted', '时间：即将开始'],
  [5, '2026-02-27 09:00:00', 'notStarted', '时间：即将开始'],
  [19, '2026-02-28 09:00:00', 'paused', ''],
  [7, '2026-02-28 09:00:00', 'ended', '竞拍结果生成中'],
  [9, '2026-02-28 09:00:00', 'ended', '时间：2026-03-02 16:30:00'],
])('an auction of status %i that begins %s', (status, beginTime, ribbon, timeLine) => {
  const lot = {status, beginTime, finishTime: '2026-03-02 16:30:00'}
  expect(cardFace('auction', lot, today)).toMatchObject({ribbon, timeLine})
})

test.each<[Parameters<typeof cardFace>[0], CardLot, object]>([
  ['listing', {instId: 7, bidType: 2, leftCount: 0}, {opens: {name: 'TradingDetails', params: {id: 7}}, soldOut: true}],
  [
    'listing',
    {bizId: 8, bidType: 3, price: 90},
    {opens: {name: 'LimitDetails', params: {id: 8}}, price: 90, soldOut: false},
  ],
  ['listing', {instMincount: 5, unitName: '吨', province: '广西壮族自治区'}, {facts: ['5吨起订', '广西']}],
  [
    'purchase',
    {purId: 9, bidType: 1, leftCount: 0},
    {opens: {name: 'AskBuyDetails', params: {instId: 9}}, soldOut: true},
  ],
  [
    'purchase',
    {bidType: 4, leftCount: 0, instMincount: 20, instCount: 500, unitName: '吨'},
    {soldOut: false, facts: ['500吨']},
  ],
  ['purchase', {bidType: 1, instCount: 60, unitName: '吨', instPriceLow: 1}, {facts: ['60吨'], from: undefined}],
  ['purchase', {bidType: 4, instPriceLow: 3200, instPrice: 3400}, {price: 3400, from: 3200}],
  ['purchase', {bidType: 4, instPriceLow: '????', instPrice: '????'}, {from: undefined}],
  [
    'auction',
    {aucMiniturnover: 10, unitName: '吨', crowdNum: 3, province: '河北省'},
    {facts: ['10吨起订', '3人围观', '河北省']},
  ],
  [
    'auction',
    {bizId: 4, assetAucStatus: 1},
    {opens: {name: 'AuctionCenterDetails', params: {id: 4}}, facts: ['0人围观']},
  ],
])('the card of a %s %j', (kind, lot, face) => {
  expect(cardFace(kind, lot, today)).toMatchObject(face)
})
