// What the buyer does to the bills of a delivery day. Each gives true once the platform has taken the change.

import {ifAsShown} from '@/Data/ifAsShown'
import {run} from '@/Data/run'
import {createForm} from '@/Data/useForm'
import {confirm} from '@/Kit/dialogs'
import {mayDrop} from '@/Kit/leaveForm'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {BillStatus, type CalendarBill} from '@/Service/records/bill'
import {billIn} from '@/Service/records/settlePlan'
import {is} from '@/Utils/codes'
import {type BillDraft, DeliveryList} from './DeliveryList'
import {loadOf} from './loadRules'

export function editBills(draft: BillDraft) {
  const form = createForm({loads: [loadOf(draft.bill)]})
  return sheet<boolean>(close => <DeliveryList draft={draft} form={form} onSaved={() => close(true)} />, {
    title: draft.bill ? '编辑提单' : '添加提单',
    mayClose: () => mayDrop(form),
  })
}

export async function cancelBill(bill: CalendarBill) {
  const question = {title: '取消提单', message: '确定要取消该提单', ok: '确定取消', cancel: '暂不取消'}
  if (!(await confirm({...question, cautious: true, modal: false}))) return false
  const {amountId, billId, billPlanCount, billType, conNo, driverCar, driverType, settPlanNo} = bill
  const billAddDTOS = [{billId, billPlanCount, billType: BillStatus.cancelled, driverCar, driverType}]
  async function now() {
    const calendar = await Api.Contract.getRestSetBillCalendar({conNo})
    return failed(calendar) ? calendar : (billIn(calendar, billId) ?? {})
  }
  // Once it has been shipped the seller would have to agree, which the question did not say.
  const agreed = {shown: bill, now, terms: ({billType}: Partial<CalendarBill>) => billType}
  const cancel = () => Api.Contract.buyerCancelSetBill({amountId, billAddDTOS, billId, conNo, settPlanNo})
  const answer = await run(() => ifAsShown(agreed, cancel), {
    loading: '提交中...',
    done: is(billType, BillStatus.toInspect) ? '已申请取消，等待卖方确认' : '取消成功',
  })
  return !failed(answer)
}
