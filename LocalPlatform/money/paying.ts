// What the platform checks before it takes a member's payment.
import {Bank} from '@/Service/records/funds'
import {allowsInstalments, BankSms, type FirstPayment, type LaterPayment} from '@/Service/records/pay'
import {roundTo, sumMoney} from '@/Utils/decimal'
import {found, refuse} from '../core/refuse'
import {checkPayPassword, hasRight, type Member} from '../members/members'
import {checkCovered} from './accounts'
import {bankOrder, spendBankSms} from './bank'
import {creditOf} from './credit'
import {kinds} from './kinds'
import {isSettled, type Payable, pay, unpaidOf} from './payables'

/** The payable, if something can still be paid on it. */
export function stillOpen(known: Payable | undefined) {
  // A missing payable is refused first, then a closed one, then a settled one, so callers get back
  // a payable that can take money.
  const payable = found(known, '未找到待支付的款项')
  if (payable.closed) refuse('该款项已关闭，无法支付')
  if (isSettled(payable)) refuse('该款项已支付，请勿重复支付')
  return payable
}

/**
 * Accepts the whole unpaid sum, or a positive part with at most two decimals where the kind allows
 * parts. With 100 unpaid on an advance, 40.55 passes and 40.555 is refused. NaN slips past the
 * first comparison but fails the last one.
 */
export function checkAmount(payable: Payable, amount: number) {
  const unpaid = unpaidOf(payable)
  const {kind, paymentType} = payable
  const inParts = kind === 'advance' || (kinds[kind].offline && allowsInstalments(paymentType))
  if (amount > unpaid) refuse('支付金额不能大于待支付金额')
  const isPart = inParts && amount > 0 && amount === roundTo(amount, 2)
  if (amount !== unpaid && !isPart) refuse('支付金额有误')
}

export function takePayment(member: Member, payable: Payable, body: FirstPayment | LaterPayment, password?: string) {
  const {rights, byPassword, offline} = kinds[payable.kind]
  const amount = Number(body.currentPayAmount)
  // Any value other than Chouzhou's, a missing one included, counts as Ping An.
  const bankType = Number(body.bankType) === Bank.chouzhou ? Bank.chouzhou : Bank.pingAn
  // Holding one of the listed rights is enough, and a kind without a list skips the check.
  if (rights && !rights.some(code => hasRight(member, code))) refuse('没有操作权限', {resCode: 403})
  checkAmount(payable, amount)
  payable.checkReady?.()

  // An offline payment needs a voucher and returns here, so the account, credit and balance checks
  // below concern online payments.
  if (Number(body.isOnline) === 2) {
    if (!offline) refuse('该款项不支持线下支付')
    checkPayPassword(member, password)
    const voucher = body.onlinePayUrl || refuse('请上传支付凭证')
    return bankOrder(member, () => pay(payable, {amount, bankType, voucher}))
  }

  const hasAccount = (bankType === Bank.chouzhou ? member.czcbAcc : member.spabAcc) === 1
  // Goods that are paid offline are passed by a payment of nothing.
  if (amount > 0 && !hasAccount) refuse('未开通该银行的资金账户')
  if (bankType === Bank.pingAn || byPassword) checkPayPassword(member, password)
  else spendBankSms(member, payable.kind === 'bill' ? BankSms.bill : BankSms.payment, body.verifyCode)
  const onCredit = bankType === Bank.chouzhou ? Number(body.applyTransAmount ?? 0) : 0
  // Written as a negation so that NaN is refused too. Of 1000 with 300 on credit, the account must
  // cover 700.
  if (!(onCredit >= 0 && onCredit <= amount)) refuse('支付金额有误')
  if (onCredit > creditOf(member.entId)) refuse('可用鸥券不足')
  checkCovered({entId: member.entId, bankType}, sumMoney([amount, -onCredit]))
  return bankOrder(member, () => pay(payable, {amount, bankType, onCredit}))
}
