import {Order} from '@/Service/endpoints/Order'
import {minute} from '../../LocalPlatform/core/clock'
import {callsOf, dropNext} from '../../LocalPlatform/core/faults'
import {listingById} from '../../LocalPlatform/lots/listings'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {ent} from '../../LocalPlatform/members/seed'
import {listingDeal} from '../../LocalPlatform/trade/deals'
import {cancelOrder, placeOrder} from '../../LocalPlatform/trade/orders'
import {expect, test} from '../support/test'

test('what changed while the app was in the background is read on waking', async ({app, advance}) => {
  const order = placeOrder(listingDeal(listingById(inst.amountAdvance), ent.buyer, 10))
  const readings = () => callsOf(Order.getTrdOrderDetail).length
  await app.start('buyer')
  await app.open('BuyOrderDetail', {id: order.trdOrderId})
  await app.sees('立即支付')
  await app.awayDuring(() => advance(minute))
  await app.settle()
  expect(readings()).toBe(1)

  dropNext(Order.getTrdOrderDetail)
  await app.awayDuring(async () => {
    await advance(6 * minute)
    cancelOrder(order, '不再需要')
  })
  await expect.poll(readings).toBe(2)
  await app.sees('立即支付')
  await app.settle()
  await advance(3000)
  await app.seesNo('立即支付')
  expect(readings()).toBe(3)
})
