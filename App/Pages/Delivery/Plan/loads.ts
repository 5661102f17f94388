// What the plan and contact screens read. It stays in memory: it holds ID and phone numbers.

import {loadContract} from '@/Components/Contract/loadContract'
import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import type {Id, Side} from '@/Service/records/common'
import {type Contract, ContractStatus} from '@/Service/records/contract'
import {DeliveryStatus, type SettlePlan} from '@/Service/records/settlePlan'
import {Right} from '@/State/rights'
import {checkAuth} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {timestampToDate} from '@/Utils/dates'
import {type ContactEntry, defaultLabel, entryOnPlan, isDefault, noEntry, personOf} from './contactRules'
import {type Day, daysOf} from './quantities'

export async function loadPerson(entContactId: Id) {
  const record = await Api.Contact.getEnterpriseContact(entContactId)
  return failed(record) ? record : personOf(record.contactName, record.idNo, record.phone)
}

/** `locked`: delivery is over, and the contact person can no longer be changed. */
export type Contacts = {choices: {label: string; value: Id}[]; first: ContactEntry; locked: boolean}

type OnPlan = Answer<Pick<SettlePlan, 'settStatus' | 'perDTO'>>

/** The member's persons to choose from, and the one shown at first: whoever that is goes out with the plan. */
export async function loadContacts(
  side: Side,
  onPlan: Promise<OnPlan> | undefined,
  {takesDefault = true} = {},
): Promise<Answer<Contacts>> {
  // Who may not choose a person still reads the one on the plan.
  const everybody = checkAuth(Right.interface, `${side}:contractManager:getEnterpriseContactList`)
    ? Api.Contact.getEnterpriseContactList({contactName: '', phone: '', email: ''})
    : undefined
  const answers = await allOf([everybody, onPlan])
  if (failed(answers)) return answers
  const [list, plan] = answers
  const persons = list?.content ?? []
  const usual = takesDefault ? persons.findLast(isDefault) : undefined
  const person = usual && !plan?.perDTO ? await loadPerson(usual.entContactId) : undefined
  if (failed(person)) return person
  const shown = plan?.perDTO ? entryOnPlan(side, plan.perDTO) : {...person, label: takesDefault ? defaultLabel : ''}
  return {
    choices: persons.map(person => ({
      label: takesDefault && isDefault(person) ? defaultLabel : person.contactName,
      value: person.entContactId,
    })),
    first: {...noEntry, ...shown, entContactId: usual?.entContactId ?? noEntry.entContactId},
    locked: is(plan?.settStatus, DeliveryStatus.over),
  }
}

/** Days that have been chosen, and not been sent yet, come only without a `confirmType`. */
export type PlanQuery = {conNo: string; confirmType?: 1}

export type PlanPage = {contract: Contract; query: PlanQuery; plan?: SettlePlan; days: Day[]; contacts: Contacts}

/** Until the first days have been chosen the buyer has no plan to read. */
async function loadPlan(side: Side, {status}: Contract, query: PlanQuery): Promise<Answer<SettlePlan> | undefined> {
  if (side === 'buy' && is(status, ContractStatus.toStart)) {
    const dates = await Api.Contract.getNewRestSettlePlanDate({conNo: query.conNo})
    if (failed(dates)) return dates
    if (!dates.useDateList?.length) return undefined
  }
  return Api.Contract.getRestSettlePlan(query)
}

export async function loadPlanPage(side: Side, conId?: Id, {hasChosen = false} = {}): Promise<Answer<PlanPage>> {
  const contract = await loadContract(side, conId)
  if (failed(contract)) return contract
  const conNo = contract.conCode
  const started = !is(contract.status, ContractStatus.toStart)
  const query: PlanQuery = started && !hasChosen ? {conNo, confirmType: 1} : {conNo}
  const answers = await allOf([
    loadPlan(side, contract, query),
    loadContacts(side, started ? Api.Contract.getRestSettlePlanOld({conNo}) : undefined, {
      takesDefault: side === 'buy',
    }),
  ])
  if (failed(answers)) return answers
  const [plan, contacts] = answers
  return {contract, query, plan, days: daysOf(plan?.amountList, timestampToDate(Date.now())), contacts}
}
