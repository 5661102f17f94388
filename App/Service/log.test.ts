/*
 * Checks that the log's masking hides secrets by field name, by the shape of a value and by its
 * length, in bodies and addresses alike, while ordinary values stay readable.
 */
import {expect, test} from 'vitest'
import {mask, maskAddress} from './log'

test('secrets are masked at any depth, and nothing else is', () => {
  const secrets = {
    userPassword: 'x',
    newPayPwd: 'x',
    smsCode: 'x',
    verCode: 'x',
    checkToken: 'x',
    idNo: 'x',
    cardNo: 'x',
    primaryAccount: 'x',
    accountNumber: 'x',
    grCertId: 'x',
    url: 'x',
  }
  // The single letter works as a probe, so no field name here may contain an x. The picture has an
  // ordinary name and is masked only because 5000 characters exceed the limit of 2000.
  const logged = JSON.stringify(mask({rows: [{...secrets, aucCode: 'JP1'}], picture: 'x'.repeat(5000)}))
  expect(logged).not.toContain('x')
  expect(logged).toContain('JP1')
  expect(maskAddress('https://host/a?page=1&token=x')).toBe('https://host/a?page=1&token=***')
})

// The third row has 18 digits but no birthday: places 7 and 8 are 26, neither 19 nor 20. The
// 15-place form cannot match inside it either, as digits may not adjoin a match.
test.each([
  ['13020319850612003X', '***'],
  ['司机 130203850612003 已到', '司机 *** 已到'],
  ['202612260000000123', '202612260000000123'],
  ['13800000001', '13800000001'],
])('under any name, %s is logged as %s', (remark, logged) => {
  expect(mask({remark})).toEqual({remark: logged})
  expect(maskAddress(`https://host/a/${remark}`)).toBe(`https://host/a/${logged}`)
})

test('a long list is cut short', () => {
  expect(mask({content: Array.from({length: 500}, (_, index) => index)})).toEqual({
    content: [0, 1, 2, 3, 4, '…共500项'],
  })
})
