/*
 * Plays disputes through between a buyer and a seller: objections are raised, answered, reviewed,
 * paid, taken to arbitration and withdrawn. The tests act on phone screens, but import the local
 * platform's stores and functions as well, so they can prepare a state, take the part of someone
 * who has no screen here, and check what was stored or sent. Balances are watched from before the
 * first step, so that the sums at the end are differences. Faults and bank failures have to be
 * armed before the tap that runs into them.
 */
import {Breach} from '@/Service/endpoints/Breach'
import {Objection} from '@/Service/endpoints/Objection'
import {ObjectionKind} from '@/Service/records/contract'
import {Bank} from '@/Service/records/funds'
import {RetractStatus} from '@/Service/records/objection'
import {changed, troubled} from '../../LocalPlatform/changes/seed'
import {callsOf, loseNext} from '../../LocalPlatform/core/faults'
import {confirmationPeriod, decideBreach} from '../../LocalPlatform/disputes/breaches'
import {approveObjection} from '../../LocalPlatform/disputes/objections'
import {dis, ren} from '../../LocalPlatform/disputes/seed'
import {breaches, objections} from '../../LocalPlatform/disputes/store'
import {memberNamed} from '../../LocalPlatform/members/members'
import {payIn} from '../../LocalPlatform/money/accounts'
import {nextBankOrder} from '../../LocalPlatform/money/bank'
import {isOpen} from '../../LocalPlatform/trade/contracts'
import {billsOf} from '../../LocalPlatform/trade/store'
import {giveReason, passSms} from '../support/confirmations'
import {millsBreach, millsContract, watchBalances} from '../support/disputes'
import type {Phone} from '../support/Phone'
import {payByPassword, sendPayment} from '../support/paying'
import {expect, test} from '../support/test'

/**
 * Raises an objection as the mill against the first bill of its contract and returns the stored
 * record. On the way it tries to send without an amount and with one cent above the limit of
 * 1,000,000, so both refusals are covered wherever this helper is used.
 */
async function objectToLoad(app: Phone, amount: string) {
  const [bill] = billsOf(millsContract(changed.withLoad))
  await app.start('mill')
  await app.open('BuyBillDetail', {id: bill!.billId})
  await app.tap('更多')
  await app.tap('提出异议')
  await app.tap('发送交易方')
  await app.toast('赔付金额不得为空')
  await app.type('卖方支付买方', '1000000.01')
  await app.toast('赔偿款数不得大于100万')
  await app.type('卖方支付买方', amount)
  await app.type('请输入', ' 料型不符 ')
  // The reason is typed with a space at either end, yet the counter shows 4 rather than 6: the
  // outer spaces do not count.
  await app.sees('4/150', '支付平台异议服务费( 1% )')
  await app.tap('发送交易方')
  await passSms(app)
  await app.toast('已提交异议')
  // Matching against an array of one also fixes the number of calls, so the two refused attempts
  // sent nothing.
  expect(callsOf(Objection.addRestDisManage)).toMatchObject([
    {body: {dissentType: 1, endType: '3', breakPrice: amount}},
  ])
  // The newest objection stands last in the store. Reading it is sound only after the success
  // toast above, when the platform has stored it.
  return objections.at(-1)!
}

/**
 * Buyer and seller confirm a decision in the same way, so this takes whichever phone is to do it.
 */
async function confirmBreach(app: Phone) {
  await app.tap('确认处理结果')
  await passSms(app)
  await app.toast('确认成功')
}

test('an objection of 5000 on a bill is agreed and paid', async ({app, anotherPhone, advance}) => {
  const gains = watchBalances()
  const objection = await objectToLoad(app, '5000')

  const seller = await anotherPhone('yard')
  await seller.open('SaleObjectionList')
  await seller.button('处理').first().click()
  await seller.tap('同意')
  await passSms(seller)
  await seller.isOn('SaleObjectionList')
  // The same button in the list now leads to payment, because agreeing has moved the objection on.
  await seller.button('处理').first().click()
  await seller.tap('支付')
  // The failure hits one bank order. The first payment is refused, the second goes through, and
  // the balances below show that money moved once.
  nextBankOrder('fails')
  await payByPassword(seller, advance)
  await seller.toast('支付失败')
  await sendPayment(seller, advance)
  await seller.sees('已完成', '已支付赔付款5,000.00元')
  await seller.seesNo('支付')
  // The 1% fee comes out of what the buyer receives: 5000 × 0.01 = 50, and 5000 − 50 = 4950. The
  // three gains add up to zero.
  expect(gains()).toEqual([4950, -5000, 50])
  // Once paid, the objection no longer hangs on its bill.
  expect(objection.bill?.objection).toBeUndefined()
})

test('another is refused, arbitrated, confirmed by both, topped up and compensated', async ({
  app,
  anotherPhone,
  advance,
}) => {
  const gains = watchBalances()
  const objection = await objectToLoad(app, '20000')
  const seller = await anotherPhone('yard')
  await seller.open('SaleObjectionDetail', {id: objection.disManId})
  await seller.tap('拒绝')
  await passSms(seller)
  await seller.isOn('Footer')

  await app.open('BuyObjectionDetail', {id: objection.disManId})
  await app.tap('申请仲裁')
  await passSms(app)
  // A reason of blanks is turned down on the spot, and the form stays usable for a real one.
  await giveReason(app, '  ')
  await app.toast('请填写申请原因后在提交')
  await giveReason(app, '协商不成')
  await app.isOn('BuyBillDetail')

  // Applying for arbitration is what creates the breach, so the newest one can be fetched only
  // after the app has left the form.
  const breach = breaches.at(-1)!
  // Nobody in this test has a screen for deciding, so the decision is made directly on the
  // platform, for the full 20,000 that was asked.
  decideBreach(breach, 20_000)
  await app.open('BuyObjectionDetail', {id: objection.disManId})
  await app.tap('查看详情 >')
  await app.sees('协商不成', '20,000.00元（含600.00元服务费）')
  await confirmBreach(app)
  // One confirmation is not enough: the breach waits until the seller has confirmed too, and then
  // asks for payment.
  await app.sees('待对方确认')

  await seller.open('SaleBreachList')
  await seller.button('查看').first().click()
  await confirmBreach(seller)
  await seller.tap('缴纳保证金')
  await payByPassword(seller, advance)
  await seller.tap('返回违约详情')
  await seller.sees('已完成')
  // After arbitration the fee is 3% instead of 1%: 20,000 × 0.03 = 600, which leaves 19,400 for
  // the buyer.
  expect(gains()).toEqual([19_400, -20_000, 600])
  // Paying for the breach does not end the contract; trade under it goes on.
  expect(isOpen(objection.contract)).toBe(true)

  await app.open('BuyBreachList')
  await app.tap('收到赔付')
  await app.sees('服务费：600.00元')
  await app.button('查看').first().click()
  await app.sees('已赔付', '20,000.00', objection.disManNo)
})

test('an objection whose answer was lost is looked for in the list', async ({app}) => {
  const [bill] = billsOf(millsContract(changed.withLoad))
  await app.start('mill')
  await app.open('BuyContractObjection', {
    dissentType: ObjectionKind.inspection,
    dissentRelId: bill!.billId,
    conNo: bill!.contract.conCode,
  })
  await app.type('卖方支付买方', '5000')
  await app.type('请输入', '料型不符')
  // The call is lost on the way back, so the app sees a network error and cannot tell whether the
  // objection was stored.
  loseNext(Objection.addRestDisManage)
  await app.tap('发送交易方')
  await passSms(app)
  await app.toast(/网络连接失败/)
  // Waits until the app takes taps again; otherwise the second attempt could be swallowed.
  await app.isFree()
  await app.tap('发送交易方')
  await passSms(app)
  // Instead of sending blindly again, the app now offers to check first, and that leads to the
  // list.
  await app.tap('先去核实')
  await app.isOn('BuyObjectionList')
})

test('a decision that time confirms on screen no longer asks for it', async ({app, advance}) => {
  await app.start('mill')
  await app.open('BuyBreachDetail', {id: ren.decided})
  await app.sees('确认处理结果')
  // The screen is left untouched while the clock passes the whole period, so the page has to
  // notice the change by itself.
  await advance(confirmationPeriod)
  await app.sees('已完成')
  await app.seesNo('确认处理结果')
})

test('the buyer finds what it owes by the filter, and pays it from the only account that it has', async ({
  app,
  advance,
}) => {
  // The mill gets exactly the 800 that it will owe, in one bank, and the other account is taken
  // away. Both happen before the balances are watched, so the 800 paid in does not show among the
  // gains.
  payIn(troubled.mill, 800, Bank.chouzhou)
  memberNamed('mill').spabAcc = 0
  const gains = watchBalances()
  const cards = app.page.getByRole('listitem')
  await app.start('mill')
  await app.open('BuyObjectionList')
  await app.tap('筛选')
  await app.tap('买方违约')
  await app.tap('确定')
  await expect(cards).toHaveCount(2)
  await app.tap('处理')
  await app.sees('800元')
  await app.tap('支付')
  await app.sees('稠州银行')
  await payByPassword(app, advance)
  await app.sees('已完成', '已支付赔付款800.00元')
  // This time the buyer pays: 1% of 800 is 8, and the seller receives 792.
  expect(gains()).toEqual([-800, 792, 8])

  await app.tap('返回')
  // Still two cards after the way back: the filter has survived the payment, and the paid
  // objection still matches it.
  await expect(cards).toHaveCount(2)
  await app.type('请输入品名', '铜')
  await app.field('请输入品名').press('Enter')
  await app.sees('暂无数据')
  // The search by goods is added to the filter chosen earlier and does not replace it.
  expect(callsOf(Objection.getRestDisManagePage).at(-1)?.body).toMatchObject({goodsName: '铜', endType: 2})
})

test('breaches are searched and filtered; the other tab starts without either', async ({app}) => {
  const {renegeNo} = millsBreach(ren.decided)
  await app.start('yard')
  await app.open('SaleBreachList')
  await app.tap('筛选')
  await app.type('关联单号', 'YY')
  await app.tap('确定')
  await app.type('输入违约单号', renegeNo)
  await app.field('输入违约单号').press('Enter')
  await expect(app.page.getByRole('listitem')).toHaveCount(1)
  // The order number from the filter and the breach number from the search box go out in one
  // request.
  expect(callsOf(Breach.getBreachList).at(-1)?.body).toMatchObject({operatorRole: 2, renegeNo, bizCode: 'YY'})
  await app.tap('收到赔付')
  // The tap does not wait for the request, hence the poll. The array of one also proves that the
  // tab loaded once, with both conditions empty.
  await expect
    .poll(() => callsOf(Breach.getCompensateList))
    .toMatchObject([{body: {renegeRole: 2, compensateNo: '', bizCode: ''}}])
})

test("a trader's objection and a trader's answer wait for the auditor", async ({app, anotherPhone}) => {
  await app.start('reviewer')
  await app.open('SaleObjectionDetail', {id: dis.raisingInReview})
  await app.tap('审核')
  await app.sees('提出异议审核')
  await app.tap('同意')
  await app.sees('(待买方处理)')

  await app.open('SaleObjectionDetail', {id: dis.answerInReview})
  await app.tap('审核')
  await app.sees('异议处理审核', '核算员审核意见')
  await app.tap('拒绝')
  // A rejected answer returns to the trader, who may answer again below; that new answer waits for
  // review once more.
  await app.sees('审核驳回')

  const trader = await anotherPhone('closer')
  await trader.open('SaleObjectionDetail', {id: dis.answerInReview})
  await trader.tap('拒绝')
  await passSms(trader)
  await trader.sees('(待卖方审核)')
  // Three decisions are made in this test, but this endpoint is called just once.
  expect(callsOf(Objection.updateRestDisManageNew)).toHaveLength(1)
})

test('the question about a review makes way once another reviewer has answered it', async ({app}) => {
  await app.start('reviewer')
  await app.open('SaleObjectionDetail', {id: dis.raisingInReview})
  await app.tap('审核')
  await app.sees('提出异议审核')
  const objection = objections.find(({disManId}) => disManId === dis.raisingInReview)!
  // Another reviewer refuses directly on the platform while the question is still open on this
  // phone. The late approval must not overturn that: the app reloads, and the objection stays
  // closed.
  approveObjection(objection, memberNamed('yard'), 'raisingApproval', false)
  await app.tap('同意')
  await app.toast('内容已更新，请核对后再操作')
  await app.seesNo('提出异议审核', '审核')
  await app.sees('已关闭')
})

test('an objection and an arbitration are withdrawn; the step back spares a screen opened meanwhile', async ({
  app,
  advance,
}) => {
  await app.start('mill')
  await app.open('BuyObjectionList')
  // The tab carries its count in its label, so the name matches only if the count is 3, and the
  // list must then agree.
  await app.tab('仲裁中3').click()
  await expect(app.page.getByRole('listitem')).toHaveCount(3)
  await app.open('BuyObjectionDetail', {id: dis.onGoods})
  await app.tap('撤销异议')
  // The page and the popup both have a button of this name, so the search is limited to the popup.
  await app.button('撤销异议', app.popup).click()
  await app.toast('已撤销异议')

  await app.open('BuyObjectionDetail', {id: dis.inArbitration})
  await app.tap('撤销仲裁')
  await giveReason(app, '已和解')
  await app.toast('已发起撤销仲裁申请')
  // Leaves the detail page before its delayed step back is due. Moving the clock on and letting
  // the app settle gives that step its chance to go wrong; without them the check would pass too
  // early.
  await app.open('BuyBreachList')
  await advance(1500)
  await app.settle()
  await app.isOn('BuyBreachList')
  // Unlike an objection, an arbitration is not withdrawn at once: the breach only records that
  // this was asked for.
  expect(millsBreach(ren.pending).retractStatus).toBe(RetractStatus.asked)
})
