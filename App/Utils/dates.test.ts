import {expect, test} from 'vitest'
import {formatTimestamp, time2timestamp, timestamp2hms, timestamp2time, timestampToDateTime} from './dates'

test.each([
  ['2024-03-05', '2024-03-05 00:00:00'],
  ['2024/3/5 8:07', '2024-03-05 08:07:00'],
  ['2024-12-31 23:59:59', '2024-12-31 23:59:59'],
])('%s is read in local time', (text, written) => expect(timestampToDateTime(time2timestamp(text))).toBe(written))

test('what is no date is not a number', () => {
  expect(['', 'soon', undefined].map(time2timestamp)).toEqual([Number.NaN, Number.NaN, Number.NaN])
})

test('short dates and durations', () => {
  expect(timestamp2time(time2timestamp('2024-03-05 08:07:06'))).toBe('2024-3-5 08:07:06')
  expect([3_600_000, 59_000, 123 * 3_600_000].map(timestamp2hms)).toEqual(['01时00分00秒', '00分59秒', '123时00分00秒'])
  expect(formatTimestamp(3_723_000)).toBe('62分钟3秒')
})
