import {dayText} from '../../LocalPlatform/core/clock'
import {toDeliveryTab} from '../support/delivery'
import type {Phone} from '../support/Phone'
import {storedContract} from '../support/stored'

export async function openTab(app: Phone, route: 'BuyContractDetail' | 'SaleContractDetail', conId: number) {
  await app.open(route, {conId})
  await toDeliveryTab(app)
}

export async function startOnTab(app: Phone, conId: number) {
  await app.start('buyer')
  await openTab(app, 'BuyContractDetail', conId)
}

export const todayOf = (conId: number) => ({time: dayText(), conNo: storedContract(conId).conCode})
