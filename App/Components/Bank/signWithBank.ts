import {h5Address} from '@/Components/Web/h5Address'
import {isCertified} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'

/** Opens the signing with 平安银行, which gives a member its fund account there. */
export function signWithBank(user: UserInfo | null) {
  if (!user || !isCertified(user)) return showToast('请先完成会员认证')
  navigator.navigate('BankCertification', {
    Bankurl: h5Address('bank/sign', {payCenterComNo: user.payCenterComNo}, 'h5HttpsUrl'),
  })
}
