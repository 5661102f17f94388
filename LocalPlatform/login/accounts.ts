// Registration, and the change and recovery of the login password.

import {Anon} from '@/Service/endpoints/Anon'
import {Login} from '@/Service/endpoints/Login'
import {SmsPurpose} from '@/Service/records/login'
import {AccountRole} from '@/Service/records/user'
import {maskPhone} from '@/Utils/format'
import {answer, answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {counter} from '../core/store'
import {endLogins, type Member, memberNamed, members} from '../members/members'
import {addMember, justRegistered} from '../members/seed'
import {spendSms} from '../members/sms'

const nextEntId = counter(5001)

/**
 * Hands the member back, so a caller can check and read in one expression, as
 * `mainAccount(member).password` does.
 */
export function mainAccount(member: Member) {
  return member.usrRoleType === AccountRole.main ? member : refuse('子账户请联系主账户重置密码')
}

export function validPayPassword(password: string) {
  return /^\d{6}$/.test(password) ? password : refuse('支付密码必须是六位数字')
}

function validPassword(password: string) {
  // The two lookaheads ask for at least one digit and one letter, in either case: `abc123` passes,
  // while `abcdef`, `123456` and `abc-123` are refused.
  return /^(?=.*\d)(?=.*[a-z])[a-z\d]{6,12}$/i.test(password ?? '') ? password : refuse('密码须为6-12位字母、数字组合')
}

function checkNamesFree({userName, entName}: {userName?: string; entName?: string}) {
  // Names are compared exactly, so `Buyer01` and `buyer01` count as two different accounts.
  if (members.some(member => member.username === userName)) refuse('该账户名已被注册')
  if (members.some(member => member.entName === entName)) refuse('该会员名已被注册')
}

function setPassword(member: Member, password: string) {
  // Change and recovery both end here, so neither can set a password without also ending the
  // account's logins.
  member.password = password
  endLogins(member.username)
  return {result: true}
}

answerOpen(Anon.checkNameRepeat, ({body}) => {
  checkNamesFree(body)
  return {result: true}
})

answerOpen(Anon.register, ({body}) => {
  const {userName, entName, phone} = body
  // Without `?? ''` a missing name would be tested as the text `undefined`, whose nine letters fit
  // the pattern.
  if (!/^[a-z\d]{6,12}$/i.test(userName ?? '') || !entName) refuse('账户名或会员名不正确')
  checkNamesFree(body)
  // Both passwords are checked before the SMS code is spent, so a badly formed one does not cost
  // the user the code.
  const passwords = {password: validPassword(body.password), payPassword: validPayPassword(body.payPassword)}
  spendSms(phone, SmsPurpose.registration, body.messageVerifyCode)
  addMember({
    entId: nextEntId(),
    username: userName,
    entName,
    phone,
    about: 'registered in the app',
    ...passwords,
    ...justRegistered,
  })
  return {result: true}
})

answer(Login.changePwd, ({member, body: {originPassword, newPassword, confirmPassword}}) => {
  if (originPassword !== mainAccount(member).password) refuse('旧密码错误')
  if (newPassword !== confirmPassword) refuse('新密码与确认密码不一致')
  return setPassword(member, validPassword(newPassword))
})

// First step of a recovery: the `entId` given here must come back in `findPasswordByPhone`, where
// it is compared with the account's own.
answerOpen(Anon.getUserDetailByUserName, ({body}) => {
  const {entId, phone} = mainAccount(memberNamed(body.username))
  return {entId, phone: maskPhone(phone)}
})

answerOpen(Anon.findPasswordByPhone, ({body}) => {
  const member = mainAccount(memberNamed(body.username))
  if (member.entId !== body.entId) refuse('账户与会员不匹配')
  const password = validPassword(body.password)
  // The code is checked against the phone on record, not one from the request, and only after the
  // new password has passed.
  spendSms(member.phone, SmsPurpose.recovery, body.phoneVerifyCode)
  return setPassword(member, password)
})
