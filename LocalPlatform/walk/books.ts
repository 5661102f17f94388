// What must hold after every deed, whoever did it.

import {BillStatus} from '@/Service/records/bill'
import {OrderStatus} from '@/Service/records/order'
import {PlanStatus} from '@/Service/records/settlePlan'
import {hasAccountAt} from '@/Service/records/standing'
import {WithdrawalStatus} from '@/Service/records/withdrawal'
import {is} from '@/Utils/codes'
import {sumMoney, sumQuantities} from '@/Utils/decimal'
import {mishaps} from '../core/faults'
import {breaches, objections} from '../disputes/store'
import {withdrawals} from '../funds/withdrawals'
import {auctions, limitedSales, signs} from '../lots/auctions'
import {listings} from '../lots/listings'
import {purchases} from '../lots/purchases'
import {holderNumbered, members} from '../members/members'
import {accounts, flows} from '../money/accounts'
import {creditOf} from '../money/credit'
import {payableOf, payables} from '../money/payables'
import {bills, contracts, invoices, orders} from '../trade/store'
import {bookedOn} from '../trade/sums'
import {orderView} from '../trade/views'
import {creditGranted, people} from './world'

const ended: number[] = [WithdrawalStatus.paidOut, WithdrawalStatus.rejected, WithdrawalStatus.refused]

/** Margins and goods that have been paid, and withdrawals under way. */
const explainedAt = (holder: number, bankType: number) =>
  sumMoney([
    ...payables
      .flatMap(({shares}) => shares)
      .filter(({at}) => at.frozen && at.entId === holder && at.bankType === bankType)
      .map(({amount}) => amount),
    ...withdrawals
      .filter(row => row.holder === holder && row.bankType === bankType && !ended.includes(row.currentStatus))
      .map(({amount}) => amount),
  ])

/** Each rule gives what breaks it. */
const rules: Record<string, () => unknown[]> = {
  'nothing throws': () => mishaps,
  'the accounts hold what was paid in': () => {
    const held = sumMoney(accounts.flatMap(({available, frozen}) => [available, frozen]))
    const paidIn = sumMoney(flows.map(({from, amount}) => (from ? 0 : amount)))
    return held === paidIn ? [] : [{held, paidIn}]
  },
  'no account is below zero': () => accounts.filter(({available, frozen}) => available < 0 || frozen < 0),
  'money lies where its owner has an account': () =>
    accounts.filter(({entId, bankType, available, frozen}) => {
      const owner = holderNumbered(entId)
      return owner && available + frozen > 0 && !hasAccountAt(owner, bankType)
    }),
  'what is frozen is explained': () =>
    accounts
      .map(account => ({...account, explained: explainedAt(account.entId, account.bankType)}))
      .filter(({frozen, explained}) => frozen !== explained),
  'what bills have drawn on credit is owed': () =>
    people().filter(({entId}) => {
      const paid = bills.flatMap(({contract, billId, status}) =>
        contract.order.buyer === entId && status !== BillStatus.cancelled
          ? (payableOf('bill', billId)?.payments ?? [])
          : [],
      )
      return ![0, creditGranted].includes(sumMoney([creditOf(entId), ...paid.map(({onCredit}) => onCredit)]))
    }),
  'what a lot has left and sold is its quantity': () =>
    [...listings, ...purchases].filter(lot => {
      const sold = orders.filter(({stock, status}) => stock === lot && status !== OrderStatus.cancelled)
      return lot.leftCount < 0 || sumQuantities([lot.leftCount, ...sold.map(({count}) => count)]) !== lot.instCount
    }),
  "an order's parts make its sum": () =>
    orders
      .slice(-3)
      .flatMap(order => [orderView(order, 'buy'), orderView(order, 'sale')])
      .filter(
        row =>
          sumMoney([row.buyerBondPrice, row.buyerServiceFeePrice]) !== row.payAmount ||
          sumMoney([row.sellerBondPrice, row.sellerServiceFeePrice]) !== row.sellerPayAmount,
      ),
  'no day holds more than its plan': () =>
    contracts.flatMap(contract =>
      is(contract.plan.status, PlanStatus.confirmed)
        ? contract.plan.days.filter(day => bookedOn(contract, day) > day.count)
        : [],
    ),
}

/** The first rule that does not hold, with what breaks it. */
export function brokenRule() {
  for (const [rule, breaks] of Object.entries(rules)) {
    const [first] = breaks()
    if (first) return {rule, first: typeof first === 'string' ? first : JSON.stringify(first, shallow)}
  }
}

const inner = new Set(
  'terms stock signUpMargin order contract predecessor bill bills invoice objection margins shown log changes'.split(
    ' ',
  ),
)

const shallow = (key: string, value: unknown) => (inner.has(key) ? undefined : value)

// biome-ignore format: a list of tables
export const tables = [
  accounts, payables, withdrawals, orders, contracts, bills, invoices, signs, objections, breaches,
  flows, listings, purchases, auctions, limitedSales, members,
]

/** All that money and trade have come to, as a text. */
export const standing = () =>
  JSON.stringify(
    [
      ...[accounts, payables, withdrawals, orders, contracts, bills, invoices, signs, objections, breaches],
      flows.map(({confirmStatus}) => confirmStatus),
      [...listings, ...purchases].map(({status, leftCount}) => [status, leftCount]),
      auctions.map(({status}) => status),
    ],
    shallow,
  )
