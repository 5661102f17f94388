// The bodies of the pay requests.

import {Bank} from '@/Service/records/funds'
import type {AdvanceNotice, FirstPayment, LaterPayment, PayDetail, PayKind} from '@/Service/records/pay'
import {Merge, PayWay} from '@/Service/records/pay'
import {is} from '@/Utils/codes'
import {traitsOf} from './kinds'
import {pages} from './pages'
import type {Entries, Item, Terms} from './terms'

/** A typed amount may end in its point. */
const amountOf = ({typed, amount}: Terms) => (typed ? String(Number(amount)) : amount)

function common({info}: Item, terms: Terms, {offline, voucher, verifyCode}: Entries) {
  return {
    currentPayAmount: amountOf(terms),
    username: info.username,
    projectName: info.projectName,
    bankType: terms.bankType,
    ...(offline
      ? {isOnline: `${PayWay.offline}` as const, onlinePayUrl: voucher}
      : is(terms.bankType, Bank.chouzhou) && {verifyCode}),
  }
}

function linesOf({kind, info, bill}: Item, terms: Terms): (Partial<PayDetail> | undefined)[] {
  if (traitsOf(kind).oneLine) return [{detailAmount: amountOf(terms), payClassType: info.payClassType}]
  if (kind === 'purchaseFee') return [info.serviceFeeDetail]
  const goods = bill?.settlePaymentFirstDTO
  if (goods) return [{detailAmount: goods.paymentAmount, payClassType: goods.payClassType}, info.serviceFeeDetail]
  return [is(terms.mergeFlag, Merge.whole) ? info.bondDetail : info.advancePayDetail, info.serviceFeeDetail]
}

/** Where a kind's first payment departs from the general one. */
const departures: {[Kind in PayKind]?: (item: Item, terms: Terms) => Partial<FirstPayment>} = {
  advance: ({route}, terms) => ({paymentAmount: amountOf(terms), ...(route === 'OffLinePay' && {bankType: undefined})}),
  breachBond: () => ({contractNo: undefined}),
  poundFee: ({params}) => ({contractNo: params.conNo}),
  firstFee: ({params}) => ({bizCode: params.conCode, contractNo: params.conCode}),
  purchaseFee: () => ({username: undefined, projectName: undefined}),
  bill: (_, terms) => ({isOnline: PayWay.online, currentPayAmount: String(terms.amount)}),
}

export function firstPayment(item: Item, terms: Terms, entries: Entries): FirstPayment {
  const {kind, info} = item
  return {
    ...common(item, terms, entries),
    mergeFlag: terms.mergeFlag,
    bizCode: info.bizCode,
    contractNo: info.contractNo,
    payServiceType: info.payServiceType,
    paymentAmount: terms.whole,
    password: entries.password,
    payDetailList: linesOf(item, terms).flatMap(line =>
      line ? {bankType: terms.bankType, detailAmount: line.detailAmount, payClassType: line.payClassType} : [],
    ),
    ...(kind && departures[kind]?.(item, terms)),
  }
}

export function laterPayment(item: Item, terms: Terms, entries: Entries): LaterPayment {
  return {
    isOnline: `${PayWay.online}`,
    onlinePayUrl: '',
    ...common(item, terms, entries),
    majorOrderCode: item.instalments?.majorOrderCode,
    trdOrderCode: item.instalments?.trdOrderCode,
    payPassword: entries.password,
    ...(item.kind === 'bill' && {
      isOnline: PayWay.online,
      mergeFlag: Merge.part,
      onlinePayUrl: undefined,
      bankType: undefined,
    }),
  }
}

/** Sent before an advance is paid. */
export const advanceNotice = ({route, params, info}: Item, terms: Terms, {offline}: Entries): AdvanceNotice => ({
  id: info.id,
  isOnline: pages[route].isOnline(offline),
  conCode: params.conCode,
  amount: amountOf(terms),
})
