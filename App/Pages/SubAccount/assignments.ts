// The roles and the project of an account, as check lists.
import type {Ticks} from '@/Kit/CheckList'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {ownRoles, StaffStatus} from '@/Service/records/staff'
import {is} from '@/Utils/codes'
import {joined, shown} from '@/Utils/words'
import type {ProjectAssignment} from './family'
import {projectChoices} from './projectChoices'

/** Only valid roles of that kind count. `names` are those that are bound, in the order in which they were. */
export async function loadRoles(entId: Id, roleBizType: number) {
  const answers = await allOf([
    Api.SubAccount.subRoleList({roleType: ownRoles, roleBizType, status: StaffStatus.normal}),
    Api.SubAccount.getTraderRolesCalculate({entId}),
  ])
  if (failed(answers)) return answers
  const [offered, bound] = answers
  const boundIds = bound.map(role => role.subRoleId)
  const options: Ticks<Id>['options'] = offered.map(({subRoleId, roleName}) => ({
    label: shown(roleName),
    value: subRoleId,
    ticked: is(subRoleId, ...boundIds),
  }))
  return {options, names: joined(', ', ...boundIds.map(id => offered.find(role => is(role.subRoleId, id))?.roleName))}
}

export async function loadProjects({offered, current, mayChoose}: ProjectAssignment, username: string) {
  const answers = await allOf([offered(), current({}, {username})])
  return failed(answers) ? answers : projectChoices(answers[0], answers[1].projectId, mayChoose)
}
