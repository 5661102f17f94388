import {startTransition, useState} from 'react'
import {useFocus} from '@/State/focus'

/** True from the frame after the first in which its caller was seen. What the first look doesn't need waits for it. */
export function useDrawn() {
  const [drawn, setDrawn] = useState(false)
  useFocus(() => {
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => startTransition(() => setDrawn(true)))
    })
    return () => cancelAnimationFrame(frame)
  })
  return drawn
}
