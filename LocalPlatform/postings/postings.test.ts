import {beforeEach, expect, test} from 'vitest'
import {OfferStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {Expiry, postingKeys} from '@/Service/records/posting'
import {clock, day} from '../core/clock'
import {auctionChanged} from '../lots/auctionCourse'
import {auctionById, auctionsFor, bidsOn} from '../lots/auctions'
import {auctionDetail} from '../lots/auctionViews'
import {listingById, listingsOnSale} from '../lots/listings'
import {auc} from '../lots/seed/auctions'
import {directAuc} from '../market/directPurchase'
import {memberNamed} from '../members/members'
import {ent} from '../members/seed'
import {heldOf, pay, payableOf} from '../money/payables'
import {resetPlatform} from '../platform'
import {listingDeal} from '../trade/deals'
import {placeOrder} from '../trade/orders'
import {orders} from '../trade/store'
import {depositOf, newDraft, reviewOffer, reviewPosting, submit} from './course'
import {postingKinds} from './kinds'
import {ownAuc, ownInst} from './seed'
import {ownView} from './views'

const {listing, auction} = postingKinds

beforeEach(resetPlatform)

test('an empty draft of each kind can be read, and cannot be submitted', () => {
  const seller = memberNamed('seller')
  for (const kind of Object.values(postingKinds)) {
    const lot = newDraft(kind, seller)
    expect(ownView(kind, lot)).toMatchObject({statusStr: '草稿', [postingKeys[kind.name].pictures]: []})
    expect(() => submit(kind, lot, seller)).toThrow('请完善商品信息')
  }
})

test("a sub-account's offer passes its main account and the platform, and its margin is held until the result", () => {
  const offer = auctionById(ownAuc.draft)
  submit(auction, offer, memberNamed('publisher'))
  expect(offer.status).toBe(OfferStatus.inReview)
  reviewPosting(auction, offer, true)
  expect(offer.status).toBe(OfferStatus.inPlatformReview)
  expect(auctionsFor(memberNamed('seller'))).not.toContain(offer)
  reviewOffer(offer)
  expect(auctionsFor()).toContain(offer)
  expect(heldOf(depositOf(auction, offer)!)).toBe(5000)
  clock.advance(3 * day)
  expect(offer.status).toBe(OfferStatus.unsold)
  expect(heldOf(depositOf(auction, offer)!)).toBe(0)
})

test("the seller reads the same buyer's fee on a lot as its buyers", () => {
  for (const lot of [directAuc.toSignUp, auc.asset].map(auctionById)) {
    const {marketServiceFeeRatio} = auctionDetail(lot)
    expect(marketServiceFeeRatio).toBeGreaterThan(0)
    expect(ownView(auction, lot)).toMatchObject({marketServiceFeeRatio})
  }
})

test('an offer that owes a fee waits for its payment', () => {
  const offer = auctionById(ownAuc.unpaid)
  expect(offer.status).toBe(OfferStatus.unpaid)
  pay(depositOf(auction, offer)!)
  expect(offer.status).toBe(OfferStatus.inPlatformReview)
})

test("a fee's top-up is asked for once", () => {
  const owed = payableOf('feeTopUp', auc.dealt)!
  pay(owed)
  auctionChanged(auctionById(auc.dealt))
  expect(payableOf('feeTopUp', auc.dealt)).toBe(owed)
})

test('an offer waits for its seller to choose, and each winner gets an order at the common price', () => {
  const offer = Object.assign(auctionById(ownAuc.toChoose), {choosePriceStatus: 1, choosePriceType: 1})
  clock.advance(day)
  expect(offer.status).toBe(OfferStatus.closing)
  offer.offer.winners = bidsOn(offer.aucId)
  clock.settle()
  expect(orders.filter(({bizId}) => bizId === offer.aucId).map(({buyer, price}) => [buyer, price])).toEqual([
    [ent.twinB, 3285],
    [ent.twinA, 3285],
  ])
})

test('a listing is for its target members alone, until it expires', () => {
  const lot = Object.assign(listingById(ownInst.inReview), {expiryType: Expiry.afterDays, expiryTime: 2})
  reviewPosting(listing, lot, true)
  const sees = (username: string) => listingsOnSale(memberNamed(username)).includes(lot)
  expect(['huaxin', 'seller', 'buyer'].map(sees)).toEqual([true, true, false])
  expect(() => placeOrder(listingDeal(lot, ent.buyer, 20))).toThrow('该商品仅限定向会员购买')
  clock.advance(3 * day)
  expect(lot.status).toBe(ListingStatus.ended)
})
