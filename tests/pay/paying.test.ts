import {Pay} from '@/Service/endpoints/Pay'
import {callsOf, dropNext, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {balanceOf} from '../../LocalPlatform/money/accounts'
import {nextBankOrder} from '../../LocalPlatform/money/bank'
import {isSettled, pay, unpaidOf} from '../../LocalPlatform/money/payables'
import {payInfoOf} from '../../LocalPlatform/money/payInfo'
import {typePayPassword} from '../support/confirmations'
import {logIn} from '../support/login'
import type {Phone} from '../support/Phone'
import {addVoucher, payByPassword, payBySms, payOffline, sendPayment} from '../support/paying'
import {expect, test} from '../support/test'
import {owe, partPaid, ref} from './owed'

const cardOf = (app: Phone, title: string) => app.text(title).first().locator('../..')

const available = (bank: 1 | 2 = 1) => balanceOf(ent.buyer, bank).availableAmount

test('a sign-up is paid once, however often the button is tapped, and leaves the page behind', async ({
  app,
  advance,
}) => {
  const signUp = owe('signUp', {bond: 20_000, fee: 300}, {paymentType: 3})
  const before = available()
  await app.start('buyer')
  await app.open('AllPay', {enterInfo: {...payInfoOf(signUp), payPageType: 2, aucId: 1}})
  await expect(cardOf(app, '实际支付')).toContainText('20,300.00')
  await expect(app.field('请输入支付金额')).toHaveCount(0)
  await payByPassword(app, advance, {password: '13579'})
  await app.toast('请输入正确的密码')

  await typePayPassword(app)
  await app.button('支付').evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await app.settle()
  await advance(2000)
  await app.settle()
  await advance(5000)
  await app.toast('支付成功')
  expect(await app.routeNames()).not.toContain('AllPay')
  expect(callsOf(Pay.payment)).toHaveLength(1)
  expect(available()).toBe(before - 20_300)
})

test('an order from 稠州银行 takes the password, after a wrong one too', async ({app, advance}) => {
  const order = owe('order', {bond: 5000, fee: 120}, {sellerPayBankType: 2, bizCode: 'DD77'})
  const before = available(2)
  await app.page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.start('buyer')
  await app.open('AllPay', {trdOrderId: ref, source: 'goods'})
  await app.tap('支付明细')
  await app.sees('订单提交成功!请缴纳保证金', '¥5,000.00', '¥120.00', '去开通')
  await expect(cardOf(app, '应付金额：')).toContainText('¥5,120.00')
  await app.tap('订单编号：DD77')
  await app.toast('复制成功')
  await app.tap('稠州银行')
  await app.seesNo('去开通', '获取验证码')

  await payByPassword(app, advance, {password: '000000'})
  await app.toast('支付密码错误')
  await expect(app.field('支付密码')).toHaveValue('')
  await payByPassword(app, advance)
  await app.isOn('PayResultNew')
  expect([isSettled(order), available(2)]).toEqual([true, before - 5120])

  await app.tap('返回')
  await app.isOn('Footer')
})

test('a breach bond at 稠州银行 takes the code sent to the phone registered there', async ({app, advance}) => {
  const bond = owe('breachBond', {bond: 800}, {sellerPayBankType: 2})
  await app.start('buyer')
  // On another phone.
  memberNamed('buyer').czcbPhone = '13912345678'
  await app.open('OnLinePay', {payPageType: 6, disManNo: String(ref), type: 1, id: 3})
  await app.sees('139*****678')
  await sendPayment(app, advance)
  await app.toast('请输入验证码')
  await app.type('短信验证码', '1')
  await sendPayment(app, advance)
  await app.toast('验证码错误或已失效')
  await payBySms(app, advance)
  await app.sees('支付成功', '资金管理', '返回违约详情')
  expect(bond.payments).toMatchObject([{amount: 800, bankType: 2}])
})

test('of 1000 with 400 paid the rest is offered, capped, and paid in parts on either tab', async ({app, advance}) => {
  const order = partPaid('order')
  await app.start('buyer')
  const answerCheck = hangNext(Pay.checkPaymentType)
  await app.open('AllPay', {trdOrderId: ref})
  await expect.poll(() => callsOf(Pay.checkPaymentType)).toHaveLength(1)
  await expect(app.button('支付')).toHaveCount(0)
  answerCheck()

  const amount = app.field('请输入支付金额')
  await app.sees('¥1,000.00', '¥400.00', '¥600.00')
  await expect(amount).toHaveValue('600')
  await amount.fill('900')
  await expect(amount).toHaveValue('600')
  await payByPassword(app, advance, {amount: '0'})
  await app.toast('请输入支付金额')

  await app.tap('线下支付')
  await expect(amount).toHaveValue('600')
  await expect(app.field('支付密码')).toHaveValue('')
  await sendPayment(app, advance)
  await app.toast('请上传支付凭证')
  await addVoucher(app)
  await app.tap('线上支付')
  await app.tap('线下支付')
  await expect(app.button('删除支付凭证')).toBeVisible()
  const before = available()
  await payByPassword(app, advance, {amount: '250.5'})
  await app.isOn('PayResultNew')
  expect(order.payments[1]).toMatchObject({amount: 250.5, voucher: expect.stringContaining('voucher/')})
  expect([unpaidOf(order), available()]).toEqual([349.5, before])
  expect(callsOf(Pay.payUpdate)[0]?.body.get('bizType')).toBe('3')
})

test('an order on which a colleague has paid meanwhile is not paid again, but shown', async ({app, advance}) => {
  const order = partPaid('order')
  await app.start('buyer')
  await app.open('AllPay', {trdOrderId: ref, afterForm: true})
  await app.sees('¥600.00')
  pay(order, {amount: 200})
  await payByPassword(app, advance)
  await app.isOn('BuyOrderDetail')
  expect(callsOf(Pay.paymentAgain)).toEqual([])
})

test('an advance through 稠州银行 needs no code offline, and a refund has a page of its own', async ({
  app,
  advance,
}) => {
  const owed = owe('advance', {advance: 9000}, {paymentType: 5, sellerPayBankType: 2})
  const refund = owe('refund', {advance: 700})
  const contract = {payPageType: 8, conCode: String(ref), backBtn: '返回合同详情', backRouteName: 'Footer'} as const
  await app.start('buyer')
  await app.open('AllPay', {...contract, payer: 1})
  await app.button('支付').waitFor()
  // Over a dead line nothing goes out, and what was typed stays.
  dropNext(Pay.createAdancePayMent)
  await payOffline(app, advance, {amount: '3000'})
  await payByPassword(app, advance)
  await app.tap('返回合同详情')
  await app.isOn('Footer')
  expect(unpaidOf(owed)).toBe(6000)

  await app.open('OffLinePay', {...contract, payer: 2})
  await app.sees('您共需支付700.00元， 已支付0元')
  await expect(app.field('请输入支付金额')).toHaveCount(0)
  await sendPayment(app, advance, '发送交易方确认')
  await app.toast('请上传凭证')
  await payOffline(app, advance)
  await app.isOn('PayResult')
  expect(isSettled(refund)).toBe(true)
})

test('a failed payment says so, never looks finished and frees the app', async ({app, advance}) => {
  const fee = owe('poundFee', {charge: 60})
  const open = () => app.open('OnLinePay', {payPageType: 5, billId: ref})
  await app.start('buyer')
  await open()
  nextBankOrder('fails')
  await payByPassword(app, advance)
  await app.toast('支付失败')
  dropNext(Pay.payment)
  await payByPassword(app, advance)
  await app.isOn('Footer')
  expect(fee.payments).toEqual([])

  // The money has moved, but the page cannot know: it closes, and cannot be used to pay again.
  await open()
  for (let poll = 1; poll <= 6; poll++) dropNext(Pay.findCurrentPAResult)
  await payByPassword(app, advance, {inDoubt: true})
  await app.isOn('Footer')
  await app.seesNo('支付成功')
  await open()
  await app.toast('该款项已支付，请勿重复支付')
  await app.isOn('Footer')
  await app.isFree()
  expect(fee.payments).toHaveLength(1)
})

test('a bank that takes longer than a minute to decide locks nobody in', async ({app, advance}) => {
  owe('poundFee', {charge: 60})
  await app.start('buyer')
  await app.open('OnLinePay', {payPageType: 5, billId: ref})
  nextBankOrder('staysPending')
  await payByPassword(app, advance)
  await app.isOn('Footer')
  await app.open('OnLinePay', {payPageType: 5, billId: ref})
  await app.toast('该款项已支付，请勿重复支付')
})

test('who is refused the payment of an order just placed is led to it, and of a sign-up back to its lot', async ({
  app,
  advance,
}) => {
  async function order() {
    await app.open('TradingDetails', {id: inst.heavy})
    for (const step of ['立即购买', '确定']) await app.tap(step)
    await app.isOn('SubmitOrder')
    await app.settle()
    await app.tap('提交订单')
  }
  await app.start('buyer')
  failNext(Pay.payTrdOrder)
  await order()
  await app.isOn('BuyOrderDetail')

  // As who had to open an account first.
  await order()
  await app.button('支付').waitFor()
  await app.open('AboutUs')
  await app.tap('返回')
  await app.isOn('BuyOrderDetail')

  await order()
  await app.button('支付').waitFor()
  await app.open('LoginPage')
  await logIn(app, 'buyer')
  await app.isOn('BuyOrderDetail')

  await order()
  await app.isOn('AllPay')
  failNext(Pay.payment, '账户余额不足')
  await payByPassword(app, advance)
  await app.isOn('BuyOrderDetail')

  const signUp = owe('signUp', {bond: 20_000}, {paymentType: 3})
  await app.open('AuctionCenterDetails', {id: auc.toSignUp})
  await app.open('OnLinePay', {enterInfo: {...payInfoOf(signUp), payPageType: 2, aucId: auc.toSignUp}})
  failNext(Pay.payment, '账户余额不足')
  await payByPassword(app, advance)
  await app.isOn('AuctionCenterDetails')
})

test('a payment begun above the result of another neither takes its item nor ends on its success', async ({
  app,
  advance,
}) => {
  owe('advance', {advance: 9000})
  owe('order', {bond: 5000})
  await app.start('buyer')
  await app.open('AllPay', {
    payPageType: 8,
    payer: 1,
    conCode: String(ref),
    backBtn: '返回合同详情',
    backRouteName: 'AboutUs',
  })
  await payByPassword(app, advance, {amount: '3000'})
  await app.tap('返回合同详情')
  await app.isOn('AboutUs')

  await app.open('AllPay', {trdOrderId: ref})
  await app.sees('5,000.00')
  failNext(Pay.payment, '账户余额不足')
  await payByPassword(app, advance)
  await app.isOn('AboutUs')
})

test('the poll ends with its page', async ({app, advance}) => {
  owe('feeStatement', {fee: 90})
  await app.start('buyer')
  await app.open('OnLinePay', {payPageType: 11, accountId: ref})
  await typePayPassword(app)
  const answerPoll = hangNext(Pay.findCurrentPAResult)
  await app.button('支付').click()
  await expect.poll(() => callsOf(Pay.findCurrentPAResult)).toHaveLength(1)
  await app.open('Footer')
  answerPoll()
  await app.settle()
  await advance(10_000)
  await app.isFree()
  await app.isOn('Footer')
  expect(callsOf(Pay.findCurrentPAResult)).toHaveLength(1)
})

test('a bill that was paid on meanwhile is not paid again; opened anew it pays the rest', async ({app, advance}) => {
  const bill = owe('bill', {goods: 1000, fee: 20})
  const open = () => app.open('OnLineBillPay', {payPageType: 3, billId: ref, conNo: 'HT1'})
  await app.start('buyer')
  await open()
  await app.tap('服务费')
  await app.sees('1,020.00', '¥1,000.00', '平台交易服务费')
  pay(bill, {amount: 400})
  await payByPassword(app, advance)
  await app.toast('支付信息已更新,请重新打开支付页面进行支付')
  await app.isOn('Footer')

  await open()
  await app.sees('620.00', '您共需支付1,020.00元， 已支付400.00元')
  nextBankOrder('leavesNothingToPoll')
  await payByPassword(app, advance)
  await app.sees('支付成功', '返回提单详情')
  expect([isSettled(bill), callsOf(Pay.findCurrentPAResult)]).toEqual([true, []])
})

test('the remaining kinds load their own item and pay it', async ({app, advance}) => {
  const topUp = owe('feeTopUp', {fee: 15})
  const cases = [
    [owe('auctionDeposit', {bond: 11}), 'OnLinePay', {aucId: ref}],
    [owe('listingDeposit', {bond: 12}), 'OnLinePay', {payPageType: 7, instId: ref}],
    [owe('firstFee', {goods: 13}, {bizCode: String(ref)}), 'OnLinePay', {payPageType: 4, conCode: String(ref)}],
    [owe('delayPenalty', {charge: 14}), 'OnLinePay', {payPageType: 12, payer: 2, conId: ref}],
    [topUp, 'OnLinePay', {payPageType: 10, aucId: ref, payInfo: payInfoOf(topUp)}],
    [owe('purchaseFee', {fee: 16}), 'AllPay', {payPageType: 9, purId: ref}],
  ] as const
  await app.start('buyer')
  for (const [payable, route, params] of cases) {
    await app.open(route, params)
    await payByPassword(app, advance)
    await app.sees('支付成功')
    expect(isSettled(payable), payable.kind).toBe(true)
    await app.open('Footer')
  }
})

test('whoever has no fund account is told so before it pays from one, and led to the bank', async ({app}) => {
  const warning = '您的平安银行没有开户，请先开户在进行支付'
  Object.assign(memberNamed('buyer'), {spabAcc: 0, czcbAcc: 0})
  owe('auctionDeposit', {bond: 500})
  owe('order', {bond: 5000})
  await app.start('buyer')
  await app.open('OnLinePay', {aucId: ref})
  await app.sees(warning)
  await app.open('OffLinePay', {trdOrderId: ref})
  await app.sees('上传支付凭证')
  await app.seesNo(warning)
  await app.open('AllPay', {trdOrderId: ref})
  await app.sees(warning)
  await app.tap('前往开户')
  await app.isOn('BankCertification')
})
