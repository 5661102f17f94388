import type {Check} from '@/Utils/checks'

/** What the fields for an account name and a new login password let through. */
export const lettersAndDigits = /^[A-Za-z0-9]{0,12}$/

/** 1 is too weak to be accepted, 3 the strongest; 0 while nothing is typed. */
export function strengthOf(password: string) {
  if (!password) return 0
  if (password.length < 6 || !/\d/.test(password) || !/[a-z]/i.test(password)) return 1
  return password.length >= 8 && /[a-z]/.test(password) && /[A-Z]/.test(password) ? 3 : 2
}

/** A new password and its confirmation. */
type NewPassword = {password: string; again: string}

type Change = NewPassword & {old: string}

export const loginPasswordChecks = ({password, again}: NewPassword, mismatch = '两次输入密码不一致'): Check[] => [
  [password.length < 6 || again.length < 6, '密码长度至少6位'],
  [strengthOf(password) === 1, '密码强度过弱,建议使用字母加数字组合设置大于6位的密码'],
  [password !== again, mismatch],
]

export const loginPasswordChangeChecks = (form: Change): Check[] => [
  [!form.old || !form.password, '密码不能为空'],
  ...loginPasswordChecks(form, '新密码与确认密码不一致'),
]

export const loginPasswordRecoveryChecks = (form: NewPassword): Check[] => [
  [!form.password, '密码不能为空'],
  ...loginPasswordChecks(form),
]

export const payPasswordChecks = ({password, again}: NewPassword): Check[] => [
  [!password, '支付密码不得为空'],
  [!again, '再次输入密码'],
  [password.length !== 6, '支付密码长度必须是六位有效数字'],
  [password !== again, '两次输入密码不一致'],
]

export const payPasswordChangeChecks = ({old, password, again}: Change): Check[] => [
  [!old || !password, '密码不能为空'],
  [password.length !== 6, '密码长度必须是六位有效数字'],
  [password !== again, '新密码与确认密码不一致'],
]
