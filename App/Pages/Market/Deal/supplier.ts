import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {SupplyOrder} from '@/Service/records/spotDeal'
import {getUserInfo} from '@/State/signedIn'

/** Who supplies, and for which project. The deal goes on without a project that cannot be looked up. */
export async function supplier() {
  const username = getUserInfo()?.username ?? ''
  const project = await Api.Pay.getProjectName({username}, {username})
  return {username, projectName: (!failed(project) && project.projectName) || ''}
}

export async function sendSupply(order: Omit<SupplyOrder, 'userName' | 'projectName'>) {
  const {username, projectName} = await supplier()
  return Api.PurBuying.saveTrdOrder({...order, userName: username, projectName})
}
