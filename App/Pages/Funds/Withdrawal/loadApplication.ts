import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import {Bank, type BankType} from '@/Service/records/funds'
import {isAccountingClerk, isMainAccount, isTradingSubAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {Flag, is} from '@/Utils/codes'
import {type Application, tradeAccount} from './application'

export async function projectOf(username = ''): Promise<Answer<{name: string}>> {
  const project = await Api.Pay.getProjectName({username}, {username})
  return failed(project) ? project : {name: project.projectName ?? ''}
}

/** Where the money goes, if the platform tells: no withdrawal depends on that. */
async function findOutBank(bankType: BankType) {
  const outBank = await Api.Pay.findUserOutBankInfo({bankType})
  return failed(outBank) && !outBank.lost ? undefined : outBank
}

export async function loadApplication(user: UserInfo, bankType: BankType): Promise<Answer<Application>> {
  const {username, payCenterComNo: comCode} = user
  const isMain = isMainAccount(user)
  const answers = await allOf([
    Api.Pay.findTraderInfo({...(!isMain && !isTradingSubAccount(user) && {username}), comCode, bankType}),
    isMain ? Api.Pay.listFor({bankType}) : undefined,
    isMain ? undefined : projectOf(username),
    isAccountingClerk(user) ? Api.Pay.findTraderByAuditor() : undefined,
    findOutBank(bankType),
    is(bankType, Bank.chouzhou) ? Api.Pay.bankBindList({}) : undefined,
  ])
  if (failed(answers)) return answers
  const [balances, rows, project, trader, outBank, bound] = answers
  const traders = rows ? [...rows.filter(row => is(row.tradeChildAccountFlag, Flag.no)), tradeAccount({user})] : []
  const cards = Array.isArray(bound) ? bound : []
  return {
    user,
    bankType,
    balances,
    traders,
    trader,
    projectName: project?.name ?? '',
    outBank,
    cards,
    card: cards[0],
    price: '',
  }
}
