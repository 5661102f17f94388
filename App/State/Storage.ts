import AsyncStorage from '@react-native-async-storage/async-storage'
import {secureStore} from '@/Device/secureStore'

/** Everything that the device keeps. */
// biome-ignore format: one line a subject
type StoredKey =
  | 'environment' | 'activeIndex' | 'registerId' | 'rejectTime'
  | 'loginInfo' | 'hallToken' | 'userInfo' | 'memberEndTime' | 'newMenuList' | 'btnMenuList' | 'treeList' | 'routers'
  | 'homeShowGuide' | 'homeShowGuideSupermarket' | 'mineShowGuide' | 'explainRule'
  | 'searchData' | 'screenTime' | 'payMarginWay' | 'doubts'

/** What outlives a logout: a refused location request, a guide that was seen, sends whose end is unknown. */
const ofPhone: StoredKey[] = ['rejectTime', 'homeShowGuideSupermarket', 'doubts']

const secretKeys: StoredKey[] = ['loginInfo', 'hallToken']
const storeOf = (key: StoredKey) => (secretKeys.includes(key) ? secureStore : AsyncStorage)

let last: Promise<unknown> = Promise.resolve()

/** Operations take effect in the order in which they were issued, awaited or not. */
function inTurn<Result>(operation: () => Promise<Result>) {
  const result = last.then(operation).catch(error => {
    console.warn('The device store failed:', String(error))
    return null
  })
  last = result
  return result
}

/** The device's key-value store. Tokens lie in the phone's secure storage, behind the same operations. */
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
      await Promise.all(secretKeys.map(key => secureStore.removeItem(key)))
      const keys = await AsyncStorage.getAllKeys()
      await AsyncStorage.multiRemove(keys.filter(key => !ofPhone.includes(key as StoredKey)))
    }),
}
