import {type Code, is} from '@/Utils/codes'
import type {Id} from './common'
import {type Amount, type BankType, isAcrossBanks} from './funds'
import {DeliveryType, PaymentType} from './lot'

/** Everything that can be paid. */
export type PayKind =
  | 'order'
  | 'signUp'
  | 'bill'
  | 'firstFee'
  | 'poundFee'
  | 'breachBond'
  | 'auctionDeposit'
  | 'listingDeposit'
  | 'advance'
  | 'refund'
  | 'purchaseFee'
  | 'feeTopUp'
  | 'feeStatement'
  | 'delayPenalty'

/** The route parameter `payPageType`. An order and a seller's auction deposit have none. */
export const PayPageType = {
  signUp: 2,
  bill: 3,
  firstFee: 4,
  poundFee: 5,
  breachBond: 6,
  listingDeposit: 7,
  advance: 8,
  purchaseFee: 9,
  feeTopUp: 10,
  feeStatement: 11,
  delayPenalty: 12,
} as const

export const Payer = {buyer: 1, seller: 2} as const

/** Payment terms 3 to 5 ask for an advance, which may be paid in parts; 1 and 2 ask for a margin. */
export const allowsInstalments = (paymentType?: number) =>
  is(paymentType, PaymentType.fullAdvance, PaymentType.amountAdvance, PaymentType.ratioAdvance)

type PaymentTerms = Parameters<typeof isAcrossBanks>[0] & {paymentType?: number; deliveryType?: Code}

/** Across the banks a bank transfer may be needed, also under an advance, unless the goods are delivered offline. */
export const mayNeedTransfer = (trade: PaymentTerms) =>
  isAcrossBanks(trade) && !is(trade.deliveryType, DeliveryType.offline)

/** Then the goods are paid by it, unless they were paid in advance. */
export const isPaidByTransfer = (trade: PaymentTerms) => mayNeedTransfer(trade) && !allowsInstalments(trade.paymentType)

export type PayDetail = {
  detailAmount: Amount
  payClassType: number
  chargeType?: number
  chargeNum?: number
  serviceFeeDetailStr?: string
}

type PayingNames = {username?: string; projectName?: string}

/** A payable item. Some kinds give their sum as `amount` with one `payClassType`, the others in detail lines. */
export type PayInfo = PayingNames & {
  bizCode: string
  payServiceType: number
  paymentType?: number
  paymentAmount?: Amount
  amount?: Amount
  payClassType?: number
  bondDetail?: PayDetail
  advancePayDetail?: PayDetail
  serviceFeeDetail?: PayDetail
  sellerPayBankType?: BankType
  contractNo?: string
  /** Of an advance payment. */
  id?: number
  alreadyPaid?: Amount
  unpaid?: Amount
  /** 1 for a lot or an order of the direct-purchase market. */
  marketAucStatus?: number
  marketOrderStatus?: number
}

/** An order's pay information sums the order up; `amount` is then the price of all its goods. */
export type OrderPayInfo = PayInfo & {
  coverImgUrl?: string
  goodsName?: string
  price?: Amount
  unitName?: string
  count?: number
  distributionType?: number
  deliverAddr?: string
}

/** The service fee that a dealt offer still owes: `paymentAmount`, beyond `alreadySerFeePay`. */
export type TopUpInfo = OrderPayInfo & {
  taxPriceFlag?: number
  /** The offer's total at its start price, and as dealt. */
  amountPrice?: Amount
  dealAmountPrice?: Amount
  alreadySerFeePay?: Amount
}

/** What a sign-up hands to the payment page: its answer, with these two fields added. */
export type EnterInfo = PayInfo & {payPageType: number; aucId: Id}

export type Instalments = {
  /** Part of it has been paid, so the next payment goes through `paymentAgain`. */
  paymentAgainFlag: boolean
  unpaid?: Amount
  alreadyPaid?: Amount
  majorOrderCode?: string
  trdOrderCode?: string
}

/** The seller's receiving account. */
type Counterparty = {oppBankName?: string; oppBankNo?: string; oppAccountName?: string; oppAccountNo?: string}

export type BillPayInfo = PayingNames &
  Counterparty & {
    /** The 鸥券 credit and the own balance at 稠州银行 that may be spent on it. */
    gullMoney?: Amount
    avaMoney?: Amount
    sellerEntId?: number
    paymentAgainFlag: boolean
    /** Of a first payment; 0 when nothing is left to pay. */
    paymentTotalAmount: Amount
    settlePaymentFirstDTO?: PayingNames & {
      paymentAmount: Amount
      payClassType: number
      billNo: string
      contractNo?: string
      payServiceType: number
    }
    settlePaymentAgainDTO?: PayingNames & Omit<Instalments, 'paymentAgainFlag'> & {total: Amount}
    serviceFeeDetail?: PayDetail
    sellerPayBankType?: BankType
  }

/** How a bill that is paid at 稠州银行 falls on the 鸥券 credit (`applyTransAmount`) and the own balance. */
type Split = Counterparty & {
  applyTransAmount?: string
  balancePaymentAmount?: string
  actualPayment?: string
  oppEntId?: number
  mobile?: string
}

type Paying = PayingNames &
  Split & {
    currentPayAmount: Amount
    /** 2 is offline, with the voucher in `onlinePayUrl`. Some pages send a number, others a text. */
    isOnline?: 1 | '1' | '2'
    onlinePayUrl?: string
    bankType?: BankType
    verifyCode?: string
  }

export type FirstPayment = Paying & {
  bizCode?: string
  payServiceType?: number
  contractNo?: string
  mergeFlag: (typeof Merge)[keyof typeof Merge]
  paymentAmount?: Amount
  payDetailList: {bankType: BankType; detailAmount?: Amount; payClassType?: number}[]
  password?: string
}

export type LaterPayment = Paying & {
  majorOrderCode?: string
  trdOrderCode?: string
  mergeFlag?: typeof Merge.part
  payPassword?: string
}

export type AdvanceNotice = {id?: number; isOnline: 1 | 2 | '1' | '2'; conCode?: string; amount: Amount}

/** The bank's order, whose result is polled. */
export type PayReceipt = {paySubOrderCode: string | number}

export const nothingToPoll = -1

export const PayState = {paid: 1, pending: 2, failed: 3} as const

/** What a code of 稠州银行 is asked for (`kvrBizType`). */
export const BankSms = {
  opening: 0,
  cardBinding: 1,
  companyFinancing: 2,
  personFinancing: 3,
  projectPayment: '5',
  bill: 6,
  change: 8,
  withdrawal: '9',
  repayment: 10,
  payment: '11',
  termination: 11,
} as const

/** The card and its holder are named for an account or a card, and the rest for a withdrawal too. */
export type BankSmsRequest = {
  kvrBizType: number | string
  mobile?: string
  cardNo?: string
  cardName?: string
  idNo?: string
  accountNo?: string
  amount?: Amount
}

/** `chargeType`: for a rate, `chargeNum` gives the percent. */
export const ChargeType = {amount: 1, rate: 2} as const
/** `mergeFlag`: how much is paid at once. */
export const Merge = {part: 0, whole: 1} as const
/** `isOnline`. Some pages send it as a number, others as a text. */
export const PayWay = {online: 1, offline: 2} as const
