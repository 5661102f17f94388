import {nativeApplicationVersion, nativeBuildVersion} from 'expo-application'
import {Linking} from 'react-native'

const storeId = process.env.EXPO_PUBLIC_APP_STORE_ID

/** The installed app: its version name and its build number. */
export const installed = {appVersion: nativeApplicationVersion ?? '', versionCode: Number(nativeBuildVersion)}

/** The version that the iOS store offers; nothing when the store cannot be asked. */
export async function storeVersion() {
  if (!storeId) return undefined
  try {
    const response = await fetch(`https://itunes.apple.com/cn/lookup?id=${storeId}`)
    return ((await response.json()) as {results: {version?: string}[]}).results[0]?.version
  } catch {
    return undefined
  }
}

/**
 * Hands an Android package to the system, whose installer checks its signature; without one, opens the app's page
 * in the iOS store. False when the phone cannot open it.
 */
export const startUpgrade = (packageUrl?: string) =>
  Linking.openURL(packageUrl ?? `itms-apps://apps.apple.com/app/id${storeId}`).then(
    () => true,
    () => false,
  )
