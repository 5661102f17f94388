// Every auction has its announcement, and once it has ended its result.
import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {hasResult} from '@/Service/records/auction'
import type {AuctionNotice} from '@/Service/records/auctionNotice'
import {timeText} from '../core/clock'
import {answerOpen, answerTwins} from '../core/handlers'
import {holds, pageOf} from '../core/paging'
import {documentUrl} from '../files/documents'
import {auctionById, auctions, auctionsFor, type StoredAuction} from '../lots/auctions'

export function noticeOf(
  {aucCode, goodsName, yard, aucTurnover, unitName}: StoredAuction,
  title: string,
): AuctionNotice {
  const fileUrl = documentUrl(title + aucCode)
  return {anncName: yard.city + goodsName + title, aucOrder: aucCode, aucTurnover, unitName, fileUrl}
}

answerTwins(Auction.getTrdAnnOuIdsPage, Anon.getTrdAnnPage, ({body, query, viewer}) => {
  const rows = auctionsFor(viewer)
    .filter(({aucCode}) => holds(body.aucOrder, aucCode))
    .sort((a, b) => b.beginsAt - a.beginsAt)
    .map(auction => ({...noticeOf(auction, '竞买公告'), beginTime: timeText(auction.beginsAt)}))
  return pageOf(rows, query)
})

answerTwins(Auction.getTrdResultAnnOuIdsPage, Anon.getTrdResultAnnPage, ({body, query, viewer}) => {
  const rows = auctionsFor(viewer)
    .filter(({status}) => hasResult(status))
    .filter(({aucCode}) => holds(body.aucCode, aucCode))
    .sort((a, b) => b.endsAt - a.endsAt)
    .map(auction => ({...noticeOf(auction, '结果公告'), aucDate: timeText(auction.endsAt)}))
  return pageOf(rows, query)
})

answerTwins(Anon.findTrdAnnByCodeNoAnon, Anon.findTrdAnnByAucId, ({body}) => {
  const auction = auctionById(body.aucId)
  return {fileUrl: auction.offer.written.aucAnnCustomFileUrl || noticeOf(auction, '竞买公告').fileUrl}
})

answerOpen(Anon.findTrdResultAnnById, ({body}) => {
  const auction = auctions.find(({aucId}) => aucId === Number(body.trdResultAnnouncementId))
  return auction && hasResult(auction.status) ? noticeOf(auction, '结果公告') : {}
})
