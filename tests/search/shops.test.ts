/*
 * Opens shops as a guest and as a member and reads their lots, auctions, notice and profile. The
 * first test relies on a seeded shop, the others mostly on `openShop`, which registers an
 * enterprise and its shop under a given id. Requests are counted to show that lists are not read
 * again needlessly.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {addAuction} from '../../LocalPlatform/lots/auctions'
import {addListing} from '../../LocalPlatform/lots/listings'
import {addMember, ent} from '../../LocalPlatform/members/seed'
import {addShop} from '../../LocalPlatform/shops/shops'
import {rowsOf, scrollUntil} from '../support/lists'
import {expect, test} from '../support/test'

/**
 * Returns the id it was given, so a call can stand inside the route's parameters. The capital is
 * in units of ten thousand: 1.5 is shown as 15,000.00元, and a missing one as 0元.
 */
function openShop(entId: number, registerMoney?: number) {
  addMember({entId, username: `shop${entId}`, entName: '保定长城物资有限公司', phone: '13900000000', about: ''})
  addShop({entId, shopName: '长城物资', profile: {registerMoney}})
  return entId
}

test('a guest goes from the grid into a shop and reads its notice and profile', async ({app}) => {
  await app.start()
  await app.open('EnterpriseList')
  await app.button('进入店铺', rowsOf(app).filter({hasText: '华鑫金属专营店'})).click()
  await app.sees('江苏华鑫金属材料有限公司', '江苏省苏州市张家港市')
  await app.tap('秒杀产品')
  await app.sees('304不锈钢卷料', '????')
  await app.seesNo('重废', '没有更多了')

  await app.tap('公司介绍')
  await app.sees('张家港市市场监督管理局', '2015-09-07', '30,000,000.00元', '不锈钢、冷轧卷板')
  await app.tap(/^店铺公告：不锈钢/)
  await expect(app.popup).toContainText('支持到厂看货。')
  // One read of the goods list covers the whole visit, although the tabs were switched.
  expect(callsOf(Anon.getGoodsInstCenterListAnon)).toHaveLength(1)
})

test("a shop's lots come page by page, and its auctions from the open list when the login is refused", async ({
  app,
}) => {
  const entId = openShop(9001, 1.5)
  for (let count = 0; count < 12; count++) addListing({entId, goodsName: '中废', instPrice: 3000, instCount: 50})
  addAuction({entId, goodsName: '紫铜管', unitPrice: 60000})
  // Refuses the member's auction list as if not signed in. The auction must still appear, read
  // from the list open to guests.
  failNext(Auction.getAuctionMobileList, '未登录', {errorCode: 40101})
  await app.start('buyer')
  await app.open('EnterpriseDetail', {item: {entId}})
  await app.sees('3,000.00')
  await scrollUntil(app, async () => (await rowsOf(app).count()) === 12)
  // Twelve lots need two pages, and neither is requested twice.
  expect(callsOf(GoodsInStock.getGoodsInstCenterList).map(({query}) => query.get('page'))).toEqual(['1', '2'])
  await app.tap('秒杀产品')
  await expect(rowsOf(app)).toHaveText([/紫铜管/])
  await app.tap('公司介绍')
  await app.sees('15,000.00元')
})

test('an empty shop says so, and an enterprise without a shop closes the screen', async ({app}) => {
  await app.start('buyer')
  await app.open('EnterpriseDetail', {item: {entId: openShop(9002)}})
  await app.sees('暂无数据')
  await app.tap('公司介绍')
  await app.sees('0元')
  await app.tap('返回')

  // This enterprise exists but has no shop, so the screen gives the reason and returns to the
  // tabs.
  await app.open('EnterpriseDetail', {item: {entId: ent.newcomer}})
  await app.toast('该企业暂未开通店铺')
  await app.isOn('Footer')
  await app.isFree()
})
