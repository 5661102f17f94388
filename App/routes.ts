import type {DocumentOptions} from '@/Components/Web/openDocument'
import type {ContactParams, PlanParams} from '@/Pages/Delivery/Plan/params'
import type {OrderParams} from '@/Pages/Market/Deal/orderKinds'
import type {PayParams} from '@/Pages/Pay/kinds'
import type {PayResultObj} from '@/Pages/Pay/results'
import type {UsualAddress} from '@/Service/records/address'
import type {QaItem} from '@/Service/records/auctionNotice'
import type {BillBase} from '@/Service/records/bill'
import type {Id} from '@/Service/records/common'
import type {RouteName} from '@/State/routeNames'

type Route<RouteParams> = {load: () => Promise<object>; params?: RouteParams}

/** A screen whose code is fetched when it is first opened. Its module exports it under the route's name. */
const screen = <RouteParams = Record<string, never>>(load: () => Promise<object>): Route<RouteParams> => ({load})

/** Every screen above the tab frame, with the type of its parameters. */
export const routes = {
  // Login, registration and passwords
  LoginPage: screen(() => import('@/Pages/Login/LoginPage')),
  RegisterPage: screen(() => import('@/Pages/Login/RegisterPage')),
  successPage: screen(() => import('@/Pages/Login/RegistrationDone')),
  Disclaimer: screen(() => import('@/Pages/Login/Agreements')),
  UserDis: screen(() => import('@/Pages/Login/Agreements')),
  Privacy: screen(() => import('@/Pages/Login/Privacy')),
  ResetLoginPassword: screen(() => import('@/Pages/Login/ResetLoginPassword')),
  ForgetLoginPassword: screen<{num: number}>(() => import('@/Pages/Login/ForgetLoginPassword')),
  ResetPayPassword: screen(() => import('@/Pages/Login/ResetPayPassword')),
  ForgetPayPasswordFirst: screen(() => import('@/Pages/Login/ForgetPayPasswordFirst')),
  ForgetPayPasswordSecond: screen(() => import('@/Pages/Login/ForgetPayPassword')),
  ForgetPayPasswordThird: screen(() => import('@/Pages/Login/ForgetPayPassword')),

  // Home
  MoreResult: screen(() => import('@/Pages/Home/MoreResult')),
  /** The goods-train page, or the supply-chain page. */
  Car: screen<{type: 'car' | 'scm'}>(() => import('@/Pages/Home/Car')),

  // News and messages
  QuotesList: screen(() => import('@/Pages/News/QuotesList')),
  QuotesDetail: screen<{id: Id}>(() => import('@/Pages/News/QuotesDetail')),
  MessageList: screen(() => import('@/Pages/Messages/MessageList')),
  MessageDetails: screen<{item: Id}>(() => import('@/Pages/Messages/MessageDetails')),

  // Search and shops
  Search: screen(() => import('@/Pages/Search/Search')),
  /** Searches for `gdsName`, or for `production` when that is empty. */
  Result: screen<{item: {gdsName?: string; production?: string}}>(() => import('@/Pages/Search/Result/Result')),
  EnterpriseList: screen(() => import('@/Pages/Enterprises/EnterpriseList')),
  EnterpriseDetail: screen<{item: {entId: Id}}>(() => import('@/Pages/Enterprises/EnterpriseDetail')),

  // Settings
  Set: screen(() => import('@/Pages/Settings/Settings')),
  Edition: screen(() => import('@/Pages/Settings/Edition')),
  FeedBack: screen(() => import('@/Pages/Settings/FeedBack')),
  CancelAccount: screen(() => import('@/Pages/Settings/CancelAccount')),
  PrivacyPolicy: screen<{title?: string; PrivacyUrl: string}>(() => import('@/Pages/Settings/PrivacyPolicy')),
  Ostrel: screen(() => import('@/Pages/Settings/Ostrel')),
  AboutUs: screen(() => import('@/Pages/Settings/AboutUs')),
  MerchantSettled: screen(() => import('@/Pages/Settings/MerchantSettled')),
  BusinessSystem: screen(() => import('@/Pages/Settings/BusinessSystem')),

  // Auctions
  /** `souce` is "pay" on the return from a sign-up. */
  AuctionCenterDetails: screen<{id: Id; souce?: string}>(() => import('@/Pages/Auctions/Detail/AuctionCenterDetails')),
  /** `assetAuction` 1 lists asset auctions, 2 goods auctions. */
  AuctionCenter: screen<{assetAuction: Id}>(() => import('@/Pages/Auctions/Centre/AuctionCenter')),
  Question: screen(() => import('@/Pages/Auctions/Notices/Question')),
  QuestionDetails: screen<{item: QaItem}>(() => import('@/Pages/Auctions/Notices/QuestionDetails')),
  BiddingResult: screen(() => import('@/Pages/Auctions/Notices/BiddingResult')),
  ResultNews: screen<{aucCode: string}>(() => import('@/Pages/Auctions/Notices/ResultNews')),

  // Signing up for auctions
  SignUp: screen<{aucId: Id; count: string; addressDatas?: UsualAddress}>(() => import('@/Pages/SignUp/SignUp')),
  /** Here `assetAucOfflineStatus` is a `MarginWay`. The market passes neither it nor `assetAucStatus`. */
  AssetSignUp: screen<{aucId: Id; count: string; assetAucOfflineStatus?: number; assetAucStatus?: number}>(
    () => import('@/Pages/SignUp/AssetSignUp'),
  ),
  SignConfirmList: screen(() => import('@/Pages/SignUpReview/SignConfirmList')),
  SignConfirmDetail: screen<{id: Id}>(() => import('@/Pages/SignUpReview/SignConfirmDetail')),
  MyBid: screen<{assetAucStatus: number}>(() => import('@/Pages/MyBid/MyBid')),
  /** The two texts, a card's auction state and result, only give the title. */
  BidDetail: screen<{id: Id; textStatusOne?: string; textStatusTwo?: string}>(() => import('@/Pages/MyBid/BidDetail')),

  // Spot market and purchase-request hall
  GoodsInStock: screen(() => import('@/Pages/Market/List/GoodsInStock')),
  GoodsTrading: screen(() => import('@/Pages/Market/List/GoodsInStock')),
  AskBuyList: screen(() => import('@/Pages/Market/List/GoodsInStock')),
  TradingDetails: screen<{id: Id}>(() => import('@/Pages/Market/Detail/TradingDetails')),
  /** `instId` is the request's `purId`. */
  AskBuyDetails: screen<{instId: Id}>(() => import('@/Pages/Market/Detail/AskBuyDetails')),
  SubmitOrder: screen<OrderParams>(() => import('@/Pages/Market/Deal/SubmitOrder')),

  // Negotiations
  BuyNegotiation: screen(() => import('@/Pages/Negotiations/NegotiationList')),
  SaleNegotiation: screen(() => import('@/Pages/Negotiations/NegotiationList')),
  /** `purId` marks a negotiation on a purchase request. */
  BuyNegotiationDetail: screen<{id: Id; purId?: Id}>(() => import('@/Pages/Negotiations/NegotiationScreen')),
  SaleNegotiationDetail: screen<{id: Id; purId?: Id}>(() => import('@/Pages/Negotiations/NegotiationScreen')),

  // Orders
  OrderManagement: screen(() => import('@/Pages/Orders/OrderList')),
  SaleOrderManagement: screen(() => import('@/Pages/Orders/OrderList')),
  BuyOrderDetail: screen<{id: Id}>(() => import('@/Pages/Orders/OrderDetail')),
  SaleOrderDetail: screen<{id: Id}>(() => import('@/Pages/Orders/OrderDetail')),
  Confirm: screen<{id: Id}>(() => import('@/Pages/Orders/OfflineReceipt')),
  SignConfirmBox: screen<{id: Id}>(() => import('@/Pages/Orders/OfflineReceipt')),
  BuyCertificateImages: screen(() => import('@/Pages/Orders/VoucherScreens')),
  SaleCertificateImages: screen<{picUrl4Offline: string}>(() => import('@/Pages/Orders/VoucherScreens')),

  // Contracts
  BuyContractList: screen<{assetAucStatus: number}>(() => import('@/Pages/Contracts/List/ContractList')),
  SaleContractList: screen<{assetAucStatus: number}>(() => import('@/Pages/Contracts/List/ContractList')),
  BuyContractDetail: screen<{conId: Id}>(() => import('@/Pages/Contracts/Detail/ContractDetail')),
  SaleContractDetail: screen<{conId: Id; assetAucStatus?: number}>(
    () => import('@/Pages/Contracts/Detail/ContractDetail'),
  ),

  // Delivery days and plans
  /** `contractData` is the contract as JSON text. */
  BuyContractDeliveryDay: screen<{time: string; conNo: string; contractData: string}>(
    () => import('@/Pages/Delivery/Day/DeliveryDay'),
  ),
  SaleContractDeliveryDay: screen<{time: string; conNo: string}>(() => import('@/Pages/Delivery/Day/DeliveryDay')),
  BuyContractDelivery: screen<PlanParams>(() => import('@/Pages/Delivery/Plan/DeliveryPlan')),
  SaleContractDelivery: screen<PlanParams>(() => import('@/Pages/Delivery/Plan/DeliveryPlan')),
  BuyContractContacts: screen<ContactParams>(() => import('@/Pages/Delivery/Plan/ContactScreen')),
  SaleContractContacts: screen<ContactParams>(() => import('@/Pages/Delivery/Plan/ContactScreen')),

  // Bills of lading
  BuyBillList: screen(() => import('@/Pages/Bills/List/BillList')),
  SaleBillList: screen(() => import('@/Pages/Bills/List/BillList')),
  BuyBillDetail: screen<{id: Id}>(() => import('@/Pages/Bills/Detail/BuyBillDetail')),
  SaleBillDetail: screen<{id: Id}>(() => import('@/Pages/Bills/Detail/SaleBillDetail')),
  CzPriceDown: screen<{billInfo: BillBase}>(() => import('@/Pages/Bills/Payment/CzPriceDown')),
  PriceDown: screen<{billInfo: BillBase}>(() => import('@/Pages/Bills/Payment/PriceDown')),

  // Payments
  OnLinePay: screen<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  OnLineBillPay: screen<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  OffLinePay: screen<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  AllPay: screen<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  PayResult: screen<{obj: PayResultObj}>(() => import('@/Pages/Pay/PayResult')),
  PayResultNew: screen<{id?: Id; payer?: number; order?: boolean}>(() => import('@/Pages/Pay/PayResultNew')),
  PayPage: screen<{id: Id; showHeader?: boolean}>(() => import('@/Pages/Pay/PayPage')),

  // Addresses and contacts
  AddressWithPerson: screen(() => import('@/Pages/Addresses/AddressWithPerson')),
  AddAddress: screen<{type?: 'order'}>(() => import('@/Pages/Addresses/AddressForm')),
  ModifyAddress: screen<{addrId: Id}>(() => import('@/Pages/Addresses/AddressForm')),
  AddPerson: screen(() => import('@/Pages/Addresses/PersonForm')),
  ModifyPerson: screen<{entContactId: Id}>(() => import('@/Pages/Addresses/PersonForm')),
  /** `type` 1 returns to `SubmitOrder`, 2 to `SignUp`. */
  ChooseAddress: screen<{type: 1 | 2; instId?: Id; aucId?: Id; count?: number | string}>(
    () => import('@/Pages/Addresses/ChooseAddress'),
  ),

  // Viewers of pictures, documents and maps
  CertificateImages: screen<{imgurl: string}>(() => import('@/Pages/Viewers/CertificateImages')),
  WordWebView: screen<DocumentOptions & {url?: string}>(() => import('@/Pages/Viewers/WordWebView')),
  Logistics: screen<{billNo: string}>(() => import('@/Pages/Viewers/Logistics')),
} satisfies {[Name in RouteName]?: Route<unknown>}

/** A route that is not registered takes any parameters, and opens nothing. */
export type Params<Name extends RouteName> = Name extends 'Footer'
  ? {index: number}
  : Name extends keyof typeof routes
    ? NonNullable<(typeof routes)[Name]['params']>
    : Record<string, unknown>
