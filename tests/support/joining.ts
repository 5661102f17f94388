// What a member does on the way to the market.
import {expect} from '@playwright/test'
import {showFace} from './confirmations'
import {chooseFiles, pdf, type TestFile} from './files'
import type {Phone} from './Phone'
import type {Advance} from './test'

export const tick = (app: Phone, name: string, group?: string) =>
  (group ? app.page.getByRole('radiogroup', {name: group}) : app.page).getByRole('radio', {name, exact: true}).click()

/** Takes the photo of a document by way of its guide, for the first time or anew. */
export async function photograph(app: Phone, document: string, source = '相册') {
  await app.button(new RegExp(`^(更换)?${document}$`)).click()
  await app.isOn('SubmitQualificationGuide')
  const answered = app.page.waitForResponse(/api\/upload$/)
  await chooseFiles(app, source)
  await answered
  await app.isFree()
}

export async function addPdf(app: Phone, file: TestFile = pdf('已签署.pdf')) {
  await app.tap('点击上传')
  await chooseFiles(app, '选择文件', [file])
}

export async function fillAddress(app: Phone) {
  for (const step of ['请选择省/市/区', '安徽省', '安庆市', '大观区']) await app.tap(step)
  await app.type('请输入详细地址', '集贤路8号')
}

/** Fills the open qualification form, whose subject has been chosen. */
export async function fillQualification(app: Phone, holder: '法人' | '经营者' | '个人') {
  if (holder !== '个人') await photograph(app, '营业执照')
  await photograph(app, `${holder}身份证国徽面`, '相机')
  await photograph(app, `${holder}身份证人像面`)
  await fillAddress(app)
}

/** Ends on the hub. */
export async function commitQualification(app: Phone) {
  await app.tap('提交')
  await showFace(app)
  await app.sees('资质申请已提交，等待平台审核')
  await app.button('返回', app.popup).click()
  await app.sees('您提交的资质待审核')
}

/** Waits out the count of a reading screen, and agrees. */
export async function agreeAfterReading(app: Phone, advance: Advance, text = '我已阅读并同意') {
  const button = app.page.getByRole('button', {name: text})
  await expect(button).toBeDisabled()
  await advance(16_000)
  await button.click()
}

export async function readRisks(app: Phone, advance: Advance) {
  await agreeAfterReading(app, advance, '交易风险(1/2)')
  await agreeAfterReading(app, advance, '申请须知(2/2)')
}

export async function fillSettlement(app: Phone) {
  await app.type('结算银行', '平安银行安庆分行')
  await app.type('结算账户', '15000012345678')
}

export async function signOnOutsidePage(app: Phone) {
  const page = app.page.locator('iframe').filter({visible: true}).contentFrame()
  await page.getByRole('button', {name: '确认签署'}).click()
  await expect(page.getByText('签署完成')).toBeVisible()
}

/** Leaves the hub and opens it again, to hear what the staff have decided. */
export async function revisitHub(app: Phone) {
  await app.open('Footer', {index: 1})
  await app.isOn('Footer')
  await app.open('MCertificationHome')
}
