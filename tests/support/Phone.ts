import {expect, type Locator, type Page, type Request} from '@playwright/test'
import type {Params, RouteName} from '@/routes'
import type {navigator} from '@/State/navigator'
import {watchForAbsentValues} from './absentValues'
import {appAddress} from './stage'
import {storeAtStart} from './storeAtStart'

declare const appNavigator: typeof navigator

type Name = string | RegExp

/** The app in one browser, handled as a user would: by what can be seen, in its exact words. */
export class Phone {
  readonly page: Page
  /** Uncaught exceptions and errors in the console. */
  readonly problems: string[] = []
  readonly log: string[] = []
  private readonly pending = new Set<Request>()
  private lastTraffic = 0

  constructor(page: Page) {
    this.page = page
    page.on('pageerror', error => this.problems.push(error.stack ?? error.message))
    const ended = (request: Request) => {
      this.pending.delete(request)
      this.lastTraffic = Date.now()
    }
    page.on('request', request => request.resourceType() !== 'media' && this.pending.add(request))
    page.on('requestfinished', ended).on('requestfailed', ended)
    page.on('console', message => {
      const text = message.text()
      this.log.push(text)
      const isNetwork = /^(Failed to load resource|WebSocket connection|Access to (XMLHttpRequest|fetch))/.test(text)
      if (message.type() === 'error' && !isNetwork) this.problems.push(text)
    })
  }

  /**
   * Starts the app as a seeded member, or as a guest. `stored` is what the device's store holds beforehand;
   * the new-user guide counts as seen unless it says `homeShowGuide: 0`.
   */
  async start(username?: string, {stored = {}, path = '/'}: {stored?: Record<string, unknown>; path?: string} = {}) {
    await this.page.addInitScript(
      entries => {
        if (window !== window.top || location.href === 'about:blank' || sessionStorage.getItem('started')) return
        sessionStorage.setItem('started', 'yes')
        for (const [key, value] of entries) localStorage.setItem(key, value)
      },
      storeAtStart(username, stored),
    )
    await this.page.addInitScript(watchForAbsentValues)
    await this.page.goto(appAddress + path)
    await this.page.waitForFunction(() => 'appNavigator' in globalThis && appNavigator.routes().length > 0)
  }

  /** Opens a route without the taps that lead to it. */
  open<Route extends RouteName>(name: Route, params?: Params<Route>) {
    return this.page.evaluate(([name, params]) => appNavigator.openByName(name, params), [name, params] as [
      string,
      object?,
    ])
  }

  /** The open screens, bottom first. */
  routes() {
    return this.page.evaluate(() => appNavigator.routes().map(({name, params}) => ({name, params})))
  }

  async routeNames() {
    return (await this.routes()).map(({name}) => name)
  }

  async topRoute() {
    return (await this.routes()).at(-1)
  }

  stored(key: string) {
    return this.page.evaluate(key => JSON.parse(localStorage.getItem(key) ?? 'null'), key)
  }

  /** A label is found with or without its required star. */
  text(text: Name, within: Locator | Page = this.page) {
    const reading = (words: Name) => within.getByText(words, {exact: true})
    const found = typeof text === 'string' ? reading(text).or(reading(`* ${text}`)) : reading(text)
    return found.filter({visible: true})
  }

  button(name: Name, within: Locator | Page = this.page) {
    return within.getByRole('button', {name, exact: true})
  }

  tab(name: Name) {
    return this.page.getByRole('tab', {name, exact: true}).last()
  }

  checkbox(name: Name) {
    return this.page.getByRole('checkbox', {name, exact: true})
  }

  radio(name: Name, group?: Name) {
    const within = group ? this.page.getByRole('radiogroup', {name: group, exact: true}) : this.page
    return within.getByRole('radio', {name, exact: true})
  }

  field(name: Name) {
    return this.page.getByLabel(name, {exact: true}).and(this.page.locator('input, textarea')).filter({visible: true})
  }

  /** The top pop-up. */
  get popup() {
    return this.page.getByRole('dialog').last()
  }

  /** Taps the last thing with that text or label; a pop-up's come after the page's. */
  async tap(name: Name) {
    const labelled = this.page.getByLabel(name, {exact: true}).and(this.page.locator('[tabindex], button'))
    await this.text(name)
      .or(labelled.filter({visible: true}))
      .last()
      .click()
  }

  /** Puts the app into the background while the step takes place. */
  async awayDuring(step: () => unknown) {
    const become = (visibilityState: string) =>
      this.page.evaluate(visibilityState => {
        Object.defineProperty(document, 'visibilityState', {value: visibilityState, configurable: true})
        document.dispatchEvent(new Event('visibilitychange'))
      }, visibilityState)
    await become('hidden')
    await step()
    await become('visible')
  }

  /** Taps a tab of the frame. */
  toTab(name: string) {
    return this.page.getByRole('tablist', {name: '主导航'}).getByRole('tab', {name}).click()
  }

  /** Waits until nothing covers the field: Playwright would type into the void. */
  async type(name: Name, text: string) {
    await this.field(name).and(this.page.locator(':not([inert] *)')).last().fill(text)
  }

  async sees(...texts: Name[]) {
    for (const text of texts) await expect(this.text(text).first()).toBeVisible()
  }

  async seesNo(...texts: Name[]) {
    for (const text of texts) await expect(this.text(text)).toHaveCount(0)
  }

  async toast(text: Name) {
    await expect(this.page.getByRole('alert').last()).toHaveText(text)
  }

  async isOn(route: RouteName) {
    await expect.poll(async () => (await this.topRoute())?.name).toBe(route)
  }

  /** Waits until the network has been quiet for a moment: before a picture, or to show that nothing follows. */
  async settle() {
    const quiet = async () => {
      const since = Date.now()
      // The moment is the page's own, so that it lasts longer while the page is busy.
      await this.page.evaluate(() => new Promise(resolve => setTimeout(() => requestAnimationFrame(resolve), 350)))
      return this.pending.size === 0 && this.lastTraffic < since
    }
    await expect.poll(quiet, {intervals: [0], timeout: 30_000}).toBe(true)
  }

  /** The loading pop-up has closed. */
  async isFree() {
    await expect(this.page.getByRole('status')).toHaveCount(0)
  }
}
