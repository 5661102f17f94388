/*
 * Runs the member's prompts in one pass: the premium reminder is started without waiting, while
 * the agreement must be answered before the guide comes up. A failed answer, a declined agreement
 * or an ended visit stops the rest.
 */
import {Platform} from 'react-native'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getUserInfo} from '@/State/signedIn'
import {askToAgree} from './agreement'
import {showGuide} from './guide'
import {checkLocation} from './locationConsent'
import {remindOfRenewal} from './renewal'
import {needsGuide} from './rules'
import {checkUpdateNotice} from './updateNotice'

/** What the home page has to tell a member. No prompt waits for the one before: the later lies on top. */
export async function promptMember(visit: AbortSignal) {
  if (Platform.OS === 'android') await checkLocation(visit)
  remindOfRenewal(visit)

  const agreement = await Api.Home.checkMarketEntryAgreementUpdateNotify()
  if (failed(agreement)) return
  if (agreement.flag && !(await askToAgree(visit))) return

  const guided = await Storage.get('homeShowGuide')
  // Read after the awaits, so a member who signed out meanwhile gets no guide.
  const user = getUserInfo()
  if (!user || visit.aborted) return
  if (!guided && needsGuide(user)) {
    const step = await showGuide(visit, user)
    if (visit.aborted) return
    // Set only while the visit lasts, so a guide cut off by leaving comes again.
    Storage.set('homeShowGuide', 1)
    if (step) return navigator.open(step)
  }
  await checkUpdateNotice(visit)
}
