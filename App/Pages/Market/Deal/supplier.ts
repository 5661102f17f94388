import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {SupplyOrder} from '@/Service/records/spotDeal'
import {getUserInfo} from '@/State/signedIn'

/** Who supplies, and for which project. */
export async function supplier() {
  const username = getUserInfo()?.username ?? ''
  const project = await Api.Pay.getProjectName({username}, {username})
  return failed(project) ? project : {username, projectName: project.projectName ?? ''}
}

export async function sendSupply(order: Omit<SupplyOrder, 'userName' | 'projectName'>) {
  const by = await supplier()
  if (failed(by)) return by
  const {username, projectName} = by
  return Api.PurBuying.saveTrdOrder({...order, userName: username, projectName})
}
