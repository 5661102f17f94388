// The trades between `buyer` and `seller`, each taken through the platform's own steps at its time.

import {BillStatus} from '@/Service/records/bill'
import {BizType} from '@/Service/records/common'
import {Bank, type BankType} from '@/Service/records/funds'
import {BondType} from '@/Service/records/lot'
import {askToClose} from '../changes/closes'
import {askForDelay} from '../changes/delays'
import {clock, day, hour} from '../core/clock'
import {found} from '../core/refuse'
import {auctionById} from '../lots/auctions'
import {listingById} from '../lots/listings'
import {purchaseById} from '../lots/purchases'
import {auc} from '../lots/seed/auctions'
import {inst, pur} from '../lots/seed/spot'
import {enterprise} from '../members/members'
import {ent} from '../members/seed'
import {pay} from '../money/payables'
import {cancelBill, chargeWeighingFee} from './bills'
import {type Deal, listingDeal, onLot, purchaseDeal} from './deals'
import {dissolveContract, freezeContract} from './endings'
import {setFloatingPrice} from './floatingPrices'
import {issueInvoice} from './invoices'
import {cancelOrder, orderPayableOf, placeOrder} from './orders'
import {changePlan} from './plans'
import {
  agreePlan,
  contractOn,
  deliver,
  fromToday,
  fulfil,
  payAndShip,
  payBill,
  proposeFromToday,
  sendTruck,
} from './steps'
import {voucherPicture} from './voucherPicture'

/** The `trdOrderId` of one order in each status. The auction that the buyer has won adds one more. */
export const ord = {
  unpaid: 21_001,
  partlyPaid: 21_002,
  awaitingSellerMargin: 21_003,
  awaitingReceipt: 21_004,
  cancelled: 21_006,
  awaitingSupplier: 21_008,
  contracted: 22_001,
}

/** The `conId` of the contracts that show one variety each. With those without a name there are 25, and one of an asset. */
export const con = {
  /** 30 t of 重废, without a plan. */
  toStart: 32_001,
  /** The first proposal awaits the seller; the seller's answer the buyer; a change of the plan in force the seller. */
  planProposed: 32_002,
  planCountered: 32_003,
  planChanged: 32_004,
  /** 10 t today and 20 t tomorrow, without bills. */
  planInForce: 32_005,
  /** Holds the named bills but the last three, and an invoice to check. */
  withBills: 32_006,
  /** Two inspected bills wait for their invoice. */
  floating: 32_007,
  /** The buyer banks with 平安银行 and the seller with 稠州银行; then both with 稠州银行. */
  acrossBanks: 32_008,
  atChouzhou: 32_009,
  sellerDelivers: 32_010,
  advanceDue: 32_011,
  frozen: 32_012,
  endAsked: 32_013,
  delayAsked: 32_014,
  marginRefundable: 32_015,
  completed: 32_016,
  dissolved: 32_017,
  overdue: 32_018,
  asset: 32_019,
}

/** The `billId` of one bill in each state. They are issued in this order. */
export const bil = {
  completed: 55_001,
  cancelled: 55_002,
  toInspect: 55_003,
  weighingFeeDue: 55_004,
  cancelAsked: 55_005,
  toShip: 55_006,
  paying: 55_007,
  toPay: 55_008,
  /** Shipped, and to be paid at their inspection. */
  acrossBanks: 55_009,
  atChouzhou: 55_010,
  /** To be shipped on the seller's own truck. */
  sellerDelivers: 55_011,
}

/** Seeded trades leave the lots' stock as it is. */
const bought = (instId: number, count: number): Deal => ({
  ...listingDeal(listingById(instId), ent.buyer, count),
  stock: undefined,
})

const made = (conId: number, deal: Deal, buyerBank?: BankType) => contractOn(deal, {id: conId - 10_000, buyerBank})

function ago<Made>(ms: number, make: () => Made) {
  clock.advance(-ms)
  const result = make()
  clock.advance(ms)
  return result
}

/** The contract is some hours old; its plan and bills are today's. */
const recent = (conId: number, deal: Deal, buyerBank?: BankType) =>
  ago((conId - 32_000) * 3 * hour, () => made(conId, deal, buyerBank))

function seedBills() {
  const contract = agreePlan(recent(con.withBills, bought(inst.heavy, 100)), [70, 30])
  const truck = (plate: string) => sendTruck(contract, 8, plate)
  deliver(truck('冀B52817'), 7.96)
  cancelBill(truck('冀B60392'), '车辆故障')
  payAndShip(truck('津A31569'), 8.12)
  chargeWeighingFee(payAndShip(truck('津C20486')).billId, 30)
  cancelBill(payAndShip(truck('冀J77105')), '料型与约定不符')
  payBill(truck('冀B18263'))
  truck('鲁Q90734').status = BillStatus.paying
  truck('冀B45920')
  issueInvoice(contract, 20_000)

  const atChouzhou = (instId: number) => ({...bought(instId, 20), sellerBank: Bank.chouzhou})
  payAndShip(sendTruck(agreePlan(recent(con.acrossBanks, atChouzhou(inst.negotiable))), 10))
  payAndShip(sendTruck(agreePlan(recent(con.atChouzhou, atChouzhou(inst.heavy), Bank.chouzhou)), 10))
  payBill(sendTruck(agreePlan(recent(con.sellerDelivers, bought(inst.delivered, 2))), 1, ''))

  const floating = agreePlan(recent(con.floating, bought(inst.laddered, 40)), [30, 10])
  deliver(sendTruck(floating, 10))
  setFloatingPrice(floating, floating.price + 40, 'seller')
  deliver(sendTruck(floating, 12, '津A31569'))
}

function seedPlans() {
  const heavy = (conId: number) => recent(conId, bought(inst.heavy, 30))
  heavy(con.toStart)
  proposeFromToday(heavy(con.planProposed), [10, 20])
  changePlan(proposeFromToday(heavy(con.planCountered), [10, 20]), 'sale', fromToday(15, 15))
  changePlan(agreePlan(heavy(con.planChanged), [10, 20]), 'buy', fromToday(12, 18))
  agreePlan(heavy(con.planInForce), [10, 20])
}

function seedEvents() {
  const running = (conId: number, instId: number) =>
    ago(2 * day, () => agreePlan(made(conId, bought(instId, 30)), [0, 0, 10, 20]))
  recent(con.advanceDue, bought(inst.ratioAdvance, 40))
  freezeContract(running(con.frozen, inst.soldOut), '合同存在未处理的纠纷', '平台风控审核中')
  askToClose(running(con.endAsked, inst.negotiable), enterprise(ent.buyer))
  askForDelay(running(con.delayAsked, inst.closed), 'buy', 5)

  const onMargin = bought(inst.heavy, 12)
  Object.assign(onMargin.terms, {
    bondType: BondType.amount,
    bondTypeStr: '按额度',
    buyerDeposit: 5000,
    sellerDeposit: 2000,
  })
  ago(5 * day, () => fulfil(made(con.marginRefundable, {...onMargin, marginPaidOffline: true})))
  ago(6 * day, () => fulfil(made(con.completed, bought(inst.negotiable, 25))))
  ago(9 * day, () => dissolveContract(made(con.dissolved, bought(inst.laddered, 15))))
  ago(20 * day, () => agreePlan(made(con.overdue, bought(inst.closed, 18))))

  const asset = auctionById(auc.asset)
  const sale = {bizType: BizType.auction, bizId: 3990, channel: asset.marketAucStatus, price: 92_000, count: 1}
  recent(con.asset, {...onLot(asset), ...sale, buyer: ent.buyer, seller: ent.seller, buyerFeeRatio: 1.5})

  const earlier = [inst.soldOut, inst.closed, inst.negotiable, inst.laddered, inst.soldOut, inst.heavy, inst.closed]
  for (const [index, instId] of earlier.entries()) {
    ago((24 + 6 * index) * day, () => fulfil(made(32_101 + index, bought(instId, 10 + 2 * index))))
  }
}

function seedOrders() {
  const order = (id: number, deal: Deal) => ago((id - 21_000) * 2 * hour, () => placeOrder(deal, id))
  const buyersPart = (id: number, deal: Deal) => found(orderPayableOf(order(id, deal), 'buy'))
  order(ord.unpaid, bought(inst.heavy, 10))
  pay(buyersPart(ord.partlyPaid, bought(inst.amountAdvance, 20)), {amount: 5000})
  pay(buyersPart(ord.awaitingSellerMargin, {...bought(inst.negotiable, 15), sellerBank: Bank.chouzhou}))
  pay(buyersPart(ord.awaitingReceipt, bought(inst.laddered, 20)), {voucher: voucherPicture})
  cancelOrder(order(ord.cancelled, bought(inst.heavy, 6)), '买方取消订单')
  order(ord.awaitingSupplier, {...purchaseDeal(purchaseById(pur.fixed), ent.seller, 50), stock: undefined})
}

export function seedTrade() {
  seedBills()
  seedPlans()
  seedEvents()
  seedOrders()
}
