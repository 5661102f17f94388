/*
 * Plays bidding through the app against the local platform, from the suggested price to the order,
 * with rivals, pushes and failing calls. A typical test logs in, follows an auction, prepares a
 * bid, which leaves the confirmation open, and then taps to send it. The screen tells what the
 * member sees, while `bidsOn` and `callsOf` tell what the platform holds and was sent. Faults such
 * as `loseNext` strike the next call of an endpoint, so they are set shortly before the tap that
 * makes it. Pushes are altered on the sockets of `watchersOf`, so that comes after `follow`.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {Other} from '@/Service/endpoints/Other'
import {SYP} from '@/Service/endpoints/SYP'
import type {AucBidInfo, BidPushInfoDetail} from '@/Service/records/bidding'
import {pushToAll} from '../../LocalPlatform/auctions/channel'
import {endAuctionIn, rivalBids} from '../../LocalPlatform/auctions/rivals'
import {watchersOf} from '../../LocalPlatform/auctions/watchers'
import {clock, minute, second} from '../../LocalPlatform/core/clock'
import {callsOf, dropNext, failNext, hangNext, loseNext} from '../../LocalPlatform/core/faults'
import {auctionById, bids, bidsOn} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {orderOfAuction} from '../../LocalPlatform/trade/orders'
import {expect, test} from '../support/test'
import {countDown, follow, leadingBid, prepareBid, topBids} from './steps'

test('a price on the ladder is confirmed, sent once, and leads', async ({app}) => {
  await app.start('buyer')
  await app.open('AuctionCenter')
  await app.text('重废').first().click()
  await app.sees('上一次出价3,320.00元', /^响应时间\d+ms$/)
  await expect(leadingBid(app)).toBeInViewport({ratio: 1})
  await app.tap('立即出价')
  await expect(app.field('本次出价')).toHaveValue('3340')
  // The ladder rises by 10 here, so 3345 falls between 3340 and 3350. A 0 gets the same answer as
  // an empty field.
  for (const [price, toast] of [
    ['', '请输入价格'],
    ['3345', '输入的价格必须是阶梯价格的整数倍'],
    ['0', '请输入价格'],
  ] as const) {
    await app.type('本次出价', price)
    await app.tap('立即出价')
    await app.toast(toast)
  }
  await app.type('本次出价', '3340')
  await app.tap('＋')
  await app.tap('立即出价')
  await app.sees('¥3,350.00', '采购量：100吨')

  // The answer is held back until both clicks are done, so the second falls while the first bid is
  // still under way. The single entry in `callsOf` below proves that it sent nothing.
  const release = hangNext(Auction.aucBid)
  await app.button('确认出价').dblclick()
  release()
  await app.toast('出价成功')
  await expect(topBids(app).first()).toHaveText(/^领先唐山恒泰钢铁有限公司¥3,350.00100吨/)
  await app.sees('上一次出价3,350.00元', '4次出价')
  await app.seesNo('确认出价')
  // `entId` is the seller's, not the bidder's, and the price goes as text.
  expect(callsOf(Auction.aucBid).map(call => call.body)).toEqual([
    {aucId: auc.bidding, count: 100, price: '3350', entId: ent.seller},
  ])
  await expect
    .poll(() => callsOf(Other.safeAssure).map(call => call.body))
    .toMatchObject([{bizCode: auctionById(auc.bidding).aucCode, goodsName: '重废', username: 'buyer'}])
})

test('a push does not change the price that the member has seen; refused, the confirmation stays', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.bidding)
  await app.tap('立即出价')
  // Comes while the price entry is open with 3340 in it. That price has to stay, so the bid is
  // refused, and only opening the entry anew suggests 3400 + 10 = 3410.
  rivalBids(auc.bidding, 3400)
  await app.sees('¥3,400.00')
  await app.tap('立即出价')
  await app.tap('确认出价')
  await app.toast('出价必须高于当前最高价')
  await app.sees('¥3,340.00')
  await app.tap('取消')
  await app.tap('立即出价')
  await expect(app.field('本次出价')).toHaveValue('3410')
})

test('a bid whose answer was lost is found among the bids, and nobody outbids the own firm unasked', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.bidding)
  await app.tap('立即出价')
  await app.tap('立即出价')
  // The bid arrives and only its answer is lost, so its success can be learnt only from the bids
  // themselves.
  loseNext(Auction.aucBid)
  await app.tap('确认出价')
  await app.toast('出价成功')
  await app.seesNo('确认出价')

  await app.tap('立即出价')
  await app.tap('立即出价')
  await app.tap('确认出价')
  await app.sees('贵公司已领先', '领先价 ¥3,340.00 是贵公司的出价，是否仍要加价？')
  await app.tap('暂不出价')
  expect(callsOf(Auction.aucBid)).toHaveLength(1)
  await app.tap('确认出价')
  await app.tap('仍要出价')
  await app.toast('出价成功')
  expect(bidsOn(auc.bidding)[0]).toMatchObject({price: 3350})
})

test('over a dead line nobody is told that the firm leads, or outbids it unasked', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.bidding)
  async function bid(price: number) {
    await prepareBid(app, price)
    await app.tap('确认出价')
    await expect.poll(() => bidsOn(auc.bidding)[0]).toMatchObject({entId: ent.buyer, price})
    await app.seesNo('确认出价')
  }
  await bid(3340)
  await expect(leadingBid(app)).toContainText('我的出价')
  // This rival bid goes straight into the platform's list instead of through `rivalBids`. The own
  // 3340 led until then, yet 3360 has to pass without a question, because 3350 has overtaken it.
  bids.push({aucId: auc.bidding, entId: ent.rival, price: 3350, count: 100, madeAt: clock.now()})
  await bid(3360)
  await expect(leadingBid(app)).toContainText('我的出价')

  // The sockets stay but deliver nothing more, so the app can't know whether its last bid still
  // leads. Hence the question says "may", where a live line lets it say so outright.
  for (const socket of watchersOf(auc.bidding)) socket.emit = () => true
  // The second of these bids is one that the channel has never told of.
  for (const [leading, price] of [
    ['¥3,360.00', 3380],
    ['¥3,380.00', 3400],
  ] as const) {
    await prepareBid(app, price)
    await app.tap('确认出价')
    await app.sees('贵公司可能仍领先', `网络不畅，贵公司的出价 ${leading} 可能仍然领先，是否仍要加价？`)
    expect(bidsOn(auc.bidding)[0]?.price).toBeLessThan(price)
    // With the answer lost and no push to show the bid, the app can't tell that 3400 arrived: the
    // confirmation stays and is cancelled below. The next question must still name 3400.
    if (price === 3400) loseNext(Auction.aucBid)
    await app.tap('仍要出价')
    if (price === 3380) await app.seesNo('确认出价')
  }
  await expect.poll(() => bidsOn(auc.bidding)[0]).toMatchObject({price: 3400})
  await app.isFree()
  await app.tap('取消')
  await prepareBid(app, 3420)
  await app.tap('确认出价')
  await app.sees(/贵公司的出价 ¥3,400.00 可能仍然领先/)
})

test('a bid that never arrived leads no longer once the bids are told again', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.bidding)
  const silenced = watchersOf(auc.bidding).map(socket => ({socket, emit: socket.emit}))
  for (const {socket} of silenced) socket.emit = () => true
  await prepareBid(app, 3360)
  // Unlike a bid whose answer is lost, this one never reaches the platform, though `callsOf`
  // counts the attempt all the same.
  dropNext(Auction.aucBid)
  await app.tap('确认出价')
  await expect.poll(() => callsOf(Auction.aucBid)).toHaveLength(1)
  await app.isFree()
  await app.tap('取消')

  for (const {socket, emit} of silenced) socket.emit = emit
  // Lower than the 3360 that was tried, so it can lead only because that bid never arrived. This
  // push settles the matter, and 3370 goes out without a question.
  rivalBids(auc.bidding, 3340)
  await expect(leadingBid(app)).toContainText('¥3,340.00')
  await prepareBid(app, 3370)
  await app.tap('确认出价')
  await expect.poll(() => bidsOn(auc.bidding)[0]).toMatchObject({price: 3370})
})

// Each variant takes away one sign by which a firm can see that it was outbid: the rival's price,
// or the mark of the leading bid. The other sign has to be enough.
for (const [lack, hide] of [
  ["hides the others' prices", (row: BidPushInfoDetail) => ({...row, price: row.self ? row.price : '3???'})],
  ['marks no bid as leading', (row: BidPushInfoDetail) => ({...row, ahead: false})],
] as const) {
  test(`who was outbid bids on unasked, though the platform ${lack}`, async ({app}) => {
    await app.start('buyer')
    await follow(app, auc.bidding)
    for (const socket of watchersOf(auc.bidding)) {
      const emit: (event: string, push: AucBidInfo) => boolean = socket.emit.bind(socket)
      const tell: typeof emit = (event, push) =>
        emit(event, {...push, bidPushInfoDetailList: push.bidPushInfoDetailList?.map(hide)})
      socket.emit = tell as typeof socket.emit
    }
    await prepareBid(app, 3340)
    await app.tap('确认出价')
    await app.seesNo('确认出价')
    rivalBids(auc.bidding, 3400)
    await app.settle()
    await prepareBid(app, 3420)
    await app.tap('确认出价')
    await expect.poll(() => bidsOn(auc.bidding)[0]).toMatchObject({price: 3420})
  })
}

test('a link to another auction takes the open confirmation away; one to the same auction does not', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.bidding)
  await prepareBid(app)
  // The same id as text instead of a number must still count as the same auction.
  await app.open('AuctionCenterDetails', {id: String(auc.bidding)})
  await app.settle()
  await app.sees('¥3,340.00')
  await follow(app, auc.asset)
  await app.seesNo('确认出价')
  await prepareBid(app)
  await app.sees('¥88,000.00')
})

test('two bidders: one overtakes the other, a late bid moves both count-downs, both see the result', async ({
  app,
  anotherPhone,
  advance,
}) => {
  await app.start('buyer')
  const rival = await anotherPhone('rival')
  const both = [app, rival]
  for (const phone of both) await follow(phone, auc.bidding)
  // Found by its price and not by its place, so the locator follows the rival's row from leading
  // to outbid.
  const own = topBids(rival).filter({hasText: '¥3,330.00'})
  await expect(own).toHaveText(/^领先邯郸金鼎/)

  await prepareBid(app)
  // With 55 seconds left the count-down shows bare seconds. The bid then moves the end to more
  // than a minute away, which both phones must show.
  endAuctionIn(auc.bidding, 55 * second)
  for (const phone of both) await expect(countDown(phone)).toHaveText(/距离结束\d+s/)
  await app.tap('确认出价')
  await expect(own).toHaveText(/^出局/)
  await expect(leadingBid(rival)).toContainText('您已出局')
  await expect(leadingBid(app)).toContainText('我的出价')
  for (const phone of both) await expect(countDown(phone)).toHaveText(/^距离结束仅剩0天0:1:/)

  await advance(2 * minute + 5 * second)
  for (const phone of both) {
    await phone.sees('竞买结果公告已生成', '已结束')
    await phone.seesNo('立即出价', '竞买公告')
  }
  expect(orderOfAuction(auc.bidding)).toMatchObject({buyer: ent.buyer, price: 3340})
  await app.sees(/^恭喜中标/, '查看订单')
  await rival.seesNo(/^恭喜中标/, '您已出局')
  await rival.tap('竞买结果公告已生成')
  await rival.sees('结果公告')
})

test('a sealed auction shows only the own price, and counts the bids', async ({app}) => {
  rivalBids(auc.sealed, 67000)
  // Three bids of the own firm use up what it may place here, so the fourth, suggested as 66200 +
  // 100 = 66300, is refused.
  for (const price of [66000, 66100, 66200]) rivalBids(auc.sealed, price, ent.buyer)
  await app.start('buyer')
  await follow(app, auc.sealed)
  await expect(topBids(app).first()).toContainText('¥************吨')
  await app.seesNo(/次围观/)
  await prepareBid(app)
  await app.sees('¥66,300.00')
  await app.tap('确认出价')
  await app.toast('出价次数已用完')
})

test('without the right to bid there is no button', async ({app}) => {
  memberNamed('buyer').rights = []
  await app.start('buyer')
  await follow(app, auc.bidding)
  await app.seesNo('立即出价', /响应时间/)
})

test('a union auction is bid at the union, with its token and never the login', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.assetUnion)
  await expect.poll(() => callsOf(SYP.sypSubjectTime).length).toBeGreaterThan(0)
  await prepareBid(app, 1279000)
  await app.tap('确认出价')
  await app.toast('出价不能低于起始价')
  await app.tap('取消')

  await app.tap('立即出价')
  // The suggestion is 1280000, so one step of 5000 gives the 1285000 checked below.
  await app.tap('+5000')
  await app.tap('立即出价')
  await app.tap('确认出价')
  await app.toast('出价成功')
  expect(bidsOn(auc.assetUnion)).toMatchObject([{entId: ent.buyer, price: 1285000}])
  const sent = callsOf(SYP.sypOfferPrice).at(-1)!
  expect(sent.body).toEqual({biddingNo: expect.any(String), price: '1285000', subjectId: 'S4008', bidder: ent.buyer})
  // No login goes with the union's call, and the platform's own bidding endpoint is not called at
  // all.
  expect([sent.viewer, callsOf(Auction.aucBid)]).toEqual([undefined, []])
})

test("rows of a union auction don't wait for the union's clock; its count-down does", async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.assetUnion)
  await app.settle()
  const asked = callsOf(SYP.sypSubjectTime).length
  const release = hangNext(SYP.sypSubjectTime)
  endAuctionIn(auc.assetUnion, 30 * minute)
  await expect.poll(() => callsOf(SYP.sypSubjectTime).length).toBe(asked + 1)
  rivalBids(auc.assetUnion, 1290000)
  await expect(topBids(app).first()).toContainText('¥1,290,000.00')
  // The rival's row is already there, while the count-down still runs to the old end because the
  // union's answer hangs.
  await expect(countDown(app)).toHaveText(/0天3:5\d:/)
  release()
  await expect(countDown(app)).toHaveText(/0天0:2\d:/)
  await expect(topBids(app).first()).toContainText('¥1,290,000.00')
})

test("without the union's token the member may try again or leave", async ({app}) => {
  // Two failures, one for the opening and one for the retry, so that the error page is still there
  // to leave.
  failNext(SYP.getSYPToken)
  failNext(SYP.getSYPToken)
  await app.start('buyer')
  await follow(app, auc.assetUnion)
  await app.sees('网络连接小插曲', '看起来服务器暂时没搭上话呢~')
  await app.tap('刷新一下')
  await expect.poll(() => callsOf(SYP.getSYPToken).length).toBe(2)
  await app.tap('返回首页')
  await app.isOn('Footer')
})

test('a push without a status keeps the bid button', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.bidding)
  // A status of 0 must not be read as a state without bidding. The 77 shows that the push itself
  // was taken in.
  pushToAll(auctionById(auc.bidding), undefined, {aucRealStatus: 0, bidTime: 77})
  await app.sees('77次出价', '立即出价')
})
