// What the forms of the six families ask for, and what they refuse in which order.
import type {Check} from '@/Utils/checks'
import {chineseName, isPhone, looksLikeIdNumber, personName} from '@/Utils/validators'

/**
 * The order of these keys matters: `addStaff` takes the rows of its forms from it, so moving a key
 * moves a row. A new key becomes a row there too, and needs a check of its own.
 */
export const blankAccount = {
  username: '',
  traderRealName: '',
  traderIdNo: '',
  position: '',
  password: '',
  payPassWord: '',
  traderEmail: '',
  traderPhone: '',
}

export type Entries = typeof blankAccount

/** `asks` are the rows of a form, in order. */
export type FormPlan = {asks: readonly (keyof Entries)[]; checks: (entries: Entries) => Check[]}

/**
 * The two lookaheads demand at least one letter and one digit: 'abc123' passes, 'abcdef' and
 * '123456' do not.
 */
const lettersAndDigits = /^(?=.*[a-z])(?=.*\d)[a-z\d]{6,12}$/i
/**
 * Letters alone or digits alone are enough here, so '123456' passes.
 */
const lettersOrDigits = /^[a-z\d]{6,12}$/i
const mailbox = /^[a-z\d]+([._\\-]+[a-z\d]+)*@([a-z\d][a-z\d-]*[a-z\d]\.){1,63}[a-z\d]+$/

/**
 * The flag of a check is true when the entry is wrong. Emptiness comes first, so an empty field
 * gets its own message and not the one about the format.
 */
const given = (text: string, label: string, isRight: boolean, wrong: string): Check[] => [
  [!text, `${label}不得为空`],
  [!isRight, wrong],
]

const idChecks = (idNo: string) => given(idNo, '身份证号', looksLikeIdNumber(idNo), '身份证格式不对，请重新输入')
const emailChecks = (email: string) => given(email, '邮箱地址', mailbox.test(email), '请输入正确的邮箱格式')
const phoneChecks = (phone: string) => given(phone, '手机号码', isPhone(phone), '请输入正确的手机号')
/**
 * `fits` defaults to `personName`; the material add form passes the stricter `chineseName`, which
 * refuses '王Li'.
 */
const nameChecks = (name: string, fits = personName) => given(name, '真实姓名', fits(name), '请输入中文')

/** A name with a dot is written with a character for each syllable. */
const isTooLong = (name: string) => !name.includes('·') && [...name].length > 5

/**
 * An empty text has no character that is not a digit and passes, so emptiness needs a check of its
 * own.
 */
const allDigits = (text: string): Check => [/\D/.test(text), '支付密码需为6位纯数字']
const sixLong = (text: string): Check => [text.length !== 6, '支付密码长度必须是六位有效数字']
const plainPassword = (text: string): Check => [!lettersOrDigits.test(text), '登录密码需为6-12位字母、数字']

/** Without rules for it there is no payment password. */
function addStaff(...payRules: (typeof sixLong)[]): FormPlan {
  const pays = payRules.length > 0
  return {
    asks: (Object.keys(blankAccount) as (keyof Entries)[]).filter(name => pays || name !== 'payPassWord'),
    // The checks follow the order of the rows, so the first failure belongs to the topmost wrong
    // row. Without payment rules `pays` is false and `payRules` is empty, so `payPassWord` cannot
    // fail.
    checks: ({username, traderRealName, traderIdNo, position, password, payPassWord, traderEmail, traderPhone}) => [
      ...given(username, '账号', lettersAndDigits.test(username), '账号只能为6-12位数字字母组合'),
      [!traderRealName || isTooLong(traderRealName), '真实姓名不得为空并且姓名长度不得超过5个字符'],
      [!chineseName(traderRealName), '真实姓名只能输入中文'],
      ...idChecks(traderIdNo),
      ...given(position, '职务', personName(position), '禁止职务输入特殊字符'),
      ...given(password, '登录密码', lettersAndDigits.test(password), '登录密码需为6-12位数字字母组合'),
      [pays && !payPassWord, '支付密码不得为空'],
      ...payRules.map(rule => rule(payPassWord)),
      ...emailChecks(traderEmail),
      ...phoneChecks(traderPhone),
    ],
  }
}

/**
 * The order of the payment rules picks the message: '12a' breaks both, so `trading` complains
 * about the digits and `trader` about the length.
 */
export const addForms = {
  trading: addStaff(allDigits, sixLong),
  trader: addStaff(sixLong, allDigits),
  reviewer: addStaff(),
  material: {
    asks: ['username', 'traderRealName', 'password', 'traderPhone'],
    // The username must just be given and not pass as a Chinese name: '张三' is refused, '张三1' is
    // accepted.
    checks: ({username, traderRealName, password, traderPhone}) => [
      ...given(username, '账号', !chineseName(username), '请输入英文或数字'),
      ...nameChecks(traderRealName, chineseName),
      [!password, '登录密码不得为空'],
      plainPassword(password),
      ...phoneChecks(traderPhone),
    ],
  },
} satisfies Record<string, FormPlan>

export const editForms = {
  staff: {
    asks: ['username', 'traderRealName', 'traderIdNo', 'traderPhone', 'traderEmail'],
    // `username` has a row but no check. The five-character limit on names belongs to the add
    // forms and does not apply here, and the phone is checked before the email, as in the rows.
    checks: ({traderRealName, traderIdNo, traderPhone, traderEmail}) => [
      ...nameChecks(traderRealName),
      ...idChecks(traderIdNo),
      ...phoneChecks(traderPhone),
      ...emailChecks(traderEmail),
    ],
  },
  material: {
    asks: ['traderRealName', 'traderPhone'],
    checks: ({traderRealName, traderPhone}) => [...nameChecks(traderRealName), ...phoneChecks(traderPhone)],
  },
} satisfies Record<string, FormPlan>

/**
 * Emptiness must stay first, as an empty text fails `plainPassword` too and would get the message
 * about length.
 */
export const newPasswordChecks = (text: string): Check[] => [[!text, '请输入新密码'], plainPassword(text)]
export const newPayPasswordChecks = (text: string): Check[] => [
  [!text, '请输入新支付密码'],
  sixLong(text),
  allDigits(text),
]
