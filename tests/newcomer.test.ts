// From nothing to money in the bank, by taps and the page `/dev` alone.
import {sumMoney} from '@/Utils/decimal'
import {memberNamed} from '../LocalPlatform/members/members'
import {ent} from '../LocalPlatform/members/seed'
import {balanceOf, platformEntId} from '../LocalPlatform/money/accounts'
import {accountCard, reveal} from './funds/steps'
import {passInspection, shipLoad} from './support/bills'
import {passSms, typePayPassword} from './support/confirmations'
import {addBill, billOnTab, driver, toDeliveryTab} from './support/delivery'
import {onDevPage} from './support/devPage'
import {fillAddress} from './support/joining'
import {rowsOf} from './support/lists'
import {
  enterOnPaper,
  getPermission,
  getQualified,
  payPassword,
  register,
  staffApprove,
  username,
} from './support/newcomer'
import type {Phone} from './support/Phone'
import {payByPassword} from './support/paying'
import {sendPlan, startPlan} from './support/plans'
import {type Advance, expect, test} from './support/test'
import {fillGoods, goOn, pickIn, pickRow} from './support/wizards'

const truck = {count: '20', plate: '皖H88888', driver}

async function backTo(app: Phone, route: string) {
  while ((await app.topRoute())?.name !== route) {
    await app.isFree()
    await app.button('返回').last().click()
  }
  await app.isFree()
}

async function signWithBank(app: Phone) {
  await app.tap('平安银行认证')
  await app.isOn('BankCertification')
  await onDevPage(app, '平安银行 signs a member', username, 'Sign')
  await onDevPage(app, 'Put money into a fund account', username, '平安银行')
  await backTo(app, 'Footer')
  await app.seesNo('平安银行认证')
}

async function publishListing(app: Phone) {
  await app.tap('卖家中心')
  await app.tap('发布现货')
  await app.button('确定', app.popup).click()
  await fillGoods(app)
  await goOn(app, '挂牌量')
  for (const [label, text] of Object.entries({单价: '3210', 挂牌量: '20', 起订量: '5'})) await app.type(label, text)
  await goOn(app, '存货地')
  for (const [label, choice] of Object.entries({
    交收方式: '线上交收',
    配送方式: '买方自提',
    计重方式: '过磅',
    发票方式: '增值税专用发票',
  })) {
    await pickIn(app, label, choice)
  }
  await pickRow(app, '存货地').click()
  await app.tap('自定义地址')
  await fillAddress(app)
  await goOn(app, '付款方式')
  await app.type('买方保证金', '2000')
  await app.tap('提交审核')
  await app.sees('已上架')
  await backTo(app, 'Footer')
}

async function buy(buyer: Phone, advance: Advance) {
  await buyer.tap('撮合商城')
  await rowsOf(buyer).filter({hasText: '3,210.00'}).getByText('重废').click()
  await buyer.tap('立即购买')
  await buyer.type('采购量', '20')
  await buyer.tap('确定')
  await buyer.sees('¥64,200.00')
  await buyer.tap('提交订单')
  await buyer.isOn('AllPay')
  await payByPassword(buyer, advance)
  await buyer.tap(/^订单详情/)
  await buyer.tap('查看合同')
}

/** The newest, from the personal centre, with what the other side has done since. */
async function openContract(app: Phone, centre: string) {
  await backTo(app, 'Footer')
  await app.toTab('我的')
  await app.tap(centre)
  await app.tap('合同管理')
  await rowsOf(app)
    .first()
    .getByText(/^合同编号/)
    .click()
  await app.sees('合同详情页')
  await app.settle()
}

async function deliver(seller: Phone, buyer: Phone, advance: Advance) {
  await startPlan(buyer, 1)
  await sendPlan(buyer, 20)
  await openContract(seller, '卖家中心')
  for (const step of ['处理', '选择', '自定义']) await seller.tap(step)
  const contact = {姓名: '江小南', 身份证号: '12010119800101003X', 手机号: '13912345678'}
  for (const [label, text] of Object.entries(contact)) await seller.type(label, text)
  await seller.tap('确认交收计划')
  await seller.isOn('SaleContractDetail')

  await openContract(buyer, '买家中心')
  await toDeliveryTab(buyer)
  await addBill(buyer, truck)
  await buyer.button('支付', billOnTab(buyer, truck.plate)).click()
  await payByPassword(buyer, advance)
  await buyer.isOn('PayResult')

  await openContract(seller, '卖家中心')
  await toDeliveryTab(seller)
  await seller.button('发货', billOnTab(seller, truck.plate)).click()
  await shipLoad(seller, {count: truck.count})

  await openContract(buyer, '买家中心')
  await toDeliveryTab(buyer)
  await buyer.tap(`卡车·${truck.plate}`)
  await passInspection(buyer, advance)
}

async function invoice(seller: Phone, buyer: Phone) {
  await openContract(seller, '卖家中心')
  await seller.tap('发票')
  await seller.type('请输入本次开票金额', '64200')
  await seller.tap('开票')
  await seller.sees('待验票')
  await openContract(buyer, '买家中心')
  await buyer.tap('验票')
  await buyer.tap('验票通过')
  await buyer.button('验票通过', buyer.popup).click()
  await buyer.sees('已验票', '已结束')
}

async function withdraw(app: Phone, yuan: string) {
  await backTo(app, 'Footer')
  // Choosing the tab starts at the top: scrolled back to, the entry could lie under the bar that appears there.
  await app.tap('首页')
  await app.tap('我的')
  await app.tap('资金账户')
  await app.button('出金', accountCard(app, '平安银行')).click()
  await app.type('提款金额(元)', yuan)
  await app.tap('出金')
  await passSms(app)
  await typePayPassword(app, payPassword)
  await app.isOn('WithdrawalSuccess')
  await staffApprove(app)
  await backTo(app, 'AccountList')
}

test('a newcomer joins, sells 20 tonnes, delivers, invoices and withdraws the money', async ({
  app,
  anotherPhone,
  advance,
}) => {
  test.setTimeout(480_000)
  const others = () => [ent.buyer, platformEntId].map(entId => balanceOf(entId).totalAmount)
  const before = others()

  await register(app, '安庆江南再生资源有限公司')
  await getQualified(app, advance, '企业认证')
  await enterOnPaper(app, advance)
  await signWithBank(app)
  await getPermission(app, 'sale')
  await publishListing(app)

  const buyer = await anotherPhone('buyer')
  await buy(buyer, advance)
  await deliver(app, buyer, advance)
  await invoice(app, buyer)
  await withdraw(app, '64000')

  // 100,000 paid in, 64,200 earned, 64,000 withdrawn; each side pays a fee of 0.1 %, and has its margin back.
  await reveal(app, '平安银行', payPassword)
  await app.sees('100,135.80')
  expect(balanceOf(memberNamed(username).entId)).toMatchObject({totalAmount: 100_135.8, frzAmount: 0})
  expect(others().map((now, party) => sumMoney([now, -before[party]!]))).toEqual([-64_264.2, 128.4])
})
