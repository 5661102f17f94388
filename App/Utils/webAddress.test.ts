import {expect, test} from 'vitest'
import {encodedAddress} from './webAddress'

test.each([
  ['https://files.example/质检 1.pdf?a=b&c', 'https://files.example/%E8%B4%A8%E6%A3%80%201.pdf?a=b&c'],
  ['https://files.example/no%231 100%.pdf', 'https://files.example/no%231%20100%25.pdf'],
])('%s is encoded once', (address, encoded) => expect(encodedAddress(address)).toBe(encoded))
