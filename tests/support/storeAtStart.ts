import {issueToken, memberNamed, userInfoOf} from '../../LocalPlatform/members/members'
import {rightsOf} from '../../LocalPlatform/members/rights'

/** The entries of a device's store on which a seeded member, or nobody, is signed in and has seen the guide. */
export function storeAtStart(username?: string, stored: Record<string, unknown> = {}) {
  const member = username ? memberNamed(username) : undefined
  const login = member && {
    loginInfo: {token: issueToken(member)},
    userInfo: userInfoOf(member),
    newMenuList: rightsOf(member),
  }
  return Object.entries({homeShowGuide: 1, ...login, ...stored}).map(
    ([key, value]) => [key, JSON.stringify(value)] as const,
  )
}
