/*
 * Covers the certification of a member over its whole life: the first form with its recognised
 * photos, review, renewal, and the removal of the certification. What the camera sees is decided
 * in advance by recogniseNextAs, which prepares the next photo only, while the review helpers play
 * the platform's answer. Results are checked on the screen, in the requests sent, in the app's own
 * storage and in the platform's records. Platform state is arranged before the app starts, so that
 * the login already reflects it.
 */
import {Certificate} from '@/Service/endpoints/Certificate'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Other} from '@/Service/endpoints/Other'
import {refuseNextFace} from '../../LocalPlatform/confirmations/faces'
import {dayText} from '../../LocalPlatform/core/clock'
import {callsOf, dropNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {mailedDocuments} from '../../LocalPlatform/joining/mail'
import {reviewOnePage} from '../../LocalPlatform/joining/onePage'
import {qualificationOf, reviewQualification} from '../../LocalPlatform/joining/qualifications'
import {recogniseNextAs} from '../../LocalPlatform/joining/recognition'
import {demandRemoval, reviewRemoval} from '../../LocalPlatform/joining/removals'
import {askForRenewal, reviewRenewal} from '../../LocalPlatform/joining/renewals'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {showFace} from '../support/confirmations'
import {addPhoto, chooseFiles} from '../support/files'
import {
  addPdf,
  commitQualification,
  fillAddress,
  fillQualification,
  photograph,
  revisitHub,
  tick,
} from '../support/joining'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

/**
 * Signs in and goes straight to a route. Anything the member should find at login must be arranged
 * before this call. The route's type is taken from Phone.open, so a route unknown there does not
 * compile.
 */
async function openAs(app: Phone, username: string, route: Parameters<Phone['open']>[0]) {
  await app.start(username)
  await app.open(route)
}

test('the hub shows a newcomer round until told not to, and bars market entry', async ({app}) => {
  await openAs(app, 'newcomer', 'MCertificationHome')
  await app.tap('跳过')
  await app.tap('请先完成提交资质再进行申请入市')
  await app.toast('请先提交资质')
  // Skipping only closes the guide. As nothing is stored, it is there again on the next visit.
  expect(callsOf(MemberInfo.editNotifyFlag)).toEqual([])

  await revisitHub(app)
  await app.tap('不再提醒')
  await app.tap('下一步(1/2)')
  await app.tap('知道了(2/2)')
  // Polled because the taps do not wait for their requests. Exactly two calls may come out of the
  // three taps.
  await expect.poll(() => callsOf(MemberInfo.editNotifyFlag).map(({body}) => body.bizType)).toEqual([4, 4])
  await revisitHub(app)
  // An absence proves something only after loading has ended; checked earlier, it would pass
  // before the guide had a chance to appear.
  await app.settle()
  await app.seesNo('跳过', '解除认证')
})

test('a licence fills the form only when it fits, and the chosen validity is what is saved', async ({app}) => {
  await openAs(app, 'newcomer', 'SubmitQualificationIndex')
  await app.tap('提交')
  await app.toast('请拍照上传营业执照')
  await fillAddress(app)

  // Counts how often the file chooser really opens. Five photographs are taken below, so looking
  // at the sheet and going back, and the tap refused as too frequent, must add nothing to the 5.
  let choosers = 0
  app.page.on('filechooser', () => choosers++)
  await app.tap('营业执照')
  await app.sees('上传营业执照')
  await app.tap('返回')

  recogniseNextAs('refused')
  await photograph(app, '营业执照')
  await app.toast('图片识别失败，请重新拍摄')
  recogniseNextAs('nameless')
  await photograph(app, '营业执照')
  await app.toast('图片识别异常:企业名称为无')
  // Looks for a text with a 9, seven digits and MA. A refused licence must not have filled in its
  // code.
  await app.seesNo(/^9\d{7}MA/)

  // The same nameless licence that an enterprise may not use is accepted for an individual
  // business, where the box for having no name gets ticked.
  await tick(app, '个体工商户')
  await app.seesNo('是否有指定个人代操作授权')
  recogniseNextAs('nameless')
  await photograph(app, '营业执照')
  await app.sees('马文斌', /经营者身份证有效期/)
  await expect(app.page.getByRole('checkbox', {name: '无企业名称'})).toBeChecked()

  recogniseNextAs('openEnded')
  await photograph(app, '营业执照')
  // Picks a day first and goes back to 长期有效 afterwards, so that the last choice has to win over
  // both the picker and the recognised licence.
  await tick(app, '选择日期')
  await app.tap('请选择')
  await app.tap('确定')
  await app.sees(dayText())
  await tick(app, '长期有效')

  await photograph(app, '营业执照')
  await app.tap('更换营业执照')
  await app.toast('操作过于频繁，请稍后再试')
  expect(choosers).toBe(5)
  // The open-ended choice travels as a fixed far date. The draft is already there before 保存 is
  // tapped.
  expect(callsOf(MemberInfo.saveDraft).at(-1)?.body).toMatchObject({businessLicenseExpire: '2999-09-09 23:59:59'})

  await tick(app, '个人认证')
  await app.seesNo(/统一社会信用代码/)
  await tick(app, '企业认证')
  await app.tap('保存')
  await app.toast('保存草稿成功')
  await app.isOn('MCertificationHome')
  // The address was typed before any photo was taken, so neither the recognitions nor the switch
  // to 个人认证 and back may have wiped it.
  expect(qualificationOf(ent.newcomer)).toMatchObject({status: 1, selfEmployedFlag: 1, entAddrDetail: '集贤路8号'})
})

test('a lost face check moves nothing on; a rejection shows its reason and is corrected', async ({app, advance}) => {
  answerCodesAsTexts()
  await openAs(app, 'newcomer', 'SubmitQualificationIndex')
  await fillQualification(app, '法人')
  dropNext(Other.faceCheck)
  await app.tap('提交')
  await showFace(app)
  await app.toast(/网络连接失败/)
  // Lets time pass, so that a step which moves on by a timer would show itself.
  await advance(2000)
  await app.seesNo('开始识别', '人脸识别成功')
  await app.isOn('SubmitQualificationIndex')
  expect(memberNamed('newcomer').authenticateFlag).toBe(1)

  // A refused face may be shown again at once, whereas the lost check above needed a new
  // submission. That repeated submission also asks for 仍要提交.
  refuseNextFace()
  await app.tap('提交')
  await app.tap('仍要提交')
  await showFace(app)
  await app.toast('人脸比对不通过，请重试')
  await showFace(app)
  await app.sees('资质申请已提交，等待平台审核', '待审核')

  reviewQualification('newcomer', '执照反光')
  await revisitHub(app)
  await app.sees('资质被驳回，请查看原因后修改', '驳回原因：执照反光')
  await app.tap('关闭')
  await app.tap('您提交的资质已驳回')
  await app.sees('驳回', '驳回原因：执照反光', '安徽省 安庆市 大观区')
  await app.tap('修改')
  await photograph(app, '营业执照')
  await commitQualification(app)
})

test('without the right to save there is no photo to take', async ({app}) => {
  // Has to come before the login. Without this right 保存 and the photo hint disappear, but
  // submitting and the licence slot stay.
  memberNamed('newcomer').withheld.push('member:certInfo:qualificationSaveDraft')
  await openAs(app, 'newcomer', 'SubmitQualificationIndex')
  await app.sees('提交', /营业执照$/)
  await app.seesNo('保存', '拍照上传识别信息')
})

test('a licence with another representative is renewed, rejected, and renewed again', async ({app}) => {
  askForRenewal('buyer', 'licence', '法人变更')
  await openAs(app, 'buyer', 'MCertificationHome')
  await app.page.getByLabel('待更新').click()
  await app.tap('查看原因')
  await app.sees('资质待更新原因', /营业执照 由于法人变更，请于/)
  await app.tap('确定')
  await app.tap('去更新')
  await app.tap('更新企业营业执照')

  // A licence with a different credit code is turned away. One with the same code but another
  // holder is taken, and leads to the demand for a letter below.
  recogniseNextAs('otherFirm')
  await photograph(app, '营业执照')
  await app.toast('请上传与您申请统一社会信用代码一致的营业执照！')
  recogniseNextAs('otherHolder')
  await photograph(app, '营业执照')
  // The emblem side supplies the validity and the portrait side the name, so each needs its own
  // prepared result.
  recogniseNextAs('longTerm')
  await photograph(app, '法人身份证国徽面')
  recogniseNextAs('otherHolder')
  await photograph(app, '法人身份证人像面')
  await app.sees('长期有效')
  await app.tap('提交')
  await app.toast('请上传法人变更说明书')

  await app.tap('下载模板')
  await app.type('邮箱地址', 'boss@example.com')
  await app.field('邮箱地址').press('Enter')
  await app.toast('发送成功')
  expect(mailedDocuments).toMatchObject([{fileName: '法人变更说明'}])

  // Several groups on the screen offer 文件上传; the PDF goes to the first of them.
  await app.page.getByRole('radio', {name: '文件上传'}).first().click()
  await addPdf(app)
  await app.sees('上传成功')
  await addPhoto(app, '添加图片')
  await expect(app.button('删除图片1')).toBeVisible()
  await app.tap('点击查看邮件地址')
  await app.sees('客服部收 400-000-0000')
  await app.tap('关闭')
  await app.tap('提交')
  await app.sees('待更新（待审核）')
  // One call only: the submission that lacked the letter must not have been sent. The name and the
  // validity come from the two sides of the identity card.
  expect(callsOf(MemberInfo.commitUpdateApply)).toMatchObject([
    {body: {flag: 1, legalRep: '陈海峰', certExpire: '长期'}},
  ])
  const kinds = callsOf(Certificate.licenseUpload).map(({body}) => body.get('bizType'))
  // In the order of the uploads: both licences, of which the refused one was uploaded as well,
  // then the emblem side, the portrait side, the PDF and the picture.
  expect(kinds).toEqual(['8', '8', '7', '6', '10', '11'])

  reviewRenewal('buyer', '说明未盖章')
  await app.tap('返回')
  await app.tap('提交资质')
  await app.tap('查看原因')
  await app.sees('资质驳回原因', '说明未盖章')
  await app.tap('确定')
  await app.tap('修改')
  await app.tap('更新企业营业执照')
  // The second round takes only a new licence photo, and submitting passes without adding another
  // letter.
  await photograph(app, '营业执照')
  await app.tap('提交')
  await app.sees('待更新（待审核）')

  reviewRenewal('buyer')
  await app.tap('返回')
  await app.tap('提交资质')
  await app.sees('已完成')
  await app.isFree()
  await app.tap('更新记录')
  await app.sees('企业营业执照更新')
  await app.tap('营业执照')
  await app.isOn('WordWebView')
})

test('a member asks to be de-certified, is refused, and asks again', async ({app}) => {
  await openAs(app, 'buyer', 'MCertificationHome')
  await app.tap('解除认证')
  await app.tap('提交')
  await app.toast('请务必仔细阅读并同意解除认证须知')
  await app.tap('我已阅读并同意')
  await app.type('解除原因', '停止经营')
  // Reading the notice and coming back must keep the tick and the reason, so the next submission
  // complains only about the operator.
  await app.tap('《解除认证须知》')
  await app.isOn('WordWebView')
  await app.tap('返回')
  await app.tap('提交')
  await app.toast('请选择操作人')
  await app.tap('请选择')
  await app.tap('王建国')
  await app.tap('提交')
  await showFace(app)
  await app.sees('待审核', '停止经营')
  await app.seesNo('提交')

  reviewRemoval('buyer', '尚有合同')
  await app.tap('返回')
  await app.tap('您提交的解除申请被驳回')
  await app.tap('查看原因')
  await app.sees('尚有合同')
  await app.tap('确定')
  // After a refusal the reason and the operator are still filled in, and only the consent is asked
  // for anew. The last request must carry both.
  await app.tap('我已阅读并同意')
  await app.tap('提交')
  await showFace(app)
  await app.sees('待审核')
  expect(callsOf(MemberInfo.saveFront).at(-1)?.body).toMatchObject({removeReason: '停止经营', operatorName: '王建国'})

  reviewRemoval('buyer')
  await app.tap('返回')
  // Going back refreshes the stored member, which happens after the tap and is therefore polled.
  await expect.poll(() => app.stored('userInfo')).toMatchObject({authType: 1, authenticateFlag: 1})
  await app.seesNo('解除认证', '您提交的资质已通过')
})

test("the platform's demand is confirmed without a reason, by the only operator", async ({app}) => {
  demandRemoval('person', '证件已注销')
  await openAs(app, 'person', 'SubmitQualificationRemove')
  await app.sees('证件已注销')
  await app.seesNo(/操作人/, '审核状态')
  await app.tap('我已阅读并同意')
  await app.tap('提交')
  await showFace(app)
  await app.toast('人脸识别成功')
  await app.seesNo('提交')
  // No review follows here: the face check completes a removal that the platform itself demanded.
  expect(memberNamed('person').authType).toBe(1)
})

test('before market entry a face check alone ends the certification, but not a lost one', async ({app}) => {
  await openAs(app, 'qualified', 'MCertificationHome')
  dropNext(Other.faceCheck)
  // Each row holds the expected toast first and then the buttons to tap. The second round has one
  // more question, 仍要申请, because an attempt has already been made.
  for (const [toast, ...answers] of [
    [/网络连接失败/, '确定'],
    ['操作成功', '确定', '仍要申请'],
  ] as const) {
    // Checked at the start of both rounds. In the second it shows that the lost face check left
    // the certification in place.
    expect(memberNamed('qualified').authType).toBe(2)
    await app.tap('解除认证')
    for (const answer of answers) await app.tap(answer)
    await showFace(app)
    await app.toast(toast)
  }
  await app.seesNo('解除认证')
})

test('a person is certified on one page, and reads it back while it is reviewed', async ({app}) => {
  await openAs(app, 'newcomer', 'CompanyOrPerson')
  await app.tap('提交认证')
  await app.toast('请上传身份证正面')
  for (const slot of ['身份证正面', '身份证反面', '手持身份证']) {
    await app.button(slot).click()
    await chooseFiles(app, '相册')
    // The delete button appears once the picture is in its slot, so the next slot is not touched
    // too early.
    await expect(app.button(`删除${slot}`)).toBeVisible()
  }
  // The space counts as a special character. The name is typed again without it before anything is
  // submitted.
  await app.type('真实姓名', '何 兰')
  await app.type('身份证号', '130202197806150011')
  await app.toast('禁止输入特殊字符')
  await app.type('真实姓名', '何兰')
  await app.type('联系人', '何兰')
  // 请选择 opens the region picker, and the three names then lead down from province to district.
  for (const step of ['请选择', '安徽省', '安庆市', '大观区']) await app.tap(step)
  await app.type('详细地址', '集贤路8号')
  await app.tap('提交认证')
  await app.toast('提交成功，请重新登录！')
  await app.isOn('LoginPage')

  await app.open('Moderated')
  await app.sees('资料审核中，请耐心等待', '个人认证', '集贤路8号')
  await expect(app.button('重新提交认证')).toBeDisabled()
  reviewOnePage('newcomer', true)
  expect(memberNamed('newcomer')).toMatchObject({authType: 3, entGeneralName: '何兰'})
})
