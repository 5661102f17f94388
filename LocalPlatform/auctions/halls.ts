// An asset auction as its seller watches it, and as the asset's owner does, who has a token in the place of a login.

import {Auction} from '@/Service/endpoints/Auction'
import {AuctionOf} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {behindDynamicCode} from '../confirmations/dynamicCodes'
import {answer, answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {auctionById, isShownTo, type StoredAuction, signedUpFor} from '../lots/auctions'
import {auctionDetail} from '../lots/auctionViews'
import {owns} from '../lots/lot'
import {enterprise, type Member} from '../members/members'
import {hallTokens} from '../signUps/hallEntry'
import {bidPage, pagingOf} from './bidViews'

function hallDetail(auction: StoredAuction, seller: Member) {
  if (!isShownTo(seller, auction) || auction.assetAucStatus !== AuctionOf.asset) refuse('该竞价没有拍卖大厅')
  return {...auctionDetail(auction, seller), signNum: signedUpFor(auction.aucId).length}
}

/** The owner sees what the seller does. */
function admittedTo({aucId, token}: {aucId: Id; token: string}) {
  const auction = auctionById(aucId)
  if (hallTokens.get(token) !== auction.aucId) refuse('身份验证已失效，请重新验证')
  return [auction, enterprise(auction.entId)] as const
}

answer(Auction.getAssetAuction, ({id, member}) => {
  const auction = auctionById(id)
  if (!owns(member, auction)) refuse('没有操作权限', {resCode: 403})
  return behindDynamicCode(member, () => hallDetail(auction, member))
})

answerOpen(Auction.getAssetAuctionVbg, ({body, viewer}) => {
  const admitted = admittedTo(body)
  return behindDynamicCode(viewer, () => hallDetail(...admitted))
})

answerOpen(Auction.auctionEndBidHistoryVbg, ({body, query}) => bidPage(...admittedTo(body), pagingOf(query)))
