/*
 * Measures a live lot on an open page: first what the count-down changes by itself, then how soon
 * pushed bids are painted. The platform runs in this same process, so the test puts bids into its
 * store and pushes them directly. The page notes each painted price with its time, and
 * `pushToPaint` matches these notes with the times of sending. Both sides use `Date.now()`, as
 * `performance.now()` starts at a different moment in each.
 */
import {setTimeout as sleep} from 'node:timers/promises'
import type {Browser} from '@playwright/test'
import {nextPrice} from '../../LocalPlatform/auctions/bidding'
import {pushToAll} from '../../LocalPlatform/auctions/channel'
import {clock} from '../../LocalPlatform/core/clock'
import {auctionById, bids} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import type {Phone} from '../../tests/support/Phone'
import {newPhone, quantile} from './measure'

const aucId = auc.bidding
const shownBids = {page: 1, size: 200}

/** Straight into the store: a bid that is placed would push the usual short page too. */
function addBid() {
  const price = nextPrice(auctionById(aucId))
  bids.push({aucId, entId: ent.rival, price, count: 100, madeAt: clock.now()})
  return price
}

/** When each leading price was painted in the open record. */
declare const painted: {price: number; at: number}[]

/** From the platform's sending until the frame that shows that price, or a newer one, has been painted. */
async function pushToPaint(app: Phone) {
  // Fills the record to its full 200 bids before it is opened, so the first push already meets a
  // list of full length.
  for (let count = 0; count < shownBids.size; count++) addBid()
  await app.tap('查看全部')
  await app.popup.evaluate(record => {
    Object.assign(globalThis, {painted: []})
    new MutationObserver(() => {
      // Reads the first row: "¥3,050.00" gives 3050. Without a price the result is NaN, which
      // compares false with every price and so never counts as a paint.
      const shown = /¥([\d,]+\.\d\d)/.exec(record.querySelector('[role=listitem]')?.textContent ?? '')?.[1]
      const price = Number(shown?.replaceAll(',', ''))
      requestAnimationFrame(() => setTimeout(() => painted.push({price, at: Date.now()})))
    }).observe(record, {childList: true, characterData: true, subtree: true})
  })
  await app.settle()

  const inspector = await app.page.context().newCDPSession(app.page)
  // With `threadTicks` the figures tell processor time, not time passed.
  await inspector.send('Performance.enable', {timeDomain: 'threadTicks'})
  const sent = []
  const start = Date.now()
  for (let count = 1; count <= 200; count++) {
    sent.push({price: addBid(), at: Date.now()})
    pushToAll(auctionById(aucId), shownBids)
    // Waits until a moment reckoned from the start, so delays do not add up: push 20 is due after
    // 1000 ms, however long the earlier ones took. A push that is late is followed by the next
    // almost at once.
    await sleep(start + count * 50 - Date.now())
  }
  const {metrics} = await inspector.send('Performance.getMetrics')
  const busy = metrics.find(({name}) => name === 'TaskDuration')!.value * 1000
  // Gives the last pushes time to be painted before the notes are fetched.
  await sleep(1000)
  const paints = await app.page.evaluate(() => painted)
  await app.tap('关闭')

  // A price that was skipped counts as shown once a higher one is. If 3050 is sent at 0 ms, and
  // 3040 is painted at 30 and 3060 at 70, the delay is 70. A price that never appears gives
  // Infinity, which surfaces in the slowest figure. This relies on prices that rise with each bid.
  const delays = sent.map(({price, at}) => (paints.find(paint => paint.price >= price)?.at ?? Infinity) - at)
  const at = (share: number) => quantile(delays, share)
  return {
    'median, ms': at(0.5),
    '95 of 100, ms': at(0.95),
    'slowest, ms': at(1),
    'processor ms a push': Math.round(busy / sent.length),
  }
}

/** What changes on the page in two seconds without a push. */
function ticks(app: Phone) {
  return app.page.evaluate(async () => {
    const changes = {'inside the count-down': 0, elsewhere: 0}
    const watcher = new MutationObserver(records => {
      for (const {target} of records) {
        // The search starts at the parent because a changed text is a text node, which has no
        // `closest`.
        changes[target.parentElement?.closest('[role=timer]') ? 'inside the count-down' : 'elsewhere'] += 1
      }
    })
    watcher.observe(document.body, {childList: true, characterData: true, attributes: true, subtree: true})
    await new Promise(resolve => setTimeout(resolve, 2000))
    watcher.disconnect()
    return changes
  })
}

export async function benchLiveLot(browser: Browser) {
  const watcher = await newPhone(browser)
  await watcher.start('buyer')
  await watcher.open('AuctionCenterDetails', {id: aucId})
  await watcher.tap('关闭响应时间')
  await watcher.settle()
  console.log('Changes of the page while the count-down ticks (aim: none elsewhere)')
  console.table([await ticks(watcher)])
  console.log('A push until it is painted, at full speed, at 20 a second with 200 bids (aim: 50 ms for 95 of 100)')
  // Comes after the quiet two seconds, as its pushes would be counted as changes there.
  console.table([await pushToPaint(watcher)])
  await watcher.page.close()
}
