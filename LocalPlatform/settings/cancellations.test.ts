/*
 * Closes two trading enterprises with `closeAccount` and checks that their accounts and open lots
 * are gone while the enterprise record, the dev page and a buyer's order list still work. Closing
 * alters shared tables, hence the reset before each test.
 */
import {beforeEach, expect, test} from 'vitest'
import {Order} from '@/Service/endpoints/Order'
import {devPage} from '../core/devPage'
import {auctions} from '../lots/auctions'
import {enterprise, memberNamed} from '../members/members'
import {ent} from '../members/seed'
import {resetPlatform} from '../platform'
import {ask} from '../walk/asking'
import {closeAccount} from './cancellations'

beforeEach(resetPlatform)

test('a closed account stays readable for those who have traded with it', async () => {
  for (const username of ['seller', 'rival']) closeAccount(memberNamed(username))
  // 'publisher' was not passed to `closeAccount`; it goes because all accounts of an enterprise
  // are closed with its main one.
  expect(() => memberNamed('publisher')).toThrow('用户不存在')
  expect(enterprise(ent.seller).entName).toBe('天津海河再生资源有限公司')
  expect(auctions.filter(({entId, status}) => entId === ent.seller && status === 6)).toEqual([])
  expect((await devPage.request('/')).status).toBe(200)
  const orders = await ask<{total: number}>(memberNamed('buyer'), Order.getTrdOrderList, {pageNumber: 1}, {})
  expect(orders.total).toBeGreaterThan(0)
})
