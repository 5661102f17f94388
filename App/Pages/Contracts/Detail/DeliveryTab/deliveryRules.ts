// What the delivery tab says of the plan and of each bill of lading, and what it offers.

import {dayStageOf, type Stage} from '@/Components/Delivery/billStages'
import {BillCancel, BillObjection, BillStatus, type CalendarBill, ReceiptReview} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {type Contract, ContractStatus, hasPlanToConfirm, isStillHeld, ObjectionKind} from '@/Service/records/contract'
import {PayPageType} from '@/Service/records/pay'
import {PlanOpening, PlanStatus} from '@/Service/records/settlePlan'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {isAbsent} from '@/Utils/absent'
import {applicable} from '@/Utils/checks'
import {is, isYes, nameOf} from '@/Utils/codes'
import {holder} from '../../rights'

/** Without `awaits` there is no plan yet. `mode` is the `type` with which the plan screen opens. */
export type OpenPlan = {awaits?: string; button?: string; mode: number}

/** A plan, or a change of it, that is still to be made or confirmed. */
export function openPlanOf(side: Side, contract: Contract, can: Can): OpenPlan | undefined {
  const holds = holder(side, can)
  const toStart = is(contract.status, ContractStatus.toStart)
  const status = contract.settlePlanConfirmStatus
  const [plan, contacts] = [holds('getRestSettlePlan'), holds('getEnterpriseContactList')]
  const start = isStillHeld(contract) ? '发起交收计划' : undefined
  const states = {
    buy: [
      {when: plan && contacts && toStart, button: start, mode: PlanOpening.fresh},
      {
        when: plan && contacts && hasPlanToConfirm(contract),
        awaits: '待买方确认交收计划',
        button: '处理',
        mode: PlanOpening.fresh,
      },
      {
        when: plan && is(status, PlanStatus.awaitingSeller),
        awaits: '等待卖方确认交收计划',
        button: '查看',
        mode: PlanOpening.toConfirm,
      },
    ],
    sale: [
      {when: contacts && toStart, mode: PlanOpening.fresh},
      {
        when: contacts && is(status, PlanStatus.awaitingBuyer),
        awaits: '待买方确认交收计划',
        button: '查看',
        mode: PlanOpening.toRead,
      },
      {
        when: contacts && plan && holds('editRestSettlePlan') && is(status, PlanStatus.awaitingSeller),
        awaits: '待卖方确认交收计划',
        button: '处理',
        mode: PlanOpening.toConfirm,
      },
    ],
  }
  return applicable<OpenPlan>(states[side])[0]
}

export const billScreen = (side: Side, {billId}: CalendarBill): Destination => ({
  name: side === 'buy' ? 'BuyBillDetail' : 'SaleBillDetail',
  params: {id: billId},
})

type BillState = Stage & {button?: {text: string; opens: Destination}}

const receiptStages: Partial<Record<number, Stage>> = {
  [ReceiptReview.pending]: {text: '支付待审核', tone: 'orange'},
  [ReceiptReview.passed]: {text: '审核成功', tone: 'blue'},
  [ReceiptReview.refused]: {text: '审核失败', tone: 'red'},
}

export function billStateOf(side: Side, bill: CalendarBill, can: Can): BillState | undefined {
  const {billId, conNo, czOfflineStatus = 0} = bill
  const stage = dayStageOf(bill.billType)
  const offering = (shown: Stage, to: Side, text: string, opens: Destination) =>
    to === side ? {...shown, button: {text, opens}} : shown

  if (is(bill.billObjectionType, BillObjection.open) && can(`${side}:dissentManager:getRestDisManageById`)) {
    const text = is(bill.dissentType, ObjectionKind.inspection) ? '验货异议' : '发货异议'
    const name = side === 'buy' ? 'BuyObjectionDetail' : 'SaleObjectionDetail'
    return offering({text, tone: 'red'}, side, '处理', {name, params: {id: bill.disManId}})
  }
  if (!stage) return undefined

  // Either side needs the right of the side that acts to read these two stages.
  switch (nameOf(bill.billType, BillStatus)) {
    case 'toPay':
      if (!can('buy:contractManager:checkRestSetBill')) return undefined
      return offering(stage, 'buy', '支付', {
        name: 'OnLineBillPay',
        params: {billId, conNo, payPageType: PayPageType.bill},
      })
    case 'toShip':
      if (!can('sale:contractManager:deliverCargo')) return undefined
      return offering(stage, 'sale', '发货', billScreen(side, bill))
    case 'toInspect': {
      const receipt = receiptStages[czOfflineStatus]
      if (receipt && is(czOfflineStatus, ReceiptReview.refused)) {
        return offering(receipt, 'buy', '重新支付', {name: 'PriceDown', params: {billInfo: bill}})
      }
      const isAsked = is(bill.cancelStatus, BillCancel.asked)
      return receipt ?? (isAsked ? {...stage, text: `${stage.text}·提单取消待处理`} : stage)
    }
    default:
      return stage
  }
}

export const frameOf = ({billType}: CalendarBill): Tone => dayStageOf(billType)?.tone ?? 'gray'

/** The entries of the buyer's menu on a bill; none where the bill has no menu. */
export function billMenuOf(side: Side, contract: Contract, bill: CalendarBill, can: Can) {
  const isOpen =
    side === 'buy' &&
    is(contract.settlePlanConfirmStatus, PlanStatus.confirmed) &&
    contract.status <= ContractStatus.delivering &&
    bill.billType < BillStatus.completed &&
    (isAbsent(bill.cancelStatus) || is(bill.cancelStatus, BillCancel.rejected))
  if (!isOpen) return []
  const holds = holder(side, can)
  return applicable<{label: string; value: 'cancel' | 'edit'; disabled?: boolean}>([
    {when: holds('buyerCancelSetBill'), label: '取消提单', value: 'cancel'},
    {
      when: holds('getRestSetBillCalendar') && (holds('addRestSettleBill') || holds('editRestSettleBill')),
      label: '修改提单',
      value: 'edit',
      disabled: is(bill.billType, BillStatus.toInspect),
    },
  ])
}

/** A floating price that has moved since the deal, of which the buyer is told before adding bills. */
export const hasPriceMoved = ({marketChangeStatus, price, currentMarketChangePrice}: Contract) =>
  isYes(marketChangeStatus) && Number(price ?? 0) !== Number(currentMarketChangePrice ?? 0)
