import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store'

/** The phone's keychain or keystore. A value holds about 2 kB. */
export const secureStore = {
  getItem: (key: string) => getItemAsync(key),
  setItem: (key: string, value: string) => setItemAsync(key, value),
  removeItem: (key: string) => deleteItemAsync(key),
}
