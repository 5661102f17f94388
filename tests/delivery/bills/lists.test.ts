/*
 * Checks the bill lists by what they show and by the filters they send. Expected rows come from
 * the stored bills, and the latest recorded request shows which range or filter is in force.
 * Requests follow a tap with some delay, so they are polled for rather than read once.
 */
import {Bill} from '@/Service/endpoints/Bill'
import {BillStatus} from '@/Service/records/bill'
import {day, dayText} from '../../../LocalPlatform/core/clock'
import {callsOf} from '../../../LocalPlatform/core/faults'
import {ent} from '../../../LocalPlatform/members/seed'
import {owesWeighingFee} from '../../../LocalPlatform/trade/bills'
import {bil} from '../../../LocalPlatform/trade/seed'
import {bills} from '../../../LocalPlatform/trade/store'
import {rowsOf} from '../../support/lists'
import type {Phone} from '../../support/Phone'
import {payByPassword} from '../../support/paying'
import {storedBill} from '../../support/stored'
import {expect, test} from '../../support/test'

/**
 * Undefined until the list has asked for the first time, which a poll simply tries again.
 */
const lastAsked = () => callsOf(Bill.getRestSetBillList).at(-1)?.body
const cardOf = (app: Phone, billId: number) => rowsOf(app).filter({hasText: storedBill(billId).billNo})

test('the buyer finds a bill under its tab and pays its weighing fee', async ({app, advance}) => {
  const toInspect = bills.filter(
    bill => bill.contract.order.buyer === ent.buyer && bill.status === BillStatus.toInspect,
  )
  await app.start('buyer')
  await app.open('BuyBillList')
  await app.tap(`待验货${toInspect.length}`)
  await expect(rowsOf(app)).toHaveCount(toInspect.length)
  await expect(cardOf(app, bil.cancelAsked)).toContainText('取消提单待处理')

  const card = cardOf(app, bil.weighingFeeDue)
  await app.button('支付磅费', card).click()
  await payByPassword(app, advance)
  await app.tap('返回提单列表')
  // Given as an array, the text must match the full set of buttons: 处理 is left alone and the fee's
  // button is gone.
  await expect(app.button(/.+/, card)).toHaveText(['处理'])
  expect(owesWeighingFee(storedBill(bil.weighingFeeDue))).toBe(false)
  await app.button('处理', card).click()
  await app.sees('验货通过', '买方已支付磅费')
})

test("today's range leaves the request with the switch, a change of tab or the drawer, and moves on at midnight", async ({
  app,
  advance,
}) => {
  await app.start('seller')
  await app.open('SaleBillList')
  const today = app.page.getByRole('switch', {name: '只看今日提单'})
  // Kept as functions so that each way runs in its own round. A click toggles the switch, so every
  // round relies on the one before having left it off.
  const waysOff = [() => today.click(), () => app.tap(/^已收货/), () => app.tap('筛选').then(() => app.tap('重置'))]
  for (const switchOff of waysOff) {
    await today.click()
    await expect.poll(lastAsked).toMatchObject({directionType: '1', startDate: `${dayText()} 00:00:00`})
    await expect(today).toBeChecked()
    await switchOff()
    await expect.poll(lastAsked).toMatchObject({startDate: '', endDate: ''})
    await expect(today).not.toBeChecked()
  }
  await today.click()
  await expect(today).toBeChecked()
  // A whole day passes while the app is in the background. `dayText()` is called again below and
  // gives the new date, so a range still set to the day before fails.
  await app.awayDuring(() => advance(day))
  await expect.poll(lastAsked).toMatchObject({startDate: `${dayText()} 00:00:00`})
  await expect(today).toBeChecked()
})

test('the seller narrows the list in the drawer and opens the bill to ship', async ({app}) => {
  await app.start('seller')
  await app.open('SaleBillList')
  await app.tap('筛选')
  await app.type('买方会员名', '恒泰')
  await app.type('提单号', storedBill(bil.sellerDelivers).billNo)
  await app.tap('卖家发货')
  await app.tap('确定')
  await expect(rowsOf(app)).toHaveCount(1)
  expect(lastAsked()).toMatchObject({entBuyName: '恒泰', distributionMode: 2, billObjectionType: ''})
  await app.tap('处理')
  await app.sees('请输入车牌号')

  await app.tap('返回')
  await app.tap('筛选')
  await app.tap('有异议')
  await app.tap('确定')
  await app.sees('暂无数据')
})
