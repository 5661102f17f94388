import {Pay} from '@/Service/endpoints/Pay'
import {OrderStatus} from '@/Service/records/order'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {ent} from '../../LocalPlatform/members/seed'
import {orderPayableOf} from '../../LocalPlatform/trade/orders'
import {orders} from '../../LocalPlatform/trade/store'
import {payByPassword, payOffline} from '../support/paying'
import {expect, test} from '../support/test'
import {partPaid, ref} from './owed'

test('an order that may not be paid leads past its pre-payment page', async ({app, advance}) => {
  partPaid('order', {
    shown: {goodsName: '重型废钢', price: 2500, unitName: '吨', distributionType: 1, deliverAddr: '天津港'},
  })
  await app.start('buyer')
  await app.open('PayPage', {id: ref})
  await app.sees('重型废钢', '¥2,500.00/吨', '¥400.00', '¥600.00', '买方自提', '天津港')
  await app.tap('线下支付')
  await app.tap('去支付')
  await app.isOn('OffLinePay')
  failNext(Pay.checkPayTrdOrder, '订单已取消')
  await payOffline(app, advance)
  await app.toast('订单已取消')
  await app.isOn('Footer')
  expect(callsOf(Pay.paymentAgain)).toEqual([])
})

test('the pre-payment page saves the address, and the paid order becomes a contract', async ({app, advance}) => {
  const order = orders.find(({buyer, status}) => buyer === ent.buyer && status === OrderStatus.unpaid)!
  Object.assign(orderPayableOf(order, 'buy')!.shown!, {distributionType: 2})
  await app.start('buyer')
  await app.open('PayPage', {id: order.trdOrderId})
  await app.sees(order.terms.goodsName, '卖方送货')
  await app.type('请输入地址', '  ')
  await app.tap('去支付')
  await app.toast('请输入送货地')
  await app.type('请输入地址', '唐山市丰南区 ')
  await app.sees('7/50')
  await app.tap('去支付')
  await payByPassword(app, advance)
  await app.sees('支付成功', '前往订单管理')
  expect(order).toMatchObject({deliverAddr: '唐山市丰南区 ', status: OrderStatus.contracted})
  await app.tap('返回')
  await app.isOn('Footer')
})

test('the count-down after an order ends under 我的, unless its page was left', async ({app}) => {
  await app.start('buyer')
  await app.open('PayResultNew', {order: true})
  await app.sees('订单提交成功', /^订单详情 \dS$/)
  await app.tap('返回')
  await app.isOn('Footer')
  await app.page.clock.runFor(7000)
  expect((await app.routes())[0]?.params).not.toEqual({index: 4})

  await app.open('PayResultNew')
  await app.sees('支付成功')
  await app.page.clock.runFor(6000)
  await expect.poll(async () => (await app.routes())[0]?.params).toEqual({index: 4})
  expect(await app.routeNames()).not.toContain('BuyOrderDetail')
})
