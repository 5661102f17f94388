// A project's payment is applied for, reviewed by the bank, and confirmed; then the bank lends and pays.
import {CZBank} from '@/Service/endpoints/CZBank'
import {ApplyStatus, type ProjectPayment, ProjectPayStatus} from '@/Service/records/financing'
import {Bank} from '@/Service/records/funds'
import {SmsPurpose} from '@/Service/records/login'
import {BankSms} from '@/Service/records/pay'
import {sumMoney, toFen} from '@/Utils/decimal'
import {clock} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import type {Member} from '../members/members'
import {checkSms, spendSms} from '../members/sms'
import {balanceOf, checkCovered, moveMoney, platformEntId} from '../money/accounts'
import {checkBankSms, spendBankSms} from '../money/bank'
import {creditOf, keepLoans, lend} from '../money/credit'
import {afterFace} from './applications'
import {
  type Application,
  addProject,
  allProjects,
  applicationLabel,
  currentApplication,
  FinancingFace,
  isLive,
  owedFor,
  ownApplication,
  ownProject,
  type Project,
  recordRepayment,
} from './store'

export const accountAtBank = (entId: number) => ({entId, bankType: Bank.chouzhou})

/** The bank lends at most half of a project's value. */
export const usableFor = ({entId}: Application, {assessAmount}: Project) => Math.min(creditOf(entId), assessAmount / 2)

answer(CZBank.getProjectPayInfo, ({member, query}) => {
  const {applyCode, applyStatus, businessSum, detail, projects} = ownApplication(member, query.get('applyCode'))
  const {application, project} = ownProject(member, query.get('projectNo'))
  const {projectNo, projectName, assessAmount, payStatus} = project
  return {
    ...{applyCode, applyStatus, businessSum, projectNo, projectName, assessAmount, payStatus},
    accountNo: detail.baseDetailInfoRespDTO.accountNo ?? undefined,
    accountName: detail.baseDetailInfoRespDTO.accountName ?? undefined,
    canUserBalance: project.lentAt ? 0 : usableFor(application, project),
    a2AvilBalance: balanceOf(member.entId, Bank.chouzhou).availableAmount,
    a3AvilBalance: sumMoney(projects.map(owedFor)),
    payA2AvilBalance: project.ownFunds,
    payUserBalance: project.onCredit,
  }
})

/** The project and the two parts, if it can be paid like this. */
function payable(member: Member, body: ProjectPayment, ...statuses: number[]) {
  const {application, project} = ownProject(member, body.projectNo)
  const [ownFunds, onCredit] = [Number(body.payA2AvilBalance), Number(body.payUserBalance)]
  if (application.applyCode !== body.applyCode) refuse('项目不存在')
  if (application.applyStatus !== ApplyStatus.granted || !isLive(application)) refuse('鸥券额度未生效')
  if (!statuses.includes(project.payStatus)) refuse('项目当前状态不可支付')
  if (!(ownFunds >= 0 && onCredit > 0)) refuse('支付金额有误')
  if (toFen(ownFunds) + toFen(onCredit) !== toFen(project.assessAmount)) refuse('支付总金额与项目评估金额不一致')
  if (onCredit > usableFor(application, project)) refuse('可用鸥券不足')
  checkCovered(accountAtBank(member.entId), ownFunds)
  return {application, project, parts: {ownFunds, onCredit}}
}

answer(
  CZBank.saveProjectPayInfo,
  ({member, body}) => {
    const check = () => payable(member, body, ProjectPayStatus.unpaid, ProjectPayStatus.rejected)
    check()
    checkSms(member.phone, SmsPurpose.confirmation, body.verifyCode)
    afterFace(member, FinancingFace.projectApplication, body.projectNo, code => {
      const {project, parts} = check()
      spendSms(member.phone, SmsPurpose.confirmation, code)
      Object.assign(project, parts, {payStatus: ProjectPayStatus.inReview})
    })
    return {type: FinancingFace.projectApplication, bizCode: body.projectNo}
  },
  {right: 'base:permissions:financingApplySaveProjectPayInfo'},
)

export function reviewProjectPayment(project: Project, approved = true) {
  project.payStatus = approved ? ProjectPayStatus.toConfirm : ProjectPayStatus.rejected
}

offer('Money', "As the bank, review a project's payment with 鸥券", {
  waiting: () => allProjects().filter(({project}) => project.payStatus === ProjectPayStatus.inReview),
  name: ({application, project}) => `${applicationLabel(application)} ${project.projectName}`,
  buttons: {
    Approve: ({project}) => reviewProjectPayment(project),
    Reject: ({project}) => reviewProjectPayment(project, false),
  },
})

/** The whole sum goes to the platform, which holds it for the project's seller. */
export function payProject({entId}: Application, project: Project, lentAt = clock.now()) {
  lend(entId, project.onCredit ?? 0)
  moveMoney(project.assessAmount, accountAtBank(entId), accountAtBank(platformEntId), {
    flowBizTypeName: '鸥券项目支付',
    bizCode: project.projectNo,
  })
  Object.assign(project, {lentAt, payStatus: ProjectPayStatus.paid})
}

answer(
  CZBank.confirmProjectPay,
  ({member, body}) => {
    const check = () => payable(member, body, ProjectPayStatus.toConfirm)
    check()
    checkBankSms(member, BankSms.projectPayment, body.verifyCode)
    afterFace(member, FinancingFace.projectPayment, body.projectNo, code => {
      const {application, project, parts} = check()
      spendBankSms(member, BankSms.projectPayment, code)
      payProject(application, Object.assign(project, parts))
    })
    return {type: FinancingFace.projectPayment, bizCode: body.projectNo}
  },
  {right: 'base:permissions:getConfirmProjectPayInfo'},
)

// What a bill has drawn is repaid like a project.
keepLoans({
  drawn(entId, onCredit, billNo) {
    const application = currentApplication(entId)
    const loan = {onCredit, ownFunds: 0, lentAt: clock.now(), payStatus: ProjectPayStatus.paid, billNo}
    if (application) addProject(application, {projectName: '提单货款', assessAmount: onCredit, ...loan})
  },
  returned(billNo, yuan) {
    const loans = allProjects().flatMap(({project}) => (project.billNo === billNo ? project : []))
    if (loans.length === 0) return yuan
    const owed = sumMoney(loans.map(owedFor))
    for (const loan of loans) if (owedFor(loan) > 0) recordRepayment(loan, owedFor(loan))
    return owed
  },
})
