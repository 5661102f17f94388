import {expect, test} from 'vitest'
import {statusesByStage, type TrdOrder} from '@/Service/records/order'
import {applicable} from '@/Utils/checks'
import {contractTerms, deliveryTerms} from './orderTerms'
import {follow} from './pinch'
import {amountLines, cancellation, cancelWarning, cardOffers, countsDown, detailOffers, kindTag} from './rules'

const order = ({status = 1, ...more}: Partial<TrdOrder>) =>
  ({
    trdOrderId: 7,
    status,
    newStatus: statusesByStage.findIndex(statuses => statuses.includes(status)) + 1,
    ...{bizType: 1, marketOrderStatus: 2, paymentType: 2, deliveryType: 1, assetAucStatus: 2},
    ...more,
  }) as TrdOrder

const allBut = (withheld: string) => (code: string) => code !== withheld

// biome-ignore format: a table
test.each([
  ['buy', {status: 2}, '', '支付', '取消订单 立即支付'],
  ['buy', {status: 1}, 'buy:purchaseOnShelfManage:getPurchase', '支付', '立即支付'],
  ['buy', {status: 1}, 'buy:orderManager:payTrdOrder', '', '取消订单'],
  ['buy', {status: 8, bizType: 5}, '', '', ''],
  ['buy', {status: 4}, '', '', ''],
  ['buy', {status: 5}, '', '', '查看合同'],
  ['buy', {status: 6}, '', '', ''],
  ['buy', {status: 6, breachId: 3}, '', '查看违约', ''],
  ['sale', {status: 1}, '', '', ''],
  ['sale', {status: 8, bizType: 5, sellerPayBankType: 2}, '', '支付 取消订单', '取消订单 立即支付'],
  ['sale', {status: 8, bizType: 5}, 'sale:orderManager:cancelTrdOrder', '支付', '立即支付'],
  ['sale', {status: 3, sellerPayBankType: 1}, '', '', '去入金'],
  ['sale', {status: 3, sellerPayBankType: 2}, '', '', '补缴保证金'],
  ['sale', {status: 3, sellerPayBankType: 2}, 'sale:orderManager:czcbPayComf', '', ''],
  ['sale', {status: 4}, '', '确认收款', '确认收款'],
  ['sale', {status: 4}, 'sale:orderManager:orderConfirmPay', '', ''],
  ['sale', {status: 5}, 'sale:contractManager:getConDetailById', '', ''],
  ['sale', {status: 6, breachId: 3}, 'sale:violation:sellDetail', '', ''],
] as const)('the buttons of %s for %o without "%s"', (side, given, withheld, onCard, inDetail) => {
  const texts = [cardOffers, detailOffers].map(offers => offers(side, order(given), allBut(withheld)).map(({text}) => text).join(' '))
  expect(texts).toEqual([onCard, inDetail])
})

test.each([
  ['buy', {bizType: 2, paymentType: 2}, 0, '，您的保证金将'],
  ['buy', {bizType: 2, paymentType: 3}, 0, '，您在报名时支付的预付款将'],
  ['buy', {bizType: 5}, 8, '请您确认'],
  ['buy', {bizType: 5}, 9, '已达上限10次'],
  ['sale', {bizType: 5}, 9, '请您确认'],
] as const)('%s cancels %o after %i cancellations', (side, given, cancelled, warning) => {
  expect(cancelWarning(side, order(given), cancelled)).toContain(warning)
})

test.each([
  ['buy', {}, '货款合计 保证金 服务费'],
  ['buy', {bizType: 2, paymentType: 4}, '货款合计 补缴保证金 服务费'],
  ['buy', {paymentType: 4, marketOrderStatus: 1}, '货款合计 预付金额'],
  ['sale', {bizType: 2}, '保证金 合计'],
  ['sale', {sellerServiceFeePrice: 35}, '保证金 服务费 合计'],
] as const)('the amounts of %s for %o', (side, given, labels) => {
  expect(amountLines(side, order(given)).map(({label}) => label)).toEqual(labels.split(' '))
})

test.each([
  [{}, '配送方式 发票方式 保证金抵货款 卖方服务费由买方承担 交收截止日', '买方保证金方式 买方服务费 备注'],
  [{assetAucStatus: 1}, '买方保证金方式 买方服务费', '配送方式 保证金抵货款 卖方服务费由买方承担'],
  [{marketOrderStatus: 1, buyerDepositType: 2}, '买方服务费 买方保证金方式', '卖方服务费由买方承担'],
  [{deliveryType: 2}, '付款截止日', '发票方式 交收截止日 验票截止日'],
])('the terms of %o', (given, shown, hidden) => {
  const full = order({inspectGoodsRatio: 80, ...given})
  const terms = applicable([...deliveryTerms(full), ...contractTerms(full, () => {})])
  const labels = terms.map(({label}) => label)
  expect([...shown.split(' '), ...hidden.split(' ')].filter(label => labels.includes(label))).toEqual(shown.split(' '))
  expect(terms.some(({value}) => value?.includes('验货后付'))).toBe(!('deliveryType' in given))
})

test.each([
  [{status: 6, cancelReason: '超时未支付'}, '超时未支付'],
  [{status: 6, cancelReason: '买方取消', payStatementInFlows: [{amount: 1}]}, '买方取消；线上已付款项已退回原账户'],
  [{status: 6, payStatementInFlows: [{amount: 1, picUrl4Offline: 'a'}]}, '线下已付款项由卖方退还'],
  [{status: 6, breachId: 3, payStatementInFlows: [{amount: 1}]}, '已付款项按违约处理结果结算'],
  [{status: 1, cancelReason: '超时未支付'}, ''],
])('the cancellation of %o', (given, text) => expect(cancellation(order(given as Partial<TrdOrder>))).toBe(text))

test('only an order with time left to pay counts down, and an unknown kind is tagged as a listing', () => {
  const given = [{payMillis: 5}, {payMillis: 0}, {payMillis: -5}, {}, {status: 4, payMillis: 5}]
  expect(given.map(order).map(countsDown)).toEqual([true, false, false, false, false])
  expect(kindTag(order({marketOrderStatus: 1, bizType: 5}))).toEqual(kindTag(order({})))
})

test.each([
  [200, 2],
  [900, 2.5],
  [10, 0.5],
])('a pinch from 100 to %i points scales a voucher by %d', (apart, scale) => {
  const fingers = (width: number) => [-width / 2, width / 2].map(pageX => ({pageX, pageY: 0}))
  const zoom = follow({scale: 1, x: 0, y: 0}, fingers(100), fingers(apart), {width: 300, height: 200})
  expect(zoom).toEqual({scale, x: 0, y: 0})
})
