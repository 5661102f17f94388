import {useEffect, useRef} from 'react'
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, type ScrollViewProps} from 'react-native'

/** In the browser it reads the element's measures at the time of asking, not at the time of scrolling. */
type Scroll = NativeSyntheticEvent<NativeScrollEvent>

/** A covered screen has no height and reads offset 0. */
const isSeen = (scroll: Scroll) => scroll.nativeEvent.layoutMeasurement.height > 0

/**
 * The scroll view of a virtual list. The list looks for its end only when it is scrolled, and not while it is still
 * taking in rows. A jump is a single scroll, so the list is told again where it stands each time it has been drawn.
 */
export function ListScroller({onScroll, ...props}: ScrollViewProps) {
  const last = useRef<Scroll>(undefined)

  function report(scroll: Scroll) {
    last.current = scroll
    if (isSeen(scroll)) onScroll?.(scroll)
  }

  useEffect(() => {
    if (last.current) report(last.current)
  })

  return <ScrollView {...props} onScroll={report} />
}
