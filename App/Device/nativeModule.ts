import {NativeModules} from 'react-native'

/** A module of the app's native part; nothing where this build lacks it. */
export const nativeModule = <Module>(name: string) => (NativeModules[name] ?? undefined) as Module | undefined
