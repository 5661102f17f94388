import {Anon} from '@/Service/endpoints/Anon'
import {answerOpen, answerTwins} from '../core/handlers'
import {documentUrl} from '../files/documents'
import {auctionById} from '../lots/auctions'
import {hasResult} from './bidViews'

answerTwins(Anon.findTrdAnnByCodeNoAnon, Anon.findTrdAnnByAucId, ({body}) => ({
  fileUrl: documentUrl(`竞买公告${auctionById(body.aucId).aucCode}`),
}))

answerOpen(Anon.findTrdResultAnnById, ({body: {trdResultAnnouncementId}}) => {
  const auction = trdResultAnnouncementId ? auctionById(trdResultAnnouncementId) : undefined
  return auction && hasResult(auction) ? {fileUrl: documentUrl(`结果公告${auction.aucCode}`)} : {}
})
