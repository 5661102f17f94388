import {MarginWay, SignStatus} from '@/Service/records/auction'
import {clock, hour} from '../core/clock'
import {addSign, signs} from '../lots/auctions'
import {auc} from '../lots/seed/auctions'
import {ent} from '../members/seed'
import {pay} from '../money/payables'
import {askToPay} from './signUps'

/** Gives the seller a sign-up in every state of review, those under way what they owe, and the paid ones their margin. */
export function seedSignUps() {
  addSign(auc.inReview, ent.rival, {count: 60, createdAt: clock.now() - 5 * hour})
  addSign(auc.rejected, ent.twinA, {count: 8, createdAt: clock.now() - 2 * hour, status: SignStatus.inReview})
  for (const sign of signs) {
    if (sign.status === SignStatus.unpaid || sign.status === SignStatus.inReview) askToPay(sign)
    else if (sign.marginWay === MarginWay.online) pay(askToPay(sign))
    else if (sign.aucId === auc.inReview || sign.aucId === auc.rejected) sign.reviewedAt = clock.now()
  }
}
