// A posting's road to the market: draft, the main account's review, payment, and for an offer the platform's review.

import {AuctionOf, OfferStatus, SignStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {BidType} from '@/Service/records/lot'
import {Expiry} from '@/Service/records/posting'
import {PurchaseStatus, SupplyStatus} from '@/Service/records/purchase'
import {isMainAccount} from '@/Service/records/standing'
import {clock, day, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {refuse} from '../core/refuse'
import {sendLetter} from '../letters/letters'
import {auctions, type StoredAuction, signs} from '../lots/auctions'
import {listings} from '../lots/listings'
import type {StoredSpot} from '../lots/lot'
import {purchases} from '../lots/purchases'
import {supplies} from '../lots/supplies'
import {reviewsAutomatically} from '../members/autoReview'
import type {Member} from '../members/members'
import {cancelPayables, createPayable, isCovered, isSettled, type Owed, onPaid, pay, payableOf} from '../money/payables'
import {codeOf, draft, idOf, type Kind, type Posted, postingKinds} from './kinds'
import {totalOf} from './rates'
import {pick} from './views'

/** A draft in the member's name, not yet among its kind's lots: empty, or with what `from` says. */
export function newDraft(kind: Kind, {entId, userId, entName}: Member, from?: Posted) {
  const empty = {
    pictures: [],
    videos: [],
    files: [],
    descriptionImgDTOList: [],
    ...(kind.name !== 'auction' && {ladder: []}),
  }
  const lot = {...empty, ...structuredClone(from), ...kind.start(), entId, userId, entName} as Posted
  lot.status = draft
  lot.partners = []
  lot.posting = {gmtCreate: timeText(), targets: lot.posting?.targets ?? []}
  if (kind.name === 'auction')
    Object.assign(lot, {pausedAt: undefined, offer: {written: {...lot.offer?.written}, out: []}})
  else Object.assign(lot, {leftCount: lot.instCount, onShelfTime: undefined})
  return lot
}

export function checkStatus(lot: Posted, ...allowed: number[]) {
  if (!allowed.includes(lot.status)) refuse('当前状态不可操作')
}

function checkInTime({offer, beginsAt}: Posted) {
  if (offer && beginsAt! <= clock.now()) refuse('秒杀时间必须大于当前时间')
}

function checkComplete(lot: Posted) {
  const {offer} = lot
  if (!lot.goodsId || !lot.projectName || lot.pictures.length === 0) refuse('请完善商品信息')
  if (lot.assetAucStatus === AuctionOf.asset && !offer?.written.aucAnnCustomFileUrl) refuse('请上传竞买公告')
  if (!(totalOf(lot) > 0) || (offer && !(lot.bidLadder && lot.aucType && lot.endsAt))) refuse('请完善交易信息')
  checkInTime(lot)
  if (!lot.deliveryType || lot.distributionType === undefined || !lot.receiptTypeStr) refuse('请完善交收信息')
  if (!lot.yard && !lot.purId) refuse('请选择存货地')
  if (!lot.paymentType || !lot.bondType) refuse('请完善合同约定')
}

export function submit(kind: Kind, lot: Posted, member: Member) {
  checkComplete(lot)
  const {review} = kind
  if (!review || isMainAccount(member) || reviewsAutomatically(lot.entId, review.automatic)) return askToPay(kind, lot)
  lot.status = review.status
  sendLetter(lot.entId, {
    title: `【${kind.noun}审核】`,
    content: `子账号提交了${kind.noun}${codeOf(kind, lot)}，请及时审核。`,
    routeLink: review.link(idOf(kind, lot)),
  })
}

/** The main account's verdict. */
export function reviewPosting(kind: Kind, lot: Posted, passed: boolean) {
  checkStatus(lot, kind.review!.status)
  if (passed) {
    checkInTime(lot)
    return askToPay(kind, lot)
  }
  lot.status = kind.review!.rejected
  lot.posting.reviewRemake = '主账号驳回'
}

/** Makes it wait for that payment. */
export function charge(kind: Kind, lot: Posted, lines: Owed['lines']) {
  lot.status = kind.unpaid
  return createPayable({
    kind: kind.payKind,
    ref: idOf(kind, lot),
    payer: lot.entId,
    lines,
    checkReady: () => checkInTime(lot),
    shown: {
      ...pick(lot, ['goodsName', 'coverImgUrl', 'unitName', 'projectName']),
      ...{price: lot.unitPrice ?? lot.instPrice, count: lot.aucTurnover ?? lot.instCount},
    },
  })
}

/** An offer's margin alone is frozen at once where the account covers it; all else is the member's to pay. */
function askToPay(kind: Kind, lot: Posted) {
  const lines = kind.dues(lot)
  if (!lines.bond && !lines.fee) return goOn(kind, lot)
  const owed = charge(kind, lot, lines)
  if (lot.offer && !lines.fee && isCovered(owed)) pay(owed)
}

function goOn(kind: Kind, lot: Posted) {
  lot.status = kind.paid
  if (!lot.offer) lot.onShelfTime = timeText()
}

for (const kind of Object.values(postingKinds)) {
  onPaid(kind.payKind, payable => {
    const lot = kind.lots.find(lot => idOf(kind, lot) === payable.ref)
    if (lot?.status === kind.unpaid && isSettled(payable)) goOn(kind, lot)
  })
}

export const depositOf = (kind: Kind, lot: Posted) => payableOf(kind.payKind, idOf(kind, lot), lot.entId)

/** Gives back what was paid for publishing it. */
export const refund = (kind: Kind, lot: Posted) => cancelPayables(depositOf(kind, lot))

/** The platform's verdict on an offer: with a reason it is a rejection. */
export function reviewOffer(auction: StoredAuction, reason?: string) {
  checkStatus(auction, OfferStatus.inPlatformReview)
  auction.status = reason ? OfferStatus.rejected : OfferStatus.notStarted
  auction.posting.reviewRemake = reason
  if (reason) refund(postingKinds.auction, auction)
  else {
    auction.offer.onShelfTime = timeText()
    // What was signed up for before it was withdrawn has been wound up.
    for (const sign of signs) if (sign.aucId === auction.aucId) sign.status = SignStatus.cancelled
  }
  sendLetter(auction.entId, {
    title: '【审核通知】',
    content: `您的秒杀发盘${auction.aucCode}${reason ? '已被驳回' : '已通过审核并上架'}。`,
    routeLink: `OfferByAuctionDetails?params={id:${auction.aucId}}`,
  })
  clock.settle()
}

offer('Publishing', 'Review an auction offer', {
  waiting: () => auctions.filter(({status}) => status === OfferStatus.inPlatformReview),
  name: ({aucCode, entName, goodsName}) => `${aucCode} ${entName}: ${goodsName}`,
  inputs: {reason: '商品图片与品名不符'},
  buttons: {
    Approve: auction => reviewOffer(auction),
    Reject: (auction, {reason}) => reviewOffer(auction, reason || '资料不符'),
  },
})

/** The deadline of a limited-time listing is its bidding's to keep. */
export function hasExpired({bidType, expiryType, expiryTime, expiryDate = '', onShelfTime}: StoredSpot) {
  if (bidType === BidType.limitedTime) return false
  if (expiryType === Expiry.onDate) return timeText().slice(0, 10) > expiryDate
  return expiryType === Expiry.afterDays && timeText(clock.now() - Number(expiryTime) * day) > onShelfTime
}

/** Its open offers have nobody left to answer them. */
export function takeRequestOff(request: Posted) {
  request.status = PurchaseStatus.withdrawn
  for (const supply of supplies) {
    if (supply.purId === request.purId && supply.status === SupplyStatus.open) supply.status = SupplyStatus.cancelled
  }
}

clock.follow(() => {
  for (const lot of listings)
    if (lot.status === ListingStatus.onSale && hasExpired(lot)) lot.status = ListingStatus.ended
  for (const lot of purchases) {
    if (lot.status === PurchaseStatus.published && hasExpired(lot)) takeRequestOff(lot)
  }
})
