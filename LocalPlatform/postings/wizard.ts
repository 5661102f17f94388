// Loading and saving the four sections of a posting, and submitting it.

import type {Endpoint} from '@/Service/endpoint'
import {Auction} from '@/Service/endpoints/Auction'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {
  type PostingId,
  postingKeys,
  type Section,
  sectionRight,
  submitRights,
  type TermsSection,
} from '@/Service/records/posting'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {checkMayTrade} from '../lots/gates'
import {anyMember, type Member} from '../members/members'
import {checkStatus, newDraft, submit} from './course'
import {idOf, type Kind, ownPosting, type Posted, postingKinds} from './kinds'
import {saveDelivery, saveGoods, saveOffer, saveSpot, saveTerms} from './saves'
import {deadlineLimits, deliverySection, goodsSection, offerSection, spotSection, termsSection} from './views'

const {listing, auction, purchase} = postingKinds

/** The terms once more, as after a lost answer: they are submitted already, and nothing is left to do. */
const isRepeated = (kind: Kind, lot: Posted, body: object) =>
  !kind.editable.includes(lot.status) && lot.posting.submitted === JSON.stringify(body)

/**
 * A writer changes the lot in place and returns nothing. It may leave out the last parameter, as
 * `keepTerms` does.
 */
type Write<Body> = (kind: Kind, lot: Posted, body: Body, member: Member) => void

/**
 * Registers the read and the save of one section. `Body` ties the pair together: what `read`
 * returns for the get endpoint has the type that the save endpoint accepts and `write` receives.
 */
function answerSection<Body extends PostingId>(
  kind: Kind,
  section: Section,
  [get, save]: [Endpoint<Body, unknown[], undefined>, Endpoint<PostingId, unknown[], Body>],
  read: (kind: Kind, lot: Posted) => Body,
  write: Write<Body>,
) {
  const idKey = postingKeys[kind.name].id
  answer(get, ({member, id}) => read(kind, ownPosting(kind, member, id)), {
    right: sectionRight(kind.name, 'get', section),
  })
  answer(
    save,
    ({member, body}) => {
      // Comes first, so a member who may not trade is stopped before a draft is made or a posting
      // looked up. A purchase is checked as buying, a listing or an auction as selling.
      checkMayTrade(member, kind.name === 'purchase' ? 'buy' : 'sale')
      // Only the 'Base' section can begin a posting. The other sections, and a 'Base' with an id,
      // go through `ownPosting`, which ties the posting to the member.
      const isNew = section === 'Base' && !body[idKey]
      const lot = isNew ? newDraft(kind, member) : ownPosting(kind, member, body[idKey])
      // A repeat skips the status check as well as the write: the posting has left the editable
      // statuses by then, yet the caller still gets its id. The comparison is of JSON texts, so
      // the same fields in another order do not count as a repeat.
      if (!isRepeated(kind, lot, body)) {
        checkStatus(lot, ...kind.editable)
        write(kind, lot, body, member)
      }
      // The draft joins the stored lots only after the write has returned. Were it pushed earlier,
      // a write that throws would leave a half-filled posting behind.
      if (isNew) kind.lots.push(lot)
      // On the first save this is how the caller learns the id that it must send with the
      // following sections.
      return {[idKey]: idOf(kind, lot)}
    },
    {right: sectionRight(kind.name, 'save', section)},
  )
}

/**
 * The text is kept after `saveTerms` has returned, so terms that make it throw are not remembered.
 * `isRepeated` later compares a new body with this text.
 */
const keepTerms: Write<TermsSection> = (kind, lot, body) => {
  saveTerms(kind, lot, body)
  lot.posting.submitted = JSON.stringify(body)
}

answerSection(listing, 'Base', [GoodsInst.getGoodsInstBase, GoodsInst.saveGoodsInstBase], goodsSection, saveGoods)
// Listings and purchases share the spot form of 'Deal'; only an auction reads and saves an offer
// there.
answerSection(listing, 'Deal', [GoodsInst.getGoodsInstDeal, GoodsInst.saveGoodsInstDeal], spotSection, saveSpot)
answerSection(
  listing,
  'Trans',
  [GoodsInst.getGoodsInstTrans, GoodsInst.saveGoodsInstTrans],
  deliverySection,
  saveDelivery,
)
// The last section of each kind must go through `keepTerms` and not plain `saveTerms`, or a
// repeated sending could not be recognised.
answerSection(listing, 'Con', [GoodsInst.getGoodsInstCon, GoodsInst.saveGoodsInstCon], termsSection, keepTerms)

answerSection(auction, 'Base', [Auction.getAucBase, Auction.saveAucBase], goodsSection, saveGoods)
answerSection(auction, 'Deal', [Auction.getAucDeal, Auction.saveAucDeal], offerSection, saveOffer)
answerSection(auction, 'Trans', [Auction.getAucTrans, Auction.saveAucTrans], deliverySection, saveDelivery)
answerSection(auction, 'Con', [Auction.getAucCon, Auction.saveAucCon], termsSection, keepTerms)

answerSection(purchase, 'Base', [PurBuying.getPurchaseBase, PurBuying.savePurchaseBase], goodsSection, saveGoods)
answerSection(purchase, 'Deal', [PurBuying.getPurchaseDeal, PurBuying.savePurchaseDeal], spotSection, saveSpot)
answerSection(
  purchase,
  'Trans',
  [PurBuying.getPurchaseTrans, PurBuying.savePurchaseTrans],
  deliverySection,
  saveDelivery,
)
answerSection(purchase, 'Con', [PurBuying.getPurchaseCon, PurBuying.savePurchaseCon], termsSection, keepTerms)

// For these two kinds the submission carries the terms themselves, so it saves the last section
// and submits in one call. A purchase sends only its id and is handled separately below.
for (const [kind, line] of [
  [listing, GoodsInst.submitReview],
  [auction, Auction.submitAuction],
] as const) {
  answer(
    line,
    ({member, body}) => {
      const lot = ownPosting(kind, member, body[postingKeys[kind.name].id])
      // Must stand before the status check: after a first successful submission the status is no
      // longer editable, and a resend has to end quietly here.
      if (isRepeated(kind, lot, body)) return
      checkStatus(lot, ...kind.editable)
      keepTerms(kind, lot, body, member)
      submit(kind, lot, member)
    },
    {right: submitRights[kind.name]},
  )
}

answer(
  PurBuying.submitPurchase,
  ({member, body}) => {
    const lot = ownPosting(purchase, member, body.purId)
    // A purchase that is already unpaid or paid passes too, so calling again is allowed. The next
    // line submits only from an editable status, which makes the second call do nothing.
    checkStatus(lot, ...purchase.editable, purchase.unpaid, purchase.paid)
    if (purchase.editable.includes(lot.status)) submit(purchase, lot, member)
  },
  {right: submitRights.purchase},
)

// The figure is stored as given and reaches the owner as `ticketLimitNum`. Setting 0 reads the
// same as never having set a limit.
offer('Publishing', "Limit the deadlines in a member's postings (0 for no limit)", {
  ...anyMember,
  inputs: {days: 30},
  buttons: {Limit: ({entId}, {days}) => deadlineLimits.set(entId, days)},
})
