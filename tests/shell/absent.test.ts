// What a real platform may send and the local one, left alone, does not.

import {Contract} from '@/Service/endpoints/Contract'
import {PlanStatus} from '@/Service/records/settlePlan'
import {callsOf} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts, answerWithNulls} from '../../LocalPlatform/core/wire'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {con} from '../../LocalPlatform/trade/seed'
import {dateIn} from '../support/plans'
import {storedContract} from '../support/stored'
import {expect, test} from '../support/test'
import {everyVisit} from '../support/visits/all'

// Proves that the watch for absent values works, since other tests rely on `app.problems` staying
// empty.
test('an absent value that is drawn fails the test', async ({app}) => {
  await app.start()
  await app.page.evaluate(() => document.getElementById('root')!.append('实际交收null吨'))
  // `splice(0)` empties the list while reading it, so the problem provoked here does not stay
  // behind in `app.problems`.
  await expect.poll(() => app.problems.splice(0)).toEqual(['An absent value is on screen: "实际交收null吨"'])
})

test('a bill without quantities shows no unit', async ({app}) => {
  await app.start('buyer')
  answerWithNulls('values')
  await app.open('BuyContractDetail', {conId: con.withBills})
  await app.tab('交收').click()
  await app.sees('交收列表', '待验货')
  // The caret belongs to the first alternative alone. The second finds 实际交收 followed by anything
  // but 量 or 额: 实际交收吨 would fail, while the label 实际交收量 is allowed.
  await app.seesNo(/^提单|实际交收[^量额]/)
})

for (const lack of ['values', 'parts'] as const) {
  test(`the five tabs and an ended auction stand with null ${lack}`, async ({app}) => {
    await app.start('buyer')
    answerWithNulls(lack)
    for (const index of [1, 2, 3, 4, 0]) {
      await app.open('Footer', {index})
      await app.settle()
      // The main navigation has to survive on each tab, which shows that nulls did not bring the
      // whole screen down.
      await expect(app.page.getByRole('tablist', {name: '主导航'})).toBeVisible()
    }
    await app.open('AuctionCenterDetails', {id: auc.dealt})
    await app.settle()
    await app.sees('竞拍流程')
  })
}

test('with codes as texts the seller accepts the quantities that are shown', async ({app}) => {
  const {plan, conId} = storedContract(con.planChanged)
  answerCodesAsTexts()
  await app.start('seller')
  await app.open('SaleContractDelivery', {conId})
  await app.sees('拒绝交收计划')
  // Read before the confirmation, because this is the quantity the member agrees to. It is
  // compared below with what the platform then holds.
  const today = await app.page.getByRole('group', {name: dateIn(0)}).innerText()
  await app.tap('确认交收计划')
  await expect.poll(() => plan.status).toBe(PlanStatus.confirmed)
  expect(plan.days[0]!.count).not.toBe(10)
  expect(today).toContain(`${plan.days[0]!.count}吨`)
  // The code goes out as the text '3', in the form in which the platform sends codes in this test.
  expect(callsOf(Contract.editRestSettlePlan)[0]!.body).toMatchObject({firstConfirm: '3'})
})

/**
 * Anchored at both ends, so it picks whole route names: BuyContractDetail, BuyOrderDetail and
 * BuyBillDetail, for example, but no longer name that merely contains one of them.
 */
const fullOfCodes = /^(BidDetail|TradingDetails|Buy(Contract|Order|Bill)Detail|SaleContract(List|Detail))$/

for (const [name, visit] of everyVisit.filter(([name]) => fullOfCodes.test(name))) {
  test(`${name} reads the same with codes as texts`, async ({app}) => {
    const params = visit.params?.()
    await app.start(visit.as ?? 'buyer')
    async function read() {
      // Goes through another screen first, so that the second reading opens the route anew instead
      // of finding it already open.
      await app.open('Disclaimer')
      await app.open(name, params as never)
      await app.settle()
      // Count-downs run on meanwhile.
      return (await app.page.locator('#root').innerText()).replace(/\d+/g, '0')
    }
    // This reading must come first: the switch to texts stays on for the rest of the test.
    const withNumbers = await read()
    answerCodesAsTexts()
    expect(await read()).toBe(withNumbers)
  })
}
