// A withdrawal freezes its sum, passes the main account, the staff and, at 稠州银行, the SMS code, and is then paid out.
import {CZBank} from '@/Service/endpoints/CZBank'
import {Pay} from '@/Service/endpoints/Pay'
import {BalanceOf, Bank, type BankType, bankNames} from '@/Service/records/funds'
import {AutoReview} from '@/Service/records/ownPosting'
import {BankSms} from '@/Service/records/pay'
import {isAccountingClerk, isMainAccount} from '@/Service/records/standing'
import {
  type OutAmount,
  Review,
  WithdrawalStatus as Status,
  Submission,
  type WithdrawalParties,
} from '@/Service/records/withdrawal'
import {Flag} from '@/Utils/codes'
import {roundTo, sumMoney} from '@/Utils/decimal'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {counter, ofDeeds, table} from '../core/store'
import {reviewsAutomatically} from '../members/autoReview'
import {anyMember, type Member} from '../members/members'
import {accountNoOf, balanceOf, checkCovered, moveMoney, outsideEntId} from '../money/accounts'
import {staffOf} from '../staff/staff'
import {cardsOf, takesCode} from './chouzhou'
import {bankOf, checkOpen, holderFor, holderOf} from './holders'

/**
 * entId is the applicant's enterprise, by which an application is found again; holder is the
 * number whose balance is drawn on. The two differ for a sub-account with money of its own.
 */
export type Withdrawal = OutAmount & {amount: number; entId: number; holder: number; bankType: BankType}

/** Oldest first. */
export const withdrawals = ofDeeds(table<Withdrawal>())
/** The enterprises that need no business SMS code. */
export const exemptFromSms = table<number>()
const nextId = counter(90_001)

/** A larger sum becomes several applications. */
const largest = 1_000_000

/**
 * Looked up by the status number, so the order must follow the values of Status.
 */
const statusNames = ['已提款', '已通过', '平台驳回', '待平台审核', '待主账号审核', '主账号驳回']

/**
 * Leaves out entId, holder and bankType, which serve only the bookkeeping here.
 */
export const withdrawalView = ({entId, holder, bankType, ...record}: Withdrawal): OutAmount => ({
  ...record,
  currentStatusName: statusNames[record.currentStatus],
})

const nameOfAccount = (member: Member) => (isMainAccount(member) ? member.entName : member.traderRealName)

const tradersOf = (entId: number) => staffOf(entId, 'trader', 'trading').reverse()

/**
 * entId carries the trader's userId, the number that accountToDrawOn later compares with
 * trdAcctId.
 */
const traderRow = (trader: Member) => ({
  entId: trader.userId,
  username: trader.username,
  traderRealName: trader.traderRealName,
  tradeChildAccountFlag: trader.tradeChildAccountFlag,
})

const traderOfClerk = (clerk: Member) => found(staffOf(clerk.entId, 'trader').at(-1), '未找到所属交易员')

type Application = WithdrawalParties & {from?: Member}

/** Freezes the sum. `from` is the account whose balance is paid out, where that is not the applicant. */
export function applyForWithdrawal(member: Member, amount: number, bankType: BankType, given: Application = {}) {
  const {from = member, projectName, outPrimaryBankAccount, outPrimaryBankName} = given
  const [{entId}, holder, id] = [member, holderFor(from), nextId()]
  const pocket = {entId: holder, bankType}
  // The sum is moved before the application is recorded, so a failure here leaves no application
  // without frozen money. endWithdrawal uses the same CJ code for the return movement or the
  // payment.
  moveMoney(amount, pocket, {...pocket, frozen: true}, {flowBizTypeName: '出金冻结', bizCode: `CJ${id}`})
  // The main account would only be reviewing itself, so its own applications go straight to the
  // platform, as do those of an enterprise with automatic review.
  const needsNoReview = isMainAccount(member) || reviewsAutomatically(entId, AutoReview.withdrawal)
  const withdrawal: Withdrawal = {
    ...{id, entId, holder, bankType, amount, projectName, outPrimaryBankAccount, outPrimaryBankName},
    currentStatus: needsNoReview ? Status.awaitsPlatform : Status.awaitsMainAccount,
    tranAmount: amount,
    gmtCreate: timeText(),
    flowBizTypeName: '出金',
    applicantAcctUsername: member.username,
    applicantAcctTraderRealname: nameOfAccount(member),
    trdAcctUsername: from.username,
    trdAcctTraderRealname: nameOfAccount(from),
    custName: member.entGeneralName,
    custAcctId: accountNoOf(holder),
  }
  withdrawals.push(withdrawal)
  return withdrawal
}

/**
 * Guards each step that depends on a status, so an application that has been decided cannot be
 * decided again.
 */
function checkStatus(withdrawal: Withdrawal, status: number) {
  if (withdrawal.currentStatus !== status) refuse('该出金申请已处理')
}

/** The frozen sum leaves the platform when it is paid out, and otherwise becomes available again. */
export function endWithdrawal(withdrawal: Withdrawal, status: number) {
  // Does not look at the status itself. The reviews and the SMS step call checkStatus first, since
  // a second run would move the sum again.
  const {id, holder, bankType, amount} = withdrawal
  const paid = status === Status.paidOut
  const about = {flowBizTypeName: paid ? '出金' : '出金退回', bizCode: `CJ${id}`}
  moveMoney(amount, {entId: holder, bankType, frozen: true}, {entId: paid ? outsideEntId : holder, bankType}, about)
  withdrawal.currentStatus = status
}

export function reviewAsMainAccount(withdrawal: Withdrawal, reviewer: string, refusal?: string) {
  checkStatus(withdrawal, Status.awaitsMainAccount)
  Object.assign(withdrawal, {primaryAppAcct: reviewer, primaryAcctAppTime: timeText(), primaryAcctRemark: refusal})
  // An empty refusal counts as consent, so callers must make sure that a refusal has a text.
  if (refusal) endWithdrawal(withdrawal, Status.refused)
  else withdrawal.currentStatus = Status.awaitsPlatform
}

/** The staff's verdict. */
export function reviewWithdrawal(withdrawal: Withdrawal, rejection?: string) {
  checkStatus(withdrawal, Status.awaitsPlatform)
  withdrawal.checkDes = rejection
  // A rejection gives the sum back. Approval pays out at once at Bank.pingAn; at Bank.chouzhou the
  // sum stays frozen until czcbOutAmount receives the code.
  if (rejection) endWithdrawal(withdrawal, Status.rejected)
  else if (withdrawal.bankType === Bank.pingAn) endWithdrawal(withdrawal, Status.paidOut)
  else withdrawal.currentStatus = Status.approved
}

offer('Money', 'Decide a withdrawal', {
  waiting: () => withdrawals.filter(({currentStatus}) => currentStatus === Status.awaitsPlatform),
  name: one => `${one.id}: ${one.applicantAcctUsername}, ${one.amount} yuan at ${bankNames[one.bankType]}`,
  inputs: {reason: '收款账户信息有误'},
  buttons: {
    // Wrapped in a function because a button's second argument is its inputs, which
    // reviewWithdrawal would take for a rejection.
    Approve: withdrawal => reviewWithdrawal(withdrawal),
    // An emptied reason needs a substitute, as reviewWithdrawal would read an empty text as
    // approval.
    Reject: (withdrawal, {reason}) => reviewWithdrawal(withdrawal, reason || '驳回'),
  },
})

offer('Money', "Spare a member the withdrawal's business SMS code", {
  ...anyMember,
  buttons: {Exempt: ({entId}) => exemptFromSms.push(entId)},
})

answer(Pay.listFor, ({member}) => tradersOf(member.entId).map(traderRow))
answer(Pay.findTraderByAuditor, ({member}) => traderRow(traderOfClerk(member)))
// Exactly 1,000,000 still goes as one application; 1,000,000.01 does not.
answer(Pay.outamountNeedsplit, ({body}) => ({result: Number(body.outAmount) > largest}))
answer(Pay.checkBusinessSmsExclude, ({member}) => ({result: exemptFromSms.includes(member.entId)}))

answer(Pay.findTraderInfo, ({member, body}) => {
  // Called only for its refusal: the result is not used, and the rows below start from the asking
  // member whatever comCode names.
  holderOf(member, body.comCode)
  return [member, ...(isMainAccount(member) ? tradersOf(member.entId) : [])].map(one => {
    const {availableAmount, ...sums} = balanceOf(holderFor(one), bankOf(body.bankType))
    const type = isMainAccount(one) ? BalanceOf.enterprise : BalanceOf.user
    return {...sums, amount: availableAmount, type, username: one.username, isPayServerFee: Flag.no}
  })
})

/**
 * Settles whose balance may be used: a main account may draw on its traders with trading accounts,
 * an accounting clerk on the trader the clerk belongs to, and others only on themselves.
 */
function accountToDrawOn(member: Member, trdAcctId: unknown) {
  const others = isMainAccount(member)
    ? tradersOf(member.entId)
    : isAccountingClerk(member)
      ? [traderOfClerk(member)]
      : []
  return [member, ...others].find(({userId}) => userId === Number(trdAcctId)) ?? refuse('交易账号有误')
}

answer(
  Pay.realAmountSubmit,
  ({member, body}) => {
    const [amount, bankType] = [Number(body.currentAmount), bankOf(body.bankType)]
    const from = accountToDrawOn(member, body.trdAcctId)
    // Worked out for either bank, but it counts only at Bank.chouzhou, where the money goes to a
    // bound card.
    const isBound = cardsOf(member.entId).some(card => card.primaryAccount === body.outPrimaryBankAccount)
    checkOpen(member, bankType)
    if (!exemptFromSms.includes(member.entId)) checkSmsConfirmed(member, 'withdraw', body.currentAmount)
    // A wrong password is an ordinary result, not a refusal, and is reported before the amount is
    // looked at.
    if (body.payPassword !== member.payPassword) return {result: Submission.wrongPassword}
    // Also catches an amount that is not a number, since NaN > 0 is false. A sum with parts of a
    // cent, such as 10.005, is refused as well.
    if (!(amount > 0 && amount === roundTo(amount, 2))) refuse('出金金额必须大于0')
    if (bankType === Bank.chouzhou && !isBound) refuse('请选择已绑定的银行卡')
    // Checks the whole amount before the first part is frozen, so that a shortfall does not leave
    // some of the parts applied for.
    checkCovered({entId: holderFor(from), bankType}, amount)
    // 2,500,000 becomes applications of 1,000,000, 1,000,000 and 500,000. The remainder goes
    // through sumMoney because a tiny residue of binary arithmetic could otherwise start one more
    // round.
    for (let left = amount; left > 0; left = sumMoney([left, -largest])) {
      applyForWithdrawal(member, Math.min(left, largest), bankType, {...body, from})
    }
    return {result: Submission.taken}
  },
  {right: 'fund:outcome:realAmountSubmit'},
)

/**
 * The enterprise must match as well as the id, so another enterprise's application is not found,
 * while accounts of the same enterprise can reach each other's.
 */
const own = (member: Member, id: unknown) =>
  found(withdrawals.find(one => one.id === Number(id) && one.entId === member.entId))

answer(Pay.selectOutAmount, ({member, id}) => withdrawalView(own(member, id)))

answer(
  Pay.approveRealAmount,
  ({member, body}) => {
    if (!isMainAccount(member)) refuse('仅主账号可审核')
    // A refusal without a remark is turned away here, because reviewAsMainAccount would take the
    // missing text for consent.
    const refusal = body.result === Review.refuse ? body.remark || refuse('请填写拒绝原因') : undefined
    reviewAsMainAccount(own(member, body.id), member.username, refusal)
    return {result: 1}
  },
  {right: 'fund:outcome:approveRealAmount'},
)

answer(
  CZBank.czcbOutAmount,
  ({member, body}) => {
    const withdrawal = own(member, body.id)
    // Comes before the code is taken, so an application in another state does not use one up.
    checkStatus(withdrawal, Status.approved)
    const result = takesCode(member, BankSms.withdrawal, body.verifyCode)
    // With a wrong code the application stays approved and its sum frozen, and the member can try
    // again.
    if (result) endWithdrawal(withdrawal, Status.paidOut)
    return {result}
  },
  {right: 'base:permissions:czcbOutAmount'},
)
