import {expect, test} from 'vitest'
import {readJson, writeJson} from './absent'
import {byCode, is, nameOf} from './codes'
import {joined, phrase, shown, withUnit} from './words'

const sent = {id: 7, remark: null, count: 0, name: '', days: [{planDate: null, open: false}], series: [1, null, 3]}
const arrived = () => readJson(JSON.stringify(sent)) as Record<string, unknown>

test('null fields are gone on arrival, at any depth; 0, false and the empty text stay', () => {
  expect(JSON.stringify(arrived())).toBe('{"id":7,"count":0,"name":"","days":[{"open":false}],"series":[1,null,3]}')
  expect(arrived().series).toEqual([1, undefined, 3])
  expect(['null', '{', undefined].map(readJson)).toEqual([undefined, undefined, undefined])
})

test('a record goes back as it came, but for what was changed', () => {
  const back = (changes: object) => JSON.parse(writeJson({record: {...arrived(), ...changes}})).record
  expect(back({})).toEqual(sent)
  expect(back({remark: '急', own: undefined})).toEqual({...sent, remark: '急'})
  expect(back({remark: undefined})).not.toHaveProperty('remark')
})

test.each([null, undefined, '', Number.NaN])('%s is never printed, nor is a unit or a phrase without it', absent => {
  expect([shown(absent), shown(absent, '--')]).toEqual(['', '--'])
  expect([withUnit(absent, '吨'), withUnit(0, absent)]).toEqual(['', '0'])
  expect([phrase('实际交收', withUnit(absent, '吨')), phrase('共', 0, '车')]).toEqual(['', '共0车'])
  expect(joined(' | ', absent, '废钢', false, 0)).toBe('废钢 | 0')
})

test('a code is the same as text or number, and an absent one is no code', () => {
  expect([is('2', 1, 2), is(2, '2'), is(0, 0), is(3, 1, 2)]).toEqual([true, true, true, false])
  expect([is('', 0), is(null, 0), is(undefined, undefined)]).toEqual([false, false, false])
  expect(['1', 2, 'constructor', undefined].map(code => byCode(code, {1: '是'}))).toEqual([
    '是',
    undefined,
    undefined,
    undefined,
  ])
  expect(['2', 3].map(code => nameOf(code, {yes: 1, no: 2}))).toEqual(['no', undefined])
})
