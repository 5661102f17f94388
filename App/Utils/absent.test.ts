import {expect, test} from 'vitest'
import {readJson, writeJson} from './absent'

const sent = {id: 7, remark: null, count: 0, name: '', days: [{planDate: null, open: false}], series: [1, null, 3]}
const arrived = () => readJson(JSON.stringify(sent)) as Record<string, unknown>

test('null fields are gone on arrival, at any depth; 0, false and the empty text stay', () => {
  expect(JSON.stringify(arrived())).toBe('{"id":7,"count":0,"name":"","days":[{"open":false}],"series":[1,null,3]}')
  expect(arrived().series).toEqual([1, undefined, 3])
  expect(['null', '{', undefined].map(readJson)).toEqual([undefined, undefined, undefined])
})

test('a record goes back as it came, but for what was changed', () => {
  const back = (changes: object) => JSON.parse(writeJson({record: {...arrived(), ...changes}})).record
  expect(back({})).toEqual(sent)
  expect(back({remark: '急', own: undefined})).toEqual({...sent, remark: '急'})
  expect(back({remark: undefined})).not.toHaveProperty('remark')
})
