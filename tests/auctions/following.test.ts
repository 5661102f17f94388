import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {pauseAuction, resumeAuction, sayAsAuctioneer} from '../../LocalPlatform/auctions/auctioneer'
import {pushToAll} from '../../LocalPlatform/auctions/channel'
import {rivalBids} from '../../LocalPlatform/auctions/rivals'
import {watchersOf} from '../../LocalPlatform/auctions/watchers'
import {hour, minute, second} from '../../LocalPlatform/core/clock'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {dropAllSockets, refuseNextHandshake} from '../../LocalPlatform/core/push'
import {auctionById} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {expect, test} from '../support/test'
import {countDown, follow, leadingBid, recordRows, topBids} from './steps'

test('a link opens the auction above the home tab; a guest sees no prices and cannot bid', async ({app}) => {
  await app.start(undefined, {path: `/?type=1&id=${auc.bidding}`})
  await expect(topBids(app).first()).toContainText('¥******')
  expect(await app.routeNames()).toEqual(['Footer', 'AuctionCenterDetails'])
  expect(watchersOf(auc.bidding)[0]?.handshake.query.entId).toBe('-1')
  await app.seesNo('立即出价')
  await app.tap('竞买公告')
  await app.isOn('WordWebView')
})

test('a lost connection returns with what was missed, and leaving ends it', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.asset)
  dropAllSockets()
  rivalBids(auc.asset, 99000)
  sayAsAuctioneer(auc.asset, '九万九，第一次！')
  await expect(topBids(app).first()).toContainText('¥99,000.00')
  await app.sees('九万九，第一次！')
  await app.tap('返回')
  await expect.poll(() => watchersOf(auc.asset)).toEqual([])
})

test('a refused handshake is logged and tried again, and the leader that was missed is shown large', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.bidding)
  refuseNextHandshake('维护中')
  refuseNextHandshake('维护中')
  dropAllSockets()
  rivalBids(auc.bidding, 3500)
  await expect(leadingBid(app)).toContainText('¥3,500.00')
  expect(app.log.filter(line => line.includes('维护中'))).toHaveLength(2)
  await expect(leadingBid(app)).toBeInViewport({ratio: 1})
  await expect(app.text('3,500.00', leadingBid(app))).toHaveCSS('font-size', '20px')
})

test('slow answers do not undo what was pushed meanwhile', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.asset)
  await app.open('Question')
  await app.sees('秒杀流程')
  await app.settle()
  const releases = [hangNext(Auction.getAuctionDetailBuyer), hangNext(Anon.getGroupUserMsg)]
  const asked = callsOf(Anon.getGroupUserMsg).length
  await app.tap('返回')
  await expect.poll(() => callsOf(Anon.getGroupUserMsg).length).toBe(asked + 1)
  await expect.poll(() => callsOf(Auction.getAuctionDetailBuyer).length).toBe(2)
  // Were pages answered, the next one would put things right.
  for (const socket of watchersOf(auc.asset)) socket.removeAllListeners('bidHis')

  sayAsAuctioneer(auc.asset, '稍事休息')
  pauseAuction(auc.asset)
  await app.sees('已暂停', '稍事休息')
  releases[0]!()
  await expect.poll(() => callsOf(Anon.getGroupUserMsg).length).toBe(asked + 2)
  releases[1]!()
  await app.settle()
  await app.sees('已暂停', '稍事休息')
  await app.seesNo('立即出价')
})

test("of two live screens, closing one leaves the other's channel", async ({app}) => {
  await app.start('buyer')
  const screens = [auc.bidding, auc.asset].map(id => ({name: 'AuctionCenterDetails', params: {id}}))
  await app.page.evaluate(`appNavigator.reset(${JSON.stringify(screens[0])}, ${JSON.stringify(screens[1])})`)
  await expect.poll(() => watchersOf(auc.asset).length).toBe(1)
  await app.tap('返回')
  await expect.poll(() => [watchersOf(auc.asset).length, watchersOf(auc.bidding).length]).toEqual([0, 1])
  rivalBids(auc.bidding, 3500)
  await expect(topBids(app).first()).toContainText('¥3,500.00')
})

test('the auctioneer speaks, announces a pause, and starts again', async ({app, advance}) => {
  await app.start('buyer')
  await follow(app, auc.asset)
  sayAsAuctioneer(auc.asset, '稍事休息')
  pauseAuction(auc.asset, minute)
  await app.sees('稍事休息', /^拍卖将在\d+s暂停$/)
  await advance(minute)
  await app.sees('已暂停')
  await app.seesNo('立即出价', /^拍卖将在/)

  await advance(5 * hour)
  resumeAuction(auc.asset, minute)
  await app.sees(/^拍卖将在\d+s开始$/)
  await advance(minute)
  await app.sees('立即出价')
  await expect(countDown(app)).toHaveText(/0天2:5\d:/)
  await app.tap('拍卖师信息')
  await app.sees('周文博', '拍卖师证号：2100368')
})

test('an auction starts before the eyes of whoever waits for it', async ({app, advance}) => {
  await app.start('buyer')
  await follow(app, auc.notStarted)
  await expect(countDown(app)).toHaveText(/^距离开始仅剩0:5\d:/)
  await app.seesNo('立即出价')
  await advance(hour)
  await app.sees('立即出价')
  await expect(countDown(app)).toHaveText(/^距离结束仅剩0天1:5\d:/)
})

test('at its end a lot is read six times at most, and the next end is read again', async ({app}) => {
  const reads = () => callsOf(Auction.getAuctionDetailBuyer).length
  const auction = auctionById(auc.bidding)
  await app.start('buyer')
  await follow(app, auc.bidding)
  await app.settle()
  pushToAll(auction, undefined, {toFinishTime: 1})
  for (let count = 2; count <= 8; count++) {
    await expect.poll(reads).toBeGreaterThanOrEqual(Math.min(count, 7))
    await app.settle()
    await app.page.clock.fastForward(second)
  }
  await app.settle()
  expect(reads()).toBe(7)

  await app.tap('返回')
  await follow(app, auc.asset)
  await app.settle()
  // No push tells of this end.
  auctionById(auc.asset).status = 8
  await app.page.clock.fastForward(3 * hour)
  await app.sees('竞买结果公告已生成')
})

test('the record reads page after page, also after a push has started it anew', async ({app}) => {
  for (let count = 0; count < 9; count++) rivalBids(auc.bidding)
  await app.start('buyer')
  await follow(app, auc.bidding)
  await app.tap('查看全部')
  await expect(recordRows(app)).toHaveCount(12)
  await app.sees('没有更多了')
  rivalBids(auc.bidding, 4000)
  await expect(recordRows(app)).toHaveCount(13)
  await expect(recordRows(app).first()).toHaveText(/^领先竞买人02¥4,000.00100吨\d\d-\d\d \d\d:\d\d:\d\d$/)
  await expect(recordRows(app).last()).toContainText('¥3,310.00')
})

test('an ended auction has no channel, and shows its top bids again after a later page was read', async ({app}) => {
  const pages = () => callsOf(Auction.auctionEndBidHistory).map(call => call.query.get('page'))
  await app.start('buyer')
  await app.open('AuctionCenterDetails', {id: auc.dealt})
  await app.tap('查看全部')
  await expect(recordRows(app)).toHaveCount(12)
  await app.tap('关闭')
  await app.tap('竞买结果公告已生成')
  await app.isOn('WordWebView')
  await app.tap('返回')
  await expect.poll(pages).toEqual(['1', '2', '1'])
  await expect(topBids(app)).toHaveCount(8)
  await expect(topBids(app).first()).toHaveText(/^领先.*¥3,540.00/)
  expect(watchersOf(auc.dealt)).toEqual([])
})

test('a hidden price in the record closes it and offers the premium membership', async ({app}) => {
  await app.start('ordinary')
  await app.open('AuctionCenterDetails', {id: auc.dealt})
  await app.tap('查看全部')
  await app.button('¥????', app.popup).first().click()
  await app.sees('成为高级会员可查看价格')
  await app.seesNo('竞买人')
})

test('the response time is measured until its bar is closed', async ({app, advance}) => {
  const probes = () => callsOf(Auction.queryServerTransmitTime).length
  await app.start('buyer')
  await follow(app, auc.bidding)
  await advance(6 * second)
  await expect.poll(probes).toBeGreaterThan(1)
  await app.tap('关闭响应时间')
  await app.settle()
  const before = probes()
  await advance(6 * second)
  await app.settle()
  expect(probes()).toBe(before)
})

test('a tick changes nothing but the count-down', async ({app}) => {
  await app.start('buyer')
  await follow(app, auc.notStarted)
  await app.settle()
  const elsewhere = await countDown(app).evaluate(
    timer =>
      new Promise(resolve => {
        const changed: Node[] = []
        new MutationObserver(records => {
          changed.push(...records.map(({target}) => target))
          if (changed.length >= 10) resolve(changed.filter(node => !timer.contains(node)).length)
        }).observe(document.body, {childList: true, characterData: true, attributes: true, subtree: true})
      }),
  )
  expect(elsewhere).toBe(0)
})
