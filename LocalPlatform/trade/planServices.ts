// The endpoints behind the plan and contact screens.

import {Contract} from '@/Service/endpoints/Contract'
import type {Side} from '@/Service/records/common'
import {Direction} from '@/Service/records/common'
import type {ActionOfBoth} from '@/Service/records/rightCodes'
import {type PlanContacts, type PlanDay, type PlanEdit, PlanMove, PlanVerdict} from '@/Service/records/settlePlan'
import {checkedPerson} from '../addresses/addresses'
import {dayText} from '../core/clock'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {hasRight, type Member} from '../members/members'
import {planView} from './deliveryViews'
import {tellOtherSide} from './notify'
import {
  changePlan,
  changePlanContact,
  checkMayChange,
  choosePlanDays,
  confirmPlan,
  proposePlan,
  rejectPlan,
} from './plans'
import {contractOfPlan, ownContract, type StoredContract, sideOf} from './store'

const done = {result: true}

/** The contract and the member's side of it, if the member holds that side's right. */
function permitted(member: Member, contract: StoredContract, right: ActionOfBoth<'contractManager'>) {
  const side = sideOf(member, contract.order)
  if (!hasRight(member, `${side}:contractManager:${right}`)) refuse('没有操作权限', {resCode: 403})
  return [contract, side] as const
}

const readable = (member: Member, conNo: string) => permitted(member, ownContract(member, conNo), 'getRestSettlePlan')

/** A side may name nobody, but not half a person. */
function contactIn(body: Partial<PlanContacts>, side: Side) {
  const role = side === 'buy' ? 'receiver' : 'deliver'
  const person = {
    contactName: body[`${role}Name`] ?? '',
    idNo: body[`${role}Card`] ?? '',
    phone: body[`${role}Tele`] ?? '',
  }
  return Object.values(person).some(Boolean) ? checkedPerson(person) : undefined
}

answer(Contract.getRestSettlePlanOld, ({member, body}) => planView(...readable(member, body.conNo)))

/** What there is to confirm leaves out the days that have only been chosen. */
answer(Contract.getRestSettlePlan, ({member, body}) => {
  const {amountList = [], ...plan} = planView(...readable(member, body.conNo))
  const holds = ({planCount, toEffectiveCount}: PlanDay) => planCount > 0 || toEffectiveCount !== undefined
  return {...plan, amountList: body.confirmType ? amountList.filter(holds) : amountList}
})

answer(Contract.getNewRestSettlePlanDate, ({member, body}) => {
  const [{plan, deliverBy}] = readable(member, body.conNo)
  return {useDateList: plan.days.map(day => day.date), endDate: dayText(deliverBy)}
})

answer(Contract.saveRestSettlePlanDate, ({member, body}) => {
  const [contract, side] = readable(member, body.conNo)
  checkMayChange(contract, side)
  choosePlanDays(contract, body.useDateList ?? [])
  return done
})

answer(
  Contract.addRestSettlePlan,
  ({member, body}) => {
    const contract = ownContract(member, body.conId, 'buy')
    proposePlan(contract, body.amountList ?? [], contactIn(body, 'buy'))
    tellOtherSide(contract, 'buy', '交收计划待确认', '发起了交收计划，请及时确认')
    return done
  },
  {right: 'buy:contractManager:addRestSettlePlan'},
)

const moves = {
  buy: {change: PlanMove.buyerChanges, answer: PlanMove.buyerConfirms},
  sale: {change: PlanMove.sellerChanges, answer: PlanMove.sellerAnswers},
}

function editPlan(contract: StoredContract, side: Side, edit: PlanEdit) {
  const move = Number(edit.modifyType)
  if (move === moves[side].change) {
    changePlan(contract, side, edit.amounts ?? [], contactIn(edit, side))
    tellOtherSide(contract, side, '交收计划待确认', '修改了交收计划，请及时确认')
  } else if (move !== moves[side].answer) {
    refuse('不能代替交易方操作交收计划')
  } else if (side === 'sale' && edit.confirmType === PlanVerdict.reject) {
    rejectPlan(contract)
    tellOtherSide(contract, side, '交收计划被拒绝', '拒绝了交收计划的修改，原计划继续有效')
  } else {
    confirmPlan(contract, side, contactIn(edit, side))
    tellOtherSide(contract, side, '交收计划已确认', '已确认交收计划')
  }
}

answer(Contract.editRestSettlePlan, ({member, body}) => {
  editPlan(...permitted(member, contractOfPlan(member, body.settId), 'editRestSettlePlan'), body)
  return done
})

answer(Contract.editSettlePlanContactInfo, ({member, body}) => {
  const [contract, side] = permitted(member, contractOfPlan(member, body.settId), 'editSettlePlanContactInfo')
  if (body.directionType !== Direction[side]) refuse('不能修改交易方的联系人')
  changePlanContact(contract, side, checkedPerson(body))
  tellOtherSide(contract, side, '交收联系人变更', '修改了交收联系人')
  return done
})
