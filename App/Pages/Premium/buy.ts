// The road of one payment: an order, the payment app, the platform's word that it is paid, a sheet.
import {run} from '@/Data/run'
import {linkedPayApps, type PayApps} from '@/Device/payApps'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type OrderedPlan, PremiumPayStatus} from '@/Service/records/premium'
import {Config} from '@/State/Config'
import {holdLoading, showToast} from '@/State/feedback'
import {navigator, tabs} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import {showFailure, showSuccess} from './outcomeSheets'
import {alipayReport, forWeChat, type Purchase, type Report, weChatPayment, weChatReport} from './purchaseRules'
import {standInPayApps} from './standInPayApps'

/** Opens an order and has it paid. Nothing when it did not reach the payment app, which the member has been told. */
const roads = {
  async alipay(plan: OrderedPlan, pay: Pay): Promise<Report | undefined> {
    const order = await run(() => Api.PremiumUser.aliAppPay(plan))
    return failed(order) ? undefined : alipayReport(await pay(apps => apps.alipay(order.body, Config.isSandbox)))
  },

  async weChat(plan: OrderedPlan, pay: Pay): Promise<Report | undefined> {
    const order = await run(() => Api.PremiumUser.wxAppPay(forWeChat(plan)))
    if (failed(order)) return undefined
    const errCode = await pay(apps => apps.weChat(weChatPayment(order)))
    if (errCode !== 'notInstalled') return weChatReport(errCode, order)
    showToast('请安装微信')
  },
}

type Pay = <Outcome>(use: (apps: PayApps) => Promise<Outcome>) => Promise<Outcome>

/** The real app, behind the loading pop-up; or its stand-in; or nothing. */
function payThrough(method: Purchase['method']): Pay | undefined {
  const linked = linkedPayApps()
  if (linked[method]) return use => use(linked as PayApps).finally(holdLoading(undefined, {send: true}))
  const site = Config.payStandInUrl
  return site ? use => use(standInPayApps(site)) : undefined
}

/** The payment app's notice may reach the platform late, and a member who then reads "支付失败" pays twice. */
async function askStatus(premiumOrderCode: string) {
  for (let asked = 1; ; asked++) {
    const answer = await Api.PremiumUser.checkPremiumOrderPayStatus({premiumOrderCode})
    if (asked === 4 || (!failed(answer) && is(answer.payStatus, PremiumPayStatus.paid))) return answer
    await wait(2000)
  }
}

export async function buy(plan: OrderedPlan, {method, invitationCode}: Purchase) {
  const pay = payThrough(method)
  if (!pay) return showToast(`当前版本未接入${method === 'alipay' ? '支付宝' : '微信支付'}，无法支付`)
  if (invitationCode && failed(await run(() => Api.Other.saveBusinessUser({invitationCode}), {quiet: true}))) return

  const report = await roads[method](plan, pay)
  if (!report) return
  const {paid, reason} = report
  if (!paid) return showFailure(reason)

  const status = await run(() => askStatus(paid.code))
  if (failed(status)) return showToast('支付结果尚未确认，请稍后查看会员状态，勿重复支付', 4000)
  if (!is(status.payStatus, PremiumPayStatus.paid)) return showFailure()
  if (!(await showSuccess(paid, method))) return
  await Storage.set('activeIndex', tabs.mine)
  navigator.reset({name: 'Footer', params: {index: tabs.mine}}, {name: 'UserCenterRecord'})
}
