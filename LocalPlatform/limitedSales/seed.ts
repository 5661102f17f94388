/*
 * Seeds five limited-time listings with their sales: two running, one not yet begun and two past
 * their deadline. Listings come first, then the sales opened on them, then the rival bids, which
 * need the sales to exist. The sales are opened here directly because the clock's follower opens
 * one only for a listing on sale, which the two ended ones are not.
 */
import {AuctionStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {BidType} from '@/Service/records/lot'
import {Expiry} from '@/Service/records/posting'
import {clock, day, hour, timeText} from '../core/clock'
import {saleOn} from '../lots/auctions'
import {addListing, type GivenListing} from '../lots/listings'
import {seedRivalry} from '../lots/seed/auctions'
import {yards} from '../lots/yards'
import {ent} from '../members/seed'
import {openSale} from './sales'

/** The `instId` of the seller's limited-time listings. The buyer is signed up for `joined`, and has won `won`. */
export const limited = {live: 2071, joined: 2072, notBegun: 2073, won: 2074, unsold: 2075}

export function seedLimitedSales() {
  // Both times are offsets from now: `runs(-7 * day, 3 * hour)` went on the shelf a week ago and
  // ends in three hours.
  const runs = (from: number, to: number) => ({
    ...{bidType: BidType.limitedTime, bidLadder: 10, delayTime: 2, expiryType: Expiry.deadline},
    ...{onShelfTime: timeText(clock.now() + from), expiryDate: timeText(clock.now() + to)},
  })
  // biome-ignore format: one listing a line
  const seeded: GivenListing[] = [
    {instId: limited.live, goodsName: '工字钢切头', instPrice: 3250, instCount: 40, ...runs(-7 * day, 3 * hour), yard: yards.handan},
    {instId: limited.joined, goodsName: '打包压块', instPrice: 2700, instCount: 60, ...runs(-7 * day, 5 * hour), yard: yards.liuzhou},
    {instId: limited.notBegun, goodsName: '易拉罐压块', instPrice: 13600, instCount: 12, ...runs(-7 * day, day), bidLadder: 50},
    {instId: limited.won, goodsName: '废旧钢管', instPrice: 2900, instCount: 30, ...runs(-4 * day, -2 * day), status: ListingStatus.ended},
    {instId: limited.unsold, goodsName: '黄铜屑', instPrice: 44000, instCount: 5, ...runs(-5 * day, -3 * day), status: ListingStatus.ended},
  ]
  for (const given of seeded) {
    // This listing too has been on the shelf for a week, so by its own time the sale would be
    // running already. The later start makes it `notStarted`; undefined lets `openSale` use the
    // shelf time.
    const beginsAt = given.instId === limited.notBegun ? clock.now() + hour : undefined
    // The least quantity equals the whole, so each lot is sold undivided: 40 of 40 for the first.
    openSale(addListing({...given, instMincount: given.instCount}), beginsAt)
  }

  // The order of the ids has to match the names on the left.
  const [live, joined, won] = [limited.live, limited.joined, limited.won].map(instId => saleOn(instId)!)
  seedRivalry(live!, 3, ent.rival, ent.twinA)
  seedRivalry(joined!, 10, ent.rival, ent.buyer)
  seedRivalry(won!, 4, ent.buyer, ent.rival)
  // Its order is long since done with.
  won!.status = AuctionStatus.dealt
}
