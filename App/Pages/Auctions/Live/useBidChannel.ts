import {useEffect, useEffectEvent, useRef} from 'react'
import {type Channel, openChannel} from '@/Service/openChannel'
import type {AucBidInfo, AuctioneerMessage, BidPaging, PushedMessage} from '@/Service/records/bidding'
import type {Id} from '@/Service/records/common'

type Options = {
  /** Numbers the connections: another number opens a new one, and 0 none. */
  connection: number
  /** The lot, as the channel names it. */
  aucId?: Id
  /** The viewer's enterprise; a guest has none. */
  entId?: number
  onPush: (push: AucBidInfo) => void
  onRefresh: () => void
  onMessage: (message: AuctioneerMessage) => void
  /** The first time too. Whatever was said before did not come over the channel. */
  onConnect: () => void
}

/** Holds a lot's channel open, and keeps empty messages from its caller. Gives the way to ask it for a page of bids. */
export function useBidChannel({connection, aucId, entId, onPush, onRefresh, onMessage, onConnect}: Options) {
  const channel = useRef<Channel>(undefined)
  const pushed = useEffectEvent((push?: AucBidInfo) => push && Object.keys(push).length > 0 && onPush(push))
  const refreshData = useEffectEvent((wanted: unknown) => wanted && onRefresh())
  const aucMessage = useEffectEvent(
    (said?: PushedMessage) => said?.remarkMsg && onMessage({msgText: said.remarkMsg, msgTimeStamp: said.msgTimeStamp}),
  )
  const connect = useEffectEvent(onConnect)

  useEffect(() => {
    if (!connection || aucId === undefined) return
    const lotEvent = `auc_bid_info_${aucId}`
    const events = {[lotEvent]: pushed, refreshData, aucMessage, connect}
    channel.current = openChannel({type: 'sbid', aucId, entId: entId || -1}, events)
    return channel.current.close
  }, [connection, aucId, entId])

  return (paging: BidPaging) => channel.current?.emit('bidHis', {aucId, ...paging})
}
