import {once, post, postBare, type Subject, untold} from '../endpoint'
import type {BankBind, BankVerdict, CardBinding, CzcbAccDetail, PabBankCard} from '../records/bankAccount'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {FaceDemand} from '../records/confirmations'
import type {ReceivingAccount} from '../records/contractDetail'
import type {AccountInfo, FlowQuery, OutBank} from '../records/fundAccount'
import type {BankType, PayAccountInfo} from '../records/funds'
import type {
  AdvanceNotice,
  BankSmsRequest,
  BillPayInfo,
  FirstPayment,
  Instalments,
  LaterPayment,
  OrderPayInfo,
  PayInfo,
  PayReceipt,
  TopUpInfo,
} from '../records/pay'
import type {BalanceEntry, OutAmount, OutAmountBody, ReviewBody, TraderRow} from '../records/withdrawal'

/** Payments and fund accounts. */
export const Pay = {
  outamountNeedsplit: post<Outcome, [{outAmount: string}]>('payUrl', 'v2/payComp/outamountNeedsplit'),
  payTrdOrder: postBare<OrderPayInfo, [trdOrderId?: Id]>('tradeUrl', 'buyerTrdOrder/payTrdOrder/{1}'),
  sellerPayTrdOrder: postBare<OrderPayInfo, [trdOrderId?: Id]>('tradeUrl', 'sellerTrdOrder/payTrdOrder/{1}'),
  checkPayTrdOrder: postBare<unknown, [trdOrderId?: Id]>('tradeUrl', 'buyerTrdOrder/checkPayTrdOrder/{1}'),
  checkPaymentType: post<Instalments, [item: Pick<PayInfo, 'bizCode' | 'payServiceType'>]>(
    'tradeUrl',
    'pay/checkPaymentType',
  ),
  kvrBankTypeQuery: postBare<{type: BankType}[], []>('payUrl', 'payBank/kvrBankTypeQuery'),
  payment: once('支付', post<PayReceipt, [FirstPayment, of: Subject]>('tradeUrl', 'pay/payment'), {of: (_, of) => of}),
  paymentAgain: once('支付', post<PayReceipt, [LaterPayment, of: Subject]>('tradeUrl', 'pay/paymentAgain'), {
    of: (_, of) => of,
  }),
  findCurrentPAResult: untold(
    post<number, [order: {code: PayReceipt['paySubOrderCode']}]>('payUrl', 'payOrder/findCurrentPAResult'),
  ),
  getAuctionPayInfo: postBare<PayInfo, [aucId?: Id]>('tradeUrl', 'aucSeller/getAuctionPayInfo/{1}'),
  getGoodsInstAucPayInfo: postBare<PayInfo, [instId?: Id]>('tradeUrl', 'goodsInst/getGoodsInstAucPayInfo/{1}'),
  checkRestSetBill: post<BillPayInfo, [bill: {billId?: Id; conNo?: string; billType?: number; billNo?: string}]>(
    'tradeUrl',
    'settle/bill/checkRestSetBill',
  ),
  paymentFirstPayFeeQuery: post<PayInfo & BillPayInfo, [of: {contactNo?: string; billNo?: string}]>(
    'tradeUrl',
    'settle/bill/billPayFirstInfo',
  ),
  findPayInAccountInfoQuery: post<PageResult<PayAccountInfo>, [FlowQuery, PageQuery]>(
    'payUrl',
    'v2/payComp/findPayInAccountInfoQuery{?2}',
  ),
  findPayOutAccountInfoQuery: post<PageResult<OutAmount>, [FlowQuery, PageQuery]>(
    'payUrl',
    'v2/payComp/findPayOutAccountInfoQuery{?2}',
  ),
  findPayAccountInfoQueryWithPicUrl: post<PageResult<PayAccountInfo>, [FlowQuery, PageQuery]>(
    'payUrl',
    'v2/payComp/findPayAccountInfoQueryWithPicUrl{?2}',
  ),
  findUserOutBankInfo: post<OutBank, [{bankType: BankType}]>('payUrl', 'payComp/findUserOutBankInfo'),
  realAmountSubmit: once('提现', post<{result?: number}, [OutAmountBody]>('payUrl', 'payComp/realAmountSubmit'), {
    of: () => ({}),
    list: ({bankType}) => ({name: 'CashList', params: {whichBank: bankType}}),
  }),
  queryApprovalRecord: post<{status?: number}, [{entId?: number}]>('riskUrl', 'pay/queryApprovalRecord'),
  paymentPoundFee: post<PayInfo, [bill: {billId?: Id}]>('tradeUrl', 'settle/v2/applets/paymentPoundFee'),
  listFor: post<TraderRow[], [{bankType: BankType}]>('userUrl', 'trader/listFor'),
  getProjectName: post<{projectName: string}, [body: {username: string}, query: {username: string}]>(
    'userUrl',
    'project/getProjectName{?2}',
  ),
  findTraderInfo: post<BalanceEntry[], [{comCode?: string; username?: string; bankType: BankType}]>(
    'payUrl',
    'payComp/findTraderInfo',
  ),
  selectOutAmount: post<OutAmount, [body: {id?: Id}, id?: Id]>('payUrl', 'payComp/selectOutAmount/{2}'),
  paymentBreachBond: post<PayInfo, [objection: {disManNo?: string}]>('tradeUrl', 'breach/paymentBreachBond'),
  approveRealAmount: post<{result?: number}, [ReviewBody]>('payUrl', 'payComp/approveRealAmount'),
  createAdancePayMent: post<PayInfo, [contract: {conCode?: string}]>(
    'tradeUrl',
    'contract/advance/createAdancePayMent',
  ),
  updateAdvancePayToPaying: post<unknown, [AdvanceNotice]>('tradeUrl', 'contract/advance/updateAdvancePayToPaying'),
  getRefundPayMent: post<PayInfo, [contract: {conCode?: string}]>('tradeUrl', 'contract/advance/getRefundPayMent'),
  getPurchasePayInfo: postBare<PayInfo, [purId?: Id]>('tradeUrl', 'purchase/getPurchasePayInfo/{1}'),
  getInBackPayInfo: postBare<TopUpInfo, [aucId?: Id]>('tradeUrl', 'aucSeller/getInBackPayInfo/{1}'),
  getRestAccountPayInfo: post<PayInfo, [statement: {accountId?: Id}]>(
    'tradeUrl',
    'settle/bill/account/getRestAccountPayInfo',
  ),
  findTraderByAuditor: postBare<TraderRow, []>('userUrl', 'trader/findTraderByAuditor'),
  payUpdate: post<{filePath: string}, [form: FormData]>('tradeUrl', 'fileos/upload'),
  czcbAccDetail: post<CzcbAccDetail, []>('payUrl', 'czcb/accInfo/accDetail'),
  accPersonalFaceCheck: post<FaceDemand, [CzcbAccDetail]>('payUrl', 'czcb/accInfo/accPersonalFaceCheck'),
  accComSubmit: once('申请', post<Outcome, [CzcbAccDetail]>('payUrl', 'czcb/accInfo/accComSubmit'), {
    list: {name: 'AccountList'},
  }),
  sendChouZhouVerifySign: post<Outcome, [BankSmsRequest]>('payUrl', 'czcb/comm/sendVerifySign'),
  bankBindList: post<BankBind[], [Record<string, never>]>('payUrl', 'czcb/bankBind/list'),
  bankBindAdd: once('添加', post<BankVerdict, [CardBinding]>('payUrl', 'czcb/bankBind/add'), {
    list: {name: 'BankCard'},
  }),
  bankBindDelete: post<Outcome, [{id: Id}]>('payUrl', 'czcb/bankBind/delete'),
  applyAccDetail: post<ReceivingAccount, [{entId: number; projectName?: string}]>(
    'payUrl',
    'czcb/accInfo/payInfoDetail',
  ),
  accountmodify: post<BankVerdict, [CzcbAccDetail]>('payUrl', 'czcb/accInfo/accountmodify'),
  getAccountInfo: post<AccountInfo, [{entId?: number; userName?: string; password: string}]>(
    'payUrl',
    'czcb/comm/getAccountInfo',
  ),
  getBuyerContractDelayPayInfo: post<PayInfo, [delay: {delayNum?: Id; conId?: Id; delayPayEntId?: Id}]>(
    'tradeUrl',
    'buyer/contract/getContractDelayPayInfo',
  ),
  getSellerContractDelayPayInfo: post<PayInfo, [delay: {delayNum?: Id; conId?: Id; delayPayEntId?: Id}]>(
    'tradeUrl',
    'seller/contract/getContractDelayPayInfo',
  ),
  checkBusinessSmsExclude: postBare<Outcome, []>('userUrl', 'message/businessSmsExclude'),
  pabBankCardList: post<PabBankCard[], []>('payUrl', 'pab/bankCard/list'),
}
