import {CZBank} from '@/Service/endpoints/CZBank'
import {PayBackLimit} from '@/Service/records/financing'
import {Bank} from '@/Service/records/funds'
import {BankSms} from '@/Service/records/pay'
import {roundTo, sumMoney, toFen} from '@/Utils/decimal'
import {clock, day} from '../core/clock'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {checkPayPassword} from '../members/members'
import {accountNoOf, balanceOf, checkCovered, moveMoney, platformEntId} from '../money/accounts'
import {spendBankSms} from '../money/bank'
import {grantCredit} from '../money/credit'
import {accountAtBank} from './projects'
import {type Application, allProjects, borrowedFor, owedFor, ownProject, type Project, recordRepayment} from './store'

const dailyRate = 0.06 / 360

/** Interest runs by whole days, and for one at least. */
function costOf(project: Project, principal: number, at = clock.now()) {
  if (!(principal >= 0)) refuse('还款金额有误')
  if (principal > owedFor(project)) refuse('还款本金不能大于剩余应还本金')
  const days = Math.max(Math.floor((at - (project.lentAt ?? at)) / day), 1)
  const countPayInterest = roundTo(principal * dailyRate * days, 2)
  return {countPayInterest, countPayAmount: sumMoney([principal, countPayInterest])}
}

/** The principal can be borrowed again. */
export function repay({entId}: Application, project: Project, principal: number, at = clock.now()) {
  const {countPayInterest, countPayAmount} = costOf(project, principal, at)
  moveMoney(countPayAmount, accountAtBank(entId), accountAtBank(platformEntId), {
    flowBizTypeName: '鸥券还款',
    bizCode: project.projectNo,
  })
  grantCredit(entId, principal)
  recordRepayment(project, principal, countPayInterest, at)
}

answer(CZBank.getUserPayDetailInfo, ({member, body: {projectNo, principalAmount}}) => {
  const {project} = ownProject(member, projectNo)
  return {
    ...(principalAmount ? costOf(project, Number(principalAmount)) : {}),
    a2Amount: balanceOf(member.entId, Bank.chouzhou).availableAmount,
    payPrincipal: owedFor(project),
    phoneNum: member.czcbPhone,
    payBackLimitStatus: project.step ? PayBackLimit.inSteps : PayBackLimit.free,
    payBackLimitAmount: project.step,
  }
})

answer(CZBank.userSubmitAmount, ({member, body}) => {
  const {application, project} = ownProject(member, body.projectNo)
  const principal = Number(body.principalAmount)
  if (!(principal > 0)) refuse('请输入还款本金')
  if (project.step && principal !== owedFor(project) && toFen(principal) % toFen(project.step)) refuse('还款金额有误')
  checkPayPassword(member, body.password)
  checkCovered(accountAtBank(member.entId), costOf(project, principal).countPayAmount)
  spendBankSms(member, BankSms.repayment, body.verifyCode)
  repay(application, project, principal)
  return {result: true}
})

answer(
  CZBank.findAssetPackageRepaymentDetails,
  ({member, body}) => ownProject(member, body.projectNo).project.repayments,
)

// A person's loan order is the paid project of that number.
answer(CZBank.findOrderList, ({member, body}) => ownProject(member, body.orderNo).project.repayments)

answer(CZBank.findFinancingOrderList, ({member, body}) => {
  if (body.applyAccountNo !== accountNoOf(member.entId)) refuse('账户不存在')
  return allProjects()
    .filter(({application, project}) => application.entId === member.entId && project.lentAt)
    .map(({project}) => ({
      orderNo: project.projectNo,
      repayAmountBjTotal: borrowedFor(project),
      repayAmountLxTotal: sumMoney(project.repayments.map(({repayAmountLx}) => repayAmountLx)),
    }))
})
