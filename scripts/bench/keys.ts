/*
 * Measures how long a key press keeps the page busy in a long delivery plan and in a wizard,
 * against the login's password field as yardstick. `typist` readies a field once and returns a
 * function that types in it. The three fields stay open on three pages and are typed in by turns,
 * so `compared` can divide the figures of the same round.
 */
import type {Browser, Locator} from '@playwright/test'
import {clock, day} from '../../LocalPlatform/core/clock'
import {ownAuc} from '../../LocalPlatform/postings/seed'
import {con} from '../../LocalPlatform/trade/seed'
import {agreePlan} from '../../LocalPlatform/trade/steps'
import type {Phone} from '../../tests/support/Phone'
import {quantityField} from '../../tests/support/plans'
import {storedContract} from '../../tests/support/stored'
import {compared, newPhone, rounds, slowDown, spread} from './measure'

/**
 * Each digit is erased again, so every round starts and ends with the same text in the field.
 */
const keys = ['1', 'Backspace', '2', 'Backspace', '3', 'Backspace', '4', 'Backspace', '5', 'Backspace']

/** Gives a function that types in the field and tells the milliseconds that a key kept the page busy. */
async function typist(app: Phone, field: Locator) {
  await app.settle()
  await field.fill('1')
  await slowDown(app.page)
  // `TaskDuration` is a running total in seconds, so only the difference between two readings
  // counts. If it grows by 0.2 over the ten keys, that is 20 ms a key. The 60 ms for which a key
  // is held adds nothing while the page is idle.
  const inspector = await app.page.context().newCDPSession(app.page)
  await inspector.send('Performance.enable')
  const busy = async () =>
    (await inspector.send('Performance.getMetrics')).metrics.find(({name}) => name === 'TaskDuration')!.value
  return async () => {
    const before = await busy()
    for (const key of keys) await app.page.keyboard.press(key, {delay: 60})
    return (((await busy()) - before) * 1000) / keys.length
  }
}

export async function benchKeys(browser: Browser) {
  const guest = await newPhone(browser)
  await guest.start()
  await guest.open('LoginPage')
  const inLogin = await typist(guest, guest.field('请输入密码'))

  // The delivery date lies 100 days ahead, which leaves room for the plan's 90 entries: 60 of 0.25
  // and 30 of 0.5, together 30. The plan is agreed before the buyer opens the contract.
  const contract = Object.assign(storedContract(con.toStart), {deliverBy: clock.now() + 100 * day})
  const {conId, conCode} = agreePlan(contract, [...Array(60).fill(0.25), ...Array(30).fill(0.5)])
  const buyer = await newPhone(browser)
  await buyer.start('buyer')
  await buyer.open('BuyContractDelivery', {conId, conCode, contractStatus: 2})
  await buyer.tap('修改交收计划')
  const inPlan = await typist(buyer, quantityField(buyer, 1))

  const seller = await newPhone(browser)
  await seller.start('seller')
  await seller.open('OfferProcess', {aucId: ownAuc.assetDraft})
  const inWizard = await typist(seller, seller.field('商品说明'))

  const login = []
  const plan = []
  const wizard = []
  // A round types in all three fields before the next begins, which spreads other load over them.
  for (let round = 0; round < rounds; round++) {
    login.push(await inLogin())
    plan.push(await inPlan())
    wizard.push(await inWizard())
  }
  console.log('A key')
  console.table({
    'in the login, the yardstick': {ms: spread(login)},
    'in a plan of 90 days': compared(plan, login, 1.4),
    "in a wizard's longest step": compared(wizard, login, 1.4),
  })
  for (const {page} of [guest, buyer, seller]) await page.close()
}
