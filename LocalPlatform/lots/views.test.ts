/*
 * Checks, on a platform reset before each test, which prices the detail views reveal to whom.
 */
import {beforeEach, expect, test} from 'vitest'
import {memberNamed} from '../members/members'
import {ent} from '../members/seed'
import {resetPlatform} from '../platform'
import {addSign, auctionById} from './auctions'
import {auctionDetail} from './auctionViews'
import {addListing, listingById, listingDetail} from './listings'
import {purchaseById, purchaseDetail} from './purchases'
import {auc} from './seed/auctions'
import {inst, pur} from './seed/spot'

beforeEach(resetPlatform)

// The numbers are the listing's price and ladder, both ends of the request's range, and the
// auction's start and reserve. Searching the whole JSON catches a price in any field, nested ones
// included.
test('no field of a detail gives a hidden price, or the reserve, away', () => {
  const ordinary = memberNamed('ordinary')
  const details = [
    listingDetail(listingById(inst.laddered), ordinary),
    purchaseDetail(purchaseById(pur.priceRange), ordinary),
    auctionDetail(auctionById(auc.toSignUp)),
  ]
  expect(JSON.stringify(details)).not.toMatch(/:(3860|3820|3780|2700|2900|3100|3150)\b/)
})

test('an ordinary member sees the price of their own lot, and of an auction once signed up', () => {
  const ordinary = memberNamed('ordinary')
  const own = addListing({goodsName: '中废', instPrice: 3000, instCount: 10, entId: ent.ordinary})
  expect(listingDetail(own, ordinary).instPrice).toBe(3000)

  // Signing up is what reveals the price: the same auction hides its 3100 in the test above.
  addSign(auc.toSignUp, ent.ordinary)
  expect(auctionDetail(auctionById(auc.toSignUp), ordinary)).toMatchObject({
    unitPrice: 3100,
    auctionSignDTO: {status: 2},
  })
})
