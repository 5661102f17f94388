import {is} from '@/Utils/codes'
import type {UploadFileItem} from './files'

/** `billType` */
export const BillStatus = {toPay: 1, paying: 2, toShip: 3, toInspect: 4, completed: 5, cancelled: 6} as const

/** `cancelStatus`: the buyer's request to cancel a bill. Empty while there is none. */
export const BillCancel = {asked: 1, rejected: 2, agreed: 3} as const

/** `czOfflineStatus`: the platform's review of a transfer receipt. */
export const ReceiptReview = {pending: 1, passed: 2, refused: 3} as const

/** `billObjectionType` */
export const BillObjection = {none: '1', open: '2'} as const

/** `poundFee` */
export const WeighingFee = {unpaid: '0', settled: '1'} as const

export const owesWeighingFee = ({poundFee}: {poundFee?: string}) => is(poundFee, WeighingFee.unpaid)

/** `billApplicant`: who reads the bill. */
export const BillReader = {buy: 1, sale: 2} as const
/** `carAbnormal` */
export const TruckTrouble = {none: 0, notArrived: 1, notLoaded: 2} as const

export type BillBase = {
  billId: number
  billNo: string
  billType: number
  conNo: string
  cancelStatus?: number
}

/** One truck load drawn against a day of a delivery plan. */
export type SettleBill = BillBase & {
  settPlanNo: string
  gmtCreate: string
  goodsName: string
  imgUrl?: string
  cancelDesc?: string
  cancelBillAddTime?: string
  /** "1": the truck has not arrived; "2": it is not loaded. */
  carAbnormal?: string
  paymentType: number
  buyerPayBankType: number
  sellerPayBankType?: number
  czOfflineStatus?: number
  poundFee?: string
  /** A delivered quantity that the platform proposes; with `openEC` the seller cannot change it. */
  countEC?: number
  openEC?: boolean
  /** A notice for the seller. */
  messageEC?: string
  pedDTO?: {
    billPlanCount: number
    billPlanPrice: number
    /** Known once shipped. */
    billPrice?: number
    price: number
    /** The contract's whole quantity. */
    count: number
    unitName: string
    distributionType: number
  }
  perDTO?: {
    projectName?: string
    username?: string
    tradeChildAccountFlag?: number
    receiverName: string
    receiverTele: string
    deliverName: string
    deliverTele: string
  }
  /** Absent until shipped. */
  receivGdsDTO?: {logisticsDTO: {driverCar: string; billCount: number}}
  billLogDTOs?: {gmtCreate: string; billMsg: string}[]
}

/** A bill as the lists have it. */
export type BillRow = BillBase & {
  conId: number
  goodsName: string
  imgUrl?: string
  projectName?: string
  gmtCreate: string
  driverCar: string
  billPlanCount: number
  billCount: number
  unitName: string
  billObjectionType: string
  poundFee?: string
  entBuyName: string
  entBuyerUrl?: string
  entSellerName: string
  entSellerUrl?: string
}

export type BillFilter = {
  directionType: string
  billType: string
  billNo: string
  goodsName: string
  entSellerName?: string
  entBuyName?: string
  startDate: string
  endDate: string
  projectName: string
  distributionMode: number | ''
  billObjectionType: string
}

export type Shipment = Truck & {
  billId: number
  billCount: string
  poundFeePrice: number
  carAbnormal: number
  contractNo: string
  /** The contract's whole quantity. */
  count?: number
}

/** The seller's answer to a request to cancel a bill. */
export type CancelAnswer = {billId: number; cancelStatus: number; sellerRejectDesc: string}

/** Whether the platform took an inspection or a transfer receipt. */
export type Verdict = {flag?: boolean}

/** `errorCode` of an inspection that the goods' payment has to precede. */
export const goodsUnpaid = 200008

/** The buyer's report of a bank transfer; `buyTransferFile` is the stored photo of the bank's receipt. */
export type TransferReceipt = {
  buyAccountName: string
  buyAccountNo: string
  openBank: string
  buyTransferDate: string
  buyTransferFile: string
}

/** A photo marks the driver as verified. */
export type Truck = {driverCar: string; driverType: string; driverName: string; driverTele: string; driverImage: string}

/** A bill as the delivery calendar has it. */
export type CalendarBill = BillBase &
  Truck & {
    amountId: number
    settPlanNo: string
    billPlanCount: number
    billCount: number
    billObjectionType: string
    dissentType?: number
    disManId?: number
    czOfflineStatus?: number
  }

/** A truck with the quantity typed for it. */
export type BillAddDTO = Truck & {billPlanCount: string}

export type NewBills = Pick<CalendarBill, 'amountId' | 'conNo' | 'settPlanNo'> & {
  billAddDTOS: (BillAddDTO & {driverImgObj?: UploadFileItem})[]
  /** The price that the buyer was shown, floating or not. */
  marketPrice?: number
}

export type BillChange = Pick<CalendarBill, 'amountId' | 'billId' | 'conNo'> & Omit<BillAddDTO, 'driverType'>

/** A bill is cancelled from the calendar without a reason. */
export type CalendarCancellation = Pick<CalendarBill, 'amountId' | 'billId' | 'conNo' | 'settPlanNo'> & {
  billAddDTOS: Pick<CalendarBill, 'billId' | 'billPlanCount' | 'billType' | 'driverCar' | 'driverType'>[]
}
