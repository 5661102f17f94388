import {once, post} from '../endpoint'
import type {Id, Outcome, PageResult} from '../records/common'
import type {TradeProject} from '../records/project'
import type {AccountChange, AccountKey, NewAccount, NewPassword, TraderAccount} from '../records/staff'

/** Material accountants (物资核算员). The reviewers' lines are `SubAccount.auditorSubAccount…`. */
export const Auditor = {
  getAuditorList: post<PageResult<TraderAccount>, [owner: {entId?: Id}, page: number]>(
    'userUrl',
    'auditor/list?page={2}',
  ),
  getAuditorDetail: post<TraderAccount, [AccountKey]>('userUrl', 'auditor/detail'),
  listProject: post<TradeProject[], [object]>('userUrl', 'project/listProject'),
  getProjectId: post<{projectId?: Id}, [body: object, query: {username: string}]>(
    'userUrl',
    'project/getAuditorProject{?2}',
  ),
  setAuditor: post<Outcome, [{entId: Id; projectId: Id; projectName: string}]>('userUrl', 'project/setAuditor'),
  changePwd: post<Outcome, [NewPassword]>('userUrl', 'auditor/changePwd'),
  frozenStatusChange: post<Outcome, [{entIds: Id[]; traderStatus: number}]>('userUrl', 'auditor/frozenStatusChange'),
  delAuditor: post<Outcome, [AccountKey]>('userUrl', 'auditor/delete'),
  addAuditor: once('添加', post<Outcome, [NewAccount]>('userUrl', 'auditor/add'), {list: {name: 'Auditor'}}),
  editAuditor: post<Outcome, [AccountChange]>('userUrl', 'auditor/edit'),
  projectList: post('userUrl', 'project/list{?2}'),
  addOrUpdate: post('userUrl', 'project/addOrUpdate'),
  delProject: post('userUrl', 'project/delProject'),
}
