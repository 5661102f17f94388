import type {Endpoint} from '@/Service/endpoint'
import {Auditor} from '@/Service/endpoints/Auditor'
import {Commander} from '@/Service/endpoints/Commander'
import {SubAccount} from '@/Service/endpoints/SubAccount'
import type {Id, Outcome} from '@/Service/records/common'
import {NameShown, ProjectStatus} from '@/Service/records/project'
import type {AccountMarks, NewAccount} from '@/Service/records/staff'
import {isMainAccount} from '@/Service/records/standing'
import {Flag, is, isYes} from '@/Utils/codes'
import {timeText} from '../core/clock'
import {type Asked, answer} from '../core/handlers'
import {holds, pageOf} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {validPayPassword} from '../login/accounts'
import type {Member} from '../members/members'
import {projectsOf, projectView} from '../members/projects'
import {checkRight, type Deed} from './rights'
import './roles'
import {
  accountView,
  addAccount,
  deleteAccount,
  editAccount,
  type FamilyName,
  familyOf,
  leaveProjects,
  ownAccount,
  ownAccountNamed,
  resetPassword,
  setStatus,
  staffOf,
} from './staff'

type Write<Body> = Endpoint<Outcome, unknown[], Body>

const done = {result: true}
const manager = (member: Member) => (isMainAccount(member) ? member : refuse('没有操作权限', {resCode: 403}))
const listed = (member: Member, family: FamilyName) => staffOf(manager(member).entId, family).map(accountView)

function answerAdd(line: Write<NewAccount>, familyFor: (marks: AccountMarks) => FamilyName) {
  answer(line, ({member, body}) => {
    checkRight(member, familyFor(body), 'add')
    addAccount(member.entId, familyFor(body), body)
    return done
  })
}

/** The lines name their account in the body, in the query or in the path. */
function accountAsked(member: Member, {body, query, values}: Asked, of: FamilyName[]) {
  const {entId, entIds, usernameList} = body as {entId?: Id; entIds?: Id[]; usernameList?: string[]}
  if (usernameList) return ownAccountNamed(manager(member), usernameList[0] ?? '', ...of)
  return ownAccount(
    manager(member),
    entId ?? entIds?.[0] ?? query.get('entId') ?? query.get('entIds') ?? values[0],
    ...of,
  )
}

const ownProject = ({entId}: Member, id: Id) =>
  found(
    projectsOf(entId).find(project => is(id, project.projectId)),
    '项目不存在',
  )

function assignProject(account: Member, projectId: Id) {
  const project = projectId === '' ? undefined : ownProject(account, projectId)
  if (project?.status === ProjectStatus.frozen) refuse('该项目已冻结')
  leaveProjects(account)
  project?.userIds.push(account.userId)
}

type Lines = {
  detail: Endpoint<unknown, unknown[], unknown>
  edit: typeof SubAccount.editTrader
  password: typeof SubAccount.changePwd
  delete: Write<unknown>
  payPassword?: typeof SubAccount.editPayPassWord
  freeze?: Write<{traderStatus: number} | undefined>
  project?: Write<{projectId: Id}>
}

/** The lines that act on one account of these families. */
function answerFamily(of: FamilyName[], lines: Lines) {
  function change<Body>(deed: Deed, line: Write<Body> | undefined, act: (account: Member, asked: Asked<Body>) => void) {
    if (!line) return
    answer(line, asked => {
      const account = accountAsked(asked.member, asked, of)
      checkRight(asked.member, familyOf(account), deed)
      act(account, asked)
      return done
    })
  }
  answer(lines.detail, asked => accountView(accountAsked(asked.member, asked, of)))
  change('edit', lines.edit, (account, {body}) => editAccount(account, body))
  change('password', lines.password, (account, {body}) => resetPassword(account, body.newPassword))
  change('payPassword', lines.payPassword, (account, {body}) => {
    account.payPassword = validPayPassword(body.payPassWord)
  })
  change('freeze', lines.freeze, (account, {body, query}) =>
    setStatus(account, body?.traderStatus ?? query.get('frozenStatus')),
  )
  change('project', lines.project, (account, {body}) => assignProject(account, body.projectId))
  change('delete', lines.delete, deleteAccount)
}

const traderFamily = ({tradeChildAccountFlag}: AccountMarks) => (isYes(tradeChildAccountFlag) ? 'trading' : 'trader')

answer(SubAccount.getTraderList, ({member, body, query}) => pageOf(listed(member, traderFamily(body)), query))
answerAdd(SubAccount.addTrader, traderFamily)
answerFamily(['trading', 'trader'], {
  detail: SubAccount.getTraderDetail,
  edit: SubAccount.editTrader,
  password: SubAccount.changePwd,
  payPassword: SubAccount.editPayPassWord,
  freeze: SubAccount.frozenStatusChange,
  project: SubAccount.setTrader,
  delete: SubAccount.delTrader,
})

answer(SubAccount.staffAuditorList, ({member, query}) => pageOf(listed(member, 'clerk'), query))
answerAdd(SubAccount.addStaffAuditor, () => 'clerk')
answerFamily(['clerk'], {
  detail: SubAccount.getStaffAuditorDetail,
  edit: SubAccount.editStaffAuditor,
  password: SubAccount.changePwdCalculate,
  payPassword: SubAccount.editPayCalculate,
  freeze: SubAccount.frozeCalculate,
  project: SubAccount.setStaffAuditor,
  delete: SubAccount.delStaffAuditor,
})

answer(SubAccount.auditorSubAccount, ({member}) => listed(member, 'reviewer'))
answerAdd(SubAccount.auditorSubAccountAdd, () => 'reviewer')
answerFamily(['reviewer'], {
  detail: SubAccount.auditorSubAccountDetail,
  edit: SubAccount.auditorSubAccountEdit,
  password: SubAccount.auditorSubAccountModifyPassword,
  delete: SubAccount.auditorSubAccountDelete,
})

answer(Commander.getCommanderList, ({member, query}) => pageOf(listed(member, 'supervisor'), query))
answerAdd(Commander.addCommander, () => 'supervisor')
answerFamily(['supervisor'], {
  detail: Commander.getCommanderDetail,
  edit: Commander.editCommander,
  password: Commander.changePwd,
  freeze: Commander.frozenStatusChange,
  project: Commander.setCommander,
  delete: Commander.delCommander,
})

answer(Auditor.getAuditorList, ({member, query}) => pageOf(listed(member, 'accountant'), query))
answerAdd(Auditor.addAuditor, () => 'accountant')
answerFamily(['accountant'], {
  detail: Auditor.getAuditorDetail,
  edit: Auditor.editAuditor,
  password: Auditor.changePwd,
  freeze: Auditor.frozenStatusChange,
  project: Auditor.setAuditor,
  delete: Auditor.delAuditor,
})

answer([SubAccount.getProjectId, Commander.getProjectId, Auditor.getProjectId], ({member, query}) => {
  const {userId} = ownAccountNamed(manager(member), query.get('username'))
  return {projectId: projectsOf(member.entId).find(({userIds}) => userIds.includes(userId))?.projectId}
})

answer(SubAccount.getAllocateProjectInfoList, ({member}) =>
  projectsOf(member.entId).map(({projectId, projectName, status}) => {
    const flag = status === ProjectStatus.normal ? Flag.yes : Flag.no
    return {projectId, projectName, allocateFlag: flag, allocateStaffAuditorFlag: flag}
  }),
)

answer(Commander.listProject, ({member}) => projectsOf(member.entId).map(projectView))

answer(
  SubAccount.projectList,
  ({member, body, query}) => {
    const wanted = projectsOf(member.entId).filter(project => holds(body.projectName, project.projectName))
    return pageOf(wanted.map(projectView), query)
  },
  {right: 'childAccount:trader:traderProject'},
)

answer(
  SubAccount.addOrUpdate,
  ({member, body: {projectId, showStatus}}) => {
    if (!is(showStatus, NameShown.yes, NameShown.no)) refuse('请选择是否展示项目名称')
    Object.assign(ownProject(member, projectId), {showStatus, updateTime: timeText()})
    return done
  },
  {right: 'childAccount:traderProject:addOrUpdate'},
)
