import {expect, test} from 'vitest'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import type {ContractPending} from '@/Service/records/contractDetail'
import type {PayAccountInfo} from '@/Service/records/funds'
import {pendingRows} from './pendingRules'

type Case = {
  contract?: Partial<Contract>
  pending?: Partial<ContractPending>
  funds?: Partial<PayAccountInfo>[]
  without?: string
}

function rows(side: Side, {contract, pending, funds, without}: Case) {
  return pendingRows(side, {
    contract: {conId: 7, changeGoodsInstContractStatus: 2, buttonStr: '查看', ...contract} as Contract,
    pending: pending as ContractPending,
    funds: funds as PayAccountInfo[],
    can: code => code !== without,
  }).map(({title, action}) => (action ? `${title} [${action.text}]` : title))
}

const noPlan = {pending: {settPlanNo: ''}}
const end = (contractCloseStatus: number) => ({
  contract: {hasCloseInfo: true, contractCloseStatus, contractCloseStatusStr: '已驳回'},
})
const bill = (billType: number) => ({billId: 1, billType, dateTime: '2026-03-05', billPlanCount: 8})
const payments = [
  {flowBizType: 62, confirmStatus: 2},
  {flowBizType: 62, confirmStatus: 1},
  {flowBizType: 63, confirmStatus: 2},
]

// biome-ignore format: one case a line
test.each<[Side, Case, string[]]>([
  ['buy', {}, []],
  ['buy', {pending: {}}, []],
  ['buy', noPlan, ['合同生效，请发起交收 [发起交收]']],
  ['buy', {...noPlan, contract: {changeGoodsInstContractStatus: 1}}, []],
  ['buy', {...noPlan, without: 'buy:contractManager:getRestSettlePlan'}, []],
  ['sale', {...noPlan, without: 'sale:contractManager:getRestSettlePlan'}, ['合同生效，请发起交收']],
  ['buy', {contract: {delayStatus: 1, confirmStatus: 1}}, ['收到合同延期申请,等待确认 [处理]', '收到交收计划，等待确认中 [处理]']],
  ['sale', {contract: {delayStatus: 1, confirmStatus: 1}}, ['收到交收计划，等待确认中 [处理]', '收到合同延期申请,等待确认 [处理]']],
  ['buy', {contract: {advancePayStatus: 1}}, ['合同进行中 [支付]']],
  ['sale', {contract: {advancePayStatus: 1}}, []],
  ['buy', {contract: {advancePayStatus: 5}}, ['该合同待确认收款 [确认收款]']],
  ['buy', {contract: {advancePayStatus: 5}, without: 'sale:contractManager:comfirmRefund'}, []],
  ['buy', {pending: {flag: true, breakPerson: '1', dissentType: '5'}}, ['买方提出合同异议 [查看]']],
  ['sale', {pending: {flag: true, dissentType: '3'}, without: 'sale:dissentManager:getRestDisManageById'}, ['卖方提出']],
  ['buy', {pending: {billDetailBOs: [bill(1), bill(3)]}}, ['2026-03-05 待支付提单 [支付]']],
  ['sale', {pending: {billDetailBOs: [bill(1), bill(3)]}}, ['2026-03-05 待发货提单 [发货]']],
  ['sale', {pending: {billDetailBOs: [bill(3)]}, without: 'sale:contractManager:deliverCargo'}, ['2026-03-05 待发货提单']],
  ['sale', {pending: {billDetailBOs: [bill(1)], isTicket: true, ticketBOS: [{ticketTime: ''}]}}, []],
  ['buy', end(2), ['该合同已解除 [查看]']],
  ['sale', end(3), ['该合同结束申请已驳回 [查看]']],
  ['buy', end(7), []],
  ['sale', end(11), []],
  ['buy', {contract: {changeGoodsInstStatus: 1}}, []],
  ['sale', {contract: {changeGoodsInstStatus: 4}}, ['转挂牌申请卖方已拒绝 [查看]']],
  ['sale', {contract: {changeGoodsInstStatus: 2}}, ['转挂牌申请待卖方确认 [处理]']],
  ['buy', {contract: {changeGoodsInstStatus: 2}}, ['转挂牌申请待卖方确认 [查看]']],
  ['sale', {contract: {advancePayStatus: 2}}, ['合同进行中 [退款]']],
  ['buy', {contract: {advancePayStatus: 2}}, []],
  ['sale', {contract: {advancePayStatus: 2, status: 4}}, ['合同已结束，剩余货款待退还买方 [退款]']],
  ['buy', {contract: {advancePayStatus: 2, status: 3}}, ['合同已结束，剩余货款待卖方退还']],
  ['sale', {funds: payments}, ['收到对方预付款，等待确认中 [处理]']],
  ['sale', {funds: payments, without: 'sale:contractManager:comfirmAdancePayMent'}, []],
])('%s, %j', (side, facts, expected) => expect(rows(side, facts)).toEqual(expected))
