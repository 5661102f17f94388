// A posting is a lot as its owner writes it: in four sections, each loaded and saved by itself.
// Any field may be missing from a draft, and numbers go out as they were typed.
import type {Code} from '@/Utils/codes'
import type {Id} from './common'
import type {UploadFileItem} from './files'
import type {UserFriend} from './friends'
import type {LotKind} from './lot'
import type {AcceptedPlace} from './purchase'
import type {InterfaceCode} from './rightCodes'
import type {AucRuleTpl} from './ruleTemplate'

/** What the three kinds call the same things. */
export const postingKeys = {
  listing: {
    id: 'instId',
    code: 'instCode',
    channel: 'marketInstStatus',
    pictures: 'goodsInstImgDTOList',
    videos: 'goodsInstVideoDTOList',
    files: 'goodsInstFileDTOList',
    targets: 'goodsInstOrientUserDTOList',
  },
  auction: {
    id: 'aucId',
    code: 'aucCode',
    channel: 'marketAucStatus',
    pictures: 'auctionImgDTOList',
    videos: 'auctionVideoDTOList',
    files: 'auctionFileDTOList',
    targets: 'orientUserDTOList',
  },
  purchase: {
    id: 'purId',
    code: 'purCode',
    channel: undefined,
    pictures: 'purchaseImgDTOList',
    videos: 'purchaseVideoDTOList',
    files: 'purchaseFileDTOList',
    targets: undefined,
  },
} as const

type PostingKeys = (typeof postingKeys)[LotKind]

/** Goods, trade, delivery and contract terms, as the endpoints name them. */
export const sections = ['Base', 'Deal', 'Trans', 'Con'] as const
export type Section = (typeof sections)[number]

const sectionRights = {
  listing: ['sale:commList', 'GoodsInst'],
  auction: ['sale:offerAuction', 'Auc'],
  purchase: ['buy:purchaseOnShelf', 'Purchase'],
} as const

/** A section's right is named after its endpoint: "sale:commList:saveGoodsInstDeal". */
export function sectionRight(kind: LotKind, verb: 'get' | 'save', section: Section) {
  const [module, record] = sectionRights[kind]
  return `${module}:${verb}${record}${section}` as InterfaceCode
}

export const submitRights = {
  listing: 'sale:commList:submitReview',
  auction: 'sale:offerAuction:submitAuction',
  purchase: 'buy:purchaseOnShelf:submitPurchase',
} as const

/** `expiryType`. A limited-time listing has a `deadline`, with the time of day. */
export const Expiry = {never: 1, afterDays: 2, onDate: 3, deadline: 4} as const
/** `signTypeLimitStatus`: who may sign up for an asset auction. */
export const SignUpLimit = {anyone: 1, persons: 2, enterprises: 3} as const
/** `acceptAddrType`. Nationwide counts as one place. */
export const Places = {one: 1, regions: 2} as const
/** `timeCode` of a bidding period or a deadline. */
export const TimeCode = {allowed: 1, refused: 2} as const
/** `feeType` of the catalogue. */
export const FeeType = {mall: 1, directPurchase: 2} as const

export const nationwide = {province: '全国', provinceCode: '00', city: '全国', cityCode: '0000'}

type Typed = number | string

/** The identifier of its kind; empty in the first save. */
export type PostingId = {instId?: Id; aucId?: Id; purId?: Id}

/** What a section tells of the whole posting. */
type PostingTraits = {
  marketInstStatus?: Code
  marketAucStatus?: Code
  assetAucStatus?: Code
  bidType?: Code
}

type PostingMedia = {
  [Key in PostingKeys['pictures' | 'videos' | 'files'] | 'descriptionImgDTOList']?: UploadFileItem[]
}

export type GoodsSection = PostingId &
  PostingTraits &
  PostingMedia & {
    psProjectName?: string
    catId?: Id | null
    catName?: string
    /** The category's path: joined by commas, but for an auction offer the JSON text of a list of texts. */
    catIds?: string | null
    goodsId?: Id | null
    goodsName?: string | null
    goodsDesc?: string
    description?: string
    /** JSON texts of one object each, attribute name to value: the catalogue's and the owner's own. */
    otherAttribute?: string
    userAttribute?: string
    /** The announcement of an asset auction. */
    aucAnnCustomFileUrl?: string
    aucAnnCustomFileName?: string
    aucAnnCustomFileObjectName?: string
    entId?: Id
    entName?: string
    /** 1 when an offer that was submitted before is being changed. */
    modifiedButton?: Code
  }

/** A member to whom a posting is restricted. */
export type TargetMember = UserFriend & {entId: Id; entName: string}

export type LadderRow = {overCount?: Typed; price?: Typed}

type Measured = PostingId & PostingTraits & {unitId?: Id; unitName?: string; taxPriceFlag?: Code}

/** The trade section of a listing or a purchase request. */
export type SpotSection = Measured & {
  /** The unit price, the start price of a limited-time listing, or the upper end of a price range. */
  instPrice?: Typed
  instPriceLow?: Typed
  instCount?: Typed
  instMincount?: Typed
  expiryType?: Code
  /** Days. */
  expiryTime?: Typed
  expiryDate?: string
  /** Of a limited-time listing: the bid step, and the extension in minutes. */
  bidLadder?: Typed
  delayTime?: Typed
  marketChangeStatus?: Code
  marketChangeLimitStatus?: Code
  marketChangeNum?: Typed
  goodsInstPriceSectionDTOList?: LadderRow[]
  goodsInstOrientUserDTOList?: TargetMember[]
}

/** The trade section of an auction offer, with a copy of its rule template. */
export type OfferSection = Measured &
  Partial<AucRuleTpl> & {
    /** The day, and the bidding period as times of that day; `beginTime` and `finishTime` join them. */
    aucDate?: string
    seasonStartdate?: string
    seasonEnddate?: string
    beginTime?: string
    finishTime?: string
    unitPrice?: Typed
    bidLadder?: Typed
    bidLadderSecond?: Typed
    bidLadderThird?: Typed
    aucTurnover?: Typed
    aucMiniturnover?: Typed
    protectPrice?: Typed
    signTypeLimitStatus?: Code
    orientUserDTOList?: TargetMember[]
  }

/** Its four codes are positions in the platform's code lists, from 1; 0 is no choice. */
export type DeliverySection = PostingId &
  PostingTraits & {
    deliveryType?: Code
    weightType?: Code
    distributionType?: Code
    receiptType?: Code
    remake?: string
    priceChangeStatus?: ''
    settlementType?: ''
    /** The region's names, its district's code, the text of a list of its three codes, and the street. */
    stockAddrStr?: string | null
    stockAddrId?: Id
    stockAddrIds?: string
    stockAddrDetail?: string
    province?: string
    city?: string
    area?: string
    provinceCode?: Id
    cityCode?: Id
    areaCode?: Id
    /** Of a purchase request. */
    acceptAddrType?: Code
    acceptAddrs?: Partial<AcceptedPlace & {purId: Id}>[]
  }

export type TermsSection = PostingId &
  PostingTraits & {
    paymentType?: Code
    bondType?: Code
    buyerDeposit?: Typed
    sellerDeposit?: Typed
    inspectGoodsRatio?: Typed
    inspectTicketRatio?: Typed
    sellerServiceFeeStatus?: Code
    bondDeductGoodsStatus?: Code
    paymentDate?: Typed
    deliverDate?: Typed
    inspectticketDate?: Typed
    advancePayTime?: Typed
    esignType?: Code
    penaltyRatio?: ''
    buyerDepositType?: Code
    buyerDepositDesc?: string
    deliveryType?: Code
    /** Only read, as are the two below. */
    receiptType?: Code
    projectNature?: string
    /** The platform's limit of the deadlines in days; 0 for none. */
    ticketLimitNum?: Typed
  }

export type CodeLabel = 'SETTLEMENT' | 'WEIGHING' | 'DISTRIBUTION' | 'INVOICE'
export type CodeGroup = {codeLabel: string; itemCodes?: {itemValue: string}[]}

export type MeteringUnit = {baseRuleMeteringId: Id; meterName: string}

/** The margin that the platform asks of a posting's owner, in percent and in yuan. */
export type DepositRate = {bondProportion?: Typed; bondQuota?: Typed}
