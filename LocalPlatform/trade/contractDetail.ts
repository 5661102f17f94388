// What the tabs of a contract's detail ask of the platform.

import {Contract} from '@/Service/endpoints/Contract'
import {Pay} from '@/Service/endpoints/Pay'
import {BillStatus} from '@/Service/records/bill'
import {isPassedOn} from '@/Service/records/contract'
import type {ContractPending} from '@/Service/records/contractDetail'
import {Bank} from '@/Service/records/funds'
import {InvoiceStatus} from '@/Service/records/invoice'
import {formatNum} from '@/Utils/format'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {enterprise} from '../members/members'
import {accountNoOf} from '../money/accounts'
import {isRunning} from './contracts'
import {sellerBankOf} from './deals'
import {invoicesView, ticketBill} from './deliveryViews'
import {setFloatingPrice} from './floatingPrices'
import {checkInvoice, issueInvoice} from './invoices'
import {tellOtherSide} from './notify'
import {
  billsOf,
  contracts,
  invoicesOf,
  isParty,
  ownContract,
  ownInvoice,
  readableContract,
  type StoredContract,
} from './store'
import {uninvoicedBillsOf} from './sums'

/**
 * Both endpoints below share this, so buyer and seller get the same answer and only the contract
 * lookup differs. Everything is worked out from the stored contract on each call and nothing is
 * changed.
 */
function pendingOf(contract: StoredContract): ContractPending {
  const {plan, events, objectionRaised} = contract
  // An invoice with a disManId has an open objection, as invoicesView shows it, so it no longer
  // counts as waiting to be checked even if its status still says so.
  const toCheck = invoicesOf(contract).filter(invoice => invoice.status === InvoiceStatus.toCheck && !invoice.disManId)
  // A missing plan number becomes '' only while the contract runs and has not been passed on, and
  // undefined otherwise, which keeps the two cases apart. A bill stores no date of its own here:
  // it is read from the plan day with the same amountId, so a day must not vanish from the plan
  // while an unfinished bill refers to it.
  return {
    settPlanNo: plan.settPlanNo || (isRunning(contract) && !isPassedOn(events) ? '' : undefined),
    flag: events.flag,
    dissentType: events.dissentType?.toString(),
    disMngId: events.disMngId,
    breakPerson: objectionRaised?.by === 'buy' ? '1' : '2',
    disTime: objectionRaised?.at,
    billDetailBOs: billsOf(contract)
      .filter(bill => bill.status < BillStatus.completed)
      .map(bill => ({
        billId: bill.billId,
        billType: bill.status,
        dateTime: found(plan.days.find(day => day.amountId === bill.amountId)).date,
        driverCar: bill.driverCar,
        billPlanCount: bill.planCount,
      })),
    isTicket: toCheck.length > 0,
    ticketBOS: toCheck.map(invoice => ({ticketTime: invoice.gmtCreate})),
  }
}

answer(Contract.getConPendingBuyer, ({member, values}) => pendingOf(readableContract(member, values[0], 'buy')))

answer(Contract.getConPendingSeller, ({member, values}) => pendingOf(ownContract(member, values[0], 'sale')))

// logChange puts new entries at the front, so the log comes out newest first without sorting.
answer(Contract.findContractChangeList, ({member, body}) => readableContract(member, body.conId).changes)

answer(Contract.getSettInsTicket, ({member, body}) => invoicesView(readableContract(member, body.conNo)))

/**
 * Shared by the two handlers below, so that whoever can list the bills to invoice can also issue
 * the invoice.
 */
const invoicing = {right: 'sale:contractManager:saveSettInsTicket'} as const

answer(
  Contract.getWaitInsTickets,
  ({member, body}) => uninvoicedBillsOf(ownContract(member, body.conNo, 'sale')).map(ticketBill),
  invoicing,
)

answer(
  Contract.saveSettInsTicket,
  ({member, body}) => {
    // The lookup runs first, so a contract that is not the member's as seller is refused before
    // anything is issued. The notice uses the amount that issueInvoice returns, not the
    // ticketPrice of the request.
    const {contract, amount} = issueInvoice(ownContract(member, body.conNo, 'sale'), body.ticketPrice, body.billIds)
    tellOtherSide(contract, 'sale', '开票通知', `已开具${formatNum(amount)}元的发票，请及时验票`)
    return {result: true}
  },
  invoicing,
)

answer(
  Contract.editSettInsTicket,
  ({member, body}) => {
    const invoice = ownInvoice(member, body.insTicketId, 'buy')
    // This endpoint can only pass an invoice. The status may arrive as text, hence Number, and any
    // value but checked is refused before the invoice is touched.
    if (Number(body.ticketStatus) !== InvoiceStatus.checked) refuse('发票状态有误')
    checkInvoice(invoice)
    tellOtherSide(invoice.contract, 'buy', '验票通知', `已对${formatNum(invoice.amount)}元的发票验票通过`)
    return {result: true}
  },
  {right: 'buy:contractManager:editSettInsTicket'},
)

answer(Contract.getAccomPanyMarketList, ({member, body}) => ownContract(member, body.conNo, 'sale').floatingPrices, {
  right: 'sale:contractManager:getAccomPanyMarketList',
})

answer(
  Contract.addAccomPanyMarket,
  ({member, body}) => {
    const contract = ownContract(member, body.conNo, 'sale')
    // Has to come before the price is set, since a refusal here must leave the contract as it was.
    checkSmsConfirmed(member, 'changeFloatingPrice', contract.conCode)
    setFloatingPrice(contract, body.marketPrice, member.username)
    // Reads contract.price after setFloatingPrice has run, so the notice names the stored price
    // and not the raw input.
    tellOtherSide(contract, 'sale', '调价通知', `已将随行就市价调整为${formatNum(contract.price)}元`)
    return {result: true}
  },
  {right: 'sale:contractManager:addAccomPanyMarket'},
)

// Only those who buy from the seller learn its account.
answer(Pay.applyAccDetail, ({member, body}) => {
  // One matching contract is enough, and its status is not looked at, so a contract that has ended
  // still lets the buyer see the account. The bank is compared through sellerBankOf, as the
  // order's own sellerBank may be unset.
  const {order} = found(
    contracts.find(
      ({order}) =>
        order.seller === body.entId && sellerBankOf(order) === Bank.chouzhou && isParty(member, order, 'buy'),
    ),
    '收款账户不存在',
  )
  return {subAccountName: enterprise(order.seller).entName, subAccountNo: accountNoOf(order.seller)}
})
