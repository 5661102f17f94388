/*
 * Declares the calls a seller uses to draft, review, publish, copy and follow up listings. A
 * listing is edited in four sections (base, deal, trans and con), each with a getter that needs an
 * `instId` and a save that answers with a `PostingId`. Only the base save uses `onceIfNew`, keyed
 * on `instId`; the other three are plain posts. `submitReview` takes the same `TermsSection` as
 * the con save. Placeholders come in several forms: `{1}` is a positional argument, `{instId}` and
 * `{aucId}` name a property of the object passed in, and `{2.pageNumber}` reads one property of
 * the second argument.
 */
import {get, once, onceIfNew, post, postBare, postSecond} from '../endpoint'
import type {CategoryNode, GoodsTemplates} from '../records/catalogue'
import type {Id, Outcome, PageQuery, PageResult, Paging} from '../records/common'
import type {EnterpriseRow} from '../records/friends'
import type {BidResult, BidResultQuery, OwnPosting, PostingFilter, StatusCount} from '../records/ownPosting'
import type {
  CodeGroup,
  DeliverySection,
  DepositRate,
  GoodsSection,
  MeteringUnit,
  PostingId,
  SpotSection,
  TermsSection,
} from '../records/posting'

/** The seller's listings. */
export const GoodsInst = {
  getGoodsInstList: post<PageResult<OwnPosting>, [filter: PostingFilter, query: PageQuery]>(
    'tradeUrl',
    'goodsInst/getGoodsInstList{?2}',
  ),
  findUserCategoryList: post('tradeUrl', 'gdsMngUserPro/findUserCategoryList'),
  findUserCategoryListForAss: post<CategoryNode[], [market: {feeType?: number}]>(
    'tradeUrl',
    'gdsMngUserPro/findUserCategoryListByListingForAss',
  ),
  findUserCategoryListByListing: post<CategoryNode[], [market: {feeType?: number}]>(
    'tradeUrl',
    'gdsMngUserPro/findUserCategoryListByListing',
  ),
  checkSuperMarketPrdCategory: post<Outcome, []>('tradeUrl', 'gdsMngUserPro/checkSuperMarketPrdCategory'),
  restGetGdsById: post<GoodsTemplates, [goods: {gdsGoodsId: Id}]>('tradeUrl', 'gdsMngProduct/restGetGdsById'),
  saveGoodsInstBase: onceIfNew('instId', post<PostingId, [GoodsSection]>('tradeUrl', 'goodsInst/saveGoodsInstBase'), {
    name: 'ListingList',
  }),
  getGoodsInstBase: postBare<GoodsSection, [instId: Id]>('tradeUrl', 'goodsInst/getGoodsInstBase/{1}'),
  getGoodsInstDeal: postSecond<SpotSection, [instId: Id]>('tradeUrl', 'goodsInst/getGoodsInstDeal/{1}'),
  saveGoodsInstDeal: post<PostingId, [SpotSection]>('tradeUrl', 'goodsInst/saveGoodsInstDeal'),
  getGoodsInstTrans: postSecond<DeliverySection, [instId: Id]>('tradeUrl', 'goodsInst/getGoodsInstTrans/{1}'),
  saveGoodsInstTrans: post<PostingId, [DeliverySection]>('tradeUrl', 'goodsInst/saveGoodsInstTrans'),
  getGoodsInstCon: postSecond<TermsSection, [instId: Id]>('tradeUrl', 'goodsInst/getGoodsInstCon/{1}'),
  saveGoodsInstCon: post<PostingId, [TermsSection]>('tradeUrl', 'goodsInst/saveGoodsInstCon'),
  submitReview: post<unknown, [TermsSection]>('tradeUrl', 'goodsInst/submitReview'),
  getMeteringRestPage: post<MeteringUnit[], []>('tradeUrl', 'baseRule/metering/getMeteringRestPage'),
  getGroupFriendsList: get('userUrl', 'friendGroup/getGroupFriendsList{?1}'),
  getRestCode: post<CodeGroup[], []>('tradeUrl', 'rest/baseRule/getRestCode'),
  getUsualAddressList: get('userUrl', 'address/getUsualAddressList{?1}'),
  reviewPass: postSecond<unknown, [instId: Id]>('tradeUrl', 'goodsInst/reviewPass/{1}/通过'),
  reviewReject: postSecond<unknown, [instId: Id]>('tradeUrl', 'goodsInst/reviewReject/{1}/驳回'),
  deleteGoodsInst: postBare<unknown, [instId: Id]>('tradeUrl', 'goodsInst/deleteGoodsInst/{1}'),
  copyGoodsInst: once('提交', postBare<unknown, [instId: Id]>('tradeUrl', 'goodsInst/copyGoodsInst/{1}'), {
    // Wraps the bare id in an object, so 42 becomes `{instId: 42}`. The argument is the id itself
    // and not a record, so the destructuring form used for orders and invoices, `({instId}) =>
    // ...`, would look for a property on a number or string and yield undefined. The parentheses
    // around the braces matter as well: without them the braces would be a function body and the
    // result would be undefined. `deleteGoodsInst`, `offSale` and `onSale` take the same single id
    // but are declared without `once`, so they have no such selector.
    of: instId => ({instId}),
  }),
  offSale: postBare<unknown, [instId: Id]>('tradeUrl', 'goodsInst/offSale/{1}'),
  onSale: postBare<unknown, [instId: Id]>('tradeUrl', 'goodsInst/onSale/{1}'),
  getProRate: post<DepositRate, [goods: {gdsGoodsId: Id}]>('tradeUrl', 'gdsMngUserRate/getProRate'),
  getUserGdsRateById: post('tradeUrl', 'gdsMngUserRate/getUserGdsRateById'),
  getSaleGoodsInst: postBare<OwnPosting, [listing: {instId: Id}]>('tradeUrl', 'goodsInst/getGoodsInst/{instId}'),
  getSaleAuction: postBare<OwnPosting, [offer: {aucId: Id}]>('tradeUrl', 'aucSeller/getAuction/{aucId}'),
  getEntListByIds: post<{list?: EnterpriseRow[]}, [entIds: Id[]]>('userUrl', 'entInfo/getEntListByIds'),
  getUserSalesFunction: get('userUrl', 'rskmid/user/getUserSalesFunction?entId={1}'),
  getGoodsInstStatusCount: postBare<StatusCount[], []>('tradeUrl', 'goodsInst/getGoodsInstStatusCount'),
  setAutoCheck: post<unknown, [review: {autoCheckType: number; entId?: number; status: 1 | 2}]>(
    'userUrl',
    'autoCheck/setAutoCheck',
  ),
  getAutoCheck: post<Outcome, [review: {autoCheckType: number; entId?: number}]>('userUrl', 'autoCheck/getAutoCheck'),
  checkBeginTime: postBare<Outcome, [instCode: string]>('tradeUrl', 'goodsInst/checkBeginTime/{1}'),
  bidResult: post<PageResult<BidResult>, [listing: BidResultQuery, paging: Paging]>(
    'tradeUrl',
    'goodsInst/bidResult?page={2.pageNumber}',
  ),
  getRestBiddSess: post<{timeCode: number}, [deadline: {instFinishTime: string}]>(
    'tradeUrl',
    'goodsInst/getRestBiddSess',
  ),
  checkMenuExist: post<Outcome, [menu: {entId: Id; menuCode: string}]>('userUrl', 'entInfo/checkMenuExist'),
  checkCancelOnShelfAuc: postBare<{resultNum: number}, [instId: Id]>('tradeUrl', 'goodsInst/checkCancelOnShelfAuc/{1}'),
  cancelReview: postBare<unknown, [instId: Id]>('tradeUrl', 'goodsInst/cancelReview/{1}'),
}
