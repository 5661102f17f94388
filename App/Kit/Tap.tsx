import {type ComponentRef, createContext, type ReactNode, type Ref, use, useRef} from 'react'
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import {navigator} from '@/State/navigator'
import {isHasty} from './quickTaps'
import {animated} from './useEntrance'

type TapProps = Omit<PressableProps, 'onPress' | 'style' | 'children' | 'hitSlop'> & {
  ref?: Ref<ComponentRef<typeof View>>
  /** While the promise that it returns is pending, further taps are ignored. */
  onPress?: () => unknown
  /** The name, where the content is no text. */
  label?: string
  /** It binds nobody, as what only leads to another question: who taps on and on gets through to it. */
  harmless?: boolean
  /** Names those that are tapped quickly one after another, as the keys of a keyboard. */
  series?: string
  /** How far beyond its edges it still takes a finger. */
  hitSlop?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** True around taps that keys and screen readers don't reach: the screen that a card opens offers them again. */
export const ForFingers = createContext(false)

/** Whether a tap counts for nothing: see `isHasty`. Whatever takes touches asks it, also when it would do nothing. */
export function isForLast(on: unknown, {timeStamp, nativeEvent}: GestureResponderEvent, harmless = false) {
  // A phone's event has the time at which it was heard, and only its touch that of the finger.
  const {pageX: x, pageY: y, timestamp: at = timeStamp} = nativeEvent
  return isHasty({on, x, y, at, harmless}) && animated
}

/**
 * Hears, for the whole window, of taps that nothing takes: quick ones may pass a line of text on their way to a question's
 * answer. It takes no touches itself, for nothing scrolls on Android inside what does.
 */
export function noteTapOnNothing(tap: GestureResponderEvent) {
  isForLast(undefined, tap)
  return false
}

/** Anything that can be tapped. What can be tapped inside a link is for fingers only. */
export function Tap({onPress, label, harmless, series, hitSlop, style, children, ...rest}: TapProps) {
  const busy = useRef(false)
  const forFingers = use(ForFingers)

  function press(event: GestureResponderEvent) {
    // The way back through several screens is one thing.
    const on = onPress === navigator.goBack ? navigator : (series ?? busy)
    if (isForLast(on, event, harmless) || busy.current) return
    const result = onPress?.()
    if (!(result instanceof Promise)) return
    busy.current = true
    result.finally(() => {
      busy.current = false
    })
  }

  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={press}
      hitSlop={hitSlop}
      style={({pressed}) => [style, pressed && {opacity: 0.7}]}
      {...rest}
      {...(forFingers && {role: undefined, accessible: false, tabIndex: -1})}>
      {/* Until the Pressable of react-native-web heeds `hitSlop`. */}
      {Platform.OS === 'web' && hitSlop ? <View style={{position: 'absolute', inset: -hitSlop, zIndex: -1}} /> : null}
      {rest.role === 'link' ? <ForFingers value>{children}</ForFingers> : children}
    </Pressable>
  )
}
