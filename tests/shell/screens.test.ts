/*
 * Checks that a screen which breaks, or whose code does not arrive, leaves the rest of the app
 * usable, and that an embedded web page gets member data just when it comes from the platform's
 * address. Script files are aborted once through a route to mimic a failed fetch. For the bridge,
 * the iframe is moved to a probe page that records messages and can ask to go back.
 */
import {AuctionOf} from '@/Service/records/auction'
import {lotCards} from '../support/lotCards'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

test('a screen that throws leaves a way back', async ({app}) => {
  await app.start('buyer')
  await app.open('AboutUs')
  // React refuses to draw a record as a text.
  await app.open('QuestionDetails', {item: {question: {}}} as never)
  await app.sees('页面出错了，请返回后重试')
  await app.tap('返回')
  await app.isOn('AboutUs')
  await app.isFree()
  // Here splice(0) empties app.problems while reading it, so the expected error does not stay
  // behind in the list.
  expect(app.problems.splice(0).join()).toContain('Objects are not valid')
})

test('a screen whose code could not be fetched is fetched again at its next opening', async ({app}) => {
  await app.start('buyer')
  // Just the first fetch is aborted. The second opening succeeds if the app asks for the file
  // again and does not hold on to the failed attempt.
  await app.page.route('**/AboutUs-*.js*', route => route.abort(), {times: 1})
  await app.open('AboutUs')
  await app.sees('页面出错了，请返回后重试')
  await app.tap('返回')
  await app.isOn('Footer')
  await app.open('AboutUs')
  await app.sees('关于我们')
  expect(app.problems.splice(0).join()).toContain('could not be fetched')
})

test("a list fetches its lots' code ahead, and keeps quiet when that fails", async ({app}) => {
  const code = '**/AuctionCenterDetails-*.js*'
  await app.start('buyer')
  await app.page.route(code, route => route.abort(), {times: 1})
  // Waits for the file while the list opens, before any lot is tapped, which shows that the list
  // itself asks for it.
  await Promise.all([app.page.waitForRequest(code), app.open('AuctionCenter', {assetAuction: AuctionOf.goods})])
  await app.settle()
  await lotCards(app).first().getByText('含税').click()
  await app.sees('竞拍流程')
})

/** A page that writes down what it is handed, and asks the app to go back. */
const probe = `<button onclick="parent.postMessage(JSON.stringify({action: 'goBack'}), '*')">back</button>
  <script>handed = []; addEventListener('message', event => handed.push(event.data))</script>`

/**
 * Serves the probe at the given address and sends the first iframe there, so the iframe must
 * already exist. The probe sets handed without declaring it, which makes it a global that evaluate
 * can read.
 */
async function moveFrameTo(app: Phone, address: string) {
  await app.page.route(address, route => route.fulfill({contentType: 'text/html', body: probe}))
  const frame = app.page.mainFrame().childFrames()[0]!
  await frame.goto(address)
  await app.settle()
  return {handed: () => frame.evaluate<string[]>('handed'), askToGoBack: () => frame.getByText('back').click()}
}

test("the bridge is shut while the web page is not one of the platform's", async ({app}) => {
  await app.start('seller')
  await app.open('BusinessSystem')
  await expect(app.page.frameLocator('iframe').getByRole('button', {name: '返回'})).toBeVisible()

  // Another port means another origin, although the host is the same.
  const stranger = await moveFrameTo(app, 'http://localhost:6689/page')
  await stranger.askToGoBack()
  await app.settle()
  expect(await stranger.handed()).toEqual([])
  await app.isOn('BusinessSystem')

  const own = await moveFrameTo(app, 'http://localhost:6688/page')
  // The same iframe, back on port 6688, is handed a single message with the user's name, and its
  // request to go back is now obeyed.
  await expect.poll(own.handed).toEqual([expect.stringContaining('"username":"seller"')])
  await own.askToGoBack()
  await app.isOn('Footer')
})
