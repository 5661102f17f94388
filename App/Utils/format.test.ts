import {expect, test} from 'vitest'
import {sumMoney, sumQuantities} from './decimal'
import {formatNum, formatPhoneNumber, yuan} from './format'

test.each([
  [1234567.891, '1,234,567.89'],
  [-1234.5, '-1,234.50'],
  [1.005, '1.01'],
  ['1000', '1,000.00'],
  ['3???', '3???'],
  ['******', '******'],
  [0, '0'],
  [undefined, '0'],
  ['abc', '0'],
])('money %s reads %s', (value, text) => expect(formatNum(value)).toBe(text))

test.each([
  [106800, {}, '¥106,800.00'],
  ['2670', {per: '吨'}, '¥2,670.00/吨'],
  [2670, {per: null, unformatted: true}, '¥2670'],
  [null, {unformatted: true, per: '吨'}, ''],
])('the sum %s in the form %o reads %s', (amount, form, text) => expect(yuan(amount, form)).toBe(text))

test('sums are exact', () => {
  expect(sumQuantities([0.1, '0.2', '', null])).toBe(0.3)
  expect(sumMoney([19.99, 0.01, -5.1])).toBe(14.9)
})

test('a phone number keeps three digits at each end', () => {
  expect(['13800000001', '123456'].map(formatPhoneNumber)).toEqual(['138*****001', '123456'])
})
