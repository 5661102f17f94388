import {BillStatus} from '@/Service/records/bill'
import {shipBill} from '../../LocalPlatform/trade/bills'
import {bil} from '../../LocalPlatform/trade/seed'
import {payByPassword} from '../support/paying'
import {storedBill} from '../support/stored'
import {expect, test} from '../support/test'

test('a bill is paid before shipping, and passes inspection on the payment page with nothing left to pay', async ({
  app,
  advance,
}) => {
  const bill = storedBill(bil.toPay)
  async function payOnline() {
    await app.open('OnLineBillPay', {payPageType: 3, billId: bill.billId, conNo: bill.contract.conCode})
    await payByPassword(app, advance)
    await app.sees('支付成功')
    await app.open('Footer')
    await app.isOn('Footer')
  }
  await app.start('buyer')
  await payOnline()
  expect(bill.status).toBe(BillStatus.toShip)
  shipBill(bill, {billCount: bill.planCount})
  await payOnline()
  expect(bill.status).toBe(BillStatus.completed)
})
