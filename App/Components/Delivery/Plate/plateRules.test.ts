import {expect, test} from 'vitest'
import {erase, isKeyDisabled, keyRows, plateFault, plateOf, startEntry, typeKey} from './plateRules'

/** "<" stands for the delete key. */
const typed = (keys: string, plate = '') =>
  [...keys].reduce((entry, key) => (key === '<' ? erase(entry) : typeKey(entry, key)), startEntry(plate))

test.each([
  ['', '', '       ', 0],
  ['津A88888', '', '津A88888', 7],
  ['津A88888DF', '', '津A88888F', 7],
  ['津A88888<', '', '津A88888', 6],
  ['津A88888<<', '', '津A8888', 5],
  ['<<', '津A88888', 'A88888', 0],
  ['冀B', '津A88888', '冀B88888', 2],
])('the keys %s over the plate "%s" give "%s"', (keys, before, plate, cursor) => {
  const entry = typed(keys, before)
  expect([plateOf(entry), entry.cursor]).toEqual([plate, cursor])
})

test('each cell offers the keys that may stand in it', () => {
  const offered = (cursor: number) =>
    keyRows(cursor)
      .flat()
      .filter(key => !isKeyDisabled(key, cursor))
      .join('')
  expect(offered(0)).toMatch(/^京津.{28}新$/)
  expect(offered(1)).toBe('ABCDEFGHJKLMNOPQRSTUVWXYZ')
  expect(offered(2)).toBe('1234567890ABCDEFGHJKLMNPQRSTUVWXYZ')
})

test.each([
  ['津A88888', undefined],
  ['津A8888学', undefined],
  ['津A88888D', undefined],
  ['津AD12345', undefined],
  ['       ', '车牌号错误'],
  ['津A8888', '车牌号错误'],
  ['津A88 88', '车牌号错误'],
  ['津888888', '车牌号错误'],
  ['津A888888', '新能源车牌号错误'],
  ['津ADI2345', '新能源车牌号错误'],
])('the plate "%s": %s', (plate, fault) => expect(plateFault(plate)).toBe(fault))
