import {expect, test} from 'vitest'
import {checkQuestion, invoiceFace} from './invoiceRules'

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

const acrossBanks = {buyerPayBankType: 1, sellerPayBankType: 2}

test.each([
  [{paymentType: 2, inspectTicketRatio: 20}, '确认金额为1,000.50元的发票验票通过，并向卖方支付剩余货款200.10元？'],
  [{paymentType: 3, inspectTicketRatio: 20}, '确认金额为1,000.50元的发票验票通过？'],
  [{paymentType: 2, inspectTicketRatio: 20, deliveryType: 2}, '确认金额为1,000.50元的发票验票通过？'],
  [{...acrossBanks, paymentType: 2, inspectTicketRatio: 20}, '确认金额为1,000.50元的发票验票通过？'],
  [{status: 4, paymentType: 2, inspectTicketRatio: 20}, '确认金额为1,000.50元的发票验票通过？'],
  [{}, '确认金额为1,000.50元的发票验票通过？'],
])('the question before a check under %j', (terms, question) => {
  expect(checkQuestion({ticketPrice: 1000.5}, terms)).toBe(question)
})
