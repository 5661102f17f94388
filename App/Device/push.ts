import {DeviceEventEmitter} from 'react-native'
import {nativeModule} from './nativeModule'

type JPushModule = {init(): void; getRegistrationID(answer: (result: {registerID: string}) => void): void}
type Notice = {notificationEventType?: string; extras?: {url?: string}}

/** iOS hands over its push identifier through this module; nothing comes where the module is absent. */
export function readDriverToken(onId: (registerId: string) => void) {
  nativeModule<{currentToken(answer: typeof onId): void}>('DriverTokenModule')?.currentToken(onId)
}

let listening = false

/** Starts the push client; false where this build has none. */
export function startPushClient(onId: (registerId: string) => void, onOpened: (routeLink: string) => void) {
  const client = nativeModule<JPushModule>('JPushModule')
  if (!client) return false
  if (!listening) {
    listening = true
    DeviceEventEmitter.addListener('ConnectEvent', () => client.getRegistrationID(({registerID}) => onId(registerID)))
    DeviceEventEmitter.addListener('NotificationEvent', ({notificationEventType, extras}: Notice) => {
      if (notificationEventType === 'notificationOpened' && extras?.url) onOpened(extras.url)
    })
  }
  client.init()
  return true
}
