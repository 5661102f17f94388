/*
 * Checks the numbers on the tabs and the wording of the margin rule with plain records.
 */
import {expect, test} from 'vitest'
import {marginRule, tabTitles} from './reviewRules'

// The total of 9 is never shown, and '2' and 4 must make 6, not the text 24.
test('the tabs count by position, and add the reviewed up as numbers', () => {
  expect(tabTitles([9, '3', '2', 4].map(statusCount => ({statusCount})))).toEqual([
    '全部',
    {title: '待审核', count: 3},
    {title: '已审核', count: 6},
  ])
  expect(tabTitles()).toEqual(['全部', {title: '待审核', count: 0}, {title: '已审核', count: 0}])
})

test.each([
  [{bondType: 1, buyerDeposit: 5000}, '按额度；买方5000元'],
  [{bondType: 2, buyerDeposit: 5}, '按比例；买方5%'],
  [{}, '买方800元'],
])('the margin rule comes from the record %o', (terms, rule) => {
  // The price of 800 is always there, but shows only when the terms are missing.
  expect(marginRule({...terms, bondPrice: 800})).toBe(rule)
})
