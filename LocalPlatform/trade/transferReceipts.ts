// From 平安银行 to 稠州银行 the goods are paid by a bank transfer, whose receipt the platform's staff review.

import {ReceiptReview, type TransferReceipt} from '@/Service/records/bill'
import {Bank} from '@/Service/records/funds'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {confirmReceipt, pay} from '../money/payables'
import {checkInspectable, goodsPayableOf, inspectBill} from './bills'
import {buyerBankOf, logBill} from './contracts'
import {sellerBankOf} from './deals'
import {tellOfBill} from './notify'
import {billLabel, bills, type StoredBill} from './store'

export function handInReceipt(bill: StoredBill, receipt: TransferReceipt) {
  const {contract} = bill
  if (buyerBankOf(contract) !== Bank.pingAn || sellerBankOf(contract.order) !== Bank.chouzhou)
    refuse('该提单不支持线下支付')
  checkInspectable(bill)
  if (bill.czOfflineStatus === ReceiptReview.pending) refuse('转账回单正在审核中')
  if (Object.values(receipt).some(entry => !entry)) refuse('转账信息不完整')
  Object.assign(bill, {receipt, czOfflineStatus: ReceiptReview.pending})
  logBill(bill, '买方提交线下转账回单，等待平台审核')
}

/** A receipt that passes pays the goods and so passes their inspection. */
export function reviewReceipt(billId: number, passes: boolean) {
  const bill = found(
    bills.find(bill => bill.billId === billId && bill.czOfflineStatus === ReceiptReview.pending),
    '没有待审核的转账回单',
  )
  if (passes) checkInspectable(bill)
  const goods = goodsPayableOf(bill)
  const fee = goods?.lines.fee ?? 0
  // The platform's fee is no part of the transfer.
  if (goods && passes && fee > 0) pay(goods, {amount: fee, bankType: buyerBankOf(bill.contract)})
  const verdict = passes ? '转账回单审核成功' : '转账回单审核失败'
  bill.czOfflineStatus = passes ? ReceiptReview.passed : ReceiptReview.refused
  logBill(bill, verdict)
  tellOfBill(bill, 'buy', verdict)
  if (!passes) return

  if (goods) confirmReceipt(pay(goods, {voucher: bill.receipt?.buyTransferFile}).majorCode, bill.contract.order.seller)
  else inspectBill(bill)
}

offer('Contracts', "Review a bill's transfer receipt", {
  waiting: () => bills.filter(bill => bill.czOfflineStatus === ReceiptReview.pending),
  name: billLabel,
  buttons: {Approve: ({billId}) => reviewReceipt(billId, true), Reject: ({billId}) => reviewReceipt(billId, false)},
})
