import {type AuctionDetail, AuctionStatus} from '@/Service/records/auction'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {isSignedUp, mayBid} from './rules'

export const mayOfferPrice = (auction: AuctionDetail, user: UserInfo | null, can: Can) =>
  user !== null && mayBid(auction) && can('buy:web:aucBidBid')

/** Whether it has been won is read in the member's sign-up. */
export const mayReadOutcome = (auction: AuctionDetail, can: Can) =>
  is(auction.status, AuctionStatus.dealt) && isSignedUp(auction) && can('buy:myBid:getBuyerSignDetail')
