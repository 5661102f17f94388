import {Order} from '@/Service/endpoints/Order'
import {emptyNext, failNext} from '../../LocalPlatform/core/faults'
import {ent} from '../../LocalPlatform/members/seed'
import {orders} from '../../LocalPlatform/trade/store'
import {expect, test} from '../support/test'
import {everyVisit} from '../support/visits/all'

test('a list and a detail tell failed from empty, and load again', async ({app}) => {
  const order = orders.findLast(({buyer}) => buyer === ent.buyer)!
  await app.start('buyer')
  for (const [endpoint, open] of [
    [Order.getTrdOrderList, () => app.open('OrderManagement')],
    [Order.getTrdOrderDetail, () => app.open('BuyOrderDetail', {id: order.trdOrderId})],
  ] as const) {
    failNext(endpoint)
    await open()
    await app.sees('加载失败')
    await app.seesNo('暂无数据')
    await app.tap('重新加载')
    await app.sees(/订单编号/)
    await app.seesNo('加载失败')

    await app.open('Footer', {index: 0})
    emptyNext(endpoint)
    await open()
    await app.sees('暂无数据')
    await app.seesNo('重新加载')
    await app.open('Footer', {index: 0})
  }
})

for (const [member, visits] of Map.groupBy(everyVisit, ([, {as}]) => as)) {
  test(`without a connection no screen tells ${member ?? 'a guest'} that there is nothing`, async ({app}) => {
    test.setTimeout(60_000 + visits.length * 5000)
    await app.start(member)
    await app.settle()
    await app.page.route('**/api/**', route => route.abort())
    for (const [name, {params}] of visits) {
      await app.open(name, params?.() as never)
      await app.settle()
      await app.isFree()
      expect.soft(await app.text(/^暂无(数据|内容|列表)$/).count(), name).toBe(0)
      await app.open('Footer', {index: 0})
    }
  })
}
