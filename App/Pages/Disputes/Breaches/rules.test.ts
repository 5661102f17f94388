import {expect, test} from 'vitest'
import type {Renege} from '@/Service/records/breach'
import type {Side} from '@/Service/records/common'
import type {RightCase} from '@/State/rightsBehind'
import {rightsBehind} from '@/State/rightsBehind'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {awaitsConfirmation, breachStateOf, caseRows, decisionRows, mayConfirmDecision, mayTopUp} from './breachRules'
import {relatedRows} from './relatedRules'

// biome-ignore format: one case a line
test.each<[Side, Partial<Renege>, string | undefined, boolean]>([
  ['buy', {status: 3}, '待处理', false],
  ['buy', {status: 5}, '待确认', true],
  ['sale', {status: 6, confirmStatus: 2}, '待确认', true],
  ['sale', {status: 6, confirmStatus: 1}, '待对方确认', false],
  ['buy', {status: 14}, '买方确认失败', false],
  ['sale', {status: 14}, '待对方确认', false],
  ['buy', {status: 16}, undefined, false],
])('%s reads %j as %s', (side, breach, text, toConfirm) => {
  expect([breachStateOf(side, breach)?.text, awaitsConfirmation(breach)]).toEqual([text, toConfirm])
})

const owing = (side: Side, changes: Partial<Renege>) => (can: Can) =>
  mayTopUp(side, {depositComplement: 1, compensateResult: 1, ...changes}, can)
const links = (side: Side, renegeType: number, label: string) => (can: Can) => {
  const records = {dissent: {id: 1, disManNo: 'YY', contract: {id: 2, conNo: 'HT'}}, auction: {id: 3, aucCode: 'JJ'}}
  return relatedRows(side, {renegeType, ...records}, can).find(row => row.label === label)?.opens
}

// biome-ignore format: one case a line
test.each<RightCase>([
  ["the buyer's top-up", owing('buy', {renegeParty: 1, frontStatus: 3}), ['buy:violation:paymentBreachBond']],
  ["the seller's top-up", owing('sale', {renegeParty: 2, frontStatus: 6}), ['sale:violation:paymentBreachBond']],
  ["the seller's top-up, too early", owing('sale', {renegeParty: 2, frontStatus: 5}), 'never'],
  ["the other side's top-up", owing('buy', {renegeParty: 2}), 'never'],
  ['确认处理结果', can => mayConfirmDecision('buy', can), ['buy:violation:sellConfirm']],
  ['the objection', links('sale', 2, '关联单号'), ['sale:dissentManager:getRestDisManageById']],
  ['the contract', links('buy', 5, '合同编号'), ['buy:contractManager:getBuyV2ConDetail']],
  ['a bill that is not named', links('buy', 5, '提单编号'), 'never'],
  ['the auction, for a buyer', links('buy', 6, '关联单号'), []],
  ['the auction, for its seller', links('sale', 6, '关联单号'), ['sale:offerAuctionManager:getAuction']],
  ['an unknown origin', links('buy', 3, '关联单号'), 'never'],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

test("the buyer's margin shows by the payment terms, and its way not on a compensation", () => {
  const labels = (paymentType: number, withMarginWay: boolean) =>
    relatedRows('buy', {renegeType: 8, paymentType, buyerDepositType: 2}, () => true, {withMarginWay})
      .slice(11)
      .map(row => row.label)
  expect([labels(2, false), labels(3, true)]).toEqual([['买方保证金'], ['买方保证金方式', '线下保证金说明']])
})

test('the party in breach reads its penalty, the other only its own compensation', () => {
  const entry = {compensateNo: 'PF', compensateAmount: 1000, serviceCharge: 30, accountAmount: 970}
  const breach = {
    renegeParty: 2,
    renegePrice: 2000,
    compensates: [7, 8].map(recipientEntId => ({...entry, recipientEntId})),
  }
  const values = (side: Side) =>
    decisionRows(side, breach, 7)
      .slice(1, -1)
      .map(row => row.value)
  expect([values('sale'), values('buy')]).toEqual([['2,000.00元'], ['1,000.00元（含30.00元服务费）', '970.00元']])
})

test('an applicant of 0 is the seller; without one nobody has applied', () => {
  const applied = (applicant?: number) =>
    applicable(caseRows({applicant})).find(row => row.label === '申请仲裁方')?.value
  expect([applied(0), applied(1), applied()]).toEqual(['卖方', '买方', undefined])
})
