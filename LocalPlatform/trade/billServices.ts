// What the bill lists and a bill's own screens ask of the platform.

import {Bill} from '@/Service/endpoints/Bill'
import {CZBank} from '@/Service/endpoints/CZBank'
import {BillCancel, type BillFilter, BillStatus, ReceiptReview} from '@/Service/records/bill'
import {Direction} from '@/Service/records/common'
import {DistributionType} from '@/Service/records/lot'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {answer} from '../core/handlers'
import {holds, pageOf, sorted, within} from '../core/paging'
import {refuse} from '../core/refuse'
import type {Member} from '../members/members'
import {answerBillCancel, inspectBill, shipBill} from './bills'
import {billRow} from './deliveryViews'
import {tellOfBill} from './notify'
import {bills, isParty, ownBill, type StoredBill} from './store'
import {handInReceipt} from './transferReceipts'

const listed = (member: Member, directionType: string) =>
  bills.filter(({contract}) => isParty(member, contract.order, directionType === Direction.sale ? 'sale' : 'buy'))

function matches(bill: StoredBill, wanted: BillFilter) {
  const row = billRow(bill)
  return (
    holds(wanted.billNo, row.billNo) &&
    holds(wanted.goodsName, row.goodsName) &&
    holds(wanted.entSellerName, row.entSellerName) &&
    holds(wanted.entBuyName, row.entBuyName) &&
    holds(wanted.projectName, row.projectName) &&
    holds(wanted.billObjectionType, row.billObjectionType) &&
    within(row.gmtCreate, wanted.startDate, wanted.endDate) &&
    (!wanted.billType || Number(wanted.billType) === row.billType) &&
    (!wanted.distributionMode || wanted.distributionMode === bill.contract.order.terms.distributionType)
  )
}

const readers = {right: ['buy:contractManager:getRestSetBill', 'sale:contractManager:getRestSetBill']} as const
const inspectors = {right: 'buy:contractManager:confirmCargo'} as const

answer(
  Bill.getRestSetBillList,
  ({member, body, query}) => {
    const matching = listed(member, body.directionType).filter(bill => matches(bill, body))
    return pageOf(sorted(matching.toReversed().map(billRow), query), query)
  },
  readers,
)

answer(
  Bill.getSettleBillStatusCount,
  ({member, body}) => {
    const all = listed(member, body.directionType)
    const byStatus = Object.values(BillStatus).map(status => all.filter(bill => bill.status === status))
    return [all, ...byStatus].map(({length}) => ({statusCount: length}))
  },
  readers,
)

answer(
  Bill.deliverCargo,
  ({member, body}) => {
    const bill = ownBill(member, body.billId, 'sale')
    if (
      !body.driverCar &&
      !bill.driverCar &&
      bill.contract.order.terms.distributionType === DistributionType.sellerDelivers
    )
      refuse('请输入车牌号')
    shipBill(bill, body)
    tellOfBill(bill, 'buy', '卖方已发货')
  },
  {right: 'sale:contractManager:deliverCargo'},
)

answer(
  Bill.sellerCancelSetBill,
  ({member, body}) => {
    const bill = ownBill(member, body.billId, 'sale')
    const agrees = Number(body.cancelStatus) === BillCancel.agreed
    answerBillCancel(bill, agrees, body.sellerRejectDesc)
    tellOfBill(bill, 'buy', agrees ? '卖方同意取消提单' : '卖方驳回取消提单')
  },
  {right: 'sale:contractManager:sellerCancelSetBill'},
)

answer(
  Bill.confirmCargo,
  ({member, body}) => {
    const bill = ownBill(member, body.billId, 'buy')
    checkSmsConfirmed(member, 'inspectBill', bill.billNo)
    inspectBill(bill)
    tellOfBill(bill, 'sale', '买方验货通过')
    return {flag: true}
  },
  inspectors,
)

answer(
  CZBank.confirmCargoCzcb,
  ({member, body: {billId, buyAccountName, buyAccountNo, openBank, buyTransferDate, buyTransferFile}}) => {
    const bill = ownBill(member, billId, 'buy')
    // The inspection was confirmed when the refused receipt was handed in.
    if (bill.czOfflineStatus !== ReceiptReview.refused) checkSmsConfirmed(member, 'inspectBill', bill.billNo)
    handInReceipt(bill, {buyAccountName, buyAccountNo, openBank, buyTransferDate, buyTransferFile})
    tellOfBill(bill, 'sale', '买方已提交转账回单')
    return {flag: true}
  },
  inspectors,
)
