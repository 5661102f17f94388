// Steps on a bill of lading. Each starts and ends on the bill's detail.

import {passSms} from './confirmations'
import {type Load, typePlate} from './delivery'
import {addPhoto} from './files'
import type {Phone} from './Phone'
import {payByPassword} from './paying'
import type {Advance} from './test'

async function payAndReturn(app: Phone, advance: Advance) {
  await app.isOn('OnLineBillPay')
  await payByPassword(app, advance)
  await app.tap('返回提单详情')
  await app.isOn('BuyBillDetail')
}

export async function payForBill(app: Phone, advance: Advance) {
  await app.tap('立即支付')
  await payAndReturn(app, advance)
  await app.sees('等待卖家发货')
}

/** Plate and driver are asked only of a seller who delivers. */
export async function fillShipment(app: Phone, {count, plate, driver}: Load) {
  await app.type('实际发货量', count)
  if (plate) {
    await app.tap('车牌号')
    await typePlate(app, plate)
  }
  if (driver) {
    await addPhoto(app, '添加图片')
    await app.button('删除司机图片').waitFor()
    await app.type('司机姓名', driver.name)
    await app.type('司机联系电话', driver.phone)
  }
}

export async function shipLoad(app: Phone, load: Load) {
  await fillShipment(app, load)
  await app.tap('发货')
  await app.sees('待验货')
}

/** As far as the SMS code; what follows depends on the banks and the payment terms. */
export async function confirmInspection(app: Phone) {
  await app.tap('验货通过')
  await passSms(app)
}

/** On the usual terms within 平安银行, where the payment page settles the difference in weight. */
export async function passInspection(app: Phone, advance: Advance) {
  await confirmInspection(app)
  await payAndReturn(app, advance)
  await app.sees('已完成')
}

export async function chooseFromMore(app: Phone, entry: string) {
  await app.tap('更多')
  await app.button(entry, app.popup).click()
}
