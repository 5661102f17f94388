import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {rivalBids} from '../../LocalPlatform/auctions/rivals'
import {watchersOf} from '../../LocalPlatform/auctions/watchers'
import {hour, second} from '../../LocalPlatform/core/clock'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {dropAllSockets, refuseNextHandshake} from '../../LocalPlatform/core/push'
import {limited} from '../../LocalPlatform/limitedSales/seed'
import {closingTime, timeLeft} from '../../LocalPlatform/lots/auctionCourse'
import {bidsOn, saleOn} from '../../LocalPlatform/lots/auctions'
import type {Phone} from '../support/Phone'
import {payByPassword} from '../support/paying'
import {type Advance, expect, test} from '../support/test'
import {recordRows, topBids} from './steps'

const channelOf = (instId: number) => `${saleOn(instId)!.aucId}_inst_auc`

async function bid(app: Phone, price: string) {
  await app.type('出价', price)
  await app.button('出价', app.popup).click()
}

test('a bid on the ladder is paid for and leads, is outbid, and the sale ends by itself', async ({app, advance}) => {
  const sale = saleOn(limited.live)!
  await app.start('buyer')
  await app.open('LimitCenter')
  await app.tap('工字钢切头')
  await app.sees('出价记录（3）')
  await app.button('出价').click()
  await expect(app.field('出价')).toHaveValue('3290')
  await bid(app, '3295')
  await app.toast('输入的价格必须是阶梯价格的整数倍')
  await bid(app, '3280')
  await app.toast('出价必须高于当前最高价')
  await app.type('出价', '3300')
  await app.sees('¥132000', '¥13332')
  const release = hangNext(GoodsInStock.signAndBid)
  await app.button('出价', app.popup).dblclick()
  release()
  await app.sees('本次支付', '¥13,332.00')
  expect(callsOf(GoodsInStock.signAndBid).map(({body}) => body)).toEqual(
    ['3280', '3300'].map(actPrice => ({count: 40, aucId: sale.aucId, actPrice})),
  )
  await app.button('支付', app.popup).click()
  await app.isOn('OnLinePay')
  await payByPassword(app, advance)
  await app.isOn('PayResult')
  await app.tap('返回')
  await app.isOn('LimitDetails')
  await expect(topBids(app).first()).toHaveText(/^领先唐山恒泰钢铁有限公司¥3,300.0040吨/)

  rivalBids(sale.aucId)
  await expect(topBids(app).nth(1)).toHaveText(/^出局唐山恒泰钢铁有限公司/)
  await app.button('出价').click()
  await bid(app, '3320')
  await app.toast('出价成功')
  await advance(timeLeft(sale))
  await expect(app.button('出价')).toHaveCount(0)
  await app.sees('已结束')
  await expect(topBids(app).nth(1)).toHaveText(/^\/竞买人/)

  await advance(closingTime)
  await app.sees(/^恭喜中标/, '查看订单')
  await app.tap('返回')
  await app.isOn('LimitCenter')
  await expect.poll(() => watchersOf(channelOf(limited.live))).toEqual([])
  await app.tab('已结束').click()
  await expect(app.page.getByRole('listitem').filter({hasText: '工字钢切头'})).toContainText('已中标')
})

test('the record goes on page by page; a sale that has not begun says so until it does', async ({app, advance}) => {
  await app.start('buyer')
  await app.open('LimitDetails', {id: limited.joined})
  await app.sees('出价记录（8）')
  await app.tap('查看更多')
  await expect(recordRows(app)).toHaveCount(10)

  await app.open('LimitDetails', {id: limited.notBegun})
  await app.sees('未开始', '暂无出价')
  await expect(app.button('出价')).toHaveCount(0)
  await advance(hour + second)
  await expect(app.button('出价')).toBeVisible()
})

test('with a hidden start price the platform judges the bid', async ({app}) => {
  await app.start('ordinary')
  await app.open('LimitDetails', {id: limited.live})
  await app.button('出价').click()
  await app.sees('您暂时看不到价格，是否继续？')
  await app.tap('取消')
  await app.seesNo('限时抢购')
  await app.button('出价').click()
  await app.tap('继续')
  await app.toast('请输入价格')
  await bid(app, '3305')
  await app.toast('出价不符合秒杀阶梯')
  await bid(app, '3310')
  await app.sees('本次支付')
})

type Meanwhile = {paying: () => unknown; paid?: () => unknown}

/** Pays for the first bid, and gives the sale the time to tell what has become of it. */
async function payForFirstBid(app: Phone, advance: Advance, {paying, paid}: Meanwhile) {
  await app.start('buyer')
  await app.open('LimitDetails', {id: limited.live})
  await app.button('出价').click()
  await bid(app, '3300')
  await app.button('支付', app.popup).click()
  await app.isOn('OnLinePay')
  await paying()
  await payByPassword(app, advance)
  await app.isOn('PayResult')
  await paid?.()
  await app.tap('返回')
  await app.isOn('LimitDetails')
  await app.settle()
  for (let look = 0; look < 3; look++) await advance(3 * second)
}

test('who is outbid while paying for the first bid hears that it was not made', async ({app, advance}) => {
  await payForFirstBid(app, advance, {paying: () => rivalBids(saleOn(limited.live)!.aucId, 3400)})
  await app.sees('出价未成功', /可以重新出价/)
  await app.tap('我知道了')
  await app.button('出价').click()
  await app.sees('本次应付')
  await app.seesNo('服务费')
})

test('who was outbid while paying is not sent to bid again once the sale has ended', async ({app, advance}) => {
  const sale = saleOn(limited.live)!
  await payForFirstBid(app, advance, {
    paying: () => rivalBids(sale.aucId, 3400),
    paid: () => advance(timeLeft(sale)),
  })
  await app.sees('出价未成功', /本场已结束/)
  await app.seesNo(/重新出价/)
})

test('over a dead line nobody hears that the first bid was not made, or outbids it unasked', async ({app, advance}) => {
  await payForFirstBid(app, advance, {
    paying() {
      for (let tries = 0; tries < 100; tries++) refuseNextHandshake()
      dropAllSockets()
    },
  })
  expect(bidsOn(saleOn(limited.live)!.aucId)[0]).toMatchObject({price: 3300})
  await app.seesNo('出价未成功')
  await app.button('出价').click()
  await bid(app, '3310')
  await app.sees(/贵公司的出价 ¥3,300.00 可能仍然领先/)
})
