import {errorCode} from '@/Service/answer'
import {Contact} from '@/Service/endpoints/Contact'
import {Contract} from '@/Service/endpoints/Contract'
import {CloseStatus} from '@/Service/records/contract'
import {PlanStatus} from '@/Service/records/settlePlan'
import {addContact, contacts, contactsOf} from '../../LocalPlatform/addresses/addresses'
import {day} from '../../LocalPlatform/core/clock'
import {callsOf, failNext, loseNext} from '../../LocalPlatform/core/faults'
import {removeFrom} from '../../LocalPlatform/core/store'
import {lettersOf} from '../../LocalPlatform/letters/letters'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {con} from '../../LocalPlatform/trade/seed'
import {deliver, sendTruck} from '../../LocalPlatform/trade/steps'
import {tapOffline} from '../support/offline'
import type {Phone} from '../support/Phone'
import {
  confirmPlanAsSeller,
  dateIn,
  quantityField,
  sendPlan,
  startPlan,
  tapDays,
  typeQuantities,
} from '../support/plans'
import {storedContract} from '../support/stored'
import {expect, test} from '../support/test'

const countsOf = (conId: number) => storedContract(conId).plan.days.map(({count}) => count)
const group = (app: Phone, name: string) => app.page.getByRole('group', {name, exact: true})
const contactParams = (conId: number) => ({status: 1, conId, conCode: storedContract(conId).conCode, contractStatus: 2})

async function tapOnDeliveryTab(app: Phone, button: string) {
  await app.tap('交收')
  await app.tap(button)
}

test('the buyer proposes a plan and the seller confirms it; nothing of it is kept on the device', async ({
  app,
  anotherPhone,
}) => {
  const conId = con.toStart
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId})
  await startPlan(app, 2)
  await typeQuantities(app, 10, 10)
  await expect(group(app, '未分配')).toContainText('10.000')
  await app.tap('发送交易方')
  await app.toast('请将成交量全部分配到交收计划中')

  await typeQuantities(app, 10, 21)
  await app.toast('交收计划总量不可大于合同总量')
  await expect(group(app, '未分配')).toContainText('10.000')
  await app.tap('发送交易方')
  await app.toast('计划交收总量不能超过成交量')
  await typeQuantities(app, 10, 20)
  await app.tap('添加交收日期')
  await app.toast('当前已无可分配交收量，请修改后再次点击')
  expect(callsOf(Contract.addRestSettlePlan)).toEqual([])

  await sendPlan(app, 10, 20)
  expect(lettersOf(ent.seller).map(({title}) => title)).toContain('【交收计划待确认】')
  const seller = await anotherPhone('seller')
  await seller.open('SaleContractDetail', {conId})
  await confirmPlanAsSeller(seller)
  expect(countsOf(conId)).toEqual([10, 20])
  expect(storedContract(conId).plan).toMatchObject({
    status: PlanStatus.confirmed,
    contacts: {buy: {contactName: '王建国'}, sale: {contactName: '张海涛'}},
  })
  for (const {page} of [app, seller]) {
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/planCount|13900000011|13900000021/)
  }
})

test('a first plan needs a contact person, and its days last though their answer was lost', async ({app}) => {
  for (const person of [...contactsOf(ent.buyer)]) removeFrom(contacts, person)
  await app.start('buyer')
  await app.open('BuyContractDelivery', {conId: con.toStart})
  await app.tap('添加交收日期')
  loseNext(Contract.saveRestSettlePlanDate)
  await app.tap('确定')
  await quantityField(app, 0).waitFor()
  await app.tap('返回')
  await app.open('BuyContractDelivery', {conId: con.toStart})
  await typeQuantities(app, 30)
  await app.tap('发送交易方')
  await app.toast('请填写买方联系人身份证号')
  await app.type('身份证号', '13020319900725002x')
  await app.type('姓名', '刘晓梅')
  await app.tap('发送交易方')
  await app.toast('请填写买方联系人手机号')
  await app.type('手机号', '13900000012')
  loseNext(Contract.addRestSettlePlan)
  await app.tap('发送交易方')
  await app.sees('等待卖方确认交收计划')
  expect(storedContract(con.toStart).plan.contacts.buy?.contactName).toBe('刘晓梅')
})

test('a proposal whose first day has passed is changed, not confirmed', async ({app, advance}) => {
  await app.start('seller')
  await advance(day)
  await app.open('SaleContractDelivery', {conId: con.planProposed})
  await app.tap('确认交收计划')
  await app.sees('交收计划中有日期已过，其交收量需改到之后的日期。')
  await app.button('修改交收计划', app.popup).click()
  await expect(group(app, '未分配')).toContainText('10.000')
  await typeQuantities(app, 30)
  await app.tap('发送交易方确认')
  await app.isOn('SaleContractDetail')
})

test('a plan filled in the evening says in the morning which day is over, and then goes out', async ({
  app,
  advance,
}) => {
  const conId = con.toStart
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId})
  await startPlan(app, 3)
  await typeQuantities(app, 10, 10, 10)
  const evening = dateIn(0)
  await advance(day)
  await app.tap('发送交易方')
  await app.toast(`${evening}已过，请将当日的交收量改到之后的日期`)
  await expect(quantityField(app, 0)).toHaveValue('10')
  await expect(group(app, '未分配')).toContainText('10.000')
  await sendPlan(app, 20, 10)
  expect(callsOf(Contract.addRestSettlePlan)).toHaveLength(1)
})

test('a change outlasts another choice of days, and is not sent unseen over a plan that has moved on', async ({
  app,
}) => {
  const conId = con.planInForce
  await app.start('buyer')
  await app.open('BuyContractDelivery', {conId})
  await app.tap('修改交收计划')
  await typeQuantities(app, 0, 15)
  await app.tap('添加交收日期')
  await tapDays(app, 0, 2)
  await app.tap('确定')
  await quantityField(app, 2).fill('15')
  await expect(group(app, '未分配')).toContainText('0.000')

  storedContract(conId).plan.days[0]!.count = 5
  await app.tap('发送交易方')
  await app.toast('内容已更新，请核对后再操作')
  expect(callsOf(Contract.editRestSettlePlan)).toEqual([])
  await app.isFree()
  await app.tap('发送交易方')
  await app.isOn('BuyContractDetail')
  expect(storedContract(conId).plan.days.map(({proposed}) => proposed)).toEqual([0, 15, 15])
})

test('a failed side load cannot put another person on the plan', async ({app}) => {
  await app.start('buyer')
  for (const line of [Contact.getEnterpriseContactList, Contract.getRestSettlePlanOld]) {
    failNext(line)
    await app.open('BuyContractDelivery', {conId: con.planInForce})
    await app.sees('加载失败')
    await app.seesNo('发送交易方')
    await app.tap('重新加载')
    await app.sees('买方联系人')
    await app.tap('返回')
  }
})

test("a plan can be read without the right to the member's persons", async ({app}) => {
  memberNamed('buyer').withheld.push(
    'member:conMag',
    'buy:contractManager:getEnterpriseContactList',
    'sale:contractManager:getEnterpriseContactList',
  )
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId: con.planProposed})
  await tapOnDeliveryTab(app, '查看')
  await app.sees('买方联系人', '王建国')
  await app.seesNo('没有操作权限')
})

test('a lost connection or a refusal keeps the new plan, and the next tap sends it', async ({app}) => {
  await app.start('buyer')
  failNext(Contract.getConDetailBuyer)
  await app.open('BuyContractDelivery', {conId: con.toStart})
  await app.tap('重新加载')
  await app.sees('默认联系人')
  await app.seesNo('发送交易方')
  await app.tap('添加交收日期')
  await tapDays(app, 0)
  await app.tap('确定')
  await app.toast('请选择日期')
  await tapDays(app, 0, 1)
  await tapOffline(app, Contract.saveRestSettlePlanDate, '确定')
  await app.tap('确定')

  await typeQuantities(app, 10, 20)
  await tapOffline(app, Contract.addRestSettlePlan, '发送交易方')
  for (const button of ['取消', '确认']) {
    await app.isOn('BuyContractDelivery')
    failNext(Contract.addRestSettlePlan, '订单尚有未支付的费用', {errorCode: errorCode.ownDialog})
    await app.tap('发送交易方')
    if (button === '取消') await app.tap('仍要提交')
    await app.sees('订单尚有未支付的费用')
    await app.tap(button)
  }
  await app.isOn('BuyOrderDetail')
  expect((await app.topRoute())?.params).toEqual({id: storedContract(con.toStart).order.trdOrderId})
  await app.settle()
  await app.tap('返回')
  await app.tap('发送交易方')
  await app.isOn('BuyContractDetail')
  expect(countsOf(con.toStart)).toEqual([10, 20])
})

test('the seller changes the plan and the buyer confirms, leaving only once that has arrived', async ({
  app,
  anotherPhone,
}) => {
  const conId = con.planProposed
  const seller = await anotherPhone('seller')
  await seller.open('SaleContractDetail', {conId})
  await tapOnDeliveryTab(seller, '处理')
  await seller.tap('修改交收计划')
  await typeQuantities(seller, 1)
  await seller.tap('重置')
  await expect(quantityField(seller, 0)).toHaveValue('10')
  await typeQuantities(seller, 1)
  await seller.tap('修改交收日期')
  await tapDays(seller, 2)
  await seller.tap('确定')
  await quantityField(seller, 2).waitFor()
  await expect(quantityField(seller, 0)).toHaveValue('1')
  await typeQuantities(seller, 12, 0, 18)
  await tapOffline(seller, Contract.editRestSettlePlan, '发送交易方确认')
  await seller.tap('发送交易方确认')
  await seller.isOn('SaleContractDetail')
  await seller.sees('待买方确认交收计划')

  await app.start('buyer')
  await app.open('BuyContractDetail', {conId})
  await tapOnDeliveryTab(app, '处理')
  await app.tap('继续交收')
  await expect(group(app, dateIn(0))).toContainText('有修改12吨原10吨')
  await expect(group(app, dateIn(1))).toContainText('有修改0吨原20吨')
  await app.tap('修改交收计划')
  await expect(quantityField(app, 0)).toHaveValue('12')
  await app.tap('取消')
  await tapOffline(app, Contract.editRestSettlePlan, '确认交收计划')
  await app.isOn('BuyContractDelivery')
  await app.tap('确认交收计划')
  await app.sees('本日计划交收量12吨,计划交收额¥42,000.00')
  expect(countsOf(conId)).toEqual([12, 0, 18])
})

test('the seller rejects a change of the plan in force, but not while the contract is being ended', async ({app}) => {
  const {events, plan, conId} = storedContract(con.planChanged)
  events.contractCloseStatus = CloseStatus.asked
  await app.start('seller')
  await app.open('SaleContractDelivery', {conId})
  await app.tap('拒绝交收计划')
  await app.toast('结束合同申请中不允许发起修改交收计划')
  await app.tap('返回')

  events.contractCloseStatus = CloseStatus.withdrawn
  await app.open('SaleContractDelivery', {conId})
  await app.tap('拒绝交收计划')
  await app.toast('已拒绝交收计划')
  await app.isOn('Footer')
  expect(callsOf(Contract.editRestSettlePlan)).toHaveLength(1)
  expect([plan.status, countsOf(conId)]).toEqual([PlanStatus.confirmed, [10, 20]])
})

test("the buyer's change respects past days and booked trucks, and the seller accepts it", async ({
  app,
  anotherPhone,
  advance,
}) => {
  const contract = storedContract(con.planInForce)
  const {conId} = contract
  sendTruck(contract, 8)
  await app.start('buyer')
  await advance(day)
  sendTruck(contract, 15)
  await app.open('BuyContractDetail', {conId})
  await tapOnDeliveryTab(app, '修改交收计划')
  await app.sees('买方联系人')
  await app.tap('修改交收计划')
  await expect(group(app, '需分配')).toContainText('22')
  await expect(group(app, dateIn(-1))).toContainText('10吨')
  await app.tap('隐藏过去')
  await expect(group(app, dateIn(-1))).toHaveCount(0)
  await app.tap('添加交收日期')
  await tapDays(app, 1)
  await app.tap('确定')
  await quantityField(app, 1).waitFor()
  await typeQuantities(app, 14, 8)
  await app.tap('发送交易方')
  await app.toast(`${dateIn(0)}的计划交收量不可小于当日已创建提单计划交收量`)
  await sendPlan(app, 15, 7)
  expect(callsOf(Contract.editRestSettlePlan).map(({body}) => body.amounts?.length)).toEqual([3])

  const seller = await anotherPhone('seller')
  await seller.open('SaleContractDetail', {conId})
  await tapOnDeliveryTab(seller, '查看计划')
  await seller.tap('确认交收计划')
  await seller.toast('已确认交收计划')
  expect(countsOf(conId)).toEqual([10, 15, 7])
})

test('the seller can make the first proposal', async ({app}) => {
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.toStart})
  await app.tap('发起交收')
  await app.tap('发送交易方确认')
  await app.toast('请分配交收')
  await app.tap('修改交收日期')
  await tapDays(app, 0)
  await app.tap('确定')
  await typeQuantities(app, 30)
  await app.tap('发送交易方确认')
  await app.toast('手机格式不对，请重新输入')
  await app.tap('选择')
  await app.tap('陈静')
  await expect(app.field('手机号')).toHaveValue('13900000022')
  await app.tap('发送交易方确认')
  await app.isOn('SaleContractDetail')
  expect(storedContract(con.toStart).plan).toMatchObject({
    status: PlanStatus.awaitingBuyer,
    contacts: {sale: {contactName: '陈静'}},
  })
})

test('of two contact persons with one name the tapped one is sent', async ({app}) => {
  addContact(ent.buyer, {contactName: '刘晓梅', idNo: '130203199501010028', phone: '13900000013'})
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId: con.planInForce})
  await tapOnDeliveryTab(app, '修改联系人')
  await app.sees('卖方联系人', '120101198211080033')
  await app.tap('选择')
  await expect(app.popup).toContainText('默认联系人刘晓梅刘晓梅自定义')
  await app.text('刘晓梅', app.popup).first().click()
  await expect(app.field('手机号')).toHaveValue('13900000012')
  await expect(app.field('手机号')).not.toBeEditable()
  await tapOffline(app, Contract.editSettlePlanContactInfo, '发送交易方确认')
  await app.tap('发送交易方确认')
  await app.toast('已发送交易方')
  await app.isOn('BuyContractDetail')
  expect(storedContract(con.planInForce).plan.contacts.buy?.phone).toBe('13900000012')
})

test('the seller types a contact person by hand; once all is delivered it is locked', async ({app}) => {
  const contract = storedContract(con.planInForce)
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: contract.conId})
  await tapOnDeliveryTab(app, '修改联系人')
  await app.tap('选择')
  await app.tap('自定义')
  await app.type('姓名', '周强')
  await app.type('手机号', '13900000099')
  await app.type('手机号', '139000000999')
  await app.type('身份证号', '12010119800101003x')
  await app.tap('发送交易方确认')
  await app.toast('身份证格式不对，请重新输入')
  await app.type('身份证号', '12010119800101003X')
  await app.tap('发送交易方确认')
  await app.isOn('SaleContractDetail')
  expect(callsOf(Contract.editSettlePlanContactInfo)[0]?.body).toMatchObject({
    directionType: '1',
    defaultEntContactId: '',
  })
  expect(contract.plan.contacts.sale).toEqual({contactName: '周强', idNo: '12010119800101003X', phone: '13900000099'})

  deliver(sendTruck(contract, 10), 30)
  await app.open('SaleContractContacts', contactParams(contract.conId))
  await app.sees('周强')
  await app.seesNo('发送交易方确认')
})

test("the seller's contact screen can carry a changed plan", async ({app}) => {
  const quantities = {[dateIn(0)]: '5', [dateIn(1)]: '25'}
  await app.start('seller')
  await app.open('SaleContractContacts', {...contactParams(con.planProposed), status: 3, quantities})
  await app.tap('发送交易方确认')
  await app.isOn('SaleContractDetail')
  expect(storedContract(con.planProposed).plan.days.map(({proposed}) => proposed)).toEqual([5, 25])
})
