import {get, once, post} from '../endpoint'
import type {AccountHolder, BankBind, BankVerdict, CardBinding} from '../records/bankAccount'
import type {TransferReceipt, Verdict} from '../records/bill'
import type {Id, Outcome} from '../records/common'
import type {AccountMoney, BalanceQuery} from '../records/funds'

/** 稠州银行: financing, the fund account and bank cards. */
export const CZBank = {
  findProjectList: post('payUrl', 'czcb/project/findProjectList'),
  findList: post('payUrl', 'czcb/financingApply/findList{?2}'),
  getApplyDetailInfo: get('payUrl', 'czcb/financingApply/getApplyDetailInfo{?1}'),
  saveApplyInfo: post('payUrl', 'czcb/financingApply/saveApplyInfo'),
  saveApplyQyInfo: post('payUrl', 'czcb/financingApply/saveApplyQyInfo'),
  saveApplyQyLegalPersonInfo: post('payUrl', 'czcb/financingApply/saveApplyQyLegalPersonInfo'),
  saveApplyGrInfo: post('payUrl', 'czcb/financingApply/saveApplyGrInfo'),
  saveApplyGrEmergencyPersonInfo: post('payUrl', 'czcb/financingApply/saveApplyGrEmergencyPersonInfo'),
  comfirmFinancingApply: once('申请', post('payUrl', 'czcb/financingApply/comfirmFinancingApply')),
  getProjectPayInfo: get('payUrl', 'czcb/financingApply/getProjectPayInfo?applyCode={1}&projectNo={2}'),
  saveProjectPayInfo: post('payUrl', 'czcb/financingApply/saveProjectPayInfo'),
  confirmProjectPay: once('支付', post('payUrl', 'czcb/freeze/confirm/getConfirmProjectPayInfo')),
  confirmCargoCzcb: post<Verdict, [receipt: TransferReceipt & {billId?: number; billNo?: string}]>(
    'tradeUrl',
    'settle/bill/confirmCargoCzcb',
  ),
  findAssetPackageRepaymentDetails: post('payUrl', 'czcb/project/findAssetPackageRepaymentDetails'),
  findFinancingOrderList: post('payUrl', 'czcb/financing/findFinancingOrderList'),
  findOrderList: post('payUrl', 'czcb/financing/findOrderList'),
  findAllAccountMoneyCombined: post<AccountMoney, [BalanceQuery]>('payUrl', 'payComp/findAllAccountMoneyCombined'),
  czcbOutAmount: once('提现', post<Outcome, [{id: Id; verifyCode: string}]>('payUrl', 'payComp/czcbOutAmount')),
  applyAccDetail: post<AccountHolder, [{entId?: number; ProjectName?: string}]>(
    'payUrl',
    'czcb/accInfo/applyAccDetail',
  ),
  getPersonSignInfo: post('payUrl', 'czcb/financingApply/getPersonSignInfo'),
  getUserPayDetailInfo: post('payUrl', 'czcb/payBack/userPayDetailInfo'),
  userSubmitAmount: once('提现', post('payUrl', 'czcb/payBack/userSubmitAmount')),
  czcbbankList: post<BankBind[], []>('payUrl', 'czcb/bankBind/list'),
  czcbbankAdd: once('添加', post<BankVerdict, [CardBinding]>('payUrl', 'czcb/bankBind/add')),
  czcbbankDelete: post<Outcome, [{id: Id}]>('payUrl', 'czcb/bankBind/delete'),
  checkUserRemoveBankSign: post<Outcome, [{bankType: number}]>(
    'userUrl',
    'qualificationRemove/checkUserRemoveBankSign',
  ),
  accTermination: post<Outcome, [{verifyCode: string}]>('payUrl', 'czcb/accInfo/accTermination'),
}
