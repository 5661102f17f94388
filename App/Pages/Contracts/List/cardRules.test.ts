import {expect, test} from 'vitest'
import {detailOf, linksOf, marginRefundOf} from './cardRules'

const all = () => true
const only = (held: string) => (code: string) => code === held

test.each([
  ['sale', 2, all, true, undefined],
  ['sale', 3, all, false, '审核中'],
  ['sale', 4, all, true, '已驳回'],
  ['buy', 4, all, false, '已驳回'],
  ['buy', 5, all, false, '已退保证金'],
  ['sale', 4, only(''), false, undefined],
] as const)('the %s card with refund state %i', (side, assLineStatus, can, mayApply, text) => {
  expect(marginRefundOf(side, {assLineStatus}, can)).toEqual({mayApply, text})
})

test("the seller's right to asset contracts opens only those", () => {
  const can = only('sale:assectContractManage:getAssetConDetail')
  expect(detailOf('sale', 7, 1, can)).toEqual({name: 'SaleContractDetail', params: {conId: 7, assetAucStatus: 1}})
  expect(detailOf('sale', 7, 2, can)).toBeUndefined()
  expect(detailOf('buy', 7, 1, can)).toBeUndefined()
})

test("links need their record and the side's own right", () => {
  const opened = (...given: Parameters<typeof linksOf>) => linksOf(...given).map(({opens}) => opens.name)
  expect(opened('buy', {disMngId: 4, renegeId: 5}, all)).toEqual(['BuyObjectionDetail', 'BuyBreachDetail'])
  expect(opened('sale', {disMngId: '0', renegeId: 0}, all)).toEqual(['SaleObjectionList'])
  expect(opened('sale', {disMngId: 4, renegeId: 5}, only('buy:violation:sellDetail'))).toEqual([])
})
