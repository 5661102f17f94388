import {BackHandler, Keyboard} from 'react-native'

export const isTyping = () => Keyboard.isVisible()

/**
 * Gives Android's back key to `back`, ahead of all who asked for it earlier, until the returned function is called.
 * When `back` gives false, the key leaves the app.
 */
export function listenToKeys(back: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', back)
  return () => subscription.remove()
}
