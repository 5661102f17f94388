import {CommonAddress} from '@/Service/endpoints/CommonAddress'
import {Contract} from '@/Service/endpoints/Contract'
import {CZBank} from '@/Service/endpoints/CZBank'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Order} from '@/Service/endpoints/Order'
import {changed} from '../../LocalPlatform/changes/seed'
import {clock} from '../../LocalPlatform/core/clock'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {con, ord} from '../../LocalPlatform/trade/seed'
import {follow} from '../auctions/steps'
import {openTab} from '../delivery/steps'
import {openBillEditor} from '../support/delivery'
import {projectCard} from '../support/financing'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

declare const nativeEvents: {emit: (event: string, payload: object) => void}

const tapNotice = (app: Phone, url: string) =>
  app.page.evaluate(url => nativeEvents.emit('iosNotificationListener', {url}), url)

/** Taps where the button lies now, whatever lies there by then. */
async function fingerOn(app: Phone, name: string) {
  const {x, y, width, height} = (await app.button(name).last().boundingBox())!
  return () => app.page.mouse.click(x + width / 2, y + height / 2)
}

async function openPurchase(app: Phone) {
  await app.open('TradingDetails', {id: inst.heavy})
  await app.tap('立即购买')
  await app.sees('货款合计')
}

async function openRepayment(app: Phone) {
  await app.open('ApplyFinancingList')
  await app.button('项目还款', projectCard(app, '铁路旧钢轨资产包')).click()
  await app.sees('30450')
}

test('a notice waits for the answer that a sheet needs, which then opens over its own contract', async ({app}) => {
  await app.start('seller')
  await app.open('SaleContractDetail', {conId: con.floating})
  await app.tap('发票')
  const answer = hangNext(Contract.getWaitInsTickets)
  await app.tap('去开票')
  await expect.poll(() => callsOf(Contract.getWaitInsTickets)).toHaveLength(1)
  await tapNotice(app, `BuyContractDetail?params={conId:${con.toStart}}`)
  await app.page.waitForTimeout(300)
  expect(await app.topRoute()).toMatchObject({name: 'SaleContractDetail', params: {conId: con.floating}})

  answer()
  await app.isOn('BuyContractDetail')
  await app.seesNo('确认开票')
  await app.tap('返回')
  await app.sees('确认开票')
})

test('a send closes the screen that sent, whatever has come on top of it', async ({app}) => {
  await app.start('buyer')
  await app.open('AddressWithPerson')
  await app.open('AddAddress')
  await app.tap('常用地址')
  for (const name of ['河北省', '沧州市', '黄骅市']) await app.tap(name)
  await app.type('详细地址', '纬三路5号')
  const answer = hangNext(CommonAddress.insertUsualAddress)
  await app.tap('保存')
  await expect.poll(() => callsOf(CommonAddress.insertUsualAddress)).toHaveLength(1)
  await tapNotice(app, 'AboutUs')
  await app.open('LoginPage')
  answer()
  await app.isOn('AboutUs')
  expect(await app.routeNames()).toEqual(['Footer', 'AddressWithPerson', 'LoginPage', 'AboutUs'])
})

test('the way back from a payment passes the order form that led to it', async ({app}) => {
  await app.start('buyer')
  await app.open('TradingDetails', {id: inst.heavy})
  await app.tap('立即购买')
  await app.tap('确定')
  await app.isOn('SubmitOrder')
  await app.settle()
  await app.tap('提交订单')
  await app.isOn('AllPay')
  expect(await app.routeNames()).toEqual(['Footer', 'TradingDetails', 'AllPay'])
  await app.tap('返回')
  await app.isOn('TradingDetails')
})

test('quick taps at one place open the question there, and do not answer it', async ({app}) => {
  await app.page.addInitScript('globalThis.withAnimations = true')
  await app.start('buyer')
  await app.open('TradingDetails', {id: inst.heavy})
  await app.settle()
  const place = (await app.button('立即购买').boundingBox())!
  const tapThere = (above = 0) => app.page.mouse.click(place.x + place.width / 2, place.y + 4 - above)
  // A busy machine would else spread the taps.
  await app.page.clock.pauseAt(clock.now() + 1000)
  await tapThere()
  await app.sees('采购量')
  // The second meets a line of text above the sheet's button.
  for (const above of [12, 0, 0]) {
    await app.page.clock.runFor(300)
    await tapThere(above)
  }
  await app.page.clock.runFor(600)
  expect((await app.topRoute())?.name).toBe('TradingDetails')
  await tapThere()
  await app.page.clock.resume()
  await app.isOn('SubmitOrder')

  // Nor do they hold back who leaves several screens, though one of them is being read anew.
  await app.open('BuyContractDetail', {conId: con.toStart})
  await app.settle()
  await app.open('AboutUs')
  await app.settle()
  const answer = hangNext(Contract.getConDetailBuyer)
  const tapArrow = await fingerOn(app, '返回')
  for (let tap = 0; tap < 2; tap++) {
    await tapArrow()
    await app.page.waitForTimeout(50)
  }
  await app.isOn('SubmitOrder')
  answer()
})

test('who taps on and on for a bid comes to its confirmation, and no further', async ({app}) => {
  await app.page.addInitScript('globalThis.withAnimations = true')
  await app.start('buyer')
  await follow(app, auc.bidding)
  await app.settle()
  const tapThere = await fingerOn(app, '立即出价')
  await app.page.clock.pauseAt(clock.now() + 1000)
  for (let round = 0; round < 2; round++) {
    for (let tap = 0; tap < 12; tap++) {
      await tapThere()
      await app.page.clock.runFor(250)
    }
    await expect(app.button('确认出价')).toBeVisible()
    // The next tap closes it, for it lies beside.
    await app.page.clock.runFor(500)
  }
  await app.page.clock.resume()
  await app.tap('确认出价')
  await app.toast('出价成功')
})

for (const [stepper, username, open, plus, sums] of [
  ['a quantity', 'buyer', openPurchase, '＋', GoodsInStock.countPrice],
  ['a repayment', 'borrower', openRepayment, '+', CZBank.getUserPayDetailInfo],
] as const) {
  test(`who taps on at the plus of ${stepper} gets on, however slowly its sums come`, async ({app}) => {
    await app.page.addInitScript('globalThis.withAnimations = true')
    await app.start(username)
    await open(app)
    await app.settle()
    const tapThere = await fingerOn(app, plus)
    const asked = callsOf<unknown>(sums).length
    const answer = hangNext(sums)
    await app.page.clock.pauseAt(clock.now() + 1000)
    for (let tap = 0; tap < 6; tap++) {
      if (tap === 3) {
        answer()
        await app.isFree()
      }
      await tapThere()
      await app.page.clock.runFor(330)
    }
    await expect.poll(() => callsOf<unknown>(sums).length).toBe(asked + 2)
  })
}

test('what has only just been loaded is not accepted by who taps on', async ({app}) => {
  await app.page.addInitScript('globalThis.withAnimations = true')
  await app.start('yard')
  await app.open('SaleContractRenewal', {conId: changed.renewalAsked})
  await app.settle()
  const tapThere = await fingerOn(app, '接受')
  await app.tap('返回')
  const answer = hangNext(Contract.getContractExtensionInfo)
  await app.open('SaleContractRenewal', {conId: changed.renewalAsked})
  await app.page.clock.pauseAt(clock.now() + 1000)
  for (let tap = 0; tap < 8; tap++) {
    if (tap === 4) {
      answer()
      await app.button('接受').waitFor()
    }
    await tapThere()
    await app.page.clock.runFor(250)
  }
  expect(callsOf(Contract.confirmContractExt)).toEqual([])
})

test('who taps once more when a quiet load ends has not confirmed to be paid', async ({app}) => {
  await app.page.addInitScript('globalThis.withAnimations = true')
  await app.start('seller')
  await app.open('SaleOrderDetail', {id: ord.awaitingReceipt})
  await app.settle()
  const tapThere = await fingerOn(app, '确认收款')
  const answer = hangNext(Order.getSellerDetail)
  await tapThere()
  await app.isOn('Confirm')
  await app.page.clock.pauseAt(clock.now() + 1000)
  answer()
  await app.sees('买方线下支付金额')
  await tapThere()
  await app.page.clock.runFor(1000)
  expect(callsOf(Order.confirmPay)).toEqual([])
})

test('a number plate takes every key of a quick finger on a small phone', async ({app}) => {
  await app.page.addInitScript('globalThis.withAnimations = true')
  await app.page.setViewportSize({width: 320, height: 568})
  await app.start('buyer')
  await openTab(app, 'BuyContractDetail', con.planInForce)
  await openBillEditor(app)
  await app.tap('如：津A888888')
  await app.page.clock.pauseAt(clock.now() + 1000)
  for (const key of '冀BD12345') {
    await app.button(key).click()
    await app.page.clock.runFor(200)
  }
  await app.tap('确定')
  await app.page.clock.resume()
  await app.sees('冀BD12345')
})

test('two quick taps remove one row, and leave the next', async ({app}) => {
  await app.page.addInitScript('globalThis.withAnimations = true')
  await app.start('seller')
  await app.open('EditGroup')
  for (const count of [1, 2, 3]) {
    await app.tap('添加分组')
    await expect(app.page.getByPlaceholder('请输入')).toHaveCount(count)
  }
  await app.page.clock.pauseAt(clock.now() + 1000)
  await app.button('删除分组').first().dblclick()
  await app.page.clock.resume()
  await app.settle()
  await expect(app.page.getByPlaceholder('请输入')).toHaveCount(2)
})
