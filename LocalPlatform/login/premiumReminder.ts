/*
 * Tells a member at login whether the enterprise's premium membership is about to end, and stores
 * whether it wants the reminder repeated. That wish is reported beside `isRemind` and does not
 * change it.
 */
import {Login} from '@/Service/endpoints/Login'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {clock, day, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {lookup} from '../core/store'
import {anyMember, enterprise, isPremium, memberNamed} from '../members/members'

/** Whether an enterprise still wants to be reminded; it does until it says otherwise. */
const wanted = lookup<number, boolean>()

answer(Login.getSeniorMemberRemind, ({member}) => {
  const {memberExpireTime} = enterprise(member.entId)
  // Part days round up: 6.2 days left count as 7 and set `isSevenDays`, while 30.5 count as 31 and
  // bring no reminder. Without premium or an end date the result is Infinity, which fails the
  // 30-day test.
  const daysLeft =
    isPremium(member) && memberExpireTime
      ? Math.ceil((new Date(memberExpireTime).getTime() - clock.now()) / day)
      : Infinity
  const isRemind = daysLeft > 0 && daysLeft <= 30
  return {
    isRemind,
    isRepeatRemind: wanted.get(member.entId) ?? true,
    isSevenDays: isRemind && daysLeft <= 7,
    remindMsg: isRemind ? `您的高级会员将于${daysLeft}天后到期，请及时续费` : '',
  }
})

answer(PremiumUser.editRepeatRemind, ({member, body}) => {
  wanted.set(member.entId, body.isRepeatRemind)
  return {result: true}
})

export function endPremiumIn(username: string, days: number) {
  memberNamed(username).memberExpireTime = timeText(clock.now() + days * day)
}

offer('Enterprise', 'Let a premium membership end soon; a login within 30 days of its end brings a reminder', {
  ...anyMember,
  inputs: {days: 5},
  buttons: {Set: ({username}, {days}) => endPremiumIn(username, days)},
})
