// What must hold after every deed, whoever did it.

import {BillStatus} from '@/Service/records/bill'
import {otherSide} from '@/Service/records/common'
import {RenewalStatus} from '@/Service/records/contractChanges'
import {ObjectionStatus} from '@/Service/records/objection'
import {OrderStatus} from '@/Service/records/order'
import {PlanStatus} from '@/Service/records/settlePlan'
import {hasAccountAt} from '@/Service/records/standing'
import {WithdrawalStatus} from '@/Service/records/withdrawal'
import {is} from '@/Utils/codes'
import {sumMoney, sumQuantities} from '@/Utils/decimal'
import {mishaps} from '../core/faults'
import {found} from '../core/refuse'
import {objectionFeeRate} from '../disputes/objections'
import {breaches, objections, type StoredBreach} from '../disputes/store'
import {withdrawals} from '../funds/withdrawals'
import {auctions, limitedSales, signs} from '../lots/auctions'
import {listings} from '../lots/listings'
import {purchases} from '../lots/purchases'
import {holderNumbered, members} from '../members/members'
import {accounts, balanceOf, flows, platformEntId} from '../money/accounts'
import {creditOf} from '../money/credit'
import {heldOf, payableOf, payables} from '../money/payables'
import {advancePaidOf} from '../trade/contracts'
import {duesOf, feeRatioOf, isPrepaid} from '../trade/deals'
import {bills, contracts, invoices, orders, partyOf} from '../trade/store'
import {bookedOn, deliveredCountOf, deliveredPriceOf, invoiceableOf, percentOf, shippedPriceOf} from '../trade/sums'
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

/** What the platform must have in hand of a breach: all that it has collected; in the end its fees, and what waits. */
function leftOf({stage, collected, decision}: StoredBreach) {
  if (stage !== 'finished') return collected
  const compensations = found(decision).compensations
  const rest = sumMoney([collected, ...compensations.map(({amount}) => -amount)])
  return sumMoney([Math.max(rest, 0), ...compensations.map(({amount, fee, paidAt}) => (paidAt ? fee : amount))])
}

/** What each party must have gained by a record, which its payments name. */
const gains = (): {bizCode: string; gain: Record<number, number>}[] => [
  ...objections.flatMap(({status, price, by, disManNo: bizCode, contract: {order}}) => {
    if (status !== ObjectionStatus.finished) return []
    const fee = percentOf(price, objectionFeeRate)
    return {bizCode, gain: {[partyOf(order, by)]: sumMoney([price, -fee]), [partyOf(order, otherSide(by))]: -price}}
  }),
  ...bills.flatMap(bill => {
    const paid = payableOf('bill', bill.billId)
    if (!paid || bill.status !== BillStatus.completed) return []
    const {goods = 0, fee = 0} = paid.lines
    const price = sumMoney([Math.min(goods, shippedPriceOf(bill)), -heldOf(paid)])
    const {buyer, seller} = bill.contract.order
    return {bizCode: bill.billNo, gain: {[buyer]: -sumMoney([price, fee]), [seller]: price}}
  }),
  ...breaches.flatMap(({renegeNo: bizCode, decision}) =>
    (decision?.compensations ?? []).map(({entId, amount, fee, paidAt}) => ({
      bizCode,
      gain: {[entId]: paidAt ? sumMoney([amount, -fee]) : 0},
    })),
  ),
]

function gainedBy(party: number, code: string) {
  const own = flows.filter(({bizCode}) => bizCode === code)
  return sumMoney(
    own.flatMap(({from, to, amount}) => [to.entId === party ? amount : 0, from?.entId === party ? -amount : 0]),
  )
}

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
  'both sides pay the fee, whoever bears it': () =>
    orders.slice(-3).filter(order => {
      const {amount, buy, sale} = duesOf(order)
      const fee = percentOf(amount, feeRatioOf(order))
      return sumMoney([buy.fee, sale.fee, order.signUpMargin?.lines.fee]) !== sumMoney([fee, fee])
    }),
  'each renewal and each transfer makes one order': () => {
    const causes = [
      ...contracts.filter(({renewal}) => renewal?.status === RenewalStatus.accepted),
      ...contracts.filter(({predecessor}) => predecessor),
    ]
    // Any other order says which lot's stock it lowers, if only that there is none.
    const made = orders.filter(order => !('stock' in order))
    return made.length === causes.length ? [] : [made.at(-1)]
  },
  'a transfer passes on what was not delivered': () =>
    contracts.filter(
      ({order, predecessor}) =>
        predecessor && sumQuantities([order.count, deliveredCountOf(predecessor)]) !== predecessor.order.count,
    ),
  'an advance covers what has arrived': () =>
    contracts.filter(contract => isPrepaid(contract.order) && advancePaidOf(contract) < deliveredPriceOf(contract)),
  'no invoice goes beyond the delivery': () => contracts.filter(contract => invoiceableOf(contract) < 0),
  'what is held stands on its record': () =>
    payables.filter(payable => heldOf(payable) > 0 && payableOf(payable.kind, payable.ref, payable.payer) !== payable),
  'a deleted auction asks for nothing': () =>
    payables.filter(
      ({kind, ref, closed}) => kind === 'auctionDeposit' && !closed && !auctions.some(({aucId}) => aucId === ref),
    ),
  'each party pays and gets what the record says': () =>
    gains().filter(({bizCode, gain}) =>
      Object.entries(gain).some(([party, sum]) => gainedBy(Number(party), bizCode) !== sum),
    ),
  'nobody pays itself': () =>
    flows.filter(({from, to}) => from?.entId === to.entId && Boolean(from.frozen) === Boolean(to.frozen)),
  'the platform has its fees, and what it has collected for others': () => {
    const fees = payables.flatMap(({shares}) => shares).filter(({at}) => at.entId === platformEntId)
    const objectionFees = flows.filter(({flowBizTypeName}) => flowBizTypeName === '异议服务费')
    const due = sumMoney([...[...fees, ...objectionFees].map(({amount}) => amount), ...breaches.map(leftOf)])
    const held = balanceOf(platformEntId).totalAmount
    return held === due ? [] : [{held, due}]
  },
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
