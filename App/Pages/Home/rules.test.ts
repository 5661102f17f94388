/*
 * Checks the home page's display rules against fixed inputs, with most cases chosen at the edges
 * where a text or a result changes.
 */
import {expect, test} from 'vitest'
import {inPairs, isOfferedFinance, listEndText, miniProgramType, readList, stripStatus} from './rules'

test.each([
  [6, '2026-02-28 08:00:00', '预计03-03 11:45结束'],
  [5, '2026-02-28 09:30:00', '今日09:30开始'],
  [5, '2026-03-01 00:05:00', '明日00:05开始'],
  [5, '2026-03-02 09:30:00', '即将开始'],
  [5, '2026-02-27 09:30:00', '即将开始'],
  [8, '2026-02-28 08:00:00', '已结束'],
  [9, '2026-02-28 08:00:00', '已结束'],
])('an auction in status %i that begins %s reads %s', (status, beginTime, text) => {
  // Today is fixed at 2026-02-28, so the row of 2026-03-01 crosses the month's end and still reads
  // 明日.
  expect(stripStatus({status, beginTime, finishTime: '2026-03-03 11:45:00'}, '2026-02-28').text).toBe(text)
})

// `[]` has to stay distinct from undefined: `usePortal` replaces its shown list with the first and
// keeps it on the second.
test.each([
  ['[{"count":1},null]', [{count: 1}]],
  ['[]', []],
  ['', undefined],
  [undefined, undefined],
  ['null', undefined],
  ['{"count":1}', undefined],
  ['[{', undefined],
])('the payload %j gives %j', (payload, list) => expect(readList(payload)).toEqual(list))

test('an odd last announcement has a row of its own', () => {
  expect(inPairs([1, 2, 3, 4, 5])).toEqual([[1, 2], [3, 4], [5]])
})

// The limit is nine: 8 auctions still get the text, 9 get none.
test('only a short list says that it has ended', () => {
  expect([1, 8, 9].map(listEndText)).toEqual(['暂无更多数据', '暂无更多数据', ''])
})

test('finance is offered to members who are not special accounts', () => {
  const offered = [undefined, 'li', 'wang', 'wan'].map(name => isOfferedFinance(name, ['li', 'wang']))
  expect(offered).toEqual([false, false, false, true])
})

test('the mini program follows the environment', () => {
  expect(['5', '4', '3', '1'].map(miniProgramType)).toEqual([0, 2, 1, 1])
})
