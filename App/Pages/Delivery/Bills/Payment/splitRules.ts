// A bill's payment at 稠州银行, split between the 鸥券 credit and the own balance.

import {Bank} from '@/Service/records/funds'
import type {BillPayInfo, FirstPayment, LaterPayment} from '@/Service/records/pay'
import {Merge, PayWay} from '@/Service/records/pay'
import type {Check} from '@/Utils/checks'
import {sumMoney, toFen} from '@/Utils/decimal'
import {isPhone} from '@/Utils/validators'

type SplitEntries = {credit: string; balance: string; verifyCode: string}

const parts = {
  credit: {available: 'gullMoney', tooMuch: '鸥券支付金额不能大于可用鸥券'},
  balance: {available: 'avaMoney', tooMuch: '余额支付金额不能大于可用余额'},
} as const

export type Part = keyof typeof parts

export function partCheck(part: Part, amount: string, info?: BillPayInfo): Check {
  const available = info?.[parts[part].available] ?? ''
  return [available !== '' && toFen(amount) > toFen(available), parts[part].tooMuch]
}

export const totalOf = (info: BillPayInfo) =>
  String((info.paymentAgainFlag ? info.settlePaymentAgainDTO?.unpaid : info.paymentTotalAmount) ?? '')

export const actualOf = ({credit, balance}: SplitEntries) =>
  credit || balance ? sumMoney([credit, balance]).toFixed(2) : ''

export const bankPhoneChecks = (mobile?: string): Check[] => [
  [!mobile, '手机号不得为空'],
  [!isPhone(mobile), '手机号输入有误'],
]

export const splitChecks = (info: BillPayInfo, entries: SplitEntries): Check[] => [
  [!entries.credit, '请输入鸥券支付'],
  [!entries.balance, '请输入余额支付'],
  [toFen(actualOf(entries)) !== toFen(totalOf(info)), '实际支付金额必须等于支付总金额'],
  [!entries.verifyCode, '请输入短信验证码'],
]

function common(info: BillPayInfo, entries: SplitEntries, mobile?: string) {
  const {oppBankName, oppBankNo, oppAccountName, oppAccountNo} = info
  return {
    currentPayAmount: totalOf(info),
    isOnline: PayWay.online,
    bankType: Bank.chouzhou,
    // A typed amount may end in its point.
    applyTransAmount: String(Number(entries.credit)),
    balancePaymentAmount: String(Number(entries.balance)),
    actualPayment: actualOf(entries),
    ...{oppBankName, oppBankNo, oppAccountName, oppAccountNo},
    oppEntId: info.sellerEntId,
    mobile,
    verifyCode: entries.verifyCode,
  }
}

export function firstPayment(info: BillPayInfo, entries: SplitEntries, mobile?: string): FirstPayment {
  const {settlePaymentFirstDTO: first, serviceFeeDetail} = info
  const goods = first && {detailAmount: first.paymentAmount, payClassType: first.payClassType}
  return {
    ...common(info, entries, mobile),
    mergeFlag: Merge.whole,
    bizCode: first?.billNo,
    contractNo: first?.contractNo,
    payServiceType: first?.payServiceType,
    paymentAmount: info.paymentTotalAmount,
    username: info.username,
    projectName: info.projectName,
    payDetailList: [goods, serviceFeeDetail].flatMap(line =>
      line ? {bankType: Bank.chouzhou, detailAmount: line.detailAmount, payClassType: line.payClassType} : [],
    ),
  }
}

export function laterPayment(info: BillPayInfo, entries: SplitEntries, mobile?: string): LaterPayment {
  const {majorOrderCode, trdOrderCode, username, projectName} = info.settlePaymentAgainDTO ?? {}
  return {...common(info, entries, mobile), mergeFlag: Merge.part, majorOrderCode, trdOrderCode, username, projectName}
}
