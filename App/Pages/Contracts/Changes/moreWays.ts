// Where "更多操作" and the seller's "退款" lead.

import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {run} from '@/Data/run'
import type {Action} from '@/Kit/Button'
import {choose, confirm} from '@/Kit/dialogs'
import {Api} from '@/Service/Api'
import type {Failure} from '@/Service/answer'
import {errorCode, failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {ContractStatus, ObjectionKind} from '@/Service/records/contract'
import {Payer, PayPageType} from '@/Service/records/pay'
import {navigator} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import type {TabProps} from '../tabProps'
import type {MoreEntry} from './moreRules'
import {moreEntriesOf} from './moreRules'

const {Contract: Lines} = Api

const sides = {
  buy: {
    routes: {delay: 'BuyContractDelay', objection: 'BuyContractObjection', order: 'BuyOrderDetail'},
    hasAuthority: Lines.checkApprovalAuthBuyer,
    end: Lines.getContractCloseInfo4NewBuyer,
    endUnderReview: Lines.getContractCloseInfo4NewUnAuthBuyer,
  },
  sale: {
    routes: {delay: 'SaleContractDelay', objection: 'SaleContractObjection', order: 'SaleOrderDetail'},
    hasAuthority: Lines.checkApprovalAuthSeller,
    end: Lines.getContractCloseInfo4NewSeller,
    endUnderReview: Lines.getContractCloseInfo4NewUnAuthSeller,
  },
} as const

/** A change that is refused for an unpaid order offers the way to it. True when the member declined that. */
export async function offerUnpaidOrder(side: Side, {trdOrderId}: Contract, refusal: Failure) {
  if (!is(refusal.errorCode, errorCode.ownDialog)) return false
  const goes = await confirm({message: refusal.message, ok: '确认'})
  if (goes) navigator.navigate(sides[side].routes.order, {id: trdOrderId})
  return !goes
}

async function askToEnd({side, contract, reload}: TabProps) {
  const {hasAuthority, end, endUnderReview} = sides[side]
  if (!(await confirmBySms('askEnd', contract.conCode))) return
  const question = {title: '结束合同', message: '确定要结束该合同？', cancel: '暂不结束', ok: '确定结束', modal: false}
  if (!(await confirm(question))) return

  async function send() {
    const authority = await hasAuthority({})
    return failed(authority) ? authority : (authority.result ? end : endUnderReview)({conId: contract.conId})
  }
  const answer = await run(send, {done: '已成功发送申请'})
  await (failed(answer) ? offerUnpaidOrder(side, contract, answer) : reload())
}

export function moreActions(props: TabProps, can: Can, applyForTransfer: () => unknown): Action[] {
  const {side, contract} = props
  const {conId, conCode: conNo, settPlanNo, changeGoodsInstContractStatus} = contract
  const {routes} = sides[side]
  const entries = moreEntriesOf(side, contract, can)
  const objected = {dissentType: `${ObjectionKind.contract}`, dissentRelId: conId, conNo, settPlanNo}
  const deeds: Record<MoreEntry, () => unknown> = {
    合同延期: () => navigator.navigate(routes.delay, {conId, type: 1}),
    结束合同: () => askToEnd(props),
    合同异议: () => navigator.navigate(routes.objection, {...objected, changeGoodsInstContractStatus}),
    转挂牌合同详情: () => navigator.navigate('BuyChangeContractDetail', {conId}),
    转挂牌申请: applyForTransfer,
  }

  async function open() {
    // With a title the sheet has no "取消".
    const title = is(contract.status, ContractStatus.completed) ? '更多操作' : undefined
    const options = entries.map(label => ({label, value: deeds[label]}))
    await (await choose(options, {title}))?.()
  }
  return [{when: entries.length > 0, text: '更多操作', look: 'hollow', run: open}]
}

/** The seller returns what is left of an advance. */
export async function toRefund({conId, conCode}: Contract) {
  const page = await choose([
    {label: '线上支付', value: 'OnLinePay'},
    {label: '线下支付', value: 'OffLinePay'},
  ] as const)
  if (!page) return
  const back = {backBtn: '返回合同详情', backRouteName: 'SaleContractDetail', backRouteParams: {conId}} as const
  navigator.navigate(page, {conCode, conId, payPageType: PayPageType.advance, payer: Payer.seller, ...back})
}
