import {globSync, readFileSync} from 'node:fs'
import {expect, test} from 'vitest'
import type {AnyEndpoint} from '@/Service/endpoint'
import {groups} from '@/Service/groups'
import {h5Pages} from './h5/pages'
import './areas'
import {addressOf} from './core/addressBook'
import {handlers} from './core/handlers'

/** Only a line that has been given its types can be called. Types are gone at run time, so the source is read. */
function callableLines(group: string) {
  const source = readFileSync(new URL(`../App/Service/endpoints/${group}.ts`, import.meta.url), 'utf8')
  const untyped = /^ {2}(\w+): (?:once\(\s*'[^']+',\s*)?(?:get|post\w*)\(/gm
  const uncallable = [...source.matchAll(untyped)].map(([, name]) => name)
  return Object.entries<AnyEndpoint>(groups[group as keyof typeof groups]).filter(
    ([name]) => !uncallable.includes(name),
  )
}

test('every endpoint that the app can call has its answer', () => {
  const unanswered = Object.keys(groups).flatMap(group =>
    callableLines(group).flatMap(([name, line]) => (handlers.has(addressOf(line)) ? [] : `${group}.${name}`)),
  )
  expect(unanswered).toEqual([])
})

test('every page of the H5 site that the app names is there', () => {
  const naming = /(?:h5Address\(\s*'|<MemberWebPage\s+route=")([^'"]+)/g
  const named = globSync('App/**/*.{ts,tsx}').flatMap(file => [...readFileSync(file, 'utf8').matchAll(naming)])
  expect(named.length).toBeGreaterThan(10)
  expect(named.map(([, route]) => route!).filter(route => !(route in h5Pages))).toEqual([])
})
