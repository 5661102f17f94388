/*
 * Signs members in by password or by SMS code, and out again. Each way in ends in `logIn`, which
 * turns frozen accounts away, clears the failure count and issues the token. Repeated password
 * failures bring in the picture captcha. A phone with several accounts takes two requests, joined
 * by a `checkToken`: the first lists the accounts, the second names one.
 */
import {randomUUID} from 'node:crypto'
import {errorCode} from '@/Service/answer'
import {Login} from '@/Service/endpoints/Login'
import {SmsLoginResult, SmsPurpose} from '@/Service/records/login'
import {clock, day, timeText} from '../core/clock'
import {answer, answerOpen} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {endToken, isPremium, issueToken, type Member, members} from '../members/members'
import {spendSms, validSms} from '../members/sms'
import {spendCaptcha} from './captcha'

const failuresBeforeCaptcha = 3

// Both by account name.
const failures = lookup<string, number>()
const lastLogins = lookup<string, string>()

/** The phones that have yet to choose an account, by their `checkToken`. */
const choices = lookup<string, string>()

/**
 * Needs `members` to be filled already. The first gets a login 0.3 days ago, the second 0.6, and
 * so on.
 */
export function seedLogins() {
  for (const [index, {username}] of members.entries())
    lastLogins.set(username, timeText(clock.now() - (index + 1) * 0.3 * day))
}

export const lastLoginOf = ({username}: Member) => lastLogins.get(username)

function logIn(member: Member) {
  if (member.frozen) refuse('该账号已被冻结，请联系主账号')
  failures.delete(member.username)
  lastLogins.set(member.username, timeText())
  return {token: issueToken(member)}
}

answerOpen(Login.login, ({body: {userName, userPassword, verCode}}) => {
  const askForCaptcha = {errorCode: errorCode.captchaNeeded}
  const failed = failures.get(userName) ?? 0
  // The captcha is spent only once three failures are counted, and before the password is looked
  // at, so each further try needs a fresh picture. A wrong captcha does not raise the count.
  if (failed >= failuresBeforeCaptcha && !spendCaptcha(verCode)) {
    refuse(verCode ? '验证码错误' : '请输入图形验证码', askForCaptcha)
  }
  const member = members.find(({username, password}) => username === userName && password === userPassword)
  if (member) return logIn(member)
  failures.set(userName, failed + 1)
  // The third failure finds `failed` at 2, and 2 + 1 reaches the limit, so its answer already asks
  // for the captcha that the fourth try must bring.
  return refuse('用户名或密码错误', failed + 1 >= failuresBeforeCaptcha ? askForCaptcha : {})
})

answerOpen(Login.smsCodeLogin, ({body: {phone, smsCode}}) => {
  const accounts = members.filter(member => member.phone === phone)
  const first = accounts[0] ?? refuse('该手机号尚未注册')
  if (accounts.length === 1) {
    spendSms(phone, SmsPurpose.login, smsCode)
    return {result: SmsLoginResult.signedIn, ...logIn(first)}
  }
  // The code is used up only by the choice: the user may close the list and try again.
  if (!validSms(phone, SmsPurpose.login, smsCode)) refuse('验证码错误或已失效')
  const checkToken = randomUUID()
  choices.set(checkToken, phone)
  const loginInfoList = accounts.map(account => ({
    username: account.username,
    entLogoUrl: account.entLogoUrl,
    premiumMemberFlag: isPremium(account),
    loginTime: lastLogins.get(account.username),
  }))
  return {result: SmsLoginResult.severalAccounts, loginInfoList, checkToken}
})

answerOpen(Login.smsCodeAccountLogin, ({body: {phone, smsCode, username, checkToken}}) => {
  // Without the `!phone` test, a missing phone and an unknown token would both give undefined and
  // pass as equal.
  if (!phone || choices.get(checkToken) !== phone) refuse('登录校验已失效，请重新登录')
  const member =
    members.find(account => account.username === username && account.phone === phone) ?? refuse('该账户未绑定此手机号')
  spendSms(phone, SmsPurpose.login, smsCode)
  choices.delete(checkToken)
  return logIn(member)
})

answer(Login.logout, ({headers}) => ({result: endToken(headers.get('Authorization')!.replace(/^Bearer /, ''))}))
