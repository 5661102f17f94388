import {AuctionOf, MarginWay} from '@/Service/records/auction'
import {PayPageType} from '@/Service/records/pay'
import {dayText} from '../../../LocalPlatform/core/clock'
import {auctionById, signOf} from '../../../LocalPlatform/lots/auctions'
import {auc} from '../../../LocalPlatform/lots/seed/auctions'
import {inst, pur} from '../../../LocalPlatform/lots/seed/spot'
import {ent} from '../../../LocalPlatform/members/seed'
import {comm} from '../../../LocalPlatform/negotiations/seed'
import {billView} from '../../../LocalPlatform/trade/deliveryViews'
import {bil, con, ord} from '../../../LocalPlatform/trade/seed'
import {bills} from '../../../LocalPlatform/trade/store'
import {contractView} from '../../../LocalPlatform/trade/views'
import {voucherPicture} from '../../../LocalPlatform/trade/voucherPicture'
import {storedContract} from '../stored'
import type {Visits} from './visit'

const goods = () => ({assetAucStatus: AuctionOf.goods})
const billOf = (id: number) => bills.find(({billId}) => billId === id)!
const planOf = (conId: number) => ({conId, conCode: storedContract(conId).conCode, contractStatus: 2})
const today = () => ({time: dayText(), conNo: storedContract(con.withBills).conCode})
const unpaidOrder = () => ({trdOrderId: ord.unpaid})

const paid = {
  ImageUrlFlag: true,
  textTips: '支付成功',
  isSucess: true,
  successText: '资金管理',
  successRightText: '中查看支付记录',
  routeName: 'AccountList',
  isShow: false,
  payText: '继续支付',
} as const

export const tradeVisits = {
  AuctionCenterDetails: {as: 'buyer', params: () => ({id: auc.bidding})},
  AuctionCenter: {as: 'buyer', params: () => ({assetAuction: AuctionOf.goods})},
  Question: {},
  QuestionDetails: {params: () => ({item: {question: '如何出价？', answer: '<p>报名成功后即可出价。</p>'}})},
  BiddingResult: {as: 'buyer'},
  ResultNews: {as: 'buyer', params: () => ({aucCode: auctionById(auc.dealt).aucCode})},

  SignUp: {as: 'buyer', params: () => ({aucId: auc.toSignUp, count: '50'})},
  AssetSignUp: {
    as: 'buyer',
    params: () => ({
      aucId: auc.assetOfflineMargin,
      count: '1',
      assetAucOfflineStatus: MarginWay.offline,
      assetAucStatus: AuctionOf.asset,
    }),
  },
  SignConfirmList: {as: 'seller'},
  SignConfirmDetail: {as: 'seller', params: () => ({id: signOf(auc.inReview, ent.buyer)!.signId})},
  MyBid: {as: 'buyer', params: goods},
  BidDetail: {as: 'buyer', params: () => ({id: signOf(auc.dealt, ent.buyer)!.signId, textStatusTwo: '已中标'})},

  GoodsInStock: {as: 'buyer'},
  GoodsTrading: {as: 'buyer'},
  AskBuyList: {as: 'seller'},
  TradingDetails: {as: 'buyer', params: () => ({id: inst.negotiable})},
  AskBuyDetails: {as: 'seller', params: () => ({instId: pur.fixed})},
  SubmitOrder: {as: 'buyer', params: () => ({instId: inst.heavy, count: 10})},

  BuyNegotiation: {as: 'buyer'},
  SaleNegotiation: {as: 'seller'},
  BuyNegotiationDetail: {as: 'buyer', params: () => ({id: comm.awaitingBuyer})},
  SaleNegotiationDetail: {as: 'seller', params: () => ({id: comm.awaitingSeller})},

  OrderManagement: {as: 'buyer'},
  SaleOrderManagement: {as: 'seller'},
  BuyOrderDetail: {as: 'buyer', params: () => ({id: ord.unpaid})},
  SaleOrderDetail: {as: 'seller', params: () => ({id: ord.awaitingReceipt})},
  Confirm: {as: 'seller', params: () => ({id: ord.awaitingReceipt})},
  SignConfirmBox: {as: 'seller', params: () => ({id: ord.awaitingReceipt})},
  BuyCertificateImages: {as: 'buyer'},
  SaleCertificateImages: {as: 'seller', params: () => ({picUrl4Offline: voucherPicture})},

  BuyContractList: {as: 'buyer', params: goods},
  SaleContractList: {as: 'seller', params: goods},
  BuyContractDetail: {as: 'buyer', params: () => ({conId: con.withBills})},
  SaleContractDetail: {as: 'seller', params: () => ({conId: con.withBills})},

  BuyContractDeliveryDay: {
    as: 'buyer',
    params: () => ({...today(), contractData: JSON.stringify(contractView(storedContract(con.withBills), 'buy'))}),
  },
  SaleContractDeliveryDay: {as: 'seller', params: today},
  BuyContractDelivery: {as: 'buyer', params: () => planOf(con.planInForce)},
  SaleContractDelivery: {as: 'seller', params: () => planOf(con.planProposed)},
  BuyContractContacts: {as: 'buyer', params: () => ({...planOf(con.planInForce), status: 1})},
  SaleContractContacts: {as: 'seller', params: () => ({...planOf(con.planProposed), status: 1})},

  BuyBillList: {as: 'buyer'},
  SaleBillList: {as: 'seller'},
  BuyBillDetail: {as: 'buyer', params: () => ({id: bil.toInspect})},
  SaleBillDetail: {as: 'seller', params: () => ({id: bil.toShip})},
  CzPriceDown: {as: 'buyer', params: () => ({billInfo: billView(billOf(bil.atChouzhou), 'buy')})},
  PriceDown: {as: 'buyer', params: () => ({billInfo: billView(billOf(bil.acrossBanks), 'buy')})},

  OnLinePay: {as: 'buyer', params: unpaidOrder},
  OnLineBillPay: {
    as: 'buyer',
    params: () => ({billId: bil.toPay, conNo: today().conNo, payPageType: PayPageType.bill}),
  },
  OffLinePay: {as: 'buyer', params: unpaidOrder},
  AllPay: {as: 'buyer', params: unpaidOrder},
  PayResult: {as: 'buyer', params: () => ({obj: paid})},
  PayResultNew: {as: 'buyer', params: () => ({id: ord.contracted})},
  PayPage: {as: 'buyer', params: () => ({id: ord.unpaid})},
} satisfies Visits
