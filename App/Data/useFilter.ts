import {useState} from 'react'

export type Filter<Values> = {
  /** What the next load sends, text that is only typed included. The filter form starts with it. */
  values: Values
  /** For the list's `key`: changes with every `apply` and `reset`, not with typing. */
  key: number
  empty: Values
  /** Changes values without reloading. */
  type: (changes: Partial<Values>) => void
  /** Changes values and restarts the list. */
  apply: (changes: Partial<Values>) => void
  reset: () => void
}

/** The search text and filter of one list; they end with it. `empty` holds every key, as sent when not set. */
export function useFilter<Values extends object>(empty: Values, initial?: Partial<Values>): Filter<Values> {
  const [state, setState] = useState({values: {...empty, ...initial}, key: 0})
  const apply = (changes: Partial<Values>) => setState(now => ({values: {...now.values, ...changes}, key: now.key + 1}))
  return {
    ...state,
    empty,
    type: changes => setState(now => ({...now, values: {...now.values, ...changes}})),
    apply,
    reset: () => apply(empty),
  }
}
