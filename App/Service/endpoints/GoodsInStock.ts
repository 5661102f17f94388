import {post, postBare, postSecond} from '../endpoint'

/** The spot market and the purchase-request hall. */
export const GoodsInStock = {
  getGoodsInstCenterList: postSecond('tradeUrl', 'goodsInst/getGoodsInstCenterList{?1}'),
  getPurchaseList: postSecond('tradeUrl', 'purchase/listPurchaseForCenter{?1}'),
  getGoodsInstDetail: postBare('tradeUrl', 'goodsInst/getGoodsInstDetail{?1}'),
  getPurchaseDetail: postBare('tradeUrl', 'purchase/getPurchase/{1}'),
  saveTrdOrder: post('tradeUrl', 'goodsInstPurchase/saveTrdOrder'),
  purchaseSaveTrdOrder: post('tradeUrl', 'purchase/saveTrdOrder'),
  fixedTrdOrder: postBare('tradeUrl', 'goodsInstPurchase/fixedTrdOrder/{1}'),
  purchaseFixedTrdOrder: postBare('tradeUrl', 'purchase/fixedTrdOrder/{1}'),
  countPrice: post('tradeUrl', 'goodsInstPurchase/countPrice'),
  purchaseCountPrice: post('tradeUrl', 'purchase/countPrice'),
  sendGoodsInstComm: post('tradeUrl', 'buyerGoodsInstComm/sendGoodsInstComm'),
  getInstAucDetail: postBare('tradeUrl', 'goodsInstAucPurchase/getInstAucDetail/{1}'),
  signAndBid: post('tradeUrl', 'goodsInstAucPurchase/signAndBid'),
  goodsInstAucBid: post('tradeUrl', 'goodsInstAucPurchase/bid'),
  goodsInstAucCountPrice: post('tradeUrl', 'goodsInstAucPurchase/countPrice'),
  getPurchaseDetailNew: postBare('tradeUrl', 'purchase/getPurchaseDetail?purId={1}'),
}
