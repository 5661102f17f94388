// The taps that agree a delivery plan. Days are counted from today.
import {clock, day, dayText} from '../../LocalPlatform/core/clock'
import type {Phone} from './Phone'

export const dateIn = (days: number) => dayText(clock.now() + days * day)

export const quantityField = (app: Phone, days: number) => app.field(`${dateIn(days)}计划交收量`)

/** On the open calendar: taps these days, in rising order, turning the month where it must. */
export async function tapDays(app: Phone, ...days: number[]) {
  await app.sees('选择交收日期')
  for (const date of days.map(dateIn)) {
    const place = app.checkbox(date)
    if ((await place.count()) === 0) await app.button('下个月', app.popup).click()
    await place.click()
  }
}

/** The first quantity is today's, the next tomorrow's. */
export async function typeQuantities(app: Phone, ...counts: number[]) {
  for (const [days, count] of counts.entries()) await quantityField(app, days).fill(String(count))
}

/** Goes on past the notice that a side gets until it has signed the contract. */
async function passSigningNotice(app: Phone, otherwise: string) {
  const goOn = app.text('继续交收')
  await goOn.or(app.text(otherwise)).first().waitFor()
  if (await goOn.isVisible()) await goOn.click()
}

/** From the buyer's contract detail to a new plan with so many days from today on, its quantities yet to be typed. */
export async function startPlan(app: Phone, dayCount: number) {
  await app.tap('发起交收')
  await passSigningNotice(app, '添加交收日期')
  await app.tap('添加交收日期')
  await tapDays(app, ...Array.from({length: dayCount - 1}, (_, index) => index + 1))
  await app.tap('确定')
}

/** Types the quantities and sends the buyer's plan; ends on the contract's detail. */
export async function sendPlan(app: Phone, ...counts: number[]) {
  await typeQuantities(app, ...counts)
  await app.tap('发送交易方')
  await app.toast('交收申请已发送交易方确认')
  await app.isOn('BuyContractDetail')
}

/** From the seller's contract detail through "确认交收计划" and back. */
export async function confirmPlanAsSeller(app: Phone) {
  await app.tap('处理')
  await app.tap('确认交收计划')
  await passSigningNotice(app, '已确认交收计划')
  await app.toast('已确认交收计划')
  await app.isOn('SaleContractDetail')
}
