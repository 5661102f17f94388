import type {Lot, LotFile, LotMedia, SpotOffer, SpotSummary} from './lot'

export const ListingStatus = {onSale: 4, offSale: 6, closed: 7} as const

export type ListingRow = SpotSummary & {instId: number}

/** A lot that a seller has listed at a unit price. */
export type GoodsInst = Lot &
  SpotOffer & {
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
