import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {answer, answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {auctionById} from '../lots/auctions'
import './assetUnion'
import {messages} from './auctioneer'
import {isHeldByUnion, placeBid} from './bidding'
import {bidPage} from './bidViews'
import './channel'
import './rivals'

answer(
  Auction.aucBid,
  ({body, member}) => {
    const auction = auctionById(body.aucId)
    if (isHeldByUnion(auction)) refuse('该标的须通过资产联盟出价')
    placeBid(auction, member.entId, body.price)
    return {result: true}
  },
  {right: 'buy:web:aucBidBid'},
)

answerOpen(Auction.auctionEndBidHistory, ({body, query, viewer}) =>
  bidPage(auctionById(body.aucId), viewer, {
    page: Number(query.get('page')) || 1,
    size: Number(query.get('size')) || 8,
  }),
)

answer(Auction.queryServerTransmitTime, () => ({result: true}))

answerOpen(Anon.getGroupUserMsg, ({body}) => messages.filter(({aucId}) => aucId === Number(body.groupId)))
