// Steps on the order lists and details.

import {expect} from '@playwright/test'
import type {Side} from '@/Service/records/common'
import {rowsOf} from './lists'
import type {Phone} from './Phone'
import type {Advance} from './test'

type Numbered = {trdOrderCode: string}

export const orderCard = (app: Phone, {trdOrderCode}: Numbered) => rowsOf(app).filter({hasText: trdOrderCode})

/** A tab's title ends in its count. */
export async function showOrderTab(app: Phone, title: string) {
  await app.isFree()
  await app.tab(new RegExp(`^${title}\\d*$`)).click()
}

export async function openOrderList(app: Phone, side: Side, tab?: string) {
  await app.open(side === 'buy' ? 'OrderManagement' : 'SaleOrderManagement')
  if (tab) await showOrderTab(app, tab)
}

export async function openOrder(app: Phone, order: Numbered) {
  await orderCard(app, order)
    .getByText(/^订单编号/)
    .click()
  await app.sees('订单详情', '合同约定')
}

/** On the screen with the vouchers, until it has closed. */
export async function confirmVouchers(app: Phone, advance: Advance) {
  await expect(app.button('支付凭证').first()).toBeVisible()
  await app.button('确认收款').click()
  await app.toast('确认成功')
  await advance(3500)
  await app.seesNo('买方线下支付金额')
}

/** From the seller's list, for an order that its buyer has paid offline. */
export async function confirmOfflinePayment(app: Phone, advance: Advance, order: Numbered) {
  await openOrderList(app, 'sale', '待卖方确认')
  await app.button('确认收款', orderCard(app, order)).click()
  await confirmVouchers(app, advance)
}
