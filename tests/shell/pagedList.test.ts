/*
 * Drives a paged list in the browser and compares what it shows with the requests it sends. Each
 * case opens the list through openWithSignUps with a chosen number of sign-ups, then scrolls,
 * switches tabs or filters. The answers are steered by failNext and hangNext, which act on the
 * next call, so they have to be armed before the tap or scroll that sends it. Page numbers and
 * bodies are then read back from the recorded calls.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {clock, day, dayText} from '../../LocalPlatform/core/clock'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {addAuction, addSign} from '../../LocalPlatform/lots/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {listOf, pickDay, pullDown, rowsOf, scrollThrough, scrollUntil, search} from '../support/lists'
import {openWithSignUps} from '../support/signUps'
import {expect, test} from '../support/test'

const calls = () => callsOf(Auction.getBuyerSignList)
const pagesAsked = () => calls().map(({query}) => Number(query.get('page')))
const searchBox = '请输入秒杀单号'

test('a list grows to its end, each page once, and a pull-down starts it again', async ({app}) => {
  await openWithSignUps(app, 25)
  await app.tap('筛选')
  await app.tap('关闭')
  await app.type(searchBox, 'T0')
  await scrollThrough(app)
  await app.sees('秒杀单号:T25')
  // With 10 rows a page, 25 sign-ups fill three pages. T25 is reached although T0 stands in the
  // search box, so typing alone does not filter.
  expect(pagesAsked()).toEqual([1, 2, 3])

  await pullDown(app)
  // The pull-down puts the typed text in force: of T01 to T25, the codes containing T0 are T01 to
  // T09, hence 9 rows.
  await expect(rowsOf(app)).toHaveCount(9)
  await app.isOn('MyBid')
  expect(pagesAsked()).toEqual([1, 2, 3, 1])
})

test('a single jump to the end counts, also when it is made as the rows arrive', async ({app}) => {
  // As on a busy machine, where the list takes in its rows only after the scroll is over.
  await app.page.addInitScript(() => {
    // An init script runs before the page's own scripts, so this has to be added before the app is
    // opened.
    window.requestIdleCallback = work => window.setTimeout(work, 500)
  })
  await openWithSignUps(app, 25)
  await app.tap('已中标')
  await app.sees('暂无数据')
  await app.settle()
  await app.page.evaluate(() => {
    // Jumps to the end the moment a first row is in the document, then stops watching, so the list
    // gets one scroll and no second chance to notice it.
    const watcher = new MutationObserver(() => {
      const list = [...document.querySelectorAll('[role=list]')].at(-1)!
      if (!list.querySelector('[role=listitem]')) return
      list.scrollTop = list.scrollHeight
      watcher.disconnect()
    })
    watcher.observe(document.body, {childList: true, subtree: true})
  })
  await app.tap('全部')
  // The calls are the opening, the empty tab, the return to the full tab, and page 2 from the
  // single jump.
  await expect.poll(pagesAsked).toEqual([1, 1, 1, 2])
})

test('the answer to an older tab is dropped', async ({app}) => {
  await openWithSignUps(app, 15)
  const release = hangNext(Auction.getBuyerSignList)
  await scrollUntil(app, () => calls().length === 2)
  await app.tap('已中标')
  await app.sees('暂无数据')
  // Page 2 of the first tab arrives while the empty tab is shown. Had it been added, the row count
  // below would not be 0.
  release()
  await app.settle()
  await expect(rowsOf(app)).toHaveCount(0)
  await app.isFree()
})

test('a tab that failed is asked for again, and not the tab before it', async ({app}) => {
  await openWithSignUps(app, 3)
  failNext(Auction.getBuyerSignList)
  await app.tap('已中标')
  await app.tap('重新加载')
  await app.sees('暂无数据')
  // Compares the retry with the request that failed. A retry for the earlier tab would carry
  // another body.
  expect(calls().at(-1)?.body).toEqual(calls().at(-2)?.body)
})

test('a page that failed is asked again at the next end of the list, and not before', async ({app}) => {
  await openWithSignUps(app, 15)
  failNext(Auction.getBuyerSignList)
  await scrollUntil(app, () => calls().length === 2)
  await app.toast('系统繁忙')
  await app.settle()
  // Once everything has settled there is still one attempt at page 2, so the failure does not set
  // off a retry by itself.
  expect(pagesAsked()).toEqual([1, 2])

  // Leaves the end of the list, so that the next scroll reaches it anew.
  await listOf(app).evaluate(list => {
    list.scrollTop = 0
  })
  await app.settle()
  await scrollThrough(app)
  expect(pagesAsked()).toEqual([1, 2, 2])
})

test('coming back from a detail keeps the place and reads the rows shown, in a list that has moved on', async ({
  app,
}) => {
  await openWithSignUps(app, 25)
  await scrollThrough(app)
  await app.tap('秒杀单号:T24')
  await app.sees('合同约定')
  await app.settle()
  // Added while the detail covers the list, so the rows read on return differ from those read
  // before.
  const {aucId} = addAuction({aucCode: 'T26', goodsName: '重废', unitPrice: 3000})
  addSign(aucId, ent.buyer, {createdAt: clock.now()})
  await app.tap('返回')
  await app.settle()
  await expect(app.text('秒杀单号:T24')).toBeInViewport()
  // Three pages of 10 were loaded, and the return reads them as one page of 30. Reading just the
  // first 10 would lose the place at T24.
  expect(calls().at(-1)?.query.get('size')).toBe('30')
  await listOf(app).evaluate(list => {
    list.scrollTop = 0
  })
  await app.sees('秒杀单号:T26')
})

test('a drawer opens with the filter in force, which ends with its list', async ({app}) => {
  await openWithSignUps(app, 12)
  await search(app, searchBox, 'T0')
  await expect(rowsOf(app)).toHaveCount(9)
  await app.tap('筛选')
  await expect(app.field('秒杀编号')).toHaveValue('T0')
  await app.type('品名', '钢板')
  await app.tap('确定')
  await expect(rowsOf(app)).toHaveText([/T07/])

  await app.tap('筛选')
  await expect(app.field('品名')).toHaveValue('钢板')
  // A reset followed by closing is discarded: the list still shows T07 alone, and the reopened
  // drawer still holds the product name.
  await app.tap('重置')
  await app.tap('关闭')
  await expect(rowsOf(app)).toHaveText([/T07/])
  await app.tap('筛选')
  await expect(app.field('品名')).toHaveValue('钢板')
  await app.tap('确定')
  await app.isFree()

  await app.tap('返回')
  await app.open('MyBid')
  await app.sees('秒杀单号:T01')
  await app.tap('筛选')
  await expect(app.field('品名')).toHaveValue('')
})

test('a range of days is sent with its times, and cannot end before it starts', async ({app}) => {
  await openWithSignUps(app, 2)
  const tomorrow = dayText(clock.now() + day)
  await app.tap('筛选')
  await app.tap('开始日期')
  await pickDay(app, '2024-02-29')
  await app.tap('结束日期')
  await pickDay(app, '2024-02-29')
  await app.tap(/^结束日期/)
  // The start day itself was accepted as an end just before, so the limit is the day ahead of the
  // start.
  await expect(app.radio('2024-02-28')).toBeDisabled()
  await pickDay(app, tomorrow)
  await app.tap('确定')
  // The last day counts in full: the start is sent from midnight and the end up to 23:59:59.
  await expect
    .poll(() => calls().at(-1)?.body)
    .toMatchObject({beginTimeStart: '2024-02-29 00:00:00', beginTimeEnd: `${tomorrow} 23:59:59`})
})
