import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {callsOf} from '../../LocalPlatform/core/faults'
import {auctionById} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {rowsOf, scrollThrough, search} from '../support/lists'
import {expect, test} from '../support/test'

test('notices page, are searched by number, and start anew with each tab', async ({app}) => {
  const {aucCode} = auctionById(auc.dealt)
  await app.start()
  await app.open('BiddingResult')
  await scrollThrough(app)
  await search(app, '请输入秒杀单号', aucCode)
  await expect(rowsOf(app)).toHaveText([/优质重废竞买公告/])

  await app.tap('结果公示')
  await expect(app.field('请输入秒杀单号')).toHaveValue('')
  await search(app, '请输入秒杀单号', aucCode)
  await expect(rowsOf(app)).toHaveText([/优质重废结果公告/])
  expect(callsOf(Anon.getTrdResultAnnPage).map(({body}) => body)).toEqual([{}, {aucCode}])
  await app.tap(`秒杀单号 ${aucCode}`)
  await app.isOn('WordWebView')
})

test('a question opens its formatted answer, and coming back asks nothing anew', async ({app}) => {
  await app.start()
  await app.open('Question')
  await app.tap('参加秒杀需要具备哪些条件？')
  await app.sees('主账号', '完成会员认证和入市签约')
  await app.tap('返回')
  await app.sees('秒杀前准备')
  expect(callsOf(Auction.qaList)).toHaveLength(1)
})

test('the result page gets its code encoded', async ({app}) => {
  await app.start()
  await app.open('ResultNews', {aucCode: 'JJ1&x=#2'})
  await expect(app.page.frameLocator('iframe').getByText('竞价编号 JJ1&x=#2')).toBeVisible()
})
