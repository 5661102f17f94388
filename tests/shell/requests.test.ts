/*
 * Checks how the app takes refusals, lost connections and odd answers from its services, and what
 * then remains of the login. Cases arm a fault for an endpoint or, through answerAll, replace the
 * platform's answers altogether, then use the app as a member would. The outcome is read from
 * notices, the route names and the stored keys. Where a late answer matters, the test first waits
 * until the held request has been sent and releases it after the state has changed.
 */
import type {Page} from '@playwright/test'
import {Anon} from '@/Service/endpoints/Anon'
import {Contact} from '@/Service/endpoints/Contact'
import {Letter} from '@/Service/endpoints/Letter'
import {Login} from '@/Service/endpoints/Login'
import {Pay} from '@/Service/endpoints/Pay'
import {SYP} from '@/Service/endpoints/SYP'
import {callsOf, dropNext, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {endLogins, memberNamed} from '../../LocalPlatform/members/members'
import {logIn} from '../support/login'
import {expect, test} from '../support/test'

const loginEnded = '登录已失效，请重新登录'

/** From now on the platform's services answer like this. */
const answerAll = (page: Page, answer: {status?: number; json?: object}) =>
  page.route(/:6688\/.*api\//, route => route.fulfill({headers: {'Access-Control-Allow-Origin': '*'}, ...answer}))

test('several refusals of one token end the login once, and nothing of the member stays', async ({app, advance}) => {
  await app.start('buyer')
  await app.tab('我的').click()
  await app.sees(memberNamed('buyer').entName)
  await app.tab('首页').click()
  await app.settle()

  // Holds back three calls that the message tab makes, so that their refusals can arrive one at a
  // time.
  const releases = [Letter.getLetterList, Letter.getMessageStatusCount].map(hangNext)
  const first = hangNext(Letter.getMessageCountNum)
  endLogins('buyer')
  await app.tab(/^消息/).click()
  // The login has ended on the platform before the tab asks. Waiting for the call makes sure a
  // request is really held when it is released below.
  await expect.poll(() => callsOf(Letter.getLetterList).length).toBe(1)
  first()
  await app.toast(loginEnded)
  await app.isOn('LoginPage')

  await app.tap('返回')
  await advance(2000)
  // The other two refusals come after the member has already left the login page. No alert is
  // showing afterwards and the stack is still just Footer, so they neither raised a notice nor
  // opened the login page again.
  for (const release of releases) release()
  await app.settle()
  expect(await app.page.getByRole('alert').count()).toBe(0)
  expect(await app.routeNames()).toEqual(['Footer'])
  await app.tab('我的').click()
  await app.sees('登录/注册')
  for (const key of ['loginInfo', 'userInfo', 'newMenuList', 'routers']) expect(await app.stored(key)).toBeNull()
})

test('a late refusal of an earlier token leaves the new login alone', async ({app}) => {
  await app.start('buyer')
  await app.settle()
  const asked = callsOf(Letter.getMessageCountNum).length
  const release = hangNext(Letter.getMessageCountNum)
  endLogins('buyer')
  await app.tab('首页').click()
  // One call more than before shows that the held request went out under the buyer's login, ahead
  // of the seller's.
  await expect.poll(() => callsOf(Letter.getMessageCountNum).length).toBe(asked + 1)

  await app.open('LoginPage')
  await logIn(app, 'seller')
  await app.isOn('Footer')
  // The refusal of the buyer's token arrives while the seller is logged in. It must not clear the
  // seller's record or change the route.
  release()
  await app.settle()
  expect(await app.routeNames()).toEqual(['Footer'])
  expect(await app.stored('userInfo')).toMatchObject({username: 'seller'})
})

test('any other 401 leads to the home tab, which loads anew for the guest', async ({app}) => {
  await app.start('buyer')
  await app.settle()
  await app.tab('资讯').click()
  // Moves away from the first tab, so that index 0 at the end is a real change.
  await expect.poll(() => app.stored('activeIndex')).toBe(1)
  await app.open('ResetPayPassword')
  await app.settle()
  const asked = () => callsOf(Anon.getAuctionCenterList).length
  // The home list was already read at the start, so the reload has to be measured against this
  // count.
  const before = asked()

  failNext(Pay.queryApprovalRecord, loginEnded, {resCode: 401, errorCode: 40101})
  await app.tap('忘记支付密码？')
  await app.toast(loginEnded)
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true')
  await expect.poll(asked).toBeGreaterThan(before)
  expect([await app.routeNames(), await app.stored('activeIndex')]).toEqual([['Footer'], 0])
  expect(await app.stored('loginInfo')).toBeNull()
})

test('a picture that does not arrive is a failure, and a silent one', async ({app}) => {
  await app.start()
  await app.open('LoginPage')
  // This refusal of the login makes the app ask for the captcha picture, whose connection is then
  // dropped.
  failNext(Login.login, '请输入验证码后登录', {errorCode: 41433})
  dropNext(Login.captcha)
  await logIn(app, 'buyer')
  await expect.poll(() => callsOf(Login.captcha).length).toBe(1)
  await app.settle()
  // The lost picture gives no network notice, and without it the field for its code stays away
  // too.
  expect(await app.text(/网络连接失败/).count()).toBe(0)
  await expect(app.field('请输入验证码')).toHaveCount(0)
  await app.isFree()
})

test('successes without data leave every tab standing, and the member who they were', async ({app}) => {
  // Has to be in place before the start, so that the first requests of the app get an empty
  // success as well.
  await answerAll(app.page, {json: {resCode: 200, resData: null}})
  await app.start('buyer')
  for (const name of ['资讯', '今日任务', '消息', '我的', '首页']) {
    await app.tab(name).click()
    await app.settle()
    await app.isFree()
    await app.seesNo(/undefined|NaN/, '页面出错了，请返回后重试')
  }
  // An answer without data must not overwrite the user record stored with the login.
  expect(await app.stored('userInfo')).toMatchObject({username: 'buyer'})
})

test('a login whose user record comes empty is no login', async ({app}) => {
  await app.start()
  await app.open('LoginPage')
  // The code 200 makes the answer pass as a success, so the app has to notice by itself that the
  // user record is missing.
  failNext(Contact.getUserDetail, '', {resCode: 200})
  await logIn(app, 'buyer')
  await app.toast('接口错误')
  await expect.poll(() => app.stored('loginInfo')).toBeNull()
  await app.isOn('LoginPage')
})

test('an answer with an unexpected status is a failure', async ({app}) => {
  await app.start()
  await app.open('LoginPage')
  await app.settle()
  for (const [status, toast] of [
    [204, '接口错误'],
    [502, '请求失败，状态码 502'],
  ] as const) {
    // Playwright tries the route added last first, so in the second round 502 takes the place of
    // 204.
    await answerAll(app.page, {status})
    await logIn(app, 'buyer')
    await app.toast(toast)
    await app.isFree()
  }
})

test('the partner never gets the login token, and cannot end the login', async ({app}) => {
  failNext(SYP.getSYPToken)
  // The partner answers with 401 as well, which from the platform's own services would end the
  // login.
  failNext(SYP.sypSubjectTime, '授权无效', {resCode: 401, errorCode: 40102})
  await app.start('buyer')
  await app.open('AuctionCenterDetails', {id: auc.assetUnion})
  await expect.poll(() => callsOf(SYP.sypSubjectTime).length).toBeGreaterThan(0)
  await app.settle()
  // With its own token refused, the partner is still asked, but without an Authorization header
  // instead of with the member's.
  expect(callsOf(SYP.sypSubjectTime)[0]!.headers.get('Authorization')).toBeNull()
  expect(await app.stored('loginInfo')).not.toBeNull()
})

test('a POST without a body names its content type too', async ({app}) => {
  // The wait begins before the start, since a request sent earlier than the wait would be missed.
  const asked = app.page.waitForRequest(request => request.method() === 'POST' && request.postData() === null)
  await app.start('buyer')
  expect((await asked).headers()['content-type']).toBe('application/json;charset=UTF-8')
})
