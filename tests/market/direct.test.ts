/*
 * Follows the `SuperMarket` pages from list to outcome: signing up for an auction and bidding,
 * buying or negotiating at a fixed price, searching, and arriving from a message. The phone does
 * the steps under test, while `addSign` puts other sign-ups straight into the platform. Pages are
 * checked against the platform's orders, negotiations and recorded calls, and where two phones
 * take part, one must show what the other did.
 */
import type {RouteName} from '@/routes'
import {Auction} from '@/Service/endpoints/Auction'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {OrderStatus} from '@/Service/records/order'
import {watchersOf} from '../../LocalPlatform/auctions/watchers'
import {callsOf} from '../../LocalPlatform/core/faults'
import {addSign, auctionById} from '../../LocalPlatform/lots/auctions'
import {directAuc, directInst} from '../../LocalPlatform/market/directPurchase'
import {ent} from '../../LocalPlatform/members/seed'
import {negotiations} from '../../LocalPlatform/negotiations/negotiations'
import {orders} from '../../LocalPlatform/trade/store'
import {topBids} from '../auctions/steps'
import {bidOneStep, leaveSheet} from '../signUp/steps'
import {payByPassword} from '../support/paying'
import {expect, test} from '../support/test'

test('a member signs up, pays, bids, is outbid, and finds the sign-up', async ({app, anotherPhone, advance}) => {
  const aucId = directAuc.toSignUp
  // The rival is signed up beforehand without the app, so that its phone can bid at once later on.
  addSign(aucId, ent.rival)
  await app.start('buyer')
  await app.open('SuperMarket')
  await app.sees('渡鸥超市的交易由买方承担服务费')
  await app.tap('我知道了')
  await app.tap('冲压边角料')
  await app.tap('成交后，需向渡鸥网另付0.5%的买方服务费')
  await expect(app.text('买方服务费')).toBeInViewport()
  await app.tap('立即报名')
  await leaveSheet(app)
  // The first calculation must be for the whole lot of 10 at the starting price of 2,950.
  expect(callsOf(Auction.countPrice)[0]?.body).toEqual({count: 10, aucId, price: 2950})
  await app.tap('确认并支付')
  await app.isOn('AllPay')
  await payByPassword(app, advance)
  await app.isOn('SuperMarketAucDetail')
  await app.sees('已支付，竞价直采报名成功', /^请于 .+ 前参与竞价直采$/)
  await app.tap('我知道了')
  // The page has just come back from payment; bidding waits until its requests are done.
  await app.settle()
  await bidOneStep(app)
  await expect(topBids(app).first()).toHaveText(/^领先唐山恒泰钢铁有限公司¥2,960.00/)

  const rival = await anotherPhone('rival')
  await rival.open('SuperMarketAucDetail', {id: aucId})
  await rival.sees('1次出价')
  await bidOneStep(rival)
  // These checks look at the buyer's phone, not the rival's: the page left open there has to learn
  // of the higher bid by itself.
  await expect(topBids(app).nth(1)).toHaveText(/^出局唐山恒泰钢铁有限公司/)
  await expect(app.page.getByRole('group', {name: '当前价'})).toHaveText('当前价¥2,980.00')

  await app.tap('返回')
  // Leaving the page must end its watching, which leaves only the rival's phone. Polling allows
  // for the moment this takes.
  await expect.poll(() => watchersOf(aucId).length).toBe(1)
  await app.open('BiddPurchase')
  await app.tap(`竞价单号：${auctionById(aucId).aucCode}`)
  await app.sees('正在进行', '采购量:10吨', '¥2950/吨', '0.5%')
  await app.tap('商品详情')
  // This is the member's own last bid, not the current price, which the rival has meanwhile raised
  // to 2,980.
  await app.sees('上一次出价2,960.00元')
})

test('a fixed-price lot is bought through to its order, and another is negotiated', async ({app, advance}) => {
  await app.start('buyer')
  await app.open('SuperMarket')
  await app.tap('我知道了')
  await app.tab('定价直采').click()
  await app.tap('工字钢切头')
  await app.sees('定价直采详情')
  await app.tap('立即购买')
  await app.sees('¥34,100.00')
  // The sheet mentions neither fee nor risk, although the order stored below carries a buyer's fee
  // ratio of 0.5.
  await app.seesNo('服务费', '风险提醒')
  await app.tap('确定')
  await app.isOn('SubmitOrder')
  // An exact comparison, so any further parameter would fail it. `isMarket` tells the order page
  // where the purchase came from.
  expect((await app.topRoute())?.params).toEqual({instId: directInst.fixed, count: 10, isMarket: true})
  await app.settle()
  await app.button('提交订单').click()
  await app.isOn('AllPay')
  await payByPassword(app, advance)
  await app.isOn('PayResultNew')
  expect(orders.at(-1)).toMatchObject({
    bizId: directInst.fixed,
    channel: 1,
    buyerFeeRatio: 0.5,
    status: OrderStatus.contracted,
  })

  await app.open('SuperMarketInstDetail', {id: directInst.negotiable})
  await app.tap('商家洽谈')
  await app.type('洽谈单价', '19000')
  await app.tap('发送洽谈')
  await app.sees('洽谈已发送')
  // Only the price was typed; the count of 2 is what the sheet proposed.
  expect(negotiations[0]?.deal).toMatchObject({bizId: directInst.negotiable, price: 19000, count: 2})
})

test('the same lot, bought next in the mall, is no longer the market’s', async ({app}) => {
  await app.start('buyer')
  // The order matters: the market comes first, so a mark left over from it would show in the
  // mall's purchase. `as const` keeps the route names as literal types for `open`.
  for (const [route, isMarket] of [
    ['SuperMarketInstDetail', true],
    ['TradingDetails', false],
  ] as const) {
    await app.open(route, {id: directInst.fixed})
    await app.tap('立即购买')
    await app.sees('¥34,100.00')
    await app.tap('确定')
    await app.isOn('SubmitOrder')
    expect((await app.topRoute())?.params).toMatchObject({isMarket})
  }
})

test('a guest’s search holds for both tabs; an ended lot shows its result, and no bar', async ({app}) => {
  await app.start()
  await app.open('SuperMarket')
  const search = async (text: string) => {
    await app.type('搜索品种/品名/会员名/存货地', text)
    await app.tap('搜索')
  }
  await search('包头')
  await app.seesNo('冲压边角料')
  // An empty search must bring everything back before the same word is tried again.
  await search('')
  await app.sees('冲压边角料')
  await search('包头')
  await app.sees('紫铜管', '内蒙古')
  await app.seesNo('冲压边角料')
  // No new search is made after the switch, so the second tab has to take over the word from the
  // first.
  await app.tab('定价直采').click()
  await app.sees('再生铝锭')
  await app.seesNo('工字钢切头')
  // A guest has no reading state to ask for, so the request about the market's notice must not be
  // sent.
  expect(callsOf(MemberInfo.checkSuperMarketNotify)).toEqual([])

  await app.open('SuperMarketAucDetail', {id: directAuc.won})
  await app.sees('成交价', '竞买结果公告已生成', '4次出价')
  await app.seesNo('分享')
  await app.open('SuperMarketAucDetail', {id: directAuc.notStarted})
  await app.tap('订阅')
  await app.toast('请先登录')
  await app.tap('立即报名')
  await app.isOn('LoginPage')
})

test('the outcome of a sign-up comes again until it was read', async ({app}) => {
  await app.start('buyer')
  await app.open('SuperMarketAucDetail', {id: directAuc.joined, souce: 'pay'})
  await app.sees('已支付，竞价直采报名成功')
  // Escape closes the dialog without confirming it, so the outcome still counts as unread. The
  // subscription then brings it up again along with its own message.
  await app.page.keyboard.press('Escape')
  await app.seesNo('已支付，竞价直采报名成功')
  await app.tap('订阅')
  await app.sees('已支付，竞价直采报名成功', /^订阅成功/)
})

test('messages lead to the three lists; that of the sign-ups counts anew on another tab', async ({app}) => {
  // Matches part of the text, because a tab's title may be followed by its count, as in 秒杀中1. The
  // last match is taken, since pages beneath may have tabs of the same name.
  const tab = (title: string) => app.page.getByRole('tab').filter({hasText: title}).last()
  // Returns to the `Footer` page each time, so every message is opened from the list and not from
  // the page the previous one led to.
  async function follow(message: RegExp, route: RouteName) {
    await app.open('Footer', {index: 3})
    await tab('系统消息').click()
    await app.tap(message)
    await app.isOn('MessageDetails')
    await app.sees('发件人：系统管理员')
    await app.tap('点击查看')
    await app.isOn(route)
  }
  await app.start('buyer')
  await follow(/^多场限时抢购/, 'LimitCenter')
  await follow(/^渡鸥超市上新/, 'SuperMarket')
  // The market's notice has to be dismissed before the test can go on.
  await app.tap('我知道了')
  await follow(/^您报名的竞价直采/, 'BiddPurchase')

  await expect(tab('秒杀中')).toHaveText('秒杀中1')
  // Added behind the app's back: the page goes on showing 1 until changing the tab makes it count
  // again and find 2.
  addSign(directAuc.toSignUp, ent.buyer)
  await tab('秒杀中').click()
  await app.sees('冲压边角料')
  await expect(tab('秒杀中')).toHaveText('秒杀中2')
})
