import {rowsOf, search} from '../support/lists'
import type {Phone} from '../support/Phone'
import {expect} from '../support/test'

/** Narrows the open management list to one posting. */
export async function findPosting(app: Phone, code: string) {
  await app.isFree()
  await search(app, `请输入${{GP: '挂牌', JJ: '秒杀', CG: '采购'}[code.slice(0, 2)]}编号`, code)
  await expect(rowsOf(app)).toHaveText([new RegExp(code)])
  await app.isFree()
}

/** Taps a button of the first card, and then those of its questions. */
export async function onCard(app: Phone, button: string, ...answers: string[]) {
  await app.button(button, rowsOf(app).first()).click()
  for (const answer of answers) await app.button(answer, app.popup).click()
}

export const cardSays = (app: Phone, text: string) => expect(app.text(text, rowsOf(app).first())).toBeVisible()
