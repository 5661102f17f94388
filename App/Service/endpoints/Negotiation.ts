import {post} from '../endpoint'

/** Price negotiations on listings and purchase requests. */
export const Negotiation = {
  getGoodsInstCommList: post(
    'tradeUrl',
    'buyerGoodsInstComm/getGoodsInstCommList?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  getGoodsInstCommStatusCount: post('tradeUrl', 'buyerGoodsInstComm/getCommStatusCount'),
  getGoodsInstComm: post('tradeUrl', 'buyerGoodsInstComm/getGoodsInstComm/{commId}'),
  agreeGoodsInstComm: post('tradeUrl', 'buyerGoodsInstComm/agreeGoodsInstComm/{commId}'),
  cancelGoodsInstComm: post('tradeUrl', 'buyerGoodsInstComm/cancelGoodsInstComm/{commId}'),
  sendGoodsInstComm: post('tradeUrl', 'buyerGoodsInstComm/sendGoodsInstComm'),
  getSaleGoodsInstCommList: post(
    'tradeUrl',
    'sellerGoodsInstComm/getGoodsInstCommList?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  getSaleCommStatusCount: post('tradeUrl', 'sellerGoodsInstComm/getCommStatusCount'),
  getSaleGoodsInstComm: post('tradeUrl', 'sellerGoodsInstComm/getGoodsInstComm/{commId}'),
  agreeSaleGoodsInstComm: post('tradeUrl', 'sellerGoodsInstComm/agreeGoodsInstComm/{commId}'),
  cancelSaleGoodsInstComm: post('tradeUrl', 'sellerGoodsInstComm/cancelGoodsInstComm/{commId}'),
  sendSaleGoodsInstComm: post('tradeUrl', 'sellerGoodsInstComm/sendGoodsInstComm'),
  getBuyerTrdPurchaseCommList: post(
    'tradeUrl',
    'buyerPurchaseComm/getTrdPurchaseCommList?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  getBuyerPurchaseComm: post('tradeUrl', 'buyerPurchaseComm/getTrdPurchaseComm/{commId}'),
  agreeSaleGoodsPurComm: post('tradeUrl', 'buyerPurchaseComm/agreeTrdPurchaseComm/{commId}'),
  cancelTrdPurchaseComm: post('tradeUrl', 'buyerPurchaseComm/cancelTrdPurchaseComm/{commId}'),
  sendTrdPurchaseComm: post('tradeUrl', 'buyerPurchaseComm/sendTrdPurchaseComm'),
  getBuyerPurchaseCommStatusCount: post('tradeUrl', 'buyerPurchaseComm/getCommStatusCount'),
  getSellerTrdPurchaseCommList: post(
    'tradeUrl',
    'sellerPurchaseComm/getTrdPurchaseCommList?page={2.pageNumber}&size={2.pageSize}&sort=gmtCreate,desc',
  ),
  getSellerPurchaseComm: post('tradeUrl', 'sellerPurchaseComm/getTrdPurchaseComm/{commId}'),
  getSellerPurchaseCommStatusCount: post('tradeUrl', 'sellerPurchaseComm/getCommStatusCount'),
  sendSellerTrdPurchaseComm: post('tradeUrl', 'sellerPurchaseComm/sendTrdPurchaseComm'),
  agreeSellerSaleGoodsPurComm: post('tradeUrl', 'sellerPurchaseComm/agreePurchaseComm/{commId}'),
  cancelSellerTrdPurchaseComm: post('tradeUrl', 'sellerPurchaseComm/cancelTrdPurchaseComm/{commId}'),
}
