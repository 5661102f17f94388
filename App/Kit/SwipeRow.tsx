import {type ReactNode, useState} from 'react'
import {Animated, PanResponder, Platform, StyleSheet, View} from 'react-native'
import {hasKeyFocus} from '@/Device/keys'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {applicable} from '@/Utils/checks'
import type {Action} from './Button'
import {Tap} from './Tap'
import {Text} from './Text'

const actionWidth = 80

function createSlider(reach: number) {
  const offset = new Animated.Value(0)
  let rest = 0
  function settle(open: boolean) {
    rest = open ? -reach : 0
    Animated.timing(offset, {toValue: rest, duration: 160, useNativeDriver: Platform.OS !== 'web'}).start()
  }
  const {panHandlers} = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, {dx, dy}) => Math.abs(dx) > 8 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderMove: (_, {dx}) => offset.setValue(Math.max(-reach, Math.min(0, rest + dx))),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_, {dx}) => settle(dx < 0),
    onPanResponderTerminate: () => settle(false),
  })
  return {offset, panHandlers, settle}
}

type Props = {actions: readonly Action[]; children: ReactNode}

/** A card that slides to the left and uncovers the actions whose `when` holds. A list item already: not for `PagedList`. */
export function SwipeRow({actions, children}: Props) {
  const shown = applicable(actions)
  return (
    <Slider key={shown.length} actions={shown}>
      {children}
    </Slider>
  )
}

function Slider({actions, children}: Props) {
  const [{offset, panHandlers, settle}] = useState(() => createSlider(actions.length * actionWidth))
  return (
    <View role="listitem" style={styles.frame}>
      <Animated.View {...panHandlers} style={[styles.front, {transform: [{translateX: offset}]}]}>
        {children}
      </Animated.View>
      <View style={styles.actions}>
        {actions.map(({text, look, run}) => {
          function act() {
            settle(false)
            return run()
          }
          return (
            <Tap
              key={text}
              style={[styles.action, {backgroundColor: look === 'urgent' ? Colors.red : Colors.mainTone}]}
              onFocus={() => hasKeyFocus() && settle(true)}
              onBlur={() => settle(false)}
              onPress={act}
              // A screen reader reaches it under the closed card too, and would tap on that.
              onAccessibilityTap={act}>
              <Text color="white">{text}</Text>
            </Tap>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {borderRadius: Metrics.radius, overflow: 'hidden'},
  front: {zIndex: 1, backgroundColor: Colors.white, userSelect: 'none'},
  // Inset by a point, or their colour would fringe the card's round corners.
  actions: {
    position: 'absolute',
    top: 1,
    right: 1,
    bottom: 1,
    flexDirection: 'row',
    borderTopRightRadius: Metrics.radius,
    borderBottomRightRadius: Metrics.radius,
    overflow: 'hidden',
  },
  action: {width: actionWidth, ...Helpers.center},
})
