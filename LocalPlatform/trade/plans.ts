// The delivery plan: one side proposes it, either side changes it, and each change waits for the other side.

import type {Person} from '@/Service/records/address'
import type {Side} from '@/Service/records/common'
import {ContractStatus} from '@/Service/records/contract'
import {PlanStage, PlanStatus} from '@/Service/records/settlePlan'
import {type Numeric, roundTo, sumQuantities} from '@/Utils/decimal'
import {dayText} from '../core/clock'
import {refuse} from '../core/refuse'
import {counter} from '../core/store'
import {lotCode} from '../lots/lot'
import {checkRunning, checkStillHeld, logChange, touch} from './contracts'
import {type StoredContract, type StoredDay, sideNames} from './store'
import {bookedOn, isDelivered, isPast, neededCountOf} from './sums'

/** The quantity of each day, as the plan screens send it. */
type Amounts = {planDate: string; planCount: Numeric}[]

const nextDayId = counter(44_001)

export const awaiting = {buy: PlanStatus.awaitingBuyer, sale: PlanStatus.awaitingSeller}
const awaitingOther = {buy: awaiting.sale, sale: awaiting.buy}

const dateOf = (time: string) => time.slice(0, 10)

/** Days that are past or hold a quantity in force stay in the plan, chosen or not. */
export function choosePlanDays(contract: StoredContract, chosen: string[]) {
  checkRunning(contract)
  checkStillHeld(contract)
  const {plan} = contract
  const dates = new Set(chosen.map(dateOf))
  const kept = plan.days.filter(day => dates.has(day.date) || (plan.status && (day.count > 0 || day.proposed)))
  const added = [...dates].filter(date => !kept.some(day => day.date === date))
  if (added.some(date => date < dayText() || date > dayText(contract.deliverBy))) refuse('交收日期不在可选范围内')
  plan.days = [...kept, ...added.map(date => ({amountId: nextDayId(), date, count: 0}))].toSorted((a, b) =>
    a.date.localeCompare(b.date),
  )
}

/** Today's and the later days with their new quantities, if those fit the contract and its bills. */
function checkedCounts(contract: StoredContract, amounts: Amounts) {
  const countOf = ({date}: StoredDay) => roundTo(amounts.find(row => dateOf(row.planDate) === date)?.planCount, 3)
  const counts = contract.plan.days.filter(day => !isPast(day)).map(day => ({day, count: countOf(day)}))
  for (const {day, count} of counts) {
    if (count < bookedOn(contract, day)) refuse(`${day.date}的计划交收量不可小于当日已创建提单计划交收量`)
  }
  if (sumQuantities(counts.map(({count}) => count)) !== neededCountOf(contract)) {
    refuse('请将成交量全部分配到交收计划中')
  }
  return counts
}

export function proposePlan(contract: StoredContract, amounts: Amounts, contact?: Person, side: Side = 'buy') {
  if (contract.status !== ContractStatus.toStart) refuse('该合同已发起交收')
  choosePlanDays(
    contract,
    amounts.map(row => row.planDate).filter(date => dateOf(date) >= dayText()),
  )
  const {plan} = contract
  for (const {day, count} of checkedCounts(contract, amounts)) day.count = count
  plan.contacts[side] = contact
  plan.settPlanNo = lotCode('JS', plan.settId)
  plan.status = awaitingOther[side]
  touch(contract).status = ContractStatus.delivering
}

/** A side leaves the plan alone while the other has to answer it. */
export function checkMayChange(contract: StoredContract, side: Side) {
  checkRunning(contract)
  if (contract.plan.status === awaitingOther[side]) refuse('当前交收计划不可修改')
}

/** Where there is no plan yet, the change is its first proposal. */
export function changePlan(contract: StoredContract, side: Side, amounts: Amounts, contact?: Person) {
  checkMayChange(contract, side)
  const {plan} = contract
  if (!plan.status) return proposePlan(contract, amounts, contact, side)
  for (const {day, count} of checkedCounts(contract, amounts)) day.proposed = count === day.count ? undefined : count
  plan.contacts[side] = contact ?? plan.contacts[side]
  plan.stage = side === 'buy' && plan.inForce ? PlanStage.changeOfPlanInForce : PlanStage.counterProposal
  plan.status = awaitingOther[side]
  logChange(contract, `${sideNames[side]}修改交收计划`)
}

function answerPlan(contract: StoredContract, side: Side, settle: (day: StoredDay) => number) {
  checkRunning(contract)
  const {plan} = contract
  if (plan.status !== awaiting[side]) refuse('没有待确认的交收计划')
  for (const day of plan.days) Object.assign(day, {count: settle(day), proposed: undefined})
  plan.status = PlanStatus.confirmed
  plan.inForce = true
  touch(contract)
}

export function confirmPlan(contract: StoredContract, side: Side, contact?: Person) {
  answerPlan(contract, side, day => day.proposed ?? day.count)
  contract.plan.contacts[side] = contact ?? contract.plan.contacts[side]
}

/** The seller keeps the plan that was in force. */
export function rejectPlan(contract: StoredContract) {
  if (contract.plan.stage !== PlanStage.changeOfPlanInForce) refuse('该交收计划不可拒绝')
  answerPlan(contract, 'sale', day => day.count)
}

export function changePlanContact(contract: StoredContract, side: Side, contact: Person) {
  if (isDelivered(contract)) refuse('交收已完成，不可修改联系人')
  touch(contract).plan.contacts[side] = contact
}
