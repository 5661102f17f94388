import {type Answer, failed} from '@/Service/answer'
import {lotWithdrawn} from '@/Service/records/lot'
import {topScreen} from '@/State/navigator'
import {is} from '@/Utils/codes'

/** Loads a lot, and leaves the screen of one that has been withdrawn. */
export async function lotOrLeave<Lot>(ask: () => Promise<Answer<Lot>>) {
  const screen = topScreen()
  const lot = await ask()
  if (failed(lot) && is(lot.errorCode, lotWithdrawn)) screen.leave()
  return lot
}
