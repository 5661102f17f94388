import {type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {Animated, PanResponder, StyleSheet} from 'react-native'

/** How far a finger must go sideways to turn the page. */
const reach = 60

function createSwipe() {
  const offset = new Animated.Value(0)
  let turn: ((step: number) => void) | undefined
  const {panHandlers} = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, {dx, dy}) => Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderMove: (_, {dx}) => offset.setValue(dx / 3),
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => offset.setValue(0),
    onPanResponderRelease(_, {dx}) {
      offset.setValue(0)
      if (Math.abs(dx) >= reach) turn?.(-Math.sign(dx))
    },
  })
  function onTurn(listener: typeof turn) {
    turn = listener
  }
  return {offset, panHandlers, onTurn}
}

type Props = {tab: number; count: number; onTab: (index: number) => void; children: ReactNode}

/** The body under `Tabs`: a swipe across it chooses the tab beside. */
export function SwipeTabs({tab, count, onTab, children}: Props) {
  const [{offset, panHandlers, onTurn}] = useState(createSwipe)
  const turn = useEffectEvent((step: number) => tab + step >= 0 && tab + step < count && onTab(tab + step))
  useEffect(() => onTurn(step => turn(step)), [onTurn])
  return (
    <Animated.View {...panHandlers} style={[styles.body, {transform: [{translateX: offset}]}]}>
      {children}
    </Animated.View>
  )
}

// A mouse would select text, and then drag that, in the place of swiping.
const styles = StyleSheet.create({body: {flexGrow: 1, userSelect: 'none'}})
