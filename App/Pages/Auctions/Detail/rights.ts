import type {AuctionDetail} from '@/Service/records/auction'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import {mayBid} from './rules'

export const mayOfferPrice = (auction: AuctionDetail, user: UserInfo | null, can: Can) =>
  user !== null && mayBid(auction) && can('buy:web:aucBidBid')
