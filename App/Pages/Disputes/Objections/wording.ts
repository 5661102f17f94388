// How an objection's codes read.

import type {StateLook} from '@/Components/Deal/DealCard'
import type {Side} from '@/Service/records/common'
import {SideCode, sideWords} from '@/Service/records/common'
import {Decision} from '@/Service/records/contractChanges'
import type {DisManage, Handling} from '@/Service/records/objection'
import {AtFault, ObjectionStatus, platformReview, RetractStatus} from '@/Service/records/objection'
import {byCode, is, nameOf} from '@/Utils/codes'

export const objectionStates: Record<number, StateLook> = {
  [ObjectionStatus.open]: {text: '处理中', color: 'red'},
  [ObjectionStatus.finished]: {text: '已完成', color: 'mainTone'},
  [ObjectionStatus.arbitrated]: {text: '已完成', color: 'mainTone'},
  [ObjectionStatus.closed]: {text: '已关闭', color: 'gray9'},
  [ObjectionStatus.inArbitration]: {text: '仲裁中', color: 'red'},
}

export function faultySideOf({endType}: Partial<DisManage>) {
  const side = nameOf(endType, AtFault)
  return side === 'nobody' ? undefined : side
}

export function faultOf(objection: Partial<DisManage>) {
  const side = faultySideOf(objection)
  return side ? `${sideWords[side]}违约` : '无违约'
}

const retractTexts = {
  [RetractStatus.asked]: '撤销仲裁待审核',
  [RetractStatus.granted]: '撤销仲裁已通过',
  [RetractStatus.rejected]: '撤销仲裁已驳回',
}

/** Only the side that objects reads it. */
export const retractTextOf = (reader: Side, {canCancelRenege, breakPerson, retractStatus}: Partial<DisManage>) =>
  !canCancelRenege && is(breakPerson, SideCode[reader]) ? byCode(retractStatus, retractTexts) : undefined

export function handlingLines({handlerPerson, resultTypeStr = ''}: Handling) {
  if (handlerPerson !== platformReview) return [resultTypeStr]
  const [code, ...opinion] = resultTypeStr.split('|')
  const result = byCode(code, {[Decision.agree]: '同意', [Decision.refuse]: '驳回'}) ?? '-'
  return [`审核结果：${result}`, `审核意见：${opinion.join('|')}`]
}
