import type {AlipayResult} from '@/Device/payApps'
import {
  type OrderedPlan,
  PremiumBuy,
  type PremiumPlan,
  type PremiumTerm,
  type WeChatOrder,
} from '@/Service/records/premium'
import {PremiumEntry} from '@/Service/records/user'
import {readJson} from '@/Utils/absent'
import type {Check} from '@/Utils/checks'
import {type Code, is} from '@/Utils/codes'
import {timestampToDateTime} from '@/Utils/dates'
import {toFen} from '@/Utils/decimal'
import {joined, withUnit} from '@/Utils/words'

export const durationOf = (term: PremiumTerm) => withUnit(term.memberDuration, term.memberDurationUnit)

/** "年付 1年" */
export const termOf = (term: PremiumTerm) => joined(' ', term.memberPaymentType, durationOf(term))

export type Purchase = {method: 'alipay' | 'weChat'; agreed: boolean; invitationCode: string}

export const purchaseChecks = ({agreed, invitationCode}: Purchase): Check[] => [
  [!agreed, '请阅读并同意《服务协议》后支付'],
  [invitationCode && !/^\d{4}$/.test(invitationCode), '邀请码输入有误'],
]

/** Whence the screen was opened says what is bought, not the member's state. */
export const ordered = (plan: PremiumPlan, entry?: Code): OrderedPlan => ({
  ...plan,
  payBizType: is(entry, PremiumEntry.renewal) ? PremiumBuy.renewal : PremiumBuy.purchase,
})

export function forWeChat(plan: OrderedPlan): OrderedPlan {
  const {id, memberInfoCode, memberType, memberTypeStr, memberPaymentType, memberDuration, memberDurationUnit} = plan
  const {memberOriginalPrice, memberDiscount, memberPriceStr, gmtCreate, status, payBizType} = plan
  return {
    ...{id, memberInfoCode, memberType, memberTypeStr, memberPaymentType, memberDuration, memberDurationUnit},
    ...{memberOriginalPrice, memberDiscount, memberPriceStr, gmtCreate, status, payBizType},
    memberPayPrice: toFen(plan.memberPayPrice),
  }
}

export const weChatPayment = (order: WeChatOrder) => ({
  appId: order.appId,
  partnerId: order.partnerid,
  prepayId: order.prepayid,
  nonceStr: order.nonceStr,
  timeStamp: order.timestamp,
  package: order.pkg,
  sign: order.paySign,
})

export type PaidOrder = {code: string; time?: string}

/** What a payment app reports, for the platform to confirm, and the order where it names one. */
export type Report = {order?: PaidOrder; isFailure?: true; reason?: string}

const alipaySuccess = '9000'

export function alipayReport({resultStatus, memo, result = ''}: AlipayResult): Report {
  if (!resultStatus) return {}
  if (!is(resultStatus, alipaySuccess)) return {isFailure: true, reason: memo}
  type Result = {alipay_trade_app_pay_response?: {out_trade_no?: string; timestamp?: string}}
  const trade = (readJson(result) as Result | undefined)?.alipay_trade_app_pay_response
  return trade?.out_trade_no ? {order: {code: trade.out_trade_no, time: trade.timestamp}} : {}
}

const WeChatCode = {paid: 0, cancelled: -2} as const

/** WeChat Pay counts seconds, which nobody can read. */
const readable = (time: string) => (/^\d{10}$/.test(time) ? timestampToDateTime(Number(time) * 1000) : time)

export function weChatReport(errCode: number | undefined, order: WeChatOrder): Report {
  const named = {order: {code: order.premiumOrderCode, time: readable(order.timestamp)}}
  if (errCode === undefined || is(errCode, WeChatCode.paid)) return named
  return {...named, isFailure: true, reason: is(errCode, WeChatCode.cancelled) ? '取消支付' : '支付失败，请重试'}
}
