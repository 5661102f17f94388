import {Contract} from '@/Service/endpoints/Contract'
import {BillStatus} from '@/Service/records/bill'
import {yuan} from '@/Utils/format'
import {callsOf, dropNext} from '../../LocalPlatform/core/faults'
import {storedFile} from '../../LocalPlatform/files/files'
import {lettersOf} from '../../LocalPlatform/letters/letters'
import {ent} from '../../LocalPlatform/members/seed'
import {con} from '../../LocalPlatform/trade/seed'
import {sendTruck} from '../../LocalPlatform/trade/steps'
import {billsOf} from '../../LocalPlatform/trade/store'
import {addBill, billOnTab, driver, fillLoad, openBillEditor, typePlate} from '../support/delivery'
import {addPhoto, driverPhotoUpload, picture} from '../support/files'
import {storedContract} from '../support/stored'
import {expect, test} from '../support/test'
import {openTab, startOnTab} from './steps'

const plate = '津A88888'

test("a bill is added with its plate and the driver's photo, and both sides find it on the tab", async ({
  app,
  anotherPhone,
}) => {
  const contract = storedContract(con.planInForce)
  await startOnTab(app, con.planInForce)
  await addBill(app, {count: '10', plate, driver})
  await app.sees('已认证', '司机姓名：王建国', '提单10吨,实际交收0吨', '待支付')

  const [bill, ...more] = billsOf(contract)
  expect(more).toEqual([])
  expect(bill).toMatchObject({driverCar: plate, driverTele: driver.phone, planCount: 10, status: BillStatus.toPay})
  const [sent] = callsOf(Contract.addOrUpdateRestSettleBill)[0]!.body.billAddDTOS
  expect(sent?.driverImgObj).toMatchObject({filePath: bill?.driverImage, objectName: expect.any(String), speed: 100})
  expect(storedFile(bill?.driverImage)?.bytes.length).toBeGreaterThan(0)
  expect(lettersOf(ent.seller)[0]?.content).toContain(`${bill?.billNo}：买方创建提单`)

  await app.tap('司机照片')
  await app.tap('大图1')
  await app.button('支付', billOnTab(app, plate)).click()
  await app.isOn('OnLineBillPay')

  const seller = await anotherPhone('seller')
  await openTab(seller, 'SaleContractDetail', con.planInForce)
  await seller.sees(`卡车·${plate}`, `司机电话：${driver.phone}`, '等待买方创建提单')
  await seller.seesNo('添加提单', '支付')
})

test('a lost connection leaves the form as it was, and the next tap finishes it', async ({app}) => {
  await startOnTab(app, con.planInForce)
  await openBillEditor(app)
  await fillLoad(app, {count: '6.5', plate, driver})
  dropNext(Contract.addOrUpdateRestSettleBill)
  await app.tap('提交')
  await app.toast(/./)
  await app.isFree()
  expect(billsOf(storedContract(con.planInForce))).toEqual([])
  await expect(app.field('计划交收量')).toHaveValue('6.5')

  await app.tap('提交')
  await app.tap('仍要创建提单')
  await app.sees('计划交收6.5吨，实际交收0吨', '计划交收10吨， 还需创建交收3.5吨')
  expect(billsOf(storedContract(con.planInForce))).toMatchObject([{driverCar: plate, driverName: driver.name}])
})

test('a refused load reads what another phone has left of the day, and then fits', async ({app}) => {
  await startOnTab(app, con.planInForce)
  await openBillEditor(app)
  await fillLoad(app, {count: '8', plate})
  sendTruck(storedContract(con.planInForce), 6)
  await app.tap('提交')
  await app.toast('提单量不能超过当日计划交收量')
  await app.sees('计划交收10吨，还需创建交收4.000吨')
  await app.type('计划交收量', '4')
  await app.tap('提交')
  await app.sees('计划交收4吨，实际交收0吨')
})

test('only a stored photo counts: not one on its way, one that failed or one removed', async ({app}) => {
  await startOnTab(app, con.planInForce)
  await openBillEditor(app)
  await fillLoad(app, {count: '5', plate})
  await app.type('司机姓名', driver.name)
  await app.type('司机联系电话', driver.phone)

  await addPhoto(app, '添加图片', [{name: 'driver.gif', mimeType: 'image/gif', buffer: picture().buffer}])
  await app.toast('图片上传仅支持PNG｜JPG｜JPEG格式')

  const held = Promise.withResolvers<void>()
  await app.page.route(driverPhotoUpload, route => held.promise.then(() => route.abort()), {times: 1})
  await addPhoto(app, '添加图片')
  await app.sees('上传中...')
  await expect(app.button('删除司机图片')).toHaveCount(0)
  held.resolve()
  await app.toast('上传失败')
  await app.isFree()
  await app.tap('提交')
  await app.toast('请填写完整的司机信息')

  await addPhoto(app, '添加图片')
  await app.tap('删除司机图片')
  await app.tap('提交')
  await app.toast('请填写完整的司机信息')
  await app.settle()
  expect(callsOf(Contract.addOrUpdateRestSettleBill)).toEqual([])
})

test("several trucks share what is left of the day, to the thousandth, each with its own driver's photo", async ({
  app,
}) => {
  const contract = storedContract(con.planInForce)
  sendTruck(contract, 9.7)
  await startOnTab(app, con.planInForce)
  await openBillEditor(app)
  await app.sees('计划交收10吨，还需创建交收0.300吨')
  await fillLoad(app, {count: '0.1', plate, driver})
  await app.tap('继续添加')
  await fillLoad(app, {count: '0.05', plate: '冀B00002'})
  await app.tap('继续添加')
  await fillLoad(app, {count: '1', driver: {name: '李师傅', phone: '1390'}})
  await app.toast('计划交收量最大为0.300')
  await expect(app.field('计划交收量').last()).toHaveValue('0.150')
  await expect(app.button('继续添加')).toBeDisabled()

  await app.button('删除').first().click()
  await app.type('计划交收量', '0.2')
  await expect(app.field('计划交收量').last()).toHaveValue('0.2')
  await app.tap('提交')
  await app.toast('第2位司机的手机号不正确')
  await app.type('司机联系电话', '13902205678')
  await app.tap('提交')
  await app.toast('请输入车牌号')

  await app.tap('如：津A888888')
  await typePlate(app, '冀B123')
  await app.toast('车牌号错误')
  await expect(app.button('O')).toBeDisabled()
  await typePlate(app, '456')
  await app.toast('新能源车牌号错误')
  await typePlate(app, 'D')
  await app.tap('提交')
  await app.sees('计划交收10吨， 还需创建交收0吨')
  await expect(app.button('添加提单')).toBeDisabled()

  const [, first, second, ...more] = billsOf(contract)
  expect([first, second, more]).toMatchObject([
    {driverCar: plate, planCount: 0.1},
    {driverCar: '冀B12345D', planCount: 0.2, driverName: '李师傅'},
    [],
  ])
  expect(second?.driverImage).not.toBe(first?.driverImage)
})

test('where the seller delivers, a bill is its quantity alone', async ({app}) => {
  await startOnTab(app, con.sellerDelivers)
  await openBillEditor(app)
  await app.seesNo('车型', '司机姓名', '如：津A888888')
  await app.tap('提交')
  await app.toast('计划交收不得小于0')
  await fillLoad(app, {count: '1'})
  await app.tap('提交')
  await app.seesNo('提交')
  expect(billsOf(storedContract(con.sellerDelivers)).at(-1)).toMatchObject({driverCar: '', status: BillStatus.toPay})
})

test('the buyer is told of a floating price that has moved, and no bill is made at one not shown', async ({app}) => {
  const contract = storedContract(con.floating)
  const {price, order} = contract
  await startOnTab(app, con.floating)
  await app.button('添加提单').first().click()
  await app.sees(`最新随行就市价格为“ ${yuan(price)}/吨 ” ，如有问题请联系卖方协商。`)
  await app.page.mouse.click(5, 60)
  await app.seesNo('温馨提示')
  await app.isOn('BuyContractDetail')

  await app.button('添加提单').first().click()
  await app.tap('确定')
  await app.sees(/还需创建交收/)
  await app.tap('添加提单')
  await app.sees(`合同单价${yuan(order.price)}，随行就市价 ${yuan(price)};`)
  await fillLoad(app, {count: '2', plate})
  contract.price += 10
  await app.tap('提交')
  await app.toast('随行就市价格已变更，请返回合同详情后重试')
})
