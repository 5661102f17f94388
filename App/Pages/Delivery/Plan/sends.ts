// Sending a plan or an answer to one, and where each leads.

import {ifAsShown} from '@/Data/ifAsShown'
import {type RunOptions, resultTrue, run} from '@/Data/run'
import {confirm} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Api} from '@/Service/Api'
import {errorCode, failed} from '@/Service/answer'
import type {Person} from '@/Service/records/address'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {EsignType} from '@/Service/records/lot'
import type {PlanEdit, SettlePlan} from '@/Service/records/settlePlan'
import {navigator, to} from '@/State/navigator'
import type {Check} from '@/Utils/checks'
import {is, isYes} from '@/Utils/codes'
import {type ContactEntry, changeChecks, namedChecks} from './contactRules'
import type {PlanQuery} from './loads'
import {isEnding} from './modes'
import {type Day, type Typed, termsOf} from './quantities'
import {newPlan, planChange, planConfirmation, sellersVerdict} from './requests'

const loading = '提交中...'

/** `shown` is the plan that is confirmed, answered or changed, and `query` how it was read. */
function edit(shown: SettlePlan, query: PlanQuery, body: PlanEdit, options: Omit<RunOptions, 'ok'>) {
  const asked = {shown, now: () => Api.Contract.getRestSettlePlan(query), terms: termsOf}
  return run(() => ifAsShown(asked, () => Api.Contract.editRestSettlePlan(body)), {loading, ok: resultTrue, ...options})
}

const sentToOtherSide = '交收申请已发送交易方确认'

const detailOf = (side: Side, {conId}: Contract) =>
  to(side === 'buy' ? 'BuyContractDetail' : 'SaleContractDetail', {conId})

export async function sendNewPlan(contract: Contract, days: Day[], typed: Typed, contact: ContactEntry) {
  if (!passes(namedChecks('buy', contact))) return
  const answer = await run(() => Api.Contract.addRestSettlePlan(newPlan(contract, days, typed, contact)), {
    loading,
    ok: resultTrue,
    done: sentToOtherSide,
    leaveFor: detailOf('buy', contract),
  })
  const orderInTheWay = failed(answer) && answer.errorCode === errorCode.ownDialog
  if (orderInTheWay && (await confirm({message: answer.message, ok: '确认'}))) {
    navigator.navigate('BuyOrderDetail', {id: contract.trdOrderId})
  }
}

/** A side's dealings with one plan. */
export type Dealing = {side: Side; contract: Contract; query: PlanQuery; plan: SettlePlan; contact: Person}

/** `over` is the plan as it stood when the first quantity was typed. */
export async function sendChange({side, contract, query, plan, contact}: Dealing, typed: Typed, over = plan) {
  if (!passes(changeChecks(side, contact))) return
  const change = planChange(side, plan, typed, contract.price, contact)
  return edit(over, query, change, {done: sentToOtherSide, leaveFor: detailOf(side, contract)})
}

const endingCheck = (contract: Contract): Check => [isEnding(contract), '结束合同申请中不允许发起修改交收计划']

export async function confirmPlan({side, contract, query, plan, contact}: Dealing, days: Day[]) {
  const isSeller = side === 'sale'
  if (isSeller && is(contract.esignType, EsignType.electronic) && isYes(contract.sellerESignDisplayStatus)) {
    const message = '确认交收后，平台将视为您与对方已通过电子签约或线下签约的方式完成了签约。'
    if (!(await confirm({message, cancel: '返回', ok: '继续交收'}))) return
  }
  if (!passes([endingCheck(contract), ...(isSeller ? namedChecks('sale', contact) : [])])) return
  const done = isSeller ? '已确认交收计划' : undefined
  await edit(plan, query, planConfirmation(side, plan, days, contact), {done, leave: true})
}

const verdictsGiven = {accept: '已确认交收计划', reject: '已拒绝交收计划'}

export async function answerChange({contract, query, plan, contact}: Dealing, verdict: keyof typeof verdictsGiven) {
  if (!passes([endingCheck(contract)])) return
  await edit(plan, query, sellersVerdict(plan, verdict, contact), {done: verdictsGiven[verdict], leave: true})
}
