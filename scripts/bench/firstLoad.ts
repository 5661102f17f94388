/*
 * Compares the first load of the home page with that of a bare page on the same runtime, in time
 * until painted and in compressed script size. `benchFirstLoad` first adds the bare page to the
 * build, then visits both by turns and prints the median visit of each. Within a visit, a script
 * planted in the page leaves the time in the global `drawnAt`, which the test waits for and then
 * reads. The sizes come from the files in the build folder, so the build that is passed in must be
 * the one being served.
 */
import {readFileSync, writeFileSync} from 'node:fs'
import {gzipSync} from 'node:zlib'
import type {Browser} from '@playwright/test'
import {expo} from '../../tests/support/build'
import {Phone} from '../../tests/support/Phone'
import {appAddress, phone} from '../../tests/support/stage'

/**
 * Exists only in the page, where the planted script sets it. It is declared here for the callback
 * that `evaluate` sends there.
 */
declare const drawnAt: number | undefined

/** The page is drawn when `word` is painted. Its code is counted to the end, which `lastWord` stands near. */
type Target = {path: string; word: string; lastWord?: string}

/** One visit with an empty cache and the processor slowed four times. */
async function visit(browser: Browser, build: string, {path, word, lastWord = word}: Target) {
  // A page made straight from the browser gets a context of its own, hence the empty cache.
  const page = await browser.newPage(phone)
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', {rate: 4})
  // Must be planted before `goto`, so that it watches from the start. The word is handed over as
  // an argument, since the function cannot reach variables of the test.
  await page.addInitScript(word => {
    const watcher = new MutationObserver(() => {
      if (!document.getElementById('root')?.textContent?.includes(word)) return
      watcher.disconnect()
      // The frame callback still runs before the paint, so the timeout inside it is what moves the
      // reading past it.
      requestAnimationFrame(() => setTimeout(() => Object.assign(globalThis, {drawnAt: performance.now()})))
    })
    watcher.observe(document, {childList: true, subtree: true})
  }, word)
  await page.goto(appAddress + path)
  await page.waitForFunction(() => 'drawnAt' in globalThis)
  const app = new Phone(page)
  await app.text(lastWord).first().waitFor()
  await app.settle()
  const {ms, files} = await page.evaluate(() => ({
    ms: drawnAt!,
    files: performance.getEntriesByType('resource').map(entry => new URL(entry.name).pathname),
  }))
  await page.close()
  // Only scripts count. Each path is looked up in the build folder and compressed here, whatever
  // the server sent.
  const scripts = files.filter(file => file.endsWith('.js'))
  return {ms, bytes: scripts.reduce((sum, file) => sum + gzipSync(readFileSync(build + file)).length, 0)}
}

/**
 * Picks a whole visit by its time, so time and bytes belong together: of 7 visits the one at index
 * 3, the fourth fastest.
 */
const median = (visits: {ms: number; bytes: number}[]) => visits.toSorted((a, b) => a.ms - b.ms)[visits.length >> 1]!

function addBarePage(build: string) {
  const entry = ['--entry-file', 'scripts/bench/barePage.tsx', '--bundle-output', `${build}/bare.js`]
  expo('export:embed', '--platform', 'web', '--dev', 'false', '--minify', 'true', ...entry)
  // The script stands after the `root` element, which has to exist when the component is
  // registered.
  writeFileSync(`${build}/bare.html`, '<meta charset="utf-8"><div id="root"></div><script src="/bare.js"></script>')
}

export async function benchFirstLoad(browser: Browser, build: string) {
  addBarePage(build)
  // By turns, so that whatever else the machine does weighs on both alike.
  const bareVisits = []
  const homeVisits = []
  for (let count = 0; count < 7; count++) {
    bareVisits.push(await visit(browser, build, {path: '/bare.html', word: '空白页'}))
    homeVisits.push(await visit(browser, build, {path: '/', word: '撮合商城', lastWord: '平台数据'}))
  }
  const bare = median(bareVisits)
  const home = median(homeVisits)
  const row = ({ms, bytes}: typeof bare) => ({
    'code, kB compressed': Math.round(bytes / 1000),
    'drawn after ms': Math.round(ms),
    'times the bare page': Number((ms / bare.ms).toFixed(2)),
  })
  console.log('First load (aims: 450 kB, 2.5 times the bare page)')
  console.table({'bare page': row(bare), home: row(home)})
}
