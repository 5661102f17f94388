import {once, post, postBare} from '../endpoint'
import type {AuctionListItem} from '../records/auction'
import type {CategoryNode} from '../records/catalogue'
import type {Outcome, PageQuery, PageResult} from '../records/common'
import type {GoodsSubscription, GoodsSuggestion, SubscribedFilter} from '../records/lot'

/** Premium membership, price data and subscriptions. */
export const PremiumUser = {
  queryMemberInfoList: post('userUrl', 'member/queryMemberInfoList'),
  aliAppPay: once('支付', post('payUrl', 'premium/aliAppPay')),
  wxAppPay: once('支付', post('payUrl', 'premium/wxAppPay')),
  checkPremiumOrderPayStatus: post('payUrl', 'premium/checkPremiumOrderPayStatus'),
  queryMemberRecord: post('userUrl', 'member/queryMemberRecord'),
  queryOrderList: post('userUrl', 'member/queryOrderList{?2}'),
  createTicketForkPremiumOrder: once('开票', post('payUrl', 'premium/createTicketForkPremiumOrder')),
  resetTicketForkPremiumOrder: once('开票', post('payUrl', 'premium/resetTicketForkPremiumOrder')),
  getPremiumOrderAppledInvoiceByPremiumOrderCode: post(
    'payUrl',
    'premium/getPremiumOrderAppledInvoiceByPremiumOrderCode',
  ),
  checkPremiumMember: post<Outcome, []>('userUrl', 'member/checkPremiumMember'),
  getcateList: post('tradeUrl', 'anon/gds/getcateList'),
  findUserCategoryListByListing: post<CategoryNode[], [object]>(
    'tradeUrl',
    'gdsMngUserPro/findUserCategoryListByListingForPur',
  ),
  findUserCategoryList: post('tradeUrl', 'gdsMngUserPro/findUserCategoryList'),
  getChildCategoryListById: post('tradeUrl', 'gdsCategory/getChildCategoryListById'),
  getAdrrByCatIdList: post('tradataUrl', 'trdprice/getAdrrByCatIdList'),
  getTodayPriceList: post('tradataUrl', 'trdprice/getTodayPriceList'),
  getTodayPriceByGdsId: post('tradataUrl', 'trdprice/getTodayPriceByGdsId'),
  getWeekPriceList: post('tradataUrl', 'trdprice/getWeekPriceList'),
  getMonthPriceList: post('tradataUrl', 'trdprice/getMonthPriceList'),
  getIntervalPriceList: post('tradataUrl', 'trdprice/getIntervalPriceList'),
  getTrdPriceListByYear: post('tradataUrl', 'trdprice/getTrdPriceListByYear'),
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
