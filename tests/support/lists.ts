// Steps on paged lists, their search boxes and day pickers.
import {expect} from '@playwright/test'
import type {Phone} from './Phone'

export const listOf = (app: Phone) => app.page.getByRole('list').last()

/** The rows that are drawn; a long list draws only those near its window. */
export const rowsOf = (app: Phone) => listOf(app).getByRole('listitem')

export const scrollToEnd = (app: Phone) =>
  listOf(app).evaluate(list => {
    list.scrollTop = list.scrollHeight
  })

/** Scrolls on until the condition holds. */
export const scrollUntil = (app: Phone, reached: () => boolean | Promise<boolean>) =>
  expect.poll(() => scrollToEnd(app).then(reached), {intervals: [100]}).toBe(true)

export const scrollThrough = (app: Phone) => scrollUntil(app, () => app.text('没有更多了').isVisible())

export async function pullDown(app: Phone, from = listOf(app)) {
  await from.evaluate(list => {
    list.scrollTop = 0
  })
  const {x, y, width} = (await from.boundingBox())!
  await app.page.mouse.move(x + width / 2, y + 20)
  await app.page.mouse.down()
  await app.page.mouse.move(x + width / 2, y + 140, {steps: 4})
  await app.page.mouse.up()
}

export async function search(app: Phone, placeholder: string, text: string) {
  await app.type(placeholder, text)
  await app.field(placeholder).last().press('Enter')
}

/** Confirms a day, given as YYYY-MM-DD, in the open day picker. */
export async function pickDay(app: Phone, day: string) {
  while (true) {
    const [year = 0, month = 0] = (await app.text(/^\d+年\d+月$/, app.popup).innerText()).match(/\d+/g)!.map(Number)
    const away = (Number(day.slice(0, 4)) - year) * 12 + Number(day.slice(5, 7)) - month
    if (away === 0) break
    const [back, forward] = Math.abs(away) >= 12 ? ['上一年', '下一年'] : ['上个月', '下个月']
    await app.button(away < 0 ? back : forward, app.popup).click()
  }
  await app.radio(day).click()
  await app.button('确定', app.popup).click()
}

/** Slides the row that shows the text to the left, and taps one of its actions. */
export async function swipe(app: Phone, text: string, action: string) {
  await app.isFree()
  const {y} = (await app.text(text).boundingBox())!
  await app.page.mouse.move(280, y + 8)
  await app.page.mouse.down()
  await app.page.mouse.move(80, y + 8, {steps: 8})
  await app.page.mouse.up()
  await app.button(action, app.page.getByRole('listitem').filter({hasText: text})).click()
}
