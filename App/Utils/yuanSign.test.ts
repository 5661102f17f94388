import {globSync, readFileSync} from 'node:fs'
import {expect, test} from 'vitest'

test('no screen writes a yuan sign of its own: sums go through `yuan` or `Money`', () => {
  const exempt = /\.test\.|[/\\](format|html)\.ts$/
  const sources = globSync('App/**/*.{ts,tsx}').filter(file => !exempt.test(file))
  expect(sources.filter(file => /[¥￥]/.test(readFileSync(file, 'utf8')))).toEqual([])
})
