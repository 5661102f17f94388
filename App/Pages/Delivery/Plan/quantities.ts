// The days of a plan and the rules on their quantities.

import {settlement} from '@/Kit/numberInput'
import {type Contract, ContractStatus} from '@/Service/records/contract'
import {DayChange, type PlanDay, type SettlePlan} from '@/Service/records/settlePlan'
import {isPresent} from '@/Utils/absent'
import {firstFailure} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {sumQuantities, toThousandths} from '@/Utils/decimal'

/** The quantities that have been typed, by `planDate`. */
export type Typed = Record<string, string>

/** `old` marks a day before today: it is neither edited nor summed. */
export type Day = PlanDay & {planDay: string; planYM: string; old: boolean}

export const dateOf = ({planDate}: PlanDay) => planDate.slice(0, 10)

/** An entry without a date is no day that could be planned. */
export const daysOf = (amountList: PlanDay[] | undefined, today: string): Day[] =>
  (amountList ?? [])
    .filter(day => day.planDate)
    .map(day => ({
      ...day,
      planDay: day.planDate.slice(8, 10),
      planYM: day.planDate.slice(0, 7),
      old: dateOf(day) < today,
    }))

/** The first of the days still to come that has passed since they were loaded. */
export const dayOver = (days: Day[], today: string) => days.find(day => !day.old && dateOf(day) < today)

/** What a day shows is also what is summed and sent: the typed quantity, else a proposed one, else that in force. */
export const quantityOf = (day: PlanDay, typed: Typed) =>
  typed[day.planDate] ?? (is(day.isModify, DayChange.proposed) ? day.toEffectiveCount : day.planCount) ?? ''

/** What both sides agree on: how much on which day. */
export const termsOf = ({amountList = []}: Pick<SettlePlan, 'amountList'>) =>
  amountList.map(day => [day.planDate, toThousandths(quantityOf(day, {}))]).filter(([, quantity]) => quantity)

/** Without those of days that are over, or no longer planned. */
export const typedFor = (days: Day[], typed: Typed): Typed =>
  Object.fromEntries(Object.entries(typed).filter(([date]) => coming(days).some(({planDate}) => planDate === date)))

export const hasProposal = ({toEffectiveCount}: PlanDay) => isPresent(toEffectiveCount)

/** What today and the later days must hold together. */
export const requiredTotal = ({status, count}: Pick<Contract, 'status' | 'count'>, needCount?: number) =>
  is(status, ContractStatus.toStart) ? count : (needCount ?? count)

const coming = (days: Day[]) => days.filter(day => !day.old)

/** Below zero when the days hold too much. */
export const remainderOf = (days: Day[], typed: Typed, required: number) =>
  sumQuantities([required, ...coming(days).map(day => -quantityOf(day, typed))])

/** A proposal has waited too long: some of its days have passed, and the others hold less than is needed. */
export const isOutdated = (days: PlanDay[], needCount: number | undefined, today: string) =>
  isPresent(needCount) && remainderOf(daysOf(days, today), {}, needCount) > 0

export const billsCheck = (day: PlanDay, typed: Typed) =>
  [
    toThousandths(quantityOf(day, typed)) < toThousandths(day.billPlanTotalCount),
    `${day.planDate}的计划交收量不可小于当日已创建提单计划交收量`,
  ] as const

/** Why the plan cannot be sent; nothing when it can. */
export function checkPlan(days: Day[], typed: Typed, required: number) {
  const remainder = remainderOf(days, typed, required)
  return firstFailure([
    [days.length === 0, '请分配交收'],
    ...coming(days).flatMap(day => {
      const {type: wellFormed, msg} = settlement(quantityOf(day, typed))
      return [[!wellFormed, msg] as const, billsCheck(day, typed)]
    }),
    [remainder < 0, '计划交收总量不能超过成交量'],
    [remainder > 0, '请将成交量全部分配到交收计划中'],
  ])
}
