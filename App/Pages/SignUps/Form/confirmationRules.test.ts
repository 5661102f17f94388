import {expect, test} from 'vitest'
import {isCollected, paysNothingOnline} from './confirmationRules'

test.each([
  ['goods, offline margin, no fee', 2, 2, 1, 0, true],
  ['a quote without a fee', 2, 2, 1, undefined, true],
  ['a fee', 2, 2, 1, '12.5', false],
  ['a fee that is no number', 2, 2, 1, '?', false],
  ['an online margin', 2, 1, 1, 0, false],
  ['an asset paid online', 1, 2, 1, 0, false],
  ['an asset paid offline', 1, 2, 2, 0, true],
])('skipping the payment page: %s', (_, assetAucStatus, buyerDepositType, way, serviceFeePrice, skips) => {
  expect(paysNothingOnline({assetAucStatus, buyerDepositType}, way, {serviceFeePrice})).toBe(skips)
})

test('an asset is collected unless its distribution says otherwise', () => {
  const kinds = [1, 2].map(assetAucStatus =>
    [undefined, 0, '1', 2, 3].map(distributionType =>
      isCollected({assetAucStatus, distributionType: distributionType as number}),
    ),
  )
  expect(kinds).toEqual([
    [true, true, true, false, false],
    [false, false, true, false, false],
  ])
})
