import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import type {OfferedProject} from '@/Service/records/project'
import {type AccountKey, RoleKind, type TraderAccount} from '@/Service/records/staff'
import {TraderType} from '@/Service/records/user'
import {getUserInfo} from '@/State/signedIn'
import {Flag, isYes} from '@/Utils/codes'
import {addForms, editForms} from './accountChecks'
import type {Family} from './family'

const {SubAccount, Commander, Auditor} = Api

const tradingMarks = {traderType: TraderType.trader, tradeChildAccountFlag: Flag.yes}
const traderMarks = {traderType: TraderType.trader, tradeChildAccountFlag: Flag.no}
/** A clerk is added as type 5, though listed as 6. */
const newClerkMarks = {traderType: 5, tradeChildAccountFlag: Flag.no}

const yesOrUnsaid = (flag?: number) => !Number(flag) || isYes(flag)

const allocation = (set: typeof SubAccount.setTrader) => ({
  offered: SubAccount.getAllocateProjectInfoList,
  current: SubAccount.getProjectId,
  send: ({username = ''}: TraderAccount, {projectId}: OfferedProject) => set({projectId, usernameList: [username]}),
})

const freezeTrader = (entIds: Id, frozenStatus: number) => SubAccount.frozenStatusChange({entIds, frozenStatus})

/** 交易子账号 */
// biome-ignore format: one action a line
export const tradingAccounts: Family = {
  noun: '子账号',
  detailTitle: '子账号详情',
  detailRoute: 'SubAccountDetail',
  list: page => SubAccount.getTraderList(tradingMarks, page),
  load: ({entId}) => SubAccount.getTraderDetail(entId),
  add: {right: 'childAccount:tradeChildAccount:addChild', route: 'AddSubAccount', form: addForms.trading,
    send: account => SubAccount.addTrader({...account, ...tradingMarks})},
  edit: {right: 'childAccount:tradeChildAccount:editChild', route: 'EditSubAccount', form: editForms.staff, send: SubAccount.editTrader},
  roles: {right: 'childAccount:tradeChildAccount:setPermission', route: 'SubAccountRoleMenu', kind: RoleKind.trading},
  project: {right: 'childAccount:tradeChildAccount:setProject', ...allocation(SubAccount.setTrader),
    mayChoose: project => isYes(project.allocateFlag)},
  password: {right: 'childAccount:tradeChildAccount:changePwdChild', send: SubAccount.changePwd},
  payPassword: {right: 'childAccount:tradeChildAccount:editPayPassWordChild', send: SubAccount.editPayPassWord},
  freeze: {right: 'childAccount:tradeChildAccount:frozenStatusChange', send: freezeTrader},
  remove: {right: 'childAccount:tradeChildAccount:deleteChild', send: ({entId}) => SubAccount.delTrader(entId)},
}

// biome-ignore format: one action a line
export const traders: Family = {
  noun: '交易员',
  detailRoute: 'TraderDetail',
  list: page => SubAccount.getTraderList(traderMarks, page),
  load: tradingAccounts.load,
  add: {right: 'childAccount:traderMag:add', route: 'AddTrader', form: addForms.trader,
    send: account => SubAccount.addTrader({...account, ...traderMarks})},
  edit: {...tradingAccounts.edit, right: 'childAccount:traderMag:edit', route: 'EditTrader'},
  roles: {right: 'childAccount:traderMag:setPermission', route: 'RoleMenu', kind: RoleKind.trading},
  project: {right: 'childAccount:traderMag:setProject', ...allocation(SubAccount.setTrader),
    mayChoose: project => yesOrUnsaid(project.allocateFlag)},
  password: {right: 'childAccount:traderMag:changePwd', send: SubAccount.changePwd},
  payPassword: {right: 'childAccount:traderMag:editPayPassWord', send: SubAccount.editPayPassWord},
  freeze: {right: 'childAccount:traderMag:frozenStatusChange', send: freezeTrader},
  remove: {...tradingAccounts.remove, right: 'childAccount:traderMag:delTrader'},
}

// biome-ignore format: one action a line
export const clerks: Family = {
  noun: '核算员',
  detailRoute: 'CalculaterDetail',
  list: page => SubAccount.staffAuditorList({traderType: TraderType.accountingClerk}, page),
  load: ({entId}) => SubAccount.getStaffAuditorDetail(entId),
  add: {right: 'childAccount:staffAuditor:staffAuditorAdd', route: 'AddCalculater', form: addForms.trader,
    send: account => SubAccount.addStaffAuditor({...account, ...newClerkMarks})},
  edit: {right: 'childAccount:staffAuditor:staffAuditorEdit', route: 'EditCalculater', form: editForms.staff, send: SubAccount.editStaffAuditor},
  roles: {right: 'childAccount:staffAuditor:staffAuditorBindSubRole', route: 'RoleCalculater', kind: RoleKind.accounting},
  project: {right: 'childAccount:staffAuditor:setProject', ...allocation(SubAccount.setStaffAuditor),
    mayChoose: project => yesOrUnsaid(project.allocateStaffAuditorFlag)},
  password: {right: 'childAccount:staffAuditor:changePwd', send: SubAccount.changePwdCalculate},
  payPassword: {right: 'childAccount:staffAuditor:editPayPassWord', send: SubAccount.editPayCalculate},
  freeze: {right: 'childAccount:staffAuditor:frozenStatusChange',
    send: (entIds, frozenStatus) => SubAccount.frozeCalculate({entIds, frozenStatus})},
  remove: {right: 'childAccount:staffAuditor:staffAuditorDelete', send: ({entId}) => SubAccount.delStaffAuditor(entId)},
}

async function listReviewers() {
  const content = await SubAccount.auditorSubAccount(traderMarks)
  return failed(content) ? content : {content, total: content.length}
}

// biome-ignore format: one action a line
export const reviewers: Family = {
  noun: '审核员',
  detailRoute: 'ExamineDetail',
  single: true,
  list: listReviewers,
  load: ({entId}) => SubAccount.auditorSubAccountDetail(entId),
  add: {right: 'childAccount:auditorChildAccount:add', route: 'AddExamine', form: addForms.reviewer, send: SubAccount.auditorSubAccountAdd},
  edit: {right: 'childAccount:auditorChildAccount:edit', route: 'EditExamine', form: editForms.staff, send: SubAccount.auditorSubAccountEdit},
  roles: {right: 'childAccount:auditorChildAccount:setPermission', route: 'ExamineRoleMenu', kind: RoleKind.review},
  password: {right: 'childAccount:auditorChildAccount:modifyPassword', send: SubAccount.auditorSubAccountModifyPassword},
  remove: {right: 'childAccount:auditorChildAccount:delete', send: ({entId}) => SubAccount.auditorSubAccountDelete(entId)},
}

const keyOf = ({entId, traderEmail, traderPhone, traderRealName}: TraderAccount, absent: '' | null): AccountKey => ({
  entId,
  traderEmail: traderEmail ?? absent,
  traderPhone: traderPhone ?? absent,
  traderRealName: traderRealName ?? absent,
})

const anyProject = (
  {listProject, getProjectId}: typeof Commander | typeof Auditor,
  set: typeof Auditor.setAuditor,
) => ({
  offered: () => listProject({}),
  current: getProjectId,
  mayChoose: () => true,
  send: ({entId}: TraderAccount, {projectId, projectName}: OfferedProject) => set({entId, projectId, projectName}),
})

// biome-ignore format: one action a line
export const materialSupervisors: Family = {
  noun: '物资主管',
  detailRoute: 'CommanderDetail',
  list: page => Commander.getCommanderList({entId: getUserInfo()?.entId}, page),
  load: listed => Commander.getCommanderDetail(keyOf(listed, null)),
  add: {right: 'childAccount:commanderMag:comAdd', route: 'AddCommander', form: addForms.material,
    send: account => Commander.addCommander({...account, traderEmail: ''})},
  edit: {right: 'childAccount:commanderMag:comEdit', route: 'EditCommander', form: editForms.material, send: Commander.editCommander},
  project: {right: 'childAccount:commanderMag:setCommander', ...anyProject(Commander, Commander.setCommander)},
  password: {right: 'childAccount:commanderMag:comChangePwd', send: Commander.changePwd},
  freeze: {right: 'childAccount:commanderMag:frozenStatusChange',
    send: (entId, traderStatus) => Commander.frozenStatusChange({entIds: [entId], traderStatus})},
  remove: {right: 'childAccount:commanderMag:comDelete', send: account => Commander.delCommander(keyOf(account, ''))},
}

// biome-ignore format: one action a line
export const materialAccountants: Family = {
  noun: '物资核算员',
  detailRoute: 'AuditorDetail',
  list: page => Auditor.getAuditorList({entId: getUserInfo()?.entId}, page),
  load: listed => Auditor.getAuditorDetail(keyOf(listed, null)),
  add: {right: 'childAccount:auditorMag:add', route: 'AddAuditor', form: addForms.material,
    send: account => Auditor.addAuditor({...account, traderEmail: ''})},
  edit: {right: 'childAccount:auditorMag:edit', route: 'EditAuditor', form: editForms.material, send: Auditor.editAuditor},
  project: {right: 'childAccount:auditorMag:setAuditor', ...anyProject(Auditor, Auditor.setAuditor)},
  password: {right: 'childAccount:auditorMag:changePwd', send: Auditor.changePwd},
  freeze: {right: 'childAccount:auditorMag:frozenStatusChange',
    send: (entId, traderStatus) => Auditor.frozenStatusChange({entIds: [entId], traderStatus})},
  remove: {right: 'childAccount:auditorMag:delete', send: account => Auditor.delAuditor(keyOf(account, ''))},
}
