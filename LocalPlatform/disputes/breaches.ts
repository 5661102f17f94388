// A breach from its opening to its compensation. The staff decide it; both sides confirm, or time does it for them.

import {BreachOrigin} from '@/Service/records/breach'
import type {Side} from '@/Service/records/common'
import {otherSide} from '@/Service/records/common'
import {Decision} from '@/Service/records/contractChanges'
import {
  highestClaim,
  ObjectionResult,
  ObjectionStatus,
  platformReview,
  RetractStatus,
} from '@/Service/records/objection'
import {sumMoney, toFen} from '@/Utils/decimal'
import {formatNum} from '@/Utils/format'
import {clock, day, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {counter} from '../core/store'
import {sendLetter} from '../letters/letters'
import {lotCode} from '../lots/lot'
import type {Member} from '../members/members'
import {isOpen, moveMoney, platformEntId, purseOf} from '../money/accounts'
import type {Payable} from '../money/payables'
import {createPayable, heldOf, isSettled, onPaid, releaseHeld} from '../money/payables'
import type {Posted} from '../postings/kinds'
import {freezeContract} from '../trade/endings'
import {onAuctionOrderCancelled, orderPayableOf} from '../trade/orders'
import type {StoredContract, StoredOrder} from '../trade/store'
import {sideNames} from '../trade/store'
import {percentOf} from '../trade/sums'
import {checkArbitrable, endContractFor, logHandling, setStatus} from './objections'
import {breachedLot, breachTypeName} from './origins'
import type {StoredBreach, StoredObjection} from './store'
import {breaches, isUnfinished, sideIn} from './store'

export const confirmationPeriod = 3 * day

/** In percent of each compensation. */
const breachFeeRate = 3

const nextId = counter(93_001)
const nextCompensation = counter(95_001)
const platform = purseOf(platformEntId)

type Opening = Pick<StoredBreach, 'type' | 'parties' | 'margins' | 'atFault'> & Partial<StoredBreach>

const marginsOf = ({margins, parties}: Opening, side: Side) =>
  margins.filter(({payer}) => parties[side].includes(payer))
const heldBy = (breach: Opening, side: Side) => sumMoney(marginsOf(breach, side).map(heldOf))

function openBreach(opening: Opening) {
  const id = nextId()
  const deposits = {buy: heldBy(opening, 'buy'), sale: heldBy(opening, 'sale')}
  const breach: StoredBreach = {
    ...opening,
    id,
    deposits,
    renegeNo: lotCode('WY', id),
    gmtCreate: timeText(),
    collected: 0,
    stage: 'pending',
  }
  breaches.push(breach)
  return breach
}

function tellParties({id, renegeNo, parties}: StoredBreach, news: string) {
  for (const side of ['buy', 'sale'] as const) {
    const routeLink = `${side === 'buy' ? 'BuyBreachDetail' : 'SaleBreachDetail'}?params={id:${id}}` as const
    for (const entId of parties[side])
      sendLetter(entId, {title: '【违约通知】', content: `违约单${renegeNo}：${news}。`, routeLink})
  }
}

/** Takes up to `most` of a frozen margin into the platform's hands. */
function collect(breach: StoredBreach, margin: Payable, most: number) {
  const amount = Math.min(heldOf(margin), most)
  if (amount <= 0) return
  releaseHeld(margin, platform, amount)
  breach.collected = sumMoney([breach.collected, amount])
}

const onOrder = (order: StoredOrder) => ({
  order,
  parties: {buy: [order.buyer], sale: [order.seller]},
  margins: [order.signUpMargin, orderPayableOf(order, 'buy'), orderPayableOf(order, 'sale')].flatMap(
    margin => margin ?? [],
  ),
})

/** The contract is frozen until the arbitration has ended. */
export function applyForArbitration(objection: StoredObjection, member: Member, applyReason: string) {
  const {contract, kind: type, by} = objection
  checkArbitrable(objection, member)
  if (!applyReason) refuse('请填写申请原因')
  const breach = openBreach({...onOrder(contract.order), type, objection, applyReason, atFault: otherSide(by)})
  logHandling(objection, member.username, `申请仲裁：${applyReason}`)
  setStatus(objection, ObjectionStatus.inArbitration)
  freezeContract(contract, '异议仲裁中')
  contract.events.renegeId = breach.id
  tellParties(breach, '平台已受理仲裁申请')
  return breach
}

/** Unless another arbitration of it is under way. */
function thaw(contract: StoredContract) {
  if (!breaches.some(row => row.objection?.contract === contract && isUnfinished(row))) freezeContract(contract)
}

export const mayRetract = ({stage, retractStatus}: StoredBreach) => stage === 'pending' && !retractStatus

export function askToRetract(breach: StoredBreach, member: Member, reason: string) {
  const {objection} = breach
  if (!objection || objection.by !== sideIn(member, breach) || !mayRetract(breach)) refuse('当前不可撤销仲裁')
  if (!reason) refuse('请填写撤销原因')
  breach.retractStatus = RetractStatus.asked
  logHandling(objection, member.username, `申请撤销仲裁：${reason}`)
}

export function reviewRetraction(breach: StoredBreach, passes: boolean, opinion = '') {
  if (breach.retractStatus !== RetractStatus.asked) refuse('没有待审核的撤销申请')
  const objection = found(breach.objection)
  breach.retractStatus = passes ? RetractStatus.granted : RetractStatus.rejected
  logHandling(objection, platformReview, `${passes ? Decision.agree : Decision.refuse}|${opinion}`)
  if (!passes) return
  breach.stage = 'withdrawn'
  objection.result = ObjectionResult.refused
  setStatus(objection, ObjectionStatus.closed)
  thaw(objection.contract)
}

/** Whoever backs out of a won auction is in breach; the winner's margin stays frozen until the decision. */
function breachByBackingOut(order: StoredOrder, atFault: Side) {
  const breach = openBreach({...onOrder(order), type: BreachOrigin.order[atFault === 'buy' ? 0 : 1], atFault})
  order.breachId = breach.id
  return breach
}

/** A seller who withdraws a lot for which `buyers` have come forfeits its margin at once. */
export function breachByWithdrawal(lot: Posted, buyers: number[], margin: Payable) {
  const [type] = lot.aucId ? BreachOrigin.auction : BreachOrigin.listing
  const parties = {buy: buyers, sale: [lot.entId]}
  const breach = openBreach({type, parties, lot: breachedLot(lot, buyers.length), margins: [margin], atFault: 'sale'})
  collect(breach, margin, heldOf(margin))
  return breach
}

/** Only the party to an objection can be made to top its margin up; any other pays at most what it gave. */
export function decideBreach(breach: StoredBreach, penalty: number, note = '', atFault = breach.atFault) {
  if (breach.stage !== 'pending') refuse('该违约单已处理')
  if (breach.retractStatus === RetractStatus.asked) refuse('请先审核撤销仲裁的申请')
  if (!breach.objection && atFault !== breach.atFault) refuse('违约方不可更改')
  const most = breach.objection ? highestClaim : breach.deposits[atFault]
  if (!(penalty >= 0 && penalty <= most)) refuse(`违约金不得超过${formatNum(most)}元`)

  const injured = breach.parties[otherSide(atFault)]
  const amount = Math.floor(toFen(penalty) / injured.length) / 100
  const compensations = (amount > 0 ? injured : []).map(entId => ({
    compensateNo: lotCode('PF', nextCompensation()),
    entId,
    amount,
    fee: percentOf(amount, breachFeeRate),
  }))
  Object.assign(breach, {
    atFault,
    stage: 'decided',
    decision: {penalty, note, at: clock.now(), confirmedBy: [], compensations},
  })
  tellParties(breach, '平台已作出处理，请确认处理结果')
}

export function confirmDecision(breach: StoredBreach, entId: number) {
  const {decision, parties} = breach
  if (breach.stage !== 'decided' || !decision || decision.confirmedBy.includes(entId)) return false
  decision.confirmedBy.push(entId)
  if ([...parties.buy, ...parties.sale].every(party => decision.confirmedBy.includes(party))) enforce(breach)
  return true
}

const missingOf = ({decision, collected}: StoredBreach) => sumMoney([decision?.penalty, -collected])

function enforce(breach: StoredBreach) {
  const {objection, parties, atFault} = breach
  for (const margin of marginsOf(breach, atFault)) collect(breach, margin, missingOf(breach))
  if (!objection || missingOf(breach) <= 0) return compensate(breach)
  breach.stage = 'awaitingTopUp'
  const {disManNo: ref, contract} = objection
  createPayable({
    kind: 'breachBond',
    ref,
    payer: found(parties[atFault][0]),
    lines: {bond: missingOf(breach)},
    contractNo: contract.conCode,
  })
}

/** Each is paid once, and whoever has no account as soon as it has one. */
function payOut(breach: StoredBreach) {
  const {parties, atFault, renegeNo: bizCode} = breach
  const {compensations} = found(breach.decision)
  for (const compensation of compensations) {
    const {amount, fee, entId, paidAt} = compensation
    if (paidAt || !isOpen(purseOf(entId))) continue
    moveMoney(sumMoney([amount, -fee]), platform, purseOf(entId), {flowBizTypeName: '违约赔付', bizCode})
    compensation.paidAt = timeText()
  }
  const rest = sumMoney([breach.collected, ...compensations.map(({amount}) => -amount)])
  const payer = purseOf(found(parties[atFault][0]))
  if (rest <= 0 || !isOpen(payer)) return
  moveMoney(rest, platform, payer, {flowBizTypeName: '保证金退回', bizCode})
  breach.collected = sumMoney([breach.collected, -rest])
}

function compensate(breach: StoredBreach) {
  const {objection, order} = breach
  payOut(breach)
  breach.stage = 'finished'
  if (objection) {
    logHandling(objection, '平台仲裁', `${sideNames[breach.atFault]}违约，已完成赔付`)
    setStatus(objection, ObjectionStatus.arbitrated)
    thaw(objection.contract)
    if (breach.atFault !== objection.by) endContractFor(objection)
  } else if (order?.signUpMargin) releaseHeld(order.signUpMargin, 'payer')
  tellParties(breach, '已处理完成')
}

onPaid('breachBond', topUp => {
  const breach = breaches.find(({stage, objection}) => stage === 'awaitingTopUp' && objection?.disManNo === topUp.ref)
  if (!breach || !isSettled(topUp)) return
  collect(breach, topUp, missingOf(breach))
  compensate(breach)
})

onAuctionOrderCancelled(breachByBackingOut)

clock.follow(() => {
  for (const breach of breaches) {
    if (breach.stage === 'decided' && clock.now() > found(breach.decision).at + confirmationPeriod) enforce(breach)
    if (breach.stage === 'finished') payOut(breach)
  }
})

const label = (breach: StoredBreach) =>
  `${breach.renegeNo} ${breachTypeName(breach)}, margins: buyer ${breach.deposits.buy}, seller ${breach.deposits.sale}`

offer('Disputes', 'Decide a breach', {
  waiting: () =>
    breaches.filter(({stage, retractStatus}) => stage === 'pending' && retractStatus !== RetractStatus.asked),
  name: label,
  inputs: {penalty: 2000, note: '经平台核实，违约属实'},
  buttons: {
    'Against the accused': (breach, {penalty, note}) => decideBreach(breach, penalty, note),
    'Against the applicant': (breach, {penalty, note}) =>
      decideBreach(breach, penalty, note, otherSide(breach.atFault)),
  },
})

offer('Disputes', 'Decide a request to withdraw an arbitration', {
  waiting: () => breaches.filter(({retractStatus}) => retractStatus === RetractStatus.asked),
  name: label,
  inputs: {opinion: '双方已协商一致'},
  buttons: {
    Approve: (breach, {opinion}) => reviewRetraction(breach, true, opinion),
    Reject: (breach, {opinion}) => reviewRetraction(breach, false, opinion),
  },
})
