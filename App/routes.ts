import type {DocumentOptions} from '@/Components/Web/openDocument'
import type {FormParams} from '@/Pages/Authorisations/documentForms'
import type {ContactParams, PlanParams} from '@/Pages/Delivery/Plan/params'
import type {ObjectionParams} from '@/Pages/Disputes/Objections/formRules'
import type {RenewalParams} from '@/Pages/Joining/Qualification/renewal'
import type {OrderParams} from '@/Pages/Market/Deal/orderKinds'
import type {PayParams} from '@/Pages/Pay/kinds'
import type {PayResultObj} from '@/Pages/Pay/results'
import type {UsualAddress} from '@/Service/records/address'
import type {PhoneSigning} from '@/Service/records/applications'
import type {QaItem} from '@/Service/records/auctionNotice'
import type {RequestKey} from '@/Service/records/authorisations'
import type {BillBase} from '@/Service/records/bill'
import type {Id} from '@/Service/records/common'
import type {Amount} from '@/Service/records/funds'
import type {DisManage} from '@/Service/records/objection'
import type {ApplyRole} from '@/Service/records/permissions'
import type {PremiumTicket} from '@/Service/records/premium'
import type {PricedGoods, RegionCodes} from '@/Service/records/prices'
import type {EntLicense} from '@/Service/records/profile'
import type {SubRole, TraderAccount} from '@/Service/records/staff'
import type {MenuNode} from '@/Service/records/user'
import {fresh, type Route, result, screen} from '@/State/route'
import type {Numeric} from '@/Utils/decimal'

/**
 * Every screen above the tab frame: the type of its parameters, which of them name its record, and its module.
 * `navigate` returns to an open screen of the same record and merges the parameters; for another record the screen
 * starts anew, without the pop-ups, state and parameters of the old one.
 *
 * **These names are public**, and so are those of the parameters: notices, messages and links open screens by them. None
 * is renamed, or removed because nothing in the app opens it.
 */
// biome-ignore format: one line a route, however long
export const routes = {
  // Login, registration and passwords
  LoginPage: screen<{of?: string}>([], () => import('@/Pages/Login/LoginPage')),
  RegisterPage: screen(() => import('@/Pages/Login/RegisterPage')),
  successPage: result(() => import('@/Pages/Login/RegistrationDone')),
  Disclaimer: screen(() => import('@/Pages/Login/Agreements')),
  UserDis: screen(() => import('@/Pages/Login/Agreements')),
  Privacy: screen(() => import('@/Pages/Login/Privacy')),
  ResetLoginPassword: screen(() => import('@/Pages/Login/ResetLoginPassword')),
  ForgetLoginPassword: screen<{num: number}>('num', () => import('@/Pages/Login/ForgetLoginPassword')),
  ResetPayPassword: screen(() => import('@/Pages/Login/ResetPayPassword')),
  ForgetPayPasswordFirst: screen(() => import('@/Pages/Login/ForgetPayPasswordFirst')),
  ForgetPayPasswordSecond: screen(() => import('@/Pages/Login/ForgetPayPassword')),
  ForgetPayPasswordThird: screen(() => import('@/Pages/Login/ForgetPayPassword')),

  // Home
  MoreResult: screen(() => import('@/Pages/Home/MoreResult')),
  /** The goods-train page, or the supply-chain page. */
  Car: screen<{type: 'car' | 'scm'}>('type', () => import('@/Pages/Home/Car')),

  // News and messages
  QuotesList: screen(() => import('@/Pages/News/QuotesList')),
  QuotesDetail: screen<{id: Id}>('id', () => import('@/Pages/News/QuotesDetail')),
  MessageList: screen(() => import('@/Pages/Messages/MessageList')),
  MessageDetails: screen<{item: Id}>('item', () => import('@/Pages/Messages/MessageDetails')),

  // Search and shops
  Search: screen(() => import('@/Pages/Search/Search')),
  /** Searches for `gdsName`, or for `production` when that is empty. */
  Result: screen<{item: {gdsName?: string; production?: string}}>('item', () => import('@/Pages/Search/Result')),
  EnterpriseList: screen(() => import('@/Pages/Shops/EnterpriseList')),
  EnterpriseDetail: screen<{item: {entId: Id}}>('item.entId', () => import('@/Pages/Shops/EnterpriseDetail')),

  // Settings
  Set: screen(() => import('@/Pages/Settings/Settings')),
  Edition: screen(() => import('@/Pages/Settings/Edition')),
  FeedBack: screen(() => import('@/Pages/Settings/FeedBack')),
  CancelAccount: screen(() => import('@/Pages/Settings/CancelAccount')),
  PrivacyPolicy: screen<{title?: string; PrivacyUrl: string}>('PrivacyUrl', () => import('@/Pages/Settings/PrivacyPolicy')),
  Ostrel: screen(() => import('@/Pages/Settings/Ostrel')),
  AboutUs: screen(() => import('@/Pages/Settings/AboutUs')),
  MerchantSettled: screen(() => import('@/Pages/Settings/MerchantSettled')),
  BusinessSystem: screen(() => import('@/Pages/Settings/BusinessSystem')),

  // Auctions
  /** `souce` is "pay" on the return from a sign-up. */
  AuctionCenterDetails: screen<{id: Id; souce?: string}>('id', () => import('@/Pages/Auctions/Detail/AuctionCenterDetails')),
  /** `assetAuction` 1 lists asset auctions, 2 goods auctions. */
  AuctionCenter: screen<{assetAuction: Id}>('assetAuction', () => import('@/Pages/Auctions/Centre/AuctionCenter')),
  Question: screen(() => import('@/Pages/Auctions/Notices/Question')),
  QuestionDetails: screen<{item: QaItem}>('item', () => import('@/Pages/Auctions/Notices/QuestionDetails')),
  BiddingResult: screen(() => import('@/Pages/Auctions/Notices/BiddingResult')),
  ResultNews: screen<{aucCode: string}>('aucCode', () => import('@/Pages/Auctions/Notices/ResultNews')),

  // Signing up for auctions
  SignUp: screen<{aucId: Id; count: string; addressDatas?: UsualAddress}>('aucId', () => import('@/Pages/SignUps/Form/SignUp')),
  /** Here `assetAucOfflineStatus` is a `MarginWay`. The market passes neither it nor `assetAucStatus`. */
  AssetSignUp: screen<{aucId: Id; count: string; assetAucOfflineStatus?: number; assetAucStatus?: number; addressDatas?: UsualAddress}>('aucId', () => import('@/Pages/SignUps/Form/AssetSignUp')),
  SignConfirmList: screen(() => import('@/Pages/SignUps/Review/SignConfirmList')),
  SignConfirmDetail: screen<{id: Id}>('id', () => import('@/Pages/SignUps/Review/SignConfirmDetail')),
  MyBid: screen<{assetAucStatus: number}>('assetAucStatus', () => import('@/Pages/SignUps/MyBid/MyBid')),
  /** The two texts, a card's auction state and result, only give the title. */
  BidDetail: screen<{id: Id; textStatusOne?: string; textStatusTwo?: string}>('id', () => import('@/Pages/SignUps/MyBid/BidDetail')),

  // Spot market and purchase-request hall
  GoodsInStock: screen(() => import('@/Pages/Market/List/GoodsInStock')),
  GoodsTrading: screen(() => import('@/Pages/Market/List/GoodsInStock')),
  AskBuyList: screen(() => import('@/Pages/Market/List/GoodsInStock')),
  TradingDetails: screen<{id: Id}>('id', () => import('@/Pages/Market/Detail/TradingDetails')),
  /** `instId` is the request's `purId`. */
  AskBuyDetails: screen<{instId: Id}>('instId', () => import('@/Pages/Market/Detail/AskBuyDetails')),
  SubmitOrder: screen<OrderParams>(['instId', 'purId'], () => import('@/Pages/Market/Deal/SubmitOrder')),

  // Publishing: the wizards. `source` says that a list has opened one, and changes nothing.
  NewListed: screen<{instId?: Id; marketInstStatus?: Id; source?: boolean}>('instId', () => import('@/Pages/Publishing/Wizard/PostingWizard')),
  OfferProcess: screen<{aucId?: Id; marketAucStatus?: Id; source?: boolean}>('aucId', () => import('@/Pages/Publishing/Wizard/PostingWizard')),
  NewBuying: screen<{purId?: Id}>('purId', () => import('@/Pages/Publishing/Wizard/PostingWizard')),
  /** `isNew` is an `Editing`; `editTem` the template to change. */
  NewOfferTemplate: screen<{isNew: Id; editTem?: Id; isAucAss?: Id}>(['isNew', 'editTem'], () => import('@/Pages/Publishing/Wizard/Templates/NewOfferTemplate')),
  AddTargetMember: screen(() => import('@/Pages/Publishing/Wizard/AddTargetMember')),

  // Publishing: one's own postings
  ListingList: screen(() => import('@/Pages/Publishing/List/PostingList')),
  OfferByAuctionList: screen(() => import('@/Pages/Publishing/List/PostingList')),
  BuyingList: screen(() => import('@/Pages/Publishing/List/PostingList')),
  ListingDetails: screen<{id: Id}>('id', () => import('@/Pages/Publishing/Detail/PostingDetail')),
  OfferByAuctionDetails: screen<{id: Id}>('id', () => import('@/Pages/Publishing/Detail/PostingDetail')),
  BuyingDetails: screen<{id: Id}>('id', () => import('@/Pages/Publishing/Detail/PostingDetail')),
  Audit: screen<{instId: Id}>('instId', () => import('@/Pages/Publishing/Detail/PostingReview')),
  AucAudit: screen<{aucId: Id}>('aucId', () => import('@/Pages/Publishing/Detail/PostingReview')),
  AllTargetMember: screen<{AllTargetMember: {entId: Id}[]}>('AllTargetMember', () => import('@/Pages/Publishing/Detail/AllTargetMember')),
  ListingResult: screen<{instCode: string; unitName?: string}>('instCode', () => import('@/Pages/Publishing/Records/BidRecords')),
  OfferByAuctionResult: screen<{aucCode: string; assetAucStatus?: Id; unitName?: string}>('aucCode', () => import('@/Pages/Publishing/Records/BidRecords')),
  OfferByAuctionSignup: screen<{aucId: Id; assetAucStatus?: Id; unitName?: string}>('aucId', () => import('@/Pages/Publishing/Records/BidRecords')),
  SupplementaryFee: screen<{aucId: Id}>('aucId', () => import('@/Pages/Publishing/Records/SupplementaryFee')),
  ConfirmSupply: screen<{purId: Id; instCount?: Id; unitName?: string}>('purId', () => import('@/Pages/Publishing/Records/ConfirmSupply')),

  // Target members and their groups
  MemberList: screen(() => import('@/Pages/TargetMembers/MemberList')),
  AddMember: screen(() => import('@/Pages/TargetMembers/AddMember')),
  EditGroup: screen(() => import('@/Pages/TargetMembers/EditGroup')),
  EditTheFriendGroup: screen<{item: {friendEntId: Id}}>('item.friendEntId', () => import('@/Pages/TargetMembers/EditTheFriendGroup')),
  EditTheGroup: screen<{groupId: Id}>('groupId', () => import('@/Pages/TargetMembers/EditTheGroup')),
  // The direct-purchase market
  SuperMarket: screen(() => import('@/Pages/Market/Direct/SuperMarket')),
  SuperMarketInstDetail: screen<{id: Id}>('id', () => import('@/Pages/Market/Detail/TradingDetails')),
  SuperMarketAucDetail: screen<{id: Id; souce?: string}>('id', () => import('@/Pages/Auctions/Direct/SuperMarketAucDetail')),
  BiddPurchase: screen(() => import('@/Pages/SignUps/MyBid/MyBid')),
  BiddPurchaseDetail: screen<{id: Id; textStatusOne?: string; textStatusTwo?: string}>('id', () => import('@/Pages/SignUps/MyBid/BidDetail')),

  // Limited-time sales and auction halls
  LimitCenter: screen(() => import('@/Pages/Auctions/Limited/LimitCenter')),
  /** `id` is the listing's `instId`, a search result's `bizId` or the sale's `aucId`. */
  LimitDetails: screen<{id: Id}>('id', () => import('@/Pages/Auctions/Limited/LimitDetails')),
  AuctionCenterDetailsForSeller: screen<{id: Id}>('id', () => import('@/Pages/Auctions/Hall/Hall')),
  AuctionCenterDetailsForBuyer: screen<{id: Id}>('id', () => import('@/Pages/Auctions/Hall/Hall')),

  // Negotiations
  BuyNegotiation: screen(() => import('@/Pages/Negotiations/NegotiationList')),
  SaleNegotiation: screen(() => import('@/Pages/Negotiations/NegotiationList')),
  /** `purId` marks a negotiation on a purchase request. */
  BuyNegotiationDetail: screen<{id: Id; purId?: Id}>('id', () => import('@/Pages/Negotiations/NegotiationScreen')),
  SaleNegotiationDetail: screen<{id: Id; purId?: Id}>('id', () => import('@/Pages/Negotiations/NegotiationScreen')),

  // Orders
  OrderManagement: screen(() => import('@/Pages/Orders/OrderList')),
  SaleOrderManagement: screen(() => import('@/Pages/Orders/OrderList')),
  BuyOrderDetail: screen<{id: Id}>('id', () => import('@/Pages/Orders/OrderDetail')),
  SaleOrderDetail: screen<{id: Id}>('id', () => import('@/Pages/Orders/OrderDetail')),
  Confirm: screen<{id: Id}>('id', () => import('@/Pages/Orders/OfflineReceipt')),
  SignConfirmBox: screen<{id: Id}>('id', () => import('@/Pages/Orders/OfflineReceipt')),
  BuyCertificateImages: screen(() => import('@/Pages/Orders/VoucherScreens')),
  SaleCertificateImages: screen<{picUrl4Offline: string}>('picUrl4Offline', () => import('@/Pages/Orders/VoucherScreens')),

  // Contracts
  BuyContractList: screen<{assetAucStatus: number}>('assetAucStatus', () => import('@/Pages/Contracts/List/ContractList')),
  SaleContractList: screen<{assetAucStatus: number}>('assetAucStatus', () => import('@/Pages/Contracts/List/ContractList')),
  BuyContractDetail: screen<{conId: Id; tab?: 'delivery'}>('conId', () => import('@/Pages/Contracts/Detail/ContractDetail')),
  SaleContractDetail: screen<{conId: Id; assetAucStatus?: number; tab?: 'delivery'}>('conId', () => import('@/Pages/Contracts/Detail/ContractDetail')),

  // Contract changes
  BuyContractDelay: screen<{conId: Id; type?: number}>('conId', () => import('@/Pages/Contracts/Changes/ContractDelay')),
  SaleContractDelay: screen<{conId: Id; type?: number}>('conId', () => import('@/Pages/Contracts/Changes/ContractDelay')),
  BuyContractRenewal: screen<{conId: Id; type?: number}>('conId', () => import('@/Pages/Contracts/Changes/ContractRenewal')),
  SaleContractRenewal: screen<{conId: Id; type?: number}>('conId', () => import('@/Pages/Contracts/Changes/ContractRenewal')),
  BuyContractEnd: screen<{conId: Id}>('conId', () => import('@/Pages/Contracts/Changes/ContractEnd')),
  SaleContractEnd: screen<{conId: Id}>('conId', () => import('@/Pages/Contracts/Changes/ContractEnd')),
  BuyContractPreview: screen<{conCode: string}>('conCode', () => import('@/Pages/Contracts/Changes/ContractPreview')),
  SaleContractPreview: screen<{conCode: string}>('conCode', () => import('@/Pages/Contracts/Changes/ContractPreview')),
  BuyChangeContractDetail: screen<{conId: Id}>('conId', () => import('@/Pages/Contracts/Detail/ContractDetail')),
  BuyConfirmPay: screen<{conCode: string; conId: Id}>('conCode', () => import('@/Pages/Contracts/Changes/ConfirmPay')),
  SaleConfirmPay: screen<{majorCode?: string; amount: Amount; conId: Id}>('majorCode', () => import('@/Pages/Contracts/Changes/ConfirmPay')),

  // Objections, breaches and compensation
  BuyContractObjection: screen<ObjectionParams>(['dissentType', 'dissentRelId'], () => import('@/Pages/Disputes/Objections/ObjectionForm')),
  BuyObjectionList: screen(() => import('@/Pages/Disputes/Objections/ObjectionList')),
  BuyObjectionDetail: screen<{id?: Id}>('id', () => import('@/Pages/Disputes/Objections/ObjectionDetail')),
  BuyObjectionPay: fresh<{map: DisManage}>(() => import('@/Pages/Disputes/Objections/ObjectionPay')),
  BuyBreachList: screen(() => import('@/Pages/Disputes/Breaches/BreachList')),
  BuyBreachDetail: screen<{id?: Id}>('id', () => import('@/Pages/Disputes/Breaches/BreachDetail')),
  BuyCompensateDetail: screen<{compensateNo: string}>('compensateNo', () => import('@/Pages/Disputes/Breaches/CompensateDetail')),
  SaleContractObjection: screen<ObjectionParams>(['dissentType', 'dissentRelId'], () => import('@/Pages/Disputes/Objections/ObjectionForm')),
  SaleObjectionList: screen(() => import('@/Pages/Disputes/Objections/ObjectionList')),
  SaleObjectionDetail: screen<{id?: Id}>('id', () => import('@/Pages/Disputes/Objections/ObjectionDetail')),
  SaleObjectionPay: fresh<{map: DisManage}>(() => import('@/Pages/Disputes/Objections/ObjectionPay')),
  SaleBreachList: screen(() => import('@/Pages/Disputes/Breaches/BreachList')),
  SaleBreachDetail: screen<{id?: Id}>('id', () => import('@/Pages/Disputes/Breaches/BreachDetail')),
  SaleCompensateDetail: screen<{compensateNo: string}>('compensateNo', () => import('@/Pages/Disputes/Breaches/CompensateDetail')),

  // Delivery days and plans
  /** `contractData` is the contract as JSON text. */
  BuyContractDeliveryDay: screen<{time: string; conNo: string; contractData: string}>(['conNo', 'time'], () => import('@/Pages/Delivery/Day/DeliveryDay')),
  SaleContractDeliveryDay: screen<{time: string; conNo: string}>(['conNo', 'time'], () => import('@/Pages/Delivery/Day/DeliveryDay')),
  BuyContractDelivery: screen<PlanParams>('conId', () => import('@/Pages/Delivery/Plan/DeliveryPlan')),
  SaleContractDelivery: screen<PlanParams>('conId', () => import('@/Pages/Delivery/Plan/DeliveryPlan')),
  BuyContractContacts: screen<ContactParams>('conId', () => import('@/Pages/Delivery/Plan/ContactScreen')),
  SaleContractContacts: screen<ContactParams>('conId', () => import('@/Pages/Delivery/Plan/ContactScreen')),

  // Bills of lading
  BuyBillList: screen(() => import('@/Pages/Delivery/Bills/List/BillList')),
  SaleBillList: screen(() => import('@/Pages/Delivery/Bills/List/BillList')),
  BuyBillDetail: screen<{id: Id}>('id', () => import('@/Pages/Delivery/Bills/Detail/BuyBillDetail')),
  SaleBillDetail: screen<{id: Id}>('id', () => import('@/Pages/Delivery/Bills/Detail/SaleBillDetail')),
  CzPriceDown: screen<{billInfo: BillBase}>('billInfo.billId', () => import('@/Pages/Delivery/Bills/Payment/CzPriceDown')),
  PriceDown: screen<{billInfo: BillBase}>('billInfo.billId', () => import('@/Pages/Delivery/Bills/Payment/PriceDown')),

  // Payments
  OnLinePay: fresh<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  OnLineBillPay: fresh<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  OffLinePay: fresh<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  AllPay: fresh<PayParams>(() => import('@/Pages/Pay/PayScreen')),
  PayResult: result<{obj: PayResultObj}>(() => import('@/Pages/Pay/PayResult')),
  PayResultNew: result<{id?: Id; payer?: number; order?: boolean; offline?: boolean}>(() => import('@/Pages/Pay/PayResultNew')),
  PayPage: screen<{id: Id; showHeader?: boolean}>('id', () => import('@/Pages/Pay/PayPage')),

  // Fund accounts, withdrawals and bank cards
  /** The personal centre hands its menu codes over, which the page does not read. */
  AccountList: screen<{routerlist?: string[]}>([], () => import('@/Pages/Funds/Accounts/FundAccounts')),
  AccountListOld: screen(() => import('@/Pages/Funds/Accounts/AccountListOld')),
  Deposit: screen(() => import('@/Pages/Funds/Accounts/Deposit')),
  /** `whichBank` is a `Bank`; without it, 稠州银行. */
  WithdrawalApplication: screen<{whichBank?: Id}>('whichBank', () => import('@/Pages/Funds/Withdrawal/WithdrawalApplication')),
  WithdrawalSuccess: result<{price: string}>(() => import('@/Pages/Funds/Withdrawal/WithdrawalResults')),
  WithdrawalFailed: result(() => import('@/Pages/Funds/Withdrawal/WithdrawalResults')),
  CashList: screen<{whichBank?: Id; bankId?: string}>(['whichBank', 'bankId'], () => import('@/Pages/Funds/Withdrawal/CashList')),
  CashDetail: screen<{id: Id}>('id', () => import('@/Pages/Funds/Withdrawal/CashDetail')),
  BankCertification: fresh<{Bankurl: string}>(() => import('@/Pages/Funds/Cards/BankCertification')),
  BankCardManagement: screen(() => import('@/Pages/Funds/Cards/BankCardManagement')),
  BankCardManagementInfo: screen<{type: number}>('type', () => import('@/Pages/Funds/Cards/CardForm')),
  BankCard: screen(() => import('@/Pages/Funds/Cards/BankCard')),
  AddBankCard: screen(() => import('@/Pages/Funds/Cards/CardForm')),
  BankAccount: screen(() => import('@/Pages/Funds/Opening/BankAccount')),
  BankRouter: screen(() => import('@/Pages/Funds/Opening/BankRouter')),
  BankIogout: screen(() => import('@/Pages/Funds/Opening/BankIogout')),

  // Certification
  MCertificationHome: screen(() => import('@/Pages/Joining/Hub/MCertificationHome')),
  /** The authorisation screens return with `flairType` 2 when they have generated a letter. */
  SubmitQualificationIndex: screen<{flairType?: number}>([], () => import('@/Pages/Joining/Qualification/SubmitQualificationIndex')),
  SubmitQualificationGuide: screen<{titleText: string; bizType: number; type: number}>('bizType', () => import('@/Pages/Joining/Qualification/SubmitQualificationGuide')),
  SubmitQualificationDetails: screen<{showGuidePop?: boolean}>([], () => import('@/Pages/Joining/Qualification/SubmitQualificationDetails')),
  SubmitQualificationUpdate: screen<RenewalParams>(['applyCode', 'updateType'], () => import('@/Pages/Joining/Qualification/SubmitQualificationUpdate')),
  SubmitQualificationRemove: screen(() => import('@/Pages/Joining/Qualification/SubmitQualificationRemove')),
  CompanyOrPerson: screen(() => import('@/Pages/Joining/OnePage/CompanyOrPerson')),
  Moderated: screen(() => import('@/Pages/Joining/OnePage/CompanyOrPerson')),

  // Signed applications: market entry and the change of phone
  ApplyMarketReadingRisks: screen<{authType?: number}>('authType', () => import('@/Pages/Joining/Signing/Reading')),
  ApplyMarketCompanyFirst: screen(() => import('@/Pages/Joining/Signing/ApplicationForm')),
  ApplyMarketPersonFirst: screen(() => import('@/Pages/Joining/Signing/ApplicationForm')),
  ApplyMarketCompanySecond: screen(() => import('@/Pages/Joining/Signing/CompanySigning')),
  ApplyMarketPersonSecond: screen(() => import('@/Pages/Joining/Signing/PersonSigning')),
  ApplyMarketReadingEsign: screen<{url?: string}>('url', () => import('@/Pages/Joining/Signing/Reading')),
  ApplyMarketPreview: screen<{url?: string; authType?: number; download?: boolean}>('url', () => import('@/Pages/Joining/Signing/AgreementPreview')),
  ApplyMarketCompanyThird: screen<{showGuidePop?: boolean}>([], () => import('@/Pages/Joining/Signing/ApplicationReview')),
  ApplyMarketPersonThird: screen<{showGuidePop?: boolean}>([], () => import('@/Pages/Joining/Signing/ApplicationReview')),
  EditPhoneReadingRisks: screen<{authType?: number}>('authType', () => import('@/Pages/Joining/Signing/Reading')),
  EditPhoneCompanyFirst: screen(() => import('@/Pages/Joining/Signing/ApplicationForm')),
  EditPhonePersonFirst: screen(() => import('@/Pages/Joining/Signing/ApplicationForm')),
  EditPhoneCompanySecond: screen(() => import('@/Pages/Joining/Signing/CompanySigning')),
  EditPhonePersonSecond: screen(() => import('@/Pages/Joining/Signing/PersonSigning')),
  EditPhoneReadingEsign: screen<{url?: string; postData?: PhoneSigning}>(['url', 'postData'], () => import('@/Pages/Joining/Signing/Reading')),
  EditPhonePreview: screen<{url?: string; authType?: number; download?: boolean}>('url', () => import('@/Pages/Joining/Signing/AgreementPreview')),
  EditPhoneCompanyThird: screen<{showGuidePop?: boolean}>([], () => import('@/Pages/Joining/Signing/ApplicationReview')),
  EditPhonePersonThird: screen<{showGuidePop?: boolean}>([], () => import('@/Pages/Joining/Signing/ApplicationReview')),

  // Trading permissions
  ApplyJurisdictionIndex: screen(() => import('@/Pages/Permissions/ApplyJurisdictionIndex')),
  ApplyJurisdictionApplySale: screen<{item: ApplyRole}>('item.id', () => import('@/Pages/Permissions/ApplyJurisdictionApplySale')),
  /** `type` is a `VarietyMode`. */
  ApplyJurisdictionAddGoods: screen<{type: number; item: ApplyRole}>(['type', 'item.id'], () => import('@/Pages/Permissions/ApplyJurisdictionAddGoods')),

  // Authorisations
  AuthorizeIndex: screen(() => import('@/Pages/Authorisations/AuthorizeIndex')),
  AuthorizeItem: screen<{entId?: number; authorizeCode: string}>('authorizeCode', () => import('@/Pages/Authorisations/AuthorizeItem')),
  AuthorizeDetails: screen<RequestKey>(['authorizeCode', 'authorizeId'], () => import('@/Pages/Authorisations/AuthorizeDetails')),
  AuthorizeUpdate: screen<{authorizeCode: string}>('authorizeCode', () => import('@/Pages/Authorisations/DocumentForm')),
  AuthorizeAddClient: screen<FormParams>(['type', 'flairType', 'authorizeCode', 'authorizeId'], () => import('@/Pages/Authorisations/DocumentForm')),
  AuthorizeAddClientSeller: screen<FormParams>(['type', 'flairType', 'authorizeCode', 'authorizeId'], () => import('@/Pages/Authorisations/DocumentForm')),
  /** `type` is a `LetterMode`, and `filePath` the letter's address. */
  AuthorizePreview: screen<{authorizeCode?: string; filePath?: string; type: number; flairType: number}>(['filePath', 'type'], () => import('@/Pages/Authorisations/AuthorizePreview')),

  // Member information and certificates
  CertificationType: screen(() => import('@/Pages/Profile/CertificationType')),
  ConfirmPwd: screen(() => import('@/Pages/Profile/Changes/ConfirmPwd')),
  /** Without the `pass` of the check before them, `ChangeName` and `ChangePhone` show that check first. */
  ChangeName: screen<{pass?: string}>([], () => import('@/Pages/Profile/Changes/ChangeName')),
  ConfirmPhone: screen<{phone?: string}>('phone', () => import('@/Pages/Profile/Changes/ChangePhone')),
  ChangePhone: screen<{pass?: string}>([], () => import('@/Pages/Profile/Changes/ChangePhone')),
  ChangeEmail: screen(() => import('@/Pages/Profile/Changes/ContactChanges')),
  ChangeContact: screen(() => import('@/Pages/Profile/Changes/ContactChanges')),
  ChangeAddress: screen(() => import('@/Pages/Profile/Changes/ContactChanges')),
  Introduction: screen(() => import('@/Pages/Profile/Changes/Introduction')),
  CertificationInformation: screen(() => import('@/Pages/Certificates/CertificationInformation')),
  CertificateDetails: screen<{id: Id}>('id', () => import('@/Pages/Certificates/CertificateDetails')),
  /** `status` 0 adds one; any other changes the `certificate`. */
  AddOrChangeCertificate: screen<{status: number; certificate?: EntLicense}>(['status', 'certificate.entLicenseId'], () => import('@/Pages/Certificates/AddOrChangeCertificate')),

  // Addresses and contacts
  AddressWithPerson: screen(() => import('@/Pages/Addresses/AddressWithPerson')),
  AddAddress: screen<{type?: 'order'}>([], () => import('@/Pages/Addresses/AddressForm')),
  ModifyAddress: screen<{addrId: Id}>('addrId', () => import('@/Pages/Addresses/AddressForm')),
  AddPerson: screen(() => import('@/Pages/Addresses/PersonForm')),
  ModifyPerson: screen<{entContactId: Id}>('entContactId', () => import('@/Pages/Addresses/PersonForm')),
  /** `type` 1 returns to `SubmitOrder`, 2 to `SignUp`. */
  ChooseAddress: screen<{type: 1 | 2 | 3; instId?: Id; aucId?: Id; count?: number | string}>(['type', 'instId', 'aucId'], () => import('@/Pages/Addresses/ChooseAddress')),

  // Sub-accounts, roles and projects
  AccountManage: screen<{treeList: MenuNode[]}>([], () => import('@/Pages/SubAccount/AccountManage')),
  SubAccount: screen(() => import('@/Pages/SubAccount/AccountList')),
  AddSubAccount: screen(() => import('@/Pages/SubAccount/AccountForms')),
  SubAccountDetail: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountDetail')),
  EditSubAccount: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountForms')),
  SubAccountRoleMenu: screen<{entId: Id}>('entId', () => import('@/Pages/SubAccount/RoleBinding')),
  Trader: screen(() => import('@/Pages/SubAccount/AccountList')),
  AddTrader: screen(() => import('@/Pages/SubAccount/AccountForms')),
  TraderDetail: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountDetail')),
  EditTrader: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountForms')),
  RoleMenu: screen<{entId: Id}>('entId', () => import('@/Pages/SubAccount/RoleBinding')),
  Calculater: screen(() => import('@/Pages/SubAccount/AccountList')),
  AddCalculater: screen(() => import('@/Pages/SubAccount/AccountForms')),
  CalculaterDetail: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountDetail')),
  EditCalculater: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountForms')),
  RoleCalculater: screen<{entId: Id}>('entId', () => import('@/Pages/SubAccount/RoleBinding')),
  Examine: screen(() => import('@/Pages/SubAccount/AccountList')),
  AddExamine: screen(() => import('@/Pages/SubAccount/AccountForms')),
  ExamineDetail: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountDetail')),
  EditExamine: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountForms')),
  ExamineRoleMenu: screen<{entId: Id}>('entId', () => import('@/Pages/SubAccount/RoleBinding')),
  Commander: screen(() => import('@/Pages/SubAccount/AccountList')),
  AddCommander: screen(() => import('@/Pages/SubAccount/AccountForms')),
  CommanderDetail: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountDetail')),
  EditCommander: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountForms')),
  Auditor: screen(() => import('@/Pages/SubAccount/AccountList')),
  AddAuditor: screen(() => import('@/Pages/SubAccount/AccountForms')),
  AuditorDetail: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountDetail')),
  EditAuditor: screen<TraderAccount>('entId', () => import('@/Pages/SubAccount/AccountForms')),
  Project: screen(() => import('@/Pages/SubAccount/Project')),
  Permission: screen(() => import('@/Pages/SubAccount/Permission')),
  AddPermission: screen(() => import('@/Pages/SubAccount/RoleEditor')),
  EditPermission: screen<{item: SubRole}>('item.subRoleId', () => import('@/Pages/SubAccount/RoleEditor')),

  // Partner-bank financing
  ApplyFinancingList: screen<{source?: boolean}>([], () => import('@/Pages/Financing/Hub/ApplyFinancingList')),
  /** With `source` it starts anew each time the member comes back to it. */
  ApplyFinancingCompany: screen<{applyCode?: string; source?: boolean}>('applyCode', () => import('@/Pages/Financing/Application/ApplyFinancing')),
  ApplyFinancingPerson: screen<{applyCode?: string; source?: boolean}>('applyCode', () => import('@/Pages/Financing/Application/ApplyFinancing')),
  /** With `isBtn` the application can be confirmed. */
  ApplyFinancingDetailCompany: screen<{applyCode: string; isBtn?: boolean}>('applyCode', () => import('@/Pages/Financing/Application/ApplyFinancingDetail')),
  ApplyFinancingDetailPerson: screen<{applyCode: string; isBtn?: boolean}>('applyCode', () => import('@/Pages/Financing/Application/ApplyFinancingDetail')),
  /** `type` 1 is read-only. */
  EntrustPay: screen<{applyCode: string; projectNo: string; type?: number}>(['applyCode', 'projectNo'], () => import('@/Pages/Financing/Loans/EntrustPay')),
  MoneyDetail: screen<{title: string; projectNo?: string; applyAccountNo?: string; applyAccountName?: string}>(['projectNo', 'applyAccountNo'], () => import('@/Pages/Financing/Loans/LoanLists')),
  RepaymentDetail: screen<{orderNo: string}>('orderNo', () => import('@/Pages/Financing/Loans/LoanLists')),

  // Member services
  Subscription: screen(() => import('@/Pages/MemberServices/Subscriptions/Subscription')),
  EditSub: screen(() => import('@/Pages/MemberServices/Subscriptions/EditSub')),
  AddSub: screen(() => import('@/Pages/MemberServices/Subscriptions/AddSub')),
  SmsManagement: screen(() => import('@/Pages/MemberServices/Sms/SmsManagement')),
  ServiceFeeSettlement: screen(() => import('@/Pages/MemberServices/Statements/StatementList')),
  ServiceFeeSettlementDetails: screen<{id: Id}>('id', () => import('@/Pages/MemberServices/Statements/StatementDetail')),
  ServiceFeeSettlementPreview: screen<{id?: Id; url?: string; title?: string}>(['id', 'url'], () => import('@/Pages/MemberServices/Statements/StatementPreview')),
  Confirmer: screen(() => import('@/Pages/MemberServices/Confirmer')),

  // Premium membership, the application centre and prices
  /** `type` is a `PremiumEntry`, here without effect. */
  Advertisement: screen<{type?: number}>([], () => import('@/Pages/Premium/Advertisement')),
  PremiumUserPay: screen<{type: number}>('type', () => import('@/Pages/Premium/PremiumUserPay')),
  UserCenterRecord: screen(() => import('@/Pages/Premium/UserCenterRecord')),
  DetailsRecord: screen(() => import('@/Pages/Premium/DetailsRecord')),
  /** The invoice for the order `noid`; without `isNew`, in the place of the one that `failed`. */
  NewRecord: screen<{noid: string; price: Numeric; isNew: boolean; failed?: PremiumTicket}>('noid', () => import('@/Pages/Premium/NewRecord')),
  Seal: screen(() => import('@/Pages/Premium/AppCentre')),
  Tessora: screen(() => import('@/Pages/Premium/AppCentre')),
  PriceInquiry: screen(() => import('@/Pages/Prices/PriceInquiry')),
  PriceDetail: fresh<{name?: string; catid: Id; projectName?: string} & Partial<RegionCodes>>(() => import('@/Pages/Prices/PriceDetail')),
  PriceEcharts: fresh<{name?: string} & PricedGoods>(() => import('@/Pages/Prices/PriceEcharts')),

  // Viewers of pictures, documents and maps
  CertificateImages: screen<{imgurl: string}>('imgurl', () => import('@/Pages/Viewers/CertificateImages')),
  WordWebView: screen<DocumentOptions & {url?: string}>(['url', 'signCode'], () => import('@/Pages/Viewers/WordWebView')),
  Logistics: screen<{billNo: string}>('billNo', () => import('@/Pages/Viewers/Logistics')),
} satisfies Record<string, Route>

/** 'Footer' is the tab frame. */
export type RouteName = keyof typeof routes | 'Footer'

export type Params<Name extends RouteName> = Name extends keyof typeof routes
  ? NonNullable<(typeof routes)[Name]['params']>
  : {index?: number}
