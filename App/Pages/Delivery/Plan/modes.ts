// What the plan screen lets each side do in each state of the plan.

import type {Side} from '@/Service/records/common'
import {CloseStatus, type Contract, ContractStatus, isEndAsked} from '@/Service/records/contract'
import {PlanOpening, PlanStage, PlanStatus} from '@/Service/records/settlePlan'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {byCode, is} from '@/Utils/codes'

/** `agreed` shows a plan with its change marks, `waiting` without them. */
export type Mode = 'new' | 'toConfirm' | 'agreed' | 'editing' | 'waiting'

const buyersModes: Record<number, Mode> = {
  [PlanStatus.awaitingSeller]: 'waiting',
  [PlanStatus.awaitingBuyer]: 'toConfirm',
  [PlanStatus.confirmed]: 'agreed',
}

const sellersModes: Record<number, Mode> = {
  [PlanStatus.awaitingSeller]: 'toConfirm',
  [PlanStatus.awaitingBuyer]: 'agreed',
  [PlanStatus.confirmed]: 'agreed',
  4: 'agreed',
}

export function openingMode(
  side: Side,
  contract: Pick<Contract, 'status' | 'settlePlanConfirmStatus'>,
  type?: number,
): Mode {
  const state = contract.settlePlanConfirmStatus
  if (side === 'sale') return byCode(state, sellersModes) ?? 'editing'
  if (is(contract.status, ContractStatus.toStart)) return 'new'
  if (!is(contract.status, ContractStatus.delivering)) return 'waiting'
  return byCode(state, buyersModes) ?? (is(type, PlanOpening.toConfirm) ? 'toConfirm' : 'new')
}

/** Where a plan stands: also after an answer was lost, when the page has only been read anew. */
export const planNotes: Record<number, string> = {
  [PlanStatus.awaitingSeller]: '等待卖方确认交收计划',
  [PlanStatus.awaitingBuyer]: '等待买方确认交收计划',
  [PlanStatus.confirmed]: '交收计划已确认',
}

export const isEditable = (mode: Mode) => mode === 'new' || mode === 'editing'
export const marksChanges = (mode: Mode) => mode === 'toConfirm' || mode === 'agreed'

/** Otherwise a contact person that was chosen would be dropped. */
export const sendsContact = (side: Side, mode: Mode) => isEditable(mode) || (side === 'sale' && mode === 'toConfirm')

/** `accept` and `reject` answer a change of the plan in force. */
export type Move = 'send' | 'modify' | 'cancel' | 'confirm' | 'accept' | 'reject'

type Facts = {side: Side; mode: Mode; stage?: number; hasDays: boolean; can: Can}

export function planButtons({side, mode, stage, hasDays, can}: Facts) {
  const mayEdit = can(`${side}:contractManager:editRestSettlePlan`)
  const toAnswer = mode === 'toConfirm' && mayEdit
  const rejectable = is(stage, PlanStage.changeOfPlanInForce)
  return applicable<{move: Move; text: string}>(
    side === 'buy'
      ? [
          {
            when: mode === 'new' && hasDays && can('buy:contractManager:addRestSettlePlan'),
            move: 'send',
            text: '发送交易方',
          },
          {when: marksChanges(mode), move: 'modify', text: '修改交收计划'},
          {when: mode === 'toConfirm', move: 'confirm', text: '确认交收计划'},
          {when: mode === 'editing', move: 'cancel', text: '取消'},
          {when: mode === 'editing' && mayEdit, move: 'send', text: '发送交易方'},
        ]
      : [
          {when: toAnswer && rejectable, move: 'reject', text: '拒绝交收计划'},
          {when: toAnswer && !rejectable, move: 'modify', text: '修改交收计划'},
          {when: toAnswer, move: rejectable ? 'accept' : 'confirm', text: '确认交收计划'},
          {when: mode === 'editing', move: 'cancel', text: '取消'},
          {when: mode === 'editing' && mayEdit, move: 'send', text: '发送交易方确认'},
        ],
  )
}

/** While a request to end the contract is open, no plan is confirmed or rejected. */
export const isEnding = (contract: Pick<Contract, 'contractCloseStatus'>) =>
  isEndAsked(contract) && !is(contract.contractCloseStatus, CloseStatus.rejected)
