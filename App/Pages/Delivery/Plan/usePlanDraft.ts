import {useState} from 'react'
import {passes} from '@/Kit/Form'
import {digitThree} from '@/Kit/numberInput'
import type {Side} from '@/Service/records/common'
import type {PlanPage, Schedule} from './loads'
import {billsCheck, type Day, remainderOf, requiredTotal, type Typed} from './quantities'

/** `remainder` is the last one that was not below zero. */
type Draft = Schedule & {typed: Typed; remainder?: number}

/** The plan's days with what has been typed into them. */
export function usePlanDraft(side: Side, {contract, schedule}: PlanPage) {
  const [draft, setDraft] = useState<Draft>({...schedule, typed: {}})
  const {plan, days, typed} = draft
  const required = requiredTotal(side, contract, plan?.needCount)
  const remainder = draft.remainder ?? remainderOf(days, {}, required)

  function type(day: Day, text: string) {
    const next = {...typed, [day.planDate]: digitThree(text)}
    const left = remainderOf(days, next, required)
    passes([[left < 0, '交收计划总量不可大于合同总量'], ...(side === 'buy' ? [billsCheck(day, next)] : [])])
    setDraft({...draft, typed: next, remainder: left < 0 ? remainder : left})
  }

  const leave = ({planDate}: Day) =>
    setDraft(now => (now.typed[planDate] === '' ? {...now, typed: {...now.typed, [planDate]: '0'}} : now))

  /** Drops what was typed. */
  const restart = (from: Schedule) => setDraft({...from, typed: {}})

  return {plan, days, typed, required, remainder, type, leave, restart}
}
