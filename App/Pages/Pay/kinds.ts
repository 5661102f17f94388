// What the route parameters of a payment page ask to be paid, and in what those kinds differ.

import type {RouteName} from '@/routes'
import type {Subject} from '@/Service/endpoint'
import type {Id} from '@/Service/records/common'
import {type EnterInfo, Payer, type PayInfo, type PayKind, PayPageType} from '@/Service/records/pay'
import {is} from '@/Utils/codes'

export type PayRoute = 'OnLinePay' | 'OnLineBillPay' | 'OffLinePay' | 'AllPay'

export type PayParams = Partial<{
  payPageType: number
  payer: number
  trdOrderId: Id
  /** "goods" after an order has been submitted, "payPage" from the order's pre-payment page. */
  source: string
  /** Set by a form that has given its place to this page. */
  afterForm: boolean
  isMarket: boolean
  enterInfo: EnterInfo
  aucId: Id
  /** Of a fee top-up, which its opener has loaded. */
  payInfo: PayInfo
  instId: Id
  purId: Id
  billId: Id
  conNo: string
  conCode: string
  conId: Id
  /** A breach bond: the objection, the breach record, and 1 for its buyer or 2 for its seller. */
  disManNo: string
  id: Id
  type: number
  accountId: Id
  delayNum: Id
  delayPayEntId: Id
  /** The way back from the result page. */
  backBtn: string
  backRouteName: RouteName
  backRouteParams: object
}>

/** The first choice that holds decides, also when it names no kind. */
export function kindOf(route: PayRoute, {payPageType, payer, trdOrderId, aucId, enterInfo}: PayParams) {
  type Choice = readonly [when: unknown, kind: PayKind | undefined]
  const asked = (kind: keyof typeof PayPageType): Choice => [is(payPageType, PayPageType[kind]), kind]
  const byPayer = ([when]: Choice, buyer: PayKind, seller?: PayKind): Choice => [
    when,
    is(payer, Payer.buyer) ? buyer : is(payer, Payer.seller) ? seller : undefined,
  ]
  const order: Choice = [trdOrderId, 'order']
  const signUp: Choice = [is(enterInfo?.payPageType, PayPageType.signUp), 'signUp']
  const contract = byPayer(asked('advance'), 'advance', 'refund')

  const choices: Record<PayRoute, Choice[]> = {
    OnLinePay: [
      byPayer(asked('delayPenalty'), 'delayPenalty', 'delayPenalty'),
      asked('feeStatement'),
      contract,
      asked('breachBond'),
      order,
      asked('listingDeposit'),
      [aucId, is(payPageType, PayPageType.feeTopUp) ? 'feeTopUp' : 'auctionDeposit'],
      signUp,
      asked('firstFee'),
      asked('poundFee'),
    ],
    OnLineBillPay: [asked('bill')],
    OffLinePay: [contract, order],
    AllPay: [asked('purchaseFee'), byPayer(asked('advance'), 'advance'), order, signUp],
  }
  return choices[route].find(([when]) => when)?.[1]
}

/** What is paid, by what its page was opened with: the platform may number each payment of it anew. */
export function subjectOf(kind: PayKind | undefined, {enterInfo, ...params}: PayParams): Subject {
  const {trdOrderId, billId, conCode, disManNo, accountId, delayNum, purId, instId, aucId = enterInfo?.aucId} = params
  const id = trdOrderId ?? billId ?? conCode ?? disManNo ?? accountId ?? delayNum ?? purId ?? instId ?? aucId
  return {[`${kind}`]: id}
}

type Traits = {
  /** Its pay information gives the sum as `amount`, with one class instead of detail lines. */
  oneLine?: true
  /** The platform is asked whether part of it has been paid. */
  checksInstalments?: true
  /** Under the payment terms 3 to 5 it is sent as a part, with the advance line instead of the margin. */
  splits?: true
  /** The member types the amount: always, or under the payment terms 3 to 5. */
  typed?: 'always' | 'inInstalments'
  /** The payment password confirms it at either bank. */
  passwordOnly?: true
  choosesBank?: true
}

const kinds: Record<PayKind, Traits> = {
  order: {checksInstalments: true, splits: true, typed: 'inInstalments', passwordOnly: true, choosesBank: true},
  signUp: {checksInstalments: true, passwordOnly: true, choosesBank: true},
  auctionDeposit: {checksInstalments: true, passwordOnly: true},
  feeTopUp: {checksInstalments: true, passwordOnly: true},
  listingDeposit: {checksInstalments: true, splits: true},
  refund: {checksInstalments: true, splits: true, typed: 'inInstalments'},
  purchaseFee: {checksInstalments: true},
  advance: {oneLine: true, typed: 'always'},
  firstFee: {oneLine: true},
  poundFee: {oneLine: true},
  breachBond: {oneLine: true},
  bill: {},
  feeStatement: {},
  delayPenalty: {splits: true},
}

export const traitsOf = (kind?: PayKind): Traits => (kind ? kinds[kind] : {})
