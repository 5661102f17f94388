/*
 * Fills the spot market with its first listings and purchase requests. The two tables are
 * constants; `seedSpotMarket` walks through them in order, derives a shelf time from each entry's
 * position and hands a copy to `addListing` or `addPurchase`. Position therefore matters: moving
 * an entry, or putting a new one before it, changes its age. `inst` and `pur` fix the ids of
 * entries that other code has to find, while the rest are handed on without an id.
 */
import {ListingStatus} from '@/Service/records/listing'
import {BidType, BondType, DeliveryType, DistributionType, EsignType, PaymentType, TaxFlag} from '@/Service/records/lot'
import {PurchaseStatus} from '@/Service/records/purchase'
import {clock, hour, timeText} from '../../core/clock'
import {lotVideoUrl} from '../../files/video'
import {ent} from '../../members/seed'
import {addListing, type GivenListing} from '../listings'
import {addPurchase, type GivenPurchase, sourcePlaces} from '../purchases'
import {yards} from '../yards'

/** The `instId` of the listings that show one variety each; all but `buyersOwn` are the seller's. */
export const inst = {
  heavy: 2001,
  negotiable: 2002,
  laddered: 2003,
  nothingDue: 2004,
  delivered: 2005,
  fullAdvance: 2006,
  amountAdvance: 2007,
  ratioAdvance: 2008,
  soldOut: 2009,
  buyersOwn: 2010,
  closed: 2011,
  withdrawn: 2012,
}

/** The `purId` of the buyer's requests that show one variety each. */
export const pur = {
  fixed: 3001,
  negotiable: 3002,
  priceRange: 3003,
  fromPlaces: 3004,
  fromAnywhere: 3005,
  soldOut: 3007,
  withdrawn: 3008,
}

/**
 * Spread into one listing and one request, so it may hold only fields that both kinds accept. The
 * deposits are amounts of 0 on both sides, not left out, so that the entry states outright that
 * nothing is due. Keys written after the spread override it, and keys before it are overridden.
 */
const offlineWithoutMargin = {
  deliveryType: DeliveryType.offline,
  receiptTypeStr: '线下开票',
  bondType: BondType.amount,
  buyerDeposit: 0,
  sellerDeposit: 0,
}

// biome-ignore format: one lot a line, newest first
const seededListings: GivenListing[] = [
  {instId: inst.heavy, goodsName: '重废', instPrice: 3500, instCount: 100, leftCount: 40, instMincount: 5,
    userAttribute: '{"来源":"厂房拆解"}', goodsDesc: '支持现场看货，场内免费装车。', videos: [{fileName: '现场视频.mp4', filePath: lotVideoUrl}]},
  {instId: inst.negotiable, goodsName: '钢筋切头', instPrice: 3280, instCount: 200, bidType: BidType.negotiable, yard: yards.tangshan},
  {instId: inst.laddered, goodsName: '冷轧尾卷', instPrice: 3860, instCount: 600, ladder: [{overCount: 100, price: 3820}, {overCount: 300, price: 3780}],
    marketChangeStatus: 1, marketChangeLimitStatus: 1, marketChangeNum: 5},
  {instId: inst.nothingDue, goodsName: '钢刨花', instPrice: 2350, instCount: 80, ...offlineWithoutMargin, esignType: EsignType.paper,
    taxPriceFlag: TaxFlag.excluded, yard: yards.cangzhou},
  {instId: inst.delivered, goodsName: '光亮铜线', instPrice: 68400, instCount: 12, instMincount: 0.5, bidType: BidType.negotiable,
    distributionType: DistributionType.sellerDelivers, marketChangeStatus: 1},
  {instId: inst.fullAdvance, goodsName: '再生铝锭', instPrice: 19650, instCount: 60, instMincount: 2, paymentType: PaymentType.fullAdvance, buyerDeposit: 100, yard: yards.baotou},
  {instId: inst.amountAdvance, goodsName: '废旧钢管', instPrice: 3120, instCount: 150, paymentType: PaymentType.amountAdvance,
    bondType: BondType.amount, buyerDeposit: 20000, sellerDeposit: 5000, advancePayTime: 30},
  {instId: inst.ratioAdvance, goodsName: '打包压块', instPrice: 2890, instCount: 320, instMincount: 30, paymentType: PaymentType.ratioAdvance,
    buyerDeposit: 30, advancePayTime: 15, yard: yards.liuzhou},
  {instId: inst.soldOut, goodsName: '钢板料', instPrice: 3560, instCount: 90, leftCount: 0},
  {instId: inst.buyersOwn, goodsName: '冲压边角料', instPrice: 3050, instCount: 45, entId: ent.buyer, yard: yards.tangshan},
  {instId: inst.closed, goodsName: '中废', instPrice: 3180, instCount: 70, status: ListingStatus.closed},
  {instId: inst.withdrawn, goodsName: '中废', instPrice: 3150, instCount: 50, status: ListingStatus.offSale},
  {goodsName: '304不锈钢卷料', instPrice: 9850, instCount: 36, instMincount: 3, entId: ent.twinA, yard: yards.suzhou},
  {goodsName: '优质重废', instPrice: 3620, instCount: 500, instMincount: 30, yard: yards.tangshan},
  {goodsName: '紫铜管', instPrice: 65200, instCount: 8, instMincount: 1, taxPriceFlag: TaxFlag.excluded},
  {goodsName: '中废', instPrice: 3210, instCount: 260, entId: ent.twinB, yard: yards.linyi},
  {goodsName: '工字钢切头', instPrice: 3470, instCount: 120, bidType: BidType.negotiable, yard: yards.handan},
  {goodsName: '黄铜屑', instPrice: 43800, instCount: 15, instMincount: 1},
  {goodsName: '316不锈钢管料', instPrice: 17900, instCount: 22, instMincount: 2, entId: ent.twinA, yard: yards.suzhou},
  {goodsName: '易拉罐压块', instPrice: 14300, instCount: 40, instMincount: 5, entId: ent.twinB, yard: yards.linyi},
  {goodsName: '钢板料', instPrice: 3540, instCount: 180, yard: yards.baotou},
  {goodsName: '优质重废', instPrice: 3590, instCount: 240, instMincount: 20, entId: ent.twinB, yard: yards.linyi},
  {goodsName: '冲压边角料', instPrice: 3090, instCount: 75, entId: ent.twinA, yard: yards.suzhou},
  {goodsName: '工字钢切头', instPrice: 3430, instCount: 66, yard: yards.liuzhou},
  {goodsName: '中废', instPrice: 3160, instCount: 140, taxPriceFlag: TaxFlag.excluded, yard: yards.cangzhou},
]

/**
 * Turns the places named into the `acceptAddrs` of a request whose goods the buyer fetches. The
 * parameter type is borrowed from `sourcePlaces`, so the two cannot drift apart. Both a full yard
 * and a bare province, city and code will do: `fromPlaces` passes three yards, `fromAnywhere` a
 * single entry that stands for the whole country.
 */
const collectedFrom = (...sources: Parameters<typeof sourcePlaces>[0]) => ({
  distributionType: DistributionType.buyerCollects,
  acceptAddrs: sourcePlaces(sources),
})

// biome-ignore format: one request a line, newest first
const seededPurchases: GivenPurchase[] = [
  {purId: pur.fixed, goodsName: '重废', instPrice: 3450, instCount: 500, instMincount: 50},
  {purId: pur.negotiable, goodsName: '钢筋切头', instPrice: 3250, instCount: 300, instMincount: 30, bidType: BidType.negotiable},
  {purId: pur.priceRange, goodsName: '打包压块', instPriceLow: 2700, instPrice: 2900, instCount: 200, instMincount: 20, bidType: BidType.priceRange, ...offlineWithoutMargin},
  {purId: pur.fromPlaces, goodsName: '钢板料', instPrice: 3480, instCount: 240, instMincount: 20, bidType: BidType.negotiable,
    ...collectedFrom(yards.tianjin, yards.cangzhou, yards.linyi)},
  {purId: pur.fromAnywhere, goodsName: '光亮铜线', instPrice: 67900, instCount: 20, instMincount: 1, ...collectedFrom({province: '全国', city: '全国', areaCode: '000000'})},
  {goodsName: '钢刨花', instPrice: 2300, instCount: 120, taxPriceFlag: TaxFlag.excluded},
  {purId: pur.soldOut, goodsName: '中废', instPrice: 3150, instCount: 150, leftCount: 0, status: PurchaseStatus.soldOut},
  {purId: pur.withdrawn, goodsName: '中废', instPrice: 3100, instCount: 100, status: PurchaseStatus.withdrawn},
  {goodsName: '优质重废', instPrice: 3580, instCount: 800, instMincount: 60, entId: ent.rival, yard: yards.handan},
  {goodsName: '304不锈钢卷料', instPrice: 9700, instCount: 50, instMincount: 5, entId: ent.twinA, yard: yards.suzhou},
  {goodsName: '废旧钢管', instPrice: 3060, instCount: 160, instMincount: 20},
  {goodsName: '再生铝锭', instPrice: 19400, instCount: 30, instMincount: 3, entId: ent.rival, yard: yards.handan},
  {goodsName: '冲压边角料', instPrice: 3020, instCount: 220, instMincount: 20, bidType: BidType.negotiable},
  {goodsName: '工字钢切头', instPrice: 3400, instCount: 180, instMincount: 30},
]

/**
 * Each call adds the full set again under the same fixed ids and empties nothing first, so it
 * expects a store without these lots.
 */
export function seedSpotMarket() {
  // The first entry went on the shelf an hour ago and each later one five hours before its
  // neighbour: index 1 gives 6 hours, and index 24, the last listing, 121. This is what makes the
  // tables run from newest to oldest. The time is worked out when seeding runs, not when the
  // module loads, so the ages hold however late that is.
  const shelved = (index: number) => ({onShelfTime: timeText(clock.now() - (1 + 5 * index) * hour)})
  // The table outlives a seeding, so each lot gets a deep copy. Without it, a change to the
  // `ladder`, `videos` or `yard` of a stored lot could reach back into the constant, or into the
  // shared `yards`, and show up at the next seeding in the same process. The entry is spread last,
  // so an `onShelfTime` of its own would win over the derived one.
  for (const [index, given] of seededListings.entries()) addListing({...shelved(index), ...structuredClone(given)})
  // The index starts from 0 again, so the newest request is as old as the newest listing, and the
  // last of the fourteen went up 66 hours ago. The copy covers the `acceptAddrs` too, which were
  // built just once, when the module loaded.
  for (const [index, given] of seededPurchases.entries()) addPurchase({...shelved(index), ...structuredClone(given)})
}
