// The search over lots of all three kinds.

import {Anon} from '@/Service/endpoints/Anon'
import {Home} from '@/Service/endpoints/Home'
import {Search} from '@/Service/endpoints/Search'
import {AuctionStatus} from '@/Service/records/auction'
import {BizType} from '@/Service/records/common'
import {Channel} from '@/Service/records/lot'
import type {BizInfoItem} from '@/Service/records/search'
import {answerOpen, answerTwins} from '../core/handlers'
import {pageOf} from '../core/paging'
import type {Member} from '../members/members'
import type {StoredAuction} from './auctions'
import {auctionRow, auctionRun, findAuctions} from './auctionViews'
import {catalogue} from './catalogue'
import {listingRow, listingsOnSale, type StoredListing} from './listings'
import {matches} from './lot'
import {purchaseRow, purchasesInHall, type StoredPurchase} from './purchases'

/**
 * The row's own names for id and price are taken off and given back as `bizId` and `price`, so
 * that the three kinds share one shape and `bizType` tells whose id it is. The price comes from
 * the row built for this viewer, not from the stored lot, so what `listingRow` withholds stays
 * withheld. `count` is the whole amount, not what is left: listing 2001 counts 100 with 40 left.
 */
function listingItem(lot: StoredListing, viewer?: Member): BizInfoItem {
  const {instId: bizId, instPrice: price, ...row} = listingRow(lot, viewer)
  return {...row, bizType: BizType.listing, bizId, price, catName: lot.catName, count: lot.instCount}
}

/**
 * Here the price is the auction's `unitPrice` and the count its `aucTurnover`. The shared fields
 * come after both spreads, so they win over anything of the same name in the row or the run.
 */
function auctionItem(lot: StoredAuction, viewer?: Member): BizInfoItem {
  const {aucId: bizId, unitPrice: price, ...row} = auctionRow(lot, viewer)
  return {
    ...row,
    ...auctionRun(lot),
    bizType: BizType.auction,
    bizId,
    price,
    catName: lot.catName,
    count: lot.aucTurnover,
  }
}

function purchaseItem(lot: StoredPurchase, viewer?: Member): BizInfoItem {
  const {purId: bizId, instPrice: price, ...row} = purchaseRow(lot, viewer)
  return {...row, bizType: BizType.purchase, bizId, price, catName: lot.catName, count: lot.instCount}
}

/** The lists take turns, so that a short page shows some of each. */
const mixed = (...lists: BizInfoItem[][]) =>
  lists
    .flatMap(list => [...list.entries()])
    .sort(([a], [b]) => a - b)
    .map(([, item]) => item)

/** What is found opens in the mall, so the direct-purchase market is left out. */
const mallListings = (viewer?: Member) => listingsOnSale(viewer).filter(lot => lot.marketInstStatus === Channel.mall)

/**
 * For equal places the stable sort in `mixed` keeps the order of its arguments: lists of 3, 1 and
 * 2 come out as auction, listing, purchase, auction, purchase, auction. Sold-out listings are not
 * dropped here, as they are in `goodsForSale`.
 */
function search(mixStr: string, viewer?: Member) {
  const listings = mallListings(viewer).filter(lot => matches(lot, lot.instCode, {mixStr}))
  const purchases = purchasesInHall().filter(lot => matches(lot, lot.purCode, {mixStr}))
  return mixed(
    findAuctions({mixStr, marketAucStatus: Channel.mall}, viewer).map(lot => auctionItem(lot, viewer)),
    listings.map(lot => listingItem(lot, viewer)),
    purchases.map(lot => purchaseItem(lot, viewer)),
  )
}

/**
 * What is offered when no `mixStr` is sent. Purchases are left out, as they ask for goods instead
 * of selling them, and so are auctions in any status but the two named. Listings take the first
 * turn here.
 */
function goodsForSale(viewer?: Member) {
  const listings = mallListings(viewer).filter(lot => lot.leftCount > 0)
  const auctions = findAuctions(
    {status: `${AuctionStatus.bidding},${AuctionStatus.notStarted}`, marketAucStatus: Channel.mall},
    viewer,
  )
  return mixed(
    listings.map(lot => listingItem(lot, viewer)),
    auctions.map(lot => auctionItem(lot, viewer)),
  )
}

// `Search.bizInfo` has the open twin's address, and members search there too.
answerTwins(
  Home.bizInfo,
  Anon.bizInfoAnon,
  ({body: {mixStr}, query, viewer}) =>
    pageOf(mixStr === undefined ? goodsForSale(viewer) : search(mixStr, viewer), query),
  {readsToken: true},
)

// A Set keeps the order of first insertion, so each category comes once, where the catalogue first
// names it.
answerOpen(Search.listAll, () => [...new Set(catalogue.map(goods => goods.catName))].map(catName => ({catName})))
