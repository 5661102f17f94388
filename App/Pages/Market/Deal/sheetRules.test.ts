import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {dealRules, negotiationRules} from './sheetRules'
import {type DealLot, handOver, splitAddress} from './terms'

const offer = {unitName: '吨', instPrice: 3500, instCount: 100, leftCount: 40, instMincount: 5, paymentType: 2}
const listing = (given = {}) => ({...offer, instId: 1, ...given}) as DealLot
const purchase = (given = {}) => ({...offer, purId: 1, ...given}) as DealLot
const range = (given = {}) => purchase({bidType: '4', instPriceLow: 3300, ...given})

test.each([
  [listing(), '4.999', '', '采购量不能小于起订量'],
  [listing(), '', '', '采购量不能小于起订量'],
  [listing(), '40.001', '', '采购量不能大于可购买量'],
  [listing(), '40', '', undefined],
  [listing({leftCount: 3}), '5', '', '采购量不能大于可购买量'],
  [listing({instMincount: undefined}), '', '', '请输入大于0的采购量'],
  [listing({instMincount: undefined}), '0.001', '', undefined],
  [range(), '0.00', '3400', '请输入大于0的供货量'],
  [range(), '10', '', '请输入大于0的单价'],
  [range(), '999', '1', undefined],
])('a deal, case %#', (lot, count, price, toast) => {
  expect(firstFailure(dealRules(lot).checks({count, price}))).toBe(toast)
})

test.each([
  [listing(), '5', '0.5', '洽谈单价不能小于1'],
  [listing(), '4', '1', '采购量不能小于起订量'],
  [listing(), '10', '1000000000', undefined],
  [listing(), '10', '1000000000.01', '单价x数量不可超过100亿'],
  [purchase(), '5', '', '请填写购买价'],
  [purchase(), '5', '0.5', undefined],
  [purchase(), '100', '1000000000', undefined],
])('a negotiation, case %#', (lot, count, price, toast) => {
  const {checks, warnings} = negotiationRules(lot)
  expect(firstFailure([...checks({count, price}), ...warnings({count, price})])).toBe(toast)
})

test('a request without a minimum is for all of it, and a listing without one starts empty', () => {
  const counts = [{}, {leftCount: 100}, {leftCount: undefined}, {instMincount: 20}].map(
    given => dealRules(purchase({instMincount: undefined, ...given})).start.count,
  )
  expect(counts).toEqual(['40', '100', '100', '20'])
  expect(dealRules(listing({instMincount: 0}))).toMatchObject({start: {count: ''}, count: {min: 0}})
})

test('a hidden price starts as an empty field and bounds nothing', () => {
  const hidden = dealRules(range({instPrice: '????', instPriceLow: '????'}))
  expect(hidden).toMatchObject({start: {count: '40', price: ''}, price: {min: undefined, max: undefined}})
  expect(negotiationRules(listing({instPrice: '????'})).start).toEqual({count: '5', price: ''})
})

test.each([
  [{paymentType: 2}, []],
  [{paymentType: 3}, [/支付全款给卖家/]],
  [{paymentType: '5', deliveryType: 2}, [/支付预付款给卖家/, /^线下交收/]],
])('the risks of %o', (terms, notes) => {
  expect(dealRules(listing(terms)).risks.slice(1)).toEqual(notes.map(note => expect.stringMatching(note)))
})

test("a request's one place is sent with spaces and shown split before its street", () => {
  const acceptAddrs = [{province: '河北省', city: '唐山市', area: '丰南区', addrDetail: '1号料场'}]
  const {address} = handOver(purchase({distributionType: 2, acceptAddrs}), {street: ''})
  expect(splitAddress(address)).toEqual({region: '河北省 唐山市 丰南区', street: '1号料场'})
})
