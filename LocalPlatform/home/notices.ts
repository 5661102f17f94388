// What the platform's staff ask of members, who hear of it on the home page.

import {Home} from '@/Service/endpoints/Home'
import {Login} from '@/Service/endpoints/Login'
import type {UpdateNotice} from '@/Service/records/home'
import {clock, day, dayText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {counter, lookup} from '../core/store'
import {memberNamed, members} from '../members/members'

/** Both by `entId`. */
const mustAgree = lookup<number, true>()
/**
 * Holds one notice per member, so a new request replaces the one before it.
 */
const updateNotices = lookup<number, UpdateNotice>()
const nextNotice = counter(7001)

/**
 * Marks the members present at this moment; one who joins later isn't asked until the next call.
 */
export function updateMarketAgreement() {
  for (const {entId} of members) mustAgree.set(entId, true)
}

/** The business licence expires in 30 days, unless `given` says otherwise. */
export function askForUpdate(username: string, given: Partial<UpdateNotice> = {}) {
  // `given` is spread last, so that its fields win over the defaults, the application code
  // included.
  updateNotices.set(memberNamed(username).entId, {
    isRemind: true,
    updateSource: 1,
    updateType: 1,
    certName: '营业执照',
    updateExpireStr: dayText(clock.now() + 30 * day),
    phoneNumber: '400-000-0000',
    applyCode: `GX${nextNotice()}`,
    ...given,
  })
}

/** The document has been handed in. */
export const endUpdateNotice = (entId: number) => updateNotices.delete(entId)

offer('Membership', 'Publish a new market-entry agreement, to which every member has to agree', {
  buttons: {Publish: updateMarketAgreement},
})

answer(Home.checkMarketEntryAgreementUpdateNotify, ({member}) => ({flag: mustAgree.has(member.entId)}))
// Agreeing removes the mark, after which the check above answers false.
answer(Home.updateMarketEntryAgreementUpdateNotify, ({member}) => void mustAgree.delete(member.entId))

// A member without a notice gets an explicit `isRemind: false` rather than an empty answer.
answer(Login.getUpdateNotify, ({member}) => updateNotices.get(member.entId) ?? {isRemind: false})

answer(Login.removeRepeatNotify, ({member, values: [applyCode]}) => {
  // The code has to be that of the notice now held. This also refuses a member who has none, and a
  // code left over from a notice that was since replaced.
  if (updateNotices.get(member.entId)?.applyCode !== applyCode) refuse('更新提醒不存在')
  updateNotices.delete(member.entId)
})
