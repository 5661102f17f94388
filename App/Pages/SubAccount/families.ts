/*
 * Describes the six families as tables that lead the operations of the shared screens to the right
 * API calls. Four of them go through `SubAccount`, the two material ones through `Commander` and
 * `Auditor`. The small functions in the tables adapt the differing argument shapes to the common
 * `Family` signatures, so that a screen can call each family alike. An operation that a family
 * lacks is a missing key, which callers have to test for, as `AccountList` does with `freeze`.
 */
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import type {OfferedProject} from '@/Service/records/project'
import {type AccountKey, RoleKind, type TraderAccount} from '@/Service/records/staff'
import {TraderType} from '@/Service/records/user'
import {getUserInfo} from '@/State/signedIn'
import {Flag} from '@/Utils/codes'
import {addForms, editForms} from './accountChecks'
import type {Family} from './family'
import {choosable} from './projectChoices'
import {familyRights} from './rights'

/**
 * Many methods are handed on below as bare functions, such as `SubAccount.editTrader`, so they
 * must work without `this` being their API object.
 */
const {SubAccount, Commander, Auditor} = Api

/**
 * Trading accounts and traders share the trader type and the endpoints for listing and adding; the
 * flag alone tells them apart.
 */
const tradingMarks = {traderType: TraderType.trader, tradeChildAccountFlag: Flag.yes}
const traderMarks = {traderType: TraderType.trader, tradeChildAccountFlag: Flag.no}
/** A clerk is added as type 5, though listed as 6. */
const newClerkMarks = {traderType: 5, tradeChildAccountFlag: Flag.no}

/**
 * `setTrader` and `setStaffAuditor` are both passed here, so their arguments must stay compatible.
 * Each family adds its own `mayChoose`.
 */
const allocation = (set: typeof SubAccount.setTrader) => ({
  offered: SubAccount.getAllocateProjectInfoList,
  current: SubAccount.getProjectId,
  // The account is named by its username, in a list of one, where `anyProject` uses the `entId`.
  send: ({username = ''}: TraderAccount, {projectId}: OfferedProject) => set({projectId, usernameList: [username]}),
})

/**
 * `entIds` takes a single id here despite its plural; the material families send an array.
 */
const freezeTrader = (entIds: Id, frozenStatus: number) => SubAccount.frozenStatusChange({entIds, frozenStatus})

/** 交易子账号 */
export const tradingAccounts: Family = {
  noun: '子账号',
  detailTitle: '子账号详情',
  rights: familyRights.trading,
  detailRoute: 'SubAccountDetail',
  list: page => SubAccount.getTraderList(tradingMarks, page),
  load: ({entId}) => SubAccount.getTraderDetail(entId),
  add: {
    route: 'AddSubAccount',
    form: addForms.trading,
    // The marks come after the spread, so they win over keys of the same name in the account.
    send: account => SubAccount.addTrader({...account, ...tradingMarks}),
  },
  edit: {route: 'EditSubAccount', form: editForms.staff, send: SubAccount.editTrader},
  roles: {route: 'SubAccountRoleMenu', kind: RoleKind.trading},
  project: {...allocation(SubAccount.setTrader), mayChoose: choosable.byFlag},
  password: SubAccount.changePwd,
  payPassword: SubAccount.editPayPassWord,
  freeze: freezeTrader,
  remove: ({entId}) => SubAccount.delTrader(entId),
}

/**
 * Takes loading, editing and removing from `tradingAccounts`, so a change there reaches the
 * traders as well. In `edit` the route comes after the spread, which lets the traders' own route
 * win.
 */
export const traders: Family = {
  noun: '交易员',
  rights: familyRights.trader,
  detailRoute: 'TraderDetail',
  list: page => SubAccount.getTraderList(traderMarks, page),
  load: tradingAccounts.load,
  add: {route: 'AddTrader', form: addForms.trader, send: account => SubAccount.addTrader({...account, ...traderMarks})},
  edit: {...tradingAccounts.edit, route: 'EditTrader'},
  roles: {route: 'RoleMenu', kind: RoleKind.trading},
  project: {...allocation(SubAccount.setTrader), mayChoose: choosable.unlessFlagged},
  password: SubAccount.changePwd,
  payPassword: SubAccount.editPayPassWord,
  freeze: freezeTrader,
  remove: tradingAccounts.remove,
}

/**
 * Uses the same add form as the traders, but has endpoints of its own for all but the project
 * lookups.
 */
export const clerks: Family = {
  noun: '核算员',
  rights: familyRights.clerk,
  detailRoute: 'CalculaterDetail',
  list: page => SubAccount.staffAuditorList({traderType: TraderType.accountingClerk}, page),
  load: ({entId}) => SubAccount.getStaffAuditorDetail(entId),
  add: {
    route: 'AddCalculater',
    form: addForms.trader,
    send: account => SubAccount.addStaffAuditor({...account, ...newClerkMarks}),
  },
  edit: {route: 'EditCalculater', form: editForms.staff, send: SubAccount.editStaffAuditor},
  roles: {route: 'RoleCalculater', kind: RoleKind.accounting},
  project: {...allocation(SubAccount.setStaffAuditor), mayChoose: choosable.forClerks},
  password: SubAccount.changePwdCalculate,
  payPassword: SubAccount.editPayCalculate,
  freeze: (entIds, frozenStatus) => SubAccount.frozeCalculate({entIds, frozenStatus}),
  remove: ({entId}) => SubAccount.delStaffAuditor(entId),
}

/**
 * The endpoint answers with a plain array, which is wrapped in the page shape that `Family.list`
 * promises, with the number of rows as the total. A failed answer is returned as it is, before
 * `length` is read.
 */
async function listReviewers() {
  const content = await SubAccount.auditorSubAccount(traderMarks)
  return failed(content) ? content : {content, total: content.length}
}

/**
 * Has no `project`, `payPassword` or `freeze`. The add form matches this: `addForms.reviewer` has
 * no row for a payment password.
 */
export const reviewers: Family = {
  noun: '审核员',
  rights: familyRights.reviewer,
  detailRoute: 'ExamineDetail',
  single: true,
  list: listReviewers,
  load: ({entId}) => SubAccount.auditorSubAccountDetail(entId),
  add: {route: 'AddExamine', form: addForms.reviewer, send: SubAccount.auditorSubAccountAdd},
  edit: {route: 'EditExamine', form: editForms.staff, send: SubAccount.auditorSubAccountEdit},
  roles: {route: 'ExamineRoleMenu', kind: RoleKind.review},
  password: SubAccount.auditorSubAccountModifyPassword,
  remove: ({entId}) => SubAccount.auditorSubAccountDelete(entId),
}

/**
 * Builds the key that the material endpoints take for loading and deleting. Missing fields become
 * null for loading and an empty string for deleting. `??` replaces just null and undefined, so an
 * empty string already in the account stays.
 */
const keyOf = ({entId, traderEmail, traderPhone, traderRealName}: TraderAccount, absent: '' | null): AccountKey => ({
  entId,
  traderEmail: traderEmail ?? absent,
  traderPhone: traderPhone ?? absent,
  traderRealName: traderRealName ?? absent,
})

/**
 * `set` is passed apart from the API object because its name differs: `setCommander` in one,
 * `setAuditor` in the other.
 */
const anyProject = (
  {listProject, getProjectId}: typeof Commander | typeof Auditor,
  set: typeof Auditor.setAuditor,
) => ({
  // `loadProjects` calls `offered` without arguments, while `listProject` takes a body, hence the
  // wrapper.
  offered: () => listProject({}),
  current: getProjectId,
  mayChoose: choosable.unlessFrozen,
  send: ({entId}: TraderAccount, {projectId, projectName}: OfferedProject) => set({entId, projectId, projectName}),
})

export const materialSupervisors: Family = {
  noun: '物资主管',
  rights: familyRights.supervisor,
  detailRoute: 'CommanderDetail',
  // The user info is read on each call and not once when the module loads, so the list follows
  // whoever is signed in at that time. Without user info `entId` is undefined.
  list: page => Commander.getCommanderList({entId: getUserInfo()?.entId}, page),
  load: listed => Commander.getCommanderDetail(keyOf(listed, null)),
  add: {
    route: 'AddCommander',
    form: addForms.material,
    // The material form has no email row, so the request gets a fixed empty one.
    send: account => Commander.addCommander({...account, traderEmail: ''}),
  },
  edit: {route: 'EditCommander', form: editForms.material, send: Commander.editCommander},
  project: anyProject(Commander, Commander.setCommander),
  password: Commander.changePwd,
  // The new status goes by the name `traderStatus` here, not `frozenStatus` as in the `SubAccount`
  // calls.
  freeze: (entId, traderStatus) => Commander.frozenStatusChange({entIds: [entId], traderStatus}),
  remove: account => Commander.delCommander(keyOf(account, '')),
}

/**
 * Built like `materialSupervisors` on the `Auditor` endpoints; `keyOf`, `anyProject` and the
 * material forms serve both, so a change to those affects both.
 */
export const materialAccountants: Family = {
  noun: '物资核算员',
  rights: familyRights.accountant,
  detailRoute: 'AuditorDetail',
  list: page => Auditor.getAuditorList({entId: getUserInfo()?.entId}, page),
  load: listed => Auditor.getAuditorDetail(keyOf(listed, null)),
  add: {
    route: 'AddAuditor',
    form: addForms.material,
    send: account => Auditor.addAuditor({...account, traderEmail: ''}),
  },
  edit: {route: 'EditAuditor', form: editForms.material, send: Auditor.editAuditor},
  project: anyProject(Auditor, Auditor.setAuditor),
  password: Auditor.changePwd,
  freeze: (entId, traderStatus) => Auditor.frozenStatusChange({entIds: [entId], traderStatus}),
  remove: account => Auditor.delAuditor(keyOf(account, '')),
}
