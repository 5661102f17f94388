// What an auctioneer does: speak to the room, pause the bidding, and start it again.

import {AuctionStatus} from '@/Service/records/auction'
import {type AuctioneerMessage, Pause} from '@/Service/records/bidding'
import {clock, minute} from '../core/clock'
import {offer} from '../core/dev'
import {refuse} from '../core/refuse'
import {lookup, table} from '../core/store'
import {auctionChanged} from '../lots/auctionCourse'
import {anyLiveAuction, auctionById, type StoredAuction} from '../lots/auctions'
import {auc} from '../lots/seed/auctions'
import {watchersOf} from './watchers'

export const messages = table<AuctioneerMessage & {aucId: number}>()

/** When an auction will go from bidding to paused, or back. */
const announced = lookup<StoredAuction, number>()

export function sayAsAuctioneer(aucId: number, text: string) {
  const msgTimeStamp = clock.now()
  messages.push({aucId, msgText: text, msgTimeStamp})
  for (const socket of watchersOf(aucId)) socket.emit('aucMessage', {remarkMsg: text, msgTimeStamp})
}

function announce(aucId: number, from: number, after: number) {
  const auction = auctionById(aucId)
  if (auction.status !== from) refuse('当前状态不可操作')
  announced.set(auction, clock.now() + after)
  if (after > 0) auctionChanged(auction)
  clock.settle()
}

export const pauseAuction = (aucId: number, after = 0) => announce(aucId, AuctionStatus.bidding, after)
export const resumeAuction = (aucId: number, after = 0) => announce(aucId, AuctionStatus.paused, after)

clock.follow(() => {
  for (const [auction, at] of announced) {
    if (clock.now() < at) continue
    announced.delete(auction)
    if (auction.status === AuctionStatus.bidding) {
      Object.assign(auction, {status: AuctionStatus.paused, pausedAt: at})
    } else if (auction.status === AuctionStatus.paused) {
      const endsAt = auction.endsAt + at - (auction.pausedAt ?? at)
      Object.assign(auction, {status: AuctionStatus.bidding, pausedAt: undefined, endsAt})
    }
    auctionChanged(auction)
  }
})

export function pauseInfo(auction: StoredAuction) {
  const at = announced.get(auction)
  const paused = auction.status === AuctionStatus.paused
  if (at === undefined || !(paused || auction.status === AuctionStatus.bidding)) {
    return {pauseStatus: paused ? Pause.begun : Pause.over, toChangeTime: 0}
  }
  return {pauseStatus: paused ? Pause.restartAnnounced : Pause.announced, toChangeTime: at - clock.now()}
}

export function seedAuctioneer() {
  const {aucId, beginsAt} = auctionById(auc.asset)
  const opening = ['各位竞买人好，本场拍卖现在开始。', '标的以现状为准，加价幅度不低于1000元，请踊跃出价。']
  for (const [index, msgText] of opening.entries())
    messages.push({aucId, msgText, msgTimeStamp: beginsAt + index * minute})
}

offer('Auctions', 'Act as the auctioneer', {
  ...anyLiveAuction,
  inputs: {message: '还有没有更高的出价？'},
  buttons: {
    Say: ({aucId}, {message}) => sayAsAuctioneer(aucId, message),
    'Pause in 10 s': ({aucId}) => pauseAuction(aucId, 10_000),
    'Resume in 10 s': ({aucId}) => resumeAuction(aucId, 10_000),
  },
})
