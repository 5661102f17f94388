import {useEffect, useState} from 'react'
import {Animated, Easing, Platform} from 'react-native'

/** Browser tests and pictures want every screen and pop-up to stand at once; the bench does not. */
export const animated = process.env.EXPO_PUBLIC_AUTOMATION !== '1' || 'withAnimations' in globalThis

export const useNativeDriver = Platform.OS !== 'web'

/** A value that runs from 0 to 1 when the component appears. */
export function useEntrance(delay = 0) {
  const [value] = useState(() => new Animated.Value(animated ? 0 : 1))
  useEffect(() => {
    if (!animated) return
    const easing = Easing.out(Easing.cubic)
    const entrance = Animated.timing(value, {toValue: 1, duration: 200, delay, easing, useNativeDriver})
    entrance.start()
    return () => entrance.stop()
  }, [value, delay])
  return value
}
