// A contract's plan, bills and invoices, the changes to it, and the quarrels over it.

import {Bill} from '@/Service/endpoints/Bill'
import {Breach} from '@/Service/endpoints/Breach'
import {Contract} from '@/Service/endpoints/Contract'
import {CZBank} from '@/Service/endpoints/CZBank'
import {Objection} from '@/Service/endpoints/Objection'
import {BillCancel, BillStatus} from '@/Service/records/bill'
import {otherSide, type Side} from '@/Service/records/common'
import {CloseStatus, ContractStatus, ObjectionKind, TransferStatus} from '@/Service/records/contract'
import {Decision} from '@/Service/records/contractChanges'
import {InvoiceStatus} from '@/Service/records/invoice'
import {ObjectionResult, ObjectionStatus} from '@/Service/records/objection'
import {PlanMove, PlanStatus, PlanVerdict} from '@/Service/records/settlePlan'
import {Flag} from '@/Utils/codes'
import {roundTo} from '@/Utils/decimal'
import {breaches, objections} from '../disputes/store'
import {enterprise} from '../members/members'
import {takesBills} from '../trade/bills'
import {fromToday} from '../trade/steps'
import {bills, contracts, invoices, partyOf, type StoredContract, type StoredOrder} from '../trade/store'
import {bookedOn, invoiceableOf, neededCountOf, uninvoicedBillsOf} from '../trade/sums'
import {ask, confirmed} from './asking'
import {deed} from './deed'
import type {Dice} from './dice'
import {people} from './world'

const memberOn = (order: StoredOrder, side: Side) => enterprise(partyOf(order, side))
const aSide = (dice: Dice) => dice.pick(['buy', 'sale'] as const)

const isRunning = ({status}: StoredContract) =>
  status === ContractStatus.toStart || status === ContractStatus.delivering
const running = () => contracts.filter(isRunning)
const planned = (...statuses: (number | undefined)[]) => running().filter(({plan}) => statuses.includes(plan.status))

/** All that is needed, today or over two days. */
function amountsFor(contract: StoredContract, dice: Dice) {
  const needed = neededCountOf(contract)
  const first = dice.chance(0.6) ? needed : roundTo(needed / 2, 3)
  return fromToday(first, roundTo(needed - first, 3))
}

const planning = [
  deed(
    6,
    () => planned(undefined),
    (contract, dice) => {
      const {conId, conCode, order} = contract
      const amountList = amountsFor(contract, dice)
      return ask(enterprise(order.buyer), Contract.addRestSettlePlan, {conId, conNo: conCode, amountList})
    },
  ),
  deed(3, running, (contract, dice) => {
    const side = aSide(dice)
    const modifyType = side === 'buy' ? PlanMove.buyerChanges : PlanMove.sellerChanges
    const body = {settId: contract.plan.settId, modifyType, amounts: amountsFor(contract, dice)}
    return ask(memberOn(contract.order, side), Contract.editRestSettlePlan, body)
  }),
  deed(
    6,
    () => planned(PlanStatus.awaitingBuyer, PlanStatus.awaitingSeller),
    ({plan, order}, dice) => {
      const side = plan.status === PlanStatus.awaitingBuyer ? 'buy' : 'sale'
      const modifyType = side === 'buy' ? PlanMove.buyerConfirms : PlanMove.sellerAnswers
      const confirmType = dice.chance(0.1) ? PlanVerdict.reject : PlanVerdict.accept
      return ask(memberOn(order, side), Contract.editRestSettlePlan, {settId: plan.settId, modifyType, confirmType})
    },
  ),
]

const billsIn = (status: number) => () => bills.filter(bill => bill.status === status)
const toInspect = billsIn(BillStatus.toInspect)
const unshipped = () => bills.filter(({status}) => status === BillStatus.toPay || status === BillStatus.toShip)
const openDays = () =>
  contracts.flatMap(contract =>
    contract.plan.days.filter(day => takesBills(contract, day)).map(day => ({contract, day})),
  )
const receipt = {
  buyAccountName: 'A',
  buyAccountNo: '1',
  openBank: 'B',
  buyTransferDate: '2026-03-05',
  buyTransferFile: 'F',
}

const delivering = [
  deed(8, openDays, ({contract, day}, dice) => {
    const left = roundTo(day.count - bookedOn(contract, day), 3)
    const billAddDTOS = [{billPlanCount: dice.chance(0.7) ? left : roundTo(left / 2, 3), driverCar: '冀B52817'}]
    const body = {conNo: contract.conCode, amountId: day.amountId, billAddDTOS}
    return ask(enterprise(contract.order.buyer), Contract.addOrUpdateRestSettleBill, body)
  }),
  deed(4, unshipped, ({billId, planCount, contract}, dice) => {
    const body = {billId, billPlanCount: planCount + dice.from(-1, 2)}
    return ask(enterprise(contract.order.buyer), Contract.editRestSettleBill, body)
  }),
  deed(
    1,
    () => bills,
    ({billId, contract}) =>
      ask(enterprise(contract.order.buyer), Contract.buyerCancelSetBill, {billId, cancelDesc: '料型不符'}),
  ),
  deed(
    2,
    () => bills.filter(({cancel}) => cancel?.status === BillCancel.asked),
    ({billId, contract}, dice) => {
      const cancelStatus = dice.chance(0.7) ? BillCancel.agreed : BillCancel.rejected
      const body = {billId, cancelStatus, sellerRejectDesc: '已发车'}
      return ask(enterprise(contract.order.seller), Bill.sellerCancelSetBill, body)
    },
  ),
  deed(9, billsIn(BillStatus.toShip), ({billId, planCount, contract}, dice) => {
    const billCount = roundTo(planCount * dice.pick([0.9, 1, 1, 1.07]), 3)
    const body = {billId, driverCar: '冀B52817', billCount, poundFeePrice: dice.chance(0.3) ? 30 : 0}
    return ask(enterprise(contract.order.seller), Bill.deliverCargo, body)
  }),
  deed(9, toInspect, async ({billId, billNo, contract}) => {
    const buyer = enterprise(contract.order.buyer)
    await confirmed(buyer, 'inspectBill', billNo)
    return ask(buyer, Bill.confirmCargo, {billId})
  }),
  deed(2, toInspect, async ({billId, billNo, contract}) => {
    const buyer = enterprise(contract.order.buyer)
    await confirmed(buyer, 'inspectBill', billNo)
    return ask(buyer, CZBank.confirmCargoCzcb, {billId, ...receipt})
  }),
  deed(
    7,
    () => contracts.filter(contract => invoiceableOf(contract) > 0),
    (contract, dice) => {
      const [conNo, all] = [contract.conCode, invoiceableOf(contract)]
      const billIds = dice.chance(0.2) ? uninvoicedBillsOf(contract).map(({billId}) => billId) : []
      const ticketPrice = roundTo(all * dice.pick([0.5, 1, 1, 2]), 2)
      return ask(enterprise(contract.order.seller), Contract.saveSettInsTicket, {conNo, ticketPrice, billIds})
    },
  ),
  deed(
    7,
    () => invoices.filter(({status}) => status === InvoiceStatus.toCheck),
    ({insTicketId, contract}) =>
      ask(enterprise(contract.order.buyer), Contract.editSettInsTicket, {insTicketId, ticketStatus: '2'}),
  ),
]

const changing = [
  deed(1, running, async ({conId, conCode, order}, dice) => {
    const side = aSide(dice)
    await confirmed(memberOn(order, side), 'askEnd', conCode)
    const {getContractCloseInfo4NewBuyer, getContractCloseInfo4NewSeller} = Contract
    const line = side === 'buy' ? getContractCloseInfo4NewBuyer : getContractCloseInfo4NewSeller
    return ask(memberOn(order, side), line, {conId})
  }),
  deed(
    1,
    () => contracts.filter(({close}) => close?.status === CloseStatus.asked),
    async ({close, conCode, order}) => {
      const side = otherSide(close?.by ?? 'buy')
      await confirmed(memberOn(order, side), 'agreeEnd', conCode)
      const {confirmContractClose4NewBuyer, confirmContractClose4NewSeller} = Contract
      const line = side === 'buy' ? confirmContractClose4NewBuyer : confirmContractClose4NewSeller
      return ask(memberOn(order, side), line, close?.funcId)
    },
  ),
  deed(1, running, ({conId, conCode, order}, dice) => {
    const body = {conId, conCode, applyReason: '停产', newBuyerEntName: dice.pick(people()).entName}
    return ask(enterprise(order.buyer), Contract.sendChangeGoodsInst, body)
  }),
  deed(
    2,
    () => contracts.filter(row => row.transfer?.status === TransferStatus.asked),
    ({order, transfer}, dice) => {
      const status = dice.chance(0.8) ? TransferStatus.agreed : TransferStatus.rejected
      return ask(enterprise(order.seller), Contract.confirmChangeGoodsInst, {id: transfer?.funcId, status})
    },
  ),
  deed(1, running, ({conId, order}) => ask(enterprise(order.buyer), Contract.sendContractExt, conId, 3)),
  deed(
    1,
    () => contracts.filter(({renewal}) => renewal),
    ({order, renewal}) => ask(enterprise(order.seller), Contract.confirmContractExt, renewal?.funcId),
  ),
]

const targets = () => [
  ...running().map(contract => ({contract, dissentType: ObjectionKind.contract, dissentRelId: undefined})),
  ...toInspect().map(({contract, billId}) => ({
    contract,
    dissentType: ObjectionKind.inspection,
    dissentRelId: billId,
  })),
  ...invoices.map(({contract, insTicketId}) => ({
    contract,
    dissentType: ObjectionKind.invoice,
    dissentRelId: insTicketId,
  })),
]

const objected = (status: number, result: number) => () =>
  objections.filter(row => row.status === status && row.result === result)

const disputing = [
  deed(1, targets, async ({contract: {conCode, order}, ...target}, dice) => {
    const member = memberOn(order, aSide(dice))
    await confirmed(member, 'raiseObjection', conCode)
    const claim = {breakPrice: dice.pick([100, 4000]), closeContractFlag: dice.pick([Flag.yes, Flag.no])}
    return ask(member, Objection.addRestDisManage, {conNo: conCode, dissentDesc: '重量不符', ...target, ...claim})
  }),
  deed(3, objected(ObjectionStatus.open, ObjectionResult.none), async ({disManId, contract, by}, dice) => {
    const side = otherSide(by)
    const member = memberOn(contract.order, side)
    await confirmed(member, 'settleObjection', side === 'buy' ? contract.conCode : String(disManId))
    const resultType = dice.pick([Decision.agree, Decision.refuse])
    return ask(member, Objection.updateRestDisManage, {disManId, resultType})
  }),
  deed(3, objected(ObjectionStatus.open, ObjectionResult.accepted), ({disManId, contract, by}) => {
    const member = memberOn(contract.order, otherSide(by))
    return ask(member, Objection.objectionPayment, {disManId, password: member.payPassword})
  }),
  deed(3, objected(ObjectionStatus.closed, ObjectionResult.refused), async ({disManId, contract, by}) => {
    const member = memberOn(contract.order, by)
    await confirmed(member, 'raiseBreach', by === 'buy' ? contract.conCode : String(disManId))
    return ask(member, Objection.createRenegeForDisManage, {disManId, applyReason: '未处理'})
  }),
  deed(
    4,
    () => breaches.filter(({stage}) => stage === 'decided'),
    async ({renegeNo, parties}, dice) => {
      const member = enterprise(dice.pick([...parties.buy, ...parties.sale]))
      await confirmed(member, 'confirmBreach', renegeNo)
      return ask(member, Breach.confirmBreachDetail, renegeNo)
    },
  ),
]

export const fulfilling = [...planning, ...delivering, ...changing, ...disputing]
