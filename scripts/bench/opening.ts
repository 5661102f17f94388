/*
 * Measures how long it takes to paint a bare page, the home page, and a lot tapped in a list, all
 * with a slowed processor. Each round takes all of them one after another, and every time is then
 * set against the bare page of its own round. The times come from `watchFor`, which runs in the
 * page and logs when a word is painted, while `drawnAfter` listens for that line. The code's size
 * is worked out from the files in the build folder.
 */
import {readFileSync, writeFileSync} from 'node:fs'
import {gzipSync} from 'node:zlib'
import type {Browser} from '@playwright/test'
import {AuctionOf} from '@/Service/records/auction'
import {expo} from '../../tests/support/build'
import {lotCards} from '../../tests/support/lotCards'
import type {Phone} from '../../tests/support/Phone'
import {appAddress} from '../../tests/support/stage'
import {compared, drawnAfter, newPhone, rounds, slowDown, spread, watchFor} from './measure'

/** The page is drawn when `word` is painted. Its code is counted to the end, which `lastWord` stands near. */
type Target = {path: string; word: string; lastWord?: string}

/** One visit with an empty cache. */
async function visit(browser: Browser, build: string, {path, word, lastWord = word}: Target) {
  const app = await newPhone(browser)
  const {page} = app
  await slowDown(page)
  // Planted before the page is opened. The logged time counts from the start of the navigation, so
  // it can be taken as it is.
  await page.addInitScript(watchFor, word)
  const ms = await drawnAfter(page, () => page.goto(appAddress + path))
  await app.text(lastWord).first().waitFor()
  await app.settle()
  const files = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(({name}) => new URL(name).pathname),
  )
  await page.close()
  const scripts = files.filter(file => file.endsWith('.js'))
  // The page tells only which scripts it fetched; their compressed size is reckoned from the files
  // on disk.
  return {ms, kB: scripts.reduce((sum, file) => sum + gzipSync(readFileSync(build + file)).length, 0) / 1000}
}

/** From the finger leaving a card of the list until its lot is painted. */
async function openLot(app: Phone, card: number) {
  // The page is already open, so the watcher is started in it directly. The word must not stand in
  // the list itself, or the first change there would end the wait.
  await app.page.evaluate(watchFor, '起始价')
  // Listens in the capture phase, so it gets the event before the app's own handlers do.
  await app.page.evaluate("addEventListener('pointerup', event => { globalThis.tappedAt = event.timeStamp }, true)")
  const cover = {position: {x: 40, y: 40}}
  const drawnAt = await drawnAfter(app.page, () => lotCards(app).nth(card).click(cover))
  // Both times are on the page's own clock: a finger lifted at 5200 and a paint at 5450 make 250
  // ms.
  const ms = drawnAt - (await app.page.evaluate<number>('tappedAt'))
  await app.settle()
  await app.page.evaluate('appNavigator.goBack()')
  // The lot must have left the page before the next watcher starts, as it would find the word
  // still there.
  await app.text('秒杀详情').waitFor({state: 'hidden'})
  await app.settle()
  return ms
}

async function listToLot(browser: Browser) {
  const app = await newPhone(browser)
  await app.start('buyer')
  await app.open('AuctionCenter', {assetAuction: AuctionOf.goods})
  await lotCards(app).first().waitFor()
  await app.settle()
  // Slowed only now, since starting the app and loading the list are not part of the figure.
  await slowDown(app.page)
  // The order counts: the first opening also pays for what runs only once. The later one takes
  // another card, so it does not return to the same lot.
  const times = {first: await openLot(app, 0), later: await openLot(app, 1)}
  await app.page.close()
  return times
}

function addBarePage(build: string) {
  // The bundle goes into the folder that is served, where `bare.html` asks for it as `/bare.js`.
  const entry = ['--entry-file', 'scripts/bench/barePage.tsx', '--bundle-output', `${build}/bare.js`]
  expo('export:embed', '--platform', 'web', '--dev', 'false', '--minify', 'true', ...entry)
  writeFileSync(`${build}/bare.html`, '<meta charset="utf-8"><div id="root"></div><script src="/bare.js"></script>')
}

export async function benchOpening(browser: Browser, build: string) {
  addBarePage(build)
  const taken = []
  for (let round = 0; round < rounds; round++) {
    // The awaits run one after another, so the three never compete for the processor.
    taken.push({
      bare: await visit(browser, build, {path: '/bare.html', word: '空白页'}),
      home: await visit(browser, build, {path: '/', word: '撮合商城', lastWord: '平台数据'}),
      lot: await listToLot(browser),
    })
  }
  const yardstick = taken.map(({bare}) => bare.ms)
  // The first round is enough for the sizes, as every round loads the same build.
  const {bare, home} = taken[0]!
  console.log(
    `Code at first load: ${home.kB.toFixed(0)} kB compressed (aim 380; the bare page has ${bare.kB.toFixed(0)})`,
  )
  console.table({
    'bare page, the yardstick': {ms: spread(yardstick)},
    home: compared(
      taken.map(({home}) => home.ms),
      yardstick,
      3,
    ),
    'list to live lot, first': compared(
      taken.map(({lot}) => lot.first),
      yardstick,
      1,
    ),
    'list to live lot, later': compared(
      taken.map(({lot}) => lot.later),
      yardstick,
      0.7,
    ),
  })
}
