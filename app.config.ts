// What in `app.json` depends on the environment that is built.
import type {ConfigContext} from 'expo/config'

export default function configure({config}: ConfigContext) {
  // These environments use plain http, which a release build refuses unless told otherwise. Production never does.
  const plainHttp = ['1', '2', '3', '4'].includes(process.env.EXPO_PUBLIC_ENVIRONMENT ?? '')
  const infoPlist = {...config.ios?.infoPlist, NSAppTransportSecurity: {NSAllowsArbitraryLoads: plainHttp}}
  return {
    ...config,
    ios: {...config.ios, infoPlist},
    plugins: [...(config.plugins ?? []), ['expo-build-properties', {android: {usesCleartextTraffic: plainHttp}}]],
  }
}
