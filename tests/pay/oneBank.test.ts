// A member whose only account is at 稠州银行 buys, gets its money back, and sells.

import {Bank} from '@/Service/records/funds'
import {OrderStatus} from '@/Service/records/order'
import {listingById, listings} from '../../LocalPlatform/lots/listings'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {balanceOf} from '../../LocalPlatform/money/accounts'
import {pay, payableOf, unpaidOf} from '../../LocalPlatform/money/payables'
import {listingDeal} from '../../LocalPlatform/trade/deals'
import {orderPayableOf, placeOrder} from '../../LocalPlatform/trade/orders'
import {contractOn} from '../../LocalPlatform/trade/steps'
import {payByPassword, payBySms} from '../support/paying'
import {expect, test} from '../support/test'

const atChouzhou = () => balanceOf(ent.twinA, Bank.chouzhou)

test.beforeEach(async ({app}) => {
  memberNamed('huaxin').spabAcc = 0
  await app.start('huaxin')
})

test('it pays for an order, and has its money back when it cancels', async ({app, advance}) => {
  const [before, order] = [atChouzhou(), placeOrder(listingDeal(listingById(inst.amountAdvance), ent.twinA, 20))]
  await app.open('BuyOrderDetail', {id: order.trdOrderId})
  await app.tap('立即支付')
  await payByPassword(app, advance, {amount: '9000'})
  await expect.poll(() => order.status).toBe(OrderStatus.partlyPaid)
  expect(atChouzhou().totalAmount).toBe(before.totalAmount - 9000)

  await app.open('BuyOrderDetail', {id: order.trdOrderId})
  await app.tap('取消订单')
  await app.tap('继续取消')
  await app.toast('取消成功')
  expect(atChouzhou()).toEqual(before)
})

test('it pays the rest of an advance', async ({app, advance}) => {
  const {conCode, conId} = contractOn(listingDeal(listingById(inst.ratioAdvance), ent.twinA, 30))
  await app.open('AllPay', {payPageType: 8, payer: 1, conCode, conId})
  await app.sees('¥86,700.00', '¥26,010.00', '¥60,690.00', '稠州银行')
  await payBySms(app, advance)
  await expect.poll(() => unpaidOf(payableOf('advance', conCode)!)).toBe(0)
})

test('it gives the margin of a sale', async ({app}) => {
  const own = listings.find(lot => lot.entId === ent.twinA)!
  const order = placeOrder(listingDeal(own, ent.rival, own.instMincount))
  pay(orderPayableOf(order, 'buy')!)
  await app.open('SaleOrderDetail', {id: order.trdOrderId})
  await app.tap('补缴保证金')
  await expect.poll(() => order.status).toBe(OrderStatus.contracted)
})
