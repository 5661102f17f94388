import {beforeEach, expect, test} from 'vitest'
import {clock, minute} from '../core/clock'
import {timeLeft} from '../lots/auctionCourse'
import {auctionById} from '../lots/auctions'
import {auc} from '../lots/seed/auctions'
import {memberNamed} from '../members/members'
import {ent} from '../members/seed'
import {resetPlatform} from '../platform'
import {placeBid} from './bidding'
import {liveInfo} from './bidViews'
import {endAuctionIn, rivalBids} from './rivals'

beforeEach(resetPlatform)

test.each([
  [auc.toSignUp, 3100, '请先报名并支付保证金'],
  [auc.unpaid, 3020, '请先报名并支付保证金'],
  [auc.notStarted, 3650, '竞价尚未开始'],
  [auc.paused, 3500, '竞价已暂停'],
  [auc.dealt, 4000, '竞价已结束'],
  [auc.bidding, 'much', '出价不能低于起始价'],
  [auc.bidding, 3345, '出价不符合秒杀阶梯'],
  [auc.bidding, 3330, '出价必须高于当前最高价'],
])('on %d the price %s is refused', (aucId, price, message) => {
  expect(() => placeBid(auctionById(aucId), ent.buyer, price)).toThrow(message)
})

test('only a late bid extends the end, and only so often', () => {
  const auction = Object.assign(auctionById(auc.bidding), {remainDelayCount: 1})
  const minutesLeftAfterBid = () => rivalBids(auc.bidding) && Math.round(timeLeft(auction) / minute)
  endAuctionIn(auc.bidding, 5 * minute)
  expect(minutesLeftAfterBid()).toBe(5)
  clock.advance(4 * minute)
  expect(minutesLeftAfterBid()).toBe(2)
  clock.advance(minute)
  expect(minutesLeftAfterBid()).toBe(1)
})

test.each([
  [undefined, '????', '竞买人02'],
  ['ordinary', '????', '竞买人02'],
  ['buyer', 3330, '竞买人02'],
  ['seller', 3330, '邯郸金鼎铸造有限公司'],
])('the leading bid as %s is told it', (username, price, entName) => {
  const info = liveInfo(auctionById(auc.bidding), username ? memberNamed(username) : undefined, {page: 1, size: 8})
  expect(info.bidPushInfoDetailList?.[0]).toMatchObject({price, entName})
  expect(info.defaultPrice).toBe(price === '????' ? 0 : 3340)
})
