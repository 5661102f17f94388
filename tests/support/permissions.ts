// Applying for the right to buy or sell.
import {showFace} from './confirmations'
import {tick} from './joining'
import type {Phone} from './Phone'

/** In the open sheet, whose first button closes it. */
export const chooseFirstOperator = (app: Phone) => app.popup.getByRole('radio').first().click()

/** Fills the last variety of the open form. */
export async function fillVariety(app: Phone, path: string[], fee: string) {
  for (const step of ['品种名称', ...path]) await app.tap(step)
  await app.type('服务费', fee)
}

/** From the list of roles, and back to it with the application under review. */
export async function applyToBuy(app: Phone) {
  for (const step of ['买方权限', '申请']) await app.tap(step)
  await chooseFirstOperator(app)
  await showFace(app)
  await app.sees('待审核')
}

/** The same for the right to sell. */
export async function applyToSell(app: Phone, variety = ['黑色金属', '重型废钢']) {
  for (const step of ['卖方权限', '申请']) await app.tap(step)
  await tick(app, '是')
  await fillVariety(app, variety, '0.5')
  for (const step of [/服务费结算周期$/, '按月度', /操作人$/]) await app.tap(step)
  await chooseFirstOperator(app)
  await app.tap('提交')
  await showFace(app)
  await app.sees('待审核')
}
