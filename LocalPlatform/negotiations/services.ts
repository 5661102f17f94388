/*
 * Registers the negotiation handlers for both sides and both kinds, one set for each pair. A
 * handler looks only among negotiations of its kind in which the caller's enterprise is on its
 * side, so others appear not to exist. Moves must also come from the side whose turn it is. The
 * moves themselves are made in the negotiations module, while the functions here open new ones for
 * a member and turn stored records into lists, details and histories.
 */
import {Negotiation} from '@/Service/endpoints/Negotiation'
import type {Id, Side} from '@/Service/records/common'
import {
  type CounterOffer,
  desks,
  type HistoryRow,
  type ListingOpening,
  type NegotiationDetail,
  type NegotiationFilter,
  type NegotiationKind,
  NegotiationStatus,
  Party,
  type PurchaseOpening,
} from '@/Service/records/negotiation'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {answer} from '../core/handlers'
import {holds, pageOf, within} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {checkMayTrade, purchaseToSupply} from '../lots/gates'
import {listingById} from '../lots/listings'
import {madeBy} from '../market/madeBy'
import {enterprise, type Member} from '../members/members'
import {listingDeal, purchaseDeal} from '../trade/deals'
import {
  agreeNegotiation,
  cancelNegotiation,
  counterOffer,
  entOf,
  negotiations,
  openNegotiation,
  type StoredNegotiation,
  sideToMove,
} from './negotiations'

/**
 * Keeps the stored order, newest first. `pending` is 1 only on the newest row, and only if that is
 * an offer: an agreement or cancellation carries none, so after it no row is pending. `ended`
 * relies on final statuses being numbered from `dealt` upwards.
 */
function historyOf({moves, status}: StoredNegotiation): HistoryRow[] {
  const ended = status >= NegotiationStatus.dealt ? 1 : 2
  return moves.map(({side, at, offer}, index) => ({
    ...offer,
    transactionParty: Party[side],
    pending: offer && index === 0 ? 1 : 2,
    ended,
    gmtCreate: at,
  }))
}

/**
 * Price and quantity come from the deal, which holds the latest offer. The first move can be read
 * without a check because a negotiation is stored only after its opening offer was recorded.
 */
function viewOf(negotiation: StoredNegotiation): NegotiationDetail {
  const {commId, commCode, kind, status, deal, moves, orderId} = negotiation
  const {goodsName, coverImgUrl, taxPriceFlag, unitName, projectName} = deal.terms
  return {
    ...{commId, commCode, status, orderId, goodsName, coverImgUrl, taxPriceFlag, unitName, projectName},
    purId: kind === 'purchase' ? deal.bizId : undefined,
    presentPrice: deal.price,
    presentCount: deal.count,
    leftCount: deal.stock?.leftCount,
    instMincount: deal.stock?.instMincount,
    buyerEntName: enterprise(deal.buyer).entName,
    sellerEntName: enterprise(deal.seller).entName,
    username: deal.username,
    gmtModified: moves[0]!.at,
    detailsForApp: historyOf(negotiation),
  }
}

function matches({commCode, kind, status, deal, gmtCreate}: StoredNegotiation, wanted: NegotiationFilter) {
  // The two kinds of list send their code and date filters under different names.
  const [code, from, to] =
    kind === 'listing'
      ? [wanted.commCode, wanted.gmtCreateStart, wanted.gmtCreateEnd]
      : [wanted.negotiationNum, wanted.createStart, wanted.createEnd]
  // An empty or zero status in the filter lets every status through, and all the other conditions
  // must hold together.
  return (
    (!wanted.status || wanted.status === status) &&
    holds(code, commCode) &&
    within(gmtCreate, from, to) &&
    holds(wanted.goodsName, deal.terms.goodsName) &&
    holds(wanted.projectName, deal.terms.projectName) &&
    holds(wanted.username, deal.username)
  )
}

/**
 * The right to buy is checked before the listing is looked up. The caller's own enterprise becomes
 * the buyer, whatever the request says.
 */
function openOnListing(member: Member, {instId, presentCount, presentPrice, deliverAddr}: ListingOpening) {
  checkMayTrade(member, 'buy')
  const deal = listingDeal(listingById(instId), member.entId, presentCount)
  openNegotiation(madeBy(member, deal, deliverAddr), presentPrice)
}

function openOnPurchase(member: Member, {purId, presentCount, presentPrice, presentDeliverAddr}: PurchaseOpening) {
  const deal = purchaseDeal(purchaseToSupply(purId, member), member.entId, presentCount)
  openNegotiation(madeBy(member, deal, presentDeliverAddr), presentPrice)
}

function serve(side: Side, kind: NegotiationKind) {
  const {rights, ...lines} = desks[side][kind]
  // Filtered afresh on each request, so new negotiations show up at once and the newest stay
  // first.
  const ownOf = (member: Member) => negotiations.filter(one => one.kind === kind && entOf(one, side) === member.entId)
  const own = (member: Member, commId: Id) =>
    found(
      ownOf(member).find(one => one.commId === Number(commId)),
      '洽谈不存在',
    )

  // Tells three cases apart: a negotiation not found on this side, one that has ended, and one
  // that waits for the other side. Each is refused with its own message.
  function toAnswer(member: Member, commId: Id) {
    const negotiation = own(member, commId)
    return sideToMove(negotiation) === side ? negotiation : refuse('请等待对方处理')
  }

  answer(Negotiation[lines.list], ({member, body, query}) => {
    const wanted = ownOf(member).filter(one => matches(one, body))
    return pageOf(wanted.map(viewOf), query)
  })

  answer(Negotiation[lines.count], ({member}) => {
    // The first count is the total, followed by one for each status in the order of
    // `NegotiationStatus`. A reader that relies on positions breaks if that order changes.
    const all = ownOf(member)
    const byStatus = Object.values(NegotiationStatus).map(status => all.filter(one => one.status === status))
    return [all, ...byStatus].map(({length}) => ({statusCount: length}))
  })

  answer(Negotiation[lines.detail], ({member, id}) => viewOf(own(member, id)), {right: rights.detail})

  // The market sends its first offers to the same addresses.
  answer(
    Negotiation[lines.send],
    ({member, body}) => {
      const sent = body as CounterOffer | ListingOpening | PurchaseOpening
      // The fields present decide what the offer is: `commId` answers an existing negotiation,
      // `instId` or `purId` opens one. Opening works only where that side may begin, a buyer on a
      // listing or a seller on a purchase request.
      if ('commId' in sent) counterOffer(toAnswer(member, sent.commId).commId, sent)
      else if ('instId' in sent && side === 'buy' && kind === 'listing') openOnListing(member, sent)
      else if ('purId' in sent && side === 'sale' && kind === 'purchase') openOnPurchase(member, sent)
      else refuse('洽谈不存在')
      return true
    },
    {right: rights.send},
  )

  answer(
    Negotiation[lines.agree],
    ({member, id}) => {
      const {commCode} = toAnswer(member, id)
      // A seller must have confirmed by SMS for this very negotiation code. The check has to
      // precede the agreement, which places the order.
      if (side === 'sale') checkSmsConfirmed(member, 'agreeNegotiation', commCode)
      agreeNegotiation(id)
      return true
    },
    {right: rights.agree},
  )

  answer(
    Negotiation[lines.cancel],
    ({member, id}) => {
      cancelNegotiation(toAnswer(member, id).commId)
      return true
    },
    {right: rights.cancel},
  )
}

for (const side of ['buy', 'sale'] as const) {
  for (const kind of ['listing', 'purchase'] as const) serve(side, kind)
}
