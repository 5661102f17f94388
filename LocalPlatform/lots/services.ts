/*
 * Registers, as it is imported, the handlers for browsing lots, contact cards and the goods tree.
 * Most serve a member's endpoint and its open twin with one function, so `viewer` may be undefined
 * and is handed down to the row and detail builders. A list is filtered, put in order, turned into
 * rows and then cut to a page; a detail is looked up, refused if it may not be shown, and then
 * built.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Search} from '@/Service/endpoints/Search'
import {AuctionOf} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {lotWithdrawn} from '@/Service/records/lot'
import {answerOpen, answerTwins} from '../core/handlers'
import {pageOf, sorted} from '../core/paging'
import {refuse} from '../core/refuse'
import {auctionById, isShownTo} from './auctions'
import {auctionDetail, auctionRow, findAuctions} from './auctionViews'
import {catalogue, type Goods} from './catalogue'
import {contactCard} from './contactCards'
import {listingById, listingDetail, listingRow, listingsOnSale} from './listings'
import {isMeantFor, matches} from './lot'
import {isInHall, purchaseById, purchaseDetail, purchaseRow, purchasesInHall} from './purchases'
import {distanceTo} from './yards'

answerTwins(GoodsInStock.getGoodsInstCenterList, Anon.getGoodsInstCenterListAnon, ({body, query, viewer}) => {
  // Without a `marketInstStatus` the listings of every channel are returned.
  const {lat, lng, marketInstStatus} = body
  const wanted = listingsOnSale(viewer).filter(
    lot => matches(lot, lot.instCode, body) && (!marketInstStatus || lot.marketInstStatus === marketInstStatus),
  )
  // `filter` has made a new array, so sorting in place leaves the stored order alone. Both
  // coordinates are needed, and a 0 counts as not given.
  if (lat && lng) wanted.sort((a, b) => distanceTo(a.yard, lat, lng) - distanceTo(b.yard, lat, lng))
  return pageOf(
    sorted(wanted, query).map(lot => listingRow(lot, viewer)),
    query,
  )
})

answerTwins(GoodsInStock.getGoodsInstDetail, Anon.getGoodsInstDetailAnon, ({query, viewer}) => {
  const listing = listingById(query.get('instId'))
  // A closed listing still opens by its id; one in any other status but on sale is refused. A
  // listing not meant for this viewer gets the same answer as a withdrawn one, so the reply does
  // not tell them apart.
  const shown = listing.status === ListingStatus.onSale || listing.status === ListingStatus.closed
  if (!shown || !isMeantFor(viewer?.entId, listing)) refuse('该商品已下架', {errorCode: lotWithdrawn})
  return listingDetail(listing, viewer)
})

answerTwins(GoodsInStock.getPurchaseList, Anon.getPurchaseCenterList, ({body, query, viewer}) => {
  const wanted = purchasesInHall().filter(lot => matches(lot, lot.purCode, body))
  return pageOf(
    sorted(wanted, query).map(lot => purchaseRow(lot, viewer)),
    query,
  )
})

answerTwins(GoodsInStock.getPurchaseDetailNew, Anon.getPurchaseDetailAnon, ({query, viewer}) => {
  const purchase = purchaseById(query.get('purId'))
  if (!isInHall(purchase)) refuse('该采购已下架', {errorCode: lotWithdrawn})
  return purchaseDetail(purchase, viewer)
})

answerTwins(Auction.getAuctionMobileList, Anon.getAuctionCenterList, ({body, query, viewer}) =>
  pageOf(
    findAuctions(body, viewer).map(auction => auctionRow(auction, viewer)),
    query,
  ),
)

answerTwins(Auction.getAuctionDetailBuyer, Anon.getAnnAuctionDetail, ({id, viewer}) => {
  const auction = auctionById(id)
  if (!isShownTo(viewer, auction)) refuse('该竞价已下架', {errorCode: lotWithdrawn})
  return auctionDetail(auction, viewer)
})

answerOpen(Anon.getEntAndContactAnon, ({query}) => contactCard(Number(query.get('entId'))))

/**
 * Any value but `AuctionOf.asset`, a missing one included, selects the goods that are not assets.
 */
const goodsFor = (assetAucStatus: number) =>
  catalogue.filter(({asset}) => asset === (assetAucStatus === AuctionOf.asset))
/**
 * Groups come in the order in which the goods first name them, as pairs of key and goods.
 */
const groupedBy = (key: 'group' | 'catName', goods: Goods[]) => [...Map.groupBy(goods, one => one[key])]
const entryOf = ({goodsId, name}: Goods) => ({gdsGoodsId: goodsId, gdsName: name})

// The `catId` may arrive as text, hence `Number`; without one the whole catalogue is returned.
answerOpen(Anon.getRestGdsListAnon, ({body}) =>
  catalogue.filter(({catId}) => !body.catId || catId === Number(body.catId)).map(entryOf),
)

answerOpen(Search.restCatGdsMinList, ({body}) =>
  groupedBy('catName', goodsFor(body.assetAucStatus)).map(([catName, goods]) => ({
    catName,
    detailResDTOS: goods.map(entryOf),
  })),
)

// Three levels deep: group, category, goods. The inner `label` hides the outer one on purpose of
// the nesting.
answerOpen(Anon.getGdsListAnon, ({body}) =>
  groupedBy('group', goodsFor(body.assetAucStatus)).map(([label, ofGroup]) => ({
    label,
    children: groupedBy('catName', ofGroup).map(([label, goods]) => ({
      label,
      children: goods.map(({goodsId, name}) => ({label: name, gdsId: goodsId, name})),
    })),
  })),
)
