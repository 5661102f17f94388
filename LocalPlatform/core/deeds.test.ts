import {expect, test, vi} from 'vitest'
import {Order} from '@/Service/endpoints/Order'
import {Pay} from '@/Service/endpoints/Pay'
import {withdrawals} from '../funds/withdrawals'
import {addressOf} from './addressBook'
import {watchingDeeds} from './deeds'
import {mishaps} from './faults'
import {emptyStore} from './store'

test.each([
  [Order.getTrdOrderList, ['Line makes records: mark it with `once`']],
  [Pay.realAmountSubmit, []],
])('a line that makes records and is not marked is a mishap', (line, expected) => {
  emptyStore()
  vi.spyOn(console, 'error').mockReturnValue()
  watchingDeeds(addressOf(line), 'Line', () => withdrawals.push({} as never))
  watchingDeeds(addressOf(line), 'Line', () => withdrawals.length)
  expect(mishaps).toEqual(expected)
})
