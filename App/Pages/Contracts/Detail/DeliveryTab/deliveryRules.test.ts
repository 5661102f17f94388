import {expect, test} from 'vitest'
import type {CalendarBill} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {billMenuOf, billStateOf, openPlanOf} from './deliveryRules'

const allBut = (right?: string) => (code: string) => !right || !code.endsWith(right)
const contract = (fields: Partial<Contract>) =>
  ({status: 2, settlePlanConfirmStatus: 3, changeGoodsInstContractStatus: 2, ...fields}) as Contract
const words = (...parts: unknown[]) => parts.filter(part => part !== undefined).join(' ')

test.each<[Side, Partial<Contract>, string, string?]>([
  ['buy', {status: 1}, '发起交收计划 0'],
  ['buy', {status: 1, changeGoodsInstContractStatus: 1}, '0'],
  ['buy', {status: 1}, '', 'getEnterpriseContactList'],
  ['buy', {settlePlanConfirmStatus: 2, confirmStatus: 1}, '待买方确认交收计划 处理 0'],
  ['buy', {settlePlanConfirmStatus: 1}, '等待卖方确认交收计划 查看 1', 'getEnterpriseContactList'],
  ['buy', {}, ''],
  ['sale', {status: 1}, '0'],
  ['sale', {settlePlanConfirmStatus: 2}, '待买方确认交收计划 查看 2'],
  ['sale', {settlePlanConfirmStatus: 1}, '待卖方确认交收计划 处理 1'],
  ['sale', {settlePlanConfirmStatus: 1}, '', 'editRestSettlePlan'],
])('the open plan for %s with %j: %s', (side, fields, shown, lacking) => {
  const plan = openPlanOf(side, contract(fields), allBut(lacking))
  expect(words(plan?.awaits, plan?.button, plan?.mode)).toBe(shown)
})

const objected = {billType: 4, billObjectionType: '2'}

test.each<[Side, Partial<CalendarBill>, string, string?]>([
  ['buy', {...objected, dissentType: 1}, '验货异议 处理 BuyObjectionDetail'],
  ['sale', {...objected, dissentType: 4}, '发货异议 处理 SaleObjectionDetail'],
  ['sale', objected, '待验货', 'sale:dissentManager:getRestDisManageById'],
  ['buy', {billType: 1}, '待支付 支付 OnLineBillPay'],
  ['sale', {billType: 1}, '待支付'],
  ['sale', {billType: 1}, '', 'checkRestSetBill'],
  ['buy', {billType: 2}, ''],
  ['sale', {billType: 3}, '待发货 发货 SaleBillDetail'],
  ['buy', {billType: 3}, '待发货'],
  ['buy', {billType: 3}, '', 'deliverCargo'],
  ['buy', {billType: 4, czOfflineStatus: 1, cancelStatus: 1}, '支付待审核'],
  ['buy', {billType: 4, czOfflineStatus: 2}, '审核成功'],
  ['buy', {billType: 4, czOfflineStatus: 3}, '审核失败 重新支付 PriceDown'],
  ['sale', {billType: 4, czOfflineStatus: 3}, '审核失败'],
  ['buy', {billType: 4, cancelStatus: 1}, '待验货·提单取消待处理'],
  ['buy', {billType: 5, czOfflineStatus: 2}, '已完成'],
  ['buy', {billType: 6}, '已取消'],
])('a bill for %s with %j: %s', (side, bill, shown, lacking) => {
  const state = billStateOf(side, bill as CalendarBill, allBut(lacking))
  expect(words(state?.text, state?.button?.text, state?.button?.opens.name)).toBe(shown)
})

test.each<[Side, Partial<Contract>, Partial<CalendarBill>, string, string?]>([
  ['buy', {}, {billType: 2, cancelStatus: undefined}, '取消提单 修改提单'],
  ['buy', {}, {billType: 4, cancelStatus: 2}, '取消提单 (修改提单)'],
  ['buy', {}, {billType: 1}, '修改提单', 'buyerCancelSetBill'],
  ['buy', {}, {billType: 1}, '取消提单', 'RestSettleBill'],
  ['buy', {}, {billType: 4, cancelStatus: 1}, ''],
  ['buy', {}, {billType: 5}, ''],
  ['buy', {status: 5}, {billType: 1}, ''],
  ['buy', {settlePlanConfirmStatus: 1}, {billType: 1}, ''],
  ['sale', {}, {billType: 1}, ''],
])('the menu for %s on %j and %j: %s', (side, fields, bill, shown, lacking) => {
  const menu = billMenuOf(side, contract(fields), bill as CalendarBill, allBut(lacking))
  expect(menu.map(({label, disabled}) => (disabled ? `(${label})` : label)).join(' ')).toBe(shown)
})
