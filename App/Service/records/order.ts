import type {DealTerms} from './dealTerms'

/** `status` */
export const OrderStatus = {
  unpaid: 1,
  partlyPaid: 2,
  awaitingSellerMargin: 3,
  awaitingReceipt: 4,
  contracted: 5,
  cancelled: 6,
  /** An order that the seller placed on a purchase request. */
  awaitingSupplier: 8,
} as const

/** `newStatus`: the stage that screens show. */
export const OrderStage = {buyerPays: 1, sellerPays: 2, sellerConfirms: 3, contracted: 4, cancelled: 5} as const

/** The statuses of each stage, in the order of the stages. */
export const statusesByStage: number[][] = [
  [OrderStatus.unpaid, OrderStatus.partlyPaid],
  [OrderStatus.awaitingSellerMargin, OrderStatus.awaitingSupplier],
  [OrderStatus.awaitingReceipt],
  [OrderStatus.contracted],
  [OrderStatus.cancelled],
]

/** `marketOrderStatus` */
export const OrderChannel = {market: 1, hall: 2} as const

/** `picUrl4Offline` is the voucher of a payment made offline. */
export type OrderPayment = {amount: number; bankReceiptDate: string; picUrl4Offline?: string}

/** A deal between two members until it becomes a contract. The platform computes every amount. */
export type TrdOrder = DealTerms & {
  trdOrderId: number
  trdOrderCode: string
  gmtCreate: string
  bizType: number
  /** The listing, auction or purchase request. */
  bizId: number
  marketOrderStatus: number
  conId?: number

  status: number
  newStatus: number
  /** Time left for whoever has to pay now. */
  payMillis?: number
  cancelReason?: string
  breachId?: number

  /** Margin or advance payment; of an auction, what is still to be topped up. */
  buyerBondPrice: number
  buyerServiceFeePrice: number
  payAmount: number
  sellerBondPrice: number
  sellerServiceFeePrice?: number
  sellerPayAmount: number
  serviceFeeDetailStr: string
  marketOrderBuyerFeeRatio?: number
  payStatementInFlows?: OrderPayment[]

  buyerEntId: number
  sellerEntId: number
  buyerEntName: string
  sellerEntName: string
  buyerName: string
  sellerName: string
}

/** An empty text, or a missing `statusList`, selects everything. `publishLocation` is a `BizType`. */
export type OrderFilter = Partial<{
  statusList: number[] | null
  publishLocation: number | ''
  trdOrderCode: string
  goodsName: string
  sellerEntName: string
  buyerEntName: string
  gmtCreateStart: string
  gmtCreateEnd: string
  paymentDateStart: string
  paymentDateEnd: string
  projectName: string
  username: string
}>
