import {join} from 'node:path'
import {test as base, expect, type Page} from '@playwright/test'
import {clock} from '../../LocalPlatform/core/clock'
import {mishaps} from '../../LocalPlatform/core/faults'
import {resetPlatform} from '../../LocalPlatform/platform'
import {Phone} from './Phone'
import {phone, startStage} from './stage'

export type Advance = (ms: number) => Promise<void>

type Fixtures = {
  /** The app, not yet started, with a freshly seeded platform whose functions the test imports. */
  app: Phone
  /** Starts the app for one more member, in a browser of their own. */
  anotherPhone: (username?: string) => Promise<Phone>
  /** Moves the platform's clock and every phone's. Timers that fall due fire once. */
  advance: Advance
  phones: Phone[]
}

async function pickUp(page: Page, phones: Phone[]) {
  await page.clock.install({time: clock.now()})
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

  phones: async ({}, use) => {
    // An evening's auctions end the next day.
    clock.startAt(10)
    resetPlatform()
    const phones: Phone[] = []
    await use(phones)
    expect([...phones.flatMap(app => app.problems), ...mishaps]).toEqual([])
  },

  app: async ({page, phones}, use) => use(await pickUp(page, phones)),

  anotherPhone: async ({browser, phones}, use) => {
    const pages: Page[] = []
    await use(async username => {
      const page = await browser.newPage(phone)
      pages.push(page)
      const app = await pickUp(page, phones)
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
