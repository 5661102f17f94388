import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Pay} from '@/Service/endpoints/Pay'
import {Reminder} from '@/Service/records/centre'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {anyMember, memberNamed} from '../members/members'

/** Enterprises whose qualification needs an update, with its `updateFlag`. */
const updateFlags = lookup<number, number>()
/** Enterprises that have applied to give up their certification. */
const limited = lookup<number, boolean>()

answer(MemberInfo.queryQualificationInfo, ({member}) => ({updateFlag: updateFlags.get(member.entId) ?? 0}))

answer(MemberInfo.checkLimitStatus, ({member}) => ({result: !limited.has(member.entId)}))

answer(Pay.getProjectName, ({member}) => ({projectName: member.authenticateFlag === 5 ? '默认项目' : ''}))

const repeatFlags = {
  [Reminder.certification]: 'authenticateRepeatFlag',
  [Reminder.bankSigning]: 'bankSignRepeatFlag',
  [Reminder.permission]: 'authorityRepeatFlag',
} as const

answer(MemberInfo.editNotifyFlag, ({member, body}) => {
  member[repeatFlags[body.bizType] ?? refuse('提醒类型有误')] = 2
  return {result: true}
})

answer(
  GoodsInst.checkSuperMarketPrdCategory,
  ({member}) => (member.authorityFlag === 1 ? {result: true} : refuse('您尚未开通直采品类，请联系客服')),
  {right: 'sales:tradeSuperMarket'},
)

export function askForQualificationUpdate(username: string) {
  updateFlags.set(memberNamed(username).entId, 1)
}

export function limitTrading(username: string) {
  limited.set(memberNamed(username).entId, true)
}

offer('Membership', "Mark a member's qualification as due for an update", {
  ...anyMember,
  buttons: {Mark: ({username}) => askForQualificationUpdate(username)},
})
offer('Membership', 'Treat a member as one who has applied to give up the certification', {
  ...anyMember,
  buttons: {Limit: ({username}) => limitTrading(username)},
})
