import {expect, test} from 'vitest'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import type {AmountCalendar} from '@/Service/records/settlePlan'
import {explainsTransfer, planOffers} from './planRules'

const inForce = {status: 2, settlePlanConfirmStatus: 3, buyerPayBankType: 1, sellerPayBankType: 2} as Contract
const running = {settStatus: 1, amountCalendars: [{}]} as AmountCalendar

test.each<[Side, Partial<Contract>, Partial<AmountCalendar>, string, contact: boolean, plan: boolean]>([
  ['buy', {}, {}, '', true, true],
  ['sale', {}, {}, '', true, false],
  ['buy', {status: 5}, {}, '', false, false],
  ['buy', {settlePlanConfirmStatus: 1}, {}, '', false, false],
  ['buy', {}, {settStatus: 2}, '', false, false],
  ['buy', {}, {amountCalendars: []}, '', false, false],
  ['buy', {}, {}, 'getRestSettlePlan', true, false],
  ['sale', {}, {}, 'getRestSettlePlan', false, false],
])('the bar of %s with %j, %j, without "%s"', (side, contract, calendar, right, contact, plan) => {
  const can = (code: string) => code !== `${side}:contractManager:${right}`
  expect(planOffers(side, {...inForce, ...contract}, {...running, ...calendar}, can)).toEqual({contact, plan})
})

test.each<[Partial<Contract>, boolean]>([
  [{}, true],
  [{sellerPayBankType: 1}, false],
  [{paymentType: 4}, true],
  [{buyerPayBankType: 2}, false],
  [{status: 1}, false],
  [{confirmStatus: 1}, false],
  [{settlePlanConfirmStatus: 1}, false],
  [{deliveryType: 2}, false],
])('the instructions for a transfer with %j', (contract, holds) =>
  expect(explainsTransfer({...inForce, ...contract})).toBe(holds),
)
