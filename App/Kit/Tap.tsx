import {type ReactNode, useRef} from 'react'
import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native'

type TapProps = Omit<PressableProps, 'onPress' | 'style' | 'children'> & {
  /** While the promise that it returns is pending, further taps are ignored. */
  onPress?: () => unknown
  /** The name, where the content is no text. */
  label?: string
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Anything that can be tapped. */
export function Tap({onPress, label, style, ...rest}: TapProps) {
  const busy = useRef(false)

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
      style={({pressed}) => [style, pressed && {opacity: 0.7}]}
      {...rest}
    />
  )
}
