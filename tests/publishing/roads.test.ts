// Each kind of posting from its first entry to its deal.

import {OfferStatus} from '@/Service/records/auction'
import {rivalBids} from '../../LocalPlatform/auctions/rivals'
import {clock, hour, minute} from '../../LocalPlatform/core/clock'
import {addSign, auctions} from '../../LocalPlatform/lots/auctions'
import {listings} from '../../LocalPlatform/lots/listings'
import {purchases} from '../../LocalPlatform/lots/purchases'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {reviewOffer} from '../../LocalPlatform/postings/course'
import {orders} from '../../LocalPlatform/trade/store'
import {prepareBid, topBids} from '../auctions/steps'
import {passSms} from '../support/confirmations'
import {pdf} from '../support/files'
import {rowsOf} from '../support/lists'
import {payByPassword} from '../support/paying'
import {expect, test} from '../support/test'
import {
  addPictures,
  fillGoods,
  fillOffersTrade,
  fillSellersDelivery,
  goOn,
  pickIn,
  pickRow,
  uploadUnder,
} from '../support/wizards'
import {cardSays, findPosting, onCard} from './steps'

test.beforeEach(() => test.slow())

test("a sub-account's listing is passed, partly bought, taken off and put back", async ({
  app,
  anotherPhone,
  advance,
}) => {
  await app.start('publisher')
  await app.open('NewListed', {marketInstStatus: 2})
  await fillGoods(app)
  await addPictures(app, '近景.png')
  await uploadUnder(app, /上传附件/, pdf('质检报告.pdf'))
  await goOn(app, '挂牌量')
  for (const [label, text] of Object.entries({单价: '3456', 挂牌量: '100', 起订量: '5'})) await app.type(label, text)
  await goOn(app, '存货地')
  await fillSellersDelivery(app)
  await goOn(app, '付款方式')
  await app.type('买方保证金', '2000')
  await app.tap('提交审核')
  await app.isOn('ListingList')
  await cardSays(app, '待主帐号审核')
  await cardSays(app, '撤销审核')
  const listing = listings.at(-1)!

  const seller = await anotherPhone('seller')
  await seller.open('ListingList')
  await findPosting(seller, listing.instCode)
  await onCard(seller, '审核')
  await seller.sees('现货挂牌详情', '撮合商城', '商品主图', '质检报告.pdf', 'publisher', '3456 元', '2000元')
  await seller.tap('通过')
  await seller.toast('审核通过')
  await cardSays(seller, '已上架')

  const buyer = await anotherPhone('buyer')
  await buyer.tap('撮合商城')
  await buyer.sees('撮合商城', '采购大厅', '3,456.00')
  await buyer.text('重废').first().click()
  await buyer.tap('立即购买')
  await buyer.type('采购量', '30')
  await buyer.tap('确定')
  await buyer.sees('¥103,680.00')
  await buyer.tap('提交订单')
  await buyer.isOn('AllPay')
  await payByPassword(buyer, advance)
  await buyer.isOn('PayResultNew')

  await onCard(seller, '下架', '确认')
  await seller.toast('撤回成功')
  await cardSays(seller, '已下架')
  await seller.seesNo('删除')
  await onCard(seller, '上架', '确定')
  await seller.toast('上架成功')
  await cardSays(seller, '已上架')
  await rowsOf(seller).getByText('重废').click()
  await seller.sees('可购买量', '70吨')
})

test('an offer for target members goes from its draft to the order of the chosen bidder', async ({
  app,
  anotherPhone,
  advance,
}) => {
  await app.start('seller')
  await app.open('OfferProcess', {marketAucStatus: 2})
  await pickIn(app, '项目', '默认项目')
  await fillGoods(app)
  for (const _ of ['first', 'second']) {
    await app.tap('保存草稿')
    await app.settle()
  }
  const offer = auctions.at(-1)!
  await app.tap('返回')
  await app.open('OfferByAuctionList')
  await app.tab('草稿3').click()
  await findPosting(app, offer.aucCode)
  await onCard(app, '编辑')
  await app.sees('重型废钢', '商品主图')
  await goOn(app, '切换模板')
  await fillOffersTrade(app)
  await app.tap('新建模板')
  await app.type('模板名称', '自选买家')
  await app.tap('选择成交')
  await app.tap('保存')
  await app.isOn('OfferProcess')
  await app.settle()
  await app.tap('切换模板')
  await app.text('自选买家', app.popup).click()
  await app.type('保护价', '3000')
  await pickRow(app, '定向会员').click()
  for (const step of ['唐山恒泰钢铁有限公司', '邯郸金鼎铸造有限公司', '保存']) await app.tap(step)
  await goOn(app, '存货地')
  await fillSellersDelivery(app)
  await goOn(app, '付款方式')
  await app.type('买方保证金', '2000')
  await app.tap('提交审核')
  await app.isOn('OfferByAuctionList')
  await findPosting(app, offer.aucCode)
  await cardSays(app, '待平台审核')

  reviewOffer(offer)
  addSign(offer.aucId, ent.buyer)
  await advance(offer.beginsAt + minute - clock.now())
  const other = await anotherPhone('huaxin')
  await other.open('AuctionCenterDetails', {id: offer.aucId})
  await other.settle()
  await other.seesNo('重废', '立即报名')
  const buyer = await anotherPhone('buyer')
  await buyer.open('AuctionCenterDetails', {id: offer.aucId})
  await prepareBid(buyer, 3010)
  await buyer.tap('确认出价')
  await buyer.toast('出价成功')
  rivalBids(offer.aucId, 3020)
  await advance(hour)

  await app.tap('待成交')
  await cardSays(app, '待成交')
  await onCard(app, '选择成交')
  await app.sees('邯郸金鼎铸造有限公司', '¥3,020.00')
  // The lower bid, as is the seller's right.
  await app.button('选择', app.popup).last().click()
  await app.tap('提交选择')
  await passSms(app)
  await app.toast('选择成功')
  await expect.poll(() => offer.status).toBe(OfferStatus.dealt)
  expect(orders.filter(({bizId}) => bizId === offer.aucId)).toMatchObject([{price: 3010, count: 100}])
  await expect(topBids(buyer)).toHaveText([/^出局.+3,020/, /^领先唐山恒泰钢铁有限公司.+3,010/])
  await app.tap('全部')
  await onCard(app, '订单管理')
  await app.isOn('SaleOrderManagement')
  await expect(rowsOf(app).first()).toContainText('唐山恒泰钢铁有限公司')
})

test('a request with a price range is supplied, and accepting the supply lowers what is left', async ({
  app,
  anotherPhone,
}) => {
  await app.start('buyer')
  await app.open('NewBuying')
  await fillGoods(app)
  await goOn(app, '价格上限')
  for (const [label, text] of Object.entries({价格上限: '3400', 价格下限: '3200', 采购量: '100'}))
    await app.type(label, text)
  await goOn(app, '线下交收')
  await pickIn(app, '配送方式', '卖方送货')
  await pickIn(app, '计重方式', '过磅')
  await pickIn(app, '交收地', '默认')
  await goOn(app, '线下交收无保证金')
  await app.tap('提交审核')
  await app.isOn('BuyingList')
  await cardSays(app, '已上架')
  const {purId} = purchases.at(-1)!

  const seller = await anotherPhone('seller')
  await seller.open('AskBuyDetails', {instId: purId})
  await seller.tap('立即供货')
  await seller.type('供货量', '60')
  await seller.type('出价', '3300')
  await seller.sees('¥198,000.00')
  await seller.tap('确定')
  await seller.toast('提交订单成功，请等待买家确认')

  await onCard(app, '确认供货')
  await app.sees('100吨/100吨', '天津海河再生资源有限公司', '¥3,300.00')
  await onCard(app, '确认', '确定')
  await app.toast('选择成功')
  await app.sees('40吨/100吨')
  await app.seesNo('确认', '取消')
  expect(orders.at(-1)).toMatchObject({bizId: purId, count: 60, price: 3300})
})

test('a request at one price is supplied whole', async ({app, anotherPhone}) => {
  memberNamed('buyer').withheld.push('sales:rockCheckPurchase')
  await app.start('buyer')
  await app.open('NewBuying')
  await fillGoods(app)
  await goOn(app, '单价')
  for (const [label, text] of Object.entries({单价: '3300', 采购量: '60'})) await app.type(label, text)
  await goOn(app, '交收方式')
  await pickIn(app, '交收方式', '线上交收')
  await pickIn(app, '配送方式', '卖方送货')
  await pickIn(app, '计重方式', '过磅')
  await pickIn(app, '发票方式', '增值税专用发票')
  await pickIn(app, '交收地', '默认')
  await goOn(app, '付款方式')
  await app.type('卖方保证金', '2000')
  await app.type('付款截止日', '')
  await app.tap('提交审核')
  await app.toast('请输入付款截止日')
  await app.type('付款截止日', '1')
  await app.tap('提交审核')
  await app.isOn('BuyingList')
  const {purId} = purchases.at(-1)!

  const seller = await anotherPhone('seller')
  await seller.open('AskBuyDetails', {instId: purId})
  await seller.tap('立即供货')
  await seller.sees('¥198,000.00')
  await seller.tap('确定')
  await seller.tap('提交订单')
  await expect.poll(() => orders.at(-1)).toMatchObject({bizId: purId, count: 60, price: 3300})
})
