/*
 * Opens the screens on which members manage their own listings, auctions and purchase requests,
 * and those for friends and groups. Listings and auctions are opened as the seller, purchase
 * requests as the buyer, using seeded postings in the state that each screen is about, such as in
 * review, ended or unpaid.
 */
import {groupsOf} from '../../../LocalPlatform/friends/friends'
import {auctionById} from '../../../LocalPlatform/lots/auctions'
import {listingById} from '../../../LocalPlatform/lots/listings'
import {auc} from '../../../LocalPlatform/lots/seed/auctions'
import {pur} from '../../../LocalPlatform/lots/seed/spot'
import {ent} from '../../../LocalPlatform/members/seed'
import {ownAuc, ownInst, ownPur} from '../../../LocalPlatform/postings/seed'
import type {Visits} from './visit'

/**
 * Result screens are given a posting's code, looked up from its id, while most others take the id
 * itself: `OfferByAuctionResult` and `OfferByAuctionSignup` use the same auction, the first by
 * `aucCode` and the second by `aucId`.
 */
export const postingVisits = {
  ListingList: {as: 'seller'},
  OfferByAuctionList: {as: 'seller'},
  BuyingList: {as: 'buyer'},
  ListingDetails: {as: 'seller', params: () => ({id: ownInst.inReview})},
  OfferByAuctionDetails: {as: 'seller', params: () => ({id: ownAuc.inReview})},
  BuyingDetails: {as: 'buyer', params: () => ({id: ownPur.unpaid})},
  Audit: {as: 'seller', params: () => ({instId: ownInst.inReview})},
  AucAudit: {as: 'seller', params: () => ({aucId: ownAuc.inReview})},
  AllTargetMember: {as: 'seller', params: () => ({AllTargetMember: [{entId: ent.twinA}, {entId: ent.twinB}]})},
  ListingResult: {as: 'seller', params: () => ({instCode: listingById(ownInst.ended).instCode})},
  OfferByAuctionResult: {as: 'seller', params: () => ({aucCode: auctionById(ownAuc.toChoose).aucCode})},
  OfferByAuctionSignup: {as: 'seller', params: () => ({aucId: ownAuc.toChoose})},
  SupplementaryFee: {as: 'seller', params: () => ({aucId: auc.dealt})},
  ConfirmSupply: {as: 'buyer', params: () => ({purId: pur.priceRange, instCount: 200, unitName: '吨'})},

  MemberList: {as: 'seller'},
  AddMember: {as: 'seller'},
  EditGroup: {as: 'seller'},
  EditTheFriendGroup: {as: 'seller', params: () => ({item: {friendEntId: ent.buyer}})},
  EditTheGroup: {as: 'seller', params: () => ({groupId: groupsOf(ent.seller)[0]!.groupId})},
} satisfies Visits
