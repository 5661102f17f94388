import {Login} from '@/Service/endpoints/Login'
import {Other} from '@/Service/endpoints/Other'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {pushTargets} from '../../LocalPlatform/login/devices'
import {endPremiumIn} from '../../LocalPlatform/login/premiumReminder'
import {memberNamed} from '../../LocalPlatform/members/members'
import {cancelOrder} from '../../LocalPlatform/trade/orders'
import {con, ord} from '../../LocalPlatform/trade/seed'
import {logIn} from '../support/login'
import type {Phone} from '../support/Phone'
import {quantityField, startPlan, typeQuantities} from '../support/plans'
import {storedOrder} from '../support/stored'
import {expect, test} from '../support/test'

declare const nativeEvents: {emit: (event: string, payload: object) => void}

const emit = (app: Phone, event: string, payload: object) =>
  app.page.evaluate(([event, payload]) => nativeEvents.emit(event, payload), [event, payload] as const)

/** Android sends its parameters as JSON text, iOS as a record. */
const nativeParts = {
  Android: (app: Phone, method: string, params?: object) =>
    emit(app, 'activityHandle', {method, params: JSON.stringify(params)}),
  iOS: (app: Phone, method: string, params?: object) =>
    emit(app, 'iosNotificationListener', {method, params: params ?? null}),
}

for (const [system, ask] of Object.entries(nativeParts)) {
  test(`the native part of ${system} shows the loading pop-up and toasts`, async ({app, advance}) => {
    await app.start()
    await app.settle()
    await ask(app, 'loading', {type: '1'})
    await ask(app, 'loading', {type: 1, text: '识别中...'})
    await ask(app, 'toast', {text: ''})
    await ask(app, 'unknown', {})
    await app.sees('加载中...')
    await ask(app, 'loading')
    await app.isFree()

    await ask(app, 'loading', {type: 1, text: '识别中...'})
    await app.sees('识别中...')
    await ask(app, 'toast', {text: '识别失败'})
    await app.toast('识别失败')
    await app.isFree()

    await ask(app, 'loading', {type: 1})
    await app.sees('加载中...')
    await advance(1_000_000)
    await app.isFree()
  })
}

test('a tapped notice opens its screen; a malformed link or another address opens nothing', async ({app}) => {
  const tapNotice = (url: string) => emit(app, 'iosNotificationListener', {url})
  await app.start('buyer', {path: '/?type=2&id=88'})
  for (const link of [
    'Nowhere',
    'Logistics?billNo=1',
    'constructor',
    'BankCertification?params={Bankurl:https://other.example/}',
  ])
    await tapNotice(link)
  await app.settle()
  expect(await app.routes()).toEqual([{name: 'Footer'}])

  const logistics = (billNo: number) => `Logistics?params={billNo:${billNo}}`
  for (const link of [logistics(12), 'AboutUs', logistics(13), logistics(14)]) await tapNotice(link)
  const bills = ['12', '14'].map(billNo => ({name: 'Logistics', params: {billNo}}))
  await expect.poll(() => app.routes()).toEqual([{name: 'Footer'}, bills[0], {name: 'AboutUs'}, bills[1]])
  // By turns they don't pile up.
  for (const link of ['AboutUs', logistics(15), 'AboutUs', logistics(16)]) await tapNotice(link)
  await expect.poll(async () => (await app.topRoute())?.params).toEqual({billNo: '16'})
  expect(await app.routes()).toHaveLength(5)

  await tapNotice('Footer?params={index:4}')
  await expect(app.page.getByRole('tab', {name: '我的', selected: true})).toBeVisible()
  expect(await app.routes()).toHaveLength(1)
})

test('a plan that was begun under a notice outlasts what is opened from there', async ({app}) => {
  const conId = con.toStart
  await app.start('buyer')
  await app.open('BuyContractDetail', {conId})
  await startPlan(app, 2)
  await typeQuantities(app, 12)
  await emit(app, 'iosNotificationListener', {url: `BuyOrderDetail?params={id:${ord.unpaid}}`})
  await app.isOn('BuyOrderDetail')
  for (const route of ['BuyContractDetail', 'BuyContractDelivery'] as const) {
    await app.open(route, {conId: con.planInForce})
    await app.isOn(route)
  }
  // Nor does another notice take out the contract from which that plan was opened.
  await emit(app, 'iosNotificationListener', {url: `BuyContractDetail?params={conId:${con.withBills}}`})
  await app.isOn('BuyContractDetail')
  const opened = ['BuyContractDelivery', 'BuyContractDetail', 'BuyOrderDetail', 'BuyContractDelivery'] as const
  for (const under of opened) {
    await app.settle()
    await app.tap('返回')
    await app.isOn(under)
  }
  await expect(quantityField(app, 0)).toHaveValue('12')
})

test('a tapped notice about the record that is shown has it read anew', async ({app}) => {
  const id = ord.unpaid
  await app.start('buyer')
  await app.open('BuyOrderDetail', {id})
  await app.sees('立即支付')
  await app.settle()
  cancelOrder(storedOrder(id), '不再需要')
  await emit(app, 'iosNotificationListener', {url: `BuyOrderDetail?params={id:${id}}`})
  await app.sees('当前状态：已取消')
  await app.seesNo('立即支付')
  expect(await app.routeNames()).toEqual(['Footer', 'BuyOrderDetail'])
})

test('the phone gets the pushes of a member from the login to the logout', async ({app}) => {
  const {userId} = memberNamed('trader')
  await app.start(undefined, {stored: {registerId: 'phone-1'}})
  await app.open('LoginPage')
  await logIn(app, 'trader')
  await app.isOn('Footer')
  await expect.poll(() => pushTargets.get('phone-1')).toBe(userId)

  await app.open('Set')
  await app.tap('退出登录')
  await app.toast('已退出登录')
  expect(pushTargets.has('phone-1')).toBe(false)
  const record = {entId: userId, userName: 'trader', registerPlantType: 0, registerId: 'phone-1'}
  const calls = [...callsOf(Other.registerPushUserInfo), ...callsOf(Other.unregisterPushUserInfo)]
  expect(calls.map(call => call.body)).toEqual([record, {entId: record.entId, registerId: 'phone-1'}])
})

test('neither a refused push registration nor a slow reminder holds up the login', async ({app}) => {
  endPremiumIn('buyer', 5)
  failNext(Other.registerPushUserInfo)
  const release = hangNext(Login.getSeniorMemberRemind)
  await app.start(undefined, {stored: {registerId: 'phone-1'}})
  await app.open('LoginPage')
  await logIn(app, 'buyer')
  await app.isOn('Footer')
  release()
  await app.sees('续费提醒')
})
