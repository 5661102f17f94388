/*
 * Runs disputes through their whole life against the seeded platform: objections are raised,
 * answered or left to lapse, taken to arbitration, and the resulting breaches decided and
 * confirmed. The cases share the platform's stores and its clock, so they move time forward
 * instead of waiting and compare balances before and after a decision. Most steps call the domain
 * functions directly, without the endpoint handlers, so rights, SMS and passwords play no part
 * here.
 */
import {beforeEach, expect, test} from 'vitest'
import {ContractStatus, ObjectionKind} from '@/Service/records/contract'
import {ObjectionStatus} from '@/Service/records/objection'
import {sumMoney} from '@/Utils/decimal'
import {changed, troubled} from '../changes/seed'
import {clock, day} from '../core/clock'
import {found} from '../core/refuse'
import {auc} from '../lots/seed/auctions'
import {memberNamed} from '../members/members'
import {balanceOf} from '../money/accounts'
import {heldOf} from '../money/payables'
import {resetPlatform} from '../platform'
import {hasEnded, isFrozen} from '../trade/contracts'
import {freezeContract} from '../trade/endings'
import {issueInvoice} from '../trade/invoices'
import {orderOfAuction} from '../trade/orders'
import {agreePlan, deliver, sendTruck} from '../trade/steps'
import {ownContract} from '../trade/store'
import {applyForArbitration, confirmationPeriod, confirmDecision, decideBreach} from './breaches'
import {answerObjection, raiseObjection} from './objections'
import {dis, ren} from './seed'
import {breaches, ownObjection} from './store'

// The tests change seeded records in place, so each one has to start from a fresh platform.
beforeEach(resetPlatform)

const breachOf = (id: number) => found(breaches.find(breach => breach.id === id))
const total = (entId: number) => balanceOf(entId).totalAmount

test('the seeded records are in the states of their names', () => {
  // The expected numbers follow the order in which the keys of the seed are written; a new seed
  // entry shifts them.
  const statuses = Object.values(dis).map(id => ownObjection(memberNamed('mill'), id).status)
  expect(statuses).toEqual([1, 1, 1, 1, 1, 2, 4, 4, 5, 4, 5, 5, 3])
  expect(
    Object.values(ren)
      .map(id => breachOf(id).stage)
      .join(' '),
  ).toBe('pending withdrawn decided awaitingTopUp finished pending decided pending')
  expect(() => ownObjection(memberNamed('buyer'), dis.onGoods)).toThrow('异议不存在')
})

test('a winner who lets its order lapse pays out of its margin, and time confirms the decision', () => {
  const order = found(orderOfAuction(auc.dealt))
  const margin = found(order.signUpMargin)
  // One tick past payBy, because the order lapses only once its time is over. The breach id is
  // read afterwards, as the lapse is what sets it.
  clock.advance(order.payBy - clock.now() + 1)
  const breach = breachOf(found(order.breachId))
  const [buyer, seller] = [total(order.buyer), total(order.seller)]
  expect(() => decideBreach(breach, heldOf(margin) + 1)).toThrow('违约金不得超过')
  decideBreach(breach, 1000)
  for (const entId of [order.buyer, order.seller]) expect(confirmDecision(breach, entId)).toBe(true)
  // The buyer loses the full 1000 and the seller gains 970, so 30, or 3%, is kept out of the
  // penalty. Nothing stays held on the margin.
  expect([sumMoney([total(order.buyer), -buyer]), sumMoney([total(order.seller), -seller]), heldOf(margin)]).toEqual([
    -1000, 970, 0,
  ])

  // Neither side confirms this seeded decision; passing the period alone finishes it.
  clock.advance(confirmationPeriod + 1)
  expect(breachOf(ren.decided).stage).toBe('finished')
})

test('what a withdrawn lot has forfeited beyond its penalty goes back', () => {
  const [mill, yard] = [total(troubled.mill), total(troubled.yard)]
  const breach = breachOf(ren.ofListing)
  decideBreach(breach, 2000)
  // The second confirmation by the same side returns false and does not stand in for the other
  // side's.
  expect([troubled.mill, troubled.mill, troubled.yard].map(entId => confirmDecision(breach, entId))).toEqual([
    true,
    false,
    true,
  ])
  clock.settle()
  // Of the 2000 penalty the mill receives 1940, after the same 3%, and the yard gets 3000 back.
  expect([sumMoney([total(troubled.mill), -mill]), sumMoney([total(troubled.yard), -yard])]).toEqual([1940, 3000])
})

test('a frozen contract can be objected to', () => {
  const contract = ownContract(memberNamed('mill'), changed.untouched)
  freezeContract(contract, '平台风控审核')
  // A claim of 0 is accepted only for an objection to the contract itself.
  const grievance = {kind: ObjectionKind.contract, price: 0, words: '长期未备货'}
  expect(raiseObjection(contract, memberNamed('mill'), grievance).status).toBe(ObjectionStatus.open)
})

test('an objection that is not answered in time can only go to arbitration, also once its contract has ended', () => {
  const [mill, yard] = [memberNamed('mill'), memberNamed('yard')]
  const objection = ownObjection(mill, dis.onGoods)
  expect(() => applyForArbitration(objection, mill, '未处理')).toThrow('当前异议不可申请仲裁')
  // isLate wants the time to be strictly past dueBy, hence the extra tick.
  clock.advance(3 * day + 1)
  expect(() => answerObjection(objection, yard, true)).toThrow('已超过异议处理期限')
  expect(() => applyForArbitration(objection, yard, '未处理')).toThrow('仅提出方')
  objection.contract.status = ContractStatus.completed
  applyForArbitration(objection, mill, '未处理')
  expect(isFrozen(objection.contract)).toBe(true)
})

test('a contract stays frozen until the last of its arbitrations has ended, and each decision takes effect', () => {
  const [mill, yard] = [memberNamed('mill'), memberNamed('yard')]
  const contract = agreePlan(ownContract(mill, changed.untouched))
  deliver(sendTruck(contract, 8))
  const {insTicketId} = issueInvoice(contract, 1000)
  const grievances = [
    {kind: ObjectionKind.contract, ends: true},
    {kind: ObjectionKind.invoice, relId: insTicketId},
  ]
  const arbitrations = grievances.map(grievance => {
    // Both can be under way together because one targets the contract and the other an invoice.
    // The second is raised while the first has already frozen the contract.
    const objection = raiseObjection(contract, mill, {...grievance, price: 100, words: '未备货'})
    answerObjection(objection, yard, false)
    return applyForArbitration(objection, mill, '未处理')
  })
  for (const breach of arbitrations) {
    // On the second pass the first arbitration is over, yet the remaining one must still hold the
    // freeze.
    expect(isFrozen(contract)).toBe(true)
    decideBreach(breach, 100)
    for (const {entId} of [mill, yard]) confirmDecision(breach, entId)
  }
  expect([isFrozen(contract), hasEnded(contract)]).toEqual([false, true])
})
