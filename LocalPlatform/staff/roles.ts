// An enterprise's roles. A sub-account has exactly the rights of its valid roles.
import {SubAccount} from '@/Service/endpoints/SubAccount'
import type {Id} from '@/Service/records/common'
import {buttonCodes, interfaceCodes, menuCodes} from '@/Service/records/rightCodes'
import {ownRoles, RoleKind, StaffStatus, type SubRole} from '@/Service/records/staff'
import {byCode, is} from '@/Utils/codes'
import {timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {pageOf} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {counter, removeFrom, table} from '../core/store'
import {enterprise, hasRight, type Member} from '../members/members'
import {checkRight} from './rights'
import {families, familyOf, fileOf, ownAccount, staffOf} from './staff'

/** A grant is a permission code, or all the codes under one: "buy:myBid:*". */
type Draft = {roleName: string; roleBizType: number; grants: string[]}
type Role = Draft & {subRoleId: number; entId: number; status: number; gmtCreate: string}

export const roleKindNames = {[RoleKind.trading]: '交易', [RoleKind.accounting]: '核算', [RoleKind.review]: '审核'}

const roles = table<Role>()
const nextId = counter(301)
const done = {result: true}

/** Newest first. */
export const rolesOf = (entId: number) => roles.filter(role => role.entId === entId).reverse()

const ownRole = ({entId}: Member, id: Id | undefined) =>
  found(
    rolesOf(entId).find(role => is(id, role.subRoleId)),
    '角色不存在',
  )

const holdersOf = (role: Role) =>
  staffOf(role.entId).filter(account => fileOf(account).roleIds.includes(role.subRoleId))

const roleView = ({entId, grants, ...role}: Role): SubRole => ({
  ...role,
  roleType: ownRoles,
  roleBizTypeStr: byCode(role.roleBizType, roleKindNames),
  statusStr: role.status === StaffStatus.normal ? '有效' : '冻结',
})

/** Managing the staff is never handed on, nor is what the main account lacks. */
function renewRights(account: Member) {
  const {roleIds} = fileOf(account)
  const main = enterprise(account.entId)
  const grants = roles
    .filter(({subRoleId, status}) => roleIds.includes(subRoleId) && status === StaffStatus.normal)
    .flatMap(role => role.grants)
  account.rights = [...menuCodes, ...buttonCodes, ...interfaceCodes]
    .filter(code => grants.includes(code) || grants.includes(code.replace(/[^:]+$/, '*')))
    .filter(code => hasRight(main, code) && !code.startsWith('childAccount:'))
}

function checkedDraft(entId: number, {roleName = '', roleBizType, grants = []}: Partial<Draft>, self?: Role): Draft {
  if (!roleName.trim()) refuse('请输入角色名称')
  if (!byCode(roleBizType, roleKindNames)) refuse('请选择权限类型')
  if (rolesOf(entId).some(role => role !== self && role.roleName === roleName)) refuse('角色名称已存在')
  return {roleName, roleBizType: Number(roleBizType), grants}
}

export function addRole(entId: number, draft: Partial<Draft>) {
  const role: Role = {
    ...checkedDraft(entId, draft),
    subRoleId: nextId(),
    entId,
    status: StaffStatus.normal,
    gmtCreate: timeText(),
  }
  roles.push(role)
  return role
}

export function bindRoles(account: Member, bound: Role[]) {
  if (bound.some(role => role.roleBizType !== families[familyOf(account)].roles)) refuse('角色类型与账号不符')
  fileOf(account).roleIds = bound.map(role => role.subRoleId)
  renewRights(account)
}

answer(SubAccount.pageSubRole, ({member, query}) => pageOf(rolesOf(member.entId).map(roleView), query), {
  right: 'childAccount:trader:perm',
})

answer(SubAccount.subRoleList, ({member, body}) =>
  rolesOf(member.entId)
    .filter(role => is(role.roleBizType, body.roleBizType) && is(role.status, body.status))
    .map(roleView),
)

answer(SubAccount.getTraderRolesCalculate, ({member, body}) =>
  fileOf(ownAccount(member, body.entId)).roleIds.map(subRoleId => ({subRoleId})),
)

answer(SubAccount.staffAuditorBindSubRole, ({member, body}) => {
  const account = ownAccount(member, body.entId)
  checkRight(member, familyOf(account), 'roles')
  bindRoles(
    account,
    body.subRoleIds.map(id => ownRole(member, id)),
  )
  return done
})

answer(
  SubAccount.validSubRole,
  ({member, body}) => {
    if (!is(body.status, StaffStatus.normal, StaffStatus.frozen)) refuse('状态有误')
    const role = Object.assign(ownRole(member, body.subRoleId), {status: Number(body.status)})
    holdersOf(role).forEach(renewRights)
    return done
  },
  {right: 'childAccount:perm:validSubRole'},
)

answer(
  SubAccount.deleteSubRole,
  ({member, id}) => {
    const role = ownRole(member, id)
    for (const account of holdersOf(role)) {
      removeFrom(fileOf(account).roleIds, role.subRoleId)
      renewRights(account)
    }
    removeFrom(roles, role)
    return done
  },
  {right: 'childAccount:perm:deleteSubRole'},
)

// The app never calls these three: they serve the site's role editor.
const entriesOf = (body: unknown) => body as Partial<Draft> & {subRoleId?: Id}

answer(SubAccount.insertSubRole, ({member, body}) => roleView(addRole(member.entId, entriesOf(body))), {
  right: 'childAccount:perm:insertSubRole',
})

answer(SubAccount.getSubRole, ({member, body}) => ownRole(member, entriesOf(body).subRoleId), {
  right: 'childAccount:perm:updateSubRole',
})

answer(
  SubAccount.updateSubRole,
  ({member, body}) => {
    const role = ownRole(member, entriesOf(body).subRoleId)
    const draft = checkedDraft(member.entId, entriesOf(body), role)
    if (draft.roleBizType !== role.roleBizType && holdersOf(role).length > 0) refuse('角色已绑定账号，不能更改权限类型')
    holdersOf(Object.assign(role, draft)).forEach(renewRights)
    return done
  },
  {right: 'childAccount:perm:updateSubRole'},
)
