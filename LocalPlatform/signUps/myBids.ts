// A buyer's own sign-ups: views of the auctions' sign-ups and bids.
import {Auction} from '@/Service/endpoints/Auction'
import {AuctionStatus, OfferStatus, SignStatus} from '@/Service/records/auction'
import type {BuyerSign, BuyerSignDetail} from '@/Service/records/buyerSign'
import {roundTo} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {holds, pageOf, within} from '../core/paging'
import {found} from '../core/refuse'
import {documentUrl} from '../files/documents'
import {confirmationLetter} from '../files/letters'
import {hasWon} from '../lots/auctionCourse'
import {auctionById, auctions, bidsOn, type StoredSign, signs} from '../lots/auctions'
import {auctionDetail} from '../lots/auctionViews'
import type {Member} from '../members/members'
import {auctionDeals} from '../trade/deals'
import {signCodeOf, signUpAmounts} from './signUps'

/** In the order of the tabs. */
const standings = {
  all: {status: 0, statusStr: '全部'},
  toCome: {status: 1, statusStr: '即将开始'},
  bidding: {status: 2, statusStr: '秒杀中'},
  won: {status: 3, statusStr: '已中标'},
  lost: {status: 6, statusStr: '未中标'},
}

/** Listed among the lost ones. */
const withdrawn = {status: 6, statusStr: '已撤回'}

/** An auction whose result is still being made counts as bidding. */
function standingOf({aucId, entId}: StoredSign) {
  const auction = auctionById(aucId)
  // Comes first because these auctions have no result to share out: whatever the enterprise bid,
  // it is shown as withdrawn.
  if (auction.status === OfferStatus.withdrawn || auction.status === OfferStatus.takenOff) return withdrawn
  if (auction.status === AuctionStatus.notStarted) return standings.toCome
  if (auction.status === AuctionStatus.unsold) return standings.lost
  // Works by elimination: any status not named in this function counts as bidding, and so would
  // one added later.
  if (auction.status !== AuctionStatus.dealt) return standings.bidding
  // A dealt auction does not say who won, so two sign-ups for the same one can differ here.
  return hasWon(auction, entId) ? standings.won : standings.lost
}

/**
 * Zero and an empty text both mean no filter, which is why the tab for all carries 0. Status 6
 * finds the lost and the withdrawn ones, as both carry that number.
 */
const isUnder = (status: number | '', sign: StoredSign) => !status || standingOf(sign).status === Number(status)

/** The paid ones, newest first. */
const signsOf = (member: Member, channel: number) =>
  signs
    .filter(({entId, status}) => entId === member.entId && status === SignStatus.signedUp)
    .filter(({aucId}) => auctions.some(lot => lot.aucId === aucId && lot.marketAucStatus === Number(channel)))
    .sort((a, b) => b.createdAt - a.createdAt || b.signId - a.signId)

/** What this buyer pays, or else the first winner. */
function winnerPriceFor({aucId, entId}: StoredSign) {
  const deals = auctionDeals(auctionById(aucId))
  // With deals of 2650 for one buyer and 2600 for another, the second reads 2600, and a third who
  // won nothing reads 2650. Without deals the price is undefined.
  return (deals.find(({buyer}) => buyer === entId) ?? deals[0])?.price
}

/** Its `price` is the buyer's best bid, or the start price before any. */
function rowOf(sign: StoredSign) {
  // The row's price takes the first bid of this enterprise that `bidsOn` lists, so it is the best
  // one only as long as that list runs from the best down.
  const auction = auctionById(sign.aucId)
  const standing = standingOf(sign)
  // Compared as objects, not by number: `withdrawn` shares status 6 with `standings.lost` but is
  // not the same object. Such a row therefore shows '已撤回' in `aucStatusStr4WX` and has no
  // `buyerSignStatusStr`. If `standingOf` returned copies, no row would count as ended.
  const ended = standing === standings.won || standing === standings.lost
  return {
    signId: sign.signId,
    aucId: sign.aucId,
    aucCode: auction.aucCode,
    sellerName: auction.entName,
    coverImgUrl: auction.coverImgUrl,
    goodsName: auction.goodsName,
    price: bidsOn(sign.aucId).find(bid => bid.entId === sign.entId)?.price ?? auction.unitPrice,
    unitPrice: auction.unitPrice,
    winnerPrice: auction.status === AuctionStatus.dealt ? winnerPriceFor(sign) : undefined,
    unitName: auction.unitName,
    count: sign.count,
    aucStatusStr4WX: ended ? '已结束' : standing.statusStr,
    buyerSignStatusStr: ended ? standing.statusStr : undefined,
    beginTime: timeText(auction.beginsAt),
    finishTime: timeText(auction.endsAt),
  } satisfies BuyerSign
}

function detailOf(sign: StoredSign, member: Member): BuyerSignDetail {
  const auction = auctionById(sign.aucId)
  // The row is spread after the auction's detail, so its values win where both have a field. It
  // also steers the rest: the amount uses the winner's price or else the row's own, so 2650.5 for
  // a count of 60 gives 159030, and the announcement is linked only when `buyerSignStatusStr` is
  // set, that is, once the auction has ended.
  const row = rowOf(sign)
  // Worked out from the count and margin way stored with the sign-up, so `realPay` is the total
  // for that choice.
  const {bondPrice, serviceFeePrice, totalPrice} = signUpAmounts(auction, sign.count, sign.marginWay)
  return {
    ...auctionDetail(auction, member),
    ...row,
    gmtCreate: timeText(sign.createdAt),
    weightType: auction.weightTypeStr === '过磅' ? 1 : 2,
    receiptType: auction.receiptTypeStr.includes('增值税') ? 1 : 2,
    bondPrice,
    serviceFeePrice,
    amount: roundTo((row.winnerPrice ?? row.price) * sign.count, 2),
    realPay: totalPrice,
    aucConfirmResDTO: standingOf(sign) === standings.won ? confirmationLetter(signCodeOf(sign), sign.entId) : undefined,
    fileUrl: row.buyerSignStatusStr && documentUrl(`结果公告${auction.aucCode}`),
  }
}

// Counts with the same `isUnder` as the list below, so a tab's number matches its list before any
// search. Withdrawn ones fall under the lost tab, and so the other four tabs add up to the first.
answer(Auction.getSignStatusCount, ({id: channel, member}) => {
  const own = signsOf(member, channel)
  return Object.values(standings).map(tab => ({
    ...tab,
    statusCount: own.filter(sign => isUnder(tab.status, sign)).length,
  }))
})

// The status is tested on the stored sign-up, the rest on the finished row, because code, goods
// name and formatted time exist only there. The time range applies to the auction's start, not to
// the moment of signing up. Paging comes last, after all filters.
answer(Auction.getBuyerSignList, ({body, query, member}) => {
  const rows = signsOf(member, body.marketAucStatus)
    .filter(sign => isUnder(body.status, sign))
    .map(rowOf)
    .filter(row => holds(body.aucCode, row.aucCode) && holds(body.goodsName, row.goodsName))
    .filter(row => within(row.beginTime, body.beginTimeStart, body.beginTimeEnd))
  return pageOf(rows, query)
})

// Looks through `signs` itself and not `signsOf`, so a sign-up that is not paid yet can be opened
// too. One of another enterprise is refused like an unknown id.
answer(
  Auction.getBuyerSignDetail,
  ({id, member}) =>
    detailOf(
      found(
        signs.find(({signId, entId}) => signId === id && entId === member.entId),
        '报名记录不存在',
      ),
      member,
    ),
  {right: 'buy:myBid:getBuyerSignDetail'},
)
