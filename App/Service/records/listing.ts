import type {BuyerFee, Lot, LotFile, LotMedia, SpotOffer, SpotSummary} from './lot'

/** `inReview` and `rejected`: by the main account. `unpaid`: the deposit of a limited-time listing. */
export const ListingStatus = {
  draft: 1,
  inReview: 2,
  onSale: 4,
  rejected: 5,
  offSale: 6,
  closed: 7,
  unpaid: 9,
  ended: 10,
} as const

export type ListingRow = SpotSummary & BuyerFee & {instId: number}

/** A lot that a seller has listed at a unit price. */
export type GoodsInst = Lot &
  SpotOffer &
  BuyerFee & {
    instId: number
    instCode: string
    /** 随行就市: 1 when the seller may change the contract's price with the market. */
    marketChangeStatus: number
    /** 1 when that change stays within `marketChangeNum` percent. */
    marketChangeLimitStatus: number
    marketChangeNum: number
    goodsInstImgDTOList?: LotMedia[]
    goodsInstVideoDTOList?: LotMedia[]
    goodsInstFileDTOList?: LotFile[]
  }
