/*
 * Opens the direct-purchase, limited-sale and auction-hall screens, chiefly with seeded ids. The
 * two hall screens need more: their parameter functions first open the guarded data, so reading
 * the parameters also changes the platform.
 */
import {openGuardedData} from '../../../LocalPlatform/confirmations/dynamicCodes'
import {limited} from '../../../LocalPlatform/limitedSales/seed'
import {signOf} from '../../../LocalPlatform/lots/auctions'
import {auc} from '../../../LocalPlatform/lots/seed/auctions'
import {directAuc, directInst} from '../../../LocalPlatform/market/directPurchase'
import {ent} from '../../../LocalPlatform/members/seed'
import {hallTokens} from '../../../LocalPlatform/signUps/hallEntry'
import type {Visits} from './visit'

/** The direct-purchase market, limited-time sales and the auction halls. */
export const marketVisits = {
  SuperMarket: {},
  SuperMarketAucDetail: {as: 'buyer', params: () => ({id: directAuc.joined})},
  SuperMarketInstDetail: {as: 'buyer', params: () => ({id: directInst.negotiable})},
  BiddPurchase: {as: 'buyer'},
  BiddPurchaseDetail: {
    as: 'buyer',
    // This detail is found by the buyer's sign-up, not by the auction, so `signId` is looked up
    // from the pair of both.
    params: () => ({id: signOf(directAuc.won, ent.buyer)!.signId, textStatusTwo: '已中标'}),
  },
  LimitCenter: {as: 'buyer'},
  LimitDetails: {as: 'buyer', params: () => ({id: limited.joined})},
  AuctionCenterDetailsForSeller: {
    as: 'seller',
    params() {
      // Names the same member as `as`, since the data is opened for a particular username.
      openGuardedData('seller')
      return {id: auc.asset}
    },
  },
  AuctionCenterDetailsForBuyer: {
    params() {
      // A visit stores no token, so the platform is told to take the empty one.
      hallTokens.set('', auc.asset)
      openGuardedData()
      // Must be the auction that the token was registered for above; change both together.
      return {id: auc.asset}
    },
  },
} satisfies Visits
