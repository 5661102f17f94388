/*
 * Checks the rules of the payment pages as plain functions, without rendering or requests. Most
 * tables go through `payment`, which builds an item and entries from defaults plus the differences
 * of a case, derives the terms and returns what the page would check, send and open next. Kinds
 * and refusals are tested directly, as they need no item. Because the cases share one set of
 * sample sums, a changed default moves many expectations at once.
 */
import {describe, expect, test} from 'vitest'
import type {BillPayInfo, EnterInfo, PayInfo, PayKind} from '@/Service/records/pay'
import {firstFailure} from '@/Utils/checks'
import {kindOf, type PayParams, type PayRoute} from './kinds'
import {staysAfter} from './pages'
import {advanceNotice, firstPayment, laterPayment} from './requests'
import {resultOf} from './results'
import {billItem, checksOf, type Entries, type Item, termsOf} from './terms'

/**
 * The numbers are chosen to tell their sources apart. 900 and 100 make up the 1000, while 70
 * belongs only to kinds that pay a single `amount`. The classes 1, 3, 2 and 5 show which detail
 * line went into a request.
 */
const info: PayInfo = {
  bizCode: 'B1',
  payServiceType: 9,
  contractNo: 'C1',
  paymentType: 2,
  paymentAmount: 1000,
  amount: 70,
  payClassType: 5,
  bondDetail: {detailAmount: 900, payClassType: 1},
  advancePayDetail: {detailAmount: 900, payClassType: 3},
  serviceFeeDetail: {detailAmount: 100, payClassType: 2},
  username: 'u',
  projectName: 'p',
}
/**
 * Page type 2 makes this a sign-up when nothing earlier in the choices holds, and 7 reappears as
 * the id in the expected results.
 */
const enterInfo: EnterInfo = {...info, payPageType: 2, aucId: 7}
/**
 * A payment in progress: 400 of the 1000 is paid and 600 remains.
 */
const started = {paymentAgainFlag: true, unpaid: 600, alreadyPaid: 400, majorOrderCode: 'M', trdOrderCode: 'T'}
const both = {spabAcc: 1, czcbAcc: 1}

/**
 * Item fields, entries and the user sit side by side in one flat object, so a case names only what
 * differs.
 */
type Given = Partial<Omit<Item, 'route' | 'kind'> & Entries> & {user?: typeof both}

function payment(route: PayRoute, kind: PayKind | undefined, given: Given = {}) {
  // `info` is merged after the spread. Otherwise a case that sets just `paymentType` would replace
  // the whole sample and lose its sums.
  const item: Item = {route, kind, params: {}, banks: [{type: 1}, {type: 2}], ...given, info: {...info, ...given.info}}
  const entries: Entries = {offline: route === 'OffLinePay', password: '135790', verifyCode: '', voucher: '', ...given}
  const terms = termsOf(item, entries, given.user ?? both)
  // The body is built by the function that fits `terms.later`, so a case with started instalments
  // is compared with the shape of a later payment.
  return {
    terms,
    toast: firstFailure(checksOf(item, terms, entries)),
    body: (terms.later ? laterPayment : firstPayment)(item, terms, entries),
    notice: advanceNotice(item, terms, entries),
    result: resultOf(item, entries),
  }
}

const under = (paymentType: number) => ({info: {paymentType}})
const atBank2: Given = {info: {sellerPayBankType: 2}}

// The first choice that holds wins. Type 8 without a payer yields undefined although an order id
// is present, because the contract choice has already matched. Type 9 gives a purchase fee on
// `AllPay` but nothing on `OnLinePay`, which doesn't offer it. The string '5' must match like the
// number.
test.each<[PayRoute, PayParams, PayKind | undefined]>([
  ['OnLinePay', {trdOrderId: 1, aucId: 2}, 'order'],
  ['OnLinePay', {payPageType: 6, trdOrderId: 1}, 'breachBond'],
  ['OnLinePay', {payPageType: 8, trdOrderId: 1}, undefined],
  ['OnLinePay', {payPageType: 8, payer: 2}, 'refund'],
  ['OnLinePay', {payPageType: 12}, undefined],
  ['OnLinePay', {payPageType: 7, aucId: 2}, 'listingDeposit'],
  ['OnLinePay', {payPageType: 10, aucId: 2}, 'feeTopUp'],
  ['OnLinePay', {aucId: 2, enterInfo}, 'auctionDeposit'],
  ['OnLinePay', {enterInfo}, 'signUp'],
  ['OnLinePay', {payPageType: '5' as never}, 'poundFee'],
  ['OnLinePay', {payPageType: 9}, undefined],
  ['OnLineBillPay', {billId: 1}, undefined],
  ['OffLinePay', {payPageType: 8, payer: 1}, 'advance'],
  ['AllPay', {payPageType: 8, payer: 2}, undefined],
  ['AllPay', {payPageType: 9, trdOrderId: 1}, 'purchaseFee'],
])('%s with %j pays %s', (route, params, kind) => expect(kindOf(route, params)).toBe(kind))

// `field` says whether the member types the sum. On terms 5 an order takes the typed 50, while a
// sign-up on `AllPay` ignores it and sends the remaining 600.
test.each<[PayRoute, PayKind, Given, field: boolean, sum: number]>([
  ['OnLinePay', 'order', {}, false, 1000],
  ['OnLinePay', 'order', under(5), true, 50],
  ['OnLinePay', 'order', {...under(4), instalments: started, amount: undefined}, true, 600],
  ['OnLinePay', 'signUp', under(3), false, 1000],
  ['OnLinePay', 'signUp', {...under(3), instalments: started}, true, 50],
  ['AllPay', 'signUp', {...under(3), instalments: started}, false, 600],
  ['OnLinePay', 'listingDeposit', under(4), false, 1000],
  ['OnLinePay', 'poundFee', under(3), false, 70],
  ['AllPay', 'advance', {}, true, 50],
  ['AllPay', 'advance', {info: {unpaid: 30}, amount: undefined}, true, 30],
  ['OffLinePay', 'refund', {}, false, 1000],
  ['OffLinePay', 'refund', {instalments: started}, true, 50],
])('the sum shown is the sum sent: %s %s %j', (route, kind, given, field, sum) => {
  // Typing can stop at a trailing dot, and '50.' must go out as 50. A case that gives `amount:
  // undefined` overrides this default and gets the full remaining sum.
  const {terms, body} = payment(route, kind, {amount: '50.', ...given})
  expect([terms.typed, Number(terms.amount), String(body.currentPayAmount)]).toEqual([field, sum, String(sum)])
})

// The platform's order of banks sets the preselection: with 2 before 1, bank 2 is preselected
// although the choices are still listed as 1, 2. An account at only one bank narrows the choices
// to it, and none at all leaves bank 1 without a choice. Bank 2 asks an online advance for an SMS
// code, but an auction deposit for the password.
test.each<[PayRoute, PayKind, Given, bank: number, choices: number[] | undefined, bySms: boolean]>([
  ['AllPay', 'order', {banks: [{type: 2}, {type: 1}]}, 2, [1, 2], false],
  ['AllPay', 'order', {user: {spabAcc: 0, czcbAcc: 1}}, 2, [2], false],
  ['AllPay', 'order', {banks: []}, 1, [1, 2], false],
  ['AllPay', 'order', {user: {spabAcc: 0, czcbAcc: 0}}, 1, undefined, false],
  ['AllPay', 'signUp', {bankType: 2}, 2, [1, 2], false],
  ['AllPay', 'signUp', {...under(3), bankType: 2}, 1, undefined, false],
  ['AllPay', 'signUp', {...under(3), user: {spabAcc: 0, czcbAcc: 1}}, 2, undefined, false],
  ['AllPay', 'advance', atBank2, 2, undefined, true],
  ['AllPay', 'advance', {...atBank2, offline: true}, 2, undefined, false],
  ['OnLinePay', 'auctionDeposit', atBank2, 2, undefined, false],
  ['OnLineBillPay', 'bill', atBank2, 1, undefined, false],
  ['OffLinePay', 'order', atBank2, 1, undefined, false],
  ['OffLinePay', 'refund', atBank2, 2, undefined, false],
])('bank and credential: %s %s %j', (route, kind, given, bankType, choices, bySms) =>
  expect(payment(route, kind, given).terms).toMatchObject({bankType, choices, bySms}),
)

// An undefined toast means that the payment may be sent. A sum of 0 passes for a sign-up, while a
// missing, empty or typed '0.00' sum does not. With several things lacking, the first check
// speaks: the voucher comes before the password. Five digits are refused, whereas the default six
// pass.
test.each<[PayRoute, PayKind | undefined, Given, string | undefined]>([
  ['OnLinePay', undefined, {info: {paymentAmount: undefined}}, '请输入支付金额'],
  ['AllPay', 'purchaseFee', {info: {paymentAmount: undefined}}, '请输入支付金额'],
  ['AllPay', 'signUp', {info: {paymentAmount: ''}}, '请输入支付金额'],
  ['OnLinePay', 'refund', {...under(4), amount: ''}, '请输入支付金额'],
  ['OffLinePay', 'order', {...under(4), amount: '0.00'}, '请输入支付金额'],
  ['AllPay', 'signUp', {info: {paymentAmount: 0}}, undefined],
  ['OffLinePay', 'order', {password: '1'}, '请上传凭证'],
  ['OffLinePay', 'order', {password: '1', voucher: 'v'}, '请输入正确的密码'],
  ['OnLinePay', 'order', {password: '12345', bankType: 2}, '请输入正确的密码'],
  ['OnLinePay', 'breachBond', {...atBank2, password: ''}, '请输入验证码'],
  ['AllPay', 'advance', {password: ''}, undefined],
  ['AllPay', 'advance', {...atBank2, offline: true, voucher: 'v'}, undefined],
])('checks: %s %s %j', (route, kind, given, toast) => expect(payment(route, kind, given).toast).toBe(toast))

describe('bodies', () => {
  const line = (detailAmount: number | string, payClassType: number, bankType = 1) => ({
    bankType,
    detailAmount,
    payClassType,
  })
  const names = {username: 'u', projectName: 'p'}
  // The full body of an ordinary order on terms 2. Each case below lists only its differences, and
  // one set to undefined means the field must be absent, since `toEqual` treats the two alike.
  const general = {
    ...names,
    mergeFlag: 1,
    bizCode: 'B1',
    contractNo: 'C1',
    payServiceType: 9,
    currentPayAmount: 1000,
    paymentAmount: 1000,
    password: '135790',
    bankType: 1,
    payDetailList: [line(900, 1), line(100, 2)],
  }
  // Kinds with a single sum send 70 as both amounts and as their one line of class 5.
  const oneLine = {currentPayAmount: 70, paymentAmount: 70, payDetailList: [line(70, 5)]}
  // Two different values show which parameter is sent: a pound fee takes its contract number from
  // `conNo`, a first fee uses `conCode` for both the contract and the business code.
  const params = {conNo: 'N', conCode: 'K'}

  // biome-ignore format: one case a line
  test.each<[PayRoute, PayKind, Given, object]>([
    ['OnLinePay', 'order', {}, {}],
    ['OnLinePay', 'signUp', under(4), {}],
    ['OnLinePay', 'feeStatement', {info: {bondDetail: undefined, paymentType: 3}}, {payDetailList: [line(100, 2)]}],
    ['AllPay', 'order', {bankType: 2}, {bankType: 2, verifyCode: '', payDetailList: [line(900, 1, 2), line(100, 2, 2)]}],
    ['AllPay', 'order', {...under(5), amount: '8', offline: true, voucher: 'v'}, {mergeFlag: 0, currentPayAmount: '8', isOnline: '2', onlinePayUrl: 'v', payDetailList: [line(900, 3), line(100, 2)]}],
    ['AllPay', 'order', {voucher: 'v'}, {}],
    ['AllPay', 'advance', {...under(5), amount: '8'}, {currentPayAmount: '8', paymentAmount: '8', payDetailList: [line('8', 5)]}],
    ['AllPay', 'purchaseFee', {}, {payDetailList: [line(100, 2)], username: undefined, projectName: undefined}],
    ['OnLinePay', 'breachBond', {}, {...oneLine, contractNo: undefined}],
    ['OnLinePay', 'poundFee', {params}, {...oneLine, contractNo: 'N'}],
    ['OnLinePay', 'firstFee', {params}, {...oneLine, contractNo: 'K', bizCode: 'K'}],
  ])('a first payment: %s %s %j', (route, kind, given, differences) =>
    expect(payment(route, kind, given).body).toEqual({...general, ...differences}),
  )

  // Later payments name the password `payPassword` and identify the order by the codes of the
  // earlier instalments.
  const later = {...names, majorOrderCode: 'M', trdOrderCode: 'T', payPassword: '135790'}

  // With no amount typed, the whole remaining 600 is sent, as a string and without detail lines.
  test('a later instalment', () =>
    expect(payment('OnLinePay', 'order', {...under(4), instalments: started}).body).toEqual({
      ...later,
      currentPayAmount: '600',
      isOnline: '1',
      onlinePayUrl: '',
      bankType: 1,
    }))

  // `toEqual` tells 1 from '1', so this pins the type each page sends as well as the value.
  test('each page announces an advance in its own form', () => {
    const routes = ['OnLinePay', 'OffLinePay', 'AllPay'] as const
    expect(routes.map(route => payment(route, 'advance').notice.isOnline)).toEqual([1, 2, '1'])
  })

  // The first payment of a bill sends the total of 1000 although its single line says 900. Its
  // `billNo` goes out as `bizCode`.
  test('a bill', () => {
    const goods = {...names, paymentAmount: 900, payClassType: 4, billNo: 'B1', contractNo: 'C1', payServiceType: 9}
    const first: BillPayInfo = {paymentAgainFlag: false, paymentTotalAmount: 1000, settlePaymentFirstDTO: goods}
    // Only the flag and the second record turn the same bill into a later payment.
    const rest = (unpaid: number): BillPayInfo => ({
      ...first,
      paymentAgainFlag: true,
      settlePaymentAgainDTO: {...started, ...names, total: 1000, unpaid},
    })
    const bodyOf = (bill: BillPayInfo) => payment('OnLineBillPay', 'bill', billItem(bill)).body
    expect(bodyOf(first)).toEqual({...general, currentPayAmount: '1000', isOnline: 1, payDetailList: [line(900, 4)]})
    // Unlike an order's later instalment, a bill sends its sum and `isOnline` as numbers and adds
    // `mergeFlag`.
    expect(bodyOf(rest(600))).toEqual({...later, currentPayAmount: 600, isOnline: 1, mergeFlag: 0})
  })
})

// Code 160001 keeps the page open for any kind. With undefined, standing for other refusals, the
// route and the kind decide: `OnLinePay` stays for a breach bond but not for an order.
test.each<[PayRoute, PayKind, errorCode: number | undefined, stays: boolean]>([
  ['OnLinePay', 'order', 160001, true],
  ['OnLinePay', 'order', undefined, false],
  ['OnLinePay', 'breachBond', undefined, true],
  ['OffLinePay', 'refund', 160001, true],
  ['OffLinePay', 'refund', undefined, false],
  ['OffLinePay', 'advance', undefined, true],
  ['AllPay', 'signUp', 160001, true],
  ['AllPay', 'order', undefined, false],
  ['AllPay', 'purchaseFee', undefined, true],
])('a refusal on %s of %s with %s keeps the page: %s', (route, kind, code, stays) =>
  expect(staysAfter(code, route, kind)).toBe(stays),
)

/**
 * `toMatchObject` compares only the fields a case names, so each row pins just what matters to it.
 * The auction id 7 becomes the way back unless the opener gave its own `backRouteParams`, as the
 * row with 9 shows. A breach bond of type 2 leads to the seller's record.
 */
const page = (obj: object) => ({name: 'PayResult', params: {obj}})

// biome-ignore format: one case a line
test.each<[PayRoute, PayKind, Given, object]>([
  ['AllPay', 'order', {params: {trdOrderId: 4, payer: 2}}, {name: 'PayResultNew', params: {id: 4, payer: 2}}],
  ['AllPay', 'signUp', {params: {enterInfo}}, {name: 'AuctionCenterDetails', params: {id: 7, souce: 'pay'}, aboveHome: true}],
  ['AllPay', 'signUp', {params: {enterInfo}, info: {marketAucStatus: 1}}, {name: 'SuperMarketAucDetail'}],
  ['OnLinePay', 'signUp', {params: {enterInfo, backRouteName: 'LimitDetails'}}, page({backRouteName: 'LimitDetails', backRouteParams: {id: 7}})],
  ['OnLinePay', 'signUp', {params: {enterInfo, backRouteName: 'LimitDetails', backRouteParams: {id: 9}}}, page({backRouteParams: {id: 9}})],
  ['OnLinePay', 'order', {}, page({successRightText: '查看支付记录', backRouteName: 'OrderManagement'})],
  ['OffLinePay', 'order', {}, page({successRightText: '中查看支付记录', backBtn: '前往订单管理'})],
  ['OnLinePay', 'breachBond', {params: {type: 2, id: 3}}, page({backRouteName: 'SaleBreachDetail', backRouteParams: {id: 3}})],
  ['OnLinePay', 'feeStatement', {}, page({routeName: 'ServiceFeeSettlement', backRouteName: 'ServiceFeeSettlement'})],
])('the result of %s %s %j', (route, kind, given, result) => expect(payment(route, kind, given).result).toMatchObject(result))
