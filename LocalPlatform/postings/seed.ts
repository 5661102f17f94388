// Postings in the states that the market doesn't show. Those that it does are meant for the two traders alone.

import {AucType, OfferStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {BidType, DeliveryType} from '@/Service/records/lot'
import {Expiry} from '@/Service/records/posting'
import {PurchaseStatus, SupplyStatus} from '@/Service/records/purchase'
import {DealType, dealTypeTexts} from '@/Service/records/ruleTemplate'
import {Flag} from '@/Utils/codes'
import {clock, day, daysAgo, dayText, hour, minute, timeText} from '../core/clock'
import {documentUrl} from '../files/documents'
import {targetsAmong} from '../friends/friends'
import {openSale} from '../limitedSales/sales'
import {addAuction, addSign, auctionById, bids, type GivenAuction} from '../lots/auctions'
import {addListing, type GivenListing, listingById} from '../lots/listings'
import {addPurchase, type GivenPurchase, purchaseById} from '../lots/purchases'
import {auc} from '../lots/seed/auctions'
import {pur} from '../lots/seed/spot'
import {addSupply} from '../lots/supplies'
import {memberNamed} from '../members/members'
import {ent, publisherId} from '../members/seed'
import {charge, submit} from './course'
import {draft, offerFeeRatio, type Posted, postingKinds} from './kinds'
import {askForTopUp} from './offers'
import {percentOfTotal} from './rates'
import {addTemplate} from './templates'

/** The `instId` of the seller's listings. `limitedDraft`, `unpaid` and `ended` are limited-time listings. */
export const ownInst = {
  draft: 2051,
  inReview: 2052,
  rejected: 2053,
  limitedDraft: 2054,
  unpaid: 2055,
  ended: 2056,
  targeted: 2057,
}

/** The `aucId` of the seller's offers. `auc.dealt` owes a top-up of its fee. */
export const ownAuc = {
  draft: 4051,
  assetDraft: 4052,
  inReview: 4053,
  unpaid: 4054,
  inPlatformReview: 4055,
  rejected: 4056,
  reviewCancelled: 4057,
  withdrawn: 4058,
  toChoose: 4059,
  assetToChoose: 4060,
}

/** The `purId` of the buyer's requests. `pur.priceRange` has supply offers. */
export const ownPur = {draft: 3051, unpaid: 3052}

const traders = [ent.twinA, ent.twinB]
const {listing, auction, purchase} = postingKinds

const forTraders = (lot: Posted) => Object.assign(lot.posting, {targets: targetsAmong(lot.entId, traders)})

const neverPublished = (lot: Posted) => Object.assign(lot, {onShelfTime: undefined})

function seedListings() {
  const limited = (days: number) => ({
    ...{bidType: BidType.limitedTime, bidLadder: 10, delayTime: 5},
    ...{expiryType: Expiry.deadline, expiryDate: `${dayText(clock.now() + days * day)} 16:00:00`},
  })
  // biome-ignore format: one listing a line
  const seeded: GivenListing[] = [
    {instId: ownInst.ended, goodsName: '钢板料', instPrice: 3400, instCount: 60, instMincount: 60, ...limited(-1), status: ListingStatus.ended},
    {instId: ownInst.targeted, goodsName: '优质重废', instPrice: 3560, instCount: 150, status: ListingStatus.offSale},
    {instId: ownInst.rejected, goodsName: '黄铜屑', instPrice: 41000, instCount: 12, status: ListingStatus.rejected, userId: publisherId},
    {instId: ownInst.unpaid, goodsName: '中废', instPrice: 3050, instCount: 80, instMincount: 80, ...limited(3), status: draft},
    {instId: ownInst.limitedDraft, goodsName: '重废', instPrice: 3300, instCount: 50, instMincount: 50, ...limited(2), status: draft},
    {instId: ownInst.inReview, goodsName: '冷轧尾卷', instPrice: 3880, instCount: 90, status: ListingStatus.inReview, userId: publisherId,
      ladder: [{overCount: 50, price: 3850}], userAttribute: '{"产线":"二冷轧"}'},
    {instId: ownInst.draft, goodsName: '紫铜管', instPrice: 64800, instCount: 6, instMincount: 1, status: draft},
  ]
  for (const given of seeded) {
    const lot = addListing(given)
    if (lot.status !== ListingStatus.ended && lot.status !== ListingStatus.offSale) neverPublished(lot)
  }
  for (const instId of [ownInst.targeted, ownInst.inReview]) forTraders(listingById(instId))
  submit(listing, listingById(ownInst.unpaid), memberNamed('seller'))
  const ended = listingById(ownInst.ended)
  forTraders(ended)
  ended.onShelfTime = timeText(daysAgo(3))
  // Its order is long since done with.
  const {aucId, endsAt} = Object.assign(openSale(ended), {status: OfferStatus.dealt})
  for (const entId of traders) addSign(aucId, entId)
  for (let step = 0; step < 12; step++) {
    const madeAt = endsAt - (12 - step) * minute
    bids.push({aucId, entId: traders[step % 2]!, price: 3400 + step * 10, count: 60, madeAt})
  }
}

function seedOffers() {
  const template = addTemplate(ent.seller)
  addTemplate(ent.seller, {name: '暗拍保护价', aucType: AucType.sealed, protectStatus: Flag.yes, delayStatus: Flag.no})
  const at = (days: number, time: string) => new Date(`${dayText(clock.now() + days * day)} ${time}`).getTime()
  const coming = {beginsAt: at(2, '10:00'), endsAt: at(2, '11:00')}
  const over = {beginsAt: daysAgo(2) - hour, endsAt: daysAgo(2), status: OfferStatus.closing}
  const offline = {deliveryType: DeliveryType.offline, receiptTypeStr: '线下发票'}
  const asset = {
    ...offline,
    projectName: '闲置资产处置',
    buyerDepositDesc: '请于报名当日汇至卖方对公账户，并在附言中注明竞拍单号。',
    unitName: '套',
    aucTurnover: 1,
    aucMiniturnover: 1,
    bidLadder: 1000,
  }
  // biome-ignore format: one offer a line
  const seeded: GivenAuction[] = [
    {aucId: ownAuc.toChoose, goodsName: '重废', unitPrice: 3280, ...over, dealTypeStr: dealTypeTexts[DealType.chosen]},
    {aucId: ownAuc.assetToChoose, goodsName: '闲置数控车床', unitPrice: 72000, ...over, ...asset, dealTypeStr: dealTypeTexts[DealType.chosen]},
    {aucId: ownAuc.withdrawn, goodsName: '钢刨花', unitPrice: 2380, ...coming, status: OfferStatus.withdrawn},
    {aucId: ownAuc.reviewCancelled, goodsName: '打包压块', unitPrice: 2750, ...coming, status: OfferStatus.reviewCancelled},
    {aucId: ownAuc.rejected, goodsName: '废旧钢管', unitPrice: 2980, ...coming, status: OfferStatus.rejected},
    {aucId: ownAuc.inPlatformReview, goodsName: '钢板料', unitPrice: 3360, ...coming, status: OfferStatus.inPlatformReview},
    {aucId: ownAuc.unpaid, goodsName: '中废', unitPrice: 3000, ...coming, ...offline, status: draft},
    {aucId: ownAuc.inReview, goodsName: '钢筋切头', unitPrice: 3120, ...coming, reservePrice: 3200, status: OfferStatus.inReview, userId: publisherId},
    {aucId: ownAuc.assetDraft, goodsName: '退役轧机生产线', unitPrice: 960000, ...coming, ...asset, status: draft},
    {aucId: ownAuc.draft, goodsName: '再生铝锭', unitPrice: 18600, ...coming, bidLadder: 50, aucTurnover: 30, status: draft},
  ]
  for (const given of seeded) {
    const {offer, status, projectName} = addAuction(given)
    offer.written.aucRuleTplId = template.aucRuleTplId
    if (status !== OfferStatus.closing) offer.onShelfTime = undefined
    if (projectName === asset.projectName) {
      Object.assign(offer.written, {aucAnnCustomFileName: '竞买公告.pdf', aucAnnCustomFileUrl: documentUrl('竞买公告')})
    }
  }
  auctionById(ownAuc.rejected).posting.reviewRemake = '商品图片与品名不符，请重新上传。'
  forTraders(auctionById(ownAuc.inReview))
  submit(auction, auctionById(ownAuc.unpaid), memberNamed('seller'))

  for (const lot of [ownAuc.toChoose, ownAuc.assetToChoose].map(auctionById)) {
    forTraders(lot)
    lot.offer.written.dealType = DealType.chosen
    const {aucId, unitPrice, bidLadder, beginsAt} = lot
    const count = Math.ceil(lot.aucTurnover / 2)
    for (const [index, entId] of traders.entries()) {
      addSign(aucId, entId, {count, createdAt: beginsAt - hour})
      bids.push({aucId, entId, count, price: unitPrice + index * bidLadder, madeAt: beginsAt + index * minute})
    }
  }
  const dealt = auctionById(auc.dealt)
  askForTopUp(dealt, percentOfTotal(dealt, offerFeeRatio))
}

function seedRequests() {
  const range = {
    bidType: BidType.priceRange,
    deliveryType: DeliveryType.offline,
    receiptTypeStr: '线下发票',
    buyerDeposit: 0,
    sellerDeposit: 0,
  }
  // biome-ignore format: one request a line
  const seeded: GivenPurchase[] = [
    {purId: ownPur.unpaid, goodsName: '中废', instPrice: 3120, instCount: 200, status: PurchaseStatus.draft},
    {purId: ownPur.draft, goodsName: '黄铜屑', instPriceLow: 41000, instPrice: 43000, instCount: 10, ...range, status: PurchaseStatus.draft},
  ]
  for (const given of seeded) neverPublished(addPurchase(given))
  charge(purchase, purchaseById(ownPur.unpaid), {fee: 200})
  const offered = {purId: pur.priceRange, supplyCount: 50}
  addSupply({...offered, entId: ent.rival, supplyPrice: 2890, status: SupplyStatus.cancelled})
  for (const [index, entId] of traders.entries()) addSupply({...offered, entId, supplyPrice: 2800 + index * 40})
}

export function seedPostings() {
  seedListings()
  seedOffers()
  seedRequests()
}
