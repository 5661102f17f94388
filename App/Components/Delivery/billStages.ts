import {billStatus} from '@/Service/records/bill'
import type {Tone} from '@/Theme/Colors'

export type Stage = {text: string; tone: Tone}

/** What a delivery day says of a bill by its `billType`. One that is being paid has no text. */
export const billStages: Partial<Record<number, Stage>> = {
  [billStatus.toPay]: {text: '待支付', tone: 'red'},
  [billStatus.toShip]: {text: '待发货', tone: 'orange'},
  [billStatus.toInspect]: {text: '待验货', tone: 'red'},
  [billStatus.completed]: {text: '已完成', tone: 'blue'},
  [billStatus.cancelled]: {text: '已取消', tone: 'gray'},
}
