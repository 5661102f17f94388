import {applyWithFace} from '@/Components/Confirm/operators'
import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import {FacePurpose} from '@/Service/records/confirmations'
import {OperatorsFor, type RoleApplication} from '@/Service/records/permissions'
import {to, topScreen} from '@/State/navigator'
import type {Offered} from './application'

/** What a seller chooses from. */
export async function loadOffered(): Promise<Answer<Offered>> {
  const answers = await allOf([
    Api.MemberInfo.findFaceCheckMan(OperatorsFor.sellerRole),
    Api.MemberInfo.findUserNoCategoryList({}),
  ])
  return failed(answers) ? answers : {operators: answers[0], tree: answers[1]}
}

/** True once the operator's face has confirmed it. */
export const submitApplication = (application: RoleApplication, options?: {onLost: () => unknown}) =>
  applyWithFace('申请', FacePurpose.tradingPermission, () => Api.MemberInfo.applyRoleFaceCheck(application), options)

/** From a form. After a lost answer the list tells how far it has come, and the platform holds what was filled in. */
export async function submitForm(application: RoleApplication) {
  const screen = topScreen()
  const leave = () => screen.leaveFor(to('ApplyJurisdictionIndex'))
  if (await submitApplication(application, {onLost: leave})) leave()
}
