import {expect, test} from 'vitest'
import {byCode, is, nameOf} from './codes'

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
