import {useLoad} from '@/Data/useLoad'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {BillObjection, type SettleBill} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {billIn} from '@/Service/records/settlePlan'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'

/** Whether an objection to the bill is open. Only the delivery calendar says so. */
export function useObjected(side: Side, {billId, conNo = ''}: Partial<SettleBill> = {}) {
  const mayRead = useCan()(`${side}:contractManager:getRestSetBillCalendar`)

  async function load() {
    if (!mayRead) return false
    const calendar = await Api.Contract.getRestSetBillCalendar({conNo})
    return failed(calendar) ? calendar : is(billIn(calendar, billId)?.billObjectionType, BillObjection.open)
  }

  return useLoad({key: conNo, load, enabled: Boolean(conNo), quiet: true})
}
