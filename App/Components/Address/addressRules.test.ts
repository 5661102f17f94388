import {expect, test} from 'vitest'
import type {UsualAddress} from '@/Service/records/address'
import {deliveryAddress, deliveryLines} from './addressRules'

const address = (addrId: number, detailAddr: string, defaultStatus = 2) =>
  ({addrId, detailAddr, defaultStatus}) as UsualAddress
const list = [address(2, '东门'), address(1, '西门', 1)]

test.each([
  ['nothing is chosen', list, undefined, '西门'],
  ['the chosen one has been edited', list, address(2, '旧'), '东门'],
  ['the chosen one has been deleted', list, address(3, '旧'), '西门'],
  ['none is left', [], address(3, '旧'), undefined],
  ['the list is on its way', undefined, address(3, '旧'), '旧'],
])('goods go to the address that stands when %s', (_, addresses, chosen, street) => {
  expect(deliveryAddress(addresses, chosen)?.detailAddr).toBe(street)
})

test('that no default address is set is said only of addresses that have been read', () => {
  expect(deliveryLines(undefined, true).street).toContain('您还未设置默认地址')
  expect(deliveryLines(undefined, false).street).toBe('请选择本次交收地址')
})
