// One stored record a thing. What differs between buyer and seller is computed by the views.

import type {Person} from '@/Service/records/address'
import type {SettleBill, TransferReceipt, Truck} from '@/Service/records/bill'
import type {Id, Side} from '@/Service/records/common'
import {sideWords} from '@/Service/records/common'
import type {ContractEvents} from '@/Service/records/contract'
import type {CloseStep} from '@/Service/records/contractChanges'
import type {AccomPanyMarket, ContractChange} from '@/Service/records/contractDetail'
import type {BankType} from '@/Service/records/funds'
import {is} from '@/Utils/codes'
import {found} from '../core/refuse'
import {ofDeeds, table} from '../core/store'
import type {Member} from '../members/members'
import type {Deal} from './deals'

export type StoredOrder = Deal & {
  trdOrderId: number
  trdOrderCode: string
  gmtCreate: string
  status: number
  /** When it lapses unless paid. */
  payBy: number
  receiptConfirmed?: boolean
  conId?: number
  cancelReason?: string
  breachId?: number
}

/** `proposed` awaits the other side's confirmation. */
export type StoredDay = {amountId: number; date: string; count: number; proposed?: number}

type StoredPlan = {
  settId: number
  /** Empty until it has been proposed. */
  settPlanNo: string
  status?: number
  stage: number
  /** It has been confirmed at least once. */
  inForce: boolean
  days: StoredDay[]
  contacts: Partial<Record<Side, Person>>
}

/** `role` says who has asked on the seller's side; the steps are oldest first. */
export type StoredClose = {funcId: number; by: Side; role: number; status: number; steps: CloseStep[]}

export type StoredContract = {
  conId: number
  conCode: string
  order: StoredOrder
  plan: StoredPlan
  gmtCreate: string
  gmtModified: string
  status: number
  deliverBy: number
  /** Differs from the order's price only where it floats. */
  price: number
  buyerBank?: BankType
  signed: Partial<Record<Side, boolean>>
  events: ContractEvents
  /** The delay that awaits an answer, and the latest request of each other kind. */
  delay?: {funcId: number; by: Side; days: number}
  renewal?: {funcId: number; status: number; count: number}
  close?: StoredClose
  transfer?: {funcId: number; status: number; entId: number; applyReason: string; opinion?: string}
  /** The contract whose transfer has made this one. */
  predecessor?: StoredContract
  /** Of the objection that `events` shows as open. */
  objectionRaised?: {by: Side; at: string}
  /** Both newest first. */
  changes: ContractChange[]
  floatingPrices: AccomPanyMarket[]
}

export type StoredBill = Truck & {
  billId: number
  billNo: string
  contract: StoredContract
  amountId: number
  gmtCreate: string
  status: number
  price: number
  planCount: number
  shippedCount?: number
  inspectedAt?: string
  cancel?: {status: number; reason: string; askedAt: string}
  czOfflineStatus?: number
  receipt?: TransferReceipt
  /** What the seller's weighbridge has reported. */
  weighbridge?: Pick<SettleBill, 'countEC' | 'openEC' | 'messageEC' | 'carAbnormal'>
  /** The objection that is open on it. */
  objection?: {disManId: number; dissentType: number}
  /** Newest first. */
  log: {gmtCreate: string; billMsg: string}[]
}

export type StoredInvoice = {
  insTicketId: number
  contract: StoredContract
  gmtCreate: string
  amount: number
  status: number
  /** Named on a floating-price contract only. */
  bills: StoredBill[]
  /** The objection that is open on it. */
  disManId?: number
}

export const orders = ofDeeds(table<StoredOrder>())
export const contracts = ofDeeds(table<StoredContract>())
export const bills = ofDeeds(table<StoredBill>())
export const invoices = ofDeeds(table<StoredInvoice>())

export const billsOf = (contract: StoredContract) => bills.filter(bill => bill.contract === contract)
export const invoicesOf = (contract: StoredContract) => invoices.filter(invoice => invoice.contract === contract)

export const contractOf = (order: StoredOrder) =>
  found(
    contracts.find(contract => contract.order === order),
    '订单尚未生成合同',
  )

export const contractLabel = ({conCode, order}: StoredContract) => `${conCode} ${order.terms.goodsName}`
export const billLabel = ({billNo, contract}: StoredBill) => `${billNo} of ${contractLabel(contract)}`

export const sideNames = sideWords

export const partyOf = (order: StoredOrder, side: Side) => (side === 'buy' ? order.buyer : order.seller)

/** The side on which a party of the order stands. */
export const sideOf = ({entId}: Member, order: StoredOrder): Side => (order.buyer === entId ? 'buy' : 'sale')

/** Whether the member's enterprise is that side of the order or, without a side, either. */
export const isParty = ({entId}: Member, order: StoredOrder, side?: Side) =>
  side ? partyOf(order, side) === entId : order.buyer === entId || order.seller === entId

// Another enterprise's record is refused as if there were none.

export const ownOrder = (member: Member, id: Id | undefined, side?: Side) =>
  found(
    orders.find(order => order.trdOrderId === Number(id) && isParty(member, order, side)),
    '订单不存在',
  )

/** By its `conId` or its number. */
export const ownContract = (member: Member, key: Id | undefined, side?: Side) =>
  found(
    contracts.find(row => (row.conId === Number(key) || row.conCode === key) && isParty(member, row.order, side)),
    '合同不存在',
  )

/** As `ownContract`; a buyer may also read the contract that its transfer has made. */
export function readableContract(member: Member, key: Id | undefined, side?: Side) {
  const passedOn = contracts.find(
    ({conId, conCode, predecessor}) =>
      is(key, conId, conCode) && predecessor && isParty(member, predecessor.order, 'buy'),
  )
  return passedOn ?? ownContract(member, key, side)
}

export const contractOfPlan = (member: Member, settId: Id | undefined, side?: Side) =>
  found(
    contracts.find(row => row.plan.settId === Number(settId) && isParty(member, row.order, side)),
    '交收计划不存在',
  )

export const ownBill = (member: Member, id: Id | undefined, side?: Side) =>
  found(
    bills.find(bill => bill.billId === Number(id) && isParty(member, bill.contract.order, side)),
    '提单不存在',
  )

export const ownInvoice = (member: Member, id: Id | undefined, side?: Side) =>
  found(
    invoices.find(row => row.insTicketId === Number(id) && isParty(member, row.contract.order, side)),
    '发票不存在',
  )
