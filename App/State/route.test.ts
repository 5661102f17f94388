import {expect, test} from 'vitest'
import {type Route, type StackEntry, stackAfter} from './route'

const frame = {key: 'f', name: 'Footer'}
const lot = {key: 'l', name: 'Lot', params: {id: 7, item: {entId: 1, name: '甲'}, souce: 'pay'}}
const above = {key: 'a', name: 'Above'}

const merged = (params: object) => ({...lot, params: {...lot.params, ...params}})

test.each<[string, Route['record'], object | undefined, StackEntry | 'anew']>([
  ['the same record merges, also as text', ['id'], {id: '7', tab: 1}, merged({id: '7', tab: 1})],
  ['a return that names no record merges', ['id'], {tab: 1}, merged({tab: 1})],
  ['a return without parameters keeps them', ['id'], undefined, lot],
  ['another record inherits nothing', ['id'], {id: 8}, 'anew'],
  ['0 is a record too', ['id'], {id: 0}, 'anew'],
  ['a record of the other kind', ['id', 'purId'], {purId: 7}, 'anew'],
  ['only the named field counts', ['item.entId'], {item: {entId: 1}}, merged({item: {entId: 1}})],
  ['another value of that field', ['item.entId'], {item: {entId: 2}}, 'anew'],
  ['another value of a whole parameter', ['item'], {item: {entId: 1, name: '乙'}}, 'anew'],
  ['a screen without a record always merges', [], {id: 8}, merged({id: 8})],
])('an open screen is returned to: %s', (_, record, params, top) => {
  const wanted = {name: 'Lot', params}
  expect(stackAfter([frame, lot, above], wanted, record)).toEqual([frame, top === 'anew' ? wanted : top])
})

test('a fresh screen goes on top, in the place of its like only if that is shown', () => {
  const wanted = {name: 'Lot', params: {id: 7}}
  expect(stackAfter([frame, lot, above], wanted, 'fresh')).toEqual([frame, lot, above, wanted])
  expect(stackAfter([frame, lot], wanted, 'fresh')).toEqual([frame, wanted])
})
