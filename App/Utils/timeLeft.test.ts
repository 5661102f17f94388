import {expect, test} from 'vitest'
import {preciseTimeLeft, roughTimeLeft} from './timeLeft'

test.each([
  [500, '0时0分0.5秒', '0时0分0秒'],
  [720_000, '0时12分0.0秒', '0时12分0秒'],
  [86_399_999, '23时59分59.9秒', '23时59分59秒'],
  [86_400_000, '1天0时0分0.0秒', '1天'],
  [90_061_500, '1天1时1分1.5秒', '1天'],
  [172_800_000, '2天0时0分0.0秒', '2天'],
])('%i ms read %s, or roughly %s', (ms, precise, rough) => {
  expect([preciseTimeLeft(ms), roughTimeLeft(ms)]).toEqual([precise, rough])
})
