/*
 * Checks the 资讯 tab: the price chart, the article list and the banner that leads to the price
 * inquiry. Expected prices, volumes and titles are read from the platform's own data instead of
 * being written out. Chart answers are held back to make them arrive out of order, and the
 * recorded page numbers show whether the article list was loaded again.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Article} from '@/Service/endpoints/Article'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {articles, trends} from '../../LocalPlatform/news/news'
import {expect, test} from '../support/test'

test('the chart shows the goods chosen last, and the values under the finger', async ({app}) => {
  const [first, second, third] = trends
  await app.start()
  await app.open('Footer', {index: 1})
  await app.sees('成交价(元)', String(first!.days.at(-1)!.price))

  const release = hangNext(Anon.getTodayEcharts)
  await app.page.getByRole('tab', {name: second!.trendProductName}).click()
  // Waits until the request for the second goods has gone out and taken the hold. Otherwise the
  // third choice could be the one held back.
  await expect.poll(() => callsOf(Anon.getTodayEcharts).at(-1)?.body.goodsId).toBe(second!.gdsGoodsId)
  await app.seesNo('成交价(元)')
  await app.page.getByRole('tab', {name: third!.trendProductName}).click()
  await app.sees('成交价(元)')
  // The second goods' answer now arrives after the third's, and the values read below must still
  // be the third's.
  release()
  await app.settle()
  // Five pixels from the left edge falls on the first day, hence days[0].
  await app.page.getByRole('img', {name: '成交价走势图'}).click({position: {x: 5, y: 100}})
  await app.sees(`成交价 ${third!.days[0]!.price}`, `成交量 ${third!.days[0]!.volume}`)

  await app.tap('成交情况')
  await app.sees('前日成交量', String(first!.days.at(-1)!.volume))
})

test('articles page to their end, and keep their place while one is read', async ({app}) => {
  await app.start()
  await app.open('Footer', {index: 1})
  await app.tap('动态')
  await app.sees(articles[0]!.title)
  await app.page.mouse.move(180, 300)
  // Each loaded page lengthens the list, so one scroll may not reach the end. The block repeats
  // until the closing line is in view.
  await expect(async () => {
    await app.page.mouse.wheel(0, 2000)
    await expect(app.text('没有更多了')).toBeInViewport({timeout: 300})
  }).toPass()

  const last = articles.at(-1)!
  await app.tap(last.title)
  await app.sees('资讯详情')
  await expect(app.page.frameLocator('iframe').getByText(last.title)).toBeVisible()
  await app.tap('返回')
  await app.sees(last.title)
  // Pages 1 to 3 were each asked for once, so returning from the article restored the list without
  // loading it again.
  expect(callsOf(Article.articleListPage).map(({query}) => query.get('pageNum'))).toEqual(['1', '2', '3'])
})

for (const [username, told] of [
  [undefined, '请先登录'],
  ['trader', '请用主账号查看'],
]) {
  test(`the premium banner tells ${username ?? 'a guest'} "${told}"`, async ({app}) => {
    await app.start(username)
    await app.open('Footer', {index: 1})
    await app.tap('价格查询')
    await app.sees(told!)
  })
}

test("a tap outside closes the banner's premium prompt, but not the home page's", async ({app}) => {
  const prompt = '成为高级会员可查看价格'
  await app.start('ordinary')
  await app.tap('价格查询')
  await app.sees(prompt)
  // This corner lies outside the prompt. Here the prompt must survive the click, while the one
  // opened from the banner must close.
  await app.page.mouse.click(10, 10)
  await app.settle()
  await app.sees(prompt)
  await app.tap('关闭')

  await app.toTab('资讯')
  await app.tap('高级会员专享 · 各地成交价与历史走势')
  await app.sees(prompt)
  await app.page.mouse.click(10, 10)
  await app.seesNo(prompt)
})
