/*
 * Checks the list of auctions: which tab a lot stands in as time passes, how filters combine, and
 * what a guest gets. Time is moved by hand on the platform's clock, and the tab tapped next shows
 * the lot in its new state. A filter is judged both by the cards and by the last request sent,
 * which `lastFilter` reads.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {clock, minute, second} from '../../LocalPlatform/core/clock'
import {callsOf} from '../../LocalPlatform/core/faults'
import {addAuction, auctionById, bids} from '../../LocalPlatform/lots/auctions'
import {goodsNamed} from '../../LocalPlatform/lots/catalogue'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {search} from '../support/lists'
import {lotCards, lotSearchBox} from '../support/lotCards'
import {expect, test} from '../support/test'

/**
 * Read anew at every call, as `expect.poll` needs, and undefined until a first list was asked for.
 */
const lastFilter = () => callsOf(Auction.getAuctionMobileList).at(-1)?.body

test('an auction moves through the tabs as its time passes', async ({app}) => {
  const beginsAt = clock.now() + 10 * minute
  const auction = addAuction({goodsName: '中废', unitPrice: 3000, beginsAt, endsAt: beginsAt + 10 * minute})
  await app.start('buyer')
  await app.open('AuctionCenter', {assetAuction: 2})
  // The auction's own code narrows the list to one card, which the one-element arrays below
  // demand.
  await search(app, lotSearchBox, auction.aucCode)
  await app.tab(/^即将开始/).click()
  await expect(lotCards(app)).toHaveText([/^即将开始.*开始¥3,000.00\/吨10吨起订 \| 0人围观 \| 天津市$/])
  await app.sees('没有更多了')

  clock.advance(10 * minute)
  await app.tab(/^秒杀中/).click()
  await expect(lotCards(app)).toHaveText([/^秒杀中.*结束/])

  // With this bid the auction ends sold, at status 9 with the rival as partner, while the seeded
  // one without a sale holds 8.
  bids.push({aucId: auction.aucId, entId: ent.rival, price: 3010, count: 100, madeAt: clock.now()})
  clock.advance(10 * minute + 10 * second)
  await app.tab(/^已结束/).click()
  await expect(lotCards(app)).toHaveText([/^已结束/])
  expect(auction).toMatchObject({status: 9, partners: [ent.rival]})
  expect([auc.unsold, auc.paused].map(aucId => auctionById(aucId).status)).toEqual([8, 19])
})

test('goods, place and tab combine, and each is dropped on its own', async ({app}) => {
  await app.start('buyer')
  await app.open('AuctionCenter', {assetAuction: 2})
  await app.tap('筛选')
  await app.tap('有色金属')
  await app.tap('再生铝锭')
  await app.tap('存货地')
  await app.tap('内蒙古自治区')
  await app.tab(/^秒杀中/).click()
  // The tab of running auctions asks for paused ones too: 19 is the status that `auc.paused` holds
  // in the test above.
  await expect.poll(lastFilter).toEqual({
    assetAucStatus: 2,
    status: '6,19',
    mixStr: '再生铝锭',
    goodsId: goodsNamed('再生铝锭').goodsId,
    marketAucStatus: 2,
    provinceCode: '150000',
  })
  await expect(lotCards(app)).toHaveText([/再生铝锭/])
  await expect(app.button('内蒙古')).toBeVisible()

  await app.tap('筛选')
  await app.type('请输入品名', '铜')
  await app.seesNo('黑色金属')
  await app.tap('紫铜管')
  await app.sees('暂无数据')
  await app.tap('清除紫铜管')
  await expect(app.field(lotSearchBox)).toHaveValue('')
  await expect.poll(lastFilter).toMatchObject({mixStr: '', goodsId: '', provinceCode: '150000', status: '6,19'})
})

test('a guest sees the asset auctions, without prices, and their own categories', async ({app}) => {
  await app.start()
  // Given as text, yet the request has to carry the number 1.
  await app.open('AuctionCenter', {assetAuction: '1'})
  await app.sees('资产秒杀', '闲置数控车床', '????')
  await app.seesNo('重废', /起订/)
  expect(callsOf(Anon.getAuctionCenterList).map(({body}) => body.assetAucStatus)).toContain(1)
  await app.tap('筛选')
  await app.sees('闲置设备', '生产设备')
  await app.seesNo('黑色金属')
})
