import {Platform} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {isYes} from '@/Utils/codes'

/** Whether premium features may show: always, but on iOS only while the platform's switch is on. */
export function usePremiumOffered() {
  const onIos = Platform.OS === 'ios'
  const {data} = useLoad({load: Api.Other.premiumIosPayMark, enabled: onIos, quiet: true})
  return !onIos || isYes(data?.mark)
}
