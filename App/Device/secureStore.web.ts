import AsyncStorage from '@react-native-async-storage/async-storage'

/** A browser has no safer place than its ordinary storage. */
export const secureStore = AsyncStorage
