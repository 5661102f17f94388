import {BackHandler, Keyboard} from 'react-native'

export const isTyping = () => Keyboard.isVisible()

/** Whether what has the focus was reached by key. On a phone nothing else gives a button the focus. */
export const hasKeyFocus = () => true

/**
 * Gives Android's back key to `back`, ahead of all who asked for it earlier, until the returned function is called.
 * When `back` gives false, the key leaves the app.
 */
export function listenToKeys(back: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', back)
  return () => subscription.remove()
}
