import type {CardBinding, CardEntries} from '@/Service/records/bankAccount'
import {isPerson} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Check} from '@/Utils/checks'
import {isAccountNumber, isPhone} from '@/Utils/validators'
import {phoneAndCode, plainEntry} from '../cardChecks'

export type CardValues = Required<CardEntries> & {verifyCode: string}

export const blankCard: CardValues = {primaryAccount: '', bankNo: '', bankName: '', mobile: '', verifyCode: ''}

/** The holder of the member's cards, as the bank knows them. */
export const holderOf = (user: UserInfo | null) =>
  isPerson(user)
    ? {cardName: user?.entName, idNo: user?.idNo}
    : {cardName: user?.entGeneralName, idNo: user?.taxRegistrationNo}

export function bindingOf(card: CardValues, user: UserInfo | null): CardBinding {
  const {entName, entGeneralName, entId, authType} = user ?? {}
  return {...card, entName, entGeneralName, entId, authType, idNo: holderOf(user).idNo}
}

const managedCard = ({primaryAccount, bankNo, bankName, mobile}: CardValues): Check[] => [
  [!primaryAccount, '银行卡号不能为空'],
  [!isAccountNumber(primaryAccount), '银行卡号输入有误'],
  [!bankNo, '开户行号不能为空'],
  [!bankName, '开户行名称不能为空'],
  [!mobile, '手机号不能为空'],
]

// The form of the card management.
export const managedSmsChecks = (card: CardValues): Check[] => [
  ...managedCard(card),
  [!isPhone(card.mobile), '请输入正确的手机号码'],
]
export const managedChecks = (card: CardValues): Check[] => [...managedCard(card), [!card.verifyCode, '验证码不能为空']]

/** The form behind the list of bound cards. */
export const bindingChecks = (card: CardValues): Check[] => [
  ...plainEntry(card.primaryAccount, '银行卡号'),
  ...plainEntry(card.bankNo, '开户行号'),
  ...plainEntry(card.bankName, '开户行名称'),
  ...phoneAndCode(card),
  [card.verifyCode.length !== 6, '短信验证码输入有误'],
]
