/*
 * Tests the form checks by the first one that fails. Each case changes a few entries of a sound
 * account and names the toast expected, or undefined where everything passes. As just the first
 * failure is compared, the cases also pin the order of the checks.
 */
import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {
  addForms,
  type Entries,
  editForms,
  type FormPlan,
  newPasswordChecks,
  newPayPasswordChecks,
} from './accountChecks'

/**
 * Several values sit on a limit: the username has six characters, the fewest allowed, the password
 * twelve, the most, and the name five, the most without a dot.
 */
const sound: Entries = {
  username: 'abc123',
  traderRealName: '欧阳王小明',
  traderIdNo: '13020319900725002X',
  position: '采购PM',
  password: 'abcdef123456',
  payPassWord: '246810',
  traderEmail: 'a.b_-c@mail.ab.c',
  traderPhone: '13900000000',
}
const {trading, trader, reviewer, material} = addForms
const tooLong = '真实姓名不得为空并且姓名长度不得超过5个字符'
const badId = '身份证格式不对，请重新输入'
const badEmail = '请输入正确的邮箱格式'

// Some cases break two rules at once to show which wins. With username and phone both empty, the
// username is reported, as its check comes first.
test.each<[Partial<Entries>, string | undefined, FormPlan]>([
  [{}, undefined, trading],
  [{username: '', traderPhone: ''}, '账号不得为空', trading],
  [{username: 'abcdef'}, '账号只能为6-12位数字字母组合', trading],
  [{username: 'abcdef1234567'}, '账号只能为6-12位数字字母组合', trading],
  [{traderRealName: '欧阳王小明明'}, tooLong, trading],
  [{traderRealName: '阿卜杜拉·买买提'}, undefined, trading],
  [{traderRealName: '欧阳王小明明Li'}, undefined, editForms.staff],
  [{traderRealName: '王Li'}, '真实姓名只能输入中文', trading],
  [{traderRealName: '王 五'}, '请输入中文', editForms.staff],
  [{traderIdNo: '13020319900725002x'}, badId, trading],
  [{traderIdNo: '130203199013250021'}, badId, editForms.staff],
  [{traderIdNo: '1302039007250021'}, undefined, trading],
  [{position: '1号'}, '禁止职务输入特殊字符', trading],
  [{password: '123456'}, '登录密码需为6-12位数字字母组合', trading],
  [{payPassWord: ''}, '支付密码不得为空', trader],
  [{payPassWord: '12a'}, '支付密码需为6位纯数字', trading],
  [{payPassWord: '12a'}, '支付密码长度必须是六位有效数字', trader],
  [{payPassWord: ''}, undefined, reviewer],
  [{traderEmail: 'A@ab.cn'}, badEmail, trading],
  [{traderEmail: 'a@b.cn'}, badEmail, trading],
  [{traderEmail: 'a@examplecom'}, badEmail, trading],
  [{traderEmail: `${'a'.repeat(200)}@${'a'.repeat(200)}!`}, badEmail, editForms.staff],
  [{traderPhone: '23900000000'}, '请输入正确的手机号', editForms.material],
  [{username: '张三'}, '请输入英文或数字', material],
  [{username: '张三1', password: '123456', traderIdNo: '', traderEmail: ''}, undefined, material],
  [{traderRealName: '王Li'}, '请输入中文', material],
  [{traderRealName: '王Li'}, undefined, editForms.material],
  [{password: '12345'}, '登录密码需为6-12位字母、数字', material],
])('%o: %s', (entries, toast, form) => {
  // `entries` is spread last, so its values replace the sound ones.
  expect(firstFailure(form.checks({...sound, ...entries}))).toBe(toast)
})

// '12345a' tells the two kinds apart: as a login password it passes, while as a payment password
// it has the right length but fails on its letter. '123456' passes as both, since a new login
// password needs no letter.
test.each([
  ['', '请输入新密码', '请输入新支付密码'],
  ['12345', '登录密码需为6-12位字母、数字', '支付密码长度必须是六位有效数字'],
  ['12345a', undefined, '支付密码需为6位纯数字'],
  ['123456', undefined, undefined],
])('"%s" as a new login password and as a new payment password', (text, login, payment) => {
  expect([newPasswordChecks(text), newPayPasswordChecks(text)].map(firstFailure)).toEqual([login, payment])
})
