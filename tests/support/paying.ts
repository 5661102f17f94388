// Steps on a payment page that is already open.

import {expect} from '@playwright/test'
import {lastSmsCode} from '../../LocalPlatform/members/sms'
import {typePayPassword} from './confirmations'
import {addPhoto} from './files'
import type {Phone} from './Phone'
import type {Advance} from './test'

/** `inDoubt`: the last payment's answer was lost, so the app asks first. */
type How = {amount?: string; password?: string; button?: string; inDoubt?: boolean}

/** Taps the page's button and moves time until the bank has answered and the page has done what follows. */
export async function sendPayment(app: Phone, advance: Advance, button = '支付', inDoubt = false) {
  await app.button(button).last().click()
  if (inDoubt) await app.tap('仍要支付')
  const isPaying = async () => {
    const busy = (await app.page.getByRole('status', {name: '支付中...'}).count()) > 0
    if (busy) await advance(500)
    return busy
  }
  await expect.poll(isPaying, {intervals: [30], timeout: 30_000}).toBe(false)
}

export async function payByPassword(app: Phone, advance: Advance, {amount, password, button, inDoubt}: How = {}) {
  if (amount !== undefined) await app.type('请输入支付金额', amount)
  await typePayPassword(app, password)
  await sendPayment(app, advance, button, inDoubt)
}

export async function typeBankSms(app: Phone) {
  await Promise.all([app.page.waitForResponse(/sendVerifySign/), app.tap('获取验证码')])
  await app.isFree()
  await app.type('短信验证码', lastSmsCode())
}

export async function payBySms(app: Phone, advance: Advance) {
  await typeBankSms(app)
  await sendPayment(app, advance)
}

export async function addVoucher(app: Phone) {
  await addPhoto(app, '支付凭证')
  await expect(app.button('删除支付凭证')).toBeVisible()
}

/** On the offline tab of the page with tabs, or on the offline page. */
export async function payOffline(app: Phone, advance: Advance, how: How = {}) {
  const hasTabs = (await app.topRoute())?.name === 'AllPay'
  if (hasTabs) await app.page.getByRole('tab', {name: '线下支付'}).click()
  await addVoucher(app)
  await payByPassword(app, advance, {button: hasTabs ? '支付' : '发送交易方确认', ...how})
}
