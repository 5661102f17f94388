import type {Side} from '@/Service/records/common'
import {InvoiceObjection, InvoiceStatus, type SettInsTicket} from '@/Service/records/invoice'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {holder} from './planRules'

type State = Pick<SettInsTicket, 'ticketStatus' | 'ticketObjectionType'>

const statusTags: Record<number, {text: string; tone: Tone}> = {
  [InvoiceStatus.toCheck]: {text: '待验票', tone: 'blue'},
  [InvoiceStatus.checked]: {text: '已验票', tone: 'green'},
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
