import {getToken} from '@/State/signedIn'
import {type Answer, errorCode, failed} from './answer'

/** A member asks the first endpoint; a guest, or a member whose login has just ended, asks its open twin. */
export function byToken<Args extends unknown[], Data>(
  signedIn: (...args: Args) => Promise<Answer<Data>>,
  anonymous: (...args: Args) => Promise<Answer<Data>>,
) {
  return async (...args: Args): Promise<Answer<Data>> => {
    if (!getToken()) return anonymous(...args)
    const answer = await signedIn(...args)
    return failed(answer) && answer.errorCode === errorCode.askAnonymously ? anonymous(...args) : answer
  }
}
