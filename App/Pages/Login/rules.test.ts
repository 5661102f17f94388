/*
 * Pins down which toast the password, registration and recovery rules give first, and what the two
 * request builders send. The tables go through `firstFailure`, so they test the order of the
 * checks as well as their conditions; `undefined` stands for entries that pass.
 */
import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {
  loginPasswordChangeChecks,
  loginPasswordRecoveryChecks,
  payPasswordChangeChecks,
  strengthOf,
} from './passwordRules'
import {applicationOf, documentChecks, enterprise, person} from './payPasswordRecovery'
import {accountChecks, contactChecks, memberChecks, type RegistrationForm, registrationOf} from './registration'

const weak = '密码强度过弱,建议使用字母加数字组合设置大于6位的密码'

// Object keys are strings, so `12345678` arrives as text. The cases sit on the borders: `Abc1234`
// has both cases but just 7 characters and stays at 2, `abcdefgh1234` is long but lacks a capital,
// and `Abcd1234` meets everything for 3.
test.each(
  Object.entries({'': 0, Ab1: 1, 12345678: 1, abcdEFGH: 1, abc123: 2, Abc1234: 2, abcdefgh1234: 2, Abcd1234: 3}),
)('the password "%s" has strength %i', (password, level) => expect(strengthOf(password)).toBe(level))

/**
 * Passes every check as it stands, so a toast in the table below is due to the changes of that row
 * alone.
 */
const filled: RegistrationForm = {
  account: '123456',
  password: 'abc123',
  again: 'abc123',
  memberName: '恒泰(唐山)A1',
  payPassword: '246810',
  payAgain: '246810',
  phone: '139',
  smsCode: '1',
  email: '',
  invitationCode: '',
  agreed: true,
}

// Some rows break two rules at once to fix the order: with no phone number and no agreement, the
// toast is about the number.
test.each<[Partial<RegistrationForm>, string | undefined]>([
  [{}, undefined],
  [{account: ''}, '账户名不能为空'],
  [{account: 'abc12'}, '账户名只能包含6-12位字母或数字'],
  [{again: ''}, '密码不得为空'],
  [{again: 'abc12'}, '密码长度至少6位'],
  [{password: '123456'}, weak],
  [{again: 'abc124'}, '两次输入密码不一致'],
  [{memberName: ''}, '会员名不得为空'],
  [{memberName: '恒泰 钢铁'}, '禁止会员名输入特殊字符'],
  [{memberName: '二-钢铁'}, '禁止会员名输入特殊字符'],
  [{payPassword: ''}, '支付密码不得为空'],
  [{payPassword: '123', payAgain: ''}, '再次输入密码'],
  [{payPassword: '12345', payAgain: '12345'}, '支付密码长度必须是六位有效数字'],
  [{payAgain: '246811'}, '两次输入密码不一致'],
  [{phone: '', agreed: false}, '手机号不得为空'],
  [{smsCode: '', agreed: false}, '验证码不得为空'],
  [{agreed: false}, '请勾选 渡鸥网会员注册服务条款及免责声明'],
  [{email: 'li._ming@mail.steel-1.cn'}, undefined],
  [{email: 'Li@steel.cn'}, '请输入正确的邮箱格式'],
  [{email: 'li.@steel.cn'}, '请输入正确的邮箱格式'],
  [{email: 'li@s.cn'}, '请输入正确的邮箱格式'],
  [{email: 'li@steel'}, '请输入正确的邮箱格式'],
])('a registration with %o: %s', (changes, toast) => {
  const form = {...filled, ...changes}
  expect(firstFailure([...accountChecks(form), ...memberChecks(form), ...contactChecks(form)])).toBe(toast)
})

test('a registration is sent with full-width brackets, and names an e-mail only when one was entered', () => {
  expect(registrationOf(filled)).toMatchObject({entName: '恒泰（唐山）A1', invitationCode: ''})
  expect(registrationOf(filled)).not.toHaveProperty('email')
  expect(registrationOf({...filled, email: 'li@steel.cn'}).email).toBe('li@steel.cn')
})

// Recovery shares the table with the changes, and its checks simply ignore `old`. The `!` as an
// old password shows that it need only be present: the rules for new passwords don't apply to it.
test.each([
  [loginPasswordChangeChecks, '', 'abc123', 'abc123', '密码不能为空'],
  [loginPasswordChangeChecks, '!', 'abcdef', 'abcdef', weak],
  [loginPasswordChangeChecks, '!', 'abc123', 'abc124', '新密码与确认密码不一致'],
  [loginPasswordChangeChecks, '!', 'abc123', 'abc123', undefined],
  [loginPasswordRecoveryChecks, '', '', 'abc123', '密码不能为空'],
  [loginPasswordRecoveryChecks, '', 'abc123', 'abc124', '两次输入密码不一致'],
  [payPasswordChangeChecks, '', '246810', '246810', '密码不能为空'],
  [payPasswordChangeChecks, '1', '24681', '24681', '密码长度必须是六位有效数字'],
  [payPasswordChangeChecks, '1', '246810', '', '新密码与确认密码不一致'],
  [payPasswordChangeChecks, '1', '246810', '246810', undefined],
])('%o of "%s" to "%s" and "%s": %s', (checks, old, password, again, toast) => {
  expect(firstFailure(checks({old, password, again}))).toBe(toast)
})

test("a person's application for a new payment password needs all four pictures", () => {
  // Two of a person's four pictures. The first gap is then the other side of the identity card,
  // whereas an enterprise already fails at its first document, the business licence.
  const uploads = {legalPersonIdEmblemUrl: {filePath: 'front'}, guaranteeUrl: {filePath: 'letter'}}
  expect(firstFailure(documentChecks(person, uploads))).toBe('请上传身份证反面')
  expect(firstFailure(documentChecks(enterprise, uploads))).toBe('请上传营业执照')
  expect(applicationOf(person, uploads)).toMatchObject({
    approvalType: 1,
    legalPersonIdEmblemUrl: 'front',
    bizLicenseUrl: '',
  })
})
