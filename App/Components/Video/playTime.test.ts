import {expect, test} from 'vitest'
import {playTime} from './playTime'

test.each([
  [0, '00:00'],
  [61.9, '01:01'],
  [3725, '62:05'],
])('%d seconds read %s', (seconds, text) => {
  expect(playTime(seconds)).toBe(text)
})
