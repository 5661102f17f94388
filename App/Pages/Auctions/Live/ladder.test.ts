import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {bidChecks} from './ladder'

const offLadder = '输入的价格必须是阶梯价格的整数倍'

test.each([
  ['100', 100, 10, undefined],
  ['130', 100, 10, undefined],
  ['90', 100, 10, undefined],
  ['135', 100, 10, offLadder],
  ['1001', 1000.5, 0.25, undefined],
  ['100.3', 100, 0.1, undefined],
  ['100', 100, 0, offLadder],
  ['100', 100, undefined, offLadder],
  ['135', '????', 10, undefined],
  ['', 1000, 10, '请输入价格'],
  ['0', 1000, 10, '请输入价格'],
])('%j from %s in steps of %s', (price, unitPrice, bidLadder, toast) => {
  expect(firstFailure(bidChecks(price, {unitPrice, bidLadder}))).toBe(toast)
})
