import {useLayoutEffect, useRef} from 'react'

/** The keyboard's focus enters the layer that is on top, and returns to where it was when a layer is uncovered. */
export function useLayer(covered: boolean) {
  const ref = useRef<HTMLElement>(null)
  const left = useRef<HTMLElement>(undefined)

  useLayoutEffect(() => {
    const layer = ref.current
    const active = document.activeElement as HTMLElement
    if (!layer) return
    // The layer is no control, so it shows no focus ring.
    layer.style.outline = 'none'
    if (covered) left.current = layer.contains(active) ? active : undefined
    else if (!layer.contains(active)) (left.current?.isConnected ? left.current : layer).focus({preventScroll: true})
  }, [covered])

  return {ref, inert: covered, tabIndex: -1}
}
