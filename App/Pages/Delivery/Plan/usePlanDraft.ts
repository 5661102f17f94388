import {useForm} from '@/Data/useForm'
import {passes} from '@/Kit/Form'
import {digitThree} from '@/Kit/numberInput'
import type {Side} from '@/Service/records/common'
import type {SettlePlan} from '@/Service/records/settlePlan'
import type {PlanPage} from './loads'
import {billsCheck, type Day, remainderOf, requiredTotal, type Typed, typedFor} from './quantities'

/** `fitting` is what had been typed when the days last held no more than is needed; `over` is the plan that it changes. */
export type PlanEntries = {typed: Typed; fitting: Typed; over?: SettlePlan}

const untouched: PlanEntries = {typed: {}, fitting: {}, over: undefined}

/** A form with what has been typed into the plan's days: a key redraws its day and the totals. */
export function usePlanDraft(side: Side, {contract, plan, days}: PlanPage) {
  const form = useForm(untouched)
  const required = requiredTotal(contract, plan?.needCount)
  const remainderIn = ({fitting}: PlanEntries) => remainderOf(days, fitting, required)
  const typedNow = () => typedFor(days, form.get().typed)

  function type(day: Day, text: string) {
    const typed = {...typedNow(), [day.planDate]: digitThree(text)}
    const fits = remainderOf(days, typed, required) >= 0
    passes([[!fits, '交收计划总量不可大于合同总量'], ...(side === 'buy' ? [billsCheck(day, typed)] : [])])
    form.set({typed, over: form.get().over ?? plan, ...(fits && {fitting: typed})})
  }

  function leave({planDate}: Day) {
    const {typed} = form.get()
    if (typed[planDate] === '') form.set({typed: {...typed, [planDate]: '0'}})
  }

  return {
    form,
    required,
    remainderIn,
    typedNow,
    type,
    leave,
    clear: () => form.set(untouched),
    /** The member knows the plan as it now stands. */
    acceptPlan: () => form.set({over: undefined}),
    changes: () => (Object.keys(typedNow()).length > 0 ? form.get() : undefined),
  }
}
