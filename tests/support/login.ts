import {expect} from '@playwright/test'
import {lastSmsCode} from '../../LocalPlatform/members/sms'
import type {Phone} from './Phone'

/** Fills in the open login screen, ticks its agreement and sends it. */
export async function logIn(app: Phone, username: string, password = 'Duou2026') {
  await app.type('请输入账号', username)
  await app.type('请输入密码', password)
  await agree(app)
  await app.tap('立即登录')
}

export const agree = (app: Phone) => app.page.getByRole('checkbox', {name: '我已阅读并同意'}).check()

/** Taps an SMS code button, and gives the code that the phone then receives. */
export async function receiveCode(app: Phone, phone: string, button = '获取验证码') {
  const before = lastSmsCode(phone)
  await app.tap(button)
  await expect.poll(() => lastSmsCode(phone)).not.toBe(before)
  return lastSmsCode(phone)
}
