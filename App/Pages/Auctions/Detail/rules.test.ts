import {expect, test} from 'vitest'
import type {AuctionDetail} from '@/Service/records/auction'
import type {UserInfo} from '@/Service/records/user'
import {isExtended, isUnion, mayBid, quickAddsOf, responseQuality, seesBidPrices} from './rules'

const auction = (given: Partial<AuctionDetail>) => ({status: 6, entId: 1, bidLadder: 10, ...given}) as AuctionDetail
const signed = (status: number) => ({auctionSignDTO: {signId: 1, count: 1, status}})
const user = (entId: number, username = 'someone') => ({entId, username}) as UserInfo

test('bidding takes a finished sign-up and a running auction', () => {
  const cases = [signed(2), signed(1), signed(4), {}, {...signed(2), status: 19}, {...signed(2), status: 5}]
  expect(cases.map(given => mayBid(auction(given)))).toEqual([true, false, false, false, false, false])
})

test.each([
  ['a guest', {}, null, false],
  ['a member', signed(4), user(2), false],
  ['a bidder', signed(2), user(2), true],
  ['the seller', {}, user(1), true],
  ['a special account', {}, user(2, 'auditor'), true],
])('pushed prices for %s', (_, given, viewer, sees) => {
  expect(seesBidPrices(auction(given), viewer, ['auditor'])).toBe(sees)
})

test('quick additions and the extension mark are for assets', () => {
  const rules = {bidLadderThird: 50, delayStatus: 1, delayCount: 5}
  const [asset, goods] = [auction({...rules, assetAucStatus: 1}), auction({...rules, assetAucStatus: 2})]
  expect([quickAddsOf(asset), quickAddsOf(goods)]).toEqual([[10, 50], []])
  expect([isExtended(asset, 4), isExtended(asset, 5), isExtended(asset), isExtended(goods, 4)]).toEqual([
    true,
    false,
    false,
    false,
  ])
})

test('one union flag alone makes no union auction', () => {
  expect(isUnion(auction({aucUnionStatus: 1, aucUnionBelong: 0}))).toBe(false)
})

test('the bands of the response time', () => {
  expect([undefined, 99, 100, 199, 200].map(responseQuality)).toEqual(['good', 'good', 'normal', 'normal', 'poor'])
})
