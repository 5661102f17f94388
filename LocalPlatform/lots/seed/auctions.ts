/*
 * Stores the auctions that the platform starts with, together with their sign-ups and bids.
 * `seededAuctions` works out every time from the present clock, and `seedAuctions` stores the
 * result before it adds sign-ups and bids, because both steps read the stored auction back by its
 * id. The ids in `auc` tie the three steps together and let other code find a given variety; an
 * auction without one gets neither sign-up nor bid here. `seedRivalry` does the last two steps for
 * an auction that a caller has stored already.
 */
import {AucType, AuctionStatus, MarginWay, SignStatus} from '@/Service/records/auction'
import {BondType, DeliveryType, DistributionType, EsignType, PaymentType, TaxFlag} from '@/Service/records/lot'
import {clock, day, hour, minute} from '../../core/clock'
import {lotVideoUrl} from '../../files/video'
import {ent} from '../../members/seed'
import {addAuction, addSign, auctionById, bids, type GivenAuction, type StoredAuction} from '../auctions'
import {licencePicture} from '../pictures/pictures'
import {yards} from '../yards'

/** The `aucId` of the seller's auctions that show one variety each. */
export const auc = {
  /** The buyer and the rival are signed up for these; where there are bids, the rival leads, but the buyer won `dealt`. */
  bidding: 4001,
  sealed: 4002,
  paused: 4003,
  notStarted: 4004,
  unsold: 4005,
  dealt: 4006,
  asset: 4007,
  assetUnion: 4008,
  /** These are bidding, and the buyer is not signed up. */
  toSignUp: 4009,
  delivered: 4010,
  offlineMargin: 4011,
  assetOfflineMargin: 4012,
  /** The buyer's sign-up waits for review, was rejected, or is not paid. */
  inReview: 4013,
  rejected: 4014,
  unpaid: 4015,
}

/**
 * The description asks the buyer to transfer the margin to the seller's company account before
 * bidding ends, quoting the auction's number. It shares no key with `wholeAsset`, so a lot can
 * spread both in either order.
 */
const offlineMargin = {
  buyerDepositType: MarginWay.offline,
  buyerDepositDesc: '请于竞价结束前将保证金汇至卖方对公账户，并在附言中注明竞拍单号。',
}

/**
 * An asset is sold in one piece: both the amount and the least amount are 1, so `unitPrice` is the
 * price of the whole. A lot that needs another value must name it after this spread, or the value
 * here wins.
 */
const wholeAsset = {
  unitName: '',
  aucTurnover: 1,
  aucMiniturnover: 1,
  bidLadder: 1000,
  bidLadderSecond: 2000,
  bidLadderThird: 5000,
  buyerDeposit: 20000,
  marketServiceFeeRatio: 1.5,
  deliveryType: DeliveryType.offline,
  receiptTypeStr: '线下开票',
  remake: '标的以现状为准，拆卸、运输费用由买受人承担。',
}

/**
 * A function and not a constant, because the times must be counted from the moment of seeding. A
 * list built once would grow stale, and its running auctions would be over at a later seeding.
 */
function seededAuctions(): GivenAuction[] {
  // Read once, so that all auctions of one seeding are measured from the same instant.
  const now = clock.now()
  // The auction has been open for half an hour already, which leaves room for seeded bids in the
  // past. `endsIn(90 * minute)` therefore makes a run of two hours.
  const endsIn = (ms: number) => ({beginsAt: now - 30 * minute, endsAt: now + ms})
  // The run is two hours long. A negative offset puts it in the past: `beginsIn(-5 * hour)` began
  // five hours ago and ended three hours ago.
  const beginsIn = (ms: number) => ({beginsAt: now + ms, endsAt: now + ms + 2 * hour})
  const assetAuctioneer = {licenseUrl: licencePicture, midUserName: '周文博', licenseNumber: '2100368'}
  // biome-ignore format: one auction a line
  return [
    {aucId: auc.bidding, goodsName: '重废', unitPrice: 3300, ...endsIn(90 * minute), bidLadderSecond: 20, bidLadderThird: 50,
      userAttribute: '{"来源":"桥梁拆解"}', videos: [{fileName: '现场视频.mp4', filePath: lotVideoUrl}]},
    {aucId: auc.sealed, goodsName: '光亮铜线', unitPrice: 66000, ...endsIn(2 * hour), aucType: AucType.sealed, bidLadder: 100, aucTurnover: 10, aucMiniturnover: 1,
      bidCountStatus: 1, bidCountStr: '3', delayStatus: 2},
    {aucId: auc.paused, goodsName: '钢板料', unitPrice: 3380, ...endsIn(hour), status: AuctionStatus.paused, pausedAt: now, yard: yards.handan},
    {aucId: auc.notStarted, goodsName: '冷轧尾卷', unitPrice: 3650, ...beginsIn(hour), yard: yards.suzhou},
    {aucId: auc.unsold, goodsName: '钢刨花', unitPrice: 2400, ...beginsIn(-day), reservePrice: 2500, yard: yards.cangzhou},
    {aucId: auc.dealt, goodsName: '优质重废', unitPrice: 3420, ...beginsIn(-5 * hour), yard: yards.tangshan},
    {aucId: auc.asset, goodsName: '闲置数控车床', unitPrice: 86000, ...endsIn(3 * hour), ...wholeAsset, bidAssetAuctioneer: 1, assetAuctioneer},
    {aucId: auc.assetUnion, goodsName: '退役轧机生产线', unitPrice: 1280000, ...endsIn(4 * hour), ...wholeAsset,
      aucUnionStatus: 1, aucUnionBelong: 1, aucUnionSubjectId: 'S4008', yard: yards.baotou},
    {aucId: auc.toSignUp, goodsName: '钢筋切头', unitPrice: 3100, ...endsIn(150 * minute), aucTurnover: 200, aucMiniturnover: 20, reservePrice: 3150,
      bondType: BondType.ratio, buyerDeposit: 5, sellerDeposit: 5, yard: yards.tangshan},
    {aucId: auc.delivered, goodsName: '再生铝锭', unitPrice: 18800, ...endsIn(3 * hour), bidLadder: 50, aucTurnover: 30, aucMiniturnover: 5,
      distributionType: DistributionType.sellerDelivers, esignType: EsignType.paper, yard: yards.baotou},
    {aucId: auc.offlineMargin, goodsName: '废旧钢管', unitPrice: 2950, ...endsIn(4 * hour), ...offlineMargin, taxPriceFlag: TaxFlag.excluded},
    {aucId: auc.assetOfflineMargin, goodsName: '钢结构厂房拆除物', unitPrice: 560000, ...endsIn(5 * hour), ...wholeAsset, ...offlineMargin, yard: yards.handan},
    {aucId: auc.inReview, goodsName: '打包压块', unitPrice: 2720, ...beginsIn(3 * hour), ...offlineMargin, yard: yards.liuzhou},
    {aucId: auc.rejected, goodsName: '黄铜屑', unitPrice: 42000, ...beginsIn(day), ...offlineMargin, bidLadder: 100, aucTurnover: 12, aucMiniturnover: 2},
    {aucId: auc.unpaid, goodsName: '中废', unitPrice: 3020, ...beginsIn(26 * hour), yard: yards.linyi},
    {goodsName: '304不锈钢卷料', unitPrice: 9400, ...endsIn(6 * hour), bidLadder: 50, aucTurnover: 40, entId: ent.twinA, yard: yards.suzhou},
    {goodsName: '工字钢切头', unitPrice: 3260, ...beginsIn(2 * day), paymentType: PaymentType.ratioAdvance, buyerDeposit: 20, advancePayTime: 10},
    {goodsName: '紫铜管', unitPrice: 63500, ...beginsIn(3 * day), bidLadder: 100, aucTurnover: 6, aucMiniturnover: 1},
    {goodsName: '冲压边角料', unitPrice: 2900, ...beginsIn(-2 * day), entId: ent.twinB, yard: yards.linyi},
    {goodsName: '316不锈钢管料', unitPrice: 17200, ...beginsIn(-3 * day), bidLadder: 50, entId: ent.twinA, yard: yards.suzhou},
    {goodsName: '易拉罐压块', unitPrice: 13800, ...beginsIn(-4 * day), bidLadder: 50, yard: yards.cangzhou},
    {goodsName: '退役供热管网', unitPrice: 342000, ...beginsIn(day), ...wholeAsset, yard: yards.tangshan},
  ]
}

/** The two take turns, one step above each other, a minute apart; `leader` bids last. */
function seedBids(aucId: number, count: number, leader: number, other: number) {
  // The first bid lies one step above the starting price, and each is for the full amount. Auction
  // 4007 starts at 86000 with a step of 1000, so its single bid is 87000.
  const {unitPrice, bidLadder, aucTurnover, beginsAt} = auctionById(aucId)
  for (let step = 1; step <= count; step++) {
    // Counted back from the last bid, so that `leader` closes whether `count` is odd or even: with
    // 3 bids the leader also opens, with 12 the other does.
    const entId = (count - step) % 2 === 0 ? leader : other
    // Bids are pushed oldest first. Since bid `step` is made that many minutes after the start,
    // `count` must stay below the minutes the auction has been open, or bids would lie in the
    // future.
    bids.push({aucId, entId, price: unitPrice + step * bidLadder, count: aucTurnover, madeAt: beginsAt + step * minute})
  }
}

/** Signs both up, and lets them bid in turns. */
export function seedRivalry({aucId, beginsAt}: StoredAuction, count: number, leader: number, other: number) {
  // An auction that has not begun would give a sign-up in the future, hence the lesser of its
  // start and now.
  for (const entId of [other, leader]) addSign(aucId, entId, {createdAt: Math.min(beginsAt, clock.now())})
  seedBids(aucId, count, leader, other)
}

export function seedAuctions() {
  // The crowd is derived from the position, so it varies between auctions yet is the same at each
  // seeding: 186, 253, 320, then 97 once the remainder wraps. It stays within 36 to 325, and a
  // `crowdNum` in the given auction would replace it.
  for (const [index, given] of seededAuctions().entries())
    addAuction({crowdNum: 36 + ((index * 67 + 150) % 290), ...given})

  const {bidding, sealed, paused, notStarted, unsold, dealt, asset, assetUnion} = auc
  for (const aucId of [bidding, sealed, paused, notStarted, unsold, dealt, asset, assetUnion]) {
    // An hour before the start, or an hour before now when the start is still to come. For
    // `bidding`, which began 30 minutes ago, that is 90 minutes ago.
    const createdAt = Math.min(auctionById(aucId).beginsAt, clock.now()) - hour
    for (const entId of [ent.buyer, ent.rival]) addSign(aucId, entId, {createdAt})
  }
  // Only the rival is added, which leaves the buyer free to go through the sign-up.
  addSign(auc.toSignUp, ent.rival)
  addSign(auc.inReview, ent.buyer, {status: SignStatus.inReview})
  addSign(auc.rejected, ent.buyer, {status: SignStatus.rejected, buyerDepositApplyRemark: '未查到保证金到账记录'})
  addSign(auc.unpaid, ent.buyer, {status: SignStatus.unpaid})

  // The third argument bids last, so the rival leads the first three and the buyer comes out on
  // top in `dealt`. Its twelve bids take up the first twelve minutes of a run that is already
  // over.
  seedBids(bidding, 3, ent.rival, ent.buyer)
  seedBids(paused, 2, ent.rival, ent.buyer)
  seedBids(asset, 1, ent.rival, ent.buyer)
  seedBids(dealt, 12, ent.buyer, ent.rival)
}
