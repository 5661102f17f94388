import {randomUUID} from 'node:crypto'
import type {RightCode} from '@/Service/records/rightCodes'
import {isMainAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {MemberType} from '@/Service/records/user'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {lookup, table} from '../core/store'

/** An account. What follows `UserInfo` never leaves the platform. */
export type Member = UserInfo & {
  about: string
  password: string
  payPassword: string
  /** Permission codes; a main account has them all, but for those `withheld`. */
  rights: 'all' | RightCode[]
  withheld: RightCode[]
  /** A frozen sub-account cannot sign in. */
  frozen?: boolean
}

export const members = table<Member>()
/** Those who have closed their accounts. What others did with them names them still. */
export const formerMembers = table<Member>()
const logins = lookup<string, Member>()

export const memberNamed = (username: string) =>
  found(
    members.find(member => member.username === username),
    '用户不存在',
  )

const isMainOf = (entId: number) => (member: Member) => member.entId === entId && isMainAccount(member)

/** The main account of an enterprise. */
export const enterprise = (entId: number) => found([members, formerMembers].flat().find(isMainOf(entId)), '会员不存在')

/** By the number under which the platform keeps money: an enterprise's, or a sub-account's own. */
export const holderNumbered = (number: number) =>
  members.find(isMainOf(number)) ?? members.find(member => member.userId === number && !isMainAccount(member))

export function userInfoOf({about, password, payPassword, rights, withheld, frozen, ...user}: Member): UserInfo {
  return user
}

export const isPremium = (viewer?: Member) => viewer?.memberType === MemberType.premium

export const hasRight = ({rights, withheld}: Member, code: RightCode) =>
  rights === 'all' ? !withheld.includes(code) : rights.includes(code)

export function checkPayPassword(member: Member, typed: string | undefined) {
  if (typed !== member.payPassword) refuse('支付密码错误', {errorCode: 160001})
}

export function issueToken(member: Member) {
  const token = randomUUID()
  logins.set(token, member)
  return token
}

export const memberOfToken = (token = '') => logins.get(token)

export const endToken = (token: string) => logins.delete(token)

export function endLogins(username: string) {
  for (const [token, member] of logins) if (member.username === username) endToken(token)
}

export const memberLabel = ({username, entName}: Member) => `${username} ${entName}`

/** For an offer under `/dev` that acts on one main account. */
export const anyMember = {among: () => members.filter(isMainAccount), name: memberLabel}

offer('Login', "End an account's logins", {
  among: () => members,
  name: memberLabel,
  buttons: {End: ({username}) => endLogins(username)},
})
