import {NavigationContext} from '@react-navigation/native'
import {type ComponentRef, use, useEffect, useEffectEvent, useLayoutEffect, useRef} from 'react'
import {Platform, type View} from 'react-native'
import {useFocused} from '@/State/focus'
import {navigator, topScreen} from '@/State/navigator'
import {popupsOver, usePopups} from './popups'

type Handle = ComponentRef<typeof View>

type Exit = {view: () => Handle | null; run: () => unknown; inPopup: boolean; isArrow?: boolean}

const exits = new Set<Exit>()

/**
 * For a way out of the screen: it works while something only loads, when all else waits behind the loading pop-up.
 * The back key does what the arrow does. Gives the ref for what is tapped.
 */
export function useExit(run: () => unknown, {isArrow}: Pick<Exit, 'isArrow'> = {}) {
  const ref = useRef<Handle>(null)
  const focused = useFocused()
  const navigation = use(NavigationContext)
  const inPopup = navigation === undefined
  const onExit = useEffectEvent(run)
  // An iPhone's swipe only ever goes back: it would pass by the question, or the step, to which the arrow leads.
  const barsSwipe = Platform.OS === 'ios' && isArrow && run !== navigator.goBack
  useLayoutEffect(() => {
    if (!barsSwipe) return
    navigation?.setOptions({gestureEnabled: false})
    return () => navigation?.setOptions({gestureEnabled: true})
  }, [barsSwipe, navigation])
  useEffect(() => {
    if (!focused) return
    const exit: Exit = {view: () => ref.current, run: () => onExit(), inPopup, isArrow}
    exits.add(exit)
    return () => void exits.delete(exit)
  }, [focused, inPopup, isArrow])
  return ref
}

/** The back arrow of the top screen; a screen need not have one. */
export const arrowShown = () => [...exits].findLast(({inPopup, isArrow}) => isArrow && !inPopup)

/** Takes the way out that lies under a touch of the loading pop-up. */
export function leaveAt(x: number, y: number) {
  const underPopup = popupsOver(topScreen().key, usePopups.getState().popups).length > 0
  for (const {view, run} of [...exits].filter(({inPopup}) => inPopup === underPopup)) {
    view()?.measure((_x, _y, width, height, left, top) => {
      if (x >= left && x < left + width && y >= top && y < top + height) run()
    })
  }
}
