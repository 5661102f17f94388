// The objections and breaches between `mill` and `yard`, each on a contract of its own.

import type {Id} from '@/Service/records/common'
import {BizType} from '@/Service/records/common'
import {ObjectionKind} from '@/Service/records/contract'
import type {PayKind} from '@/Service/records/pay'
import {troubled, troubledContract, troubledDeal} from '../changes/seed'
import {counter} from '../core/store'
import {auctionById} from '../lots/auctions'
import {listingById} from '../lots/listings'
import {auc} from '../lots/seed/auctions'
import {inst} from '../lots/seed/spot'
import {memberNamed} from '../members/members'
import {createPayable, pay} from '../money/payables'
import {issueInvoice} from '../trade/invoices'
import {cancelOrder, placeOrder} from '../trade/orders'
import {agreePlan, deliver, payAndShip, sendTruck} from '../trade/steps'
import {
  applyForArbitration,
  askToRetract,
  breachByWithdrawal,
  confirmDecision,
  decideBreach,
  reviewRetraction,
} from './breaches'
import {answerObjection, payObjection, raiseObjection, withdrawObjection} from './objections'
import type {StoredObjection} from './store'

/** The `disManId` of one objection in each state. They are raised in this order. */
// biome-ignore format: a table
export const dis = {
  onGoods: 91_001, onInvoice: 91_002, buyerOwes: 91_003, raisingInReview: 91_004, answerInReview: 91_005,
  paid: 91_006, withdrawn: 91_007, refused: 91_008,
  inArbitration: 91_009, retracted: 91_010, decided: 91_011, topUpDue: 91_012, arbitrated: 91_013,
}

/** The `id` of their breaches, opened in this order. The last three are of other origins than an objection. */
// biome-ignore format: a table
export const ren = {
  pending: 93_001, withdrawn: 93_002, decided: 93_003, topUpDue: 93_004, finished: 93_005,
  ofOrder: 93_006, ofAuction: 93_007, ofListing: 93_008,
}

/**
 * Each contract takes the next number, so no two objections meet on one contract.
 */
const nextContract = counter(35_101)
const planned = () => agreePlan(troubledContract(nextContract()))

/**
 * Runs a contract as far as a bill, since an inspection objection refers to one by `relId`. The
 * truck is sent with 8 and 7.9 is what `payAndShip` is given. The objection is `mill`'s, so it is
 * `yard` that answers.
 */
function onGoods(price: number, words = '到货夹杂渣土较多，与约定料型不符') {
  const {contract, billId} = payAndShip(sendTruck(planned(), 8), 7.9)
  return raiseObjection(contract, memberNamed('mill'), {kind: ObjectionKind.inspection, relId: billId, price, words})
}

/**
 * An objection to the contract itself needs no `relId`, so the plan is agreed and nothing is
 * delivered.
 */
const onContract = (username: string, price: number, words: string) =>
  raiseObjection(planned(), memberNamed(username), {kind: ObjectionKind.contract, price, words})

/**
 * Hands the same objection back, so that an answer can be nested in the call that pays it or takes
 * it to arbitration.
 */
function answered(objection: StoredObjection, username: string, agrees: boolean) {
  answerObjection(objection, memberNamed(username), agrees)
  return objection
}

/**
 * These eight follow the first eight keys of `dis`. The ids are given in the order of raising, so
 * a call moved or added here shifts the ids after it away from the table.
 */
function seedObjections() {
  const [mill, yard] = [memberNamed('mill'), memberNamed('yard')]
  onGoods(1200)
  // The invoice has to be issued before it can be objected to, as its `insTicketId` is what the
  // objection refers to.
  const {contract, insTicketId: relId} = issueInvoice(deliver(sendTruck(planned(), 8)).contract, 10_000)
  raiseObjection(contract, mill, {kind: ObjectionKind.invoice, relId, price: 300, words: '发票税率与合同约定不一致'})
  answered(onContract('yard', 800, '买方车辆未按计划到场，产生装车误工费'), 'mill', true)
  onContract('closer', 600, '买方连续两日未提货')
  answered(onContract('mill', 900, '卖方未按计划备货'), 'closer', true)
  // Payment comes after the acceptance: `yard` first agrees to the 1500 and then pays it.
  payObjection(answered(onGoods(1500), 'yard', true), yard)
  withdrawObjection(onGoods(400, '过磅数量有出入'), mill)
  answered(onGoods(2600), 'yard', false)
}

/**
 * Goes on with `dis` from `inArbitration` and opens the first five breaches of `ren`, one for each
 * objection.
 */
function seedArbitrations() {
  const mill = memberNamed('mill')
  // Each arbitration starts from a goods objection that `yard` has refused.
  const arbitration = () =>
    applyForArbitration(answered(onGoods(3000), 'yard', false), mill, '卖方拒绝赔付，已留存现场照片与磅单')
  // The penalty is a function because the seller's deposit is known only once the breach is open.
  // With a deposit of 5000, `margin / 2` would ask for 2500 and `margin + 2000` for 7000, which is
  // 2000 more than was deposited.
  function decided(penalty: (margin: number) => number, ...confirming: number[]) {
    const breach = arbitration()
    decideBreach(breach, penalty(breach.deposits.sale), '经平台核实，违约属实')
    for (const entId of confirming) confirmDecision(breach, entId)
  }
  arbitration()
  const retracted = arbitration()
  askToRetract(retracted, mill, '双方已私下和解')
  reviewRetraction(retracted, true, '同意撤销')
  // Nobody confirms this one, so it rests at the decision. The two after it are confirmed by both
  // members and differ only in whether the deposit covers the penalty.
  decided(margin => margin)
  decided(margin => margin + 2000, troubled.mill, troubled.yard)
  decided(margin => margin / 2, troubled.mill, troubled.yard)
}

/**
 * A paid margin of 5000. `Object.assign` marks the payable itself, so the one returned carries
 * `trial` too.
 */
function margin(kind: PayKind, ref: Id, payer: number) {
  const payable = createPayable({kind, ref, payer, lines: {bond: 5000}})
  pay(Object.assign(payable, {trial: true}))
  return payable
}

/**
 * Opens the last three breaches of `ren`, in its order: of an order, an auction and a listing.
 */
function seedBackedOut() {
  const {mill, yard} = troubled
  const signUpMargin = margin('signUp', 3991, mill)
  // `bizId` repeats the margin's `ref`, and `paidAtSignUp` its bond of 5000. Change them together.
  const won = {bizType: BizType.auction, bizId: 3991, signUpMargin, paidAtSignUp: 5000}
  cancelOrder(placeOrder({...troubledDeal(), ...won}, 25_201), '买方取消订单')
  // The spread makes a copy of the lot with `yard` as its owner, so the stored auction keeps its
  // own `entId`. The penalty of 5000 equals the whole bond paid on the line above it.
  decideBreach(
    breachByWithdrawal({...auctionById(auc.unsold), entId: yard}, [mill], margin('auctionDeposit', 3992, yard)),
    5000,
  )
  breachByWithdrawal({...listingById(inst.withdrawn), entId: yard}, [mill], margin('listingDeposit', 1991, yard))
}

/**
 * The order matters twice: the objections of the arbitrations are numbered after the first eight,
 * and the breaches without an objection after the five that have one.
 */
export function seedDisputes() {
  seedObjections()
  seedArbitrations()
  seedBackedOut()
}
