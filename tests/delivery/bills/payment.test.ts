/*
 * Covers the ways in which a buyer settles a bill at its inspection: by password, at 稠州银行 with 鸥券
 * and balance, by a transfer receipt across the banks, or by an advance that covers the load.
 * Tests start on a shipped bill, pass the SMS step and then meet whichever payment screen applies.
 * Payments and decisions made through the platform's helpers change the debt behind the app's
 * back. Faults hit single requests, to show that the buyer gets back to the bill and can finish
 * from there without paying twice.
 */
import {Bill} from '@/Service/endpoints/Bill'
import {CZBank} from '@/Service/endpoints/CZBank'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Pay} from '@/Service/endpoints/Pay'
import {BillStatus, goodsUnpaid, ReceiptReview} from '@/Service/records/bill'
import {Bank} from '@/Service/records/funds'
import {formatNum} from '@/Utils/format'
import {dayText} from '../../../LocalPlatform/core/clock'
import {callsOf, dropNext, failNext, hangNext, loseNext} from '../../../LocalPlatform/core/faults'
import {listingById} from '../../../LocalPlatform/lots/listings'
import {inst} from '../../../LocalPlatform/lots/seed/spot'
import {memberNamed} from '../../../LocalPlatform/members/members'
import {ent} from '../../../LocalPlatform/members/seed'
import {accountNoOf, balanceOf} from '../../../LocalPlatform/money/accounts'
import {nextBankOrder} from '../../../LocalPlatform/money/bank'
import {creditOf} from '../../../LocalPlatform/money/credit'
import {pay, payableOf} from '../../../LocalPlatform/money/payables'
import {cancelBill, chargeWeighingFee, goodsPayableOf, shipBill} from '../../../LocalPlatform/trade/bills'
import {listingDeal} from '../../../LocalPlatform/trade/deals'
import {bil} from '../../../LocalPlatform/trade/seed'
import {agreePlan, contractOn, sendTruck} from '../../../LocalPlatform/trade/steps'
import {shippedPriceOf} from '../../../LocalPlatform/trade/sums'
import {reviewReceipt} from '../../../LocalPlatform/trade/transferReceipts'
import {confirmInspection, passInspection} from '../../support/bills'
import {passSms, requestSmsCode, submitCode} from '../../support/confirmations'
import {addPhoto} from '../../support/files'
import {enterCode, projectCard} from '../../support/financing'
import type {Phone} from '../../support/Phone'
import {payByPassword, typeBankSms} from '../../support/paying'
import {expect, test} from '../../support/test'
import {startOnBill} from './steps'

/**
 * The two amounts together must make up what is due, for example 5000 in 鸥券 and the price less
 * 5000 from the balance, or 0 and 0 when an advance covers it.
 */
async function split(app: Phone, credit: number, balance: number) {
  await app.type('鸥券支付(元)', String(credit))
  await app.type('余额支付(元)', String(balance))
}

async function fillReceipt(app: Phone) {
  await app.type('买方转账账户名称', '唐山恒泰钢铁有限公司')
  await app.type('买方转账银行账号', accountNoOf(ent.buyer))
  await app.type('开户行', '工商银行唐山分行')
  await addPhoto(app, '上传回单')
  // The delete button appears once the photo is attached; submitting earlier would send the form
  // without it.
  await app.button('删除上传回单').waitFor()
}

// The literal types let `road` index `bil`. The fee is checked ahead of the three different
// payment roads, so it has to stop each of them.
for (const road of ['toInspect', 'acrossBanks', 'atChouzhou'] as const) {
  test(`an unpaid weighing fee stops the inspection before its SMS code: ${road}`, async ({app}) => {
    chargeWeighingFee(bil[road], 30)
    await startOnBill(app, 'buyer', bil[road])
    await app.tap('验货通过')
    await app.toast('请先支付磅费后再进行验货')
    await app.seesNo('发送验证码')
  })
}

test('the weighing fee is paid from the bill, which then passes its inspection', async ({app, advance}) => {
  await startOnBill(app, 'buyer', bil.weighingFeeDue)
  await app.tap('支付磅费')
  await payByPassword(app, advance)
  await app.tap('返回提单详情')
  await app.isOn('BuyBillDetail')
  await app.seesNo('支付磅费')
  await passInspection(app, advance)
})

test('who has no fund account passes goods that are paid offline', async ({app, advance}) => {
  const deal = listingDeal(listingById(inst.nothingDue), ent.buyer, 10)
  const bill = sendTruck(agreePlan(contractOn(deal)), 10)
  shipBill(bill, {billCount: 10})
  // Both accounts are removed before the app starts, so it loads a member without any. As nothing
  // is due for these goods, the inspection must not ask for an account.
  Object.assign(memberNamed('buyer'), {spabAcc: 0, czcbAcc: 0})
  await startOnBill(app, 'buyer', bill.billId)
  await passInspection(app, advance)
})

test('a connection lost while confirming the SMS code or paying leads back to the bill, and the next try finishes', async ({
  app,
  advance,
}) => {
  const bill = await startOnBill(app, 'buyer', bil.toInspect)
  await app.tap('验货通过')
  const code = await requestSmsCode(app)
  dropNext(MemberInfo.verificationBusinessSmsMessage)
  await submitCode(app, code)
  await app.toast(/网络连接失败/)
  // The code is still filled in after the lost connection, so it is confirmed again without asking
  // for a new one.
  await app.tap('确定')

  dropNext(Pay.paymentAgain)
  await payByPassword(app, advance)
  await app.isOn('BuyBillDetail')
  // The dropped payment never took effect, so the bill still awaits its inspection. The app can't
  // know that, hence the next payment is made with `inDoubt`.
  expect(bill.status).toBe(BillStatus.toInspect)
  await confirmInspection(app)
  await payByPassword(app, advance, {inDoubt: true})
  await app.tap('返回提单详情')
  await app.sees('已完成')
})

test('at 稠州银行 a prepaid load passes its inspection with nothing to pay, once the advance covers it', async ({
  app,
}) => {
  const deal = listingDeal(listingById(inst.ratioAdvance), ent.buyer, 40)
  const contract = agreePlan(contractOn(deal, {buyerBank: Bank.chouzhou}))
  const bill = sendTruck(contract, 40)
  shipBill(bill, {billCount: 40})
  await startOnBill(app, 'buyer', bill.billId)
  await app.tap('验货通过')
  await app.tap('继续验货')
  await passSms(app)
  await app.sees('卖方线下收款账号信息')
  // Nothing is due for the load itself, so both amounts are zero. The platform still refuses,
  // because the advance that should cover it is unpaid.
  await split(app, 0, 0)
  await typeBankSms(app)
  await app.tap('立即支付')
  await app.toast('请支付货款')
  // The advance is paid while the payment screen stays open, and the same form then goes through
  // without being filled in again.
  pay(payableOf('advance', contract.conCode)!)
  await app.tap('立即支付')
  await app.sees('已完成')
})

test('at 稠州银行 the goods are paid partly with 鸥券, which is then repaid; a lost answer leads back to the bill', async ({
  app,
}) => {
  const bill = await startOnBill(app, 'buyer', bil.atChouzhou)
  const [price, credit] = [shippedPriceOf(bill), creditOf(ent.buyer)]
  const before = balanceOf(ent.buyer, Bank.chouzhou).availableAmount
  await confirmInspection(app)
  await app.sees('提单支付', formatNum(price), formatNum(credit), formatNum(before), '138*****001')
  await app.seesNo('卖方线下收款账号信息')
  // One cent more than the credit available. The field falls back to 0 instead of keeping an
  // amount that can't be paid.
  await app.type('鸥券支付(元)', String(credit + 0.01))
  await app.toast('鸥券支付金额不能大于可用鸥券')
  await expect(app.field('鸥券支付(元)')).toHaveValue('0')

  await split(app, 5000, price - 5000)
  await typeBankSms(app)
  // Unlike a dropped request, this one is carried out and just its answer is lost. The bill it
  // leads back to is therefore already completed.
  loseNext(Pay.payment)
  await app.tap('立即支付')
  await app.isOn('BuyBillDetail')
  await app.sees('已完成')
  expect(creditOf(ent.buyer)).toBe(credit - 5000)
  // The balance pays the price less the 5000 covered by 鸥券. With a price of 20,000 it would fall
  // by 15,000.
  expect(balanceOf(ent.buyer, Bank.chouzhou).availableAmount).toBe(before - price + 5000)

  await app.open('ApplyFinancingList')
  await app.button('项目还款', projectCard(app, '提单货款')).click()
  await app.type('本次还款本金(元)', '5000')
  await app.field('本次还款本金(元)').blur()
  // The amount to pay is the 5000 of principal with 0.83 on top. The principal alone counts
  // towards the credit, which ends up exactly where it began.
  await app.sees('5000.83')
  await app.type('支付密码', '135790')
  await enterCode(app, '13800000001', '验证码')
  await app.tap('提交')
  await app.sees('已还款')
  expect(creditOf(ent.buyer)).toBe(credit)
})

test('a failed payment says so; after a payment from elsewhere the rest goes as a later instalment', async ({app}) => {
  const bill = await startOnBill(app, 'buyer', bil.atChouzhou)
  const price = shippedPriceOf(bill)
  await confirmInspection(app)
  await split(app, 0, price)
  await typeBankSms(app)
  // The bank turns down the order after it was submitted, so the screen must report that and stay
  // usable.
  nextBankOrder('fails')
  await app.tap('立即支付')
  await app.toast('支付失败，请重新提交')

  // 1000 is paid from elsewhere, so the open screen holds a price that is too high. It must refuse
  // to pay and send the buyer back to load the remainder.
  pay(goodsPayableOf(bill)!, {amount: 1000, bankType: Bank.chouzhou})
  await app.tap('立即支付')
  await app.toast('支付信息已更新,请重新打开支付页面进行支付')
  await app.tap('返回')
  await confirmInspection(app)
  await app.sees(formatNum(price - 1000))
  await split(app, 0, price - 1000)
  await typeBankSms(app)
  await app.tap('立即支付')
  await app.sees('已完成')
  // Matching an array also checks its length: the later instalment is the one request made here,
  // and it carries the price less 1000.
  expect(callsOf(Pay.paymentAgain)).toMatchObject([{body: {mergeFlag: 0, currentPayAmount: String(price - 1000)}}])
})

test('across the banks a receipt is sent once, awaits its review, and is handed in anew when refused', async ({
  app,
}) => {
  const bill = await startOnBill(app, 'buyer', bil.acrossBanks)
  await confirmInspection(app)
  await app.sees('线下支付', dayText())
  await fillReceipt(app)
  // Without its photo the receipt must be refused, even though the other fields are filled in.
  await app.tap('删除上传回单')
  await app.tap('确定')
  await app.toast('请选择上传回单')
  await fillReceipt(app)

  dropNext(CZBank.confirmCargoCzcb)
  await app.tap('确定')
  await app.isOn('BuyBillDetail')
  await confirmInspection(app)
  await fillReceipt(app)
  // The dropped attempt and one request from the double click make two; a third would hand in the
  // receipt twice.
  const answer = hangNext(CZBank.confirmCargoCzcb)
  await app.button('确定').dblclick()
  answer()
  await app.toast('转账回单已提交，请等待平台审核')
  await app.isOn('BuyBillDetail')
  expect(callsOf(CZBank.confirmCargoCzcb)).toHaveLength(2)
  await app.sees('支付待审核')
  await app.tap('验货通过')
  await app.toast('支付待审核...')
  // Wrapped in a function so that `expect` can catch the error. A bill can't be cancelled while a
  // decision on its receipt is pending.
  expect(() => cancelBill(bill)).toThrow('转账回单审核中，不可取消')

  reviewReceipt(bill.billId, false)
  await app.open('BuyContractDetail', {conId: bill.contract.conId})
  await app.tap('交收')
  await app.sees('不再提示')
  await app.tap('关闭')
  await app.tap('重新支付')
  await fillReceipt(app)
  await app.tap('确定')
  await app.toast('转账回单已提交，请等待平台审核')
  reviewReceipt(bill.billId, true)
  expect(bill).toMatchObject({status: BillStatus.completed, czOfflineStatus: ReceiptReview.passed})
})

test('across the banks who has paid in advance passes by the SMS code, or by a receipt where the platform insists on one', async ({
  app,
}) => {
  // The seller's bank is set on a copy of the deal before the contract is made from it. The two
  // loads of 20 share one advance for 40.
  const deal = {...listingDeal(listingById(inst.ratioAdvance), ent.buyer, 40), sellerBank: Bank.chouzhou}
  const contract = agreePlan(contractOn(deal))
  const [first, second] = [sendTruck(contract, 20), sendTruck(contract, 20)]
  for (const bill of [first, second]) shipBill(bill, {billCount: 20})
  await startOnBill(app, 'buyer', first.billId)
  await app.tap('验货通过')
  await app.tap('继续验货')
  await passSms(app)
  await app.toast('请支付货款')
  await app.isOn('BuyBillDetail')

  // Who can't see what of the advance is due isn't told to transfer the price instead.
  const {withheld} = memberNamed('buyer')
  // `withheld` is the member's own array, so the push takes the permission away on the platform
  // too. The app is started again to load it, and the `pop` below gives it back.
  withheld.push('buy:contractManager:getBuyV2ConDetail')
  await app.start('buyer')
  await app.open('BuyBillDetail', {id: first.billId})
  await confirmInspection(app)
  await app.toast('请支付货款')
  // Waits for everything to finish before looking, as a late move to the transfer screen would
  // otherwise go unnoticed.
  await app.settle()
  await app.isOn('BuyBillDetail')
  withheld.pop()

  pay(payableOf('advance', contract.conCode)!)
  await app.start('buyer')
  await app.open('BuyBillDetail', {id: first.billId})
  await confirmInspection(app)
  await app.toast('验货成功')
  await app.sees('已完成')

  await app.open('BuyBillDetail', {id: second.billId})
  // The advance is paid by now, so the refusal has to be forced. With this error code the app goes
  // on to the transfer screen instead of stopping at the bill.
  failNext(Bill.confirmCargo, '请支付货款', {errorCode: goodsUnpaid})
  await confirmInspection(app)
  await app.isOn('PriceDown')
  await fillReceipt(app)
  await app.tap('确定')
  await app.sees('支付待审核')
  await app.tap('验货通过')
  await app.toast('支付待审核...')
  reviewReceipt(second.billId, true)
  expect(second.status).toBe(BillStatus.completed)
})
