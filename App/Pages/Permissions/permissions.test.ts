/*
 * Pins down the rules of the role cards and of the application forms without drawing any screen.
 * Tables of cases run the card rules over combinations of statuses, then check which rights each
 * decision depends on. The rest covers the cleaning of typed numbers, the default deposit, the
 * preselected operator and the order of the checks. The typing cases share the feedback store,
 * which is why they reset its toast first.
 */
import {expect, test} from 'vitest'
import type {ApplyRole} from '@/Service/records/permissions'
import {useFeedback} from '@/State/feedback'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {firstFailure} from '@/Utils/checks'
import {
  additionChecks,
  cleanFee,
  cleanQuota,
  cleanRate,
  type SellerApplication,
  sellerChecks,
  varietiesOf,
  withDefaults,
} from './application'
import {offersBuying, sellerButton, varietyNotice} from './roleRules'

/**
 * A missing status leaves the record out altogether, which stands for a role never applied for or
 * without added varieties. The default readed of 2 is an approval not yet dismissed; 1 is a
 * dismissed one, as the two cases of role(2, 2) show.
 */
const role = (status?: number, added?: number, readed = 2): ApplyRole => ({
  id: 2,
  entApplyRole: status ? {id: 7, status} : undefined,
  entApplyCat: added ? {id: 8, status: added, readed} : undefined,
})

/**
 * Grants every right, so the cases of the cards depend on the statuses alone.
 */
const all = () => true
/**
 * Undefined for the application form, whose params carry only the item, and a number for the
 * screen that adds varieties.
 */
const modeOf = (to?: {params?: object}) => (to?.params as {type?: number} | undefined)?.type

// biome-ignore format: one case a line
test.each([
  [role(), true, '申请', undefined, undefined],
  [role(4), true, '申请', undefined, undefined],
  [role(1), false, undefined, undefined, undefined],
  [role(3), true, '修改', undefined, undefined],
  [role(2), false, '添加品种', 0, undefined],
  [role(2, 1), false, undefined, undefined, '查看'],
  [role(2, 2), false, '添加品种', 0, 'dismiss'],
  [role(2, 2, 1), false, '添加品种', 0, undefined],
  [role(2, 3), false, undefined, undefined, '修改'],
  [role(2, 4), false, '添加品种', 2, undefined],
])('the card of %j', (item, buys, button, mode, link) => {
  // A notice without a link is reported as "dismiss", which tells it apart from no notice at all,
  // reported as undefined.
  const next = sellerButton(item, all)
  const news = varietyNotice(item, all)
  expect([offersBuying(item, all), next?.text, modeOf(next?.to), news && (news.link?.text ?? 'dismiss')]).toEqual([buys, button, mode, link])
})

/**
 * The rules ask for both rights together. The notice of a review asks for neither, because its
 * rejection row stops at the status before it looks at the rights.
 */
const both = ['member:authManage:applyRoleFaceCheck', 'member:authManage:applyRoleSaveRole']

test.each<RightCase>([
  ['applying to buy', can => offersBuying(role(), can), both],
  ['adding varieties', can => sellerButton(role(2), can), both],
  ['the notice of a rejection', can => varietyNotice(role(2, 3), can), both],
  ['the notice of a review', can => varietyNotice(role(2, 1), can), []],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

test.each([
  [cleanRate, '100', '100', ''],
  [cleanRate, '100.5', '', '保证金比例范围在0-100%之间,保留两位小数'],
  [cleanFee, '100.01', '', '服务费范围在0-100%之间'],
  [cleanQuota, '', '', ''],
  [cleanQuota, '0', '0', ''],
  [cleanQuota, '0.', '', '金额输入有误'],
  [cleanQuota, '10000000000', '10000000000', ''],
  [cleanQuota, '10000000000.01', '', '金额输入有误'],
])('typing, case %#', (clean, typed, kept, toast) => {
  // The toast lives in a store that outlasts a case, so one left by an earlier case would make a
  // valid number look refused.
  useFeedback.setState({toast: ''})
  expect([clean(typed), useFeedback.getState().toast]).toEqual([kept, toast])
})

// A rate of "0" is a real choice and survives, while an empty or missing entry takes its default.
// Waived terms gain nothing.
test('the defaults fill only what a deposit leaves empty', () => {
  expect(withDefaults({depositStatus: 1, depositRate: '0'})).toMatchObject({depositRate: '0', depositQuota: '50000'})
  expect(withDefaults({depositStatus: 1, depositRate: ''})).toMatchObject({depositRate: '5'})
  expect(withDefaults({depositStatus: 2})).toEqual({depositStatus: 2})
})

const person = (userBaseName: string, userBaseIdNo: string) => ({userBaseName, userBaseIdNo})
/**
 * Two operators share a name and differ only in their number, which makes that name ambiguous.
 */
const offered = {operators: [person('王伟', '1'), person('王伟', '2'), person('李娜', '3')], tree: []}

test('an operator is preselected only when the name is unique', () => {
  expect(varietiesOf(offered, {authorizerName: '李娜'})).toMatchObject({operator: {userBaseIdNo: '3'}, lines: []})
  expect(varietiesOf(offered, {authorizerName: '王伟'}).operator).toBeUndefined()
})

test('the checks come in their order', () => {
  // Starts with everything wrong at once: deletion unfinished, no terms, one blank line and no
  // operator. Whichever toast appears first therefore proves the order.
  let values: SellerApplication = {...varietiesOf(offered), deleting: true, applicant: {}, terms: {}}
  const first = (checks: typeof sellerChecks) =>
    firstFailure(checks(values, new Set()).map(([fails, toast]) => [fails, toast]))
  const waived = {depositStatus: 2, depositCondition: '国企'}
  // Each step names the toast expected now and the change that cures it, so the next step meets
  // the next failure.
  const steps: [string, Partial<SellerApplication>][] = [
    ['请先完成删除交易品种操作', {deleting: false}],
    ['请选择保证金方式', {terms: {depositStatus: 2}}],
    ['请输入保证金条件', {terms: waived}],
    ['请选择交易品种', {lines: [{catName: '废铝'}]}],
    ['请填写服务费', {lines: [{catName: '废铝', serviceFee: '0'}]}],
    ['请选择服务费周期结算', {terms: {...waived, serviceFeeCircle: 3}}],
    ['请选择操作人', {operator: offered.operators[0]}],
  ]
  for (const [toast, mend] of steps) {
    expect(first(sellerChecks)).toBe(toast)
    // By this step deletion is finished, so the shorter list of checks also stops at the missing
    // category, with its own wording.
    if (toast === '请选择交易品种') expect(first(additionChecks)).toBe('请选择新的交易品种')
    // The merge is shallow: a step that changes the terms has to repeat the ones it wants to keep,
    // as the last change of the terms does.
    values = {...values, ...mend}
  }
  // With the last cure applied no check fails, so the steps cover the whole list.
  expect(first(sellerChecks)).toBeUndefined()
})
