import {Anon} from '@/Service/endpoints/Anon'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Channel} from '@/Service/records/lot'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {addListing, listingsOnSale} from '../../LocalPlatform/lots/listings'
import {addPurchase} from '../../LocalPlatform/lots/purchases'
import {scrollUntil, search} from '../support/lists'
import {lotCards, lotSearchBox} from '../support/lotCards'
import {expect, test} from '../support/test'

const listCalls = () => callsOf(GoodsInStock.getGoodsInstCenterList)

test('a page of the market that failed is asked again, and no lot goes missing', async ({app}) => {
  await app.start('buyer')
  await app.open('GoodsInStock')
  await expect(lotCards(app).first()).toHaveText('含税重废¥3,500.00/吨5吨起订 | 天津市')
  await app.sees('售罄')

  const inMall = listingsOnSale().filter(lot => lot.marketInstStatus === Channel.mall)
  failNext(GoodsInStock.getGoodsInstCenterList)
  await scrollUntil(app, () => listCalls().length === 2)
  await app.toast('系统繁忙')
  await expect(async () => {
    await app.page.getByRole('list').evaluate(list => {
      list.scrollTop = list.scrollTop > 0 ? 0 : list.scrollHeight
    })
    await expect(lotCards(app)).toHaveCount(inMall.length, {timeout: 300})
  }).toPass({intervals: [50]})
  expect(
    listCalls()
      .map(({query}) => query.get('page'))
      .slice(0, 4),
  ).toEqual(['1', '2', '2', '3'])
  await app.sees('没有更多了')
})

test('the market sorts by price and distance, and narrows by place, goods and text', async ({app}) => {
  addListing({goodsName: '紫铜管', instPrice: 999_999, instCount: 1})
  await app.start('buyer')
  await app.open('GoodsInStock')
  await app.tap('按时间排序')
  await app.tap('按价格排序')
  await expect(lotCards(app).first()).toContainText('999,999.00')

  await app.page.context().grantPermissions(['geolocation'])
  await app.page.context().setGeolocation({latitude: 23.1, longitude: 113.3})
  await app.tap('按价格排序')
  await app.tap('按距离排序')
  await expect(lotCards(app).first()).toContainText('广西')
  expect(listCalls().at(-1)?.query.has('sort')).toBe(false)

  await app.tap('存货地')
  await app.tap('河北省')
  await expect(lotCards(app).first()).toContainText('河北省')
  await app.tap('筛选')
  await app.tap('确定')
  await app.toast('请选择筛选内容')
  await app.tap('加工废钢')
  await app.tap('钢刨花')
  await app.tap('确定')
  await expect(lotCards(app)).toHaveText([/钢刨花/])
  expect(listCalls().at(-1)?.body).toMatchObject({mixStr: '钢刨花', provinceCode: '130000', lat: 23.1, lng: 113.3})

  await app.tap('清除钢刨花')
  await search(app, lotSearchBox, '没有这种货')
  await app.sees('暂无数据')
  await app.tap('筛选')
  await app.tap('重置')
  await expect(lotCards(app).first()).toContainText('河北省')

  const asked = listCalls().length
  await app.button('河北省').click()
  await app.button('返回', app.popup).click()
  await expect.poll(listCalls).toHaveLength(asked + 1)
  expect(listCalls().at(-1)?.body).toMatchObject({provinceCode: '130000'})
  await app.button('河北省').click()
  await app.tap('全部')
  await app.sees('存货地')
  await expect(lotCards(app).first()).toContainText('广西')
})

test('the hall starts afresh, searches by its own words and puts sold-out requests last', async ({app}) => {
  addPurchase({goodsName: '黄铜屑', instPrice: 999_999, instCount: 1, leftCount: 0, status: 4})
  addPurchase({goodsName: '黄铜屑', instPrice: 41_000, instCount: 30})
  await app.start('seller')
  await app.open('GoodsInStock')
  await search(app, lotSearchBox, '钢刨花')
  await app.tap('采购大厅')
  await expect(app.field('搜索品名/会员名/交收地')).toHaveValue('')
  await app.sees('¥3,450.00/吨', '500吨', '唐山恒泰钢铁有限公司')
  await app.seesNo('存货地')

  await app.tap('按时间排序')
  await app.tap('按价格排序')
  await search(app, '搜索品名/会员名/交收地', '黄铜屑')
  await expect(lotCards(app)).toHaveText([/41,000.00/, /售罄.*999,999.00/])
  await app.sees('没有更多了')
})

for (const username of ['ordinary', undefined]) {
  test(`${username ?? 'a guest'} sees no prices, and is offered the premium membership`, async ({app}) => {
    await app.start(username)
    await app.open('GoodsInStock')
    await lotCards(app).first().getByText('????').click()
    await app.sees('成为高级会员可查看价格', '立即开通')
    await app.tap('关闭')
    await app.isOn('GoodsInStock')
    await app.seesNo(/3,500/)
    expect(callsOf(Anon.getGoodsInstCenterListAnon)).toHaveLength(username ? 0 : 1)
  })
}
