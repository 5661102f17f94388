import {is} from '@/Utils/codes'
import type {Person} from './address'
import type {CalendarBill} from './bill'
import type {Id} from './common'

/** `settlePlanConfirmStatus` of a contract, and the `confirmStatus` that a change or a confirmation sends. */
export const PlanStatus = {awaitingSeller: 1, awaitingBuyer: 2, confirmed: 3} as const

/** `firstConfirm`. A buyer's change of a plan in force can be rejected by the seller, but not changed again. */
export const PlanStage = {firstProposal: 1, counterProposal: 2, changeOfPlanInForce: 3} as const

/** `settStatus`. Once delivery is over the contact persons are locked. */
export const DeliveryStatus = {running: 1, over: 2} as const

/** `isModify` of a day. */
export const DayChange = {proposed: 1, none: 2} as const

export type PlanDay = {
  amountId: number
  /** "2026-03-05", possibly followed by a time. */
  planDate: string
  /** The quantity in force. */
  planCount: number
  planPrice: number
  /** The quantity that awaits the other side's confirmation. */
  toEffectiveCount?: number
  isModify: number
  /** What the day's bills of lading already take. */
  billPlanTotalCount: number
}

/** The `receiver` is the buyer's contact person, the `deliver` the seller's. */
export type PlanContacts = {
  receiverName: string
  receiverTele: string
  receiverCard: string
  deliverName?: string
  deliverTele?: string
  deliverCard?: string
  buyDefaultRceiverName?: string
  buyDefaultRceiverPhone?: string
  buyDefaultRceiverIdNo?: string
  sellDefaultRceiverName?: string
  sellDefaultRceiverPhone?: string
  sellDefaultRceiverIdNo?: string
}

/** How a contract's quantity is spread over delivery days. */
export type SettlePlan = {
  settId: number
  /** Goes back unchanged with every change and confirmation, as `conBill` does. */
  firstConfirm: number
  conBill: number
  /** What today and the later days must hold together. */
  needCount?: number
  amountList?: PlanDay[]
  settStatus: number
  perDTO?: PlanContacts
}

/** The days chosen so far, and the last one that may be chosen. */
export type PlanDates = {useDateList?: string[]; endDate: string}

/** A day as it is sent, its quantity as typed. */
type PlanAmount = Omit<PlanDay, 'planCount'> & {planCount: number | string}

type Receiver = Pick<PlanContacts, 'receiverName' | 'receiverTele' | 'receiverCard'>
type Deliverer = Pick<PlanContacts, 'deliverName' | 'deliverTele' | 'deliverCard'>

export type NewPlan = Receiver & {conId: number; conNo: string; receiverEntContactId: Id; amountList: PlanAmount[]}

/** `modifyType`: who does what to a plan. */
export const PlanMove = {buyerChanges: 1, sellerChanges: 2, buyerConfirms: 3, sellerAnswers: 4} as const

/** `confirmType` of the seller's answer to a change of the plan in force. */
export const PlanVerdict = {reject: 1, accept: 2} as const
/** `type` of the plan screen: how it opens where the contract's state does not decide it. */
export const PlanOpening = {fresh: 0, toConfirm: 1, toRead: 2} as const
/** `status` of the contact screen: what is sent from it. */
export const ContactSends = {contactOnly: 1, withPlanChange: 3} as const

export type PlanEdit = Partial<Receiver & Deliverer> & {
  settId: number
  firstConfirm: number
  conBill?: number
  amounts?: PlanAmount[]
  /** Both are texts beside a `confirmType`. */
  modifyType: number | string
  confirmStatus: number | string
  confirmType?: number
}

export type PlanContactChange = Person & {defaultEntContactId: Id; directionType: string; settId?: number}

export type CalendarDay = {
  amountId: number
  amountDate: string
  /** The day's beginning in Unix seconds. */
  second: number
  amountMonthSmall: string
  amountDay: string
  todayFlag: boolean
  planCount: number
  planPrice: number
  dayRealCount: number
  /** 1: bills may still be created for the day. */
  addButton: number
  billCalendars?: CalendarBill[]
}

/** The plan in force day by day, with the bills of lading of each day. */
export type AmountCalendar = {
  conNo: string
  settPlanNo: string
  unitName: string
  settStatus: number
  /** The bills of a day may not exceed its planned quantity. */
  needCheck: boolean
  /** 1: the buyer collects, so every new bill needs a licence plate. */
  distributionMode: number
  amountCalendars?: CalendarDay[]
}

export const billIn = ({amountCalendars}: AmountCalendar, billId?: Id) =>
  amountCalendars?.flatMap(day => day.billCalendars ?? []).find(bill => is(bill.billId, billId))
