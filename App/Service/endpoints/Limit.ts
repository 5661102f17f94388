import type {PageResult, Paging} from '@/Service/records/common'
import type {LimitedSaleRow} from '@/Service/records/limitedSale'
import {post} from '../endpoint'

/** Limited-time sales. */
export const Limit = {
  getGoodsInstCenterList: post<PageResult<LimitedSaleRow>, [filter: {status: number; bidType: number}, paging: Paging]>(
    'tradeUrl',
    'goodsInstAucPurchase/getGoodsInstCenterList?page={2.pageNumber}&size={2.pageSize}',
  ),
}
