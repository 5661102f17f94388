import {dayText} from '../../LocalPlatform/core/clock'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ownBill, ownContract} from '../../LocalPlatform/trade/store'
import {toDeliveryTab} from '../support/delivery'
import type {Phone} from '../support/Phone'

export const contractOf = (conId: number) => ownContract(memberNamed('buyer'), conId)
export const billOf = (billId: number) => ownBill(memberNamed('buyer'), billId)

export async function openTab(app: Phone, route: 'BuyContractDetail' | 'SaleContractDetail', conId: number) {
  await app.open(route, {conId})
  await toDeliveryTab(app)
}

export async function startOnTab(app: Phone, conId: number) {
  await app.start('buyer')
  await openTab(app, 'BuyContractDetail', conId)
}

export const todayOf = (conId: number) => ({time: dayText(), conNo: contractOf(conId).conCode})
