import {expect, test} from 'vitest'
import {priceRange, priceRefusal} from './priceRules'

const banded = {price: 2000, marketChangeLimitStatus: 1, marketChangeNum: 5, currentMarketChangePrice: 2040, count: 30}
const free = {...banded, marketChangeLimitStatus: 2, count: 5_000_000}

test('the band in words', () => {
  expect(priceRange({...banded, price: 2450, marketChangeNum: 10})).toBe('± 10% (¥ 2205.00- ¥ 2695.00 )')
  expect([priceRange(free), priceRange({...banded, marketChangeLimitStatus: 0})]).toEqual(['不限制', ''])
})

test.each([
  [1900, banded, undefined],
  [2100, banded, undefined],
  [1899.99, banded, '随行就市价格不可低于最低幅度价格'],
  [2100.01, banded, '随行就市价格不可高于最高幅度价格'],
  [2040, banded, '随行就市价格不可等于当前价格，请重新设置'],
  [1, free, undefined],
  [1999.99, free, undefined],
  [2000, free, '随行就市价 * 合同数量的金额不可大于 100 亿'],
])('a new price of %d', (price, contract, refusal) => expect(priceRefusal(price, contract)).toBe(refusal))
