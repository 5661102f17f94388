/*
 * Checks the search box and its results: the remembered texts, paging, late answers, and what a
 * row shows and opens. Lots are added to the local platform's store or taken from its seed, then
 * looked up by a text or code that singles them out. Most checks read the rows through `matches`,
 * and the requests behind them through `searches` or `callsOf`. Faults are set before the action
 * that sends the request, and the clock is moved forward by hand.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Home} from '@/Service/endpoints/Home'
import {Search} from '@/Service/endpoints/Search'
import {clock, minute} from '../../LocalPlatform/core/clock'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {addAuction, auctionById} from '../../LocalPlatform/lots/auctions'
import {addListing} from '../../LocalPlatform/lots/listings'
import {addPurchase} from '../../LocalPlatform/lots/purchases'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {scrollUntil} from '../support/lists'
import {logIn} from '../support/login'
import {lotSearchBox} from '../support/lotCards'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

/**
 * Confined to the region of matches, so that links elsewhere on the screen, such as the
 * recommended goods, are not counted.
 */
const matches = (app: Phone) => app.page.getByRole('region', {name: '交易信息'}).getByRole('link')
const showResults = (app: Phone, gdsName: string) => app.open('Result', {item: {gdsName}})

/** The searches made, as "text page/size". The guests' feed has the same address, but no text. */
const searches = () =>
  callsOf(Search.bizInfo)
    .filter(({body}) => body.mixStr !== undefined)
    .map(({body, query}) => `${body.mixStr} ${query.get('page')}/${query.get('size')}`)

test('a typed search is remembered once, a tapped suggestion is not', async ({app}) => {
  await app.start(undefined, {stored: {searchData: ['q235']}})
  await app.open('Search')
  await app.type(lotSearchBox, ' ')
  await app.tap('搜索')
  await app.toast('请输入搜索内容')
  await app.isOn('Search')

  // 重废 has matches and Q235 has none; both are remembered all the same. The second 重废 checks that
  // a repeat adds nothing.
  for (const text of ['重废', 'Q235', '重废']) {
    await app.type(lotSearchBox, text)
    await app.tap('搜索')
    await app.sees('更多热销商品', text === '重废' ? '交易信息' : '暂无内容')
    await app.tap('返回')
  }
  await app.tap('废铜')
  await expect(app.field(lotSearchBox)).toHaveValue('废铜')
  await expect(matches(app).first()).toBeVisible()
  await app.tap('返回')
  await app.sees('最近搜索', '重废')
  // New texts go to the end, and the repeated 重废 keeps its place. Case counts, so q235 and Q235
  // stand side by side. The tapped 废铜 is missing.
  expect(await app.stored('searchData')).toEqual(['q235', '重废', 'Q235'])

  await app.tap('清空最近搜索')
  await app.seesNo('q235')
  // 废铜 is a suggestion and not part of the history, so clearing leaves it.
  await app.sees('废铜')
  await expect.poll(() => app.stored('searchData')).toEqual([])
})

test('matches come five at a time, also after an edit, and a failed page is asked again', async ({app}) => {
  // Seven lots make one full page of five and a second page of two, after which the button for
  // more must go.
  for (let count = 0; count < 7; count++) {
    addListing({goodsName: '中废', instPrice: 3000, instCount: 50, entName: '七件货场'})
  }
  await app.start('buyer')
  await app.open('Result', {item: {gdsName: '', production: '七件货场'}})
  await expect(matches(app)).toHaveCount(5)
  await expect(matches(app).first()).toContainText('3,000.00')

  failNext(Search.bizInfo)
  await app.tap('查看更多')
  await app.toast('系统繁忙')
  await app.tap('查看更多')
  await expect(matches(app)).toHaveCount(7)
  await app.seesNo('查看更多')

  await app.field(lotSearchBox).press('End')
  // Cuts 七件货场 to 七件货, a new text, so the rows start over at page one.
  await app.field(lotSearchBox).press('Backspace')
  await expect(matches(app)).toHaveCount(5)
  await app.tap('清空')
  await expect(app.field(lotSearchBox)).toHaveValue('')
  await app.tap('查看更多')
  await expect(matches(app)).toHaveCount(7)
  // The second page is asked for twice because the first request failed. Emptying the box sends no
  // search: the rows stay, and the next page still belongs to 七件货.
  expect(searches()).toEqual(['七件货场 1/5', '七件货场 2/5', '七件货场 2/5', '七件货 1/5', '七件货 2/5'])

  await scrollUntil(app, () => callsOf(Home.bizInfo).at(-1)?.query.get('page') === '2')
})

test('the answer to an earlier text stays out of the rows', async ({app}) => {
  await app.start('buyer')
  await showResults(app, '没有这种货')
  await app.sees('暂无内容')
  await app.seesNo('交易信息', '查看更多')

  const release = hangNext(Search.bizInfo)
  await app.type(lotSearchBox, '废铜')
  // The request for 废铜 has to be out before the text changes; otherwise the hang could catch the
  // later search instead.
  await expect.poll(searches).toContain('废铜 1/5')
  await app.type(lotSearchBox, auctionById(auc.bidding).aucCode)
  await expect(matches(app)).toHaveText([/重废.*明竞100吨.*基础价:¥3,300.00\/吨秒杀中距结束还有/])
  // Lets the answer for 废铜 arrive last. It must not replace or join the one row of the newer
  // search.
  release()
  await app.settle()
  await expect(matches(app)).toHaveCount(1)
  await app.isFree()
})

test("an auction's row follows its start and its end", async ({app, advance}) => {
  const beginsAt = clock.now() + 10 * minute
  // Runs from minute 10 to minute 20. The two jumps of 11 minutes land on minute 11, during the
  // auction, and on minute 22, after its end.
  const {aucCode} = addAuction({goodsName: '中废', unitPrice: 3000, beginsAt, endsAt: beginsAt + 10 * minute})
  await app.start()
  await showResults(app, aucCode)
  await expect(matches(app)).toContainText('即将开始')
  await expect(app.page.getByRole('timer')).toHaveCount(0)
  await advance(11 * minute)
  await expect(matches(app)).toContainText('秒杀中')
  await expect(app.page.getByRole('timer')).toBeVisible()
  await advance(11 * minute)
  await expect(matches(app)).toContainText('已结束')
  expect(callsOf(Home.bizInfo)).toEqual([])
})

test('an ordinary member who taps a hidden price is offered the premium membership', async ({app}) => {
  await app.start('ordinary')
  await showResults(app, auctionById(auc.bidding).aucCode)
  await app.text('????', matches(app)).click()
  await app.sees('成为高级会员可查看价格')
  await app.isOn('Result')
})

test('who signs in over the results sees the prices there', async ({app}) => {
  await app.start()
  await showResults(app, auctionById(auc.bidding).aucCode)
  await expect(matches(app)).toContainText('????')
  // The login opens on top of the results, which stay underneath and must show prices once the
  // member is back.
  await app.open('LoginPage')
  await logIn(app, 'buyer')
  await expect(matches(app)).toContainText('3,300.00')
})

test("a purchase request's row opens the request", async ({app}) => {
  const {purId, purCode} = addPurchase({goodsName: '中废', instPrice: 2900, instCount: 80})
  await app.start()
  await showResults(app, purCode)
  await app.sees('采购')
  await app.text('中废', matches(app)).click()
  await app.isOn('AskBuyDetails')
  // The parameter is called `instId` but carries the purchase's id. That no auction detail was
  // requested shows that the row was not taken for an auction.
  expect((await app.topRoute())?.params).toEqual({instId: purId})
  expect(callsOf(Anon.getAnnAuctionDetail)).toEqual([])
})
