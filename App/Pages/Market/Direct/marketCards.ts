// What a card of the direct-purchase market says and opens.

import {expectedEnd, nearTime} from '@/Components/Lot/cardFace'
import {type AuctionListItem, AuctionStatus, hasResult} from '@/Service/records/auction'
import type {ListingRow} from '@/Service/records/listing'
import type {Price} from '@/Service/records/lot'
import type {Destination} from '@/State/navigator'
import type {Tone} from '@/Theme/Colors'
import {nameOf} from '@/Utils/codes'
import {phrase, shown, withUnit} from '@/Utils/words'

export type MarketLot = AuctionListItem | ListingRow

type Strip = {text: string; tone: Tone}

export type MarketFace = {
  opens: Destination
  price?: Price
  /**
   * Empty for a bidding lot that has no unit.
   */
  least: string
  taxPriceFlag?: number
  /** Of a bidding lot. */
  strip?: Strip
  watchers?: string
}

/** `today` reads "2026-03-05". */
function stripOf({status, beginTime, finishTime}: AuctionListItem, today: string): Strip {
  // The status arrives as a code and is compared by its name in AuctionStatus; a code with neither
  // of the two names ends in the grey default.
  switch (nameOf(status, AuctionStatus)) {
    case 'bidding':
      return {text: expectedEnd(finishTime, today), tone: 'red'}
    case 'notStarted':
      // When nearTime finds nothing close, the phrase comes out empty and `||` takes the full
      // time. Seen on 2026-03-05, a start at 2026-03-06 00:10:00 reads 明日00:10开始, but 2026-03-07
      // 09:00:00 is shown whole.
      return {text: phrase(nearTime(beginTime, today), '开始') || shown(beginTime), tone: 'green'}
    default:
      // An auction that is over but has no result yet gets the waiting text instead of its finish
      // time.
      return {text: hasResult(status) ? shown(finishTime) : '竞拍结果生成中', tone: 'gray'}
  }
}

/**
 * A count of 5 with the unit 吨 gives 起订量：5吨.
 */
const leastOf = (count: number, unitName: string) => phrase('起订量：', withUnit(count, unitName))

/**
 * Leaves `strip` and `watchers` unset, as a listing has neither an auction time nor a crowd. The
 * lot's own `instPrice` goes before `price`, which steps in when the first is missing.
 */
export const fixedFace = (lot: ListingRow & {price?: Price}): MarketFace => ({
  opens: {name: 'SuperMarketInstDetail', params: {id: lot.instId}},
  price: lot.instPrice || lot.price,
  least: leastOf(lot.instMincount, lot.unitName),
  taxPriceFlag: lot.taxPriceFlag,
})

/** What has no unit is sold whole. */
export const biddingFace = (lot: AuctionListItem, today: string): MarketFace => ({
  opens: {name: 'SuperMarketAucDetail', params: {id: lot.aucId}},
  price: lot.unitPrice,
  least: lot.unitName ? leastOf(lot.aucMiniturnover, lot.unitName) : '',
  taxPriceFlag: lot.unitName ? lot.taxPriceFlag : undefined,
  strip: stripOf(lot, today),
  watchers: `${lot.crowdNum || 0}次围观`,
})
