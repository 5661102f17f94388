/*
 * Checks what a member sees of the money: balances behind the payment password, records under
 * their tabs, and the cards of the two banks. Balances and standing are prepared straight in the
 * local platform, then the app is opened and its figures are compared with the platform's. Several
 * tests also look at the last query sent, since a list can look right while asking for the wrong
 * bank or account. Standing and rights that shape the first view are set before the app starts.
 */
import {Contact} from '@/Service/endpoints/Contact'
import {Pay} from '@/Service/endpoints/Pay'
import {formatNum} from '@/Utils/format'
import {callsOf} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {changeStanding} from '../../LocalPlatform/funds/holders'
import {applyForWithdrawal} from '../../LocalPlatform/funds/withdrawals'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {balanceOf, payIn} from '../../LocalPlatform/money/accounts'
import {payInfoOf} from '../../LocalPlatform/money/payInfo'
import {owe} from '../pay/owed'
import {typePayPassword} from '../support/confirmations'
import {rowsOf, scrollThrough} from '../support/lists'
import {payByPassword} from '../support/paying'
import {expect, test} from '../support/test'
import {accountCard, reveal} from './steps'

test('a payment shows in the balance behind the password, and in the records', async ({app, advance}) => {
  // The bond is frozen and the fee is spent: available money falls by 20300, while frozen money
  // grows by 20000.
  const signUp = owe('signUp', {bond: 20_000, fee: 300}, {paymentType: 3})
  const before = balanceOf(ent.buyer, 1)
  answerCodesAsTexts()
  await app.start('buyer')
  await app.open('AllPay', {enterInfo: {...payInfoOf(signUp), payPageType: 2, aucId: 1}})
  await payByPassword(app, advance)
  await app.open('Footer', {index: 4})
  await app.tap('资金账户')

  await app.button('查看金额', accountCard(app, '平安银行')).click()
  await typePayPassword(app, '000000')
  await app.toast('支付密码错误')
  await typePayPassword(app, '')
  await typePayPassword(app)
  await app.sees(formatNum(before.availableAmount - 20_300), formatNum(before.frzAmount + 20_000))
  // Three entries but two requests, for the wrong password and the right one; the empty entry
  // asked nothing.
  expect(callsOf(Contact.findAllAccountMoneyAndUserAccount)).toHaveLength(2)

  await app.tab('收支明细').click()
  await expect(rowsOf(app).first()).toContainText(/报名服务费.*-¥300/)
  await app.tab('冻结明细').click()
  await expect(rowsOf(app).first()).toContainText(/报名保证金.*¥20000/)

  await app.button('入金').click()
  await app.sees('平安银行唐山分行')
  await app.button('返回').last().click()
  await expect(rowsOf(app).first()).toContainText('报名保证金')
  // What was revealed was of that visit.
  await expect(app.button('查看金额', accountCard(app, '平安银行'))).toBeVisible()
  await app.seesNo(formatNum(before.availableAmount - 20_300))
})

test('who is to pay in without an account is led to the bank, and then reads where to', async ({app}) => {
  await app.start('entered')
  await app.open('Deposit')
  await app.sees('开通平安银行资金账户后才能入金')
  await app.tap('去签约')
  await app.isOn('BankCertification')
  // The bank's side changes while its page is open. Going back must therefore make the deposit
  // screen read the standing anew, or it would still ask for a signature.
  changeStanding(memberNamed('entered').entId, {spabAcc: 1})
  await app.tap('返回')
  await app.isOn('Deposit')
  await app.sees('平安银行唐山分行')
})

test('the other card has its own records, to their end, and its ledgers', async ({app}) => {
  // Each amount differs, so a row is known by its sum. The newest, 24, shows at once, while the
  // 3200000 is looked for after scrolling to the end.
  for (let amount = 1; amount <= 24; amount++) payIn(ent.rival, amount, 2)
  // The browser lets a page read the clipboard only with this permission, and the copied number is
  // read back below.
  await app.page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.start('rival')
  await app.open('AccountList')
  await app.tab('冻结明细').click()
  await app.tap('切换到稠州银行')
  await app.sees('¥24')
  await scrollThrough(app)
  await app.sees('¥3200000')

  await app.tap('查看账户')
  await typePayPassword(app)
  await app.tap('复制冻结账号(A2)')
  await app.toast('复制成功')
  expect(await app.page.evaluate(() => navigator.clipboard.readText())).toBe('1560201209000100602')
})

test("a sub-account's money is masked anew, and its records take the place of the member's", async ({app}) => {
  await app.start('rival')
  await app.open('AccountList')
  await reveal(app, '平安银行')
  await app.tap('切换用户')
  await app.tap('branch')
  await app.sees('¥260000')
  await expect(accountCard(app, '平安银行')).toContainText('branch')
  // Neither the member's records nor the revealed total may remain under the sub-account's name,
  // and the card must be masked again.
  await app.seesNo('¥8600000', '隐藏金额', formatNum(balanceOf(ent.rival, 1).totalAmount))
  await reveal(app, '平安银行')
  await app.sees('260,000.00')
  await app.button('明细', accountCard(app, '平安银行')).click()
  await app.sees('出金列表', '暂无数据')
  // The last query has to name the sub-account by its comCode; the empty list alone would not
  // prove that.
  expect(callsOf(Pay.findPayOutAccountInfoQuery).at(-1)?.body).toMatchObject({comCode: 'PC1172', bankType: 1})
  await app.button('返回').last().click()

  // At this bank the sub-account has no withdrawal button. Switching banks brings back the 3200000
  // record and a card that does have one.
  await expect(app.button('出金', accountCard(app, '平安银行'))).toHaveCount(0)
  await app.tap('切换到稠州银行')
  await app.sees('¥3200000')
  await expect(app.button('出金', accountCard(app, '稠州银行'))).toBeVisible()
})

test('the bank that is signed with stays the one shown, though its card moves to the front', async ({app}) => {
  // Unsigned at 平安银行 from the start, so its card is not the one shown first and has to be switched
  // to.
  Object.assign(memberNamed('rival'), {spabAcc: 0})
  await app.start('rival')
  await app.open('AccountList')
  await app.tap('切换到平安银行')
  await app.sees('暂无数据')
  await app.settle()
  await app.tap('去签约')
  const page = app.page.locator('iframe').filter({visible: true}).contentFrame()
  await page.getByRole('button', {name: '确认签约'}).click()
  await expect(page.getByText('签约成功')).toBeVisible()
  await app.tap('返回')
  await expect(accountCard(app, '平安银行')).toBeInViewport({ratio: 0.8})
  // The query may go out after the card has moved, so it is polled for. Here bankType is a text,
  // unlike the number in the pay-out query, and toMatchObject tells the two apart.
  await expect.poll(() => callsOf(Pay.findPayInAccountInfoQuery).at(-1)?.body).toMatchObject({bankType: '1'})
  await app.tap('切换到稠州银行')
  await expect(accountCard(app, '稠州银行')).toBeInViewport({ratio: 0.8})
})

test('a withdrawal that waits does not read as paid', async ({app}) => {
  applyForWithdrawal(memberNamed('rival'), 77, 1)
  await app.start('rival')
  await app.open('AccountList')
  await app.tab('出金记录').click()
  await expect(rowsOf(app).first()).toContainText(/待平台审核.*¥77/)
})

test('the first records are those of the first tab that the member may see', async ({app}) => {
  // With the rights to pay-in and pay-out records withheld, those tabs are gone and the list
  // starts with 收支明细. The hidden tab's query must not be sent either.
  memberNamed('buyer').withheld = [
    'fund:balPay:appFindPayInAccountInfoQuery',
    'fund:balPay:appFindPayOutAccountInfoQuery',
  ]
  await app.start('buyer')
  await app.open('AccountList')
  await app.sees('收支明细', '支出')
  await app.seesNo('入金记录', '明细')
  expect(callsOf(Pay.findPayInAccountInfoQuery)).toEqual([])
})
