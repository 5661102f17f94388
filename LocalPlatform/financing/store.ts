import {
  type AssetPackageProject,
  type FinancingApplication,
  type FinancingApplyDetail,
  LiftStatus,
  ProjectPayStatus,
  type RepaymentItem,
} from '@/Service/records/financing'
import {sumMoney} from '@/Utils/decimal'
import {clock, timeText} from '../core/clock'
import {found} from '../core/refuse'
import {counter, ofDeeds, table} from '../core/store'
import {enterprise, type Member, memberLabel, memberNamed} from '../members/members'

export type Project = Pick<AssetPackageProject, 'projectNo' | 'projectName'> & {
  payStatus: number
  assessAmount: number
  /** The two parts of its payment, once that has been applied for. */
  ownFunds?: number
  onCredit?: number
  lentAt?: number
  /** Of what a bill has drawn. */
  billNo?: string
  /** The principal is repaid in multiples of it; without it, freely. */
  step?: number
  repayments: RepaymentItem[]
}

export type Application = Omit<FinancingApplication, 'applyStatus'> & {
  entId: number
  applyStatus: number
  detail: Required<FinancingApplyDetail>
  projects: Project[]
  /** The key in the address of the signing page. */
  signTicket?: string
}

export const applications = ofDeeds(table<Application>())

/** The `type` of each face check. */
export const FinancingFace = {application: 7, confirmation: 8, projectApplication: 9, projectPayment: 10} as const

export const currentApplication = (entId: number) => applications.findLast(one => one.entId === entId)

export const applicationOf = (username: string) => found(currentApplication(memberNamed(username).entId))

export const ownApplication = ({entId}: Member, applyCode: unknown) =>
  found(
    applications.find(one => one.entId === entId && one.applyCode === applyCode),
    '融资申请不存在',
  )

export const isLive = ({liftStatus}: Application) => liftStatus !== LiftStatus.terminated

export const applicationLabel = ({entId, applyCode}: Application) => `${memberLabel(enterprise(entId))} ${applyCode}`

export const allProjects = () =>
  applications.flatMap(application => application.projects.map(project => ({application, project})))

export const ownProject = ({entId}: Member, projectNo: unknown) =>
  found(
    allProjects().find(one => one.application.entId === entId && one.project.projectNo === projectNo),
    '项目不存在',
  )

const nextProject = counter(1)

export function addProject(
  {projects}: Application,
  given: Pick<Project, 'projectName' | 'assessAmount'> & Partial<Project>,
) {
  const project: Project = {
    projectNo: `XM${26000 + nextProject()}`,
    payStatus: ProjectPayStatus.unpaid,
    repayments: [],
    ...given,
  }
  projects.push(project)
  return project
}

export const borrowedFor = ({payStatus, onCredit = 0}: Project) => (payStatus === ProjectPayStatus.paid ? onCredit : 0)

export const owedFor = (project: Project) =>
  sumMoney([borrowedFor(project), ...project.repayments.map(({repayAmountBj}) => -Number(repayAmountBj))])

/** Newest first. */
export function recordRepayment({projectNo, repayments}: Project, principal: number, interest = 0, at = clock.now()) {
  const productId = `${projectNo}-${repayments.length + 1}`
  repayments.unshift({productId, repayAmountBj: principal, repayAmountLx: interest, repayTime: timeText(at)})
}
