/*
 * Plays purchases, supplies and negotiations through to the stored order or message. A test
 * typically opens a lot or a request, fills the sheet behind one of its buttons, and compares the
 * pages with `orders`, `negotiations` and the calls that `callsOf` recorded. The records from
 * `memberNamed`, `listingById` and `purchaseById` are the platform's own, so writing to them
 * changes what the app meets next. `failNext` and `hangNext` act on a coming request and must
 * therefore be set before the tap that sends it.
 */
import type {AnyEndpoint} from '@/Service/endpoint'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Login} from '@/Service/endpoints/Login'
import {Pay} from '@/Service/endpoints/Pay'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {ListingStatus} from '@/Service/records/listing'
import {OrderStatus} from '@/Service/records/order'
import {PurchaseStatus} from '@/Service/records/purchase'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {listingById} from '../../LocalPlatform/lots/listings'
import {purchaseById} from '../../LocalPlatform/lots/purchases'
import {inst, pur} from '../../LocalPlatform/lots/seed/spot'
import {endLogins, memberNamed} from '../../LocalPlatform/members/members'
import {negotiations} from '../../LocalPlatform/negotiations/negotiations'
import {orders} from '../../LocalPlatform/trade/store'
import type {Phone} from '../support/Phone'
import {payByPassword} from '../support/paying'
import {expect, test} from '../support/test'

/**
 * Ends with the tap and does not wait for what it opens, so the caller first has to look for
 * something on the sheet.
 */
async function onListing(app: Phone, username: string, id: number, button: string) {
  await app.start(username)
  await app.open('TradingDetails', {id})
  await app.tap(button)
}

async function onPurchase(app: Phone, username: string, instId: number, button: string) {
  await app.start(username)
  await app.open('AskBuyDetails', {instId})
  // The bar gains a button when the request's offers have come.
  await app.sees(button)
  // Seeing the button is not enough: while requests are still coming in, the bar may change under
  // the tap.
  await app.settle()
  await app.tap(button)
}

/** Taps again while the first tap's request to `endpoint` is under way. */
async function tapTwice(app: Phone, text: string, endpoint: AnyEndpoint) {
  // An earlier request must be over first, or the button might not take the first click.
  await app.isFree()
  const release = hangNext(endpoint)
  const button = app.button(text).last()
  await button.click()
  // A dispatched event skips the checks that `click` makes, so the second tap arrives even if the
  // button is disabled by now. It must come before `release`, while the first request is still
  // held; otherwise nothing would test the guard against sending twice.
  await button.dispatchEvent('click')
  release()
}

test('a buyer buys from the market and pays, once, and the lot has that much less', async ({app, advance}) => {
  await app.start('buyer')
  await app.tap('撮合商城')
  await app.text('重废').first().click()
  await app.tap('立即购买')
  // The sheet opens at the minimum of 5 tons: 5 × 3,500 = 17,500. The amount due is 10.1 % of
  // that, 1,767.50, and for 10 tons it doubles to 3,535.
  await app.sees('货款合计', '¥17,500.00', '可购买量40吨 | 起订量5吨', '¥1,767.50')
  await app.type('采购量', '60')
  await app.tap('确定')
  await app.toast('采购量不能大于可购买量')
  await app.type('采购量', '10')
  await app.tap('确定')
  await app.sees('配送方式：买方自提', '¥3,500.00/吨', '10吨', '¥35,000.00', '¥3,535.00')
  await tapTwice(app, '提交订单', GoodsInStock.saveTrdOrder)
  await app.isOn('AllPay')
  await payByPassword(app, advance)
  await app.isOn('PayResultNew')
  // Two taps, one order. The lot had 40 tons, so 10 sold leave 30.
  expect(callsOf(GoodsInStock.saveTrdOrder)).toHaveLength(1)
  expect(orders.at(-1)).toMatchObject({bizId: inst.heavy, count: 10, status: OrderStatus.contracted})
  expect(listingById(inst.heavy).leftCount).toBe(30)
})

test('nobody orders over a hidden price without having said so', async ({app}) => {
  await onListing(app, 'ordinary', inst.heavy, '立即购买')
  await app.sees('¥????')
  // The calculation for 20 tons fails, and the price is hidden from this member anyway. Neither
  // may keep the question about the unseen price from being asked.
  failNext(GoodsInStock.countPrice)
  await app.type('采购量', '20')
  await app.toast('系统繁忙')
  await app.isFree()
  await app.tap('确定')
  await app.sees('您暂时看不到价格，是否继续？')
  // Declining leads back to the sheet with the quantity kept, so 确定 asks once more. Only 继续 goes
  // on to the order page.
  await app.tap('取消')
  await app.isOn('TradingDetails')
  await expect(app.field('采购量')).toHaveValue('20')
  await app.tap('确定')
  await app.tap('继续')
  await app.isOn('SubmitOrder')
})

test('a lot that is taken off before its order is placed leads back to the market', async ({app}) => {
  await app.start('buyer')
  // Opened first so that the market lies beneath the lot and the order page, as the place to
  // return to.
  await app.open('GoodsInStock')
  await app.open('TradingDetails', {id: inst.heavy})
  await app.tap('立即购买')
  await app.tap('确定')
  await app.sees('¥17,500.00')
  // The lot is taken off while the order page is already open and priced, so only the platform's
  // refusal can tell the app.
  listingById(inst.heavy).status = ListingStatus.offSale
  await app.tap('提交订单')
  await app.toast('该商品已下架')
  await app.isOn('GoodsInStock')
})

test('a supplier whose request has ended meanwhile is led back to it', async ({app}) => {
  await app.start('rival')
  await app.open('AskBuyDetails', {instId: pur.fixed})
  // Opens the order page with parameters of its own instead of going through the supply sheet. The
  // request's page lies beneath it for the way back.
  await app.open('SubmitOrder', {isPur: true, purId: pur.fixed, count: 50, treatAddr: '唐山 料场'})
  await expect(app.button('提交订单')).toBeEnabled()
  // Two kinds of failure are told apart: a general one leaves the supplier on the order page to
  // try again, while the end of the request leads back to the request.
  failNext(PurBuying.saveTrdOrder)
  await app.tap('提交订单')
  await app.toast('系统繁忙')
  await app.isFree()
  await app.isOn('SubmitOrder')
  purchaseById(pur.fixed).status = PurchaseStatus.soldOut
  await app.tap('提交订单')
  await app.toast('该采购已结束')
  await app.isOn('AskBuyDetails')
})

test('the amounts are those of the quantity shown, at its step of the ladder; an ended login closes the sheet', async ({
  app,
}) => {
  await onListing(app, 'buyer', inst.laddered, '立即购买')
  // The first amount is for 10 tons at 3,860 each. From 100 tons the price is 3,820, hence 382,000
  // further down.
  await app.sees('¥38,600.00')
  const release = hangNext(GoodsInStock.countPrice)
  await app.type('采购量', '20')
  // The first call came with the opening of the sheet, the second is the held one for 20 tons.
  // Typing 100 before that one is out would not produce two competing answers.
  await expect.poll(() => callsOf(GoodsInStock.countPrice)).toHaveLength(2)
  await app.seesNo('¥38,600.00')
  await app.type('采购量', '100')
  await app.sees('¥382,000.00')
  // The answer for 20 tons now arrives after the one for 100 and must not replace it. `settle`
  // gives it time to do harm before the amount is checked again.
  release()
  await app.settle()
  await app.sees('¥382,000.00')

  failNext(GoodsInStock.countPrice)
  await app.tap('＋')
  await app.toast('系统繁忙')
  // After a failed calculation the amounts become dashes, so that no figure of the former quantity
  // stands beside the new one.
  await expect(app.text('--', app.popup)).toHaveCount(4)

  // The login ends on the platform only; the app learns of it from its next price request.
  endLogins('buyer')
  await app.tap('＋')
  await app.isOn('LoginPage')
  await app.open('TradingDetails')
  await app.sees('立即购买')
  await app.seesNo('货款合计')
})

test('nothing can be ordered before lot and price have loaded; with nothing due no payment follows', async ({app}) => {
  await app.start('buyer')
  // Passes through `Footer` so that the order page is entered afresh and loads again under the
  // fault just set.
  const reopen = async () => {
    await app.open('Footer', {index: 0})
    await app.open('SubmitOrder', {instId: inst.nothingDue, count: 10})
  }
  failNext(GoodsInStock.getGoodsInstDetail)
  await reopen()
  await app.sees('加载失败')
  // Without the lot there is no button at all. With the lot but no price, in the next step, the
  // button is there but disabled.
  await expect(app.button('提交订单')).toHaveCount(0)

  failNext(GoodsInStock.countPrice)
  await reopen()
  await app.sees('钢刨花', '--')
  await expect(app.button('提交订单')).toBeDisabled()

  await app.tap('重新加载')
  await app.sees('¥0', '线下交收成交后，交收风险需买卖双方自负，请慎重选择！')
  await app.button('提交订单').click()
  // With ¥0 due, the result page follows directly and `AllPay` is skipped.
  await app.isOn('PayResultNew')
})

test('a delivered lot goes to the default address or the chosen one, and needs one', async ({app, anotherPhone}) => {
  const order = {instId: inst.delivered, count: 1}
  await app.start('buyer')
  await app.open('SubmitOrder', order)
  await app.sees('默认')
  await app.tap('河北省 唐山市 丰南区')
  await app.tap('军粮城街道兴业道66号')
  await app.button('提交订单').click()
  await app.isOn('AllPay')
  // Region and street are joined without a space here, unlike in the negotiations below.
  expect(orders.at(-1)?.deliverAddr).toBe('天津市 天津市 东丽区军粮城街道兴业道66号')

  const without = await anotherPhone('huaxin')
  await without.open('SubmitOrder', order)
  await without.sees('请选择地址')
  // The button can be tapped without an address; the refusal comes as a toast.
  await without.button('提交订单').click()
  await without.toast('请选择收货地址')
})

test("the seller's pair of rights does not buy a listing", async ({app}) => {
  // Replaces the whole list before the app starts. The same order page must then refuse the
  // listing and accept the supply, so it has to check the rights of the side the member is on.
  memberNamed('rival').rights = [
    'sale:web:purchaseFixedTrdOrder',
    'sale:web:purchaseSaveTrdOrder',
    'sale:orderManager:payTrdOrder',
  ]
  await app.start('rival')
  await app.open('SubmitOrder', {instId: inst.heavy, count: 10})
  await app.sees('应付金额', '没有操作权限')
  await expect(app.button('提交订单')).toHaveCount(0)
  await app.open('SubmitOrder', {isPur: true, purId: pur.fixed, count: 50, treatAddr: '唐山 料场'})
  await expect(app.button('提交订单')).toBeEnabled()
})

test('supplying at the asked price from an accepted place ends in an order that the seller pays', async ({app}) => {
  // The assertions rely on the seeded request having at least two accepted places; the second is
  // used.
  const {stockAddrStr: source} = purchaseById(pur.fromPlaces).acceptAddrs![1]!
  await onPurchase(app, 'seller', pur.fromPlaces, '立即供货')
  await app.sees('¥69,600.00')
  // The place is asked for before the detailed address, and each missing entry has its own
  // message.
  await app.tap('确定')
  await app.toast('请选择可接受货源地')
  await app.tap(source)
  await app.tap('确定')
  await app.toast('请填写详细地址')
  await app.type('详细地址', '东区3号库')
  await app.tap('确定')
  await app.sees('东区3号库', '20吨', '¥3,549.60')
  // The project name is fetched before the order is sent. If that fails, no order may go out,
  // which the empty list of calls confirms.
  failNext(Pay.getProjectName)
  await app.tap('提交订单')
  await app.toast('系统繁忙')
  expect(callsOf(PurBuying.saveTrdOrder)).toEqual([])
  await tapTwice(app, '提交订单', PurBuying.saveTrdOrder)
  await app.isOn('AllPay')
  expect((await app.topRoute())?.params).toMatchObject({trdOrderId: orders.at(-1)?.trdOrderId, payer: 2})
  // Comparing the full list proves two things at once: a single request despite two taps, and the
  // place and the typed detail joined by a space.
  expect(callsOf(PurBuying.saveTrdOrder).map(({body}) => body)).toEqual([
    {bizId: pur.fromPlaces, count: 20, deliverAddr: `${source} 东区3号库`, userName: 'seller', projectName: '默认项目'},
  ])
})

test('an offer on a price range is judged by the platform, sent once, and shows in the records at once', async ({
  app,
}) => {
  await onPurchase(app, 'ruifeng', pur.priceRange, '立即供货')
  await expect(app.field('出价')).toHaveValue('')
  await app.tap('确定')
  await app.toast('请输入大于0的单价')
  // Without a price there is nothing to calculate, so the platform must not have been asked.
  expect(callsOf(PurBuying.countPrice)).toEqual([])
  await app.type('出价', '2800')
  await app.type('供货量', '201')
  await app.tap('确定')
  await app.toast('供货量已超采购剩余量，请重新输入供货量')

  // The sheet has to be opened again after the refused quantity, whereas after the refused price
  // it stays open for a new entry.
  await app.tap('立即供货')
  await app.type('供货量', '30')
  await app.type('出价', '2950')
  await app.tap('确定')
  await app.toast('出价不在采购价格区间内')
  await app.type('出价', '2800')
  await app.sees('¥84,000.00')
  // The second tap falls into the fetching of the project name, the step before the offer itself.
  // A guard that began only with the offer would let two through.
  await tapTwice(app, '确定', Pay.getProjectName)
  await app.toast('提交订单成功，请等待买家确认')
  await app.tap('供货记录')
  // One was there before.
  await expect(app.text('待确认', app.popup)).toHaveCount(2)
})

test('a negotiation on a delivered lot needs a price and an address', async ({app}) => {
  memberNamed('buyer').memberType = 2
  await onListing(app, 'buyer', inst.delivered, '商家洽谈')
  await expect(app.field('洽谈单价')).toHaveValue('')
  await app.tap('发送洽谈')
  await app.toast('洽谈单价不能小于1')
  await app.type('洽谈数量', '2')
  await app.type('洽谈单价', '99999999999')
  await app.toast('单价x数量不可超过100亿')
  await expect(app.field('洽谈单价')).toHaveValue('10000000000')
  await app.type('洽谈单价', '68000')
  await app.tap('发送洽谈')
  await app.toast('请选择省市区')
  await app.tap('请选择省市区')
  await app.tap(/兴业道66号/)
  // A usual address brings its own street, so the detail is locked.
  await expect(app.field('详细地址')).not.toBeEditable()
  await app.tap('发送洽谈')
  await app.sees('洽谈已发送', '请至买家中心-洽谈管理中查看结果')
  const deliverAddr = '天津市 天津市 东丽区 军粮城街道兴业道66号'
  // New negotiations stand first in their list, whereas new orders are appended and read from the
  // end.
  expect(negotiations[0]).toMatchObject({kind: 'listing', status: 1, deal: {price: 68000, count: 2, deliverAddr}})
})

test('a negotiation takes an address entered by hand in the place of a usual one', async ({app}) => {
  await onListing(app, 'buyer', inst.delivered, '商家洽谈')
  await app.tap('请选择省市区')
  await app.tap(/兴业道66号/)
  // Tapping the chosen region opens the choice again. The street of the usual address must not
  // stay behind with the new region, hence the message that asks for a detailed address.
  await app.tap('天津市 天津市 东丽区')
  for (const choice of ['自定义地址', '河北省', '唐山市', '丰南区']) await app.tap(choice)
  await app.tap('发送洽谈')
  await app.toast('请填写详细地址')
  await app.type('详细地址', '北区2号门')
  await app.sees('5/30')
  await app.tap('发送洽谈')
  await app.sees('洽谈已发送')
  expect(negotiations[0]?.deal.deliverAddr).toBe('河北省 唐山市 丰南区 北区2号门')
})

test("no sheet of one lot stands over another lot's page, be it open already or still on its way", async ({app}) => {
  await onListing(app, 'rival', inst.heavy, '立即购买')
  await app.sees('货款合计')
  await app.open('TradingDetails', {id: inst.laddered})
  await app.sees('冷轧尾卷')
  await app.seesNo('货款合计')

  const release = hangNext(Login.checkAuthAndSign)
  await app.tap('立即购买')
  // One call stems from the first tap in `onListing`, the other is the held one. The page may
  // change only once that second request is really under way.
  await expect.poll(() => callsOf(Login.checkAuthAndSign)).toHaveLength(2)
  await app.open('TradingDetails', {id: inst.heavy})
  release()
  await app.sees('重废')
  // Without this wait the check could pass before a late sheet had the time to appear.
  await app.settle()
  await app.seesNo('货款合计')

  await app.open('AskBuyDetails', {instId: pur.fixed})
  await app.tap('立即供货')
  await app.sees('货款合计')
  await app.open('AskBuyDetails', {instId: pur.negotiable})
  await app.sees('钢筋切头')
  await app.seesNo('货款合计')
})

test('buying above an open confirmation of a supply confirms the purchase, not that supply', async ({app}) => {
  await onPurchase(app, 'rival', pur.fixed, '立即供货')
  await app.tap('确定')
  await app.sees('配送方式：卖方送货')
  // The confirmation of the supply stays open beneath this page. Both sheets have a 确定, and the
  // delivery terms on the order page show which one was meant.
  await app.open('TradingDetails', {id: inst.laddered})
  await app.tap('立即购买')
  await app.tap('确定')
  await app.isOn('SubmitOrder')
  await app.sees('配送方式：买方自提', '冷轧尾卷', '¥38,600.00')
})

test('a negotiation on a request keeps its entries after a failure and is sent once', async ({app}) => {
  const before = negotiations.length
  await onPurchase(app, 'seller', pur.negotiable, '商家洽谈')
  await expect(app.field('洽谈单价')).toHaveValue('3250')
  await app.type('洽谈单价', '3300')
  await app.type('洽谈数量', '999')
  // Leaving the field cuts 999 down to what the request can take, 300, which is the count sent in
  // the end. Doing it here keeps the correction apart from the tap that sends.
  await app.field('洽谈数量').blur()
  failNext(PurBuying.sellerSendTrdPurchaseComm)
  await app.tap('发送洽谈')
  await app.toast('系统繁忙')
  await tapTwice(app, '发送洽谈', Pay.getProjectName)
  await app.sees('洽谈已发送', '请至卖家中心-洽谈管理中查看结果')
  expect(negotiations).toHaveLength(before + 1)
  expect(negotiations[0]).toMatchObject({kind: 'purchase', status: 2, deal: {price: 3300, count: 300}})
})

test('a tap that raises the quantity to the minimum does not also send it', async ({app}) => {
  await onListing(app, 'rival', inst.negotiable, '商家洽谈')
  // The field starts at the minimum quantity, kept here to compare with after the correction.
  const least = await app.field('洽谈数量').inputValue()
  await app.type('洽谈数量', '1')
  // This tap also leaves the field and so raises 1 to the minimum. The member has not seen the new
  // quantity yet, so sending it takes a second tap.
  await app.tap('发送洽谈')
  await app.toast('采购量不能小于起订量')
  await expect(app.field('洽谈数量')).toHaveValue(least)
  expect(callsOf(GoodsInStock.sendGoodsInstComm)).toEqual([])
  await app.tap('发送洽谈')
  await app.sees('洽谈已发送')
})
