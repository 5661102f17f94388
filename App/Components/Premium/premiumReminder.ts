import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {PremiumReminder} from '@/Service/records/login'
import {Storage} from '@/State/Storage'
import {getToken} from '@/State/signedIn'

let fetching: Promise<unknown> | undefined

/** Asked once at each login, which does not wait for the answer. */
export function fetchPremiumReminder() {
  const token = getToken()
  fetching = Api.Login.getSeniorMemberRemind().then(reminder => {
    if (!failed(reminder) && token === getToken()) Storage.set('memberEndTime', reminder)
  })
}

/** The stored reminder, or the one that is still on its way. */
export async function readPremiumReminder() {
  await fetching
  return Storage.get<PremiumReminder>('memberEndTime')
}
