import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {callsOf, emptyNext, failNext} from '../../LocalPlatform/core/faults'
import {dateIn} from '../support/plans'
import {expect, test} from '../support/test'

test("the inquiry is narrowed, and leads to today's prices and to the history by week, month and interval", async ({
  app,
}) => {
  const lastQuery = () => callsOf(PremiumUser.getAdrrByCatIdList).at(-1)?.body
  await app.start('buyer')
  await app.tap('价格查询')
  await app.tap('所有品种')
  await app.text('加工废钢', app.popup).click()
  await app.tap('所选地区')
  await app.tap('选择所在地区')
  await app.text('河北省', app.popup).click()
  await app.tap('确定')
  await expect.poll(lastQuery).toEqual({parentCatId: 1, catId: 13, provinceCode: '130000', cityCode: ''})
  await app.tab('黑色金属').click()
  await app.seesNo('重型废钢', '天津市', '没有更多了')

  await app.tap('筛选')
  await app.tap('确定')
  await expect.poll(lastQuery).toEqual({parentCatId: 1, catId: '', provinceCode: '', cityCode: ''})
  await app.button(/^重型废钢.*唐山市/).click()
  await app.tap('所有品名')
  await app.text('钢板料', app.popup).click()
  await app.seesNo('优质重废')
  emptyNext(PremiumUser.getTodayPriceByGdsId)
  failNext(PremiumUser.getTrdPriceListByYear)
  await app.button(/^钢板料/).click()
  await app.tap('重新加载')

  await expect(app.page.getByRole('img', {name: '均价走势图'})).toBeVisible()
  const today = new RegExp(`^${dateIn(0)} 周.$`)
  await app.button('展开').first().click()
  await app.sees('收起', today)
  await app.tab('月统计').click()
  await app.sees(`${dateIn(0).slice(0, 8)}01 至 ${dateIn(0)}`)
  await app.seesNo('收起', today)

  await app.tab('时段统计').click()
  await app.tap('选择日期')
  await app.tap('上个月')
  const month = dateIn(-Number(dateIn(0).slice(8))).slice(0, 7)
  for (const day of ['03', '09']) await app.checkbox(`${month}-${day}`).click()
  await app.tap('确认')
  await app.sees(`${month}-03至${month}-09`, '暂无数据')
  await app.tap('搜索')
  await app.sees(`${month}-03 至 ${month}-09`)
  await app.seesNo('展开')
  await expect
    .poll(() => callsOf(PremiumUser.getTrdPriceListByYear).at(-1)?.body)
    .toEqual({
      cityCode: '130200',
      goodsId: 1103,
      projectName: '渡鸥行情',
      starDay: `${month}-03 00:00:00`,
      endDay: `${month}-09 23:59:59`,
    })
})
