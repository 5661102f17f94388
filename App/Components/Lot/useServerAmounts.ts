import {useLoad} from '@/Data/useLoad'
import type {Answer} from '@/Service/answer'

/**
 * What the platform calculates for the input now shown. There is no `data` while that answer is under way, when it
 * has failed, or without an input: the amounts of an earlier input never stand beside a later one.
 */
export function useServerAmounts<Input, Amounts>(
  input: Input | undefined,
  calculate: (input: Input) => Promise<Answer<Amounts>>,
) {
  return useLoad({key: input, load: () => calculate(input!), enabled: input !== undefined, loading: '计算中...'})
}
