import type {LimitedSale} from '@/Service/records/limitedSale'
import {get, once, post, postBare, postImg, postSecond} from '../endpoint'
import type {AuctionDetail, AuctionFilter, AuctionListItem} from '../records/auction'
import type {AuctionNotice, NoticeFilter} from '../records/auctionNotice'
import type {AuctioneerMessage} from '../records/bidding'
import type {GoodsEntry, GoodsGroup} from '../records/catalogue'
import type {Id, Outcome, PageQuery, PageResult, Paging} from '../records/common'
import type {Banner, Mark} from '../records/home'
import type {GoodsInst, ListingRow} from '../records/listing'
import type {PasswordRecovery, Registration} from '../records/login'
import type {EntAndContact, SpotFilter} from '../records/lot'
import type {PriceQuote, PriceTrend, TrendGoods, VolumeQuote} from '../records/news'
import type {Purchase, PurchaseRow} from '../records/purchase'
import type {BizInfoFilter, BizInfoItem} from '../records/search'
import type {Feedback, Release, VersionQuery} from '../records/settings'
import type {Shop, ShopEnterprise, ShopFilter, ShopNotice, ShopRow} from '../records/shop'

/** What is open without a login. */
export const Anon = {
  getGdsListAnon: post<GoodsGroup[], [kind: {assetAucStatus: number}]>('trade_url_anon', 'gds/getGdsList'),
  getPrAddreListAnon: post('trade_url_anon', 'gds/getPrAddreList'),
  getGoodsInstCenterListAnon: postSecond<PageResult<ListingRow>, [query: PageQuery, filter: SpotFilter]>(
    'trade_url_anon',
    'goodsInst/getGoodsInstCenterList{?1}',
  ),
  getPurchaseCenterList: postSecond<PageResult<PurchaseRow>, [query: PageQuery, filter: SpotFilter]>(
    'trade_url_anon',
    'purchase/listPurchaseForCenter{?1}',
  ),
  getGoodsInstDetailAnon: postBare<GoodsInst, [query: {instId: Id}]>(
    'trade_url_anon',
    'goodsInst/getGoodsInstDetail{?1}',
  ),
  getPurchaseDetailAnon: postBare<Purchase, [purId: Id]>('trade_url_anon', 'purchase/getPurchaseDetail?purId={1}'),
  getRestGdsListAnon: post<GoodsEntry[], [category: {catId: Id; feeType?: number}]>(
    'trade_url_anon',
    'gds/restGdsList',
  ),
  selectShopInfoAnon: get<Shop, [entId?: Id]>('userUrl', 'anon/shop/selectShopInfo?entId={1}'),
  getEntAndContactAnon: get<EntAndContact, [owner: {entId: Id}]>('userUrl', 'anon/shop/getEntAndContact{?1}'),
  getAuctionCenterList: post<PageResult<AuctionListItem>, [filter: AuctionFilter, paging: Paging]>(
    'trade_url_anon',
    'auc/getAuctionCenterList?page={2.pageNumber}&size={2.pageSize}',
  ),
  getAnnAuctionDetail: postBare<AuctionDetail, [auction: {aucId: Id}]>(
    'trade_url_anon',
    'auc/getAuctionDetail/{aucId}',
  ),
  selectShopInfo: get('userUrl', 'anon/shop/selectShopInfo{?1}'),
  checkNameRepeat: post<Outcome, [{userName?: string; entName?: string}]>('userUrl', 'anon/user/checkNameRepeat'),
  feedbackSave: once('提交', post<Outcome, [Feedback]>('riskUrl', 'feedback/save')),
  findPasswordByPhone: post<Outcome, [PasswordRecovery]>('userUrl', 'anon/user/findPasswordByPhone'),
  getUserDetailByUserName: post<{entId: number; phone: string}, [{username: string}]>(
    'userUrl',
    'anon/v2/user/getUserDetailByUserName',
  ),
  sendSmsVerifyMessage: post<Outcome, [{bizType: number; entId: number}]>('userUrl', 'anon/user/sendSmsVerifyMessage'),
  verificationSmsVerifyMessage: post<Outcome, [{entId: number; phoneVerifyCode: string}]>(
    'userUrl',
    'anon/user/verificationSmsVerifyMessage',
  ),
  findTrdResultAnnById: post<{fileUrl?: string}, [notice: {trdResultAnnouncementId?: Id}]>(
    'trade_url_anon',
    'trdResultAnn/findTrdResultAnnById',
  ),
  getTrdAnnPage: post<PageResult<AuctionNotice>, [filter: NoticeFilter, paging: Paging]>(
    'trade_url_anon',
    'trdAnn/getTrdAnnPage?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  getTrdResultAnnPage: post<PageResult<AuctionNotice>, [filter: NoticeFilter, paging: Paging]>(
    'trade_url_anon',
    'trdResultAnn/getTrdResultAnnPage?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  getTradingVolume: postBare(
    'trade_url_anon',
    'homePage/getTradingVolume?page={pageNumber}&size={pageSize}&sort=gmtCreate,desc',
  ),
  selectLatestVersion: post<Release, [VersionQuery]>('userUrl', 'anon/user/selectLatestVersion'),
  getBannerList: get<Banner[], []>('riskUrl', 'anon/ad/data/list/2'),
  bizInfoAnon: post<PageResult<BizInfoItem>, [filter: BizInfoFilter, query: PageQuery]>(
    'trade_url_anon',
    'homePage/bizInfo{?2}',
  ),
  findTrdAnnByCode: post('trade_url_anon', 'trdAnn/findTrdAnnByCode'),
  findTrdAnnByCodeNoAnon: post<{fileUrl?: string}, [auction: {aucId: Id}]>('tradeUrl', 'trdAnn/findTrdAnnByCode'),
  findTrdAnnByAucId: post<{fileUrl?: string}, [auction: {aucId: Id}]>('trade_url_anon', 'trdAnn/findTrdAnnByAucId'),
  getAppEchartsQuotation: post('tradataUrl', 'anon/trdprice/getAppEchartsQuotation'),
  getAppEchartsQuotationZT: post<PriceQuote[], []>('tradeUrl', 'anon/v2/baseRule/getAppEchartsQuotation'),
  getTrendCatList: post('trade_url_anon', 'baseRule/getTrendCatList'),
  getTrendPriceAppEcharts: post('tradataUrl', 'anon/trdprice/getTrendPriceAppEcharts'),
  getTrendPriceAppEchartsZT: post('tradeUrl', 'anon/v2/baseRule/getTrendPriceAppEcharts'),
  selectShopInfoList: postSecond<PageResult<ShopRow>, [paging: Paging, filter: ShopFilter]>(
    'userUrl',
    'anon/shop/selectShopInfoList?page={pageNumber}&size={pageSize}',
  ),
  selectShopEntInfo: get<ShopEnterprise, [entId?: Id]>('userUrl', 'anon/shop/selectShopEntInfo?entId={1}'),
  selectNewAnnc: get<ShopNotice, [shopId?: Id]>('userUrl', 'anon/shop/selectNewAnnc?shopId={1}'),
  register: once('注册', post<Outcome, [Registration]>('userUrl', 'anon/v2/user/register'), {
    of: () => ({}),
    list: {name: 'LoginPage'},
  }),
  sendEmailVerifyCode: post('userUrl', 'anon/user/sendEmailVerifyCode'),
  verifyMessageCode: post('userUrl', 'anon/user/verifyMessageCode'),
  getInstAucDetail: postBare<LimitedSale, [id: Id]>('tradeUrl', 'anon/goodsInst/getInstAucDetail/{1}'),
  inithotProjectPage: post('tradeUrl', 'anon/homePage/inithotProjectPage'),
  selectHotProject: post('tradeUrl', 'anon/homePage/selectHotProject'),
  generateQRCode: postImg<[code: {bizId: Id; bizType: number; width: string}]>('userUrl', 'anon/user/generateQRCode'),
  getTrdCountList: post('tradataUrl', 'anon/trdprice/getTrdCountList'),
  getTrdCountListZT: post<VolumeQuote[], [{catIds: number[]}]>('tradeUrl', 'anon/baseRule/getTrdCountList'),
  getTrdCountEcharts: post('tradataUrl', 'anon/trdprice/getTrdCountEchartsApplet'),
  getTrdCountEchartsZT: post('tradeUrl', 'anon/baseRule/getTrdCountEchartsApplet'),
  grayness: postBare<Mark, []>('riskUrl', 'anon/premiumIosPayMark/grayness'),
  getCommonMark: postBare<Mark, [which: number]>('riskUrl', 'anon/premiumIosPayMark/getCommonMark/{1}'),
  getTodayEcharts: post<PriceTrend, [{goodsId?: number}]>('tradeUrl', 'anon/baseRule/getTodayEcharts'),
  getTodayGdsList: post<{productDTOList: TrendGoods[]}, [object]>('tradeUrl', 'anon/baseRule/getTodayGdsList'),
  createUserToAuc: post('thirdUrl', 'anon/im/createUser'),
  getGroupUserMsg: post<AuctioneerMessage[], [auction: {groupId: Id}]>('thirdUrl', 'anon/im/getGroupUserMsg'),
}
