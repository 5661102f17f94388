/*
 * Follows a single bill through its detail screen, from payment and shipment to inspection or
 * cancellation. A test picks a seeded bill or builds one with the trade steps, opens it as buyer
 * or seller, and compares the screen, the stored bill and the buyer's balance. Changes made
 * directly through the platform's helpers stand for things that happen elsewhere while the screen
 * is open, so the app has to notice them by itself. Lost connections and delayed answers check
 * that what was typed survives and that nothing is sent twice.
 */
import {Bill} from '@/Service/endpoints/Bill'
import {Contract} from '@/Service/endpoints/Contract'
import {Pay} from '@/Service/endpoints/Pay'
import {BillCancel, BillStatus} from '@/Service/records/bill'
import {ObjectionKind} from '@/Service/records/contract'
import {PaymentType} from '@/Service/records/lot'
import {sumMoney} from '@/Utils/decimal'
import {formatNum, yuan} from '@/Utils/format'
import {callsOf, dropNext, failNext, hangNext} from '../../../LocalPlatform/core/faults'
import {raiseObjection, withdrawObjection} from '../../../LocalPlatform/disputes/objections'
import {listingById} from '../../../LocalPlatform/lots/listings'
import {inst} from '../../../LocalPlatform/lots/seed/spot'
import {memberNamed} from '../../../LocalPlatform/members/members'
import {ent} from '../../../LocalPlatform/members/seed'
import {balanceOf} from '../../../LocalPlatform/money/accounts'
import {pay, payableOf} from '../../../LocalPlatform/money/payables'
import {cancelBill, reportWeighing} from '../../../LocalPlatform/trade/bills'
import {listingDeal} from '../../../LocalPlatform/trade/deals'
import {bil} from '../../../LocalPlatform/trade/seed'
import {agreePlan, contractOn, payAndShip, payBill, sendTruck} from '../../../LocalPlatform/trade/steps'
import {priceOf} from '../../../LocalPlatform/trade/sums'
import {
  chooseFromMore,
  confirmInspection,
  fillShipment,
  passInspection,
  payForBill,
  shipLoad,
} from '../../support/bills'
import {giveReason, passSms} from '../../support/confirmations'
import {driver} from '../../support/delivery'
import {storedBill} from '../../support/stored'
import {expect, test} from '../../support/test'
import {startOnBill} from './steps'

test('a bill is paid, shipped overweight and inspected, and the buyer has paid just what arrived', async ({
  app,
  anotherPhone,
  advance,
}) => {
  const bill = await startOnBill(app, 'buyer', bil.toPay)
  const before = balanceOf(ent.buyer).availableAmount
  // The buyer pays for 8 tonnes up front and 8.25 arrive. The inspection therefore collects the
  // price of 0.25 tonnes, and in the end the balance has fallen by the price of 8.25.
  const price = priceOf(bill.price, 8.25)
  await app.sees('待支付', '--')
  await app.seesNo('查看更多')
  await payForBill(app, advance)

  const seller = await anotherPhone('seller')
  await seller.open('SaleBillDetail', {id: bill.billId})
  await seller.sees('交易员', '¥0')
  await seller.seesNo('司机姓名')
  await shipLoad(seller, {count: '8.25'})
  await seller.sees('冀B45920 · 卡车', '8.25吨', yuan(price))
  await seller.seesNo('发货')

  await app.tap('返回')
  await app.open('BuyBillDetail', {id: bill.billId})
  await app.sees(`已支付货款${formatNum(bill.price * 8)}元，还需支付${formatNum(priceOf(bill.price, 0.25))}元`)
  await passInspection(app, advance)
  expect(balanceOf(ent.buyer).availableAmount).toBe(sumMoney([before, -price]))
  await app.seesNo('更多', '买方创建提单')
  await app.tap('查看更多')
  await app.sees('买方创建提单')
})

test('no SMS code is asked for an inspection that was passed on another phone', async ({app}) => {
  const bill = await startOnBill(app, 'buyer', bil.toInspect)
  await app.sees(/^已支付货款/)
  // The bill is paid behind the open screen, which still offers the inspection. The tap has to
  // find this out before a code is requested.
  payBill(bill)
  await app.tap('验货通过')
  await app.toast('提单状态已更新')
  await app.sees('已完成')
  await app.seesNo('发送验证码')
})

test('an objection bars the inspection while it is open, and no longer', async ({app}) => {
  const {contract} = storedBill(bil.toInspect)
  const grievance = {kind: ObjectionKind.inspection, relId: bil.toInspect, price: 100, words: '夹杂渣土'}
  const objection = raiseObjection(contract, memberNamed('buyer'), grievance)
  await startOnBill(app, 'buyer', bil.toInspect)
  await app.tap('验货通过')
  await app.toast('提单异议处理中，处理完成后才能验货')
  // The screen isn't reopened after the withdrawal, so the tap must ask for the objection's
  // present state instead of relying on what was loaded.
  withdrawObjection(objection, memberNamed('buyer'))
  await app.tap('验货通过')
  await app.sees('发送验证码')
})

test('a seller who delivers names truck and driver; a lost connection keeps the form, and it is sent once', async ({
  app,
}) => {
  const bill = await startOnBill(app, 'seller', bil.sellerDelivers)
  await app.type('实际发货量', '1000000.5')
  await app.toast('最大数值100万')
  // Quantities have three decimals. The fourth is cut off, so the price shown is that of 1.234.
  await app.type('实际发货量', '1.2345')
  await app.sees(yuan(priceOf(bill.price, 1.234)))
  await app.tap('发货')
  await app.toast('请输入车牌号')
  await fillShipment(app, {count: '1.2', plate: '津A88888', driver})

  dropNext(Bill.deliverCargo)
  await app.tap('发货')
  await app.toast(/网络连接失败/)
  // After the lost connection it is unclear whether the shipment arrived, so the app asks before
  // sending it again. The dropped request and one from this double click make the two counted
  // below.
  const answer = hangNext(Bill.deliverCargo)
  await app.button('发货').dblclick()
  await app.tap('仍要提交')
  answer()
  await app.sees('待验货', '津A88888 · 卡车')
  expect(callsOf(Bill.deliverCargo)).toHaveLength(2)
  expect(bill).toMatchObject({shippedCount: 1.2, driverName: driver.name, driverTele: driver.phone})
  // Fetched from within the page, where the image's address resolves as it does for the app. A
  // status of 200 shows that the picture was really stored.
  expect(await app.page.evaluate(async url => (await fetch(url)).status, bill.driverImage)).toBe(200)
})

test("the weighbridge's quantity is filled in and locked; a bill that cannot be had says so", async ({app}) => {
  // With `openEC` true the measured 7.985 can't be edited and is shipped as it stands. The next
  // test sets it to false, and there the seller may overwrite the figure.
  reportWeighing(bil.toShip, {countEC: 7.985, openEC: true, messageEC: '已过磅', carAbnormal: '2'})
  const bill = await startOnBill(app, 'seller', bil.toShip)
  await app.toast('已过磅')
  await expect(app.field('实际发货量')).toHaveValue('7.985')
  await expect(app.field('实际发货量')).not.toBeEditable()
  await app.tap('发货')
  await app.sees('未装车')
  expect(bill.shippedCount).toBe(7.985)

  await app.open('SaleBillDetail', {id: 1})
  await app.toast('提单不存在')
  await app.sees('加载失败')
})

test("a quantity that corrects the weighbridge's outlasts a look at another screen, and a failed return", async ({
  app,
}) => {
  reportWeighing(bil.toShip, {countEC: 7.985, openEC: false})
  const bill = await startOnBill(app, 'seller', bil.toShip)
  await expect(app.field('实际发货量')).toHaveValue('7.985')
  await app.type('实际发货量', '7.9')
  await chooseFromMore(app, '提出异议')
  await app.isOn('SaleContractObjection')
  // Returning loads the bill again, and that load fails. The 7.9 typed before must stay, neither
  // emptied nor put back to the measured 7.985.
  failNext(Bill.getRestSetBill)
  await app.tap('返回')
  await app.toast('系统繁忙')
  await app.isFree()
  await expect(app.field('实际发货量')).toHaveValue('7.9')
  await app.tap('发货')
  await app.sees('待验货')
  expect(bill.shippedCount).toBe(7.9)
})

test('a bill is cancelled with a reason, which outlives a lost connection but not its sheet', async ({app}) => {
  const bill = await startOnBill(app, 'buyer', bil.toShip)
  const before = balanceOf(ent.buyer).availableAmount
  await chooseFromMore(app, '取消提单')
  await app.type('取消原因', '写错了')
  // Closing the sheet discards the reason, which is why confirming the reopened sheet asks for
  // one.
  await app.tap('关闭')
  await chooseFromMore(app, '取消提单')
  await app.tap('确认')
  await app.toast('请输入取消提单原因')

  dropNext(Bill.buyerCancelSetBill)
  await giveReason(app, '车辆故障')
  await app.toast(/网络连接失败/)
  // The sheet is still open with its reason after the lost connection, so confirming is enough and
  // nothing is typed again.
  await app.tap('确认')
  await app.tap('仍要申请')
  await app.sees('已取消', '买方取消提单，原因：车辆故障')
  // The balance was read after the bill had been paid, so cancelling gives back the full planned
  // quantity at the bill's price.
  expect(balanceOf(ent.buyer).availableAmount).toBe(before + bill.price * bill.planCount)
})

test('the seller rejects a cancellation with a reason, and agrees to the next without one', async ({app}) => {
  const bill = await startOnBill(app, 'seller', bil.cancelAsked)
  await app.tap('处理')
  await app.sees('取消原因: 料型与约定不符')
  await app.tap('拒绝')
  await giveReason(app, '货已过磅')
  await app.seesNo('收到取消提单申请，等待确认中', '同意')
  expect(bill.cancel?.status).toBe(BillCancel.rejected)

  // The buyer asks a second time. The screen is left and opened again to pick up the new request.
  cancelBill(bill, '仍要取消')
  await app.tap('返回')
  await app.open('SaleBillDetail', {id: bill.billId})
  await app.tap('处理')
  await app.tap('拒绝')
  // This reason belongs to a refusal that is then given up. It must not travel with the agreement,
  // as the last check confirms.
  await app.type('取消原因', '再想想')
  await app.tap('关闭')
  await app.tap('同意')
  await app.sees('已取消')
  expect(callsOf(Bill.sellerCancelSetBill).map(({body}) => body.sellerRejectDesc)).toEqual(['货已过磅', ''])
})

test('under an advance the inspection passes by the SMS code alone, once the advance covers the load', async ({
  app,
}) => {
  const contract = agreePlan(contractOn(listingDeal(listingById(inst.ratioAdvance), ent.buyer, 40)))
  const bill = await startOnBill(app, 'buyer', payAndShip(sendTruck(contract, 40)).billId)
  // With this request failing, the inspection still runs as far as the platform, which refuses it
  // for want of payment. The second try gets the warning about the unpaid advance first, and may
  // go on regardless to the same refusal.
  failNext(Contract.getConListBuyer)
  await confirmInspection(app)
  await app.toast('请支付货款')
  await app.tap('验货通过')
  await app.sees('该合同的预付款尚未付清。已付款项不足以支付本提单时，无法通过验货。')
  await app.tap('继续验货')
  await passSms(app)
  await app.toast('请支付货款')

  // Once the advance is paid it covers the whole load of 40, and the same steps succeed without a
  // payment page.
  pay(payableOf('advance', contract.conCode)!)
  await confirmInspection(app)
  await app.toast('验货成功')
  await app.sees('已完成')
  expect(bill.status).toBe(BillStatus.completed)
})

test('a bill that was paid in full when it was issued needs no payment page', async ({app}) => {
  const bill = storedBill(bil.toShip)
  // The terms must change before `payAndShip` runs, so that the bill is paid under them.
  bill.contract.order.terms.paymentType = PaymentType.atBill
  await startOnBill(app, 'buyer', payAndShip(bill).billId)
  await confirmInspection(app)
  await app.toast('验货成功，货款释放中')
  await app.sees('已完成')
  expect(callsOf(Pay.paymentAgain)).toEqual([])
})
