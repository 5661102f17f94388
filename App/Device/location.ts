import * as Location from 'expo-location'

export type Position = {lon: number; lat: number}

/** 'blocked': refused, and the system will not ask again. */
export type LocationPermission = 'granted' | 'denied' | 'blocked'

export const mayLocate = async () => (await Location.getForegroundPermissionsAsync()).granted

export async function askToLocate(): Promise<LocationPermission> {
  const {granted, canAskAgain} = await Location.requestForegroundPermissionsAsync()
  return granted ? 'granted' : canAskAgain ? 'denied' : 'blocked'
}

/** The library sets no time limit, and would ask Android's user to switch locating on. */
const freshFix = () =>
  Promise.race([
    Location.getCurrentPositionAsync({mayShowUserSettingsDialog: false}),
    new Promise<null>(resolve => setTimeout(() => resolve(null), 10_000)),
  ])

/** Never asks for the permission: nothing without it, or without a fix. */
export async function currentPosition(): Promise<Position | undefined> {
  try {
    const recent = await Location.getLastKnownPositionAsync({maxAge: 300_000})
    const fix = recent ?? (await freshFix())
    return fix ? {lon: fix.coords.longitude, lat: fix.coords.latitude} : undefined
  } catch {
    return undefined
  }
}
