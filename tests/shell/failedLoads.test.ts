import type {AnyEndpoint} from '@/Service/endpoint'
import {Auction} from '@/Service/endpoints/Auction'
import {Contact} from '@/Service/endpoints/Contact'
import {CZBank} from '@/Service/endpoints/CZBank'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Order} from '@/Service/endpoints/Order'
import {Pay} from '@/Service/endpoints/Pay'
import {dropNext, emptyNext, failNext} from '../../LocalPlatform/core/faults'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {ent} from '../../LocalPlatform/members/seed'
import {orders} from '../../LocalPlatform/trade/store'
import {expect, test} from '../support/test'
import {visits} from '../support/visits/all'

test('a list and a detail tell failed from empty, and load again', async ({app}) => {
  const order = orders.findLast(({buyer}) => buyer === ent.buyer)!
  await app.start('buyer')
  for (const [endpoint, open] of [
    [Order.getTrdOrderList, () => app.open('OrderManagement')],
    [Order.getTrdOrderDetail, () => app.open('BuyOrderDetail', {id: order.trdOrderId})],
  ] as const) {
    failNext(endpoint)
    await open()
    await app.sees('加载失败')
    await app.seesNo('暂无数据')
    await app.tap('重新加载')
    await app.sees(/订单编号/)
    await app.seesNo('加载失败')

    await app.open('Footer', {index: 0})
    emptyNext(endpoint)
    await open()
    await app.sees('暂无数据')
    await app.seesNo('重新加载')
    await app.open('Footer', {index: 0})
  }
})

// The requests beside a screen's own record, without which it would tell an untruth or save one.
const musts: [keyof typeof visits, AnyEndpoint, notShown: string][] = [
  ['WithdrawalApplication', Pay.findTraderInfo, '出金'],
  ['WithdrawalApplication', Pay.bankBindList, '出金'],
  ['BuyContractDelivery', Contact.getEnterpriseContactList, '买方联系人'],
  ['CertificationType', MemberInfo.queryQualificationInfo, '待提交'],
  ['MCertificationHome', MemberInfo.applyMarket, '申请入市'],
  ['ApplyJurisdictionApplySale', MemberInfo.findFaceCheckMan, '提交'],
  ['ApplyFinancingList', CZBank.findList, '立即申请'],
  ['SignUp', Auction.getAuctionDetailBuyer, '确认并支付'],
  ['AssetSignUp', Auction.getAuctionDetailBuyer, '确认报名申请'],
  ['TradingDetails', GoodsInStock.getGoodsInstDetail, '立即购买'],
]

for (const [route, line, notShown] of musts) {
  test(`${route} fails with ${line.path}, and loads again`, async ({app}) => {
    const visit = visits[route]
    await app.start(visit.as)
    await app.settle()
    failNext(line)
    await app.open(route, visit.params?.() as never)
    await app.sees('加载失败')
    await app.seesNo(notShown)
    await app.tap('重新加载')
    await app.settle()
    await app.seesNo('加载失败')
  })
}

test('what is only shown may be missing, but is not taken for absent', async ({app}) => {
  await app.start('buyer')
  failNext(Pay.findUserOutBankInfo, '未找到收款账户')
  await app.open('WithdrawalApplication', {whichBank: '1'})
  await app.sees('提款金额(元)')
  await app.tap('返回')
  dropNext(Pay.findUserOutBankInfo)
  await app.open('WithdrawalApplication', {whichBank: '1'})
  await app.sees('加载失败')
  await app.tap('重新加载')
  await app.sees('提款金额(元)')

  failNext(MemberInfo.queryQualificationRemoveInfo)
  await app.open('MCertificationHome')
  await app.sees('申请入市', '解除认证')
})

test('sums that could not be read anew are not agreed to', async ({app}) => {
  await app.start('buyer')
  await app.open('SubmitOrder', {instId: inst.heavy, count: 10})
  await expect(app.button('提交订单')).toBeEnabled()
  await app.open('ChooseAddress')
  await app.settle()
  failNext(GoodsInStock.countPrice)
  await app.tap('返回')
  await app.sees('重新加载')
  await expect(app.button('提交订单')).toBeDisabled()
  await app.tap('重新加载')
  await expect(app.button('提交订单')).toBeEnabled()
})

test('a payment stays open when its sum was lost on the way, and closes when it is refused', async ({app}) => {
  const {trdOrderId} = orders.findLast(({buyer}) => buyer === ent.buyer)!
  await app.start('buyer')
  dropNext(Pay.payTrdOrder)
  await app.open('AllPay', {trdOrderId})
  await app.sees('加载失败')
  failNext(Pay.payTrdOrder, '订单已取消')
  await app.tap('重新加载')
  await app.isOn('Footer')
})
