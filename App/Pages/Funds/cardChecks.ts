// The checks of an outside bank account, which the card forms and the account-opening forms share.
import type {CardEntries} from '@/Service/records/bankAccount'
import type {Check} from '@/Utils/checks'
import {isPhone} from '@/Utils/validators'

export const specialCharacters = (text = '', label: string): Check => [
  !/^[a-zA-Z\d\u4e00-\u9fa5]+$/.test(text),
  `${label}禁止输入特殊字符`,
]

/** Given, and of letters, digits and Chinese characters only. */
export const plainEntry = (text: string | undefined, label: string): Check[] => [
  [!text, `请输入${label}`],
  specialCharacters(text, label),
]

export const phoneAndCode = ({mobile, verifyCode}: CardEntries & {verifyCode?: string}): Check[] => [
  [!mobile, '请输入手机号'],
  [!isPhone(mobile), '手机号输入有误'],
  [!verifyCode, '请输入短信验证码'],
]

/** Made before the bank is asked for a code. */
export const beforeSms = ({mobile, primaryAccount}: CardEntries): Check[] => [
  [mobile === '', '手机号不得为空'],
  [!isPhone(mobile), '手机号输入有误'],
  [!primaryAccount, '请输入银行卡号'],
]
