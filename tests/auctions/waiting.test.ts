import {Auction} from '@/Service/endpoints/Auction'
import {MarginWay} from '@/Service/records/auction'
import {DealType} from '@/Service/records/ruleTemplate'
import {rivalBids} from '../../LocalPlatform/auctions/rivals'
import {clock, hour, minute, second} from '../../LocalPlatform/core/clock'
import {callsOf} from '../../LocalPlatform/core/faults'
import {addAuction, addSign, bids, signOf} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {reviewSignUp, signUp} from '../../LocalPlatform/signUps/signUps'
import {expect, test} from '../support/test'
import {follow, topBids} from './steps'

test('who waits for the approval of an offline margin can bid as soon as the bidding runs', async ({app, advance}) => {
  const {aucId} = addAuction({
    goodsName: '重废',
    unitPrice: 3000,
    buyerDepositType: MarginWay.offline,
    beginsAt: clock.now() + 10 * minute,
  })
  signUp(ent.buyer, {aucId, count: 10})
  await app.start('buyer')
  await follow(app, aucId)
  await app.sees('报名待审核')
  reviewSignUp(signOf(aucId, ent.buyer)!.signId, true)
  await advance(10 * minute)
  await app.sees('立即出价')
})

test('a trader bids once the main account has signed up, and the lot is read anew no more often than is due', async ({
  app,
  advance,
}) => {
  memberNamed('trader').rights = 'all'
  await app.start('trader')
  await follow(app, auc.toSignUp)
  await app.sees('请使用主账号报名')
  await app.settle()
  const read = callsOf(Auction.getAuctionDetailBuyer).length
  await advance(11 * second)
  for (const price of [3100, 3110, 3120]) rivalBids(auc.toSignUp, price)
  await app.sees('3次出价')
  await app.settle()
  expect(callsOf(Auction.getAuctionDetailBuyer)).toHaveLength(read + 1)

  addSign(auc.toSignUp, ent.buyer)
  await advance(11 * second)
  rivalBids(auc.toSignUp, 3130)
  await app.sees('立即出价')
  await expect(topBids(app).first()).toContainText('¥3,130.00')
})

test('a page opened while the result is made hears of it', async ({app, advance}) => {
  const auction = addAuction({
    goodsName: '重废',
    unitPrice: 3000,
    beginsAt: clock.now() - hour,
    endsAt: clock.now() + minute,
  })
  auction.offer.written.dealType = DealType.chosen
  bids.push({aucId: auction.aucId, entId: ent.buyer, price: 3100, count: 10, madeAt: clock.now()})
  await app.start('buyer')
  await advance(2 * minute)
  await app.open('AuctionCenterDetails', {id: auction.aucId})
  await app.sees('结果生成中')
  await app.settle()
  auction.offer.winners = [...bids.filter(bid => bid.aucId === auction.aucId)]
  await advance(minute)
  await app.sees('已结束', '竞买结果公告已生成')
})
