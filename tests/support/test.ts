import {join} from 'node:path'
import {test as base, expect, type Page} from '@playwright/test'
import {clock} from '../../LocalPlatform/core/clock'
import {mishaps} from '../../LocalPlatform/core/faults'
import {resetPlatform} from '../../LocalPlatform/platform'
import {Phone} from './Phone'
import {phone, startStage} from './stage'

export type Advance = (ms: number) => Promise<void>

type Fixtures = {
  /** As members have it: with animations, and with a moment between two taps. Other tests are in a hurry. */
  unhurried: boolean
  /** The app, not yet started, with a freshly seeded platform whose functions the test imports. */
  app: Phone
  /** Starts the app for one more member, in a browser of their own. */
  anotherPhone: (username?: string) => Promise<Phone>
  /** Moves the platform's clock and every phone's. Timers that fall due fire once. */
  advance: Advance
  phones: Phone[]
}

/** The page's time moves on with every touch, as if a member had looked before the next. */
function lookBetweenTaps() {
  const now = performance.now.bind(performance)
  let looked = 0
  performance.now = () => now() + looked
  addEventListener('pointerdown', () => (looked += 600), true)
}

async function pickUp(page: Page, phones: Phone[], unhurried: boolean) {
  await page.clock.install({time: clock.now()})
  if (unhurried) {
    await page.addInitScript('globalThis.withAnimations = true')
    await page.addInitScript(lookBetweenTaps)
  }
  const app = new Phone(page)
  phones.push(app)
  return app
}

export const test = base.extend<Fixtures, {stage: Awaited<ReturnType<typeof startStage>>}>({
  stage: [
    async ({}, use, {project}) => {
      // A project is named after its phone; the browser's has no name.
      const stage = await startStage(join(process.env.APP_BUILD!, project.name))
      await use(stage)
      await stage.stop()
    },
    {scope: 'worker'},
  ],

  launchOptions: [({stage}, use) => use(stage.launchOptions), {scope: 'worker'}],

  unhurried: [false, {option: true}],

  phones: async ({}, use) => {
    // An evening's auctions end the next day.
    clock.startAt(10)
    resetPlatform()
    const phones: Phone[] = []
    await use(phones)
    expect([...phones.flatMap(app => app.problems), ...mishaps]).toEqual([])
  },

  app: async ({page, phones, unhurried}, use) => use(await pickUp(page, phones, unhurried)),

  anotherPhone: async ({browser, phones, unhurried}, use) => {
    const pages: Page[] = []
    await use(async username => {
      const page = await browser.newPage(phone)
      pages.push(page)
      const app = await pickUp(page, phones, unhurried)
      await app.start(username)
      return app
    })
    for (const page of pages) await page.close()
  },

  advance: ({phones}, use) =>
    use(async ms => {
      clock.advance(ms)
      await Promise.all(phones.map(app => app.page.clock.fastForward(ms)))
    }),
})

export {expect}
