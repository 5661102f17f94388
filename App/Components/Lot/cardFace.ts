// What a lot's card says and opens.

import {type AuctionListItem, AuctionOf, AuctionStatus} from '@/Service/records/auction'
import type {ListingRow} from '@/Service/records/listing'
import {BidType, isUsedUp, type LotKind, type Price} from '@/Service/records/lot'
import type {PurchaseRow} from '@/Service/records/purchase'
import type {Destination} from '@/State/navigator'
import {byCode, is, nameOf} from '@/Utils/codes'
import {timestamp2day, withoutYear} from '@/Utils/dates'
import {phrase, shown, withUnit} from '@/Utils/words'
import {lowestPrice} from './terms'

/** A row of any list of lots. Search results carry `bizId` and `price` in place of the lot's own. */
export type CardLot = Partial<ListingRow & PurchaseRow & AuctionListItem & {bizId: number; price: Price}>

/**
 * Set for auctions alone; listings and purchase requests leave it undefined.
 */
export type Ribbon = 'bidding' | 'notStarted' | 'paused' | 'ended'

/**
 * Fields that do not apply to a kind stay undefined, so a reader must allow for their absence.
 */
type CardFace = {
  opens: Destination
  price?: Price
  /** Of a request with a price range: its lower end. */
  from?: Price
  /** The last line, piece by piece. */
  facts: string[]
  soldOut?: boolean
  ribbon?: Ribbon
  timeLine?: string
  /** The auction's result is being made. */
  closing?: boolean
  owner?: string
}

const shortNames = ['内蒙古', '广西', '西藏', '宁夏', '新疆']

/**
 * Matches by inclusion, so "广西壮族自治区" becomes "广西", while "河北省" matches no short name and comes
 * back whole.
 */
export const shortProvince = (province = '') => shortNames.find(name => province.includes(name)) ?? province

/**
 * Statuses left out here, such as closing, fall back to `ended` in `cardFace`.
 */
const ribbons: Record<number, Ribbon> = {
  [AuctionStatus.bidding]: 'bidding',
  [AuctionStatus.notStarted]: 'notStarted',
  [AuctionStatus.paused]: 'paused',
}

/** "今日09:30" or "明日09:30"; nothing for another day. `today` reads "2026-03-05". */
export function nearTime(time: string | undefined, today: string) {
  // Both dates are cut to the day and parsed as UTC midnights, so their difference is whole days:
  // 0 picks "今日", 1 picks "明日", and 2 or a past day finds no entry.
  const day = ['今日', '明日'][timestamp2day(Date.parse(time?.slice(0, 10) ?? '') - Date.parse(today))]
  // Characters 11 to 16 of "2026-03-02 16:30:00" are "16:30".
  return day && day + time?.slice(11, 16)
}

/** "预计今日16:30结束", and for a later day its date in the place of "今日" or "明日". */
export const expectedEnd = (time: string | undefined, today: string) =>
  phrase('预计', nearTime(time, today) ?? withoutYear(time)?.slice(0, 11), '结束')

function timeLine({status, beginTime, finishTime}: CardLot, today: string) {
  switch (nameOf(status, AuctionStatus)) {
    case 'bidding':
      return phrase('时间：', expectedEnd(finishTime, today))
    case 'notStarted': {
      const start = nearTime(beginTime, today)
      // Without a near day the start stays vague, whereas a running auction's end falls back to
      // its date through `expectedEnd`.
      return start ? `时间：预计${start}开始` : '时间：即将开始'
    }
    case 'paused':
      return ''
    case 'closing':
      return '竞拍结果生成中'
    // Any other status shows the full finish time, as 9 does with "时间：2026-03-02 16:30:00".
    default:
      return `时间：${shown(finishTime)}`
  }
}

export function cardFace(kind: LotKind, lot: CardLot, today: string): CardFace {
  const quantity = (count?: number) => withUnit(count, lot.unitName)
  // An empty list rather than an empty text, so that a lot without a province adds no blank piece
  // to the facts.
  const place = lot.province ? [shortProvince(lot.province)] : []
  const nothingLeft = isUsedUp(lot)
  switch (kind) {
    case 'listing':
      return {
        opens: {
          name: is(lot.bidType, BidType.limitedTime) ? 'LimitDetails' : 'TradingDetails',
          params: {id: (lot.instId || lot.bizId)!},
        },
        price: lot.instPrice || lot.price,
        facts: [phrase(quantity(lot.instMincount), '起订'), ...place],
        soldOut: nothingLeft,
      }
    case 'purchase':
      // The whole count wins over the minimum: 500 with a minimum of 20 gives "500吨". A
      // price-range request is not marked sold out even when nothing is left, and `lowestPrice`
      // gives `from` only to such requests with a visible price.
      return {
        opens: {name: 'AskBuyDetails', params: {instId: (lot.purId || lot.bizId)!}},
        price: lot.instPrice || lot.price,
        from: lowestPrice(lot),
        facts: [quantity(lot.instCount ?? lot.instMincount)],
        soldOut: nothingLeft && !is(lot.bidType, BidType.priceRange),
        owner: lot.entName,
      }
    case 'auction': {
      // An asset auction names no minimum quantity, so its facts begin with the number of
      // onlookers, which reads 0 when absent.
      const least = is(lot.assetAucStatus, AuctionOf.asset) ? [] : [phrase(quantity(lot.aucMiniturnover), '起订')]
      return {
        opens: {name: 'AuctionCenterDetails', params: {id: (lot.aucId || lot.bizId)!}},
        price: lot.unitPrice || lot.price,
        facts: [...least, `${lot.crowdNum || 0}人围观`, ...place],
        ribbon: byCode(lot.status, ribbons) ?? 'ended',
        timeLine: timeLine(lot, today),
        closing: is(lot.status, AuctionStatus.closing),
      }
    }
  }
}
