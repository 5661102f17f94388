import {expect, test} from 'vitest'
import {joined, phrase, shown, withUnit} from './words'

test.each([null, undefined, '', Number.NaN])('%s is never printed, nor is a unit or a phrase without it', absent => {
  expect([shown(absent), shown(absent, '--')]).toEqual(['', '--'])
  expect([withUnit(absent, '吨'), withUnit(0, absent)]).toEqual(['', '0'])
  expect([phrase('实际交收', withUnit(absent, '吨')), phrase('共', 0, '车')]).toEqual(['', '共0车'])
  expect(joined(' | ', absent, '废钢', false, 0)).toBe('废钢 | 0')
})

test.each([
  ['40.500', '40.5吨'],
  ['40.000', '40吨'],
  [40.125, '40.125吨'],
  ['3500.50', '3500.50吨'],
])('a quantity of %s reads %s', (amount, text) => expect(withUnit(amount, '吨')).toBe(text))
