import {BalanceOf} from '@/Service/records/funds'
import {isMainAccount, isTradingSubAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'

/** How a balance query names the user's own money: a sub-account without a fund account of its own adds its name. */
export function ownBalance(user: UserInfo | null) {
  const comCode = user?.payCenterComNo
  return isMainAccount(user) || isTradingSubAccount(user)
    ? {comCode, type: BalanceOf.enterprise}
    : {comCode, username: user?.username, type: BalanceOf.user}
}
