import type {RightCode} from '@/Service/records/rightCodes'
import {refuse} from '../core/refuse'
import {hasRight, type Member} from '../members/members'
import type {FamilyName} from './staff'

export type Deed = 'add' | 'edit' | 'roles' | 'project' | 'password' | 'payPassword' | 'freeze' | 'delete'

/** The family's module, and the last word of each deed's permission code. */
// biome-ignore format: one family a line
const codes: Record<FamilyName, [module: string, Partial<Record<Deed, string>>]> = {
  trading: ['tradeChildAccount', {add: 'addChild', edit: 'editChild', roles: 'setPermission', project: 'setProject', password: 'changePwdChild', payPassword: 'editPayPassWordChild', freeze: 'frozenStatusChange', delete: 'deleteChild'}],
  trader: ['traderMag', {add: 'add', edit: 'edit', roles: 'setPermission', project: 'setProject', password: 'changePwd', payPassword: 'editPayPassWord', freeze: 'frozenStatusChange', delete: 'delTrader'}],
  clerk: ['staffAuditor', {add: 'staffAuditorAdd', edit: 'staffAuditorEdit', roles: 'staffAuditorBindSubRole', project: 'setProject', password: 'changePwd', payPassword: 'editPayPassWord', freeze: 'frozenStatusChange', delete: 'staffAuditorDelete'}],
  reviewer: ['auditorChildAccount', {add: 'add', edit: 'edit', roles: 'setPermission', password: 'modifyPassword', delete: 'delete'}],
  supervisor: ['commanderMag', {add: 'comAdd', edit: 'comEdit', project: 'setCommander', password: 'comChangePwd', freeze: 'frozenStatusChange', delete: 'comDelete'}],
  accountant: ['auditorMag', {add: 'add', edit: 'edit', project: 'setAuditor', password: 'changePwd', freeze: 'frozenStatusChange', delete: 'delete'}],
}

export function checkRight(member: Member, family: FamilyName, deed: Deed) {
  const [module, words] = codes[family]
  const allowed = words[deed] && hasRight(member, `childAccount:${module}:${words[deed]}` as RightCode)
  if (!allowed) refuse('没有操作权限', {resCode: 403})
}
