import type {Side} from '@/Service/records/common'
import {type Contract, ContractStatus} from '@/Service/records/contract'
import {InvoiceObjection, InvoiceStatus, type SettInsTicket} from '@/Service/records/invoice'
import {DeliveryType} from '@/Service/records/lot'
import {allowsInstalments, isPaidByTransfer} from '@/Service/records/pay'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {roundTo} from '@/Utils/decimal'
import {inYuan} from '@/Utils/format'
import {holder} from '../rights'

type State = Pick<SettInsTicket, 'ticketStatus' | 'ticketObjectionType'>

const statusTags: Record<number, {text: string; tone: Tone}> = {
  [InvoiceStatus.toCheck]: {text: '待验票', tone: 'blue'},
  [InvoiceStatus.checked]: {text: '已验票', tone: 'green'},
}

/** What the buyer confirms: its check pays the rest of the price, where one was kept back until then. */
export function checkQuestion({ticketPrice}: Pick<SettInsTicket, 'ticketPrice'>, terms: Partial<Contract>) {
  const isPaidBefore =
    allowsInstalments(terms.paymentType) ||
    isPaidByTransfer(terms) ||
    is(terms.deliveryType, DeliveryType.offline) ||
    is(terms.status, ContractStatus.completed, ContractStatus.ended)
  const rest = isPaidBefore ? 0 : (Number(ticketPrice) * (terms.inspectTicketRatio ?? 0)) / 100
  const payment = rest > 0 ? `，并向卖方支付剩余货款${inYuan(roundTo(rest, 2))}` : ''
  return `确认金额为${inYuan(ticketPrice)}的发票验票通过${payment}？`
}

/** An invoice's tag, and which of its buttons show. */
export function invoiceFace(side: Side, {ticketStatus, ticketObjectionType}: State, can: Can) {
  const disputed = is(ticketObjectionType, InvoiceObjection.open)
  const toAnswer =
    side === 'buy' && is(ticketStatus, InvoiceStatus.toCheck) && is(ticketObjectionType, InvoiceObjection.none)
  return {
    tag: disputed ? ({text: '验票异议', tone: 'red'} as const) : statusTags[ticketStatus],
    object: toAnswer && can('buy:dissentManager:addRestDisManage'),
    accept: toAnswer && holder('buy', can)('editSettInsTicket', 'getSettInsTicket'),
    seeObjection: disputed && can(`${side}:dissentManager:getRestDisManageById`),
  }
}
