/*
 * Drives the app through market entry, from reading the risks to the signed and reviewed
 * agreement, against a local platform that the tests also steer directly. A test first shapes the
 * platform's member, then starts the app under that name and works through the screens by their
 * visible texts. Faults are queued just before the tap whose request they are to hit, and callsOf
 * then tells which requests really went out. Calls such as reviewMarketEntry stand for what
 * happens on the platform's side, so the app learns of them only when it next asks.
 */
import {Certificate} from '@/Service/endpoints/Certificate'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Other} from '@/Service/endpoints/Other'
import {MemberType} from '@/Service/records/user'
import {callsOf, dropNext, failNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {mailedDocuments} from '../../LocalPlatform/joining/mail'
import {generateAgreement, printingTime, reviewMarketEntry} from '../../LocalPlatform/joining/marketEntries'
import {qualify} from '../../LocalPlatform/joining/qualifications'
import {memberNamed} from '../../LocalPlatform/members/members'
import {showFace, signByHand} from '../support/confirmations'
import {addPhoto, picture} from '../support/files'
import {
  addPdf,
  agreeAfterReading,
  fillSettlement,
  readRisks,
  revisitHub,
  signOnOutsidePage,
  tick,
} from '../support/joining'
import {expect, test} from '../support/test'

/**
 * The two screens expected under a market entry step. Comparing the whole stack with these spread
 * in front also catches a finished form that was left lying beneath the next step.
 */
const hub = ['Footer', 'MCertificationHome']

test('the risks must be read, and from the start again after leaving', async ({app, advance}) => {
  await app.start('qualified')
  await app.open('ApplyMarketReadingRisks', {authType: 2})
  await agreeAfterReading(app, advance, '交易风险(1/2)')
  await expect(app.page.locator('iframe')).toHaveAttribute('src', /corporateBidding$/)
  await agreeAfterReading(app, advance, '申请须知(2/2)')
  await app.sees('申请企业信息')
  await app.tap('返回')
  // The pattern takes only 10 to 19 seconds left. A countdown that had gone on from where it
  // stood, or was already over, would show a smaller number or none and fail here.
  await expect(app.button(/交易风险\(1\/2\) 1\ds/)).toBeDisabled()
})

test('on paper: withdrawn, signed again with a PDF, rejected and corrected', async ({app, advance}) => {
  await app.start('qualified')
  await app.open('ApplyMarketCompanyFirst')
  await app.tap('保存')
  await app.toast('入市申请保存成功')
  // Only the bank is given, so generating stops at the missing account; fillSettlement then
  // completes the form.
  await app.type('结算银行', '平安银行')
  await app.tap('生成协议')
  await app.toast('请输入结算账户')
  await fillSettlement(app)
  await app.tap('生成协议')

  await tick(app, '线上电子签章签署')
  await app.tap('查看')
  await app.sees('预览协议')
  await expect(app.button('下载')).toHaveCount(0)
  await app.tap('返回')
  // Coming back from the preview must keep the chosen way of signing, because the next tap on 签署
  // acts on it.
  await expect(app.page.getByRole('radio', {name: '线上电子签章签署'})).toBeChecked()
  await app.tap('签署')
  await app.isOn('Advertisement')
  // Without the premium type that the next test sets, signing online ends at the advertisement,
  // and no flow may have been started on the platform.
  expect(callsOf(MemberInfo.startFlow)).toEqual([])

  await app.tap('返回')
  await tick(app, '线下打印签署')
  await app.tap('签署')
  await app.tap('下载')
  await app.toast('入市协议生成中')
  expect(await app.routeNames()).toEqual([...hub, 'ApplyMarketCompanySecond'])
  // Meets the next withdrawal only. After the failure the signing step must still stand, with 提交审核
  // on it; the second withdrawal goes through and brings the form back with its account.
  failNext(MemberInfo.revoke)
  await app.tap('撤回')
  await app.toast('系统繁忙')
  await app.sees('提交审核')
  await app.tap('撤回')
  await expect(app.field('结算账户')).toHaveValue('15000012345678')
  await app.tap('生成协议')
  await app.tap('签署')

  // This picture is left behind when the choice moves to 文件上传. It must neither count as the signed
  // file nor turn up in the list that is sent.
  await addPhoto(app, '添加图片')
  await tick(app, '文件上传')
  await addPdf(app, picture())
  await app.toast('文件上传只支持pdf文件')
  // An upload that the platform refuses must leave no entry, so submitting still asks for a file
  // and the name is not shown.
  failNext(Certificate.licenseUpload, '存储已满')
  await addPdf(app)
  await app.toast('存储已满')
  await app.tap('提交审核')
  await app.toast('请上传签署文件')
  await app.seesNo('已签署.pdf')
  await addPdf(app)
  await app.sees('上传成功')
  await advance(printingTime)
  await app.tap('提交审核')
  await app.sees('入市申请已提交，等待平台审核', '审核中', '已签署.pdf')
  // An array in toMatchObject must agree in length too: one submission with one file, although a
  // picture, a failed upload and an early tap on 提交审核 came before.
  expect(callsOf(MemberInfo.commitApproval)).toMatchObject([{body: {fileList: [{fileName: '已签署.pdf'}]}}])
  expect(await app.routeNames()).toEqual([...hub, 'ApplyMarketCompanyThird'])

  // With a reason the entry is rejected and the reason is shown; without one, as in the next test,
  // it is completed.
  reviewMarketEntry('qualified', '缺少骑缝章')
  await app.button('返回', app.popup).click()
  await app.sees('入市申请被驳回，请查看原因后修改')
  await app.tap('去修改')
  await app.sees('驳回', '驳回原因：缺少骑缝章')
  await app.tap('修改')
  await app.tap('生成协议')
  await app.sees('上一步')
  // Here the form stays beneath the signing step, where 上一步 is offered. After the first generation
  // the signing step lay straight on the hub.
  expect(await app.routeNames()).toEqual([...hub, 'ApplyMarketCompanyFirst', 'ApplyMarketCompanySecond'])
})

test('a premium enterprise signs online', async ({app, advance}) => {
  memberNamed('qualified').memberType = MemberType.premium
  generateAgreement('qualified')
  answerCodesAsTexts()
  await app.start('qualified')
  await app.open('MCertificationHome')
  await app.tap('您提交的申请待提交')
  await tick(app, '线上电子签章签署')
  await app.tap('签署')
  await app.sees('阅读并同意协议')
  // Leaving the text without agreeing must start nothing. That is why a single startFlow is
  // counted below, though 签署 is tapped twice.
  await app.tap('返回')
  await app.sees('撤回')
  await app.tap('签署')
  await agreeAfterReading(app, advance)
  await app.sees('e签宝')
  await signOnOutsidePage(app)
  expect(callsOf(MemberInfo.startFlow)).toHaveLength(1)
  // The outside page has taken the place of the signing step, so going back cannot land on a step
  // that is already done.
  expect(await app.routeNames()).toEqual([...hub, 'WordWebView'])

  await revisitHub(app)
  await app.tap('您提交的申请待审核')
  await app.sees('审核中', '线上签署')
  // The notice belongs to the moment of submitting, as on paper above, and not to a later visit
  // from the hub.
  await app.seesNo('入市申请已提交，等待平台审核')
  await app.tap('下载')
  await app.sees('预览协议')
  await app.tap('下载')
  await app.tap('发送至邮箱')
  await app.toast('邮箱错误，请输入正确邮箱')
  await app.type('邮箱地址', 'boss@example.com')
  // A failed sending must keep the typed address. The single entry in mailedDocuments shows that
  // only the repeated request delivered anything.
  failNext(MemberInfo.sendMessage)
  await app.tap('发送至邮箱')
  await app.toast('系统繁忙')
  await expect(app.field('邮箱地址')).toHaveValue('boss@example.com')
  await app.tap('发送至邮箱')
  await app.toast('发送成功')
  expect(mailedDocuments).toMatchObject([
    {fileName: '渡鸥网交易商入市协议书（盖章版）', fileUrl: expect.stringContaining('盖章版')},
  ])
  // The wait for the download has to begin before the tap, otherwise a quick download could be
  // over before anyone listens. Promise.all evaluates its entries in order, which ensures this.
  const [shared] = await Promise.all([app.page.waitForEvent('download'), app.tap('分享')])
  expect(await shared.failure()).toBeNull()

  reviewMarketEntry('qualified')
  await app.open('ApplyMarketCompanyThird')
  await app.sees('已完成')
  await app.seesNo('修改')
  await revisitHub(app)
  await app.tap('去签约')
  await app.isOn('BankCertification')
})

test('an individual business signs in the app: lost requests sign nothing, and 重签 leads to its own form', async ({
  app,
  advance,
}) => {
  qualify('newcomer', 'individual')
  await app.start('newcomer')
  await app.open('MCertificationHome')
  await app.tap('申请入市')
  await readRisks(app, advance)
  await app.sees('经营者')
  await fillSettlement(app)
  await app.tap('生成协议')

  // The face check never gets its answer, so the signing surface must not open and the member
  // begins again with 签字.
  dropNext(Other.faceCheck)
  await app.tap('签字')
  await showFace(app)
  await app.toast(/网络连接失败/)
  await app.seesNo('完成签订')
  await app.tap('签字')
  await showFace(app)
  dropNext(Other.singleWriteOcr)
  await signByHand(app)
  await app.toast(/网络连接失败/)
  await app.seesNo('提交审核')

  // After a lost signature the face has to be shown again. A refused one, as below, leaves the
  // surface open for another try without a new face check.
  await app.tap('签字')
  await showFace(app)
  failNext(Other.singleWriteOcr, '签名与姓名不符', {errorCode: 170002})
  await signByHand(app)
  await app.toast('签名与姓名不符')
  await advance(3000)
  await signByHand(app)
  await app.toast('协议生成成功')
  await app.sees('提交审核')
  await app.tap('重签')
  await app.isOn('ApplyMarketCompanyFirst')
  await app.isFree()
  await app.tap('生成协议')
  await app.sees('签字')
  const signatory = {applyType: 3, authorizerName: '马文斌', saveType: 2}
  // One save comes from before the signing and one from after 重签. Both must name the same
  // signatory, so going back to the form may not lose who signs.
  expect(callsOf(MemberInfo.applyMarketSave)).toMatchObject([{body: signatory}, {body: signatory}])
})

test('a form that another phone has signed makes way, and keeps until then what was typed', async ({
  app,
  anotherPhone,
  advance,
}) => {
  memberNamed('qualified').memberType = MemberType.premium
  await app.start('qualified')
  await app.open('ApplyMarketCompanyFirst')
  await app.type('结算银行', '工商银行')
  failNext(MemberInfo.applyMarketSave)
  await app.tap('保存')
  await app.toast('系统繁忙')
  // Waits until the app is quiet, so that a late reload which overwrites the typed bank would be
  // noticed.
  await app.settle()
  await expect(app.field('结算银行')).toHaveValue('工商银行')

  // From here on the platform is ahead of the first phone, which still shows the form and learns
  // of it only from the refusal of its next save.
  generateAgreement('qualified')
  const colleague = await anotherPhone('qualified')
  await colleague.open('ApplyMarketCompanySecond')
  await tick(colleague, '线上电子签章签署')
  await colleague.tap('签署')
  await agreeAfterReading(colleague, advance)
  await colleague.sees('e签宝')

  await app.type('结算账户', '15000012345678')
  await app.tap('保存')
  await app.toast('当前状态不能修改入市申请')
  await app.sees('撤回')
  expect(await app.routeNames()).toEqual([...hub, 'ApplyMarketCompanySecond'])
})

test('a step that is over leads to the one that is due, and a guest to the login', async ({app, anotherPhone}) => {
  await app.start('person')
  await app.open('ApplyMarketPersonSecond')
  await app.isOn('ApplyMarketPersonThird')
  // The third step replaces the one that was asked for instead of lying on top of it.
  expect(await app.routeNames()).toEqual([...hub, 'ApplyMarketPersonThird'])
  // Without a name the second phone has nobody signed in.
  const guest = await anotherPhone()
  await guest.open('ApplyMarketCompanyFirst')
  await guest.isOn('LoginPage')
})
