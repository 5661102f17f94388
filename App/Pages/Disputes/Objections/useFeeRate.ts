import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {useUser} from '@/State/signedIn'
import {shown} from '@/Utils/words'

/** The platform's fee on an objection, in percent; empty until it is known. */
export function useFeeRate() {
  const entId = useUser()?.entId
  return shown(useLoad({load: () => Api.Objection.getDisCharge({entId}), quiet: true}).data?.paramValue)
}
