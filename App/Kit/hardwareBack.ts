import {BackHandler, Platform} from 'react-native'

/** Takes Android's back button, ahead of all who asked for it earlier, until the returned function is called. */
export function onHardwareBack(handle: () => void) {
  if (Platform.OS !== 'android') return undefined
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handle()
    return true
  })
  return () => subscription.remove()
}
