import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {afterLeaving, type Invoice, invoiceChecks, invoiceFor, ticketRequest} from './invoiceRules'
import {alipayReport, forWeChat, ordered, purchaseChecks, weChatReport} from './purchaseRules'

test.each([
  [false, '', '请阅读并同意《服务协议》后支付'],
  [true, '123', '邀请码输入有误'],
  [true, '12345', '邀请码输入有误'],
  [true, '12a4', '邀请码输入有误'],
  [true, '0000', undefined],
  [true, '', undefined],
])('agreed %s with the code "%s": %s', (agreed, invitationCode, toast) => {
  expect(firstFailure(purchaseChecks({method: 'alipay', agreed, invitationCode}))).toBe(toast)
})

test('only the third entry renews, and WeChat Pay gets whole fen without the end date', () => {
  const plan = {id: 1, memberInfoCode: 'A', memberType: 1, status: 1, memberPayPrice: 19.9, endDate: '2027-01-01'}
  expect([1, 2, 3, '3', undefined].map(entry => ordered(plan, entry).payBizType)).toEqual([1, 1, 2, 2, 1])
  expect(forWeChat(ordered(plan))).toEqual({...plan, memberPayPrice: 1990, endDate: undefined, payBizType: 1})
})

test.each([
  [
    {resultStatus: '9000', result: '{"alipay_trade_app_pay_response":{"out_trade_no":"HY1","timestamp":"t"}}'},
    {order: {code: 'HY1', time: 't'}},
  ],
  [{resultStatus: '9000', result: 'no JSON'}, {}],
  [{resultStatus: '9000', result: '{}'}, {}],
  [{}, {}],
  [
    {resultStatus: '4000', memo: '余额不足'},
    {isFailure: true, reason: '余额不足'},
  ],
])('Alipay answers %j', (result, report) => {
  expect(alipayReport(result)).toEqual(report)
})

test('WeChat Pay tells a cancellation from a failure, and its time is made readable', () => {
  const timeOf = (timestamp: string) => weChatReport(0, {timestamp} as never).order?.time
  expect(timeOf(String(new Date(2026, 2, 5, 9, 30).getTime() / 1000))).toBe('2026-03-05 09:30:00')
  expect(timeOf('2026-03-05')).toBe('2026-03-05')
  expect([-2, -1].map(code => weChatReport(code, {timestamp: ''} as never).reason)).toEqual([
    '取消支付',
    '支付失败，请重试',
  ])
})

test.each([
  ['companyName', ' 恒泰（唐山） 钢铁(集团) ', {text: '恒泰（唐山）钢铁(集团)'}],
  ['companyName', '恒泰&钢铁', {text: '', toast: '发票抬头禁止输入特殊字符'}],
  ['taxpayerIdentificationNumber', '1'.repeat(14), {text: '', toast: '纳税人识别号输入有误'}],
  ['taxpayerIdentificationNumber', '1'.repeat(15), {text: '1'.repeat(15)}],
  ['registeredTel', '022-23456789', {text: '022-23456789'}],
  ['registeredTel', '23456789', {text: '', toast: '联系电话输入有误'}],
  ['accountNumber', '62-22', {text: '', toast: '开户行卡号禁止输入特殊字符'}],
  ['bankName', '  ', {text: ''}],
  ['detailAddr', 'A & B', {text: 'A&B'}],
] as const)('leaving %s with "%s"', (entry, typed, after) => {
  expect(afterLeaving(entry, typed)).toEqual(after)
})

const person = {
  ...invoiceFor(false),
  companyName: '王建国',
  registeredTel: '13800000001',
  region: '天津市',
  detailAddr: '1号',
}
const company = {...person, invoiceTitle: 2, taxpayerIdentificationNumber: '91130200MA07K3X21B'}
const special = {...company, invoiceTitleType: 2, registeredAddr: '唐山', bankName: '平安银行', accountNumber: '6222'}

test.each<[Invoice, string?, object?]>([
  [person],
  [special],
  [invoiceFor(true), '发票抬头不得为空'],
  [{...person, registeredTel: '138'}, '联系电话输入有误', {registeredTel: ''}],
  [{...company, registeredTel: '138'}, '联系电话输入有误'],
  [{...company, taxpayerIdentificationNumber: '', region: ''}, '纳税人识别号不得为空'],
  [{...company, region: '', detailAddr: ''}, '收票地址不得为空'],
  [{...company, detailAddr: 'A&B', bankName: '$'}],
  [{...special, accountNumber: '', region: ''}, '开户行卡号不得为空'],
  [{...special, detailAddr: 'A&B'}, '详细地址禁止输入特殊字符'],
])('invoice %#', (invoice, ...failure) => {
  const [, toast, emptied] = invoiceChecks(invoice).find(([fails]) => fails) ?? []
  expect([toast, emptied].filter(Boolean)).toEqual(failure)
})

test.each([
  ['河北省唐山市路北区建设路1号', '河北省唐山市', '路北区建设路1号'],
  ['河北省 沧州市 黄骅市纬三路5号', '河北省 沧州市 黄骅市', '纬三路5号'],
  ['建设路1号', '', '建设路1号'],
])('a failed invoice to %s is asked for again as it was', (mailedAddr, region, detailAddr) => {
  const asked = ticketRequest({...person, invoiceTitle: 1, invoiceTitleType: 2}, 'HY1', 1980)
  const again = invoiceFor(false, {...asked, mailedAddr, ticketStatus: 3})
  expect(again).toMatchObject({companyName: '王建国', invoiceTitle: 1, invoiceTitleType: 2, region, detailAddr})
  expect(ticketRequest(again, 'HY1', 1980).mailedAddr).toBe(mailedAddr)
  const {mailedAddr: _, ...sentByMail} = asked
  expect(invoiceFor(false, {...sentByMail, ticketStatus: 3})).toMatchObject({region: '', detailAddr: ''})
})
