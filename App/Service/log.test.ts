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
  }
  const logged = JSON.stringify(mask({rows: [{...secrets, aucCode: 'JP1'}], picture: 'x'.repeat(5000)}))
  expect(logged).not.toContain('x')
  expect(logged).toContain('JP1')
  expect(maskAddress('https://host/a?page=1&token=x')).toBe('https://host/a?page=1&token=***')
})
