/*
 * Ties each kind of sub-account to the interface codes that its actions need, and works out from a
 * passed `can` which of them the member may take. One table holds the codes by family; the
 * functions look a family's codes up in it, or ask for a fixed code, and put them to `can`. They
 * keep no state, so an answer holds only for the `can` it was worked out with.
 */
import type {InterfaceCode} from '@/Service/records/rightCodes'
import type {Can} from '@/State/signedIn'
import type {Family} from './family'

/**
 * Leaves out `add`, which has no existing account to act on.
 */
type AccountAction = 'edit' | 'roles' | 'project' | 'password' | 'payPassword' | 'freeze' | 'remove'

/**
 * `add` is required because `mayAdd` reads it unchecked. The others may be absent: `reviewer` has
 * no `freeze`, so `allowedActions` never yields one for it.
 */
export type FamilyRights = {add: InterfaceCode} & {[Action in AccountAction]?: InterfaceCode}

/**
 * Codes are spelled out since they follow no common pattern: `remove` ends in `deleteChild`,
 * `delTrader` or `staffAuditorDelete`. `satisfies` checks them and still lets the type of each
 * family show just the keys it has.
 */
export const familyRights = {
  trading: {
    add: 'childAccount:tradeChildAccount:addChild',
    edit: 'childAccount:tradeChildAccount:editChild',
    roles: 'childAccount:tradeChildAccount:setPermission',
    project: 'childAccount:tradeChildAccount:setProject',
    password: 'childAccount:tradeChildAccount:changePwdChild',
    payPassword: 'childAccount:tradeChildAccount:editPayPassWordChild',
    freeze: 'childAccount:tradeChildAccount:frozenStatusChange',
    remove: 'childAccount:tradeChildAccount:deleteChild',
  },
  trader: {
    add: 'childAccount:traderMag:add',
    edit: 'childAccount:traderMag:edit',
    roles: 'childAccount:traderMag:setPermission',
    project: 'childAccount:traderMag:setProject',
    password: 'childAccount:traderMag:changePwd',
    payPassword: 'childAccount:traderMag:editPayPassWord',
    freeze: 'childAccount:traderMag:frozenStatusChange',
    remove: 'childAccount:traderMag:delTrader',
  },
  clerk: {
    add: 'childAccount:staffAuditor:staffAuditorAdd',
    edit: 'childAccount:staffAuditor:staffAuditorEdit',
    roles: 'childAccount:staffAuditor:staffAuditorBindSubRole',
    project: 'childAccount:staffAuditor:setProject',
    password: 'childAccount:staffAuditor:changePwd',
    payPassword: 'childAccount:staffAuditor:editPayPassWord',
    freeze: 'childAccount:staffAuditor:frozenStatusChange',
    remove: 'childAccount:staffAuditor:staffAuditorDelete',
  },
  reviewer: {
    add: 'childAccount:auditorChildAccount:add',
    edit: 'childAccount:auditorChildAccount:edit',
    roles: 'childAccount:auditorChildAccount:setPermission',
    password: 'childAccount:auditorChildAccount:modifyPassword',
    remove: 'childAccount:auditorChildAccount:delete',
  },
  supervisor: {
    add: 'childAccount:commanderMag:comAdd',
    edit: 'childAccount:commanderMag:comEdit',
    project: 'childAccount:commanderMag:setCommander',
    password: 'childAccount:commanderMag:comChangePwd',
    freeze: 'childAccount:commanderMag:frozenStatusChange',
    remove: 'childAccount:commanderMag:comDelete',
  },
  accountant: {
    add: 'childAccount:auditorMag:add',
    edit: 'childAccount:auditorMag:edit',
    project: 'childAccount:auditorMag:setAuditor',
    password: 'childAccount:auditorMag:changePwd',
    freeze: 'childAccount:auditorMag:frozenStatusChange',
    remove: 'childAccount:auditorMag:delete',
  },
} satisfies Record<string, FamilyRights>

/** Those of the family's actions that the member may take. */
export function allowedActions<Actions extends Partial<Record<AccountAction, unknown>>>(
  family: Actions & Pick<Family, 'rights'>,
  can: Can,
) {
  // Goes by the rights, not by the family's own keys. If only `edit` and `password` are granted,
  // the result has those two keys. A granted `add` becomes a key as well, though the result type
  // doesn't list it.
  const granted = Object.entries(family.rights).filter(([, right]) => can(right))
  return Object.fromEntries(granted.map(([action]) => [action, family[action as AccountAction]])) as Partial<
    Pick<Actions, AccountAction>
  >
}

/**
 * Of `loading` and `failure` only the truthiness counts, so any kind of loading blocks a single
 * account.
 */
type Listed = {rows: unknown[]; loading?: unknown; failure?: unknown}

/** Where there can be only one, the platform must just have said that there is none. */
export const mayAdd = (
  {rights, single}: Pick<Family, 'rights' | 'single'>,
  {rows, loading, failure}: Listed,
  can: Can,
) => can(rights.add) && (!single || (rows.length === 0 && !loading && !failure))

/**
 * Roles are shared by the families, so these codes stand outside `familyRights`.
 */
export const roleChangesAllowed = (can: Can) => ({
  add: can('childAccount:perm:insertSubRole'),
  edit: can('childAccount:perm:updateSubRole'),
  delete: can('childAccount:perm:deleteSubRole'),
  freeze: can('childAccount:perm:validSubRole'),
})

/**
 * Separate from the `project` right that a family may have.
 */
export const maySetProject = (can: Can) => can('childAccount:traderProject:addOrUpdate')
