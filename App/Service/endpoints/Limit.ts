import {post} from '../endpoint'

/** Limited-time sales. */
export const Limit = {
  getGoodsInstCenterList: post(
    'tradeUrl',
    'goodsInstAucPurchase/getGoodsInstCenterList?page={2.pageNumber}&size={2.pageSize}',
  ),
}
