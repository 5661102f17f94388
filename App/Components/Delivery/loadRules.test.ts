import {expect, test} from 'vitest'
import type {BillAddDTO} from '@/Service/records/bill'
import {firstFailure} from '@/Utils/checks'
import {
  bookedAsPlanned,
  bookedAsWeighed,
  cappedCount,
  loadChecks,
  loadOf,
  remainingOf,
  remainingText,
} from './loadRules'

const load = (fields: Partial<BillAddDTO> = {}) => ({...loadOf(), driverCar: '津A88888', billPlanCount: '5', ...fields})
const driver = {driverName: '王建国', driverTele: '13900001111', driverImage: 'https://files.test/driver.png'}

test('cancelled bills book nothing, and an edited bill may take its own quantity again', () => {
  const day = {
    planCount: 10,
    billCalendars: [
      {billType: 5, billPlanCount: 4.1, billCount: 4.35},
      {billType: 1, billPlanCount: 2.2, billCount: 0},
      {billType: 6, billPlanCount: 3, billCount: 3},
    ],
  }
  expect([bookedAsPlanned(day), bookedAsWeighed(day)]).toEqual([6.3, 6.55])
  expect(bookedAsWeighed({...day, billCalendars: undefined})).toBe(0)
  const left = [remainingOf(day, 6.3), remainingOf(day, 6.3, 2.2), remainingOf(day, 10.5), remainingOf(day, 10.5, 2)]
  expect(left.map(remainingText)).toEqual(['3.700', '5.900', '0', '1.500'])
})

test.each([
  ['0.2', ['0.1'], 0.3, undefined],
  ['0.201', ['0.1'], 0.3, '0.200'],
  ['7', ['4', ''], 10, '6.000'],
  ['1', [], 0, '0.000'],
  ['', ['10'], 10, undefined],
])('%s beside %j of %s is cut to %s', (typed, others, remaining, cut) => {
  expect(
    cappedCount(
      typed,
      others.map(billPlanCount => load({billPlanCount})),
      remaining,
    ),
  ).toBe(cut)
})

test.each([
  [[load(), load(driver)], true, undefined],
  [[load({...driver, driverImage: ''})], true, '请填写完整的司机信息'],
  [[load({driverImage: driver.driverImage})], true, '请填写完整的司机信息'],
  [[load({billPlanCount: ''}), load({...driver, driverTele: '1390000'})], true, '第2位司机的手机号不正确'],
  [[load({driverCar: ''}), load({billPlanCount: '0.000'})], true, '计划交收不得小于0'],
  [[load(), load({driverCar: ''})], true, '请输入车牌号'],
  [[load({driverCar: ''})], false, undefined],
])('loads %#', (loads, needsPlates, toast) => expect(firstFailure(loadChecks(loads, needsPlates))).toBe(toast))
