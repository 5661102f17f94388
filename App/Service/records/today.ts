// What a member has to attend to today.
import type {AuctionListItem, AuctionRun} from './auction'

export type TodayAuctionItem = AuctionListItem &
  AuctionRun & {
    aucTurnover: number
    /** The seller. */
    entId: number
    entName: string
    entLogo?: string
    projectName?: string
  }

/** The day's auctions in groups; the keys only order the groups. */
export type TodayAuctions = Record<string, TodayAuctionItem[] | undefined>

export type TodayBill = {
  driverCar: string
  billObjectionType: number | string
  billPlanCount: number
  billCount: number
  billTypeStr: string
}

/** A contract under which goods are due today. */
export type TodaySettItem = {
  conId: number
  conNo: string
  goodsName: string
  imgUrl?: string
  /** A `PlanStatus`. */
  confirmStatus?: number
  /** Delivered so far, of the contract's whole quantity. */
  currentCount: number | string
  contCount: number | string
  unitName: string
  billResDTOList?: TodayBill[]
}
