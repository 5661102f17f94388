// A sign-up's life: made, paid or reviewed, and wound up when its auction ends.

import {html} from 'hono/html'
import {AuctionOf, AuctionStatus, liveStatuses, MarginWay, OfferStatus, SignStatus} from '@/Service/records/auction'
import {BondType, Channel, DistributionType, PaymentType} from '@/Service/records/lot'
import {allowsInstalments} from '@/Service/records/pay'
import {SignUpLimit} from '@/Service/records/posting'
import {OfflineStatus, type SignUpRequest} from '@/Service/records/signUp'
import {isPerson} from '@/Service/records/standing'
import {roundTo, sumMoney} from '@/Utils/decimal'
import {clock} from '../core/clock'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {sendLetter} from '../letters/letters'
import {hasWon, onAuctionChange} from '../lots/auctionCourse'
import {addSign, auctionById, type StoredAuction, type StoredSign, signedUpFor, signOf, signs} from '../lots/auctions'
import {isMeantFor} from '../lots/lot'
import {enterprise} from '../members/members'
import {lineTypes} from '../money/kinds'
import {cancelPayables, createPayable, onPaid, payableOf} from '../money/payables'
import {percentOf, priceOf} from '../trade/sums'

export const signCodeOf = (sign: StoredSign) => `BM${sign.signId}`

const signUpPayableOf = (sign: StoredSign) => payableOf('signUp', sign.aucId, sign.entId)

/** Only on an asset auction that allows both does the member choose. */
export function marginWayOf({assetAucStatus, buyerDepositType}: StoredAuction, offlineStatus?: number | string) {
  if (assetAucStatus !== AuctionOf.asset) return buyerDepositType
  return Number(offlineStatus) === OfflineStatus.offline ? buyerDepositType : MarginWay.online
}

function isRate({paymentType, bondType}: StoredAuction) {
  return allowsInstalments(paymentType) ? paymentType === PaymentType.ratioAdvance : bondType === BondType.ratio
}

function bondOf(auction: StoredAuction, amountPrice: number) {
  if (auction.paymentType === PaymentType.fullAdvance) return amountPrice
  return isRate(auction) ? percentOf(amountPrice, auction.buyerDeposit) : auction.buyerDeposit
}

/** A margin that is paid offline is no part of the total, and the direct-purchase market bills its fee after the deal. */
export function signUpAmounts(auction: StoredAuction, count: number, marginWay: number, price = auction.unitPrice) {
  const amountPrice = priceOf(price, count)
  const bondPrice = bondOf(auction, amountPrice)
  const serviceFeePrice =
    auction.marketAucStatus === Channel.directPurchase ? 0 : percentOf(amountPrice, auction.marketServiceFeeRatio)
  const totalPrice = sumMoney([marginWay === MarginWay.online ? bondPrice : 0, serviceFeePrice])
  return {amountPrice, bondPrice, serviceFeePrice, totalPrice}
}

/** An advance is frozen like a margin: nothing reaches the seller before a deal. */
export function askToPay(sign: StoredSign) {
  const auction = auctionById(sign.aucId)
  const {bondPrice, serviceFeePrice} = signUpAmounts(auction, sign.count, sign.marginWay, sign.openingBid)
  const bond = sign.marginWay === MarginWay.online ? bondPrice : 0
  const advancePayDetail = {detailAmount: bond, payClassType: lineTypes.advance.payClassType}
  return createPayable({
    kind: 'signUp',
    ref: sign.aucId,
    payer: sign.entId,
    payee: auction.entId,
    lines: {bond, fee: serviceFeePrice},
    paymentType: auction.paymentType,
    bondRate: isRate(auction) ? auction.buyerDeposit : undefined,
    shown: {
      marketAucStatus: auction.marketAucStatus,
      ...(allowsInstalments(auction.paymentType) && {advancePayDetail}),
    },
  })
}

function checkSignUpLimit({offer}: StoredAuction, entId: number) {
  const limit = Number(offer.written.signTypeLimitStatus)
  const person = isPerson(enterprise(entId))
  if (limit === SignUpLimit.persons && !person) refuse('该竞价仅限个人报名')
  if (limit === SignUpLimit.enterprises && person) refuse('该竞价仅限企业报名')
}

/** Takes the place of a sign-up that is not paid. With an offline margin and no fee it goes to review at once. */
export function signUp(
  entId: number,
  {aucId, deliverAddr, assetAucOfflineStatus, ...asked}: SignUpRequest,
  openingBid?: number,
) {
  const auction = auctionById(aucId)
  const earlier = signOf(auction.aucId, entId)
  const count = roundTo(asked.count, 3)
  if (!liveStatuses.includes(auction.status)) refuse('竞价已结束，无法报名')
  if (entId === auction.entId) refuse('不能报名本企业发布的竞价')
  if (!isMeantFor(entId, auction)) refuse('该竞价仅限定向会员参与')
  checkSignUpLimit(auction, entId)
  if (earlier?.status === SignStatus.signedUp) refuse('您已报名，请勿重复报名')
  if (earlier?.status === SignStatus.inReview) refuse('报名正在审核中，请勿重复报名')
  if (count <= 0 || count < auction.aucMiniturnover || count > auction.aucTurnover) refuse('报名数量有误')
  const collected = !auction.distributionType || auction.distributionType === DistributionType.buyerCollects
  if (!collected && !deliverAddr) refuse('请选择收货地址')

  const marginWay = marginWayOf(auction, assetAucOfflineStatus)
  const made = {status: SignStatus.unpaid, count, marginWay, deliverAddr, openingBid, createdAt: clock.now()}
  const sign =
    earlier?.status === SignStatus.unpaid ? Object.assign(earlier, made) : addSign(auction.aucId, entId, made)
  const payable = askToPay(sign)
  if (marginWay === MarginWay.offline && !payable.lines.fee) takeEffect(sign)
  return payable
}

function takeEffect(sign: StoredSign) {
  const auction = auctionById(sign.aucId)
  if (sign.marginWay === MarginWay.online) {
    sign.status = SignStatus.signedUp
    return
  }
  sign.status = SignStatus.inReview
  sendLetter(auction.entId, {
    title: '【报名审核】',
    content: String(html`${enterprise(sign.entId).entName}已报名竞价${auction.aucCode}，请确认线下保证金到账后审核。`),
    routeLink: `SignConfirmDetail?params={id:${sign.signId}}`,
  })
}

onPaid('signUp', ({ref, payer}) => {
  const sign = signOf(Number(ref), payer)
  if (sign?.status === SignStatus.unpaid) takeEffect(sign)
})

const refund = (sign: StoredSign) => cancelPayables(signUpPayableOf(sign))

/** The seller's verdict on an offline margin. A rejection pays the fee back. */
export function reviewSignUp(signId: number, approved: boolean, reason = '') {
  const sign = found(
    signs.find(sign => sign.signId === signId),
    '报名记录不存在',
  )
  if (sign.status !== SignStatus.inReview) refuse('该报名无需审核')
  sign.status = approved ? SignStatus.signedUp : SignStatus.rejected
  sign.reviewedAt = clock.now()
  if (!approved) {
    sign.buyerDepositApplyRemark = reason
    refund(sign)
  }
  const verdict = approved ? '已通过审核，可以参与出价。' : `已被驳回。${reason}`
  sendLetter(sign.entId, {
    title: '【报名审核结果】',
    content: String(html`您对竞价${auctionById(sign.aucId).aucCode}的报名${verdict}`),
    routeLink: `AuctionCenterDetails?params={id:${sign.aucId}}`,
  })
}

offer('Auctions', "Review a sign-up's offline margin, as its seller", {
  waiting: () => signs.filter(({status}) => status === SignStatus.inReview),
  name: ({signId, entId, aucId}) => `${signId} ${enterprise(entId).entName}: ${auctionById(aucId).goodsName}`,
  inputs: {reason: '未收到保证金'},
  buttons: {
    Approve: ({signId}) => reviewSignUp(signId, true),
    Reject: ({signId}, {reason}) => reviewSignUp(signId, false, reason),
  },
})

/** What the winner has paid stays frozen for its order. */
function windUp(auction: StoredAuction, sign: StoredSign) {
  if (sign.status === SignStatus.inReview) reviewSignUp(sign.signId, false, '竞价已结束')
  else if (sign.status === SignStatus.unpaid) {
    sign.status = SignStatus.cancelled
    refund(sign)
  } else if (auction.status === AuctionStatus.closing) return
  else if (!hasWon(auction, sign.entId)) refund(sign)
}

function tellOfWithdrawal({aucId, aucCode, assetAucStatus, marketAucStatus}: StoredAuction) {
  const inMarket = marketAucStatus === Channel.directPurchase
  for (const {entId} of signedUpFor(aucId)) {
    sendLetter(entId, {
      title: '【秒杀撤回】',
      content: `您报名的竞价${aucCode}已被撤回，已支付的保证金已退回。`,
      routeLink: inMarket ? 'BiddPurchase' : `MyBid?params={assetAucStatus:${assetAucStatus}}`,
    })
  }
}

onAuctionChange(auction => {
  if (liveStatuses.includes(auction.status)) return
  for (const sign of signs) if (sign.aucId === auction.aucId) windUp(auction, sign)
  if (auction.status === OfferStatus.withdrawn || auction.status === OfferStatus.takenOff) tellOfWithdrawal(auction)
})
