/*
 * Checks the packed region table and the stock-place search against real entries. `below` flattens
 * the letter groups of `regionsOf` into one level of nodes, and `named` walks down with it, so
 * that a test can address a unit by the names on its path.
 */
import {expect, test} from 'vitest'
import {type RegionNode, regionsOf} from './regionData'
import {stockPlaceSections} from './stockPlaces'

const below = (parent?: RegionNode) => regionsOf(parent).flatMap(group => group.data)

/**
 * Each name must exist below the one before it: a miss leaves `node` undefined, and the next name
 * would be looked up among the provinces again.
 */
function named(...names: string[]) {
  let node: RegionNode | undefined
  for (const name of names) node = below(node).find(region => region.name === name)
  return node!
}

test('districts stand under their initials, in the order of their codes', () => {
  const groups = regionsOf(named('安徽省', '安庆市'))
  expect(groups.map(group => group.title).join('')).toBe('DHQSTWY')
  expect(groups.at(-1)!.data.map(({code, name}) => code + name)).toEqual([
    '340802迎江区',
    '340811宜秀区',
    '340828岳西县',
  ])
})

// Some characters have two readings, so the initial has to come from the table and not from the
// character: 长 gives C in 长治市 but Z in 长子县.
test.each([
  ['C', ['重庆市']],
  ['B', ['安徽省', '亳州市']],
  ['C', ['山西省', '长治市']],
  ['Z', ['山西省', '长治市', '长子县']],
  ['S', ['安徽省', '黄山市', '歙县']],
])('%s is the initial of %j', (initial, names) => expect(named(...names).initial).toBe(initial))

test('every choice can be completed, and ends in a code of its own', () => {
  const cities = below().map(below)
  const districts = cities.flat().map(below)
  expect([...cities, ...districts].filter(level => level.length === 0)).toEqual([])
  const codes = districts.flat().map(({code}) => code)
  // The set takes only codes of six digits and drops repeats, so one malformed or doubled code is
  // enough to make it smaller than the list.
  expect(new Set(codes.filter(code => /^\d{6}$/.test(code))).size).toBe(codes.length)
  expect(named('广东省', '东莞市', '东莞市').code).toBe('441900')
})

// Blanks are trimmed only to see whether anything was typed, so " 广" is sought with its blank and
// finds nothing. "hb" fails because the letters must stand side by side in the pinyin.
test.each([
  ['chongq', ['重庆市']],
  ['QING', ['重庆市', '青海省']],
  ['广', ['广东省', '广西壮族自治区']],
  [' 广', []],
  ['hb', []],
])('searching stock places for "%s"', (search, names) => {
  expect(stockPlaceSections(search).flatMap(({data}) => data.map(({name}) => name))).toEqual(names)
})

test('a search of blanks keeps all stock places, "全部" first', () => {
  const sections = stockPlaceSections('  ')
  expect(sections[0]).toMatchObject({title: '#', data: [{id: '', name: '全部'}]})
  // "全部" and the 34 provinces.
  expect(sections.flatMap(({data}) => data)).toHaveLength(35)
})
