/*
 * Builds the request functions with which a member manages sub-accounts, their roles and the
 * projects allotted to them, all against `userUrl`. Three families of account, under `trader`,
 * `staffAuditor` and `auditorSubAccount`, share the same record types but keep separate paths, so
 * a similar name does not mean the same call: `getTraderRoles` asks `role/`,
 * `getTraderRolesCalculate` asks `subRole/`. In the typed entries the number in a path's
 * placeholder is the argument's position, counted from 1: in `trader/list?page={2}` the page is
 * the second argument, after the marks. Reordering a tuple therefore means renumbering its path.
 * The entries that create an account or a sub-role are wrapped in `once`.
 */
import {isYes} from '@/Utils/codes'
import {once, post, postBare} from '../endpoint'
import type {Id, Outcome, PageResult} from '../records/common'
import type {OfferedProject, TradeProject} from '../records/project'
import type {
  AccountChange,
  AccountMarks,
  NewAccount,
  NewPassword,
  NewPayPassword,
  SubRole,
  TraderAccount,
} from '../records/staff'

/** Sub-accounts, their roles and projects. */
export const SubAccount = {
  getTraderList: post<PageResult<TraderAccount>, [marks: AccountMarks, page: number]>(
    'userUrl',
    'trader/list?page={2}',
  ),
  getTraderDetail: postBare<TraderAccount, [entId: Id]>('userUrl', 'trader/detail?entId={1}'),
  getTraderRolesAndMenus: post('userUrl', 'role/getTraderRolesAndMenus'),
  getTraderRoles: post('userUrl', 'role/getTraderRoles'),
  listProject: post('userUrl', 'project/listProject'),
  getProjectId: post<{projectId?: Id}, [body: object, query: {username: string}]>(
    'userUrl',
    'project/getProjectId{?2}',
  ),
  updateEntRole: post('userUrl', 'role/updateEntRole{?2}'),
  setTrader: post<Outcome, [{projectId: Id; usernameList: string[]}]>('userUrl', 'project/setTrader'),
  changePwd: post<Outcome, [NewPassword]>('userUrl', 'trader/changePwd'),
  editPayPassWord: post<Outcome, [NewPayPassword]>('userUrl', 'trader/editPayPassWord'),
  frozenStatusChange: postBare<Outcome, [{entIds: Id; frozenStatus: number}]>(
    'userUrl',
    'trader/frozenStatusChange{?1}',
  ),
  delTrader: postBare<Outcome, [entId: Id]>('userUrl', 'trader/delTrader/{1}'),
  addTrader: once('添加', post<Outcome, [NewAccount]>('userUrl', 'trader/add'), {
    // This `list` is a function because one endpoint adds two kinds of account, and only the
    // submitted body tells which: a `tradeChildAccountFlag` that `isYes` accepts gives the name
    // 'SubAccount', and any other value gives 'Trader'. The other two account creations add a
    // single kind each and so pass a fixed name, 'Calculater' or 'Examine', while `insertSubRole`
    // passes no list at all. The flag has to stay in the `NewAccount` body under this name;
    // without it the choice can no longer follow the kind of account that was added.
    list: ({tradeChildAccountFlag}) => ({
      name: isYes(tradeChildAccountFlag) ? 'SubAccount' : 'Trader',
    }),
  }),
  editTrader: post<Outcome, [AccountChange]>('userUrl', 'trader/edit'),
  projectList: post<PageResult<TradeProject>, [filter: {projectName: string}, query: {page: number; pageSize: number}]>(
    'userUrl',
    'project/list{?2}',
  ),
  addOrUpdate: post<Outcome, [{projectId: Id; showStatus: number}]>('userUrl', 'project/addOrUpdate'),
  delProject: post('userUrl', 'project/delProject'),
  getAllocateProjectInfoList: postBare<OfferedProject[], []>('userUrl', 'project/getAllocateProjectInfoList'),
  staffAuditorList: post<PageResult<TraderAccount>, [marks: AccountMarks, page: number]>(
    'userUrl',
    'staffAuditor/page?page={2}',
  ),
  addStaffAuditor: once('添加', post<Outcome, [NewAccount]>('userUrl', 'staffAuditor/add'), {
    list: {name: 'Calculater'},
  }),
  getStaffAuditorDetail: postBare<TraderAccount, [entId: Id]>('userUrl', 'staffAuditor/detail/{1}'),
  delStaffAuditor: postBare<Outcome, [entId: Id]>('userUrl', 'staffAuditor/delete/{1}'),
  editStaffAuditor: post<Outcome, [AccountChange]>('userUrl', 'staffAuditor/edit'),
  frozeCalculate: postBare<Outcome, [{entIds: Id; frozenStatus: number}]>(
    'userUrl',
    'staffAuditor/frozenStatusChange{?1}',
  ),
  editPayCalculate: post<Outcome, [NewPayPassword]>('userUrl', 'staffAuditor/editPayPassWord'),
  changePwdCalculate: post<Outcome, [NewPassword]>('userUrl', 'staffAuditor/changePwd'),
  getTraderRolesCalculate: post<{subRoleId: Id}[], [{entId: Id}]>('userUrl', 'subRole/getTraderRoles'),
  staffAuditorBindSubRole: post<Outcome, [{entId: Id; subRoleIds: Id[]}]>(
    'userUrl',
    'staffAuditor/staffAuditorBindSubRole',
  ),
  setStaffAuditor: post<Outcome, [{projectId: Id; usernameList: string[]}]>('userUrl', 'project/setStaffAuditor'),
  subRoleList: post<SubRole[], [{roleType: number; roleBizType: number; status: number}]>(
    'userUrl',
    'subRole/listSubRole',
  ),
  pageSubRole: post<PageResult<SubRole>, [filter: {roleType: number}, page: number]>(
    'userUrl',
    'subRole/pageSubRole?page={2}&sort=gmtCreate,desc',
  ),
  validSubRole: post<Outcome, [{subRoleId: Id; status: number}]>('userUrl', 'subRole/validSubRole'),
  updateSubRole: post('userUrl', 'subRole/updateSubRole{?2}'),
  insertSubRole: once('添加', post('userUrl', 'subRole/insertSubRole')),
  getSubRole: post('userUrl', 'subRole/getSubRole'),
  deleteSubRole: postBare<Outcome, [subRoleId: Id]>('userUrl', 'subRole/deleteSubRole/{1}'),
  auditorSubAccount: post<TraderAccount[], [AccountMarks]>('userUrl', 'auditorSubAccount/list'),
  auditorSubAccountAdd: once('添加', post<Outcome, [NewAccount]>('userUrl', 'auditorSubAccount/add'), {
    list: {name: 'Examine'},
  }),
  auditorSubAccountDelete: postBare<Outcome, [entId: Id]>('userUrl', 'auditorSubAccount/delete/{1}'),
  auditorSubAccountDetail: postBare<TraderAccount, [entId: Id]>('userUrl', 'auditorSubAccount/detail?entId={1}'),
  auditorSubAccountEdit: post<Outcome, [AccountChange]>('userUrl', 'auditorSubAccount/edit'),
  auditorSubAccountModifyPassword: post<Outcome, [NewPassword]>('userUrl', 'auditorSubAccount/modifyPassword'),
}
