/*
 * Checks how the app's stack of screens answers links, keys and the browser's back button. Cases
 * open screens by name, press real keys or go back in the browser history, and then look at the
 * route, the focus and the scroll place. A pop-up takes a back step before its screen does, and a
 * payment under way takes none. Since history moves asynchronously, each back press waits for the
 * app before the next one.
 */
import {Contract} from '@/Service/endpoints/Contract'
import {Pay} from '@/Service/endpoints/Pay'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {con} from '../../LocalPlatform/trade/seed'
import {owe, ref} from '../pay/owed'
import {typePayPassword} from '../support/confirmations'
import {listOf, rowsOf, scrollThrough} from '../support/lists'
import type {Phone} from '../support/Phone'
import {openWithSignUps} from '../support/signUps'
import {expect, test} from '../support/test'

async function press(app: Phone, ...keys: string[]) {
  for (const key of keys) await app.page.keyboard.press(key)
}

/** Presses the browser's back button, and waits until the app stands ready for the next press. */
const browserBack = (app: Phone) =>
  app.page.evaluate(
    () =>
      new Promise<void>(resolve => {
        // The listener is set before going back, as popstate comes later. An entry without a state
        // does not count as arrival, so the wait goes on until one with a state is reached.
        addEventListener('popstate', () => history.state && resolve())
        history.back()
      }),
  )

test('a link to another record starts the screen anew; one to the same record keeps it', async ({app}) => {
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.floating, assetAucStatus: 2})
  await app.tap('发票')
  await app.tap('去开票')
  await app.sees('确认开票')
  await app.open('AboutUs')
  // The id comes as a string this time and as a number before. Both name the same record, so the
  // open confirmation is still there.
  await app.open('SaleContractDetail', {conId: String(con.floating)})
  await app.sees('确认开票')

  await app.open('SaleContractDetail', {conId: con.toStart})
  await app.seesNo('确认开票')
  await expect(app.tab('合同')).toHaveAttribute('aria-selected', 'true')
  // The link went back to the detail already in the stack: AboutUs above it is gone, and the new
  // parameters replace the old ones, assetAucStatus included.
  expect(await app.routes()).toEqual([{name: 'Footer'}, {name: 'SaleContractDetail', params: {conId: con.toStart}}])
  expect(callsOf(Contract.saveSettInsTicket)).toEqual([])
})

test('while its code is on the way, a screen shows a spinner and the way back', async ({app}) => {
  await app.start('buyer')
  // A handler that neither answers nor aborts leaves the request pending, so the loading state
  // lasts as long as the test needs it.
  await app.page.route('**/AboutUs-*.js*', () => {})
  await app.open('AboutUs')
  await expect(app.page.getByRole('progressbar', {name: '正在加载'})).toBeVisible()
  await app.tap('返回')
  await app.isOn('Footer')
})

test('Enter opens a card, and after Escape the list has its place and the card the focus', async ({app}) => {
  await openWithSignUps(app, 12)
  await scrollThrough(app)
  await app.isFree()
  const card = rowsOf(app).last().getByRole('link')
  await card.focus()
  const place = () => listOf(app).evaluate(list => list.scrollTop)
  const before = await place()
  await press(app, 'Enter')
  await app.isOn('BidDetail')
  await app.settle()
  await press(app, 'Escape')
  await app.isOn('MyBid')
  await app.settle()
  // Without this the comparison below could pass with 0 on both sides, in a list that had never
  // scrolled.
  expect(before).toBeGreaterThan(500)
  expect(await place()).toBe(before)
  await expect(card).toBeFocused()
})

test('a pop-up holds the focus and gives it back; back closes it, then the screen, then the app', async ({app}) => {
  await openWithSignUps(app, 1)
  await app.settle()
  await app.button('筛选').press('Enter')
  await expect(app.popup).toBeFocused()
  await press(app, 'Shift+Tab')
  // Matches a focused element outside the dialog. The body is left out, as it may hold the focus
  // when no control does.
  await expect(app.page.locator(':focus:not([role=dialog] *, body)')).toHaveCount(0)
  await app.button('关闭').press('Escape')
  await expect(app.popup).toHaveCount(0)
  await expect(app.button('筛选')).toBeFocused()

  await app.tap('筛选')
  await browserBack(app)
  await expect(app.popup).toHaveCount(0)
  await app.isOn('MyBid')
  await browserBack(app)
  await app.isOn('Footer')
  await app.settle()
  // This step leaves the app's page, so browserBack would wait for an event that does not come.
  await app.page.evaluate(() => history.back())
  await app.page.waitForURL('about:blank')
})

test('no key leaves a payment that is under way', async ({app}) => {
  owe('poundFee', {charge: 60})
  await app.start('buyer')
  await app.open('OnLinePay', {payPageType: 5, billId: ref})
  await typePayPassword(app)
  // Holds the answer, so that the payment is still running while the keys below are pressed.
  const answer = hangNext(Pay.payment)
  await app.button('支付').press('Enter')
  await expect(app.page.getByRole('status', {name: '支付中...'})).toBeFocused()
  await press(app, 'Tab', 'Tab', 'Enter', 'Escape')
  await app.button('返回').press('Enter')
  // Key presses, the back button on screen and the browser's back are tried in turn, and all of
  // them must leave the payment screen in place.
  await browserBack(app)
  await app.isOn('OnLinePay')
  answer()
})
