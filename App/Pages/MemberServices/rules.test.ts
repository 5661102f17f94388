/*
 * Checks the rules of the member services without drawing a screen: which rights stand behind each
 * permission, how notice switches affect their group, and how a statement's status and log become
 * texts, steps and a target screen. The cases are tables where they can be, so a new rule mostly
 * means a new row.
 */
import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {confirmerChangesAllowed, mayEditSms, mayEditSubscriptions} from './rights'
import {switchEvent, switchGroup} from './Sms/switches'
import {isSettled, progressSteps, screenOf, stageOf} from './Statements/stages'

// `confirmerChangesAllowed` asks for three rights at each call, yet each of its cases expects one:
// what counts are the rights the picked field depends on, not all that were asked for.
test.each<RightCase>([
  ['subscriptions', mayEditSubscriptions, ['member:subscription:subThis', 'member:subscription:delSub']],
  ['SMS notices', mayEditSms, ['smsManage:notify:edit']],
  ['add a confirmer', can => confirmerChangesAllowed(can).add, ['member:tradeConfirmPerson:saveTradeConfirmPerson']],
  ['assign projects', can => confirmerChangesAllowed(can).assign, ['member:tradeConfirmPerson:allocateProject']],
  ['delete a confirmer', can => confirmerChangesAllowed(can).delete, ['member:tradeConfirmPerson:deleteConfirmPerson']],
])('%s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

/** The group's flag, then its events'. */
const group = (validFlag: number, ...events: number[]) => ({
  code: 'kept',
  validFlag,
  child: events.map(flag => ({code: 'kept', validFlag: flag})),
})

// In these cases flag 1 means on and 2 means off.
test('a group switches its events, and is on once its last event is', () => {
  // Switching the group overrides its events, whatever they were before.
  expect(switchGroup(group(1, 1, 2), false)).toEqual(group(2, 2, 2))
  expect(switchGroup(group(2, 1, 2), true)).toEqual(group(1, 1, 1))
  // One event off is enough to turn the group off, while the other events keep their flags.
  expect(switchEvent(group(1, 1, 1), 0, false)).toEqual(group(2, 2, 1))
  // One event on does not turn the group on while others are still off; in the next case the last
  // one does.
  expect(switchEvent(group(2, 2, 2), 0, true)).toEqual(group(2, 1, 2))
  expect(switchEvent(group(2, 1, 2), 1, true)).toEqual(group(1, 1, 1))
})

// The third column is the end of the screen's name. Status 7 stands for a code outside the known
// four.
test.each([
  [1, {listed: '待确认对账', progress: '待确认对账', due: true}, 'Preview', false],
  [2, {listed: '待平台发起结算', progress: '待平台发起结算'}, 'Details', false],
  [3, {listed: '待付款', progress: '支付', due: true}, 'Details', true],
  [4, {listed: '已完成', progress: '已完成'}, 'Details', true],
  [7, {progress: '已完成'}, 'Details', true],
])('a statement in status %s', (accountRestStatus, stage, screen, settled) => {
  const statement = {accountId: 1, accountRestStatus}
  expect([stageOf(statement), screenOf(statement).name, isSettled(statement)]).toEqual([
    stage,
    `ServiceFeeSettlement${screen}`,
    settled,
  ])
})

// Each letter of the first column is one log entry and serves as its time; ">" marks the current
// step. The last two rows share a log: in detail "完成" repeats the payment's "d", elsewhere it has
// no time and the notes are gone.
test.each([
  ['', true, '>平台发起对账 确认对账 平台发起结算 支付 完成'],
  ['a', true, '平台发起对账a >确认对账 平台发起结算 支付 完成'],
  ['abc', true, '平台发起对账a 确认对账（自动确认）b 平台发起结算c >支付 完成'],
  ['abcd', true, '平台发起对账a 确认对账（自动确认）b 平台发起结算c 支付（线下支付）d >完成d'],
  ['abcd', false, '平台发起对账a 确认对账b 平台发起结算c 支付d >完成'],
])('the progress with the log "%s", in the detail: %s', (times, inDetail, drawn) => {
  const logDTOList = [...times].map(gmtCreate => ({gmtCreate}))
  // One type is given as a string and the other as a number, and both notes are still expected.
  const steps = progressSteps({accountId: 1, confirmType: '2', payType: 2, logDTOList}, inDetail)
  expect(steps.map(({label, time = '', current}) => (current ? '>' : '') + label + time).join(' ')).toBe(drawn)
})
