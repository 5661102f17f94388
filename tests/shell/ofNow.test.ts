import {Auction} from '@/Service/endpoints/Auction'
import {Order} from '@/Service/endpoints/Order'
import {endAuctionIn} from '../../LocalPlatform/auctions/rivals'
import {clock, minute} from '../../LocalPlatform/core/clock'
import {callsOf, dropNext, hangNext} from '../../LocalPlatform/core/faults'
import {listingById} from '../../LocalPlatform/lots/listings'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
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
  await app.seesNo(/网络连接失败/)
  await app.settle()
  await advance(3000)
  await app.seesNo('立即支付')
  expect(readings()).toBe(3)
})

test('after midnight even a short absence is a return: the tasks are those of the new day', async ({app, advance}) => {
  const now = new Date(clock.now())
  await app.start('buyer')
  await advance(new Date(now).setHours(23, 58, 0, 0) - now.getTime())
  await app.tab('今日任务').click()
  await app.settle()
  const readings = () => callsOf(Auction.getTodayBuyer).length
  const before = readings()
  await app.awayDuring(() => advance(4 * minute))
  await expect.poll(readings).toBe(before + 1)
  const day = new Date(clock.now())
  await app.sees(new RegExp(`^${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`))
})

test("a phone whose clock is put right reads an auction's time left anew", async ({app}) => {
  endAuctionIn(auc.bidding, 50 * minute)
  await app.start('buyer')
  await app.open('AuctionCenterDetails', {id: auc.bidding})
  const left = app.page.getByRole('timer')
  await expect(left).toHaveText(/0天0:(49|50):/)
  // The count-down has ticked.
  await app.settle()
  await app.page.clock.setSystemTime(clock.now() - 2 * 60 * minute)
  await expect.poll(() => callsOf(Auction.getAuctionDetailBuyer).length).toBeGreaterThan(1)
  await expect(left).toHaveText(/0天0:(49|50):/)
})

test('while something only loads, the arrow, the back key and the tabs lead away, and nothing else works', async ({
  app,
}) => {
  const {page} = app
  const order = placeOrder(listingDeal(listingById(inst.amountAdvance), ent.buyer, 10))
  await app.start('buyer')
  const hang = async () => {
    const release = hangNext(Order.getTrdOrderDetail)
    await app.open('BuyOrderDetail', {id: order.trdOrderId})
    await expect(page.getByRole('status')).toBeVisible()
    return release
  }

  const first = await hang()
  await page.mouse.click(300, 23)
  await app.isOn('BuyOrderDetail')
  await page.mouse.click(22, 23)
  await app.isOn('Footer')
  first()

  const second = await hang()
  await page.keyboard.press('Escape')
  await app.isOn('Footer')
  second()

  const third = hangNext(Auction.getTodayBuyer)
  await app.tab('今日任务').click()
  await expect(page.getByRole('status')).toBeVisible()
  await page.mouse.click(340, 640)
  await expect(app.tab('我的')).toHaveAttribute('aria-selected', 'true')
  third()
})
