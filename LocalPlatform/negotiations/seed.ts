/*
 * Creates four sample negotiations by calling the same functions that serve members, so their
 * histories, turns and letters come about in the usual way. The steps run in order under a clock
 * that is first set back. One negotiation ends cancelled, two wait for the buyer and one for the
 * seller.
 */
import {clock, hour} from '../core/clock'
import {listingById} from '../lots/listings'
import {purchaseById} from '../lots/purchases'
import {inst, pur} from '../lots/seed/spot'
import {ent} from '../members/seed'
import {listingDeal, purchaseDeal} from '../trade/deals'
import {cancelNegotiation, counterOffer, openNegotiation} from './negotiations'

/** The `commId` of the negotiations between the buyer and the seller. */
export const comm = {awaitingSeller: 9001, awaitingBuyer: 9002, cancelled: 9003, onPurchase: 9004}

export function seedNegotiations() {
  const buying = (count: number) => listingDeal(listingById(inst.negotiable), ent.buyer, count)
  const steps = [
    () => openNegotiation(buying(20), 2950, comm.cancelled),
    () => cancelNegotiation(comm.cancelled),
    () => openNegotiation(buying(60), 3180, comm.awaitingBuyer),
    () => counterOffer(comm.awaitingBuyer, {presentPrice: 3250, presentCount: 60}),
    () => openNegotiation(purchaseDeal(purchaseById(pur.negotiable), ent.seller, 50), 3320, comm.onPurchase),
    () => openNegotiation(buying(40), 3220, comm.awaitingSeller),
  ]
  // Six steps start six hours back and move on an hour each, so the last is stamped an hour ago
  // and the clock ends where it began.
  clock.advance(-steps.length * hour)
  for (const step of steps) {
    step()
    clock.advance(hour)
  }
}
