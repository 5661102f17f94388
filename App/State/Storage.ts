import AsyncStorage from '@react-native-async-storage/async-storage'
import {secureStore} from '@/Device/secureStore'

/** Everything that the device keeps. */
// biome-ignore format: one line a subject
type StoredKey =
  | 'installed' | 'environment' | 'activeIndex' | 'registerId' | 'rejectTime'
  | 'loginInfo' | 'hallToken' | 'userInfo' | 'memberEndTime' | 'newMenuList' | 'btnMenuList' | 'treeList' | 'routers'
  | 'homeShowGuide' | 'homeShowGuideSupermarket' | 'mineShowGuide' | 'explainRule'
  | 'searchData' | 'screenTime' | 'payMarginWay' | 'doubts' | 'unsentLetter'

/**
 * What outlives a logout: the phone's name for push notices, a refused location request, a guide that was seen; and, by
 * member, sends whose end is unknown and letters that are being signed.
 */
// biome-ignore format: one line a subject
const ofPhone: StoredKey[] = [
  'installed', 'registerId', 'rejectTime', 'homeShowGuideSupermarket',
  'doubts', 'unsentLetter',
]

const secretKeys: StoredKey[] = ['loginInfo', 'hallToken', 'userInfo']
const storeOf = (key: StoredKey) => (secretKeys.includes(key) ? secureStore : AsyncStorage)

const emptySecureStore = () => Promise.all(secretKeys.map(key => secureStore.removeItem(key)))

/**
 * iOS keeps its secure storage when the app is deleted: what a new installation finds there is an earlier owner's. And
 * earlier versions kept the user in the ordinary storage.
 */
async function settleIn() {
  if (secureStore === AsyncStorage) return
  const user = await AsyncStorage.getItem('userInfo')
  if (user !== null) await secureStore.setItem('userInfo', user)
  else if ((await AsyncStorage.getItem('installed')) === null) await emptySecureStore()
  await AsyncStorage.setItem('installed', '1')
  await AsyncStorage.removeItem('userInfo')
}

let last: Promise<unknown> = settleIn().catch(error => console.warn('The secure store failed:', String(error)))

/** Operations take effect in the order in which they were issued, awaited or not. */
function inTurn<Result>(operation: () => Promise<Result>) {
  const result = last.then(operation).catch(error => {
    console.warn('The device store failed:', String(error))
    return null
  })
  last = result
  return result
}

/** The device's key-value store. Tokens and identities lie in the phone's secure storage, behind the same operations. */
export const Storage = {
  /** A key that was never written reads as null. */
  get: <Value>(key: StoredKey) =>
    inTurn(async () => JSON.parse((await storeOf(key).getItem(key)) ?? 'null') as Value | null),

  set(key: StoredKey, value: unknown) {
    const text = JSON.stringify(value ?? null)
    return inTurn(() => storeOf(key).setItem(key, text))
  },

  delete: (key: StoredKey) => inTurn(() => storeOf(key).removeItem(key)),

  /** Forgets the member, and leaves what belongs to the phone. */
  clearAll: () =>
    inTurn(async () => {
      await emptySecureStore()
      const keys = await AsyncStorage.getAllKeys()
      await AsyncStorage.multiRemove(keys.filter(key => !ofPhone.includes(key as StoredKey)))
    }),
}
