/*
 * Drives the home page against the local platform, as a guest and as members with different
 * rights. Tests change platform data, switches or sockets directly, act on the phone, and then
 * compare what is shown with the calls the platform recorded. Failed and held answers are armed
 * just before the request they are meant for, because they apply to the next call of that
 * endpoint. Pushed deals and announcements travel over portalInfo sockets, which the tests
 * identify by client id.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {dropAllSockets, socketsOf} from '../../LocalPlatform/core/push'
import {reportDeal} from '../../LocalPlatform/home/portal'
import {setSwitch} from '../../LocalPlatform/home/services'
import {addAuction, auctionById, auctions} from '../../LocalPlatform/lots/auctions'
import {addListing} from '../../LocalPlatform/lots/listings'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {endLogins} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {listingDeal} from '../../LocalPlatform/trade/deals'
import {placeOrder} from '../../LocalPlatform/trade/orders'
import {checkScanFace, checkScanLogin, checkScanSignature} from '../support/confirmationRoads'
import {pullDown, rowsOf, scrollToEnd, scrollUntil} from '../support/lists'
import type {Phone} from '../support/Phone'
import {appAddress} from '../support/stage'
import {expect, test} from '../support/test'

/**
 * Lists the open portalInfo sockets by the client id sent in the handshake. Comparing ids tells a
 * kept connection from a replaced one, which a count alone could not.
 */
const connections = () => socketsOf('portalInfo').map(socket => socket.handshake.query.clientId)
/**
 * Writes each guest list request as page×size, so '2×10' is the second page of ten rows.
 */
const asked = () => callsOf(Anon.getAuctionCenterList).map(({query}) => `${query.get('page')}×${query.get('size')}`)
const webPage = (app: Phone) => app.page.locator('iframe:visible').contentFrame()

test('a guest finds the markets, the strip and the auctions, and opens them', async ({app}) => {
  await app.start()
  await app.sees(
    '撮合商城',
    '秒杀中心',
    '资产秒杀',
    '渡鸥直播',
    /^预计今日\d\d:\d\d结束$/,
    '价格趋势',
    '入市商户(个)',
    '386.5',
  )
  await app.seesNo('渡鸥供应链金融')
  await expect(rowsOf(app).first()).toContainText('重废')
  expect(callsOf(Anon.getAuctionCenterList)[0]?.body).toEqual({
    assetAucStatus: 2,
    status: '5,6,8,9',
    marketAucStatus: 2,
  })
  // Two parts of the page ask the same endpoint with different sizes. Sorting makes the check
  // independent of which request goes out first.
  expect(asked().sort()).toEqual(['1×10', '1×6'])

  for (const [entry, name, params] of [
    ['撮合商城', 'GoodsInStock', undefined],
    ['秒杀中心', 'AuctionCenter', {assetAuction: 2}],
    ['资产秒杀', 'AuctionCenter', {assetAuction: 1}],
  ] as const) {
    await app.tap(entry)
    await app.isOn(name)
    expect((await app.topRoute())?.params).toEqual(params)
    await app.tap('返回')
  }
  await app.button(/^预计今日.*结束 重废/).click()
  await expect.poll(() => app.topRoute()).toEqual({name: 'AuctionCenterDetails', params: {id: auc.bidding}})
})

test('the list pages, asks a failed page again, and drops one that a pull-down has overtaken', async ({app}) => {
  // Twenty more auctions carry the list past its first page of ten, so scrolling has a second page
  // to ask for.
  for (let more = 0; more < 20; more++) addAuction({goodsName: '中废', unitPrice: 3000})
  await app.start()
  await expect(rowsOf(app).first()).toBeVisible()
  // The sections above the list change its length as they arrive, which asks for a failed page again.
  await app.sees('成交价(元)')
  await app.settle()
  failNext(Anon.getAuctionCenterList)
  await scrollUntil(app, () => asked().includes('2×10'))
  await app.toast('系统繁忙')

  // Going back to the top leaves the end of the list, so that the next scroll down reaches it anew
  // and triggers another request.
  await app.text('撮合商城').scrollIntoViewIfNeeded()
  await app.settle()
  const release = hangNext(Anon.getAuctionCenterList)
  const before = asked().length
  await scrollUntil(app, () => asked().length > before)
  // A second '2×10' shows that the failed page is asked for again, not skipped in favour of page
  // 3.
  expect(asked().filter(page => page === '2×10')).toHaveLength(2)
  // Empties and refills the array in place, since the platform holds the same array and an
  // imported name cannot be reassigned. One auction remains, so rows from the held page would
  // stand out.
  auctions.splice(0, auctions.length, auctions.find(({aucId}) => aucId === auc.bidding)!)
  await pullDown(app)
  await app.sees('暂无更多数据')
  // The held second page is let go only after the pull-down has shown its own result. A count of
  // one row proves that the late answer was not appended.
  release()
  await app.settle()
  await expect(rowsOf(app)).toHaveCount(1)

  auctions.length = 0
  await pullDown(app)
  await app.sees('暂无内容')
  await app.seesNo('暂无更多数据')
})

test('a member whose login has ended still gets the auctions', async ({app}) => {
  await app.start('buyer')
  await app.sees('渡鸥供应链金融')
  await app.settle()
  // A signed-in member's auctions come from a different endpoint, so the guest list must still be
  // unasked here. That makes the later '1×6' a sign of the fallback.
  expect(callsOf(Auction.getAuctionMobileList)).toHaveLength(2)
  expect(asked()).toEqual([])
  // Ends the login on the platform alone. The phone still believes it is signed in until the
  // pull-down sends a request.
  endLogins('buyer')
  await pullDown(app)
  await expect.poll(asked).toContain('1×6')
})

test('deals arrive without a tap, in the ticker and in the feed, each over its own connection', async ({app}) => {
  await app.start()
  const ticker = app.page.getByRole('marquee').last()
  await expect(ticker).toContainText('成交')
  placeOrder(listingDeal(addListing({goodsName: '紫铜管', instPrice: 63000, instCount: 90}), ent.buyer, 17.5))
  await expect(ticker).toContainText(/^紫铜管成交17.5吨\d\d-\d\d \d\d:/)

  // Remembers the home page's connection. The feed must end up with a single socket of another id,
  // which means that the home page's was closed and not taken over.
  const [ofHome] = connections()
  await app.tap('更多成交动态')
  await expect(rowsOf(app).first()).toContainText(/品名紫铜管成交量17.5吨时间\d{4}-/)
  await expect.poll(connections).toHaveLength(1)
  expect(connections()).not.toContain(ofHome)

  // An empty text, a null, an object in place of a list and a broken list: after all four the feed
  // must still have its ten rows.
  for (const payload of ['', 'null', '{"a":1}', '[{']) socketsOf('portalInfo')[0]!.emit('current_gp', payload)
  await app.settle()
  await expect(rowsOf(app)).toHaveCount(10)
  // The deal is reported right after every socket is dropped, so the feed has to show it although
  // the connection it was using is gone.
  dropAllSockets()
  reportDeal('黄铜屑', 8.25, true)
  await app.tap('秒杀')
  await expect(rowsOf(app).first()).toContainText('黄铜屑成交量8.25吨')

  // Covering the feed with another screen keeps its connection, whereas going on to the 资讯 tab
  // must leave none open.
  const ofFeed = connections()
  await app.open('Question')
  await app.sees('秒杀流程')
  await app.tap('返回')
  await app.settle()
  expect(connections()).toEqual(ofFeed)

  await app.tap('返回')
  await app.tap('资讯')
  await expect.poll(connections).toEqual([])
})

test('a ticker shows its rows in turn and then begins again', async ({app}) => {
  await app.start()
  const ticker = app.page.getByRole('marquee').first()
  await expect(ticker).toContainText('吨')
  // Stops the page's clock five seconds ahead of its present time. From here the ticker moves only
  // as far as runFor lets it, which makes the offsets below exact.
  await app.page.clock.pauseAt((await app.page.evaluate(() => Date.now())) + 5000)
  const announcements = ['甲', '乙', '丙'].map(goodsName => ({
    onShelfTime: '2026-03-05 09:30:00',
    goodsName,
    aucTurnover: 2,
  }))
  socketsOf('portalInfo')[0]!.emit('current_zb', JSON.stringify(announcements))
  await expect(ticker).toContainText('03-05 09:30:00甲2套03-05 09:30:00乙2套')

  // Measures how far the inner block has moved up inside the ticker: the ticker's top minus the
  // block's top, 0 at rest and 65 after one slide.
  const slid = async () => (await ticker.boundingBox())!.y - (await ticker.locator('> div').boundingBox())!.y
  // The times add up. At 2900 ms nothing has moved, at 3700 the block has slid by 65, at 6200 it
  // still rests there, and at 7300 it is back at 0.
  for (const [ms, offset] of [
    [2900, 0],
    [800, 65],
    [2500, 65],
    [1100, 0],
  ] as const) {
    await app.page.clock.runFor(ms)
    await expect.poll(slid).toBe(offset)
  }
})

test("the platform's switches grey the page and hide the live stream", async ({app}) => {
  await app.start('huaxin')
  await app.tap('渡鸥直播')
  await app.toast('当前版本未接入微信，无法打开小程序')
  await app.sees('价格趋势')
  await app.seesNo('渡鸥供应链金融')

  const greyed = app.page.locator('div').filter({has: app.text('撮合商城')})
  // A filter is not inherited in computed styles, so the greyed element may be any div around the
  // entry. One match among them is enough.
  const isGrey = () => greyed.evaluateAll(all => all.some(view => getComputedStyle(view).filter === 'grayscale(1)'))
  expect(await isGrey()).toBe(false)
  setSwitch('grey', true)
  setSwitch('liveStreamOff', true)
  await pullDown(app)
  await app.seesNo('渡鸥直播')
  await expect.poll(isGrey).toBe(true)
})

test('the price inquiry is for main accounts, and offers the premium membership', async ({app, anotherPhone}) => {
  await app.start()
  await app.tap('价格查询')
  await app.toast('请先登录')
  const trader = await anotherPhone('trader')
  await trader.tap('价格查询')
  await trader.toast('请用主账号查看')
  // The guest and the sub-account are both turned away before the platform is asked about a
  // membership.
  expect(callsOf(PremiumUser.checkPremiumMember)).toEqual([])

  const ordinary = await anotherPhone('ordinary')
  await ordinary.tap('价格查询')
  await ordinary.sees('成为高级会员可查看价格', '立即开通')
})

test('the side pages: the map, the goods train for members, the supply chain', async ({app, anotherPhone}) => {
  await app.start()
  await app.sees('物流趋势实时网络')
  // The map's frame does not exist until the page is scrolled to its end, so its absence is
  // checked before scrolling.
  await expect(app.page.locator('iframe')).toHaveCount(0)
  await scrollToEnd(app)
  await expect(webPage(app).getByLabel('物流地图')).toBeAttached()
  await app.tap('渡鸥货运')
  await app.toast('请先登录')
  await app.open('Car', {type: 'scm'})
  // A click inside the embedded page has to reach the app around it: the login opens on top of
  // Car, which stays in the stack beneath.
  await webPage(app).getByText('立即申请').click()
  await expect.poll(() => app.routeNames()).toEqual(['Footer', 'Car', 'LoginPage'])

  const buyer = await anotherPhone('buyer')
  await buyer.tap('渡鸥货运')
  await buyer.isOn('Car')
  await expect(webPage(buyer).getByText('唐山恒泰钢铁有限公司')).toBeVisible()
  await webPage(buyer).getByText('返回').click()
  await buyer.isOn('Footer')
  await buyer.tap('了解供应链金融')
  await expect(webPage(buyer).getByText('凭真实交易，获得合作银行授信')).toBeVisible()
})

for (const [what, check] of [
  ['confirms a login', checkScanLogin],
  ['runs a face check', checkScanFace],
  ['takes a signature', checkScanSignature],
] as const) {
  test(`the scanner ${what} for the web site`, async ({app}) => {
    await app.start('buyer')
    // The shared check receives the way to open the scanner as a function, and so decides itself
    // when the tap happens.
    await check(app, () => app.tap('扫一扫'))
  })
}

test('the header leads to the search and its results, the notice box to the announcements', async ({app}) => {
  const box = '搜索品种/品名/会员名/存货地'
  const matches = app.page.getByRole('region', {name: '交易信息'})
  await app.start()
  await app.tap(box)
  await app.type(box, auctionById(auc.bidding).aucCode)
  await app.tap('搜索')
  await expect(matches.getByRole('link')).toHaveCount(1)
  await expect(matches).toContainText('没有更多了')
  await app.open('Footer')

  // Confirming without a choice must give a message. Afterwards the chosen goods name becomes the
  // search text, replacing the auction code typed before.
  await app.tap('筛选')
  await app.tap('确定')
  await app.toast('请选择筛选内容')
  await app.tap('重型废钢')
  await app.tap('优质重废')
  await app.tap('确定')
  await expect(app.field(box)).toHaveValue('优质重废')
  await expect(matches).toContainText('优质重废')
  await app.tap('返回')

  await app.tap('秒杀公告')
  await app.isOn('BiddingResult')
  await expect(rowsOf(app).first()).toContainText('竞买公告')
})

test('without a connection the page still has its name and its banners', async ({app}) => {
  // Aborts each request that leaves the app's own origin. It is set before the start, so even the
  // first requests fail and what is shown cannot come from the platform.
  await app.page.route(
    url => url.origin !== appAddress,
    route => route.abort(),
  )
  await app.start()
  await app.sees('渡鸥网', '再生资源 一站交易')
})
