// In what a listing, an auction offer and a purchase request differ for their owner.

import {Api} from '@/Service/Api'
import {OfferStatus} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {UploadBiz} from '@/Service/records/files'
import {ListingStatus} from '@/Service/records/listing'
import {Channel} from '@/Service/records/lot'
import {postingKeys} from '@/Service/records/posting'
import {PurchaseStatus} from '@/Service/records/purchase'

const {GoodsInst, Auction, PurBuying, GoodsInStock} = Api

/** `submitted` are the statuses of a posting that its owner has just sent off. */
export const listing = {
  name: 'listing',
  keys: postingKeys.listing,
  statuses: ListingStatus,
  submitted: [ListingStatus.inReview, ListingStatus.onSale, ListingStatus.unpaid],
  routes: {wizard: 'NewListed', list: 'ListingList', detail: 'ListingDetails'},
  wizardTitle: '商品现货',
  detailTitle: '现货挂牌详情',
  codeLabel: '挂牌编号',
  markets: {[Channel.directPurchase]: '定价直采', [Channel.mall]: '撮合商城'},
  uploads: UploadBiz.listing,
  goods: {load: GoodsInst.getGoodsInstBase, save: GoodsInst.saveGoodsInstBase},
  delivery: {load: GoodsInst.getGoodsInstTrans, save: GoodsInst.saveGoodsInstTrans},
  terms: {load: GoodsInst.getGoodsInstCon, save: GoodsInst.saveGoodsInstCon},
  list: GoodsInst.getGoodsInstList,
  counts: GoodsInst.getGoodsInstStatusCount,
  detail: (instId: Id) => GoodsInst.getSaleGoodsInst({instId}),
  copy: GoodsInst.copyGoodsInst,
  remove: GoodsInst.deleteGoodsInst,
  review: {pass: GoodsInst.reviewPass, reject: GoodsInst.reviewReject},
} as const

export const auction = {
  name: 'auction',
  keys: postingKeys.auction,
  statuses: OfferStatus,
  submitted: [OfferStatus.inPlatformReview, OfferStatus.inReview, OfferStatus.unpaid, OfferStatus.notStarted],
  routes: {wizard: 'OfferProcess', list: 'OfferByAuctionList', detail: 'OfferByAuctionDetails'},
  wizardTitle: '秒杀发盘',
  detailTitle: '秒杀发盘详情',
  codeLabel: '秒杀编号',
  markets: {[Channel.directPurchase]: '竞价直采', [Channel.mall]: '秒杀中心'},
  uploads: UploadBiz.auction,
  goods: {load: Auction.getAucBase, save: Auction.saveAucBase},
  delivery: {load: Auction.getAucTrans, save: Auction.saveAucTrans},
  terms: {load: Auction.getAucCon, save: Auction.saveAucCon},
  list: Auction.getAuctionList,
  counts: Auction.getAuctionStatusCount,
  detail: (aucId: Id) => GoodsInst.getSaleAuction({aucId}),
  copy: Auction.copyAuction,
  remove: Auction.deleteAuction,
  review: {pass: Auction.reviewPass, reject: Auction.reviewReject},
} as const

export const purchase = {
  name: 'purchase',
  keys: postingKeys.purchase,
  statuses: PurchaseStatus,
  submitted: [PurchaseStatus.published, PurchaseStatus.unpaid],
  routes: {wizard: 'NewBuying', list: 'BuyingList', detail: 'BuyingDetails'},
  wizardTitle: '商品采购',
  detailTitle: '采购详情',
  codeLabel: '采购编号',
  markets: undefined,
  uploads: UploadBiz.purchase,
  goods: {load: PurBuying.getPurchaseBase, save: PurBuying.savePurchaseBase},
  delivery: {load: PurBuying.getPurchaseTrans, save: PurBuying.savePurchaseTrans},
  terms: {load: PurBuying.getPurchaseCon, save: PurBuying.savePurchaseCon},
  list: PurBuying.getPurchaseList,
  counts: PurBuying.getPurchaseStatusCount,
  detail: GoodsInStock.getPurchaseDetail,
  copy: PurBuying.copyPurchase,
  remove: PurBuying.deletePurchase,
  review: undefined,
} as const

export type PostingKind = typeof listing | typeof auction | typeof purchase
