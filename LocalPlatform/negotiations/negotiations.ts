// Buyer and seller make offers in turn, until the one whose turn it is agrees or cancels.

import type {Id, Side} from '@/Service/records/common'
import {BizType} from '@/Service/records/common'
import {BidType} from '@/Service/records/lot'
import {mostMoney, type NegotiationKind, NegotiationStatus, type Proposal, turnOf} from '@/Service/records/negotiation'
import {roundTo} from '@/Utils/decimal'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {counter, ofDeeds, table} from '../core/store'
import {sendLetter} from '../letters/letters'
import {lotCode} from '../lots/lot'
import type {Deal} from '../trade/deals'
import {checkDeal, placeOrder} from '../trade/orders'

/** Without `offer` it is the agreement or the cancellation. */
type Move = {side: Side; at: string; offer?: {commDtlId: number; price: number; count: number}}

/**
 * While the negotiation is open, `status` is one of the `turnOf` values and so tells whose turn it
 * is. Agreement or cancellation replaces it with a final status, and `orderId` is set on agreement
 * alone.
 */
export type StoredNegotiation = {
  commId: number
  commCode: string
  kind: NegotiationKind
  status: number
  /** At the price and quantity of the latest offer. */
  deal: Deal
  /** Newest first. */
  moves: Move[]
  gmtCreate: string
  orderId?: number
}

/** Newest first. */
export const negotiations = ofDeeds(table<StoredNegotiation>())
/**
 * Counts from 9101, clear of the fixed ids 9001 to 9004 that the seed passes in.
 */
const nextId = counter(9101)
const nextOfferId = counter(91_001)

const otherSide = {buy: 'sale', sale: 'buy'} as const

export const entOf = ({deal}: StoredNegotiation, side: Side) => (side === 'buy' ? deal.buyer : deal.seller)

export const negotiationById = (commId: Id) =>
  found(
    negotiations.find(negotiation => negotiation.commId === Number(commId)),
    '洽谈不存在',
  )

/** The side that has to answer. */
export function sideToMove({status}: StoredNegotiation): Side {
  // Any status other than the two turns counts as ended. That is what stops a second agreement or
  // a late cancellation.
  if (status === turnOf.buy) return 'buy'
  return status === turnOf.sale ? 'sale' : refuse('该洽谈已结束')
}

/**
 * Every move passes through here: it goes to the front of the history, sets the next status and
 * sends a letter to the side that did not move.
 */
function record(negotiation: StoredNegotiation, move: Omit<Move, 'at'>, status: number, news: string) {
  const {commCode, kind, deal} = negotiation
  const told = otherSide[move.side]
  negotiation.moves.unshift({...move, at: timeText()})
  negotiation.status = status
  sendLetter(entOf(negotiation, told), {
    title: `【洽谈通知】${move.side === 'buy' ? '买方' : '卖方'}${news}`,
    content: `${kind === 'listing' ? '挂牌' : '采购'}洽谈${commCode}（${deal.terms.goodsName}）有新的进展。`,
    routeLink: told === 'buy' ? 'BuyNegotiation' : 'SaleNegotiation',
  })
  return negotiation
}

/**
 * Rounds the price to 2 decimals and the quantity to 3, then checks a copy of the deal. The stored
 * deal is replaced only after both checks, so a refused offer leaves the previous one standing.
 */
function propose(negotiation: StoredNegotiation, side: Side, {presentPrice, presentCount}: Proposal) {
  const [price, count] = [roundTo(presentPrice, 2), roundTo(presentCount, 3)]
  const deal = {...negotiation.deal, price, count}
  checkDeal(deal)
  if (price * count > mostMoney) refuse('单价x数量不可超过100亿')
  negotiation.deal = deal
  const move = {side, offer: {commDtlId: nextOfferId(), price, count}}
  return record(negotiation, move, turnOf[otherSide[side]], '发来了新的报价')
}

/** A buyer's first offer on a listing, or a seller's on a purchase request; the deal gives the quantity. */
export function openNegotiation(deal: Deal, presentPrice: Proposal['presentPrice'], commId = nextId()) {
  // A deal without stock is refused here as well.
  if (deal.stock?.bidType !== BidType.negotiable) refuse('该商品不支持洽谈')
  const [kind, side] =
    deal.bizType === BizType.purchase ? (['purchase', 'sale'] as const) : (['listing', 'buy'] as const)
  // The opener's status is provisional: `propose` hands the turn to the other side. A buyer's
  // offer on a listing thus starts out waiting for the seller.
  const opened: StoredNegotiation = {
    commId,
    commCode: lotCode('QT', commId),
    kind,
    status: turnOf[side],
    deal,
    moves: [],
    gmtCreate: timeText(),
  }
  // Stored only after the first offer has passed its checks, so a refused opening leaves no
  // negotiation behind and a stored one has at least one move.
  negotiations.unshift(propose(opened, side, {presentPrice, presentCount: deal.count}))
  return opened
}

/**
 * The moving side is read from the status, not from the caller. Whoever calls this for a member
 * must first make sure that the member is on that side.
 */
export function counterOffer(commId: Id, proposal: Proposal) {
  const negotiation = negotiationById(commId)
  const side = sideToMove(negotiation)
  // In a purchase the quantity is fixed by the opening offer, and only the price may change.
  if (negotiation.kind === 'purchase' && Number(proposal.presentCount) !== negotiation.deal.count) {
    refuse('采购不可洽谈数量')
  }
  propose(negotiation, side, proposal)
}

export function agreeNegotiation(commId: Id) {
  const negotiation = negotiationById(commId)
  const side = sideToMove(negotiation)
  // The order comes first: if placing it fails, the status and the turn stay as they were and the
  // agreement can be tried again.
  negotiation.orderId = placeOrder(negotiation.deal).trdOrderId
  record(negotiation, {side}, NegotiationStatus.dealt, '同意了洽谈，订单已生成')
}

export function cancelNegotiation(commId: Id) {
  const negotiation = negotiationById(commId)
  record(negotiation, {side: sideToMove(negotiation)}, NegotiationStatus.cancelled, '取消了洽谈')
}

// The buttons take no side, as each action reads it from the status. Pressing Counter-offer twice
// therefore makes one offer for each side.
offer('Market', 'Move in a negotiation, for the side whose turn it is', {
  among: () => negotiations.filter(({status}) => status === turnOf.buy || status === turnOf.sale),
  name: ({commCode, deal}) => `${commCode} ${deal.price} × ${deal.count}`,
  inputs: {price: 3260, quantity: 40},
  buttons: {
    'Counter-offer': ({commId}, {price, quantity}) =>
      counterOffer(commId, {presentPrice: price, presentCount: quantity}),
    Agree: ({commId}) => agreeNegotiation(commId),
    Cancel: ({commId}) => cancelNegotiation(commId),
  },
})
