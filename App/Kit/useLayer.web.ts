import {useLayoutEffect, useRef} from 'react'

/** A thing that is no control shows no focus ring. */
function focusQuietly(element: HTMLElement) {
  if (element.tabIndex < 0) {
    element.tabIndex = -1
    element.style.outline = 'none'
  }
  element.focus({preventScroll: true})
}

/**
 * When the thing that has the focus disappears, the focus goes to what has come in its place, beginning with its heading,
 * or else to what held the thing.
 */
function keepFocusIn(layer: HTMLElement) {
  let last: HTMLElement | undefined
  const note = ({target}: FocusEvent) => {
    last = target as HTMLElement
  }
  const observer = new MutationObserver(changes => {
    if (!last || last.isConnected || document.activeElement !== document.body) return
    const place = changes.find(({removedNodes}) => [...removedNodes].some(node => node.contains(last!)))?.target
    const come = changes
      .flatMap(({target, addedNodes}) => (target === place ? [...addedNodes] : []))
      .find(node => node instanceof HTMLElement && node.isConnected) as HTMLElement | undefined
    last = undefined
    const next = come?.querySelector<HTMLElement>('[role=heading], h1') ?? come ?? (place as HTMLElement | undefined)
    focusQuietly(next?.isConnected ? next : layer)
  })
  layer.addEventListener('focusin', note)
  observer.observe(layer, {childList: true, subtree: true})
  return () => {
    layer.removeEventListener('focusin', note)
    observer.disconnect()
  }
}

/** The keyboard's focus enters the layer that is on top, and returns to where it was when a layer is uncovered. */
export function useLayer(covered: boolean) {
  const ref = useRef<HTMLElement>(null)
  const left = useRef<HTMLElement>(undefined)

  useLayoutEffect(() => {
    const layer = ref.current
    const active = document.activeElement as HTMLElement
    if (!layer) return
    if (covered) left.current = layer.contains(active) ? active : undefined
    else if (!layer.contains(active)) focusQuietly(left.current?.isConnected ? left.current : layer)
  }, [covered])

  useLayoutEffect(() => (ref.current ? keepFocusIn(ref.current) : undefined), [])

  return {ref, inert: covered, tabIndex: -1}
}
