import {expect, test} from 'vitest'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import type {CloseDetail, CloseStep, ConFunc} from '@/Service/records/contractChanges'
import type {Account} from '@/Service/records/standing'
import type {RightCase} from '@/State/rightsBehind'
import {rightsBehind} from '@/State/rightsBehind'
import type {Can} from '@/State/signedIn'
import {countTime, mayAnswerDelay, mayAskForDelay} from './delayRules'
import {endRoleOf, endTimeline} from './endRules'
import type {MoreEntry} from './moreRules'
import {moreEntriesOf} from './moreRules'
import {renewalOf, renewalPrice} from './renewalRules'
import {mayAnswerTransfer, mayApplyAgain, shortReasonOf} from './transferRules'

const all = () => true
const running = {
  status: 2,
  delayButtonStatus: 1,
  contractCloseStatus: 11,
  canShowEndButton: 1,
  changeGoodsInstStatus: 1,
}
const passedOn = {changeGoodsInstContractStatus: 1, changeGoodsInstStatus: 5}
const [main, trader, auditor] = [{usrRoleType: 1}, {usrRoleType: 2}, {usrRoleType: 2, auditorChildAccountFlag: 1}]

// biome-ignore format: one case a line
test.each<[Side, Partial<Contract>, string]>([
  ['buy', {}, '合同延期 结束合同 合同异议 转挂牌申请'],
  ['sale', {status: 5}, '合同延期 结束合同 合同异议'],
  ['buy', {delayButtonStatus: 0, contractCloseStatus: 1, changeGoodsInstStatus: 2}, '合同异议'],
  ['buy', {contractCloseStatus: 7, canShowEndButton: 0, changeGoodsInstStatus: 6}, '合同延期 合同异议 转挂牌申请'],
  ['buy', {contractCloseStatus: 3, canShowEndButton: 0, ...passedOn}, '合同延期 结束合同 合同异议 转挂牌合同详情'],
  ['buy', {status: 3, ...passedOn}, '转挂牌合同详情'],
  ['buy', {status: 3}, ''],
  ['sale', {status: 3}, ''],
  ['buy', {status: 4, ...passedOn}, ''],
])('更多操作 for %s on %j', (side, contract, entries) => {
  expect(moreEntriesOf(side, {...running, ...contract}, all).join(' ')).toBe(entries)
})

test('the right to apply for a transfer brings no button by itself', () => {
  expect(moreEntriesOf('buy', running, code => code === 'buy:contractManager:sendChangeGoodsInst')).toEqual([])
})

const offers = (side: Side, entry: MoreEntry) => (can: Can) => moreEntriesOf(side, running, can).includes(entry)
const acts = (side: Side, status: number, applicant: number, user: Account) => (can: Can) =>
  endRoleOf(side, {status, applicant, user, can})
const of = (side: Side, ...rights: string[]) => rights.map(right => `${side}:contractManager:${right}`)

// biome-ignore format: one case a line
test.each<RightCase>([
  ['合同延期', offers('sale', '合同延期'), of('sale', 'getContractDelayInfo')],
  ['结束合同, with either of its two lines', offers('buy', '结束合同'), of('buy', 'checkApprovalAuth')],
  ['合同异议', offers('sale', '合同异议'), ['sale:dissentManager:addRestDisManage']],
  ['asking for a delay', can => mayAskForDelay('buy', can), of('buy', 'sendBuyContractDelay')],
  ['answering a delay', can => mayAnswerDelay('sale', can), of('sale', 'confirmContractDelay', 'rejectContractDelay')],
  ['重新申请', can => mayApplyAgain({status: 4}, can), of('buy', 'sendChangeGoodsInst')],
  ['重新申请, once agreed', can => mayApplyAgain({status: 3}, can), 'never'],
  ['answering a transfer', can => mayAnswerTransfer({status: 2}, can), of('sale', 'confirmChangeGoodsInst')],
  ["the buyer's answer", acts('buy', 1, 2, trader), of('buy', 'confirmBuyContractClose4New', 'rejectBuyContractClose4New')],
  ["the buyer's own request", acts('buy', 1, 1, main), 'never'],
  ["the seller's own request", acts('sale', 1, 2, main), 'never'],
  ["the seller's answer", acts('sale', 1, 1, main), of('sale', 'rejectContractClose4New', 'confirmContractClose4New', 'getRefundPayMent')],
  ["a sub-account's answer", acts('sale', 1, 1, auditor), of('sale', 'dealContractCloseUnAuth', 'getRefundPayMent')],
  ['reviewing a request', acts('sale', 6, 2, auditor), of('sale', 'applicantContractCloseApprovalReject', 'applicantContractCloseApprovalPass')],
  ['reviewing an answer', acts('sale', 9, 1, main), of('sale', 'confirmContractCloseApproval', 'rejectContractCloseApproval')],
  ['a trader reviewing', acts('sale', 8, 1, trader), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

test.each([
  [3, 0, '2024-2-3 00:00:00'],
  ['3', 2, '2024-2-5 00:00:00'],
  ['', 2, ''],
])('a delay of %j days and %i more', (days, delayTimeOutNum, moved) => {
  expect(countTime('2024-01-31 00:00:00', days, {conFuncDTO: {delayTimeOutNum}})).toBe(moved)
})

// biome-ignore format: one case a line
test.each<[Side, number, ConFunc | undefined, object]>([
  ['buy', 2, undefined, {isForm: true, step: 0, isAwaited: false}],
  ['buy', 1, undefined, {isForm: false, isAwaited: false}],
  ['buy', 2, {funcId: 5, funcStatus: 1}, {isForm: false, step: 0, isAwaited: true}],
  ['buy', 2, {funcId: 5, funcStatus: 2}, {step: 1, isAwaited: false}],
  ['sale', 2, {funcId: 5, funcStatus: 1}, {step: 1, isOpen: true}],
  ['sale', 2, {funcId: 5, funcStatus: 2}, {step: 0, isAwaited: false, isOpen: false}],
  ['sale', 2, undefined, {isOpen: false}],
])('a renewal for %s at %i with %j', (side, extensionStatus, request, face) => {
  expect(renewalOf(side, {extensionStatus}, request)).toMatchObject(face)
})

test('a reason is shortened from 51 characters on', () => {
  expect([50, 51].map(length => shortReasonOf('因'.repeat(length)))).toEqual([undefined, `${'因'.repeat(40)}...`])
})

const step = (applicantRole: number, stepStatus: number, more?: CloseStep) => ({
  contractRole: 2,
  applicantRole,
  stepStatus,
  username: '甲',
  ...more,
})
const byBuyer = (...steps: CloseStep[]) => ({applicant: 1, closeSteps: [{contractRole: 1}, ...steps]})
const byTrader = (...steps: CloseStep[]) => ({applicant: 2, applicantRole: '2', closeSteps: [step(2, 6), ...steps]})
const [buyerAsks, traderAsks] = ['买方提出 申请结束合同', '卖方提出 | 交易员处理 交易员帐号甲 申请结束合同']

// biome-ignore format: one case a line
test.each<[Side, number, CloseDetail, string]>([
  ['buy', 8, byBuyer(step(2, 8)), `${buyerAsks} | 卖方处理 等待卖方处理`],
  ['buy', 3, byBuyer(), `${buyerAsks} | 卖方处理 处理结果拒绝 拒绝原因无`],
  ['buy', 6, {applicant: 2}, '卖方提出 申请结束合同'],
  ['sale', 3, byBuyer(step(1, 3, {remark: '否'})), `${buyerAsks} | 卖方处理 | 审核处理 处理结果拒绝 拒绝原因否`],
  ['sale', 3, byBuyer(step(2, 9), step(1, 3, {auditor: '乙'})), `${buyerAsks} | 卖方处理 | 交易员处理 处理结果拒绝 拒绝原因无 交易员账号甲 | 审核处理 处理结果同意`],
  ['sale', 1, byBuyer(step(1, 10, {remark: '再议'})), `${buyerAsks} | 卖方处理 | 审核处理 处理结果驳回 驳回原因再议 | 卖方处理 等待卖方处理`],
  ['sale', 6, byTrader(), `${traderAsks} | 审核处理 等待主账号审核`],
  ['sale', 7, byTrader(step(1, 7)), `${traderAsks} | 审核处理 审核结果驳回 拒绝原因无`],
  ['sale', 2, byTrader(step(1, 1)), `${traderAsks} | 审核处理 审核结果同意 | 买方处理 处理结果同意`],
  ['sale', 1, {applicant: 2, applicantRole: '1', closeSteps: [step(1, 1)]}, '卖方提出 申请结束合同 | 买方处理 等待买方处理'],
])('the course of an end for %s at %i, case %#', (side, status, detail, read) => {
  const steps = endTimeline(side, status, detail).map(({title, lines}) => [title, ...lines.map(({label, value = ''}) => label + value)].join(' '))
  expect(steps.join(' | ')).toBe(read)
})

test('a renewal is priced as its contract is now', () => {
  const prices = {price: 3860, currentMarketChangePrice: 3900}
  expect([1, 2].map(marketChangeStatus => renewalPrice({...prices, marketChangeStatus}))).toEqual([3900, 3860])
})
