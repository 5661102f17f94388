import type {LiveFamily} from '@/Pages/Auctions/Live/useLiveLot'
import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import {type LimitedSale, limitedChannelSuffix} from '@/Service/records/limitedSale'
import {getUserInfo} from '@/State/signedIn'
import {openStatuses} from '../Detail/rules'
import {isOutdatedBy} from './rules'

export const limitedFamily: LiveFamily<LimitedSale> = {
  load: id => byToken(Api.GoodsInStock.getInstAucDetail, Api.Anon.getInstAucDetail)(id),
  liveStatuses: openStatuses,
  history: ({aucId, aucType}, paging) => Api.Auction.instEndBidHistory({aucId, aucType}, paging),
  pageSize: 8,
  channelSuffix: limitedChannelSuffix,
  reloadsOn: (push, sale) => isOutdatedBy(push, sale, getUserInfo()),
}
