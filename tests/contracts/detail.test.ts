import {Contract} from '@/Service/endpoints/Contract'
import {Pay} from '@/Service/endpoints/Pay'
import {yuan} from '@/Utils/format'
import {contactsOf} from '../../LocalPlatform/addresses/addresses'
import {day} from '../../LocalPlatform/core/clock'
import {callsOf, dropNext, failNext} from '../../LocalPlatform/core/faults'
import {lettersOf} from '../../LocalPlatform/letters/letters'
import {ent} from '../../LocalPlatform/members/seed'
import {pay, payableOf} from '../../LocalPlatform/money/payables'
import {freezeContract} from '../../LocalPlatform/trade/endings'
import {changePlan, confirmPlan} from '../../LocalPlatform/trade/plans'
import {bil, con} from '../../LocalPlatform/trade/seed'
import {fromToday} from '../../LocalPlatform/trade/steps'
import {voucherPicture} from '../../LocalPlatform/trade/voucherPicture'
import {checkDynamicCode} from '../support/confirmationRoads'
import {passSms} from '../support/confirmations'
import {pullDown} from '../support/lists'
import type {Phone} from '../support/Phone'
import {storedContract} from '../support/stored'
import {expect, test} from '../support/test'

test("the buyer's pending rows lead to the payment and the invoices; a failed load can be repeated", async ({app}) => {
  const {conCode} = storedContract(con.withBills)
  await app.start('buyer')
  failNext(Contract.getConDetailBuyer)
  await app.open('BuyContractDetail', {conId: con.withBills})
  await app.tap('重新加载')
  await app.tap(`合同编号:${conCode}`)
  await app.toast('复制成功')
  await app.sees('进行中', '天津海河再生资源有限公司', '冀B45920 提单8吨待支付', '收到发票，等待验票中')

  await app.tap('支付')
  await app.isOn('OnLineBillPay')
  expect((await app.topRoute())?.params).toEqual({billId: bil.toPay, conNo: conCode, payPageType: 3})
  await app.isFree()
  await app.tap('返回')
  await app.tap('验票')
  await app.sees('开票记录', '¥20000元', '待验票')
  expect(callsOf(Contract.findPayAccountInfoQuery)).toEqual([])
})

test('a tab opens at its top, however far the last one was scrolled', async ({app}) => {
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId: con.withBills})
  await app.tap('交收')
  await app.sees('交收列表')
  await app.tap('合同')
  await app.text('验票').scrollIntoViewIfNeeded()
  await app.tap('交收')
  await app.sees('交收列表')
  await expect(app.text('实际交收量')).toBeInViewport({ratio: 1})
  await expect(app.text('进行中')).toBeInViewport()
})

test('a tap on a tab reads the head anew too, each once', async ({app}) => {
  const contract = storedContract(con.planProposed)
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId: con.planProposed})
  await app.sees('合同总额')
  confirmPlan(contract, 'sale', contactsOf(ent.seller)[0])
  await app.settle()
  const asked = callsOf(Contract.getConDetailBuyer).length
  await app.tap('交收')
  await app.sees('修改交收计划')
  await app.seesNo('等待卖方确认交收计划')
  await app.settle()
  expect(callsOf(Contract.getConDetailBuyer)).toHaveLength(asked + 1)
  expect(callsOf(Contract.getRestSetBillCalendar)).toHaveLength(1)
})

test('the change log gives reasons, and a pull reads the contract and its tab again', async ({app}) => {
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.toStart})
  await app.tap('变更')
  await app.sees('变更列表', '暂无内容')
  await app.isFree()
  freezeContract(storedContract(con.toStart), '平台风控审核')
  await pullDown(app, app.text('变更列表'))
  await app.sees('冻结', '平台冻结合同')
  await app.tap('查看原因')
  await app.sees('平台风控审核', '我知道了')
})

test('the seller sees an offline advance with its voucher', async ({app}) => {
  pay(payableOf('advance', storedContract(con.advanceDue).conCode)!, {voucher: voucherPicture})
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.advanceDue})
  await app.sees('收到对方预付款，等待确认中')
  await app.tap('查看凭证')
  await expect.poll(() => app.topRoute()).toEqual({name: 'CertificateImages', params: {imgurl: voucherPicture}})
})

test('an asset contract loads nothing until the dynamic code is accepted', async ({app}) => {
  const {conCode, order} = storedContract(con.asset)
  await app.start('seller')
  const open = async () => {
    await app.open('SaleContractDetail', {conId: con.asset, assetAucStatus: 1})
    await app.sees('动态验证码')
    expect([...callsOf(Contract.getConPendingSeller), ...callsOf(Contract.getConTextList)]).toEqual([])
  }
  await checkDynamicCode(app, open, 'seller', `合同编号:${conCode}`)
  await app.sees(order.terms.goodsName)
  await app.seesNo(/×/)
  expect(callsOf(Contract.getConDetailSeller)).toEqual([])
})

test('both sides sign; a buyer who has not is warned before starting delivery', async ({app, anotherPhone}) => {
  async function sign(phone: Phone) {
    await phone.tap('签约')
    const page = phone.page.frameLocator('iframe')
    await page.getByRole('button', {name: '确认签署'}).click()
    await expect(page.getByText('签署成功')).toBeVisible()
    await phone.tap('返回')
  }

  await app.start('buyer')
  await app.open('BuyContractDetail', {conId: con.toStart})
  await app.tap('发起交收')
  await app.sees('发起交收后，平台将视为您与对方已通过电子签约或线下签约的方式完成了签约。', '继续交收')
  await app.tap('返回')
  await app.isOn('BuyContractDetail')
  await sign(app)
  await app.sees('待卖方签约')
  await app.seesNo('签约')
  expect(lettersOf(ent.seller)[0]).toMatchObject({
    title: '【签约通知】',
    phoneUrl: `SaleContractDetail?params={conId:${con.toStart}}`,
  })

  const seller = await anotherPhone('seller')
  await seller.open('SaleContractDetail', {conId: con.toStart})
  await sign(seller)
  await seller.sees('签约完成')
  expect(storedContract(con.toStart).signed).toEqual({buy: true, sale: true})
})

test('signing lapses; the document can still be read', async ({app, advance}) => {
  await app.start('buyer')
  await advance(3 * day)
  await app.open('BuyContractDetail', {conId: con.toStart})
  await app.sees('电子签已过期')
  await app.seesNo('签约')
  await app.tap('预览')
  await app.sees('合同预览')
})

test('the seller changes the floating price: never to nothing, only within the band', async ({app}) => {
  const contract = storedContract(con.floating)
  const price = contract.order.price + 10
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.floating})
  await app.tap('修改价格')
  for (const nothing of ['', '0']) {
    await app.type('请输入', nothing)
    await app.tap('确认')
    await app.toast('请输入大于零的数字')
    await app.seesNo('发送验证码')
  }

  await app.type('请输入', String(price * 2))
  await app.tap('确认')
  await app.toast('随行就市价格不可高于最高幅度价格')

  async function offer(typed?: number) {
    if (typed) await app.type('请输入', String(typed))
    await app.tap('确认')
    await passSms(app)
  }
  dropNext(Contract.addAccomPanyMarket)
  await offer(price)
  await app.settle()
  await expect(app.field('请输入')).toHaveValue(String(price))
  await offer()
  await app.tap('仍要提交')
  await app.sees(`¥${price.toLocaleString('en')}.00`)
  expect(contract.price).toBe(price)

  await app.tap('查看记录')
  await app.sees('价格记录', yuan(price), yuan(price + 30))
})

test('a buyer who pays by transfer is told how, until they decline', async ({app}) => {
  const toDelivery = async () => {
    await app.tap('合同')
    await app.tap('交收')
  }
  await app.page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId: con.acrossBanks})
  await toDelivery()
  await app.tap('复制')
  await app.toast('复制成功')
  expect(await app.page.evaluate(() => navigator.clipboard.readText())).toBe(
    '\n    收款账户名称：天津海河再生资源有限公司\n    银行账号：15602012090001002\n    开户行名称：稠州银行',
  )
  await app.tap('关闭')
  expect(await app.stored('explainRule')).toBeNull()

  await toDelivery()
  await app.tap('不再提示')
  await app.tap('关闭')
  await expect.poll(() => app.stored('explainRule')).toBe(1)
  await toDelivery()
  await app.settle()
  expect(callsOf(Pay.applyAccDetail)).toHaveLength(2)
})

test('only a changed plan is announced to the seller', async ({app}) => {
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.planProposed})
  await app.tap('交收')
  await app.sees('交收总量统计', '0%')
  await app.seesNo('查看计划', '修改联系人')
  await app.open('SaleContractDetail', {conId: con.planChanged})
  await app.sees(`合同编号:${storedContract(con.planChanged).conCode}`)
  await swipe(app, 300, 80, '交收')
  await swipe(app, 300, 80, '发票')
  await app.tap('交收')
  await app.sees('对方修改了交收计划，等待您确认', '查看计划')
  await app.tap('查看计划')
  await app.isOn('SaleContractDelivery')
  await app.tap('返回')
  await app.isFree()
  await app.tap('交收')
  await app.tap('查看计划')
  await app.isOn('SaleContractDelivery')

  await app.open('SaleContractDetail', {conId: con.planInForce})
  await app.sees(`合同编号:${storedContract(con.planInForce).conCode}`)
  changePlan(storedContract(con.planInForce), 'buy', fromToday(12, 18))
  await app.tap('交收')
  await app.sees('对方修改了交收计划，等待您确认')
})

async function swipe(app: Phone, from: number, to: number, chosen: string) {
  await app.settle()
  await app.page.mouse.move(from, 420)
  await app.page.mouse.down()
  await app.page.mouse.move(to, 424, {steps: 6})
  await app.page.mouse.up()
  await expect(app.tab(chosen)).toHaveAttribute('aria-selected', 'true')
}

test('a swipe turns to the tab beside, and no further than the first', async ({app}) => {
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId: con.withBills})
  await app.sees('合同总额')
  await swipe(app, 80, 300, '合同')
  await swipe(app, 300, 80, '交收')
  await swipe(app, 300, 80, '发票')
  await swipe(app, 200, 170, '发票')
  await swipe(app, 80, 300, '交收')
})
