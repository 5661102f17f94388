import {Contract} from '@/Service/endpoints/Contract'
import {sumMoney} from '@/Utils/decimal'
import {inYuan, yuan} from '@/Utils/format'
import {askToClose} from '../../LocalPlatform/changes/closes'
import {changed, troubled} from '../../LocalPlatform/changes/seed'
import {day} from '../../LocalPlatform/core/clock'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {enterprise, memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {balanceOf} from '../../LocalPlatform/money/accounts'
import {heldOf} from '../../LocalPlatform/money/payables'
import {advancePaidOf} from '../../LocalPlatform/trade/contracts'
import {orderPayableOf} from '../../LocalPlatform/trade/orders'
import {agreePlan, sendTruck} from '../../LocalPlatform/trade/steps'
import {contracts, orders} from '../../LocalPlatform/trade/store'
import {giveReason, passSms} from '../support/confirmations'
import {millsContract} from '../support/disputes'
import type {Phone} from '../support/Phone'
import {payOffline} from '../support/paying'
import {expect, test} from '../support/test'

async function more(app: Phone, entry: string) {
  await app.tap('更多操作')
  await app.tap(entry)
}

async function askToEnd(app: Phone) {
  await more(app, '结束合同')
  await passSms(app)
  await app.tap('确定结束')
}

test('a delay is capped at 180 days; one of 3, sent and accepted, moves the dates', async ({app, anotherPhone}) => {
  const conId = changed.untouched
  const contract = millsContract(conId)
  const {deliverBy} = contract
  await app.start('mill')
  await app.open('BuyContractDetail', {conId})
  await more(app, '合同延期')
  await app.tap('发送交易方确认')
  await app.toast('请输入正确延期天数')
  await app.type('顺延', '200')
  await app.toast('顺延时间不得超过180天')
  await expect(app.field('顺延')).toHaveValue('180')
  await app.type('顺延', '3')
  await app.tap('发送交易方确认')
  await passSms(app)
  await app.toast('合同延期申请已发送')
  await app.sees('延期申请')
  await more(app, '合同延期')
  await app.sees('合同延期申请已发送，等待对方确认中', '3 天')

  const seller = await anotherPhone('yard')
  await seller.open('SaleContractDetail', {conId})
  await seller.sees('合同生效，请发起交收')
  await seller.tap('处理')
  await seller.tap('同意延期')
  await passSms(seller)
  await seller.sees('已延期')
  await seller.tap('变更')
  await seller.sees('卖方同意合同延期3天')
  expect(contract.deliverBy).toBe(deliverBy + 3 * day)
})

test('a refused delay leaves the dates', async ({app}) => {
  const contract = millsContract(changed.delayAsked)
  const {deliverBy} = contract
  await app.start('yard')
  await app.open('SaleContractDelay', {conId: changed.delayAsked})
  failNext(Contract.rejectContractDelaySale, '订单尚未支付', {errorCode: 104001})
  await app.tap('拒绝延期')
  await passSms(app)
  await app.sees('订单尚未支付')
  await app.tap('确认')
  await app.isOn('SaleOrderDetail')
  await app.settle()
  await app.tap('返回')
  await app.tap('拒绝延期')
  await passSms(app)
  await app.toast('已拒绝延期')
  expect([contract.delay, contract.deliverBy]).toEqual([undefined, deliverBy])
})

test('a renewal is accepted on one contract, once, and refused on another', async ({app, anotherPhone}) => {
  await app.start('mill')
  await app.open('BuyContractRenewal', {conId: changed.untouched})
  await app.type('续签量', '12.3456')
  await expect(app.field('续签量')).toHaveValue('12.346')
  const {price, order} = millsContract(changed.untouched)
  const sums = [yuan(price, {per: order.terms.unitName}), yuan(price * 12.346)]
  await app.sees('单价', '货款合计', ...sums)
  await app.tap('发送交易方确认')
  await app.toast('合同续签申请已发送')

  const seller = await anotherPhone('yard')
  await seller.open('SaleContractRenewal', {conId: changed.untouched})
  await seller.sees('12.346 吨', ...sums)
  const answerIt = hangNext(Contract.confirmContractExt)
  await seller.button('接受').dblclick()
  await seller.button('拒绝').click({force: true})
  answerIt()
  await seller.toast('已接受续签')
  expect([callsOf(Contract.confirmContractExt).length, callsOf(Contract.rejectContractExt).length]).toEqual([1, 0])
  expect(orders.at(-1)).toMatchObject({buyer: troubled.mill, count: 12.346})

  await seller.open('SaleContractRenewal', {conId: changed.untouched})
  await seller.sees('该续签申请已处理')
  await seller.seesNo('接受', '拒绝', '货款合计')
  await seller.open('SaleContractRenewal', {conId: changed.renewalAsked})
  await seller.tap('拒绝')
  await seller.toast('已拒绝续签')
  expect(millsContract(changed.renewalAsked).renewal).toBeUndefined()
})

test('a transfer is refused, applied for again and accepted; its result is only read', async ({app, anotherPhone}) => {
  const conId = changed.untouched
  await app.start('mill')
  await app.open('BuyContractDetail', {conId})
  await more(app, '转挂牌申请')
  await app.tap('我已同意并继续')
  await app.type('转挂牌的新买方会员 (企业)', enterprise(ent.rival).entName)
  await app.tap('提交')
  await app.toast('请输入申请原因')
  await app.type('申请原因', '停产检修'.repeat(13))
  await app.type('转挂牌的新买方会员 (企业)', '无此企业')
  await app.tap('提交')
  await app.settle()
  await app.toast('新买方会员必须为完成入市且有买方权限的企业会员')
  await app.type('转挂牌的新买方会员 (企业)', enterprise(ent.rival).entName)
  await app.tap('提交')
  await app.sees('转挂牌申请待卖方确认')

  const seller = await anotherPhone('closer')
  await seller.open('SaleContractDetail', {conId})
  await seller.sees('合同生效，请发起交收')
  await seller.tap('处理')
  await seller.tap('全文')
  await seller.sees('(待卖方确认)', '停产检修'.repeat(13))
  await seller.tap('提交')
  await seller.toast('请选择是否同意')
  await seller.tap('拒绝')
  await seller.type('审核意见', '请补充说明')
  await seller.tap('提交')
  await passSms(seller)
  await seller.sees('转挂牌申请卖方已拒绝')

  await app.tap('返回')
  await app.open('BuyContractDetail', {conId})
  await app.tap('查看')
  await app.sees('请补充说明')
  await app.tap('重新申请')
  await app.tap('提交')
  await app.sees('转挂牌申请待卖方确认')

  await seller.tap('返回')
  await seller.open('SaleContractDetail', {conId})
  await seller.sees('合同生效，请发起交收')
  await seller.tap('处理')
  await seller.tap('同意')
  await seller.tap('提交')
  await passSms(seller)
  await seller.sees('转挂牌申请已成功')

  const successor = contracts.at(-1)!
  const bill = sendTruck(agreePlan(successor), 8)
  await app.tap('返回')
  await app.open('BuyContractDetail', {conId})
  await more(app, '转挂牌合同详情')
  await app.sees(`合同编号:${successor.conCode}`, /待支付提单$/)
  await app.seesNo('更多操作', '支付', '签约')
  await app.tap('交收')
  await app.tap(`卡车·${bill.driverCar}`)
  await app.sees('待支付')
  await app.seesNo('支付', '添加提单', '修改交收计划')
  await app.isOn('BuyChangeContractDetail')
})

test("an end is refused with a reason; asked again, a trader's agreement and its approval end the contract", async ({
  app,
  anotherPhone,
}) => {
  const conId = changed.untouched
  const held = heldOf(orderPayableOf(millsContract(conId).order, 'buy')!)
  const {frzAmount} = balanceOf(troubled.mill)
  await app.start('mill')
  await app.open('BuyContractDetail', {conId})
  await askToEnd(app)
  await app.sees('该合同结束申请待卖方审核')

  const seller = await anotherPhone('yard')
  await seller.open('SaleContractEnd', {conId})
  await seller.tap('拒绝')
  await seller.type('拒绝原因', '草稿')
  await seller.tap('关闭')
  await seller.tap('拒绝')
  await seller.tap('确认')
  await seller.toast('请填写拒绝原因')
  await giveReason(seller, '货已备齐')
  await passSms(seller)
  await seller.sees('审核处理', '货已备齐')

  await app.tap('查看')
  await app.sees('卖方已拒绝', '货已备齐')
  await app.tap('返回')
  await askToEnd(app)
  await app.sees('该合同结束申请待卖方审核')

  const trader = await anotherPhone('closer')
  await trader.open('SaleContractEnd', {conId})
  await trader.tap('同意')
  await passSms(trader)
  await trader.sees('待主账号审核', 'closer')
  await trader.seesNo('通过')

  const reviewer = await anotherPhone('reviewer')
  await reviewer.open('SaleContractEnd', {conId})
  await reviewer.tap('通过')
  await reviewer.sees('合同解除', '已结束')
  expect(balanceOf(troubled.mill).frzAmount).toBe(sumMoney([frzAmount, -held]))
})

test("a trader's request to end is reviewed, and the buyer refuses one request and agrees to another", async ({
  app,
  anotherPhone,
}) => {
  const conId = changed.endInReview
  await app.start('reviewer')
  await app.open('SaleContractEnd', {conId})
  await app.sees('等待主账号审核')
  await app.tap('通过')
  await app.sees('等待买方处理')
  await app.seesNo('通过', '拒绝')

  const buyer = await anotherPhone('mill')
  await buyer.open('BuyContractEnd', {conId})
  await buyer.tap('拒绝')
  await giveReason(buyer, '车辆已安排')
  await passSms(buyer)
  await buyer.sees('买方已拒绝', '车辆已安排')
  expect(callsOf(Contract.rejectContractClose4NewBuyer)).toMatchObject([
    {body: {result: 9, rejectReason: '车辆已安排'}},
  ])

  await buyer.open('BuyContractEnd', {conId: changed.endAskedBySeller})
  await buyer.tap('同意')
  await passSms(buyer)
  await buyer.sees('合同解除', '已结束')
})

test('an end that is refused for an unpaid order leads to the order', async ({app}) => {
  await app.start('yard')
  await app.open('SaleContractDetail', {conId: changed.untouched})
  failNext(Contract.getContractCloseInfo4NewSeller, '订单尚未支付', {errorCode: 104001})
  await askToEnd(app)
  await app.sees('订单尚未支付')
  await app.tap('确认')
  await app.isOn('SaleOrderDetail')
})

test('an advance is confirmed, refunded offline after the end, and the refund confirmed', async ({
  app,
  anotherPhone,
  advance,
}) => {
  const conId = changed.advancePaid
  await app.start('yard')
  await app.open('SaleContractDetail', {conId})
  await app.sees('合同生效，请发起交收')
  await app.tap('处理')
  await app.sees('5000元')
  await app.tap('确认收款')
  await app.isOn('SaleContractDetail')
  await app.seesNo('收到对方预付款，等待确认中')

  askToClose(millsContract(conId), memberNamed('mill'))
  await app.open('SaleContractEnd', {conId})
  await app.tap('同意')
  await passSms(app)
  await app.sees(`该合同有${inYuan(advancePaidOf(millsContract(conId)))}剩余货款待退回买方`)
  await app.tap('去合同管理退款')
  await app.tap('退款')
  await app.tap('线下支付')
  await payOffline(app, advance, {amount: '3000'})

  const buyer = await anotherPhone('mill')
  await buyer.open('BuyContractDetail', {conId})
  await buyer.tap('确认收款')
  await buyer.sees('金额 ¥3000', '不计入资金账户')
  await buyer.tap('确认收款')
  await buyer.toast('操作成功')
  await buyer.sees('该合同已解除', '合同已结束，剩余货款待卖方退还')
  await buyer.seesNo('该合同待确认收款')
})
