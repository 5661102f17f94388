import {once, post, postBare} from '../endpoint'
import type {AuctionListItem} from '../records/auction'
import type {CategoryNode} from '../records/catalogue'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {GoodsSubscription, GoodsSuggestion, SubscribedFilter} from '../records/lot'
import type {
  MemberRecord,
  OrderedPlan,
  PremiumOrder,
  PremiumPlan,
  PremiumTicket,
  TicketRequest,
  WeChatOrder,
} from '../records/premium'
import type {
  PeriodPrice,
  PriceCategory,
  PricedGoods,
  PriceHistory,
  PriceInterval,
  PriceRegion,
  RegionCodes,
  TodayPrice,
  TrdPrice,
} from '../records/prices'

type OfOrder = [{premiumOrderCode: string}]

/** Premium membership, price data and subscriptions. */
export const PremiumUser = {
  queryMemberInfoList: post<PremiumPlan[], [object]>('userUrl', 'member/queryMemberInfoList'),
  aliAppPay: post<{body: string}, [OrderedPlan]>('payUrl', 'premium/aliAppPay'),
  wxAppPay: post<WeChatOrder, [OrderedPlan]>('payUrl', 'premium/wxAppPay'),
  checkPremiumOrderPayStatus: post<{payStatus: number}, OfOrder>('payUrl', 'premium/checkPremiumOrderPayStatus'),
  queryMemberRecord: post<MemberRecord, [object]>('userUrl', 'member/queryMemberRecord'),
  queryOrderList: post<PageResult<PremiumOrder>, [object, PageQuery]>('userUrl', 'member/queryOrderList{?2}'),
  createTicketForkPremiumOrder: once(
    '开票',
    post<Outcome, [TicketRequest]>('payUrl', 'premium/createTicketForkPremiumOrder'),
    {of: ({premiumOrderCode}) => ({premiumOrderCode}), list: {name: 'DetailsRecord'}},
  ),
  resetTicketForkPremiumOrder: once(
    '开票',
    post<Outcome, [TicketRequest]>('payUrl', 'premium/resetTicketForkPremiumOrder'),
    {of: ({premiumOrderCode}) => ({premiumOrderCode}), list: {name: 'DetailsRecord'}},
  ),
  getPremiumOrderAppledInvoiceByPremiumOrderCode: post<PremiumTicket, OfOrder>(
    'payUrl',
    'premium/getPremiumOrderAppledInvoiceByPremiumOrderCode',
  ),
  checkPremiumMember: post<Outcome, []>('userUrl', 'member/checkPremiumMember'),
  getcateList: post<PriceCategory[], [object]>('tradeUrl', 'anon/gds/getcateList'),
  findUserCategoryListByListing: post<CategoryNode[], [object]>(
    'tradeUrl',
    'gdsMngUserPro/findUserCategoryListByListingForPur',
  ),
  findUserCategoryList: post('tradeUrl', 'gdsMngUserPro/findUserCategoryList'),
  getChildCategoryListById: post<PriceCategory[], [{gdsCategoryId: Id}]>(
    'tradeUrl',
    'gdsCategory/getChildCategoryListById',
  ),
  getAdrrByCatIdList: post<PriceRegion[], [RegionCodes & {parentCatId: Id; catId: Id}]>(
    'tradataUrl',
    'trdprice/getAdrrByCatIdList',
  ),
  getTodayPriceList: post<TodayPrice[], [PricedGoods & Partial<RegionCodes>]>(
    'tradataUrl',
    'trdprice/getTodayPriceList',
  ),
  getTodayPriceByGdsId: post<TrdPrice, [PricedGoods]>('tradataUrl', 'trdprice/getTodayPriceByGdsId'),
  getWeekPriceList: post<PeriodPrice[], [PricedGoods]>('tradataUrl', 'trdprice/getWeekPriceList'),
  getMonthPriceList: post<PeriodPrice[], [PricedGoods]>('tradataUrl', 'trdprice/getMonthPriceList'),
  getIntervalPriceList: post<PeriodPrice[], [PricedGoods & PriceInterval]>(
    'tradataUrl',
    'trdprice/getIntervalPriceList',
  ),
  getTrdPriceListByYear: post<PriceHistory, [PricedGoods & PriceInterval]>(
    'tradataUrl',
    'trdprice/getTrdPriceListByYear',
  ),
  subList: post<PageResult<AuctionListItem>, [filter: SubscribedFilter, query: PageQuery]>(
    'tradeUrl',
    'sub/subList{?2}',
  ),
  subThis: post<Outcome, [subscription: GoodsSubscription]>('tradeUrl', 'sub/subThis'),
  delSub: post<Outcome, [Pick<GoodsSubscription, 'goodsId' | 'relType' | 'stockAddrId'>]>('tradeUrl', 'sub/delSub'),
  getUserSubList: postBare<GoodsSubscription[], []>('tradeUrl', 'sub/getUserSubList'),
  getSubGoodsList: postBare<GoodsSuggestion[], [typed: string]>('tradeUrl', 'sub/getSubGoodsList/{1}'),
  getSeniorMemberRemind: postBare('userUrl', 'memberAuth/getSeniorMemberRemind'),
  editRepeatRemind: post<Outcome, [{entId: number; isRepeatRemind: boolean}]>('userUrl', 'memberAuth/editRepeatRemind'),
}
