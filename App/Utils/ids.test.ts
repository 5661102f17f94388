import {expect, test, vi} from 'vitest'
import {generateBDId} from './ids'

test('bids of one millisecond are counted apart', () => {
  vi.useFakeTimers({now: 1_700_000_012_345})
  expect(generateBDId()).toMatch(/^BD000012345000\d\d$/)
  expect(generateBDId()).toMatch(/^BD000012345001\d\d$/)
  vi.useRealTimers()
})
