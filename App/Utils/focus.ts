import {createContext, use, useEffect, useEffectEvent} from 'react'

/** True while the screen is the top one and, in the tab frame, its tab is chosen. Pop-ups don't change it. */
export const Focused = createContext(true)

export const useFocused = () => use(Focused)

/** Runs each time the screen gains focus, the first showing included; what it returns runs when it loses it. */
// biome-ignore lint/suspicious/noConfusingVoidType: as React's own effects
export function useFocus(effect: () => void | (() => void)) {
  const focused = useFocused()
  const onFocus = useEffectEvent(effect)
  useEffect(() => (focused ? onFocus() : undefined), [focused])
}
