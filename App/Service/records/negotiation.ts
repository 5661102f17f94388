import type {Numeric} from '@/Utils/decimal'
import type {Id, Side} from './common'

export type NegotiationKind = 'listing' | 'purchase'

export const NegotiationStatus = {awaitingSeller: 1, awaitingBuyer: 2, dealt: 3, cancelled: 4} as const

/** The status in which it is that side's turn. */
export const turnOf = {buy: NegotiationStatus.awaitingBuyer, sale: NegotiationStatus.awaitingSeller}

/** `transactionParty` */
export const Party = {sale: 1, buy: 2} as const

/** The most, in yuan, that a unit price or a whole offer may come to. */
export const mostMoney = 10_000_000_000

export type NegotiationRow = {
  commId: number
  commCode: string
  /** Only on a purchase request. */
  purId?: number
  status: number
  goodsName: string
  coverImgUrl: string
  taxPriceFlag: number
  presentPrice: number
  presentCount: number
  unitName: string
  buyerEntName: string
  sellerEntName: string
  /** Once it is dealt. */
  orderId?: number
  gmtModified: string
}

/** An offer or, without `commDtlId`, the agreement or cancellation that closes the history. */
export type HistoryRow = {
  commDtlId?: number
  transactionParty: number
  price?: number
  count?: number
  /** The offer that waits for an answer has `pending` 1 and `ended` 2. */
  pending?: number
  ended?: number
  gmtCreate: string
}

export type NegotiationDetail = NegotiationRow & {
  leftCount?: number | null
  instMincount?: number | null
  projectName?: string
  /** The sub-account that negotiates. */
  username?: string
  detailsForApp?: HistoryRow[]
}

export type Proposal = {presentCount: Numeric; presentPrice: Numeric}

export type CounterOffer = Proposal & {commId: Id}

export type ListingOpening = Proposal & {instId: Id; deliverAddr?: string}

/** The two addresses are the same text. */
export type PurchaseOpening = Proposal & {
  purId: Id
  presentDeliverAddr: string
  projectName: string
  treatAddr: string
  username: string
}

/** The two kinds name the number and the days differently. */
export type NegotiationFilter = {status: number | null; goodsName: string; projectName: string} & Partial<
  Record<
    'username' | 'commCode' | 'gmtCreateStart' | 'gmtCreateEnd' | 'negotiationNum' | 'createStart' | 'createEnd',
    string
  >
>

/** Which lines of the `Negotiation` endpoints, and which rights, serve each side on each kind. */
export const desks = {
  buy: {
    listing: {
      list: 'getGoodsInstCommList',
      count: 'getGoodsInstCommStatusCount',
      detail: 'getGoodsInstComm',
      send: 'sendGoodsInstComm',
      agree: 'agreeGoodsInstComm',
      cancel: 'cancelGoodsInstComm',
      rights: {
        detail: 'buy:web:goodsInstComm',
        send: 'buy:web:sendGoodsInstComm',
        agree: 'buy:negoManager:agreeGoodsInstComm',
        cancel: 'buy:negoManager:cancelGoodsInstComm',
      },
    },
    purchase: {
      list: 'getBuyerTrdPurchaseCommList',
      count: 'getBuyerPurchaseCommStatusCount',
      detail: 'getBuyerPurchaseComm',
      send: 'sendTrdPurchaseComm',
      agree: 'agreeSaleGoodsPurComm',
      cancel: 'cancelTrdPurchaseComm',
      rights: {
        detail: 'buy:negoManager:getTrdPurchaseComm',
        send: 'buy:negoManager:sendTrdPurchaseComm',
        agree: 'buy:negoManager:agreeTrdPurchaseComm',
        cancel: 'buy:negoManager:cancelTrdPurchaseComm',
      },
    },
  },
  sale: {
    listing: {
      list: 'getSaleGoodsInstCommList',
      count: 'getSaleCommStatusCount',
      detail: 'getSaleGoodsInstComm',
      send: 'sendSaleGoodsInstComm',
      agree: 'agreeSaleGoodsInstComm',
      cancel: 'cancelSaleGoodsInstComm',
      rights: {
        detail: 'sale:negoManager:getGoodsInstComm',
        send: 'sale:negoManager:sendGoodsInstComm',
        agree: 'sale:negoManager:agreeGoodsInstComm',
        cancel: 'sale:negoManager:cancelGoodsInstComm',
      },
    },
    purchase: {
      list: 'getSellerTrdPurchaseCommList',
      count: 'getSellerPurchaseCommStatusCount',
      detail: 'getSellerPurchaseComm',
      send: 'sendSellerTrdPurchaseComm',
      agree: 'agreeSellerSaleGoodsPurComm',
      cancel: 'cancelSellerTrdPurchaseComm',
      rights: {
        detail: 'sale:negoManager:getTrdPurchaseComm',
        send: 'sale:negoManager:sendTrdPurchaseComm',
        agree: 'sale:negoManager:agreePurchaseComm',
        cancel: 'sale:negoManager:cancelTrdPurchaseComm',
      },
    },
  },
} as const satisfies Record<Side, Record<NegotiationKind, object>>
