// The delivery calendar, and the bills of lading that the buyer issues, changes and cancels on it.

import {Contract} from '@/Service/endpoints/Contract'
import {BillStatus} from '@/Service/records/bill'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {cancelBill, changeBill, issueBills} from './bills'
import {calendarView} from './deliveryViews'
import {tellOfBill} from './notify'
import {ownBill, ownContract, readableContract} from './store'

answer(Contract.getRestSetBillCalendar, ({member, body: {conNo, time}}) => {
  const calendar = calendarView(readableContract(member, conNo))
  return {...calendar, amountCalendars: calendar.amountCalendars?.filter(day => !time || day.amountDate === time)}
})

answer(
  Contract.addOrUpdateRestSettleBill,
  ({member, body}) => {
    const contract = ownContract(member, body.conNo, 'buy')
    if (!body.billAddDTOS?.length) refuse('请添加提单')
    if (body.marketPrice && Number(body.marketPrice) !== contract.price)
      refuse('随行就市价格已变更，请返回合同详情后重试')
    for (const bill of issueBills(contract, body.amountId, body.billAddDTOS)) tellOfBill(bill, 'sale', '买方创建提单')
  },
  {right: 'buy:contractManager:addRestSettleBill'},
)

answer(
  Contract.editRestSettleBill,
  ({member, body}) => {
    const bill = ownBill(member, body.billId, 'buy')
    changeBill(bill, body)
    tellOfBill(bill, 'sale', '买方修改提单')
  },
  {right: 'buy:contractManager:editRestSettleBill'},
)

// The bill's own screen cancels through this address too, and gives a reason.
answer(
  Contract.buyerCancelSetBill,
  ({member, body}) => {
    const bill = ownBill(member, body.billId, 'buy')
    cancelBill(bill, 'cancelDesc' in body ? String(body.cancelDesc) : undefined)
    tellOfBill(bill, 'sale', bill.status === BillStatus.cancelled ? '买方取消提单' : '买方申请取消提单')
  },
  {right: 'buy:contractManager:buyerCancelSetBill'},
)
