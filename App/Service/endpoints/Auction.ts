import type {Destination} from '@/State/navigator'
import {get, once, onceIfNew, post, postBare, postSecond} from '../endpoint'
import type {AuctionDetail, AuctionFilter, AuctionListItem} from '../records/auction'
import type {AuctionNotice, NoticeFilter, QaLists} from '../records/auctionNotice'
import type {Bid, BidHistory, BidPaging} from '../records/bidding'
import type {BuyerSign, BuyerSignDetail, BuyerSignQuery, SignStatusCount} from '../records/buyerSign'
import type {Id, Outcome, PageQuery, PageResult, Paging} from '../records/common'
import type {UploadTarget} from '../records/files'
import type {Amounts, EntAndContact} from '../records/lot'
import type {
  BidChoice,
  BidResult,
  BidResultQuery,
  BidsToChoose,
  ChoiceQuery,
  OwnPosting,
  PostingFilter,
  SignRecord,
  StatusCount,
} from '../records/ownPosting'
import type {PayInfo} from '../records/pay'
import type {
  DeliverySection,
  GoodsSection,
  MeteringUnit,
  OfferSection,
  PostingId,
  TermsSection,
} from '../records/posting'
import type {AucRuleTpl, TemplateEntry} from '../records/ruleTemplate'
import type {ReviewedSign, ReviewFilter, SignReview, SignUpQuote, SignUpRequest} from '../records/signUp'
import type {TodayAuctions, TodaySettItem} from '../records/today'

/** Auctions: lots, sign-ups, bids and offers. */
export const Auction = {
  getAuctionMobileList: post<PageResult<AuctionListItem>, [filter: AuctionFilter, paging: Paging]>(
    'tradeUrl',
    'aucBuyer/getAuctionCenterList?page={2.pageNumber}&size={2.pageSize}',
  ),
  getAuctionList: post<PageResult<OwnPosting>, [filter: PostingFilter, query: PageQuery]>(
    'tradeUrl',
    'aucSeller/getAuctionList{?2}',
  ),
  copyAuction: once('提交', postBare<unknown, [aucId: Id]>('tradeUrl', 'aucSeller/copyAuction/{1}'), {
    of: aucId => ({aucId}),
  }),
  deleteAuction: postBare<unknown, [aucId: Id]>('tradeUrl', 'aucSeller/deleteAuction/{1}'),
  cancelReview: postBare<unknown, [aucId: Id]>('tradeUrl', 'aucSeller/cancelReview/{1}'),
  cancelAdminReview: postBare<unknown, [aucId: Id]>('tradeUrl', 'aucSeller/cancelAdminReview/{1}'),
  cancelOnShelfAuc: postBare<unknown, [aucId: Id]>('tradeUrl', 'aucSeller/cancelOnShelfAuc/{1}'),
  checkCancelOnShelfAuc: postBare<{resultNum: number}, [aucId: Id]>('tradeUrl', 'aucSeller/checkCancelOnShelfAuc/{1}'),
  getAuctionDetailBuyer: postBare<AuctionDetail, [auction: {aucId: Id}]>('tradeUrl', 'aucBuyer/getAuction/{aucId}'),
  aucSign: once('报名', post<PayInfo, [signUp: SignUpRequest, lot: Destination]>('tradeUrl', 'aucBuyer/sign'), {
    of: ({aucId}) => ({aucId}),
    list: (_, lot) => lot,
  }),
  getAuctionSignList: post<PageResult<SignRecord>, [offer: {aucId: Id}, paging: Paging]>(
    'tradeUrl',
    'aucSeller/getAuctionSignList?page={2.pageNumber}&sort=gmtCreate,desc',
  ),
  getAssetAuctionSignList: post<PageResult<SignRecord>, [offer: {aucId: Id}, paging: Paging]>(
    'tradeUrl',
    'aucSeller/getAssetAuctionSignList?page={2.pageNumber}&sort=gmtCreate,desc',
  ),
  getBidResult: post<PageResult<BidResult>, [offer: BidResultQuery, paging: Paging]>(
    'tradeUrl',
    'aucSeller/bidResult?page={2.pageNumber}&sort=gmtCreate,desc',
  ),
  getBidResultAsset: post<PageResult<BidResult>, [offer: BidResultQuery, paging: Paging]>(
    'tradeUrl',
    'aucSeller/bidResultAsset?page={2.pageNumber}&sort=gmtCreate,desc',
  ),
  bidResultSelect: post<BidsToChoose, [ChoiceQuery]>('tradeUrl', 'aucSeller/bidResultSelect'),
  bidResultSelectAsset: post<BidsToChoose, [ChoiceQuery]>('tradeUrl', 'aucSeller/bidResultSelectAsset'),
  bidOutSelect: post<BidsToChoose, [ChoiceQuery]>('tradeUrl', 'aucSeller/bidOutSelect'),
  selectBidConfirm: once('提交', post<Outcome, [BidChoice]>('tradeUrl', 'aucSeller/selectBidConfirm')),
  selectOutConfirm: post<Outcome, [BidChoice]>('tradeUrl', 'aucSeller/selectOutConfirm'),
  getAucBase: postSecond<GoodsSection, [aucId: Id]>('tradeUrl', 'aucSeller/getAucBase/{1}'),
  saveAucBase: onceIfNew('aucId', post<PostingId, [GoodsSection]>('tradeUrl', 'aucSeller/saveAucBase'), {
    name: 'OfferByAuctionList',
  }),
  getAucDeal: postSecond<OfferSection, [aucId: Id]>('tradeUrl', 'aucSeller/getAucDeal/{1}'),
  saveAucDeal: post<PostingId, [OfferSection]>('tradeUrl', 'aucSeller/saveAucDeal'),
  saveAucTrans: post<PostingId, [DeliverySection]>('tradeUrl', 'aucSeller/saveAucTrans'),
  getAucTrans: postSecond<DeliverySection, [aucId: Id]>('tradeUrl', 'aucSeller/getAucTrans/{1}'),
  saveAucCon: post<PostingId, [TermsSection]>('tradeUrl', 'aucSeller/saveAucCon'),
  submitAuction: post<unknown, [TermsSection]>('tradeUrl', 'aucSeller/submitAuction'),
  getAucCon: postSecond<TermsSection, [aucId: Id]>('tradeUrl', 'aucSeller/getAucCon/{1}'),
  getAucRuleTplList: post<TemplateEntry[], []>('tradeUrl', 'aucRuleTpl/getAucRuleTplList'),
  getAucRuleTpl: postSecond<AucRuleTpl, [aucRuleTplId: Id]>('tradeUrl', 'aucRuleTpl/getAucRuleTpl/{1}'),
  saveAucRuleTpl: onceIfNew('aucRuleTplId', post<TemplateEntry, [AucRuleTpl]>('tradeUrl', 'aucRuleTpl/saveAucRuleTpl')),
  deleteAucRuleTpl: postSecond<unknown, [aucRuleTplId: Id]>('tradeUrl', 'aucRuleTpl/deleteAucRuleTpl/{1}'),
  aucBid: post<Outcome, [bid: Bid]>('tradeUrl', 'aucBid/bid'),
  auctionEndBidHistory: post<BidHistory, [auction: {aucId: Id; aucType: number}, paging: BidPaging]>(
    'tradeUrl',
    'anon/aucBid/auctionEndBidHistory?page={2.page}&size={2.size}',
  ),
  auctionEndBidHistoryVbg: post<BidHistory, [auction: {aucId: Id; aucType: number; token: string}, paging: BidPaging]>(
    'tradeUrl',
    'vbg/auc/auctionEndBidHistory?page={2.page}&size={2.size}',
  ),
  instEndBidHistory: post<BidHistory, [sale: {aucId: Id; aucType: number}, paging: BidPaging]>(
    'tradeUrl',
    'anon/aucBid/instEndBidHistory?page={2.page}&size={2.size}',
  ),
  getTrdResultAnnOuIdsPage: post<PageResult<AuctionNotice>, [filter: NoticeFilter, paging: Paging]>(
    'tradeUrl',
    'trdResultAnn/getTrdResultAnnOuIdsPage?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  getTrdAnnOuIdsPage: post<PageResult<AuctionNotice>, [filter: NoticeFilter, paging: Paging]>(
    'tradeUrl',
    'trdAnn/getTrdAnnOuIdsPage?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  qaList: post<QaLists, [body: object]>('riskUrl', 'anon/cms/qa/listAll'),
  getTodayBuyer: post<TodayAuctions, [day: {aucDay: string}]>('tradeUrl', 'aucBuyer/getTodayAuction'),
  getEntAndContact: get<EntAndContact, [owner: {entId: Id}]>('userUrl', 'anon/shop/getEntAndContact?entId={entId}'),
  getTodaySaler: post<TodayAuctions, [day: {aucDay: string}]>('tradeUrl', 'aucSeller/getTodayAuction'),
  getOtherAuction: post('tradeUrl', 'aucBuyer/getOtherAuction?page=1&size=100'),
  getAppletsTodaySettList: post<TodaySettItem[], [side: {directionType: string}]>(
    'tradeUrl',
    'settle/v2/applets/getAppletsTodaySettList',
  ),
  getRestBiddSess: post<{timeCode: number}, [period: {startTime: string; endTime: string}]>(
    'tradeUrl',
    'rest/baseRule/getRestBiddSess',
  ),
  getAuctionStatusCount: post<StatusCount[], []>('tradeUrl', 'aucSeller/getAuctionStatusCount'),
  reviewReject: postSecond<unknown, [aucId: Id]>('tradeUrl', 'aucSeller/reviewReject/{1}/驳回'),
  reviewPass: postSecond<unknown, [aucId: Id]>('tradeUrl', 'aucSeller/reviewPass/{1}/通过'),
  saveTrdOrderDeliverAddr: post<unknown, [order: {trdOrderId?: Id; deliverAddr: string}]>(
    'tradeUrl',
    'buyerTrdOrder/saveTrdOrderDeliverAddr',
  ),
  countPrice: post<Amounts, [asked: SignUpQuote]>('tradeUrl', 'aucBuyer/countPrice'),
  getAuctionSignListForAllpy: post<PageResult<ReviewedSign>, [filter: ReviewFilter, query: PageQuery]>(
    'tradeUrl',
    'aucSeller/getAuctionSignListForAllpy{?2}',
  ),
  getSignDetail: postBare<ReviewedSign, [signId: Id]>('tradeUrl', 'aucSeller/getSignDetail/{1}'),
  applyAuctionSign: post<Outcome, [review: SignReview]>('tradeUrl', 'aucSeller/applyAuctionSign'),
  getapplyAuctionSignStatusCount: post<{statusCount?: Id}[], []>(
    'tradeUrl',
    'aucSeller/getapplyAuctionSignStatusCount',
  ),
  restGetGdsInfo: post<Partial<MeteringUnit>, [goods: {gdsGoodsId: Id; dsName: string}]>(
    'tradeUrl',
    'gdsMngProduct/restGetGdsInfo',
  ),
  findTrdResultAnnByAucCode: post<{fileUrl?: string}, [offer: {aucCode: string}]>(
    'tradeUrl',
    'trdResultAnn/findTrdResultAnnByAucCode',
  ),
  findTrdResultAnnByAucCodeAsset: post<{fileUrl?: string}, [offer: {aucCode: string}]>(
    'tradeUrl',
    'trdResultAnn/findTrdResultAnnByAucCodeAsset',
  ),
  getUploadInfo: post<UploadTarget, [body: {bizType: number}]>('tradeUrl', 'fileos/getUploadInfo'),
  reviewRemakeDetail: postBare<{reviewRemake?: string}, [aucId: Id]>('tradeUrl', 'aucSeller/reviewRemakeDetail/{1}'),
  getSignStatusCount: postBare<SignStatusCount[], [channel: number]>('tradeUrl', 'aucBuyer/getSignStatusCount/{1}'),
  getBuyerSignList: post<PageResult<BuyerSign>, [filter: BuyerSignQuery, query: PageQuery]>(
    'tradeUrl',
    'aucBuyer/getBuyerSignList{?2}',
  ),
  getBuyerSignDetail: postBare<BuyerSignDetail, [signId: Id]>('tradeUrl', 'aucBuyer/getBuyerSignDetail/{1}'),
  applyAucConfirm: once('申请', post<Outcome, [body: {signCode: string}]>('tradeUrl', 'aucConfirm/applyAucConfirm')),
  closeInBackPayRemind: postBare<unknown, []>('tradeUrl', 'aucSeller/closeInBackPayRemind'),
  queryServerTransmitTime: postBare<Outcome, []>('tradeUrl', 'aucBuyer/queryServerTransmitTime'),
  getAuctionForDataPermissionCheck: postBare('tradeUrl', 'aucBuyer/getAuctionForDataPermissionCheck'),
  getAssetAuction: postBare<AuctionDetail, [auction: {aucId: Id}]>('tradeUrl', 'aucSeller/getAssetAuction/{aucId}'),
  getAssetAuctionVbg: post<AuctionDetail, [auction: {aucId: Id; token: string}]>('tradeUrl', 'vbg/auc/getAssetAuction'),
}
