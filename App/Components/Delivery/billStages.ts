import {billStatus} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import type {Tone} from '@/Theme/Colors'

export type Stage = {text: string; tone: Tone}

const billStages: Partial<Record<number, Stage>> = {
  [billStatus.toPay]: {text: '待支付', tone: 'red'},
  [billStatus.paying]: {text: '支付中', tone: 'orange'},
  [billStatus.toShip]: {text: '待发货', tone: 'orange'},
  [billStatus.toInspect]: {text: '待验货', tone: 'red'},
  [billStatus.completed]: {text: '已完成', tone: 'blue'},
  [billStatus.cancelled]: {text: '已取消', tone: 'gray'},
}

/** What is said of a bill by its `billType`. On the seller's own screen a due inspection is nothing urgent. */
export function stageOf(billType: number, side: Side = 'buy'): Stage | undefined {
  const stage = billStages[billType]
  return stage && side === 'sale' && Number(billType) === billStatus.toInspect ? {...stage, tone: 'blue'} : stage
}

/** A delivery day says nothing of a bill that is being paid. */
export const dayStageOf = (billType: number) => (Number(billType) === billStatus.paying ? undefined : stageOf(billType))
