import type {Phone} from '../../support/Phone'
import {storedBill} from '../../support/stored'

/** Starts the app on one side's detail of a bill, and gives the platform's record of it. */
export async function startOnBill(app: Phone, username: 'buyer' | 'seller', id: number) {
  await app.start(username)
  await app.open(username === 'buyer' ? 'BuyBillDetail' : 'SaleBillDetail', {id})
  await app.sees('提单日志')
  return storedBill(id)
}
