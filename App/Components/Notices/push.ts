/*
 * Links this device's push identifier to the signed-in user. The identifier is stored as it
 * arrives, so a login can register it later and a logout can withdraw it.
 */
import {Platform} from 'react-native'
import {readDriverToken, startPushClient} from '@/Device/push'
import {Api} from '@/Service/Api'
import {openRouteLink} from '@/State/routeLink'
import {Storage} from '@/State/Storage'
import {getUserInfo} from '@/State/signedIn'

let isInitJPush = false

/** Nothing without a user or an identifier. */
function registration(registerId: string | null) {
  const user = getUserInfo()
  if (!user || !registerId) return undefined
  return {entId: user.userId, userName: user.username, registerPlantType: Platform.OS === 'ios' ? 1 : 0, registerId}
}

async function keepIdentifier(registerId: string, extra?: {version: number}) {
  const record = registration(registerId)
  // Without a user only the storing below happens, which leaves the identifier for
  // `registerPushAfterLogin`.
  if (record) await Api.Other.registerPushUserInfo({...record, ...extra})
  await Storage.set('registerId', registerId)
}

export function iosRegisterID() {
  if (Platform.OS === 'ios') readDriverToken(keepIdentifier)
}

export function initJPush() {
  if (isInitJPush) return
  // A falsy result leaves the flag down, so the next call tries again.
  isInitJPush = startPushClient(registerId => keepIdentifier(registerId, {version: 40}), openRouteLink)
}

export async function registerPushAfterLogin() {
  const record = registration(await Storage.get<string>('registerId'))
  if (!record) return
  await Api.Other.registerPushUserInfo(record)
  isInitJPush = true
}

export async function unregisterPushBeforeLogout() {
  // Needs the user still signed in: without one, no request to unregister is sent.
  const user = getUserInfo()
  const registerId = await Storage.get<string>('registerId')
  if (user && registerId) await Api.Other.unregisterPushUserInfo({entId: user.userId, registerId})
  isInitJPush = false
}
