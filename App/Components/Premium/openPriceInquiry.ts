import {run} from '@/Data/run'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {isSubAccount} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'

/** The price data are for the main accounts of premium members; `offerPremium` runs for any other main account. */
export async function openPriceInquiry(offerPremium: () => unknown) {
  const user = getUserInfo()
  if (!user) return showToast('请先登录')
  if (isSubAccount(user)) return showToast('请用主账号查看')
  const answer = await run(() => Api.PremiumUser.checkPremiumMember())
  if (failed(answer)) return
  if (answer.result) navigator.navigate('PriceInquiry')
  else offerPremium()
}
