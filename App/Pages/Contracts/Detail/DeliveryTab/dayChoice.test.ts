import {expect, test} from 'vitest'
import {daysShown} from './dayChoice'

const days = [{second: 100}, {second: 200}, {second: 300}]

test.each([
  [{reversed: true}, [300, 200, 100]],
  [{}, [100, 200, 300]],
  [{now: 200_000}, [300]],
  [{now: 199_999, reversed: true}, [300, 200]],
])('with %j the days shown are %j', (choice, seconds) => {
  expect(daysShown(days, choice).map(day => day.second)).toEqual(seconds)
})
