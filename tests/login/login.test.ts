/*
 * Checks signing in by password and by SMS code, and what becomes of open screens when a login
 * ends. The local platform can end logins, delay answers or refuse them, while the tests compare
 * the route stack and the app's stored keys. The common thread is that a login is stored only when
 * its set-up has succeeded, and that the screen asked for before comes back for the same member
 * alone. Secrets are looked for in the log at the end of a test, when whatever it wrote is there.
 */
import {CommonAddress} from '@/Service/endpoints/CommonAddress'
import {Contact} from '@/Service/endpoints/Contact'
import {Login} from '@/Service/endpoints/Login'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {callsOf, dropNext, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {lastCaptcha} from '../../LocalPlatform/login/captcha'
import {pushTargets} from '../../LocalPlatform/login/devices'
import {endPremiumIn} from '../../LocalPlatform/login/premiumReminder'
import {listingById} from '../../LocalPlatform/lots/listings'
import {endLogins, memberNamed} from '../../LocalPlatform/members/members'
import {ownInst} from '../../LocalPlatform/postings/seed'
import {rowsOf} from '../support/lists'
import {agree, logIn, receiveCode} from '../support/login'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'
import {expectNotLogged} from './secrets'

/**
 * Starts without a member. The stored values are handed to the start, so the app finds them when
 * it comes up.
 */
async function openLogin(app: Phone, stored?: Record<string, unknown>) {
  await app.start(undefined, {stored})
  await app.open('LoginPage')
}

/**
 * A login counts as complete when home is the only route left and the member is in storage. The
 * bind is needed because poll calls the function on its own, without the object it belongs to.
 */
async function isSignedIn(app: Phone, username: string) {
  await app.toast('登录成功')
  await expect.poll(app.routes.bind(app)).toEqual([{name: 'Footer'}])
  expect(await app.stored('userInfo')).toMatchObject({username})
}

test('a member signs in with a password, lands on the home tab and stays signed in', async ({app}) => {
  endPremiumIn('buyer', 5)
  await openLogin(app, {registerId: 'phone-1'})
  await app.type('请输入密码', 'Duou2026')
  await app.tap('立即登录')
  await app.toast('请输入用户名')
  await app.type('请输入账号', 'buyer')
  // The password typed before the account is gone by now, so this attempt asks for it again.
  await app.tap('立即登录')
  await app.toast('请输入密码')
  await app.type('请输入密码', 'Duou2026')
  await app.tap('立即登录')
  await app.toast('请先勾选协议')
  // Three incomplete attempts so far, and none of them may have reached the platform.
  expect(callsOf(Login.login)).toEqual([])

  await agree(app)
  await app.field('请输入密码').press('Enter')
  await isSignedIn(app, 'buyer')
  await expect(app.page.getByRole('tab', {name: '首页', selected: true})).toBeVisible()
  expect(callsOf(Login.login).map(call => call.body)).toEqual([
    {userName: 'buyer', userPassword: 'Duou2026', loginSource: 333, verCode: ''},
  ])
  expect(await app.stored('routers')).toContain('buy:orderManager')
  // The identifier put into storage at the start is now tied to this member as a push target.
  expect(pushTargets.get('phone-1')).toBe(memberNamed('buyer').userId)
  // An end 5 days away lies within seven, so both flags are set.
  await expect.poll(() => app.stored('memberEndTime')).toMatchObject({isRemind: true, isSevenDays: true})

  await app.page.reload()
  await expect(app.page.getByRole('tab', {name: '首页'})).toBeVisible()
  await app.open('ResetLoginPassword')
  await app.sees('buyer')
  expectNotLogged(app, ['Duou2026'])
})

test('three wrong passwords bring the captcha, without which even the right one fails', async ({app}) => {
  await openLogin(app)
  for (const attempt of [1, 2, 3]) {
    // Looked at before each attempt: after one or two failures the field must still be missing,
    // and it comes only with the third.
    await expect(app.field('请输入验证码')).toHaveCount(0)
    await logIn(app, 'buyer', 'Wrong123')
    await expect.poll(() => callsOf(Login.login).length).toBe(attempt)
    await app.isFree()
    await app.toast('用户名或密码错误')
  }
  const picture = app.button('换一张验证码').locator('img')
  // The natural width is known only once an image has been decoded, so an empty or broken picture
  // fails here.
  await expect(picture).toHaveJSProperty('naturalWidth', 200)

  await app.type('请输入验证码', 'abcd')
  await logIn(app, 'buyer')
  await app.toast('验证码错误')
  await app.settle()
  await app.tap('换一张验证码')
  // The three pictures are the one after the third failure, the one after the wrong captcha, and
  // the one asked for by hand. A new picture leaves the typed text alone.
  await expect.poll(() => callsOf(Login.captcha).length).toBe(3)
  await expect(app.field('请输入验证码')).toHaveValue('abcd')

  await app.type('请输入验证码', lastCaptcha())
  await app.tap('立即登录')
  await isSignedIn(app, 'buyer')
  expectNotLogged(app, ['Wrong123', 'abcd'])
})

test('the SMS button checks the number, counts once the code is sent, and the code signs in', async ({
  app,
  advance,
}) => {
  await openLogin(app)
  await app.tap('手机号登录')
  // The rows are an empty number, ten digits, eleven digits that do not start with 1, and a
  // well-formed number without an account.
  const refused = [
    ['', '手机号不得为空'],
    ['1380000000', '请输入正确的手机号码'],
    ['23800000002', '请输入正确的手机号'],
    ['13999999999', '该手机号尚未注册'],
  ] as const
  for (const [phone, toast] of refused) {
    await app.type('请输入手机号', phone)
    await app.tap('获取验证码')
    await app.toast(toast)
  }

  await app.type('请输入手机号', '13800000002')
  // The twelfth digit must not get in, otherwise the request for a code that follows would fail on
  // the number.
  await app.type('请输入手机号', '138000000021')
  const outdated = await receiveCode(app, '13800000002')
  await app.toast('验证码已发送，请注意查收')
  await app.tap(/^\d+s$/)
  await app.toast('请勿重复点击')
  // The countdown starts at 60, so after 40 seconds at most 20 remain. Another 21 make 61, and the
  // button offers 重新发送.
  await advance(40_000)
  await app.sees(/^(20|1?\d)s$/)
  await advance(21_000)
  const code = await receiveCode(app, '13800000002', '重新发送')

  await agree(app)
  // Sending a second code makes the first one worthless.
  await app.type('请输入短信验证码', outdated)
  await app.tap('立即登录')
  await app.toast('验证码错误或已失效')
  await app.type('请输入短信验证码', code)
  await app.tap('立即登录')
  await isSignedIn(app, 'seller')
})

test('a phone with two accounts chooses one', async ({app}) => {
  await openLogin(app)
  await app.tap('手机号登录')
  await app.type('请输入手机号', '13800000007')
  const code = await receiveCode(app, '13800000007')
  await app.type('请输入短信验证码', code)
  await agree(app)
  await app.tap('立即登录')
  await app.sees('选择账户', 'huaxin', 'ruifeng', /^上次登录时间：\d{4}-/)
  await expect(app.popup.getByLabel('高级会员')).toHaveCount(1)
  await app.tap('关闭')
  // Closing the choice must leave no half-finished login behind. The accounts are then offered
  // again without a new code.
  expect(await app.stored('loginInfo')).toBeNull()

  await app.tap('立即登录')
  await app.tap('ruifeng')
  await isSignedIn(app, 'ruifeng')
  expectNotLogged(app, [code, callsOf(Login.smsCodeAccountLogin)[0]!.body.checkToken])
})

test('a lost connection or a failed set-up keeps the form and stores no login', async ({app}) => {
  await openLogin(app)
  dropNext(Login.login)
  await logIn(app, 'buyer')
  await app.toast(/网络连接失败/)
  await app.isFree()
  await expect(app.field('请输入账号')).toHaveValue('buyer')
  await expect(app.field('请输入密码')).toHaveValue('Duou2026')

  // Both requests belong to the set-up after an accepted password. The number in each message
  // keeps the toast of the first round from satisfying the second.
  for (const [index, endpoint] of [Contact.getUserDetail, Login.getMenuList].entries()) {
    failNext(endpoint, `故障${index}`)
    await app.tap('立即登录')
    await app.toast(`故障${index}`)
    await expect.poll(() => app.stored('loginInfo')).toBeNull()
    expect(await app.stored('userInfo')).toBeNull()
    await app.isOn('LoginPage')
  }

  const release = hangNext(Login.login)
  // While the first request hangs, the second Enter must not send another one.
  await app.field('请输入密码').press('Enter')
  await app.sees('登录中...')
  await app.field('请输入密码').press('Enter')
  release()
  await isSignedIn(app, 'buyer')
  // The dropped login, the two with a failed set-up and the one that hung make four.
  expect(callsOf(Login.login)).toHaveLength(4)
})

test('a token that the platform has ended gives one toast, and the stored login is gone', async ({app, advance}) => {
  await app.start('buyer')
  await app.open('ResetPayPassword')
  await app.settle()
  endLogins('buyer')
  // Holds back the first request, so that the one made by MessageList is refused before it and
  // gives the toast.
  const release = hangNext(Login.changePayPwd)
  for (const label of ['旧密码', '新密码', '确认新密码']) await app.type(label, '135790')
  await app.tap('保存密码')
  await expect.poll(() => callsOf(Login.changePayPwd).length).toBe(1)
  await app.open('MessageList')
  await app.toast('登录已失效，请重新登录')
  await app.isOn('LoginPage')
  for (const key of ['loginInfo', 'userInfo', 'newMenuList']) await expect.poll(() => app.stored(key)).toBeNull()

  // The second refusal of the same token arrives late, and says nothing.
  await advance(2000)
  // Released only after the first toast has had time to go, so any alert found below would be a
  // new one.
  release()
  await app.settle()
  expect(await app.page.getByRole('alert').count()).toBe(0)

  await app.tap('返回')
  // The screens of the ended login are not kept under the login page when the member turns back.
  await expect.poll(app.routes.bind(app)).toEqual([{name: 'Footer'}])
})

test('what was opened before the login is there after it', async ({app}) => {
  await app.start()
  await app.open('PremiumUserPay', {type: 2})
  await app.toast('请先登录')
  await logIn(app, 'buyer')
  // A premium member whose renewal is not due has nothing to pay.
  await expect.poll(app.routes.bind(app)).toEqual([{name: 'Footer'}])
  await app.settle()

  endLogins('buyer')
  await app.open('Introduction')
  await app.toast('登录已失效，请重新登录')
  await logIn(app, 'buyer')
  // Once it is there, it stays as it is.
  await app.type('主营产品', '废钢')
  await app.open('AboutUs')
  await app.tap('返回')
  await expect(app.field('主营产品')).toHaveValue('废钢')
  await app.settle()
  // The refused request and the one after the login. Coming back from AboutUs must not read again,
  // as that could overwrite the typed text.
  expect(callsOf(MemberInfo.selectUsrIntroduceInfo)).toHaveLength(2)
})

test('a list that is read only once is read after the login, if it was refused before', async ({app}) => {
  await app.start('seller')
  // Lets the requests of the start finish while the login still holds; otherwise one of them could
  // be refused instead of the list's.
  await app.settle()
  endLogins('seller')
  await app.open('ListingResult', {instCode: listingById(ownInst.ended).instCode})
  await logIn(app, 'seller')
  await app.isOn('ListingResult')
  await expect(rowsOf(app).first()).toBeVisible()
})

test('a guest who signs in is offered the membership', async ({app}) => {
  await app.start()
  await app.open('PremiumUserPay', {type: 2})
  await logIn(app, 'ordinary')
  await app.sees('实付金额', '立即支付')
  expect(callsOf(PremiumUser.queryMemberInfoList)).toHaveLength(1)
})

test('the agreements open from the login screen', async ({app}) => {
  await openLogin(app)
  await app.tap('用户协议')
  await app.sees('1.接受。', '14.司法管辖。')
  await app.tap('返回')
  await app.tap('隐私政策')
  await app.sees('隐私协议')
  await expect(app.page.locator('iframe')).toHaveAttribute('src', /\/h5\/#\/policy\/privacy$/)
})

for (const [username, returnsTo] of [
  ['buyer', 'AddAddress'],
  ['trader', 'Footer'],
] as const) {
  // The same form is left by a refused save and then met by two different members. Only the one
  // who filled it in may find it again with its text; another member lands on home.
  test(`a login that ends over a form: ${username} comes back to ${returnsTo}`, async ({app}) => {
    await app.start('buyer')
    await app.open('AddressWithPerson')
    await app.open('AddAddress')
    await app.type('详细地址', '纬三路5号')
    await app.tap('常用地址')
    for (const name of ['河北省', '沧州市', '黄骅市']) await app.tap(name)
    // Refuses this one request as an ended login would, while the login on the platform itself is
    // left alone.
    failNext(CommonAddress.insertUsualAddress, '登录已失效', {resCode: 401, errorCode: 40102})
    await app.tap('保存')
    await app.isOn('LoginPage')
    await logIn(app, username)
    await app.isOn(returnsTo)
    if (returnsTo === 'AddAddress') await expect(app.field('详细地址')).toHaveValue('纬三路5号')
  })
}

test('a login page that is slow to come still knows whose screens wait under it', async ({app}) => {
  // A gate that holds back the code of the login page until the test opens it. The route must be
  // in place before the start, or the page could already be loaded.
  const arrival = Promise.withResolvers<void>()
  await app.page.route(/\/LoginPage-/, route => arrival.promise.then(() => route.continue()))
  await app.start('buyer')
  endLogins('buyer')
  for (const route of ['AccountList', 'DetailsRecord'] as const) {
    await app.open(route)
    await app.isOn('LoginPage')
  }
  arrival.resolve()
  // Another member signs in than the one whose two screens were refused, so neither of them may
  // come back.
  await logIn(app, 'seller')
  await app.isOn('Footer')
})
