import {Contract} from '@/Service/endpoints/Contract'
import {BillCancel, BillStatus} from '@/Service/records/bill'
import {PaymentType} from '@/Service/records/lot'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {memberNamed} from '../../LocalPlatform/members/members'
import {shipBill} from '../../LocalPlatform/trade/bills'
import {changePlan} from '../../LocalPlatform/trade/plans'
import {bil, con} from '../../LocalPlatform/trade/seed'
import {fromToday} from '../../LocalPlatform/trade/steps'
import {billOnTab, toDeliveryTab} from '../support/delivery'
import type {Phone} from '../support/Phone'
import {storedBill, storedContract} from '../support/stored'
import {expect, test} from '../support/test'
import {openTab, startOnTab, todayOf} from './steps'

const openMenu = (app: Phone, billId: number) =>
  app.button('提单操作', billOnTab(app, storedBill(billId).driverCar)).click()

test('the tab lists the days with their bills, and keeps its settings over a change of tab', async ({app}) => {
  await startOnTab(app, con.withBills)
  await app.sees(
    '今日',
    '7.96/70吨',
    '已完成',
    '已取消',
    '待验货·提单取消待处理',
    '提单8吨,实际交收8.12吨',
    '对方联系人',
  )
  await app.page.getByRole('switch', {name: '展示已取消的提单'}).click()
  await app.tap('收起')
  await app.tap('变更')
  await toDeliveryTab(app)
  await app.sees('已完成', '展开')
  await app.seesNo('已取消', '配送方式', '线下打款备注查看')
})

test('a plan not yet agreed stands in the place of the days', async ({app, anotherPhone}) => {
  await startOnTab(app, con.planProposed)
  await app.sees('等待卖方确认交收计划', '查看')
  await app.seesNo('交收列表')
  const seller = await anotherPhone('seller')
  await openTab(seller, 'SaleContractDetail', con.planProposed)
  await seller.sees('待卖方确认交收计划', '处理')
})

test('while a change of the plan awaits its answer, deliveries under way go on', async ({app, anotherPhone}) => {
  changePlan(storedContract(con.withBills), 'buy', fromToday(60, 40))
  await startOnTab(app, con.withBills)
  await app.sees('等待卖方确认交收计划', '交收列表')
  const seller = await anotherPhone('seller')
  await openTab(seller, 'SaleContractDetail', con.withBills)
  await seller.tap('查看计划')
  await seller.tap('返回')
  await seller.sees('待卖方确认交收计划', '交收列表')
  await seller.button('发货', billOnTab(seller, storedBill(bil.toShip).driverCar)).click()
  await seller.isOn('SaleBillDetail')
})

test('a bill is edited from the tab only once its day has loaded, within what the other bills leave', async ({app}) => {
  await startOnTab(app, con.withBills)
  failNext(Contract.getRestSetBillCalendar)
  await openMenu(app, bil.toPay)
  await app.tap('修改提单')
  await app.toast('系统繁忙')
  await app.isFree()
  await app.seesNo('编辑提单')

  await openMenu(app, bil.toPay)
  await app.tap('修改提单')
  await app.sees('编辑提单', '计划交收70吨，还需创建交收22.000吨', '冀B45920')
  await app.seesNo('继续添加')
  await app.type('计划交收量', '23')
  await app.toast('计划交收量最大为22.000')
  await app.tap('提交')
  await app.sees('提单22吨,实际交收0吨')
  expect(storedBill(bil.toPay)).toMatchObject({planCount: 22, driverCar: '冀B45920'})
})

test('a shipped bill cannot be edited, and its cancellation waits for the seller', async ({app}) => {
  const bill = storedBill(bil.toInspect)
  await startOnTab(app, con.withBills)
  await openMenu(app, bil.toInspect)
  await expect(app.button('修改提单')).toBeDisabled()
  await app.tap('取消提单')
  await app.tap('确定取消')
  await app.toast('已申请取消，等待卖方确认')
  await expect(billOnTab(app, bill.driverCar)).toContainText('待验货·提单取消待处理')
  await expect(app.button('提单操作', billOnTab(app, bill.driverCar))).toHaveCount(0)
  expect(bill.cancel?.status).toBe(BillCancel.asked)
})

test('a bill that was shipped meanwhile is shown as it is, and not asked to be cancelled', async ({app}) => {
  const bill = storedBill(bil.toShip)
  await startOnTab(app, con.withBills)
  await openMenu(app, bil.toShip)
  await app.tap('取消提单')
  shipBill(bill, {billCount: 8})
  await app.tap('确定取消')
  await app.toast('内容已更新，请核对后再操作')
  await expect(billOnTab(app, bill.driverCar)).toContainText('待验货')
  expect(callsOf(Contract.buyerCancelSetBill)).toEqual([])
})

test('across the two banks a bill offers the remark for its transfer, also under an advance', async ({app}) => {
  storedContract(con.acrossBanks).order.terms.paymentType = PaymentType.fullAdvance
  await app.page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await startOnTab(app, con.acrossBanks)
  await app.tap('线下打款备注查看')
  await app.tap('复制')
  await app.toast('复制成功')
  expect(await app.page.evaluate(() => navigator.clipboard.readText())).toBe(
    `提单号：${storedBill(bil.acrossBanks).billNo}`,
  )
  await app.tap('关闭')
  await app.tap('线下打款说明')
  await app.sees('不再提示')
})

test("the buyer's day counts weighed loads by their weight, and cancels a bill with its own vehicle type", async ({
  app,
}) => {
  const bill = storedBill(bil.toPay)
  const tool = (name: string, billId: number) =>
    app.button(name, app.page.getByRole('group', {name: `提单${storedBill(billId).billNo}`}))
  await app.start('buyer')
  await app.open('BuyContractDeliveryDay', {...todayOf(con.withBills), contractData: 'no JSON'})
  await app.sees('计划交收70吨， 还需创建交收13.92吨')
  await expect(tool('修改提单', bil.toInspect)).toBeDisabled()
  await expect(tool('取消提单', bil.cancelled)).toBeDisabled()
  await tool('修改提单', bil.toShip).click()
  await app.sees('计划交收70吨，还需创建交收21.920吨')
  await app.tap('关闭')

  await tool('取消提单', bil.toPay).click()
  await app.tap('暂不取消')
  await tool('取消提单', bil.toPay).click()
  await app.tap('确定取消')
  await app.sees('计划交收70吨， 还需创建交收21.92吨')
  expect(bill.status).toBe(BillStatus.cancelled)
  expect(callsOf(Contract.buyerCancelSetBill).map(({body}) => body.billAddDTOS)).toEqual([
    [{billId: bill.billId, billPlanCount: 8, billType: 6, driverCar: '冀B45920', driverType: '卡车'}],
  ])
})

test("the seller's day is for reading, in the contract's unit", async ({app}) => {
  storedContract(con.withBills).order.terms.unitName = '件'
  await app.start('seller')
  await app.open('SaleContractDeliveryDay', todayOf(con.withBills))
  await app.sees('日交收管理', '计划交收8件，实际交收7.96件', '待支付', '待发货', '待验货', '已完成', '已取消')
  await app.seesNo('添加提单', /还需创建交收/)
  await expect(app.button('修改提单')).toHaveCount(0)
})

test('a seller without the right to the days or the invoices is told so', async ({app}) => {
  memberNamed('seller').withheld.push(
    'sale:contractManager:getRestSetBillCalendar',
    'sale:contractManager:getSettInsTicket',
  )
  await app.start('seller')
  await openTab(app, 'SaleContractDetail', con.withBills)
  await app.sees('没有操作权限')
  await app.seesNo('暂无内容')
  await app.tap('发票')
  await app.sees('开票记录', '没有操作权限')
  await app.seesNo('暂无内容')
})

test("the seller's day card opens its day", async ({app}) => {
  await app.start('seller')
  await openTab(app, 'SaleContractDetail', con.withBills)
  await app.tap('今日')
  await app.isOn('SaleContractDeliveryDay')
  await app.sees('日交收管理', storedBill(bil.toShip).driverCar)
})
