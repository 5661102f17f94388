import type {Action} from '@/Kit/Button'
import {confirm, notice} from '@/Kit/dialogs'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {isPassedOn} from '@/Service/records/contract'
import {EsignType} from '@/Service/records/lot'
import {type AmountCalendar, PlanStage, PlanStatus} from '@/Service/records/settlePlan'
import {navigator} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {is, isYes} from '@/Utils/codes'
import {contactScreen, planOffers, planScreen} from './planRules'

/** The buyer starts, answers or changes the delivery plan. */
export async function toDelivery(contract: Contract) {
  if (isPassedOn(contract)) return
  if (is(contract.esignType, EsignType.electronic) && isYes(contract.buyerESignDisplayStatus)) {
    const message = '发起交收后，平台将视为您与对方已通过电子签约或线下签约的方式完成了签约。'
    if (!(await confirm({message, cancel: '返回', ok: '继续交收'}))) return
  }
  navigator.open(planScreen('buy', contract, 0))
}

/** Leads the seller to a plan that the buyer has changed. */
export async function announceChangedPlan(contract: Contract) {
  if (!is(contract.settlePlanConfirmStatus, PlanStatus.awaitingSeller)) return
  if (is(contract.firstConfirm, PlanStage.firstProposal)) return
  if (await notice({message: '对方修改了交收计划，等待您确认', ok: '查看计划'}))
    navigator.open(planScreen('sale', contract, 1))
}

export function planActions(side: Side, contract: Contract, calendar: AmountCalendar | undefined, can: Can): Action[] {
  const offers = planOffers(side, contract, calendar, can)
  return [
    {
      when: offers.contact,
      text: '修改联系人',
      look: 'hollow',
      run: () => navigator.open(contactScreen(side, contract)),
    },
    {when: offers.plan, text: '修改交收计划', run: () => toDelivery(contract)},
  ]
}
