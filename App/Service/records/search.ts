import type {AuctionListItem, AuctionRun} from './auction'
import type {ListingRow} from './listing'
import type {LotSummary, Price} from './lot'
import type {PurchaseRow} from './purchase'

/** A lot of any kind, as the search finds it. Beside its own fields it has those that its kind's card reads. */
export type BizInfoItem = LotSummary &
  Partial<ListingRow & PurchaseRow & AuctionListItem & AuctionRun> & {
    bizType: number
    bizId: number
    catName: string
    count: number
    price: Price
  }

/** Without a text the answer is the feed of goods for sale. */
export type BizInfoFilter = {mixStr?: string}

export type HotCategory = {catName: string}
