/*
 * Binds each contract operation to a service address key, a path template and the types of its
 * arguments and answer, mostly in buyer and seller variants that differ by a path segment.
 * Placeholders count arguments from 1: in the close approvals `{2}` is `funcId`, after the review
 * record, so reordering a tuple means renumbering its template. Key and path do not always match:
 * `getRestSettlePlan` calls `getRestSettlePlanConfirmInfo`, while `getRestSettlePlanOld` calls the
 * path named `getRestSettlePlan`. Check the path before swapping one for the other. Everything
 * here goes to `tradeUrl` except `findPayAccountInfoQuery`, which goes to `payUrl`.
 */
import {once, post, postBare} from '../endpoint'
import type {BillChange, CalendarCancellation, NewBills} from '../records/bill'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {ContractFilter, Contract as ContractRecord} from '../records/contract'
import type {
  ChangeGoodsInst,
  CloseAnswer,
  CloseDetail,
  CloseReview,
  DelayInfo,
  DelayRequest,
  RenewalInfo,
  TransferAnswer,
  TransferRequest,
} from '../records/contractChanges'
import type {
  AccomPanyMarket,
  ContractChange,
  ContractPending,
  ContractText,
  SignRequest,
} from '../records/contractDetail'
import type {PayAccountInfo} from '../records/funds'
import type {NewInvoice, SettInsTicketSummary, TicketBill} from '../records/invoice'
import type {AmountCalendar, NewPlan, PlanContactChange, PlanDates, PlanEdit, SettlePlan} from '../records/settlePlan'

/** Contracts with their delivery plans, invoices and changes. */
export const Contract = {
  getConListBuyer: post<PageResult<ContractRecord>, [filter: ContractFilter, query: PageQuery]>(
    'tradeUrl',
    'v2/buyer/contract/getConList{?2}',
  ),
  getContractStatusCountBuyer: post<{statusCount: number}[], [nothing: object]>(
    'tradeUrl',
    'buyer/contract/getContractStatusCount',
  ),
  getConDetailBuyer: postBare<ContractRecord, [conId?: Id]>('tradeUrl', 'v2/buyer/contract/getConDetail/{1}'),
  checkApprovalAuthBuyer: post<Outcome, [nothing: object]>('tradeUrl', 'buyer/contract/checkApprovalAuth'),
  getContractCloseInfo4NewBuyer: once(
    '申请',
    post<unknown, [{conId: Id}]>('tradeUrl', 'buyer/contract/getContractCloseInfo4New'),
  ),
  getContractCloseInfo4NewUnAuthBuyer: once(
    '申请',
    post<unknown, [{conId: Id}]>('tradeUrl', 'buyer/contract/getContractCloseInfo4NewUnAuth'),
  ),
  getContractCloseDetail4NewBuyer: post<CloseDetail, [{conId?: Id; queryFlag: 2}]>(
    'tradeUrl',
    'buyer/contract/getContractCloseDetail4New',
  ),
  rejectContractClose4NewBuyer: post<unknown, [CloseAnswer]>('tradeUrl', 'buyer/contract/rejectContractClose4New'),
  confirmContractClose4NewBuyer: postBare<unknown, [funcId?: Id]>(
    'tradeUrl',
    'buyer/contract/confirmContractClose4New/{1}',
  ),
  getUnComfirmedRefunds: postBare<{advanceList?: PayAccountInfo[]}, [conCode?: string]>(
    'tradeUrl',
    'contract/advance/getUnComfirmedRefunds/{1}',
  ),
  comfirmRefund: postBare<unknown, [payOrderCode?: string]>('tradeUrl', 'contract/advance/comfirmRefund/{1}'),
  getConListSeller: post<PageResult<ContractRecord>, [filter: ContractFilter, query: PageQuery]>(
    'tradeUrl',
    'v2/seller/contract/getConList{?2}',
  ),
  getContractStatusCountSeller: post<{statusCount: number}[], [nothing: object]>(
    'tradeUrl',
    'seller/contract/getContractStatusCount',
  ),
  getConDetailSeller: postBare<ContractRecord, [conId?: Id]>('tradeUrl', 'v2/seller/contract/getConDetail/{1}'),
  checkApprovalAuthSeller: post<Outcome, [nothing: object]>('tradeUrl', 'seller/contract/checkApprovalAuth'),
  getContractCloseInfo4NewSeller: once(
    '申请',
    post<unknown, [{conId: Id}]>('tradeUrl', 'seller/contract/getContractCloseInfo4New'),
  ),
  getContractCloseInfo4NewUnAuthSeller: once(
    '申请',
    post<unknown, [{conId: Id}]>('tradeUrl', 'seller/contract/getContractCloseInfo4NewUnAuth'),
  ),
  getContractCloseDetail4NewSeller: post<CloseDetail, [{conId?: Id; queryFlag: 2}]>(
    'tradeUrl',
    'seller/contract/getContractCloseDetail4New',
  ),
  rejectContractClose4NewSeller: post<unknown, [CloseAnswer]>('tradeUrl', 'seller/contract/rejectContractClose4New'),
  dealContractCloseUnAuthSeller: post<unknown, [CloseAnswer]>('tradeUrl', 'seller/contract/dealContractCloseUnAuth'),
  confirmContractClose4NewSeller: postBare<unknown, [funcId?: Id]>(
    'tradeUrl',
    'seller/contract/confirmContractClose4New/{1}',
  ),
  getContractCloseCountSeller: post<{auditCount: number | string}, [nothing: object]>(
    'tradeUrl',
    'seller/contract/getContractCloseCount',
  ),
  getSellerContractCloseIdsSeller: post<number[], [nothing: object]>(
    'tradeUrl',
    'seller/contract/getSellerContractCloseIds',
  ),
  applicantContractCloseApproval: once(
    '申请',
    post('tradeUrl', 'manager/contractClose/applicantContractCloseApproval/{2}'),
  ),
  applicantContractCloseApprovalPass: post<unknown, [review: CloseReview, funcId?: Id]>(
    'tradeUrl',
    'manager/contractClose/applicantContractCloseApprovalPass/{2}',
  ),
  applicantContractCloseApprovalReject: post<unknown, [review: CloseReview, funcId?: Id]>(
    'tradeUrl',
    'manager/contractClose/applicantContractCloseApprovalReject/{2}',
  ),
  rejectContractCloseApproval: post<unknown, [review: CloseReview, funcId?: Id]>(
    'tradeUrl',
    'manager/contractClose/rejectContractCloseApproval/{2}',
  ),
  confirmContractCloseApproval: post<unknown, [review: CloseReview, funcId?: Id]>(
    'tradeUrl',
    'manager/contractClose/confirmContractCloseApproval/{2}',
  ),
  comfirmAdancePayMent: postBare<unknown, [majorCode?: string]>(
    'tradeUrl',
    'contract/advance/comfirmAdancePayMent/{1}',
  ),
  getRefundPayMent: post('tradeUrl', 'contract/advance/getRefundPayMent'),
  getConPendingBuyer: postBare<ContractPending, [conCode: string]>('tradeUrl', 'v2/buyer/contract/getConPending/{1}'),
  getConPendingSeller: postBare<ContractPending, [conCode: string]>('tradeUrl', 'v2/seller/contract/getConPending/{1}'),
  getRestSetBillCalendar: post<AmountCalendar, [{conNo: string; time?: string}]>(
    'tradeUrl',
    'settle/bill/getRestSetBillCalendar',
  ),
  getSettInsTicket: post<SettInsTicketSummary, [{conNo: string}]>('tradeUrl', 'settle/ticket/getSettInsTicket'),
  findPayAccountInfoQuery: post<PayAccountInfo[], [of: {contractNo: string; party: number}, query: PageQuery]>(
    'payUrl',
    'v2/payComp/findPayAccountInfoQueryWithPicUrlForContract{?2}',
  ),
  findContractChangeList: post<ContractChange[], [{conId: Id}]>(
    'tradeUrl',
    'v2/contractChange/findContractChangeListByConId',
  ),
  editSettInsTicket: post<Outcome, [{insTicketId: Id; ticketStatus: '2'}]>(
    'tradeUrl',
    'settle/ticket/editSettInsTicket',
  ),
  saveSettInsTicket: once('开票', post<Outcome, [NewInvoice]>('tradeUrl', 'settle/ticket/saveSettInsTicket'), {
    // Reduces the invoice to its contract number, so two invoices for contract 'C1' with different
    // contents both give `{conNo: 'C1'}`. Adding another field here would make those two results
    // differ. The `NewInvoice` type still describes the full argument of the wrapped post; this
    // selector builds a separate object and leaves the invoice unchanged.
    // `addOrUpdateRestSettleBill` selects by `conNo` too, whereas `buyerCancelSetBill` uses
    // `billId` and `sellerRefundDepositApplay` uses `conId`, each following the record its own
    // operation acts on. An invoice without the field gives `{conNo: undefined}` rather than
    // throwing.
    of: ({conNo}) => ({conNo}),
  }),
  getRestContGen: post<{description?: string}, [{conCode?: string}]>('tradeUrl', 'contgen/getRestContGen'),
  getConTextList: postBare<ContractText[], [conId: Id]>('tradeUrl', 'contgen/getConTextList/{1}'),
  buyerDealESign: post<{url: string}, [SignRequest]>('tradeUrl', 'buyer/contract/buyerDealESign'),
  sellerDealESign: post<{url: string}, [SignRequest]>('tradeUrl', 'seller/contract/sellerDealESign'),
  getContractDelayInfo: postBare<DelayInfo, [conId: Id]>('tradeUrl', 'buyer/contract/getContractDelayInfo/{1}'),
  getContractDelayInfoSale: postBare<DelayInfo, [conId: Id]>('tradeUrl', 'seller/contract/getContractDelayInfo/{1}'),
  sendContractExt: once(
    '申请',
    postBare<unknown, [conId: Id, count: string]>('tradeUrl', 'buyer/contract/sendContractExt/{1}/{2}'),
  ),
  getContractExtInfo: postBare<RenewalInfo, [conId?: Id]>('tradeUrl', 'buyer/contract/getContractExtInfo/{1}'),
  getContractExtensionInfo: postBare<RenewalInfo, [conId?: Id]>(
    'tradeUrl',
    'seller/contract/getContractExtensionInfo/{1}',
  ),
  sendContractDelay: once(
    '申请',
    post<Partial<Outcome>, [DelayRequest]>('tradeUrl', 'buyer/contract/sendContractDelay'),
  ),
  sendContractDelaySale: once(
    '申请',
    post<Partial<Outcome>, [DelayRequest]>('tradeUrl', 'seller/contract/sendContractDelay'),
  ),
  confirmContractDelay: postBare<Outcome, [funcId?: Id]>('tradeUrl', 'buyer/contract/confirmContractDelay/{1}'),
  confirmContractDelaySale: postBare<Outcome, [funcId?: Id]>('tradeUrl', 'seller/contract/confirmContractDelay/{1}'),
  rejectContractDelay: postBare<Outcome, [funcId?: Id]>('tradeUrl', 'buyer/contract/rejectContractDelay/{1}'),
  rejectContractDelaySale: postBare<Outcome, [funcId?: Id]>('tradeUrl', 'seller/contract/rejectContractDelay/{1}'),
  confirmContractExt: once(
    '下单',
    postBare<Outcome, [funcId: Id | undefined]>('tradeUrl', 'seller/contract/confirmContractExt/{1}'),
    {of: funcId => ({funcId})},
  ),
  rejectContractExt: postBare<Outcome, [funcId?: Id]>('tradeUrl', 'seller/contract/rejectContractExt/{1}'),
  getRestSettlePlanDate: post('tradeUrl', 'settle/plan/getRestSettlePlanDate'),
  getRestSettlePlan: post<SettlePlan, [{conNo: string; confirmType?: 1}]>(
    'tradeUrl',
    'settle/plan/getRestSettlePlanConfirmInfo',
  ),
  getRestSettlePlanOld: post<Pick<SettlePlan, 'settStatus' | 'perDTO'>, [{conNo: string}]>(
    'tradeUrl',
    'settle/plan/getRestSettlePlan',
  ),
  editRestSettlePlan: post<Outcome, [PlanEdit]>('tradeUrl', 'settle/plan/editRestSettlePlan'),
  addRestSettlePlan: once('提交', post<Outcome, [NewPlan]>('tradeUrl', 'settle/plan/addRestSettlePlan')),
  editSettlePlanContactInfo: post<Outcome, [PlanContactChange]>('tradeUrl', 'settle/plan/editSettlePlanContactInfo'),
  addOrUpdateRestSettleBill: once(
    '创建提单',
    post<unknown, [bills: NewBills]>('tradeUrl', 'settle/bill/addRestSettleBill'),
    {of: ({conNo}) => ({conNo})},
  ),
  buyerCancelSetBill: once(
    '申请',
    post<unknown, [bill: CalendarCancellation]>('tradeUrl', 'settle/bill/buyerCancelSetBill'),
    {of: ({billId}) => ({billId})},
  ),
  editRestSettleBill: post<unknown, [bill: BillChange]>('tradeUrl', 'settle/bill/editRestSettleBill'),
  addAccomPanyMarket: once(
    '提交',
    post<Outcome, [{conNo: string; marketPrice: number}]>('tradeUrl', 'accompany/market/addAccomPanyMarket'),
  ),
  getAccomPanyMarketList: post<AccomPanyMarket[], [{conNo: string}]>(
    'tradeUrl',
    'accompany/market/getAccomPanyMarketList',
  ),
  getAccomPanyMarket: post('tradeUrl', 'accompany/market/getAccomPanyMarket'),
  getWaitInsTickets: post<TicketBill[], [{conNo: string}]>('tradeUrl', 'settle/ticket/getWaitInsTickets'),
  getNewRestSettlePlanDate: post<PlanDates, [{conNo: string}]>('tradeUrl', 'settle/plan/getNewRestSettlePlanDate'),
  saveRestSettlePlanDate: post<unknown, [{conNo: string; useDateList: string[]}]>(
    'tradeUrl',
    'settle/plan/saveRestSettlePlanDate',
  ),
  getRestSettlePlanConfirmInfo: post('tradeUrl', 'settle/plan/getRestSettlePlanConfirmInfo'),
  sellerRefundDepositApplay: once(
    '申请',
    post<unknown, [margin: Pick<ContractRecord, 'conId' | 'conCode' | 'buyerDeposit'>]>(
      'tradeUrl',
      'seller/contract/sellerRefundDepositApplay',
    ),
    {of: ({conId}) => ({conId})},
  ),
  sendChangeGoodsInst: once('申请', post<unknown, [TransferRequest]>('tradeUrl', 'buyer/contract/sendChangeGoodsInst')),
  getChangeConDetail: postBare<ContractRecord, [conId?: Id]>(
    'tradeUrl',
    'v2/buyer/contract/getGoodsInstChangeConDetail/{1}',
  ),
  goodsInstChangeConfirm: postBare<unknown, [conId: Id]>('tradeUrl', 'v2/buyer/contract/goodsInstChangeConfirm/{1}'),
  changeGoodsInstDetail: post<ChangeGoodsInst, [{conId: Id}]>('tradeUrl', 'seller/contract/changeGoodsInstDetail'),
  confirmChangeGoodsInst: once(
    '提交',
    post<unknown, [TransferAnswer]>('tradeUrl', 'seller/contract/confirmChangeGoodsInst'),
  ),
  changeGoodsInstDetailBuyer: post<ChangeGoodsInst, [{conId: Id}]>('tradeUrl', 'buyer/contract/changeGoodsInstDetail'),
  getAssetConDetail: postBare<ContractRecord, [conId?: Id]>('tradeUrl', 'v2/seller/contract/getAssetConDetail/{1}'),
}
