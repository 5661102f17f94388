/*
 * Checks that parseWebCode returns complete codes unchanged and undefined for other texts.
 */
import {expect, test} from 'vitest'
import {parseWebCode} from './webCode'

test.each([
  {codeFlag: 'KVR_QR_LOGIN', checkToken: 'abc'},
  {codeFlag: 'KVR_QR_FACE', qrTicket: {userId: 1, type: 2, bizCode: 'RS01'}},
])('reads a $codeFlag code', code => {
  expect(parseWebCode(JSON.stringify(code))).toEqual(code)
})

// The rows fail differently: 'null' throws when codeFlag is read, while '42' parses and merely has
// no codeFlag.
test.each([
  '',
  'null',
  '42',
  'https://example.com',
  '{"codeFlag":"OTHER","checkToken":"abc"}',
  '{"codeFlag":"KVR_QR_LOGIN"}',
  '{"codeFlag":"KVR_QR_FACE"}',
  '{"codeFlag":"KVR_QR_FACE","qrTicket":"text"}',
])('%j is no code', text => {
  expect(parseWebCode(text)).toBeUndefined()
})
