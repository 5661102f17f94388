import {h5Address} from '@/Components/Web/h5Address'
import type {UserInfo} from '@/Service/records/user'
import {shown} from '@/Utils/words'

// biome-ignore format: a list of short texts
const handedOver = [
  'custAcctId', 'payCenterComNo', 'relatedAcctId', 'entGeneralName', 'authType', 'phone', 'taxRegistrationNo', 'idNo',
] as const

/** The page of 平安银行 that changes the card or the phone. It reads the user from one encoded query. */
export function changePage(page: 'changeCard' | 'changeMobile', user: UserInfo | null) {
  const params = handedOver.map(name => `${name}=${shown(user?.[name])}`).join('&')
  return h5Address(`bank/${page}`, {params}, 'h5HttpsUrl')
}
