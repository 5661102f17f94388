import type {Id} from './common'

/** A tab of the buyer's sign-ups; the first one holds them all. */
export type SignStatusCount = {status: number; statusStr: string; statusCount: number}

export type BuyerSignQuery = {
  aucCode: string
  aucType: string
  beginTimeStart: string
  beginTimeEnd: string
  username: string
  projectName: string
  goodsName: string
  entId: string
  status: number | ''
  /** 1 market lots, 2 the auction centre's. */
  marketAucStatus: number
}

/** One of the buyer's sign-ups, with its auction. */
export type BuyerSign = {
  signId: Id
  aucId: Id
  aucCode: string
  sellerName: string
  coverImgUrl?: string
  goodsName: string
  price?: number | string
  /** The start price. */
  unitPrice?: number | string
  winnerPrice?: number | string
  unitName?: string
  count: number
  /** "即将开始", "秒杀中", or another text once the auction has ended. */
  aucStatusStr4WX: string
  /** "已中标" or "未中标", once the auction has ended. */
  buyerSignStatusStr?: string
  beginTime: string
  finishTime: string
}

export const isWon = (sign: BuyerSign) => sign.buyerSignStatusStr === '已中标'

/** The letter that confirms a won auction, with the state of its seal request. */
export type ConfirmLetter = {
  /** A `SealState`; without one there is no letter. */
  confirmType?: number
  fileUrl?: string
  signCode?: string
  /** Why the request was rejected. */
  confirmDescription?: string
}

export type BuyerSignDetail = BuyerSign & {
  /** The auction's. */
  status: number
  taxPriceFlag: number
  assetAucStatus: number
  gmtCreate: string
  paymentType: number
  bondPrice?: number
  serviceFeePrice?: number
  amount?: number
  realPay?: number
  aucConfirmResDTO?: ConfirmLetter
  deliveryType: number
  weightType: number
  distributionType: number
  receiptType: number
  stockAddrStr?: string
  stockAddrDetail?: string
  remake?: string
  inspectGoodsRatio?: number
  inspectTicketRatio?: number
  bondType?: number
  bondTypeStr?: string
  buyerDeposit?: number
  sellerDeposit?: number
  /** 2: the margin may also be paid offline. */
  buyerDepositType?: number
  buyerDepositTypeStr?: string
  buyerDepositDesc?: string
  bondDeductGoodsStatus?: number
  sellerServiceFeeStatus?: number
  marketServiceFeeRatio?: number | string
  marketServiceFeeTypeStr?: string
  /** These three are days. */
  paymentDate?: number
  deliverDate?: number
  inspectticketDate?: number
  esignType?: number
  /** The result notice. */
  fileUrl?: string
}
