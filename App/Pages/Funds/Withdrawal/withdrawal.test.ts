/*
 * Checks the rules of a withdrawal without drawing a page: the limits on the amount, the fee, the
 * parties and card in the submitted body, and the rows that show a filed record. The cases build
 * on one small set of accounts and balances, and `application` lays over it just the fields a case
 * is about.
 */
import {expect, test} from 'vitest'
import type {UserInfo} from '@/Service/records/user'
import type {OutAmount} from '@/Service/records/withdrawal'
import {useFeedback} from '@/State/feedback'
import {applicable} from '@/Utils/checks'
import {type Application, amountChecks, cleanAmount, feeFor, outAmountOf} from './application'
import {detailRows, statusRows} from './records'

const main = {userId: 1, entId: 10, username: 'main', entName: '恒泰', usrRoleType: 1} as UserInfo
/**
 * Unlike `main`, it has a `traderRealName`, so the cases can tell whether a name came from there
 * or from `entName`.
 */
const sub = {...main, userId: 2, username: 'sub', traderRealName: '陈', usrRoleType: 2}
const trader = {entId: 3, username: 'dealer', traderRealName: '孙'}
/**
 * The chosen trader's balance is found by username, while the balance of type 1 carries none. The
 * two amounts are far apart, so a limit taken from the wrong one shows in the message.
 */
const balances = [
  {type: 2, username: 'dealer', amount: 20},
  {type: 1, amount: 100.1, isPayServerFee: 1},
]

const application = (given: Partial<Application>): Application => ({
  ...{user: main, bankType: 2, balances, traders: [], cards: [], projectName: '', price: '5'},
  ...given,
})

// The limit itself may be taken: 100.10 passes against 100.1, and one cent more fails. A trader
// without a balance entry meets no limit, so even 999 passes.
test.each<[Partial<Application>, string | undefined]>([
  [{price: ''}, '请输入数值'],
  [{price: '100.10'}, undefined],
  [{price: '100.11'}, '当前子账户最多可提取100.1元'],
  [{price: '21', trader}, '当前子账户最多可提取20元'],
  [{price: '999', trader: {username: 'unknown'}}, undefined],
])('the amount of %j', (given, toast) => {
  expect(amountChecks(application(given), new Set()).find(([fails]) => fails)?.[1]).toBe(toast)
})

test.each([
  ['10000000', '10000000', undefined],
  ['10000000.01', undefined, '每次出金申请不能大于1000万'],
  ['01', undefined, '请输入正确的数值'],
])('typing %s', (typed, taken, toast) => {
  // The toast lives in a store that the cases share; one left from an earlier case would spoil a
  // case that expects none.
  useFeedback.setState({toast: undefined})
  expect([cleanAmount(typed), useFeedback.getState().toast]).toEqual([taken, toast])
})

// The fee steps up just above 50000, from 0.25 to 5.75, and an empty amount already shows the
// lower fee. A trader is chosen in each case, yet the flag is read from the type 1 balance.
test.each([
  [1, '50000', '0.25'],
  [1, '50000.01', '5.75'],
  [1, '', '0.25'],
  [2, '60000', '0'],
  [3, '1', undefined],
])('the fee with the flag %i for "%s", whichever trader is chosen', (isPayServerFee, price, fee) => {
  expect(feeFor(application({price, trader, balances: [{type: 1, isPayServerFee}]}))).toBe(fee)
})

// The parties are listed as applicant, account id, username and account name. A main account gives
// its `userId`, 1, and not its `entId`, 10, whereas a chosen trader gives its `entId`, 3. Choosing
// a trader changes the account but leaves the applicant as it was.
test.each<[string, Partial<Application>, unknown[]]>([
  ['a main account', {}, ['恒泰', 1, 'main', '恒泰']],
  ['a chosen trader', {trader}, ['恒泰', 3, 'dealer', '孙']],
  ['a sub-account', {user: sub}, ['陈', 2, 'sub', '陈']],
  ["a clerk's trader", {user: {...sub, traderType: 6}, trader}, ['陈', 3, 'dealer', '孙']],
])('the applicant and the account of %s', (_, given, parties) => {
  const body = outAmountOf(application(given), '135790')
  expect([body.applicantAcctTraderRealname, body.trdAcctId, body.trdAcctUsername, body.trdAcctTraderRealname]).toEqual(
    parties,
  )
})

test('only an application at 稠州银行 names a card', () => {
  const card = {id: 1, primaryAccount: '6222', bankName: '工行'}
  expect(outAmountOf(application({card}), '')).toMatchObject({
    outPrimaryBankAccount: '6222',
    outPrimaryBankName: '工行',
  })
  expect(outAmountOf(application({card, bankType: 1}), '')).not.toHaveProperty('outPrimaryBankAccount')
})

// The record holds both reasons at once, so each status must pick its own: 2 takes `checkDes`, 5
// takes `primaryAcctRemark`, and 0 takes neither. Status 6 still has a row, but one without a
// value.
test.each([
  [0, ['名']],
  [2, ['名', '平台']],
  [5, ['名', '主账号']],
  [6, [undefined]],
])('status %i and its reason', (currentStatus, values) => {
  const record = {currentStatus, currentStatusName: '名', checkDes: '平台', primaryAcctRemark: '主账号'} as OutAmount
  expect(applicable(statusRows(record)).map(row => row.value)).toEqual(values)
})

test('the card is shown only with its bank and its number', () => {
  // An absent row and a row without a value both give undefined here.
  const card = (record: object) =>
    applicable(detailRows(record as OutAmount)).find(row => row.label === '银行卡号')?.value
  expect(card({outPrimaryBankName: '工行', outPrimaryBankAccount: '622212345'})).toBe('工行(尾号：2345)')
  expect(card({outPrimaryBankName: '工行'})).toBeUndefined()
})
