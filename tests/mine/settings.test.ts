import {Anon} from '@/Service/endpoints/Anon'
import {Home} from '@/Service/endpoints/Home'
import {Login} from '@/Service/endpoints/Login'
import {callsOf, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {isStoredFile} from '../../LocalPlatform/files/files'
import {memberNamed, memberOfToken} from '../../LocalPlatform/members/members'
import {rejectCancellation} from '../../LocalPlatform/settings/cancellations'
import {feedbacks} from '../../LocalPlatform/settings/feedback'
import {addPhoto} from '../support/files'
import {expect, test} from '../support/test'

test('logging out leaves nothing of the member, unless the platform refuses', async ({app}) => {
  await app.start('buyer', {
    stored: {rejectTime: 7, homeShowGuideSupermarket: 1, mineShowGuide: 1, registerId: 'push-1'},
  })
  const {token} = await app.stored('loginInfo')
  await app.open('Footer', {index: 4})
  await app.tap('设置')
  failNext(Login.logout)
  await app.tap('退出登录')
  await app.toast('系统繁忙')
  expect(await app.stored('userInfo')).not.toBeNull()

  await app.tap('退出登录')
  await app.toast('已退出登录')
  await expect.poll(() => app.routes()).toEqual([{name: 'Footer', params: {index: 0}}])
  await app.tap('我的')
  await app.sees('登录/注册')
  expect(memberOfToken(token)).toBeUndefined()
  expect(await app.page.evaluate(() => ({...localStorage}))).toEqual({
    rejectTime: '7',
    homeShowGuideSupermarket: '1',
    registerId: '"push-1"',
    activeIndex: '4',
  })
})

test('a sub-account has the documents and the version, but no passwords and no cancellation', async ({app}) => {
  await app.start('trader')
  await app.open('Set')
  await app.sees('意见反馈')
  await app.seesNo('登录密码修改', '支付密码修改', '注销账户', '切换环境')
  await app.tap('版本')
  await app.tap('检查更新')
  await app.toast('您当前是最新版本')
  await app.tap('返回')
  await app.tap('关于渡鸥网')
  await app.tap('交收规则')
  await expect(app.page.frameLocator('iframe').getByRole('heading', {name: '交收计划'})).toBeVisible()
  expect([...callsOf(Login.closeUserStatus), ...callsOf(Anon.selectLatestVersion)]).toEqual([])
})

test('the business system is handed the member, learns of the camera and can lead back', async ({app}) => {
  await app.start('seller')
  await app.open('BusinessSystem')
  const site = app.page.frameLocator('iframe')
  await expect(site.getByText(memberNamed('seller').entName)).toBeVisible()
  await site.getByRole('button', {name: '开启相机权限'}).click()
  const handedOver = () => app.page.frames().at(-1)?.evaluate('record')
  await expect.poll(handedOver).toMatchObject({username: 'seller', permissType: true})
  await site.getByRole('button', {name: '返回'}).click()
  await app.isOn('Footer')
})

test('feedback is checked in order and waits for its picture', async ({app}) => {
  await app.start('buyer')
  await app.open('FeedBack')
  await app.tap('提交反馈')
  await app.toast('请输入您的反馈意见')
  await app.type('请输入您的反馈意见，最多不超过500字', '希望增加夜间模式')
  await app.sees('8/500')
  await app.tap('提交反馈')
  await app.toast('请输入您的联系方式')
  await app.type('联系方式', '1380000000')
  await app.tap('提交反馈')
  await app.toast('手机号码输入有误')

  await app.type('联系方式', '+8613800000001')
  await app.tap('产品建议')
  const finishUpload = hangNext(Home.feedbackUpload)
  await addPhoto(app, '上传相关截图或文件(选填)')
  await app.sees('上传中...')
  await app.tap('提交反馈')
  await app.toast('文件正在上传中...')
  finishUpload()
  await app.button('删除上传相关截图或文件(选填)').waitFor()
  await app.tap('提交反馈')
  await app.toast('提交成功,感谢您的反馈')
  await app.isOn('Footer')
  expect(feedbacks).toMatchObject([{feedbackType: 3, feedbackContent: '希望增加夜间模式', phone: '+8613800000001'}])
  expect(isStoredFile(feedbacks[0]?.picObject)).toBe(true)
})

test('a cancellation is applied for, withdrawn, rejected and applied for again', async ({app}) => {
  async function apply() {
    await app.tap('立即注销')
    await app.tap('确认')
    await app.sees('注销账户审核中，请等待...')
  }
  await app.start('newcomer')
  await app.open('Set')
  await app.tap('注销账户')
  await app.tap('立即注销')
  await app.toast('请同意须知')
  await app.sees('请先阅读并同意协议后注销')
  await app.tap('我已阅读并同意')
  await app.seesNo('请先阅读并同意协议后注销')
  await apply()
  await app.tap('取消申请')
  await app.tap('确认')
  await apply()

  await app.tap('返回')
  await app.sees('注销申请平台审核中')
  rejectCancellation('newcomer', '资金账户尚有余额')
  await app.tap('注销申请平台审核中')
  await app.sees('驳回', '资金账户尚有余额')
  await app.tap('重新申请')
  await app.tap('我已阅读并同意')
  await apply()
})

test('certified and premium members are warned before the form', async ({app, anotherPhone}) => {
  await app.start('buyer')
  await app.open('CancelAccount')
  await app.sees('温馨提示', '解除认证')
  await app.button('返回', app.popup).click()
  await app.isOn('Footer')

  memberNamed('rival').status = 1
  const premium = await anotherPhone('rival')
  await premium.open('CancelAccount')
  await expect(premium.popup).toContainText('可拨打 400-000-0000 联系客服。')
  await premium.tap('确认')
  await premium.sees('立即注销')
})
