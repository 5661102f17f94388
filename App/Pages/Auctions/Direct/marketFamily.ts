/*
 * Reuses `auctionFamily` for market lots, with only the open statuses live and its push rules and
 * messages cleared.
 */
import type {LiveFamily} from '@/Pages/Auctions/Live/useLiveLot'
import type {AuctionDetail} from '@/Service/records/auction'
import {auctionFamily} from '../Detail/auctionFamily'
import {openStatuses} from '../Detail/rules'

export const marketFamily: LiveFamily<AuctionDetail> = {
  ...auctionFamily,
  liveStatuses: openStatuses,
  pushRules: undefined,
  messages: undefined,
}
