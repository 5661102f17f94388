import {withdrawalStatus} from '@/Components/Funds/flowRules'
import type {RowData} from '@/Kit/Rows'
import {type OutAmount, WithdrawalStatus as Status} from '@/Service/records/withdrawal'
import {is} from '@/Utils/codes'
import {phrase, withUnit} from '@/Utils/words'
import {lastFour} from '../cardNumber'

export function statusRows(record: OutAmount): RowData[] {
  const status = withdrawalStatus(record)
  return [
    {label: '状态', value: status && record.currentStatusName, color: status?.color},
    {label: '原因', value: record.checkDes, when: is(record.currentStatus, Status.rejected)},
    {label: '原因', value: record.primaryAcctRemark, when: is(record.currentStatus, Status.refused)},
  ]
}

export function detailRows(record: OutAmount): RowData[] {
  const card = phrase(record.outPrimaryBankName, '(尾号：', lastFour(record.outPrimaryBankAccount), ')')
  return [
    {label: '编号', value: record.id},
    {label: '申请账号', value: record.applicantAcctUsername},
    {label: '申请人', value: record.applicantAcctTraderRealname},
    {label: '交易账号', value: record.trdAcctUsername},
    {label: '银行卡号', value: card, when: card},
    {label: '姓名', value: record.trdAcctTraderRealname},
    {label: '项目', value: record.projectName},
    {label: '提款金额', value: withUnit(record.tranAmount, '元')},
    {label: '子账号账号', value: record.custName},
    {label: '子账号银行', value: record.custAcctId},
    {label: '主账号审核人', value: record.primaryAppAcct},
    {label: '审核时间', value: record.primaryAcctAppTime},
  ]
}
