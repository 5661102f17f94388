import {Certificate} from '@/Service/endpoints/Certificate'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {dayText} from '../../LocalPlatform/core/clock'
import {callsOf, failNext, loseNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {ent} from '../../LocalPlatform/members/seed'
import {reviewAddress, reviewName} from '../../LocalPlatform/profiles/changes'
import {shopOf} from '../../LocalPlatform/shops/shops'
import {addPhoto} from '../support/files'
import {fillAddress, tick} from '../support/joining'
import {receiveCode} from '../support/login'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

async function openProfile(app: Phone, username: string) {
  await app.start(username)
  await app.open('CertificationType')
}

async function givePassword(app: Phone, password = 'Duou2026') {
  await app.tap('修改会员名')
  await app.type('请输入密码', password)
  await app.tap('确定')
}

async function saveName(app: Phone, name: string) {
  await app.type('请输入会员名', name)
  await app.tap('保存')
}

test("a full member's name waits for the password and for a review", async ({app}) => {
  answerCodesAsTexts()
  await openProfile(app, 'seller')
  failNext(MemberInfo.checkUsrPassword)
  await givePassword(app)
  await app.toast('系统繁忙')
  await givePassword(app, 'wrong1')
  await app.toast('密码错误，请重试')
  await givePassword(app)
  await saveName(app, '唐山恒泰钢铁有限公司')
  await app.toast('该会员名已被使用')
  await saveName(app, '海河(天津)')
  await app.sees('您提交修改的新会员名为“海河（天津）”，工作人员会尽快确认，请耐心等待。')

  reviewName('seller', '与执照不符')
  await app.tap('返回')
  await givePassword(app)
  await app.sees('审核驳回', /原因：与执照不符。$/)
  await saveName(app, '海河再生')
  await app.sees('审核中')
  await app.tap('返回')
  await app.sees('账户信息', '审核中')
  await expect(app.button('修改会员名')).toHaveCount(0)

  reviewName('seller')
  await app.tap('修改邮箱')
  await app.isOn('ChangeEmail')
  await app.tap('返回')
  await app.sees('海河再生')
})

test('a link meets the checks first; a newcomer then has the new name at once', async ({app}) => {
  await openProfile(app, 'newcomer')
  await app.sees('未认证')
  await app.tap('申请入市')
  await app.sees('您还未完成会员资质认证，请前往会员认证完成操作')
  await app.tap('基本信息')
  await app.open('ChangePhone', {pass: 'guessed'})
  await app.sees('您正在使用13800000005获取验证码')
  await app.tap('返回')
  await app.open('ChangeName')
  await app.type('登录密码', 'Duou2026')
  await app.tap('确定')
  await saveName(app, '新源金属')
  await app.toast('修改成功')
  await app.isOn('CertificationType')
  await app.sees('新源金属')
})

test('phone, e-mail, contact and address are changed, and show', async ({app}) => {
  await openProfile(app, 'seller')
  await app.tap('修改手机号')
  await app.tap('无法接收短信?')
  await app.sees('申请企业信息')
  await app.tap('返回')
  await app.type('验证码', await receiveCode(app, '13800000002', '发送验证码'))
  await app.sees(/^\d\d s$/)
  await app.tap('提交验证')
  await app.sees('绑定新手机号')
  await app.tap('发送验证码')
  await app.toast('手机号不能为空')
  await app.type('手机号', '13700000002')
  await app.type('验证码', await receiveCode(app, '13700000002', '发送验证码'))
  await app.tap('提交验证')
  await app.sees('13700000002')
  expect(await app.routeNames()).toEqual(['Footer', 'CertificationType'])

  await app.tap('修改邮箱')
  await app.type('新邮箱', 'haihe@example.com')
  failNext(MemberInfo.updateContractAndEmail, '该邮箱已被绑定', {errorCode: 104001})
  await app.tap('提交')
  await app.toast('该邮箱已被绑定')
  await app.tap('提交')
  await app.tap('修改联系人')
  await app.tap('提交')
  await app.toast('联系人不能为空')
  await app.type('新联系人', '周海燕')
  await app.tap('提交')
  await app.sees('haihe@example.com', '周海燕')

  await app.tap('修改通讯地址')
  await fillAddress(app)
  await app.tap('提交')
  await app.sees('审核中', '临港大道18号')
  reviewAddress('seller')
  await app.tap('修改邮箱')
  await app.isOn('ChangeEmail')
  await app.tap('返回')
  await app.sees('安徽省 安庆市 大观区', '集贤路8号')

  await app.text('企业类型').scrollIntoViewIfNeeded()
  await app.tap('申请入市')
  await expect(app.text('审核意见')).toBeInViewport()
  await app.sees('已完成', '企业申请-企业', '13700000002', '会员有效期')
  await app.tap('项目信息')
  await app.sees(/静海旧料场$/, '已停用', '已启用')
})

test('a change whose answer was lost shows on the record, and is not asked for again', async ({app}) => {
  await openProfile(app, 'newcomer')
  await givePassword(app)
  loseNext(MemberInfo.modifyEntNameNoCheck)
  await saveName(app, '新源金属')
  await app.isOn('CertificationType')
  await app.sees('新源金属')

  await app.tap('修改邮箱')
  await app.type('新邮箱', 'xin@example.com')
  loseNext(MemberInfo.updateContractAndEmail)
  await app.tap('提交')
  await app.isOn('CertificationType')
  await app.sees('xin@example.com')

  await app.tap('修改手机号')
  await app.type('验证码', await receiveCode(app, '13800000005', '发送验证码'))
  await app.tap('提交验证')
  await app.type('手机号', '13700000005')
  await app.type('验证码', await receiveCode(app, '13700000005', '发送验证码'))
  loseNext(MemberInfo.modifyPhone)
  await app.tap('提交验证')
  await app.sees('13700000005')
  expect(await app.routeNames()).toEqual(['Footer', 'CertificationType'])
})

test('a reviewed name whose answer was lost is under review', async ({app}) => {
  await openProfile(app, 'seller')
  await givePassword(app)
  loseNext(MemberInfo.insertNameEditAudit)
  await saveName(app, '海河再生')
  await app.sees('审核中', /^您提交修改的新会员名为“海河再生”/)
})

test('the introduction is changed, for the shop too; a person has one as well', async ({app, anotherPhone}) => {
  const person = await anotherPhone('person')
  await person.open('CertificationType')
  await person.tap('修改资料')
  await person.sees('个人认证', '店铺介绍')

  await openProfile(app, 'seller')
  await app.tap('修改资料')
  await app.tap('删除公司LOGO')
  await app.tap('保存')
  await app.toast('请上传公司LOGO')
  await addPhoto(app, '公司LOGO')
  await expect(app.button('删除公司LOGO')).toBeVisible()
  await app.type('店铺介绍', '废'.repeat(81))
  await app.sees('81/80')
  await app.type('注册资金', '50#')
  await app.toast('不得输入特殊字符')
  await app.type('注册资金', '50')
  for (const step of ['企业类型', '国有企业', '保存']) await app.tap(step)
  await app.sees('账户信息', '50万元', '国有企业', '2012-04-18 00:00:00')
  expect(shopOf(ent.seller)?.profile.entType).toBe('国有企业')
})

test('a certificate is added, changed and deleted', async ({app}) => {
  await app.start('buyer')
  await app.open('CertificationInformation')
  await app.sees('营业执照', '已通过')
  await app.tap('添加证书')
  failNext(Certificate.licenseUpload, '存储已满')
  await addPhoto(app, '添加图片')
  await app.toast('存储已满')
  await app.tap('保存')
  await app.toast('请添加图片')
  await addPhoto(app, '添加图片')
  await app.tap('请选择证书类型')
  await tick(app, '排污许可证')
  await app.tap('确定')
  await app.type('发证机关', '唐山市生态环境局')
  await app.type('证书编号', 'PW001')
  for (const step of ['签发时间', '确定', '有效期开始时间', '确定', '有效期结束时间']) await app.tap(step)
  for (let years = 0; years < 10; years++) await app.tap('下一年')
  await app.radio(/^\d{4}-\d\d-15$/).click()
  for (const step of ['确定', '保存']) await app.tap(step)
  await app.toast('添加成功')
  await app.sees('排污许可证', '待审核')

  await app.tap('更多信息')
  await app.sees(`${dayText()} 00:00:00`, /^20[3-9]\d-\d\d-15 23:59:59$/)
  await app.tap('修改')
  await app.type('证书编号', 'PW002')
  await app.tap('保存')
  await app.sees('证书详情', 'PW002')
  expect(callsOf(Certificate.updateLicense)[0]?.body).toMatchObject({picUrl: '', licStatus: 1, licNo: 'PW002'})

  await app.tap('删除')
  failNext(Certificate.delLicense)
  await app.tap('继续删除')
  await app.toast('系统繁忙')
  await app.tap('继续删除')
  await app.isOn('CertificationInformation')
  await app.tab('已删除').click()
  await app.seesNo('更多证书', '营业执照')
  await app.tap('排污许可证')
  await app.sees('PW002')
  await app.seesNo('修改', '删除')
})
