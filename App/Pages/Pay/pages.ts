import type {AdvanceNotice, PayKind} from '@/Service/records/pay'
import {is} from '@/Utils/codes'
import {type PayRoute, traitsOf} from './kinds'

const wrongPayPassword = 160001

type PayPageTraits = {
  title: string
  button: string
  /** Milliseconds between the end of the payment and its result. */
  waits: {unpolled: number; polled: number}
  /** How the page writes `isOnline` when it announces an advance. */
  isOnline: (offline: boolean) => AdvanceNotice['isOnline']
  noVoucher?: string
  asksBanks?: true
  staysWhenRefused: (kind?: PayKind) => boolean
}

const online = {title: '线上支付', button: '支付', waits: {unpolled: 5000, polled: 0}, isOnline: () => 1 as const}

/** In what the four routes of the payment screen differ. */
export const pages: Record<PayRoute, PayPageTraits> = {
  OnLinePay: {
    ...online,
    asksBanks: true,
    staysWhenRefused: kind => Boolean(traitsOf(kind).oneLine),
  },
  OnLineBillPay: {...online, staysWhenRefused: () => true},
  OffLinePay: {
    title: '线下支付',
    button: '发送交易方确认',
    waits: {unpolled: 1000, polled: 1000},
    isOnline: () => 2,
    noVoucher: '请上传凭证',
    staysWhenRefused: kind => kind === 'advance',
  },
  AllPay: {
    title: '支付',
    button: '支付',
    waits: {unpolled: 5000, polled: 5000},
    isOnline: offline => (offline ? '2' : '1'),
    noVoucher: '请上传支付凭证',
    asksBanks: true,
    staysWhenRefused: kind => !traitsOf(kind).passwordOnly,
  },
}

/** A refused payment otherwise leads two screens back. A mistyped password is typed anew on any page. */
export const staysAfter = (errorCode: number | undefined, route: PayRoute, kind?: PayKind) =>
  is(errorCode, wrongPayPassword) || pages[route].staysWhenRefused(kind)
