import AsyncStorage from '@react-native-async-storage/async-storage'
import {secureStore} from '@/Device/secureStore'

const secretKeys = ['loginInfo', 'hallToken']
const storeOf = (key: string) => (secretKeys.includes(key) ? secureStore : AsyncStorage)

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
  get: <Value>(key: string) =>
    inTurn(async () => JSON.parse((await storeOf(key).getItem(key)) ?? 'null') as Value | null),

  set(key: string, value: unknown) {
    const text = JSON.stringify(value ?? null)
    return inTurn(() => storeOf(key).setItem(key, text))
  },

  delete: (key: string) => inTurn(() => storeOf(key).removeItem(key)),

  clearAll: () =>
    inTurn(async () => {
      await Promise.all(secretKeys.map(key => secureStore.removeItem(key)))
      await AsyncStorage.multiRemove(await AsyncStorage.getAllKeys())
    }),
}
