import {AuctionStatus} from '@/Service/records/auction'
import type {AucBidInfo, BidPushInfoDetail} from '@/Service/records/bidding'
import type {LimitedSale} from '@/Service/records/limitedSale'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import {is, isYes} from '@/Utils/codes'
import {openStatuses} from '../Detail/rules'

/** The sale has ended, or the viewer's sign-up has just taken effect. */
export function isOutdatedBy({pushRefDetailAPIDTO: told}: AucBidInfo, sale: LimitedSale, user: UserInfo | null) {
  return isYes(told?.endRef) || (user !== null && !sale.auctionSignDTO && is(told?.signRef, user.userId))
}

export const isOpen = ({status}: LimitedSale) => is(status, ...openStatuses)

export const hasSignedUp = ({auctionSignDTO}: LimitedSale) => Boolean(auctionSignDTO?.signId)

/** Whether "出价" shows. A guest's leads to the login, also before the start. */
export function offersBid(sale: LimitedSale, user: UserInfo | null, can: Can) {
  if (!user) return isOpen(sale)
  return (
    is(sale.status, AuctionStatus.bidding) &&
    !is(sale.entId, user.entId) &&
    can('buy:web:goodsInstAucPurchaseSignAndBid') &&
    can('sale:web:purchaseFixedTrdOrder') &&
    (!hasSignedUp(sale) || can('buy:myBid:getBuyerSignDetail'))
  )
}

/** What the bottom bar says while no bids are taken, or none from this account. */
export function standstillOf(sale: LimitedSale, user: UserInfo | null, can: Can) {
  if (is(sale.status, AuctionStatus.notStarted)) return '未开始'
  if (!isOpen(sale)) return '已结束'
  return is(sale.entId, user?.entId) || offersBid(sale, user, can) ? undefined : '没有操作权限'
}

/** A sale goes to its highest bid. */
export const hasWon = ({status}: LimitedSale, rows: BidPushInfoDetail[]) =>
  is(status, AuctionStatus.dealt) && rows.some(({self, ahead}) => self && ahead)

export const outMarkOf = (sale: LimitedSale) => (isOpen(sale) ? '出局' : '/')
