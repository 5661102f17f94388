// Which buttons a lot's page shows. Its owner has none of them.

import type {Viewer} from '@/Components/Lot/terms'
import {ListingStatus} from '@/Service/records/listing'
import {BidType} from '@/Service/records/lot'
import {PurchaseStatus} from '@/Service/records/purchase'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'

type Offer = {status: number; bidType: number; entId?: number}

export function listingSteps({status, bidType, entId}: Offer, viewer: Viewer, can: Can) {
  const open = !is(status, ListingStatus.closed) && !is(entId, viewer?.entId)
  return {
    negotiate: open && is(bidType, BidType.negotiable) && can('buy:web:sendGoodsInstComm'),
    buy: open && can('buy:web:saveTrdOrder') && can('buy:web:fixedTrdOrder'),
  }
}

export function purchaseSteps({status, bidType, entId}: Offer, viewer: Viewer, can: Can) {
  const open = !is(status, PurchaseStatus.soldOut) && !is(entId, viewer?.entId)
  return {
    negotiate: open && is(bidType, BidType.negotiable) && can('sale:negoManager:trdPurchaseSellerComm'),
    seeOffers: open && is(bidType, BidType.priceRange),
    supply: open && can('sale:web:purchaseFixedTrdOrder') && can('sale:web:purchaseSaveTrdOrder'),
  }
}
