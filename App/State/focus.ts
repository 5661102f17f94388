import {createContext, use, useEffect, useEffectEvent} from 'react'

/** True while the screen is the top one and, in the tab frame, its tab is chosen. Pop-ups don't change it. */
export const Focused = createContext(true)

export const useFocused = () => use(Focused)

/** Counts the taps on a tab of the frame that was shown already. Each is a new visit to that tab. */
export const Retaps = createContext(0)

/** 0 without the focus; with it, a number that changes when the screen's tab is tapped again. */
export function useFocusRound() {
  const retaps = use(Retaps)
  return useFocused() ? retaps + 1 : 0
}

/** Runs each time the screen gains focus or its tab is tapped again; what it returns runs when that visit ends. */
// biome-ignore lint/suspicious/noConfusingVoidType: as React's own effects
export function useFocus(effect: () => void | (() => void)) {
  const round = useFocusRound()
  const onFocus = useEffectEvent(effect)
  useEffect(() => (round ? onFocus() : undefined), [round])
}

const readers = new Set<() => unknown>()
let hushed = false

/** Whether a request that is made now belongs to a `reread`, whose failure is no news. */
export const isHushed = () => hushed

/**
 * Reads anew what the shown screen has loaded: quietly and in place, so that what was typed stays and rows keep their
 * place. A read that fails changes nothing, and without `aloud` no toast tells of it; gives whether all went through.
 * Nothing else of a new visit takes place.
 */
export async function reread({aloud = false} = {}) {
  hushed = !aloud
  const reads = [...readers].map(read => read())
  hushed = false
  return !(await Promise.all(reads)).includes(false)
}

/** Called by `reread` while the screen is shown; false when it failed. Loads and lists have it built in. */
export function useReread(read: () => unknown) {
  const focused = useFocused()
  const onReread = useEffectEvent(read)
  useEffect(() => {
    if (!focused) return
    const reader = () => onReread()
    readers.add(reader)
    return () => void readers.delete(reader)
  }, [focused])
}
