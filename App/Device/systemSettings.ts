import {Linking} from 'react-native'

/** Opens the app's page in the system's settings; a browser has none that could be opened. */
export const openSettings: (() => unknown) | undefined = () => Linking.openSettings()
