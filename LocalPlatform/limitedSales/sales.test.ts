/*
 * Follows limited-time sales through the real modules, from the seller's deposit to the result.
 * Both tests start from `published`, then pay and move the clock by hand, since sales open, close
 * and are withdrawn only as the clock's followers run.
 */
import {beforeEach, expect, test} from 'vitest'
import {bidTooLow} from '@/Service/records/limitedSale'
import {ListingStatus} from '@/Service/records/listing'
import {rivalBids} from '../auctions/rivals'
import {clock} from '../core/clock'
import {closingTime, timeLeft} from '../lots/auctionCourse'
import {bidsOn, isSignedUp, saleOn} from '../lots/auctions'
import {listingById} from '../lots/listings'
import {ent} from '../members/seed'
import {heldOf, pay} from '../money/payables'
import {resetPlatform} from '../platform'
import {depositOf} from '../postings/course'
import {postingKinds} from '../postings/kinds'
import {ownInst} from '../postings/seed'
import {listingDeal} from '../trade/deals'
import {orderOfAuction, placeOrder} from '../trade/orders'
import {signAndBid} from './sales'

// The modules keep their records in shared tables, so each test needs a fresh platform.
beforeEach(resetPlatform)

function published() {
  const listing = listingById(ownInst.unpaid)
  const deposit = depositOf(postingKinds.listing, listing)!
  pay(deposit)
  // The sale is opened by a follower of the clock, so `saleOn` is asked only after this.
  clock.settle()
  return {listing, deposit, sale: saleOn(listing.instId)!}
}

test('a published listing takes bids, goes to the leader at its deadline, and frees the others’ margins', () => {
  const {listing, deposit, sale} = published()
  const [beaten, leading] = [signAndBid(sale, ent.rival, 3050), signAndBid(sale, ent.buyer, 3060)]
  // Signing up alone places no bid; the payments below do.
  expect(bidsOn(sale.aucId)).toEqual([])
  pay(beaten)
  pay(leading)
  // Equalling the leading 3060 is not enough.
  expect(() => signAndBid(sale, ent.twinA, 3060)).toThrow(expect.objectContaining({resCode: bidTooLow}))
  expect(() => placeOrder(listingDeal(listing, ent.twinA, 80))).toThrow('限时抢购商品须出价购买')

  // Goes past the deadline by `closingTime`, so that the result is there. The leader then gets all
  // 80.
  clock.advance(timeLeft(sale) + closingTime)
  expect(listing).toMatchObject({status: ListingStatus.ended, leftCount: 0})
  expect(orderOfAuction(sale.aucId)).toMatchObject({buyer: ent.buyer, price: 3060, count: 80})
  expect([heldOf(beaten), heldOf(deposit)]).toEqual([0, 0])
})

test('who is outbid while paying is signed up without a bid; a withdrawn sale pays its bidders back', () => {
  const {listing, sale} = published()
  const late = signAndBid(sale, ent.buyer, 3050)
  // The rival's 3100 overtakes the 3050 still being paid for, so the one bid counted below is the
  // rival's.
  rivalBids(sale.aucId, 3100)
  pay(late)
  expect([isSignedUp(sale.aucId, ent.buyer), bidsOn(sale.aucId).length]).toEqual([true, 1])

  listing.status = ListingStatus.offSale
  // Lets the follower notice the withdrawn listing and pay back the margin.
  clock.settle()
  expect(heldOf(late)).toBe(0)
})
