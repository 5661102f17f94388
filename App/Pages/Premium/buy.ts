// The road of one payment: an order, the payment app, the platform's word that it is paid, a sheet.
import {refreshUser} from '@/Data/refreshMember'
import {run} from '@/Data/run'
import {linkedPayApps, type PayApps} from '@/Device/payApps'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {beginOnce, doubt} from '@/Service/doubts'
import {type OrderedPlan, type PremiumOrder, PremiumPayStatus} from '@/Service/records/premium'
import {Config} from '@/State/Config'
import {holdLoading, showToast} from '@/State/feedback'
import {navigator, tabs, to, topScreen} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import {showFailure, showSuccess} from './outcomeSheets'
import {
  alipayReport,
  forWeChat,
  type PaidOrder,
  type Purchase,
  type Report,
  weChatPayment,
  weChatReport,
} from './purchaseRules'
import {standInPayApps} from './standInPayApps'

type Use = (apps: PayApps) => Promise<Report | 'notInstalled'>

/** Opens an order, and gives the way to pay it. */
const open: Record<Purchase['method'], (plan: OrderedPlan) => Promise<Answer<Use>>> = {
  async alipay(plan) {
    const order = await Api.PremiumUser.aliAppPay(plan)
    return failed(order) ? order : async apps => alipayReport(await apps.alipay(order.body, Config.isSandbox))
  },

  async weChat(plan) {
    const order = await Api.PremiumUser.wxAppPay(forWeChat(plan))
    if (failed(order)) return order
    return async apps => {
      const errCode = await apps.weChat(weChatPayment(order))
      return errCode === 'notInstalled' ? errCode : weChatReport(errCode, order)
    }
  },
}

/** The real app, behind the loading pop-up; or its stand-in; or nothing. */
function payThrough(method: Purchase['method']): ((use: Use) => ReturnType<Use>) | undefined {
  const linked = linkedPayApps()
  if (linked[method]) return use => use(linked as PayApps).finally(holdLoading(undefined, {send: true}))
  const site = Config.payStandInUrl
  return site ? use => use(standInPayApps(site)) : undefined
}

const isPaid = ({payStatus}: {payStatus?: number}) => is(payStatus, PremiumPayStatus.paid)

async function paidOrders() {
  const page = await Api.PremiumUser.queryOrderList({}, {page: 1, size: 10, sort: 'gmtCreate,desc'})
  return failed(page) ? page : (page.content ?? []).filter(isPaid)
}

const newAmong = (orders: PremiumOrder[], known: PremiumOrder[]): PaidOrder | undefined => {
  const order = orders.find(
    ({premiumOrderCode: code}) => !known.some(({premiumOrderCode}) => premiumOrderCode === code),
  )
  return order && {code: order.premiumOrderCode, time: order.gmtCreate}
}

/** Alipay names the order only when it reports a success; else a new paid one is looked for. */
async function look(named: PaidOrder | undefined, known: PremiumOrder[]): Promise<Answer<{paid?: PaidOrder}>> {
  if (named) {
    const status = await Api.PremiumUser.checkPremiumOrderPayStatus({premiumOrderCode: named.code})
    return failed(status) ? status : {paid: isPaid(status) ? named : undefined}
  }
  const orders = await paidOrders()
  return failed(orders) ? orders : {paid: newAmong(orders, known)}
}

/** The payment app's notice may reach the platform late. */
async function lookRepeatedly(times: number, ...what: Parameters<typeof look>) {
  for (let looked = 1; ; looked++) {
    const found = await look(...what)
    if (looked === times || (!failed(found) && found.paid)) return found
    await wait(2000)
  }
}

type Attempt = {username?: string; method: Purchase['method']; known: PremiumOrder[]; settle: () => unknown}

/** The last one of this start that was not seen paid, by whoever was signed in. */
let unpaid: Attempt | undefined

const isUnderOffer = () => navigator.routes().at(-2)?.name === 'Advertisement'

async function celebrate(paid: PaidOrder, {method, settle}: Attempt) {
  unpaid = undefined
  await settle()
  refreshUser()
  const purchase = topScreen()
  // Whoever closes the sheet goes on where the membership was offered, such as a signing.
  if (!(await showSuccess(paid, method))) return purchase.leave(isUnderOffer() ? 2 : 1)
  await Storage.set('activeIndex', tabs.mine)
  navigator.reset({name: 'Footer', params: {index: tabs.mine}}, {name: 'UserCenterRecord'})
}

export async function buy(plan: OrderedPlan, {method, invitationCode}: Purchase) {
  const pay = payThrough(method)
  if (!pay) return showToast(`当前版本未接入${method === 'alipay' ? '支付宝' : '微信支付'}，无法支付`)
  if (invitationCode && failed(await run(() => Api.Other.saveBusinessUser({invitationCode})))) return

  const known = await run(paidOrders)
  if (failed(known)) return
  const username = getUserInfo()?.username
  if (unpaid?.username !== username) unpaid = undefined
  const late = unpaid && newAmong(known, unpaid.known)
  if (unpaid && late) return celebrate(late, unpaid)

  const use = await run(() => beginOnce('支付', () => open[method](plan)))
  if (failed(use)) return
  const attempt = {username, method, known, settle: await doubt('支付', {list: to('DetailsRecord')})}
  unpaid = attempt
  const report = await pay(use)
  if (report === 'notInstalled') {
    await attempt.settle()
    return showToast('请安装微信')
  }

  // Whatever the app reports: who has paid and comes back by the back key has cancelled, it says.
  const found = await run(() => lookRepeatedly(report.isFailure ? 2 : 4, report.order, known))
  if (!failed(found) && found.paid) return celebrate(found.paid, attempt)
  if (failed(found) || !report.isFailure) return showToast('支付结果尚未确认，请稍后查看会员状态，勿重复支付', 4000)
  await attempt.settle()
  await showFailure(report.reason)
}
