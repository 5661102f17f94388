import {getAndroidId, getIosIdForVendorAsync} from 'expo-application'
import {brand, modelName, osName} from 'expo-device'
import {getNetworkStateAsync} from 'expo-network'
import {Platform} from 'react-native'
import {nativeModule} from './nativeModule'

type DeviceInfoModule = {getMACAddress(answer: (status: unknown, value: string) => void): void}

/** What cannot be told is an empty text. Current systems give the MAC address to no library. */
export async function deviceInfo() {
  const module = nativeModule<DeviceInfoModule>('DeviceInfoModule')
  return {
    uniqueCode: (Platform.OS === 'android' ? getAndroidId() : await getIosIdForVendorAsync()) ?? '',
    macCode: module ? await new Promise<string>(resolve => module.getMACAddress((_, value) => resolve(value))) : '',
    networkType: String((await getNetworkStateAsync()).type ?? ''),
    userDeviceName: brand ?? osName ?? '',
    userDeviceModel: modelName ?? '',
  }
}
