import type {LiveFamily} from '@/Pages/Auctions/Live/useLiveLot'
import {awaitsMainAccount} from '@/Pages/Auctions/SignUp/signUpRules'
import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import type {AuctionDetail} from '@/Service/records/auction'
import {liveStatuses} from '@/Service/records/auction'
import {Config} from '@/State/Config'
import {getUserInfo} from '@/State/signedIn'
import {isUnion, seesBidPrices} from './rules'

export const auctionFamily: LiveFamily<AuctionDetail> = {
  load: aucId => byToken(Api.Auction.getAuctionDetailBuyer, Api.Anon.getAnnAuctionDetail)({aucId}),
  liveStatuses,
  history: ({aucId, aucType}, paging) => Api.Auction.auctionEndBidHistory({aucId, aucType}, paging),
  pageSize: 8,
  pushRules: auction => ({
    hidesPrices: !seesBidPrices(auction, getUserInfo(), Config.specialAccounts),
    ownClock: isUnion(auction),
  }),
  reloadsOn: (_, auction, age) => awaitsMainAccount(auction, getUserInfo(), age),
  messages: ({aucId}) => Api.Anon.getGroupUserMsg({groupId: aucId}),
}
