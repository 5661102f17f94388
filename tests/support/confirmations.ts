// What a user does in the shared pop-ups, each of which the test has just opened.
import {expect} from '@playwright/test'
import {issueDynamicCode} from '../../LocalPlatform/confirmations/dynamicCodes'
import {qrPicture} from '../../LocalPlatform/confirmations/webCodes'
import {lastSmsCode} from '../../LocalPlatform/members/sms'
import {chooseFiles} from './files'
import type {Phone} from './Phone'

export const typePayPassword = (app: Phone, password = '135790') => app.type('支付密码', password)

export async function giveReason(app: Phone, reason: string, ok = '确认') {
  await app.popup.getByRole('textbox').fill(reason)
  await app.tap(ok)
}

/** Has the SMS of a confirmation sent, and gives its code. */
export async function requestSmsCode(app: Phone, button = '获取验证码') {
  const phone = app.field('手机号').last()
  await expect(phone).not.toHaveValue('')
  await app.tap(button)
  await app.toast('验证码已发送，请注意查收')
  return lastSmsCode(await phone.inputValue())
}

/** In the pop-up of an SMS confirmation or a dynamic code. */
export async function submitCode(app: Phone, code: string) {
  await app.type('请输入验证码', code)
  await app.tap('确定')
}

export async function passSms(app: Phone) {
  await submitCode(app, await requestSmsCode(app))
  await app.seesNo('发送验证码')
}

/** Without a `username` as a hall's visitor. */
export async function passDynamicCode(app: Phone, username?: string) {
  await app.sees('动态验证码')
  await submitCode(app, issueDynamicCode(username))
  await app.seesNo('动态验证码')
}

/** Any face passes, except after the platform's `refuseNextFace`. */
export const showFace = (app: Phone) => app.button('开始识别').click()

/** The browser finds no camera at the next try. */
export const withoutCamera = (app: Phone) =>
  app.page.evaluate(() => {
    const {mediaDevices} = navigator
    const find = mediaDevices.getUserMedia
    mediaDevices.getUserMedia = async () => {
      mediaDevices.getUserMedia = find
      throw new DOMException('Requested device not found', 'NotFoundError')
    }
  })

export async function drawSignature(app: Phone) {
  const pad = app.page.getByLabel('签名区域')
  await pad.hover({position: {x: 180, y: 80}})
  await app.page.mouse.down()
  for (const [index, x] of [60, 200, 90, 150].entries()) await pad.hover({position: {x, y: 140 + index * 70}})
  await app.page.mouse.up()
}

export async function signByHand(app: Phone) {
  await drawSignature(app)
  await app.tap('完成签订')
}

/** Picks a picture of a QR code with that text; see the platform's `showLoginCode` and `showFaceCode`. */
export const scanFromAlbum = (app: Phone, text: string) =>
  chooseFiles(app, '相册', [{name: 'code.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(qrPicture(text))}])

/** From now on the camera sees a QR code with that text. To be called before the scanner opens. */
export function holdBeforeCamera(app: Phone, text: string) {
  return app.page.evaluate(async svg => {
    const image = Object.assign(new Image(), {src: `data:image/svg+xml,${encodeURIComponent(svg)}`})
    await image.decode()
    const canvas = Object.assign(document.createElement('canvas'), {width: image.width, height: image.height})
    setInterval(() => canvas.getContext('2d')?.drawImage(image, 0, 0), 100)
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream()
  }, qrPicture(text))
}
