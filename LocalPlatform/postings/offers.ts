// What a seller sees of the bidding on its offer, the choice of the winners, and the fee that a deal may add.

import {Auction} from '@/Service/endpoints/Auction'
import {AuctionOf, AuctionStatus, hasResult, SignStatus} from '@/Service/records/auction'
import {type BidChoice, BidStanding, type BidToChoose, bidInForce} from '@/Service/records/ownPosting'
import {ChargeType} from '@/Service/records/pay'
import {sumMoney, sumQuantities} from '@/Utils/decimal'
import {noticeOf} from '../auctions/notices'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {behindDynamicCode} from '../confirmations/dynamicCodes'
import {clock, timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {pageOf} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {eligibleBids, onAuctionChange} from '../lots/auctionCourse'
import {bidsOn, type StoredAuction, type StoredBid, signOf, signs} from '../lots/auctions'
import {enterprise, type Member} from '../members/members'
import {lineTypes} from '../money/kinds'
import {createPayable, payableOf, releaseHeld} from '../money/payables'
import {signCodeOf, signUpAmounts} from '../signUps/signUps'
import {auctionDeals} from '../trade/deals'
import {percentOf, priceOf} from '../trade/sums'
import {checkStatus, depositOf} from './course'
import {offerFeeRatio, ownOffer, postingKinds} from './kinds'
import {totalOf} from './rates'
import {pick, unreminded} from './views'

/** What concerns the bidders of an asset auction is shown only after a dynamic code. */
const guarded = <Data>(member: Member, auction: StoredAuction, read: () => Data) =>
  auction.assetAucStatus === AuctionOf.asset ? behindDynamicCode(member, read) : read()

answer(
  [Auction.getAuctionSignList, Auction.getAssetAuctionSignList],
  ({member, body, query}) => {
    const auction = ownOffer(member, body.aucId)
    const rows = signs
      .filter(({aucId, status}) => aucId === auction.aucId && status === SignStatus.signedUp)
      .map(sign => ({
        signCode: signCodeOf(sign),
        gmtCreate: timeText(sign.createdAt),
        buyerDeposit: signUpAmounts(auction, sign.count, sign.marginWay).bondPrice,
        count: sign.count,
      }))
    return guarded(member, auction, () => pageOf(rows.reverse(), query))
  },
  {right: ['sale:offerAuctionManager:getAuctionSignList', 'sale:offerAuctionManager:getAssetAuctionSignList']},
)

const bidRow = ({aucId, entId, price, count, madeAt}: StoredBid) => ({
  signCode: signCodeOf(signOf(aucId, entId)!),
  entName: enterprise(entId).entName,
  bidTime: timeText(madeAt),
  price,
  count,
})

answer(
  [Auction.getBidResult, Auction.getBidResultAsset],
  ({member, body, query}) => {
    const auction = ownOffer(member, body.aucCode)
    const inForce = eligibleBids(auction)
    const rows = bidsOn(auction.aucId).map(bid => ({
      ...bidRow(bid),
      status: inForce.includes(bid) ? bidInForce : '失效',
    }))
    return guarded(member, auction, () => pageOf(rows, query))
  },
  {right: ['sale:offerAuctionManager:aucBidResult', 'sale:offerAuctionManager:aucAssetBidResult']},
)

const stillIn = (auction: StoredAuction) =>
  eligibleBids(auction).filter(({entId}) => !auction.offer.out.includes(entId))

function toChoose(member: Member, aucCode: string, bidsOf: (auction: StoredAuction) => StoredBid[]) {
  const auction = ownOffer(member, aucCode)
  const content: BidToChoose[] = bidsOf(auction).map(bid => ({
    ...bidRow(bid),
    unitName: auction.unitName,
    dealStatus: auction.offer.out.includes(bid.entId) ? BidStanding.out : BidStanding.open,
  }))
  return guarded(member, auction, () => ({auctionAvailableList: {content, total: content.length, pageCount: 1}}))
}

answer(
  [Auction.bidResultSelect, Auction.bidResultSelectAsset],
  ({member, body}) => toChoose(member, body.aucCode, stillIn),
  {
    right: ['sale:offerAuctionManager:aucBidResultSelect', 'sale:offerAuctionManager:aucBidResultSelectAsset'],
  },
)

answer(Auction.bidOutSelect, ({member, body}) => toChoose(member, body.aucCode, eligibleBids), {
  right: 'sale:offerAuctionManager:aucBidOutSelect',
})

function chosenIn(member: Member, {aucCode, bidSelectList}: BidChoice) {
  const auction = ownOffer(member, aucCode)
  checkStatus(auction, AuctionStatus.closing)
  checkSmsConfirmed(member, 'chooseWinner', aucCode)
  const chosen = [...new Set(bidSelectList.map(row => row.signCode))].map(signCode =>
    found(
      stillIn(auction).find(bid => bidRow(bid).signCode === signCode),
      '出价记录不存在',
    ),
  )
  return {auction, chosen}
}

answer(
  Auction.selectBidConfirm,
  ({member, body}) => {
    const {auction, chosen} = chosenIn(member, body)
    if (sumQuantities(chosen.map(bid => bid.count)) > auction.aucTurnover) refuse('成交总量不能大于秒杀量')
    auction.offer.winners = chosen
    clock.settle()
    return {result: true}
  },
  {right: 'sale:offerAuctionManager:aucSelectBidConfirm'},
)

answer(
  Auction.selectOutConfirm,
  ({member, body}) => {
    const {auction, chosen} = chosenIn(member, body)
    auction.offer.out.push(...chosen.map(bid => bid.entId))
    return {result: true}
  },
  {right: 'sale:offerAuctionManager:selectOutConfirm'},
)

answer([Auction.findTrdResultAnnByAucCode, Auction.findTrdResultAnnByAucCodeAsset], ({member, body}) => {
  const auction = ownOffer(member, body.aucCode)
  if (!hasResult(auction.status)) refuse('结果公告尚未生成')
  return guarded(member, auction, () => noticeOf(auction, '结果公告'))
})

/** The fee that was paid on the start price is due on the dealt total. */
export function askForTopUp(auction: StoredAuction, alreadySerFeePay: number) {
  if (payableOf('feeTopUp', auction.aucId)) return
  const dealAmountPrice = sumMoney(auctionDeals(auction).map(({price, count}) => priceOf(price, count)))
  const fee = sumMoney([percentOf(dealAmountPrice, offerFeeRatio), -alreadySerFeePay])
  if (fee <= 0) return
  const rate = {chargeType: ChargeType.rate, chargeNum: offerFeeRatio}
  createPayable({
    kind: 'feeTopUp',
    ref: auction.aucId,
    payer: auction.entId,
    lines: {fee},
    shown: {
      ...pick(auction, ['coverImgUrl', 'goodsName', 'taxPriceFlag']),
      ...{amountPrice: totalOf(auction), dealAmountPrice, alreadySerFeePay},
      serviceFeeDetail: {detailAmount: fee, payClassType: lineTypes.fee.payClassType, ...rate},
    },
  })
}

// With the result the seller's margin is free again.
onAuctionChange(auction => {
  const deposit = hasResult(auction.status) && depositOf(postingKinds.auction, auction)
  if (!deposit) return
  releaseHeld(deposit, 'payer')
  if (deposit.lines.fee) askForTopUp(auction, deposit.lines.fee)
})

answer(Auction.closeInBackPayRemind, ({member}) => void unreminded.set(member.entId, true), {
  right: 'sale:offerAuctionManager:aucCloseInBackPayRemind',
})
