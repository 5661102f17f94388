import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {BillObjection, type SettleBill} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'

/** Whether an objection to the bill is open. Only the delivery calendar says so. */
export function useObjected(side: Side, {billId, conNo}: Partial<SettleBill> = {}) {
  const mayRead = useCan()(`${side}:contractManager:getRestSetBillCalendar`)
  const {data} = useLoad({
    key: conNo,
    load: () => Api.Contract.getRestSetBillCalendar({conNo: conNo ?? ''}),
    enabled: Boolean(conNo) && mayRead,
    quiet: true,
  })
  const bills = data?.amountCalendars?.flatMap(day => day.billCalendars ?? []) ?? []
  return bills.some(bill => is(bill.billId, billId) && is(bill.billObjectionType, BillObjection.open))
}
