// The bodies that propose, change and answer a plan.
import type {Person} from '@/Service/records/address'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {
  type NewPlan,
  type PlanDay,
  type PlanEdit,
  PlanMove,
  PlanStatus,
  PlanVerdict,
  type SettlePlan,
} from '@/Service/records/settlePlan'
import {roundTo} from '@/Utils/decimal'
import type {ContactEntry} from './contactRules'
import {type Day, quantityOf, type Typed} from './quantities'

type Plan = Omit<SettlePlan, 'perDTO' | 'settStatus'>

const receiver = ({idNo, contactName, phone}: Person) => ({
  receiverCard: idNo,
  receiverName: contactName,
  receiverTele: phone,
})
const deliverer = ({idNo, contactName, phone}: Person) => ({
  deliverCard: idNo,
  deliverName: contactName,
  deliverTele: phone,
})

/** Thousandths times fen have five decimals: the rounding only takes off the float's noise. */
const amountsOf = (days: PlanDay[], typed: Typed, price: number) =>
  days.map(day => {
    const planCount = quantityOf(day, typed) || 0
    const planPrice = roundTo(Number(planCount) * price, 5)
    return {...day, planCount, planPrice}
  })

export const newPlan = (
  {conId, conCode, price}: Contract,
  days: Day[],
  typed: Typed,
  contact: ContactEntry,
): NewPlan => ({
  conId,
  conNo: conCode,
  ...receiver(contact),
  receiverEntContactId: contact.entContactId,
  amountList: amountsOf(days, typed, price).map(day =>
    day.planDate in typed ? {...day, priceValue: day.planPrice} : day,
  ),
})

export function planChange(side: Side, plan: Plan, typed: Typed, price: number, contact: Person): PlanEdit {
  const {settId, firstConfirm, conBill, amountList = []} = plan
  const change = {settId, firstConfirm, conBill, amounts: amountsOf(amountList, typed, price)}
  return side === 'buy'
    ? {...receiver(contact), ...change, modifyType: PlanMove.buyerChanges, confirmStatus: PlanStatus.awaitingSeller}
    : {...deliverer(contact), ...change, modifyType: PlanMove.sellerChanges, confirmStatus: PlanStatus.awaitingBuyer}
}

export const planConfirmation = (side: Side, {settId, firstConfirm}: Plan, days: Day[], contact: Person): PlanEdit => ({
  ...(side === 'sale' && deliverer(contact)),
  settId,
  firstConfirm,
  amounts: days,
  modifyType: side === 'buy' ? PlanMove.buyerConfirms : PlanMove.sellerAnswers,
  confirmStatus: PlanStatus.confirmed,
})

/** The seller's answer to a change of the plan in force. */
export const sellersVerdict = (
  {settId, firstConfirm}: Plan,
  verdict: keyof typeof PlanVerdict,
  contact: Person,
): PlanEdit => ({
  confirmStatus: String(PlanStatus.confirmed),
  modifyType: String(PlanMove.sellerAnswers),
  settId,
  firstConfirm,
  ...deliverer(contact),
  confirmType: PlanVerdict[verdict],
})
