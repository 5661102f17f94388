// The live channel of an auction: it pushes on connecting, on every change, and when asked for a page.

import type {Socket} from 'socket.io'
import {liveStatuses} from '@/Service/records/auction'
import type {AucBidInfo, BidPaging} from '@/Service/records/bidding'
import {limitedChannelSuffix} from '@/Service/records/limitedSale'
import {Flag} from '@/Utils/codes'
import {clock} from '../core/clock'
import {onChannel} from '../core/push'
import {onWire} from '../core/wire'
import {onAuctionChange} from '../lots/auctionCourse'
import {biddings, type StoredAuction} from '../lots/auctions'
import {holderNumbered} from '../members/members'
import {liveInfo} from './bidViews'
import {watchersOf} from './watchers'

const firstPage = {page: 1, size: 8}

const channelOf = ({aucId, listing}: StoredAuction) => aucId + (listing ? limitedChannelSuffix : '')

function push(socket: Socket, auction: StoredAuction, paging: BidPaging, instead?: Partial<AucBidInfo>) {
  const viewer = holderNumbered(Number(socket.handshake.query.entId))
  socket.emit(`auc_bid_info_${channelOf(auction)}`, onWire({...liveInfo(auction, viewer, paging), ...instead}))
}

/** Pushes to everyone who follows the auction; `instead` overrides fields of the message. */
export function pushToAll(auction: StoredAuction, paging = firstPage, instead?: Partial<AucBidInfo>) {
  for (const socket of watchersOf(channelOf(auction))) push(socket, auction, paging, instead)
}

onAuctionChange(auction => {
  const ended = auction.listing && !liveStatuses.includes(auction.status)
  pushToAll(auction, firstPage, ended ? {pushRefDetailAPIDTO: {endRef: Flag.yes}} : undefined)
})

onChannel('sbid', (socket, query) => {
  const auction = biddings().find(lot => channelOf(lot) === query.aucId)
  if (!auction) return
  clock.settle()
  auction.crowdNum += 1
  socket.on('bidHis', (asked?: Partial<BidPaging>) =>
    push(socket, auction, {page: Number(asked?.page) || firstPage.page, size: Number(asked?.size) || firstPage.size}),
  )
})
