// What a loaded item and the member's entries come to: the one source of both what is shown and what is sent.

import {type Amount, Bank, type BankType} from '@/Service/records/funds'
import {PaymentType} from '@/Service/records/lot'
import {
  allowsInstalments,
  type BillPayInfo,
  type Instalments,
  Merge,
  type PayInfo,
  type PayKind,
} from '@/Service/records/pay'
import {bankFor, hasAccountAt} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {type PayParams, type PayRoute, traitsOf} from './kinds'
import {pages} from './pages'

/** A page without a kind has an empty `info`. */
export type Item = {
  route: PayRoute
  params: PayParams
  kind?: PayKind
  info: Partial<PayInfo>
  instalments?: Instalments
  bill?: BillPayInfo
  banks?: {type: BankType}[]
}

/** `amount` and `bankType` are missing until the member has changed them. */
export type Entries = {
  offline: boolean
  amount?: string
  bankType?: BankType
  password: string
  verifyCode: string
  voucher: string
}

type Accounts = Pick<UserInfo, 'spabAcc' | 'czcbAcc'> | null

const asBank = (type?: number) => (is(type, Bank.chouzhou) ? Bank.chouzhou : Bank.pingAn)

const isFullAdvance = ({info}: Item) => is(info.paymentType, PaymentType.fullAdvance)

function bankOf(item: Item, user: Accounts): {preset: BankType; choices?: BankType[]} {
  const {route, kind, info, banks = []} = item
  if (kind === 'bill' || (route === 'OffLinePay' && kind !== 'refund')) return {preset: Bank.pingAn}
  if (!traitsOf(kind).choosesBank) return {preset: asBank(info.sellerPayBankType)}
  // The whole price in advance is paid at 平安银行, except by a member who has no account there.
  if (isFullAdvance(item)) return {preset: bankFor(user, Bank.pingAn)}
  const choices = [Bank.pingAn, Bank.chouzhou].filter(bank => hasAccountAt(user, bank))
  return {
    preset: banks.map(({type}) => asBank(type)).find(bank => hasAccountAt(user, bank)) ?? Bank.pingAn,
    choices: choices.length > 0 ? choices : undefined,
  }
}

export function termsOf(item: Item, entries: Entries, user: Accounts) {
  const {route, kind, info, instalments} = item
  const traits = traitsOf(kind)
  const inInstalments = allowsInstalments(info.paymentType)
  const later = Boolean(instalments?.paymentAgainFlag)
  const {unpaid, alreadyPaid} = instalments ?? info
  // Empty when the platform names no sum: that is refused, while a sum of 0 can be confirmed.
  const whole = (traits.oneLine ? info.amount : info.paymentAmount) ?? ''
  const mergeFlag = traits.splits && inInstalments ? Merge.part : Merge.whole

  const typed =
    traits.typed === 'always' ||
    (traits.typed === 'inInstalments' && inInstalments) ||
    (later && route === 'OffLinePay') ||
    (later && route === 'OnLinePay' && kind === 'signUp' && isFullAdvance(item))
  const paysTheRest = later || ((typed || is(mergeFlag, Merge.part)) && Number(unpaid) > 0)
  const due: Amount = paysTheRest ? (unpaid ?? whole) : whole

  const {preset, choices} = bankOf(item, user)
  const bankType = (choices && entries.bankType) ?? preset
  return {
    whole,
    alreadyPaid,
    due,
    amount: typed ? (entries.amount ?? String(due)) : due,
    typed,
    later,
    mergeFlag,
    bankType,
    choices,
    bySms: !entries.offline && is(bankType, Bank.chouzhou) && !traits.passwordOnly,
    hasTabs: route === 'AllPay' && typed && inInstalments,
  }
}

export type Terms = ReturnType<typeof termsOf>

export function checksOf({route, kind}: Item, {typed, amount, bySms}: Terms, entries: Entries): Check[] {
  // The page with tabs leaves the password of an advance or a purchase request's fee to the platform.
  const checksPassword = route === 'AllPay' ? traitsOf(kind).passwordOnly : !bySms
  return [
    [typed ? !(Number(amount) > 0) : amount === '', '请输入支付金额'],
    [entries.offline && !entries.voucher, pages[route].noVoucher ?? ''],
    [checksPassword && entries.password.length !== 6, '请输入正确的密码'],
    [bySms && !entries.verifyCode, '请输入验证码'],
  ]
}

/** A bill's pay information has a shape of its own. */
export function billItem(bill: BillPayInfo): Pick<Item, 'info' | 'instalments' | 'bill'> {
  const {paymentAgainFlag, settlePaymentFirstDTO: first, settlePaymentAgainDTO: rest} = bill
  const {username, projectName} = (paymentAgainFlag ? rest : first) ?? {}
  return {
    bill,
    instalments: {...rest, paymentAgainFlag},
    info: {
      bizCode: first?.billNo,
      contractNo: first?.contractNo,
      payServiceType: first?.payServiceType,
      paymentAmount: paymentAgainFlag ? rest?.total : bill.paymentTotalAmount,
      serviceFeeDetail: bill.serviceFeeDetail,
      sellerPayBankType: bill.sellerPayBankType,
      username,
      projectName,
    },
  }
}
