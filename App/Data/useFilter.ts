import {useState} from 'react'

export type Filter<Values> = {
  /** What the next load sends, text that is only typed included. */
  values: Values
  /** For the list's `key`: changes with every `apply` and `reset`, not with typing. */
  key: number
  /** What the filter form starts with. */
  backfill: Values
  empty: Values
  /** Changes values without reloading. */
  type: (changes: Partial<Values>) => void
  /** Changes values and restarts the list. */
  apply: (changes: Partial<Values>) => void
  /** Changes only what the form shows at its next opening. */
  remember: (changes: Partial<Values>) => void
  reset: () => void
}

/** The search text and filter of one list; they end with it. `empty` holds every key, as sent when not set. */
export function useFilter<Values extends object>(empty: Values, initial?: Partial<Values>): Filter<Values> {
  const [state, setState] = useState({values: {...empty, ...initial}, backfill: {...empty, ...initial}, key: 0})
  const apply = (changes: Partial<Values>) =>
    setState(now => ({values: {...now.values, ...changes}, backfill: {...now.backfill, ...changes}, key: now.key + 1}))
  return {
    ...state,
    empty,
    type: changes => setState(now => ({...now, values: {...now.values, ...changes}})),
    apply,
    remember: changes => setState(now => ({...now, backfill: {...now.backfill, ...changes}})),
    reset: () => apply(empty),
  }
}
