/*
 * Supplies what the contract-change, objection and breach screens need to open on their own: a
 * member to sign in and the route's parameters. The ids come from the seeds, and the helpers look
 * up the codes, amounts and compensation numbers that belong to them. Parameters are functions, so
 * those lookups run when a visit asks for them and see the platform's records as they are then.
 * Screens starting with Buy are opened as `mill`, those starting with Sale as `yard`.
 */
import {changed} from '../../../LocalPlatform/changes/seed'
import {decideBreach} from '../../../LocalPlatform/disputes/breaches'
import {dis, ren} from '../../../LocalPlatform/disputes/seed'
import {payableOf} from '../../../LocalPlatform/money/payables'
import {millsBreach, millsContract} from '../disputes'
import type {Visits} from './visit'

/**
 * Takes the id while the table is being built and returns the function that wraps it for the
 * visit.
 */
const on = (conId: number) => () => ({conId})
const text = () => ({conCode: millsContract(changed.untouched).conCode})
/**
 * `dissentRelId` and `conNo` must name one contract, the first by id and the second by code. Both
 * go back to `changed.untouched`, so change them together, along with `text`.
 */
const target = () => ({dissentType: '5', dissentRelId: changed.untouched, conNo: text().conCode})
/**
 * Needs a breach that is already decided and grants at least one compensation; otherwise reading
 * through the `!` throws. `ren.ofAuction` is used without any preparation, so its decision has to
 * come with the seed.
 */
const compensationOf = (id: number) => ({compensateNo: millsBreach(id).decision!.compensations[0]!.compensateNo})

function sellersCompensation() {
  // The decision comes first, because the compensation number on the next line is read from it.
  decideBreach(millsBreach(ren.ofOrder), 3000)
  return compensationOf(ren.ofOrder)
}

function advancePaid() {
  // The payable is found by the contract's code, not its id. `majorCode` and `amount` come from
  // the same first payment, so the screen gets a matching pair.
  const {majorCode, amount} = payableOf('advance', millsContract(changed.advancePaid).conCode)!.payments[0]!
  return {majorCode, amount, conId: changed.advancePaid}
}

/**
 * `satisfies` checks the entries yet keeps their exact keys in the type, which the merged table
 * relies on to show that no route is missing.
 */
export const disputeVisits = {
  BuyContractDelay: {as: 'mill', params: on(changed.untouched)},
  SaleContractDelay: {as: 'yard', params: on(changed.delayAsked)},
  BuyContractRenewal: {as: 'mill', params: on(changed.untouched)},
  SaleContractRenewal: {as: 'yard', params: on(changed.renewalAsked)},
  BuyContractEnd: {as: 'mill', params: on(changed.endAskedBySeller)},
  SaleContractEnd: {as: 'yard', params: on(changed.endAnswered)},
  BuyContractPreview: {as: 'mill', params: text},
  SaleContractPreview: {as: 'yard', params: text},
  BuyChangeContractDetail: {as: 'mill', params: on(changed.transferred)},
  BuyConfirmPay: {
    as: 'mill',
    params: () => ({conId: changed.refunded, conCode: millsContract(changed.refunded).conCode}),
  },
  SaleConfirmPay: {as: 'yard', params: advancePaid},

  BuyContractObjection: {as: 'mill', params: target},
  SaleContractObjection: {as: 'yard', params: target},
  BuyObjectionList: {as: 'mill'},
  SaleObjectionList: {as: 'yard'},
  BuyObjectionDetail: {as: 'mill', params: () => ({id: dis.retracted})},
  SaleObjectionDetail: {as: 'yard', params: () => ({id: dis.onInvoice})},
  BuyObjectionPay: {as: 'mill', params: () => ({map: {disManId: dis.buyerOwes, totalPrice: 800}})},
  SaleObjectionPay: {as: 'yard', params: () => ({map: {disManId: dis.onGoods, totalPrice: 1200}})},

  BuyBreachList: {as: 'mill'},
  SaleBreachList: {as: 'yard'},
  BuyBreachDetail: {as: 'mill', params: () => ({id: ren.decided})},
  SaleBreachDetail: {as: 'yard', params: () => ({id: ren.topUpDue})},
  BuyCompensateDetail: {as: 'mill', params: () => compensationOf(ren.ofAuction)},
  SaleCompensateDetail: {as: 'yard', params: sellersCompensation},
} satisfies Visits
