import {useLoad} from '@/Data/useLoad'
import type {Answer} from '@/Service/answer'
import type {Numeric} from '@/Utils/decimal'
import {yuan} from '@/Utils/format'

/**
 * What the platform calculates for the input now shown. There is no `data` while that answer is under way, when it
 * has failed, or without an input: the amounts of an earlier input never stand beside a later one.
 */
export function useServerAmounts<Input, Amounts>(
  input: Input | undefined,
  calculate: (input: Input) => Promise<Answer<Amounts>>,
  {quiet = false} = {},
) {
  const load = () => calculate(input!)
  return useLoad({key: input, load, enabled: input !== undefined, strict: true, loading: '计算中...', quiet})
}

/** Stands for a sum that the platform has not calculated: it is unknown, not 0. */
export const unquoted = '--'

export const quoted = <Name extends string>(amounts: {[Key in Name]?: Numeric} | undefined, name: Name) =>
  amounts ? yuan(amounts[name]) : unquoted
