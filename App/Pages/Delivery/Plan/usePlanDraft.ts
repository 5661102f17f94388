import {useState} from 'react'
import {useForm} from '@/Data/useForm'
import {passes} from '@/Kit/Form'
import {digitThree} from '@/Kit/numberInput'
import type {Side} from '@/Service/records/common'
import type {PlanPage, Schedule} from './loads'
import {billsCheck, type Day, remainderOf, requiredTotal, type Typed} from './quantities'

/** `remainder` is the last one that was not below zero. */
export type PlanEntries = {typed: Typed; remainder?: number}

/** The plan's days, and a form with what has been typed into them: a key redraws its day and the totals. */
export function usePlanDraft(side: Side, {contract, schedule}: PlanPage) {
  const [{plan, days}, setSchedule] = useState(schedule)
  const form = useForm<PlanEntries>({typed: {}})
  const required = requiredTotal(contract, plan?.needCount)
  const remainderIn = ({remainder}: PlanEntries) => remainder ?? remainderOf(days, {}, required)

  function type(day: Day, text: string) {
    const typed = {...form.get().typed, [day.planDate]: digitThree(text)}
    const left = remainderOf(days, typed, required)
    passes([[left < 0, '交收计划总量不可大于合同总量'], ...(side === 'buy' ? [billsCheck(day, typed)] : [])])
    form.set(left < 0 ? {typed} : {typed, remainder: left})
  }

  function leave({planDate}: Day) {
    const {typed} = form.get()
    if (typed[planDate] === '') form.set({typed: {...typed, [planDate]: '0'}})
  }

  /** Drops what was typed, unless it is to be `kept`. */
  function restart(from: Schedule, kept: Typed = {}) {
    setSchedule(from)
    const left = remainderOf(from.days, kept, requiredTotal(contract, from.plan?.needCount))
    form.set({typed: kept, remainder: left < 0 ? undefined : left})
  }

  const changes = () => (Object.keys(form.get().typed).length > 0 ? form.get() : undefined)

  return {plan, days, form, required, remainderIn, type, leave, restart, changes}
}
