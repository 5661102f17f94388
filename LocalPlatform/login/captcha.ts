import {randomInt} from 'node:crypto'
import {Login} from '@/Service/endpoints/Login'
import {clock, minute} from '../core/clock'
import {answerOpen} from '../core/handlers'
import {removeFrom, table} from '../core/store'
import {captchaPicture} from './captchaPicture'

// The request for a picture names neither client nor account: any that was shown lately counts, once.
const shown = table<{digits: string; shownAt: number}>()

answerOpen(Login.captcha, () => {
  const digits = String(randomInt(10_000)).padStart(4, '0')
  shown.push({digits, shownAt: clock.now()})
  if (shown.length > 10) shown.shift()
  return new Response(captchaPicture(digits), {headers: {'Content-Type': 'image/gif', 'Cache-Control': 'no-store'}})
})

export function spendCaptcha(typed: string) {
  const captcha = shown.find(({digits, shownAt}) => digits === typed && clock.now() - shownAt <= 5 * minute)
  if (captcha) removeFrom(shown, captcha)
  return Boolean(captcha)
}

/** What a person reads in the newest picture. */
export const lastCaptcha = () => shown.at(-1)?.digits ?? ''
