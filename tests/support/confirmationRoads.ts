// Whole checks of the shared pop-ups, for the test of a screen that opens them. `open` does the taps that lead there.
import {expect} from '@playwright/test'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Other} from '@/Service/endpoints/Other'
import type {BusinessSms} from '@/Service/records/confirmations'
import {faceChecks, refuseNextFace, signatures} from '../../LocalPlatform/confirmations/faces'
import {showFaceCode, showLoginCode, webLogins} from '../../LocalPlatform/confirmations/webCodes'
import {clock, minute} from '../../LocalPlatform/core/clock'
import {callsOf, dropNext, failNext, hangNext} from '../../LocalPlatform/core/faults'
import {
  drawSignature,
  holdBeforeCamera,
  passDynamicCode,
  requestSmsCode,
  scanFromAlbum,
  showFace,
  signByHand,
  submitCode,
} from './confirmations'
import {chooseFiles} from './files'
import type {Phone} from './Phone'

type Open = () => Promise<unknown>

/** A wrong code, then the right one tapped twice. Ends with the action confirmed. */
export async function checkSmsConfirmation(app: Phone, open: Open, sms: BusinessSms, bizCode: string) {
  await open()
  const code = await requestSmsCode(app)
  expect(callsOf(MemberInfo.sendBusinessSmsVerifyMessage).at(-1)?.body).toEqual(sms)
  await submitCode(app, '000000')
  await app.toast('验证码无效')
  expect(callsOf(Other.impSafeAssure)).toEqual([])

  const release = hangNext(MemberInfo.verificationBusinessSmsMessage)
  await app.type('请输入验证码', code)
  await app.button('确定').last().dblclick()
  release()
  await app.seesNo('发送验证码')
  expect(callsOf(MemberInfo.verificationBusinessSmsMessage)).toHaveLength(2)
  await expect.poll(() => callsOf(Other.impSafeAssure)).toMatchObject([{body: {bizCode, catsName: sms.bizType}}])
}

/** `open` opens a guarded screen, which shows `guarded` only after the right code; cancelling leaves it. */
export async function checkDynamicCode(app: Phone, open: Open, username: string, guarded: string) {
  const before = await app.routes()
  await open()
  await app.sees('请联系平台管理员获取')
  await app.tap('取消')
  await expect.poll(() => app.routes()).toEqual(before)

  await open()
  await submitCode(app, '000000')
  await app.toast('验证码无效')
  await app.seesNo(guarded)
  await passDynamicCode(app, username)
  await app.sees(guarded)
}

/** For a member. Codes from the album and the camera; confirming, cancelling, and confirming too late. */
export async function checkScanLogin(app: Phone, open: Open) {
  await open()
  await chooseFiles(app, '相册')
  await app.toast('二维码不清晰识别失败')
  await scanFromAlbum(app, 'null')
  await app.toast('无效的二维码')

  await open()
  await scanFromAlbum(app, showLoginCode().text)
  await app.tap('确认登录电脑端')
  await app.toast('登录成功')

  await open()
  await scanFromAlbum(app, showLoginCode().text)
  await app.sees('取消登录')
  clock.advance(6 * minute)
  await app.tap('确认登录电脑端')
  await app.sees('二维码已失效，请重新扫码')
  await app.tap('重新扫码')

  await holdBeforeCamera(app, showLoginCode().text)
  await open()
  await app.tap('取消登录')
  await app.seesNo('扫码登录')
  expect(webLogins.map(login => login.outcome)).toEqual(['confirmed', undefined, 'cancelled'])
}

/** For the buyer. Another member's code, a lost request, and a face that matches at the second try. */
export async function checkScanFace(app: Phone, open: Open) {
  await open()
  await scanFromAlbum(app, showFaceCode('seller', 1, 'ZZ01').text)
  await app.toast('请用相同账号登陆后再进行扫码')
  expect(callsOf(Other.checkQRCode)).toEqual([])

  const {text} = showFaceCode('buyer', 1, 'ZZ01')
  dropNext(Other.faceCheck)
  await open()
  await scanFromAlbum(app, text)
  await app.sees('电脑端申请人脸识别，用于提交会员认证。若非本人操作，请取消。')
  await app.tap('取消')
  await app.seesNo('人脸识别')
  await open()
  await scanFromAlbum(app, text)
  await app.tap('开始识别')
  await showFace(app)
  await app.toast(/网络连接失败/)
  await app.page.clock.runFor(2000)
  await app.seesNo('人脸识别', '人脸识别成功，请前往PC端继续操作')

  refuseNextFace()
  await open()
  await scanFromAlbum(app, text)
  await app.tap('开始识别')
  await showFace(app)
  await app.toast('人脸比对不通过，请重试')
  await showFace(app)
  await app.toast('人脸识别成功，请前往PC端继续操作')
  expect(faceChecks).toMatchObject([{type: 1, bizCode: 'ZZ01'}])
}

/** For the buyer. An empty pad sends nothing, a refused signature is written anew, a lost one is no success. */
export async function checkScanSignature(app: Phone, open: Open) {
  async function reachPad() {
    await open()
    await scanFromAlbum(app, showFaceCode('buyer', 2, 'RS01').text)
    await app.tap('开始识别')
    await showFace(app)
  }

  await reachPad()
  await drawSignature(app)
  await app.tap('重签')
  await app.tap('完成签订')
  await app.settle()
  expect(callsOf(Other.singleWriteOcr)).toEqual([])
  failNext(Other.singleWriteOcr, '签名与姓名不符', {errorCode: 170002})
  await signByHand(app)
  await app.toast('签名与姓名不符')
  dropNext(Other.singleWriteOcr)
  await signByHand(app)
  await app.toast(/网络连接失败/)
  await app.seesNo('完成签订')

  await reachPad()
  await signByHand(app)
  await app.toast('协议生成成功，请前往PC端继续操作')
  expect(signatures).toMatchObject([{applyCode: 'RS01'}])
}

/** `open` plays the platform's `lotVideoUrl`. */
export async function checkVideo(app: Phone, open: Open) {
  const bar = app.page.getByRole('slider')
  await open()
  await expect(bar).toHaveAttribute('aria-valuemax', '8')
  await expect(bar).not.toHaveAttribute('aria-valuenow', '0')
  await app.page.mouse.click(187, 300)
  await expect(app.button('播放')).toBeVisible()
  await bar.click()
  await app.sees('00:04')
  await app.tap('播放')
  await expect(bar).toHaveAttribute('aria-valuenow', '8')
  await expect(app.button('播放')).toBeVisible()
  await app.tap('关闭')
  await expect(app.page.locator('video')).toHaveCount(0)
}
