import {expect, test} from 'vitest'
import {invoiceFace} from './invoiceRules'

test.each([
  ['buy', 1, 1, '待验票', ['object', 'accept']],
  ['buy', 1, 2, '验票异议', ['seeObjection']],
  ['buy', 1, 0, '待验票', []],
  ['buy', 2, 1, '已验票', []],
  ['sale', 1, 1, '待验票', []],
  ['sale', 1, 2, '验票异议', ['seeObjection']],
] as const)('%s, status %d, objection %d', (side, ticketStatus, ticketObjectionType, text, buttons) => {
  const {tag, ...offers} = invoiceFace(side, {ticketStatus, ticketObjectionType}, code => code.startsWith(side))
  expect([tag?.text, Object.entries(offers).flatMap(([name, shown]) => (shown ? name : []))]).toEqual([text, buttons])
})
