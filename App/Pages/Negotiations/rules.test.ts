import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {answersAllowed, halfToOpen, listBody, noFilter, replyChecks} from './rules'

const bounds = {leftCount: 40, instMincount: 1}

test.each([
  [bounds, '41', '', '库存不足'],
  [bounds, '40', '1', undefined],
  [bounds, '40.001', '1', '库存不足'],
  [bounds, '0.999', '1', '采购量不能小于起订量'],
  [bounds, '', '', '采购量不能小于起订量'],
  [bounds, '1', '0.5', '洽谈价格只能在1-10000000000之间'],
  [bounds, '1', '10000000000', undefined],
  [bounds, '1.001', '10000000000', '单价x数量不可超过100亿'],
  [{}, '999', '1', undefined],
  [{leftCount: null}, '1', '1', '库存不足'],
])('a reply within %o of %s at %s', (record, count, price, toast) => {
  expect(firstFailure(replyChecks(record, {count, price}))).toBe(toast)
})

test.each([
  ['buy', 'listing', 'buy:negoManager:agreeGoodsInstComm', ['reply']],
  ['buy', 'listing', 'buy:negoManager:agreeTrdPurchaseComm', ['reply', 'agree']],
  ['buy', 'purchase', 'buy:negoManager:cancelGoodsInstComm', ['reply', 'cancel']],
  ['buy', 'listing', 'buy:negoManager:sendTrdPurchaseComm', ['reply']],
  ['buy', 'listing', 'buy:web:sendGoodsInstComm', ['send', 'reply']],
  ['sale', 'listing', 'sale:negoManager:agreePurchaseComm', []],
  ['sale', 'purchase', 'sale:negoManager:agreePurchaseComm', ['agree']],
  ['sale', 'purchase', 'sale:negoManager:sendGoodsInstComm', ['send', 'reply']],
] as const)('%s on a %s with %s', (side, kind, right, buttons) => {
  const allowed = Object.entries(answersAllowed(side, kind, code => code === right))
  expect(allowed.flatMap(([name, shown]) => (shown ? name : []))).toEqual(buttons)
})

test('each kind has its own names for the filter, and only the seller sends a sub-account', () => {
  const filter = {...noFilter, code: 'QT1', from: 'a', to: 'b', username: 'u'}
  const unset = {goodsName: '', projectName: ''}
  expect([listBody('buy', 'listing', 0, filter), listBody('sale', 'purchase', 3, filter)]).toEqual([
    {...unset, commCode: 'QT1', gmtCreateStart: 'a', gmtCreateEnd: 'b', status: null},
    {...unset, negotiationNum: 'QT1', createStart: 'a', createEnd: 'b', username: 'u', status: 3},
  ])
})

test.each([
  [undefined, undefined, 0],
  [[5, 1, 0], [2, 0, 1], 1],
  [[5, 0, 1], [2, 0, 1], 0],
  [[5, 0, 0], [2, 2, 0], 0],
])('with the counts %j and %j the buyer starts at half %i', (...given) => {
  const [listings, requests, half] = given
  const counts = [listings, requests].map(list => list?.map(statusCount => ({statusCount})) ?? [])
  expect(halfToOpen('buy', counts)).toBe(half)
})
