import {expect, test} from 'vitest'
import {dayOf, monthGrid, shiftMonth} from './calendar'

test('a day is the local one, early and late', () => {
  expect([dayOf(new Date(2024, 2, 1, 0, 5)), dayOf(new Date(2024, 2, 1, 23, 55))]).toEqual(['2024-03-01', '2024-03-01'])
})

test.each([
  ['2024-12', 1, '2025-01'],
  ['2024-01', -1, '2023-12'],
  ['2024-02', -12, '2023-02'],
  ['9999-06', 12, '9999-12'],
])('%s moved by %i months is %s', (month, by, moved) => expect(shiftMonth(month, by)).toBe(moved))

test.each([
  ['2024-02', 4, 29],
  ['1900-02', 4, 28],
  ['2026-08', 6, 31],
])('%s begins in column %i and has %i days', (month, column, days) => {
  const grid = monthGrid(month)
  expect([grid.indexOf(`${month}-01`), grid.filter(Boolean).length]).toEqual([column, days])
})
