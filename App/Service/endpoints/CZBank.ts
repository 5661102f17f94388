import {get, once, onceIfNew, post} from '../endpoint'
import type {AccountHolder, BankBind, BankVerdict, CardBinding} from '../records/bankAccount'
import type {TransferReceipt, Verdict} from '../records/bill'
import type {Id, Outcome, PageQuery} from '../records/common'
import type {FaceDemand} from '../records/confirmations'
import type {
  ApplicantInfo,
  Confirmed,
  EmergencyContact,
  EnterpriseInfo,
  FinancingApply,
  FinancingApplyDetail,
  FinancingOrder,
  LegalRepInfo,
  LoanAccount,
  OfApplication,
  PersonSignInfo,
  ProjectPayInfo,
  ProjectPayment,
  QuoteQuery,
  Repayment,
  RepaymentItem,
  TermsToSave,
  UserPayDetailInfo,
} from '../records/financing'
import type {AccountMoney, BalanceQuery} from '../records/funds'

/** 稠州银行: financing, the fund account and bank cards. */
export const CZBank = {
  findProjectList: post('payUrl', 'czcb/project/findProjectList'),
  findList: post<FinancingApply, [member: {entId?: number}, page: PageQuery]>(
    'payUrl',
    'czcb/financingApply/findList{?2}',
  ),
  getApplyDetailInfo: get<FinancingApplyDetail, [OfApplication]>(
    'payUrl',
    'czcb/financingApply/getApplyDetailInfo{?1}',
  ),
  saveApplyInfo: onceIfNew(
    'applyCode',
    post<Partial<OfApplication>, [TermsToSave]>('payUrl', 'czcb/financingApply/saveApplyInfo'),
  ),
  saveApplyQyInfo: post<Partial<OfApplication>, [OfApplication & EnterpriseInfo]>(
    'payUrl',
    'czcb/financingApply/saveApplyQyInfo',
  ),
  saveApplyQyLegalPersonInfo: post<FaceDemand, [Confirmed & LegalRepInfo]>(
    'payUrl',
    'czcb/financingApply/saveApplyQyLegalPersonInfo',
  ),
  saveApplyGrInfo: post<Partial<OfApplication>, [OfApplication & ApplicantInfo]>(
    'payUrl',
    'czcb/financingApply/saveApplyGrInfo',
  ),
  saveApplyGrEmergencyPersonInfo: post<FaceDemand, [Confirmed & EmergencyContact]>(
    'payUrl',
    'czcb/financingApply/saveApplyGrEmergencyPersonInfo',
  ),
  comfirmFinancingApply: post<FaceDemand, [Confirmed]>('payUrl', 'czcb/financingApply/comfirmFinancingApply'),
  getProjectPayInfo: get<ProjectPayInfo, [applyCode: string, projectNo: string]>(
    'payUrl',
    'czcb/financingApply/getProjectPayInfo?applyCode={1}&projectNo={2}',
  ),
  saveProjectPayInfo: post<FaceDemand, [ProjectPayment]>('payUrl', 'czcb/financingApply/saveProjectPayInfo'),
  confirmProjectPay: post<FaceDemand, [ProjectPayment]>('payUrl', 'czcb/freeze/confirm/getConfirmProjectPayInfo'),
  confirmCargoCzcb: post<Verdict, [receipt: TransferReceipt & {billId?: number; billNo?: string}]>(
    'tradeUrl',
    'settle/bill/confirmCargoCzcb',
  ),
  findAssetPackageRepaymentDetails: post<RepaymentItem[], [{projectNo?: string}]>(
    'payUrl',
    'czcb/project/findAssetPackageRepaymentDetails',
  ),
  findFinancingOrderList: post<FinancingOrder[], [LoanAccount]>('payUrl', 'czcb/financing/findFinancingOrderList'),
  findOrderList: post<RepaymentItem[], [{orderNo?: string}]>('payUrl', 'czcb/financing/findOrderList'),
  findAllAccountMoneyCombined: post<AccountMoney, [BalanceQuery]>('payUrl', 'payComp/findAllAccountMoneyCombined'),
  czcbOutAmount: once('提现', post<Outcome, [{id: Id; verifyCode: string}]>('payUrl', 'payComp/czcbOutAmount'), {
    of: ({id}) => ({id}),
  }),
  applyAccDetail: post<AccountHolder, [{entId?: number; ProjectName?: string}]>(
    'payUrl',
    'czcb/accInfo/applyAccDetail',
  ),
  getPersonSignInfo: post<PersonSignInfo, [OfApplication]>('payUrl', 'czcb/financingApply/getPersonSignInfo'),
  getUserPayDetailInfo: post<UserPayDetailInfo, [QuoteQuery]>('payUrl', 'czcb/payBack/userPayDetailInfo'),
  userSubmitAmount: once('还款', post<Partial<Outcome>, [Repayment]>('payUrl', 'czcb/payBack/userSubmitAmount'), {
    of: ({projectNo}) => ({projectNo}),
  }),
  czcbbankList: post<BankBind[], []>('payUrl', 'czcb/bankBind/list'),
  czcbbankAdd: once('添加', post<BankVerdict, [CardBinding]>('payUrl', 'czcb/bankBind/add'), {
    list: {name: 'BankCardManagement'},
  }),
  czcbbankDelete: post<Outcome, [{id: Id}]>('payUrl', 'czcb/bankBind/delete'),
  checkUserRemoveBankSign: post<Outcome, [{bankType: number}]>(
    'userUrl',
    'qualificationRemove/checkUserRemoveBankSign',
  ),
  accTermination: post<Outcome, [{verifyCode: string}]>('payUrl', 'czcb/accInfo/accTermination'),
}
