import {once, post} from '../endpoint'

/** Commander sub-accounts. */
export const Commander = {
  getCommanderList: post('userUrl', 'commander/list?page={2}'),
  getCommanderDetail: post('userUrl', 'commander/detail'),
  listProject: post('userUrl', 'project/listProject'),
  getProjectId: post('userUrl', 'project/getCommanderProject{?2}'),
  setCommander: post('userUrl', 'project/setCommander'),
  changePwd: post('userUrl', 'commander/changePwd'),
  frozenStatusChange: post('userUrl', 'commander/frozenStatusChange'),
  delCommander: post('userUrl', 'commander/delete'),
  addCommander: once('添加', post('userUrl', 'commander/add')),
  editCommander: post('userUrl', 'commander/edit'),
  projectList: post('userUrl', 'project/list{?2}'),
  addOrUpdate: post('userUrl', 'project/addOrUpdate'),
  delProject: post('userUrl', 'project/delProject'),
}
