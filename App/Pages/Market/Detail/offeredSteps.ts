// Which buttons a lot's page shows. Its owner has none of them; who is `barred` lacks the right to each, and is told so.

import type {Viewer} from '@/Components/Lot/terms'
import {ListingStatus} from '@/Service/records/listing'
import {BidType} from '@/Service/records/lot'
import {PurchaseStatus} from '@/Service/records/purchase'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'

type Offer = {status: number; bidType: number; entId?: number}

/**
 * Buying needs both order rights, negotiating its own right and a negotiable lot. With status 4,
 * bidType 2 and no 'buy:web:fixedTrdOrder', negotiate is true, buy false, and so barred is false.
 */
export function listingSteps({status, bidType, entId}: Offer, viewer: Viewer, can: Can) {
  const open = !is(status, ListingStatus.closed) && !is(entId, viewer?.entId)
  const negotiate = open && is(bidType, BidType.negotiable) && can('buy:web:sendGoodsInstComm')
  const buy = open && can('buy:web:saveTrdOrder') && can('buy:web:fixedTrdOrder')
  return {negotiate, buy, barred: open && !negotiate && !buy}
}

/**
 * seeOffers does not count against `barred`, as looking at offers is not a right to act. A
 * price-range request whose viewer lacks a supply right therefore gives seeOffers and barred
 * together.
 */
export function purchaseSteps({status, bidType, entId}: Offer, viewer: Viewer, can: Can) {
  const open = !is(status, PurchaseStatus.soldOut) && !is(entId, viewer?.entId)
  const negotiate = open && is(bidType, BidType.negotiable) && can('sale:negoManager:trdPurchaseSellerComm')
  const supply = open && can('sale:web:purchaseFixedTrdOrder') && can('sale:web:purchaseSaveTrdOrder')
  return {
    negotiate,
    seeOffers: open && is(bidType, BidType.priceRange),
    supply,
    barred: open && !negotiate && !supply,
  }
}

/**
 * Has no `when` of its own; each page spreads it and adds the condition. The empty `run` fills the
 * action's shape while the button is disabled.
 */
export const barredStep = {text: '没有操作权限', disabled: true, run() {}}
