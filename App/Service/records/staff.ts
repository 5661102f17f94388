// An enterprise's sub-accounts and their roles.
import type {Id} from './common'

/** `traderStatus` of an account, and `status` of a role or a project. */
export const StaffStatus = {normal: 1, frozen: 2} as const

export type StaffPerson = {traderRealName: string; traderIdNo: string; traderPhone: string; traderEmail: string}

/** One sub-account. Here `entId` is the account's own key, not its enterprise's. */
export type TraderAccount = Partial<StaffPerson> & {
  entId: Id
  username?: string
  position?: string
  traderStatus?: number
  traderStatusStr?: string
  traderGmtCreated?: string
  traderGmtVisited?: string
}

/** What tells trading sub-accounts, traders and accounting clerks apart. */
export type AccountMarks = {traderType?: number; tradeChildAccountFlag?: number}

export type NewAccount = Partial<StaffPerson> &
  AccountMarks & {username: string; password: string; payPassWord?: string; position?: string}

export type AccountChange = Partial<StaffPerson> & {entId: Id}

/** How material supervisors and material accountants are named in a request. */
export type AccountKey = {entId: Id} & Record<'traderEmail' | 'traderPhone' | 'traderRealName', string | null>

export type NewPassword = {entId: Id; newPassword: string}
export type NewPayPassword = {entId: Id; payPassWord: string}

/** `roleType` of the roles that an enterprise defines itself. */
export const ownRoles = 2

/** `roleBizType`: to which sub-accounts a role can be bound. */
export const RoleKind = {trading: 1, accounting: 2, review: 3} as const

export type SubRole = {
  subRoleId: Id
  roleName?: string
  roleType?: number
  roleBizType?: number
  roleBizTypeStr?: string
  status?: number
  statusStr?: string
  gmtCreate?: string
}
