/** The name of every screen that the platform's links, notices and menus can ask for. */
// biome-ignore format: one block an area
export type RouteName =
  // Application shell and global services
  | 'Footer'
  // Shared components
  | 'CertificateImages' | 'WordWebView' | 'Logistics'
  // Login and registration
  | 'LoginPage' | 'RegisterPage' | 'ForgetLoginPassword' | 'successPage' | 'ResetLoginPassword' | 'ResetPayPassword'
  | 'ForgetPayPasswordFirst' | 'ForgetPayPasswordSecond' | 'ForgetPayPasswordThird' | 'UserDis' | 'Privacy'
  | 'Disclaimer'
  // Auction centre and live bidding
  | 'MyBid' | 'BidDetail' | 'BiddingResult' | 'AuctionCenter' | 'AuctionCenterDetails' | 'SignUp' | 'ResultNews'
  | 'Question' | 'QuestionDetails' | 'AssetSignUp'
  // Payments
  | 'PayPage' | 'OnLinePay' | 'OnLineBillPay' | 'AllPay' | 'PayResultNew' | 'OffLinePay' | 'PayResult'
  // Home and discovery
  | 'Search' | 'Result' | 'EnterpriseList' | 'EnterpriseDetail' | 'QuotesList' | 'QuotesDetail' | 'MessageList'
  | 'MessageDetails' | 'Car' | 'MoreResult'
  // Personal centre and settings
  | 'Set' | 'AboutUs' | 'FeedBack' | 'Edition' | 'PrivacyPolicy' | 'CancelAccount' | 'Ostrel' | 'MerchantSettled'
  | 'BusinessSystem'
  // Spot goods and purchase-request market
  | 'GoodsTrading' | 'TradingDetails' | 'SubmitOrder' | 'AskBuyDetails' | 'AskBuyList' | 'GoodsInStock'
  // Orders, sign-confirmation and negotiation
  | 'OrderManagement' | 'BuyOrderDetail' | 'SaleOrderManagement' | 'SaleOrderDetail' | 'Confirm' | 'BuyNegotiation'
  | 'BuyNegotiationDetail' | 'SaleNegotiation' | 'SaleNegotiationDetail' | 'BuyCertificateImages'
  | 'SaleCertificateImages' | 'SignConfirmList' | 'SignConfirmDetail' | 'SignConfirmBox'
  // Contract lists
  | 'BuyContractList' | 'SaleContractList'
  // Contract detail
  | 'BuyContractDetail' | 'SaleContractDetail'
  // Contract delivery
  | 'BuyContractDelivery' | 'BuyContractContacts' | 'BuyContractDeliveryDay' | 'SaleContractDelivery'
  | 'SaleContractContacts' | 'SaleContractDeliveryDay'
  // Contract changes
  | 'BuyContractRenewal' | 'BuyContractDelay' | 'BuyChangeContractDetail' | 'BuyContractPreview'
  | 'BuyContractObjection' | 'BuyContractEnd' | 'BuyConfirmPay' | 'SaleContractDelay' | 'SaleContractRenewal'
  | 'SaleContractPreview' | 'SaleContractObjection' | 'SaleContractEnd' | 'SaleConfirmPay'
  // Bills of lading
  | 'BuyBillList' | 'BuyBillDetail' | 'SaleBillList' | 'SaleBillDetail' | 'PriceDown' | 'CzPriceDown'
  // Objections, breaches and compensation
  | 'SaleObjectionList' | 'SaleObjectionDetail' | 'SaleObjectionPay' | 'BuyObjectionList' | 'BuyObjectionDetail'
  | 'BuyObjectionPay' | 'BuyBreachList' | 'BuyBreachDetail' | 'BuyCompensateDetail' | 'SaleBreachList'
  | 'SaleBreachDetail' | 'SaleCompensateDetail'
  // Fund accounts and bank cards
  | 'Deposit' | 'WithdrawalApplication' | 'WithdrawalSuccess' | 'WithdrawalFailed' | 'AccountListOld' | 'AccountList'
  | 'CashList' | 'CashDetail' | 'BankCertification' | 'BankCardManagement' | 'BankCardManagementInfo' | 'BankAccount'
  | 'BankCard' | 'AddBankCard' | 'BankIogout' | 'BankRouter'
  // Auction halls and limited-time sales
  | 'AuctionCenterDetailsForSeller' | 'AuctionCenterDetailsForBuyer' | 'LimitCenter' | 'LimitDetails'
  // Auction offer publishing
  | 'OfferByAuctionList' | 'OfferByAuctionSignup' | 'OfferByAuctionResult' | 'SupplementaryFee'
  | 'OfferByAuctionDetails' | 'OfferProcess' | 'NewOfferTemplate' | 'AddTargetMember' | 'AucAudit'
  // Listing management
  | 'ListingList' | 'NewListed' | 'ListingDetails' | 'ListingResult' | 'AllTargetMember' | 'Audit'
  // Purchase-request publishing
  | 'BuyingList' | 'NewBuying' | 'BuyingDetails' | 'ConfirmSupply'
  // Market direct purchase
  | 'SuperMarket' | 'SuperMarketAucDetail' | 'SuperMarketInstDetail' | 'BiddPurchase' | 'BiddPurchaseDetail'
  // Membership certification
  | 'SubmitQualificationIndex' | 'SubmitQualificationDetails' | 'SubmitQualificationUpdate'
  | 'SubmitQualificationRemove' | 'SubmitQualificationGuide' | 'MCertificationHome' | 'CompanyOrPerson' | 'Moderated'
  // Signed applications and trading permissions
  | 'ApplyMarketCompanyFirst' | 'ApplyMarketCompanySecond' | 'ApplyMarketCompanyThird' | 'ApplyMarketPersonFirst'
  | 'ApplyMarketPersonSecond' | 'ApplyMarketPersonThird' | 'ApplyMarketReadingRisks' | 'ApplyMarketPreview'
  | 'ApplyMarketReadingEsign' | 'EditPhoneCompanyFirst' | 'EditPhoneCompanySecond' | 'EditPhoneCompanyThird'
  | 'EditPhonePersonFirst' | 'EditPhonePersonSecond' | 'EditPhonePersonThird' | 'EditPhoneReadingRisks'
  | 'EditPhonePreview' | 'EditPhoneReadingEsign' | 'ApplyJurisdictionIndex' | 'ApplyJurisdictionApplySale'
  | 'ApplyJurisdictionAddGoods' | 'AuthorizeIndex' | 'AuthorizeAddClient' | 'AuthorizeItem' | 'AuthorizeDetails'
  | 'AuthorizePreview' | 'AuthorizeUpdate' | 'AuthorizeAddClientSeller'
  // Member information and contacts
  | 'MemberList' | 'AddMember' | 'EditGroup' | 'EditTheFriendGroup' | 'EditTheGroup' | 'CertificationInformation'
  | 'CertificateDetails' | 'AddOrChangeCertificate' | 'AddressWithPerson' | 'ChooseAddress' | 'AddAddress'
  | 'AddPerson' | 'ModifyPerson' | 'ModifyAddress' | 'CertificationType' | 'Introduction' | 'ConfirmPwd'
  | 'ChangeName' | 'ConfirmPhone' | 'ChangePhone' | 'ChangeEmail' | 'ChangeAddress' | 'ChangeContact'
  // Premium membership and price data
  | 'Advertisement' | 'PremiumUserPay' | 'UserCenterRecord' | 'DetailsRecord' | 'NewRecord' | 'PriceInquiry'
  | 'PriceDetail' | 'PriceEcharts' | 'Seal' | 'Tessora'
  // Partner-bank financing
  | 'ApplyFinancingCompany' | 'ApplyFinancingPerson' | 'EntrustPay' | 'MoneyDetail' | 'RepaymentDetail'
  | 'ApplyFinancingList' | 'ApplyFinancingDetailPerson' | 'ApplyFinancingDetailCompany'
  // Sub-accounts, roles and projects
  | 'AccountManage' | 'SubAccount' | 'AddSubAccount' | 'SubAccountDetail' | 'SubAccountRoleMenu' | 'EditSubAccount'
  | 'Trader' | 'AddTrader' | 'TraderDetail' | 'RoleMenu' | 'EditTrader' | 'Calculater' | 'CalculaterDetail'
  | 'AddCalculater' | 'EditCalculater' | 'RoleCalculater' | 'Commander' | 'AddCommander' | 'CommanderDetail'
  | 'EditCommander' | 'Auditor' | 'AddAuditor' | 'AuditorDetail' | 'EditAuditor' | 'Project' | 'Permission'
  | 'AddPermission' | 'EditPermission' | 'Examine' | 'AddExamine' | 'ExamineDetail' | 'EditExamine'
  | 'ExamineRoleMenu'
  // Member services
  | 'SmsManagement' | 'ServiceFeeSettlement' | 'ServiceFeeSettlementDetails' | 'ServiceFeeSettlementPreview'
  | 'Subscription' | 'EditSub' | 'AddSub' | 'Confirmer'
