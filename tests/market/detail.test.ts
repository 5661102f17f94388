/*
 * Checks what the detail pages of lots and purchase requests show to different visitors, and which
 * of their buttons lead on. Tests shape the visitor by choosing a seeded member and, where needed,
 * changing its record through `memberNamed`; whether that happens before or after the page loads
 * decides which check of the app is met. They then open `TradingDetails` or `AskBuyDetails` and
 * look at the texts, dialogs and routes that follow.
 */
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {failNext} from '../../LocalPlatform/core/faults'
import {addPurchase} from '../../LocalPlatform/lots/purchases'
import {inst, pur} from '../../LocalPlatform/lots/seed/spot'
import {addSupply} from '../../LocalPlatform/lots/supplies'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {rowsOf, scrollThrough} from '../support/lists'
import {expect, test} from '../support/test'

test('a premium member reads a lot, its terms and its seller, and a link to another lot shows that one', async ({
  app,
}) => {
  await app.start('buyer')
  await app.open('TradingDetails', {id: inst.laddered})
  // The range is the price less and plus 5 %: 3,860 × 0.95 = 3,667 and 3,860 × 1.05 = 4,053.
  await app.sees(
    '¥3,860.00/吨',
    '天津海河再生资源有限公司',
    '张海涛',
    /采购量到达100吨3,820.00元/,
    '± 5% (¥ 3667.00- ¥ 4053.00 )',
  )

  await app.page.getByRole('tab', {name: '合同约定'}).click()
  // The tab scrolls to its section, so being in the document is not enough: the text must lie
  // within the visible part.
  await expect(app.text('生成订单后3天')).toBeInViewport()
  await app.tap('生成订单后3天')
  await app.sees('生成订单后付款期限，以截止日24:00为准。')
  await app.tap('我知道了')

  // The same route is opened with another id while the first lot is still showing, so the page
  // must load anew for it.
  await app.open('TradingDetails', {id: inst.heavy})
  await app.sees('¥3,500.00/吨', '40吨', '厂房拆解')
  await app.tap('重废质量标准.pdf')
  await app.isOn('WordWebView')
})

test('an ordinary member is offered premium for the price and for the seller', async ({app}) => {
  await app.start('ordinary')
  await app.open('TradingDetails', {id: inst.laddered})
  // Price and seller are withheld, but the tolerance stays readable as a percentage.
  await app.sees('¥????/吨', '仅高级会员可见', '± 5%')
  await app.seesNo('天津海河再生资源有限公司', '张海涛')
  await app.tap('????元/吨')
  await app.sees('成为高级会员可查看价格')
  await app.tap('关闭')
  await app.tap('查看卖家信息')
  await app.sees('成为高级会员可查看卖家信息和更多专属服务', '查看详情')
})

test('a guest is asked to sign in', async ({app}) => {
  await app.start()
  await app.open('TradingDetails', {id: inst.negotiable})
  await app.sees('商家洽谈')
  await app.tap('去开通')
  // The two buttons treat a guest differently: this one only shows a message and stays on the
  // page, while buying leads to the login page.
  await app.toast('请先登录')
  await app.tap('立即购买')
  await app.isOn('LoginPage')
})

test('a withdrawn lot leads back; one that cannot be read stays and is asked for again', async ({app}) => {
  await app.start('buyer')
  await app.open('GoodsInStock')
  await app.open('TradingDetails', {id: inst.withdrawn})
  await app.toast('该商品已下架')
  await app.isOn('GoodsInStock')
  // Must be set before the page opens, because the request it hits is sent on opening.
  failNext(GoodsInStock.getPurchaseDetailNew)
  await app.open('AskBuyDetails', {instId: pur.fixed})
  await app.tap('重新加载')
  await app.sees('买家信息')
  // The exact list shows that the withdrawn lot left no page behind, while the request that failed
  // to load kept its place and was not opened twice.
  expect(await app.routeNames()).toEqual(['Footer', 'GoodsInStock', 'AskBuyDetails'])
})

test('buying needs a certified member, and invites one without an e-seal to open it', async ({app, anotherPhone}) => {
  const newcomer = await anotherPhone('newcomer')
  await newcomer.open('TradingDetails', {id: inst.heavy})
  await newcomer.tap('立即购买')
  await newcomer.sees('请先完成会员认证', '去办理')

  // The missing e-seal only brings an invitation: after 稍后开通 the purchase goes on. A missing
  // certification, as above, offers the way to get it instead.
  memberNamed('buyer').esignStatus = 1
  await app.start('buyer')
  await app.open('TradingDetails', {id: inst.heavy})
  await app.tap('立即购买')
  await app.sees('开通电子签章', '立即开通')
  await app.tap('稍后开通')
  await app.sees('货款合计')
})

test('who may not trade yet is shown the way before answering a request too', async ({app}) => {
  memberNamed('rival').authorityFlag = 2
  await app.start('rival')
  await app.open('AskBuyDetails', {instId: pur.fromPlaces})
  for (const step of ['商家洽谈', '立即供货']) {
    await app.tap(step)
    await app.sees('请先申请交易权限', '去办理')
    // The dialog has to be closed, or it would cover the button for the next round.
    await app.tap('再想想')
  }
})

test('who lacks the right to buy and to supply is told so', async ({app}) => {
  // With the rights gone before the app starts, both pages show a disabled button from the outset.
  memberNamed('rival').rights = []
  await app.start('rival')
  await app.open('TradingDetails', {id: inst.negotiable})
  await expect(app.button('没有操作权限')).toBeDisabled()
  await app.open('AskBuyDetails', {instId: pur.fromPlaces})
  await expect(app.button('没有操作权限')).toBeDisabled()
})

test('a request lists its accepted places, offers its own buyer nothing, and refuses whoever is no seller', async ({
  app,
  anotherPhone,
}) => {
  await app.start('buyer')
  await app.open('AskBuyDetails', {instId: pur.fromPlaces})
  await app.tap('共3个地址')
  await app.sees('交收地', /临沂/)
  await app.tap('关闭')
  await app.seesNo('立即供货', '商家洽谈')

  const rival = await anotherPhone('rival')
  await rival.open('AskBuyDetails', {instId: pur.fromPlaces})
  await rival.sees('商家洽谈')
  // Here the rights vanish after the bar has appeared, so the button can still be tapped and the
  // refusal comes from the check made at that tap.
  memberNamed('rival').rights = []
  await rival.tap('立即供货')
  await rival.toast('请先开通卖方权限再供货')

  await app.open('AskBuyDetails', {instId: pur.soldOut})
  await app.sees('中废')
  await app.seesNo('分享', '立即供货')
})

test("a seller's offers are read anew on each return, each once, and page by page", async ({app}) => {
  const {purId} = addPurchase({goodsName: '中废', instPriceLow: 2700, instPrice: 2900, instCount: 500, bidType: 4})
  // Adds offers directly on the platform, from the signed-in seller unless another company is
  // given.
  const offer = (supplyPrice: number, entId = ent.seller) => addSupply({purId, entId, supplyPrice, supplyCount: 20})
  offer(2899, ent.rival)
  await app.start('seller')
  await app.open('AskBuyDetails', {instId: purId})
  await app.sees('立即供货')
  await app.settle()
  // The only offer so far is the rival's, so the seller must not be shown any records.
  await app.seesNo('供货记录')

  await app.tap('中废质量标准.pdf')
  // The document covers the request while the offers are added, so coming back has to read them
  // again.
  await app.isOn('WordWebView')
  for (let step = 0; step < 12; step++) offer(2700 + step)
  await app.open('AskBuyDetails')
  await app.tap('供货记录')
  // The loop gives prices from 2,700 to 2,711, and the last one added comes first.
  await expect(rowsOf(app).first()).toContainText('供货金额:2,711.00供货数量:20待确认')
  await scrollThrough(app)
  // Exactly 12 rows after scrolling to the end: none lost or repeated between pages, and the
  // rival's 2,899 not among them.
  await expect(rowsOf(app)).toHaveCount(12)
})
