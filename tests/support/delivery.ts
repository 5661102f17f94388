import {addPhoto} from './files'
import type {Phone} from './Phone'

export type Load = {count: string; plate?: string; driver?: {name: string; phone: string}}

export const driver = {name: '王建国', phone: '13902201234'}

/** Types on the open plate keyboard and confirms. */
export async function typePlate(app: Phone, plate: string) {
  const keyboard = app.page.getByRole('group', {name: '车牌键盘'})
  for (const key of [...plate, '确定']) await app.button(key, keyboard).click()
}

/** From a contract's detail to its delivery tab, loaded. */
export async function toDeliveryTab(app: Phone) {
  await app.tap('交收')
  await app.sees('配送信息')
  await app.settle()
}

/** From the delivery tab through the screen of the first day with room to the empty editor. */
export async function openBillEditor(app: Phone) {
  await app.button('添加提单').first().click()
  await app.isOn('BuyContractDeliveryDay')
  await app.sees(/还需创建交收/)
  await app.tap('添加提单')
  await app.sees('提交')
}

/** Fills the editor's last block; a driver gets a photo too. */
export async function fillLoad(app: Phone, {count, plate, driver}: Load) {
  const block = app.page.getByRole('group', {name: /^第\d+车$/}).last()
  if (driver) {
    await addPhoto(app, '添加图片')
    await app.button('删除司机图片', block).waitFor()
    await app.type('司机姓名', driver.name)
    await app.type('司机联系电话', driver.phone)
  }
  if (plate) {
    await app.button(/车牌/, block).click()
    await typePlate(app, plate)
  }
  await app.type('计划交收量', count)
}

/** From the delivery tab and back to it, with one bill more. */
export async function addBill(app: Phone, load: Load) {
  await openBillEditor(app)
  await fillLoad(app, load)
  await app.tap('提交')
  await app.seesNo('提交')
  await app.settle()
  await app.tap('返回')
  await app.sees(`卡车${load.plate ? `·${load.plate}` : ''}`)
}

/** The bills with that plate on the delivery tab. Their buttons are "支付", "发货" and "提单操作". */
export const billOnTab = (app: Phone, plate: string) =>
  app.page.getByRole('listitem').filter({hasText: `卡车·${plate}`})
