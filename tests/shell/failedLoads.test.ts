import {Order} from '@/Service/endpoints/Order'
import {emptyNext, failNext} from '../../LocalPlatform/core/faults'
import {ent} from '../../LocalPlatform/members/seed'
import {orders} from '../../LocalPlatform/trade/store'
import {test} from '../support/test'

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
