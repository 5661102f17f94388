import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store'
import {inPieces} from './inPieces'

/** The phone's keychain or keystore. It holds about 2 kB a value, and a character takes up to four bytes. */
export const secureStore = inPieces({getItem: getItemAsync, setItem: setItemAsync, removeItem: deleteItemAsync}, 500)
