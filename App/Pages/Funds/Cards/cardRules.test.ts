import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {isSafeBankPage} from './bankAddresses'
import {bindingChecks, type CardValues, managedChecks, managedSmsChecks} from './cardRules'

const card = {
  primaryAccount: '6'.repeat(16),
  bankNo: '1',
  bankName: '工行',
  mobile: '13800000001',
  verifyCode: '123456',
}

// biome-ignore format: one case a line
test.each<[Partial<CardValues>, managed: string | undefined, binding: string | undefined]>([
  [{primaryAccount: ''}, '银行卡号不能为空', '请输入银行卡号'],
  [{primaryAccount: '6'.repeat(19)}, undefined, undefined],
  [{primaryAccount: '0302010119'}, undefined, undefined],
  [{primaryAccount: '工行6222'}, '银行卡号输入有误', undefined],
  [{primaryAccount: '6222 1234'}, '银行卡号输入有误', '银行卡号禁止输入特殊字符'],
  [{bankNo: '', mobile: ''}, '开户行号不能为空', '请输入开户行号'],
  [{bankName: '工行（丰南）'}, undefined, '开户行名称禁止输入特殊字符'],
  [{mobile: '238'}, undefined, '手机号输入有误'],
  [{verifyCode: ''}, '验证码不能为空', '请输入短信验证码'],
  [{verifyCode: '12345'}, undefined, '短信验证码输入有误'],
])('the two card forms on %j', (given, ...toasts) => {
  expect([managedChecks, bindingChecks].map(checks => firstFailure(checks({...card, ...given})))).toEqual(toasts)
})

test('a code goes only to a mobile number', () => {
  expect(firstFailure(managedSmsChecks({...card, mobile: '238'}))).toBe('请输入正确的手机号码')
})

test.each([
  ['https://bank.example/sign', true],
  ['http://localhost:6688/h5-dev/#/bank/sign', true],
  ['http://bank.example/sign', false],
  ['http://localhost:6688@bank.example/', false],
  ['javascript:alert(1)', false],
])('the bank page %s opens: %s', (address, opens) =>
  expect(isSafeBankPage(address, 'http://localhost:6688')).toBe(opens),
)
