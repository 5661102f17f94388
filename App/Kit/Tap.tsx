import {type ComponentRef, createContext, type ReactNode, type Ref, use, useRef} from 'react'
import {Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle} from 'react-native'

type TapProps = Omit<PressableProps, 'onPress' | 'style' | 'children' | 'hitSlop'> & {
  ref?: Ref<ComponentRef<typeof View>>
  /** While the promise that it returns is pending, further taps are ignored. */
  onPress?: () => unknown
  /** The name, where the content is no text. */
  label?: string
  /** How far beyond its edges it still takes a finger. */
  hitSlop?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** True around taps that keys and screen readers don't reach: the screen that a card opens offers them again. */
export const ForFingers = createContext(false)

/** Anything that can be tapped. What can be tapped inside a link is for fingers only. */
export function Tap({onPress, label, hitSlop, style, children, ...rest}: TapProps) {
  const busy = useRef(false)
  const forFingers = use(ForFingers)

  function press() {
    if (busy.current) return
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
