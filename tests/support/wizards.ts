// The taps through the steps of the publishing wizards.
import {clock, day, dayText} from '../../LocalPlatform/core/clock'
import {addPhoto, picture, type TestFile} from './files'
import type {Phone} from './Phone'
import {expect} from './test'

/** The row of a picker, whatever it reads. */
export const pickRow = (app: Phone, label: string) =>
  app.page.getByRole('button', {name: new RegExp(`^(必填)?${label}( |$)`)}).last()

/** Opens a row's picker, and taps through it. */
export async function pickIn(app: Phone, label: string, ...choices: string[]) {
  await pickRow(app, label).click()
  for (const choice of choices) await app.text(choice, app.popup).last().click()
  await expect(app.page.getByRole('dialog')).toHaveCount(0)
  await app.isFree()
}

export async function pickTimeIn(app: Phone, label: string, time: string) {
  const [hour, minute] = time.split(':')
  await pickIn(app, label, `${hour}时`, `${minute}分`, '确定')
}

export async function pickTomorrowIn(app: Phone, label: string) {
  const tomorrow = dayText(clock.now() + day)
  await pickRow(app, label).click()
  if (tomorrow.endsWith('-01')) await app.tap('下个月')
  await app.text(String(Number(tomorrow.slice(8))), app.popup).click()
  await app.tap('确定')
  return tomorrow
}

/** Taps "下一步" and waits for a text of the step that follows. */
export async function goOn(app: Phone, ...texts: string[]) {
  await app.isFree()
  await app.tap('下一步')
  await app.sees(...texts)
  await app.isFree()
}

export async function addPictures(app: Phone, ...names: string[]) {
  await addPhoto(
    app,
    '添加图片',
    names.map(name => picture(name)),
  )
  for (const name of names) await expect(app.page.getByRole('img', {name})).toBeVisible()
  await app.isFree()
}

/** Uploads with the button of the card that has this title. */
export async function uploadUnder(app: Phone, title: RegExp, file: TestFile) {
  const card = app.page
    .locator('div', {hasText: title})
    .filter({has: app.button('点击上传')})
    .last()
  const [chooser] = await Promise.all([app.page.waitForEvent('filechooser'), app.button('点击上传', card).click()])
  await chooser.setFiles(file)
  await app.sees(file.name)
  await app.isFree()
}

/** Heavy scrap, whose unit is fixed, with one picture. */
export async function fillGoods(app: Phone) {
  await pickIn(app, '品种', '黑色金属', '重型废钢')
  await pickIn(app, '品名', '重废')
  await addPictures(app, '料场.png')
}

/** Online, collected from the seller's first usual address. */
export async function fillSellersDelivery(app: Phone) {
  await pickIn(app, '交收方式', '线上交收')
  await pickIn(app, '配送方式', '买方自提')
  await pickIn(app, '计重方式', '过磅')
  await pickIn(app, '发票方式', '增值税专用发票')
  await pickIn(app, '存货地', '默认')
}

/** Tomorrow from 10:00 to 11:00, 100 tonnes from 3000 yuan in steps of 10. */
export async function fillOffersTrade(app: Phone) {
  await pickTomorrowIn(app, '秒杀日期')
  await pickTimeIn(app, '场次开始时间', '10:00')
  await pickTimeIn(app, '场次结束时间', '11:00')
  for (const [label, text] of Object.entries({起始单价: '3000', 秒杀阶梯: '10', 秒杀量: '100', 起订量: '10'})) {
    await app.type(label, text)
  }
}
