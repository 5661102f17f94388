// What only happens on a phone.
import {setTimeout as pause} from 'node:timers/promises'
import {GoodsInStock} from '@/Service/endpoints/GoodsInStock'
import {Home} from '@/Service/endpoints/Home'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {documentUrl} from '../../LocalPlatform/files/documents'
import {limited} from '../../LocalPlatform/limitedSales/seed'
import {pushTargets} from '../../LocalPlatform/login/devices'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {memberNamed} from '../../LocalPlatform/members/members'
import {premiumOrders, settlePremiumOrder} from '../../LocalPlatform/premium/membership'
import {publishRelease} from '../../LocalPlatform/settings/releases'
import {con} from '../../LocalPlatform/trade/seed'
import type {HeadlessPhone} from './HeadlessPhone'
import {isInput, placeOf} from './native/views'
import {expect, test} from './test'

async function sharePoster(phone: HeadlessPhone, way = '分享给好友') {
  await phone.open('TradingDetails', {id: inst.heavy})
  await phone.tap('分享')
  await phone.tap(way)
}

test('without the WeChat module, the poster and the sealed letter go to the share sheet', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  await sharePoster(phone)
  await phone.open('WordWebView', {url: documentUrl('交易规则'), isMyBid: 1, isConfirm: 2})
  await phone.tap('分享')

  const shared = phone.native.handedOver.map(([what, uri]) => [what, decodeURI(String(uri))])
  expect(shared).toEqual(['渡鸥网.jpg', '网络竞价成功确认书.pdf'].map(name => ['share', `file:///cache/${name}`]))
  expect(callsOf(Home.weChatupload)).toEqual([])
})

async function savePicture(phone: HeadlessPhone) {
  await phone.open('TradingDetails', {id: inst.heavy})
  await phone.tap('描述图片1')
  const picture = phone.find('大图1')
  phone.native.renderer.touch(picture, 'Start')
  await phone.settle()
  phone.native.renderer.touch(picture, 'End')
  await phone.tap('保存图片')
  expect(phone.texts()).toContain('保存成功')
}

test('a picture is saved into the album of the app, without the right to read all others', async ({launch}) => {
  const phone = await launch()
  await savePicture(phone)
  expect(phone.native.handedOver).toContainEqual(['savePicture', '渡鸥网', [expect.stringMatching(/^file:/)]])
})

test('an iPhone that shows the app only chosen photos saves a picture among the others', async ({launch}) => {
  test.skip(test.info().project.name === 'android', 'Android needs no right to see them')
  const phone = await launch({limitsPhotos: true})
  await savePicture(phone)
  expect(phone.native.handedOver).toContainEqual(['savePicture', expect.stringMatching(/^file:/), undefined])
})

test("a link in somebody's document opens in the browser, one of a signing page in its place", async ({launch}) => {
  const isIphone = test.info().project.name === 'ios'
  const loads: boolean[] = []
  const RNCWebViewModule = {shouldStartLoadWithLockIdentifier: (loaded: boolean) => loads.push(loaded)}
  const phone = await launch({username: 'buyer', modules: {RNCWebViewModule}})
  const url = 'https://elsewhere.example/login'
  for (const allUrl of [false, true]) {
    await phone.open('WordWebView', {url: 'https://files.example/a.docx', allUrl})
    const frame = phone.views().findLast(({name}) => name === 'RNCWebView')!
    expect(frame.node!.props.hasOnOpenWindowEvent).toBe(!allUrl)
    if (!allUrl) phone.native.renderer.emit(frame, 'topOpenWindow', {targetUrl: url})
    if (!isIphone) continue
    for (const navigationType of ['other', 'click'])
      phone.native.renderer.emit(frame, 'topShouldStartLoadWithRequest', {url, navigationType, isTopFrame: true})
  }
  expect(loads).toEqual(isIphone ? [true, false, true, true] : [])
  expect(phone.native.handedOver).toEqual(Array(isIphone ? 2 : 1).fill(['openURL', url]))
})

test('while the app is not in front, balances and a shown password are hidden', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  const goTo = (app_state: string) => phone.receive('appStateDidChange', {app_state})
  const passwordIsHidden = () => phone.views().findLast(isInput)!.node!.props.secureTextEntry

  await phone.open('Footer', {index: 4})
  const masked = phone.texts()
  await phone.tap('查看金额')
  phone.native.renderer.emit(phone.views().findLast(isInput)!, 'topChange', {text: '135790', eventCount: 1})
  await goTo('inactive')
  expect(phone.texts()).toEqual(masked)
  await goTo('active')
  expect(phone.texts()).not.toEqual(masked)

  await phone.open('LoginPage')
  await phone.tap('显示密码')
  expect(passwordIsHidden()).toBe(false)
  await goTo('inactive')
  expect(passwordIsHidden()).toBe(true)
  await goTo('active')
  expect(passwordIsHidden()).toBe(false)
})

test('a logout leaves no file of the member, and nothing of it was ever logged', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  await phone.open('WordWebView', {url: documentUrl('交易规则'), isMyBid: 1, isConfirm: 2})
  await phone.tap('分享')
  const {files} = phone.native.network
  expect(files.size).toBeGreaterThan(0)

  await phone.open('Set')
  await phone.tap('退出登录')
  expect(phone.texts()).toContain('已退出登录')
  expect(files.size).toBe(0)
  expect(phone.native.handedOver).toContainEqual(['clearPictures'])
  expect(phone.systemLog.join()).not.toMatch(/https?:/)
})

test('a screen reader hears what appears: a screen, a step, a pop-up, a toast, and why one waits', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  const {said} = phone.native
  await phone.open('ForgetPayPasswordFirst')
  expect(said.splice(0)).toEqual(['找回支付密码', '第1步，共3步：提交资料'])
  await phone.open('AddressWithPerson')
  expect(said.splice(0)).toEqual(['常用设置'])
  await phone.tap('删除')
  expect(said.splice(0)).toEqual(['确定要删除该地址？', expect.stringMatching(/.+\n删除不会影响已使用数据$/)])
  await phone.tap('继续删除')
  expect(said.splice(0)).toContain('删除成功')
  await phone.receive('iosNotificationListener', {method: 'loading', params: {type: 1, text: '支付中...'}})
  expect(said).toEqual(['支付中...'])
})

test('an update leaves the member signed in, and a new installation nobody', async ({launch}) => {
  for (const reinstalled of [false, true]) {
    const phone = await launch({username: 'buyer', reinstalled})
    await phone.open('Footer', {index: 4})
    expect(phone.texts().includes('登录/注册')).toBe(reinstalled)
  }
})

test('with the module, a poster is uploaded under its own name, and only for an installed WeChat', async ({launch}) => {
  let installed = false
  const scenes: number[] = []
  const WeChatModule = {
    isWXAppInstalled: async () => installed,
    async shareImage({scene}: {scene: number}) {
      scenes.push(scene)
      phone.native.emit('SendMessageToWX.Resp', {errCode: 0})
    },
  }
  const phone = await launch({username: 'buyer', modules: {WeChatModule}})
  await sharePoster(phone)
  expect(phone.texts()).toContain('请安装微信')
  expect(callsOf(Home.weChatupload)).toEqual([])

  installed = true
  failNext(Home.weChatupload, '上传失败')
  await sharePoster(phone)
  expect(phone.texts()).toContain('上传失败')

  await sharePoster(phone)
  await sharePoster(phone, '分享到朋友圈')
  expect(phone.texts()).toContain('分享成功')
  expect(scenes).toEqual([0, 1])
  expect(new Set(callsOf(Home.weChatupload).map(({body}) => body.fileName)).size).toBe(3)
})

test('the membership is paid through the modules of the two payment apps', async ({launch}) => {
  const given: unknown[] = []
  const PayModule = {
    alipay(isSandbox: boolean, order: string, answer: (result: object) => void) {
      given.push([isSandbox, order])
      answer({resultStatus: '4000', memo: '余额不足'})
    },
  }
  let [installed, cancels] = [false, true]
  const WeChatModule = {
    isWXAppInstalled: async () => installed,
    async pay(payment: object) {
      if (cancels) throw Object.assign(new Error('cancelled'), {code: -2})
      given.push(payment)
      settlePremiumOrder(premiumOrders.at(-1)!)
      return {errCode: 0}
    },
  }
  const phone = await launch({username: 'ordinary', modules: {PayModule, WeChatModule}})
  async function payAndRead(text: string) {
    await phone.tap('立即支付')
    // The platform is asked twice, two seconds apart, before a failure is believed.
    for (let waited = 0; waited < 3000 && !phone.texts().includes(text); waited += 500) await phone.settle()
    expect(phone.texts()).toContain(text)
  }
  await phone.open('PremiumUserPay', {type: 2})
  await payAndRead('余额不足')
  expect(given).toEqual([[false, premiumOrders.at(-1)!.secret]])
  await phone.tap('确定')

  await phone.tap('微信支付')
  await payAndRead('请安装微信')
  installed = true
  await payAndRead('取消支付')
  await phone.tap('确定')
  cancels = false
  await payAndRead('支付成功')
  expect(given[1]).toMatchObject({prepayId: premiumOrders.at(-1)!.secret, package: 'Sign=WXPay', sign: 'local'})
})

test('a phone that simply connects registers for pushes', async ({launch}) => {
  const JPushModule = {getRegistrationID: (answer: (result: object) => void) => answer({registerID: 'phone-1'})}
  const phone = await launch({username: 'buyer', modules: {JPushModule}})
  await phone.receive('activityHandle', {method: 'JPush'})
  await phone.receive('ConnectEvent', {connectEnable: true})
  expect(pushTargets.get('phone-1')).toBe(memberNamed('buyer').userId)
})

for (const forceFlag of [0, 1] as const) {
  test(`${forceFlag ? 'a mandatory upgrade stays' : 'an optional upgrade closes'} once begun`, async ({launch}) => {
    test.skip(test.info().project.name === 'ios', 'iOS asks the App Store first')
    const downloadUrl = 'https://download.example/duou.apk'
    publishRelease({versionCode: 2, appVersion: '1.1.0', description: '', downloadUrl, forceFlag})
    const phone = await launch()
    await phone.tap('立刻升级')
    expect(phone.native.handedOver).toEqual([['openURL', downloadUrl]])

    await phone.receive('hardwareBackPress', {})
    await phone.receive('url', {url: 'duou://open?type=1&id=1'})
    expect(phone.texts().includes('立刻升级')).toBe(forceFlag === 1)
  })
}

test("an iPhone's swipe back is on only where the arrow simply goes back, and Android's off", async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  const isIphone = test.info().project.name === 'ios'
  const params = {conId: con.toStart}
  for (const [name, simplyBack, given] of [
    ['BuyContractDetail', true, params],
    ['BuyContractDelivery', false, params],
    ['RegisterPage', true],
    ['LoginPage', false],
  ] as const) {
    await phone.open(name, given)
    const {gestureEnabled} = phone.views().findLast(({name}) => name === 'RNSScreen')!.node!.props
    expect([name, gestureEnabled !== false]).toEqual([name, isIphone && simplyBack])
  }
})

test('on an iPhone the letters of a Chinese word may stand beyond the limit until the field is left', async ({
  launch,
}) => {
  test.skip(test.info().project.name === 'android', 'Android counts the words')
  const phone = await launch({username: 'buyer'})
  await phone.open('AddAddress')
  const field = phone.find('详细地址')
  const before = '一'.repeat(48)
  let eventCount = 0
  async function type(text: string) {
    phone.native.renderer.emit(field, 'topChange', {text, eventCount: ++eventCount})
    await phone.settle()
    expect(field.node!.props.text).toBe(text)
  }
  expect(field.node!.props.maxLength).toBeUndefined()
  await type(`${before}fei gang`)
  expect(phone.texts()).toContain('50/50')
  await type(`${before}废钢`)
  await type(`${before}废钢类型`)
  phone.native.renderer.emit(field, 'topBlur')
  await phone.settle()
  expect(field.node!.props.text).toBe(`${before}废钢`)
  expect(phone.texts()).toContain('最多50个字')
})

test('a tapped notice covers a begun form, and the way back leads to what was typed', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  const routes = () => phone.navigator.routes().map(({name}) => name)
  const values = () =>
    phone
      .views()
      .filter(isInput)
      .map(({node}) => node!.props.text)
  const params = {conId: con.toStart}
  await phone.open('BuyContractDetail', params)
  await phone.open('BuyContractDelivery', params)
  const field = phone.views().find(isInput)!
  phone.native.renderer.emit(field, 'topChange', {text: '1.5', eventCount: 1})
  await phone.settle()
  expect(values()).toContain('1.5')

  const [open, url] = [routes(), `BuyContractDetail?params={conId:${con.toStart}}`]
  await phone.receive('iosNotificationListener', {url})
  expect(routes()).toEqual([...open, 'BuyContractDetail'])
  await phone.tap('返回')
  expect(routes()).toEqual(open)
  expect(values()).toContain('1.5')
})

test('a swipe takes the touch from the button where it began, and slides the card', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  await phone.open('AddressWithPerson')
  const icon = phone.find('编辑').node!.children[0]!.view
  const {x, y} = placeOf(icon)
  const {touch} = phone.native.renderer
  touch(icon, 'Start')
  for (const way of [20, 60]) touch(icon, 'Move', {x: x - way, y})
  touch(icon, 'End', {x: x - 60, y})
  await phone.settle()
  expect(phone.navigator.routes().at(-1)?.name).toBe('AddressWithPerson')
  expect(phone.views().map(({node}) => node!.props.transform)).toContainEqual([{translateX: -160}])
})

test('a tap on a part of a price opens the card that it stands on', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  const [sign] = phone.find('¥3,300.00/吨').node!.children
  for (const phase of ['Start', 'End'] as const) phone.native.renderer.touch(sign!.view, phase)
  await phone.settle()
  expect(phone.navigator.routes().at(-1)?.name).toBe('AuctionCenterDetails')
})

test('an app whose store cannot be asked is not called the latest', async ({launch}) => {
  test.skip(test.info().project.name === 'android', 'Android asks the platform')
  const phone = await launch({username: 'buyer'})
  await phone.open('Edition')
  await phone.tap('检查更新')
  expect(phone.texts()).toContain('暂时无法检查更新，请稍后再试')
})

test('the focused field stays above the keyboard', async ({launch}) => {
  const phone = await launch({username: 'buyer'})
  await phone.open('AddAddress')
  const fields = phone.views().filter(isInput)
  const field = fields.sort((a, b) => placeOf(a).y - placeOf(b).y).at(-1)!
  const bottom = () => placeOf(field).y + field.frame.height
  const screenY = bottom() - 10

  phone.native.renderer.emit(field, 'topFocus')
  const keyboard = {endCoordinates: {screenX: 0, screenY, width: 375, height: 812 - screenY}}
  await phone.receive(test.info().project.name === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow', keyboard)
  expect(bottom()).toBeLessThan(screenY)
  expect(placeOf(field).y).toBeGreaterThan(0)
})

test('a quick finger gets as far as the confirmation of a bid, and none that is heard late makes one', async ({
  launch,
}) => {
  const phone = await launch({username: 'buyer', animated: true})
  const {touch} = phone.native.renderer
  async function tapAgain(name: string, touchedAt?: number) {
    for (const phase of ['Start', 'End'] as const) touch(phone.find(name), phase, {x: 200, y: 760}, touchedAt)
    await phone.settle()
  }

  await phone.open('AuctionCenterDetails', {id: auc.bidding})
  for (let taps = 0; taps < 6 && !phone.texts().includes('确认出价'); taps++) {
    await tapAgain('立即出价')
    await pause(250)
  }
  expect(phone.texts()).toContain('确认出价')

  await phone.open('LimitDetails', {id: limited.joined})
  await pause(600)
  const start = performance.now()
  await tapAgain('出价', start)
  expect(phone.texts()).toContain('限时抢购')
  await pause(1000)
  await tapAgain('出价', start + 300)
  expect(callsOf(GoodsInStock.goodsInstAucBid)).toEqual([])
})
