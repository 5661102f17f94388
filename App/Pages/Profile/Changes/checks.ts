import type {PostalAddress} from '@/Service/records/profile'
import type {Check} from '@/Utils/checks'
import {email, isPhone, memberName} from '@/Utils/validators'

export const longestName = 30

export const nameChecks = ({entName}: {entName: string}): Check[] => [
  [entName && !memberName(entName), '会员名只能包含中英文及数字'],
  [!entName, '会员名不能为空'],
  [entName.length > longestName, '会员名最多可以输入30字'],
]

export const withWideBrackets = (name: string) => name.replaceAll('(', '（').replaceAll(')', '）')

export const codeChecks = ({code}: {code: string}): Check[] => [[!code, '验证码不能为空']]

export const newPhoneChecks = (phone: string): Check[] => [
  [!phone, '手机号不能为空'],
  [!isPhone(phone), '请输入正确的手机号码'],
]

export const emailChecks = ({traderEmail}: {traderEmail: string}): Check[] => [
  [!traderEmail, '邮箱不能为空'],
  [!email(traderEmail), '邮箱错误，请输入正确邮箱'],
]

export const addressChecks = ({regionName, entAddrDetail}: PostalAddress): Check[] => [
  [!regionName, '请选择省/市/区'],
  [!entAddrDetail, '请输入详细地址'],
]
