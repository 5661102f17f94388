import {applyWithFace} from '@/Components/Confirm/operators'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {FacePurpose} from '@/Service/records/confirmations'
import {OperatorsFor, type RoleApplication} from '@/Service/records/permissions'
import type {Offered} from './application'

/** What a seller chooses from. A form opens, and can be saved, without either list. */
export async function loadOffered(): Promise<Offered> {
  const [operators, tree] = await Promise.all([
    Api.MemberInfo.findFaceCheckMan(OperatorsFor.sellerRole),
    Api.MemberInfo.findUserNoCategoryList({}),
  ])
  return {operators: failed(operators) ? [] : operators, tree: failed(tree) ? [] : tree}
}

/** True once the operator's face has confirmed it. */
export const submitApplication = (application: RoleApplication) =>
  applyWithFace('申请', FacePurpose.tradingPermission, () => Api.MemberInfo.applyRoleFaceCheck(application))
