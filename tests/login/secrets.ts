import {traffic} from '../../LocalPlatform/core/faults'
import type {Phone} from '../support/Phone'
import {expect} from '../support/test'

/** The console has logged requests, but none of these texts and no token that the platform was shown. */
export function expectNotLogged(app: Phone, secrets: string[]) {
  const log = app.log.join('\n')
  const tokens = traffic.flatMap(({headers}) => headers.get('Authorization')?.replace('Bearer ', '') ?? [])
  expect(log).toContain('请求参数')
  expect(tokens).not.toEqual([])
  // As a whole word: a short code may also be some digits of a phone number.
  expect([...secrets, ...tokens].filter(secret => new RegExp(`\\b${secret}\\b`).test(log))).toEqual([])
}
