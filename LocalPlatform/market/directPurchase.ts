// The direct-purchase market. Its lots are auctions and listings of a channel of their own.

import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {AuctionStatus} from '@/Service/records/auction'
import {BidType, Channel, TaxFlag} from '@/Service/records/lot'
import {clock, day, hour} from '../core/clock'
import {answer} from '../core/handlers'
import {lookup} from '../core/store'
import {addAuction, auctionById, type GivenAuction} from '../lots/auctions'
import {addListing, type GivenListing} from '../lots/listings'
import {seedRivalry} from '../lots/seed/auctions'
import {yards} from '../lots/yards'
import {ent} from '../members/seed'

/** The `aucId` of its bidding lots. The buyer is signed up for `joined`, and has won `won`. */
export const directAuc = {toSignUp: 4071, joined: 4072, notStarted: 4073, won: 4074}
/** The `instId` of its listings. */
export const directInst = {fixed: 2081, negotiable: 2082}

export function seedDirectPurchase() {
  const runs = (from: number, to: number) => ({beginsAt: clock.now() + from, endsAt: clock.now() + to})
  // biome-ignore format: one lot a line
  const bidding: GivenAuction[] = [
    {aucId: directAuc.toSignUp, goodsName: '冲压边角料', unitPrice: 2950, ...runs(-hour, 2 * hour), crowdNum: 86, yard: yards.suzhou},
    {aucId: directAuc.joined, goodsName: '304不锈钢卷料', unitPrice: 9300, ...runs(-hour, day), crowdNum: 143, bidLadder: 50, aucTurnover: 20, reservePrice: 9400},
    {aucId: directAuc.notStarted, goodsName: '紫铜管', unitPrice: 63000, ...runs(day, day + hour), bidLadder: 100, aucTurnover: 5, aucMiniturnover: 1, yard: yards.baotou},
    // Its order is long since done with.
    {aucId: directAuc.won, goodsName: '钢刨花', unitPrice: 2300, ...runs(-6 * day - hour, -6 * day), crowdNum: 207, status: AuctionStatus.dealt, yard: yards.cangzhou},
  ]
  for (const given of bidding) addAuction({...given, marketAucStatus: Channel.directPurchase})
  seedRivalry(auctionById(directAuc.joined), 3, ent.rival, ent.buyer)
  seedRivalry(auctionById(directAuc.won), 4, ent.buyer, ent.rival)

  // biome-ignore format: one lot a line
  const fixed: GivenListing[] = [
    {instId: directInst.fixed, goodsName: '工字钢切头', instPrice: 3410, instCount: 150, yard: yards.tangshan},
    {instId: directInst.negotiable, goodsName: '再生铝锭', instPrice: 19500, instCount: 40, instMincount: 2, bidType: BidType.negotiable, yard: yards.baotou},
    {goodsName: '废旧钢管', instPrice: 3080, instCount: 90, taxPriceFlag: TaxFlag.excluded, yard: yards.liuzhou},
  ]
  for (const given of fixed) addListing({...given, marketInstStatus: Channel.directPurchase})
}

const reminded = lookup<number, true>()

// Each user is told once that the buyer bears the fee.
answer(MemberInfo.checkSuperMarketNotify, ({member}) => {
  const flag = !reminded.has(member.userId)
  reminded.set(member.userId, true)
  return {flag}
})
