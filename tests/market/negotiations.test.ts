import {Negotiation} from '@/Service/endpoints/Negotiation'
import {businessSms} from '@/Service/records/confirmations'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {counterOffer, negotiationById} from '../../LocalPlatform/negotiations/negotiations'
import {comm} from '../../LocalPlatform/negotiations/seed'
import {orders} from '../../LocalPlatform/trade/store'
import {checkSmsConfirmation} from '../support/confirmationRoads'
import {rowsOf} from '../support/lists'
import {expect, test} from '../support/test'

test('the buyer replies, the seller follows the message and agrees with the SMS code, and that is an order', async ({
  app,
  anotherPhone,
  advance,
}) => {
  const negotiation = negotiationById(comm.awaitingBuyer)
  await app.start('buyer')
  await app.open('BuyNegotiation')
  await app.tap('处理')
  await app.tap('回复')
  await app.type('洽谈数量', '50')
  await app.type('洽谈单价', '05')
  await app.toast('请输入正确的数值')
  await app.type('洽谈单价', '0.5')
  await app.tap('发送')
  await app.toast('洽谈价格只能在1-10000000000之间')
  await app.type('洽谈单价', '3230')
  await app.tap('发送')
  await app.toast('洽谈已发送,请至买家中心-洽谈管理中查看结果')
  await advance(1000)
  await app.sees('待卖方处理', '¥3230')
  await app.seesNo('发送', '同意')

  const seller = await anotherPhone('seller')
  await seller.open('MessageList')
  await seller.text('点击查看').first().click()
  await seller.isOn('SaleNegotiation')
  await seller.tap(`洽谈编号:${negotiation.commCode}`)
  const {commCode} = negotiation
  await checkSmsConfirmation(seller, () => seller.tap('同意'), businessSms('agreeNegotiation', commCode), commCode)
  await seller.tap('确认同意')
  await seller.toast('操作成功')
  await advance(1500)
  await seller.sees('已成交', '卖方同意洽谈，生成订单')
  expect(orders.at(-1)).toMatchObject({trdOrderId: negotiation.orderId, price: 3230, count: 50})
  await seller.tap('订单详情')
  await seller.isOn('SaleOrderDetail')
  await seller.sees(new RegExp(orders.at(-1)!.trdOrderCode))
})

test('a failed cancellation keeps its question; a good one is sent once, also while the screen waits', async ({
  app,
}) => {
  await app.start('seller')
  await app.open('SaleNegotiationDetail', {id: comm.awaitingSeller})
  await app.tap('取消洽谈')
  failNext(Negotiation.cancelSaleGoodsInstComm)
  await app.tap('继续取消')
  await app.toast('系统繁忙')
  await app.sees('取消后将不可再次修改单价')

  const sent = hangNext(Negotiation.cancelSaleGoodsInstComm)
  await app.button('继续取消').dblclick()
  await expect.poll(() => callsOf(Negotiation.cancelSaleGoodsInstComm)).toHaveLength(2)
  const reread = hangNext(Negotiation.getSaleGoodsInstComm)
  sent()
  await expect(app.button('取消洽谈')).toBeDisabled()
  await expect(app.button('同意')).toBeDisabled()
  reread()
  await app.sees('洽谈取消', '卖方取消洽谈')
  expect(callsOf(Negotiation.cancelSaleGoodsInstComm)).toHaveLength(2)
})

test('on a purchase request the quantity is fixed, and the buyer agrees without a code', async ({app, advance}) => {
  await app.start('buyer')
  await app.open('BuyNegotiation')
  await app.tab('采购').click()
  await app.tap('x50吨')
  await app.tap('回复')
  await expect(app.field('洽谈数量')).toHaveValue('50')
  await expect(app.field('洽谈数量')).not.toBeEditable()
  await app.tap('返回')
  await app.tap('同意')
  await app.tap('确认同意')
  await app.toast('操作成功')
  await advance(1500)
  await app.sees('买方同意洽谈，生成订单')
  await app.tap('返回')
  await app.sees('已成交1')
  await app.tap('订单详情')
  await app.isOn('BuyOrderDetail')
})

test("tabs, filter and kind narrow the list, and a late answer never lands in the other kind's", async ({app}) => {
  await app.start('seller')
  await app.open('SaleNegotiation')
  await app.tab('已取消1').click()
  await expect(rowsOf(app)).toHaveText([/买方会员:唐山恒泰钢铁有限公司.*2,950.00/])
  await app.tab('全部').click()
  await app.tap('筛选')
  await app.sees('子账号')
  await app.type('洽谈编号', negotiationById(comm.awaitingSeller).commCode)
  await app.tap('确定')
  await expect(rowsOf(app)).toHaveText([/3,220.00.*待卖方处理处理/])
  await app.tap('筛选')
  await app.tap('重置')

  const release = hangNext(Negotiation.getSellerTrdPurchaseCommList)
  await app.tab('采购').click()
  await expect.poll(() => callsOf(Negotiation.getSellerTrdPurchaseCommList)).toHaveLength(1)
  await app.page.getByRole('tab', {name: '挂牌'}).dispatchEvent('click')
  await app.sees('x40吨')
  release()
  await app.settle()
  await app.seesNo('x50吨')
})

test("nobody answers out of turn or reads another's negotiation", async ({app, anotherPhone}) => {
  await app.start('buyer')
  await app.open('BuyNegotiationDetail', {id: comm.awaitingBuyer})
  await app.tap('同意')
  counterOffer(comm.awaitingBuyer, {presentPrice: 3200, presentCount: 60})
  await app.tap('确认同意')
  await app.toast('内容已更新，请核对后再操作')

  const rival = await anotherPhone('rival')
  await rival.open('BuyNegotiationDetail', {id: comm.awaitingBuyer})
  await rival.toast('洽谈不存在')
  await rival.sees('加载失败')
})
