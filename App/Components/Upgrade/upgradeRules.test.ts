/*
 * Pins down the rules that decide whether an upgrade is offered, with tables of versions that a
 * plain text comparison would get wrong or that hold no usable number.
 */
import {expect, test} from 'vitest'
import {isNewerBuild, isNewerName, isSafePackage, storeHasRelease} from './upgradeRules'

const release = {appVersion: '', description: ''}

// A missing build number becomes NaN, and no comparison with NaN holds, so nothing is offered.
test.each([
  [121, true],
  ['1000', true],
  [120, false],
  [undefined, false],
])('build 120 is outdated by build %s: %s', (versionCode, newer) => {
  expect(isNewerBuild(120, {...release, versionCode})).toBe(newer)
})

test.each([
  ['1.10.0', '1.9.3', true],
  ['1.9.3.1', '1.9.3', true],
  ['1.9.3', '1.9.3', false],
  ['1.9.9', '2.0.0', false],
  ['', '1.0.0', false],
])('the store at "%s" is ahead of %s: %s', (offered, installed, newer) => {
  expect(isNewerName(offered, installed)).toBe(newer)
})

// Without points, 1.2.10 and 1.21.0 both read 1210 and so match. An empty name gives 0 and "beta"
// gives NaN; neither counts as a version, even when both sides are equal.
test.each([
  ['2.3.1', '2.3.1', true],
  ['1.2.10', '1.21.0', true],
  ['2.0.1', '2.0.0', false],
  ['', '', false],
  ['beta', 'beta', false],
])('the store at "%s" has the announced "%s": %s', (store, appVersion, has) => {
  expect(storeHasRelease(store, {...release, appVersion})).toBe(has)
})

test('only an https package is taken', () => {
  const addresses = ['https://a.example/a.apk', 'http://a.example/a.apk', 'intent://https://a', '', undefined]
  expect(addresses.filter(isSafePackage)).toEqual(['https://a.example/a.apk'])
})
