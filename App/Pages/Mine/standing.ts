// What the personal centre tells a member of their own state.

import {ownBalance} from '@/Components/Funds/ownBalance'
import {Reminder} from '@/Service/records/centre'
import type {BalanceQuery} from '@/Service/records/funds'
import {Bank} from '@/Service/records/funds'
import {
  hasEnteredMarket,
  hasSignedWithBank,
  hasTradingPermission,
  isEnterprise,
  isPerson,
  isSelfEmployed,
  lacksQualification,
} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {isYes} from '@/Utils/codes'

export function memberKind(user: UserInfo) {
  if (isEnterprise(user)) return isSelfEmployed(user) ? '个体工商户' : '企业'
  return isPerson(user) ? '个人' : '未认证'
}

/** Which fund accounts are open; nothing unless both flags are known. */
export function openBanks({spabAcc, czcbAcc}: UserInfo) {
  const states: Record<string, 'both' | 'pingAn' | 'chouzhou'> = {'1,1': 'both', '1,0': 'pingAn', '0,1': 'chouzhou'}
  return states[`${spabAcc},${czcbAcc}`]
}

export function balanceQuery(user: UserInfo, password: string): BalanceQuery {
  const banks = openBanks(user)
  return {
    password,
    ...ownBalance(user),
    ...(banks !== 'both' && {bankType: banks === 'chouzhou' ? `${Bank.chouzhou}` : `${Bank.pingAn}`}),
  }
}

/** `rows` are the entries that a guide can point at, the preferred one first. */
const guides = [
  {
    due: (user: UserInfo) => lacksQualification(user) && isYes(user.authenticateRepeatFlag),
    reminder: Reminder.certification,
    rows: ['会员认证'],
    title: '完成会员认证',
    text: '提交资质并签署入市协议，即可成为渡鸥网的认证会员。',
  },
  {
    due: (user: UserInfo) => hasEnteredMarket(user) && !hasSignedWithBank(user) && isYes(user.bankSignRepeatFlag),
    reminder: Reminder.bankSigning,
    rows: ['稠州银行账户管理', '平安银行认证'],
    title: '完成银行签约',
    text: '开通银行结算账户后，即可在线缴纳保证金、收付货款。',
  },
  {
    due: (user: UserInfo) =>
      hasEnteredMarket(user) &&
      hasSignedWithBank(user) &&
      !hasTradingPermission(user) &&
      isYes(user.authorityRepeatFlag),
    reminder: Reminder.permission,
    rows: ['会员权限'],
    title: '申请交易权限',
    text: '只差最后一步：申请买方或卖方权限，即可开始交易。',
  },
]

/** The guide to the member's next step, if its row is among those shown. */
export function guideFor(user: UserInfo, shownRows: string[]) {
  const guide = guides.find(({due}) => due(user))
  const row = guide?.rows.find(label => shownRows.includes(label))
  return guide && row ? {row, reminder: guide.reminder, title: guide.title, text: guide.text} : undefined
}
