// The taps of 鸥券.
import {lastSmsCode} from '../../LocalPlatform/members/sms'
import {showFace} from './confirmations'
import type {Phone} from './Phone'
import {expect} from './test'

export async function openHub(app: Phone, username: string) {
  await app.start(username)
  await app.open('ApplyFinancingList', {source: false})
  await app.sees('鸥券管理')
  await app.settle()
}

/** Leaves the hub and opens it again, to hear what has been decided. */
export async function revisitHub(app: Phone) {
  await app.isFree()
  await app.tap('返回')
  await app.isOn('Footer')
  await app.open('ApplyFinancingList')
}

export async function typeAll(app: Phone, entries: Record<string, string>) {
  for (const [label, text] of Object.entries(entries)) await app.type(label, text)
}

/** Has a code sent, and types what that phone has received. */
export async function enterCode(app: Phone, phone: string, field = '短信验证码') {
  const before = lastSmsCode(phone)
  await app.tap('获取验证码')
  await expect.poll(() => lastSmsCode(phone)).not.toBe(before)
  await app.isFree()
  await app.type(field, lastSmsCode(phone))
}

export async function submitWithFace(app: Phone) {
  await app.tap('提交申请')
  await showFace(app)
  await app.toast('人脸识别成功')
  await app.isOn('ApplyFinancingList')
}

export const projectCard = (app: Phone, name: string) => app.page.getByRole('listitem').filter({hasText: name})
