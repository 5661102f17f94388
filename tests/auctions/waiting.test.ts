import {MarginWay} from '@/Service/records/auction'
import {DealType} from '@/Service/records/ruleTemplate'
import {clock, hour, minute} from '../../LocalPlatform/core/clock'
import {addAuction, bids, signOf} from '../../LocalPlatform/lots/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {reviewSignUp, signUp} from '../../LocalPlatform/signUps/signUps'
import {test} from '../support/test'
import {follow} from './steps'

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
