/*
 * Shows whether memory stays level while lots are opened and left again, and while a list grows to
 * hundreds of rows. One page lives through the whole measurement, so whatever the app fails to let
 * go adds up in it. `heldBy` takes each reading from a heap snapshot, the browser's counters, the
 * page itself and the platform's list of watchers.
 */
import {setTimeout as sleep} from 'node:timers/promises'
import type {Browser, CDPSession} from '@playwright/test'
import {Auction} from '@/Service/endpoints/Auction'
import {AuctionOf} from '@/Service/records/auction'
import {watchersOf} from '../../LocalPlatform/auctions/watchers'
import {callsOf} from '../../LocalPlatform/core/faults'
import {addAuction} from '../../LocalPlatform/lots/auctions'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {scrollToEnd} from '../../tests/support/lists'
import type {Phone} from '../../tests/support/Phone'
import {newPhone} from './measure'

/** Code grows for a while as the engine optimises it, so it stands apart from what the app holds on to. */
async function heapOf(inspector: CDPSession) {
  // The console keeps what was logged for as long as an inspector is attached.
  await inspector.send('Runtime.discardConsoleEntries')
  // The snapshot arrives as pieces of one JSON text, which can be parsed only after the command
  // has finished. The listener must be there before the command is sent.
  const chunks: string[] = []
  inspector.on('HeapProfiler.addHeapSnapshotChunk', ({chunk}) => chunks.push(chunk))
  await inspector.send('HeapProfiler.takeHeapSnapshot')
  const {snapshot, nodes} = JSON.parse(chunks.join(''))
  const {node_fields: fields, node_types: types} = snapshot.meta
  const bytes = {data: 0, code: 0}
  // `nodes` is one flat list of numbers with `fields.length` of them for each node. With 7 fields,
  // the third node starts at 14. The type is itself a number, an index into the names in
  // `types[0]`.
  for (let node = 0; node < nodes.length; node += fields.length) {
    const type = types[0][nodes[node + fields.indexOf('type')]]
    if (type !== 'native') bytes[type === 'code' ? 'code' : 'data'] += nodes[node + fields.indexOf('self_size')]
  }
  return {'data, kB': Math.round(bytes.data / 1000), 'compiled code, kB': Math.round(bytes.code / 1000)}
}

async function heldBy({page}: Phone) {
  await sleep(2000)
  const inspector = await page.context().newCDPSession(page)
  // Goes first because taking a snapshot collects garbage, so the counters below leave out what
  // was merely waiting for it.
  const heap = await heapOf(inspector)
  const {nodes, jsEventListeners: listeners} = await inspector.send('Memory.getDOMCounters')
  // `nodes` also counts those of the SVG pictures that the browser happens to have in its cache.
  const inPage = await page.evaluate(() => document.querySelectorAll('*').length)
  return {...heap, 'in the page': inPage, nodes, listeners, sockets: watchersOf(auc.bidding).length}
}

export async function benchMemory(browser: Browser) {
  const app = await newPhone(browser)
  await app.start('buyer')
  const held: Record<string, object> = {}

  for (let count = 1; count <= 50; count++) {
    await app.open('AuctionCenterDetails', {id: auc.bidding})
    await app.text('查看全部').waitFor()
    await app.page.evaluate('appNavigator.goBack()')
    // The lot has to be gone before the next one opens, or visits would overlap.
    await app.text('查看全部').waitFor({state: 'hidden'})
    // The reading after 5 visits is the base, past the first loading; what 45 more visits add
    // shows between the two.
    if (count === 5 || count === 50) held[`after ${count} lots`] = await heldBy(app)
  }

  for (let count = 0; count < 500; count++) addAuction({goodsName: '重废', unitPrice: 3000 + count})
  await app.open('AuctionCenter', {assetAuction: AuctionOf.goods})
  // Reckons from the last page the app asked for, at 10 rows a page: page 10 means 100 rows.
  // Before the first call it is 0.
  const rowsAsked = () => 10 * Number(callsOf(Auction.getAuctionMobileList).at(-1)?.query.get('page') ?? 0)
  for (const rows of [100, 500]) {
    while (rowsAsked() < rows) await scrollToEnd(app).then(() => sleep(100))
    const now = await heldBy(app)
    // The label is made after scrolling and shows the rows really asked for, which may be more
    // than the goal.
    held[`a list of ${rowsAsked()} rows`] = now
  }

  console.log("Memory (aim: level, but for the rows' own data)")
  console.table(held)
  await app.page.close()
}
