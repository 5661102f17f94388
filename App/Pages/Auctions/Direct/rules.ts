// In what a bidding lot of the direct-purchase market differs from one of the auction centre.

import {maySubscribe} from '@/Components/Lot/rights'
import {type AuctionDetail, AuctionStatus, hasResult} from '@/Service/records/auction'
import type {Price} from '@/Service/records/lot'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import {is, nameOf} from '@/Utils/codes'
import {mayOfferPrice} from '../Detail/rights'
import {openStatuses} from '../Detail/rules'

/** What the bottom bar shows. */
export const marketSteps = (auction: AuctionDetail, user: UserInfo | null, can: Can) => ({
  subscribe: maySubscribe(can),
  /** With where the sign-up stands. */
  notice: is(auction.status, ...openStatuses),
  bid: mayOfferPrice(auction, user, can),
})

/** What the band under the pictures says; `top` is the price of the first bid. */
export function bandOf({status, unitPrice, winnerPrice, finishTime}: AuctionDetail, top?: Price) {
  const ended = {word: '已结束', time: finishTime}
  switch (nameOf(status, AuctionStatus)) {
    case 'notStarted':
      return {label: '单价', price: unitPrice}
    case 'bidding':
      return {label: '当前价', price: top ?? unitPrice}
    case 'closing':
      return {label: '起始价', price: unitPrice, word: '竞价结果生成中'}
    case 'dealt':
      return {label: '成交价', price: winnerPrice, ...ended}
    case 'unsold':
      return {label: '起始价', price: unitPrice, ...ended, word: '流拍'}
    default:
      return {label: '起始价', price: unitPrice, ...(hasResult(status) && ended)}
  }
}
