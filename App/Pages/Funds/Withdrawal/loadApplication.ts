import {Api} from '@/Service/Api'
import {type Answer, dataOf} from '@/Service/answer'
import {Bank, type BankType} from '@/Service/records/funds'
import {isAccountingClerk, isMainAccount, isTradingSubAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {Flag, is} from '@/Utils/codes'
import {type Application, tradeAccount} from './application'

const orNothing = async <Data>(asked: Promise<Answer<Data>> | false) => dataOf((await asked) || undefined)

export async function projectOf(username = '') {
  const project = await orNothing(Api.Pay.getProjectName({username}, {username}))
  return project && (project.projectName ?? '')
}

/** What fails is left out, and the form stands without it. */
export async function loadApplication(user: UserInfo, bankType: BankType): Promise<Application> {
  const {username, payCenterComNo: comCode} = user
  const isMain = isMainAccount(user)
  const [balances, rows, projectName = '', trader, outBank, bound] = await Promise.all([
    orNothing(Api.Pay.findTraderInfo({...(!isMain && !isTradingSubAccount(user) && {username}), comCode, bankType})),
    orNothing(isMain && Api.Pay.listFor({bankType})),
    isMain ? '' : projectOf(username),
    orNothing(isAccountingClerk(user) && Api.Pay.findTraderByAuditor()),
    orNothing(Api.Pay.findUserOutBankInfo({bankType})),
    orNothing(is(bankType, Bank.chouzhou) && Api.Pay.bankBindList({})),
  ])
  const traders = rows ? [...rows.filter(row => is(row.tradeChildAccountFlag, Flag.no)), tradeAccount({user})] : []
  const cards = Array.isArray(bound) ? bound : []
  return {user, bankType, balances, traders, trader, projectName, outBank, cards, card: cards[0], price: ''}
}
