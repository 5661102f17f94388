import {Appearance, DeviceEventEmitter, Linking, Platform} from 'react-native'
import {initJPush, iosRegisterID} from '@/Components/Notices/push'
import {refreshMember} from '@/Data/refreshMember'
import {rereadOnWaking} from '@/Data/wake'
import {confirm} from '@/Kit/dialogs'
import {leavePopups} from '@/Kit/popups'
import {askDoubtsWith, restoreDoubts} from '@/Service/doubts'
import {loadConfig} from '@/State/Config'
import {holdLoading, showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {openAddress, openRouteLink} from '@/State/routeLink'
import {getToken, restoreSignIn} from '@/State/signedIn'

/** Runs once at start; nothing is drawn until it has settled. */
export async function init() {
  // Android does not read `userInterfaceStyle` of app.json: at night its system bars and web views would turn dark.
  if (Platform.OS === 'android') Appearance.setColorScheme('light')
  askDoubtsWith(confirm, leavePopups)
  initActivity()
  rereadOnWaking()
  handleSchemeUrl()
  await Promise.all([loadConfig(), restoreSignIn(), restoreDoubts()])
  iosRegisterID()
  if (getToken()) refreshMember()
  // Browser tests and `npm run picture` open routes, and play the native part, through these.
  if (process.env.EXPO_PUBLIC_AUTOMATION === '1') {
    Object.assign(globalThis, {appNavigator: navigator, nativeEvents: DeviceEventEmitter})
  }
}

type NativeParams = {type?: number | string; text?: string}

/** What the app's native part asks for. Android sends its parameters as JSON text, iOS as a record. */
function initActivity() {
  DeviceEventEmitter.addListener('activityHandle', ({method, params}: {method?: string; params?: string}) => {
    if (method === 'JPush') navigator.ready.then(initJPush)
    else if (method === 'loading' || method === 'toast') giveFeedback(method, JSON.parse(params || '{}'))
  })
  DeviceEventEmitter.addListener(
    'iosNotificationListener',
    (event: {url?: string; method?: string; params?: NativeParams}) => {
      if (event.url) openRouteLink(event.url)
      else giveFeedback(event.method, event.params)
    },
  )
}

/** The native part keeps no count: its first text stays, and one word ends its hold. */
let nativeHold: (() => void) | undefined

function endNativeHold() {
  nativeHold?.()
  nativeHold = undefined
}

function giveFeedback(method: string | undefined, params?: NativeParams | null) {
  const {type, text} = params ?? {}
  if (method === 'loading') {
    if (Number(type) === 1) nativeHold ??= holdLoading(text)
    else endNativeHold()
  } else if (method === 'toast' && text) {
    showToast(text)
    endNativeHold()
  }
}

/** In the browser the page's own address is the one that opened the app. */
function handleSchemeUrl() {
  Linking.getInitialURL().then(openAddress, error => console.warn('The opening address is unknown:', String(error)))
  Linking.addEventListener('url', ({url}) => openAddress(url))
}
