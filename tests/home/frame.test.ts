/*
 * Counts the recorded calls of four endpoints to tell which tab's data a tap fetches again. The
 * counts add up over the test, so each expected list shows both that one counter moved and that
 * the others stood still.
 */
import {Article} from '@/Service/endpoints/Article'
import {Auction} from '@/Service/endpoints/Auction'
import {Home} from '@/Service/endpoints/Home'
import {callsOf} from '../../LocalPlatform/core/faults'
import {sendLetter} from '../../LocalPlatform/letters/letters'
import {ent} from '../../LocalPlatform/members/seed'
import {expect, test} from '../support/test'

test('a tap on the tab that is shown reads it anew, and no other', async ({app}) => {
  const counts = () =>
    [
      callsOf(Auction.getAuctionMobileList),
      callsOf(Home.checkMarketEntryAgreementUpdateNotify),
      callsOf(Article.articleListPage),
      callsOf(Auction.getTodayBuyer),
    ].map(calls => calls.length)

  await app.start('buyer')
  await expect.poll(counts).toEqual([2, 1, 0, 0])
  await app.toTab('首页')
  await expect.poll(counts).toEqual([4, 2, 0, 0])

  await app.toTab('资讯')
  await app.tap('动态')
  await expect.poll(counts).toEqual([4, 2, 1, 0])
  await app.toTab('资讯')
  await expect.poll(counts).toEqual([4, 2, 2, 0])

  await app.toTab('今日任务')
  await expect.poll(counts).toEqual([4, 2, 2, 1])
  await app.toTab('今日任务')
  await expect.poll(counts).toEqual([4, 2, 2, 2])

  await app.toTab('消息')
  await app.sees('【竞拍提醒】')
  // Sent while the list is already on screen, so its title shows that the repeated tap refreshed
  // it. The last count then proves that none of the four endpoints was asked for this.
  sendLetter(ent.buyer, {title: '刚到的消息', content: '您好'})
  await app.toTab('消息')
  await app.sees('刚到的消息')
  expect(counts()).toEqual([4, 2, 2, 2])
})
