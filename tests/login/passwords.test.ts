/*
 * Walks through registration, signing in, and changing or recovering the login and payment
 * passwords, and checks both what the phone shows and what the local platform then holds. The
 * tests wait for a toast or a page before they read a member through `memberNamed`, so that the
 * platform has answered by then. SMS codes come back through `receiveCode`, and `failNext` or
 * `loseNext` must be set before the tap whose request they are to hit. Several tests end by
 * passing passwords and codes they have typed to `expectNotLogged`.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Certificate} from '@/Service/endpoints/Certificate'
import {Login} from '@/Service/endpoints/Login'
import {callsOf, failNext, loseNext} from '../../LocalPlatform/core/faults'
import {reviewPayPasswordRecovery} from '../../LocalPlatform/login/payPasswords'
import {memberNamed} from '../../LocalPlatform/members/members'
import {addPhoto} from '../support/files'
import {logIn, receiveCode} from '../support/login'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'
import {expectNotLogged} from './secrets'

/**
 * Types the same text into both fields and saves, but checks no outcome. The old password or the
 * SMS code is the caller's to type, and some callers leave it wrong or out to provoke a refusal.
 */
async function savePassword(app: Phone, password: string) {
  await app.type('新密码', password)
  await app.type('确认新密码', password)
  await app.tap('保存密码')
}

/**
 * Waits for each photo's delete button before adding the next, so it suits only uploads that are
 * meant to succeed. A failing upload has to call `addPhoto` directly.
 */
async function upload(app: Phone, ...titles: string[]) {
  for (const title of titles) {
    await addPhoto(app, title)
    await expect(app.button(`删除${title}`)).toBeVisible()
  }
}

test('a newcomer registers, changes the password, recovers it by SMS and signs in with the new one', async ({app}) => {
  // Triples the time limit, as this one test covers a registration, a change, a recovery and two
  // sign-ins.
  test.slow()
  const phone = '13912345678'
  const accountField = '登录账户名, 6-12位字母或数字'
  await app.start()
  await app.open('LoginPage')
  await app.tap('新用户注册')
  await app.type(accountField, 'abc')
  await app.type('设置6-12位字母、数字组合的密码', 'First123')
  // 'abc' has 3 characters where at least 6 are needed. The complaint is expected before 下一步 has
  // been tapped at all.
  await app.toast('账户名只能包含6-12位字母或数字')
  await app.type('再输一次', 'First123')
  await app.type(accountField, 'seller')
  await app.tap('下一步')
  await app.toast('该账户名已被注册')
  await app.type(accountField, 'baoding1')
  // The added sign is neither letter nor digit. The member is later found as `baoding1`, so the
  // sign must not end up in the name.
  await app.type(accountField, 'baoding1!')
  await app.tap('下一步')

  // Nothing is typed again after going back and forth, so the first step has to keep its entries.
  await app.tap('上一步')
  await expect(app.page.getByRole('meter')).toHaveAttribute('aria-valuenow', '3')
  await app.tap('下一步')
  // Typed with half-width brackets, while the platform's record is expected with full-width ones
  // further down.
  await app.type('例如: ***有限公司', '长城金属(保定)有限公司')
  await app.type('设置6位数字支付密码', '246810')
  await app.type('再输一次', '246810')
  await app.tap('下一步')

  await app.type('请输入手机号', phone)
  const firstCode = await receiveCode(app, phone)
  await app.type('请输入短信验证码', '1')
  await app.tap('完成注册')
  await app.toast('验证码错误或已失效')
  await app.type('请输入短信验证码', firstCode)
  // The terms cover the form for a moment. Phone number and code are not typed again afterwards,
  // so both must survive the detour.
  await app.tap('渡鸥网会员注册服务条款及免责声明')
  await app.sees('澄屿企业注册服务条款及免责声明')
  await app.tap('返回')
  await app.tap('完成注册')
  await app.sees('开通采购和销售权限还需要完成交易商入市')
  expect(memberNamed('baoding1')).toMatchObject({entName: '长城金属（保定）有限公司', payPassword: '246810', phone})
  await app.tap('点此登录')
  await app.isOn('LoginPage')
  await logIn(app, 'baoding1', 'First123')
  await app.isOn('Footer')

  await app.open('ResetLoginPassword')
  await app.type('旧密码', 'Other123')
  await savePassword(app, 'Second12')
  await app.toast('旧密码错误')
  // Only the old password is typed anew: the refusal has to leave both fields of the new one
  // filled.
  await app.type('旧密码', 'First123')
  await app.tap('保存密码')
  await app.toast('密码修改成功，请重新登录')
  expect(memberNamed('baoding1').password).toBe('Second12')

  await app.tap('忘记密码')
  await app.type('账户', 'nobody')
  await app.tap('下一步')
  await app.toast('用户不存在')
  await app.type('账户', 'baoding1')
  await app.tap('下一步')
  // The number is masked to its first three and last four digits: 13912345678 becomes 139****5678.
  await app.sees('139****5678')
  const secondCode = await receiveCode(app, phone)
  // The code has been received but is deliberately not typed yet, so this save must be refused.
  await savePassword(app, 'Third123')
  await app.toast('验证码错误或已失效')
  await app.type('验证码', secondCode)
  await app.tap('保存密码')
  await app.toast('密码修改成功')

  await logIn(app, 'baoding1', 'Third123')
  await app.toast('登录成功')
  expectNotLogged(app, ['First123', 'Other123', 'Second12', 'Third123', '246810', firstCode, secondCode])
})

test('a signed-in member recovers the password without naming the account', async ({app, advance}) => {
  await app.start('buyer')
  await app.open('ResetLoginPassword')
  await app.tap('忘记旧密码？')
  await app.sees('帐号', '138****0001')
  failNext(Login.sendSmsVerifyMessage)
  await app.tap('获取验证码')
  await app.toast('系统繁忙')
  // The countdown runs even though sending failed. Moving the clock by 61 seconds gets past it,
  // and the button is then named 重新发送.
  await app.sees(/^\d+s$/)
  await advance(61_000)
  await app.type('验证码', await receiveCode(app, '13800000001', '重新发送'))
  await savePassword(app, 'steel88')
  await app.isOn('LoginPage')
  expect(memberNamed('buyer').password).toBe('steel88')
  // A signed-in member's code is requested through `Login`; the endpoint for guests must stay
  // unused.
  expect(callsOf(Anon.sendSmsVerifyMessage)).toEqual([])
})

test('the payment password is changed with the old one', async ({app}) => {
  await app.start('buyer')
  await app.open('ResetPayPassword')
  await app.type('旧密码', '111111')
  // Counted from zero, this is the second such button, the one of 新密码. The old password must stay
  // masked when the new one is revealed.
  await app.button('显示密码').nth(1).click()
  await expect(app.field('新密码')).not.toHaveAttribute('type', 'password')
  await expect(app.field('旧密码')).toHaveAttribute('type', 'password')
  await savePassword(app, '864200')
  await app.toast('支付密码错误')
  await app.type('旧密码', '135790')
  await app.tap('保存密码')
  await app.toast('支付密码修改成功')
  await app.isOn('Footer')
  expect(memberNamed('buyer').payPassword).toBe('864200')
  expectNotLogged(app, ['135790', '864200'])
})

test('a password whose answer was lost may hold already, and is not sent again unasked', async ({app}) => {
  await app.start('buyer')
  await app.open('ResetPayPassword')
  await app.type('旧密码', '135790')
  // The platform carries the change out and only its answer goes missing. The app sees a network
  // failure although 864200 already holds, so the next tap has to warn instead of sending again.
  loseNext(Login.changePayPwd)
  await savePassword(app, '864200')
  await app.toast(/网络连接失败/)
  await app.tap('保存密码')
  await app.sees('上次保存可能已成功')
  expect(memberNamed('buyer').payPassword).toBe('864200')
})

test("the payment password is recovered only after the platform's approval", async ({app}) => {
  await app.start('buyer')
  await app.open('ResetPayPassword')
  await app.tap('忘记支付密码？')
  // Only the next upload fails, which is why the same photo can be added again right after the
  // toast.
  failNext(Certificate.licenseUpload)
  await addPhoto(app, '营业执照')
  await app.toast('系统繁忙')
  await upload(app, '营业执照', '法人身份证正反面', '密码管理责任书')
  await app.tap('删除营业执照')
  await app.tap('提交审核')
  await app.toast('请上传营业执照')
  await upload(app, '营业执照')
  await app.tap('提交审核')
  await app.toast('提交成功')
  // A member with a business licence applies with type 2; the member with `authType` 3 in the next
  // test, who shows identity card photos, applies with type 1.
  expect(callsOf(Login.findPayPassword)[0]?.body).toMatchObject({
    approvalType: 2,
    accountLicenseUrl: '',
    handheldPersonIdUrl: '',
  })
  await app.tap('忘记支付密码？')
  await app.toast('审核中，请耐心等待')

  // Opening the last page directly goes round the message above. The platform itself must still
  // refuse the new password while the application is pending.
  await app.open('ForgetPayPasswordThird')
  await app.sees('设置新密码')
  await savePassword(app, '975310')
  await app.toast('找回申请尚未通过审核')
  await app.tap('返回')

  reviewPayPasswordRecovery('buyer', true)
  await app.tap('忘记支付密码？')
  await app.sees('设置新密码')
  await savePassword(app, '975310')
  await app.toast('提交成功')
  expect(memberNamed('buyer').payPassword).toBe('975310')
  // One approval serves for one change: after it, the same link starts again at the first page.
  await app.tap('忘记支付密码？')
  await app.isOn('ForgetPayPasswordFirst')
  expectNotLogged(app, ['975310'])
})

test('what a member must show for that recovery follows the certification', async ({anotherPhone}) => {
  // This writes to the platform's own record, so it has to come before the phone starts and loads
  // the member.
  memberNamed('ordinary').authType = 3
  const person = await anotherPhone('ordinary')
  await person.open('ForgetPayPasswordFirst')
  await upload(person, '身份证正面', '身份证背面', '手持身份证', '密码管理责任书')
  await person.tap('提交审核')
  await person.toast('提交成功')
  expect(callsOf(Login.findPayPassword)[0]?.body).toMatchObject({approvalType: 1, bizLicenseUrl: ''})

  const uncertified = await anotherPhone('newcomer')
  await uncertified.open('ForgetPayPasswordFirst')
  await uncertified.sees('未认证资料，请先进行认证', '前往认证')
  await uncertified.seesNo('提交审核')
})

test('the template of the letter of responsibility is shown and saved', async ({app}) => {
  await app.start('buyer')
  await app.open('ForgetPayPasswordFirst')
  // The wait for the download is set up together with the tap. If it began after the tap, the
  // event could already have passed.
  const [download] = await Promise.all([app.page.waitForEvent('download'), app.tap('点击下载模板')])
  expect(download.suggestedFilename()).toBe('密码管理责任书（企业）01.pdf')
  await app.isOn('WordWebView')
})
