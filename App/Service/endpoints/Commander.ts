import {once, post} from '../endpoint'
import type {Id, Outcome, PageResult} from '../records/common'
import type {TradeProject} from '../records/project'
import type {AccountChange, AccountKey, NewAccount, NewPassword, TraderAccount} from '../records/staff'

/** Material supervisors (物资主管). */
export const Commander = {
  getCommanderList: post<PageResult<TraderAccount>, [owner: {entId?: Id}, page: number]>(
    'userUrl',
    'commander/list?page={2}',
  ),
  getCommanderDetail: post<TraderAccount, [AccountKey]>('userUrl', 'commander/detail'),
  listProject: post<TradeProject[], [object]>('userUrl', 'project/listProject'),
  getProjectId: post<{projectId?: Id}, [body: object, query: {username: string}]>(
    'userUrl',
    'project/getCommanderProject{?2}',
  ),
  setCommander: post<Outcome, [{entId: Id; projectId: Id; projectName: string}]>('userUrl', 'project/setCommander'),
  changePwd: post<Outcome, [NewPassword]>('userUrl', 'commander/changePwd'),
  frozenStatusChange: post<Outcome, [{entIds: Id[]; traderStatus: number}]>('userUrl', 'commander/frozenStatusChange'),
  delCommander: post<Outcome, [AccountKey]>('userUrl', 'commander/delete'),
  addCommander: once('添加', post<Outcome, [NewAccount]>('userUrl', 'commander/add'), {
    list: {name: 'Commander'},
  }),
  editCommander: post<Outcome, [AccountChange]>('userUrl', 'commander/edit'),
  projectList: post('userUrl', 'project/list{?2}'),
  addOrUpdate: post('userUrl', 'project/addOrUpdate'),
  delProject: post('userUrl', 'project/delProject'),
}
