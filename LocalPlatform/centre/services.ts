/*
 * Answers small questions about the member's account: its project name, its reminder flags and its
 * access to the direct-purchase category.
 */
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Pay} from '@/Service/endpoints/Pay'
import {Reminder} from '@/Service/records/centre'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'

answer(Pay.getProjectName, ({member}) => ({projectName: member.authenticateFlag === 5 ? '默认项目' : ''}))

const repeatFlags = {
  [Reminder.certification]: 'authenticateRepeatFlag',
  [Reminder.bankSigning]: 'bankSignRepeatFlag',
  [Reminder.permission]: 'authorityRepeatFlag',
} as const

answer(MemberInfo.editNotifyFlag, ({member, body}) => {
  // An unknown `bizType` finds no flag name, so `refuse` ends the request before anything is
  // written to the member.
  member[repeatFlags[body.bizType] ?? refuse('提醒类型有误')] = 2
  return {result: true}
})

answer(
  GoodsInst.checkSuperMarketPrdCategory,
  ({member}) => (member.authorityFlag === 1 ? {result: true} : refuse('您尚未开通直采品类，请联系客服')),
  {right: 'sales:tradeSuperMarket'},
)
