/*
 * Follows a change of the registered phone number along its two ways: a company signs on paper or
 * online, a person by face and handwriting. The local platform holds the application, and
 * applyForPhone and reviewPhoneChange move it along without the app's knowledge. The tests then
 * check that a screen opened at the wrong stage gives way to a fitting one, and that the number
 * changes once the review has passed.
 */
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Other} from '@/Service/endpoints/Other'
import {callsOf, loseNext} from '../../LocalPlatform/core/faults'
import {mailedDocuments} from '../../LocalPlatform/joining/mail'
import {applyForPhone, reviewPhoneChange} from '../../LocalPlatform/joining/phoneChanges'
import {memberNamed} from '../../LocalPlatform/members/members'
import {showFace, signByHand, withoutCamera} from '../support/confirmations'
import {addPhoto} from '../support/files'
import {agreeAfterReading, signOnOutsidePage, tick} from '../support/joining'
import {expect, test} from '../support/test'

test('a company changes its phone on paper, is rejected, and then signs online', async ({app, advance}) => {
  await app.start('buyer')
  await app.open('EditPhoneCompanyFirst')
  // biome-ignore format: a table
  for (const [typed, toast] of [['', '手机号不得为空'], ['1370000000', '请输入正确的手机号码'], ['1370000000x', '请输入正确的手机号']] as const) {
    // Each input fails a different check: nothing at all, ten digits, and eleven characters of
    // which the last is a letter.
    await app.type('更改手机号', typed)
    await app.tap('下一步')
    await app.toast(toast)
  }
  await app.type('更改手机号', '13700000001')
  await app.tap('下一步')

  await tick(app, '线下打印签署')
  await addPhoto(app, '添加图片')
  await app.seesNo('添加图片')
  // Switching to the file and back drops the picture, so 签署 finds nothing to send and the picture
  // has to be added once more.
  await tick(app, '文件上传')
  await tick(app, '图片上传')
  await app.tap('签署')
  await app.toast('请上传签署文件')
  await addPhoto(app, '添加图片')
  await app.tap('下载')
  await app.sees('预览协议')
  await app.tap('返回')
  await app.tap('签署')
  await app.sees('修改申请已提交，等待平台审核', '线下打印签署')
  expect(await app.routeNames()).toEqual(['Footer', 'CertificationType', 'EditPhoneCompanyThird'])

  reviewPhoneChange('buyer', '未盖章')
  await app.button('返回', app.popup).click()
  // After a rejection the second step is not the one that is due, so the third opens in its place
  // and shows the reason.
  await app.open('EditPhoneCompanySecond')
  await app.sees('驳回原因：未盖章')
  expect(await app.routeNames()).toEqual(['Footer', 'CertificationType', 'EditPhoneCompanyThird'])
  await app.tap('修改')
  await app.tap('下一步')
  await app.tap('签署')
  await app.sees('阅读并同意协议')
  // The one call is the paper signing. Opening the agreement sends none yet; the request for
  // signing online goes out with the consent that follows.
  expect(callsOf(MemberInfo.phoneModifyEntSign)).toHaveLength(1)
  await agreeAfterReading(app, advance)
  await signOnOutsidePage(app)
  expect(await app.routeNames()).toEqual(['Footer', 'CertificationType', 'WordWebView'])

  await app.open('EditPhoneCompanySecond')
  await app.isOn('CertificationType')
  reviewPhoneChange('buyer')
  expect(memberNamed('buyer').phone).toBe('13700000001')
})

test('a form whose change another phone has handed in makes way', async ({app}) => {
  await app.start('buyer')
  // Opened first, so that the form has a screen to fall back to when it makes way.
  await app.open('CertificationType')
  await app.open('EditPhoneCompanyFirst')
  await app.type('更改手机号', '13700000001')
  // Puts a change under review while the form is still open, as another phone would. The form can
  // only find out when 下一步 is refused.
  applyForPhone('buyer', 'inReview')
  await app.tap('下一步')
  await app.toast('修改申请正在审核中')
  await app.isOn('CertificationType')
})

test('a signing whose answer was lost is found again', async ({app, advance}) => {
  applyForPhone('buyer')
  await app.start('buyer')
  await app.open('EditPhoneCompanySecond')
  await tick(app, '线上电子签章签署')
  await app.tap('签署')
  // Queued after the tap on 签署, because the request leaves only when the agreement is accepted.
  // The second attempt must then pick up the signing that is already under way and reach the
  // outside page.
  loseNext(MemberInfo.phoneModifyEntSign)
  await agreeAfterReading(app, advance)
  await app.isOn('EditPhoneCompanySecond')
  await app.tap('签署')
  await agreeAfterReading(app, advance)
  await app.sees('e签宝')
})

test('a signing under way without its address opens no reading, and can be withdrawn', async ({app}) => {
  applyForPhone('buyer', 'signing')
  await app.start('buyer')
  await app.open('EditPhoneCompanySecond')
  await app.tap('签署')
  await app.toast('未获取到签署地址，请撤回后重新签署')
  await app.tap('撤回')
  // The number comes from the application made by applyForPhone, as nothing was typed here.
  // Withdrawing must bring it back into the form.
  await expect(app.field('更改手机号')).toHaveValue('13700000099')
  expect(await app.routeNames()).toEqual(['Footer', 'CertificationType', 'EditPhoneCompanyFirst'])
})

test('a person changes the phone by face and hand', async ({app}) => {
  await app.start('person')
  await app.open('CertificationType')
  await app.tap('修改手机号')
  await app.tap('无法接收短信?')
  await app.type('更改手机号', '13700000002')
  await app.tap('下一步')
  // Spoils only the next attempt: the first 签字 ends with a toast, and the second one gets as far
  // as the face.
  await withoutCamera(app)
  await app.tap('签字')
  await app.toast('未检测到可用的相机')
  await app.tap('签字')
  // toEqual also fails on additional fields, so the body is exactly these three, the old number
  // among them.
  expect(callsOf(MemberInfo.phoneModifySaveApply)[0]?.body).toEqual({
    entId: memberNamed('person').entId,
    newTraderPhone: '13700000002',
    oldTraderPhone: '13800000153',
  })
  await showFace(app)
  await signByHand(app)
  await app.sees('提交审核')
  await app.tap('下载')
  await app.type('邮箱地址', 'liu@example.com')
  await app.tap('发送至邮箱')
  await app.toast('发送成功')
  expect(mailedDocuments).toMatchObject([{fileUrl: expect.stringMatching(/（签名版）\.pdf\?timestamp=\d+$/)}])
  await app.tap('提交审核')
  await app.sees('审核通过后即完成手机号修改', '审核中')
  // One check despite two taps on 签字, since the attempt without a camera must not have reached the
  // platform.
  expect(callsOf(Other.faceCheck)).toMatchObject([{body: {type: 14}}])

  reviewPhoneChange('person')
  await app.button('返回', app.popup).click()
  await app.sees('13700000002')
  await app.seesNo('待审核')
})
