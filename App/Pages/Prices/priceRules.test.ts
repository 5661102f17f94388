/*
 * Checks the price rules as plain functions, without drawing a screen: the change and its trend,
 * the text of a range, the taps on the calendar and the bounds of the chart.
 */
import {expect, test} from 'vitest'
import {changeOf, historyPlot, rangeAfterTap, rangeOf} from './priceRules'

// The first case shows that rounding comes before subtracting: 250.46 less 249.12 is 1.34, while
// the raw difference of 1.333 would read 1.33.
test.each([
  [250.456, 249.123, '+1.34', 'rise'],
  ['240', 241.5, '-1.50', 'fall'],
  [100.004, 100.001, '平', 'flat'],
  [undefined, 100, '-100.00', 'fall'],
  ['3???', 3200, '平', 'flat'],
])('%s after %s reads %s', (averagePrice, yesAveragePrice, text, trend) => {
  expect(changeOf({averagePrice, yesAveragePrice})).toEqual({text, trend})
})

test.each([
  [240, 245, '240.00-245.00'],
  ['245', 245, '245.00'],
  [undefined, 245, '0-245.00'],
  ['2??', '3??', '2??-3??'],
])('from %s to %s reads %s', (lowPrice, hightPrice, text) => {
  expect(rangeOf({lowPrice, hightPrice})).toBe(text)
})

test('a second tap ends the range unless it is earlier, and a third begins anew', () => {
  expect(rangeAfterTap(['2026-03-05'], '2026-03-05')).toEqual(['2026-03-05', '2026-03-05'])
  expect(rangeAfterTap(['2026-03-05'], '2026-03-04')).toEqual(['2026-03-04'])
  expect(rangeAfterTap(['2026-03-05', '2026-03-07'], '2026-03-09')).toEqual(['2026-03-09'])
})

test("the chart's axis holds every price, also a flat line; without labels there is no chart", () => {
  // For 3120 to 3480, marks 50 apart would end at 3350, so the next rise, 100, is taken and gives
  // 3100 to 3600.
  const boundsOf = (...averagePrice: (number | string)[]) => historyPlot({currentTime: ['a'], averagePrice})?.line
  expect(boundsOf(3120, '3480', '3???')).toMatchObject({min: 3100, max: 3600, values: [3120, 3480, null]})
  expect(boundsOf(3040, 3425)).toMatchObject({min: 3000, max: 3500})
  expect(boundsOf(3200)).toMatchObject({min: 3200, max: 3205})
  expect(historyPlot({averagePrice: [1]})).toBeUndefined()
})
