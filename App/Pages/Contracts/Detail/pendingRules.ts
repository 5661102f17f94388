// What awaits each side on a contract: the rows of the contract tab, in their order.

import {BillStatus} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {SideCode} from '@/Service/records/common'
import {
  AdvanceStatus,
  ChangeStatus,
  CloseStatus,
  type Contract,
  ContractStatus,
  hasPlanToConfirm,
  isStillHeld,
  objectionNames,
  TransferStatus,
} from '@/Service/records/contract'
import type {BillToHandle, ContractPending} from '@/Service/records/contractDetail'
import {ConfirmStatus, FlowBizType, type PayAccountInfo} from '@/Service/records/funds'
import {Payer, PayPageType} from '@/Service/records/pay'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {byCode, is} from '@/Utils/codes'
import {joined, shown, withUnit} from '@/Utils/words'
import {holder} from '../rights'
import type {Way} from './Go'
import {planScreen} from './planRules'

export type Subject = 'contract' | 'delivery' | 'money' | 'delay' | 'objection' | 'invoice' | 'end' | 'transfer'

export type PendingRow = {
  subject: Subject
  title: string
  note?: string
  /** The picture of an offline payment. */
  voucher?: string
  stamp?: '成功' | '失败'
  action?: false | {text: string; to: Destination | Way}
}

type Rule = PendingRow & {when: unknown}

/** `pending` and `funds` are missing until they have arrived. */
type Facts = {contract: Contract; pending?: ContractPending; funds?: PayAccountInfo[]; can: Can}

const sides = {
  buy: {
    rights: {pending: 'getBuyConPending', delay: 'getBuyContractDelayInfo', end: 'getBuyContractCloseDetail4New'},
    routes: {delay: 'BuyContractDelay', objection: 'BuyObjectionDetail', end: 'BuyContractEnd'},
  },
  sale: {
    rights: {pending: 'getConPending', delay: 'getContractDelayInfo', end: 'getContractCloseDetail4New'},
    routes: {delay: 'SaleContractDelay', objection: 'SaleObjectionDetail', end: 'SaleContractEnd'},
  },
} as const

const transfers: Record<number, {text: string; stamp?: PendingRow['stamp']}> = {
  [TransferStatus.asked]: {text: '待卖方确认'},
  [TransferStatus.agreed]: {text: '卖方已同意'},
  [TransferStatus.rejected]: {text: '卖方已拒绝'},
  [TransferStatus.done]: {text: '已成功', stamp: '成功'},
  [TransferStatus.failed]: {text: '已失败', stamp: '失败'},
}

const endsNotShown: unknown[] = [CloseStatus.none, CloseStatus.withdrawn]

/** The rows that read the same on both sides. */
function commonRules(side: Side, {contract, pending, can}: Facts) {
  const {conId, gmtModified, contractCloseStatus: end, changeGoodsInstStatus: transfer = 0} = contract
  const {rights, routes} = sides[side]
  const holds = holder(side, can)
  return {
    delay: {
      when: holds(rights.delay) && is(contract.delayStatus, ChangeStatus.asked),
      subject: 'delay',
      title: '收到合同延期申请,等待确认',
      note: gmtModified,
      action: {text: '处理', to: {name: routes.delay, params: {conId, type: 1}}},
    },
    objection: {
      when: holds(rights.pending) && pending?.flag,
      subject: 'objection',
      title: `${is(pending?.breakPerson, SideCode.buy) ? '买方' : '卖方'}提出${shown(byCode(pending?.dissentType, objectionNames))}`,
      note: pending?.disTime,
      action: can(`${side}:dissentManager:getRestDisManageById`) && {
        text: '查看',
        to: {name: routes.objection, params: {id: pending?.disMngId}},
      },
    },
    end: {
      when: holds(rights.end) && contract.hasCloseInfo && !endsNotShown.includes(end),
      subject: 'end',
      title: is(end, CloseStatus.agreed) ? '该合同已解除' : `该合同结束申请${shown(contract.contractCloseStatusStr)}`,
      note: contract.contractCloseGmtCreate,
      action: {text: contract.buttonStr || '查看', to: {name: routes.end, params: {conId}}},
    },
    transfer: {
      when: transfer > TransferStatus.none,
      subject: 'transfer',
      title: `转挂牌申请${shown(transfers[transfer]?.text)}`,
      note: gmtModified,
      stamp: transfers[transfer]?.stamp,
      action: {text: side === 'sale' && is(transfer, TransferStatus.asked) ? '处理' : '查看', to: 'transfer'},
    },
  } satisfies Record<string, Rule>
}

const toStart = {subject: 'contract', title: '合同生效，请发起交收'} as const
const planReceived = {subject: 'delivery', title: '收到交收计划，等待确认中'} as const
const planRights = ['getRestSettlePlan', 'getEnterpriseContactList'] as const

const hasEnded = ({status}: Contract) => is(status, ContractStatus.completed, ContractStatus.ended)
const owesRefund = ({advancePayStatus}: Contract) => is(advancePayStatus, AdvanceStatus.refundable)

const loadOf = ({driverCar, billPlanCount}: BillToHandle, {unitName}: Contract) =>
  `${shown(driverCar)} 提单${withUnit(billPlanCount, unitName)}`

function buyersRules(facts: Facts): Rule[] {
  const {contract, pending, can} = facts
  const {conId, conCode, gmtCreate, advancePayStatus} = contract
  const {delay, objection, end, transfer} = commonRules('buy', facts)
  const holds = holder('buy', can)
  const back = {backBtn: '返回合同详情', backRouteName: 'BuyContractDetail', backRouteParams: {conId}} as const
  return [
    {
      when: holds('getBuyConPending', ...planRights) && pending?.settPlanNo === '' && isStillHeld(contract),
      ...toStart,
      note: gmtCreate,
      action: {text: '发起交收', to: 'plan'},
    },
    {
      when: holds('createBuyAdancePayMent') && is(advancePayStatus, AdvanceStatus.due),
      subject: 'money',
      title: '合同进行中',
      note: gmtCreate,
      action: {
        text: '支付',
        to: {name: 'AllPay', params: {conCode, conId, payPageType: PayPageType.advance, payer: Payer.buyer, ...back}},
      },
    },
    {
      when:
        can('sale:contractManager:comfirmRefund') &&
        holds('getUnComfirmedRefunds') &&
        is(advancePayStatus, AdvanceStatus.refundToConfirm),
      subject: 'money',
      title: '该合同待确认收款',
      note: contract.advancePayDate,
      action: {text: '确认收款', to: {name: 'BuyConfirmPay', params: {conCode, conId}}},
    },
    {
      when: hasEnded(contract) && owesRefund(contract),
      subject: 'money',
      title: '合同已结束，剩余货款待卖方退还',
      note: contract.gmtModified,
    },
    delay,
    {
      when: holds(...planRights) && hasPlanToConfirm(contract),
      ...planReceived,
      note: contract.gmtModified,
      action: {text: '处理', to: 'plan'},
    },
    objection,
    ...(pending?.billDetailBOs ?? []).map<Rule>(bill => ({
      when: holds('getBuyConPending') && is(bill.billType, BillStatus.toPay),
      subject: 'money',
      title: joined(' ', bill.dateTime, '待支付提单'),
      note: `${loadOf(bill, contract)}待支付`,
      action: holds('checkRestSetBill') && {
        text: '支付',
        to: {name: 'OnLineBillPay', params: {billId: bill.billId, conNo: conCode, payPageType: PayPageType.bill}},
      },
    })),
    ...(pending?.ticketBOS ?? []).map<Rule>(({ticketTime}) => ({
      when: holds('getBuyConPending', 'getRestSettlePlan') && pending?.isTicket,
      subject: 'invoice',
      title: '收到发票，等待验票中',
      note: ticketTime,
      action: {text: '验票', to: 'invoices'},
    })),
    end,
    transfer,
  ]
}

function sellersRules(facts: Facts): Rule[] {
  const {contract, pending, funds = [], can} = facts
  const {conId, gmtCreate} = contract
  const {delay, objection, end, transfer} = commonRules('sale', facts)
  const holds = holder('sale', can)
  return [
    {
      when: holds('getConPending') && pending?.settPlanNo === '',
      ...toStart,
      note: gmtCreate,
      action: holds(...planRights) && {text: '发起交收', to: planScreen('sale', contract, 2)},
    },
    {
      when: holds(...planRights, 'editRestSettlePlan') && hasPlanToConfirm(contract),
      ...planReceived,
      note: gmtCreate,
      action: {text: '处理', to: planScreen('sale', contract, 1)},
    },
    {
      when: holds('getRefundPayMent') && owesRefund(contract),
      subject: 'money',
      title: hasEnded(contract) ? '合同已结束，剩余货款待退还买方' : '合同进行中',
      note: gmtCreate,
      action: {text: '退款', to: 'refund'},
    },
    delay,
    objection,
    ...(pending?.billDetailBOs ?? []).map<Rule>(bill => ({
      when: holds('getConPending') && is(bill.billType, BillStatus.toShip),
      subject: 'delivery',
      title: joined(' ', bill.dateTime, '待发货提单'),
      note: `${loadOf(bill, contract)}待发货`,
      action: holds('deliverCargo') && {text: '发货', to: {name: 'SaleBillDetail', params: {id: bill.billId}}},
    })),
    end,
    transfer,
    ...funds.map<Rule>(({flowBizType, confirmStatus, amount, majorCode, ...payment}) => ({
      when:
        holds('comfirmAdancePayMent') &&
        is(flowBizType, FlowBizType.offlineAdvance) &&
        is(confirmStatus, ConfirmStatus.awaited),
      subject: 'money',
      title: '收到对方预付款，等待确认中',
      note: payment.gmtCreate,
      voucher: payment.picUrl4Offline,
      action: {text: '处理', to: {name: 'SaleConfirmPay', params: {amount, majorCode, conId}}},
    })),
  ]
}

export const pendingRows = (side: Side, facts: Facts): PendingRow[] =>
  applicable(side === 'buy' ? buyersRules(facts) : sellersRules(facts))
