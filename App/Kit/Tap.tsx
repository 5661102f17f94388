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
import {isHasty} from './quickTaps'
import {animated} from './useEntrance'

type TapProps = Omit<PressableProps, 'onPress' | 'style' | 'children' | 'hitSlop'> & {
  ref?: Ref<ComponentRef<typeof View>>
  /** While the promise that it returns is pending, further taps are ignored. */
  onPress?: () => unknown
  /** The name, where the content is no text. */
  label?: string
  /** Names those that are meant to be tapped quickly one after another, though each lies where the last one did. */
  series?: 'exits' | 'keys'
  /** How far beyond its edges it still takes a finger. */
  hitSlop?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** True around taps that keys and screen readers don't reach: the screen that a card opens offers them again. */
export const ForFingers = createContext(false)

/** Whether a tap counts for nothing: see `isHasty`. Whatever takes taps asks it, also when it would do nothing. */
export const isForLast = (on: unknown, {timeStamp: at, nativeEvent: {pageX: x, pageY: y}}: GestureResponderEvent) =>
  isHasty({on, x, y, at}) && animated

/**
 * Hears, for the whole window, of taps that nothing takes: quick ones may pass a line of text on their way to a question's
 * answer. It takes no touches itself, for nothing scrolls on Android inside what does.
 */
export const tapsOnNothing = {
  [Platform.OS === 'web' ? 'onClick' : 'onTouchEnd']: (tap: GestureResponderEvent) => {
    isForLast(undefined, tap)
  },
}

/** Anything that can be tapped. What can be tapped inside a link is for fingers only. */
export function Tap({onPress, label, series, hitSlop, style, children, ...rest}: TapProps) {
  const busy = useRef(false)
  const forFingers = use(ForFingers)

  function press(event: GestureResponderEvent) {
    if (isForLast(series ?? busy, event) || busy.current) return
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
