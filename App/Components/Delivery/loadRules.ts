// A day's quantity and the truck loads that the buyer spreads it over.

import {type BillAddDTO, BillStatus, type CalendarBill} from '@/Service/records/bill'
import type {CalendarDay} from '@/Service/records/settlePlan'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {type Numeric, sumQuantities} from '@/Utils/decimal'
import {isPhone} from '@/Utils/validators'

type Day = Pick<CalendarDay, 'planCount'> & {
  billCalendars?: Pick<CalendarBill, 'billType' | 'billPlanCount' | 'billCount'>[]
}

const liveBillsOf = (day: Day) => (day.billCalendars ?? []).filter(bill => !is(bill.billType, BillStatus.cancelled))

/** What the day's bills were planned to take. */
export const bookedAsPlanned = (day: Day) => sumQuantities(liveBillsOf(day).map(bill => bill.billPlanCount))

/** As `bookedAsPlanned`, but a load that has been weighed counts with its weight. */
export const bookedAsWeighed = (day: Day) =>
  sumQuantities(liveBillsOf(day).map(bill => Number(bill.billCount) || bill.billPlanCount))

/** What is left for new bills; the quantity of a bill being edited is `freed` for it again. */
export const remainingOf = (day: Day, booked: number, freed?: Numeric) =>
  Math.max(sumQuantities([day.planCount, -booked, freed]), 0)

export const remainingText = (remaining: number) => (remaining > 0 ? remaining.toFixed(3) : '0')

export const loadOf = (bill?: CalendarBill): BillAddDTO => ({
  driverCar: bill?.driverCar ?? '',
  billPlanCount: String(bill?.billPlanCount ?? ''),
  driverType: bill?.driverType ?? '卡车',
  driverName: bill?.driverName ?? '',
  driverTele: bill?.driverTele ?? '',
  driverImage: bill?.driverImage ?? '',
})

export const totalOf = (loads: BillAddDTO[]) => sumQuantities(loads.map(load => load.billPlanCount))

/** What the other loads leave, if the typed quantity is more than that. */
export function cappedCount(typed: string, others: BillAddDTO[], remaining: number) {
  const left = Math.max(sumQuantities([remaining, -totalOf(others)]), 0)
  return Number(typed) > left ? left.toFixed(3) : undefined
}

export type Driver = Pick<BillAddDTO, 'driverName' | 'driverTele' | 'driverImage'>

/** A driver is given whole or not at all. `who` names the driver in the toast. */
export function driverChecks({driverName, driverTele, driverImage}: Driver, who = '司机'): Check[] {
  const driver = [driverName, driverTele, driverImage]
  return [
    [driver.some(Boolean) && !driver.every(Boolean), '请填写完整的司机信息'],
    [driverTele && !isPhone(driverTele), `${who}的手机号不正确`],
  ]
}

export const loadChecks = (loads: BillAddDTO[], needsPlates: boolean): Check[] => [
  ...loads.flatMap((load, index) => driverChecks(load, `第${index + 1}位司机`)),
  [loads.some(load => !(Number(load.billPlanCount) > 0)), '计划交收不得小于0'],
  [needsPlates && loads.some(load => !load.driverCar), '请输入车牌号'],
]
