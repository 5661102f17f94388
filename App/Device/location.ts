import * as Location from 'expo-location'

export type Position = {lon: number; lat: number}

/** 'blocked': refused, and the system will not ask again. */
export type LocationPermission = 'granted' | 'denied' | 'blocked'

export const mayLocate = async () => (await Location.getForegroundPermissionsAsync()).granted

export async function askToLocate(): Promise<LocationPermission> {
  const {granted, canAskAgain} = await Location.requestForegroundPermissionsAsync()
  return granted ? 'granted' : canAskAgain ? 'denied' : 'blocked'
}

/** Never asks for the permission: nothing without it, or without a fix. */
export async function currentPosition(): Promise<Position | undefined> {
  try {
    const recent = await Location.getLastKnownPositionAsync({maxAge: 300_000})
    const {coords} = recent ?? (await Location.getCurrentPositionAsync())
    return {lon: coords.longitude, lat: coords.latitude}
  } catch {
    return undefined
  }
}
