import type {Code} from '@/Utils/codes'
import type {Id} from './common'

/** How the winners are found: by price, by the seller, or by both in either order. */
export const DealType = {matched: 1, chosen: 2, matchedThenChosen: 3, chosenThenMatched: 4} as const
export const ActionType = {rising: 1, falling: 2} as const
/** `bidCountStatus` */
export const BidCount = {limited: 1, unlimited: 2} as const
/** The editor's `isNew`. */
export const Editing = {create: 1, change: 2} as const
/** What others see of a bid. */
export const Display = {bidder: '1', bidderNumber: '2', price: '3', count: '4', total: '5'} as const

export const dealTypeTexts = {
  [DealType.matched]: '撮合成交',
  [DealType.chosen]: '选择成交',
  [DealType.matchedThenChosen]: '先撮合后选择',
  [DealType.chosenThenMatched]: '先选择后撮合',
}

/** A named set of rules for auction offers. */
export type AucRuleTpl = {
  /** Empty in a new one. */
  aucRuleTplId: Id
  name: string
  aucType: Code
  bidPolicy: Code
  actionType: Code
  /** 1 when the offer has a reserve price. */
  protectStatus: Code
  bidCountStatus: Code
  bidCount: Code
  /** With status 1 a late bid extends the end by `delayTime` minutes, `delayCount` times at most. */
  delayStatus: Code
  delayCount: Code
  delayTime: Code
  dealType: Code
  /** With status 1 all winners deal at one price, a `DealPrice`. */
  choosePriceStatus: Code
  choosePriceType: Code
  /** `Display` codes joined by commas: for the bid records, during bidding, and in the published result. */
  bidRecordDisplay: string
  bidingDisplay: string
  resultDisplay: string
  /** 1 for the first of the member's templates. */
  defaultStatus: Code
}

export type TemplateEntry = Pick<AucRuleTpl, 'aucRuleTplId' | 'name'>
