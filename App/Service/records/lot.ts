// What listings, purchase requests and auctions have in common.
import {isPresent} from '@/Utils/absent'
import type {Id} from './common'

export type LotKind = 'listing' | 'purchase' | 'auction'

/** Yuan a unit, or a text holding "?" for a viewer who may not see prices. */
export type Price = number | string

/** The `errorCode` of a detail whose lot is no longer on the market. */
export const lotWithdrawn = 53002

export const TaxFlag = {included: 1, excluded: 2} as const
export const BidType = {fixed: 1, negotiable: 2, limitedTime: 3, priceRange: 4} as const
/** `marketInstStatus` and `marketAucStatus`. */
export const Channel = {directPurchase: 1, mall: 2} as const
/** The first two ask the buyer for a margin, the others for an advance; `atBill` is withdrawn. */
export const PaymentType = {atBill: 1, atInspection: 2, fullAdvance: 3, amountAdvance: 4, ratioAdvance: 5} as const
export const BondType = {amount: 1, ratio: 2} as const
export const DeliveryType = {online: 1, offline: 2} as const
export const DistributionType = {buyerCollects: 1, sellerDelivers: 2, logistics: 3} as const
export const EsignType = {electronic: 1, paper: 2} as const

/** What the platform computes for a quantity: the goods' price, the margin or advance, the fee, and what is due now. */
export type Amounts = {amountPrice?: Price; bondPrice?: Price; serviceFeePrice?: Price; totalPrice?: Price}

/** The service fee that the buyer bears in the direct-purchase market: its figure, and the unit that follows it. */
export type BuyerFee = {marketServiceFeeRatio?: number | string; marketServiceFeeTypeStr?: string}

export type LotMedia = {fileName?: string; filePath: string}
export type LotFile = {fileName: string; filePath: string}

/** The unit price from that quantity on. */
type PriceStep = {overCount: number; price: Price}

/** What every list tells of a lot. */
export type LotSummary = {
  status: number
  goodsName: string
  coverImgUrl: string
  /** Empty for an asset sold as a whole. */
  unitName: string
  taxPriceFlag: number
  province: string
}

export type LotTerms = {
  paymentType: number
  /** Percent of the goods payment due after the goods, and after the invoice, are inspected. */
  inspectGoodsRatio: number
  inspectTicketRatio: number
  /** Days for the rest after an advance. */
  advancePayTime: number
  bondType: number
  /** The margin in yuan or percent by `bondType`; with an advance, its amount or percentage. */
  buyerDeposit: number
  sellerDeposit: number
  /** 1 when the margin counts towards the goods payment. */
  bondDeductGoodsStatus: number
  /** 1 when the buyer bears the seller's service fee. */
  sellerServiceFeeStatus: number
  /** Deadlines in days: payment from the order, delivery and invoice from the contract. */
  paymentDate: number
  deliverDate: number
  inspectticketDate: number
  esignType: number
  deliveryType: number
  distributionType: number
  weightTypeStr: string
  receiptTypeStr: string
  /** The owner's remark. */
  remake: string
}

/** The platform's wording of the terms' codes. */
export type LotTermTexts = {
  paymentTypeStr: string
  bondTypeStr: string
  sellerServiceFeeStatusStr: string
  esignTypeStr: string
  deliveryTypeStr: string
  distributionTypeStr: string
}

export type LotFacts = LotSummary & {
  /** The owner: the seller of a listing or auction, the buyer of a purchase request. */
  entId: number
  userId: number
  entName: string
  projectName: string
  goodsId: number
  catName: string
  /** JSON texts of one object each, attribute name to value: the catalogue's and the owner's own. */
  otherAttribute: string
  userAttribute: string
  description: string
  goodsDesc: string
  descriptionImgDTOList?: LotMedia[]
  city: string
  stockAddrStr: string
  stockAddrDetail: string
}

/** What every detail tells of a lot. `isBought` is 1 when the viewer has dealt on it. */
export type Lot = LotFacts & LotTerms & LotTermTexts & {isBought: number}

/** Quantity and price of a listing or a purchase request. */
export type SpotOffer = {
  bidType: number
  instPrice: Price
  instCount: number
  instMincount: number
  leftCount: number
  goodsInstPriceSectionDTOList?: PriceStep[]
  expiryTypeStr: string
  onShelfTime: string
  marketInstStatus: number
}

export type SpotSummary = LotSummary & Pick<SpotOffer, 'bidType' | 'instPrice' | 'instMincount' | 'leftCount'>

/** The filter of the market and of the purchase-request hall; an empty value lets everything through. */
export type SpotFilter = {
  catId?: Id
  goodsId?: Id
  stockAddrId?: Id
  mixStr?: string
  /** With both, the nearest lots come first. */
  lat?: number
  lng?: number
  marketInstStatus?: number
  provinceCode?: string
  entId?: Id
}

/** The public card of a lot's owner. */
export type EntAndContact = {
  /** 2 enterprise, 3 person. */
  authType: number
  /** 1 premium. */
  premiumMemberStatus: number
  entLogoUrl?: string
  /** 3 when the e-seal is opened. */
  esignStatus: number
  userAddress: string
  mainProduct: string
  contactName: string
  entAdd: string
  entAddrDetail: string
  entGeneralName: string
}

/** `bizType` of a poster's QR code. */
export const CodeOf = {spotLot: 1, auction: 2} as const
export const WeightType = {weighed: 1, calculated: 2} as const

/** `relType` */
export const SubscribedTo = {goods: '1', region: '2'} as const

/** `goodsName` is shown, `realGoodsName` subscribed. */
export type GoodsSuggestion = {goodsId: Id; goodsName?: string; realGoodsName: string}

/** `status`: one, or several joined by commas. */
export type SubscribedFilter = {
  goodsName: string
  beginTime: string
  finishTime: string
  marketAucStatus: number
  status: number | string
}

/** To the auctions of a product name or of a region; the other's two fields are empty. */
export type GoodsSubscription = {
  goodsId: Id
  goodsName: string
  relType: string
  stockAddrId: Id
  stockAddrName: string
}

/** A lot that does not say how much is left is not. */
export const isUsedUp = ({leftCount}: {leftCount?: number}) => isPresent(leftCount) && Number(leftCount) === 0
