import {expect, test} from 'vitest'
import type {AucBidInfo, BidPushInfoDetail} from '@/Service/records/bidding'
import type {LimitedSale} from '@/Service/records/limitedSale'
import type {UserInfo} from '@/Service/records/user'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {hasWon, isOutdatedBy, offersBid, outMarkOf, standstillOf} from './rules'

const member = {userId: 7} as UserInfo
const sale = (status: number, signId?: number) => ({status, auctionSignDTO: signId && {signId}}) as LimitedSale
const toSignUp = ['buy:web:goodsInstAucPurchaseSignAndBid', 'sale:web:purchaseFixedTrdOrder'] as const

// biome-ignore format: one case a line
test.each<RightCase>([
  ['the first bid', can => offersBid(sale(6), member, can), [...toSignUp]],
  ['a further bid', can => offersBid(sale(6, 1), member, can), [...toSignUp, 'buy:myBid:getBuyerSignDetail']],
  ['a bid before the start', can => offersBid(sale(5), member, can), 'never'],
  ['a bid after the end', can => offersBid(sale(7, 1), member, can), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

test('who lacks the right to bid is told so, and the seller nothing', () => {
  const standstill = (entId: number) => standstillOf({...sale(6), entId: 1}, {...member, entId}, () => false)
  expect([standstill(7), standstill(1)]).toEqual(['没有操作权限', undefined])
})

test('the leading bidder has won once the sale is dealt', () => {
  const rows = (self: boolean) => [{self, ahead: true}, {self: true}] as BidPushInfoDetail[]
  expect([hasWon(sale(9), rows(true)), hasWon(sale(9), rows(false)), hasWon(sale(7), rows(true))]).toEqual([
    true,
    false,
    false,
  ])
})

test.each([
  [5, true, '未开始', '出局'],
  [6, true, undefined, '出局'],
  [7, false, '已结束', '/'],
  [9, false, '已结束', '/'],
])('what a guest sees in status %d', (status, ...seen) => {
  expect([
    offersBid(sale(status), null, () => true),
    standstillOf(sale(status), null, () => true),
    outMarkOf(sale(status)),
  ]).toEqual(seen)
})

test.each([
  ['the end', {endRef: 1}, sale(6, 1), null, true],
  ['the viewer’s own sign-up', {signRef: '7'}, sale(6), member, true],
  ['one that is known already', {signRef: 7}, sale(6, 1), member, false],
  ['another’s', {signRef: 8}, sale(6), member, false],
  ['a mere bid', undefined, sale(6), member, false],
])('a push that tells of %s', (_, pushRefDetailAPIDTO, shown, user, reloads) => {
  expect(isOutdatedBy({pushRefDetailAPIDTO} as AucBidInfo, shown, user)).toBe(reloads)
})
