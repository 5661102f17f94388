import {expect, test} from 'vitest'
import type {Side} from '@/Service/records/common'
import {otherSide} from '@/Service/records/common'
import type {DisManage} from '@/Service/records/objection'
import {AtFault} from '@/Service/records/objection'
import type {Account} from '@/Service/records/standing'
import {rightsBehind} from '@/State/rightsBehind'
import type {Can} from '@/State/signedIn'
import {firstFailure} from '@/Utils/checks'
import type {Deed} from './barRules'
import {barOf, cardButtonOf} from './barRules'
import {asksToEnd, blankClaim, claimChecks, objectionOf} from './formRules'
import {handlingLines} from './wording'

type Changes = Partial<DisManage>

const users = {main: {usrRoleType: 1}, trader: {usrRoleType: 2}, auditor: {usrRoleType: 2, auditorChildAccountFlag: 1}}

// biome-ignore format: a record
const raised: Changes = {
  dissentStatus: 1, dissentType: 1, disDeadline: 2, breakPrice: 500, resultType: 0, resultTypeOrg: '0',
  addApprovalFlag: 3, operateApprovalFlag: 3, midOperateApprovalFlag: 3,
}
const against = (side: Side, changes: Changes = {}) => ({...raised, endType: AtFault[side], ...changes})
const refused = {dissentStatus: 4, resultType: 2, resultTypeOrg: '2'}
const retractable = {dissentStatus: 5, canCancelRenege: true}
const buyerOwes = {resultTypeOrg: '1', payStatus: '2'}
const sellerOwes = {resultType: 1, resultTypeOrg: '1', payStatus: 1}
const subAgreed = {dissentType: 5, resultTypeOrg: '1', operateResult: 1, operateApprovalFlag: 1, payStatus: 1}
const raisingAwaited = {dissentType: 5, addApprovalFlag: 0}
const answerAwaited = {dissentType: 5, operateApprovalFlag: 0}

const bar = (
  side: Side,
  objection: Changes,
  user: Account = users.main,
  can: Can = () => true,
  inArbitration = false,
) => barOf[side](objection, {user, can, inArbitration})

const asTexts = (record: Changes) =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, typeof value === 'number' ? `${value}` : value]),
  )

// biome-ignore format: one case a line
test.each<[Side, Changes, keyof typeof users, string]>([
  ['buy', against('buy'), 'main', 'refuse agree'],
  ['buy', against('buy', {addApprovalFlag: 0}), 'main', ''],
  ['buy', against('buy', {disDeadline: 1}), 'main', ''],
  ['buy', against('buy', buyerOwes), 'main', 'pay'],
  ['buy', against('buy', {...buyerOwes, midOperateApprovalFlag: 2}), 'main', ''],
  ['buy', against('buy', retractable), 'main', ''],
  ['buy', against('sale'), 'main', 'withdraw'],
  ['buy', against('sale', {breakPrice: 0, resultTypeOrg: '1'}), 'main', 'withdraw'],
  ['buy', against('sale', {dissentStatus: 3}), 'main', ''],
  ['buy', against('sale', {dissentStatus: 2, disDeadline: 1}), 'main', 'arbitrate'],
  ['buy', against('sale', {...refused, resultType: 4}), 'main', 'arbitrate'],
  ['buy', against('sale', retractable), 'main', 'withdrawArbitration'],
  ['buy', {...raised, endType: 1}, 'main', ''],
  ['sale', against('buy', retractable), 'main', 'withdrawArbitration'],
  ['sale', against('buy', {disDeadline: 1}), 'main', 'arbitrate'],
  ['sale', against('buy', refused), 'main', 'arbitrate'],
  ['sale', against('buy', buyerOwes), 'main', ''],
  ['sale', against('buy', {resultType: undefined}), 'main', ''],
  ['sale', against('buy', raisingAwaited), 'auditor', 'reviewRaising withdraw'],
  ['sale', against('buy', raisingAwaited), 'trader', 'withdraw'],
  ['sale', against('sale'), 'trader', 'refuse agree'],
  ['sale', against('sale', {operateApprovalFlag: 1}), 'main', ''],
  ['sale', against('sale', {dissentType: 5, operateApprovalFlag: 2, operateResult: 1}), 'trader', 'refuse agree'],
  ['sale', against('sale', sellerOwes), 'auditor', 'pay'],
  ['sale', against('sale', answerAwaited), 'main', 'reviewAnswer'],
  ['sale', against('sale', answerAwaited), 'trader', ''],
  ['sale', against('sale', subAgreed), 'trader', 'pay'],
  ['sale', against('sale', subAgreed), 'auditor', ''],
])('the bar for %s, case %#', (side, objection, user, deeds) => {
  for (const record of [objection, asTexts(objection)]) expect(bar(side, record, users[user]).join(' ')).toBe(deeds)
})

test.each(['buy', 'sale'] as const)(
  'an unfinished arbitration hides 申请仲裁 from %s only while the period is open',
  side => {
    const barAt = (changes: Changes) => bar(side, against(otherSide(side), changes), users.main, () => true, true)
    expect([barAt(refused), barAt({disDeadline: 1})]).toEqual([[], ['arbitrate']])
  },
)

// biome-ignore format: one case a line
test.each<[Side, Deed, Changes, string]>([
  ['buy', 'agree', against('buy'), 'dissentManager:objectionPayment'],
  ['buy', 'refuse', against('buy'), 'dissentManager:updateRestDisManage'],
  ['buy', 'pay', against('buy', buyerOwes), 'dissentManager:objectionPayment'],
  ['buy', 'withdraw', against('sale'), 'dissentManager:updateRestDisManage'],
  ['buy', 'arbitrate', against('sale', refused), 'dissentManager:createRenegeForDisManage'],
  ['buy', 'withdrawArbitration', against('sale', retractable), 'violation:cancelRenege'],
  ['sale', 'agree', against('sale'), 'dissentManager:objectionPayment'],
  ['sale', 'refuse', against('sale'), 'dissentManager:updateRestDisManage'],
  ['sale', 'pay', against('sale', sellerOwes), 'dissentManager:objectionPayment'],
  ['sale', 'withdraw', against('buy'), 'dissentManager:updateRestDisManage'],
  ['sale', 'arbitrate', against('buy', refused), 'dissentManager:createRenegeForDisManage'],
  ['sale', 'withdrawArbitration', against('buy', retractable), 'violation:cancelRenege'],
  ['sale', 'reviewRaising', against('buy', raisingAwaited), 'dissentManager:approvalAddDissent'],
  ['sale', 'reviewAnswer', against('sale', answerAwaited), 'dissentManager:approvalOperateDissent'],
])('the right behind %s %s', (side, deed, objection, right) => {
  expect(rightsBehind(can => bar(side, objection, users.main, can).includes(deed))).toEqual([`${side}:${right}`])
})

// biome-ignore format: one case a line
test.each<[Side, Changes, keyof typeof users, RegExp, string | undefined]>([
  ['buy', {}, 'main', /ById/, '处理'],
  ['buy', {}, 'main', /approval/, undefined],
  ['buy', raisingAwaited, 'main', /./, '查看'],
  ['sale', {}, 'trader', /./, '处理'],
  ['sale', {}, 'auditor', /./, '查看'],
  ['sale', {}, 'main', /update/, undefined],
  ['sale', refused, 'main', /./, '查看'],
  ['sale', answerAwaited, 'auditor', /approvalOperate/, '处理'],
  ['sale', answerAwaited, 'trader', /./, '查看'],
  ['sale', raisingAwaited, 'main', /./, '处理'],
  ['sale', raisingAwaited, 'main', /approvalAdd|ById/, '查看'],
  ['sale', subAgreed, 'trader', /./, '处理'],
  ['sale', subAgreed, 'trader', /update|ById/, '查看'],
])('the card for %s, case %#', (side, changes, user, held, button) => {
  expect(cardButtonOf(side, {...raised, ...changes}, users[user], code => held.test(code))).toBe(button)
})

test('only an objection to the contract may claim nothing, and end one that is still held', () => {
  const claim = {...blankClaim, breakPrice: '0.00', dissentDesc: '  '}
  expect([1, '5'].map(dissentType => firstFailure(claimChecks({dissentType}, claim)))).toEqual([
    '赔付金额不得为空',
    '异议说明不得为空',
  ])
  const asked = [undefined, 0, 2, 1].map(changeGoodsInstContractStatus =>
    asksToEnd({dissentType: '5', changeGoodsInstContractStatus}),
  )
  expect([...asked, asksToEnd({dissentType: 1})]).toEqual([true, true, true, false, false])
})

test("the seller's body names the buyer, and always a plan", () => {
  const claim = {...blankClaim, dissentDesc: ' 迟到 '}
  expect(objectionOf('sale', {}, claim)).toMatchObject({
    breakPerson: '2',
    endType: '2',
    breakPrice: 0,
    dissentDesc: '迟到',
    settPlanNo: '',
  })
  expect(objectionOf('buy', {}, claim)).toMatchObject({breakPerson: '1', endType: '3', settPlanNo: undefined})
})

test("the platform's review is read as a result and an opinion", () => {
  expect(handlingLines({handlerPerson: '平台审核', resultTypeStr: '9|甲|乙'})).toEqual([
    '审核结果：-',
    '审核意见：甲|乙',
  ])
  expect(handlingLines({handlerPerson: 'mill', resultTypeStr: '1|甲'})).toEqual(['1|甲'])
})
