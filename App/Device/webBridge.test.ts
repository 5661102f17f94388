/*
 * Runs the generated script in a separate context with a fake page, to check both its quoting and
 * its test of the origin.
 */
import {runInNewContext} from 'node:vm'
import {expect, test} from 'vitest'
import {handOverScript} from './webBridge'

/**
 * Quotes, a backslash, line breaks and a closing tag are characters that careless quoting would
 * break.
 */
const data = {entName: `O'Neil \\ "钢铁"\n\u2028</script>`}

test.each([
  ['https://h5.example', [JSON.stringify(data)]],
  ['https://h5.example.evil.cn', []],
])('a page at %s gets the exact text, or nothing', (origin, expected) => {
  const received: string[] = []
  const page = {location: {origin}, window: {receiveMessage: (text: string) => received.push(text)}}
  expect(runInNewContext(handOverScript(data, 'https://h5.example'), page)).toBe(true)
  expect(received).toEqual(expected)
})
