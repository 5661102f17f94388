import {Platform} from 'react-native'
import {deviceInfo} from '@/Device/deviceInfo'
import {currentPosition} from '@/Device/location'
import type {DeviceReport} from '@/Service/records/device'
import {getUserInfo} from '@/State/signedIn'

/** Who acts on which device and where, for the safety endpoints. Finding the place can take seconds: never let a send wait for it. */
export async function deviceReport(): Promise<DeviceReport> {
  const username = getUserInfo()?.username ?? ''
  const [device, position] = await Promise.all([deviceInfo(), currentPosition()])
  return {
    username,
    deviceType: Platform.OS === 'ios' ? 4 : 3,
    ...device,
    lon: position?.lon ?? '',
    lat: position?.lat ?? '',
  }
}
