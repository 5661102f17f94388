// Sub-accounts are rows of `members`; what their enterprise keeps about them stands here.
import {randomUUID} from 'node:crypto'
import type {Id} from '@/Service/records/common'
import {type NewAccount, RoleKind, type StaffPerson, StaffStatus, type TraderAccount} from '@/Service/records/staff'
import {isAuditor, isSubAccount, isTradingSubAccount} from '@/Service/records/standing'
import {AccountRole, TraderType} from '@/Service/records/user'
import {Flag, is} from '@/Utils/codes'
import {isPhone} from '@/Utils/validators'
import {timeText} from '../core/clock'
import {found, refuse} from '../core/refuse'
import {counter, lookup, removeFrom} from '../core/store'
import {validPayPassword} from '../login/accounts'
import {lastLoginOf} from '../login/logins'
import {endLogins, enterprise, type Member, members} from '../members/members'
import {projects} from '../members/projects'
import {balanceOf} from '../money/accounts'

/** The marks in a family's user record, and the kind of its roles. */
export const families = {
  trading: {marks: {traderType: TraderType.trader, tradeChildAccountFlag: Flag.yes}, roles: RoleKind.trading},
  trader: {marks: {traderType: TraderType.trader}, roles: RoleKind.trading},
  clerk: {marks: {traderType: TraderType.accountingClerk}, roles: RoleKind.accounting},
  reviewer: {marks: {auditorChildAccountFlag: Flag.yes}, roles: RoleKind.review},
  supervisor: {marks: {traderType: 2}, roles: undefined},
  accountant: {marks: {traderType: 3}, roles: undefined},
} satisfies Record<string, {marks: Partial<Member>; roles?: number}>

export type FamilyName = keyof typeof families

export function familyOf(account: Member): FamilyName {
  if (isAuditor(account)) return 'reviewer'
  if (isTradingSubAccount(account)) return 'trading'
  const byType = ['clerk', 'supervisor', 'accountant'] as const
  return byType.find(name => families[name].marks.traderType === account.traderType) ?? 'trader'
}

type StaffFile = Partial<Omit<StaffPerson, 'traderPhone'>> & {position?: string; createdAt: string; roleIds: number[]}

const files = lookup<Member, StaffFile>()
const nextUserId = counter(8001)

export function fileOf(account: Member) {
  if (!files.has(account)) files.set(account, {createdAt: timeText(), roleIds: []})
  return files.get(account)!
}

/** Newest first. */
export const staffOf = (entId: number, ...of: FamilyName[]) =>
  members
    .filter(account => account.entId === entId && isSubAccount(account))
    .filter(account => of.length === 0 || of.includes(familyOf(account)))
    .reverse()

/** On the wire an account's `userId` is called `entId`. */
export const ownAccount = ({entId}: Member, key: Id | null | undefined, ...of: FamilyName[]) =>
  found(
    staffOf(entId, ...of).find(account => is(key, account.userId)),
    '子账号不存在',
  )

export const ownAccountNamed = ({entId}: Member, username: string | null, ...of: FamilyName[]) =>
  found(
    staffOf(entId, ...of).find(account => account.username === username),
    '子账号不存在',
  )

export function accountView(account: Member): TraderAccount {
  const {createdAt, roleIds, ...person} = fileOf(account)
  return {
    ...person,
    entId: account.userId,
    username: account.username,
    traderPhone: account.phone,
    traderStatus: account.frozen ? StaffStatus.frozen : StaffStatus.normal,
    traderStatusStr: account.frozen ? '冻结' : '正常',
    traderGmtCreated: createdAt,
    traderGmtVisited: lastLoginOf(account),
  }
}

const validPassword = (password = '') =>
  /^[a-z\d]{6,12}$/i.test(password) ? password : refuse('密码须为6-12位字母、数字')

function checkPerson({traderRealName, traderPhone}: Partial<StaffPerson>) {
  if (!traderRealName) refuse('真实姓名不得为空')
  if (!isPhone(traderPhone)) refuse('手机号格式有误')
}

export function editAccount(account: Member, person: Partial<StaffPerson>) {
  checkPerson(person)
  const file = fileOf(account)
  const {traderRealName, traderIdNo = file.traderIdNo, traderEmail = file.traderEmail, traderPhone = ''} = person
  Object.assign(file, {traderRealName, traderIdNo, traderEmail})
  Object.assign(account, {traderRealName, phone: traderPhone})
}

/** It shares its enterprise's standing, and has no rights until it has roles. */
export function addAccount(entId: number, family: FamilyName, given: NewAccount) {
  if (!given.username) refuse('账号不得为空')
  if (members.some(({username}) => username === given.username)) refuse('该账号已存在')
  if (family === 'reviewer' && staffOf(entId, family).length > 0) refuse('只能添加一名审核员')
  checkPerson(given)
  const main = enterprise(entId)
  const pays = ['trading', 'trader', 'clerk'].includes(family)
  const userId = nextUserId()
  const account: Member = {
    ...main,
    userId,
    payCenterComNo: family === 'trading' ? `PC${userId}` : main.payCenterComNo,
    username: given.username,
    about: `${main.username}'s ${family} sub-account`,
    password: validPassword(given.password),
    payPassword: pays ? validPayPassword(given.payPassWord ?? '') : randomUUID(),
    usrRoleType: AccountRole.sub,
    parentEsignStatus: main.esignStatus,
    rights: [],
    withheld: [],
    ...families[family].marks,
  }
  members.push(account)
  fileOf(account).position = given.position
  editAccount(account, given)
  return account
}

export function resetPassword(account: Member, password: string) {
  account.password = validPassword(password)
  endLogins(account.username)
}

export function setStatus(account: Member, status: Id | null) {
  if (!is(status, StaffStatus.normal, StaffStatus.frozen)) refuse('状态有误')
  account.frozen = is(status, StaffStatus.frozen)
  if (account.frozen) endLogins(account.username)
}

export function leaveProjects({userId}: Member) {
  for (const {userIds} of projects) removeFrom(userIds, userId)
}

export function deleteAccount(account: Member) {
  // Nobody could reach what it has of its own.
  if (balanceOf(account.userId).totalAmount > 0) refuse('账户内尚有资金，请先全部出金')
  endLogins(account.username)
  leaveProjects(account)
  removeFrom(members, account)
}
