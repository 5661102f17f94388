/*
 * Each check asks `can` for one right; the market's letter has its own.
 */
import type {Can} from '@/State/signedIn'

export const mayOpenSignUp = (can: Can) => can('buy:myBid:getBuyerSignDetail')

export const mayOpenLetter = (can: Can) => can('buy:myBid:getAucConfirmInfo')

export const mayOpenMarketLetter = (can: Can) => can('buy:auctionDirectPurchase:getAucConfirmInfo')
