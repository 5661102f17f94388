// Where a day's card leads.

import {editBills} from '@/Components/Delivery/billChanges'
import {bookedAsPlanned} from '@/Components/Delivery/loadRules'
import {run} from '@/Data/run'
import {notice} from '@/Kit/dialogs'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {CalendarBill} from '@/Service/records/bill'
import type {Contract} from '@/Service/records/contract'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {hasPriceMoved} from './deliveryRules'

const acceptPrice = ({currentMarketChangePrice: price, unitName}: Contract) =>
  notice({
    title: '温馨提示',
    message: `最新随行就市价格为“ ${yuan(price, {per: unitName})} ” ，如有问题请联系卖方协商。`,
    ok: '确定',
    modal: false,
  })

export async function toDay(contract: Contract, time: string) {
  if (hasPriceMoved(contract) && !(await acceptPrice(contract))) return
  navigator.navigate('BuyContractDeliveryDay', {time, conNo: contract.conCode, contractData: JSON.stringify(contract)})
}

export const toSellersDay = ({conCode}: Contract, time: string) =>
  navigator.navigate('SaleContractDeliveryDay', {time, conNo: conCode})

/** The editor's limit rests on the day's newest figures, so it opens only once they have come. True after a save. */
export async function editBill(contract: Contract, time: string, bill: CalendarBill) {
  const calendar = await run(() => Api.Contract.getRestSetBillCalendar({conNo: contract.conCode, time}))
  if (failed(calendar)) return false
  const day = calendar.amountCalendars?.find(({amountDate}) => amountDate === time)
  if (!day) {
    showToast('交收计划已变更，请刷新后重试')
    return false
  }
  const newest = day.billCalendars?.find(({billId}) => is(billId, bill.billId))
  return editBills({contract, calendar, day, bookedOn: bookedAsPlanned, bill: newest ?? bill})
}
