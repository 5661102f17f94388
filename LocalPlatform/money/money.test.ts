import {beforeEach, expect, test} from 'vitest'
import {Bank} from '@/Service/records/funds'
import type {FirstPayment} from '@/Service/records/pay'
import {sumMoney} from '@/Utils/decimal'
import {emptyStore} from '../core/store'
import {memberNamed} from '../members/members'
import {ent, seedMembers} from '../members/seed'
import {accounts, balanceOf, flows, payIn, platformEntId} from './accounts'
import {creditOf, grantCredit} from './credit'
import {cancelPayables, confirmReceipt, createTrialPayable, heldOf, type Owed, pay, releaseHeld} from './payables'
import {stillOpen, takePayment} from './paying'

beforeEach(() => {
  emptyStore()
  seedMembers()
  payIn(ent.buyer, 1000)
})

const owe = (lines: Owed['lines'], more?: Partial<Owed>) =>
  createTrialPayable({kind: 'order', ref: 1, payer: ent.buyer, payee: ent.seller, lines, ...more})

/** The buyer's available and frozen money, the seller's, the platform's. */
function standing() {
  expect(sumMoney(accounts.flatMap(({available, frozen}) => [available, frozen]))).toBe(1000)
  const {availableAmount, frzAmount} = balanceOf(ent.buyer)
  return [availableAmount, frzAmount, balanceOf(ent.seller).totalAmount, balanceOf(platformEntId).totalAmount]
}

test('a margin is frozen, the fee goes to the platform, and every move keeps the sum', () => {
  const payable = owe({bond: 300.1, fee: 20.2})
  pay(payable)
  expect(standing()).toEqual([679.7, 300.1, 0, 20.2])
  releaseHeld(payable, 'payee', 100)
  expect(standing()).toEqual([679.7, 200.1, 100, 20.2])
  expect(() => releaseHeld(payable, 'payer', 201)).toThrow('冻结资金不足')
  cancelPayables(payable)
  expect([...standing(), heldOf(payable)]).toEqual([900, 0, 100, 0, 0])
  expect(() => stillOpen(payable)).toThrow('该款项已关闭')
})

test('instalments fill the fee first; an offline one moves nothing and is confirmed by its payee, once', () => {
  const payable = owe({advance: 500, fee: 50})
  pay(payable, {amount: 30})
  pay(payable, {amount: 120})
  const {majorCode} = pay(payable, {voucher: 'v.png'})
  expect(standing()).toEqual([850, 0, 100, 50])
  expect(flows.at(-1)).toMatchObject({amount: 400, confirmStatus: 2, picUrl4Offline: 'v.png'})
  expect(() => confirmReceipt(majorCode, ent.buyer)).toThrow('记录不存在')
  confirmReceipt(majorCode, ent.seller)
  expect(() => confirmReceipt(majorCode, ent.seller)).toThrow('该款项无需确认')
})

test.each<[Partial<Owed>, Partial<FirstPayment>, string, username?: string]>([
  [{}, {currentPayAmount: 400}, '支付金额有误'],
  [{paymentType: 4}, {currentPayAmount: 500.01}, '支付金额不能大于待支付金额'],
  [{paymentType: 4}, {currentPayAmount: -1}, '支付金额有误'],
  [{paymentType: 4}, {currentPayAmount: 'x'}, '支付金额有误'],
  [{}, {bankType: 2}, '账户余额不足'],
  [{}, {isOnline: '2'}, '请上传支付凭证'],
  [{kind: 'signUp'}, {isOnline: '2', onlinePayUrl: 'v'}, '该款项不支持线下支付'],
  [{kind: 'breachBond'}, {bankType: 2, verifyCode: '1'}, '验证码错误或已失效'],
  [{}, {}, '没有操作权限', 'trader'],
])('%j paid with %j is refused: %s', (more, sent, message, username = 'buyer') => {
  const body: FirstPayment = {mergeFlag: 1, payDetailList: [], currentPayAmount: 500, ...sent}
  expect(() => takePayment(memberNamed(username), owe({bond: 500}, more), body, '135790')).toThrow(message)
  expect(standing()).toEqual([1000, 0, 0, 0])
})

test('who is paid needs an account, but not for a margin; a refusal draws no credit', () => {
  Object.assign(memberNamed('seller'), {spabAcc: 0, czcbAcc: 0})
  grantCredit(ent.buyer, 300)
  const bill = owe({goods: 300}, {kind: 'bill'})
  expect(() => pay(bill, {bankType: Bank.chouzhou, onCredit: 300})).toThrow('收款方未开通资金账户')
  pay(owe({bond: 300, fee: 20}))
  expect([...standing(), creditOf(ent.buyer)]).toEqual([680, 300, 0, 20, 300])
})

test('credit that was spent on a cancelled bill pays the debt off, and is no cash', () => {
  const payable = owe({goods: 500}, {kind: 'bill'})
  grantCredit(ent.buyer, 300)
  payIn(ent.buyer, 200, Bank.chouzhou)
  pay(payable, {bankType: Bank.chouzhou, onCredit: 300})
  cancelPayables(payable)
  expect([balanceOf(ent.buyer, Bank.chouzhou).totalAmount, creditOf(ent.buyer)]).toEqual([200, 300])
})
