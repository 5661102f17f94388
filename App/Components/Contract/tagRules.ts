import type {Side} from '@/Service/records/common'
import {
  ChangeStatus,
  CloseStatus,
  type Contract,
  ContractStatus,
  isEndAsked,
  ObjectionKind,
  objectionNames,
  TransferStatus,
} from '@/Service/records/contract'
import {PlanStatus} from '@/Service/records/settlePlan'
import type {Tone} from '@/Theme/Colors'
import {byCode, is, isYes} from '@/Utils/codes'

/** A list's card, or the head of one side's detail. */
export type TagVariant = 'card' | Side

type Tagged = Partial<Contract>
type Rule = [when: unknown, text: string | undefined]

const inTone = (tone: Tone, rules: Rule[]) => rules.flatMap(([when, text]) => (when && text ? {text, tone} : []))

function transferTags({changeGoodsInstStatus: transfer, status}: Tagged) {
  return [
    ...inTone('red', [
      [is(transfer, TransferStatus.asked), '转挂牌申请待卖方确认'],
      [is(transfer, TransferStatus.rejected), '转挂牌申请卖方已拒绝'],
    ]),
    ...inTone('green', [
      [is(transfer, TransferStatus.agreed), '转挂牌申请卖方已同意'],
      [is(transfer, TransferStatus.done) && is(status, ContractStatus.completed), '转挂牌已完成'],
      [is(transfer, TransferStatus.done) && is(status, ContractStatus.toStart), '已变更'],
    ]),
    ...inTone('gray', [[is(transfer, TransferStatus.failed), '转挂牌已失败']]),
  ]
}

/** A contract's tags in their order. Red is what the reader has to act on, so the seller's colours are swapped. */
export function contractTags(contract: Tagged, variant: TagVariant) {
  const {contractCloseStatus: end, contractCloseStatusStr: endText = ''} = contract
  const kind = contract.dissentType
  const objection = contract.flag && !is(kind, ObjectionKind.contract) && byCode(kind, objectionNames)

  const onBuyer: Rule[] = [
    [is(contract.status, ContractStatus.toStart), '待发起交收'],
    [isYes(contract.payStatus), '待支付'],
    [is(contract.settlePlanConfirmStatus, PlanStatus.awaitingBuyer), '待买方确认计划'],
    [is(contract.delayStatus, ChangeStatus.asked), '待处理延期'],
    [is(contract.extensionStatus, ChangeStatus.asked), '待处理续签'],
  ]
  const onSeller: Rule[] = [
    [is(contract.settlePlanConfirmStatus, PlanStatus.awaitingSeller), '待卖方确认计划'],
    [is(contract.extensionTagStatus, ChangeStatus.asked), '续签申请'],
    [is(contract.delayTagStatus, ChangeStatus.asked), '延期申请'],
  ]
  const endAsked: Rule = [isEndAsked(contract), `申请结束${endText}`]

  return [
    ...(variant === 'card' ? transferTags(contract) : []),
    ...(variant === 'sale'
      ? [...inTone('orange', onBuyer), ...inTone('red', [...onSeller, endAsked])]
      : [...inTone('red', [...onBuyer, endAsked]), ...inTone('orange', onSeller)]),
    ...inTone('blue', [
      [objection, variant === 'card' ? '异议中' : objection || ''],
      [is(contract.delayTagStatus, ChangeStatus.granted), '已延期'],
      [is(contract.extensionTagStatus, ChangeStatus.granted), '已续签'],
    ]),
    ...inTone('gray', [
      [isYes(contract.stop), '已解除'],
      [is(end, CloseStatus.agreed), endText],
    ]),
  ]
}
