// What the measurements share. Each figure is taken by turns with its yardstick, so that other load weighs on both.
import type {Browser, Page} from '@playwright/test'
import {Phone} from '../../tests/support/Phone'
import {phone} from '../../tests/support/stage'

export const rounds = 11

export async function newPhone(browser: Browser) {
  const page = await browser.newPage(phone)
  page.setDefaultTimeout(45_000)
  await page.addInitScript('globalThis.withAnimations = true')
  return new Phone(page)
}

export async function slowDown(page: Page) {
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', {rate: 4})
}

export const quantile = (values: number[], share: number) =>
  values.toSorted((a, b) => a - b)[Math.ceil(values.length * share) - 1]!

/** The median, and the range of the middle half. */
export function spread(values: number[], digits = 0) {
  const [low, median, high] = [0.25, 0.5, 0.75].map(share => quantile(values, share).toFixed(digits))
  return `${median} (${low}–${high})`
}

export function compared(ms: number[], yardstick: number[], aim: number) {
  const ratios = ms.map((time, round) => time / yardstick[round]!)
  return {ms: spread(ms), 'times the yardstick': spread(ratios, 2), aim}
}

declare const scheduler: {postTask: (task: () => void, options: {priority: string}) => void}

/** Runs in the page: logs the time once `word` has been painted, ahead of whatever else waits for the frame's end. */
export function watchFor(word: string) {
  const report = () => console.debug('drawn', performance.now())
  const watcher = new MutationObserver(() => {
    if (!document.getElementById('root')?.textContent?.includes(word)) return
    watcher.disconnect()
    requestAnimationFrame(() => scheduler.postTask(report, {priority: 'user-blocking'}))
  })
  watcher.observe(document, {childList: true, subtree: true})
}

/** The time that `watchFor` tells after `action`. It only listens: asking the page would run a script of 80 ms in it. */
export async function drawnAfter(page: Page, action: () => Promise<unknown>) {
  const [report] = await Promise.all([page.waitForEvent('console', line => line.text().startsWith('drawn ')), action()])
  return Number(report.text().split(' ')[1])
}
