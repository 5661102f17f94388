import type {Lot, LotFile, LotMedia, Price, SpotOffer, SpotSummary} from './lot'
import type {OwnPosting} from './ownPosting'

export const PurchaseStatus = {draft: 1, published: 2, withdrawn: 3, soldOut: 4, unpaid: 5, closed: 6} as const

export type PurchaseRow = SpotSummary & Pick<Purchase, 'purId' | 'entName' | 'instCount' | 'instPriceLow'>

/** `province` and `city` are "全国" when any source is accepted. */
export type AcceptedPlace = {
  id: number
  province: string
  city: string
  area?: string
  addrDetail?: string
  stockAddrStr: string
  /** Of two, four and six digits. */
  provinceCode?: string
  cityCode?: string
  areaCode?: string
}

/** A buyer's published demand. */
export type Purchase = Lot &
  SpotOffer & {
    purId: number
    purCode: string
    /** The lower end of a price range, whose upper end is `instPrice`. At any other `bidType` it means nothing. */
    instPriceLow?: Price
    /** The sources from which the buyer collects, or the one place to which the seller delivers. */
    acceptAddrs?: AcceptedPlace[]
    purchaseImgDTOList?: LotMedia[]
    purchaseFileDTOList?: LotFile[]
  }

/** A request as its publisher sees it. `cancelNum` counts the orders on it that the publisher has cancelled. */
export type OwnPurchase = OwnPosting & {cancelNum: number}

/** So many cancelled orders take a request off the shelf. */
export const mostCancellations = 10

export const SupplyStatus = {open: 1, accepted: 2, cancelled: 3} as const

/** A seller's offer on a request with a price range. */
export type PurchaseSupply = {
  id: number
  supplyPrice: number
  supplyCount: number
  status: number
  statusStr: string
  gmtCreate: string
  entName: string
}
