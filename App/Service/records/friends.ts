// Target members (定向会员): the enterprises that a member keeps in a list of its own, sorted into groups.
import type {Id} from './common'

export type UserFriend = {
  /** Of this entry of the list. */
  friendId: Id
  friendEntId: Id
  friendName: string
  friendLogoUrl?: string
  contactName?: string
  phone?: string
}

export type FriendGroup = {
  groupId: Id
  groupName: string
  friendNumber?: number
  /** When the groups are asked for one member: it belongs to this one. */
  flag?: boolean
}

/** The `groupId` of the group that stands for the members on the blacklist. */
export const blackList = 'blackList'

/** Without `entId` nobody has that name, and `message` says so. */
export type FoundMember = Pick<UserFriend, 'contactName' | 'phone'> & {
  entId?: Id
  entName?: string
  picUrl?: string
  message?: string
}

/** `entId` is the enterprise whose list it joins. */
export type NewFriend = Partial<Omit<UserFriend, 'friendId'>> & {entId?: Id; groupIds: Id[]}

export type FriendFilter = {friendName?: string; blackType?: 1}

/** The query that gets all groups in one page. */
export const everyGroup = {page: 1, size: 10_000}

/** An enterprise as the list of a posting's target members shows it. */
export type EnterpriseRow = {entName: string; entLogoUrl?: string; traderRealName?: string; traderPhone?: string}
