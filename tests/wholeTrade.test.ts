// One trade from the first tap to the checked invoice, as its buyer and its seller go through it on their phones.

import type {AnyEndpoint} from '@/Service/endpoint'
import {Bill} from '@/Service/endpoints/Bill'
import {Contract} from '@/Service/endpoints/Contract'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Pay} from '@/Service/endpoints/Pay'
import {sumMoney} from '@/Utils/decimal'
import {ent} from '../LocalPlatform/members/seed'
import {balanceOf, platformEntId} from '../LocalPlatform/money/accounts'
import {billsOf, contracts, invoicesOf, orders} from '../LocalPlatform/trade/store'
import {requestSmsCode, typePayPassword} from './support/confirmations'
import {billOnTab, driver, fillLoad, openBillEditor, toDeliveryTab} from './support/delivery'
import {addPhoto, driverPhotoUpload} from './support/files'
import {rowsOf} from './support/lists'
import {logIn} from './support/login'
import {keepsFormOffline, tapOffline} from './support/offline'
import type {Phone} from './support/Phone'
import {sendPayment} from './support/paying'
import {startPlan, typeQuantities} from './support/plans'
import type {Advance} from './support/test'
import {expect, test} from './support/test'

const takesPictures = process.env.README_PICTURES === '1'

test.use({deviceScaleFactor: takesPictures ? 2 : 1, unhurried: !takesPictures})
test.describe.configure({timeout: 360_000})

type Trade = {
  buyer: Phone
  seller: Phone
  advance: Advance
  /** Every send loses its connection once. */
  shaky: boolean
  /** Called where the screen is worth a picture. */
  station?: (app: Phone, name: string) => Promise<void>
}

const trucks = [
  {count: '10', plate: '津A88888', driver},
  {count: '20', plate: '津A66666'},
]

type Truck = (typeof trucks)[number]

const topScreen = async (app: Phone) => (await app.topRoute())?.name

async function send({shaky}: Trade, app: Phone, endpoint: AnyEndpoint, button: string) {
  if (shaky) await keepsFormOffline(app, endpoint, button)
  await app.button(button).last().click()
  if (shaky && endpoint.deed) await app.tap(`仍要${endpoint.deed}`)
}

async function signIn(app: Phone, username: string) {
  await app.tap('我的')
  await app.tap('登录/注册')
  await logIn(app, username)
  await app.isOn('Footer')
  await app.settle()
}

async function placeOrder(trade: Trade) {
  const {buyer, station} = trade
  await buyer.tap('首页')
  await station?.(buyer, '1-home')
  await buyer.tap('撮合商城')
  await rowsOf(buyer).getByText('重废', {exact: true}).first().click()
  await buyer.sees('立即购买')
  await station?.(buyer, '2-lot')
  await buyer.tap('立即购买')
  await buyer.type('采购量', '30')
  await buyer.tap('确定')
  await buyer.sees('30吨', '¥105,000.00', '¥10,605.00')
  await send(trade, buyer, GoodsInStock.saveTrdOrder, '提交订单')
  await buyer.isOn('AllPay')
}

/** Ends on the contract, and gives its number. */
async function payOrder({buyer, advance, shaky, station}: Trade) {
  await typePayPassword(buyer)
  await station?.(buyer, '3-payment')
  if (shaky) {
    // The order tells whether its payment went through.
    await tapOffline(buyer, Pay.payment, '支付')
    await buyer.isOn('BuyOrderDetail')
    await buyer.tap('立即支付')
    await typePayPassword(buyer)
  }
  await sendPayment(buyer, advance, '支付', shaky)
  // The result page counts down to the order's detail.
  await expect.poll(() => advance(1000).then(() => topScreen(buyer)), {intervals: [50]}).toBe('BuyOrderDetail')
  await buyer.tap('查看合同')
  await buyer.sees('发起交收')
  await station?.(buyer, '4-contract')
  return (await buyer.text(/HT\d+/).first().innerText()).match(/HT\d+/)![0]
}

async function proposePlan(trade: Trade) {
  const {buyer, station} = trade
  await startPlan(buyer, 2)
  await typeQuantities(buyer, 10, 10)
  await buyer.tap('发送交易方')
  await buyer.toast('请将成交量全部分配到交收计划中')
  await typeQuantities(buyer, 10, 20)
  await station?.(buyer, '5-plan')
  await send(trade, buyer, Contract.addRestSettlePlan, '发送交易方')
  await buyer.toast('交收申请已发送交易方确认')
  await buyer.isOn('BuyContractDetail')
}

async function openFromList(seller: Phone, conCode: string) {
  await seller.isOn('SaleContractList')
  await seller.tap(`合同编号:${conCode}`)
  await seller.isOn('SaleContractDetail')
}

/** A contract is read when it opens: this is how each side learns what the other has done. */
async function reopenContract({buyer, seller}: Trade, app: Phone, conCode: string) {
  await app.tap('返回')
  if (app === seller) await openFromList(seller, conCode)
  else {
    await buyer.isOn('BuyOrderDetail')
    await buyer.tap('查看合同')
    await buyer.isOn('BuyContractDetail')
  }
  await app.settle()
}

async function confirmPlan(trade: Trade, conCode: string) {
  const {seller} = trade
  await seller.tap('我的')
  await seller.tap('卖家中心')
  await seller.tap('合同管理')
  await openFromList(seller, conCode)
  await seller.tap('处理')
  await seller.tap('确认交收计划')
  if (trade.shaky) {
    await tapOffline(seller, Contract.editRestSettlePlan, '继续交收')
    await seller.tap('确认交收计划')
  }
  await seller.tap('继续交收')
  await seller.toast('已确认交收计划')
  await seller.isOn('SaleContractDetail')
}

async function payBill(
  {buyer, advance, shaky}: Trade,
  endpoint: AnyEndpoint,
  openPayment: (shaky: boolean) => Promise<unknown>,
) {
  await openPayment(shaky)
  await buyer.isOn('OnLineBillPay')
  await typePayPassword(buyer)
  if (shaky) {
    // The bill tells whether its payment went through.
    await tapOffline(buyer, endpoint, '支付')
    await openPayment(false)
    await typePayPassword(buyer)
  }
  await sendPayment(buyer, advance, '支付', shaky)
  await buyer.isOn('PayResult')
}

async function backToContract(app: Phone) {
  await app.tap('返回')
  await expect.poll(() => topScreen(app)).toMatch(/ContractDetail$/)
  await app.settle()
}

async function sendTruck(trade: Trade, truck: Truck) {
  const {buyer} = trade
  await openBillEditor(buyer)
  if (trade.shaky && truck.driver) {
    await buyer.page.route(driverPhotoUpload, route => route.abort(), {times: 1})
    await addPhoto(buyer, '添加图片')
    await buyer.toast('上传失败')
  }
  await fillLoad(buyer, truck)
  await send(trade, buyer, Contract.addOrUpdateRestSettleBill, '提交')
  await buyer.seesNo('提交')
  await buyer.sees(truck.plate)
  await backToContract(buyer)
  await payBill(trade, Pay.payment, () => buyer.button('支付', billOnTab(buyer, truck.plate)).click())
  await backToContract(buyer)
  await expect(billOnTab(buyer, truck.plate)).toContainText('待发货')
}

async function ship(trade: Trade, {plate, count}: Truck) {
  const {seller} = trade
  await seller.button('发货', billOnTab(seller, plate)).click()
  await seller.type('实际发货量', count)
  await send(trade, seller, Bill.deliverCargo, '发货')
  await seller.sees('待验货', `${plate} · 卡车`)
  await backToContract(seller)
}

async function passGoods(trade: Trade) {
  const {buyer, advance, shaky} = trade
  await buyer.tap('验货通过')
  if (shaky) {
    // The button counts its minute down whether or not the SMS went out.
    await keepsFormOffline(buyer, MemberInfo.sendBusinessSmsVerifyMessage, '获取验证码')
    await advance(62_000)
  }
  await buyer.type('请输入验证码', await requestSmsCode(buyer, shaky ? '重新发送' : '获取验证码'))
  await send(trade, buyer, MemberInfo.verificationBusinessSmsMessage, '确定')
}

async function inspect(trade: Trade, {plate}: Truck, picture?: string) {
  const {buyer, station} = trade
  await buyer.tap(`卡车·${plate}`)
  await buyer.sees('验货通过')
  if (picture) await station?.(buyer, picture)
  await payBill(trade, Pay.paymentAgain, shaky => passGoods({...trade, shaky}))
  await buyer.tap('返回提单详情')
  await buyer.sees('已完成')
  await backToContract(buyer)
}

async function invoice(trade: Trade, conCode: string) {
  const {buyer, seller, station} = trade
  await reopenContract(trade, seller, conCode)
  await seller.tap('发票')
  await seller.type('请输入本次开票金额', '105000')
  await send(trade, seller, Contract.saveSettInsTicket, '开票')
  await seller.sees('待验票')

  await reopenContract(trade, buyer, conCode)
  await buyer.tap('验票')
  await buyer.tap('验票通过')
  await buyer.sees(/剩余货款21,000.00元/)
  if (trade.shaky) {
    await tapOffline(buyer, Contract.editSettInsTicket, '验票通过')
    await buyer.tap('验票通过')
  }
  await buyer.button('验票通过', buyer.popup).click()
  await buyer.sees('已验票', '已结束')
  await station?.(buyer, '8-invoice')
}

const balances = () => [ent.buyer, ent.seller, platformEntId].map(entId => balanceOf(entId))

async function goThrough(trade: Trade) {
  const {buyer, seller, station} = trade
  const before = balances()
  const earlierOrders = orders.length
  await buyer.start()
  await Promise.all([signIn(buyer, 'buyer'), signIn(seller, 'seller')])
  await placeOrder(trade)
  const conCode = await payOrder(trade)
  await proposePlan(trade)
  await confirmPlan(trade, conCode)

  await reopenContract(trade, buyer, conCode)
  await toDeliveryTab(buyer)
  for (const truck of trucks) await sendTruck(trade, truck)

  await reopenContract(trade, seller, conCode)
  await toDeliveryTab(seller)
  for (const truck of trucks) await ship(trade, truck)

  await inspect(trade, trucks[0]!, '6-bill')
  await station?.(buyer, '7-delivery')
  await inspect(trade, trucks[1]!)
  await invoice(trade, conCode)

  const contract = contracts.find(contract => contract.conCode === conCode)!
  expect(orders).toHaveLength(earlierOrders + 1)
  expect(invoicesOf(contract)).toHaveLength(1)
  expect(billsOf(contract)).toMatchObject([
    {driverCar: '津A88888', driverName: driver.name, driverImage: expect.stringMatching(/^http/), shippedCount: 10},
    {driverCar: '津A66666', shippedCount: 20},
  ])
  // 30 t at 3500 yuan; each side pays a fee of 0.1 %, and has its margin back.
  const gains = balances().map(({availableAmount, frzAmount}, party) => ({
    available: sumMoney([availableAmount, -before[party]!.availableAmount]),
    frozen: sumMoney([frzAmount, -before[party]!.frzAmount]),
  }))
  expect(gains).toEqual([-105_105, 104_895, 210].map(available => ({available, frozen: 0})))
}

async function savePicture(app: Phone, name: string) {
  await app.settle()
  await expect(app.page.getByRole('alert')).toHaveCount(0)
  await app.page.locator('div').evaluateAll(boxes => {
    for (const box of boxes) box.scrollTop = 0
  })
  await app.page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur())
  await app.page.screenshot({path: `docs/pictures/${name}.jpg`, quality: 80})
}

test('30 tonnes are bought, delivered and invoiced, and the balances add up', async ({app, anotherPhone, advance}) => {
  const station = takesPictures ? savePicture : undefined
  await goThrough({buyer: app, seller: await anotherPhone(), advance, shaky: false, station})
})

test('the same trade comes to the same end when every send first loses its connection', async ({
  app,
  anotherPhone,
  advance,
}) => {
  await goThrough({buyer: app, seller: await anotherPhone(), advance, shaky: true})
})
