import {post, postBare, postSecond} from '../endpoint'
import type {GoodsCategory} from '../records/catalogue'
import type {PageResult, Paging} from '../records/common'
import type {BizInfoFilter, BizInfoItem, HotCategory} from '../records/search'

/** The search over lots and shops. */
export const Search = {
  restCatGdsMinList: post<GoodsCategory[], [kind: {assetAucStatus: number}]>(
    'tradeUrl',
    'anon/v2/gds/restCatGdsMinList',
  ),
  bizInfo: postSecond<PageResult<BizInfoItem>, [paging: Paging, filter: BizInfoFilter]>(
    'tradeUrl',
    'anon/homePage/bizInfo?page={pageNumber}&size={pageSize}',
  ),
  getGlobalSearch: postSecond('tradeUrl', 'anon/auc/getGlobalSearch?page={pageNumber}&size={pageSize}'),
  recommend: post('tradeUrl', 'anon/homePage/recommend'),
  listAll: postBare<HotCategory[], []>('tradeUrl', 'anon/v2/gdsCatRec/listAll'),
  selectShopInfoList: post('userUrl', 'anon/shop/selectShopInfoList?page=1&size=99'),
}
