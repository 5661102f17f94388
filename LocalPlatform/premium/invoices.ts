// The invoices of premium orders, which the staff issue on paper.
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {
  PremiumInvoice,
  PremiumPayStatus,
  type PremiumTicket,
  type TicketRequest,
  TicketStatus,
} from '@/Service/records/premium'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {lookup} from '../core/store'
import type {Member} from '../members/members'
import {ownPremiumOrder} from './membership'

/** By the order's code. */
export const premiumTickets = lookup<string, PremiumTicket>()

/**
 * The refusals all come before the first change, so a refused request leaves both the order and an
 * earlier ticket untouched.
 */
export function requestTicket(member: Member, request: TicketRequest, {again = false} = {}) {
  const order = ownPremiumOrder(member, request.premiumOrderCode)
  const earlier = premiumTickets.get(order.premiumOrderCode)
  if (order.payStatus !== PremiumPayStatus.paid) refuse('订单未支付，不可开票')
  // A first request is refused as soon as any ticket exists, whatever its status. A repeated one
  // needs an earlier ticket that failed; with none at all it is refused too.
  if (again ? earlier?.ticketStatus !== TicketStatus.failed : earlier) refuse('该订单已申请开票')
  // The amount may arrive as text, so '1980' matches an order of 1980. Partial invoices are not
  // possible.
  if (Number(request.invoiceAmount) !== order.memberPayPrice) refuse('开票金额与订单不符')
  order.invoiceStatus = PremiumInvoice.requested
  // The new ticket replaces the failed one under the same order code, so an order has one ticket
  // at most.
  premiumTickets.set(order.premiumOrderCode, {...request, ticketStatus: TicketStatus.issuing})
  return {result: true}
}

/**
 * Changes the stored ticket in place, so the member's next query shows the courier and the time of
 * issue.
 */
export function postTicket(ticket: PremiumTicket) {
  const posted = {courierCompanyName: '顺达快递', courierNo: 'SD1203948576', gmtMakeOut: timeText()}
  Object.assign(ticket, posted, {ticketStatus: TicketStatus.posted})
}

/**
 * The order's own `invoiceStatus` stays at requested; the ticket's status is what opens the way to
 * a second request.
 */
export function failTicket(ticket: PremiumTicket) {
  ticket.ticketStatus = TicketStatus.failed
}

answer(PremiumUser.createTicketForkPremiumOrder, ({member, body}) => requestTicket(member, body))
answer(PremiumUser.resetTicketForkPremiumOrder, ({member, body}) => requestTicket(member, body, {again: true}))

// The order is looked up among the member's own first, so another enterprise's code does not reach
// the tickets.
answer(PremiumUser.getPremiumOrderAppledInvoiceByPremiumOrderCode, ({member, body}) =>
  found(premiumTickets.get(ownPremiumOrder(member, body.premiumOrderCode).premiumOrderCode), '该订单未申请开票'),
)

offer('Enterprise', "Issue a premium order's invoice", {
  waiting: () => [...premiumTickets.values()].filter(({ticketStatus}) => ticketStatus === TicketStatus.issuing),
  name: ({premiumOrderCode, companyName}) => `${premiumOrderCode} ${companyName}`,
  buttons: {Post: postTicket, Fail: failTicket},
})
