import {Order} from '@/Service/endpoints/Order'
import {PaymentType} from '@/Service/records/lot'
import {OrderStatus} from '@/Service/records/order'
import {PurchaseStatus} from '@/Service/records/purchase'
import {formatNum} from '@/Utils/format'
import {endAuctionIn, rivalBids} from '../../LocalPlatform/auctions/rivals'
import {clock, minute} from '../../LocalPlatform/core/clock'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {lettersOf} from '../../LocalPlatform/letters/letters'
import {closingTime} from '../../LocalPlatform/lots/auctionCourse'
import {addAuction} from '../../LocalPlatform/lots/auctions'
import {listingById} from '../../LocalPlatform/lots/listings'
import {addPurchase} from '../../LocalPlatform/lots/purchases'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {pay} from '../../LocalPlatform/money/payables'
import {duesOf, listingDeal, purchaseDeal} from '../../LocalPlatform/trade/deals'
import {cancelOrder, orderOfAuction, orderPayableOf, placeOrder} from '../../LocalPlatform/trade/orders'
import {ord} from '../../LocalPlatform/trade/seed'
import {contractOf, orders, type StoredOrder} from '../../LocalPlatform/trade/store'
import {rowsOf, scrollThrough, search} from '../support/lists'
import {
  confirmOfflinePayment,
  confirmVouchers,
  openOrder,
  openOrderList,
  orderCard,
  showOrderTab,
} from '../support/orders'
import type {Phone} from '../support/Phone'
import {payByPassword, payOffline} from '../support/paying'
import {storedOrder} from '../support/stored'
import {expect, test} from '../support/test'

const bought = () => placeOrder(listingDeal(listingById(inst.amountAdvance), ent.buyer, 10))

/** Even under a pop-up, and without waiting for a button that has gone by now. */
const tapAgain = (app: Phone, text: string) =>
  app.text(text).evaluateAll(shown => shown.at(-1)?.dispatchEvent(new MouseEvent('click', {bubbles: true})))

function won() {
  const {aucId} = addAuction({
    goodsName: '重废',
    unitPrice: 3200,
    paymentType: PaymentType.ratioAdvance,
    buyerDeposit: 20,
  })
  clock.settle()
  rivalBids(aucId, undefined, ent.buyer)
  endAuctionIn(aucId, -closingTime)
  clock.settle()
  return orderOfAuction(aucId)!
}

// Only an advance can be paid offline.
const deals: [string, () => StoredOrder][] = [
  ['a lot bought', bought],
  ['an auction won', won],
]

for (const [name, deal] of deals) {
  test(`${name} and paid offline is a contract once the seller has confirmed`, async ({app, anotherPhone, advance}) => {
    const order = deal()
    const paid = formatNum(duesOf(order).buy.total)
    await app.start('buyer')
    await openOrderList(app, 'buy', '待买方支付')
    await app.button('支付', orderCard(app, order)).click()
    await payOffline(app, advance)
    await app.tap(/^订单详情 \dS$/)
    await app.sees('待卖方确认', `订单编号:${order.trdOrderCode}`, `买方线下支付了${paid}元`)
    expect(await app.routeNames()).toEqual(['Footer', 'OrderManagement', 'BuyOrderDetail'])
    await app.tap('查看凭证')
    await app.isOn('CertificateImages')
    expect(lettersOf(ent.seller)[0]?.phoneUrl).toBe(`SaleOrderDetail?params={id:${order.trdOrderId}}`)

    const seller = await anotherPhone('seller')
    await confirmOfflinePayment(seller, advance, order)
    await seller.isOn('SaleOrderManagement')
    await seller.isFree()
    await expect(orderCard(seller, order)).toHaveCount(0)

    const contractNumber = `合同编号:${contractOf(order).conCode}`
    await seller.open('SaleContractList')
    await seller.sees(contractNumber)
    await app.tap('返回')
    await app.sees('已生成合同', '实付金额：')
    await app.tap('查看合同')
    await app.isOn('BuyContractDetail')
    await app.open('BuyContractList')
    await app.sees(contractNumber)
  })
}

test('the list counts, pages, searches and filters', async ({app}) => {
  const own = orders.filter(order => order.seller === ent.seller)
  const lastAsked = () => callsOf(Order.getGoodsInstOrderList).at(-1)?.body
  await app.start('seller')
  await openOrderList(app, 'sale')
  await app.sees(`全部${own.length}`)
  await scrollThrough(app)
  expect(callsOf(Order.getGoodsInstOrderList)).toHaveLength(Math.ceil(own.length / 10))

  await showOrderTab(app, '待卖方支付')
  await expect.poll(lastAsked).toMatchObject({statusList: [3, 8], publishLocation: '', paymentDateEnd: ''})
  await app.tap('筛选')
  await app.tap('采购')
  await app.type('交易员账号', 'seller')
  await app.tap('确定')
  await expect(rowsOf(app)).toHaveText([new RegExp(storedOrder(ord.awaitingSupplier).trdOrderCode)])
  await search(app, '请输入品名', '没有这种货')
  await app.sees('暂无数据')
  await app.tap('筛选')
  await app.tap('重置')
  await expect(orderCard(app, storedOrder(ord.awaitingSellerMargin))).toBeVisible()
  expect(lastAsked()).toMatchObject({statusList: [3, 8], username: '', goodsName: ''})
})

test('a tab at the edge of the bar comes into view when it is chosen, and brings the next', async ({app}) => {
  await app.start('buyer')
  await openOrderList(app, 'buy')
  await expect(app.tab(/^已生成合同\d/)).not.toBeInViewport()
  await app.tab(/^待卖方确认/).dispatchEvent('click')
  await expect(app.tab(/^待卖方确认/)).toBeInViewport({ratio: 1})
  await expect(app.tab(/^已生成合同/)).toBeInViewport()
})

test("a supplier's card shows its own due, and its payment ends on its order", async ({app, advance}) => {
  const order = storedOrder(ord.awaitingSupplier)
  order.buyerFeeRatio = 2
  await app.start('seller')
  await openOrderList(app, 'sale', '待卖方支付')
  await expect(orderCard(app, order)).toContainText(`应付金额：¥${formatNum(duesOf(order).sale.total)}`)
  await app.button('支付', orderCard(app, order)).click()
  await payByPassword(app, advance)
  await app.tap(/^订单详情 \dS$/)
  await app.sees('待买方支付', `订单编号:${order.trdOrderCode}`, '交易员：seller')
  expect(await app.routeNames()).toEqual(['Footer', 'SaleOrderManagement', 'SaleOrderDetail'])
})

test("the online pay page's result leads to the order list", async ({app, advance}) => {
  const order = bought()
  await app.start('buyer')
  await app.open('OnLinePay', {trdOrderId: order.trdOrderId})
  await payByPassword(app, advance)
  await app.tap('前往订单管理')
  await expect(orderCard(app, order)).toContainText('已生成合同实付金额：')
})

test('a refused cancellation keeps its question, and a slow one is sent once', async ({app}) => {
  const order = storedOrder(ord.awaitingSupplier)
  await app.start('seller')
  await openOrderList(app, 'sale', '待卖方支付')
  await app.button('取消订单', orderCard(app, order)).click()
  failNext(Order.cancelTrdOrderSell)
  await app.tap('继续取消')
  await app.toast('系统繁忙')

  const release = hangNext(Order.cancelTrdOrderSell)
  await app.tap('继续取消')
  await tapAgain(app, '继续取消')
  release()
  await app.toast('取消成功')
  await showOrderTab(app, '已取消')
  await expect(orderCard(app, order)).toContainText('已取消卖方取消订单')
  expect(callsOf(Order.cancelTrdOrderSell)).toHaveLength(2)
  expect(lettersOf(ent.buyer)[0]?.title).toBe('【订单取消】')
})

test('the tenth cancellation under a purchase request warns, and takes it off the shelf', async ({app}) => {
  const purchase = addPurchase({goodsName: '重废', instPrice: 3000, instCount: 100})
  const supplied = () => placeOrder(purchaseDeal(purchase, ent.seller, 20))
  for (let count = 0; count < 9; count++) cancelOrder(supplied(), '买方取消订单')
  const order = supplied()
  pay(orderPayableOf(order, 'sale')!)
  await app.start('buyer')
  await openOrderList(app, 'buy')
  await openOrder(app, order)
  await app.tap('取消订单')
  await app.sees(/已达上限10次/)
  await app.tap('继续取消')
  await app.sees('当前状态：已取消')
  expect(purchase.status).toBe(PurchaseStatus.withdrawn)
})

test('list and detail follow an order that lapses', async ({app, anotherPhone, advance}) => {
  const order = bought()
  order.payBy = clock.now() + 10 * minute
  await app.start('buyer')
  await app.open('BuyOrderDetail', {id: order.trdOrderId})
  await app.sees('待买方支付', '剩余', '立即支付')
  const seller = await anotherPhone('seller')
  await openOrderList(seller, 'sale')
  await expect(orderCard(seller, order).getByRole('timer')).toBeVisible()
  await advance(11 * minute)
  await app.sees('当前状态：已取消')
  await app.seesNo('立即支付')
  await expect(orderCard(seller, order)).toContainText('已取消超时未支付')
})

test('vouchers are confirmed only once loaded, only with the right, and only once', async ({
  app,
  anotherPhone,
  advance,
}) => {
  const id = ord.awaitingReceipt
  await app.start('seller')
  const release = hangNext(Order.getSellerDetail)
  await app.open('SignConfirmBox', {id})
  await expect(app.page.getByLabel('正在加载')).toBeVisible()
  await app.seesNo('买方线下支付金额')
  await expect(app.button('确认收款')).toHaveCount(0)
  release()
  await app.sees('买方线下支付金额', '不计入资金账户', `${formatNum(duesOf(storedOrder(id)).buy.total)}元`)
  await app.button('确认收款').click()
  await app.toast('确认成功')
  await tapAgain(app, '确认收款')
  await advance(3500)
  await app.isOn('Footer')
  expect(callsOf(Order.confirmPay)).toHaveLength(1)

  memberNamed('seller').withheld = ['sale:orderManager:orderConfirmPay']
  const clerk = await anotherPhone('seller')
  await clerk.open('Confirm', {id})
  await clerk.tap('支付凭证')
  await clerk.tap('大图1')
  await expect(clerk.button('确认收款')).toHaveCount(0)
})

test('a receipt that a colleague has confirmed is not offered again', async ({app, anotherPhone, advance}) => {
  const id = ord.awaitingReceipt
  await app.start('seller')
  await app.open('Confirm', {id})
  const colleague = await anotherPhone('seller')
  await colleague.open('Confirm', {id})
  await confirmVouchers(colleague, advance)
  await app.awayDuring(() => advance(6 * minute))
  await app.sees('买方线下支付金额')
  await expect(app.button('确认收款')).toHaveCount(0)
})

test("the seller's detail leads to the vouchers, and shows the contract afterwards", async ({app, advance}) => {
  await app.start('seller')
  await app.open('SaleOrderDetail', {id: ord.awaitingReceipt})
  await app.tap('确认收款')
  await confirmVouchers(app, advance)
  await app.sees('已生成合同', '查看合同')
})

test('without vouchers the receipt is confirmed in a pop-up, once', async ({app, advance}) => {
  const order = storedOrder(ord.awaitingSellerMargin)
  order.status = OrderStatus.awaitingReceipt
  await app.start('seller')
  await app.open('SaleOrderDetail', {id: order.trdOrderId})
  await app.tap('确认收款')
  await app.tap('继续确认')
  await app.toast('确认成功')
  await tapAgain(app, '确认收款')
  await advance(3500)
  await app.sees('待卖方支付')
  await app.seesNo('您确定要确认收款？')
  expect(callsOf(Order.confirmPay)).toHaveLength(1)
})

test('a seller at 稠州银行 tops its margin up', async ({app, advance}) => {
  await app.start('seller')
  await app.open('SaleOrderDetail', {id: ord.awaitingSellerMargin})
  failNext(Order.czcbPayComf, '账户余额不足')
  await app.tap('补缴保证金')
  await app.toast('账户余额不足，补缴保证金失败请联系客服')
  await app.tap('补缴保证金')
  await app.settle()
  await advance(5000)
  await app.toast('补缴保证金成功')
  await app.sees('已生成合同')
})

test("another enterprise's order can be neither listed nor read", async ({app}) => {
  await app.start('rival')
  await openOrderList(app, 'buy')
  await app.sees('暂无数据')
  await app.open('BuyOrderDetail', {id: ord.unpaid})
  await app.toast('订单不存在')
})
