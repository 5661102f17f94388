import {h5Address} from '@/Components/Web/h5Address'
import type {UserInfo} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import {onceCertified} from '../Qualification/asMember'

/** Opens the signing with 平安银行, which gives a member its fund account there. */
export const signWithBank = (user: UserInfo | null) =>
  onceCertified(() =>
    navigator.navigate('BankCertification', {
      Bankurl: h5Address('bank/sign', {payCenterComNo: user?.payCenterComNo}, 'h5HttpsUrl'),
    }),
  )
