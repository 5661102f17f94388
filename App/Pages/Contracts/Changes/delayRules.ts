import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {ChangeStatus} from '@/Service/records/contract'
import type {DelayInfo} from '@/Service/records/contractChanges'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {day2timestamp, time2timestamp, timestamp2time} from '@/Utils/dates'
import type {Numeric} from '@/Utils/decimal'
import {holder} from '../rights'

const rights = {
  buy: {send: 'sendBuyContractDelay', answer: ['confirmBuyContractDelay', 'rejectBuyContractDelay']},
  sale: {send: 'sendContractDelay', answer: ['confirmContractDelay', 'rejectContractDelay']},
} as const

type DelayMode = 'apply' | 'answer' | 'waiting'

export function delayModeOf({delayStatus}: Pick<Contract, 'delayStatus'>, {conFuncDTO}: DelayInfo): DelayMode {
  if (is(delayStatus, ChangeStatus.asked)) return 'answer'
  return conFuncDTO?.funcId ? 'waiting' : 'apply'
}

export const mayAskForDelay = (side: Side, can: Can) => holder(side, can)(rights[side].send)

export const mayAnswerDelay = (side: Side, can: Can) => holder(side, can)(...rights[side].answer)

/** The deadline after a delay of so many days; empty without any. */
export function countTime(deadline: string | undefined, days: Numeric, {conFuncDTO}: DelayInfo) {
  const moved = time2timestamp(deadline) + day2timestamp(Number(days) + Number(conFuncDTO?.delayTimeOutNum ?? 0))
  return Number(days) && Number.isFinite(moved) ? timestamp2time(moved) : ''
}
