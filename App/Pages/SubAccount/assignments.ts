// The roles and the project of an account, as check lists.
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {ownRoles, StaffStatus} from '@/Service/records/staff'
import type {ProjectAssignment} from './family'
import {projectChoices} from './projectChoices'
import {roleChoices} from './roleChoices'

/** Only valid roles of that kind are offered. */
export async function loadRoles(entId: Id, roleBizType: number) {
  const answers = await allOf([
    Api.SubAccount.subRoleList({roleType: ownRoles, roleBizType, status: StaffStatus.normal}),
    Api.SubAccount.getTraderRolesCalculate({entId}),
  ])
  return failed(answers) ? answers : roleChoices(...answers)
}

export async function loadProjects({offered, current, mayChoose}: ProjectAssignment, username: string) {
  const answers = await allOf([offered(), current({}, {username})])
  return failed(answers) ? answers : projectChoices(answers[0], answers[1].projectId, mayChoose)
}
