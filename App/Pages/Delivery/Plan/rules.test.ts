import {expect, test} from 'vitest'
import type {Side} from '@/Service/records/common'
import type {PlanDay} from '@/Service/records/settlePlan'
import {firstFailure} from '@/Utils/checks'
import {changeChecks, namedChecks, personOf} from './contactRules'
import {isEnding, type Mode, openingMode, planButtons, sendsContact} from './modes'
import {checkPlan, daysOf, isOutdated, requiredTotal} from './quantities'
import {planChange, planConfirmation, sellersVerdict} from './requests'

const [past, today, later] = ['2026-03-04', '2026-03-05 00:00:00', '2026-03-06'] as const
const on = (planDate: string, planCount: number, rest?: Partial<PlanDay>): PlanDay => ({
  ...{amountId: 1, planDate, planCount, planPrice: 0, isModify: 2, billPlanTotalCount: 0},
  ...rest,
})
const proposed = on(later, 20, {isModify: 1, toEffectiveCount: 18})
const booked = on(today, 10, {billPlanTotalCount: 8})
const belowBills = `${today}的计划交收量不可小于当日已创建提单计划交收量`

test.for<[string, PlanDay[], Record<string, string>, number, string | undefined]>([
  ['no days', [], {}, 30, '请分配交收'],
  ['thousandths', [on(today, 0), on(later, 0)], {[today]: '1.001', [later]: '2.002'}, 3.003, undefined],
  ['tenths', [on(today, 0.1), on(later, 0.2)], {}, 0.3, undefined],
  ['a past day is not summed', [on(past, 5, {billPlanTotalCount: 6}), on(today, 30)], {}, 30, undefined],
  ['a proposal is summed', [on(today, 12), proposed], {}, 30, undefined],
  ['all empty', [on(today, 10)], {[today]: ''}, 30, '请将成交量全部分配到交收计划中'],
  ['too much', [on(today, 30.001)], {}, 30, '计划交收总量不能超过成交量'],
  ['below its bills', [booked, on(later, 23)], {[today]: '7'}, 30, belowBills],
  ['emptied over its bills', [booked, on(later, 30)], {[today]: ''}, 30, belowBills],
  ['malformed beside days that add up', [on(today, 0), on(later, 30)], {[today]: '012.'}, 30, '请输入正确的数值'],
])('checkPlan: %s', ([, days, typed, required, toast]) => {
  expect(checkPlan(daysOf(days, '2026-03-05'), typed, required)).toBe(toast)
})

test.for<[number, number | undefined, number]>([
  [1, 22, 30],
  [2, 22, 22],
  [2, undefined, 30],
  [2, 0, 0],
])('in status %i with needCount %s %i are to be spread', ([status, needCount, total]) => {
  expect(requiredTotal({status, count: 30}, needCount)).toBe(total)
})

test.for<[Side, number, number | undefined, Mode]>([
  ['buy', 1, undefined, 'new'],
  ['buy', 5, 2, 'waiting'],
  ['buy', 2, 1, 'waiting'],
  ['buy', 2, 2, 'toConfirm'],
  ['buy', 2, 3, 'agreed'],
  ['sale', 2, 1, 'toConfirm'],
  ['sale', 2, 4, 'agreed'],
  ['sale', 1, undefined, 'editing'],
])('%s opens status %i, plan status %s as %s', ([side, status, settlePlanConfirmStatus, mode]) => {
  expect(openingMode(side, {status, settlePlanConfirmStatus})).toBe(mode)
})

test.for<[Side, Mode, number, string[], string[]]>([
  ['buy', 'new', 1, ['send'], []],
  ['buy', 'toConfirm', 2, ['modify', 'confirm'], ['modify', 'confirm']],
  ['buy', 'editing', 1, ['cancel', 'send'], ['cancel']],
  ['buy', 'waiting', 1, [], []],
  ['sale', 'toConfirm', 1, ['modify', 'confirm'], []],
  ['sale', 'toConfirm', 3, ['reject', 'accept'], []],
  ['sale', 'agreed', 1, [], []],
  ['sale', 'editing', 1, ['cancel', 'send'], ['cancel']],
])('the buttons of %s in %s at stage %i, with and without rights', ([side, mode, stage, withRights, without]) => {
  const moves = (may: boolean) => planButtons({side, mode, stage, hasDays: true, can: () => may}).map(({move}) => move)
  expect([moves(true), moves(false)]).toEqual([withRights, without])
})

test('only an open request to end the contract holds up a confirmation', () => {
  expect([1, 2, 3, 6, 7, 11].filter(contractCloseStatus => isEnding({contractCloseStatus}))).toEqual([1, 6])
})

const person = personOf('刘晓梅', '13020319900725002X', '13900000012')

test.for<[Side, object, string | undefined]>([
  ['buy', {phone: '1390000001', idNo: ''}, '手机格式不对，请重新输入'],
  ['buy', {idNo: '13020319900725002x'}, '身份证格式不对，请重新输入'],
  ['sale', {idNo: '13020319900725002'}, '身份证格式不对，请重新输入'],
  ['sale', {idNo: '130203900725002X', contactName: ''}, undefined],
  ['buy', {contactName: ''}, '请输入姓名'],
])('a change by %s with %o: %s', ([side, entry, toast]) => {
  expect(firstFailure(changeChecks(side, {...person, ...entry}))).toBe(toast)
})

test('a person who was saved with a small x can go out with a change, for the number is locked there', () => {
  const saved = personOf('刘晓梅', '13020319900725002x', '13900000012')
  expect(firstFailure(changeChecks('buy', saved))).toBeUndefined()
})

test.for<[Side, object, string | undefined]>([
  ['sale', personOf(), '请填写卖方联系人身份证号'],
  ['buy', {contactName: ''}, '请填写买方联系人姓名'],
  ['buy', {phone: ''}, '请填写买方联系人手机号'],
  ['buy', {idNo: '13020319900725002x'}, undefined],
])('who goes out with a first plan or a confirmation by %s with %o: %s', ([side, entry, toast]) => {
  expect(firstFailure(namedChecks(side, {...person, ...entry}))).toBe(toast)
})

test.for<[string, number | undefined, boolean]>([
  ['2026-03-05', 30, false],
  ['2026-03-06', 30, true],
  ['2026-03-06', 20, false],
  ['2026-03-06', undefined, false],
])(
  'on %s a proposal of 10 t for the 5th and 20 t for the 6th, of %s t, is outdated: %s',
  ([today, needed, outdated]) => {
    expect(isOutdated([on('2026-03-05', 10), on(later, 20)], needed, today)).toBe(outdated)
  },
)

test('a contact person can be chosen only where it is sent', () => {
  const modes = ['new', 'toConfirm', 'agreed', 'editing', 'waiting'] as const
  expect(modes.filter(mode => sendsContact('buy', mode))).toEqual(['new', 'editing'])
  expect(modes.filter(mode => sendsContact('sale', mode))).toEqual(['new', 'toConfirm', 'editing'])
})

test('a change holds every day; a confirmation sends numbers and a verdict texts', () => {
  const plan = {settId: 7, firstConfirm: 3, conBill: 2, amountList: [on(past, 5), on(today, 10), proposed]}
  const deliverer = {deliverName: '刘晓梅', deliverCard: person.idNo, deliverTele: person.phone}
  const named = {settId: 7, firstConfirm: 3}
  expect(planChange('sale', plan, {[today]: '0.1'}, 3, person)).toMatchObject({
    ...{...deliverer, ...named, conBill: 2, modifyType: 2, confirmStatus: 2},
    amounts: [
      {planDate: past, planCount: 5, planPrice: 15},
      {planCount: '0.1', planPrice: 0.3},
      {planCount: 18, planPrice: 54},
    ],
  })
  expect(planConfirmation('buy', plan, [], person)).toEqual({...named, amounts: [], modifyType: 3, confirmStatus: 3})
  expect(sellersVerdict(plan, 'reject', person)).toEqual({
    ...named,
    ...deliverer,
    modifyType: '4',
    confirmStatus: '3',
    confirmType: 1,
  })
})
