import {expect, test} from 'vitest'
import {changeColor, usablePicture} from './rules'

test.each([
  ['https://news.test/uploads/a.png', true],
  ['https://news.test/uploads/', false],
  ['https://news.test/uploads\\a.png', false],
  ['', false],
  [null, false],
])('the picture %j is usable: %s', (path, usable) => expect(usablePicture(path)).toBe(usable ? path : undefined))

test.each([
  ['+12', 'red'],
  ['-3.5%', 'green'],
  ['0', 'gray6'],
  ['--', 'gray6'],
])('a change of %s is %s', (change, color) => {
  expect(changeColor(change)).toBe(color)
})
