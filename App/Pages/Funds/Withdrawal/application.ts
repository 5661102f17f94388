// A withdrawal application while it is being filled: whose money it names, what it may be, and what is sent.
import type {Checks} from '@/Data/useForm'
import {atMost, digit, settlement} from '@/Kit/numberInput'
import type {BankBind} from '@/Service/records/bankAccount'
import type {OutBank} from '@/Service/records/fundAccount'
import {BalanceOf, Bank, type BankType} from '@/Service/records/funds'
import {isAccountingClerk, isMainAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {BalanceEntry, OutAmountBody, TraderRow} from '@/Service/records/withdrawal'
import {showToast} from '@/State/feedback'
import {isPresent} from '@/Utils/absent'
import {type Code, Flag, is, isYes} from '@/Utils/codes'
import {toFen} from '@/Utils/decimal'
import {shown} from '@/Utils/words'

export type Application = {
  user: UserInfo
  bankType: BankType
  balances: BalanceEntry[]
  /** Those among which a main account chooses. */
  traders: TraderRow[]
  /** The one that a main account has chosen, or that to which an accounting clerk belongs. */
  trader?: TraderRow
  projectName: string
  outBank?: OutBank
  cards: BankBind[]
  card?: BankBind
  price: string
  fee?: string
}

/** Anything but 1 means 稠州银行. */
export const bankNamed = (whichBank?: Code): BankType => (is(whichBank, Bank.pingAn) ? Bank.pingAn : Bank.chouzhou)

export const atChouzhou = ({bankType}: Application) => is(bankType, Bank.chouzhou)

export const applicantName = (user: UserInfo) => (isMainAccount(user) ? user.entName : user.traderRealName)

/** The account whose balance is paid out. */
export function tradeAccount({user, trader}: Pick<Application, 'user' | 'trader'>): TraderRow {
  if (trader || isAccountingClerk(user)) return trader ?? {}
  return {entId: user.userId, username: user.username, traderRealName: applicantName(user)}
}

export const drawsOnMainAccount = (application: Application) =>
  isMainAccount(application.user) && tradeAccount(application).username === application.user.username

export function balanceShown(application: Application) {
  const {user, balances} = application
  if (!isMainAccount(user)) return balances[0]
  const {username} = tradeAccount(application)
  const own = drawsOnMainAccount(application)
  return balances.find(entry => (own ? is(entry.type, BalanceOf.enterprise) : entry.username === username))
}

/** By the flag of the user's own balance, whichever account is chosen. It is only shown. */
export function feeFor(application: Application) {
  const flag = balanceShown({...application, trader: undefined})?.isPayServerFee
  if (isYes(flag)) return toFen(application.price) > toFen(50_000) ? '5.75' : '0.25'
  return is(flag, Flag.no) ? '0' : undefined
}

const upToLimit = atMost(digit, 10_000_000, '每次出金申请不能大于1000万')

export function cleanAmount(text: string) {
  const {type: isNumber, msg} = settlement(text)
  return isNumber ? upToLimit(text) : void showToast(msg)
}

/** For an account without a balance entry the platform decides. */
export const amountChecks: Checks<Application> = application => {
  const {price} = application
  const available = balanceShown(application)?.amount
  return [
    [!price, '请输入数值'],
    [isPresent(available) && toFen(price) > toFen(available), `当前子账户最多可提取${shown(available)}元`],
  ]
}

export function outAmountOf(application: Application, payPassword: string): OutAmountBody {
  const {user, bankType, price, projectName, card} = application
  const account = tradeAccount(application)
  return {
    currentAmount: price,
    payPassword,
    applicantAcctId: user.userId,
    applicantAcctTraderRealname: applicantName(user),
    applicantAcctUsername: user.username,
    trdAcctId: account.entId,
    trdAcctTraderRealname: account.traderRealName,
    trdAcctUsername: account.username,
    projectName,
    bankType,
    ...(atChouzhou(application) && {outPrimaryBankAccount: card?.primaryAccount, outPrimaryBankName: card?.bankName}),
  }
}
