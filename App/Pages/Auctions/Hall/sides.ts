// In what the seller's hall and the owner's differ.

import {withDynamicCode} from '@/Components/Confirm/withDynamicCode'
import type {LiveFamily} from '@/Pages/Auctions/Live/useLiveLot'
import {Api} from '@/Service/Api'
import {type AuctionDetail, liveStatuses} from '@/Service/records/auction'
import {Storage} from '@/State/Storage'
import {auctionFamily} from '../Detail/auctionFamily'
import {bringsTimeLeft} from './hallTerms'

export type HallSide = LiveFamily<AuctionDetail> & {watchersWord: string}

const hall = {
  liveStatuses,
  pageSize: 10_000,
  pushRules: () => ({allBids: true}),
  reloadsOn: (push, auction) => !bringsTimeLeft(push, auction),
  messages: auctionFamily.messages,
} satisfies Partial<HallSide>

export const sellerHall: HallSide = {
  ...hall,
  load: aucId => withDynamicCode(() => Api.Auction.getAssetAuction({aucId})),
  history: auctionFamily.history,
  watchersWord: '人围观',
}

/** From the owner's face check, in the place of a login. */
const hallToken = async () => (await Storage.get<string>('hallToken')) ?? ''

export const ownerHall: HallSide = {
  ...hall,
  load: aucId => withDynamicCode(async () => Api.Auction.getAssetAuctionVbg({aucId, token: await hallToken()})),
  history: async ({aucId, aucType}, paging) =>
    Api.Auction.auctionEndBidHistoryVbg({aucId, aucType, token: await hallToken()}, paging),
  watchersWord: '次围观',
}
