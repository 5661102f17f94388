import {expect, test} from 'vitest'
import type {Series} from '@/Service/records/news'
import {ticksOf} from './plot'
import {trendPlots} from './trendPlots'

const plots = (prices: Series, countData: Series = []) =>
  trendPlots({dateData: ['03-01'], priceData: [prices], countData})!

test.each<[Series, number, number]>([
  [[2301, 2350, null, 2449], 2301, 2450],
  [[0, '', null, 2300.2, 2450], 2301, 2500],
  [[0, 2300, 2400], 0, 2450],
  [[0, 0], 0, 50],
  [[null], 0, 50],
])('the prices %j stand on an axis from %d to %d', (prices, min, max) => {
  expect(plots(prices).line).toMatchObject({min, max})
})

test.each<[Series, string]>([
  [[1234.2, null], '0 247 494 741 988 1235'],
  [[3471], '0 694 1388 2083 2777 3471'],
  [[7], '0 1.4 2.8 4.2 5.6 7'],
  [[0, 0], '0 1 2 3 4 5'],
])('the volumes %j give the ticks %s', (volumes, ticks) => {
  expect(ticksOf(plots([1], volumes).bars).join(' ')).toBe(ticks)
})

test.each([
  {dateData: [], priceData: [[1]], countData: [1]},
  {dateData: ['03-01'], priceData: [], countData: [1]},
  {dateData: ['03-01'], priceData: [[1]]},
])('nothing is drawn of %j', trend => expect(trendPlots(trend)).toBeUndefined())
