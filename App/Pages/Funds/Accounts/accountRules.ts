import type {FlowView} from '@/Components/Funds/flowRules'
import {ownBalance} from '@/Components/Funds/ownBalance'
import {type AccountBankInfo, AccountType, FlowList} from '@/Service/records/fundAccount'
import {BalanceOf, Bank, type BankType} from '@/Service/records/funds'
import {isMainAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {Flag, is} from '@/Utils/codes'
import {maySeeWithdrawals} from '../rights'

export type AccountCard = {bankType: BankType; open: boolean}

const pingAn = {bankType: Bank.pingAn, open: true}
const chouzhou = {bankType: Bank.chouzhou, open: true}
const unopened = {bankType: Bank.pingAn, open: false}

/** The cards of the fund account page, in their order. A flag that is missing counts as 0. */
export function cardsOf({spabAcc = 0, czcbAcc = 0}: Partial<Pick<UserInfo, 'spabAcc' | 'czcbAcc'>>): AccountCard[] {
  const byFlags: Record<string, AccountCard[]> = {
    '1,0': [pingAn],
    '0,1': [chouzhou, unopened],
    '1,1': [pingAn, chouzhou],
  }
  return byFlags[`${spabAcc},${czcbAcc}`] ?? [unopened]
}

export const maySwitchAccount = (user: UserInfo | null) =>
  isMainAccount(user) && is(user?.tradeChildAccountFlag, Flag.no)

export const namesSubAccount = (row?: AccountBankInfo): row is AccountBankInfo =>
  is(row?.accountType, AccountType.tradingSub)

export const subAccountName = (row?: AccountBankInfo) => (namesSubAccount(row) ? row.username : undefined)

/** How the balance query and the record lists name the account: the switcher's `chosen` one, else the user's. */
export function accountNamed(user: UserInfo | null, chosen?: AccountBankInfo) {
  if (namesSubAccount(chosen)) {
    const named = {comCode: chosen.payCenterComNo}
    return {balance: {...named, type: BalanceOf.enterprise}, records: named}
  }
  return {balance: ownBalance(user), records: isMainAccount(user) ? {comCode: ''} : {username: user?.username ?? ''}}
}

/** The tabs that the member may see. `view` is how their records are drawn. */
export function recordTabs(can: Can) {
  const ask = 'findPayAccountInfoQueryWithPicUrl'
  const seesFlows = can('fund:balPay:findPayAccountInfoQueryWithPicUrl')
  // biome-ignore format: one tab a line
  return applicable<RecordTab>([
    {title: '入金记录', view: 'in', ask: 'findPayInAccountInfoQuery', when: can('fund:balPay:appFindPayInAccountInfoQuery')},
    {title: '出金记录', view: 'out', ask: 'findPayOutAccountInfoQuery', when: maySeeWithdrawals(can)},
    {title: '收支明细', ask, type: FlowList.incomeAndExpenditure, when: seesFlows},
    {title: '冻结明细', ask, type: FlowList.frozen, when: seesFlows},
  ])
}

type RecordTab = {
  title: string
  view?: FlowView
  ask: 'findPayInAccountInfoQuery' | 'findPayOutAccountInfoQuery' | 'findPayAccountInfoQueryWithPicUrl'
  type?: number
}
