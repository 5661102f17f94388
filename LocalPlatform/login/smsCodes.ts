/*
 * Sends SMS codes and checks those for password recovery. A signed-in user or a guest names the
 * phone for most purposes, but recovery through `Anon` names only the enterprise, and the phone is
 * taken from its record.
 */
import {errorCode} from '@/Service/answer'
import {Anon} from '@/Service/endpoints/Anon'
import {Login} from '@/Service/endpoints/Login'
import {SmsPurpose} from '@/Service/records/login'
import {isPhone} from '@/Utils/validators'
import {answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {enterprise, members} from '../members/members'
import {sendSms, spendSms} from '../members/sms'

/** A guest confirms a phone to enter an auction's hall. */
const forGuests: number[] = [SmsPurpose.registration, SmsPurpose.login, SmsPurpose.confirmation]

answerOpen(Login.sendSmsVerifyMessage, ({body: {bizType, phone}, viewer}) => {
  if (!viewer && !forGuests.includes(bizType)) {
    refuse('登录已失效，请重新登录', {resCode: 401, errorCode: errorCode.loginEnded})
  }
  if (!isPhone(phone)) refuse('手机号格式不正确')
  // Only a login code needs a phone that already belongs to an account; a registration code may go
  // to an unknown one.
  if (bizType === SmsPurpose.login && !members.some(member => member.phone === phone)) refuse('该手机号尚未注册')
  sendSms(phone, bizType)
  return {result: true}
})

answerOpen(Anon.sendSmsVerifyMessage, ({body: {bizType, entId}}) => {
  if (bizType !== SmsPurpose.recovery) refuse('不支持的短信类型')
  sendSms(enterprise(entId).phone, bizType)
  return {result: true}
})

// This spends the code as well as checking it.
answerOpen(Anon.verificationSmsVerifyMessage, ({body: {entId, phoneVerifyCode}}) => {
  spendSms(enterprise(entId).phone, SmsPurpose.recovery, phoneVerifyCode)
  return {result: true}
})
