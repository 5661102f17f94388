/*
 * Holds the entries of a registration, the checks on them and the request made from them. The
 * checks come in three groups, for the account, the member and the contact, and within a group the
 * order decides which toast comes first. `registrationOf` checks nothing itself, so it relies on
 * entries that have passed.
 */
import type {Registration} from '@/Service/records/login'
import type {Check} from '@/Utils/checks'
import {memberName as isMemberName} from '@/Utils/validators'
import {loginPasswordChecks, payPasswordChecks} from './passwordRules'

export const emptyRegistration = {
  account: '',
  password: '',
  again: '',
  memberName: '',
  payPassword: '',
  payAgain: '',
  phone: '',
  smsCode: '',
  email: '',
  invitationCode: '',
  agreed: true,
}

/**
 * Derived from the empty form, so an entry added there becomes part of the type and needs its
 * initial value.
 */
export type RegistrationForm = typeof emptyRegistration

const emailPattern = /^[a-z0-9]([._\\-]*[a-z0-9])*@([a-z0-9][-a-z0-9]*[a-z0-9]\.){1,63}[a-z0-9]+$/

export const accountNameCheck = (account: string): Check => [
  !/^[A-Za-z0-9]{6,12}$/.test(account),
  '账户名只能包含6-12位字母或数字',
]

export const accountChecks = (form: RegistrationForm): Check[] => [
  [!form.account, '账户名不能为空'],
  accountNameCheck(form.account),
  [!form.password || !form.again, '密码不得为空'],
  ...loginPasswordChecks(form),
]

export const memberChecks = ({memberName, payPassword, payAgain}: RegistrationForm): Check[] => [
  [!memberName, '会员名不得为空'],
  [!isMemberName(memberName), '禁止会员名输入特殊字符'],
  ...payPasswordChecks({password: payPassword, again: payAgain}),
]

/**
 * The e-mail is optional: when it is empty the condition is falsy and the check passes.
 */
export const contactChecks = ({phone, smsCode, agreed, email}: RegistrationForm): Check[] => [
  [!phone, '手机号不得为空'],
  [!smsCode, '验证码不得为空'],
  [!agreed, '请勾选 渡鸥网会员注册服务条款及免责声明'],
  [email && !emailPattern.test(email), '请输入正确的邮箱格式'],
]

/** The platform holds members' names with full-width brackets. */
export const entNameOf = ({memberName}: RegistrationForm) => memberName.replaceAll('(', '（').replaceAll(')', '）')

export const registrationOf = (form: RegistrationForm): Registration => ({
  userName: form.account,
  password: form.password,
  entName: entNameOf(form),
  payPassword: form.payPassword,
  phone: form.phone,
  messageVerifyCode: form.smsCode,
  invitationCode: form.invitationCode,
  ...(form.email ? {email: form.email} : {}),
})
