// The member's application with its totals and projects, as the hub shows them.
import {CZBank} from '@/Service/endpoints/CZBank'
import {ApplyStatus, type AssetPackageProject, PayBackStatus, ProjectPayStatus} from '@/Service/records/financing'
import {sumMoney} from '@/Utils/decimal'
import {day, dayText} from '../core/clock'
import {answer} from '../core/handlers'
import {pageOf} from '../core/paging'
import {creditOf} from '../money/credit'
import {usableFor} from './projects'
import {type Application, borrowedFor, currentApplication, owedFor, type Project} from './store'

const statusTexts: Record<number, string> = {
  [ApplyStatus.draft]: '待提交',
  [ApplyStatus.withPlatform]: '平台审核中',
  [ApplyStatus.toConfirm]: '待确认',
  [ApplyStatus.platformRejected]: '平台驳回',
  [ApplyStatus.withBank]: '银行审批中',
  [ApplyStatus.bankRejected]: '银行驳回',
  [ApplyStatus.toSign]: '待签约',
  [ApplyStatus.granted]: '授信成功',
  [ApplyStatus.lenderRejected]: '不予授信',
}

const payTexts: Record<number, string> = {
  [ProjectPayStatus.unpaid]: '待支付',
  [ProjectPayStatus.inReview]: '支付审核中',
  [ProjectPayStatus.rejected]: '支付驳回',
  [ProjectPayStatus.toConfirm]: '待确认支付',
  [ProjectPayStatus.paid]: '已支付',
}

const loanTerm = 180 * day

function repaymentState(project: Project) {
  if (owedFor(project) === 0) return {payBackStatus: PayBackStatus.repaid, payBackStatusStr: '已还款'}
  if (project.repayments.length > 0) return {payBackStatus: PayBackStatus.partly, payBackStatusStr: '部分还款'}
  return {payBackStatus: PayBackStatus.open, payBackStatusStr: '未还款'}
}

function projectRow(application: Application, project: Project): AssetPackageProject {
  const {projectNo, projectName, payStatus, lentAt} = project
  const row = {projectNo, projectName, payStatus, payStatusStr: payTexts[payStatus]}
  if (!lentAt) return {...row, canUserBalance: usableFor(application, project)}
  return {
    ...row,
    ...repaymentState(project),
    projectStartTime: dayText(lentAt),
    projectEndTime: dayText(lentAt + loanTerm),
    projectAmount: borrowedFor(project),
    projectPrincipal: owedFor(project),
  }
}

answer(CZBank.findList, ({member, query}) => {
  const application = currentApplication(member.entId)
  if (!application) return {totalPrincipal: 0}
  const {entId, detail, projects, signTicket, ...known} = application
  const totalPrincipal = sumMoney(projects.map(owedFor))
  const remainAmount = known.applyStatus === ApplyStatus.granted ? creditOf(entId) : undefined
  return {
    totalPrincipal,
    a2Amount: 0,
    projectList: pageOf(
      projects.map(project => projectRow(application, project)),
      query,
    ),
    listBaseInfoRespDTO: {
      ...known,
      applyStatusStr: statusTexts[known.applyStatus],
      remainAmount,
      canUserBalance: remainAmount,
      preRepaySumAmount: totalPrincipal,
      loanAmount: sumMoney(projects.map(borrowedFor)),
      projectNo: projects[0]?.projectNo,
      applyAccountNo: detail.baseDetailInfoRespDTO.accountNo ?? undefined,
      applyAccountName: detail.baseDetailInfoRespDTO.accountName ?? undefined,
    },
  }
})
