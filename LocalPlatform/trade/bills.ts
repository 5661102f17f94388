// Bills of lading: issued by the buyer, paid, shipped by the seller, inspected. The goods' money follows them.

import {BillCancel, BillStatus, goodsUnpaid, ReceiptReview, type Truck} from '@/Service/records/bill'
import {isPassedOn} from '@/Service/records/contract'
import {Bank} from '@/Service/records/funds'
import {DeliveryType, DistributionType, PaymentType} from '@/Service/records/lot'
import {PlanStatus} from '@/Service/records/settlePlan'
import {type Numeric, roundTo, sumMoney, sumQuantities} from '@/Utils/decimal'
import {inYuan} from '@/Utils/format'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {counter} from '../core/store'
import {lotCode} from '../lots/lot'
import {
  createPayable,
  heldOf,
  isSettled,
  onPaid,
  paidOf,
  pay,
  payableOf,
  releaseHeld,
  reopenPayable,
  unpaidOf,
} from '../money/payables'
import {
  advancePaidOf,
  askForAdvance,
  buyerBankOf,
  checkChangeable,
  checkRunning,
  isChangeable,
  isOpen,
  logBill,
  owedOn,
} from './contracts'
import {billedFeeOf, isInvoicedOffline, isPrepaid, sellerBankOf} from './deals'
import {annulBill, endIfDone} from './endings'
import {partnerBankInfo} from './partnerBankInfo'
import {billLabel, bills, type StoredBill, type StoredContract, type StoredDay} from './store'
import {bookedOn, deliveredPriceOf, isPast, percentOf, priceOf, shippedPriceOf} from './sums'

type Load = Partial<Truck> & {billPlanCount: Numeric}
type Shipment = Partial<Truck> & {billCount: Numeric; poundFeePrice?: Numeric}

const nextId = counter(55_001)

export const goodsPayableOf = (bill: StoredBill) => payableOf('bill', bill.billId)

export function owesWeighingFee(bill: StoredBill) {
  const fee = payableOf('poundFee', bill.billId)
  return fee !== undefined && !fee.closed && !isSettled(fee)
}

/** Not while a change of the plan awaits its answer. */
const mayBookOn = ({plan}: StoredContract, day: StoredDay) => plan.status === PlanStatus.confirmed && !isPast(day)

export const takesBills = (contract: StoredContract, day: StoredDay) =>
  isOpen(contract) && !isPassedOn(contract.events) && mayBookOn(contract, day) && bookedOn(contract, day) < day.count

export const isDeliveredOffline = ({order}: StoredContract) => order.terms.deliveryType === DeliveryType.offline

/** Only within 平安银行 can the price be held before the goods leave; elsewhere it is paid at the inspection. */
const isPaidAhead = (contract: StoredContract) =>
  !isPrepaid(contract.order) &&
  !isDeliveredOffline(contract) &&
  buyerBankOf(contract) === Bank.pingAn &&
  sellerBankOf(contract.order) === Bank.pingAn

const askForGoods = (bill: StoredBill, goods: number, fee = 0) =>
  createPayable({
    ...owedOn(bill.contract),
    kind: 'bill',
    ref: bill.billId,
    bizCode: bill.billNo,
    lines: {goods, fee},
    shown: partnerBankInfo(bill.contract.order, sellerBankOf(bill.contract.order)),
    checkReady: () => (bill.status === BillStatus.toInspect ? checkInspectable(bill) : checkChangeable(bill.contract)),
  })

function countOf(typed: Numeric) {
  const count = roundTo(typed, 3)
  return count > 0 ? count : refuse('数量必须大于0')
}

/** The fields of a truck that were filled in. */
function truckOf({driverCar, driverName, driverTele, driverImage}: Partial<Truck>) {
  return Object.fromEntries(Object.entries({driverCar, driverName, driverTele, driverImage}).filter(([, text]) => text))
}

const noTruck: Truck = {driverCar: '', driverType: '卡车', driverName: '', driverTele: '', driverImage: ''}

const dayOf = ({plan}: StoredContract, amountId: Numeric) =>
  found(
    plan.days.find(day => day.amountId === Number(amountId)),
    '交收日不存在',
  )

function checkRoom(contract: StoredContract, day: StoredDay, added: number[]) {
  if (sumQuantities([bookedOn(contract, day), ...added]) > day.count) refuse('提单量不能超过当日计划交收量')
}

export function issueBills(contract: StoredContract, amountId: Numeric, loads: Load[]) {
  checkRunning(contract)
  const day = dayOf(contract, amountId)
  if (!takesBills(contract, day)) refuse('当日不可创建提单')
  checkRoom(
    contract,
    day,
    loads.map(load => countOf(load.billPlanCount)),
  )
  if (contract.order.terms.distributionType === DistributionType.buyerCollects && loads.some(load => !load.driverCar))
    refuse('请输入车牌号')

  return loads.map(load => {
    const billId = nextId()
    const bill: StoredBill = {
      ...noTruck,
      ...truckOf(load),
      billId,
      billNo: lotCode('TD', billId),
      contract,
      amountId: day.amountId,
      gmtCreate: timeText(),
      status: isPaidAhead(contract) ? BillStatus.toPay : BillStatus.toShip,
      price: contract.price,
      planCount: countOf(load.billPlanCount),
      log: [],
    }
    bills.push(bill)
    logBill(bill, '买方创建提单')
    if (isPaidAhead(contract)) askForGoods(bill, priceOf(bill.price, bill.planCount))
    return bill
  })
}

/** A paid bill that grows waits for the rest; what it was paid too much comes back at the inspection. */
export function changeBill(bill: StoredBill, load: Load) {
  const {contract, status} = bill
  checkChangeable(contract)
  if (status !== BillStatus.toPay && status !== BillStatus.toShip) refuse('当前提单不可修改')
  const planCount = countOf(load.billPlanCount)
  const day = dayOf(contract, bill.amountId)
  checkRoom(contract, day, [planCount, -bill.planCount])
  if (planCount > bill.planCount && !mayBookOn(contract, day)) refuse('当日不可增加提单量')
  Object.assign(bill, {...noTruck, driverCar: bill.driverCar}, truckOf(load), {planCount})
  const owed = goodsPayableOf(bill)
  if (owed) {
    owed.lines = {goods: Math.max(priceOf(bill.price, planCount), paidOf(owed))}
    bill.status = isSettled(owed) ? BillStatus.toShip : BillStatus.toPay
  }
  logBill(bill, '买方修改提单')
}

export function shipBill(bill: StoredBill, shipment: Shipment) {
  const {contract} = bill
  checkChangeable(contract)
  if (bill.status !== BillStatus.toShip) refuse('当前提单不可发货')
  const {openEC, countEC} = bill.weighbridge ?? {}
  if (openEC && Number(shipment.billCount) !== countEC) refuse('发货量与过磅数量不一致')
  Object.assign(bill, truckOf(shipment), {shippedCount: countOf(shipment.billCount), status: BillStatus.toInspect})
  logBill(bill, `卖方已发货${bill.shippedCount}${contract.order.terms.unitName}`)

  const price = shippedPriceOf(bill)
  const fee = billedFeeOf(contract.order, price)
  const goods = isDeliveredOffline(contract) ? 0 : price
  const paid = goodsPayableOf(bill)
  if (isPrepaid(contract.order)) {
    askForAdvance(contract)
    // At 稠州银行 every inspection is passed on the payment page.
    if (fee > 0 || buyerBankOf(contract) === Bank.chouzhou) askForGoods(bill, 0, fee)
  } else if (!paid) askForGoods(bill, goods, fee)
  // On these terms the buyer passes the inspection on the payment page, even with nothing left to pay.
  else if (price > paidOf(paid) || fee > 0 || contract.order.terms.paymentType === PaymentType.atInspection) {
    reopenPayable(paid, {goods, fee})
  }
  if (Number(shipment.poundFeePrice) > 0) chargeWeighingFee(bill.billId, Number(shipment.poundFeePrice))
}

export function chargeWeighingFee(billId: number, yuan: number) {
  const bill = found(bills.find(bill => bill.billId === billId))
  createPayable({...owedOn(bill.contract), kind: 'poundFee', ref: billId, lines: {charge: yuan}})
  logBill(bill, `产生磅费${yuan}元`)
}

export function reportWeighing(billId: number, report: StoredBill['weighbridge']) {
  found(bills.find(bill => bill.billId === billId)).weighbridge = report
}

const billsIn = (status: number) => ({among: () => bills.filter(bill => bill.status === status), name: billLabel})

offer('Contracts', "Let the weighbridge report a bill's load", {
  ...billsIn(BillStatus.toShip),
  inputs: {tons: 7.985},
  buttons: {
    'As binding': ({billId}, {tons}) =>
      reportWeighing(billId, {countEC: tons, openEC: true, messageEC: '发货量已按过磅数据填写'}),
    'For reference': ({billId}, {tons}) => reportWeighing(billId, {countEC: tons, openEC: false}),
  },
})

offer('Contracts', "Charge a bill's buyer a weighing fee", {
  ...billsIn(BillStatus.toInspect),
  inputs: {yuan: 30},
  buttons: {Charge: ({billId}, {yuan}) => chargeWeighingFee(billId, yuan)},
})

function obstacleToInspection(bill: StoredBill) {
  if (bill.status !== BillStatus.toInspect) return '当前提单不可验货'
  if (bill.cancel?.status === BillCancel.asked) return '提单取消待处理，不可验货'
  if (bill.objection) return '提单异议处理中，不可验货'
  if (owesWeighingFee(bill)) return '请先支付磅费后再进行验货'
}

/** All that an inspection needs but the payment of the bill's own goods. */
export function checkInspectable(bill: StoredBill) {
  const {contract} = bill
  checkChangeable(contract)
  const obstacle = obstacleToInspection(bill)
  if (obstacle) refuse(obstacle)
  const advanceLeft = sumMoney([advancePaidOf(contract), -deliveredPriceOf(contract)])
  if (isPrepaid(contract.order) && advanceLeft < shippedPriceOf(bill)) refuseUnpaid()
}

const refuseUnpaid = () => refuse('请支付货款', {errorCode: goodsUnpaid})

/** The seller gets the price, less the share that waits for the invoice; what was paid too much goes back. */
export function inspectBill(bill: StoredBill) {
  const {contract} = bill
  checkInspectable(bill)

  const price = shippedPriceOf(bill)
  const goods = goodsPayableOf(bill)
  if (goods) {
    const {fee = 0} = goods.lines
    const unpaid = unpaidOf(goods)
    if (unpaid > fee) refuseUnpaid()
    // Paying the fee passes the inspection.
    if (unpaid > 0) return void pay(goods, {bankType: buyerBankOf(contract)})
    const kept = isInvoicedOffline(contract.order) ? 0 : percentOf(price, contract.order.terms.inspectTicketRatio)
    releaseHeld(goods, 'payer', Math.max(sumMoney([heldOf(goods), -price]), 0))
    releaseHeld(goods, 'payee', Math.max(sumMoney([heldOf(goods), -kept]), 0))
    goods.closed = true
  }
  bill.status = BillStatus.completed
  bill.inspectedAt = timeText()
  logBill(bill, '买方验货通过')
  endIfDone(contract)
}

function dropBill(bill: StoredBill, why: string) {
  annulBill(bill, why)
  if (isPrepaid(bill.contract.order)) askForAdvance(bill.contract)
  endIfDone(bill.contract)
}

/** Before shipping the buyer cancels alone; after it the seller has to agree. */
export function cancelBill(bill: StoredBill, reason = '') {
  checkChangeable(bill.contract)
  if (bill.status >= BillStatus.completed || bill.cancel?.status === BillCancel.asked) refuse('当前提单不可取消')
  if (bill.czOfflineStatus === ReceiptReview.pending) refuse('转账回单审核中，不可取消')
  const given = reason && `，原因：${reason}`
  if (bill.status !== BillStatus.toInspect) return dropBill(bill, `买方取消提单${given}`)
  bill.cancel = {status: BillCancel.asked, reason, askedAt: timeText()}
  logBill(bill, `买方申请取消提单${given}`)
}

export function answerBillCancel(bill: StoredBill, agrees: boolean, reason = '') {
  if (bill.cancel?.status !== BillCancel.asked) refuse('没有待处理的取消申请')
  if (!agrees && !reason) refuse('请输入驳回原因')
  if (agrees) dropBill(bill, '卖方同意取消提单')
  else logBill(bill, `卖方驳回取消提单，原因：${reason}`)
  bill.cancel.status = agrees ? BillCancel.agreed : BillCancel.rejected
}

/** Paying for goods that have arrived passes their inspection. */
onPaid('bill', (payable, {amount}) => {
  const bill = bills.find(bill => bill.billId === payable.ref)
  if (!bill) return
  if (amount > 0) logBill(bill, `买方支付货款${inYuan(amount)}`)
  if (!isSettled(payable)) return
  if (bill.status < BillStatus.toShip) bill.status = BillStatus.toShip
  else if (isChangeable(bill.contract) && !obstacleToInspection(bill)) inspectBill(bill)
})

onPaid('poundFee', ({ref}) => {
  const bill = bills.find(bill => bill.billId === ref)
  if (bill) logBill(bill, '买方已支付磅费')
})
