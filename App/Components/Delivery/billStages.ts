import {BillStatus} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import type {Tone} from '@/Theme/Colors'
import {is} from '@/Utils/codes'

export type Stage = {text: string; tone: Tone}

const billStages: Partial<Record<number, Stage>> = {
  [BillStatus.toPay]: {text: '待支付', tone: 'red'},
  [BillStatus.paying]: {text: '支付中', tone: 'orange'},
  [BillStatus.toShip]: {text: '待发货', tone: 'orange'},
  [BillStatus.toInspect]: {text: '待验货', tone: 'red'},
  [BillStatus.completed]: {text: '已完成', tone: 'blue'},
  [BillStatus.cancelled]: {text: '已取消', tone: 'gray'},
}

/** What is said of a bill by its `billType`. On the seller's own screen a due inspection is nothing urgent. */
export function stageOf(billType: number, side: Side = 'buy'): Stage | undefined {
  const stage = billStages[billType]
  return stage && side === 'sale' && is(billType, BillStatus.toInspect) ? {...stage, tone: 'blue'} : stage
}

/** A delivery day says nothing of a bill that is being paid. */
export const dayStageOf = (billType: number) => (is(billType, BillStatus.paying) ? undefined : stageOf(billType))
