import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {type BusinessSms, businessSms, type SmsAction} from '@/Service/records/confirmations'
import {clock, minute} from '../core/clock'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {table} from '../core/store'
import type {Member} from '../members/members'
import {sendSms, validSms} from '../members/sms'

const confirmations = table<BusinessSms & {member: Member; confirmedAt?: number}>()

/** Refuses unless the member has confirmed this action on this business number within the last half hour. */
export function checkSmsConfirmed(member: Member, action: SmsAction, code: string) {
  const {msgStr} = businessSms(action, code)
  const last = confirmations.findLast(row => row.member === member && row.msgStr === msgStr && row.confirmedAt)
  if (!last?.confirmedAt || clock.now() - last.confirmedAt > 30 * minute) refuse('请先完成短信验证')
}

answer(MemberInfo.getBusinessSmsVerifyInfo, ({member}) => ({phone: member.phone}))

answer(MemberInfo.sendBusinessSmsVerifyMessage, ({member, body: {bizType, msgStr}}) => {
  if (!/^verify\d{3}$/.test(bizType) || !msgStr) refuse('不支持的短信类型')
  confirmations.push({member, bizType, msgStr})
  sendSms(member.phone, bizType)
  return {result: true}
})

answer(MemberInfo.verificationBusinessSmsMessage, ({member, body: {bizType, phoneVerifyCode}}) => {
  const asked = confirmations.findLast(row => row.member === member && row.bizType === bizType)
  const sms = validSms(member.phone, bizType, phoneVerifyCode)
  if (!asked || !sms) return {result: false}
  sms.used = true
  asked.confirmedAt = clock.now()
  return {result: true}
})
