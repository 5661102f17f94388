import {expect, test} from 'vitest'
import {stageOf} from '@/Components/Delivery/billStages'
import type {BillRow, SettleBill} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import type {BillPayInfo} from '@/Service/records/pay'
import {firstFailure} from '@/Utils/checks'
import {buyerBarOf, objectionTo, paidNoteOf, paymentNoteOf, roadByBanks, roadChecks} from './Detail/detailRules'
import {noShipment, shipmentChecks} from './Detail/shipmentRules'
import {buttonsOf} from './List/listRules'
import {receiptChecks} from './Payment/receiptRules'
import {firstPayment, partCheck, splitChecks} from './Payment/splitRules'
import {tagsOf} from './tagRules'

const allBut = (withheld: string) => (code: string) => !withheld.split(' ').some(end => end && code.endsWith(end))

test('a status may come as a text, and an inspection is urgent for the buyer only', () => {
  expect(stageOf('3' as never)?.text).toBe('待发货')
  expect([stageOf(4, 'buy')?.tone, stageOf(4, 'sale')?.tone, stageOf(7)]).toEqual(['red', 'blue', undefined])
})

test.each<[object, string, string]>([
  [{billType: 1}, '', '更多 立即支付 | 取消提单'],
  [{billType: 1}, 'buyerCancelSetBill confirmCargo', '立即支付 | '],
  [{billType: 1}, 'checkRestSetBill confirmCargo', '更多 | 取消提单'],
  [{billType: 2}, '', ' | '],
  [{billType: '3'}, '', '更多 等待卖家发货 | 提出异议 取消提单'],
  [{billType: 3}, 'buyerCancelSetBill addRestDisManage', '等待卖家发货 | '],
  [{billType: 4, cancelStatus: 2}, '', '更多 验货通过 | 提出异议 取消提单'],
  [{billType: 4}, 'confirmCargo', '更多 | 提出异议 取消提单'],
  [{billType: 4, cancelStatus: '1'}, '', ' | '],
  [{billType: 4, poundFee: '0'}, '', '更多 支付磅费 验货通过 | 提出异议 取消提单'],
  [{billType: 4, poundFee: '0'}, 'paymentV2PoundFee', '更多 验货通过 | 提出异议 取消提单'],
  [{billType: 5}, '', ' | '],
])("the buyer's bar of %j without '%s'", (bill, withheld, expected) => {
  const {buttons, menu} = buyerBarOf(bill as SettleBill, allBut(withheld))
  expect(`${buttons.join(' ')} | ${menu.join(' ')}`).toBe(expected)
})

test('an objection is to the shipment before shipping, and to the inspection after it', () => {
  expect([3, 4].map(billType => objectionTo({billType} as SettleBill).dissentType)).toEqual([4, 1])
})

test.each<[number, number, object, string | undefined]>([
  [1, 2, {czOfflineStatus: 3}, 'transfer'],
  [1, 2, {czOfflineStatus: 1}, '支付待审核...'],
  [1, 2, {paymentType: 3}, 'inspect'],
  [1, 2, {paymentType: 3, czOfflineStatus: 1}, '支付待审核...'],
  [2, 1, {}, 'partnerBank'],
  [2, 2, {poundFee: 0}, '请先支付磅费后再进行验货'],
  [1, 1, {paymentType: 1, poundFee: ''}, 'payIfOwed'],
  [1, 1, {paymentType: 2}, 'payPage'],
  [1, 1, {paymentType: 5}, 'inspect'],
  [1, 1, {paymentType: 6}, undefined],
])('an inspection from bank %i to bank %i with %j', (buyerPayBankType, sellerPayBankType, more, expected) => {
  const bill = {buyerPayBankType, sellerPayBankType, ...more} as SettleBill
  expect(firstFailure(roadChecks(bill)) ?? roadByBanks(bill)).toBe(expected)
})

test.each<[Partial<BillPayInfo>, string]>([
  [{settlePaymentFirstDTO: {paymentAmount: 300} as never}, '已支付货款0元，还需支付300.00元'],
  [
    {paymentAgainFlag: true, settlePaymentAgainDTO: {alreadyPaid: 100, unpaid: 200, total: 300}},
    '已支付货款100.00元，还需支付200.00元',
  ],
  [
    {paymentAgainFlag: true, settlePaymentAgainDTO: {alreadyPaid: 300, unpaid: 0, total: 280.5}},
    '已支付货款300.00元，还需支付0元，验货后退回19.50元',
  ],
])('the sums of %j', (info, note) => expect(paidNoteOf(info as BillPayInfo)).toBe(note))

test.each<[object, string | undefined]>([
  [{billType: 4, paymentType: 2}, 'sums'],
  [{billType: 4, paymentType: 2, czOfflineStatus: 1}, 'review'],
  [{billType: 4, paymentType: 2, czOfflineStatus: 3}, 'refused'],
  [{billType: 4, paymentType: 3, czOfflineStatus: 2}, undefined],
  [{billType: 5, paymentType: 2}, undefined],
])('the payment note of %j', (bill, note) => expect(paymentNoteOf(bill as SettleBill)).toBe(note))

const driver = {driverName: '王建国', driverTele: '13902201234', driverImage: 'photo.png'}

test.each<[number, object, string | undefined]>([
  [1, {billCount: ''}, '请输入发货量'],
  [1, {billCount: '0'}, '实际发货量不得小于0'],
  [1, {billCount: '1000000.5'}, '最大数值100万'],
  [1, {driverCar: ''}, undefined],
  [2, {driverCar: ''}, '请输入车牌号'],
  [2, {}, undefined],
  [2, {...driver, driverImage: ''}, '请填写完整的司机信息'],
  [2, {...driver, driverTele: '2390220123'}, '司机的手机号不正确'],
  [2, driver, undefined],
])('a shipment of distribution %i with %j', (distributionType, changes, toast) => {
  const entries = {...noShipment, billCount: '8', driverCar: '津A88888', ...changes}
  expect(firstFailure(shipmentChecks({pedDTO: {distributionType}} as SettleBill, entries))).toBe(toast)
})

test.each<[Side, object, string, string]>([
  ['buy', {billType: 1, poundFee: '0'}, '', '支付磅费 OnLinePay, 支付 BuyContractDetail'],
  ['buy', {billType: 1}, 'getBuyV2ConDetail', '查看 BuyBillDetail'],
  ['buy', {billType: 4, poundFee: '0'}, 'paymentV2PoundFee', '处理 BuyBillDetail'],
  ['buy', {billType: 3}, 'buy:contractManager:getRestSetBill', '查看 nothing'],
  ['sale', {billType: 3, poundFee: '0'}, '', '处理 SaleBillDetail'],
  ['sale', {billType: 4}, 'sale:contractManager:getRestSetBill', '查看 nothing'],
])("the %s card of %j without '%s'", (side, bill, withheld, expected) => {
  const buttons = buttonsOf(side, bill as BillRow, allBut(withheld))
  expect(buttons.map(({text, opens}) => `${text} ${opens?.name ?? 'nothing'}`).join(', ')).toBe(expected)
})

test("an objection's tag comes before a cancellation's", () => {
  const tags = tagsOf({billObjectionType: '2', cancelStatus: 2})
  expect(tags.map(({text}) => text)).toEqual(['异议中', '卖方驳回取消提单'])
})

const owed: BillPayInfo = {
  paymentAgainFlag: false,
  paymentTotalAmount: 0.3,
  gullMoney: 0,
  settlePaymentFirstDTO: {paymentAmount: 0.25, payClassType: 4, billNo: 'TD1', payServiceType: 3},
  serviceFeeDetail: {detailAmount: 0.05, payClassType: 2},
}

test.each([
  ['', '0.3', '1', '请输入鸥券支付'],
  ['0', '', '1', '请输入余额支付'],
  ['0', '0.29', '1', '实际支付金额必须等于支付总金额'],
  ['0.1', '0.2', '', '请输入短信验证码'],
  ['0.1', '0.2', '1', undefined],
])("鸥券 '%s' and balance '%s' with the code '%s'", (credit, balance, verifyCode, toast) => {
  expect(firstFailure(splitChecks(owed, {credit, balance, verifyCode}))).toBe(toast)
})

test.each([
  ['credit', '0.2', false],
  ['credit', '0.21', true],
  ['balance', '0.1', false],
  ['balance', '0.11', true],
] as const)('all that is available may be used, and no fen more: %s %s', (part, amount, refused) => {
  expect(partCheck(part, amount, {...owed, gullMoney: 0.2, avaMoney: '0.10'})[0]).toBe(refused)
})

test('a limit of 0 is a limit, a missing one is none', () => {
  expect([partCheck('credit', '0.01', owed)[0], partCheck('balance', '9', owed)[0]]).toEqual([true, false])
})

test('a first payment lists the goods and the service fee', () => {
  expect(firstPayment(owed, {credit: '0.', balance: '0.3', verifyCode: '1'})).toMatchObject({
    bizCode: 'TD1',
    applyTransAmount: '0',
    actualPayment: '0.30',
    payDetailList: [
      {bankType: 2, detailAmount: 0.25, payClassType: 4},
      {bankType: 2, detailAmount: 0.05, payClassType: 2},
    ],
  })
})

test.each([
  ['6222020200112233', undefined],
  ['6222020200112233445', undefined],
  ['15000098761001', undefined],
  ['6222 0202 0011 2233', '买方转账银行账号输入有误'],
  ['', '请输入买方转账银行账号'],
])("a receipt from the account '%s'", (buyAccountNo, toast) => {
  const receipt = {
    buyAccountName: '恒泰',
    buyAccountNo,
    openBank: '工行',
    buyTransferDate: '2026-03-05',
    buyTransferFile: 'a.png',
  }
  expect(firstFailure(receiptChecks(receipt))).toBe(toast)
})
