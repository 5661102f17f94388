import {expect, test, vi} from 'vitest'
import {isHasty, noteArrival, withoutRow} from './quickTaps'

const [x, y] = [100, 500]
let start = 0
let now = 0
vi.spyOn(performance, 'now').mockImplementation(() => now)

/** A tap, of which the phone may hear late, or what comes to the top. */
type Step = Partial<Parameters<typeof isHasty>[0]> & {heard?: number; comes?: boolean}

const tapped = (on: string, ...times: number[]): Step[] => times.map(at => ({on, at}))
const question: Step = {comes: true, at: 50}

test.for<[string, Step[], boolean[]]>([
  ['the same again', tapped('plus', 0, 100), [false, false]],
  [
    'on what has come under the finger, until it has rested',
    [...tapped('modify', 0), ...tapped('send', 300, 600, 900, 1500)],
    [false, true, true, true, false],
  ],
  ['on what could not be used yet', [{on: undefined}, {on: 'buy', at: 200}], [false, false]],
  ['elsewhere', [{on: 'delete'}, {on: 'yes', at: 200, x: x + 60}], [false, false]],
  ['on the next row', [{on: 'one'}, {on: 'two', at: 200, y: y + 34}], [false, false]],
  ['by a key', [{on: 'delete'}, {on: 'yes', at: 200, x: 0, y: 0}], [false, false]],
  [
    'on a question, past a line of its text',
    [...tapped('buy', 0), question, {on: undefined, at: 300}, ...tapped('yes', 600)],
    [false, true, true],
  ],
  ['of which a busy phone hears late', [{on: 'buy'}, question, {on: 'yes', at: 300, heard: 700}], [false, true]],
  ['on a question that comes late', [{on: 'buy'}, {...question, at: 900}, {on: 'yes', at: 1000}], [false, true]],
  [
    'on a question, by a finger that wanders',
    [...tapped('buy', 0), question, ...[1, 2, 3].map(tap => ({on: 'yes', at: tap * 300, x: x + tap * 15}))],
    [false, true, true, true],
  ],
  [
    'on what is harmless',
    [...tapped('bid', 0), question, ...[300, 600].map(at => ({on: 'next', at, harmless: true}))],
    [false, true, false],
  ],
])('a quick tap %s', ([, steps, held]) => {
  start += 10_000
  const answers = steps.map(({heard, comes, at = 0, ...touch}) => {
    now = start + (heard ?? at)
    return comes ? noteArrival() : isHasty({x, y, on: undefined, ...touch, at: start + at})
  })
  expect(answers.filter(answer => answer !== undefined)).toEqual(held)
})

test('a quick second tap does not remove the next row too', () => {
  start += 10_000
  const tap = {on: 'trash of the first row', x, y, at: start}
  expect(isHasty(tap)).toBe(false)
  expect(withoutRow(['a', 'b', 'c'], 0)).toEqual(['b', 'c'])
  expect(isHasty({...tap, at: start + 200})).toBe(true)
})
