/*
 * Plays the review of sign-ups with offline margin between a buyer and a seller, often on two
 * phones at once. The buyer applies, the seller approves or rejects, and the buyer then bids or
 * reads the reason and applies again. Both phones work on the same platform data, so what one does
 * shows on the other at its next read. A last case checks how the review list is filtered.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {lettersOf} from '../../LocalPlatform/letters/letters'
import {auctionById, signOf} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {giveReason} from '../support/confirmations'
import {rowsOf} from '../support/lists'
import {expect, test} from '../support/test'
import {bidOneStep, leaveSheet, openAuction} from './steps'

test('an offline-margin sign-up is approved, and its member bids', async ({app, anotherPhone}) => {
  await openAuction(app, 'buyer', auc.offlineMargin)
  await app.tap('立即报名')
  await leaveSheet(app)
  await app.tap('确认并支付')
  await app.sees('报名申请已提交，待审核', '报名待审核')
  await app.tap('我知道了')
  await app.tap('返回')

  const seller = await anotherPhone('seller')
  await seller.open('SignConfirmList')
  // The tab's label ends in a count, so it is matched by pattern.
  await seller.tab(/^待审核\d+$/).click()
  await seller.tap(`秒杀单号:${auctionById(auc.offlineMargin).aucCode}`)
  await seller.sees('买方保证金： 按额度；买方5000元', '¥5000元', '联系人：王建国')
  await seller.tap('通过')
  await seller.toast('通过成功')
  await seller.sees('已通过')
  await seller.seesNo('驳回')
  await seller.tap('返回')
  await seller.settle()
  // The approved lot has left the list of those awaiting review by the time the seller is back.
  await seller.seesNo('废旧钢管')

  // The newest letter to the buyer links to the auction, with its id in the parameters.
  expect(lettersOf(ent.buyer)[0]?.phoneUrl).toBe(`AuctionCenterDetails?params={id:${auc.offlineMargin}}`)
  await app.open('AuctionCenterDetails', {id: auc.offlineMargin})
  await bidOneStep(app)
})

test('another is rejected; its member reads why and signs up again', async ({app, anotherPhone}) => {
  const id = signOf(auc.inReview, ent.buyer)!.signId
  const seller = await anotherPhone('seller')
  await seller.open('SignConfirmDetail', {id})
  // The first rejection fails, to see whether the reason typed for it survives.
  failNext(Auction.applyAuctionSign)
  await seller.tap('驳回')
  await giveReason(seller, '汇款户名不符', '确定')
  await seller.toast('系统繁忙')
  await seller.tap('驳回')
  // The six characters of the reason are still in the field after the failed attempt.
  await seller.sees('6/200')
  await expect(seller.field('驳回原因')).not.toHaveAttribute('enterkeyhint', 'done')
  // Enter adds a line break, which counts as the seventh character, and does not send the form.
  await seller.field('驳回原因').press('Enter')
  await seller.sees('7/200')
  await seller.tap('确定')
  await seller.toast('驳回成功')
  await seller.sees('已驳回', '汇款户名不符')

  await openAuction(app, 'buyer', auc.inReview)
  await app.tap('更多')
  await app.tap('驳回原因')
  await app.sees('汇款户名不符')
  await app.tap('我知道啦')
  // A rejected member may apply again, and the new application goes back to awaiting review.
  await app.tap('重新报名')
  await leaveSheet(app)
  await app.tap('确认并支付')
  await app.sees('报名待审核')

  // The id was read before the rejection. Opened by the buyer after the new application, it is
  // answered as a record that does not exist.
  await app.open('SignConfirmDetail', {id})
  await app.toast('报名记录不存在')
})

test('the review list is narrowed by tab and buyer', async ({app}) => {
  await app.start('seller')
  await app.open('SignConfirmList')
  await app.tap(/^已审核\d+$/)
  await app.sees('已通过', '已驳回')
  await app.tap('筛选')
  await app.type('买方会员名', '金鼎')
  await app.tap('确定')
  await app.settle()
  // Given an array, toHaveText checks the number of rows too, so exactly one must be left.
  await expect(rowsOf(app)).toHaveText([/买方会员:邯郸金鼎铸造有限公司/])
  // The buyer's name from the drawer is sent together with the states of the chosen tab, so
  // filtering does not leave the tab.
  expect(callsOf(Auction.getAuctionSignListForAllpy).at(-1)?.body).toMatchObject({
    entName: '金鼎',
    statusList: [2, 3],
    buyerDepositApplyStatus: [2, 3],
    buyerDepositType: 2,
  })
})
