// What the buyer does to the bills of a delivery day. Each gives true once the platform has taken the change.

import {run} from '@/Data/run'
import {createForm} from '@/Data/useForm'
import {confirm} from '@/Kit/dialogs'
import {mayDrop} from '@/Kit/leaveForm'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {BillStatus, type CalendarBill} from '@/Service/records/bill'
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
  const {amountId, billId, billPlanCount, conNo, driverCar, driverType, settPlanNo} = bill
  const billAddDTOS = [{billId, billPlanCount, billType: BillStatus.cancelled, driverCar, driverType}]
  const answer = await run(() => Api.Contract.buyerCancelSetBill({amountId, billAddDTOS, billId, conNo, settPlanNo}), {
    loading: '提交中...',
    done: '取消成功',
  })
  return !failed(answer)
}
