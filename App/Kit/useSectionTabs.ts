import {type ComponentRef, useEffect, useRef, useState} from 'react'
import type {LayoutChangeEvent, NativeScrollEvent, ScrollView} from 'react-native'
import {isPresent} from '@/Utils/absent'
import {animated} from './useEntrance'

/** A scroll that has sent no event for so long has come to rest: browsers don't report its end. */
const restAfter = 200

/**
 * Tabs that follow the scrolling, for a head, a sticky tab bar and `count` sections without gaps between them.
 * `SectionTabs` is its ready form. Places are sums of heights, as browsers don't report a view that only moved.
 */
export function useSectionTabs(count: number) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)
  const heights = useRef<number[]>([])
  const gliding = useRef<ReturnType<typeof setTimeout>>(undefined)
  /** A section that was asked for before its place was known. */
  const awaited = useRef<number>(undefined)
  const [tab, setTab] = useState(0)
  useEffect(() => () => clearTimeout(gliding.current), [])

  const startOf = (section: number) => heights.current.slice(0, section + 1).reduce((sum, height) => sum + height, 0)

  function mark({contentOffset: {y}, layoutMeasurement, contentSize}: NativeScrollEvent) {
    const atEnd = y > 0 && y + layoutMeasurement.height + 5 >= contentSize.height
    let section = count - 1
    while (!atEnd && section > 0 && y + 1 < startOf(section)) section -= 1
    setTab(section)
  }

  /** The tapped tab stays marked while the page glides past the others. */
  function awaitRest(last?: NativeScrollEvent) {
    clearTimeout(gliding.current)
    gliding.current = setTimeout(() => {
      gliding.current = undefined
      if (last) mark(last)
    }, restAfter)
  }

  function onTab(section: number) {
    const isPlaced = heights.current.slice(0, section + 1).filter(isPresent).length > section
    awaited.current = isPlaced ? undefined : section
    setTab(section)
    awaitRest()
    scroller.current?.scrollTo({y: startOf(section), animated})
  }

  function measure(block: number, {nativeEvent}: LayoutChangeEvent) {
    heights.current[block] = nativeEvent.layout.height
    if (awaited.current !== undefined) onTab(awaited.current)
  }

  return {
    scroller,
    tab,
    onTab,
    onScroll: ({nativeEvent}: {nativeEvent: NativeScrollEvent}) =>
      gliding.current ? awaitRest(nativeEvent) : mark(nativeEvent),
    onHeadLayout: (event: LayoutChangeEvent) => measure(0, event),
    onSectionLayout: (section: number, event: LayoutChangeEvent) => measure(section + 1, event),
  }
}
