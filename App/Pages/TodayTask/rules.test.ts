import {expect, test} from 'vitest'
import {contractRoute, joinGroups, sideOnVisit, sidesOf} from './rules'

test.each([
  ['a guest', null, [], ['buy', 'sale'], 'buy'],
  ['a main account', {usrRoleType: 1, auditorChildAccountFlag: 2}, [], ['buy', 'sale'], 'buy'],
  ['an auditing main account', {usrRoleType: 1, auditorChildAccountFlag: 1}, [], ['buy', 'sale'], 'sale'],
  ['a sub-account', {usrRoleType: 2, auditorChildAccountFlag: 2}, ['buy', 'sale'], ['sale'], 'sale'],
  ['a sub-account that only buys', {usrRoleType: 2, auditorChildAccountFlag: 2}, ['buy'], ['buy'], 'buy'],
])('the sides of %s', (_, user, codes, sides, first) => {
  const menus = codes.map(menuCode => ({menuCode, menuType: 1}))
  expect(sidesOf(user, menus)).toEqual(sides)
  expect(sideOnVisit(user, menus, 'buy')).toBe(first)
  expect(sideOnVisit(user, menus, 'sale')).toBe(sides.at(-1))
})

const asSeller = 'sale:contractManager:getConDetailById'
const asBuyer = 'buy:contractManager:getBuyV2ConDetail'

test.each([
  ['sale', [asSeller, asBuyer], 'SaleContractDetail'],
  ['sale', [asBuyer], 'BuyContractDetail'],
  ['buy', [asSeller, asBuyer], 'BuyContractDetail'],
  ['buy', [asSeller], undefined],
] as const)('a delivery of the %s side with %j opens %s', (side, rights, route) => {
  expect(contractRoute(side, code => rights.some(right => right === code))).toBe(route)
})

test('groups with numbers as keys come first, rising', () => {
  const groups = JSON.parse(
    '{"later": [{"aucId": 4}], "2": [{"aucId": 3}], "1": [{"aucId": 2}, {"aucId": 1}], "3": null}',
  )
  expect(joinGroups(groups).map(({aucId}) => aucId)).toEqual([2, 1, 3, 4])
})
