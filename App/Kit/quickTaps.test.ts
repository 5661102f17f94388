import {expect, test} from 'vitest'
import {isHasty, withoutRow} from './quickTaps'

const [x, y] = [100, 500]
let start = 0

test.for<[string, Partial<Parameters<typeof isHasty>[0]>[], boolean[]]>([
  ['the same again', [{on: 'plus'}, {on: 'plus', at: 100}], [false, false]],
  ['on what has come under the finger', [{on: 'delete'}, {on: 'yes', at: 200}], [false, true]],
  ['again and again', [{on: 'delete'}, {on: 'loading', at: 300}, {on: 'yes', at: 600}], [false, true, true]],
  ['past a line of text', [{on: 'delete'}, {on: undefined, at: 300}, {on: 'yes', at: 600}], [false, true, true]],
  ['on what could not be used yet', [{on: undefined}, {on: 'buy', at: 200}], [false, false]],
  ['after a look at it', [{on: 'delete'}, {on: 'yes', at: 200}, {on: 'yes', at: 800}], [false, true, false]],
  ['elsewhere', [{on: 'delete'}, {on: 'yes', at: 200, x: x + 60}], [false, false]],
  ['on the next row', [{on: 'one'}, {on: 'two', at: 200, y: y + 34}], [false, false]],
  ['by a key', [{on: 'delete'}, {on: 'yes', at: 200, x: 0, y: 0}], [false, false]],
])('a quick tap %s', ([, taps, held]) => {
  start += 10_000
  expect(taps.map(tap => isHasty({x, y, ...tap, at: start + (tap.at ?? 0)}))).toEqual(held)
})

test('a quick second tap does not remove the next row too', () => {
  start += 10_000
  const tap = {on: 'trash of the first row', x, y, at: start}
  expect(isHasty(tap)).toBe(false)
  expect(withoutRow(['a', 'b', 'c'], 0)).toEqual(['b', 'c'])
  expect(isHasty({...tap, at: start + 200})).toBe(true)
})
