import {randomInt} from 'node:crypto'
import {EventEmitter} from 'node:events'
import {clock, minute} from '../core/clock'
import {display} from '../core/dev'
import {refuse} from '../core/refuse'
import {table} from '../core/store'

/** `purpose` keeps a code from serving for anything but what it was sent for. */
type Sms = {phone: string; purpose: string | number; code: string; sentAt: number; used?: boolean}

const sent = table<Sms>()

export const smsOutbox = new EventEmitter<{sent: [Sms]}>()

export function sendSms(phone: string, purpose: Sms['purpose']) {
  const sms = {phone, purpose, code: String(randomInt(100_000, 1_000_000)), sentAt: clock.now()}
  sent.push(sms)
  smsOutbox.emit('sent', sms)
}

/** The newest code for that phone and purpose, if it is the one typed, unused and at most five minutes old. */
export function validSms(phone: string, purpose: Sms['purpose'], code: unknown) {
  const sms = sent.findLast(sms => sms.phone === phone && String(sms.purpose) === String(purpose))
  return sms && !sms.used && sms.code === code && clock.now() - sms.sentAt <= 5 * minute ? sms : undefined
}

/** That code, or a refusal. */
export const checkSms = (phone: string, purpose: Sms['purpose'], code: unknown) =>
  validSms(phone, purpose, code) ?? refuse('验证码错误或已失效')

/** Uses the code up, or refuses. */
export function spendSms(phone: string, purpose: Sms['purpose'], code: unknown) {
  checkSms(phone, purpose, code).used = true
}

/** The code that a phone, or any phone, received last. */
export const lastSmsCode = (phone?: string) => sent.findLast(sms => !phone || sms.phone === phone)?.code ?? ''

display('SMS codes, newest first', () =>
  sent
    .slice(-5)
    .reverse()
    .map(({phone, code}) => `${phone}: ${code}`),
)
