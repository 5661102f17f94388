import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {answer, answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {auctionById} from '../lots/auctions'
import './assetUnion'
import {messages} from './auctioneer'
import {isHeldByUnion, placeBid} from './bidding'
import {bidPage, pagingOf} from './bidViews'
import './channel'
import './rivals'

answer(
  Auction.aucBid,
  ({body, member}) => {
    const auction = auctionById(body.aucId)
    if (auction.listing) refuse('竞价不存在')
    if (isHeldByUnion(auction)) refuse('该标的须通过资产联盟出价')
    placeBid(auction, member.entId, body.price)
    return {result: true}
  },
  {right: 'buy:web:aucBidBid'},
)

answerOpen([Auction.auctionEndBidHistory, Auction.instEndBidHistory], ({body, query, viewer}) =>
  bidPage(auctionById(body.aucId), viewer, pagingOf(query)),
)

answer(Auction.queryServerTransmitTime, () => ({result: true}))

answerOpen(Anon.getGroupUserMsg, ({body}) => messages.filter(({aucId}) => aucId === Number(body.groupId)))
