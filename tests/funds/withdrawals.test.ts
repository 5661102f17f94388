/*
 * Follows withdrawals from the request through the main account's decision, the staff's review and
 * the SMS code, and covers refusals, splitting and lost answers. Sub-account and main account
 * belong to one enterprise, so both work on the same list and balance. Some tests act through the
 * app alone; others file or decide a withdrawal straight in the platform, as another phone would.
 * What counts in the end is the platform's list and balance, which show whether a sum went out
 * once, twice or not at all.
 */
import {CZBank} from '@/Service/endpoints/CZBank'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {Pay} from '@/Service/endpoints/Pay'
import {formatNum} from '@/Utils/format'
import {callsOf, failNext, hangNext, loseNext} from '../../LocalPlatform/core/faults'
import {
  applyForWithdrawal,
  exemptFromSms,
  reviewAsMainAccount,
  reviewWithdrawal,
  withdrawals,
} from '../../LocalPlatform/funds/withdrawals'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {balanceOf} from '../../LocalPlatform/money/accounts'
import {giveReason, passSms, submitCode, typePayPassword} from '../support/confirmations'
import {expect, test} from '../support/test'
import {accountCard, bankCode, reveal} from './steps'

/**
 * Selects by enterprise, so the cashier's withdrawals are included. As a function it can be polled
 * and gives the present list each time.
 */
const own = () => withdrawals.filter(({entId}) => entId === ent.rival)

test('a sub-account withdraws at 稠州银行, by way of the main account, the staff and the SMS code', async ({
  app,
  anotherPhone,
}) => {
  test.slow()
  const before = balanceOf(ent.rival, 2).totalAmount
  await app.start('cashier')
  await app.open('AccountList')
  await app.tap('切换到稠州银行')
  await app.button('出金', accountCard(app, '稠州银行')).click()
  await app.sees('稠州银行出金申请', '陈晓梅', '当前子账号总额(元)', '尾号1006')
  await expect(app.text('出金手续费(元)')).toBeInViewport({ratio: 1})
  await app.type('提款金额(元)', '100')
  await app.tap('出金')
  await passSms(app)
  await typePayPassword(app, '000000')
  await app.toast('支付密码输入错误')
  // A wrong password must leave no request behind, so the whole round of SMS code and password
  // starts again.
  expect(own()).toEqual([])

  await app.tap('出金')
  await passSms(app)
  // The answer is held back while the platform already has the request. Deleting a digit and
  // typing one completes the password again; this must not send a second withdrawal.
  const release = hangNext(Pay.realAmountSubmit)
  await typePayPassword(app)
  await expect.poll(own).toHaveLength(1)
  await app.page.keyboard.press('Backspace')
  await app.page.keyboard.press('0')
  release()
  await app.sees('出金申请提交成功', '¥100')
  // Status 4 waits for the main account. On an array toMatchObject also compares the length, so
  // this proves there is exactly one.
  expect(own()).toMatchObject([{tranAmount: 100, currentStatus: 4}])

  const main = await anotherPhone('rival')
  await main.open('CashList', {whichBank: '2'})
  await main.tap('待主账号审核')
  await main.sees('100元', '中国工商银行唐山丰南支行(尾号：1006)')
  await main.tap('同意')
  await main.toast('审核通过，待平台审核')
  await main.seesNo('同意')
  // The staff's review comes after the main account's consent; then the app offers the SMS
  // confirmation.
  reviewWithdrawal(own()[0]!)

  await app.open('AccountList')
  await app.button('明细', accountCard(app, '稠州银行')).click()
  await app.tap('短信确认')
  const code = await bankCode(app, memberNamed('rival').phone)
  // The request for the code has to name the sum and the holder it is meant for.
  expect(callsOf(Pay.sendChouZhouVerifySign)[0]?.body).toMatchObject({
    kvrBizType: '9',
    amount: 100,
    cardName: '邯郸金鼎铸造有限公司',
  })
  await submitCode(app, '000000')
  await app.toast('验证码无效')
  await submitCode(app, code)
  await app.sees('已提款')
  await app.seesNo('短信确认', '自动审核')
  // One call for the refused code and one for the right one.
  expect(callsOf(CZBank.czcbOutAmount)).toHaveLength(2)

  await app.open('AccountList')
  await reveal(app, '稠州银行')
  await app.sees(formatNum(before - 100))
  // The 100 have left the total and nothing stays frozen.
  expect(balanceOf(ent.rival, 2)).toMatchObject({totalAmount: before - 100, frzAmount: 0})
})

test('a refusal gives the sum back, and a refused switch goes back', async ({app}) => {
  const before = balanceOf(ent.rival, 1)
  applyForWithdrawal(memberNamed('cashier'), 5000, 1)
  await app.start('rival')
  await app.open('CashList', {whichBank: '1'})
  const automatic = app.page.getByRole('switch')
  // The switch must fall back when the setting fails, or it would show a rule the platform does
  // not follow.
  failNext(GoodsInst.setAutoCheck)
  await automatic.click()
  await app.toast('系统繁忙')
  await expect(automatic).not.toBeChecked()
  await automatic.click()
  await app.toast('设置成功')
  // With automatic review on, the cashier's request skips the main account and starts at 3. It is
  // made at bank 2, so the comparison of bank 1's balance below is not disturbed.
  expect(applyForWithdrawal(memberNamed('cashier'), 1, 2).currentStatus).toBe(3)

  await app.tap('待主账号审核')
  await app.tap('拒绝')
  await app.tap('确认')
  await app.toast('请填写拒绝原因后在提交')
  await giveReason(app, '暂缓出金')
  await app.toast('已拒绝出金')
  await app.sees('主账号驳回', '暂缓出金')
  expect(balanceOf(ent.rival, 1)).toEqual(before)
})

test('the sheet for a refusal makes way once another phone has decided, and not before', async ({app}) => {
  const withdrawal = applyForWithdrawal(memberNamed('cashier'), 5000, 1)
  await app.start('rival')
  await app.open('CashDetail', {id: withdrawal.id})
  await app.tap('拒绝')
  // A failed decision keeps the sheet and its reason. Once the platform says the request is
  // already decided, the sheet closes, as there is nothing left to refuse.
  failNext(Pay.approveRealAmount)
  await giveReason(app, '暂缓出金')
  await app.toast('系统繁忙')
  await app.settle()
  await expect(app.field('拒绝原因')).toHaveValue('暂缓出金')
  reviewAsMainAccount(withdrawal, 'rival')
  await app.tap('确认')
  await app.toast('该出金申请已处理')
  await app.seesNo('拒绝原因', '同意')

  await app.open('CashDetail', {id: applyForWithdrawal(memberNamed('cashier'), 100, 1).id})
  await app.tap('拒绝')
  // The refusal takes effect though its answer is lost, so the sheet must close and show the new
  // state.
  loseNext(Pay.approveRealAmount)
  await giveReason(app, '重复申请')
  await app.seesNo('拒绝原因', '同意')
  await app.sees('主账号驳回', '重复申请')
})

test("a main account withdraws a trader's large sum at 平安银行, which is split", async ({app}) => {
  // Spares this enterprise the SMS step, so the password follows directly on the request.
  exemptFromSms.push(ent.rival)
  await app.start('rival')
  await app.open('WithdrawalApplication', {whichBank: '1'})
  await app.sees('当前主账号总额(元)', '无')
  await app.seesNo(/出金手续费/)
  await app.tap('选择交易员账号')
  await app.tap('cashier')
  await app.sees('当前子账号总额(元)', '陈晓梅', '默认项目')
  await app.type('提款金额(元)', '1500000')
  await app.tap('出金')
  await app.sees(/当前时段限制大额出金/)
  await app.tap('确定')
  await typePayPassword(app)
  await app.isOn('WithdrawalSuccess')
  // 1500000 goes out as 1000000 and 500000. Requested by the main account itself, both start at 3
  // without its own review.
  expect(own()).toMatchObject([
    {tranAmount: 1_000_000, currentStatus: 3, trdAcctUsername: 'cashier'},
    {tranAmount: 500_000, currentStatus: 3},
  ])
})

test('a refused key leaves the sum, and after a lost answer it does not go out again unasked', async ({app}) => {
  exemptFromSms.push(ent.rival)
  await app.start('rival')
  await app.open('WithdrawalApplication', {whichBank: '2'})
  await app.type('提款金额(元)', '1000000')
  // The extra digit would make 10000001, just over the limit of ten million, so the key is refused
  // and 1000000 stays.
  await app.field('提款金额(元)').pressSequentially('1')
  await app.toast('每次出金申请不能大于1000万')
  await expect(app.field('提款金额(元)')).toHaveValue('1000000')

  loseNext(Pay.realAmountSubmit)
  await app.tap('出金')
  await typePayPassword(app)
  await app.isOn('CashList')
  await app.sees('出金列表', '1000000')

  await app.open('WithdrawalApplication', {whichBank: '2'})
  await app.type('提款金额(元)', '1000000')
  await app.tap('出金')
  await app.sees('上次提现可能已成功')
  await app.tap('先去核实')
  await app.isOn('CashList')
  // The second attempt stopped at the warning, so the platform still has one withdrawal.
  expect(own()).toMatchObject([{tranAmount: 1_000_000}])
})
