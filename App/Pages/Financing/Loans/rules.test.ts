import {expect, test} from 'vitest'
import type {ProjectPayInfo} from '@/Service/records/financing'
import {rightsBehind} from '@/State/rightsBehind'
import {firstFailure} from '@/Utils/checks'
import {maySubmit, paymentChecks, paymentOf, totalOf} from './paymentRules'
import {firstPrincipal, hasStepper, repaymentChecks, stepped} from './repaymentRules'

const tooMuchCredit = '鸥券支付不可大于项目评估金额的 50%，且不大于(授信额度-A3 的可用余额)'

const paying = (payA2AvilBalance: string, payUserBalance: string, info?: ProjectPayInfo) => ({
  info: {assessAmount: 100, a2AvilBalance: 50, businessSum: 200, a3AvilBalance: 10, ...info},
  payA2AvilBalance,
  payUserBalance,
  verifyCode: '123456',
})

test.each<[own: string, credit: string, ProjectPayInfo, string | undefined]>([
  ['', '', {}, '请输入劣后入金支付'],
  ['0', '', {}, '请输入鸥券支付'],
  ['50.01', '40', {}, '劣后入金支付金额不能大于账户余额'],
  ['50', '49.99', {}, '支付总金额需等于项目估值，请调整劣后入金支付金额'],
  ['50', '50', {}, undefined],
  ['49.99', '50.01', {}, tooMuchCredit],
  ['40', '60', {a3AvilBalance: 0}, undefined],
  ['50', '60', {a3AvilBalance: 0}, '支付总金额需等于项目估值，请调整劣后入金支付金额'],
  ['50', '50', {businessSum: 60}, undefined],
  ['50', '50', {businessSum: 59.99}, tooMuchCredit],
  ['0.7', '0.1', {assessAmount: 0.8}, undefined],
])('own funds %s and 鸥券 %s with %o', (own, credit, info, toast) => {
  const checks = paymentChecks(paying(own, credit, info), new Set())
  expect(firstFailure(checks.map(([fails, text]) => [fails, text]))).toBe(toast)
})

test('stored parts of 0: own funds count, 鸥券 do not; the total is exact', () => {
  expect(paymentOf({payA2AvilBalance: 0, payUserBalance: 0})).toMatchObject({payA2AvilBalance: '0', payUserBalance: ''})
  expect(totalOf(paying('0.1', '0.2'))).toBe(0.3)
})

test.each([
  [7, 0, ['base:permissions:financingApplySaveProjectPayInfo']],
  [7, 2, ['base:permissions:financingApplySaveProjectPayInfo']],
  [7, 3, ['base:permissions:getConfirmProjectPayInfo']],
  [7, 4, 'never'],
  [10, 0, 'never'],
])('提交申请 at applyStatus %i and payStatus %i', (applyStatus, payStatus, needed) => {
  expect(rightsBehind(can => maySubmit({applyStatus, payStatus}, can))).toEqual(needed)
})

test('a principal that is typed freely must be given', () => {
  const entries = {quote: {payBackLimitStatus: 2}, quoted: '', principal: '', password: '', verifyCode: '123456'}
  const checks = repaymentChecks(entries, new Set())
  expect(firstFailure(checks.map(([fails, text]) => [fails, text]))).toBe('请输入本次还款本金')
})

test.each([
  [{payPrincipal: 900, payBackLimitAmount: 300}, '300', true],
  [{payPrincipal: 300, payBackLimitAmount: 300}, '300', true],
  [{payPrincipal: 200, payBackLimitAmount: 300}, '200', false],
  [{payPrincipal: 900}, '900', false],
])('a repayment in steps of %o starts at %s', (given, principal, movable) => {
  const quote = {payBackLimitStatus: 1, ...given}
  expect([firstPrincipal(quote), hasStepper(quote)]).toEqual([principal, movable])
  expect(firstPrincipal({...quote, payBackLimitStatus: 2})).toBe('')
})

test('the stepper writes two decimals and stops at zero', () => {
  const quote = {payBackLimitAmount: 300}
  expect([stepped({quote, principal: '300'}, 1), stepped({quote, principal: '0.00'}, -1)]).toEqual(['600.00', '0.00'])
})
