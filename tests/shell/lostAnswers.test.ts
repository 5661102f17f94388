import type {RouteName} from '@/routes'
import type {AnyEndpoint} from '@/Service/endpoint'
import {Anon} from '@/Service/endpoints/Anon'
import {Auction} from '@/Service/endpoints/Auction'
import {Bill} from '@/Service/endpoints/Bill'
import {Contract} from '@/Service/endpoints/Contract'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Letter} from '@/Service/endpoints/Letter'
import {Order} from '@/Service/endpoints/Order'
import {Pay} from '@/Service/endpoints/Pay'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {OrderStatus} from '@/Service/records/order'
import {callsOf, emptyNext, failNext, hangNext, loseNext} from '../../LocalPlatform/core/faults'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {inst, pur} from '../../LocalPlatform/lots/seed/spot'
import {negotiations} from '../../LocalPlatform/negotiations/negotiations'
import {bil, con} from '../../LocalPlatform/trade/seed'
import {agreePlan, deliver, sendTruck} from '../../LocalPlatform/trade/steps'
import {billsOf, invoicesOf, orders} from '../../LocalPlatform/trade/store'
import {startOnTab} from '../delivery/steps'
import {owe, partPaid, ref} from '../pay/owed'
import {leaveSheet, openAuction} from '../signUp/steps'
import {typePayPassword} from '../support/confirmations'
import {driver, fillLoad, openBillEditor} from '../support/delivery'
import {logIn} from '../support/login'
import {fillRegistration, username} from '../support/newcomer'
import type {Phone} from '../support/Phone'
import {payByPassword, sendPayment} from '../support/paying'
import {storedContract} from '../support/stored'
import {expect, test} from '../support/test'

declare const nativeEvents: {emit: (event: string, payload: object) => void}

type Case = {
  deed: string
  endpoint: AnyEndpoint
  button: string
  /** Leads to the filled form. */
  prepare: (app: Phone) => Promise<void>
  made: () => unknown[]
  /** What "先去核实" opens. */
  list?: RouteName
  /** Leads back to the filled form when its sheet has made way for the records under it. */
  reopen?: (app: Phone) => Promise<void>
}

const cases: Case[] = [
  {
    deed: '下单',
    endpoint: GoodsInStock.saveTrdOrder,
    button: '提交订单',
    async prepare(app) {
      await app.start('buyer')
      await app.open('TradingDetails', {id: inst.heavy})
      await app.tap('立即购买')
      await app.sees('¥17,500.00')
      await app.tap('确定')
      await app.isOn('SubmitOrder')
      await app.settle()
    },
    made: () => orders,
    list: 'OrderManagement',
  },
  {
    deed: '下单',
    endpoint: PurBuying.saveTrdOrder,
    button: '提交订单',
    async prepare(app) {
      await app.start('seller')
      await app.open('SubmitOrder', {isPur: true, purId: pur.fixed, count: 50, treatAddr: '唐山 料场'})
      await app.settle()
    },
    made: () => orders,
    list: 'SaleOrderManagement',
  },
  {
    deed: '创建提单',
    endpoint: Contract.addOrUpdateRestSettleBill,
    button: '提交',
    async prepare(app) {
      await startOnTab(app, con.planInForce)
      await openBillEditor(app)
      await fillLoad(app, {count: '3', plate: '津A88888', driver})
    },
    made: () => billsOf(storedContract(con.planInForce)),
    reopen: app => app.tap('继续填写'),
  },
  {
    deed: '开票',
    endpoint: Contract.saveSettInsTicket,
    button: '开票',
    async prepare(app) {
      deliver(sendTruck(agreePlan(storedContract(con.toStart)), 30))
      await app.start('seller')
      await app.open('SaleContractDetail', {conId: con.toStart})
      await app.tap('发票')
      await app.type('请输入本次开票金额', '100')
    },
    made: () => invoicesOf(storedContract(con.toStart)),
  },
  {
    deed: '洽谈',
    endpoint: GoodsInStock.sendGoodsInstComm,
    button: '发送洽谈',
    async prepare(app) {
      await app.start('buyer')
      await app.open('TradingDetails', {id: inst.delivered})
      await app.tap('商家洽谈')
      await app.type('洽谈单价', '68000')
      await app.tap('请选择省市区')
      await app.tap(/兴业道66号/)
    },
    made: () => negotiations,
    list: 'BuyNegotiation',
  },
]

for (const {deed, endpoint, button, prepare, made, list, reopen} of cases) {
  test(`${list ?? deed}: after a lost answer the next try asks, until the member wants a second one`, async ({app}) => {
    await prepare(app)
    const before = made().length
    loseNext(endpoint)
    await app.tap(button)
    await app.toast(/网络连接失败/)
    expect(made()).toHaveLength(before + 1)

    await app.tap(button)
    await app.sees(`上次${deed}可能已成功`)
    await app.tap('先去核实')
    if (reopen) await reopen(app)
    await app.isFree()
    expect(callsOf(endpoint)).toHaveLength(1)
    if (list) {
      await app.isOn(list)
      // Its arrow takes the place of another while it is still being fetched, and a tap between the two is lost.
      await app.settle()
      await app.tap('返回')
    }

    // A refusal is an answer: the try after it is not asked about.
    failNext(endpoint)
    await app.tap(button)
    await app.tap(`仍要${deed}`)
    await app.toast('系统繁忙')
    await app.tap(button)
    await expect.poll(() => callsOf(endpoint)).toHaveLength(3)
  })
}

/** Loses the answer to the tap on `button`, taps again, and goes to see whether the first was carried out. */
async function verifyAfter(app: Phone, endpoint: AnyEndpoint, button: string) {
  loseNext(endpoint)
  await app.tap(button)
  await app.toast(/网络连接失败/)
  await app.isFree()
  await app.tap(button)
  await app.tap('先去核实')
  expect(callsOf(endpoint)).toHaveLength(1)
}

async function order(app: Phone, instId: number) {
  await app.open('TradingDetails', {id: instId})
  await app.tap('立即购买')
  await app.tap('确定')
  await app.isOn('SubmitOrder')
  await app.settle()
  await app.tap('提交订单')
}

test('"先去核实" leads to the lot after a sign-up, and to the record under a sheet', async ({app}) => {
  await openAuction(app, 'ruifeng', auc.toSignUp)
  await app.tap('立即报名')
  await leaveSheet(app)
  await verifyAfter(app, Auction.aucSign, '确认并支付')
  await app.isOn('AuctionCenterDetails')
  expect(await app.routeNames()).not.toContain('SignUp')

  await app.open('AskBuyDetails', {instId: pur.priceRange})
  await app.sees('立即供货')
  await app.settle()
  await app.tap('立即供货')
  await app.type('供货量', '30')
  await app.type('出价', '2800')
  await app.sees('¥84,000.00')
  await verifyAfter(app, PurBuying.saveTrdOrder, '确定')
  await app.isOn('AskBuyDetails')
  await expect(app.field('供货量')).toHaveCount(0)
})

test('who registers once more after a lost answer hears that the account may exist, and is led to the login', async ({
  app,
}) => {
  loseNext(Anon.register)
  await fillRegistration(app, '安庆市再生资源有限公司')
  await app.tap('完成注册')
  await app.toast(/网络连接失败/)
  await app.tap('完成注册')
  await app.sees('上次注册可能已成功')
  await app.tap('先去核实')
  await logIn(app, username)
  await app.isOn('Footer')
})

test('what was on its way when the app was closed is asked about, also after a logout, and nothing else is', async ({
  app,
}) => {
  const [heavy] = cases
  await heavy!.prepare(app)
  const before = orders.length
  hangNext(heavy!.endpoint)
  await app.tap('提交订单')
  await expect.poll(() => orders).toHaveLength(before + 1)
  await app.page.reload()

  await app.open('Set')
  await app.tap('退出登录')
  await app.toast('已退出登录')
  await app.open('LoginPage')
  await logIn(app, 'buyer')
  await app.isOn('Footer')
  await order(app, inst.delivered)
  await app.isOn('AllPay')
  await order(app, inst.heavy)
  await app.sees('上次下单可能已成功', /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d的下单未收到结果/)
  expect(orders).toHaveLength(before + 2)
})

test('what only decides makes way after a lost answer: the record under it has moved on', async ({app}) => {
  await app.start('seller')
  await app.open('SaleBillDetail', {id: bil.cancelAsked})
  await app.tap('处理')
  loseNext(Bill.sellerCancelSetBill)
  await app.tap('同意')
  await app.seesNo('收到取消提单申请，等待确认中', '同意')
  await app.sees('已取消')

  const order = orders.find(({status}) => status === OrderStatus.awaitingReceipt)!
  await app.open('Confirm', {id: order.trdOrderId})
  await app.settle()
  loseNext(Order.confirmPay)
  await app.button('确认收款').click()
  await app.isOn('SaleBillDetail')
})

test('a lost "提交" says nothing about that of another line', async ({app}) => {
  async function sendFeedback() {
    await app.open('FeedBack')
    await app.type('请输入您的反馈意见，最多不超过500字', '列表加载慢')
    await app.type('联系方式', '13800000002')
    await app.tap('提交反馈')
  }
  await app.start('seller')
  loseNext(Anon.feedbackSave)
  await sendFeedback()
  await app.toast(/网络连接失败/)

  await app.open('SaleBillDetail', {id: bil.toShip})
  await app.type('实际发货量', '8')
  await app.tap('发货')
  await app.sees('待验货')
  await sendFeedback()
  await app.sees('上次提交可能已成功')
})

for (const [fault, disturb] of [
  ['a lost answer', () => loseNext(Pay.paymentAgain)],
  ['polls without an answer', () => Array.from({length: 6}, () => emptyNext(Pay.findCurrentPAResult))],
] as const) {
  test(`a part-payment is not repeated unasked after ${fault}, even from a new page`, async ({app, advance}) => {
    const {payments} = partPaid('order')
    await app.start('buyer')
    await app.open('AllPay', {trdOrderId: ref})
    await app.type('请输入支付金额', '100')
    await typePayPassword(app)
    disturb()
    await sendPayment(app, advance)
    await app.isOn('BuyOrderDetail')
    expect(payments).toHaveLength(2)

    await app.open('Footer', {index: 0})
    await app.open('AllPay', {trdOrderId: ref})
    await payByPassword(app, advance, {amount: '100'})
    await app.sees('上次支付可能已成功')
    await app.tap('先去核实')
    await app.isOn('AccountList')
    expect(payments).toHaveLength(2)

    await app.open('Footer', {index: 0})
    await app.open('AllPay', {trdOrderId: ref})
    await payByPassword(app, advance, {inDoubt: true})
    expect(payments).toHaveLength(3)
  })
}

test('a payment that was on its way when the app was closed is asked about, and that of another item is not', async ({
  app,
  advance,
}) => {
  const {payments} = partPaid('order')
  owe('poundFee', {charge: 60})
  await app.start('buyer')
  await app.open('AllPay', {trdOrderId: ref})
  await app.type('请输入支付金额', '100')
  await typePayPassword(app)
  hangNext(Pay.paymentAgain)
  await app.button('支付').last().click()
  await expect.poll(() => payments).toHaveLength(2)
  await app.page.reload()
  await app.open('OnLinePay', {payPageType: 5, billId: ref})
  await payByPassword(app, advance)
  await app.isOn('PayResult')
  await app.open('AllPay', {trdOrderId: ref})
  await payByPassword(app, advance, {amount: '100'})
  await app.sees('上次支付可能已成功')
  expect(payments).toHaveLength(2)
})

test('neither an unrelated failure nor the native part closes "支付中..."', async ({app}) => {
  owe('poundFee', {charge: 60})
  const failure = Promise.withResolvers<void>()
  await app.page.route(`**/${Letter.getMessageCountNum.path}*`, route => failure.promise.then(() => route.abort()))
  await app.start('buyer')
  await app.open('OnLinePay', {payPageType: 5, billId: ref})
  await typePayPassword(app)
  const answer = hangNext(Pay.payment)
  await app.button('支付').last().click()
  const paying = app.page.getByRole('status', {name: '支付中...'})
  await expect(paying).toBeVisible()

  failure.resolve()
  await app.toast(/网络连接失败/)
  await app.page.evaluate(() => nativeEvents.emit('activityHandle', {method: 'loading'}))
  await expect(paying).toBeVisible()
  answer()
  await app.isFree()
})
