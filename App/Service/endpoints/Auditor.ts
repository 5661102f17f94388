import {once, post} from '../endpoint'

/** Auditor sub-accounts. */
export const Auditor = {
  getAuditorList: post('userUrl', 'auditor/list?page={2}'),
  getAuditorDetail: post('userUrl', 'auditor/detail'),
  listProject: post('userUrl', 'project/listProject'),
  getProjectId: post('userUrl', 'project/getAuditorProject{?2}'),
  setAuditor: post('userUrl', 'project/setAuditor'),
  changePwd: post('userUrl', 'auditor/changePwd'),
  frozenStatusChange: post('userUrl', 'auditor/frozenStatusChange'),
  delAuditor: post('userUrl', 'auditor/delete'),
  addAuditor: once('添加', post('userUrl', 'auditor/add')),
  editAuditor: post('userUrl', 'auditor/edit'),
  projectList: post('userUrl', 'project/list{?2}'),
  addOrUpdate: post('userUrl', 'project/addOrUpdate'),
  delProject: post('userUrl', 'project/delProject'),
}
