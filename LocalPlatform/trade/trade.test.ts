import {beforeEach, expect, test} from 'vitest'
import {BillCancel, BillStatus} from '@/Service/records/bill'
import {ContractStatus} from '@/Service/records/contract'
import {Bank} from '@/Service/records/funds'
import {OrderStatus} from '@/Service/records/order'
import {sumMoney} from '@/Utils/decimal'
import {changed} from '../changes/seed'
import {answerTransfer, askForTransfer} from '../changes/transfers'
import {clock, day} from '../core/clock'
import {mishaps} from '../core/faults'
import {found} from '../core/refuse'
import {lettersOf} from '../letters/letters'
import {listingById} from '../lots/listings'
import {purchaseById} from '../lots/purchases'
import {auc} from '../lots/seed/auctions'
import {inst, pur} from '../lots/seed/spot'
import {directInst} from '../market/directPurchase'
import {enterprise, memberNamed} from '../members/members'
import {ent} from '../members/seed'
import {balanceOf, flows, moveMoney, outsideEntId, payIn, platformEntId, purseOf} from '../money/accounts'
import {heldOf, pay, payableOf} from '../money/payables'
import {billPayInfoOf} from '../money/payInfo'
import {resetPlatform} from '../platform'
import {
  answerBillCancel,
  cancelBill,
  changeBill,
  chargeWeighingFee,
  goodsPayableOf,
  inspectBill,
  shipBill,
} from './bills'
import {hasEnded} from './contracts'
import {listingDeal, purchaseDeal} from './deals'
import {calendarView, invoicesView, planView} from './deliveryViews'
import {dissolveContract, freezeContract} from './endings'
import {checkInvoice, issueInvoice} from './invoices'
import {cancelOrder, confirmOrderReceipt, orderOfAuction, orderPayableOf, placeOrder} from './orders'
import {changePlan, confirmPlan, proposePlan, rejectPlan} from './plans'
import {bil, con, ord} from './seed'
import {agreePlan, contractOn, deliver, fromToday, fulfil, payAndShip, payBill, sendTruck} from './steps'
import {billsOf, contracts, ownBill, ownContract, ownOrder} from './store'
import {contractView} from './views'

beforeEach(resetPlatform)

// The rival has no seeded contracts, so that whatever is frozen in its account belongs to the test.
const deal = (instId: number, count: number) => listingDeal(listingById(instId), ent.rival, count)

/** Their margins and fees move when they end, and again when their winners' orders lapse. */
function outlastSeededAuctions() {
  clock.advance(3 * day)
  clock.advance(3 * day)
}

/** Tells how each party's total and frozen money has changed since. */
function watchBalances() {
  const read = () => [ent.rival, ent.seller, platformEntId].map(entId => balanceOf(entId))
  const before = read()
  const change = (key: 'totalAmount' | 'frzAmount') => read().map((now, at) => sumMoney([now[key], -before[at]![key]]))
  return () => ({total: change('totalAmount'), frozen: change('frzAmount')})
}

test('a whole trade moves the price of what was weighed to the seller and the fees to the platform', () => {
  outlastSeededAuctions()
  const changes = watchBalances()
  const contract = contractOn(deal(inst.heavy, 30))
  expect(listingById(inst.heavy).leftCount).toBe(10)
  expect(changes()).toEqual({total: [-105, -105, 210], frozen: [10_500, 5250, 0]})

  expect(() => proposePlan(contract, fromToday(10, 10))).toThrow('请将成交量全部分配到交收计划中')
  agreePlan(contract, [10, 20])
  expect(() => sendTruck(contract, 10.001)).toThrow('提单量不能超过当日计划交收量')
  deliver(sendTruck(contract, 10), 10.1)
  expect(changes()).toEqual({total: [-28_385, 28_175, 210], frozen: [10_500 + 7070, 5250, 0]})

  clock.advance(day)
  deliver(sendTruck(contract, 20), 19.703)
  expect(contractView(contract, 'buy')).toMatchObject({deliverCount: 29.803, deliverPrice: 104_310.5})
  expect(() => issueInvoice(contract, 104_310.51)).toThrow('开票金额不可大于待开票金额')
  const [first, last] = [issueInvoice(contract, 33_333.33), issueInvoice(contract, 70_977.17)]
  checkInvoice(first)
  expect(contract.status).toBe(ContractStatus.delivering)
  checkInvoice(last)
  expect(contract.status).toBe(ContractStatus.completed)
  expect(changes()).toEqual({total: [-104_415.5, 104_205.5, 210], frozen: [0, 0, 0]})
})

test('in the direct-purchase market the buyer pays its fee with each bill, and the contract lists what was paid', () => {
  outlastSeededAuctions()
  const contract = agreePlan(contractOn(deal(directInst.fixed, 20)))
  const changes = watchBalances()
  const bill = payAndShip(sendTruck(contract, 10), 10)
  expect(contractView(contract, 'buy').payStatementInFlows).toEqual([])
  inspectBill(bill)
  expect(changes().total).toEqual([-(34_100 * 0.8) - 170.5, 34_100 * 0.8, 170.5])
  expect(contractView(contract, 'buy').payStatementInFlows).toMatchObject([{amount: 170.5}])
})

test('goods under an advance pass inspection only once the advance covers them', () => {
  const contract = agreePlan(contractOn(deal(inst.ratioAdvance, 30)))
  const bill = payAndShip(sendTruck(contract, 30), 29)
  expect(() => inspectBill(bill)).toThrow('请支付货款')
  pay(payableOf('advance', contract.conCode)!)
  inspectBill(bill)
  checkInvoice(issueInvoice(contract, 29 * 2890))
  expect(payableOf('refund', contract.conCode)).toMatchObject({payer: ent.seller, lines: {advance: 2890}})
})

test('what was paid for more than arrives is not due again, and comes back', () => {
  const contract = agreePlan(contractOn(deal(inst.heavy, 30)))
  const changes = watchBalances()
  const bill = payAndShip(sendTruck(contract, 30), 29)
  expect(billPayInfoOf(goodsPayableOf(bill)!)).toMatchObject({
    paymentTotalAmount: 29 * 3500,
    settlePaymentAgainDTO: {alreadyPaid: 30 * 3500, unpaid: 0},
  })
  payBill(bill)
  expect([changes().total[0], changes().frozen[0]]).toEqual([-81_200, 20_300])
})

test('goods that are delivered offline are not paid on the platform', () => {
  const changes = watchBalances()
  const bill = sendTruck(agreePlan(contractOn(deal(inst.nothingDue, 10))), 10)
  expect(bill.status).toBe(BillStatus.toShip)
  deliver(bill)
  expect(changes().total).toEqual([0, 0, 0])
})

test('on an overdue contract what is under way is finished and invoiced, but no truck is added', () => {
  const contract = agreePlan(contractOn(deal(inst.heavy, 30)), [10, 20])
  const [paid, unpaid] = [payBill(sendTruck(contract, 6)), sendTruck(contract, 4)]
  clock.advance(20 * day)
  expect(contract.status).toBe(ContractStatus.overdue)
  expect(() => sendTruck(contract, 1)).toThrow('合同已结束或已逾期')
  cancelBill(unpaid)
  inspectBill(payAndShip(paid, 6))
  checkInvoice(issueInvoice(contract, 6 * 3500))
})

test('what was delivered before an early end can be invoiced after it, and what awaited an answer lapses', () => {
  const contract = agreePlan(contractOn(deal(inst.heavy, 30)), [10, 20])
  deliver(sendTruck(contract, 10), 10)
  changePlan(contract, 'buy', fromToday(12, 18))
  dissolveContract(contract)
  expect(planView(contract, 'sale').amountList?.map(day => day.isModify)).toEqual([2, 2])
  expect(invoicesView(contract)).toMatchObject({maxTicketPrice: 35_000, enoughTicket: 1})
  checkInvoice(issueInvoice(contract, 35_000))
  expect(contract.status).toBe(ContractStatus.ended)
})

test("a trader's request to end a contract is shown for handling to a reviewer, not to the trader", () => {
  const contract = ownContract(memberNamed('yard'), changed.endInReview)
  const button = (username: string) => contractView(contract, 'sale', memberNamed(username)).buttonStr
  expect(['closer', 'reviewer', 'yard'].map(button)).toEqual(['查看', '处理', '处理'])
})

test('an order waits for whoever is next, and lapses with its money and its quantity returned', () => {
  const offline = placeOrder(deal(inst.heavy, 5))
  pay(orderPayableOf(offline, 'buy')!, {voucher: 'slip.png'})
  expect(offline.status).toBe(OrderStatus.awaitingReceipt)
  confirmOrderReceipt(offline)
  expect(offline.status).toBe(OrderStatus.contracted)
  expect(placeOrder(deal(inst.nothingDue, 10)).status).toBe(OrderStatus.contracted)
  expect(placeOrder(purchaseDeal(purchaseById(pur.fixed), ent.seller, 50)).status).toBe(OrderStatus.awaitingSupplier)
  expect(() => placeOrder(deal(inst.heavy, 36))).toThrow('购买量不能大于剩余量')
  expect(orderOfAuction(auc.dealt)).toMatchObject({buyer: ent.buyer, status: OrderStatus.unpaid})

  outlastSeededAuctions()
  const before = balanceOf(ent.rival)
  const lapsing = placeOrder(deal(inst.amountAdvance, 20))
  pay(orderPayableOf(lapsing, 'buy')!, {amount: 1000})
  expect(lapsing.status).toBe(OrderStatus.partlyPaid)
  clock.advance(3 * day)
  expect(lapsing).toMatchObject({status: OrderStatus.cancelled, cancelReason: '超时未支付'})
  expect(balanceOf(ent.rival)).toEqual(before)
  expect(listingById(inst.amountAdvance).leftCount).toBe(150)
})

/** The seller withdraws all but `yuan`, and its own customers' margins stay where they are. */
function leaveSeller(yuan: number) {
  const {availableAmount} = balanceOf(ent.seller, Bank.pingAn)
  moveMoney(sumMoney([availableAmount, -yuan]), purseOf(ent.seller), purseOf(outsideEntId), {flowBizTypeName: '出金'})
}

test('what the seller has spent is paid back whole, as soon as it can be', () => {
  outlastSeededAuctions()
  const [before, order] = [balanceOf(ent.rival), placeOrder(deal(inst.amountAdvance, 20))]
  for (const amount of [6000, 7000]) pay(orderPayableOf(order, 'buy')!, {amount})
  const paid = balanceOf(ent.rival)
  leaveSeller(7000)
  expect(() => cancelOrder(order, '买方取消订单')).toThrow('收款方账户余额不足')
  clock.advance(3 * day)
  expect([order.status, balanceOf(ent.rival), mishaps]).toEqual([OrderStatus.partlyPaid, paid, []])

  payIn(ent.seller, 6000)
  clock.settle()
  expect([order.status, balanceOf(ent.rival)]).toEqual([OrderStatus.cancelled, before])
})

test('what was paid offline on a cancelled order has nothing to confirm, and the seller is asked for it', () => {
  const order = placeOrder(deal(inst.amountAdvance, 20))
  pay(orderPayableOf(order, 'buy')!, {amount: 9000, voucher: 'slip.png'})
  cancelOrder(order, '买方取消订单')
  expect(flows.at(-1)).toMatchObject({amount: 9000, confirmStatus: undefined})
  expect(lettersOf(ent.seller)[0]?.content).toContain('已线下支付9,000')
})

test('after a transfer the delivered part is invoiced to its end, and its margins wait for the new contract too', () => {
  const first = agreePlan(contractOn(deal(inst.heavy, 30)), [10, 20])
  deliver(sendTruck(first, 10))
  askForTransfer(first, enterprise(ent.twinA).entName, '停产')
  answerTransfer(first, true)
  const second = found(contracts.find(({predecessor}) => predecessor === first))
  const margin = orderPayableOf(first.order, 'buy')!
  fulfil(second)
  expect([second.status, first.status, heldOf(margin)]).toEqual([
    ContractStatus.completed,
    ContractStatus.delivering,
    10_500,
  ])
  checkInvoice(issueInvoice(first, 35_000))
  expect([first.status, heldOf(margin)]).toEqual([ContractStatus.completed, 0])
})

test('a former buyer who ends what it has passed on gets its margin back once the new contract is over', () => {
  const first = agreePlan(contractOn(deal(inst.heavy, 30)))
  askForTransfer(first, enterprise(ent.twinA).entName, '停产')
  answerTransfer(first, true)
  const second = found(contracts.find(({predecessor}) => predecessor === first))
  const margin = orderPayableOf(first.order, 'buy')!
  dissolveContract(first)
  expect([first.status, heldOf(margin)]).toEqual([ContractStatus.ended, 10_500])
  fulfil(second)
  expect([second.status, heldOf(margin)]).toEqual([ContractStatus.completed, 0])
})

test('what is frozen keeps its margins though its transfer ends, and ends itself with its thaw', () => {
  for (const endedBefore of [false, true]) {
    const first = agreePlan(contractOn(deal(inst.heavy, 20)))
    askForTransfer(first, enterprise(ent.twinA).entName, '停产')
    answerTransfer(first, true)
    if (endedBefore) dissolveContract(first)
    freezeContract(first, '平台风控审核')
    fulfil(found(contracts.find(({predecessor}) => predecessor === first)))
    const margin = orderPayableOf(first.order, 'buy')!
    expect([hasEnded(first), heldOf(margin)]).toEqual([endedBefore, 7000])
    freezeContract(first)
    expect([hasEnded(first), heldOf(margin)]).toEqual([true, 0])
  }
})

test('a shipped bill whose weighing fee cannot be paid back is not cancelled, and keeps its price', () => {
  const bill = payAndShip(sendTruck(agreePlan(contractOn(deal(inst.heavy, 30))), 30))
  chargeWeighingFee(bill.billId, 30)
  pay(payableOf('poundFee', bill.billId)!)
  leaveSeller(10)
  cancelBill(bill, '料型不符')
  const paid = balanceOf(ent.rival)
  expect(() => answerBillCancel(bill, true)).toThrow('收款方账户余额不足')
  expect([bill.status, bill.cancel?.status, balanceOf(ent.rival)]).toEqual([
    BillStatus.toInspect,
    BillCancel.asked,
    paid,
  ])
})

test('a change of plan counts only once the other side has confirmed it', () => {
  const contract = agreePlan(contractOn(deal(inst.heavy, 30)), [10, 20])
  const inForce = () => calendarView(contract).amountCalendars?.map(day => day.planCount)
  sendTruck(contract, 6)
  expect(() => changePlan(contract, 'buy', fromToday(5, 25))).toThrow('不可小于当日已创建提单计划交收量')
  changePlan(contract, 'buy', fromToday(6, 24))
  expect(() => changeBill(billsOf(contract)[0]!, {billPlanCount: 7})).toThrow('当日不可增加提单量')
  expect(() => confirmPlan(contract, 'buy')).toThrow('没有待确认的交收计划')
  rejectPlan(contract)
  changePlan(contract, 'sale', fromToday(12, 18))
  expect(inForce()).toEqual([10, 20])
  confirmPlan(contract, 'buy')
  expect(inForce()).toEqual([12, 18])
  clock.advance(day)
  expect(planView(contract, 'buy').needCount).toBe(24)
})

test('a paid bill that grows is shipped only once the rest of its price is held too', () => {
  const bill = payBill(sendTruck(agreePlan(contractOn(deal(inst.heavy, 30))), 1))
  changeBill(bill, {billPlanCount: 10})
  expect(() => shipBill(bill, {billCount: 10})).toThrow('当前提单不可发货')
  shipBill(payBill(bill), {billCount: 10})
  expect(heldOf(goodsPayableOf(bill)!)).toBe(bill.price * 10)
})

test('a shipped bill needs its weighing fee to pass and the seller to be cancelled; cancelling pays it back', () => {
  const contract = agreePlan(contractOn(deal(inst.heavy, 30)))
  const changes = watchBalances()
  cancelBill(payBill(sendTruck(contract, 30)))
  const bill = payAndShip(sendTruck(contract, 30))
  chargeWeighingFee(bill.billId, 30)
  expect(() => inspectBill(bill)).toThrow('请先支付磅费后再进行验货')
  cancelBill(bill, '料型不符')
  expect(bill.status).toBe(BillStatus.toInspect)
  answerBillCancel(bill, true)
  expect(bill.status).toBe(BillStatus.cancelled)
  expect(changes()).toEqual({total: [0, 0, 0], frozen: [0, 0, 0]})
})

test('the seeded records are in the states of their names, and only their parties find them', () => {
  const [buyer, rival] = [memberNamed('buyer'), memberNamed('rival')]
  for (const [name, id] of Object.entries(ord)) expect(ownOrder(buyer, id).status).toBe(OrderStatus[name as 'unpaid'])
  for (const [name, status] of Object.entries(BillStatus))
    expect(ownBill(buyer, bil[name as 'toPay']).status).toBe(status)
  expect(ownBill(buyer, bil.sellerDelivers).contract.conId).toBe(con.sellerDelivers)
  const named = [con.toStart, con.planInForce, con.completed, con.dissolved, con.overdue]
  expect(named.map(conId => ownContract(buyer, conId).status)).toEqual(Object.values(ContractStatus))

  expect(() => ownOrder(rival, ord.unpaid)).toThrow('订单不存在')
  expect(() => ownContract(buyer, con.toStart, 'sale')).toThrow('合同不存在')
  expect(() => ownBill(rival, bil.toPay)).toThrow('提单不存在')
})
