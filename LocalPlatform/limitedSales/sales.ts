// A limited-time listing is sold by bidding from the moment it is on sale. Its sale runs as an auction does.

import {AuctionOf, AuctionStatus, hasResult, liveStatuses, OfferStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {BidType, Channel, DistributionType} from '@/Service/records/lot'
import {Flag} from '@/Utils/codes'
import {checkBid, nextPrice, placeBid} from '../auctions/bidding'
import {pushToAll} from '../auctions/channel'
import {clock} from '../core/clock'
import {counter} from '../core/store'
import {auctionChanged, onAuctionChange, timeLeft} from '../lots/auctionCourse'
import {limitedSales, type StoredAuction, saleOn, signOf, usualRules} from '../lots/auctions'
import {contactCard} from '../lots/contactCards'
import {listings, type StoredListing} from '../lots/listings'
import {enterprise} from '../members/members'
import {onPaid} from '../money/payables'
import {refund} from '../postings/course'
import {postingKinds} from '../postings/kinds'
import {signUp} from '../signUps/signUps'
import {usualFeeRatio} from '../trade/deals'

const nextSaleId = counter(6001)
/**
 * Given to each sale twice: as the number allowed and as the number remaining.
 */
const mostExtensions = 10

const timeOf = (text = '') => new Date(text).getTime()

export function openSale(listing: StoredListing, beginsAt = timeOf(listing.onShelfTime)) {
  // Takes out the fields that a sale names differently or needs defaults for; the rest passes over
  // in `lot` under the same names.
  const {instId, instCode, instPrice, instCount, instMincount, bidLadder = 1, delayTime = 0, ladder, ...lot} = listing
  const endsAt = timeOf(listing.expiryDate)
  // Later keys win, so the sale's own status replaces the listing's. The least quantity never
  // exceeds what is there: 100 asked of 80 gives 80, and none asked gives the whole 80.
  const sale = {
    ...usualRules,
    ...lot,
    listing,
    aucId: nextSaleId(),
    aucCode: instCode,
    status: beginsAt > clock.now() ? AuctionStatus.notStarted : AuctionStatus.bidding,
    assetAucStatus: AuctionOf.goods,
    marketAucStatus: listing.marketInstStatus,
    marketServiceFeeRatio: listing.marketInstStatus === Channel.mall ? usualFeeRatio : 0,
    unitPrice: instPrice,
    aucTurnover: instCount,
    aucMiniturnover: Math.min(instMincount || instCount, instCount),
    ...{bidLadder, delayTime, delayCount: mostExtensions, remainDelayCount: mostExtensions},
    ...{beginsAt, endsAt, plannedEnd: endsAt, aucFreeTime: endsAt - beginsAt},
    protectStatus: Flag.no,
    crowdNum: 0,
    offer: {written: {}, out: []},
  }
  // From here on `saleOn` finds the sale, which keeps the follower below from opening a second
  // one.
  limitedSales.push(sale)
  return sale
}

clock.follow(() => {
  for (const listing of listings) {
    if (listing.bidType !== BidType.limitedTime) continue
    const sale = saleOn(listing.instId)
    // `sale` was looked up before this, so a sale opened here is not looked at again until the
    // next pass.
    if (!sale && listing.status === ListingStatus.onSale) openSale(listing)
    // The check for a live status makes the withdrawal happen once, although the listing stays
    // `offSale` on later passes.
    if (sale && listing.status === ListingStatus.offSale && liveStatuses.includes(sale.status)) {
      sale.status = OfferStatus.withdrawn
      auctionChanged(sale)
    }
  }
})

/** The seller's margin is freed with the result. */
onAuctionChange(({listing, status}) => {
  // Changes of every auction arrive here; those without a listing are no limited-time sales.
  if (!listing || liveStatuses.includes(status)) return
  // Only a listing still on sale becomes `ended`; one taken off sale keeps that status.
  if (listing.status === ListingStatus.onSale) listing.status = ListingStatus.ended
  if (hasResult(status)) refund(postingKinds.listing, listing)
})

/** Gives what is to be paid. The bid is judged now, and made once that is paid. */
export function signAndBid(sale: StoredAuction, entId: number, price: number) {
  // Comes first, so a bid that is too low is refused before any sign-up or payment is made.
  checkBid(sale, entId, price)
  const {entAdd, entAddrDetail} = contactCard(entId)
  const collected = sale.distributionType === DistributionType.buyerCollects
  // The fallback applies to the joined address, so it is used only when both parts are empty. A
  // buyer who collects has no delivery address at all.
  const deliverAddr = collected ? undefined : entAdd + entAddrDetail || '以合同约定为准'
  return signUp(entId, {aucId: sale.aucId, count: sale.aucTurnover, deliverAddr}, price)
}

// Whoever was outbid while paying is signed up all the same, and may bid again.
onPaid('signUp', ({ref, payer}) => {
  // Sign-ups for other auctions are paid under the same name; they match no limited sale and are
  // passed over.
  const sale = limitedSales.find(({aucId}) => aucId === Number(ref))
  const price = sale && signOf(sale.aucId, payer)?.openingBid
  if (!sale || !price) return
  // Judged again, because others may have bid meanwhile: 3050 paid for after a rival's 3100 places
  // no bid.
  if (sale.status === AuctionStatus.bidding && timeLeft(sale) > 0 && price >= nextPrice(sale))
    placeBid(sale, payer, price)
  // Sent with or without a bid, since the payer is signed up either way.
  pushToAll(sale, undefined, {pushRefDetailAPIDTO: {signRef: enterprise(payer).userId}})
})
