// A send that names only its record agrees to what the member has seen, or goes out not at all.

import type {Params, RouteName} from '@/routes'
import type {AnyEndpoint} from '@/Service/endpoint'
import {Contract} from '@/Service/endpoints/Contract'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {Negotiation} from '@/Service/endpoints/Negotiation'
import {Objection} from '@/Service/endpoints/Objection'
import {CloseStatus} from '@/Service/records/contract'
import {Decision} from '@/Service/records/contractChanges'
import {changed} from '../../LocalPlatform/changes/seed'
import {answerTransfer, askForTransfer} from '../../LocalPlatform/changes/transfers'
import {callsOf, dropNext} from '../../LocalPlatform/core/faults'
import {dis} from '../../LocalPlatform/disputes/seed'
import {objections} from '../../LocalPlatform/disputes/store'
import {listingById} from '../../LocalPlatform/lots/listings'
import {enterprise} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {counterOffer} from '../../LocalPlatform/negotiations/negotiations'
import {comm} from '../../LocalPlatform/negotiations/seed'
import {ownInst} from '../../LocalPlatform/postings/seed'
import {con} from '../../LocalPlatform/trade/seed'
import {contracts} from '../../LocalPlatform/trade/store'
import {expect, test} from '../support/test'

/**
 * Hands out the store's own record, so assigning to it changes what the platform answers from then
 * on.
 */
const contract = (conId: number) => contracts.find(one => one.conId === conId)!

/**
 * Describes one screen whose button sends little more than a record's id. `change` alters that
 * record behind the app's back, `last` names the button that sends, and `line` is the endpoint
 * whose calls are counted. The type parameter ties `params` to the route.
 */
type Case<Name extends RouteName = RouteName> = {
  as: string
  route: Name
  params: Params<Name>
  /** Up to the question that stands open while the record changes. */
  taps?: string[]
  change: () => void
  last: string
  line: AnyEndpoint
}

const cases: Record<string, Case> = {
  'an offer': {
    as: 'buyer',
    route: 'BuyNegotiationDetail',
    params: {id: comm.awaitingBuyer},
    taps: ['同意'],
    // The second offer stands in the end: 3400 for 100. It is again the buyer's to answer, which
    // the test needs, as it goes on to agree to it.
    change() {
      counterOffer(comm.awaitingBuyer, {presentPrice: 3200, presentCount: 60})
      counterOffer(comm.awaitingBuyer, {presentPrice: 3400, presentCount: 100})
    },
    last: '确认同意',
    line: Negotiation.agreeGoodsInstComm,
  },
  'a delivery plan': {
    as: 'seller',
    route: 'SaleContractDelivery',
    params: {conId: con.planChanged},
    // Alters the proposed quantities of two days to 1 and 29, so a comparison of their sum alone
    // might miss the change.
    change() {
      const [first, second] = contract(con.planChanged).plan.days
      Object.assign(first!, {proposed: 1})
      Object.assign(second!, {proposed: 29})
    },
    last: '确认交收计划',
    line: Contract.editRestSettlePlan,
  },
  "a trader's posting": {
    as: 'seller',
    route: 'Audit',
    params: {instId: ownInst.inReview},
    change: () => Object.assign(listingById(ownInst.inReview), {instPrice: 388}),
    last: '通过',
    line: GoodsInst.reviewPass,
  },
  "the tax of a trader's posting": {
    as: 'seller',
    route: 'ListingDetails',
    params: {id: ownInst.inReview},
    // Leaves the price alone and alters just the tax flag, and does so on a different screen from
    // the case above, though both send through the same endpoint.
    change: () => Object.assign(listingById(ownInst.inReview), {taxPriceFlag: 2}),
    last: '通过',
    line: GoodsInst.reviewPass,
  },
  "a trader's answer on the contract's end": {
    as: 'reviewer',
    route: 'SaleContractEnd',
    params: {conId: changed.endAnswered},
    change: () => Object.assign(contract(changed.endAnswered).close!, {status: CloseStatus.traderAgreed}),
    last: '通过',
    line: Contract.confirmContractCloseApproval,
  },
  'whom a contract is passed on to': {
    as: 'yard',
    route: 'SaleContractDetail',
    params: {conId: changed.transferAsked},
    taps: ['处理', '同意'],
    // Turns the open request down and files another one naming a different enterprise. A request
    // is therefore still waiting, and the same taps lead to it again.
    change() {
      answerTransfer(contract(changed.transferAsked), false)
      askForTransfer(contract(changed.transferAsked), enterprise(ent.rival).entName, '原受让方退出')
    },
    last: '提交',
    line: Contract.confirmChangeGoodsInst,
  },
  "a renewal's price": {
    as: 'yard',
    route: 'SaleContractRenewal',
    params: {conId: changed.renewalAsked},
    // Changes the contract's price and also a status in its order's terms. `Object.assign` returns
    // the contract, from which the order is then taken.
    change() {
      const {order} = Object.assign(contract(changed.renewalAsked), {price: 2345})
      Object.assign(order.terms, {marketChangeStatus: 1})
    },
    last: '接受',
    line: Contract.confirmContractExt,
  },
  'an opinion on an objection': {
    as: 'reviewer',
    route: 'SaleObjectionDetail',
    params: {id: dis.answerInReview},
    taps: ['审核'],
    // Flips the earlier answer whichever way it stands, so that the record is sure to differ from
    // what was shown.
    change() {
      const objection = objections.find(({disManId}) => disManId === dis.answerInReview)!
      objection.subAnswer = objection.subAnswer === Decision.agree ? Decision.refuse : Decision.agree
    },
    last: '同意',
    line: Objection.approvalOperateDissent,
  },
}

for (const [name, {as, route, params, taps = [], change, last, line}] of Object.entries(cases)) {
  test(`${name} that has changed since it was shown is not agreed to`, async ({app}) => {
    await app.start(as)
    await app.open(route, params)
    for (const tap of taps) await app.tap(tap)
    // The button shows that the old content is on screen. Changed any earlier, the record might be
    // read in its new state, and there would be nothing to refuse.
    await app.button(last).waitFor()
    change()
    await app.tap(last)
    await app.toast('内容已更新，请核对后再操作')
    await app.isFree()
    // The app has to notice the change before it sends. Not even a request that the platform would
    // turn down may go out.
    expect(callsOf(line)).toEqual([])
    // What has been read anew can be agreed to.
    for (const tap of taps) await app.tap(tap)
    // The refusal has closed the open question, so the taps are repeated from the start. This time
    // exactly one send must follow.
    await app.tap(last)
    await expect.poll(() => callsOf(line)).toHaveLength(1)
  })
}

test('an offer that changes while the member is asked about a lost answer is not agreed to', async ({app}) => {
  const {as, route, params, change, line} = cases['an offer']!
  await app.start(as)
  await app.open(route, params)
  dropNext(line)
  // The first pair of taps sends the request that is dropped. The second pair does not send at
  // once but leads to the question whether the earlier attempt got through.
  for (const tap of ['同意', '确认同意', '同意', '确认同意']) await app.tap(tap)
  await app.sees('上次下单可能已成功')
  change()
  await app.tap('仍要下单')
  await app.toast('内容已更新，请核对后再操作')
  await app.isFree()
  // The one call dates from before the change. Insisting with 仍要下单 has added none.
  expect(callsOf(line)).toHaveLength(1)
})
