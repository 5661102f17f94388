import {loadConfig} from '@/Utils/Config'
import {navigator} from '@/Utils/navigator'
import {restoreSignIn} from '@/Utils/signedIn'

/** Runs once at start; nothing is drawn until it has settled. */
export async function init() {
  await Promise.all([loadConfig(), restoreSignIn()])
  // Browser tests and `npm run picture` open routes through this.
  if (process.env.EXPO_PUBLIC_AUTOMATION === '1') Object.assign(globalThis, {appNavigator: navigator})
}
