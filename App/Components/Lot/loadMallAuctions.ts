import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import {AuctionStatus} from '@/Service/records/auction'
import {type Id, numbered, type PageAt} from '@/Service/records/common'
import {Channel} from '@/Service/records/lot'

const {notStarted, bidding, unsold, dealt} = AuctionStatus
const status = [notStarted, bidding, unsold, dealt].join()

/** A page of the auctions that the home page and the shops show: neither paused ones nor those being closed. */
export const loadMallAuctions = (filter: {assetAucStatus?: number; entId?: Id}, at: PageAt) =>
  byToken(Api.Auction.getAuctionMobileList, Api.Anon.getAuctionCenterList)(
    {...filter, status, marketAucStatus: Channel.mall},
    numbered(at),
  )
