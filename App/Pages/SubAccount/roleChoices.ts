import type {Ticks} from '@/Kit/CheckList'
import type {Id} from '@/Service/records/common'
import type {SubRole} from '@/Service/records/staff'
import {is} from '@/Utils/codes'
import {joined, shown} from '@/Utils/words'

type Role = Pick<SubRole, 'subRoleId' | 'roleName'>

/** An account's roles as a check list. */
export function roleChoices(offered: Role[], bound: Pick<Role, 'subRoleId'>[]) {
  const boundIds = bound.map(({subRoleId}) => subRoleId)
  const nameOf = (id: Id) => offered.find(({subRoleId}) => is(subRoleId, id))?.roleName
  const options: Ticks<Id>['options'] = offered.map(({subRoleId, roleName}) => ({
    label: shown(roleName),
    value: subRoleId,
    ticked: is(subRoleId, ...boundIds),
  }))
  return {
    options,
    /** Of those that are bound, in the order in which they were. */
    names: joined(', ', ...boundIds.map(nameOf)),
    /** Bound but not offered, such as a frozen role. A save replaces all, so it sends them along. */
    unlisted: boundIds.filter(id => !offered.some(({subRoleId}) => is(subRoleId, id))),
  }
}
