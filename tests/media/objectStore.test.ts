import {createHmac} from 'node:crypto'
import {clock} from '../../LocalPlatform/core/clock'
import {site} from '../../LocalPlatform/core/site'
import {isStoredFile} from '../../LocalPlatform/files/files'
import {expect, test} from '../support/test'

const path = '/duou-files/a.html'

async function put({secret = process.env.EXPO_PUBLIC_OBS_SECRET_ACCESS_KEY!, seconds = 60} = {}) {
  const Expires = String(Math.floor(clock.now() / 1000) + seconds)
  const Signature = createHmac('sha1', secret).update(`PUT\n\ntext/html\n${Expires}\n${path}`).digest('base64')
  const query = new URLSearchParams({AccessKeyId: process.env.EXPO_PUBLIC_OBS_ACCESS_KEY_ID!, Expires, Signature})
  const request = {method: 'PUT', headers: {'Content-Type': 'text/html'}, body: '<script></script>'}
  return (await site.request(`${path}?${query}`, request)).status
}

test('the object store takes a signed object once, and serves it so that it cannot run', async ({phones: _reset}) => {
  expect([await put({secret: 'guessed'}), await put({seconds: -1})]).toEqual([403, 403])
  expect(isStoredFile('a.html')).toBe(false)
  expect([await put(), await put()]).toEqual([200, 403])
  expect((await site.request('/files/a.html')).headers.get('Content-Security-Policy')).toBe('sandbox')
})
