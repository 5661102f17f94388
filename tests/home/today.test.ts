/*
 * Checks the 今日任务 tab: the day's auctions and deliveries, seen as buyer and as seller. Auctions,
 * contracts and trucks are made directly on the platform, and its clock is moved to let an auction
 * start and end. Recorded calls show when a list was fetched, for which side, and that nothing was
 * asked for behind another tab or without the right to it.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {AuctionStatus} from '@/Service/records/auction'
import {clock, day, hour, minute} from '../../LocalPlatform/core/clock'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {addAuction, addSign} from '../../LocalPlatform/lots/auctions'
import {addListing} from '../../LocalPlatform/lots/listings'
import {memberNamed} from '../../LocalPlatform/members/members'
import {addMember, ent} from '../../LocalPlatform/members/seed'
import {listingDeal} from '../../LocalPlatform/trade/deals'
import {agreePlan, contractOn, deliver, payAndShip, sendTruck} from '../../LocalPlatform/trade/steps'
import {rowsOf} from '../support/lists'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

/** A member without seeded trades, signed up for an auction that starts in ten minutes. */
function bidderAtTen() {
  // Moves the platform to ten o'clock on the following day. At 15:00 that is 19 hours ahead, so
  // the clock goes forward whatever the present hour. The fixed hour keeps both the start and the
  // later three hours within one day.
  clock.advance(new Date(clock.now() + day).setHours(10, 0, 0, 0) - clock.now())
  const {entId} = addMember({
    entId: 9001,
    username: 'bidder',
    entName: '保定长城物资',
    phone: '13900000000',
    about: '',
  })
  // The second auction starts a day later and must stay out of the list. The test expects exactly
  // one row.
  for (const beginsIn of [10 * minute, day]) {
    addSign(addAuction({goodsName: '紫铜管', unitPrice: 60000, beginsAt: clock.now() + beginsIn}).aucId, entId)
  }
}

test('a guest is asked to sign in at each visit, and can come back without', async ({app}) => {
  await app.start()
  await app.toTab('今日任务')
  await app.isOn('LoginPage')
  // As by swiping back; the login's own button leads to the home tab.
  await app.open('Footer')
  await app.sees('好货先秒 简单交易 安全交付', '我的秒杀')
  await app.settle()
  await app.isOn('Footer')
  // A guest who returns without signing in sees the page's heading, but no claim that the list is
  // empty.
  await app.seesNo('暂无数据')
  await app.toTab('资讯')
  await app.toTab('今日任务')
  await app.isOn('LoginPage')
})

test("the day's auction starts by itself, but is not reloaded behind another tab", async ({app, advance}) => {
  bidderAtTen()
  // The platform was just moved to the next day, so the page must be given the same time before it
  // starts, or the two would disagree about what today is.
  await app.page.clock.setSystemTime(clock.now())
  await app.start('bidder')
  await app.toTab('今日任务')
  // The last digit of the seconds is left open, because time goes on between setting the clock and
  // adding the auction.
  await expect(rowsOf(app)).toHaveText([/紫铜管.*即将开始.*10:10:0\d开始.*天津海河再生资源有限公司默认项目/])
  // Eleven minutes pass the start, which is ten minutes away, and the row has to change without a
  // tap.
  await advance(11 * minute)
  await app.sees('秒杀中')

  await app.toTab('资讯')
  await advance(3 * hour)
  await app.settle()
  // Two calls are the first load and the one at the start of the auction. Three hours behind
  // another tab add none, and the end is shown on coming back.
  expect(callsOf(Auction.getTodayBuyer)).toHaveLength(2)
  await app.toTab('今日任务')
  await app.sees('已结束')
  await app.tap('紫铜管')
  await app.sees('秒杀详情', '紫铜管')
  await app.tap('返回')
  await app.tap('天津海河再生资源有限公司')
  await app.sees('店铺详情', /^店铺公告：本店/)
})

test("the buyer's late answer does not show under the seller's tasks, and the side is kept", async ({app}) => {
  addSign(addAuction({goodsName: '紫铜管', unitPrice: 60000, status: AuctionStatus.bidding}).aucId, ent.ordinary)
  await app.start('ordinary')
  const release = hangNext(Auction.getTodayBuyer)
  await app.toTab('今日任务')
  // Makes sure the buyer's request has taken the hold before the side is changed.
  await expect.poll(() => callsOf(Auction.getTodayBuyer).length).toBe(1)
  // The loading pop-up covers the buttons.
  await app.text('卖家任务').dispatchEvent('click')
  await app.sees('暂无数据')
  // The buyer's answer now arrives while the seller's empty list is shown, and its auction must
  // not appear there.
  release()
  await app.settle()
  await app.seesNo('紫铜管')

  await app.tap('卖家任务')
  // Tapping the side already shown fetches it again. The third call, after a trip to another tab,
  // shows that the seller's side was still chosen.
  await expect.poll(() => callsOf(Auction.getTodaySaler).length).toBe(2)
  await app.toTab('资讯')
  await app.toTab('今日任务')
  await expect.poll(() => callsOf(Auction.getTodaySaler).length).toBe(3)
  await app.tap('买家任务')
  await app.sees('紫铜管')
})

test("a delivery shows its progress and today's bills to both sides", async ({app, anotherPhone}) => {
  const listing = addListing({goodsName: '中废', instPrice: 3000, instCount: 50})
  // The contract of 50 is split into plans of 30 and 20. Only the first truck is completed, with
  // 12.5 delivered against 12 planned; the second is shipped and then given an objection.
  const contract = agreePlan(contractOn(listingDeal(listing, ent.buyer, 50)), [30, 20])
  deliver(sendTruck(contract, 12, '冀A10001'), 12.5)
  payAndShip(sendTruck(contract, 10, '冀A10002')).objection = {disManId: 1, dissentType: 1}
  const cardOn = (phone: Phone) => rowsOf(phone).filter({hasText: `合同编号:${contract.conCode}`})

  await app.start('buyer')
  await app.toTab('今日任务')
  await app.tap('今日交收')
  await expect(cardOn(app)).toContainText(/中废2合同编号.*确认完成交收进度12.5\/ 50 吨今日提单/)
  await expect(cardOn(app)).toContainText('冀A10001已完成计划交收12吨，实际交收12.5吨冀A10002验货异议待验货')
  // Progress counts what was actually delivered: 12.5 of 50 is 25 percent.
  await expect(cardOn(app).getByRole('progressbar')).toHaveAttribute('aria-valuenow', '25')
  await cardOn(app).getByRole('link').first().click()
  await app.isOn('BuyContractDetail')
  await app.sees('合同详情页', `合同编号:${contract.conCode}`)

  const seller = await anotherPhone('seller')
  await seller.toTab('今日任务')
  await seller.tap('今日交收')
  await seller.settle()
  // The seller's phone opens on the buyer's tasks, where this contract has no card. It shows up
  // after changing sides.
  await expect(cardOn(seller)).toHaveCount(0)
  await seller.tap('卖家任务')
  await cardOn(seller).getByText('冀A10002').click()
  await seller.isOn('SaleContractDetail')
  await seller.sees('配送信息')
  await seller.sees('合同详情页', `合同编号:${contract.conCode}`)
})

test("a sub-account has the seller's tasks only, and only the lists of its rights", async ({app}) => {
  // Replaces the sub-account's rights with a single one, so the delivery list falls away.
  memberNamed('trader').rights = ['buy:myAssetAuction:getTodayAuction']
  await app.start('trader')
  await app.toTab('今日任务')
  await app.sees('卖家任务', '暂无数据')
  await app.seesNo('买家任务')
  await app.tap('今日交收')
  await app.settle()
  await app.seesNo('暂无数据')
  expect(callsOf(Auction.getTodaySaler)).toHaveLength(1)
  // The lists outside its rights are not even requested, so nothing depends on the platform
  // refusing them.
  expect([...callsOf(Auction.getTodayBuyer), ...callsOf(Auction.getAppletsTodaySettList)]).toEqual([])
})
